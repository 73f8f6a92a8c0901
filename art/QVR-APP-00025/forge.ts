/*
 * Paints the stage of the game: a forge that burns low, the same hall ablaze, the ground and frame
 * of the reels, and a moving fire for the furnaces. Both halls take their measures from a `Format`
 * and share `wall` and `sparks`, whose chance is seeded, so the same size gives the same stones.
 * Layers go from back to front, with the vignette last. `WINDOW` holds `ground` and `frame` to one
 * grid, and `arch` gives the painted mouth and its moving fire one outline.
 */
import { rays, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  beyond,
  chance,
  down,
  fade,
  fillAll,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { blaze, frames } from '../recipes/fire'
import { reelFrame, reelGround, type Window } from '../recipes/frame'
import { border } from '../recipes/panel'
import type { Frames } from '../recipes/sheet'
import { dragon, theme } from './theme'

/**
 * `ground` and `frame` must agree on this grid. Fixed heights in `ground`, such as the band from
 * 90 to 180, fit the second of three rows 90 high and don't follow a change here.
 */
const WINDOW: Window = { cols: 3, rows: 3, cell: [272, 90], gap: 27 }

export interface Format {
  name: 'lying' | 'upright'
  width: number
  height: number
  /** The middle of the furnace's mouth, its width, and where the hoard lies. */
  mouths: readonly (readonly [x: number, y: number, width: number])[]
  /**
   * The middle of each heap's base, and its width; coins are laid up to 0.3 of that width above
   * `y`. Later heaps cover earlier ones, so list them from back to front.
   */
  hoards: readonly (readonly [x: number, y: number, width: number])[]
  /** The master of the house: his foot's middle and his size. */
  dragon: readonly [x: number, y: number, size: number]
}
/**
 * The lowest heaps have their base at 830, below the height of 720. Being 480 wide they climb by
 * up to 144, to 686, so their tops still show at the lower edge.
 */
export const LYING: Format = {
  name: 'lying',
  width: 1280,
  height: 720,
  mouths: [
    [86, 330, 132],
    [1194, 330, 132],
  ],
  // High screens look down on all of it.
  hoards: [622, 690, 760, 830].flatMap((y, i) => [
    [70, y, 300 + 60 * i],
    [1210, y, 300 + 60 * i],
  ]),
  dragon: [90, 612, 130],
}
/** For the widest upright screen: the frame of 720 is its middle. */
export const UPRIGHT: Format = {
  name: 'upright',
  width: 960,
  height: 1280,
  mouths: [
    [198, 170, 84],
    [762, 170, 84],
  ],
  hoards: [800, 880, 960].flatMap((y) => [
    [40, y, 300],
    [920, y, 300],
    [270, y, 420],
    [690, y, 420],
  ]),
  dragon: [480, 772, 138],
}

/** A wall of stones, lit from below. */
function wall(pen: Pen, width: number, height: number, dark: string, light: string, seed: number): void {
  // Each stone takes two numbers, for its width and its warmth, whatever the colours are. So
  // `forge` and `inferno`, both with seed 7, show the same stones in two lights.
  const random = chance(seed)
  const [across, up] = [88, 44]
  pen.fillStyle = '#0a0302'
  fillAll(pen)
  // Rows start above zero and run on past `height`, to fill what `beyond` adds. For an odd
  // negative row `% 2` gives -1, which still counts as true, so the shift by half a stone goes on
  // up there.
  const more = Math.ceil(beyond(pen) / up)
  for (let row = -more; row * up < height + beyond(pen); row++)
    for (let x = row % 2 ? -across / 2 : 0; x < width; ) {
      const wide = across * (0.75 + random() * 0.5)
      const y = row * up
      // Without `Math.max`, rows above zero would raise a negative number to a broken power and
      // get NaN. Halfway down, the height adds about 0.16 to the base of 0.1, and chance up to
      // 0.22.
      const warmth = 0.1 + 0.5 * (Math.max(0, y) / height) ** 1.6 + random() * 0.22
      const colour = mix(dark, light, warmth)
      pen.fillStyle = down(pen, y, y + up, [mix(colour, '#ffcf9a', 0.16), [0.18, colour], mix(colour, '#000000', 0.45)])
      pen.beginPath()
      pen.roundRect(x + 2, y + 2, wide - 4, up - 4, 7)
      pen.fill()
      x += wide
    }
}

/** The outline of a furnace's mouth. */
function arch(pen: Pen, [x, y]: Point, width: number): void {
  // Adds to the path and no more: the caller begins it, then fills, clips or edges it.
  const height = width * 1.25
  const [left, foot] = [x - width / 2, y + height / 2]
  pen.moveTo(left, foot)
  pen.lineTo(left, foot - height * 0.55)
  // The curve goes three quarters of the way to its control points, so its top lies about 0.48 of
  // the height above `y`, just inside the box that `furnace` gives to `border`.
  pen.bezierCurveTo(left, y - height * 0.62, left + width, y - height * 0.62, left + width, foot - height * 0.55)
  pen.lineTo(left + width, foot)
  pen.closePath()
}

/** A furnace in the wall, edged with iron. The fire in it moves, and is drawn by itself. */
function furnace(pen: Pen, at: Point, width: number): void {
  const [x, y] = at
  const height = width * 1.25
  glow(pen, [x, y + height * 0.2], width * 1.5, '#ff5a10', 0.75)
  pen.fillStyle = around(pen, [x, y + height / 2], height, ['#ffb347', [0.4, '#c22a06'], '#1c0402'])
  pen.beginPath()
  arch(pen, at, width)
  pen.fill()
  const edge = { top: y - height / 2, bottom: y + height / 2, width: width * 0.085, metal: theme.metal }
  border(pen, () => arch(pen, at, width), edge)
}

const MOUTH = 120

/** The fire in a furnace, drawn at half its size. */
export function furnaceFire(prefix: string, count: number): Frames {
  const [width, height] = [MOUTH / 2, (MOUTH * 1.25) / 2]
  // Made once for the whole film, so that its frames are moments of one fire. The fuel falls from
  // 1.05 at the foot to nothing at the top.
  const fire = blaze({ width: 30, height: 38, tongues: [4, 2], seed: 5, fuel: (_x, up) => 1.05 - up * 1.05 })
  return frames(prefix, count, (at) => ({
    picture: paint(width, height, (pen) => {
      pen.beginPath()
      arch(pen, [width / 2, height / 2], width - 1)
      pen.clip()
      pen.drawImage(fire(at), 0, 0, width, height)
    }),
    zoom: 2,
  }))
}

/** Gold from many years. */
async function hoard(pen: Pen, [x, y]: Point, width: number, seed: number): Promise<void> {
  const random = chance(seed)
  const [coin, ...jewels] = await Promise.all(['🪙', '💎', '👑', '🏆', '💰'].map((one) => figure(one, 96)))
  const height = width * 0.3
  const put = (picture: Picture, at: number, size: number) => {
    // Rounds the heap: 1 in the middle, 0.87 at an `at` of 0.25, and 0 at both ends.
    const rise = Math.sqrt(Math.max(0, 1 - (at * 2) ** 2))
    const [px, py] = [x + at * width, y - rise * height * random()]
    apart(pen, { shadowColor: 'rgba(20,4,0,.7)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
      pen.translate(px, py)
      pen.rotate((random() - 0.5) * 1.4)
      pen.drawImage(picture, -size / 2, -size / 2, size, size)
    })
  }
  glow(pen, [x, y - height * 0.4], width * 0.6, '#ffb347', 0.45)
  for (let i = 0; i < 120; i++) {
    const size = 30 + random() * 12
    // One piece in seventeen is a jewel, seven among the 120, and larger than the coins of 30 to
    // 42.
    put(
      i % 17 === 16 ? jewels[Math.floor(random() * jewels.length)]! : coin!,
      random() - 0.5,
      i % 17 === 16 ? 46 : size,
    )
  }
}

/** Sparks that rise from the fire. */
function sparks(pen: Pen, width: number, height: number, count: number): void {
  // Each spark takes three numbers, so over an equal area the 46 sparks of `forge` return among
  // the 110 of `inferno`.
  const random = chance(21)
  const above = beyond(pen)
  for (let i = 0; i < count; i++) {
    const at: Point = [random() * width, random() * (height + above) - above]
    const size = 1 + random() * 2.4
    glow(pen, at, size * 6, '#ff8a2a', 0.7)
    oval(pen, '#ffe9b0', at, size * 0.7)
  }
}

/** The forge while the fire is low. */
export async function forge({ name, width, height, mouths, hoards, dragon: [x, y, size] }: Format): Promise<Picture> {
  const master = await dragon(256)
  const picture = scenery((pen) => {
    wall(pen, width, height, '#23110f', '#8c3a1c', 7)
    glow(pen, [width / 2, height * 0.5], width * 0.7, '#c2420e', 0.3)
    for (const [mx, my, wide] of mouths) furnace(pen, [mx, my], wide)
  }, name)
  const pen = picture.getContext('2d')
  // Waiting for each heap before the next keeps them in the listed order. With `i + 3` each has
  // its own seed; with one seed for all, the coins would lie in the same pattern.
  for (const [i, [hx, hy, wide]] of hoards.entries()) await hoard(pen, [hx, hy], wide, i + 3)
  apart(pen, { shadowColor: 'rgba(20,2,0,.9)', shadowBlur: 16 }, () =>
    pen.drawImage(master, x - size / 2, y - size, size, size),
  )
  sparks(pen, width, height, 46)
  vignette(pen, width, height, '#050100', 0.55)
  return picture
}

/** The forge when the dragon has blown into the fire. */
export function inferno({ name, width, height }: Format): Picture {
  return scenery((pen) => {
    wall(pen, width, height, '#4d0f06', '#ff7a1f', 7)
    pen.fillStyle = down(pen, 0, height, [fade('#5c0a02', 0.75), [0.5, fade('#c22f06', 0.45)], fade('#f2700f', 0.45)])
    fillAll(pen)
    rays(pen, [width / 2, height * 0.56], Math.max(width, height) * 0.8, '#ffd27a', { count: 26, strength: 0.26 })
    // Reckoned at a fifth of the size and then stretched: 256 by 144 with 10 tongues on the lying
    // screen.
    const fire = blaze({
      width: Math.round(width / 5),
      height: Math.round(height / 5),
      tongues: [Math.round(width / 130), 4],
      seed: 31,
      fuel: (_x, y) => 0.5 - y * 0.75,
    })
    apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: 0.8 }, () =>
      pen.drawImage(fire(0.2), 0, 0, width, height + beyond(pen)),
    )
    sparks(pen, width, height, 110)
    vignette(pen, width, height, '#2a0400', 0.5)
  }, name)
}

