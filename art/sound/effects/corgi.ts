import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the corgi who drives a bus. */
export const game00061: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(120, {
      tubularBells: ['b4:4 g4 a4 d4:2 d4:4 a4 b4 g4:2', 78],
      trumpet: ['r:1 r:2 d4:16 g4 b4 d5 g5:2!', 96],
      brass: ['r:1 r:2 r:4 [b3 d4 g4]:2!', 88],
    }),
    layers: [...coins(2.2, 1.6, 18, 0.08), ...thud(3.4, 52, 0.4)],
    loudness: -14,
    ring: 1,
  },
  // Ding ding, and it rolls.
  Slide: {
    score: phrase(150, { tinkleBell: ['g5:8! g5:4!', 88], glockenspiel: ['g6:8 g6:4', 62] }, 0.3),
    layers: [...whoosh(0.08, 0.9, 160, 620, 0.4), ...sparkle(0.5, 4, 0.05, 0.05, 'g6')],
    loudness: -22,
  },
}
