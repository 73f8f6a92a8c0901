import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, heartbeat, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** What a ghost says: a tone that sways up and down again. */
const boo = (at: number, length: number, from: number, volume: number): Layer[] =>
  [1, 1.5].flatMap((over): Layer[] => [
    {
      at,
      length: length * 0.45,
      shape: 'sine',
      from: from * over,
      to: from * over * 1.7,
      volume: volume / over,
      attack: 0.06,
      fall: 0.6,
      tremble: 7,
    },
    {
      at: at + length * 0.4,
      length: length * 0.6,
      shape: 'sine',
      from: from * over * 1.7,
      to: from * over * 0.9,
      volume: volume / over,
      attack: 0.04,
      fall: 2,
      tremble: 7,
    },
  ])

/** The game of the bat who keeps the lanterns. */
export const game00107: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      organ: ['r:4 [e4 g4 b4]:8! r [c4 e4 a4]:4! [d#4 f#4 b4]:4 [e4 g#4 b4 e5]:2!', 92],
      xylophone: 'e5:16 g5 b5 e6 g6:8! r:8 a5:16 c6 e6 a6 f#6:8 d#6 b5 f#6 [e6 g#6]:2!',
      timpani: ['e2:4 e2! a2 b2 e2:2!', 96],
    }),
    layers: [...boo(0, 0.6, 330, 0.2), ...coins(0.5, 2, 20, 0.08), ...thud(1.9, 55, 0.5)],
    loudness: -14,
  },
  Cash: {
    score: phrase(140, { celesta: ['r:16 e6 g6 b6:8!', 86], pizzicato: 'r:16 [e4 b4]:4!' }),
    layers: [...boo(0, 0.7, 420, 0.3), ...coins(0.2, 0.5, 20, 0.12)],
    loudness: -17,
    ring: 1,
  },
  Expending: {
    score: phrase(150, { celesta: ['b5:32 e6 g6 b6:8', 78] }),
    layers: [...whoosh(0, 0.4, 500, 1900, 0.25), ...boo(0.03, 0.45, 500, 0.2)],
    loudness: -19,
    ring: 0.8,
  },
  GoldDiamond: {
    score: phrase(132, {
      celesta: ['b5:32 e6 g#6 b6 e7:4!', 92],
      horn: ['r:8 [e4 g#4 b4]:4!', 84],
      harp: 'r:32 e5 g#5 b5 e6 g#6 b6 e7:4',
    }),
    layers: [...whoosh(0, 0.5, 600, 3800, 0.35), ...thud(0.24, 64, 0.5), ...sparkle(0.35, 8, 0.06, 0.1, 'b6')],
    loudness: -15,
    ring: 1.4,
  },
  Logo: {
    score: phrase(138, {
      organ: ['[e4 g4 b4]:8! r:16 [e4 g4 b4] [c4 e4 a4]:8! [d#4 f#4 b4]:8 [e4 g#4 b4 e5]:2!', 94],
      xylophone: 'e6:16 b5 g5 b5 e6 g6 c7 a6 b6:8 a6 e7:4',
    }),
    layers: [...boo(0, 0.5, 500, 0.2), ...boo(0.6, 0.7, 620, 0.2), ...sparkle(0.9, 12, 0.06, 0.1, 'e6')],
    loudness: -15,
    ring: 1.2,
  },
  Pumpkin: {
    score: phrase(120, {
      bassoon: ["e3:16' r e3' r e3' r g3:8! e3:16' r b2:8!", 110],
      organ: ['r:2 r:4 [e4 g4 b4 e5]:2!', 96],
    }),
    layers: [
      ...heartbeat(1.2, 0.4, 0.5),
      ...thud(1.5, 50, 0.9),
      ...boo(1.55, 1, 300, 0.35),
      ...boo(1.7, 1.1, 440, 0.25),
    ],
    loudness: -15,
    ring: 1,
  },
  Trans: {
    score: phrase(120, {
      harp: 'e4:32 g4 b4 e5 g5 b5 e6 g6 b6:16 r:16 [e5 g5 b5 e6]:4!',
      choir: ['r:8 [e4 g4 b4]:2!', 90],
    }),
    layers: [...whoosh(0, 1, 250, 3000, 0.6), ...thud(0.9, 60, 0.6), ...boo(0.9, 0.9, 360, 0.25)],
    loudness: -16,
    ring: 1.2,
  },
  ReSpinFX: {
    score: phrase(140, { xylophone: 'e5:16 g5 b5 d#6 e6:8! r:16 b5:16 e6:4!', pizzicato: '[e3 b3]:8 r [e3 b3]:4!' }),
    layers: [...boo(0.1, 0.8, 400, 0.25), ...sparkle(0.4, 6, 0.07, 0.08, 'e6')],
    loudness: -16,
    ring: 0.8,
  },
  ReSpinBtnClick: {
    score: phrase(150, { xylophone: 'b5:32 e6 b6:8!' }),
    layers: [...tick(0, 900, 0.8), ...whoosh(0.05, 0.7, 300, 2600, 0.45)],
    loudness: -17,
    ring: 0.5,
  },
  ReSlowmotion: {
    score: phrase(132, { tremoloStrings: ['[e3 b3]:2 [f3 c4] [f#3 c#4] [g3 d4] [g#3 d#4] [a3 e4]', 84] }),
    layers: heartbeat(5.2, 0.45, 0.22),
    loudness: -18,
    ring: 0.3,
  },
  ReSlowmotion2: {
    score: phrase(144, { tremoloStrings: ['[a3 e4]:2 [a#3 f4] [b3 f#4] [c4 g4] [c#4 g#4] [d4 a4]', 90] }),
    layers: heartbeat(5, 0.36, 0.25),
    loudness: -17,
    ring: 0.3,
  },
}
