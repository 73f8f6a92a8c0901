import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, whoosh } from './ingredients'

/** A throat as large as a barrel. */
const roar = (at: number, length: number): Layer[] => [
  { at, length, shape: 'noise', from: 320, to: 150, volume: 0.7, attack: 0.12, fall: 2, focus: 2.5 },
  { at, length, shape: 'square', from: 118, to: 62, volume: 0.22, attack: 0.1, fall: 2 },
  { at, length, shape: 'square', from: 111, to: 57, volume: 0.18, attack: 0.1, fall: 2 },
]

/** The mountain awakes on a reel, each time a little higher. */
const erupts = (reel: number): Recipe => ({
  score: phrase(140, {
    marimba: [`${['a4', 'c5', 'd5', 'e5', 'g5'][reel]}:16 ${['c5', 'd5', 'e5', 'g5', 'a5'][reel]}:8!`, 127],
    timpani: ['a2:32 a2 a2 a2 a2 a2 a2 a2 a2:4!', 72],
  }),
  layers: [...whoosh(0, 0.9, 120, 900 + 120 * reel, 0.5), ...thud(0.35, 48 + 3 * reel, 0.6)],
  loudness: -17,
  ring: 0.6,
})

/** Rex stamps so often as all wins count. */
const stamps = (last: string, blows: number): Recipe => ({
  score: phrase(140, {
    brass: [`r:8 ${last}:4!`, 92],
    glockenspiel: [`r:8 ${last.replaceAll('4', '6')}:4!`, 66],
  }),
  layers: [
    ...Array.from({ length: blows }, (_, i) => thud(0.16 * i, 58 - 3 * i, 0.9)).flat(),
    ...sparkle(0.25, 3 + 2 * blows, 0.04, 0.05, 'a6'),
  ],
  loudness: -17,
  ring: 0.8,
})

/** Somebody heavy comes nearer; in a hurry where the reels are. */
const rolls = (first: string, last: string, tempo = 150): Recipe => ({
  score: phrase(tempo, {
    tremoloStrings: [`${first}:2 ${last}:2`, 92],
    taiko: ['c2:8 c2 c2 c2 c2:16 c2 c2 c2 c2 c2 c2 c2', 60],
  }),
  loudness: -17,
  ring: 0.5,
})

/** The game of the little tyrannosaur. */
export const game00104: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(132, {
      trumpet: 'a4:12 c5 e5 a5:4! g5:8 e5 [c5 e5 a5]:2!',
      brass: ['r:4 [a3 c4 e4]:4! [g3 b3 d4]:4 [a3 c#4 e4]:2!', 100],
      timpani: 'a2:32 a2 a2 a2 a2 a2 a2 a2 a2:4! g2 a2:2!',
    }),
    layers: [...coins(0.5, 2, 20, 0.08), ...thud(1.36, 50, 0.6)],
    loudness: -14,
  },
  Trans: {
    score: phrase(120, { taiko: ['c2:4! c2! c2:8! c2! c2:4!', 110], horn: ['r:2 [a3 e4]:2!', 84] }),
    layers: [...whoosh(0.1, 1.6, 90, 1400, 0.8), ...thud(0, 44, 1), ...thud(0.5, 42, 1), ...thud(1, 40, 1)],
    loudness: -15,
  },
  BigWin: {
    score: phrase(138, {
      brass: ['r:2 [a3 c4 e4]:8! [a3 c4 e4] [b3 d4 g4]:4! [c4 e4 a4]:2!', 100],
      xylophone: ['r:2 a5:16 c6 e6 a6 g6 e6 d6 b5 a5 c6 e6 a6 c7 a6 e6 c6', 78],
      timpani: 'r:2 a2:8! a2 g2:4! a2:2!',
    }),
    layers: [...roar(0, 1.3), ...coins(1, 2.4, 26, 0.08)],
    loudness: -14,
  },
  Fire: {
    layers: [...whoosh(0, 1.4, 140, 1200, 0.8), ...whoosh(0.4, 1.6, 200, 2200, 0.5), ...thud(0.05, 46, 0.8)],
    loudness: -18,
  },
  ...Object.fromEntries([0, 1, 2, 3, 4].map((reel) => [`Ex${reel + 1}`, erupts(reel)])),
  X2: stamps('[a4 c4]', 1),
  X3: stamps('[a4 e4]', 2),
  X5: stamps('[c4 e4 a4]', 2),
  X10: stamps('[c4 e4 a4]', 3),
  Slowmotion1: rolls('e4', 'g4'),
  Slowmotion3: rolls('a4', 'c5'),
  Slowmotion4: rolls('c5', 'e5'),
  FlashSlowmotion2: rolls('g4', 'b4', 220),
  FlashSlowmotion3: rolls('b4', 'd5', 220),
  FlashSlowmotion4: rolls('d5', 'f5', 220),
  FlashSlowmotion5: rolls('f5', 'a5', 220),
}
