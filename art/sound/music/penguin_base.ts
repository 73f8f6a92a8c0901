/*
 * Builds a swung score of four eight-bar sections with the rhythm parts of band under each. The
 * whistle has the tune first, then the clarinet with the trumpet below it, and at the end the
 * whistle again with the clarinet below. The third section leaves the tune for a clarinet melody
 * on its own chords.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The bass moves on beats 1 and 3 and the piano answers on 2 and 4, the third and seventh of eight
 * marks.
 */
const band = {
  banjo: comp('..x...x.|..x..xx.', 'f3', 3),
  piano: comp('..X...X.', 'a3', 4),
  bass: bass('1---5---|1---5-a-', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    snare: '..o...o.|..o..oo.',
    pedalHat: '..x...x.',
    ride: 'x..ox..o',
  }),
}

/**
 * Bar seven spells its two chords: g5 bb5 d6 over Gm7, then c6 bb5 g5 e5 over C7. The last two
 * eighths, c5 e5, are a pickup that leads into f5.
 */
const tune = line(`c5:8 f5 a5:4 g5:8 f5 a5:4 | f#5:8 a5 d6:4 c6:2 | bb5:8 a5 g5:4 d5:8 f5 g5:4 | e5:4. g5:8 c6:2 |
  a5:8 a5 a5:4 c6:8 a5 f5:4 | f#5:8 a5 c6:4 a5 f#5 | g5:8 bb5 d6:4 c6:8 bb5 g5 e5 | f5:2 r:4 c5:8 e5`)
/**
 * Three sections use this for the tune or its lower voice.
 */
const CHORDS = 'F | D7 | Gm7 | C7 | F | D7 | Gm7 C7 | F'

/** A summer's day at the airfield, and a band beside the hangar: whistle, clarinet and banjo, swung. In F. */
export const penguinBase: Score = {
  tempo: 136,
  swing: 0.62,
  players: {
    whistle: { instrument: 'whistle', volume: 82, pan: 0.15, room: 0.45 },
    clarinet: { instrument: 'clarinet', volume: 100, pan: -0.2, room: 0.4, sings: true },
    trumpet: { instrument: 'mutedTrumpet', volume: 84, pan: 0.25, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 62, pan: 0.4, room: 0.5 },
    banjo: { instrument: 'banjo', volume: 78, pan: 0.45, room: 0.25 },
    piano: { instrument: 'piano', volume: 62, pan: -0.4, room: 0.3 },
    bass: { instrument: 'tuba', volume: 88, room: 0.3, touch: 0.6 },
    drums: { kit: 'brush', volume: 108, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...band, whistle: tune } },
    { chords: CHORDS, level: 1.03, play: { ...band, clarinet: tune, trumpet: at(0.7, below(tune, 5)) } },
    {
      chords: 'Bb | Bbm | F | D7 | G7 | G7 | C7 | C7',
      level: 1.04,
      play: {
        ...band,
        clarinet: `d5:4. f5:8 bb5:4 a5 | c#5:4. f5:8 bb5:4 g#5 | a5:4 c6:8 a5 f5:4 a5 | c6:4 a5:8 f#5 d5:2 |
          b4:8 d5 f5:4 g5:8 f5 d5:4 | b5:4. a5:8 g5:2 | g5:8 a5 bb5 c6 bb5:4 g5 | e5:4 g5 c6:2`,
        bells: arpeggio('....1.3.', 'f5'),
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...band,
        whistle: tune,
        clarinet: at(0.85, below(tune, 5)),
        trumpet:
          'r:2 c5:4! c5 | r:2 c5:4! a4 | r:2 bb4:4! d5 | r:2 g4:4! c5 | r:2 c5:4! f5 | r:2 f#5:4! d5 | d5:4 r c5 r | a4:2! r',
      },
    },
  ],
}
