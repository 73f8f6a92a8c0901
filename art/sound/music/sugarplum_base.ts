/*
 * Arranges a waltz in three sections of sixteen bars, with `beats: 3` setting the bar that the
 * patterns and melodies are counted in. The celesta introduces the main melody, the violin leads a
 * middle section on other chords, and the melody then returns in flute and violin an octave apart.
 * The violin's last bar in the middle section is a full rest, so it pauses before taking the
 * melody over.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Each bar here has three steps, one for each beat: bass and soft kick take the first, plucked
 * strings and shaker the other two. Four or eight steps would no longer line up with the beats.
 * The bass needs two bars to go from degree 1 to degree 5.
 */
const waltz = {
  plucked: comp('.xx', 'a3', 3),
  bass: bass('1--|5--', 'e2'),
  drums: drums({ softKick: 'x..', triangle: '..o|...', shaker: '.oo' }),
}

/**
 * Sixteen bars of three beats, so a held bar is `:2.` and not a whole note. The first and third
 * sections repeat the same chord string for it; the c6 in bar ten belongs to the D7 there, and
 * altering either copy of the chords would leave that note unsupported.
 */
const snow =
  line(`f#5:4 a5 d6 | b5:2 a5:4 | g5:4 a5 c#6 | e6:2 a5:4 | g5:4 b5 c#6 | e6:4 c#6 a5 | f#5:4 a5 d6 | f#6:2. |
  f#6:4 e6 d6 | c6:2 a5:4 | b5:4 d6 g6 | b6:2 g6:4 | g6:4 e6 b5 | c#6:4 e6 a5 | d6:4 f#6 a6 | d6:2 r:4`)

/** Christmas Eve in the parlour: a music box begins, the strings take up its waltz, and snow falls. In D. */
export const sugarplumBase: Score = {
  tempo: 156,
  beats: 3,
  players: {
    celesta: { instrument: 'celesta', volume: 108, pan: 0.1, room: 0.5 },
    box: { instrument: 'musicBox', volume: 70, pan: 0.4, room: 0.5 },
    violin: { instrument: 'violin', volume: 70, pan: -0.25, room: 0.5, sings: true },
    flute: { instrument: 'flute', volume: 78, pan: 0.25, room: 0.5, sings: true },
    harp: { instrument: 'harp', volume: 84, pan: -0.45, room: 0.5 },
    strings: { instrument: 'slowStrings', volume: 48, room: 0.6 },
    plucked: { instrument: 'pizzicato', volume: 82, pan: 0.2, room: 0.4 },
    bass: { instrument: 'doubleBass', volume: 96, room: 0.3, touch: 0.7 },
    drums: { kit: 'orchestra', volume: 70, room: 0.4 },
  },
  sections: [
    {
      chords: 'D | D | A7 | A7 | A7 | A7 | D | D | D | D7 | G | G | Em | A7 | D | D',
      play: { ...waltz, celesta: snow, harp: arpeggio('1..|135', 'd4') },
    },
    {
      chords: 'G | G | D | D | Em | A7 | D | D7 | G | Gm | D | B7 | Em | A7 | D | D',
      level: 1.03,
      play: {
        ...waltz,
        violin: `b5:2 d6:4 | b5:2 g5:4 | a5:2 f#5:4 | d5:2. | g5:2 b5:4 | e5:4 g5 c#6 | d6:2 a5:4 | f#5:2. |
          b5:2 d6:4 | bb5:2 g5:4 | a5:2 d6:4 | f#6:2 d#6:4 | e6:2 b5:4 | a5:4 c#6 e6 | d6:2. | r:2.`,
        box: arpeggio('..5|.46', 'd5'),
        strings: comp('x--', 'd4', 3),
      },
    },
    {
      chords: 'D | D | A7 | A7 | A7 | A7 | D | D | D | D7 | G | G | Em | A7 | D | D',
      level: 1.05,
      play: {
        ...waltz,
        flute: snow,
        violin: shifted(snow, -12),
        celesta: arpeggio('135653|356875', 'd5'),
        strings: comp('x--', 'd4', 3),
        harp: arpeggio('1..', 'd3'),
      },
    },
  ],
}
