import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** Two needles, so many times. */
const needles = (times: number, gap: number, at = 0) =>
  Array.from({ length: times }, (_, i) => tick(at + i * gap, i % 2 ? 1900 : 1500, 0.5)).flat()

/** The game of the sheep who knits. */
export const game00110: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      clarinet: 'f5:12 a5 c6 f6:4! d6:8 e6 f6:2!',
      glockenspiel: ['r:4 f6:4! d6:8 e6 f6:2!', 70],
      strings: ['r:4 [f4 a4 c5]:4! [g4 a#4 d5]:4 [f4 a4 c5]:2!', 96],
    }),
    layers: [...coins(0.5, 2, 20, 0.08)],
    loudness: -14,
    ring: 1,
  },
  '5line': {
    score: phrase(150, { xylophone: ['f5:16 g5 a5 c6 f6:4!', 96], glockenspiel: ['r:4 f6:4!', 74] }),
    layers: [...whoosh(0, 0.5, 400, 2400, 0.4), ...sparkle(0.4, 7, 0.05, 0.08, 'f6')],
    loudness: -16,
  },
  Knitting: {
    score: phrase(150, { pizzicato: ['f4:8 a4 c5 a4 f4 a4 c5 d5', 92] }, 0.2),
    layers: needles(14, 0.1),
    loudness: -17,
  },
  PutUp: {
    score: phrase(140, { tremoloStrings: ['a4:2 c5:2 e5:2', 90], glockenspiel: ['a5:8 c6 e6 a6', 70] }),
    loudness: -19,
    ring: 0.5,
  },
  TakeAway: { score: phrase(120, { clarinet: ['d5:8 c#5 c5 b4:4!', 92] }), loudness: -20 },
  PullThread: {
    score: phrase(150, { flute: ['f5:16 a5 c6 f6 a6:4!', 92], strings: ['r:4 [f4 a4 c5]:2!', 90] }),
    layers: [...whoosh(0, 0.7, 600, 3200, 0.4), ...sparkle(0.4, 9, 0.06, 0.08, 'a6')],
    loudness: -16,
  },
  DoorDown: { layers: [...whoosh(0, 0.6, 500, 1400, 0.6), ...thud(0.5, 160, 0.8)], loudness: -18 },
  DoorUp: { layers: whoosh(0, 0.6, 700, 2600, 0.6), loudness: -19 },
  Page: { layers: [...whoosh(0, 0.3, 1400, 3600, 0.6), ...tick(0.28, 1100, 0.3)], loudness: -21 },
  Tear: {
    score: phrase(150, { xylophone: ['c6:16 f6:8!', 88] }, 0.2),
    layers: [...whoosh(0, 0.25, 1800, 4200, 0.6), ...sparkle(0.2, 5, 0.05, 0.07, 'c7')],
    loudness: -18,
  },
  // The thread runs out, needles work, and there it is.
  Unravel: {
    score: phrase(150, {
      pizzicato: ['c6:32 a#5 a5 g5 f5 e5 d5 c5', 88],
      glockenspiel: ['r:4 r:4 r:8 c6:16 e6 g6 c7:4!', 78],
    }),
    layers: [...whoosh(0, 0.55, 2800, 700, 0.4), ...needles(7, 0.08, 0.55)],
    loudness: -17,
  },
}
