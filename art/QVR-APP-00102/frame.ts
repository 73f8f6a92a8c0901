/*
 * Paints the still pictures around the reels: the grounds and frames for the usual and the high
 * window, the lid with its plane and glass, the beam with its lights, and the sign for the ways.
 * FOUR_ROWS sets the measures, and REELS and ROW are taken from it, so the lid, the glass and the
 * beam follow when the window changes. The pictures are made when their functions are called, and
 * nothing is kept between calls.
 */
import {
  along,
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { border } from '../recipes/panel'
import type { Theme } from '../recipes/theme'
import { biplane, CREAM, POPPY } from './company'
import { theme } from './theme'

const FOUR_ROWS: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
export const [REELS, ROW] = [windowSize(FOUR_ROWS)[0], FOUR_ROWS.cell[1]]

/**
 * Changes three colours of the game's theme and leaves the rest, such as the metal and the
 * letters, as it is.
 */
const dusk: Theme = { ...theme, deep: '#1e0b3c', main: '#6a2f8f', bright: '#ffdf9a' }

export const reels = () => reelGround(theme)
export const highReels = () => reelGround(dusk, FOUR_ROWS)

/** Three blades of polished brass. */
function propeller(pen: Pen, [x, y]: Point, reach: number, turn: number): void {
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    // The turns add up: three times a third of a circle brings the pen back to its first angle
    // before the hub is painted. The hub comes last because it covers the inner ends of the
    // blades.
    for (let blade = 0; blade < 3; blade++) {
      pen.rotate((2 * Math.PI) / 3)
      pen.fillStyle = down(pen, -reach * 0.24, reach * 0.24, ['#fff3c4', [0.45, '#e8a83a'], '#7a4210'])
      pen.beginPath()
      // An end angle of 7 is more than 2π, which the canvas draws as one closed ellipse. With a
      // reach of 44 the blade runs from 2.2 to 46.2 along its axis.
      pen.ellipse(reach * 0.55, 0, reach * 0.5, reach * 0.21, 0, 0, 7)
      pen.fill()
      apart(pen, { strokeStyle: '#4a2206', lineWidth: 1.5 }, () => pen.stroke())
      oval(pen, POPPY, [reach * 0.86, 0], reach * 0.12, reach * 0.14)
    }
    oval(pen, around(pen, [-3, -4], reach * 0.26, ['#ffffff', [0.35, '#ffcf4a'], '#8a4f08']), [0, 0], reach * 0.22)
  })
}

const corners = (pen: Pen, width: number, height: number): void => {
  // The centres lie 12 pixels outside the given width and height, one at each corner, and every
  // propeller has its own starting angle.
  for (const [x, y, turn] of [
    [-12, -12, 0.4],
    [width + 12, -12, 0.9],
    [-12, height + 12, 0.2],
    [width + 12, height + 12, 1.3],
  ] as const)
    propeller(pen, [x, y], 44, turn)
}

export const frame = () => reelFrame(theme, { inlay: '#c92c22' }, corners)
export const highFrame = () => reelFrame(dusk, { window: FOUR_ROWS, inlay: '#a8286a' }, corners)

/** Lies on the upper row: sheets of painted metal with rivets, and the plane's place in their middle. */
export const lid = (): Picture =>
  paint(REELS, ROW, (pen) => {
    pen.fillStyle = down(pen, 0, ROW, ['#fff6dc', [0.2, '#e9d3a6'], [0.8, '#c49a68'], '#7a4f34'])
    pen.fillRect(0, 0, REELS, ROW)
    // The second pass starts at the right edge with x mirrored, so the same numbers paint arrows
    // that point to the middle from both sides. Without the save and restore the transforms would
    // pile up.
    for (const side of [0, 1]) {
      pen.save()
      pen.translate(side * REELS, 0)
      pen.scale(side ? -1 : 1, 1)
      for (let i = 0; i < 6; i++)
        fill(pen, i % 2 ? fade(CREAM, 0.9) : POPPY, () => {
          // An arrow is 34 wide and its tip lies 74 from its start. The last one, with i = 5,
          // starts at 170 and ends at 244.
          pen.moveTo(i * 34, 10)
          pen.lineTo(i * 34 + 34, 10)
          pen.lineTo(i * 34 + 74, ROW / 2)
          pen.lineTo(i * 34 + 34, ROW - 10)
          pen.lineTo(i * 34, ROW - 10)
          pen.lineTo(i * 34 + 40, ROW / 2)
        })
      pen.restore()
    }
    pen.fillStyle = down(pen, 0, ROW, [
      'rgba(255,255,255,.5)',
      [0.25, 'rgba(255,255,255,0)'],
      [0.7, 'rgba(60,10,50,0)'],
      'rgba(60,10,50,.55)',
    ])
    pen.fillRect(0, 0, REELS, ROW)
    glow(pen, [REELS / 2, ROW / 2], 230, '#fff3c0', 0.5)
    for (const y of [8, ROW - 8])
      for (let x = 14; x < REELS; x += 28) oval(pen, around(pen, [x - 1, y - 1], 4, ['#ffffff', '#7a4f34']), [x, y], 3)
  })

