/*
 * Assembles four eight-bar sections over one unchanging rhythm group. The tune is parsed once and
 * handed out at different heights: sax alone first, then a new xylophone melody, then sax with
 * xylophone, and at last sax with trumpet. The section levels climb from 1.04 to 1.07 on the way.
 */
import { bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Spread first in every section, so a later key of the same name would replace one of these parts.
 * The cowbell sounds once in two bars, on beat 4 of the second.
 */
const haunting = {
  organ: comp('..x...x.|..x..xx.', 'b3', 3),
  guitar: comp('x..x..x.', 'e3', 2),
  bass: bass('1.1.5.1.|1.1.5.6a', 'e1'),
  drums: drums({
    kick: 'x...x...|x..xx...',
    snare: '..x...x.|..x...xo',
    clap: '..x...x.',
    shaker: 'xoxoxoxo',
    cowbell: '........|......x.',
  }),
}

/**
 * Each bar must fill eight eighths: bar 2 is two eighths, a quarter, a dotted quarter and an
 * eighth rest, 2 + 2 + 3 + 1.
 */
const TWIST = `e5:8 e5 g5 e5 b5:4 a5:8 g5 | a5:8 g5 e5:4 g5:4. r:8 | e5:8 e5 g5 e5 c6:4 b5:8 a5 | b5:2 r:8 b5 a5 g5 |
  a5:8 a5 c6 a5 e6:4 d6:8 c6 | b5:8 a5 g5:4 b5:4. r:8 | a5:8 g5 f#5 a5 b5 a5 f#5 d#5 | e5:4 g5:8 b5 e6:4 r`
const CHORDS = 'Em | Em | C | Em | Am | Em | B7 | Em'
/**
 * Reused by several sections, so shifted has to return a new part: shifts made in place would add
 * up, and the trumpet, which plays twist itself, would move too.
 */
const twist = line(TWIST)

/** All ghosts and bats of the orchard dance the twist inside the great lantern: the free games. In E minor. */
export const lanternFeature: Score = {
  tempo: 148,
  players: {
    sax: { instrument: 'tenorSax', volume: 100, pan: -0.2, room: 0.35 },
    trumpet: { instrument: 'mutedTrumpet', volume: 78, pan: 0.25, room: 0.4 },
    xylophone: { instrument: 'xylophone', volume: 92, pan: 0.35, room: 0.4 },
    organ: { instrument: 'organ', volume: 62, pan: 0.4, room: 0.35, touch: 0.6 },
    guitar: { instrument: 'mutedGuitar', volume: 76, pan: -0.45, room: 0.25 },
    voices: { instrument: 'voices', volume: 52, room: 0.6 },
    bass: { instrument: 'pickedBass', volume: 102, room: 0.1, touch: 0.75 },
    drums: { kit: 'room', volume: 82, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...haunting, sax: shifted(twist, -12) } },
    {
      chords: 'C | D | Em | Em | C | D | B7 | B7',
      level: 1.04,
      play: {
        ...haunting,
        xylophone: `g5:8 e5 g5 c6 e6:4 c6 | f#5:8 d5 f#5 a5 d6:4 a5 | g5:8 b5 e6 b5 g5:4 e5 | b5:8 g5 e5 g5 b5:2 |
          g5:8 e5 g5 c6 e6:4 g6 | f#6:8 d6 a5 d6 f#6:4 a5 | b5:8 d#6 f#6 d#6 b5:4 f#5 | d#5:8 f#5 a5 b5 d#6:4 r`,
        voices: comp('x-------', 'b3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...haunting,
        sax: shifted(twist, -12),
        trumpet: comp('x-x-..x.', 'b4', 3),
        xylophone: shifted(twist, 12),
      },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: { ...haunting, sax: shifted(twist, -12), trumpet: twist, voices: comp('x-------', 'b3', 3) },
    },
  ],
}
