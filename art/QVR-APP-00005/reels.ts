/*
 * Draws what stands around and behind the reels: grounds, constellations, frame, nameplate, the
 * name with its moving light, and the sign for the ways. Sizes of the reel window come from one
 * layout, so ground and constellations fit each other. The name is drawn once as a still picture,
 * from which the frames of the moving logo are made. `constellations` and `words` also serve the
 * screens for choosing.
 */
import {
  apart,
  around,
  chance,
  down,
  fade,
  glow,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { lettering, write } from '../recipes/lettering'
import { outlined, shine } from '../recipes/light'
import { logo } from '../recipes/logo'
import { border, box } from '../recipes/panel'
import { type Frames, sequence } from '../recipes/sheet'
import { theme } from './theme'

/**
 * Worked out once for five reels of three rows; the constellations take their size from it.
 */
const [WIDTH, HEIGHT] = windowSize(FIVE_BY_THREE)

export const ground = (): Picture => reelGround(theme, FIVE_BY_THREE, '#2b3696')
/**
 * The spread makes a copy with another `deep`, so the shared theme keeps its own.
 */
export const warmGround = (): Picture => reelGround({ ...theme, deep: '#1d0424' }, FIVE_BY_THREE, '#8c2152')

/** Constellations over the reels, barely there. */
export function constellations(): Picture {
  const random = chance(21)
  return paint(WIDTH, HEIGHT, (pen) => {
    for (let group = 0; group < 9; group++) {
      // A group starts anywhere in the window and is then walked from star to star; x and y hold
      // the last star.
      let [x, y] = [random() * WIDTH, random() * HEIGHT]
      pen.strokeStyle = fade('#a9c4ff', 0.16)
      pen.lineWidth = 1.2
      for (let i = 0; i < 5; i++) {
        // A step goes from -52 to 78 across and up to 60 up or down, so chains drift to the right.
        // Nothing holds them inside: what leaves the picture is lost.
        const next = [x + (random() - 0.4) * 130, y + (random() - 0.5) * 120] as const
        pen.beginPath()
        pen.moveTo(x, y)
        pen.lineTo(next[0], next[1])
        pen.stroke()
        apart(pen, { globalAlpha: 0.35 }, () => sparkle(pen, next, 5 + random() * 5, '#bcd4ff'))
        ;[x, y] = next
      }
    }
  })
}

/** A brass star in a ring, for the frame's corners. */
function rosette(pen: Pen, x: number, y: number, radius: number): void {
  // This disc is there for its shadow; the next one has the same size and covers it.
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 9, shadowOffsetY: 3 }, () =>
    oval(pen, '#141a52', [x, y], radius),
  )
  oval(pen, around(pen, [x, y], radius, ['#5364e0', '#1d2470']), [x, y], radius)
  glow(pen, [x, y], radius * 1.1, theme.bright, 0.5)
  starPath(pen, [x, y], radius * 0.78, 8, 0.42)
  pen.fillStyle = down(pen, y - radius, y + radius, theme.metal.shine)
  pen.fill()
  pen.strokeStyle = theme.metal.dark
  pen.lineWidth = 1.5
  pen.stroke()
  // An end angle of 7 is more than a full turn of about 6.28, and canvas then draws the whole
  // ellipse without a gap.
  border(pen, () => pen.ellipse(x, y, radius, radius, 0, 0, 7), { top: y - radius, bottom: y + radius, width: 6 })
}

export async function frame(): Promise<Picture> {
  const planet = await emoji('🪐', 96)
  return reelFrame(theme, { thick: 22, inlay: '#2d38a3' }, (pen, w, h) => {
    // 11 is half of the frame's thickness of 22, which puts each rosette on the middle line of the
    // bars.
    for (const [x, y] of [
      [-11, -11],
      [w + 11, -11],
      [-11, h + 11],
      [w + 11, h + 11],
    ] as const)
      rosette(pen, x, y, 27)
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () => {
      // Each planet is 64 wide with its centre on the bar: -43 + 32 = -11 on the left, w - 21 + 32
      // = w + 11 on the right.
      pen.drawImage(planet, -43, h / 2 - 32, 64, 64)
      pen.drawImage(planet, w - 21, h / 2 - 32, 64, 64)
    })
  })
}

/** The board that the logo hangs before, and that shows the multiplier in free games. */
export function nameplate(): Picture {
  return paint(430, 104, (pen) => {
    box(pen, 6, 5, 418, 88, { radius: 44, theme, colour: '#27318f', edge: 8, lit: 0.5 })
    // Both sparkles lie 34 from an edge, as 430 - 34 = 396.
    for (const x of [34, 396]) sparkle(pen, [x, 49], 13, theme.bright, 0.4)
  })
}

/** The name, and at its first letter the comet. */
export async function name(): Promise<Picture> {
  const comet = outlined(await emoji('☄️', 118), 2, '#3a0b12')
  const words = logo(theme.name, theme, { width: 520, height: 136, size: 94, bow: 12 })
  return paint(560, 140, (pen) => {
    glow(pen, [280, 76], 240, '#ff8a3a', 0.35)
    // The comet takes the right end, from 446 to 558 of 560, and is drawn before the words so that
    // the letters lie over it.
    pen.drawImage(comet, 446, -4, 112, 112)
    pen.drawImage(words, 4, 4)
  })
}

/** The logo from time to time: light runs over it and stars flare up. It begins and ends at rest. */
export async function shiningName(count: number): Promise<Frames> {
  // Every frame at rest returns this one picture, and the moving ones are painted from it.
  const still = await name()
  const [from, to] = [0.15, 0.8]
  // Holds the picture painted last. It starts as the still one, because the moving part may begin
  // at a frame that is not painted anew.
  let last = still
  return sequence('logo_', count, (at, i) => {
    if (at < from || at > to) return still
    // Stretches the moving part to a range from 0 to 1: `at` 0.475 gives 0.325 / 0.65 = 0.5.
    const part = (at - from) / (to - from)
    // Only frames whose number divides by 3 are painted; the two after them repeat it. This relies
    // on the frames being asked for in order.
    if (i % 3 === 0)
      last = paint(still.width, still.height, (pen) => {
        pen.drawImage(shine(still, part), 0, 0)
        // A star is largest when `part` meets its `when` and is gone 0.2 before and after. The
        // second, at 0.35, has size 16 when `part` is 0.25: 32 * (1 - 0.1 / 0.2).
        for (const [x, y, when] of [
          [70, 42, 0.15],
          [196, 24, 0.35],
          [330, 40, 0.55],
          [430, 96, 0.7],
          [512, 50, 0.85],
        ] as const)
          sparkle(pen, [x, y], 32 * Math.max(0, 1 - Math.abs(part - when) / 0.2), theme.bright, part * 3)
      })
    return last
  })
}

/** What kind of game it is, beside the reels. */
export function kind(): Picture {
  return paint(150, 150, (pen) => {
    box(pen, 8, 8, 134, 128, { radius: 64, theme, colour: '#a8281f', edge: 8, lit: 0.6 })
    write(pen, '243', 75, 80, { size: 54, face: 'titan' })
    write(pen, 'WAYS', 75, 110, { size: 27, face: 'titan' })
  })
}

/**
 * Without a material the letters take that of the theme; callers pass another for a dimmed or cold
 * look.
 */
export const words = (text: string, size: number, material = theme.letters): Picture =>
  lettering(text, { size, face: theme.face, material })
