import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/** The door to the street opens: harp and flute bring the street's tune for the first time, the orchestra joins. In D. */
export const login: Score = {
  tempo: 100,
  players: {
    flute: { instrument: 'flute', volume: 109, pan: -0.2, room: 0.5, sings: true },
    violins: { instrument: 'strings', volume: 118, pan: -0.3, room: 0.55, sings: true },
    horn: { instrument: 'horn', volume: 74, pan: 0.3, room: 0.6, sings: true },
    cello: { instrument: 'cello', volume: 70, pan: 0.4, room: 0.45, sings: true },
    pad: { instrument: 'slowStrings', volume: 40, pan: 0.1, room: 0.6 },
    harp: { instrument: 'harp', volume: 71, pan: 0.35, room: 0.45 },
    celesta: { instrument: 'celesta', volume: 78, pan: -0.5, room: 0.6 },
    bass: { instrument: 'pizzicato', volume: 69, room: 0.3 },
    low: { instrument: 'doubleBass', volume: 85, room: 0.2 },
    drums: { kit: 'room', volume: 97, room: 0.5 },
  },
  sections: [
    {
      chords: 'Dadd9 | G/D | Dadd9 | A7sus4',
      level: 0.88,
      play: {
        harp: arpeggio('1.2.3.4.5.4.3.2.', 'd4'),
        celesta: 'r:1 | r:4 d6:8 g6 b6:2 | r:1 | r:4 e6:8 a6 d7:4 a6',
        pad: comp('x-------', 'a3', 3),
        low: bass('1-------', 'd1'),
      },
    },
    {
      chords: 'D | Bm7 | G | A7 | F#m7 | Bm7 | Em7 A7 | D',
      play: {
        flute: `r:8 a4 d5 f#5 e5:4 d5 | f#5:4. e5:8 d5:2 | r:8 b4 d5 g5 b5:4 a5 | e5:4. c#5:8 a4:2 |
          r:8 c#5 f#5 a5 b5:4 a5 | f#5:4. d5:8 b4:4 d5 | g5:8 f#5 e5 b4 c#5:4 e5 | d5:2. r:4`,
        cello: 'd3:2 f#3 | f#3:2 a3 | b3:2 g3 | a3:2 g3 | f#3:2 a3 | d4:2 b3 | b3:2 a3 | f#3:2 a3',
        harp: arpeggio('1.3.5.3.2.3.5.3.', 'd4'),
        bass: bass('1...5...', 'd2'),
        pad: comp('x-------', 'a3', 3),
        drums: drums({ triangle: 'x.......|........', shaker: 'o.o.o.o.' }),
      },
    },
    {
      chords: 'G | A/G | F#m7 | Bm7 | Em7 | A7 | D D7/C | G A',
      level: 1.08,
      play: {
        violins: `b5:4. a5:8 g5:4 d5 | c#6:4. b5:8 a5:4 e5 | a5:4. f#5:8 c#5:4 f#5 | b5:2 f#5:4 d5 |
          g5:4. f#5:8 e5:4 g5 | a5:4. g5:8 e5:4 c#5 | f#5:4. a5:8 d6:4 c6 | b5:4 d6 c#6 a5`,
        horn: 'd4:2 b3 | e4:2 c#4 | c#4:2 e4 | d4:2 f#4 | e4:2 b3 | c#4:2 g4 | f#4:2 a4 | g4:2 e4',
        cello: 'g3:2 b3 | g3:2 a3 | a3:2 f#3 | f#3:2 a3 | b3:2 g3 | a3:2 e3 | a3:2 c4 | b3:2 a3',
        flute: at(0.8, arpeggio('....5.3.', 'd5')),
        celesta: arpeggio('1.3.5.7.|........', 'd5'),
        harp: arpeggio('1.3.5.3.2.3.5.3.', 'd4'),
        bass: bass('1..15.1.', 'd2'),
        low: bass('1-------', 'd1'),
        pad: comp('x-------', 'd4', 3),
        drums: drums({
          triangle: 'x.......',
          shaker: 'x.o.x.o.',
          tambourine: '....x...',
          crash: 'o.......|........|........|........',
        }),
      },
    },
    {
      chords: 'D | Bm7 | Em7 A7 | D A7sus4',
      level: 0.96,
      play: {
        flute: 'r:8 a5 d6 f#6 e6:4 d6 | f#5:4. a5:8 d6:4 b5 | g5:8 f#5 e5 b4 c#5:4 e5 | d5:2. r:4',
        violins: at(0.8, comp('x-------', 'd5', 2)),
        cello: 'f#3:2 a3 | d4:2 b3 | b3:2 a3 | f#3:2 e3',
        harp: arpeggio('1.3.5.3.2.3.5.3.', 'd4'),
        bass: bass('1...5...', 'd2'),
        pad: comp('x-------', 'a3', 3),
        celesta: 'r:1 | r:1 | r:1 | r:8 d6 f#6 a6 d7:4 e7',
      },
    },
  ],
}
