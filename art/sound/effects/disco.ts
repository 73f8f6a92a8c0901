import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the singers and their mirror balls. */
export const game00034: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(124, {
      brass: ['[c4 e4 g4]:8! r:16 [c4 e4 g4] [d4 g4 a4]:8! [e4 a4 c5]:8 r:8 [g4 c5 d5] [g4 c5 e5]:2!', 104],
      strings: ['g4:16 a4 c5 d5 e5 g5 a5 c6 d6 e6 g6 a6 c7:2!', 92],
      electricPiano: ['r:2 [c5 e5 g5 a5]:8! r [d5 g5 a5] r [e5 g5 c6]:2!', 92],
      bass: ['c2:16 r c3 r c2 r c3 r a1 r a2 r g1 r g2 r c2:2!', 110],
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.93, 52, 0.5)],
    loudness: -14,
  },
  // A ball glides down, and flashes.
  RandomWild: {
    score: phrase(124, {
      electricPiano: ['g6:32 e6 d6 c6 a5 g5:16 [c5 e5 g5 a5]:4!', 96],
      strings: ['r:8 r:16 c5:32 e5 g5 c6 e6:8!', 84],
      glockenspiel: ['r:4 e6:32 g6 a6 c7:4!', 80],
    }),
    layers: [...whoosh(0, 0.5, 2600, 500, 0.35), ...thud(0.46, 66, 0.7), ...sparkle(0.5, 7, 0.05, 0.09, 'c7')],
    loudness: -16,
    ring: 1,
  },
}
