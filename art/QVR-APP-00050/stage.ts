/*
 * Paints the scenery of the game: the river by day and by night, the ground under the symbols, and
 * the temple porch around the reels. The porch is drawn once as a whole and then cut into pieces,
 * which temple places again around the middle of the stage. The two river scenes load their
 * figures first and then paint from back to front in one go. Window, pillars, beams and cuts are
 * measured from the same constants, so a change to one of these moves them together, while the
 * roof, the sign and the figures by the river have fixed places.
 */
import { fireflies, mist, nebula, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  fillAll,
  glow,
  oval,
  type Pen,
  type Picture,
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelGround, type Window, windowSize } from '../recipes/frame'
import { GOLD, write } from '../recipes/lettering'
import { border, box } from '../recipes/panel'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { BRASS } from '../recipes/theme'
import { boards, gold, roof, stud } from './gate'
import { bamboo, boat, float, hills, lantern, pad, water } from './river'
import { otter, theme } from './theme'

const WIDTH = 1280
const HEIGHT = 720
/**
 * The cell has the same size as the one given to gameArt for the symbols, and the two must stay
 * equal for symbols to fit their places.
 */
const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
const [WIDE, HIGH] = windowSize(WINDOW)
/** The reels' window, from the upper left. */
const LEFT = 202
/**
 * With cells of 172 by 126 and gaps of 4, the window is 876 by 516. It leaves 202 free on either
 * side and ends at 112 + 516 = 628.
 */
const TOP = 112

/** What the symbols run on: by day, and by night. */
export const reels = (): Picture => reelGround(theme, WINDOW, '#0c6b74')
/**
 * The night ground changes the deep colour in a copy, so the shared theme stays as it is.
 */
export const nightReels = (): Picture => reelGround({ ...theme, deep: '#0a0626' }, WINDOW, '#3c2a92')

/** High screens see the temple stand on, and its roof whole. */
const [ABOVE, BELOW] = [40, 130]

/** A round pillar of lacquer with golden bands. */
function pillar(pen: Pen, x: number, width: number, night: boolean): void {
  // From 70 down to the lowest edge of a high screen, 720 + 130 = 850.
  const high = HEIGHT + BELOW - 70
  apart(pen, { shadowColor: 'rgba(0,10,10,.8)', shadowBlur: 20, fillStyle: '#200402' }, () =>
    pen.fillRect(x, 70, width, high),
  )
  boards(pen, x, 70, width, high, 1)
  // Dark at both sides and brightest at 0.3, so flat boards look like a round pillar lit from the
  // left.
  const round = pen.createLinearGradient(x, 0, x + width, 0)
  for (const [at, colour] of [
    [0, 'rgba(30,0,0,.75)'],
    [0.3, 'rgba(255,190,140,.5)'],
    [0.42, 'rgba(255,120,70,.1)'],
    [1, 'rgba(30,0,10,.8)'],
  ] as const)
    round.addColorStop(at, colour)
  pen.fillStyle = round
  pen.fillRect(x, 70, width, high)
  // The night tint goes on before the bands, so the gold keeps its full colour.
  if (night) {
    pen.fillStyle = 'rgba(30,10,90,.28)'
    pen.fillRect(x, 70, width, high)
  }
  for (const y of [150, 360, 570]) {
    gold(pen, x - 2, y - 20, width + 4, 5)
    gold(pen, x - 2, y + 15, width + 4, 5)
    for (const part of [0.22, 0.5, 0.78]) stud(pen, x + width * part, y, 4.6)
  }
}

/** The temple's porch around the reels: pillars, a beam, the roof, the sign with its name, and a doorstep. */
function porch(pen: Pen, night: boolean): void {
  // Both pillars stand 4 away from the window: this one ends at LEFT - 4, the other starts at LEFT
  // + WIDE + 4.
  pillar(pen, LEFT - 46, 42, night)
  pillar(pen, LEFT + WIDE + 4, 42, night)
  boards(pen, LEFT - 70, TOP - 34, WIDE + 140, 34, 1)
  const tones = night ? ['#5fd6ff', '#b58bff'] : ['#3fe0a8', '#5fc4ff']
  for (let i = 0; i < 23; i++) {
    // Dividing by 22 puts the first and the last of the 23 diamonds on the outer edges of the
    // pillars. As the count is odd, both ends have the same tone.
    const x = LEFT - 46 + (i * (WIDE + 92)) / 22
    apart(pen, { fillStyle: tones[i % 2], strokeStyle: '#ffe9a8', lineWidth: 1.6 }, () => {
      pen.beginPath()
      pen.moveTo(x, TOP - 28)
      pen.lineTo(x + 15, TOP - 17)
      pen.lineTo(x, TOP - 6)
      pen.lineTo(x - 15, TOP - 17)
      pen.closePath()
      pen.fill()
      pen.stroke()
    })
  }
  gold(pen, LEFT - 70, TOP - 36, WIDE + 140, 5)
  boards(pen, LEFT - 70, TOP + HIGH + 8, WIDE + 140, 30, 1)
  gold(pen, LEFT - 70, TOP + HIGH + 34, WIDE + 140, 5)
  // The line is centred on the window's edge, so half of its blur falls into the open window as a
  // shadow. The brass border then covers its middle.
  apart(pen, { filter: 'blur(6px)', strokeStyle: 'rgba(0,8,10,.75)', lineWidth: 14 }, () =>
    pen.strokeRect(LEFT, TOP, WIDE, HIGH),
  )
  const edge = () => pen.roundRect(LEFT - 3, TOP - 3, WIDE + 6, HIGH + 6, 8)
  border(pen, edge, { top: TOP, bottom: TOP + HIGH, width: 8, metal: BRASS })
  roof(pen, {
    middle: 640,
    eave: 76,
    width: 1130,
    height: 62,
    rise: 34,
    ribs: 46,
    colour: night ? '#2d4fc0' : '#0f9a7a',
  })
  // Comes last, so that the sign lies over roof and beam.
  sign(pen)
}

