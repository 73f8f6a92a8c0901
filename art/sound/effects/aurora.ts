import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** The game of the wolf and the northern lights. */
export const game00085: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(120, {
      horn: ['a3:8 c4 e4:4! g4:8 e4 a4:2!', 96],
      choir: ['r:2 [c4 e4 g4]:4 [e4 a4 c5]:2', 92],
      harp: 'r:4 a4:16 c5 e5 g5 a5 c6 e6 g6 a6:2',
      taiko: 'c2:4! c2:8 c2 c2:4! c2:16 c2 c2 c2 c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.07), ...thud(2, 50, 0.6), ...sparkle(2, 9, 0.07, 0.09, 'a6')],
    loudness: -14,
  },
  Explosion: {
    layers: [
      ...tick(0.02, 1900, 0.35),
      ...tick(0.16, 2300, 0.4),
      ...tick(0.28, 2700, 0.5),
      // The ice bursts, and its splinters ring.
      ...thud(0.46, 90, 0.7),
      { at: 0.46, length: 0.4, shape: 'noise', from: 5200, to: 2200, volume: 0.55, attack: 0.001, fall: 6, focus: 0.8 },
      ...sparkle(0.48, 8, 0.035, 0.13, 'e7'),
    ],
    loudness: -17,
    ring: 0.6,
  },
  Smoke: {
    score: phrase(140, { celesta: ['r:16 a5:16 c6 e6 a6:4!', 88], harp: 'a4:32 c5 e5 g5 a5 c6 e6:4' }),
    layers: [...whoosh(0, 0.5, 500, 3000, 0.4)],
    loudness: -17,
    ring: 0.8,
  },
  Smoke2: {
    score: phrase(140, {
      celesta: ['r:16 c6:16 e6 g6 c7:4!', 92],
      horn: ['r:8 [c4 e4 g4]:4!', 96],
      harp: 'c5:32 e5 g5 a5 c6 e6 g6:4',
    }),
    layers: [...whoosh(0, 0.6, 400, 4200, 0.5), ...thud(0.3, 56, 0.7), ...sparkle(0.35, 8, 0.05, 0.11, 'c7')],
    loudness: -15,
    ring: 1,
  },
}