export const lidPlane = async (): Promise<Picture> => {
  // The plane has to be ready first, since the painting below does not wait.
  const plane = await biplane(232)
  return paint(240, 122, (pen) => pen.drawImage(plane, 4, 0))
}

/** Lies over the lid and the plane. */
export const glass = (): Picture =>
  paint(REELS, ROW, (pen) => {
    pen.fillStyle = down(pen, 0, ROW, [fade('#dff2ff', 0.4), [0.3, fade('#dff2ff', 0.08)], fade('#dff2ff', 0.2)])
    pen.fillRect(0, 0, REELS, ROW)
    for (const [x, width, strength] of [
      [210, 46, 0.3],
      [276, 16, 0.26],
      [628, 70, 0.26],
      [716, 20, 0.22],
    ] as const)
      fill(pen, down(pen, 0, ROW, [fade('#ffffff', strength), fade('#ffffff', 0.04)]), () => {
        // The lower edge is shifted 56 to the left, which makes the streak slant: the first runs
        // from 210 to 256 at the top and from 154 to 200 at the bottom.
        pen.moveTo(x, 0)
        pen.lineTo(x + width, 0)
        pen.lineTo(x + width - 56, ROW)
        pen.lineTo(x - 56, ROW)
      })
  })

/** Light below the beam while it rises. */
export const beamLight = (high: number, strength: number) => (): Picture =>
  paint(720, high, (pen) => {
    // Presses a round glow of 720 by 720 into the height asked for. With a height of 60 the scale
    // is 1/12, so the middle lands at 30 and the light still fades out at the upper and lower
    // edge.
    pen.scale(1, high / 720)
    glow(pen, [360, 360], 360, '#fff0b0', strength)
  })

/** Light that shoots out of the frame to the left. */
export const jet = (): Picture =>
  paint(172, 120, (pen) => {
    pen.fillStyle = along(pen, [172, 0], [0, 0], [fade('#fffbe0', 1), [0.4, fade('#ffd86b', 0.7)], fade('#ff9a2e', 0)])
    pen.beginPath()
    pen.moveTo(172, 46)
    pen.quadraticCurveTo(80, 44, 0, 6)
    pen.lineTo(0, 114)
    pen.quadraticCurveTo(80, 76, 172, 74)
    pen.fill()
    glow(pen, [160, 60], 56, '#fff6d0', 1)
  })

/** The beam that holds the lid. */
export const beam = (): Picture =>
  paint(REELS + 4, 26, (pen) => {
    fill(pen, POPPY, () => pen.roundRect(4, 6, REELS - 4, 14, 7))
    border(pen, () => pen.roundRect(5, 6, REELS - 6, 14, 7), { top: 4, bottom: 22, width: 6, metal: theme.metal })
  })

/** The sign with the number of ways; `narrow` flattens the number while it turns. */
export function sign(ways: string, light = 0, narrow = 1): Picture {
  const [width, height] = [190, 66]
  return paint(width, height, (pen) => {
    // One outline serves the shadow, the blue face and the metal rim, so the three stay in line.
    const path = () => pen.roundRect(8, 6, width - 16, height - 14, 18)
    apart(pen, { shadowColor: 'rgba(0,0,0,.55)', shadowBlur: 7, shadowOffsetY: 3 }, () => fill(pen, theme.deep, path))
    pen.fillStyle = around(pen, [width / 2, height / 2], width * 0.6, [
      mix('#2f8fe0', '#ffffff', light),
      '#1766ad',
      '#082240',
    ])
    pen.beginPath()
    path()
    pen.fill()
    border(pen, path, { top: 6, bottom: height - 8, width: 7, metal: theme.metal })
    apart(pen, {}, () => {
      pen.translate(62, height / 2 + 11)
      // Squeezes the height of the digits alone; the word beside them is written after the pen is
      // reset. The floor of 0.02 keeps the scale from becoming zero.
      pen.scale(1, Math.max(0.02, narrow))
      // Four digits stand closer than three. Counted from their common middle, 243 gets the places
      // -25, 0 and 25, and 1024 gets -33, -11, 11 and 33.
      const step = ways.length > 3 ? 22 : 25
      for (const [i, digit] of [...ways].entries())
        write(pen, digit, (i - (ways.length - 1) / 2) * step, 0, { size: 35, face: 'titan', weight: 0.45 })
    })
    paragraph(pen, 'WAYS', 143, height / 2 + 8, { size: 20, colour: CREAM })
    if (light) glow(pen, [width / 2, height / 2], width * 0.6, '#fff3c0', light)
  })
}
