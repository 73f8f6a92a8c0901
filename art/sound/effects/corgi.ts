import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the corgi who drives a bus. */
export const game00061: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(120, {
      tubularBells: ['g5:4 d#5 f5 a#4:2 a#4:4 f5 g5 d#5:2', 78],
      trumpet: ['r:1 r:2 a#4:16 d#5 g5 a#5 d#6:2!', 96],
      brass: ['r:1 r:2 r:4 [g4 a#4 d#5]:2!', 88],
    }),
    layers: [...coins(2.2, 1.6, 18, 0.08), ...thud(3.4, 52, 0.4)],
    loudness: -14,
    ring: 1,
  },
  // Ding ding, and it rolls.
  Slide: {
    score: phrase(150, { tinkleBell: ['b5:8! b5:4!', 88], glockenspiel: ['b6:8 b6:4', 62] }, 0.3),
    layers: [...whoosh(0.08, 0.9, 160, 620, 0.4), ...sparkle(0.5, 4, 0.05, 0.05, 'b6')],
    loudness: -22,
  },
}
