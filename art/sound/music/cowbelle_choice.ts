/*
 * Sets two slow eight-bar melodies one after the other over the same quiet accompaniment. The
 * bells lead the first section and the horn the second, slightly louder, and no melody is shared
 * or derived. The strings strike once a bar in both sections but are written out in each, so a
 * change to them has to be made twice. The second section ends on C7, which leads back to the
 * opening F.
 */
import { arpeggio, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Spread into both sections. The harp plays on steps 1, 3, 5 and 7, one note to each quarter, so
 * an F chord gives F, A, C, A. The bass and the triangle mark the start of the bar, and softKick
 * adds a hit halfway.
 */
const dusk = {
  harp: arpeggio('1.3.5.3.', 'f4'),
  bass: bass('1-------', 'e1'),
  drums: drums({ triangle: 'x.......', softKick: 'x...o...' }),
}

/** Five bells sway in the dusk, and far away somebody blows the long horn. In F. */
export const cowbelleChoice: Score = {
  tempo: 84,
  players: {
    bells: { instrument: 'vibraphone', volume: 104, pan: -0.2, room: 0.6 },
    horn: { instrument: 'horn', volume: 92, pan: 0.2, room: 0.8, sings: true },
    harp: { instrument: 'harp', volume: 76, pan: 0.35, room: 0.55 },
    strings: { instrument: 'slowStrings', volume: 50, room: 0.7 },
    bass: { instrument: 'doubleBass', volume: 70, room: 0.5 },
    drums: { kit: 'brush', volume: 74, room: 0.5 },
  },
  sections: [
    {
      chords: 'F | C | Dm | Bb | F | Gm | C7 | F',
      play: {
        ...dusk,
        bells: `c6:4 a5 f5 a5 | g5:4 c6 e6:2 | d6:4 a5 f5 a5 | bb5:4 d6 f6:2 |
          c6:4 f6 a5 c6 | bb5:4 g5 d6:2 | e6:4 c6 bb5 g5 | a5:2. r:4`,
        strings: comp('x-------', 'f4', 3),
      },
    },
    {
      chords: 'Bb | F | C7 | F | Bb | F | Gm | C7',
      level: 1.04,
      play: {
        ...dusk,
        horn: `f4:4 bb4 d5:2 | c5:2. a4:4 | g4:4 c5 e5:2 | f5:2. c5:4 | d5:4 bb4 f4:2 | a4:4 c5 f5:2 | d5:2 bb4 | c5:2. r:4`,
        strings: comp('x-------', 'f4', 3),
      },
    },
  ],
}
