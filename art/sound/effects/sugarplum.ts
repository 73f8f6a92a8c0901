import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the dancing mice. */
export const game00073: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      celesta: ['d5:16 f#5 a5 d6 f#6:4! e6:16 f#6 g6 a6 d7:2!', 110],
      strings: ['r:4 [d4 f#4 a4]:4! [g4 b4 d5] [d4 f#4 a4 d5]:2!', 96],
      horn: ['r:4 [d4 a4]:4! [g4 b4] [f#4 a4 d5]:2!', 92],
      harp: ['r:2 r:4 d4:32 f#4 a4 d5 f#5 a5 d6 f#6 a6:4!', 96],
      timpani: 'd2:32 d2 d2 d2 d2 d2 d2 d2 d2:4! g2 d2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.36, 52, 0.5)],
    loudness: -14,
  },
  // Both dancers on their reels
  P1: {
    score: phrase(138, {
      violin: ['a5:16 b5 c#6 d6 a6:4! f#6:8 d6:4', 90],
      celesta: ['r:4 [f#6 a6]:8! [d6 f#6] [a5 d6]:4!', 104],
      pizzicato: ['d4:8 a4 [d5 f#5]:4! [a4 d5]:4', 100],
    }),
    layers: sparkle(0.2, 8, 0.07, 0.08, 'd7'),
    loudness: -16,
    ring: 1,
  },
  // A sweet rolls, and clicks into its frame.
  Wild11: {
    score: phrase(140, { xylophone: ['d5:32 f#5 a5 d6:8!', 104], celesta: ['r:8 [a6 d7]:8!', 96] }),
    layers: [...thud(0.2, 120, 0.5), ...sparkle(0.24, 4, 0.05, 0.07, 'd7')],
    loudness: -18,
    ring: 0.8,
  },
  Wild13: {
    score: phrase(140, {
      harp: ['d4:32 f#4 a4 d5 f#5 a5 d6 f#6 a6:4!', 110],
      celesta: ['r:4 [d6 f#6 a6]:4!', 104],
      horn: ['r:4 [d4 a4]:4!', 84],
    }),
    layers: [...whoosh(0, 0.6, 300, 2200, 0.5), ...thud(0.44, 66, 0.7), ...sparkle(0.5, 7, 0.05, 0.09, 'a6')],
    loudness: -16,
    ring: 1,
  },
  Wild33: {
    score: phrase(132, {
      timpani: ['d2:32 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2:2!', 112],
      harp: ['d4:32 f#4 a4 d5 f#5 a5 d6 f#6 d5 f#5 a5 d6 f#6 a6 d7 f#7 a7:4!', 104],
      brass: ['r:2 [d4 f#4 a4 d5]:2!', 104],
      celesta: ['r:2 [d6 f#6 a6 d7]:2!', 108],
    }),
    layers: [...whoosh(0, 1, 200, 3200, 0.6), ...thud(0.92, 46, 1), ...sparkle(1, 14, 0.06, 0.1, 'd6')],
    loudness: -15,
    ring: 1.4,
  },
}
