import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'

/** Reels that hum for a moment as they come to rest, each time a little higher. */
const rolling = (instrument: 'koto' | 'celesta', runs: readonly string[]): Record<string, Recipe> =>
  Object.fromEntries(
    runs.map((run, index): [string, Recipe] => [
      `Rollingeffect0${index + 1}`,
      {
        score: phrase(150, { [instrument]: [run, 88] }),
        layers: [
          {
            length: 1.5,
            shape: 'noise',
            from: 420 + 60 * index,
            to: 260,
            volume: 0.25,
            attack: 0.08,
            fall: 2,
            focus: 1.5,
          },
          ...Array.from({ length: 14 }, (_, step): Layer[] =>
            tick(step * 0.1, 620 + 40 * index, 0.16 - step * 0.008),
          ).flat(),
        ],
        loudness: -21,
        ring: 0.7,
      },
    ]),
  )

/** The game with three ways into its free games. */
export const game00005: Record<string, Recipe> = {
  FSBtnClick: {
    score: phrase(144, { marimba: 'c5:32 e5 g5 c6:8!', glockenspiel: ['r:8 [e6 g6]:4!', 74] }),
    layers: [...thud(0, 110, 0.5), ...sparkle(0.1, 5, 0.05, 0.06, 'c7')],
    loudness: -18,
    ring: 1,
  },
  Checkbonus: {
    score: phrase(126, {
      trumpet: 'g4:12 g4 g4 c5:4! e5:8 d5:16 e5 [e5 g5]:2!',
      brass: ['r:4 [c4 e4 g4]:4! [f4 a4 c5]:4 [c4 e4 g4 c5]:2!', 100],
      marimba: ['r:4 c5:16 e5 g5 c6 a5 f5 a5 c6 g5 c6 e6 g6 e6 c6 g5 c6', 96],
      timpani: 'g2:32 g2 g2 g2 g2 g2 g2 g2 c3:4! f2 c3:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 50, 0.6)],
    loudness: -14,
  },
  Trans: {
    score: phrase(120, {
      taiko: ['c2:8! c2:16 c2 c2:4!', 116],
      harp: 'r:8 c4:32 e4 g4 a4 c5 e5 g5 a5 c6:4!',
      reverseCymbal: ['c4:2!', 90],
    }),
    layers: [...whoosh(0, 1.1, 180, 1500, 0.8), ...whoosh(0.35, 1.3, 250, 2600, 0.6), ...thud(0, 44, 1)],
    loudness: -15,
  },
}

/** The game of many wilds. */
export const game00007: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      panFlute: 'g5:16 a5 c6 d6 e6:4! d6:16 c6 a5 c6 g6:2!',
      steelDrums: ['r:4 [c5 e5]:8! [c5 g5] [d5 a5] [e5 g5] [g5 c6 e6]:2!', 100],
      brass: ['r:4 [c4 e4 g4]:4! [f4 a4 c5] [c4 e4 g4 c5]:2!', 86],
      taiko: 'c2:16 c2 c2 c2 c2:4! c2:16 c2 c2 c2 c2:2!',
    }),
    layers: coins(0.5, 2, 20, 0.08),
    loudness: -14,
  },
}

/** The game of the bear and his bees. */
export const game00029: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      clarinet: 'g4:12 c5 e5 g5:8! r:16 e5:16 a5:4! g5:8 b5 c6:2!',
      accordion: ['r:4 [c5 e5]:8! r [f5 a5]:4! [g5 b5]:4 [e5 g5 c6]:2!', 88],
      brass: ['r:4 [c4 e4 g4]:4! [f4 a4 c5]:4 [g4 b4 d5]:4 [c4 e4 g4 c5]:2!', 84],
      glockenspiel: ['r:1 [c6 e6 g6]:2!', 90],
      tuba: ['c2:4 r c3! f2 g2 c2:2!', 104],
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.82, 52, 0.5)],
    loudness: -14,
  },
  // Drops fall, and land softly.
  RandomWild: {
    score: phrase(132, {
      harp: ['g6:32 e6 d6 c6 a5 g5 e5 d5 c5:8', 100],
      marimba: ['r:4 c4:16! g4 c5 e5 g5:4!', 104],
      glockenspiel: ['r:4 r:16 e6:16 g6 c7:4!', 78],
    }),
    layers: [
      ...whoosh(0, 0.4, 1800, 380, 0.4),
      ...[0.2, 0.38, 0.47].flatMap((at, i): Layer[] => [
        { at, length: 0.16, shape: 'sine', from: 260 + 70 * i, to: 620 + 90 * i, volume: 0.5 - 0.12 * i, fall: 4 },
      ]),
      ...thud(0.2, 70, 0.6),
    ],
    loudness: -16,
    ring: 1,
  },
}

