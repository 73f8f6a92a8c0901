import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, thud } from './ingredients'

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
}
