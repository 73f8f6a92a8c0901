import type { Instrument, Kit } from '../toolkit/instruments'
import { arpeggio, at, bass, below, comp, drums, line, type Part, shifted, together } from '../toolkit/parts'
import { frequency, pitch } from '../toolkit/pitch'
import type { Recipe } from '../toolkit/recipe'
import type { Player, Score } from '../toolkit/score'
import { coins, heartbeat, phrase, sparkle, thud, tick, type Voice, whoosh } from './ingredients'

/**
 * The colour of one sound style. All styles share their forms, so that a player who knows one game hears at once what
 * happens in another. Everything with a pitch stays on C, D, E, G and A and so agrees with the music of every game.
 */
export interface SlotStyle {
  /** Clear short notes: clicks, reel stops, scatters. */
  mallet: Instrument
  /** Semitones that the mallets sound away from what is written, to stay where the instrument is at its best. */
  malletShift?: number
  /** Runs of the count-up. */
  runner: Instrument
  lead: Instrument
  leadShift?: number
  second: Instrument
  secondShift?: number
  chords: Instrument
  low: Instrument
  kit: Kit
  swing?: number
  /** How loud each plays in a celebration, 0 to 127. */
  levels: Record<'lead' | 'second' | 'bells' | 'chords' | 'low' | 'drums' | 'strings', number>
  /** Celebration in bars of two beats: twelve to begin with, nine that go on to the top. */
  tune: { chords: [string, string]; melody: [string, string] }
  groove: { drums: Part; bass: string; comp: string }
  /** The longer sequences of the first style that was made: eighteen bars of celebration, five count-up files. */
  long?: boolean
}

const note = (step: number): string => {
  const index = ((step % 5) + 5) % 5
  return ['c', 'd', 'e', 'g', 'a'][index] + (5 + Math.floor(step / 5))
}

/** The notes of the five reels, which rub least with the music of the games. */
const STOPS = ['d5', 'e5', 'g5', 'a5', 'd6'] as const

