/*
 * Paints the meadow, the inside of the hive, the reels' grounds, the notice background, the frame
 * and the sign for the ways, and builds the moving bear and bees. Scenes are layered from back to
 * front, with wax and honey taken from the shared drawing functions. Emoji are loaded before the
 * drawing that needs them. The two skeletons start from layers, then have their bones placed by
 * hand, and their motions end where they began so that they can repeat.
 */
import type { ClipData, Key2 } from '../../src/engine/formats'
import { ground, rays, ridge, sky, vignette } from '../recipes/backdrop'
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
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { GOLD, write } from '../recipes/lettering'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import type { Theme } from '../recipes/theme'
import { drips, HONEY, hexagon, honeycomb } from './honey'
import { hive, theme } from './theme'

const WIDTH = 1280
const HEIGHT = 720

/**
 * The five balls reach 1.32 times the size to either side of x, so a cloud of size 74 is about 195
 * wide.
 */
function cloud(pen: Pen, [x, y]: Point, size: number): void {
  apart(pen, { globalAlpha: 0.92 }, () => {
    for (const [dx, dy, radius] of [
      [-0.9, 0.12, 0.42],
      [-0.38, -0.14, 0.56],
      [0.26, -0.22, 0.66],
      [0.86, 0.08, 0.46],
      [0, 0.2, 0.5],
    ] as const) {
      const at: Point = [x + dx * size, y + dy * size]
      pen.fillStyle = around(pen, [at[0], at[1] - radius * size * 0.3], radius * size * 1.3, [
        '#ffffff',
        [0.6, '#f4fbff'],
        '#b9dff5',
      ])
      pen.beginPath()
      pen.arc(...at, radius * size, 0, 7)
      pen.fill()
    }
  })
}

/** Blades of grass along the foot of a part of the picture. */
function grass(pen: Pen, from: number, to: number, foot: number, high: number, seed: number): void {
  const random = chance(seed)
  for (let x = from; x < to; x += 5) {
    // Blades are between half and one and a half times the given height, so 50 means 25 to 75, and
    // their tips lean up to 13 either way.
    const [tall, bend] = [high * (0.5 + random()), (random() - 0.5) * 26]
    fill(pen, mix('#1f8a2e', '#b4e83a', random()), () => {
      pen.moveTo(x - 4, foot)
      pen.quadraticCurveTo(x, foot - tall * 0.6, x + bend, foot - tall)
      pen.quadraticCurveTo(x + 4, foot - tall * 0.5, x + 5, foot)
    })
  }
}

/**
 * Here x and y are the middle of the figure, and turn is in degrees.
 */
type Plant = readonly [who: string, x: number, y: number, size: number, turn?: number]

async function plant(pen: Pen, plants: readonly Plant[]): Promise<void> {
  // The results keep the order of the list, so drawn[i] belongs to plants[i]. If one figure fails
  // to load, nothing is planted.
  const drawn = await Promise.all(plants.map(([who]) => figure(who, 256)))
  // Later plants cover earlier ones, so the order of the list is the order in depth.
  plants.forEach(([, x, y, size, turn = 0], i) => {
    apart(pen, { shadowColor: 'rgba(10,40,10,.5)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.translate(x, y)
      pen.rotate((turn * Math.PI) / 180)
      pen.drawImage(drawn[i]!, -size / 2, -size / 2, size, size)
    })
  })
}

/** A summer morning on the meadow. */
export async function meadow(): Promise<Picture> {
  const picture = scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#1c8fe6', [0.3, '#5cc4ff'], [0.6, '#c8f1ff'], '#fff6d0'])
    cloud(pen, [90, 190], 74)
    cloud(pen, [330, 70], 56)
    cloud(pen, [930, 130], 46)
    cloud(pen, [1230, 250], 62)
    ground(pen, WIDTH, HEIGHT, ridge(400, 60, 4), ['#8ed86a', '#3f9e4e'], '#e8ffb0')
    ground(pen, WIDTH, HEIGHT, ridge(470, 70, 9), ['#7ccf3f', '#2b8a3a'], '#eaff9a')
    ground(pen, WIDTH, HEIGHT, ridge(560, 40, 12), ['#6cc22f', '#166a2c'], '#e0ff8a')
    // Four rows, each 40 lower and in front of the last. Their seeds, 3, 43, 83 and 123, differ so
    // that the rows need not look alike.
    for (const low of [0, 40, 80, 120]) grass(pen, -10, WIDTH + 10, HEIGHT + low, 100, 3 + low)
  })
  // Planting has to wait for figures, so it happens after scenery has returned. The canvas gives
  // back the same context, and drawing goes on in the state it was left in.
  const pen = picture.getContext('2d')
  await plant(pen, [
    ['🌳', 84, 360, 210],
    ['🌳', 1196, 400, 180],
    ['🌻', 34, 540, 124, -6],
    ['🌻', 132, 574, 104, 8],
    ['🌷', 76, 624, 90, -8],
    ['🌼', 160, 652, 64],
    ['🌷', 1136, 630, 84, 10],
    ['🌼', 1196, 662, 60],
    ['🌻', 1250, 610, 116, 6],
    ['🍄', 14, 660, 60, -8],
  ])
  // This grass comes after the plants and hides their feet at both sides.
  grass(pen, -10, 190, HEIGHT, 50, 8)
  grass(pen, 1090, WIDTH + 10, HEIGHT, 50, 9)
  vignette(pen, WIDTH, HEIGHT, '#06301c', 0.12)
  // Rays, glow and sun follow the vignette, which would otherwise dim them.
  rays(pen, [1130, 70], 560, '#fff3b0', { count: 28, strength: 0.4 })
  glow(pen, [1130, 70], 320, '#fff0a0', 0.9)
  // The last twentieth of the radius fades to nothing, which gives the sun a soft rim.
  pen.fillStyle = around(pen, [1130, 70], 74, ['#fffef0', [0.6, '#fff2a0'], [0.95, '#ffd23a'], fade('#ffd23a', 0)])
  pen.beginPath()
  pen.arc(1130, 70, 74, 0, 7)
  pen.fill()
  return picture
}

