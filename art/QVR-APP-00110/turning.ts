/*
 * Builds two animations on a leaf of 184 by 226: one lifts it until it vanishes, the other
 * uncovers a symbol on it and lets it light up. Both take their settings first and the prefix and
 * frame count later, then hand `held` a function that draws one frame. The leaf and the still
 * symbol are made once before that and shared by the frames.
 */
import { apart, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Frames, held } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { openLeaf } from './blanket'
import { symbols, theme } from './theme'

const [WIDE, HIGH] = [184, 226]

/** A leaf that is lifted from below and goes over the rings; `from` and `to` say how far, 0 to 1. */
export const turns =
  (from: number, to: number) =>
  (prefix: string, count: number): Frames => {
    const leaf = openLeaf()
    return held(prefix, count, 1, 0.8, (_, i) => {
      // Counts from `i + 1`, so the starting position is no frame: 0 to 1 in four frames gives
      // 0.25, 0.5, 0.75 and 1. A run that begins where another ended therefore does not repeat its
      // last frame.
      const part = from + ((to - from) * (i + 1)) / count
      const high = Math.cos((part * Math.PI) / 2)
      return paint(WIDE, HIGH, (pen) => {
        // Seen almost edge on, the leaf is left out and the frame stays empty.
        if (high < 0.03) return
        // What is near the player is larger.
        for (let y = 20; y < HIGH; y += 2) {
          const grown = 1 + 0.22 * (1 - high) * ((y - 20) / HIGH)
          const wide = WIDE * grown
          // The leaf is redrawn in strips of 2 pixels, each a little wider than the one above. Row
          // 20 stays in place as the hinge, and the extra 0.8 of height makes strips overlap so
          // that no gaps show.
          apart(pen, { filter: `brightness(${1 - 0.25 * part})` }, () =>
            pen.drawImage(leaf, 0, y, WIDE, 2, (WIDE - wide) / 2, 20 + (y - 20) * high, wide, 2 * high + 0.8),
          )
        }
      })
    })
  }

/** A pattern is drawn on the open leaf, and holds from then on. */
export const pattern =
  (symbol: number) =>
  async (prefix: string, count: number): Promise<Frames> => {
    const [leaf, still] = [openLeaf(), await symbolStill(symbols[symbol]!, { theme })]
    const crossed = (picture: Picture) => picture
    return held(prefix, count, 3, 0.85, (at) => {
      // The symbol is uncovered while `at` goes from 0.06 to 0.42, and `joy` runs from 0.44 to
      // 0.74, so the light waits until the pattern is complete. At 0.24 half of it is visible.
      const drawn = Math.min(1, Math.max(0, at - 0.06) / 0.36)
      const joy = Math.min(1, Math.max(0, at - 0.44) / 0.3)
      return paint(WIDE, HIGH, (pen) => {
        pen.drawImage(crossed(leaf), 0, 0)
        const middle = [WIDE / 2, 124] as const
        // Swells to 0.8 halfway through and then rests at 0.2, so the finished pattern keeps a
        // faint glow.
        glow(pen, middle, 84, '#ffb04a', 0.7 * Math.sin(Math.PI * joy) + 0.2 * joy)
        pen.save()
        pen.beginPath()
        // The clip is set before the pen moves, so it is measured on the leaf: it starts at row 20
        // and grows downwards.
        pen.rect(0, 20, WIDE, (HIGH - 20) * drawn)
        pen.clip()
        pen.translate(...middle)
        const grown = 0.92 + 0.2 * Math.sin(Math.PI * joy)
        pen.scale(grown, grown)
        pen.drawImage(still, -86, -76)
        pen.restore()
        for (const [i, [x, y]] of (
          [
            [26, 54],
            [160, 70],
            [34, 190],
            [154, 194],
          ] as const
        ).entries())
          sparkle(pen, [x, y], 15 * Math.sin(Math.PI * Math.min(1, Math.max(0, joy * 1.6 - i * 0.15))), '#ff9a4a', at)
      })
    })
  }
