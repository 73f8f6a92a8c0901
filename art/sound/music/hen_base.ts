/*
 * Builds a piece of four eight-bar sections in which an oboe tune alternates with other strains.
 * The tune comes alone, then with a fiddle line derived from it. In the last section the fiddle
 * leads and the oboe rests in the odd bars, then answers in the second half of the even ones with
 * the tune's repeated-note figure. Those answers are written out by hand and do not follow changes
 * to the tune.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Patterns of one and two bars are mixed, so an eight-bar section holds each a whole number of
 * times. In the first bar the guitar, the snare and the low block meet on steps 3 and 7, between
 * the kick's 1 and 5.
 */
const yard = {
  guitar: comp('..x...x.|..x..ox.', 'a3', 3),
  banjo: arpeggio('1.3.2.3.|13.23.2.', 'd4'),
  bass: bass('1...5...|1...5.a.', 'd2'),
  drums: drums({
    softKick: 'x...x...',
    snare: '..o...o.|..o...oo',
    highBlock: 'x..x..x.|x..x.xx.',
    lowBlock: '..x...x.',
    shaker: 'xoxoxoxo',
  }),
}

/**
 * Goes with the tune in sections 1 and 3, one chord to a bar. Bar 7 of the tune, a5 g5 e5 c#5 e5
 * g5, is made only of notes of A7, so another chord there would clash with it.
 */
const CHORDS = 'D | G | D | A7 | D | G | A7 | D'
/** Three pecks, and up goes the head. */
const pecks =
  line(`d5:8' d5' d5' a5! f#5:4 d5 | g5:8' g5' g5' b5! g5:4 d5 | f#5:8 a5 f#5 d5 e5:4 f#5 | e5:4. c#5:8 a4:2 |
  d5:8' d5' d5' a5! f#5:4 d5 | b5:8' b5' b5' d6! b5:4 g5 | a5:8 g5 e5 c#5 e5:4 g5 | f#5:4 a5' d5' r`)

/** A hen looks after her farm in the morning sun. In D. */
export const henBase: Score = {
  tempo: 114,
  swing: 0.58,
  players: {
    oboe: { instrument: 'oboe', volume: 84, pan: -0.15, room: 0.4, sings: true },
    fiddle: { instrument: 'fiddle', volume: 74, pan: 0.25, room: 0.4, sings: true },
    harmonica: { instrument: 'harmonica', volume: 66, pan: 0.1, room: 0.4 },
    bassoon: { instrument: 'bassoon', volume: 70, pan: -0.35, room: 0.35 },
    guitar: { instrument: 'steelGuitar', volume: 66, pan: 0.45, room: 0.25, touch: 0.5 },
    banjo: { instrument: 'banjo', volume: 56, pan: -0.45, room: 0.25 },
    bass: { instrument: 'doubleBass', volume: 106, room: 0.12, touch: 0.75 },
    drums: { kit: 'brush', volume: 84, room: 0.25 },
  },
  sections: [
    { chords: CHORDS, play: { ...yard, oboe: pecks } },
    {
      chords: 'G | D | A7 | D | G | D | E7 | A7',
      level: 0.98,
      play: {
        ...yard,
        harmonica: `b4:4. d5:8 g5:4 d5 | f#5:2 d5 | e5:4. c#5:8 a4:4 c#5 | d5:2 r |
          b4:4 d5:8 g5 b5:4 g5 | a5:4. f#5:8 d5:2 | e5:8 g#5 b5 g#5 e5:4 b4 | c#5:4 e5 a5 r`,
        bassoon: 'g3:2 b3 | f#3:2 a3 | e3:2 c#3 | d3:2 a3 | g3:2 b3 | a3:2 f#3 | g#3:2 b3 | a3:4 e3 a2 r',
      },
    },
    { chords: CHORDS, level: 1.03, play: { ...yard, oboe: pecks, fiddle: below(pecks, 2) } },
    {
      chords: 'Bm | G | D | A7 | Bm | G | A7 | D',
      level: 1,
      play: {
        ...yard,
        fiddle: `f#5:4. b5:8 d6:4 b5 | b5:4. g5:8 d5:2 | a5:8 f#5 d5 f#5 a5:4 d6 | c#6:2 a5 |
          d6:4. b5:8 f#5:4 b5 | g5:8 b5 d6 b5 g5:2 | a5:8 b5 c#6 a5 e5:4 g5 | f#5:4 a5' d5' r`,
        oboe: `r:1 | r:2 g5:8' g5' g5' b5! | r:1 | r:2 e5:8' e5' e5' a5! | r:1 | r:2 g5:8' g5' g5' b5! | r:1 | r:2 d5:8' d5' a5:4!`,
      },
    },
  ],
}
