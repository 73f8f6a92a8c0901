import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** A rocket climbs, bursts and crackles. */
const rocket = (at: number, pitch: number, volume = 0.6): Layer[] => [
  ...whoosh(at, 0.45, pitch, pitch * 3.2, volume * 0.4),
  ...thud(at + 0.42, pitch / 5, volume * 0.45),
  ...Array.from(
    { length: 12 },
    (_, i): Layer => ({
      at: at + 0.5 + i * 0.045 + 0.02 * Math.sin(i * 7),
      length: 0.03,
      shape: 'noise',
      from: 2600 + 400 * Math.sin(i * 3),
      volume: volume * (0.4 - 0.025 * i),
      fall: 5,
    }),
  ),
]

/** The game of the llama and its fiesta. */
export const game00016: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      trumpet: 'g4:12 c5 e5 g5:8! e5:16 g5 c6:4! b5:8 d6 c6:2!',
      accordion: ['r:4 [c5 e5]:8! r [f5 a5]:4! [g5 b5]:4 [e5 g5 c6]:2!', 92],
      guitar: ['r:4 [c4 e4 g4]:8! [c4 e4 g4] [f4 a4 c5] [f4 a4 c5] [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 96],
      doubleBass: ['c2:4 r f2! g2 c2:2!', 104],
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.82, 52, 0.5)],
    loudness: -14,
  },
  // A reel turns into a llama: a bang, paper everywhere, and a laugh of trumpets.
  Wild: {
    score: phrase(138, {
      trumpet: ['r:8 g5:16 a5 b5 c6 e6:4! r:8 e6:16 e6 g6:4!', 96, -12],
      marimba: ['r:8 c5:32 e5 g5 c6 e6 g6 c7:8!', 96],
    }),
    layers: [...thud(0.02, 74, 1), ...rocket(0, 420, 0.5).slice(1), ...sparkle(0.35, 9, 0.05, 0.1, 'g6')],
    loudness: -15,
    ring: 1,
  },
  // Fireworks, for as long as the page is open.
  Trans: {
    layers: [...rocket(0, 380), ...rocket(0.7, 520, 0.45), ...rocket(1.3, 330, 0.55), ...rocket(2.1, 460, 0.4)],
    loudness: -17,
    ring: 1.2,
  },
}