/** The game behind a theatre's curtain. */
export const game00022: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      trumpet: 'g4:12 c5 e5 g5:8! r:16 e5:16 a5:4! g5:8 b5 c6:2!',
      tenorSax: ['r:4 [c4 e4]:8! r [f4 a4]:4! [f4 b4]:4 [e4 g4]:2!', 96],
      trombone: ['r:4 [c3 g3]:8! r [f3 c4]:4! [g3 d4]:4 [c3 g3]:2!', 104],
      vibraphone: ['r:1 [e5 g5 b5 d6]:2!', 92],
      piano: ['r:4 [c4 e4 a4]:8! r [f4 a4 d5]:4 [f4 a4 b4 e5]:4 [e4 g4 a4 d5]:2!', 90],
    }),
    layers: [...coins(0.6, 2, 18, 0.07), ...thud(1.82, 52, 0.5)],
    loudness: -14,
  },
  doorsound: {
    score: phrase(120, {
      harp: 'g5:32 e5 c5 a4 g4 e4 c4 a3:8 r:4 [g3 c4 e4 a4]:4',
      timpani: ['g2:32 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 c3:4!', 96],
    }),
    layers: [
      ...whoosh(0, 0.9, 900, 420, 0.7),
      ...whoosh(0.2, 0.9, 1100, 480, 0.6),
      ...Array.from(
        { length: 12 },
        (_, index): Layer => ({
          at: 0.05 + index * 0.065,
          length: 0.04,
          shape: 'noise',
          from: 3000 + 90 * index,
          volume: 0.18,
          fall: 5,
        }),
      ),
      ...thud(1, 60, 0.8),
    ],
    loudness: -16,
  },
}

/** The game of the river and its gates. */
export const game00050: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      flute: 'g5:16 a5 c6 d6 e6:4! d6:16 e6 d6 c6 g6:2!',
      koto: ['c4:32 d4 e4 g4 a4 c5 d5 e5 [c4 g4 c5]:4! [d4 a4 d5] [c4 g4 c5 e5]:2!', 110],
      dulcimer: ['r:4 c5:32 c5 c5 c5 e5 e5 e5 e5 d5 d5 d5 d5 a5 a5 a5 a5 [c5 g5]:2!', 92],
      taiko: 'c2:16 c2 c2! c2 c2:4! c2:16 c2 c2! c2 c2:2!',
      strings: ['r:4 [c4 g4]:4 [d4 a4] [c4 e4 g4]:2!', 84],
    }),
    layers: [
      ...coins(0.5, 2, 20, 0.07),
      { at: 1.43, length: 2.2, shape: 'sine', from: 196, to: 188, volume: 0.3, fall: 3.5, metal: [1.41, 4] },
    ],
    loudness: -14,
  },
  doorsound: {
    score: phrase(96, { koto: ['r:2 c4:32 d4 e4 g4 a4 c5 d5 e5 g5:4!', 100], flute: ['r:2 r:4 g5:8 a5:16 g5:4', 76] }),
    layers: [
      // The wood creaks, the leaves swing open, a gong greets.
      { length: 0.8, shape: 'square', from: 70, to: 128, volume: 0.2, attack: 0.04, fall: 0.6, tremble: 23 },
      {
        at: 0.1,
        length: 0.9,
        shape: 'noise',
        from: 500,
        to: 950,
        volume: 0.3,
        attack: 0.3,
        fall: 1,
        focus: 6,
        tremble: 17,
      },
      ...whoosh(0.4, 1, 250, 900, 0.5),
      ...thud(0.95, 52, 1),
      { at: 0.97, length: 2.6, shape: 'sine', from: 131, to: 126, volume: 0.45, fall: 4, metal: [1.41, 5] },
      { at: 0.97, length: 2, shape: 'sine', from: 349, to: 343, volume: 0.16, fall: 5, metal: [1.73, 4] },
    ],
    hall: 0.6,
    loudness: -16,
  },
  FeatureStartButton: {
    score: phrase(144, { koto: 'c5:32 d5 e5 g5 a5 c6:8!', taiko: ['r:8 r:16 c2:8!', 110] }),
    layers: [...tick(0, 700, 0.8), ...sparkle(0.25, 5, 0.05, 0.07, 'c7')],
    loudness: -17,
    ring: 1,
  },
  ...rolling('koto', ['c5:16 d5 e5 g5 e5 d5 c5 g5:8', 'd5:16 e5 g5 a5 g5 e5 d5 a5:8', 'e5:16 g5 a5 c6 a5 g5 e5 c6:8']),
}

/** The game of the macaw and her cards. */
export const game00060: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      violin: 'e5:16 a5 c6 e6 a6:4! g6:16 e6 c6 e6 [e5 a5 c#6 e6]:2!',
      accordion: ['r:4 [a4 c5 e5]:4! [g4 b4 d5]:4 [a4 c#5 e5 a5]:2!', 92],
      celesta: ['r:4 e6:16 a6 c7 a6 d6 g6 b6 g6 a6 c#7 e7 c#7 a6:4', 98],
      timpani: ['a2:4 a2! g2 a2:2!', 96],
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.43, 55, 0.5)],
    loudness: -14,
  },
  // A card flares up out of its reel.
  Effect: {
    score: phrase(120, {
      harp: 'a3:32 c4 e4 a4 c5 e5 a5 c6 e6 a6:8 r:8 [a5 c#6 e6]:4!',
      celesta: ['r:4 r:8 [e6 a6]:16 c#7 e7:4!', 92],
    }),
    layers: [
      ...whoosh(0, 0.9, 260, 2800, 0.6),
      {
        length: 0.8,
        shape: 'noise',
        from: 1800,
        to: 500,
        volume: 0.16,
        attack: 0.05,
        fall: 2,
        focus: 1.2,
        tremble: 27,
      },
      ...thud(0.72, 88, 0.5),
      ...sparkle(0.75, 9, 0.05, 0.08, 'a6'),
    ],
    loudness: -17,
    ring: 1,
  },
  ...rolling('celesta', [
    'a5:16 c6 e6 a6 e6 c6 a5 e6:8',
    'c6:16 e6 a6 c7 a6 e6 c6 a6:8',
    'd6:16 e6 a6 d7 a6 e6 d6 e7:8',
  ]),
}
