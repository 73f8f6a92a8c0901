import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/** Once upon a time: a story book opens, with oboe, harp and a wandering flute. In three-four time, in E minor and G. */
export const teaching: Score = {
  tempo: 112,
  beats: 3,
  players: {
    oboe: { instrument: 'oboe', volume: 74, pan: -0.2, room: 0.5, sings: true },
    flute: { instrument: 'flute', volume: 68, pan: 0.25, room: 0.55, sings: true },
    violins: { instrument: 'strings', volume: 84, pan: -0.3, room: 0.6, sings: true },
    cello: { instrument: 'cello', volume: 56, pan: 0.4, room: 0.5, sings: true },
    harp: { instrument: 'harp', volume: 53, pan: 0.3, room: 0.45 },
    musicBox: { instrument: 'musicBox', volume: 79, pan: -0.5, room: 0.6 },
    choir: { instrument: 'choir', volume: 33, room: 0.7 },
    bass: { instrument: 'doubleBass', volume: 56, room: 0.3 },
    drums: { kit: 'orchestra', volume: 118, room: 0.5 },
  },
  sections: [
    {
      chords: 'Em | Cmaj7 | Em | D',
      level: 0.85,
      play: { harp: arpeggio('123456', 'e3'), musicBox: 'b5:8 e6 g6:4 f#6 | e6:2. | b5:8 e6 g6:4 b6 | a6:2.' },
    },
    {
      chords: 'Em | D | C | G | Am | Em | F#m7b5 | B7',
      play: {
        oboe: 'b4:4 e5 g5 | f#5:4. e5:8 d5:4 | e5:4 g5 c6 | b5:2. | c6:4. b5:8 a5:4 | g5:4. f#5:8 e5:4 | a5:4 c6 f#5 | d#5:2.',
        cello: 'e3:2. | f#3:2. | g3:2. | b3:2. | c4:2 a3:4 | b3:2 g3:4 | a3:2 c4:4 | b3:2 a3:4',
        harp: arpeggio('123432', 'e3'),
        bass: bass('1--', 'e1'),
      },
    },
    {
      chords: 'Em | D | C | G | Am | B7 | Em | D7',
      level: 1.02,
      play: {
        violins:
          'b5:4 e6 g6 | f#6:4. e6:8 d6:4 | e6:4 g6 e6 | d6:2. | c6:4. d6:8 e6:4 | b5:4. a5:8 f#5:4 | e5:2. | f#5:2 a5:4',
        oboe: 'g5:2. | a5:2 f#5:4 | g5:2. | b4:4 d5 g5 | e5:2 c5:4 | f#5:2 d#5:4 | b4:2. | c5:2 d5:4',
        harp: arpeggio('135753', 'e3'),
        cello: at(0.9, bass('1--|3--', 'e2')),
        bass: bass('1.5', 'e1'),
        drums: drums({ triangle: 'x..|...', tambourine: '..o' }),
      },
    },
    {
      chords: 'G | D/F# | Em | Bm | C | G/B | Am7 | D7 | G | D/F# | Em | C | Am7 | F#m7b5 | B7 | B7',
      level: 1.06,
      play: {
        flute: `r:8 d5 g5 b5 a5:4 | a5:4. f#5:8 d5:4 | r:8 e5 g5 b5 e6:4 | d6:2 b5:4 | c6:4. b5:8 g5:4 | b5:4. a5:8 g5:4 | e5:4 g5 c6 | a5:2. |
          r:8 d5 g5 b5 d6:4 | d6:4. a5:8 f#5:4 | r:8 e5 g5 b5 e6:4 | g6:2 e6:4 | e6:4. d6:8 c6:4 | c6:4. b5:8 a5:4 | b5:4 a5 f#5 | d#5:2.`,
        violins: at(0.75, comp('x--', 'd4', 3)),
        choir: comp('x--', 'g3', 3),
        cello:
          'b3:2. | a3:2. | g3:2. | f#3:2. | e3:2 g3:4 | d4:2 b3:4 | c4:2. | c4:2 a3:4 | b3:2. | a3:2. | g3:2. | g3:2 e3:4 | a3:2. | a3:2. | f#3:2. | a3:2.',
        harp: arpeggio('135753', 'd3'),
        musicBox: arpeggio('..5.3.|......', 'd6'),
        bass: bass('1.5', 'e1'),
        drums: drums({ triangle: 'x..|...', tambourine: '..o' }),
      },
    },
  ],
}
