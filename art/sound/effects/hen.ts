import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, tick } from './ingredients'

/** One cheep of a chick: up, and away. */
const cheep = (at: number, hertz = 2500, volume = 0.4): Layer[] => [
  { at, length: 0.09, shape: 'sine', from: hertz, to: hertz * 1.5, volume, attack: 0.01, fall: 2 },
  { at: at + 0.07, length: 0.07, shape: 'sine', from: hertz * 1.5, to: hertz * 1.1, volume: volume * 0.7, fall: 3 },
]

/** What a hen says; the last one is long. */
const cluck = (at: number, length = 0.08, volume = 0.4): Layer[] => [
  {
    at,
    length,
    shape: 'square',
    from: 560,
    to: length > 0.2 ? 980 : 470,
    volume: volume * 0.5,
    attack: 0.008,
    fall: 2.5,
  },
  { at, length, shape: 'noise', from: 1500, to: 2100, volume: volume * 0.8, attack: 0.008, fall: 3, focus: 4 },
]

/** Shell breaks. */
const cracks = (at: number, count: number, volume = 0.5): Layer[] =>
  Array.from({ length: count }, (_, i) =>
    tick(at + i * 0.045 + (i % 2) * 0.012, 1500 + ((i * 631) % 900), volume),
  ).flat()

/** The game of the hen with the golden eggs. */
export const game00044: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      fiddle: ['g5:8 b5 d6 b5 g5:4! d5 g5:8 b5 d6 g6 g6:2!', 96],
      banjo: ['g4:8 d5 g5 d5 b4 d5 g5 d5 g4 d5 g5 b5 [g4 b4 d5]:2!', 84],
      accordion: ['r:1 r:2 [b4 d5 g5]:2!', 78],
    }),
    layers: [...coins(1.6, 1.6, 20, 0.08), ...cluck(2.75), ...cluck(2.9), ...cluck(3.05, 0.32, 0.5)],
    loudness: -14,
    ring: 0.8,
  },
  /** An egg breaks, and a chick says good morning. */
  FSBtnClick: {
    score: phrase(150, { glockenspiel: ['r:8 g5:16 b5 d6 g6:4!', 60] }),
    layers: [
      ...cracks(0, 5),
      ...cheep(0.5),
      ...cheep(0.68, 2700),
      ...cheep(0.95, 2900, 0.5),
      ...sparkle(0.35, 5, 0.05, 0.05, 'g5'),
    ],
    loudness: -17,
    ring: 0.5,
  },
}
