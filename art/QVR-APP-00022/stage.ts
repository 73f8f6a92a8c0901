/*
 * Paints the two backgrounds, the house for the common game and the show for the free games, and
 * the frame around the reels. Each scene is built from back to front by small painters that share
 * one pen, and most of them leave its state as they found it. The pelmet is common to both and
 * fills the strip above the picture's zero line. Guests are loaded pictures, so the house has to
 * wait for its lodges before it hangs anything over them.
 */
import { rays, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  fillAll,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame } from '../recipes/frame'
import { border } from '../recipes/panel'
import { feather, spreadFan } from './feathers'
import { theme } from './theme'
import { drape, fringe, swag, tiedCurtain } from './velvet'

const WIDTH = 1280
const HEIGHT = 720

/** Golden scrolls on dark walls. */
function damask(pen: Pen, colour: string): void {
  apart(pen, { strokeStyle: colour, lineWidth: 2.2, globalAlpha: 0.5 }, () => {
    // The rows begin above the zero line, so the strip there gets its pattern too. Odd rows are
    // moved by 34, half of the 68 between scrolls.
    for (let row = 0; row * 46 < HEIGHT + 2 * ABOVE + 60; row++)
      for (let x = (row % 2) * 34 - 20; x < WIDTH + 60; x += 68) {
        const y = row * 46 - ABOVE
        pen.beginPath()
        // Both halves of a scroll go into one path, mirrored by the sign, and are stroked once.
        for (const side of [-1, 1]) {
          pen.moveTo(x, y + 18)
          pen.bezierCurveTo(x + side * 22, y + 10, x + side * 18, y - 12, x, y - 20)
          pen.moveTo(x, y + 8)
          pen.bezierCurveTo(x + side * 9, y + 4, x + side * 8, y - 5, x, y - 9)
        }
        pen.stroke()
      }
  })
}

/** A box for the audience: an arch with a lamp's light, its guests, and a golden rail before them. */
async function lodge(pen: Pen, [x, y]: Point, width: number, height: number, guests: readonly string[]): Promise<void> {
  // All guests are loaded before the pen is touched, so nothing else can draw between the save and
  // the restore below.
  const drawn = await Promise.all(guests.map((guest) => figure(guest, 160)))
  const rail = height * 0.34
  // Only the outline, without beginning a path: it serves for the clip and again for the golden
  // border.
  const arch = () => {
    pen.moveTo(x, y + height)
    pen.lineTo(x, y + width * 0.42)
    pen.bezierCurveTo(x, y - width * 0.08, x + width, y - width * 0.08, x + width, y + width * 0.42)
    pen.lineTo(x + width, y + height)
  }
  pen.save()
  pen.beginPath()
  arch()
  pen.clip()
  pen.fillStyle = around(pen, [x + width / 2, y + height * 0.35], height * 0.8, [
    '#e58a2c',
    [0.4, '#7d2413'],
    '#2a0508',
  ])
  pen.fillRect(x, y - 20, width, height + 20)
  const size = width * (guests.length > 1 ? 0.56 : 0.7)
  drawn.forEach((guest, i) => {
    // Two guests are drawn together by 0.06. In a lodge 140 wide they measure 78.4 and stand at
    // 39.2 and 100.8, so they just touch the walls. Without the shift they would be cut by 4.2.
    const middle = x + (width * (i + 0.5 + (guests.length > 1 ? (i ? -0.06 : 0.06) : 0))) / guests.length
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 10 }, () =>
      pen.drawImage(guest, middle - size / 2, y + height - rail - size * (i ? 0.78 : 0.86), size, size),
    )
  })
  swag(pen, [x - 6, y - 12], width * 0.56, height * 0.17, undefined, 3)
  swag(pen, [x + width * 0.5, y - 12], width * 0.56, height * 0.17, undefined, 5)
  // The clip ends here, or it would cut off the outer half of the border and the rail, which is 24
  // wider than the lodge. The rail then hides the guests' lower edges.
  pen.restore()
  border(pen, arch, { top: y, bottom: y + height, width: 8, metal: theme.metal })
  const [railX, railY, railWidth] = [x - 12, y + height - rail, width + 24]
  const panel = () => pen.roundRect(railX, railY, railWidth, rail, 12)
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 14, shadowOffsetY: 6 }, () =>
    fill(pen, down(pen, railY, railY + rail, ['#c02a48', '#7c0d2a', '#3d0316']), panel),
  )
  for (let i = 0; i < 4; i++) {
    // The studs stand in the middle of each quarter of the rail, at 20.5, 61.5, 102.5 and 143.5
    // for a rail of 164.
    const at: Point = [railX + (railWidth * (i + 0.5)) / 4, railY + rail / 2]
    apart(pen, { fillStyle: down(pen, at[1] - 12, at[1] + 12, theme.metal.shine) }, () => {
      pen.translate(...at)
      pen.rotate(Math.PI / 4)
      pen.fillRect(-7, -7, 14, 14)
    })
  }
  border(pen, panel, { top: railY, bottom: railY + rail, width: 7, metal: theme.metal })
}