/** The inside of the hive, where the light comes through wax and honey. */
export function comb(): Picture {
  return scenery((pen) => {
    // The cells leave gaps and reach only a little above 0, so the whole picture needs a colour
    // beneath them.
    pen.fillStyle = '#8a4206'
    fillAll(pen)
    honeycomb(pen, WIDTH, HEIGHT, 46, { wall: '#ffcf5a', cell: '#d97a0c', seed: 5 })
    rays(pen, [640, 340], 1000, '#ffe9a0', { count: 24, strength: 0.24 })
    glow(pen, [640, 340], 620, '#ffb52e', 0.55)
    vignette(pen, WIDTH, HEIGHT, '#2a0c00', 0.7)
    // It runs down from above in two waves.
    drips(pen, [-20, -4], WIDTH + 40, 176, { count: 25, seed: 12 })
    // The honey's colours run backwards here, from dark at the top to the light tone in which the
    // drops below begin. The area ends at 1 while those drops start at -4, so no seam opens
    // between them.
    pen.fillStyle = down(pen, -ABOVE, 0, ['#b24f04', '#f08a0a', '#ffe98f'])
    pen.fillRect(0, -ABOVE, WIDTH, ABOVE + 1)
    // The second wave starts above the picture's extra height and lies over the first. Both are 20
    // wider than the screen on either side, which keeps their upright ends out of sight.
    drips(pen, [-20, -ABOVE - 10], WIDTH + 40, 116, { count: 22, seed: 7 })
    // A lake of honey along the foot
    const lake = ridge(668, 18, 6)
    ground(pen, WIDTH, HEIGHT, lake, [...HONEY], '#fffbd0')
  })
}

/** What the symbols run on: a wall of wax behind darkened glass. */
function reels(look: Theme, wall: string): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const plain = reelGround(look)
  return paint(width, height, (pen) => {
    // The ground is drawn without scaling, so it has to be as large as the window already.
    pen.drawImage(plain, 0, 0)
    // Soft light lets the wax tint the ground instead of covering it, so the symbols keep a quiet
    // background.
    apart(pen, { globalCompositeOperation: 'soft-light' }, () =>
      honeycomb(pen, width, height, 30, { wall, cell: look.main, seed: 2, strength: 0.55 }),
    )
  })
}
export const meadowReels = () => reels(theme, '#d8ffb0')
export const hiveReels = () => reels(hive, '#ffe9a0')

/** What news of the free game is read on, as large as the reels' window. */
export function pool(): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  return paint(width, height, (pen) => {
    pen.fillStyle = '#6a2c04'
    pen.fillRect(0, 0, width, height)
    honeycomb(pen, width, height, 40, { wall: '#ffc040', cell: '#a8520a', seed: 9 })
    rays(pen, [width / 2, height / 2], 620, '#ffe08a', { count: 22, strength: 0.3 })
    // The middle is darkened most, by 0.82, and the darkness falls to 0.1 at 480 from it, so that
    // words stand out while the wax shows at the edges.
    pen.fillStyle = around(pen, [width / 2, height / 2], 480, [
      fade('#3a1402', 0.82),
      [0.6, fade('#3a1402', 0.6)],
      fade('#3a1402', 0.1),
    ])
    pen.fillRect(0, 0, width, height)
    // The drops come after the darkening and keep their full colour.
    drips(pen, [-20, -8], width + 40, 58, { count: 22, seed: 4 })
  })
}

/** Wax and brass around the reels, and honey that runs over their upper edge. */
export async function frame(): Promise<Picture> {
  const flower = await figure('🌼', 128)
  return reelFrame(theme, { inlay: '#f0a01c' }, (pen, w, h) => {
    // The honey reaches 24 past both sides and from -30 down to 10 at most. The flowers follow, so
    // the upper two lie on it.
    drips(pen, [-24, -30], w + 48, 40, { count: 30, seed: 5 })
    for (const [x, y] of [
      [-14, h + 14],
      [w + 14, h + 14],
      [-16, -18],
      [w + 16, -18],
    ] as const)
      apart(pen, { shadowColor: 'rgba(50,16,0,.6)', shadowBlur: 7, shadowOffsetY: 3 }, () =>
        pen.drawImage(flower, x - 29, y - 29, 58, 58),
      )
  })
}

