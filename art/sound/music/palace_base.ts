/*
 * Builds a march in four sections of 8, 8, 4 and 8 bars. Each section spreads the shared rhythm
 * parts of parade into its play map and adds the voices that change, and each key used there has
 * an entry in players that gives its sound. The tune in march opens on the flute, stays out of the
 * two middle sections, and returns on the piccolo over two voices derived from it with below().
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * With eight marks between bar lines a mark is an eighth note, so the kick falls on beats 1 and 3
 * and the tambourine on 2 and 4.
 */
const parade = {
  pizzicato: comp('..x...x.|..x.x.x.', 'g3', 3),
  tuba: bass('1...5...|1...5.a.', 'd#1'),
  drums: drums({
    kick: 'x...x...',
    snare: 'o.xoo.xo|o.xoo.xx',
    tambourine: '..x...x.',
  }),
}

/**
 * The first and last sections share these eight bars because both carry march, which is also eight
 * bars long.
 */
const CHORDS = 'C | F | G7 | C | C | F | G7 | C'
/**
 * A length holds until another is written: g5:8 r c6 g5 is four eighths and e5:4 g5 two quarters,
 * which fills a bar of four beats.
 */
const march = line(`g5:8 r c6 g5 e5:4 g5 | a5:8 r f5 a5 c6:4 a5 | b5:8 r g5 b5 d6:4 b5:8 g5 | c6:4 g5 e5:4 r |
  g5:8 r c6 g5 e5:4 c6 | a5:8 b5 c6 a5 f5:4 a5 | g5:8 a5 b5 d6 b5 g5 a5 b5 | c6:4! g5:8 g5 c6:4! r`)

/** The puppies march across the courtyard, very upright, and the fifes are a little proud of it. In C major. */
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
    { chords: CHORDS, play: { ...parade, flute: march, clarinet: below(march) } },
    {
      chords: 'Am | Em | F | C | Dm | G7 | C | G7',
      level: 0.96,
      play: {
        ...parade,
        clarinet: `e5:4. c5:8 a4:4 c5 | b4:4. g4:8 e4:2 | a4:8 c5 f5 c5 a4:4 c5 | g4:2. r:4 |
          f5:4. d5:8 a4:4 d5 | b4:8 d5 g5 f5 d5:4 b4 | c5:8 e5 g5 e5 c5:4 e5 | d5:4 b4 g4 r`,
        horn: comp('x-------', 'g3', 2),
        glockenspiel: arpeggio('1...5...', 'c5'),
      },
    },
    {
      chords: 'F | C | G7 | C',
      level: 0.98,
      play: {
        ...parade,
        trumpet: `c5:8 c5:16 c5 f5:4 a5 f5 | g5:4 e5 c5:2 | d5:8 d5:16 d5 g5:4 b5 g5 | c6:2 g5:4 r`,
        horn: comp('x-x.x-..', 'g3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...parade,
        piccolo: march,
        flute: at(0.85, below(march)),
        clarinet: below(march),
        horn: comp('x---x---', 'g3', 3),
        glockenspiel: arpeggio('1.3.5.3.', 'c5'),
      },
    },
  ],
}
