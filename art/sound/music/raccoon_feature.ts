/*
 * Builds a swung score of four eight-bar sections over the piano, bass and drums in loot. Trumpet
 * and trombone share the tune in grabs in the first and last sections, the trombone through
 * shifted() by -12, and the sax has it alone in the third. The second section gives the sax
 * another melody on its own chords.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The piano strikes every third eighth across the bar line: 1, 4 and 7, then 2 and 5 of the next
 * bar. One last stroke on 7 comes early, so the figure fits two bars.
 */
const loot = {
  piano: comp('x..x..x.|.x..x.x.', 'b3', 3),
  bass: bass('1.3.5.3.|1.3.5.5a', 'e1'),
  drums: drums({
    kick: 'x...x...',
    snare: '..x...xo|..x..ox.',
    ride: 'x.xxx.xx',
    crash: 'x.......|........|........|........',
  }),
}

/**
 * These eight bars lie under each section that plays grabs.
 */
const CHORDS = 'Em | Em | Am | Em | C7 | B7 | Em | B7'
/**
 * The last bar, a5 f#5 d#5, steps down through the seventh, fifth and third of B7.
 */
const grabs = line(`e5:8! g5 b5 g5 e5:4! r | b4:8 e5 g5 e5 b4:4! r | a4:8! c5 e5 c5 a5:4! r | g5:8 e5 b4 g4 e5:4! r |
  g5:4! e5:8 c5 a#4:4 c5 | b4:4! d#5:8 f#5 a5:4 f#5 | g5:8 e5 b4 e5 g5:4! b5 | a5:4' f#5' d#5' r`)

/** The vault is open, and the whole band helps to carry. In E minor. */
export const raccoonFeature: Score = {
  tempo: 150,
  swing: 0.6,
  players: {
    trumpet: { instrument: 'trumpet', volume: 90, pan: 0.15, room: 0.4 },
    trombone: { instrument: 'trombone', volume: 88, pan: -0.2, room: 0.4 },
    sax: { instrument: 'altoSax', volume: 78, pan: -0.35, room: 0.4 },
    xylophone: { instrument: 'xylophone', volume: 72, pan: 0.4, room: 0.35 },
    piano: { instrument: 'piano', volume: 76, pan: 0.3, room: 0.3 },
    bass: { instrument: 'doubleBass', volume: 106, room: 0.2 },
    drums: { kit: 'jazz', volume: 92, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...loot, trumpet: grabs, trombone: shifted(grabs, -12) } },
    {
      chords: 'Am | D7 | G | C | Am | B7 | Em | B7',
      level: 1,
      play: {
        ...loot,
        sax: `e5:4. c5:8 a4:2 | f#5:4. d5:8 a4:2 | g4:4 b4:8 d5 g5:4 d5 | e5:4. c5:8 g4:2 |
          a4:8 c5 e5 c5 a5:4 e5 | f#5:4 d#5 b4:2 | e5:8 g5 b5 g5 e5:4 b4 | d#5:4 f#5 b4 r`,
        xylophone: arpeggio('..3.5.3.', 'a4'),
      },
    },
    { chords: CHORDS, level: 1.03, play: { ...loot, sax: grabs, xylophone: arpeggio('1.3.5.3.', 'a4') } },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...loot,
        trumpet: grabs,
        trombone: shifted(grabs, -12),
        xylophone: arpeggio('1.3.5.3.', 'a4'),
      },
    },
  ],
}
