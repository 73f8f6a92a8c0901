import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, thud, whoosh } from './ingredients'

/** The game of the dragon's forge. */
export const game00025: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      brass: ['a4:16 c5 e5 g5 a5:4! r:8 [c5 e5 g5]:8! [d5 g5 b5]:4! [c5 e5 g5 c6]:2!', 104],
      steelGuitar: ['[a2 e3 a3]:4! r [f2 c3 f3]:4! [g2 d3 g3] [c3 g3 c4 e4]:2!', 96],
      taiko: 'c2:16 c2 c2 c2 c2:4! c2:16 c2 c2 c2 c2:4! c2:2!',
    }),
    // The fire dies down, and gold rolls out of it.
    layers: [...whoosh(0, 0.9, 1800, 200, 0.4), ...coins(0.5, 2, 20, 0.08), ...thud(1.82, 52, 0.6)],
    loudness: -14,
  },
}
