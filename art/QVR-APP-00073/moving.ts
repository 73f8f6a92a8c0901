import { apart, around, fill, glow, type Pen, type Picture, type Point, paint, sparkle } from '../recipes/canvas'
import { write } from '../recipes/lettering'
import { type Frames, held } from '../recipes/sheet'
import { type DrawnSymbol, symbolFrames, symbolStill } from '../recipes/symbol'
import { type Dancer, onStage } from './dancers'
import { bonbon, cane, mint } from './sweets'
import { reels, symbols, theme } from './theme'

const [CELL, ROW] = [172, 152]
/** The three reels in the middle. */
const STAGE: Point = [3 * CELL + 8, 3 * ROW]
const WINDOW: Point = [5 * CELL + 16, 3 * ROW]
/** How far animations reach beyond their cells. */
const ROOM = 20

/** How large most animations are stored. */
const STORED = 0.75

/** Runs once: its last picture stays on the screen. */
const once = (prefix: string, count: number, stored: number, draw: (at: number) => Picture): Frames =>
  held(prefix, count, 2, stored, (_, i) => draw(i / (count - 1)))

/** Overshoots a little, and settles at 1. */
const springs = (at: number) => 1 + 2.9 * (at - 1) ** 3 + 1.9 * (at - 1) ** 2
const part = (at: number, from: number, to: number) => Math.min(1, Math.max(0, (at - from) / (to - from)))

/** Sugar that flies from a middle to all sides. */
function burst(pen: Pen, [x, y]: Point, reach: number, at: number, count = 12): void {
  if (at <= 0 || at >= 1) return
  glow(pen, [x, y], reach * 1.1, '#ffb3d4', (1 - at) * 0.9)
  for (let i = 0; i < count; i++) {
    const [angle, far] = [i * 2.399, reach * (0.35 + 0.65 * ((i * 0.618) % 1)) * at ** 0.5]
    sparkle(pen, [x + Math.cos(angle) * far, y + Math.sin(angle) * far], 15 * (1 - at), theme.bright, at * 3 + i)
  }
}

/** The frame of sugar around a wild. */
const wildFrame = (width = CELL): Picture =>
  paint(width, ROW, (pen) => cane(pen, () => pen.roundRect(7, 7, width - 14, ROW - 14, 18), { width: 8 }))

/** The same on a ground that hides what lies below. */
const wildGround = (width = CELL): Picture =>
  paint(width, ROW, (pen) => {
    fill(pen, around(pen, [width / 2, ROW / 2], width / 2, [theme.main, theme.deep]), () =>
      pen.roundRect(7, 7, width - 14, ROW - 14, 18),
    )
    pen.drawImage(wildFrame(width), 0, 0)
  })

const wild = () => symbolStill(symbols[0]!, { theme: reels })

/** A peppermint rolls into its cell, and a frame of sugar grows around it. */
export async function wildAppears(): Promise<Frames> {
  const [still, frame] = [await wild(), wildFrame()]
  return once('showwild1x1_', 45, STORED, (at) =>
    paint(CELL + 2 * ROOM, ROW + 2 * ROOM, (pen) => {
      pen.translate(ROOM, ROOM)
      apart(pen, { globalAlpha: part(at, 0.62, 0.9) }, () => pen.drawImage(frame, 0, 0))
      const size = springs(part(at, 0, 0.7))
      apart(pen, { globalAlpha: part(at, 0, 0.1) }, () => {
        pen.translate(CELL / 2, ROW / 2)
        pen.rotate(-2.6 * (1 - part(at, 0, 0.5)) ** 2)
        pen.scale(size, size)
        pen.drawImage(still, -CELL / 2, -ROW / 2)
      })
      burst(pen, [CELL / 2, ROW / 2], 88, part(at, 0.2, 0.75))
    }),
  )
}

/** It turns in its frame when it wins. */
export async function wildWins(): Promise<Frames> {
  const ground = wildGround()
  const drawn = new Map<Picture, Picture>()
  const frames = await symbolFrames('wild5_', symbols[0]!, { theme: reels, room: ROOM })
  return Object.fromEntries(
    Object.entries(frames).map(([name, one]) => {
      const { picture, stored } = 'picture' in one ? one : { picture: one, stored: 1 }
      if (!drawn.has(picture))
        drawn.set(
          picture,
          paint(picture.width, picture.height, (pen) => {
            pen.drawImage(ground, ROOM, ROOM)
            pen.drawImage(picture, 0, 0)
          }),
        )
      return [name, { picture: drawn.get(picture)!, stored }]
    }),
  )
}

/** A long bonbon over the middle row of three reels. */
export function wideWildAppears(): Frames {
  const [width, height] = [STAGE[0], ROW]
  const [sweet, ground] = [bonbon(width - 36, height - 36), wildGround(width)]
  return once('showwild1x3_', 45, STORED, (at) =>
    paint(width + 2 * ROOM, height + 2 * ROOM, (pen) => {
      pen.translate(ROOM, ROOM)
      apart(pen, { globalAlpha: part(at, 0.62, 0.9) }, () => pen.drawImage(ground, 0, 0))
      const [long, high] = [springs(part(at, 0, 0.75)), springs(part(at, 0, 0.5))]
      apart(pen, { globalAlpha: part(at, 0, 0.08) }, () => {
        pen.translate(width / 2, height / 2)
        pen.scale(long, high)
        pen.drawImage(sweet, 18 - width / 2, 18 - height / 2)
        const word = springs(part(at, 0.3, 0.85))
        pen.scale(word, word)
        apart(pen, { letterSpacing: '14px' }, () =>
          write(pen, 'WILD', 7, 27, { size: 76, face: reels.face, material: reels.letters }),
        )
      })
      for (const x of [0.2, 0.5, 0.8]) burst(pen, [width * x, height / 2], 100, part(at, 0.15 + x * 0.2, 0.6 + x * 0.3))
    }),
  )
}

