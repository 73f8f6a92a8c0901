/*
 * Builds one score from an eight-bar tune and a few rhythm parts, laid out as four sections of
 * eight bars. The clarinet states the tune, the trumpet repeats it over a trombone line with
 * piccolo replies, a new clarinet melody follows on other chords, and the tune returns with a
 * second voice derived from it. Each section spreads the rhythm parts and adds its own voices, and
 * the key of a part under play is the key of its instrument and mix under players.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Shared by all four sections, so an edit here is heard throughout. Rows have eight steps to the
 * bar, with | between bars. The tuba's 1 and 5 fall on steps 1 and 5, exactly where softKick hits.
 */
const band = {
  piano: comp('..x...x.|..x..xx.', 'b3', 3),
  tuba: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    snare: '..x...xo|..x.ooxo',
    pedalHat: '..x...x.',
    tambourine: '....x...',
  }),
}

/**
 * Eight bars, as many as the tune. The last bar is split, G then D7, so the progression pulls back
 * to G when it is played again.
 */
const CHORDS = 'G | C | D7 | G | Em | A7 | D7 | G D7'
/**
 * Written against CHORDS bar by bar: the c#6 in bar six is the third of A7. Change one and the
 * other has to follow.
 */
const tune = line(`d5:8 g5 b5 d6 b5:4 g5 | e5:8 g5 c6 e6 c6:4 g5 | f#5:8 a5 c6 d6 c6:4 a5 | b5:4. a5:8 g5:2 |
  e5:8 g5 b5 g5 e6:4 b5 | c#6:8 b5 a5 g5 e5:4 a5 | d6:8 c6 a5 f#5 a5:4 c6 | b5:4 d6' g5' r`)

/** A fine morning in town: a brass band comes round the corner, and all of the street whistles along. In G. */
export const corgiBase: Score = {
  tempo: 118,
  swing: 0.6,
  players: {
    clarinet: { instrument: 'clarinet', volume: 98, pan: -0.2, room: 0.4, sings: true },
    piccolo: { instrument: 'piccolo', volume: 66, pan: 0.3, room: 0.45 },
    trumpet: { instrument: 'trumpet', volume: 82, pan: 0.2, room: 0.45 },
    trombone: { instrument: 'trombone', volume: 78, pan: -0.35, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 60, pan: 0.4, room: 0.5 },
    piano: { instrument: 'honkyTonk', volume: 62, pan: -0.45, room: 0.3 },
    tuba: { instrument: 'tuba', volume: 92, room: 0.3, touch: 0.6 },
    drums: { kit: 'brush', volume: 106, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...band, clarinet: tune } },
    {
      chords: CHORDS,
      level: 1.03,
      play: {
        ...band,
        trumpet: tune,
        trombone: 'b3:2 d4 | c4:2 e4 | d4:2 f#4 | g4:2 d4 | e4:2 g4 | e4:2 c#4 | d4:2 c4 | b3:4 d4 g3 r',
        piccolo: 'r:1 | r:2 e6:8 d6 c6 g5 | r:1 | r:2 d6:8 b5 g6:4 | r:1 | r:2 a5:8 c#6 e6 g6 | r:1 | r:2 g6:4 r',
      },
    },
    {
      chords: 'C | Cm | G | E7 | A7 | A7 | D7 | D7',
      level: 1.03,
      play: {
        ...band,
        clarinet: `c6:4. e6:8 g5:4 c6 | d#6:4. c6:8 g5:4 d#5 | d6:4 b5:8 g5 b5:4 d6 | d6:4 b5:8 g#5 e5:2 |
          a5:8 c#6 e6:4 c#6:8 a5 g5:4 | e5:4. g5:8 a5:2 | a5:8 f#5 a5 c6 d6:4 c6 | a5:4 f#5 d5:2`,
        trombone: 'e4:1 | d#4:1 | d4:1 | e4:2 d4 | c#4:1 | g3:2 a3 | f#3:2 a3 | c4:2 d4',
        bells: arpeggio('....3.5.', 'g5'),
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...band,
        clarinet: tune,
        trumpet: at(0.85, below(tune, 4)),
        piccolo: arpeggio('..5...4.|3.4.5...', 'd5'),
        bells: arpeggio('1...3...', 'g5'),
      },
    },
  ],
}