/** How far the shadow of the porch reaches into the open window. */
const INNER = 22
/** The porch is cut along these lines, so that its open window takes no room. Where they cross its shadow lies no symbol. */
const ACROSS = [
  0,
  LEFT + INNER,
  ...[2, 3].map((reel) => LEFT + reel * (WINDOW.cell[0] + WINDOW.gap) - WINDOW.gap / 2),
  LEFT + WIDE - INNER,
  WIDTH,
]
/**
 * Five lines down and six across give 4 * 5 = 20 pieces. The outer lines go beyond the stage, to
 * -40 and 850, for high screens.
 */
const DOWN = [-ABOVE, TOP + INNER, TOP + HIGH / 2, TOP + HIGH - INNER, HEIGHT + BELOW]

/** The porch by day, or by night. */
export function temple(night: boolean): SkeletonDrawing {
  const whole = paint(WIDTH, ABOVE + HEIGHT + BELOW, (pen) => {
    // Stage height -40 becomes the first row of the picture, so porch can draw with the measures
    // of the stage.
    pen.translate(0, ABOVE)
    porch(pen, night)
  })
  const frames: Record<string, Picture> = {}
  const pictures: SkeletonDrawing['pictures'] = {}
  // Dropping the first line pairs each piece's end with the line before it: at index row,
  // DOWN[row] is the upper edge and toY the lower.
  for (const [row, toY] of DOWN.slice(1).entries())
    for (const [column, toX] of ACROSS.slice(1).entries()) {
      const [x, y, name] = [ACROSS[column]!, DOWN[row]!, `piece${row}${column}`]
      // They overlap a little: a gap would show.
      frames[name] = paint(toX - x + 2, toY - y + 2, (pen) => pen.drawImage(whole, 1 - x, 1 - ABOVE - y))
      // Turns the middle of a piece into a distance from the middle of the stage, with y upwards.
      // The first piece spans 0 to 224 and -40 to 134, so it lands at (224 - 1280) / 2 = -528 and
      // (720 + 40 - 134) / 2 = 313.
      pictures[name] = { frame: name, x: (x + toX - WIDTH) / 2, y: (HEIGHT - y - toY) / 2 }
    }
  return { ...layers(frames), pictures, quality: 86 }
}

/** The name over the door. */
function sign(pen: Pen): void {
  const [width, height, top] = [330, 74, 40]
  box(pen, 640 - width / 2, top, width, height, {
    theme: { ...theme, metal: BRASS },
    colour: '#0c4a44',
    edge: 8,
    radius: 16,
    lit: 0.5,
  })
  write(pen, theme.name, 640, top + 54, { size: 52, face: theme.face, material: GOLD, weight: 0.8 })
}

/** The river in the morning: the ferryman waits, the mist still lies between the hills. */
export async function morning(): Promise<Picture> {
  // Figures must be ready before the painting starts, because the function given to scenery cannot
  // wait for them.
  const [pagoda, lotus, ferryman, crane] = [
    await figure('🏯', 256),
    await figure('🪷', 200),
    await otter(256, true),
    await figure('🦢', 160),
  ]
  const hang = await lantern()
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#2aa6c0', [0.2, '#7fdcd0'], [0.42, '#ffe7a8'], [0.6, '#ffb98a'], '#ffd39a'])
    glow(pen, [1190, 330], 300, '#fff0b0', 0.9)
    hills(pen, {
      width: WIDTH,
      foot: 452,
      rise: 190,
      far: '#6fc9bd',
      near: '#0b6a55',
      haze: '#ffe9c8',
      light: '#fff6c4',
    })
    pen.drawImage(pagoda, 10, 262, 140, 140)
    mist(pen, WIDTH, 404, 80, '#fff1d8', 0.9)
    // Starts at 440, above the foot of the hills at 452, so no gap shows between them. Its light
    // lies at 1190, under the sun.
    water(pen, WIDTH, 440, 280, ['#ffe6bf', [0.12, '#8fe0c8'], [0.4, '#1fa39b'], '#04525a'], '#fffbe0', 1190)
    mist(pen, WIDTH, 442, 46, '#fff6e0', 0.9)
    bamboo(pen, 10, 780, 470, 42, '#3fa04a', 3)
    bamboo(pen, 40, 790, 390, 56, '#58b84e', 8)
    for (const [x, y, size] of [
      [40, 596, 46],
      [122, 572, 36],
      [100, 622, 52],
      [1150, 606, 44],
      [1262, 586, 38],
    ] as const)
      pad(pen, [x, y], size)
    pen.drawImage(lotus, 62, 520, 84, 84)
    pen.drawImage(crane, 84, 436, 62, 62)
    apart(pen, {}, () => {
      // The boat draws around (0, 0), so the pen is moved there, inside apart to keep what follows
      // in place. Its hull reaches 78 to each side and begins at 1126, just beside the pillar that
      // ends at 1124.
      pen.translate(1204, 548)
      boat(pen, ferryman, 150)
    })
    hang(pen, [1204, 142], 92, 220)
    // This cord starts at 268 - 33 - 56 = 179, inside the lantern above, which ends at 188, so one
    // seems to hang from the other.
    hang(pen, [1204, 268], 66, 56)
    hang(pen, [126, 176], 66, 270)
    vignette(pen, WIDTH, HEIGHT, '#02404a', 0.22)
  })
}

