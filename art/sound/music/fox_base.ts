/*
 * Builds one piece as a plain Score value: a table of players, then three sections of 8, 8 and 12
 * bars. A key under play names the player who takes that part, so a rename has to be made in both
 * places. One set of accompaniment parts runs under the whole piece, while the lead passes from
 * the clarinet to the violins and horn in the last section. Each written line has as many bars,
 * split by |, as the chord string of its section, so a change of length touches the chords and all
 * written lines together.
 */
import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Spread first in each section's play, so a later key of the same name would replace the shared
 * part; here none does. The patterns differ in length: the snare covers two bars, the triangle
 * four with a single stroke at the start. Sections of 8 and 12 bars hold both a whole number of
 * times, while 10 bars would cut the triangle's four short. The parts are built once at load, and
 * all three sections hold the same values.
 */
const stroll = {
  guitar: comp('..x...x.', 'c4', 3),
  bass: bass('1.5.|1.3a', 'e1'),
  drums: drums({
    ride: 'x.xox.xo',
    pedalHat: '..x...x.',
    softKick: 'x...o...',
    snare: '......o.|...o...o',
    highBlock: '...x....|........',
    triangle: 'x.......|........|........|........',
  }),
}

/**
 * A gentleman fox strolls to his observatory under a sky full of stars: he is the clarinet, the owl is the bassoon, the
 * stars are celesta and harp. A minor and C, a light swing.
 */
export const foxBase: Score = {
  tempo: 114,
  swing: 0.6,
  players: {
    clarinet: { instrument: 'clarinet', volume: 84, pan: -0.15, room: 0.4 },
    bassoon: { instrument: 'bassoon', volume: 100, pan: 0.3, room: 0.4 },
    celesta: { instrument: 'celesta', volume: 84, pan: 0.45, room: 0.6 },
    harp: { instrument: 'harp', volume: 53, pan: -0.5, room: 0.5 },
    violins: { instrument: 'strings', volume: 118, pan: -0.25, room: 0.55, sings: true },
    horn: { instrument: 'horn', volume: 66, pan: 0.35, room: 0.6, sings: true },
    pad: { instrument: 'slowStrings', volume: 37, room: 0.65 },
    guitar: { instrument: 'steelGuitar', volume: 74, pan: -0.4, room: 0.2, touch: 0.4 },
    bass: { instrument: 'doubleBass', volume: 105, room: 0.15, touch: 0.8 },
    drums: { kit: 'brush', volume: 100, room: 0.3 },
  },
  sections: [
    {
      chords: 'Am | Am | F | E7 | Am | C | F | E7',
      play: {
        ...stroll,
        clarinet: `a4:8 c5 e5 d#5 e5 c5 a4:4 | r:8 a4:16 b4 c5:8 e5 a5 e5 c5:4 | a4:8 c5 f5 e5 f5 c5 a4:4 | g#4:8 b4 d5 b4 e5:4 r |
          a4:8 c5 e5 d#5 e5 a5 e5:4 | g4:8 c5 e5 g5 e5 c5 g4:4 | a4:8 c5 f5 a5 g5 f5 c5:4 | b4:8 d5 e5 g#5 b5:4 r`,
        celesta: `r:1 | r:2 r:4 e7:16 c7 a6 e6 | r:1 | r:2 r:4 d7:16 b6 g#6 e6 | r:1 | r:2 r:4 g7:16 e7 c7 g6 | r:1 | r:2 r:4 e7:16 d7 b6 g#6`,
        pad: at(0.9, comp('x-------', 'a3', 3)),
      },
    },
    {
      chords: 'Am | Am | F | E7 | Am | C | Dm7 G | C',
      level: 1.04,
      play: {
        ...stroll,
        clarinet: `a4:8 c5 e5 d#5 e5 c5 a4:4 | r:8 a4:16 b4 c5:8 e5 a5 e5 c5:4 | a4:8 c5 f5 e5 f5 a5 c6:4 | b5:8 g#5 e5 d5 b4:4 r |
          a4:8 c5 e5 a5 g5 e5 c5:4 | g4:8 c5 e5 g5 c6 g5 e5:4 | f5:8 a5 c6 a5 b5 g5 d5 f5 | e5:4 g5 c6 r`,
        bassoon: `a3:4' e3' a3' r:8 g#3 | a3:4' c4' e4' r | f3:4' c4' a3' r:8 f3 | e3:4' b3' g#3' r |
          c4:8' b3' a3' g3' e3:4 r | e3:4' g3' c4' r | d3:8' f3' a3' c4' b3' a3' g3' f3' | e3:4 g3 c3 r`,
        celesta: `r:1 | r:1 | r:1 | r:2 r:4 e7:16 d7 b6 g#6 | r:1 | r:2 r:4 g7:16 e7 c7 g6 | r:1 | r:4 c7:16 g6 e6 c6 g6:4 r`,
        harp: arpeggio('1.3.5.3.', 'a3'),
        pad: comp('x-------', 'a3', 3),
      },
    },
    {
      chords: 'F | G | Em7 | Am | F | G | C | C7 | F | Fm6 | E7 | E7',
      level: 1.06,
      play: {
        ...stroll,
        violins: `c6:4. a5:8 f5:4 a5 | d6:4. b5:8 g5:2 | b5:4. d6:8 g6:4 e6 | c6:4. b5:8 a5:2 | a5:4. c6:8 f6:4 e6 | d6:4. e6:8 g6:4 d6 | e6:2. g5:4 | bb5:4 c6 e6 r |
          f6:4. e6:8 c6:4 a5 | d6:4. c6:8 ab5:2 | b5:4. d6:8 e6:4 b5 | g#5:4 b5 e6 r`,
        horn: `a4:2 c5 | b4:2 d5 | d5:2 b4 | c5:2 e4 | c5:2 a4 | b4:2 d5 | c5:2 g4 | g4:2 bb4 | a4:2 c5 | ab4:2 d5 | b4:2 g#4 | b4:4 d5 b4 r`,
        celesta: arpeggio('87654321|........', 'c5'),
        harp: arpeggio('1357531313575313|1357531387654321', 'c4'),
        bassoon: at(0.9, bass('1...5...', 'c3')),
        pad: comp('x-------', 'e4', 3),
      },
    },
  ],
}
