/*
 * Builds a score of four eight-bar sections over one shared accompaniment, ball. The tune in hymn
 * sounds in the first, third and fourth sections, and there the second trumpet always takes its
 * part from the same hymn through below(), so an edit to the tune reaches both players. The second
 * section has its own chords and hands the melody to the horn, which goes back to chord strokes
 * afterwards.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Tuba and timpani both go through bass(), which takes digits instead of pitches, so one pattern
 * serves sections with different chords. The drum patterns are one, two or four bars long, and
 * each length divides eight, so none is cut short at the end of a section.
 */
const ball = {
  strings: comp('x.x.x.x.|x.x.xxx.', 'b3', 3),
  tuba: bass('1...5...|1.1.5.6a', 'e1'),
  timpani: bass('1.....1.|1...1111', 'e2'),
  drums: drums({
    kick: 'x...x...|x..xx...',
    snare: '..x..ox.|..x.ooxx',
    tambourine: 'xoxoxoxo',
    crash: 'x.......|........|........|........',
  }),
}

/**
 * It ends on D, the dominant of G, which pulls back to the G it starts with.
 */
const CHORDS = 'G | D | Em | C | G | D | C | D'
/**
 * The closing a5 is the fifth of the last D chord, so the tune ends open and not at rest on G.
 */
const hymn = line(`d6:4 b5:8 d6 g5:4 b5 | a5:4. f#5:8 d5:4 a5 | b5:4 g5:8 b5 e6:4 d6 | c6:4. b5:8 a5:4 g5 |
  d6:4 b5:8 d6 g5:4 b5 | a5:8 b5 a5 f#5 d5:4 f#5 | e5:8 g5 c6 e6 d6 c6 b5 a5 | d6:4! c6:8 b5 a5:4! r`)

/** Evening at the palace: all windows are lit, and the guard changes to full brass. In G major. */
export const palaceFeature: Score = {
  tempo: 138,
  players: {
    trumpet: { instrument: 'trumpet', volume: 92, pan: 0.15, room: 0.4 },
    second: { instrument: 'trumpet', volume: 72, pan: -0.2, room: 0.4 },
    horn: { instrument: 'horn', volume: 76, pan: -0.4, room: 0.5 },
    piccolo: { instrument: 'piccolo', volume: 58, pan: 0.35, room: 0.4 },
    glockenspiel: { instrument: 'glockenspiel', volume: 58, pan: 0.45, room: 0.4 },
    strings: { instrument: 'strings', volume: 66, pan: -0.15, room: 0.4, touch: 0.6 },
    choir: { instrument: 'choir', volume: 54, room: 0.6 },
    tuba: { instrument: 'tuba', volume: 96, room: 0.2, touch: 0.7 },
    timpani: { instrument: 'timpani', volume: 74, room: 0.4 },
    drums: { kit: 'orchestra', volume: 74, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...ball, trumpet: hymn, second: below(hymn, 7) } },
    {
      chords: 'Em | Bm | C | G | Am | Em | C | D',
      level: 1,
      play: {
        ...ball,
        horn: `e4:4 g4:8 b4 e5:4 d5 | d5:4. b4:8 f#4:2 | e4:8 g4 c5 e5 d5:4 c5 | b4:2. r:4 |
          a4:4 c5:8 e5 e5:4 c5 | b4:4. g4:8 e4:2 | g4:8 c5 e5 c5 g4:4 c5 | d5:4 c5:8 b4 a4:4 r`,
        piccolo: arpeggio('5.3.5.8.', 'e5'),
        choir: comp('x-------', 'b3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...ball,
        trumpet: hymn,
        second: below(hymn, 7),
        piccolo: shifted(hymn, 12),
        horn: comp('x---x---', 'b3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: {
        ...ball,
        trumpet: hymn,
        second: below(hymn, 7),
        glockenspiel: arpeggio('1.3.5.3.', 'g5'),
        choir: comp('x-------', 'b3', 3),
        horn: comp('x-x.x-x.', 'b3', 3),
      },
    },
  ],
}
