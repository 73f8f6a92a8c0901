import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

const engine = {
  cellos: arpeggio('11211121', 'd3', 3),
  bass: bass('1...1.5.|1...1.51', 'd1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..o.X..o|..o.X.oo',
    tambourine: '..x...x.',
    shaker: 'xoxoxoxo',
  }),
}

const flight = line(`d5:2 f#5:4 a5 | a5:4. g5:8 e5:2 | f#5:2 b5:4 a5 | g5:4. f#5:8 d5:2 |
  d5:2 f#5:4 d6 | c#6:4. b5:8 a5:2 | b5:4 a5 g5 e5 | a5:2. r:4`)
const CHORDS = 'D | A | Bm | G | D | A | G Em | A'

/** Sun on the propeller. */
const SPARKS = arpeggio('5.3.5.1.|5.3.1.5.', 'd6')

/** Over the clouds at last: strings and horns on the wind. In D. */
export const penguinFeature: Score = {
  tempo: 150,
  players: {
    violins: { instrument: 'strings', volume: 84, pan: -0.2, room: 0.55, sings: true },
    horns: { instrument: 'horn', volume: 96, pan: 0.25, room: 0.55, sings: true },
    flute: { instrument: 'flute', volume: 84, pan: 0.1, room: 0.5 },
    harp: { instrument: 'harp', volume: 74, pan: 0.45, room: 0.5 },
    bells: { instrument: 'glockenspiel', volume: 58, pan: 0.3, room: 0.5 },
    cellos: { instrument: 'cello', volume: 62, pan: -0.4, room: 0.35, touch: 0.5 },
    pad: { instrument: 'slowStrings', volume: 44, room: 0.6 },
    bass: { instrument: 'doubleBass', volume: 92, room: 0.25, touch: 0.7 },
    drums: { kit: 'room', volume: 74, room: 0.4 },
  },
  sections: [
    {
      chords: CHORDS,
      play: { ...engine, horns: shifted(flight, -12), harp: arpeggio('1.2.3.4.5.4.3.2.', 'd4'), bells: SPARKS },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...engine,
        violins: flight,
        horns: 'f#4:2 d4 | e4:2 c#4 | f#4:2 d4 | d4:2 b3 | f#4:2 a4 | e4:2 c#4 | d4:2 e4 | e4:2. r:4',
        harp: arpeggio('12345432', 'd4'),
        bells: SPARKS,
      },
    },
    {
      chords: 'G | A | F#m | Bm | G | A | D | D7',
      level: 1.04,
      play: {
        ...engine,
        flute: `b5:8 a5 b5 d6 b5:4 g5 | c#6:8 b5 c#6 e6 c#6:4 a5 | a5:8 g#5 a5 c#6 a5:4 f#5 | f#5:8 e5 f#5 b5 d6:2 |
          b5:8 a5 b5 d6 g6:4 d6 | e6:8 d6 c#6 b5 a5:4 c#6 | d6:4. c#6:8 a5:4 f#5 | a5:2 c6`,
        horns: 'd4:2. g4:4 | e4:2. a4:4 | c#4:2. f#4:4 | d4:2 f#4 | d4:2. g4:4 | e4:2. a4:4 | f#4:2 a4 | f#4:2. r:4',
        pad: comp('x-------', 'd4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.08,
      play: {
        ...engine,
        violins: flight,
        flute: at(0.8, shifted(flight, 12)),
        horns: shifted(flight, -12),
        harp: arpeggio('12345432', 'd4'),
        bells: SPARKS,
        pad: comp('x-------', 'd4', 3),
      },
    },
  ],
}
