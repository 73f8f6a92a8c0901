/*
 * Forms a quiet 16-bar score of two sections. The bells carry a written melody over a choir
 * wrapped in at(0.8); then the flute takes over, the bells fall back to an arpeggio and the choir
 * plays unwrapped. No melody is used twice, so the parts are written in place.
 */
import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * All patterns last one bar and would fit a section of any length. The harp spells sixteen steps
 * but fills every second one, which gives eight notes to the bar.
 */
const night = {
  harp: arpeggio('1.3.5.6.5.3.5.3.', 'a3'),
  bass: bass('1-------', 'e1'),
  drums: drums({ lowTom: 'x.o.....', triangle: '....x...', shaker: '..o...o.' }),
}

/** Five lanterns sway in the dark and wait for somebody to decide. */
export const mapleChoice: Score = {
  tempo: 82,
  players: {
    bells: { instrument: 'kalimba', volume: 127, pan: -0.2, room: 0.6 },
    flute: { instrument: 'shakuhachi', volume: 92, pan: 0.2, room: 0.7, sings: true },
    harp: { instrument: 'harp', volume: 72, pan: 0.35, room: 0.55 },
    choir: { instrument: 'choir', volume: 46, room: 0.75 },
    bass: { instrument: 'doubleBass', volume: 66, room: 0.5 },
    drums: { kit: 'room', volume: 80, room: 0.6 },
  },
  sections: [
    {
      chords: 'Am | F | C | G | Am | F | G | Am',
      play: {
        ...night,
        bells: `e5:8 a5 c6 a5 e5:4 a5 | f5:8 a5 c6 d6 c6:4 a5 | e5:8 g5 c6 e6 d6:4 c6 | d6:8 b5 g5 b5 d6:4 r |
          e6:8 c6 a5 c6 e6:4 a5 | f5:8 a5 c6 a5 d6:4 c6 | b5:8 d6 g6 d6 b5:4 g5 | a5:2. r:4`,
        choir: at(0.8, comp('x-------', 'e4', 3)),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | Am | G',
      level: 1.04,
      play: {
        ...night,
        flute: `a4:4. c5:8 f5:4 c5 | d5:2 g5:4 d5 | e5:4. d5:8 b4:4 g4 | a4:2. r:4 | c5:4. d5:8 f5:4 a5 | g5:4. d5:8 b4:2 | c5:4 e5 a5 e5 | d5:2. r:4`,
        bells: arpeggio('..3.5.6.', 'a4'),
        choir: comp('x-------', 'e4', 3),
      },
    },
  ],
}
