/*
 * Forms a swung score in which one melody frames a contrasting middle section. The harmonica plays
 * it first, with bassoon replies at the ends of some bars; the ocarina then leads over chords of
 * its own. On its return the fiddle has the melody an octave lower, and harmonica and celesta
 * supply the replies in the even bars.
 */
import { arpeggio, at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The guiro pattern is four bars long, with hits in the first and third and none in the second and
 * fourth, so it completes two passes in an eight-bar section. Its empty bars hold that spacing and
 * cannot be trimmed without making it repeat sooner.
 */
const porch = {
  banjo: arpeggio('1.3.5.3.|1.5.3.6.', 'd4'),
  bass: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    rim: '..o...o.|..o...oo',
    guiro: '......x.|........|....x.x.|........',
    lowBlock: '...x....|.....x..',
    shaker: 'x.o.x.o.',
  }),
}

/**
 * Stays plain text because it is used in two ways: directly for the harmonica, and through
 * `line(tale, -12)` for the fiddle, where d5 becomes d4. Bars six and eight rest on beat four,
 * exactly where the bassoon comes in during the first section; filling those rests would cover its
 * reply.
 */
const tale = `r:8 d5 f5 e5 d5:4 a4 | r:8 f5 a5 g5 f5:4 d5 | g5:8 f5 d5 bb4 d5:4. r:8 | a4:8 c5 d5 f5 d5:2 |
  r:8 bb4 d5 f5 g5:4 f5 | e5:8 g5 e5 c#5 a4:4 r | d5:8 e5 f5 a5 g5 f5 d5:4 | c#5:8 e5 g5 e5 a5:4 r`
/**
 * Shared by the first and third sections so that the melody meets the same harmony both times. Its
 * eight bars match `tale` one for one: the c#5 in bars six and eight relies on A7 standing there.
 */
const CHORDS = 'Dm | Dm | Gm | Dm | Bb | A7 | Dm | A7'

/** Evening on a porch in the swamp: banjo and harmonica tell tales of a magician, and frogs answer. D minor, swung. */
export const swampBase: Score = {
  tempo: 100,
  swing: 0.62,
  players: {
    harmonica: { instrument: 'harmonica', volume: 74, pan: -0.15, room: 0.4, sings: true },
    ocarina: { instrument: 'ocarina', volume: 78, pan: 0.25, room: 0.55, sings: true },
    fiddle: { instrument: 'fiddle', volume: 84, pan: 0.3, room: 0.45 },
    banjo: { instrument: 'banjo', volume: 76, pan: -0.4, room: 0.25 },
    bassoon: { instrument: 'bassoon', volume: 92, pan: 0.4, room: 0.4, touch: 0.6 },
    celesta: { instrument: 'celesta', volume: 72, pan: 0.45, room: 0.6 },
    pad: { instrument: 'slowStrings', volume: 32, room: 0.65 },
    bass: { instrument: 'doubleBass', volume: 98, room: 0.15, touch: 0.8 },
    drums: { kit: 'brush', volume: 92, room: 0.3 },
  },
  sections: [
    {
      chords: CHORDS,
      play: {
        ...porch,
        harmonica: tale,
        bassoon: 'r:1 | r:1 | r:1 | r:2 r:4 d3:8 a2 | r:1 | r:2 r:4 e3:8 a2 | r:1 | r:2 r:4 a2:8 a2',
        pad: at(0.9, comp('x-------', 'a3', 3)),
      },
    },
    {
      chords: 'F | C | Gm | Dm | Bb | F | Gm | A7',
      level: 1.03,
      play: {
        ...porch,
        ocarina: `a5:4. g5:8 f5:4 c5 | g5:4. f5:8 e5:4 c5 | bb5:4 a5:8 g5 d5:2 | a5:4 g5:8 f5 d5:2 |
          f5:8 g5 f5 d5 bb4:4 d5 | c5:8 f5 a5 c6 a5:2 | bb5:8 a5 g5 f5 d5:4 g5 | a5:4. g5:8 e5:4 c#5`,
        celesta: arpeggio('..5...6.|..6...5.', 'd5'),
        pad: comp('x-------', 'a3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...porch,
        fiddle: line(tale, -12),
        harmonica: 'r:1 | r:2 r:4 a5:8 f5 | r:1 | r:2 a5:4 f5 | r:1 | r:2 r:4 c#6:8 a5 | r:1 | r:2 r:4 e5',
        celesta:
          'r:1 | r:2 r:4 a6:16 f6 d6 a5 | r:1 | r:2 r:4 d7:16 a6 f6 d6 | r:1 | r:2 r:4 g6:16 e6 c#6 a5 | r:1 | r:2 r:4 e6',
        pad: comp('x-------', 'a3', 3),
      },
    },
  ],
}