/** What the symbols run on, with iron between the reels and the line on which they pay. */
export function ground(): Picture {
  const plain = reelGround(theme, WINDOW, '#59211a')
  const { width, height } = plain
  const [cell] = WINDOW.cell
  return paint(width, height, (pen) => {
    pen.drawImage(plain, 0, 0)
    apart(pen, { globalCompositeOperation: 'lighter' }, () => {
      pen.fillStyle = down(pen, 90, 180, [fade('#ff7a1a', 0), [0.5, fade('#ff7a1a', 0.2)], fade('#ff7a1a', 0)])
      pen.fillRect(0, 90, width, 90)
    })
    for (let i = 1; i < WINDOW.cols; i++) {
      // The left edge of the gap after reel `i`: 272 for the first, 571 for the second.
      const x = i * (cell + WINDOW.gap) - WINDOW.gap
      const iron = pen.createLinearGradient(x, 0, x + WINDOW.gap, 0)
      for (const [at, colour] of [
        [0, '#120504'],
        [0.3, '#7a3a24'],
        [0.5, '#d98a4e'],
        [0.7, '#5c2414'],
        [1, '#120504'],
      ] as const)
        iron.addColorStop(at, colour)
      pen.fillStyle = iron
      pen.fillRect(x + 3, 0, WINDOW.gap - 6, height)
      for (const y of [24, 66, 204, 246]) rivet(pen, [x + WINDOW.gap / 2, y], 5)
      lamp(pen, [x + WINDOW.gap / 2, height / 2], 9)
    }
  })
}

