/*
 * Sets a 28-bar score with sections of eight, eight, four and eight bars. The fiddle tune frames
 * it; harmonica and then piano lead in the middle, and at the return a second fiddle plays a part
 * derived from the tune by below. An edit to the tune therefore reaches both fiddles.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Bass and soft kick fall on beats 1 and 3, the guitar on 2 and 4, and that alternation carries
 * the piece. The two-bar patterns also fit the four-bar piano section.
 */
const porch = {
  guitar: comp('..x...x.', 'b3', 3),
  bass: bass('1...5...|1...5.3.', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    snare: '..o...o.|..o..ooo',
    highBlock: 'x..x..x.|x.x.x...',
    jingleBell: 'o...o...',
  }),
}

/**
 * Used wherever song is played. Bar 7 of the tune runs through c6, a5, f#5 and d5, the notes of
 * the D7 found here.
 */
const CHORDS = 'G | G | C | G | G | Em | D7 | G'
/**
 * The marks after a length take no time: bar 8 is a quarter, two eighths, a quarter and a quarter
 * rest, still eight eighths.
 */
const song = line(`g5:8 a5 b5 d6 b5 a5 g5:4 | b5:8 a5 g5 e5 d5:4 r | e5:8 g5 c6 g5 e6 c6 g5:4 | d6:8 b5 g5 b5 d5:4 r |
  g5:8 a5 b5 d6 b5 a5 g5:4 | e5:8 g5 b5 g5 e6:4 d6:8 b5 | c6:8 a5 f#5 a5 d5 e5 f#5 a5 | g5:4' b5:8 a5 g5:4! r`)

/** High noon on the main street: a fiddle, a banjo, and a piano that nobody has tuned since spring. In G major. */
export const mustangBase: Score = {
  tempo: 118,
  swing: 0.56,
  players: {
    fiddle: { instrument: 'fiddle', volume: 84, pan: -0.2, room: 0.35 },
    second: { instrument: 'fiddle', volume: 62, pan: 0.1, room: 0.35 },
    harmonica: { instrument: 'harmonica', volume: 78, pan: 0.2, room: 0.45, sings: true },
    piano: { instrument: 'honkyTonk', volume: 66, pan: 0.35, room: 0.3 },
    banjo: { instrument: 'banjo', volume: 74, pan: -0.45, room: 0.2 },
    guitar: { instrument: 'steelGuitar', volume: 66, pan: 0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 110, room: 0.12, touch: 0.75 },
    drums: { kit: 'brush', volume: 84, room: 0.25 },
  },
  sections: [
    { chords: CHORDS, play: { ...porch, fiddle: song, banjo: arpeggio('13512351', 'g4') } },
    {
      chords: 'Em | C | G | D | Em | C | D7 | D7',
      level: 0.96,
      play: {
        ...porch,
        harmonica: `b5:4. a5:8 g5:2 | e5:4. g5:8 c6:2 | b5:4. a5:8 g5:4 d5 | a5:1 |
          b5:4. d6:8 e6:2 | c6:4. b5:8 g5:2 | a5:4 c6 f#5 a5 | d6:2 c6:4 a5`,
        piano: comp('..x...x.|..x..xx.', 'd4', 3),
        banjo: arpeggio('1.3.5.3.', 'g4'),
      },
    },
    {
      chords: 'G | C | D7 | G',
      play: {
        ...porch,
        piano: `b5:8 d6 g5 b5 d6 g6 d6 b5 | c6:8 e6 g5 c6 e6 g6 e6 c6 | a5:8 c6 f#5 a5 d6 c6 a5 f#5 | g5:8 b5 d6 b5 g5:4! r`,
        banjo: arpeggio('13531353', 'g4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...porch,
        fiddle: song,
        second: below(song, 7),
        piano: comp('..x..x..|..x..xx.', 'd4', 3),
        banjo: arpeggio('13512351', 'g4'),
      },
    },
  ],
}
