/*
 * Paints the places of the game and what moves in them: the candlelit tent, the inside of the
 * ball, the curtain scene between them, the reel frame, candles and sparks. The backgrounds are
 * built in layers, first silk or sky, then light, then things, and a vignette darkens only what is
 * already there. Figures that need waiting for are fetched before a drawing function starts, since
 * those functions run in one go. Moving pictures take `at` from 0 to 1 and use whole turns of it,
 * so that their end meets their start.
 */
import { nebula, stars, vignette } from '../recipes/backdrop'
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
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame } from '../recipes/frame'
import { type Frames, held } from '../recipes/sheet'
import { tarot } from './cards'
import { cat, crystalBall, gem, madame } from './company'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

/** Striped silk that falls from the tent's top to all sides. */
function silk(pen: Pen, apex: Point, colours: readonly [string, string], stripes = 26): void {
  // Fourteen thin wedges make one stripe, 364 with the usual 26, and together they sweep the lower
  // half-circle from right to left.
  const slices = stripes * 14
  for (let i = 0; i < slices; i++) {
    const at = i / slices
    const stripe = colours[Math.floor(at * stripes) % 2]!
    // 1 at the seams between stripes and 0 in the middle of each, so the silk is dark in the seams
    // and bright where it bulges.
    const fold = 0.5 + 0.5 * Math.cos(at * stripes * 2 * Math.PI)
    pen.fillStyle = mix(mix(stripe, '#12000c', 0.62), mix(stripe, '#ffffff', 0.1), 1 - fold ** 1.4)
    const side = (turn: number) => [apex[0] + Math.cos(turn) * 1700, apex[1] + Math.sin(turn) * 1700] as const
    pen.beginPath()
    pen.moveTo(...apex)
    // Each wedge reaches 0.002 radians past both its sides. Without that overlap thin gaps would
    // show between the smoothed edges.
    pen.lineTo(...side(at * Math.PI - 0.002))
    pen.lineTo(...side((at + 1 / slices) * Math.PI + 0.002))
    pen.fill()
  }
}

/** Scallops of silk along the upper edge, each with a gem. */
function valance(pen: Pen): void {
  // Fifteen scallops of 88 start at -20 and end at 1300, so they cover the width of 1280 with
  // something to spare on both sides.
  const [count, wide, depth] = [15, 88, 44]
  for (let i = 0; i < count; i++) {
    const x = i * wide - 20
    const colour = i % 2 ? '#e8921f' : '#b01c4a'
    apart(pen, { shadowColor: 'rgba(0,0,0,.65)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
      fill(pen, down(pen, 0, depth, [mix(colour, theme.deep, 0.55), colour, mix(colour, '#ffffff', 0.3)]), () => {
        pen.moveTo(x, -10)
        pen.lineTo(x, depth * 0.45)
        pen.quadraticCurveTo(x + wide * 0.5, depth * 1.5, x + wide, depth * 0.45)
        pen.lineTo(x + wide, -10)
      }),
    )
    // A path of its own for the lower curve only, so no gold runs up the sides of a scallop.
    apart(pen, { strokeStyle: '#ffd27a', lineWidth: 3.5 }, () => {
      pen.beginPath()
      pen.moveTo(x, depth * 0.45)
      pen.quadraticCurveTo(x + wide * 0.5, depth * 1.5, x + wide, depth * 0.45)
      pen.stroke()
    })
    // The curve hangs down to about 43 in the middle. The gem sits there and reaches to about 52,
    // which still fits the 64 of `hangings`.
    gem(pen, [x + wide / 2, depth * 1.03], 7, i % 2 ? '#19c4b8' : '#ffb02e')
  }
}

/** It hangs from the upper edge of the screen, however high that is. */
export const hangings = (): Picture => paint(WIDTH, 64, valance)

/** Moons and stars that hang on golden threads. */
async function charms(
  pen: Pen,
  places: readonly (readonly [who: string, x: number, y: number, size: number])[],
): Promise<void> {
  for (const [who, x, y, size] of places) {
    const drawn = await figure(who, 128)
    apart(pen, { strokeStyle: fade('#ffd27a', 0.7), lineWidth: 1.8 }, () => {
      pen.beginPath()
      pen.moveTo(x, -ABOVE)
      // The thread starts at the top of the extra room above the screen and ends a little inside
      // the figure's box, so the figure, drawn later, covers its end.
      pen.lineTo(x, y - size * 0.4)
      pen.stroke()
    })
    glow(pen, [x, y], size * 1.1, '#ffc05a', 0.5)
    pen.drawImage(drawn, x - size / 2, y - size / 2, size, size)
  }
}

/** A round table under a cloth with a golden hem. */
function table(pen: Pen, x: number, y: number, width: number, colour: string): void {
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 18 }, () => {
    // Canvas gives back the same gradient object when `fillStyle` is read, so the stops added
    // afterwards still count. The 17 stops change between dark and bright and look like folds.
    pen.fillStyle = pen.createLinearGradient(x - width / 2, 0, x + width / 2, 0)
    const cloth = pen.fillStyle as CanvasGradient
    for (let i = 0; i <= 16; i++)
      cloth.addColorStop(i / 16, mix(mix(colour, theme.deep, 0.65), colour, i % 2 ? 1 : 0.25))
    pen.beginPath()
    pen.moveTo(x - width / 2, y)
    // The cloth widens from half the width to 0.62 on each side and runs on below the screen, so
    // no lower hem shows on a taller one.
    pen.lineTo(x - width * 0.62, HEIGHT + ABOVE)
    pen.lineTo(x + width * 0.62, HEIGHT + ABOVE)
    pen.lineTo(x + width / 2, y)
    pen.fill()
  })
  pen.fillStyle = around(pen, [x, y], width * 0.6, [mix(colour, '#ffe0a0', 0.6), colour])
  pen.beginPath()
  pen.ellipse(x, y, width / 2, width * 0.1, 0, 0, 7)
  pen.fill()
  // Strokes the ellipse that was just filled. The path is still current, so nothing may begin a
  // new one in between.
  apart(pen, { strokeStyle: '#ffd27a', lineWidth: 4 }, () => pen.stroke())
}

