/*
 * Lays out a gentle swing piece of four eight-bar sections in which clarinet and flute share one
 * tune. The clarinet plays it first, then the flute over plucked and music-box arpeggios. The
 * clarinet brings a second melody on other chords, and the flute closes with the tune above a
 * clarinet voice derived from it. The second melody ends on C7, which leads home to F.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Runs unchanged through all four sections. Guitar and rim play the same steps, 3 and 7 in the
 * first bar and 3, 6 and 7 in the second, so a change to one needs the same change in the other to
 * keep them together.
 */
const fireside = {
  guitar: comp('..x...x.|..x..xx.', 'a3', 3),
  bass: bass('1...5...|1...5.6.', 'e2'),
  drums: drums({ softKick: 'x...x...', rim: '..x...x.|..x..ox.', shaker: 'xoxoxoxo' }),
}

/**
 * Eight bars that start and end on F. The tune spells the root of Bb as a#, the same key on a
 * piano, and uses b natural in bar six for the third of G7.
 */
const CHORDS = 'F | Bb | C7 | F | Dm | G7 | C7 | F'
/** Two stitches plain, one purl: it always comes back to where it began. */
const tune = line(`c5:8 f5 a5 f5 c6:4 a5 | d6:8 a#5 f5 a#5 d6:4 f5 | c6:8 a#5 g5 e5 g5:4 a#5 | a5:4. g5:8 f5:2 |
  d5:8 f5 a5 f5 d6:4 a5 | b5:8 a5 g5 f5 d5:4 g5 | e5:8 g5 a#5 g5 c6:4 a#5 | a5:4 c6' f5' r`)

/** An afternoon on the hill: the needles click, the kettle hums, and nobody is in a hurry. In F. */
export const eweBase: Score = {
  tempo: 112,
  swing: 0.6,
  players: {
    clarinet: { instrument: 'clarinet', volume: 96, pan: -0.2, room: 0.4, sings: true },
    flute: { instrument: 'flute', volume: 84, pan: 0.25, room: 0.45, sings: true },
    box: { instrument: 'musicBox', volume: 72, pan: 0.4, room: 0.5 },
    pluck: { instrument: 'pizzicato', volume: 82, pan: -0.4, room: 0.35 },
    guitar: { instrument: 'guitar', volume: 74, pan: -0.3, room: 0.3 },
    bass: { instrument: 'doubleBass', volume: 100, room: 0.2, touch: 0.7 },
    drums: { kit: 'brush', volume: 96, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...fireside, clarinet: tune } },
    {
      chords: CHORDS,
      level: 1.03,
      play: { ...fireside, flute: tune, pluck: arpeggio('1.3.5.3.', 'f4'), box: arpeggio('....5.3.', 'f5') },
    },
    {
      chords: 'Bb | F | Gm | F | Bb | Am Dm | G7 | C7',
      level: 1.02,
      play: {
        ...fireside,
        clarinet: `d5:4. f5:8 a#5:4 f5 | c5:4. f5:8 a5:2 | a#4:8 d5 g5 a#5 g5:4 d5 | c5:4 a4:8 c5 f5:2 |
          d5:4. f5:8 a#5:4 d6 | c6:4 a5 f5:2 | b5:4 a5:8 g5 f5:4 d5 | e5:4 g5 c6:4. r:8`,
        box: arpeggio('1.3.5.3.', 'f5'),
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: { ...fireside, flute: tune, clarinet: below(tune, 5), pluck: arpeggio('1.3.5.3.', 'f4') },
    },
  ],
}
