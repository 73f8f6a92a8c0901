/*
 * Animates what happens on the reels: paper flying, a reel that turns into a llama and dances, and
 * a firecracker that goes off. The drawing functions are pure in time: a progress from 0 to 1
 * gives the pose, the light and the sparks of a frame. The costly llama and its ground are painted
 * once per animation by reelPainter, whose returned function then composes them for a pose. Random
 * numbers are started anew in each frame and drawn in a fixed order, so inserting a draw shifts
 * all that follow.
 */
import { rays } from '../recipes/backdrop'
import { apart, chance, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelGround } from '../recipes/frame'
import { write } from '../recipes/lettering'
import { shine } from '../recipes/light'
import { box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { pinata, TISSUE } from './pinata'
import { night } from './plaza'
import { symbols, theme } from './theme'

const WIDTH = 172
/**
 * Three rows of 152, the height that litCell uses.
 */
const HEIGHT = 456
/** At this part of its size a cover is as sharp as the eye wants it. */
const STORED = 0.8

/** Paper that flies from a place: `at` runs from 0 to 1. */
export function confetti(pen: Pen, [x, y]: readonly [number, number], reach: number, at: number, count = 46): void {
  const random = chance(count)
  for (let i = 0; i < count; i++) {
    const [turn, far, spin] = [random() * 2 * Math.PI, reach * (0.35 + 0.65 * random()), random() * 7]
    // Fast at first, then slowing: at 0.5 a piece has covered 81 percent of its way. Progress must
    // not pass 1, since a negative number to the power 2.4 is NaN.
    const gone = 1 - (1 - at) ** 2.4
    // Opaque until about 0.62, then fading to nothing at 1.
    apart(pen, { fillStyle: TISSUE[i % TISSUE.length]!, globalAlpha: Math.min(1, 2.6 * (1 - at)) }, () => {
      pen.translate(x + Math.cos(turn) * far * gone, y + Math.sin(turn) * far * gone + reach * 0.5 * at * at)
      pen.rotate(spin + at * 9)
      // Squeezing the height by a cosine makes the flat paper look as if it tumbled.
      pen.scale(1, Math.cos(spin + at * 14))
      pen.fillRect(-5, -3, 10, 6)
    })
  }
}

interface Pose {
  /** How far the llama leans, and how much light there is. */
  lean?: number
  life?: number
  /**
   * Progress of the shine. It may lie outside 0 to 1: reelComes starts it at -0.7.
   */
  gleam?: number
}

/** A llama as high as a reel, on a ground of its own. */
function reelPainter(): (pose?: Pose) => Picture {
  const llama = pinata(158, 438, true)
  const ground = paint(WIDTH, HEIGHT, (pen) => {
    box(pen, 2, 2, WIDTH - 4, HEIGHT - 4, { theme, colour: '#f2850f', edge: 7, radius: 16, lit: 0.7 })
    // The inset of 9 is the box's offset of 2 plus its edge of 7, so the rays stay off the edge.
    // The clip holds for the rest of this painting.
    pen.beginPath()
    pen.roundRect(9, 9, WIDTH - 18, HEIGHT - 18, 10)
    pen.clip()
    rays(pen, [WIDTH / 2, HEIGHT * 0.36], 330, '#fff2a8', { count: 16, strength: 0.4 })
  })
  return ({ lean = 0, life = 0, gleam = 0 } = {}) =>
    paint(WIDTH, HEIGHT, (pen) => {
      pen.drawImage(ground, 0, 0)
      if (life) glow(pen, [WIDTH / 2, HEIGHT * 0.45], 200, theme.bright, 0.55 * life)
      apart(pen, { shadowColor: 'rgba(70,10,0,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
        pen.translate(7, HEIGHT - 10)
        // A shear about the feet: x moves by lean times y, and y is negative upwards. At a height
        // of 438 a lean of 0.04 shifts the top 17.5 pixels to the left while the feet stand still.
        pen.transform(1, 0, lean, 1, 0, 0)
        pen.drawImage(shine(llama, gleam), 0, -llama.height)
      })
      for (const [i, letter] of [...'WILD'].entries())
        write(pen, letter, 133, 168 + i * 51 - 5 * life, {
          size: 50 * (1 + 0.12 * life),
          face: theme.face,
          material: theme.letters,
          weight: 0.85,
        })
    })
}

/** A reel turns into a llama. */
export function reelComes(prefix: string, frames: number): Frames {
  const draw = reelPainter()
  const rest = draw()
  return held(prefix, frames, 2, STORED, (at) => {
    // Lean, glow, flash and paper have all run out by 0.9, so the resting picture can take over
    // without a jump. This also keeps the progress given to confetti at 1 or below.
    if (at > 0.9) return rest
    // The curve passes 1 near 0.18, peaks at about 1.08 and is back at exactly 1 at 0.3. The caps
    // in the scale below hold the llama at full size meanwhile.
    const grown = at < 0.3 ? Math.sin((at / 0.3) * Math.PI * 0.62) / Math.sin(Math.PI * 0.62) : 1
    const lean = at < 0.3 ? 0 : 0.04 * Math.sin((at - 0.3) * 21) * (1 - at / 0.9)
    return paint(WIDTH, HEIGHT, (pen) => {
      apart(pen, {}, () => {
        pen.translate(WIDTH / 2, HEIGHT)
        pen.scale(Math.min(1, 0.5 + 0.5 * grown), Math.min(1, grown))
        pen.drawImage(draw({ lean, life: Math.max(0, 0.5 - at), gleam: (at - 0.35) / 0.5 }), -WIDTH / 2, -HEIGHT)
      })
      const flash = Math.max(0, 1 - at / 0.28)
      if (flash) glow(pen, [WIDTH / 2, HEIGHT / 2], 300, '#fff6c8', flash)
      confetti(pen, [WIDTH / 2, HEIGHT * 0.45], 250, at / 0.9, 90)
    })
  })
}

/** It dances when it wins. */
export function reelDances(prefix: string, frames: number): Frames {
  const draw = reelPainter()
  return held(prefix, frames, 2, STORED, (at) => {
    // The power below 1 lifts the flanks: a quarter of the way in, life is 0.76 instead of 0.71.
    const life = Math.sin(Math.PI * at) ** 0.8
    const picture = draw({ lean: 0.03 * Math.sin(4 * Math.PI * at), life, gleam: (at - 0.2) / 0.5 })
    const pen = picture.getContext('2d')
    const random = chance(9)
    for (let i = 0; i < 12; i++) {
      // Each spark has its own moment between 0.1 and 0.9 and shows for 0.14 on either side of it.
      // With the moment at 0.5, a frame at 0.43 gives half the size.
      const bright = Math.max(0, 1 - Math.abs(at - (0.1 + 0.8 * random())) / 0.14)
      sparkle(pen, [18 + random() * 136, 18 + random() * 420], 17 * bright, theme.bright, at * 2)
    }
    return picture
  })
}

/** A firecracker burns on its cell, flies as a rocket, and goes off where it arrives. */
export async function eruptFrames(prefix: string, frames: number): Promise<Frames> {
  const size = 230
  const middle = [size / 2, size / 2] as const
  // Takes the last symbol, so the firecracker must stay at the end of the list in the theme.
  const [cracker, rocket] = [await symbolStill(symbols.at(-1)!, { theme }), await figure('🧨', 130)]
  // Before the first mark the cracker shakes and swells to 1.08, between the two the rocket
  // shrinks from 1 to 0.6, and after the second the paper flies. The rocket stays in the middle of
  // the picture throughout.
  const [leaves, arrives] = [0.34, 0.57]
  return held(prefix, frames, 2, 0.7, (at) =>
    paint(size, size, (pen) => {
      const random = chance(4)
      const burst = Math.max(0, (at - arrives) / (1 - arrives))
      // The heat climbs from 0.35 to 1 on arrival, then dies when burst reaches 0.56, at about
      // 0.81 of the whole.
      const heat = at < arrives ? 0.35 + 0.65 * (at / arrives) : 1 - Math.min(1, burst * 1.8)
      glow(pen, middle, 110, '#ffd84a', heat)
      if (at < arrives)
        apart(pen, {}, () => {
          const whole = at < leaves
          const shown = whole ? cracker : rocket
          const life = whole ? 1 + 0.08 * (at / leaves) : 1 - 0.4 * ((at - leaves) / (arrives - leaves))
          pen.translate(...middle)
          pen.rotate(whole ? 0.07 * Math.sin(at * 120) : 0.4)
          pen.scale(life, life)
          pen.drawImage(shown, -shown.width / 2, -shown.height / 2)
        })
      else confetti(pen, middle, 105, burst, 34)
      // Sparks fly while it burns, and once more when it goes off.
      const gone = at < arrives ? (at * 6) % 1 : burst
      for (let k = 0; k < 14; k++) {
        const [turn, far] = [random() * 7, (0.4 + 0.6 * random()) * 100 * (1 - (1 - gone) ** 3)]
        const spot = [middle[0] + Math.cos(turn) * far, middle[1] + Math.sin(turn) * far] as const
        sparkle(pen, spot, 13 * (1 - gone), '#fff0a0', at * 3)
      }
    }),
  )
}

/** The ground of a cell in a row while wins are shown by night. */
export const litCell = (row: number): Picture =>
  paint(172, 152, (pen) => {
    // The full ground is moved up by whole rows and the picture's edge cuts the rest off: row 2
    // shows the part from 304 to 456.
    pen.drawImage(reelGround({ ...night, main: '#6a3fe0' }), 0, -152 * row)
  })