/** The largest peppermint there is, over nine cells. */
function giant(turn: number): Picture {
  const [width, height] = STAGE
  const sweet = mint(430, { arms: 10, turn })
  return paint(width, height, (pen) => {
    fill(pen, theme.main, () => pen.roundRect(6, 6, width - 12, height - 12, 24))
    glow(pen, [width / 2, height / 2], 320, '#ff9cc4', 0.9)
    pen.drawImage(sweet, width / 2 - 215, height / 2 - 215)
    cane(pen, () => pen.roundRect(10, 10, width - 20, height - 20, 24), { width: 13 })
    apart(pen, { letterSpacing: '10px' }, () =>
      write(pen, 'WILD', width / 2 + 5, height / 2 + 47, { size: 136, face: reels.face, material: reels.letters }),
    )
  })
}
export const bigWild = () => giant(0)

/** It turns once around itself as it comes, with light all about it. */
export const bigWildAppears = (): Frames =>
  held('showwildbig_', 65, 3, 0.55, (at) =>
    paint(STAGE[0], STAGE[1], (pen) => {
      const size = springs(part(at, 0, 0.7))
      apart(pen, {}, () => {
        pen.translate(STAGE[0] / 2, STAGE[1] / 2)
        pen.scale(size, size)
        pen.drawImage(giant((at * Math.PI * 6) / 10), -STAGE[0] / 2, -STAGE[1] / 2)
      })
      burst(pen, [STAGE[0] / 2, STAGE[1] / 2], 300, part(at, 0.1, 0.8), 26)
    }),
  )

/** The finale between both dancers: the stripes turn for ever, and sugar glitters. */
export const grandFinale = (): Frames =>
  held('wild3x5_', 45, 3, 0.65, (at) => {
    // A step of the stripes, so that the end meets the beginning
    const sweet = giant((at * Math.PI * 2) / 10)
    return paint(STAGE[0], STAGE[1], (pen) => {
      pen.drawImage(sweet, 0, 0)
      for (let i = 0; i < 20; i++) {
        const life = Math.sin(Math.PI * ((at + i * 0.13) % 1))
        sparkle(pen, [((i * 197) % 500) + 14, ((i * 131) % 430) + 14], 22 * life, theme.bright, i)
      }
    })
  })

/** A dancer on a whole reel. */
export async function danceOf(who: Dancer, prefix: string): Promise<Frames> {
  const draw = await onStage(who, theme, ROOM)
  return held(prefix, 45, 2, STORED, (at) => draw(Math.sin(Math.PI * at) ** 0.7, at))
}

/** The stills of a dancer's three cells, from the top. */
export const thirds = (who: Dancer): DrawnSymbol[] =>
  [0, 1, 2].map((row) => async () => {
    const whole = (await onStage(who, theme))()
    return paint(CELL, ROW, (pen) => pen.drawImage(whole, 0, -row * ROW))
  })

/** Half of the way around the middle row, from the middle of its upper edge to that of its lower one. */
function halfWay(): Point[] {
  const [width, height, radius] = [WINDOW[0] - 14, ROW - 14, 24]
  const corner = (x: number, y: number, from: number): Point[] =>
    Array.from({ length: 7 }, (_, i) => {
      const angle = from - (i * Math.PI) / 12
      return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius]
    })
  const [left, top] = [-width / 2, -height / 2]
  return [
    [0, top],
    ...corner(left + radius, top + radius, -Math.PI / 2),
    ...corner(left + radius, -top - radius, Math.PI),
    [0, -top],
  ]
}

/** So much of that way, with stripes that have run so far. The other half is the same, turned by half a turn. */
function outline(drawn: number, shift: number): Picture {
  const way = halfWay()
  const lengths = way.slice(1).map(([x, y], i) => Math.hypot(x - way[i]![0], y - way[i]![1]))
  let left = drawn * lengths.reduce((sum, one) => sum + one, 0)
  const places: Point[] = [way[0]!]
  for (const [i, length] of lengths.entries()) {
    if (left <= 0) break
    const [[x0, y0], [x1, y1]] = [way[i]!, way[i + 1]!]
    const go = Math.min(1, left / length)
    places.push([x0 + (x1 - x0) * go, y0 + (y1 - y0) * go])
    left -= length
  }
  const [width, height] = [WINDOW[0] + 20, ROW + 20]
  return paint(width, height, (pen) => {
    pen.translate(width / 2, height / 2)
    cane(
      pen,
      () => {
        for (const [x, y] of places) pen.lineTo(x, y)
      },
      { width: 10, shift },
    )
    const [x, y] = places.at(-1)!
    if (drawn < 1) sparkle(pen, [x, y], 26, theme.bright, shift * 0.1)
  })
}

export const outlineOpens = (): Frames =>
  once('outline_open_', 65, 0.6, (at) => outline(Math.min(1, 0.02 + at * 1.1), 0))
/** The stripes run on by one of them. */
export const outlineLoops = (): Frames => held('outline_loop_', 30, 2, 0.6, (at) => outline(1, at * 22))
