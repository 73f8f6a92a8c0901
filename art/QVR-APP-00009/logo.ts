/*
 * Paints the name of the game and what moves on it: fog behind, a frog and a crystal ball that
 * stand for two of its letters, and a gleam that runs over the rest. One layout of the letters
 * serves the still name and both figures, so they fit together when the pictures are laid over
 * each other. That holds as long as they share one width, one height and one foot line.
 */
import { apart, around, chance, fade, glow, type Picture, type Point, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { gleam, relief, toned } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { magician } from './company'
import { theme } from './theme'

/** The name stands in the upper part of its pictures: the reels begin below it. */
const [WIDTH, HEIGHT] = [640, 192]
/**
 * Font size in pixels; the widths of the two figures and of the space are parts of it.
 */
const SIZE = 82
/**
 * The row stands around this height: the middle of the name lies 12 above it, at 92, and the ends
 * sink towards 108.
 */
const FOOT = 104
/**
 * Marks the place of the ball in the name. It must be a character the name does not use otherwise,
 * as places are looked up by it.
 */
const BALL = '0'
const FROG = '9'

/**
 * A sign of the name, with the middle of its width and its turn in radians.
 */
interface Letter {
  letter: string
  at: Point
  turn: number
}

/** Two letters are pictures: what a magician looks into, and himself. */
function letters(): Letter[] {
  // Filled inside the callback and returned after it, which works because paint runs the callback
  // before it returns. The picture of one pixel is thrown away: it just lends a pen that can
  // measure text.
  let out: Letter[] = []
  paint(1, 1, (pen) => {
    // Has to be set before measuring, or the widths would belong to another font.
    pen.font = `${SIZE}px ${theme.face}`
    const wide = (letter: string) =>
      letter === BALL
        ? SIZE * 0.72
        : letter === FROG
          ? SIZE * 0.84
          : letter === ' '
            ? SIZE * 0.16
            : pen.measureText(letter).width
    const name = [...`H${BALL}cus Cr${FROG}akus`]
    const whole = name.reduce((sum, letter) => sum + wide(letter), 0)
    // Starts half the width left of zero, so that the name is centred on 0 before it is moved to
    // the middle of the picture.
    let x = -whole / 2
    out = name.map((letter) => {
      const middle = x + wide(letter) / 2
      x += wide(letter)
      // Runs from near -1 at the left end to near 1 at the right, 0 in the middle. Squared it
      // lowers both ends by up to 16; with its sign it tilts them outwards by up to 0.07, so the
      // name forms an arch.
      const far = (2 * middle) / whole
      return { letter, at: [WIDTH / 2 + middle, FOOT - 12 + far * far * 16], turn: far * 0.07 }
    })
  })
  return out
}
/**
 * Lays out the name again and takes the first match. A sign that is not in the name would throw
 * here.
 */
const placeOf = (wanted: string) => letters().find(({ letter }) => letter === wanted)!.at

/** The name alone, with room for its two pictures. */
export const name = (): Picture =>
  relief(
    paint(WIDTH, HEIGHT, (pen) => {
      for (const { letter, at, turn } of letters())
        if (![BALL, FROG, ' '].includes(letter))
          apart(pen, {}, () => {
            pen.translate(at[0], at[1])
            pen.rotate(turn)
            write(pen, letter, 0, 0, { size: SIZE, face: theme.face, material: theme.letters, weight: 0.8 })
          })
    }),
    { depth: 3, strength: 0.35 },
  )

/** Fog behind the name, which never stands still. */
export function fog(prefix: string, count: number): Frames {
  // The balls are dealt once, before the frames, so that every frame moves the same ones.
  const random = chance(8)
  const balls = Array.from({ length: 34 }, () => ({
    x: 50 + random() * 540,
    y: 62 + random() * 56,
    size: 34 + random() * 34,
    phase: random() * 7,
    colour: random() > 0.45 ? '#5a2fb8' : '#2a9c5a',
  }))
  return held(prefix, count, 3, 0.4, (at) =>
    paint(WIDTH, HEIGHT, (pen) => {
      for (const { x, y, size, phase, colour } of balls) {
        // As at goes from 0 to 1 this makes one whole turn, so the end meets the beginning.
        const turn = at * 2 * Math.PI + phase
        const place: Point = [x + Math.sin(turn) * 18, y + Math.cos(turn) * 7]
        pen.fillStyle = around(pen, place, size, [fade(colour, 0.5 + 0.2 * Math.sin(turn)), fade(colour, 0)])
        pen.fillRect(place[0] - size, place[1] - size, 2 * size, 2 * size)
      }
    }),
  )
}

/**
 * The figure gets new colours, from dark violet through pink to nearly white.
 */
const crystalBall = async (): Promise<Picture> =>
  toned(await figure('🔮', 200), ['#4a0f9c', [0.3, '#a03af0'], [0.6, '#ff7ae8'], '#fff0ff'])

/** The magician croaks, and something lights up in the crystal ball. */
export async function croak(prefix: string, count: number): Promise<Frames> {
  // Both pictures must be there before the frames, as the painting below does not wait.
  const [frog, ball] = await Promise.all([magician(240, false), crystalBall()])
  const [frogAt, ballAt] = [placeOf(FROG), placeOf(BALL)]
  return held(prefix, count, 2, 1, (at) =>
    paint(WIDTH, HEIGHT, (pen) => {
      // 0 at both ends and 1 in the middle, so the clip starts and ends at rest.
      const life = Math.sin(Math.PI * at)
      // Three puffs, the middle one the strongest. At 0.5 both factors are 1, and the frog is 1.1
      // times as wide and 0.95 times as high.
      const puff = life * Math.abs(Math.sin(at * Math.PI * 3))
      apart(pen, { shadowColor: 'rgba(20,0,50,.8)', shadowBlur: 8, shadowOffsetY: 3 }, () => {
        pen.drawImage(ball, ballAt[0] - 36, ballAt[1] - 66, 72, 72)
        // The origin moves to the foot of the frog, so scaling leaves the foot where it is. The
        // ball is drawn before, in the plain coordinates of the picture.
        pen.translate(frogAt[0], frogAt[1] + 14)
        pen.scale(1 + puff * 0.1, 1 - puff * 0.05)
        pen.drawImage(frog, -54, -108, 108, 108)
      })
      glow(pen, [ballAt[0], ballAt[1] - 38], 46, '#ff8af0', life * 0.9)
      // The sparks shine one after another: the first from 0 to about 0.59, the second from 0.18
      // to 0.76, the third from 0.35 to 0.94. Outside that the sine is negative and the size is
      // held at 0.
      for (const [i, [x, y]] of (
        [
          [-24, -64],
          [22, -52],
          [2, -28],
        ] as const
      ).entries())
        sparkle(
          pen,
          [ballAt[0] + x, ballAt[1] + y],
          15 * Math.max(0, Math.sin((at * 1.7 - i * 0.3) * Math.PI)),
          '#ffe86a',
        )
    }),
  )
}

/** Light that runs through the letters. */
export function lights(prefix: string, count: number): Frames {
  // Painted once and used for all frames.
  const whole = name()
  return held(prefix, count, 2, 0.75, (at) =>
    paint(WIDTH, HEIGHT, (pen) => {
      // The frame at 0 stays empty.
      if (at > 0) pen.drawImage(gleam(whole, at), 0, 0)
    }),
  )
}
