import { arpeggio, bass, comp, drums, type Part } from '../toolkit/parts'
import type { Recipe } from '../toolkit/recipe'
import type { Score } from '../toolkit/score'
import { applause, coins, crowd, heartbeat, phrase, sparkle, thud, type Voice } from './ingredients'

// The pools from the smallest to the largest: each is heard as its show is seen (`src/slotgame/stage/jackpot_stage.ts`).

/** Seconds of darkness before the name comes. */
const HUSH = [0.75, 1, 1.5, 2.5] as const
/** Beats of half a second for which the coins are counted. */
const BEATS = [4, 6, 10, 18] as const

/** A heart beats in the dark, and a coin falls. The smaller the pool, the later it begins. */
function hush(pool: number): Recipe {
  const whole = HUSH[3]
  return {
    score: phrase(120, { tremoloStrings: ['[c4 g4]:4, [c4 g4], [d4 a4] [e4 b4] [g4 d5]!', 90] }),
    layers: [
      ...heartbeat(whole - 0.5, 0.62, 0.5),
      {
        at: whole - 0.7,
        length: 0.7,
        shape: 'sine',
        from: 3100,
        to: 1500,
        volume: 0.1,
        attack: 0.4,
        fall: 0,
        tremble: 17,
      },
      { length: whole, shape: 'noise', from: 500, to: 4200, volume: 0.16, attack: whole - 0.05, fall: 0, focus: 1.4 },
    ],
    loudness: -23,
    part: [whole - HUSH[pool]!, whole],
  }
}

/** The coin lands, and the name rises. */
function name(pool: number): Recipe {
  return {
    score: phrase(120, {
      trumpet: [`${['[c5 e5]', '[e5 g5]', '[g5 c6]', '[g5 c6 e6]'][pool]}:2!`, 108],
      brass: ['[c4 e4 g4 c5]:2!', 112],
      tubularBells: ['c5:2!', 92 + 8 * pool],
      timpani: ['c3:2!', 118],
      ...(pool > 1 && { choir: ['[g4 c5 e5]:2!', 108] as Voice }),
    }),
    layers: [
      { length: 1.1, shape: 'sine', from: 2637, volume: 0.22, attack: 0.001, fall: 5, metal: [2.76, 2.5] },
      { length: 1.4, shape: 'noise', from: 7600, to: 3800, volume: 0.24 + 0.06 * pool, fall: 4, focus: 0.8 },
      ...thud(0, 64, 0.7),
      ...coins(0.1, 0.9, 14 + 8 * pool, 0.08),
    ],
    hall: 0.5,
    loudness: [-15, -14.5, -14, -12.5][pool],
    ring: 1.2,
  }
}

/** Drums, strings and brass that climb, a bar of two beats at a time. */
const climb: Score = {
  tempo: 120,
  beats: 2,
  players: {
    bells: { instrument: 'xylophone', volume: 84, room: 0.4 },
    strings: { instrument: 'tremoloStrings', volume: 100, room: 0.5 },
    brass: { instrument: 'brass', volume: 100, room: 0.4, touch: 0.6 },
    choir: { instrument: 'choir', volume: 100, room: 0.6 },
    timpani: { instrument: 'timpani', volume: 96, room: 0.4 },
    drums: { kit: 'power', volume: 96, room: 0.3 },
  },
  sections: ['C', 'Em', 'Am', 'C', 'F', 'Am', 'F', 'G', 'G'].map((chords, bar) => {
    const play: Record<string, Part> = {
      bells: arpeggio(bar % 2 ? '34565678' : '12343456', ['c5', 'e5', 'g5'][Math.floor(bar / 3)]),
      strings: comp('x---', ['c4', 'e4', 'g4'][Math.floor(bar / 3)]),
      timpani: bass(['1...1...', '1.1.1.1.', '11111111'][Math.floor(bar / 3)]!, 'c2'),
      drums: drums({
        snare: ['o.o.o.o.', 'ooxoooxo', 'xxxxxxxx'][Math.floor(bar / 3)],
        ...(bar > 1 && { kick: 'x...x...' }),
        ...(bar > 3 && { clap: '..x...x.' }),
        ...(bar === 8 && { highTom: '....XXXX' }),
      }),
    }
    play.brass = comp(bar > 6 ? 'x.x.x.xx' : bar > 2 ? 'x...x...' : 'o.......', bar > 5 ? 'g3' : 'e3')
    if (bar > 4) play.choir = comp('x---', 'g4')
    return { chords, play, level: 0.9 + bar * 0.03 }
  }),
}

/** The smaller the pool, the later it joins the climb. */
function count(pool: number): Recipe {
  const whole = BEATS[3] / 2
  return {
    score: climb,
    layers: coins(0, whole, 12, 0.05),
    loudness: -15.5 + pool,
    part: [whole - BEATS[pool]! / 2, whole],
  }
}

/** The last blow; the house applauds whoever wins much. */
function end(pool: number): Recipe {
  const cheers = [0, 0, 3, 7][pool]!
  return {
    score: phrase(120, {
      trumpet: ['[g5 c6]:2!', 116],
      brass: ['[c4 e4 g4 c5]:2!', 116],
      choir: ['[g4 c5 e5]:2!', 60 + 16 * pool],
      glockenspiel: ['c6:32 e6 g6 c7 e7:4!', 70],
      timpani: ['c3:2!', 120],
    }),
    layers: [
      { length: 1.8, shape: 'noise', from: 8000, to: 3600, volume: 0.3 + 0.05 * pool, fall: 4, focus: 0.8 },
      ...thud(0, 58, 0.9),
      ...coins(0.15, 1.2 + 0.4 * pool, 18 + 6 * pool, 0.08),
      ...sparkle(0.3, 6 + 2 * pool, 0.07, 0.06, 'c7'),
      ...(cheers ? [...crowd(0.3, cheers, 0.5), ...applause(0.2, cheers, 70, 1.3)] : []),
    ],
    hall: 0.4,
    loudness: [-14, -13.5, -13, -12][pool],
    ring: 1,
  }
}

/** What a jackpot sounds like. */
export const jackpot: Record<string, Recipe> = Object.fromEntries(
  BEATS.flatMap((_, pool) => [
    [`Hush${pool + 1}`, hush(pool)],
    [`Name${pool + 1}`, name(pool)],
    [`Count${pool + 1}`, count(pool)],
    [`End${pool + 1}`, end(pool)],
  ]),
)
