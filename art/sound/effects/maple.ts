import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, thud, whoosh } from './ingredients'

/** The game of the raccoon dog and his lanterns. */
export const game00013: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      shakuhachi: ['a4:16 c5 d5 e5 g5:4! e5:16 g5 a5 g5 c6:2!', 108],
      shamisen: ['a3:32 c4 d4 e4 g4 a4 c5 d5 [c4 g4 c5]:4! [d4 a4 d5] [c4 g4 c5 e5]:2!', 112],
      koto: ['r:4 e5:16 g5 a5 c6 d6 c6 a5 g5 [c5 e5 g5 c6]:2!', 104],
      horn: ['r:4 [c4 e4 g4]:4! [d4 g4 a4] [c4 e4 g4 c5]:2!', 86],
      taiko: 'c2:16 c2 c2! c2 c2:4! c2:16 c2 c2! c2 c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 50, 0.5)],
    loudness: -14,
  },
  // Three gusts of leaves, half a second apart.
  leafeffect: {
    score: phrase(120, {
      koto: ['r:4 c5:32 d5 e5 g5 a5 c6 d6 e6 g5:32 a5 c6 d6 e6 g6 a6 c7 e6:8 r:4 g6:4!', 92],
      shakuhachi: ['r:2 r:4 e5:8 g5:16 a5:4', 84],
      taiko: ['r:4 c2:4! c2! c2:2!', 104],
    }),
    layers: [0.4, 0.9, 1.4].flatMap((from, i) => whoosh(from, 0.7, 300 + 120 * i, 2400 + 500 * i, 0.7)),
    loudness: -16,
  },
}
