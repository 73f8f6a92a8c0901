/*
 * Builds the table of sound recipes for one game, most of them pairing a written score with noise
 * and tone layers whose times are in seconds. The small helpers return arrays of layers that are
 * spread into a recipe, while `rolls`, `goals` and `through` make whole recipes from a few
 * changing values. The table is filled as the module loads, so the helpers and the note lists must
 * stand above it. A score follows its tempo but the layers do not, so a new tempo means new layer
 * times too.
 */
import type { Recipe } from '../toolkit/recipe'
import type { Layer } from '../toolkit/synth'
import { coins, crowd, phrase, sparkle, thud, whoosh } from './ingredients'

/**
 * Each time gives two bursts of noise 12 ms apart, which overlap because each lasts 90 ms, so one
 * clap sounds like more than one pair of hands. The starting pitch rises by 90 with each clap:
 * `claps(0.8, 1)` gives layers at 0.8, 0.812, 1 and 1.012, from 1500, 1500, 1590 and 1590.
 */
const claps = (...times: readonly number[]): Layer[] =>
  times.flatMap((at, i): Layer[] =>
    [0, 0.012].map((late) => ({
      at: at + late,
      length: 0.09,
      shape: 'noise',
      from: 1500 + 90 * i,
      to: 1100,
      volume: 0.6,
      attack: 0.001,
      fall: 6,
      focus: 1.5,
    })),
  )

/** The referee's, with a pea in it. */
const whistle = (at: number, length: number, volume = 0.3): Layer[] =>
  [2350, 2480].map((from) => ({
    at,
    length,
    shape: 'sine',
    from,
    volume,
    attack: 0.01,
    fall: 0.4,
    tremble: 34,
  }))

/** Meh-eh-eh! */
const bleat = (at: number, length: number, volume = 0.4): Layer[] => [
  { at, length, shape: 'square', from: 520, to: 440, volume: volume * 0.5, attack: 0.04, fall: 1.2, tremble: 11 },
  { at, length, shape: 'triangle', from: 1040, to: 880, volume, attack: 0.04, fall: 1.2, tremble: 11 },
]

/** The ball rolls, and the fans clap: each time one of them more. */
const rolls = (run: string, beats: readonly number[]): Recipe => ({
  score: phrase(150, { marimba: [run, 84], piccolo: [`r:2 r:8 ${run.split(':')[0]!.replace('5', '6')}:8`, 40] }),
  layers: [
    { length: 1.3, shape: 'noise', from: 700, to: 420, volume: 0.2, attack: 0.08, fall: 2, focus: 1.5, tremble: 12 },
    ...claps(...beats),
  ],
  loudness: -21,
  ring: 0.5,
})

/**
 * The position of a note names its effect: `f4` becomes `Counter01` and the last `f5` becomes
 * `Counter08`. The glockenspiel repeats it an octave higher by adding one to the digit, so each
 * note needs its octave written.
 */
const SCALE = ['f4', 'g4', 'a4', 'bb4', 'c5', 'd5', 'e5', 'f5']
/**
 * Paired with `SCALE` by position, a third above each note, as `a4` over `f4`. Both lists must
 * keep the same length, or the text `undefined` would land in the trumpet's line.
 */
const THIRDS = ['a4', 'bb4', 'c5', 'd5', 'e5', 'f5', 'g5', 'a5']

/** Goals, each a step higher than the one before. */
const goals = Object.fromEntries(
  SCALE.map((note, i): [string, Recipe] => [
    `Counter0${i + 1}`,
    {
      score: phrase(140, {
        trumpet: [`${note}:16 ${note}:16 [${note} ${THIRDS[i]}]:4!`, 96],
        glockenspiel: [`r:8 ${note.replace(/\d/, (octave) => String(Number(octave) + 1))}:4!`, 70],
      }),
      layers: [...thud(0, 140, 0.7), ...crowd(0.05, 0.6 + 0.04 * i, 0.35 + 0.03 * i)],
      loudness: -17,
      ring: 0.4,
    },
  ]),
)

/**
 * `shift` counts semitones and goes to the trumpet and the brass; the timpani and the layers stay
 * as written. At 138 beats a minute a beat lasts about 0.435 s, so the long last chord enters
 * after three beats, at 1.3 s, together with the first clap, and the other two claps follow half a
 * beat apart.
 */
