import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, thud } from './ingredients'

/** A roll of the drum that grows with every reel, and a fife that asks how it will end. */
const rolls = (first: string, last: string): Recipe => ({
  score: phrase(150, {
    tremoloStrings: [`${first}:2 ${last}:2`, 92],
    timpani: ['d2:32 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2 d2', 56],
    piccolo: [`r:2 r:4 ${last.replace('5', '6')}:8 r`, 60],
  }),
  loudness: -20,
  ring: 0.5,
})

/** Sticks on a small drum. */
const taps = (...times: readonly number[]): Layer[] =>
  times.map((at, i) => ({
    at,
    length: 0.11,
    shape: 'noise',
    from: 2300,
    to: 1200,
    volume: i % 3 ? 0.2 : 0.32,
    attack: 0.001,
    fall: 5,
    focus: 1,
  }))

/** The guards march by to a fife, each time in smaller steps. */
const marches = (run: string, ...beats: readonly number[]): Recipe => ({
  score: phrase(150, { piccolo: [run, 66], timpani: ['g2:4 d2 g2', 60] }),
  layers: taps(...beats),
  loudness: -21,
  ring: 0.5,
})

/** The game of the puppies who guard a palace. */
export const game00027: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      trumpet: 'd5:12 d5 d5 g5:4! b5:8 a5:16 a5 [b5 d6]:2!',
      brass: ['r:4 [g3 b3 d4]:4! [c4 e4 g4] [b3 d4 g4]:2!', 100],
      piccolo: ['r:4 g6:16 a6 b6 d7 c7 b6 a6 b6 d7:2!', 60],
      timpani: 'd2:32 d2 d2 d2 d2 d2 d2 d2 g2:4! c2 g2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 50, 0.5)],
    loudness: -14,
  },
  // Boots meet the ground, and the bugle calls.
  StackedWild: {
    score: phrase(138, {
      trumpet: ['r:8 d5:16 d5 g5:8! b5 d6:4!', 98],
      horn: ['r:4 [g3 b3 d4]:4! [g3 d4 g4]', 86],
    }),
    layers: [...thud(0, 70, 0.8), ...thud(0.22, 64, 0.9)],
    loudness: -16,
    ring: 0.8,
  },
  Rollingeffect01: marches('g5:8 b5:16 g5 d6:8 b5 g5:4', 0, 0.2, 0.3, 0.4, 0.8),
  Rollingeffect02: marches('a5:8 c6:16 a5 f#6:8 d6 a5:4', 0, 0.1, 0.2, 0.4, 0.5, 0.6, 0.8),
  Rollingeffect03: marches('b5:8 d6:16 b5 g6:8 d6 g6:4', 0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8),
  slowmotion1: rolls('c5', 'e5'),
  slowmotion3: rolls('d5', 'g5'),
  slowmotion4: rolls('e5', 'a5'),
}
