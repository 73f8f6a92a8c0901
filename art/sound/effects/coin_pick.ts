import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, tick, whoosh } from './ingredients'

/** A prize is won: the larger, the longer its fanfare. */
const hit = (notes: string, chords: string): Recipe => ({
  score: phrase(138, { trumpet: notes, brass: [chords, 92], glockenspiel: [notes, 62, 12] }),
  layers: coins(0.2, 1.2, 18, 0.08),
  loudness: -15,
})

/** The pick of coins. */
export const coinPick: Record<string, Recipe> = {
  Button: {
    score: phrase(150, { celesta: ['g5:16 c6:8!', 92] }),
    layers: [...tick(0, 1300, 0.6), ...coins(0, 0.2, 20, 0.14)],
    loudness: -18,
  },
  // Powder flies through the air and rings as it falls into the bag.
  Gold: {
    score: phrase(120, { harp: ['c5:16 e5 g5 c6 e6 g6 c7:4!', 76] }),
    layers: [...whoosh(0, 1.5, 600, 2600, 0.45), ...sparkle(0.2, 12, 0.1, 0.09, 'c6'), ...coins(1.4, 0.5, 22, 0.1)],
    loudness: -19,
  },
  Open: {
    score: phrase(126, {
      tremoloStrings: ['[c4 e4 g4]:2 [e4 g4 c5]:4', 84],
      trumpet: ['r:2 g4:16 c5 e5 g5 c6:2!', 92],
      brass: ['r:2 r:4 [e4 g4 c5]:2!', 92],
    }),
    layers: [...whoosh(0.3, 1.1, 500, 3000, 0.5), ...coins(1.3, 1.4, 24, 0.12)],
    loudness: -15,
  },
  Hit1: hit('c5:8 e5 g5:4!', '[c4 e4 g4]:4 [e4 g4 c5]'),
  Hit2: hit('c5:8 e5 g5 e5 c6:4!', '[c4 e4 g4]:2 [e4 g4 c5]:4!'),
  Hit3: hit('c5:8 e5 g5 c6 a5 b5 c6:2!', '[c4 e4 g4]:2 [f4 a4 c5]:4 [e4 g4 c5]:2!'),
  Hit4: hit('g4:16 c5 e5 g5 c6:4! a5:8 c6 b5 d6 e6:2!', '[c4 e4 g4]:2 [f4 a4 c5]:4 [g4 b4 d5] [e4 g4 c5]:2!'),
  End: {
    score: phrase(132, {
      trumpet: 'g5:12 g5 g5 c6:2!',
      brass: ['[g4 b4 d5]:4 [e4 g4 c5]:2!', 92],
      glockenspiel: ['r:4 c6:16 e6 g6 c7:4!', 72],
    }),
    layers: coins(0.4, 1.4, 20, 0.09),
    loudness: -15,
  },
}
