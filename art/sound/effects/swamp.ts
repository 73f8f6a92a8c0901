import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** What a frog says: two short notes that rattle. */
const croak = (at: number, volume = 0.8): Layer[] =>
  [
    { at, length: 0.13, from: 170, to: 215 },
    { at: at + 0.16, length: 0.2, from: 190, to: 290 },
  ].flatMap((note): Layer[] => [
    { ...note, shape: 'square', volume: volume * 0.45, attack: 0.01, fall: 1.5, tremble: 44 },
    { ...note, shape: 'triangle', volume, attack: 0.01, fall: 1.5, tremble: 44 },
  ])

/** The game of the frog who can do magic. */
export const game00009: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      fiddle: 'd5:16 e5 f5 a5 d6:4! c6:16 a5 c6 e6 [d5 a5 d6]:2!',
      accordion: ['r:4 [d4 f4 a4]:4! [c4 e4 g4]:4 [d4 f#4 a4 d5]:2!', 92],
      banjo: ['r:4 d5:16 a4 f4 a4 e5 c5 g4 c5 d5 a4 f#4 a4 d5 a4 d5 f#5 a5:4', 100],
      timpani: ['d2:4 d2! c2 d2:2!', 96],
    }),
    layers: [...croak(0, 0.5), ...coins(0.5, 2, 20, 0.08), ...croak(1.95, 0.7)],
    loudness: -14,
  },
  changesyb: {
    score: phrase(120, {
      harp: 'd4:32 e4 f4 g4 a4 b4 c5 d5 e5 f5 g5 a5 b5 c6 d6:16 r:16 [d5 f#5 a5 d6]:4!',
      celesta: ['r:2 [a6 d7]:4!', 96],
    }),
    layers: [
      ...croak(0.02, 0.6),
      ...whoosh(0.1, 0.9, 300, 3200, 0.6),
      ...thud(0.95, 74, 0.5),
      ...sparkle(0.96, 9, 0.05, 0.1, 'a6'),
    ],
    loudness: -16,
    ring: 1,
  },
}
