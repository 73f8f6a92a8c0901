/*
 * Builds a 24-bar score as plain data on import: three eight-bar sections, each pairing a chord
 * string with a map from player name to part. One accompaniment runs under all three while the
 * tune goes from clarinet to a separate bassoon melody and back to harpsichord and bassoon
 * together. A key in play has to match a key in players.
 */
import { arpeggio, at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * No chord is named here, so the same parts fit under Em and under C. The patterns are one or two
 * bars long and divide eight bars evenly.
 */
const tiptoe = {
  pizzicato: comp('x..x..x.', 'c4', 3),
  bass: bass('1...5...|1..35.a.', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    rim: '..o...o.|..o..oo.',
    lowBlock: '...x....|......x.',
    shaker: 'x.o.x.o.',
  }),
}

/**
 * A length carries on to the notes after it: bar 1 is four eighths, a quarter and two eighths,
 * eight eighths in all. The rests on beat 4 of bars 2, 4 and 8 leave room for the celesta.
 */
const prowl = `e5:8' r b4' r g4:4 b4:8 d#5 | e5:4. f#5:8 g5:4 r | c6:8' r b5' r a5:4 f#5:8 a5 | b5:4. a5:8 f#5:4 r |
  e5:8' r g5' r b5:4 a5:8 g5 | c6:4 a5:8 e5 a5:2 | f#5:8 a5 g5 f#5 d#5:4 b4 | e5:4. b4:8 e5:4 r`
/**
 * Both sections that play prowl use this; its notes are fixed and would not follow a changed
 * chord.
 */
const CHORDS = 'Em | Em | Am | B7 | Em | Am | B7 | Em'

/** Lanterns light up between the trees, and something tiptoes from one to the next. E minor, swung. */
export const lanternBase: Score = {
  tempo: 112,
  swing: 0.62,
  players: {
    clarinet: { instrument: 'clarinet', volume: 86, pan: -0.15, room: 0.45, sings: true },
    bassoon: { instrument: 'bassoon', volume: 96, pan: 0.3, room: 0.4, touch: 0.7 },
    harpsichord: { instrument: 'harpsichord', volume: 72, pan: 0.35, room: 0.5 },
    celesta: { instrument: 'celesta', volume: 76, pan: 0.45, room: 0.65 },
    pizzicato: { instrument: 'pizzicato', volume: 80, pan: -0.4, room: 0.45 },
    choir: { instrument: 'choir', volume: 40, room: 0.7 },
    bass: { instrument: 'doubleBass', volume: 98, room: 0.2, touch: 0.6 },
    drums: { kit: 'brush', volume: 88, room: 0.3 },
  },
  sections: [
    {
      chords: CHORDS,
      play: {
        ...tiptoe,
        clarinet: prowl,
        celesta: 'r:1 | r:2 r:4 b6:8 g6 | r:1 | r:2 r:4 d#6:8 f#6 | r:1 | r:1 | r:1 | r:2 r:4 e6:8 b6',
      },
    },
    {
      chords: 'C | G | Am | Em | C | G | F#m7b5 | B7',
      level: 1.03,
      play: {
        ...tiptoe,
        bassoon: `e3:4 g3:8 e3 c4:4 g3 | b3:4. a3:8 g3:4 d3 | c4:4 a3:8 c4 e4:4 c4 | b3:4 g3 e3:2 |
          g3:8 a3 b3 c4 e4:4 c4 | d4:4 b3:8 g3 d4:2 | c4:4 a3:8 f#3 e4:4 c4 | b3:8 a3 f#3 d#3 b2:2`,
        celesta: arpeggio('..5...6.|..6...5.', 'e5'),
        choir: comp('x-------', 'b3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...tiptoe,
        harpsichord: prowl,
        bassoon: line(prowl, -24),
        clarinet: 'r:1 | r:2 r:4 e5:8 g5 | r:1 | r:2 r:4 f#5:8 d#5 | r:1 | r:2 r:4 e5:8 c5 | r:1 | r:2 g5:8 f#5 e5:4',
        choir: at(0.9, comp('x-------', 'b3', 3)),
      },
    },
  ],
}