const through = (shift: number): Recipe => ({
  score: phrase(138, {
    trumpet: ['c5:12 c5 c5 f5:4! a5:8 f5:16 a5 c6:2!', 104, shift],
    brass: ['r:4 [f4 a4 c5]:4! [bb4 d5]:4 [a4 c5 f5]:2!', 96, shift],
    timpani: ['c3:32 c3 c3 c3 c3 c3 c3 c3 f2:4! c3 f2:2!', 90],
  }),
  layers: [...whistle(0, 0.25), ...crowd(0.2, 2.1, 0.7), ...claps(1.3, 1.52, 1.74)],
  loudness: -14,
  ring: 0.6,
})

/** The game of the goat who wants the cup. */
export const game00097: Record<string, Recipe> = {
  Checkbonus: {
    score: phrase(126, {
      trumpet: ['c5:4 f5:8 f5 a5:4 f5 c6:8 a5 c6 d6 [a5 c6]:2!', 104],
      brass: ['[f4 a4]:4 r:8 [f4 a4] [a4 c5]:4 [f4 a4] [f4 a4 c5]:4! [g4 bb4 e5] [f4 a4 c5]:2!', 84],
      tuba: ['f2:4 c3 f2 c3 bb2 c3 f2:2!', 96],
    }),
    layers: [...whistle(0, 0.2), ...whistle(0.28, 0.2), ...crowd(0.6, 3.6, 0.5), ...coins(1, 2.4, 18, 0.07)],
    loudness: -14,
  },
  Rollingeffect01: rolls('f5:16 a5 c6 a5 f5 c5 f5:8', [0.8, 1]),
  Rollingeffect02: rolls('g5:16 bb5 d6 bb5 g5 d5 g5:8', [0.7, 0.9, 1.1]),
  Rollingeffect03: rolls('a5:16 c6 f6 c6 a5 f5 a5:8', [0.6, 0.8, 1, 1.1, 1.2]),
  ...goals,
  Full01: through(0),
  Full02: through(2),
  FeatureStartButton: {
    score: phrase(140, { trumpet: ['r:8 [f4 c5]:16 [f4 c5] [a4 f5]:4!', 92] }),
    layers: [...whistle(0, 0.42, 0.4), ...crowd(0.3, 0.9, 0.4)],
    loudness: -17,
    ring: 0.4,
  },
  // It jumps, lands and says so.
  Wild: {
    score: phrase(140, { xylophone: ['f6:32 d6 c6 a5 f5 d5 c5 a4', 84], marimba: ['r:4 f4:8! c5 f5:4!', 92] }),
    layers: [...whoosh(0, 0.4, 1900, 600, 0.5), ...thud(0.38, 95, 0.9), ...bleat(0.5, 0.75, 0.42)],
    loudness: -16,
    ring: 0.4,
  },
  // The ball is kicked into the air, and comes down on the foot.
  Scatter: {
    score: phrase(150, { vibraphone: ['c5:16 f5 a5 c6 f6:8 r:4 r:8 a5:16 c6 f6:4!', 84] }),
    layers: [
      ...thud(0, 170, 0.7),
      ...sparkle(0.1, 6, 0.07, 0.06, 'f6'),
      ...thud(1.05, 190, 0.9),
      ...whoosh(1.08, 0.45, 700, 2600, 0.5),
    ],
    loudness: -18,
    ring: 0.3,
  },
  Trans: {
    score: phrase(126, {
      trumpet: ['c5:16 c5 c5 c5 f5:4! c5:8 f5 a5:4! c6:2!', 104],
      brass: ['r:4 [f4 a4 c5]:4! [f4 a4]:4 [a4 c5 f5]:4! [a4 c5 f5]:2!', 92],
      timpani: ['c3:32 c3 c3 c3 c3 c3 c3 c3 f2:4! c3 f2:4! f2:2!', 96],
    }),
    layers: [...crowd(0.3, 2.4, 0.6), ...claps(1.5, 1.74, 1.98, 2.1, 2.22)],
    loudness: -15,
  },
}
