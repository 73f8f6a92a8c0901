/*
 * Paints the scenes of a museum robbery: the great hall, the vault full of gold and the wall with
 * its round door, as well as the ground and frame of the reels. The scenes are painted from back
 * to front, so the order of the calls decides what covers what. They use coordinates of a 1280 by
 * 720 screen and also fill space beyond it, above the upper edge. Random details come from a
 * generator with a fixed seed.
 */
import { sky, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  along,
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
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround } from '../recipes/frame'
import { border } from '../recipes/panel'
import { BRASS, STEEL } from '../recipes/theme'
import { ingot, wheel } from './safe'
import { painting, ruby, theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

export const reels = (): Picture => reelGround(theme)
/** Steel, with the red lights of an alarm. */
export const frame = (): Picture => reelFrame({ ...theme, bright: '#ff3a54' }, { inlay: '#8a0f2c' })

/** A marble column that carries the roof. */
function column(pen: Pen, x: number, width: number): void {
  const [top, foot] = [-ABOVE, 640]
  // Runs across the shaft only, so the same gradient serves every slab. Where a slab is wider, the
  // end colours simply continue.
  const marble = along(
    pen,
    [x - width / 2, 0],
    [x + width / 2, 0],
    ['#4a4e6e', '#c8cce4', '#f4f4ff', '#9a9ec0', '#33365a'],
  )
  const slab = (y: number, high: number, more: number) => {
    fill(pen, marble, () => pen.roundRect(x - width / 2 - more, y, width + 2 * more, high, 4))
    pen.fillStyle = 'rgba(10,10,40,.35)'
    pen.fillRect(x - width / 2 - more, y + high - 4, width + 2 * more, 4)
  }
  pen.fillStyle = marble
  pen.fillRect(x - width / 2, top, width, foot - top)
  // Five grooves at sixths of the width, each 3 wide and moved back 1.5 to centre it: every 12
  // pixels on a column of 72.
  for (let i = 1; i < 6; i++) {
    pen.fillStyle = 'rgba(30,30,80,.2)'
    pen.fillRect(x - width / 2 + (i * width) / 6 - 1.5, top, 3, foot - top)
  }
  // Two slabs form the head and two the base, drawn after the shaft so that they cover its
  // grooves.
  slab(108, 24, 14)
  slab(130, 12, 7)
  slab(foot - 12, 14, 9)
  slab(foot, 26, 18)
}

/** A beam that nobody may touch. */
function laser(pen: Pen, from: readonly [number, number], to: readonly [number, number]): void {
  // From wide and faint to thin and nearly white. Being added as light, beams grow brighter where
  // they cross.
  for (const [width, colour, alpha] of [
    [16, '#ff1f4a', 0.16],
    [7, '#ff1f4a', 0.4],
    [2.4, '#ffd0d8', 0.95],
  ] as const)
    apart(
      pen,
      { globalCompositeOperation: 'lighter', globalAlpha: alpha, lineWidth: width, strokeStyle: colour },
      () => {
        pen.beginPath()
        pen.moveTo(...from)
        pen.lineTo(...to)
        pen.stroke()
      },
    )
}

/** The great hall under its glass roof. */
export async function hall(): Promise<Picture> {
  // All three are prepared at once, before any drawing starts.
  const [stone, vase, picture] = await Promise.all([ruby(128), figure('🏺', 128), painting(220, '🦝')])
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0a1240', [0.2, '#27358a'], [0.32, '#4a4aa0'], '#1c1c44'])
    stars(pen, WIDTH, 130, 90, 66)
    glow(pen, [330, 62], 150, '#cfe0ff', 0.8)
    // The gradient's middle lies 8 pixels up and left of the disc's, which makes the moon look
    // round.
    oval(pen, around(pen, [322, 54], 46, ['#ffffff', '#e8f0ff', '#b4c6f0']), [330, 62], 36)
    // The roof's ribs
    pen.strokeStyle = '#161a3a'
    // Upper ends are drawn towards the middle: a rib at 0 rises to 345.6. Starting at -320 lets
    // slanting ribs enter from beyond the sides as well.
    for (let x = -320; x <= 1600; x += 128) {
      pen.lineWidth = 7
      pen.beginPath()
      pen.moveTo(640 + (x - 640) * 0.46, -ABOVE - 14)
      pen.lineTo(x, 132)
      pen.stroke()
    }
    pen.lineWidth = 5
    // The gaps shrink from 58 to 28 going up, which gives the roof depth. The short sides of these
    // flat boxes lie off the screen.
    for (const y of [62, 4, -42, -78, -106]) pen.strokeRect(-10, y, WIDTH + 20, 1)
    // Its wall
    pen.fillStyle = down(pen, 128, 620, ['#2c5a58', [0.5, '#1b3f44'], '#10242e'])
    pen.fillRect(0, 128, WIDTH, 520)
    pen.fillStyle = down(pen, 120, 142, BRASS.shine)
    // Reaches from 122 to 138 and so hides the lower ends of the ribs at 132.
    pen.fillRect(0, 122, WIDTH, 16)
    for (let x = 16; x < WIDTH; x += 64) {
      pen.fillStyle = 'rgba(140,220,200,.06)'
      pen.fillRect(x, 138, 30, 500)
    }
    // The floor
    pen.fillStyle = down(pen, 616, HEIGHT, ['#7a4a38', '#3a1c20', '#1a0c14'])
    pen.fillRect(0, 616, WIDTH, HEIGHT)
    // The two sides mirror each other about 640, at 84 and 1196. The ruby stands on the left and
    // the vase on the right.
    for (const side of [-1, 1]) {
      const x = 640 + side * 556
      // It hangs below the buttons of the upper corner.
      glow(pen, [x, 310], 150, '#ffd98a', 0.5)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 12, shadowOffsetY: 6 }, () =>
        pen.drawImage(picture, x + side * 6 - 43, 286, 86, 86),
      )
      // What stands below it, under glass
      pen.fillStyle = along(pen, [x - 46, 0], [x + 46, 0], ['#3a3e60', '#b8bcd8', '#4a4e74'])
      pen.fillRect(x - 46, 528, 92, 92)
      pen.fillStyle = '#e4e6f8'
      pen.fillRect(x - 54, 520, 108, 13)
      glow(pen, [x, 468], 84, side < 0 ? '#ff4a6a' : '#ffd98a', 0.6)
      pen.drawImage(side < 0 ? stone : vase, x - 42, 434, 84, 84)
      pen.fillStyle = along(
        pen,
        [x - 50, 0],
        [x + 50, 0],
        ['rgba(200,230,255,.34)', 'rgba(200,230,255,.05)', 'rgba(200,230,255,.2)'],
      )
      // The pane is painted after the piece, so its tint and reflections lie over it. Its foot at
      // 520 meets the top of the stand.
      pen.fillRect(x - 50, 414, 100, 106)
      pen.strokeStyle = 'rgba(220,240,255,.6)'
      pen.lineWidth = 2
      pen.strokeRect(x - 50, 414, 100, 106)
    }
    // Centred on the screen's edges, so only the inner half of each column shows.
    for (const x of [0, WIDTH]) column(pen, x, 72)
    for (const side of [-1, 1]) {
      // The beams of each side end 240 pixels in from the edge, which leaves the middle free of
      // them.
      laser(pen, [640 + side * 640, 330], [640 + side * 400, 560])
      laser(pen, [640 + side * 640, 560], [640 + side * 400, 300])
      laser(pen, [640 + side * 640, 646], [640 + side * 400, 612])
    }
    laser(pen, [0, 108], [WIDTH, 66])
    vignette(pen, WIDTH, HEIGHT, '#04050f', 0.45)
  })
}