/** How wins count, on a cell of wax. */
export function ways(): Picture {
  return paint(150, 160, (pen) => {
    apart(pen, { shadowColor: 'rgba(50,16,0,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () => {
      // With a radius of 74 around 78 the cell runs from 4 to 152, the same span as the gradient.
      // The smaller cell drawn later leaves a metal rim 10 wide at the points.
      hexagon(pen, [75, 78], 74)
      pen.fillStyle = down(pen, 4, 152, theme.metal.shine)
      pen.fill()
    })
    hexagon(pen, [75, 78], 64)
    pen.fillStyle = around(pen, [75, 70], 70, ['#ffb73a', [0.6, '#d9700a'], '#8a3a04'])
    pen.fill()
    write(pen, '243', 75, 84, { size: 50, face: theme.face, material: GOLD, weight: 0.8 })
    write(pen, 'WAYS', 75, 114, { size: 28, face: theme.face, material: GOLD, weight: 0.6 })
  })
}

/** Where bees fly, from the middle of the screen: how large, how far, and the seconds of a turn. */
const BEES = [
  { at: [-470, 262], size: 56, reach: [90, 22], pace: 2 },
  { at: [480, 250], size: 64, reach: [-100, 26], pace: 3 },
  { at: [-560, 120], size: 46, reach: [40, 60], pace: 1.5 },
  { at: [562, 70], size: 50, reach: [-40, 50], pace: 3 },
] as const
/** All of them are back after so many seconds. */
const FLIGHT = 24
/** Parts of the reach, turn by turn. */
const TURNS = [
  [0, 0],
  [1, 1],
  [0.4, -1],
  [-0.3, 0.5],
] as const

/**
 * One key per turn, plus one to close the circle. For a flight without a jump, FLIGHT / pace must
 * be a whole multiple of the four TURNS: paces of 2, 3 and 1.5 give 12, 8 and 16 turns, so the
 * last key is back at [0, 0]. A pace of 4 would give 6 and end in mid-flight.
 */
const keys = (pace: number, at: (turn: number) => readonly [x: number, y: number]): Key2[] =>
  Array.from({ length: FLIGHT / pace + 1 }, (_, turn) => [turn * pace, ...at(turn), 'inOut'])

/** The bear who watches the bees. */
export async function watcher(): Promise<SkeletonDrawing> {
  const figured = await figure('🐻', 256)
  // The margin of 12 around the 166 of the figure leaves room for the shadow.
  const bear = paint(190, 190, (pen) =>
    apart(pen, { shadowColor: 'rgba(30,10,0,.6)', shadowBlur: 12 }, () => pen.drawImage(figured, 12, 12, 166, 166)),
  )
  // The bear gets wider as he gets lower. First and last key are equal, and the last falls on the
  // clip's length of 3.
  const breath: Key2[] = [
    [0, 1, 1, 'inOut'],
    [1.5, 1.02, 0.97, 'inOut'],
    [3, 1, 1],
  ]
  const whole = layers({ bear }, { wait: { length: 3, bones: { bear: { scale: breath } } } })
  // The single picture's bone is the second in the list. It is changed in place, so the copy
  // returned below carries its position too.
  Object.assign(whole.bones[1]!, { x: 560, y: -160 })
  return { ...whole, quality: 84 }
}

/** Bees that fly around the reels. */
export async function bees(): Promise<SkeletonDrawing> {
  const bee = await figure('🐝', 160)
  const mirrored = paint(160, 160, (pen) => {
    // Without this shift the mirrored bee would land left of the canvas and be lost.
    pen.translate(160, 0)
    pen.scale(-1, 1)
    pen.drawImage(bee, 0, 0)
  })
  // A bee whose first way leads to the negative side gets the mirrored picture, which is the case
  // for the second and the fourth.
  const whole = layers(Object.fromEntries(BEES.map(({ reach }, i) => [`bee${i}`, reach[0] < 0 ? mirrored : bee])))
  // The first bone belongs to no bee. Without it, beeBones[i] matches BEES[i].
  const [, ...beeBones] = whole.bones
  const bones: ClipData['bones'] = {}
  for (const [i, { at, size, reach, pace }] of BEES.entries()) {
    // The picture is 160 wide, so a size of 56 becomes a scale of 0.35.
    Object.assign(beeBones[i]!, { x: at[0], y: at[1], scaleX: size / 160, scaleY: size / 160 })
    // The key must be the name given to the layer above, or the movement would find no bone.
    bones[`bee${i}`] = {
      move: keys(pace, (turn) => {
        // The four turns repeat. The first bee, with a reach of 90 and 22, goes to [90, 22] at
        // second 2, to [36, -22] at 4, to [-27, 11] at 6 and home at 8.
        const [x, y] = TURNS[turn % TURNS.length]!
        return [x * reach[0], y * reach[1]]
      }),
    }
  }
  return { ...whole, animations: { fly: { length: FLIGHT, bones } }, quality: 84 }
}
