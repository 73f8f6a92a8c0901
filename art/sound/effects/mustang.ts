import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the marshal and his star. */
export const game00086: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      fiddle: 'd5:16 g5 b5 d6 g6:4! e6:16 c6 e6 g6 [g5 b5 g6]:2!',
      honkyTonk: ['r:4 [b4 d5 g5]:4! [c5 e5 g5]:4 [g4 b4 d5 g5]:2!', 96],
      banjo: ['r:4 g5:16 d5 b4 d5 c5 e5 g5 e5 g5 d5 b4 d5 g5 b5 d6 g6', 96],
      doubleBass: ['g2:4 g2! c2 g2:2!', 104],
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.36, 58, 0.5)],
    loudness: -14,
  },
  // Dust whirls up, and somebody else stands there.
  changesyb: {
    score: phrase(150, {
      banjo: ['e4:16 g4 b4 e5 g5 b5 e6:8!', 96],
      whistle: ['r:4. e6:16 b6 e7:4!', 84],
    }),
    layers: [...whoosh(0, 0.9, 260, 1900, 0.8), ...thud(0.49, 80, 0.8), ...sparkle(0.55, 8, 0.05, 0.1, 'g6')],
    loudness: -16,
    ring: 0.8,
  },
  // The star is pinned to the wood.
  FSBtnClick: {
    layers: [...thud(0, 120, 1), ...thud(0.12, 150, 0.5), ...sparkle(0.1, 7, 0.05, 0.16, 'e6')],
    loudness: -16,
    ring: 0.6,
  },
}
