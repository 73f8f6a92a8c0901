/*
 * Holds two pieces for the coin game, each a fixed backing repeated over an eight-bar chord row.
 * The first grows by handing its melody around: celesta, then flute with harp, then both with
 * harp. The second has no melody and builds only through `level`, from 1 to 1.06.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * All three sections use this row, and `question` has one bar for each chord, so the two must be
 * changed together.
 */
const CHORDS = 'C | Am | F | G7 | C | Am | Dm | G7'
const question = line(`e5:8 g5 c6 g5 e5:4 g5 | e5:8 a5 c6 a5 e5:4 c5 | f5:8 a5 c6 a5 f5:4 a5 | g5:4 b5 d6 r |
  e6:8 c6 g5 c6 e6:4 c6 | c6:8 a5 e5 a5 c6:4 a5 | d6:8 a5 f5 a5 d6:4 a5 | b5:4 g5 d5 r`)

/**
 * Leaves out celesta, flute and harp, which each section adds for itself.
 */
const stage = {
  pizzicato: comp('x.x.x.x.', 'c4', 3),
  bass: bass('1...5...', 'c2'),
  drums: drums({ triangle: 'x.......', shaker: 'x.xox.xo', softKick: 'x...x...' }),
}

/** Twelve coins lie there, and each may be the one. In C. */
export const coinsPick: Score = {
  tempo: 126,
  players: {
    celesta: { instrument: 'celesta', volume: 92, pan: 0.2, room: 0.5 },
    flute: { instrument: 'flute', volume: 76, pan: -0.2, room: 0.45 },
    harp: { instrument: 'harp', volume: 78, pan: -0.35, room: 0.5 },
    pizzicato: { instrument: 'pizzicato', volume: 72, pan: 0.35, room: 0.4 },
    bass: { instrument: 'doubleBass', volume: 88, room: 0.3 },
    drums: { kit: 'orchestra', volume: 84, room: 0.4 },
  },
  sections: [
    { chords: CHORDS, play: { ...stage, celesta: question } },
    { chords: CHORDS, level: 1.03, play: { ...stage, flute: question, harp: arpeggio('1.3.5.3.', 'c4') } },
    {
      chords: CHORDS,
      level: 1.05,
      play: { ...stage, celesta: question, flute: shifted(question, -12), harp: arpeggio('1.3.5.3.', 'c4') },
    },
  ],
}

/**
 * All four sections point at this same object. The snare fills all sixteen steps, with accents on
 * 9, 13 and 16, while the crash falls once in two bars.
 */
const roll = {
  strings: comp('x-------', 'g3', 3),
  drums: drums({ snare: 'ooooooooxoooxoox', softKick: 'x.......x.......', crash: 'x...............|................' }),
  xylophone: arpeggio('5.3.5.3.', 'e5'),
}

/** One more, and the largest prize is won. In A minor. */
export const coinsNear: Score = {
  tempo: 152,
  players: {
    strings: { instrument: 'tremoloStrings', volume: 92, room: 0.4 },
    xylophone: { instrument: 'xylophone', volume: 74, pan: 0.3, room: 0.35 },
    drums: { kit: 'standard', volume: 84, room: 0.3 },
  },
  sections: [1, 1.02, 1.04, 1.06].map((level) => ({
    chords: 'Am | F | Dm | E7 | Am | F | Dm | E7',
    level,
    play: roll,
  })),
}
