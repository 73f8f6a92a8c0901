import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** Current in a tube: it crackles, hums and climbs. */
const buzz = (at: number, length: number, from: number, volume: number): Layer[] => [
  { at, length, shape: 'square', from, to: from * 2, volume: volume * 0.35, attack: 0.01, fall: 3, tremble: 50 },
  {
    at,
    length: length * 0.6,
    shape: 'noise',
    from: 3200,
    to: 5200,
    volume,
    attack: 0.004,
    fall: 4,
    focus: 3,
    tremble: 37,
  },
]

/** The game of signs and current. */
export const game00065: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      sawLead: ['a4:16 c5 e5 g5 a5:8! r:8 g5:16 a5 c6 d6 e6:4! d6:8 e6 g6:2!', 74],
      brass: ['r:4 [a4 c5 e5]:8! r [f4 a4 c5]:4! [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 100],
      synthBass: ['a1:8 a1 a1 a1 f1 f1 g1 g1 c2:2!', 100],
      taiko: 'c2:16 c2 c2 c2 c2:4! c2:16 c2 c2 c2 c2:4! c2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.07), ...thud(1.9, 50, 0.5)],
    loudness: -14,
  },
  Cash: {
    score: phrase(140, { glockenspiel: ['r:16 e6:16 g6 c7:8!', 84], electricPiano: ['r:16 [c5 e5 g5 c6]:4!', 90] }),
    layers: [...tick(0, 900, 0.9), ...buzz(0.03, 0.3, 110, 0.3), ...coins(0.15, 0.5, 22, 0.12)],
    loudness: -17,
    ring: 1,
  },
  Expending: {
    score: phrase(160, { electricPiano: ['a5:32 c6 e6 a6:8', 76] }),
    layers: [...buzz(0, 0.28, 165, 0.35), ...tick(0.02, 1300, 0.5), ...sparkle(0.1, 3, 0.05, 0.06, 'c7')],
    loudness: -20,
    ring: 0.6,
  },
  GoldDiamond: {
    score: phrase(132, {
      celesta: ['c6:32 e6 g6 a6 c7:4!', 92],
      brass: ['r:8 [c4 g4 c5]:4!', 82],
      harp: 'r:32 c5 e5 g5 c6 e6 g6 c7:4',
    }),
    layers: [...whoosh(0, 0.5, 600, 3800, 0.35), ...thud(0.24, 64, 0.6), ...sparkle(0.35, 8, 0.06, 0.1, 'c7')],
    loudness: -15,
    ring: 1.4,
  },
  Logo: {
    score: phrase(126, { brass: ['[c4 e4 g4]:8! r:16 [c4 e4 g4] [f4 a4 c5]:8! [g4 c5 e5]:2!', 92] }),
    // Rockets rise and burst over the roofs.
    layers: [0, 0.45, 0.95].flatMap((at, i): Layer[] => [
      { at, length: 0.35, shape: 'sine', from: 500 + 120 * i, to: 1700, volume: 0.14, attack: 0.05, fall: 0.5 },
      ...thud(at + 0.36, 58, 0.8),
      {
        at: at + 0.37,
        length: 0.9,
        shape: 'noise',
        from: 4200,
        to: 1500,
        volume: 0.3,
        fall: 4,
        focus: 0.8,
        tremble: 31,
      },
    ]),
    loudness: -15,
    ring: 1.2,
  },
}
