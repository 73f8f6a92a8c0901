import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** The game of the raccoon who visits a museum at night. */
export const game00066: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      trumpet: 'e5:12 g5 b5 e6:4! d#6:8 b5 e6:2!',
      brass: ['r:4 [e4 g4 b4]:4! [d#4 f#4 b4]:4 [e4 g4 b4]:2!', 96],
      vibraphone: ['r:4 b5:16 e6 g6 b6 g6 e6 b5 g5 e6:2!', 76],
    }),
    layers: [...coins(0.4, 2.2, 20, 0.09), ...thud(1.36, 60, 0.4)],
    loudness: -14,
  },
  // The wheels of the safes turn.
  IconIn: {
    score: phrase(150, { vibraphone: ['e5:16 g5 b5 e6:8!', 84] }),
    layers: [
      ...[0, 0.08, 0.16, 0.24, 0.32, 0.4].flatMap((at) => tick(at, 1500, 0.4)),
      ...whoosh(0, 0.5, 700, 1900, 0.3),
    ],
    loudness: -17,
  },
  // A bolt springs back, and gold rings.
  NumberIn: {
    score: phrase(150, { glockenspiel: ['[b5 e6]:8! g6:4!', 82] }),
    layers: [...tick(0, 900, 0.8), ...coins(0.05, 0.45, 24, 0.12), ...sparkle(0.08, 4, 0.05, 0.06, 'e6')],
    loudness: -17,
  },
}
