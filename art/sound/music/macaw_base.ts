/*
 * Sets a 32-bar piece in four eight-bar sections, alternating a shared tune with two contrasting
 * melodies. The tune comes first on clarinet and returns on fiddle, while accordion and celesta
 * lead the sections between. All four sections end on E7, the chord that pulls back to A minor.
 * Levels peak in the third section at 1.05 and ease to 1.02 after it.
 */
import { arpeggio, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Castanets and guitar meet on steps 7 and 8 of the second bar, which leads into the next pair of
 * bars; a section with an odd number of bars would break the pair.
 */
const tent = {
  guitar: comp('x..x..x.|x..x..xx', 'e3', 3),
  bass: bass('1..1.5..|1..1.a5.', 'e1'),
  drums: drums({
    softKick: 'o..o....',
    castanets: '........|......xx',
    tambourine: '....x...',
    shaker: 'xoxoxoxo',
  }),
}

/**
 * Kept as text, so each call to line parses its own copy: the clarinet with -12, the fiddle as
 * written. Bars 1, 3 and 5 open with an eighth rest that counts towards the eight eighths.
 */
const SONG = `r:8 e5 a5 b5 c6:4 b5:8 a5 | e5:4. f5:8 e5:2 | r:8 f5 a5 c6 d6:4 c6:8 a5 | f5:4. g5:8 a5:2 |
  r:8 e5 g#5 b5 d6:4 c6:8 b5 | g#5:4. a5:8 b5:2 | c6:8 b5 a5 e5 c5:4 e5 | b5:4. g#5:8 e5:2`
/**
 * The last bar is E7 rather than Am to suit the closing b5, g#5 and e5 of SONG, all notes of that
 * chord.
 */
const CHORDS = 'Am | Am | Dm | Dm | E7 | E7 | Am | E7'

/** Candles burn low, and a macaw lays out her cards: a slow tango of fiddle and accordion. In A minor. */
export const macawBase: Score = {
  tempo: 112,
  players: {
    fiddle: { instrument: 'violin', volume: 84, pan: 0.2, room: 0.45, sings: true },
    accordion: { instrument: 'accordion', volume: 66, pan: -0.25, room: 0.4 },
    clarinet: { instrument: 'clarinet', volume: 74, pan: 0.35, room: 0.45, sings: true },
    celesta: { instrument: 'celesta', volume: 66, pan: -0.4, room: 0.6 },
    harp: { instrument: 'harp', volume: 62, pan: 0.4, room: 0.5 },
    strings: { instrument: 'slowStrings', volume: 30, room: 0.6 },
    guitar: { instrument: 'guitar', volume: 70, pan: -0.1, room: 0.3, touch: 0.6 },
    bass: { instrument: 'doubleBass', volume: 84, room: 0.15, touch: 0.7 },
    drums: { kit: 'brush', volume: 66, room: 0.35 },
  },
  sections: [
    { chords: CHORDS, play: { ...tent, clarinet: line(SONG, -12), harp: arpeggio('1...3...5...3...', 'e4') } },
    {
      chords: 'C | G7 | C | A7 | Dm | Am | B7 | E7',
      level: 1.04,
      play: {
        ...tent,
        accordion: `g5:4. e5:8 c5:4 e5 | f5:4. d5:8 b4:2 | e5:8 f5 g5 e5 c6:4 g5 | bb5:4. a5:8 g5:4 c#5 |
          f5:8 e5 d5 f5 a5:4 d6 | c6:4. b5:8 a5:4 e5 | d#5:8 f#5 a5 b5 a5:4 f#5 | g#5:4. b5:8 e5:2`,
        strings: comp('x-------', 'e3', 3),
        celesta:
          'r:1 | r:2 d6:8 f6 b6 f6 | r:1 | r:2 e6:8 g6 c#7 g6 | r:1 | r:2 e6:8 a6 c7 a6 | r:1 | r:2 g#6:8 b6 e7:4',
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...tent,
        fiddle: line(SONG),
        accordion: comp('x---x---', 'a3', 3),
        harp: arpeggio('1.3.5.3.1.3.5.3.', 'e4'),
      },
    },
    {
      chords: 'F | C | Dm | Am | F | C | E7 | E7',
      level: 1.02,
      play: {
        ...tent,
        celesta: `a5:8 c6 f6 c6 a6:4 f6 | g5:8 c6 e6 c6 g6:4 e6 | f5:8 a5 d6 a5 f6:4 d6 | e5:8 a5 c6 a5 e6:2 |
          a5:8 c6 f6 c6 a6:4 c7 | b6:8 g6 e6 c6 g6:4 e6 | d6:8 b5 g#5 e5 d6:4 b5 | e6:4 d6 b5 g#5`,
        fiddle: 'c5:1 | e5:1 | d5:2 f5 | e5:1 | c5:2 f5 | e5:2 g5 | g#5:1 | b5:2 r',
        strings: comp('x-------', 'e3', 3),
      },
    },
  ],
}