/** Boxes with numbers from the floor to the ceiling, and gold in heaps before them. */
export function vault(): Picture {
  // Boxes and sparkles draw from the same sequence, so a change in the number of boxes also moves
  // every sparkle.
  const random = chance(66)
  return scenery((pen) => {
    pen.fillStyle = around(pen, [640, 320], 900, ['#ffd98a', [0.4, '#8a3a3a'], '#1c0a20'])
    fillAll(pen)
    // Starts at -3, which is y -170, to carry the boxes on above the screen.
    for (let row = -3; row < 16; row++)
      for (let place = 0; place < 20; place++) {
        const [x, y] = [place * 64, row * 54 - 8]
        const box = () => pen.roundRect(x + 3, y + 3, 58, 48, 5)
        // One number picks both colours, so a box is bright or dark as a whole.
        const bright = random()
        fill(pen, down(pen, y, y + 54, [mix('#4a1450', '#c4305a', bright), mix('#1e0630', '#7a1040', bright)]), box)
        border(pen, box, { top: y, bottom: y + 54, width: 2, metal: BRASS })
        oval(pen, '#fff0b0', [x + 32, y + 30], 4)
        pen.fillStyle = 'rgba(255,240,200,.5)'
        pen.fillRect(x + 20, y + 13, 24, 4)
      }
    glow(pen, [640, 80], 620, '#ffd23a', 0.5)
    for (const x of [90, 1190]) glow(pen, [x, 520], 330, '#ffb02e', 0.75)
    for (const side of [-1, 1])
      for (let row = -5; row < 9; row++)
        for (let i = 0; i < 8 - row * 0.8; i++) {
          // Every row lies 25 higher and starts 18 nearer the middle, with fewer bars: 12 in row
          // -5, 8 in row 0 and 2 in row 8. Higher rows are painted later and overlap those below.
          ingot(pen, 640 + side * (648 - i * 46 - row * 18), 640 - row * 25, 25)
        }
    // Cubing favours small sparkles: 0.5 gives 4.4, while the largest come close to 14.
    for (let i = 0; i < 60; i++)
      sparkle(pen, [random() * WIDTH, random() * HEIGHT], 3 + 11 * random() ** 3, '#fff3b0', random())
    vignette(pen, WIDTH, HEIGHT, '#1a0802', 0.6)
  })
}