/** All files of a sound style by name. */
export function slotStyle(style: SlotStyle): Record<string, Recipe> {
  const { mallet, lead, second, chords, low } = style
  const mallets = (notes: string, volume = 100): Voice => [notes, volume, style.malletShift]
  const files: Record<string, Recipe> = {
    BtnClick: {
      layers: tick(0, 1050),
      score: phrase(120, { [mallet]: mallets('g5:16', 60) }, 0.2),
      loudness: -23,
      ring: 0.5,
    },
    BetClick: {
      layers: tick(0, 1500, 0.4),
      score: phrase(120, { [mallet]: mallets('c6:16', 70) }, 0.2),
      loudness: -23,
      ring: 0.4,
    },
    CheckClick: {
      layers: tick(0, 900),
      score: phrase(150, { [mallet]: mallets('e5:16 a5') }, 0.3),
      loudness: -22,
      ring: 0.6,
    },
    FestBet: {
      layers: tick(0, 1200),
      score: phrase(150, { [mallet]: mallets('c5:32 d5 e5 g5 a5 c6:8!') }, 0.4),
      loudness: -20,
      ring: 0.8,
    },
    Trigger: {
      score: phrase(132, {
        [mallet]: mallets(
          'c5:32 d5 e5 g5 a5 c6 d6 e6 g6:8 r [c6 g6]:8 r:4 a5:32 c6 d6 e6 g6 a6 c7 d7 [e6 g6 c7]:2!',
          96,
        ),
        [lead]: ['r:4 g4:16! r g4 r c5:4.! g4:8 c5 e5 g5:2!', 110],
        [second]: ['r:4 [c4 e4]:16! r [c4 e4] r [e4 g4]:4.! [d4 g4]:8 [e4 a4] [g4 c5] [g4 c5 e5]:2!', 96],
        [chords]: ['r:4 [c4 e4 g4]:2 [f4 a4 c5]:4 [c4 e4 g4 c5]:2', 84],
        timpani: ['c3:32 c3 c3 c3 c3 c3 c3 c3 c3:8! r r:4 g2:32 g2 g2 g2 g2 g2 g2 g2 c3:2!', 110],
      }),
      layers: [...whoosh(0, 0.7, 500, 5000, 0.25), ...coins(1.9, 1.3, 16, 0.08)],
      loudness: -13,
    },
    ReTrigger: {
      score: phrase(144, {
        [mallet]: mallets('e5:32 g5 a5 c6 d6 e6 g6 a6 c7:4! r:8 [g5 c6]:16 [a5 d6] [c6 e6]:4!'),
        [lead]: ['r:4 c5:8! e5:16 g5 c6:4.! r:8', 100],
        [second]: ['r:4 [e4 g4]:4! [g4 c5]:4.!', 90],
      }),
      layers: [...whoosh(0, 0.5, 600, 6000, 0.2), ...coins(0.8, 0.8, 14, 0.07)],
      loudness: -14,
    },
    slowmotion: {
      score: phrase(120, { tremoloStrings: ['[c4 g4]:4, [d4 a4]:4, [e4 c5]:4 [g4 d5]:4 [a4 e5]:2!', 105] }),
      layers: [
        ...heartbeat(3, 0.5, 0.3),
        { length: 3, shape: 'triangle', from: 130, to: 523, volume: 0.16, attack: 2.6, fall: 0, tremble: 11 },
      ],
      ring: 0.4,
    },
    slowmotion2: {
      score: phrase(144, { tremoloStrings: ['[e4 c5]:4 [g4 d5] [a4 e5] [c5 g5]! [d5 a5]! [e5 c6]!', 110] }),
      layers: [
        ...heartbeat(2.5, 0.34, 0.34),
        { length: 2.5, shape: 'triangle', from: 196, to: 1046, volume: 0.16, attack: 2.2, fall: 0, tremble: 15 },
      ],
      ring: 0.4,
      loudness: -14,
    },
    WinRollingEnd: {
      score: phrase(150, {
        [mallet]: mallets('g5:16 a5 [c6 e6 g6]:4!'),
        [chords]: ['r:8 [c4 e4 g4]:4!', 90],
        [low]: ['r:8 c3:4!', 100],
      }),
      layers: coins(0.2, 0.5, 18, 0.08),
      ring: 1.1,
    },
    Preparticle1: intro(1.8, 0),
    Preparticle2: intro(2, 1),
    Preparticle3: intro(2.2, 2),
  }
  for (let reel = 1; reel <= 5; reel++) {
    // Small loudspeakers have no depth: a knock on the reel's own note carries the stop.
    const stop = STOPS[reel - 1]!
    const tone = Math.round(frequency(pitch(stop)))
    files[`S_R${reel}Stop`] = {
      layers: [
        ...thud(0, 62 + 4 * reel, 0.12),
        { length: 0.09, shape: 'triangle', from: 2 * tone, to: tone, volume: 0.5, fall: 4, attack: 0.001 },
      ],
      score: phrase(120, { [mallet]: [`${stop}:8`, 120] }, 0.2),
      loudness: -17,
      ring: 0.3,
    }
    const top = `[${note(reel - 1)} ${note(reel + 1)} ${note(reel + 4)}]`
    files[`SC0${reel}`] = {
      layers: [
        ...thud(0, 58 + 5 * reel, 0.7),
        ...whoosh(0, 0.35, 900, 4000 + 700 * reel, 0.14),
        ...sparkle(0.06, 2 + reel, 0.055, 0.05, 'c7'),
      ],
      score: phrase(150, {
        [mallet]: mallets(`${note(reel - 2)}:32 ${note(reel)} ${top}:4!`),
        [second]: [`r:16 ${note(reel - 6)}:4!`, 70 + 6 * reel],
      }),
      loudness: -17 + reel * 0.7,
      ring: 1 + 0.1 * reel,
    }
  }

  /** The call that opens a big win's show: it rises for as long as the title flies in, and lands on a chord. */
  function intro(length: number, tier: number): Recipe {
    const seconds = length - 0.75
    const run = Array.from({ length: 12 }, (_, index) => note(index))
    const tempo = (2 / seconds) * 60
    const wait = 'r:2'
    return {
      score: phrase(tempo, {
        [mallet]: mallets(
          `${run[0]}:24 ${run.slice(1).join(' ')} ${['[c6 e6 g6]', '[c6 e6 g6 c7]', '[e6 g6 c7 e7]'][tier]}:4!`,
          100,
        ),
        tremoloStrings: ['[c4 g4]:4 [d4 a4]! [e4 g4 c5]:2!', 84],
        [lead]: [`${wait} ${['c5', 'e5', 'g5'][tier]}:4!`, 112],
        [second]: [`${wait} [g4 c5]:4!`, 104],
        [chords]: [`${wait} [c4 e4 g4]:4!`, 90],
        timpani: [`${wait} c3:4!`, 118],
      }),
      layers: [
        ...whoosh(0, seconds * 1.7, 300, 5200 + 1200 * tier, 0.3),
        ...thud(seconds, 48, 0.9),
        ...coins(seconds, 0.9, 16 + 8 * tier, 0.08),
      ],
      hall: 0.5,
      loudness: -14 + tier,
      ring: 1.2,
    }
  }

  /** A big win ends with a step home, a mega win with a run up to it, a super win with the whole band and a roll. */
  const end = (tier: number): Recipe => {
    const [tune, harmony, bells, low, roll] = ENDINGS[tier]!
    return {
      score: phrase(120, {
        [lead]: [tune, 108],
        [second]: [harmony, 100],
        [mallet]: mallets(bells, 96),
        [chords]: [harmony, 84],
        [style.low]: [low, 104],
        timpani: [roll, 104],
        ...(tier > 1 && { choir: [harmony, 90] as Voice }),
      }),
      layers: [...thud(0.5, 50, 0.6), ...coins(0.5, 1.2 + 0.5 * tier, 16 + 8 * tier, 0.08)],
      loudness: -14 + tier,
      ring: 1.6,
    }
  }

  if (style.long) {
    Object.assign(files, chain('WinRolling1', countUp(style, 218), [4.8, 5, 5, 5, 2]))
    Object.assign(files, chain('particle1', celebration(style, 1, 18), [5, 5, 5, 3]))
    files.particleEnd = end(0)
  } else {
    Object.assign(files, chain('WinRolling1', countUp(style, 118), [4.8, 5, 2]))
    Object.assign(files, chain('particle1', celebration(style, 0, 12), [5, 5, 2]))
    Object.assign(files, chain('particle2', celebration(style, 1, 11), [5, 5, 1]))
    Object.assign(files, chain('particle3', celebration(style, 2, 21), [5, 5, 5, 5, 1]))
    for (const tier of [0, 1, 2]) files[`particle${tier + 1}End`] = end(tier)
  }
  return files
}

