/*
 * Describes the sounds of one game as recipes under their names, each built from a written score,
 * from synthesized layers, or from both. `bubbles` and `crackle` return lists of layers, which the
 * two column sounds spread in after five whooshes that start 0.165 apart, each pitched above the
 * one before. Both helpers vary their notes with sines of the index instead of random numbers, so
 * each run gives the same sound. In `crackle` the shift in time stays within 0.02 either way, so
 * at a gap of 0.05 the crackles keep their order.
 */
import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** Bubbles that rise, one after the other. */
const bubbles = (from: number, count: number, gap: number): Layer[] =>
  Array.from({ length: count }, (_, i) => {
    // The sine scatters neighbouring bubbles while `24 * i` lifts the whole row: bubble 0 starts
    // at 420, bubble 1 near 638, bubble 2 near 210. The sum can't fall below 160, so the pitch
    // stays positive for any count.
    const hertz = 420 + 260 * Math.sin(i * 2.3) + 24 * i
    // Each bubble glides up to 1.7 times its start, for example from 420 to 714. With the gap of
    // 0.085 used for the water, a length of 0.09 lets each bubble just overlap the next.
    return { at: from + i * gap, length: 0.09, shape: 'sine', from: hertz, to: hertz * 1.7, volume: 0.22, fall: 4 }
  })

/** The crackle of a fire. */
const crackle = (from: number, count: number, gap: number): Layer[] =>
  Array.from({ length: count }, (_, i) => ({
    at: from + i * gap + 0.02 * Math.sin(i * 5),
    length: 0.03,
    shape: 'noise',
    from: 1800 + 900 * Math.sin(i * 3),
    volume: 0.3 + 0.15 * Math.sin(i * 7),
    fall: 5,
  }))

/** The game of the turtle, the firebird and their totem masks. */
export const game00078: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      steelDrums: 'c5:12 e5 g5 c6:8! r:16 a5:16 g5:8 e5 f5:8 g5:16 a5 c6:2!',
      brass: ['r:4 [c4 e4 g4]:4! [f4 a4 c5]:4 [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 90],
      guitar: ['r:4 [c4 e4 g4]:8! [c4 e4 g4] [f4 a4 c5] [f4 a4 c5] [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 92],
      taiko: 'c2:32 c2 c2 c2 c2 c2 c2 c2 c2:4! g2 g2 c2:2!',
    }),
    layers: [...coins(0.5, 2.1, 20, 0.08), ...thud(1.9, 52, 0.6)],
    loudness: -14,
  },
  // Both kinds of masks at once
  Trigger2: {
    score: phrase(140, {
      taiko: 'c2:8! c2 c2:16 c2 c2 c2 c2:8! c2 c2:16 c2 c2 c2 c2:8! c2:16 c2 c2 c2 c2 c2 c2:2!',
      horn: ['a3:4 e4:4 a4:4 c5:4 [a4 e5]:1!', 104],
      choir: ['r:2 [a4 c5]:4 [b4 e5]:4 [c5 e5 a5]:1!', 104],
      steelDrums: ['r:1 a5:32 c6 e6 a6 c7 e7 a7:4!', 88],
    }),
    layers: [...thud(0.02, 58, 1), ...thud(1.72, 46, 1), ...sparkle(1.75, 10, 0.05, 0.08, 'a6')],
    loudness: -14,
    ring: 1,
  },
  // A hero flies in from afar.
  SingleIn: {
    score: phrase(120, { steelDrums: ['r:2 c5:32 e5 g5 c6 e6 g6 c7:4!', 96], taiko: ['r:2 r:8 c2:4!', 110] }),
    layers: [...whoosh(0, 1.1, 240, 2600, 0.6), ...thud(1.15, 56, 0.9), ...sparkle(1.2, 7, 0.06, 0.09, 'c7')],
    loudness: -16,
    ring: 1,
  },
  DoubleIn: {
    score: phrase(120, {
      steelDrums: ['r:4 a5:32 c6 e6 a6 c7:8! r:16 a5:32 c6 e6 a6 e7:4!', 96],
      taiko: ['r:4 r:16 c2:4! r:32 c2:4!', 112],
    }),
    layers: [
      ...whoosh(0, 0.7, 260, 2400, 0.55),
      ...whoosh(0.25, 0.8, 200, 2900, 0.55),
      ...thud(0.62, 60, 0.9),
      ...thud(1.05, 48, 0.9),
    ],
    loudness: -16,
    ring: 1,
  },
  // Columns rise over the reels, one after the other.
  TransWater: {
    layers: [
      ...[0, 0.165, 0.33, 0.495, 0.66].flatMap((at, i) => whoosh(at, 1.3, 300 + 50 * i, 1500 + 130 * i, 0.34)),
      ...bubbles(0.1, 26, 0.085),
    ],
    loudness: -17,
    ring: 0.8,
  },
  TransFire: {
    layers: [
      ...[0, 0.165, 0.33, 0.495, 0.66].flatMap((at, i) => whoosh(at, 1.3, 120 + 20 * i, 760 + 80 * i, 0.42)),
      ...crackle(0.1, 44, 0.05),
    ],
    loudness: -17,
    ring: 0.8,
  },
}