function rivet(pen: Pen, [x, y]: Point, size: number): void {
  pen.fillStyle = around(pen, [x - size * 0.3, y - size * 0.3], size * 1.3, ['#ffe2b0', [0.4, '#b8683a'], '#2a0d06'])
  pen.beginPath()
  // 7 is more than a full turn of about 6.28, so the circle closes.
  pen.arc(x, y, size, 0, 7)
  pen.fill()
}

/** A glowing stone that marks the line. */
function lamp(pen: Pen, [x, y]: Point, size: number): void {
  glow(pen, [x, y], size * 3.4, '#ff7a1a', 0.9)
  pen.fillStyle = around(pen, [x - size * 0.2, y - size * 0.3], size * 1.2, ['#fffbe0', [0.35, '#ffc247'], '#c2330a'])
  pen.beginPath()
  pen.moveTo(x, y - size * 1.5)
  pen.lineTo(x + size, y)
  pen.lineTo(x, y + size * 1.5)
  pen.lineTo(x - size, y)
  pen.fill()
}

/** The frame around the reels; `hot` when the forge burns. */
export function frame(hot: boolean): Picture {
  const inlay = hot ? '#e2500f' : '#5c2418'
  return reelFrame(theme, { window: WINDOW, margin: 57, inlay }, (pen, width, height) => {
    for (const side of [-1, 1]) {
      const x = side < 0 ? -12 : width + 12
      for (const y of [-12, height + 12]) rivet(pen, [x, y], 17)
      lamp(pen, [x, height / 2], 15)
      sparkle(pen, [x, height / 2 - 6], 10, '#fff3c4')
    }
  })
}