/** By tier: the tune, its chords, bells, bass and kettledrums. */
const ENDINGS = [
  [
    'g4:16 c5 e5 g5 c5:2!',
    'r:4 [e4 g4 c5]:2!',
    'r:4 c5:32 e5 g5 c6 e6 g6 c7 e7 [c6 g6 c7]:4!',
    'g2:4! c3:2!',
    'g2:32 g2 g2 g2 g2 g2 g2 g2 c3:2!',
  ],
  [
    'c5:16 d5 e5 g5 a5:8! g5 [e5 g5]:2!',
    '[f4 a4 c5]:4! [d4 g4 b4]:4! [e4 g4 c5]:2!',
    'c5:32 d5 e5 g5 a5 c6 d6 e6 g6:8! e6 [e6 g6 c7]:2!',
    'f2:4! g2:4! c3:2!',
    'r:4 g2:32 g2 g2 g2 g2 g2 g2 g2 c3:2!',
  ],
  [
    'e5:8! e5:16 e5 f5:4! g5:4! [g5 c6]:1!',
    '[e4 g4 c5]:4! [f4 a4 c5]:4! [g4 b4 d5]:4! [e4 g4 c5 e5]:1!',
    '[c6 e6]:8! [c6 e6]:16 [c6 e6] [c6 f6]:4! [d6 g6]:4! c6:32 e6 g6 c7 c6 e6 g6 c7 c6 e6 g6 c7 [e6 g6 c7]:2!',
    'c3:4! f2:4! g2:4! c2:1!',
    'c3:8! c3:16 c3 f2:4! g2:32 g2 g2 g2 g2 g2 g2 g2 c3:32 c3 c3 c3 c3 c3 c3 c3 c3:2!',
  ],
] as const

/** Cuts one long sound into files that follow each other after so many seconds. */
export function chain(name: string, whole: Recipe, waits: readonly number[]): Record<string, Recipe> {
  let from = 0
  return Object.fromEntries(
    waits.map((wait, index) => {
      const part: [number, number] = [from, from + wait]
      from += wait
      return [`${name}-${index + 1}`, { ...whole, part }]
    }),
  )
}

