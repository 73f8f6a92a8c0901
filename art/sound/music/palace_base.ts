import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

const parade = {
  pizzicato: comp('..x...x.|..x.x.x.', 'a3', 3),
  tuba: bass('1...5...|1...5.a.', 'f1'),
  drums: drums({
    kick: 'x...x...',
    snare: 'o.xoo.xo|o.xoo.xx',
    tambourine: '..x...x.',
  }),
}

const CHORDS = 'D | G | A7 | D | D | G | A7 | D'
const march = line(`a5:8 r d6 a5 f#5:4 a5 | b5:8 r g5 b5 d6:4 b5 | c#6:8 r a5 c#6 e6:4 c#6:8 a5 | d6:4 a5 f#5:4 r |
  a5:8 r d6 a5 f#5:4 d6 | b5:8 c#6 d6 b5 g5:4 b5 | a5:8 b5 c#6 e6 c#6 a5 b5 c#6 | d6:4! a5:8 a5 d6:4! r`)

/** The puppies march across the courtyard, very upright, and the fifes are a little proud of it. In D major. */
export const palaceBase: Score = {
  tempo: 116,
  players: {
    piccolo: { instrument: 'piccolo', volume: 62, pan: 0.25, room: 0.4 },
    flute: { instrument: 'flute', volume: 78, pan: 0.1, room: 0.4 },
    clarinet: { instrument: 'clarinet', volume: 78, pan: -0.25, room: 0.35 },
    horn: { instrument: 'horn', volume: 64, pan: -0.4, room: 0.5 },
    trumpet: { instrument: 'trumpet', volume: 70, pan: 0.35, room: 0.45 },
    glockenspiel: { instrument: 'glockenspiel', volume: 54, pan: 0.45, room: 0.4 },
    pizzicato: { instrument: 'pizzicato', volume: 82, pan: -0.1, room: 0.35 },
    tuba: { instrument: 'tuba', volume: 94, room: 0.2, touch: 0.6 },
    drums: { kit: 'orchestra', volume: 66, room: 0.35 },
  },
  sections: [
    { chords: CHORDS, play: { ...parade, flute: march, clarinet: below(march, 2) } },
    {
      chords: 'Bm | F#m | G | D | Em | A7 | D | A7',
      level: 0.96,
      play: {
        ...parade,
        clarinet: `f#5:4. d5:8 b4:4 d5 | c#5:4. a4:8 f#4:2 | b4:8 d5 g5 d5 b4:4 d5 | a4:2. r:4 |
          g5:4. e5:8 b4:4 e5 | c#5:8 e5 a5 g5 e5:4 c#5 | d5:8 f#5 a5 f#5 d5:4 f#5 | e5:4 c#5 a4 r`,
        horn: comp('x-------', 'a3', 2),
        glockenspiel: arpeggio('1...5...', 'd5'),
      },
    },
    {
      chords: 'G | D | A7 | D',
      level: 0.98,
      play: {
        ...parade,
        trumpet: `d5:8 d5:16 d5 g5:4 b5 g5 | a5:4 f#5 d5:2 | e5:8 e5:16 e5 a5:4 c#6 a5 | d6:2 a5:4 r`,
        horn: comp('x-x.x-..', 'a3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...parade,
        piccolo: march,
        flute: at(0.85, below(march, 2)),
        clarinet: below(march, 2),
        horn: comp('x---x---', 'a3', 3),
        glockenspiel: arpeggio('1.3.5.3.', 'd5'),
      },
    },
  ],
}