/**
 * Radius of the door; its rings, its bolts and the size of its picture all follow from this.
 */
const HOLE = 300

/** The wall before the vault, with its round door. */
export const wall = (): Picture =>
  scenery((pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#4a5270', '#2c3248', '#161a2a'])
    fillAll(pen)
    for (let x = 0; x < WIDTH; x += 160)
      for (let y = -172; y < HEIGHT + ABOVE; y += 152) {
        // Plates of 154 by 146 in steps of 160 by 152 leave seams 6 wide, where the ground shows
        // through.
        pen.fillStyle = down(pen, y, y + 146, ['#6b7596', '#444c68', '#2e344c'])
        pen.beginPath()
        pen.roundRect(x + 3, y + 3, 154, 146, 8)
        pen.fill()
        for (const [dx, dy] of [
          [14, 14],
          [146, 14],
          [14, 138],
          [146, 138],
        ] as const)
          oval(pen, around(pen, [x + dx - 1, y + dy - 1], 6, ['#e8eefc', '#4a5270']), [x + dx, y + dy], 4.5)
      }
    const [x, y] = [640, 360]
    glow(pen, [x, y], 560, '#ff3a54', 0.28)
    const rim = () => pen.arc(x, y, HOLE + 16, 0, 7)
    // The door's picture has its middle at `HOLE + 10`, so this offset puts it on the middle of
    // the wall. The rings come afterwards and cover its rim.
    pen.drawImage(door(), x - HOLE - 10, y - HOLE - 10)
    border(pen, rim, { top: 40, bottom: 680, width: 34, metal: STEEL })
    border(pen, () => pen.arc(x, y, HOLE + 38, 0, 7), { top: 20, bottom: 700, width: 8, metal: BRASS })
  })

/** With bolts that turn. */
const door = (): Picture =>
  paint(2 * HOLE + 20, 2 * HOLE + 20, (pen) => {
    // With the origin in the middle, every disc and ring below needs only a radius. Each smaller
    // one is painted over the last.
    pen.translate(HOLE + 10, HOLE + 10)
    const disc = (radius: number, colour: Pen['fillStyle']) => oval(pen, colour, [0, 0], radius)
    disc(HOLE + 4, '#0c0f1c')
    disc(HOLE, down(pen, -HOLE, HOLE, STEEL.shine))
    disc(HOLE - 22, around(pen, [-80, -100], 480, ['#b4c0da', '#66729a', '#2c3452']))
    for (let i = 0; i < 24; i++)
      apart(pen, {}, () => {
        // The angle is counted from upright, so `apart` has to undo the turn after each bolt.
        // Twenty-four bolts stand 15 degrees apart, 252 from the middle.
        pen.rotate((i * Math.PI) / 12)
        pen.translate(0, -(HOLE - 48))
        disc(12, around(pen, [-3, -3], 14, ['#ffffff', '#8a96b8', '#39415e']))
      })
    border(pen, () => pen.arc(0, 0, HOLE - 78, 0, 7), { top: -220, bottom: 220, width: 10, metal: BRASS })
    disc(HOLE - 84, around(pen, [-50, -60], 330, ['#7a86a8', '#4a5474', '#20263c']))
    wheel(pen, 170, 6, 0)
    // A faint slanted gloss, last so that it lies over the wheel too.
    oval(pen, fade('#ffffff', 0.1), [-60, -150], 190, 90, -0.5)
  })