/** The frame around the reels, with a gem on a star in each corner. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#7a1c74' }, (pen, w, h) => {
    for (const [x, y] of [
      [-12, -12],
      [w + 12, -12],
      [-12, h + 12],
      [w + 12, h + 12],
    ] as const) {
      // The stars sit 12 outside each corner of the area that `reelFrame` hands over, and their
      // gems cover the points where the edges meet.
      pen.fillStyle = down(pen, y - 34, y + 34, theme.metal.shine)
      starPath(pen, [x, y], 36, 8, 0.62)
      pen.fill()
      gem(pen, [x, y], 17, '#19c4b8')
    }
  })

/** Madame's tent by candlelight. */
export async function tent(): Promise<Picture> {
  // Both figures are fetched together, before any painting begins.
  const [seer, friend] = await Promise.all([madame(300), cat(256)])
  const picture = scenery((pen) => {
    silk(pen, [640, -ABOVE - 60], ['#7a1548', '#c9701a'])
    pen.fillStyle = down(pen, 0, HEIGHT, ['rgba(29,3,22,.2)', [0.5, 'rgba(29,3,22,.35)'], 'rgba(29,3,22,.8)'])
    fillAll(pen)
    for (const x of [90, 1190]) glow(pen, [x, 400], 300, '#ff9a3c', 0.5)
    glow(pen, [640, 70], 420, '#ffb35c', 0.5)
  })
  // `charms` has to wait for its emoji, which the function given to `scenery` cannot do. A canvas
  // hands out the same context again, so the painting goes on over the silk.
  const pen = picture.getContext('2d')
  await charms(pen, [
    ['🌟', 40, 190, 46],
    ['🌙', 128, 238, 62],
    ['🌟', 1152, 240, 52],
    ['🌙', 1238, 192, 56],
  ])
  // Comes after the charms and before the tables, so the hanging figures sink into the dark while
  // tables, seer, ball and cat keep their full light.
  vignette(pen, WIDTH, HEIGHT, '#0c0008', 0.5)
  table(pen, 92, 520, 196, '#0f8f8a')
  table(pen, 1188, 520, 196, '#0f8f8a')
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 14, shadowOffsetY: 4 }, () => {
    // Drawn after the table at 520, so her feet, which end at 524, stand on its top.
    pen.drawImage(seer, -8, 316, 208, 208)
    // Beside the buttons there is room for a small ball; the cat walks on the frame of the reels.
    pen.drawImage(crystalBall(256), 1112, 424, 92, 92)
    pen.drawImage(friend, 930, 19, 120, 120)
  })
  return picture
}