/** A beam of a spotlight. */
function beam(pen: Pen, from: Point, to: Point, width: number, colour: string, strength = 0.3): void {
  // The beam is drawn along a level axis and turned into place. From 40, -20 to 420, 700 it is
  // about 814 long and turned by 62 degrees.
  const turn = Math.atan2(to[1] - from[1], to[0] - from[0])
  const reach = Math.hypot(to[0] - from[0], to[1] - from[1])
  // Light is added to what lies beneath, so beams grow brighter where they cross.
  apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: strength, filter: 'blur(6px)' }, () => {
    pen.translate(...from)
    pen.rotate(turn)
    const light = pen.createLinearGradient(0, 0, reach, 0)
    light.addColorStop(0, colour)
    light.addColorStop(1, fade(colour, 0))
    fill(pen, light, () => {
      // It leaves the lamp 16 wide and opens to the full width at its end, where the colour has
      // faded to nothing.
      pen.moveTo(0, -8)
      pen.lineTo(reach, -width / 2)
      pen.lineTo(reach, width / 2)
      pen.lineTo(0, 8)
    })
  })
}

/** The frame around the reels, with a ruby in each corner. */
export const frame = (inlay: string): Picture =>
  reelFrame(theme, { inlay }, (pen, w, h) => {
    // The middles lie 12 outside the corners in both directions.
    for (const [x, y] of [
      [-12, -12],
      [w + 12, -12],
      [-12, h + 12],
      [w + 12, h + 12],
    ] as const)
      gem(pen, [x, y], 20)
  })

/** A ruby in gold. */
function gem(pen: Pen, [x, y]: Point, size: number): void {
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
    oval(pen, down(pen, y - size, y + size, theme.metal.shine), [x, y], size),
  )
  pen.fillStyle = around(pen, [x - size * 0.2, y - size * 0.25], size * 0.8, ['#ffb8c4', [0.35, '#f01f4a'], '#5e0018'])
  pen.beginPath()
  // An end of 7 is more than a full turn of 6.28, so the circle closes.
  pen.arc(x, y, size * 0.66, 0, 7)
  pen.fill()
  sparkle(pen, [x - size * 0.2, y - size * 0.28], size * 0.4)
}

/** The cloth from which the swags hang. */
function pelmet(pen: Pen): void {
  // The cloth ends at -4, and the fringe, hung at -20 with threads of at most 15.75, ends at
  // nearly the same height.
  drape(pen, { top: -ABOVE, bottom: -4, left: () => -8, right: () => WIDTH + 8, folds: 30, seed: 7 })
  pen.fillStyle = down(pen, -ABOVE, 0, ['rgba(20,0,8,.6)', 'rgba(20,0,8,.1)'])
  pen.fillRect(0, -ABOVE, WIDTH, ABOVE - 4)
  // The two swags meet at 640 and together run past both sides.
  for (const x of [-70, 640]) swag(pen, [x, -ABOVE - 20], 710, 60, undefined, x)
  fringe(pen, (at) => [WIDTH * at, -20], WIDTH)
}

