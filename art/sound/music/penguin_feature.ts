/*
 * Builds a score of four eight-bar sections over the running cellos, bass and drums in engine. The
 * long tune in flight belongs to the horns first, then to the violins, and in the last section to
 * violins, flute and horns at three heights. The third section drops it for a flute melody on its
 * own chords, and the bells rest there as well.
 */
import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The cellos fill all eight eighths of the bar, so the pulse goes on beneath the half notes of the
 * tune. The kick holds beats 1 and 3 and the tambourine 2 and 4.
 */
const engine = {
  cellos: arpeggio('11211121', 'c3', 3),
  bass: bass('1...1.5.|1...1.51', 'c1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..o.X..o|..o.X.oo',
    tambourine: '..x...x.',
    shaker: 'xoxoxoxo',
  }),
}

/**
 * Here it is stored at violin height; the horns take it through shifted() by -12 and the flute by
 * 12, so one edit changes all of them.
 */
const flight = line(`c5:2 e5:4 g5 | g5:4. f5:8 d5:2 | e5:2 a5:4 g5 | f5:4. e5:8 c5:2 |
  c5:2 e5:4 c6 | b5:4. a5:8 g5:2 | a5:4 g5 f5 d5 | g5:2. r:4`)
/**
 * Bar seven splits into F and Dm, and the tune follows with a5 g5 and then f5 d5, the last two
 * both notes of Dm.
 */
const CHORDS = 'C | G | Am | F | C | G | F Dm | G'

/** Sun on the propeller. */
const SPARKS = arpeggio('5.3.5.1.|5.3.1.5.', 'c6')

/** Over the clouds at last: strings and horns on the wind. In C. */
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
      play: { ...engine, horns: shifted(flight, -12), harp: arpeggio('1.2.3.4.5.4.3.2.', 'c4'), bells: SPARKS },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...engine,
        violins: flight,
        horns: 'e4:2 c4 | d4:2 b3 | e4:2 c4 | c4:2 a3 | e4:2 g4 | d4:2 b3 | c4:2 d4 | d4:2. r:4',
        harp: arpeggio('12345432', 'c4'),
        bells: SPARKS,
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | C | C7',
      level: 1.04,
      play: {
        ...engine,
        flute: `a5:8 g5 a5 c6 a5:4 f5 | b5:8 a5 b5 d6 b5:4 g5 | g5:8 f#5 g5 b5 g5:4 e5 | e5:8 d5 e5 a5 c6:2 |
          a5:8 g5 a5 c6 f6:4 c6 | d6:8 c6 b5 a5 g5:4 b5 | c6:4. b5:8 g5:4 e5 | g5:2 bb5`,
        horns: 'c4:2. f4:4 | d4:2. g4:4 | b3:2. e4:4 | c4:2 e4 | c4:2. f4:4 | d4:2. g4:4 | e4:2 g4 | e4:2. r:4',
        pad: comp('x-------', 'c4', 3),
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
        harp: arpeggio('12345432', 'c4'),
        bells: SPARKS,
        pad: comp('x-------', 'c4', 3),
      },
    },
  ],
}
