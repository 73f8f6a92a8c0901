/*
 * Arranges a sixteen-bar waltz tune in three sections of equal length. The accordion plays the
 * tune, the flute answers with a melody of its own over new chords, and the clarinet repeats the
 * tune while the accordion drops to a voice derived from it. Setting beats to 3 goes together with
 * the patterns, which have six steps to the bar, and with melody bars worth three quarters.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Two steps make one beat here. The tuba and softKick take step 1, and the guitar and pedalHat
 * take steps 3 and 5, which gives the low-high-high of a waltz. The tuba needs two bars to
 * alternate root and fifth.
 */
const band = {
  guitar: comp('..x.x.', 'g3', 3),
  tuba: bass('1.....|5.....', 'e1'),
  drums: drums({ softKick: 'x.....', pedalHat: '..x.x.', tambourine: '....o.' }),
}

/**
 * Sixteen bars, used by the first and last sections. The C7 in bar ten prepares the move to F in
 * bar eleven.
 */
const CHORDS = 'C | C | G7 | G7 | G7 | G7 | C | C | C | C7 | F | F | C | G7 | C | C'
/**
 * Follows CHORDS closely: the bb5 in bar ten is the seventh of C7, and the b5, d6 and f6 in bar
 * fourteen belong to G7.
 */
const tune = line(`g5:4 e5 c5 | e5:4 g5 c6 | b5:2 d6:4 | b5:2 g5:4 | d5:4 f5 b5 | d6:2 b5:4 | c6:4 g5 e5 | c5:2. |
  e5:4 g5 c6 | e6:8 c6 bb5:4 g5 | f5:4 a5 c6 | a5:2 f5:4 | e5:4 g5 c6 | b5:8 d6 f6:4 d6 | c6:4 e6 g5 | c6:2.`)

/** A waltz for a summer's day on the alp: the accordion begins, the clarinet yodels back. In C. */
export const cowbelleBase: Score = {
  tempo: 150,
  beats: 3,
  players: {
    accordion: { instrument: 'accordion', volume: 84, pan: -0.2, room: 0.4 },
    clarinet: { instrument: 'clarinet', volume: 94, pan: 0.2, room: 0.5, sings: true },
    flute: { instrument: 'flute', volume: 88, pan: 0.3, room: 0.55, sings: true },
    bells: { instrument: 'glockenspiel', volume: 58, pan: 0.4, room: 0.5 },
    guitar: { instrument: 'guitar', volume: 82, pan: -0.4, room: 0.3 },
    tuba: { instrument: 'tuba', volume: 88, room: 0.3, touch: 0.6 },
    drums: { kit: 'brush', volume: 92, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...band, accordion: tune } },
    {
      chords: 'F | F | C | C | G7 | G7 | C | C7 | F | F | C | C | D7 | G7 | C | G7',
      level: 1.03,
      play: {
        ...band,
        flute: `a5:4 c6 f6 | a6:4 f6 c6 | g5:4 c6 e6 | g6:2 e6:4 | f6:4 d6 b5 | g5:4 b5 d6 | e6:4 c6 g5 | bb5:2. |
          a5:4 c6 f6 | a6:2 f6:4 | e6:4 c6 g5 | c6:2 e6:4 | f#6:4 d6 a5 | g5:4 b5 d6 | c6:4 g5 e5 | d5:4 f5 b5`,
        accordion: at(0.7, comp('x-----', 'c4', 3)),
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...band,
        clarinet: tune,
        accordion: at(0.85, below(tune)),
        bells: arpeggio('1.....|3.....', 'c6'),
      },
    },
  ],
}
