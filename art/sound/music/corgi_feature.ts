/*
 * Sets an eight-bar swing tune in D minor and passes it between soloists over a steady rhythm
 * trio. The vibraphone opens with it, the saxophone takes it over while the vibraphone turns to
 * arpeggios, and the muted trumpet then has its own melody on a different progression. The last
 * section brings the saxophone back with the trumpet on a line derived from the tune. The level
 * steps up from the second section and again in the last.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The three parts that play in every section. Ride, pedalHat and softKick repeat one bar, while
 * piano, bass and snare are written over two, so the pattern as a whole comes round every two
 * bars.
 */
const trio = {
  piano: comp('...x..x.|..x....x', 'f3', 4),
  bass: bass('1.3.5.a.|1.5.3.a.', 'e1'),
  drums: drums({
    ride: 'x..xx..x',
    pedalHat: '..x...x.',
    softKick: 'x...o...',
    snare: '.....o..|...o..x.',
  }),
}

/**
 * Bar eight holds two chords, Dm7 and A7, half a bar each. That closing A7 leads back to the Dm7
 * of bar one.
 */
const CHORDS = 'Dm7 | Gm7 | C7 | F6 | Bbmaj7 | Gm7 | A7 | Dm7 A7'
/**
 * Each bar adds up to four quarters: bar two is 1.5 + 0.5 + 1 + 1. The c#5 that opens bar seven is
 * the third of A7. The trumpet's closing part is computed from this line, so it follows an edit
 * here by itself.
 */
const tune = line(`d5:8 f5 a5:4 d6:8 c6 a5:4 | bb5:4. a5:8 g5:4 d5 | e5:8 g5 bb5:4 c6:8 bb5 g5:4 | a5:2 c6:4 a5 |
  d6:8 c6 bb5:4 f5:8 bb5 d6:4 | bb5:8 a5 g5 f5 d5:4 g5 | c#5:8 e5 g5:4 bb5:8 a5 g5:4 | f5:4 a5 d5:2`)

/** The last bus swings through the empty town, and somebody upstairs has brought a saxophone. In D minor. */
export const corgiFeature: Score = {
  tempo: 148,
  swing: 0.64,
  players: {
    sax: { instrument: 'sopranoSax', volume: 98, pan: -0.15, room: 0.45, sings: true },
    vibes: { instrument: 'vibraphone', volume: 88, pan: 0.3, room: 0.5 },
    trumpet: { instrument: 'mutedTrumpet', volume: 82, pan: 0.2, room: 0.45 },
    brass: { instrument: 'brass', volume: 66, pan: -0.3, room: 0.4 },
    piano: { instrument: 'piano', volume: 66, pan: -0.4, room: 0.35 },
    bass: { instrument: 'doubleBass', volume: 108, room: 0.25 },
    drums: { kit: 'jazz', volume: 104, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...trio, vibes: tune } },
    { chords: CHORDS, level: 1.04, play: { ...trio, sax: tune, vibes: arpeggio('....5.4.|....3.4.', 'a4') } },
    {
      chords: 'Gm7 | C7 | F6 | Dm7 | Gm7 | E7 | A7 | A7',
      level: 1.04,
      play: {
        ...trio,
        trumpet: `d5:4. f5:8 g5:4 bb5 | c6:8 bb5 g5 e5 c5:2 | a5:4. c6:8 a5:4 f5 | d5:8 f5 a5 c6 d6:2 |
          bb5:8 a5 bb5 d6 g5:4 bb5 | b5:8 g#5 e5 g#5 b5:4 d6 | c#6:4 a5:8 g5 e5:4 c#5 | e5:4 g5 a5:2`,
        brass: comp('X..X....|....X.X.', 'f3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.08,
      play: {
        ...trio,
        sax: tune,
        trumpet: at(0.85, below(tune, 4)),
        brass: comp('......XX|X.......', 'f3', 3),
        vibes: arpeggio('5.4.3.4.', 'a4'),
      },
    },
  ],
}
