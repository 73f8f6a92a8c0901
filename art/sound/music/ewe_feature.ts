/*
 * Turns an eight-bar reel into a dance of four sections. The fiddle plays it alone over the rhythm
 * parts, the flute follows with a melody that begins in F, and then both play the reel, first with
 * the fiddle leading and at the end with the flute on it and the fiddle on a derived lower voice.
 * The flute's own section ends on A7, so the return to Dm arrives as a resolution.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Kick and bass meet on steps 1 and 5, and the accordion answers on 3 and 7. In the second bar the
 * accordion and the bass each add a stroke, which leads into the repeat.
 */
const dance = {
  accordion: comp('..x...x.|..x.x.x.', 'a3', 3),
  bass: bass('1...5...|1...5.1.', 'e2'),
  drums: drums({ kick: 'x...x...', snare: '..x...x.|..x..oxo', tambourine: 'xoxoxoxo', clap: '......x.' }),
}

/**
 * Bar seven is the one with two chords, Bb and A7, which hurries the harmony before the closing
 * Dm.
 */
const CHORDS = 'Dm | C | Bb | A7 | Dm | C | Bb A7 | Dm'
/**
 * Bar seven turns with the chords: a#5, a5, g5, f5 over Bb, then e5, g5, a5, c#6 over A7. Two
 * later parts are computed from this line, so its notes are written once.
 */
const reel =
  line(`d5:8 f5 a5 f5 d6 a5 f5 a5 | c5:8 e5 g5 e5 c6 g5 e5 g5 | d5:8 f5 a#5 f5 d6 a#5 f5 d5 | e5:8 a5 c#6 a5 e6:4 a5 |
  d5:8 f5 a5 f5 d6 a5 f5 a5 | g5:8 e5 c5 e5 g5 c6 g5:4 | a#5:8 a5 g5 f5 e5 g5 a5 c#6 | d6:4' a5' d6' r`)

/** The whole hill has come to the fireside and dances until the wool is used up. In D minor, and F where it is warmest. */
export const eweFeature: Score = {
  tempo: 134,
  players: {
    fiddle: { instrument: 'fiddle', volume: 90, pan: -0.2, room: 0.35 },
    flute: { instrument: 'flute', volume: 78, pan: 0.3, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 54, pan: 0.45, room: 0.45 },
    accordion: { instrument: 'accordion', volume: 66, pan: -0.4, room: 0.3 },
    bass: { instrument: 'doubleBass', volume: 104, room: 0.2, touch: 0.7 },
    drums: { kit: 'standard', volume: 82, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...dance, fiddle: reel } },
    {
      chords: 'F | C | Gm | Dm | Bb | F | Gm | A7',
      level: 1.02,
      play: {
        ...dance,
        flute: `a5:4 c6:8 a5 f5:4 a5 | g5:4. e5:8 c5:2 | a#5:4 d6:8 a#5 g5:4 a#5 | a5:4. f5:8 d5:2 |
          d6:4 f6:8 d6 a#5:4 d6 | c6:4. a5:8 f5:2 | g5:8 a#5 d6 a#5 g5:4 a#5 | a5:4 c#6 e6:4 r`,
        bells: arpeggio('1.3.5.3.', 'f5'),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: { ...dance, fiddle: reel, flute: shifted(reel, 0), bells: arpeggio('1...5...', 'd5') },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: { ...dance, fiddle: below(reel, 5), flute: reel, bells: arpeggio('1.3.5.3.', 'd5') },
    },
  ],
}