/** The house before the show: the curtain is down, the audience has come. */
export async function house(): Promise<Picture> {
  // The painter given here cannot wait for loaded figures, so the lodges are added afterwards on
  // the same canvas.
  const picture = scenery((pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#4d0a1e', '#2e0512', '#150208'])
    fillAll(pen)
    damask(pen, '#a8642a')
    // The stage behind the reels
    drape(pen, { top: -ABOVE, bottom: HEIGHT + ABOVE, left: () => 150, right: () => 1130, folds: 17, seed: 4 })
    pen.fillStyle = down(pen, 0, HEIGHT, [
      'rgba(20,0,8,.5)',
      [0.25, 'rgba(20,0,8,0)'],
      [0.7, 'rgba(20,0,8,.1)'],
      'rgba(20,0,8,.7)',
    ])
    pen.fillRect(150, -ABOVE, 980, HEIGHT + 2 * ABOVE)
    glow(pen, [640, 90], 380, '#ffb35c', 0.4)
  })
  const pen = picture.getContext('2d')
  // The lodges are awaited one after another, because the pelmet, the swags and the vignette must
  // lie over them.
  await lodge(pen, [14, 262], 140, 190, ['🦉', '🐘'])
  await lodge(pen, [1126, 262], 140, 190, ['🐺', '🦩'])
  await lodge(pen, [14, 486], 140, 170, ['🐼', '🐸'])
  await lodge(pen, [1126, 486], 140, 170, ['🐨', '🐰'])
  pelmet(pen)
  // The swags leave the middle open from 470 to 860, and the two inner ones hang less deep.
  for (const x of [-40, 210, 860, 1110]) swag(pen, [x, -14], 260, x === 210 || x === 860 ? 66 : 82, undefined, x)
  vignette(pen, WIDTH, HEIGHT, '#0a0004', 0.55)
  return picture
}

/** The show: night over the stage, a peacock's tail as high as the house, and all the light there is. */
export async function show(): Promise<Picture> {
  const random = chance(12)
  return scenery((pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#0a0a3d', '#22167a', [0.75, '#5a1d8c'], '#1b0b3d'])
    fillAll(pen)
    stars(pen, WIDTH, HEIGHT, 150, 5)
    rays(pen, [640, 420], 900, '#ffd884', { count: 26, strength: 0.2 })
    glow(pen, [640, 380], 640, '#27cdb4', 0.55)
    // The longer fan is painted first, behind. With 14 feathers it has none upright, only two at
    // about 6.5 degrees to either side, and the middle one of the 15 in front fills that gap. The
    // long tips reach 20 above the zero line.
    for (const [length, count] of [
      [660, 14],
      [585, 15],
    ] as const)
      spreadFan(pen, feather(length, 150), [640, 640], count, 170)
    pen.fillStyle = around(pen, [640, 420], 760, [
      fade('#0a0a3d', 0),
      [0.6, fade('#0a0a3d', 0.05)],
      fade('#0a0a3d', 0.5),
    ])
    fillAll(pen)
    for (const [from, to, colour] of [
      [[40, -20], [420, 700], '#ffe7a8'],
      [[1240, -20], [860, 700], '#ffe7a8'],
      [[330, -30], [120, 700], '#8affea'],
      [[950, -30], [1160, 700], '#8affea'],
    ] as const)
      beam(pen, from, to, 240, colour, 0.42)
    // The tied curtains begin at the zero line, so the swags hung after them cover their upper
    // edge.
    tiedCurtain(pen, 0, 1, { width: 150, waist: 56, tie: 430, height: HEIGHT + ABOVE })
    tiedCurtain(pen, WIDTH, -1, { width: 150, waist: 56, tie: 430, height: HEIGHT + ABOVE, seed: 5 })
    pelmet(pen)
    for (const x of [-60, 1090]) swag(pen, [x, -16], 250, 74, undefined, x)
    // Each sparkle takes its random numbers in a fixed order: across, down, size, colour and the
    // last argument. Another call in between would move all that follow.
    for (let i = 0; i < 26; i++)
      sparkle(
        pen,
        [130 + random() * 1020, random() * 600],
        5 + random() * 13,
        mix('#ffd884', '#8affea', random()),
        random(),
      )
  })
}