/** The feast by night: the otter of jade on its rock, the dragon's boat, and lanterns on the water and in the air. */
export async function night(): Promise<Picture> {
  const [statue, dragon] = [await otter(256), await figure('🐲', 256)]
  const hang = await lantern()
  return scenery((pen) => {
    const random = chance(8)
    sky(pen, WIDTH, HEIGHT, ['#0a0838', [0.35, '#2c1c80'], [0.6, '#8a2d96'], '#ff7a6a'])
    stars(pen, WIDTH, 420, 170, 4)
    nebula(pen, [0, 220], [1280, 90], 150, ['#6a4bff', '#ff5ab0', '#3fd0ff'], 5)
    glow(pen, [86, 288], 230, '#fff0c0', 0.9)
    // The bright centre of the gradient sits up and left of the disc's own middle, which makes the
    // moon look like a ball.
    oval(pen, around(pen, [70, 268], 90, ['#fffef0', [0.7, '#ffe9a8'], '#ffc96a']), [86, 288], 62)
    hills(pen, {
      width: WIDTH,
      foot: 452,
      rise: 130,
      far: '#6a3fb0',
      near: '#1c1458',
      haze: '#e0609a',
      light: '#ffb8c8',
    })
    water(pen, WIDTH, 440, 280, ['#c05a9a', [0.2, '#5a2fa0'], [0.6, '#1f1a6a'], '#080728'], '#ffd9a0', 92)
    mist(pen, WIDTH, 442, 40, '#ffa0b8', 0.8)
    for (let i = 0; i < 60; i++) {
      const far = random()
      // One number sets both place and size: 0 gives a light of 7 at 446, far off, and 1 gives one
      // of 24 at 616, close by.
      float(pen, [random() * WIDTH, 446 + far ** 1.5 * 170], 7 + far * 17)
    }
    for (let i = 0; i < 60; i++) {
      // The cube keeps most lanterns small, between 6 and 32, so the few large ones seem near.
      const size = 6 + random() ** 3 * 26
      // Heights run from 370 up to -100, above the stage, so that high screens find lanterns there
      // too.
      const at = [random() * WIDTH, 370 - random() * 470] as const
      glow(pen, at, size * 2.2, '#ff9a3c', 0.5)
      pen.fillStyle = down(pen, at[1] - size / 2, at[1] + size / 2, ['#ff9a4a', '#ffe0a0'])
      pen.beginPath()
      pen.roundRect(at[0] - size * 0.34, at[1] - size / 2, size * 0.68, size, size * 0.24)
      pen.fill()
    }
    // Drawn down to 800, past the bottom of the stage. The statue comes later and stands on its
    // crest.
    fill(pen, down(pen, 500, 640, ['#7a5ac0', [0.2, '#3a2a80'], '#0c0a34']), () => {
      pen.moveTo(-10, 800)
      pen.bezierCurveTo(-10, 520, 40, 516, 80, 512)
      pen.bezierCurveTo(130, 510, 170, 560, 196, 800)
    })
    glow(pen, [80, 450], 130, '#5affc0', 0.8)
    pen.drawImage(statue, 4, 382, 148, 148)
    glow(pen, [1206, 500], 130, '#ffb45a', 0.6)
    apart(pen, {}, () => {
      pen.translate(1204, 548)
      boat(pen, dragon, 150)
    })
    for (const [x, size] of [
      [1146, 22],
      [1204, 26],
      [1262, 22],
    ] as const)
      float(pen, [x, 590], size)
    hang(pen, [1204, 142], 92, 220)
    hang(pen, [1204, 268], 66, 56)
    fireflies(pen, [0, 380], WIDTH, 240, 40, '#ffe08a', 6)
    vignette(pen, WIDTH, HEIGHT, '#05021c', 0.6)
    // A thin violet film over the finished picture ties its colours together.
    pen.fillStyle = fade('#2a1a80', 0.08)
    fillAll(pen)
  })
}
