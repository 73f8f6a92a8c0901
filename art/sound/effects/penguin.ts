import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** An engine of a few cylinders that runs faster or slower. */
const engine = (at: number, length: number, from: number, to: number, volume: number): Layer[] => [
  { at, length, shape: 'square', from, to, volume: volume * 0.25, attack: 0.15, fall: 0.6, tremble: from / 4 },
  {
    at,
    length,
    shape: 'noise',
    from: from * 4,
    to: to * 5,
    volume,
    attack: 0.2,
    fall: 0.6,
    focus: 1.4,
    tremble: from / 4,
  },
]

/** The game of the penguin who learned to fly. */
export const game00102: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      trumpet: 'c5:8 c5:16 c5 e5:8 g5 c6:4! g5:8 a5 c6:2!',
      brass: ['[c4 e4 g4]:4! r [e4 g4 c5]:4! [f4 a4 c5] [e4 g4 c5]:2!', 94],
      glockenspiel: ['r:1 g5:16 a5 c6 e6 g6:4 c7:2', 84],
      timpani: 'c3:4! r c3:4! c3:8 c3 c3:2!',
    }),
    layers: [...coins(0.6, 2, 20, 0.08), ...thud(2.2, 50, 0.5)],
    loudness: -14,
  },
  changesyb: {
    score: phrase(120, {
      harp: 'c4:32 e4 g4 a4 c5 e5 g5 a5 c6 e6 g6:8 r:8 r:16 [c5 g5 c6]:4!',
      glockenspiel: ['r:2 [e6 g6]:4!', 84],
    }),
    layers: [...engine(0, 1, 70, 210, 0.3), ...whoosh(0, 1.1, 500, 3600, 0.55), ...sparkle(1, 8, 0.05, 0.1, 'g6')],
    loudness: -16,
    ring: 1,
  },
  expanding: {
    score: phrase(120, {
      timpani: [`c2:2 c2 ${'c2:16 '.repeat(40)} c2:2!`, 80],
      horn: ['r:1 [c3 g3]:1 [d3 a3]:1 [e3 b3 e4]:2 [g3 d4 g4]:2!', 88],
    }),
    layers: [
      ...engine(0, 1.6, 46, 90, 0.5),
      ...engine(1.5, 2.2, 90, 190, 0.6),
      // Metal strains, then the lid lets go.
      {
        at: 2,
        length: 2.6,
        shape: 'noise',
        from: 180,
        to: 420,
        volume: 0.4,
        attack: 0.4,
        fall: 0.5,
        focus: 2,
        tremble: 17,
      },
      ...whoosh(4, 1.9, 300, 1800, 0.6),
      ...thud(4.64, 46, 0.9),
    ],
    loudness: -15,
  },
  1024: {
    score: phrase(132, {
      trumpet: ['g4:16 c5 e5 g5 c6:4! r:16 g5 c6:2!', 100],
      brass: ['r:4 [e4 g4 c5]:4! r:8 [f4 a4 c5 f5]:2!', 92],
      glockenspiel: ['g5:16 a5 c6 e6 g6 c7:4 r:8 c7:2', 86],
    }),
    layers: [...thud(0.45, 60, 0.6), ...sparkle(0.5, 10, 0.06, 0.1, 'c6')],
    loudness: -15,
    ring: 1,
  },
  move: {
    score: phrase(132, { celesta: ['r:4 c5:8 e5 g5 c6:4', 78] }),
    layers: [...engine(0, 1.9, 95, 130, 0.3), ...whoosh(0.2, 1.5, 500, 1500, 0.25)],
    loudness: -20,
  },
}
