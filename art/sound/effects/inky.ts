import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** The game of the octopus who opens treasure chests. */
export const game00035: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      fiddle: 'd5:12 f#5 a5 d6:8! r:16 b5:16 a5:8 f#5 g5:8 a5:16 b5 d6:2!',
      accordion: ['r:4 [d5 f#5]:8! r [f#5 a5]:4! [g5 b5]:4 [f#5 a5 d6]:2!', 92],
      brass: ['r:4 [d4 f#4 a4]:4! [f#4 a4 d5]:4 [g4 b4 d5]:4 [d4 f#4 a4 d5]:2!', 88],
      tubularBells: ['r:1 [d5 a5]:2!', 84],
      timpani: 'd2:32 d2 d2 d2 d2 d2 d2 d2 d2:4! a2 g2 d2:2!',
    }),
    layers: [...coins(0.5, 2.2, 22, 0.08), ...thud(1.82, 50, 0.6)],
    loudness: -14,
  },
  // A chest lands, rattles, and springs open.
  RandomWild: {
    score: phrase(120, {
      harp: ['r:4 d5:32 e5 g5 a5 d6:8!', 100],
      glockenspiel: ['r:4 r:16 a6:16 d7:4!', 80],
      timpani: ['r:16 r:32 d2:8!', 104],
    }),
    layers: [
      ...thud(0.18, 66, 0.9),
      ...[0.27, 0.33, 0.39, 0.45].flatMap((at, i): Layer[] => tick(at, 340 + 70 * i, 0.4)),
      ...whoosh(0.42, 0.4, 500, 2400, 0.35),
      ...coins(0.55, 0.7, 20, 0.11),
      ...sparkle(0.6, 5, 0.05, 0.05, 'c7'),
    ],
    loudness: -16,
    ring: 1,
  },
}
