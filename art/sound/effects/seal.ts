import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** Water that shoots up and falls back. */
const splash = (at: number, volume: number): Layer[] => [
  ...whoosh(at, 0.45, 900, 4200, volume),
  {
    at: at + 0.2,
    length: 0.4,
    shape: 'noise',
    from: 5200,
    to: 1800,
    volume: volume * 0.6,
    fall: 4,
    focus: 1,
    tremble: 23,
  },
]

/** A rocket whistles, bursts over the water, and crackles. */
const rocket = (from: number, hertz: number, crackle: number): Recipe => ({
  layers: [
    { at: 0, length: 0.38, shape: 'sine', from, to: from * 2.6, volume: 0.12, attack: 0.05, fall: 0.5 },
    ...thud(0.4, 2 * hertz, 0.3),
    { at: 0.41, length: 1.1, shape: 'noise', from: 4400, to: 1300, volume: 0.3, fall: 4, focus: 0.8, tremble: crackle },
  ],
  loudness: -18.5,
  ring: 1.2,
})

/** The game of the seal and its balls. */
export const game00112: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      trumpet: ['g4:16 c5 e5 g5 c6:8! r:8 a5:16 c6 e6 f6 g6:4! f6:8 e6 c6:2!', 92, -12],
      brass: ['r:4 [c4 e4 g4]:8! r [f4 a4 c5]:4! [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 96],
      xylophone: ['r:2 r:4 c6:16 e6 g6 c7 e6 g6 c7 e7 c7:2', 74],
      timpani: 'c2:16 c2 c2 c2 c2:4! c2:16 c2 c2 c2 g2:4! c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.07), ...thud(1.9, 50, 0.5)],
    loudness: -14,
  },
  Bighit: {
    score: phrase(140, { timpani: ['c2:8!', 106], harp: ['r:32 c5 e5 g5 c6 e6 g6:8', 88] }),
    layers: [...thud(0, 58, 0.8), ...splash(0.05, 0.3)],
    loudness: -17,
    ring: 1,
  },
  Cash: {
    score: phrase(140, { glockenspiel: ['r:16 e6:16 g6 c7:8!', 84], xylophone: ['r:16 c6:16 e6 g6:8', 82] }),
    layers: [...splash(0, 0.35), ...coins(0.15, 0.5, 22, 0.12)],
    loudness: -17,
    ring: 1,
  },
  Expending: {
    score: phrase(160, { marimba: ['g4:32 c5 e5 g5:8', 88] }),
    layers: [...splash(0, 0.28), ...tick(0.02, 900, 0.4), ...sparkle(0.1, 3, 0.05, 0.05, 'c7')],
    loudness: -20,
    ring: 0.6,
  },
  // A golden ball shivers, opens, and shines.
  GoldBall: {
    score: phrase(132, {
      celesta: ['c6:32 e6 g6 a6 c7:4! r:8 g6:16 c7 e7:4!', 92],
      brass: ['r:8 [c4 g4 c5]:4! r:8 [e4 g4 c5]:4!', 84],
    }),
    layers: [...whoosh(0, 0.5, 600, 3800, 0.35), ...thud(0.24, 64, 0.6), ...sparkle(0.9, 8, 0.06, 0.1, 'c7')],
    loudness: -15,
    ring: 1.4,
  },
  Firework1: rocket(520, 58, 31),
  Firework2: rocket(640, 66, 24),
  Firework3: rocket(460, 52, 37),
  Firework4: rocket(720, 72, 28),
}
