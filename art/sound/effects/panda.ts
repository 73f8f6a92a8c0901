import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** Something falls into hot oil. */
const sizzle = (at: number, length: number, volume: number): Layer[] => [
  { at, length, shape: 'noise', from: 5200, to: 3600, volume, attack: 0.02, fall: 2.4, focus: 0.7, tremble: 27 },
  {
    at,
    length: length * 0.7,
    shape: 'noise',
    from: 1800,
    to: 2600,
    volume: volume * 0.5,
    fall: 3,
    focus: 1,
    tremble: 17,
  },
]

/** The game of the panda who cooks. */
export const game00105: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      fiddle: ['d5:16 e5 g5 a5 b5:4! a5:16 b5 d6 b5 g6:2!', 100],
      dulcimer: ['d4:32 e4 g4 a4 b4 d5 e5 g5 [d5 g5 b5]:4! [e5 a5 c6] [g5 b5 d6 g6]:2!', 104],
      brass: ['r:4 [d4 g4 b4]:4! [e4 a4 c5] [d4 g4 b4 d5]:2!', 92],
      taiko: 'c2:16 c2 c2! c2 c2:4! c2:16 c2 c2! c2 c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 50, 0.5)],
    loudness: -14,
  },
  changesyb: {
    score: phrase(120, {
      dulcimer: 'd4:32 e4 g4 a4 b4 d5 e5 g5 a5 b5 d6 e6 g6 a6 b6:8 r:16 [d6 g6 b6]:4!',
      taiko: ['c2:8 r r:4 c2:4!', 100],
    }),
    layers: [...sizzle(0, 0.9, 0.5), ...whoosh(0, 0.9, 300, 2600, 0.6), ...sparkle(0.85, 8, 0.05, 0.1, 'g6')],
    loudness: -16,
    ring: 1,
  },
  trans: {
    score: phrase(120, {
      taiko: ['c2:8 c2 c2:4! c2:16 c2 c2 c2 c2:4!', 110],
      brass: ['r:2 [d4 g4 b4]:8! [e4 a4 c5] [d4 g4 b4 d5]:2!', 84],
    }),
    layers: [...whoosh(0, 1.1, 160, 1400, 0.9), ...sizzle(0.9, 1.6, 0.5), ...thud(1, 48, 0.8)],
    loudness: -15,
  },
  start: {
    score: phrase(130, { dulcimer: ['d5:32 e5 g5 a5 b5 d6 e6 g6 [g5 b5 d6 g6]:4!', 100] }),
    layers: [...whoosh(0, 0.6, 500, 3000, 0.6), ...thud(0.05, 60, 0.6)],
    loudness: -16,
  },
  challengebtn1: {
    score: phrase(120, { tinkleBell: ['[g5 d6]:4!', 92], marimba: ['d4:16 g4 b4 d5:8!', 104] }),
    layers: whoosh(0, 0.4, 400, 1800, 0.4),
    loudness: -17,
  },
  challengebtn2: {
    score: phrase(120, { dulcimer: ['g4:16 b4 d5 [g5 b5]:4!', 104], taiko: ['r:16 r r c2:4!', 96] }),
    layers: sizzle(0.15, 1.1, 0.6),
    loudness: -16,
  },
  // The wok simmers until somebody has ordered.
  Luckydraw_background: {
    layers: [
      { length: 4, shape: 'noise', from: 4200, volume: 0.22, attack: 0.01, fall: 0, focus: 0.7, tremble: 23 },
      { length: 4, shape: 'noise', from: 1500, volume: 0.14, attack: 0.01, fall: 0, focus: 1, tremble: 11 },
      ...[0.2, 0.7, 1.1, 1.9, 2.3, 3, 3.4].flatMap((at, i) => tick(at, 260 + 90 * (i % 4), 0.35)),
    ],
    round: 4,
    loudness: -26,
  },
}