/** Inside the crystal ball: stars, and the cards that are still to come. */
export async function insideTheBall(): Promise<Picture> {
  // The order of the cards matches the order of the four places below: 2 and 3 stand above, 4 and
  // 0 below, left before right. `map` passes more than the place, but `tarot` takes only its first
  // argument.
  const shown = await Promise.all([2, 3, 4, 0].map(tarot))
  const random = chance(21)
  return scenery((pen) => {
    pen.fillStyle = around(pen, [640, 330], 860, ['#2fd6d0', [0.35, '#1584b8'], [0.7, '#3a2a9c'], '#8a1f78'])
    fillAll(pen)
    nebula(pen, [0, 620], [1280, 120], 260, ['#ff7ac0', '#ffb0d8', '#5ff5e6'], 4)
    nebula(pen, [0, 100], [500, 700], 200, ['#ff5fa8', '#7a5fff'], 7)
    stars(pen, WIDTH, HEIGHT, 190, 5)
    zodiac(pen, [640, 340])
    for (const [i, [x, y, turn]] of [
      [92, 268, -0.16],
      [1188, 268, 0.16],
      [88, 498, 0.12],
      [1192, 498, -0.12],
    ].entries())
      apart(pen, { shadowColor: '#bffff8', shadowBlur: 26 }, () => {
        pen.translate(x!, y!)
        pen.rotate(turn!)
        // The shift and turn above put the origin in the card's middle, so half its width and
        // height are taken off to centre it.
        pen.drawImage(shown[i]!(0.1), -42, -111, 84, 222)
      })
    for (let i = 0; i < 34; i++) {
      // Odd sparks keep to the left 190 pixels and even ones to the right 190, which leaves the
      // middle free.
      const side = i % 2 ? random() * 190 : 1090 + random() * 190
      sparkle(pen, [side, random() * 700], 5 + random() * 13, i % 3 ? '#ffe9a8' : '#bffff8', random())
    }
  })
}

/** A wheel of golden rings and marks. */
function zodiac(pen: Pen, at: Point): void {
  apart(pen, { strokeStyle: fade('#ffe9a8', 0.6) }, () => {
    pen.translate(...at)
    for (const [radius, width] of [
      [590, 3],
      [540, 2],
      [500, 6],
    ] as const) {
      pen.lineWidth = width
      pen.beginPath()
      pen.arc(0, 0, radius, 0, 7)
      pen.stroke()
    }
    pen.lineWidth = 2.5
    for (let i = 0; i < 72; i++) {
      // The turns add up: 72 steps of 5 degrees go once around. Every sixth mark reaches from the
      // ring at 540 to the one at 590, which gives twelve parts; the others stop at 556.
      pen.rotate(Math.PI / 36)
      pen.beginPath()
      pen.moveTo(540, 0)
      pen.lineTo(i % 6 ? 556 : 590, 0)
      pen.stroke()
    }
  })
}

