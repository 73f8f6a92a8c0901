import type { Recipe } from '../toolkit/recipe'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** The game of the cat who rules over the Nile. */
export const game00019: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      trumpet: 'b4:16 c5 d5 e5 g#5:4! f5:16 e5 d5 e5 b5:2!',
      brass: ['r:4 [e4 g#4 b4]:4! [f4 a4 c5] [e4 g#4 b4 e5]:2!', 94],
      dulcimer: ['r:4 e5:32 e5 e5 e5 g#5 g#5 g#5 g#5 a5 a5 a5 a5 c6 c6 c6 c6 [b5 e6]:2!', 92],
      taiko: 'c2:16 c2 c2! c2 c2:4! c2:16 c2 c2! c2 c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 50, 0.6)],
    loudness: -14,
  },
  doorsound: {
    score: phrase(120, { horn: ['r:1 [e3 b3 e4]:2!', 92], taiko: ['r:2 r:8 c2:16 c2 c2:4!', 110] }),
    layers: [
      // Stone grinds on stone until the doors meet.
      { length: 1, shape: 'noise', from: 170, to: 300, volume: 0.75, attack: 0.15, fall: 0.5, focus: 2, tremble: 19 },
      { length: 1, shape: 'noise', from: 620, to: 840, volume: 0.22, attack: 0.2, fall: 0.6, focus: 3, tremble: 31 },
      ...thud(1, 42, 1),
      ...thud(1.04, 66, 0.7),
      { at: 1.02, length: 0.8, shape: 'noise', from: 1500, to: 500, volume: 0.2, fall: 4, focus: 0.8 },
    ],
    hall: 0.6,
    loudness: -15,
  },
  changesyb: {
    score: phrase(120, {
      harp: 'e4:32 f4 g#4 a4 b4 c5 d5 e5 f5 g#5 a5 b5 c6 d6 e6:8 r:16 [e5 g#5 b5 e6]:4!',
      glockenspiel: ['r:2 [e6 b6]:4!', 84],
    }),
    layers: [...whoosh(0, 0.9, 500, 3600, 0.6), ...thud(0.88, 70, 0.5), ...sparkle(0.9, 9, 0.05, 0.1, 'b6')],
    loudness: -16,
    ring: 1,
  },
}