/** Runs that climb while a win is counted up, one note every tenth of a second, over coins and a quick beat. */
function countUp(style: SlotStyle, count: number): Recipe {
  const figure = [0, 2, 1, 3, 2, 4, 3, 5]
  const run = Array.from({ length: count }, (_, index) => {
    const round = Math.floor(index / 8) % 8
    return note(figure[index % 8] + [0, 1, 2, 3, 2, 3, 4, 5][round] - 1) + (index % 4 === 0 && index > 0 ? '!' : '')
  })
  const low = Array.from(
    { length: count / 2 },
    (_, index) => ['c3', 'c4', 'g3', 'c4', 'a2', 'a3', 'e3', 'a3'][index % 8],
  )
  const seconds = count / 10
  const score: Score = {
    tempo: 150,
    beats: 0.5,
    players: {
      run: { instrument: style.runner, volume: 100, room: 0.35 },
      low: { instrument: style.low, volume: 66, room: 0.2, touch: 0.6 },
      drums: { kit: style.kit, volume: 62, room: 0.2 },
    },
    sections: [
      {
        bars: count / 2,
        play: {
          run: `${run[0]}:16 ${run.slice(1).join(' ')}`,
          low: `${low[0]}:8 ${low.slice(1).join(' ')}`,
          drums: drums({ shaker: 'xo', kick: 'x|.', tambourine: '.|x' }),
        },
      },
    ],
  }
  return { score, layers: coins(0, seconds, 9, 0.06), loudness: -17, ring: 0.6 }
}

/** The band plays while the money rains: fuller and higher with each tier. */
function celebration(style: SlotStyle, tier: number, bars: number): Recipe {
  const { levels } = style
  const { chords, melody } = style.tune
  // Eleven bars leave out the last but one of the twelve and so still lead back to the beginning.
  const cut = (texts: readonly string[]) => {
    const all = texts.join('|').split('|')
    return bars === 11 ? [...all.slice(0, 10), all[11]] : all.slice(0, bars)
  }
  // Only its first seconds are heard as a rule: a larger win begins where the tune has climbed already.
  const from = [0, 4, 12][bars > 18 ? tier : Math.min(tier, 1)]!
  const turned = (bars: readonly string[]) => [...bars.slice(from), ...bars.slice(0, from)]
  const harmony = turned(cut(chords))
  const tune = line(turned(cut(melody)).join('|'))
  const players: Record<string, Player> = {
    lead: { instrument: style.lead, volume: levels.lead, pan: 0, room: 0.4 },
    second: { instrument: style.second, volume: levels.second, room: 0.4 },
    bells: { instrument: style.mallet, volume: levels.bells, room: 0.5 },
    chords: { instrument: style.chords, volume: levels.chords, room: 0.4, touch: 0.7 },
    low: { instrument: style.low, volume: levels.low, room: 0.15, touch: 0.8 },
    drums: { kit: style.kit, volume: levels.drums, room: 0.25 },
    strings: { instrument: 'strings', volume: levels.strings, room: 0.5 },
    timpani: { instrument: 'timpani', volume: 90, room: 0.4 },
    choir: { instrument: 'choir', volume: 96, room: 0.6 },
  }
  const play: Record<string, Part> = {
    lead: shifted(tune, style.leadShift ?? 0),
    second: at(0.9, shifted(below(tune), style.secondShift ?? 0)),
    bells: shifted(arpeggio(tier === 0 ? '13531353' : '13535353', 'c6'), style.malletShift ?? 0),
    chords: comp(style.groove.comp, 'e3'),
    low: bass(style.groove.bass),
    drums: style.groove.drums,
  }
  if (tier > 0) {
    play.strings = tier > 1 ? together(tune, below(tune)) : tune
    play.timpani = bass(tier > 1 ? '1111|1.11' : '1..1|1...', 'c2')
  }
  if (tier > 1) play.choir = comp('x---', 'c4')
  return {
    score: {
      tempo: 120,
      beats: 2,
      swing: style.swing,
      players,
      sections: [{ chords: harmony.join('|'), play, level: 1 + tier * 0.05 }],
    },
    layers: coins(0, bars, 10 + 6 * tier, 0.06),
    loudness: -17 + 1.5 * tier,
    heard: 2,
    ring: 0.8,
  }
}