/** Three candles, their flames in the draught. */
export const candles = (): Frames =>
  held('candles_r_', 45, 2, 1, (at) =>
    paint(96, 132, (pen) => {
      for (const [x, high, wide, beat] of [
        [26, 38, 20, 0],
        [70, 30, 20, 0.4],
        [48, 58, 24, 0.7],
      ] as const) {
        // The foot of each candle stands at 126, so a height of 38 puts its top at 88. The tallest
        // comes last in the list and stands in front of the other two.
        const top = 126 - high
        apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 5 }, () => {
          pen.fillStyle = down(pen, top, 126, ['#fffbe8', '#ffd9a0', '#c98a4a'])
          pen.beginPath()
          pen.roundRect(x - wide / 2, top, wide, high, [6, 6, 3, 3])
          pen.fill()
        })
        // `beat` lets each flame start at another moment. The waves run once, twice or three times
        // in a round, so the last picture passes into the first.
        const sway = 3 * Math.sin(2 * Math.PI * (at + beat)) + 1.5 * Math.sin(6 * Math.PI * (at + beat))
        const flame = 30 + 3 * Math.sin(4 * Math.PI * (at + beat))
        glow(pen, [x, top - 14], 32, '#ffb03c', 0.75 + 0.15 * Math.sin(4 * Math.PI * (at + beat)))
        for (const [part, colours] of [
          [1, ['#ff7a1c', '#ffc23c', '#ffe27a']],
          [0.6, ['#ffe27a', '#fffbe0', '#ffffff']],
        ] as const)
          fill(pen, down(pen, top - flame * part, top, colours), () => {
            pen.moveTo(x, top - 1)
            pen.bezierCurveTo(
              x - 12 * part,
              top - 6,
              x - 6 * part,
              top - flame * 0.55 * part,
              x + sway * part,
              top - flame * part,
            )
            pen.bezierCurveTo(x + 6 * part, top - flame * 0.55 * part, x + 12 * part, top - 6, x, top - 1)
          })
      }
    }),
  )

/** The ball on Madame's table; the panel stands before the lower part of the picture. */
export const turningBall = (): Frames =>
  held('crystalball_', 44, 2, 0.7, (at) => paint(360, 470, (pen) => pen.drawImage(crystalBall(360, at), 0, 0)))

/** Sparks around her wings. */
export function sparks(): Frames {
  // The sparks are chosen once, outside the drawing function, so the frames share the same 22 and
  // differ only in `at`.
  const random = chance(6)
  const all = Array.from({ length: 22 }, () => ({
    x: random() * 380,
    y: random() * 380,
    size: 10 + random() * 22,
    when: random(),
  }))
  return held('spark_', 30, 2, 0.6, (at) =>
    paint(400, 400, (pen) => {
      for (const { x, y, size, when } of all) {
        // Each spark lives through its own round, shifted by `when`: with 0.6 and `at` 0.5 it has
        // just reached 0.1 and is almost dark. The light is 0 at both ends of that round, which
        // hides the jump back down after the rise of 20 pixels.
        const light = Math.sin(Math.PI * ((at + when) % 1)) ** 3
        sparkle(pen, [10 + x, 10 + y - 20 * ((at + when) % 1)], size * light, when > 0.5 ? '#ffd27a' : '#7ff5ea', when)
      }
    }),
  )
}

/** The tent around Madame's table. */
export const reading = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    // The tip lies 120 above the picture, so the point where the stripes meet is out of sight.
    silk(pen, [640, -120], ['#3d0a52', '#7a1548'], 22)
    pen.fillStyle = around(pen, [640, 330], 760, [
      fade('#ffb35c', 0.4),
      [0.4, fade('#8a1f5a', 0.15)],
      'rgba(12,0,16,.75)',
    ])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    zodiac(pen, [640, 330])
    // The table's cloth
    pen.fillStyle = down(pen, 560, 720, ['#19b3a8', '#0a5c66', '#032a38'])
    pen.beginPath()
    // The middle of this ellipse is below the picture, so only its upper rim, from 570 down, shows
    // as the table's edge. The gold line below strokes this same path.
    pen.ellipse(640, 760, 900, 190, 0, 0, 7)
    pen.fill()
    apart(pen, { strokeStyle: '#ffd27a', lineWidth: 6 }, () => pen.stroke())
    valance(pen)
    vignette(pen, WIDTH, HEIGHT, '#0c0010', 0.45)
  })

/** Madame at her table; she looks at the ball. */
export async function seer(): Promise<Picture> {
  const drawn = await madame(380)
  return paint(400, 400, (pen) =>
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 20, shadowOffsetY: 8 }, () => {
      // Mirrors her from left to right. The shift by 400 brings the flipped picture back onto the
      // canvas, where it fills 10 to 390, and both calls must come before it is drawn.
      pen.translate(400, 0)
      pen.scale(-1, 1)
      pen.drawImage(drawn, 10, 0)
    }),
  )
}
