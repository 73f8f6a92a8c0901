/*
 * Builds a four-section score around one eight-bar reel, with the parts put together when the
 * module loads. Each section lists its chords and maps player names from `players` to the parts
 * they play. The reel leads three of the sections, first on the fiddle alone and at the end on
 * fiddle, accordion and whistle together. In the second section the accordion has its own tune and
 * the fiddle drops back to chords.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Spread first in each `play`, so a key written after it in a section would replace the shared
 * part.
 */
const dancing = {
  banjo: arpeggio('1353135313531353|1353165313531653', 'd4'),
  bass: bass('1.5.1.5.|1.5.1.5a', 'e1'),
  drums: drums({
    kick: 'x...x...',
    snare: '..x...x.|..x...xo',
    clap: '..x...x.',
    guiro: 'x..x..x.',
    cabasa: 'xoxoxoxoxoxoxoxo',
    cowbell: '....x...|x.......',
  }),
}

/**
 * A note without a length keeps the last one given, and each bar must fill four beats: bar one is
 * 1 + 1 + 4 + 2 = 8 eighths.
 */
const REEL = `d5:8 d5:16 e5 f5:8 d5 a5 f5 d5:4 | a5:8 a5:16 g5 f5:8 g5 a5 f5 d5:4 | c5:8 c5:16 d5 e5:8 c5 g5 e5 c5:4 | d5:8 e5:16 f5 e5:8 c5 d5:4 a4 |
  d5:8 d5:16 e5 f5:8 d5 a5 f5 d5:4 | c6:8 a5:16 c6 a5:8 f5 g5 a5 f5:4 | e5:8 g5:16 e5 c5:8 e5 g5 e5 c5:4 | d5:8 f5:16 e5 d5:8 c#5 d5:2`
/**
 * One chord for each bar of the reel. Three sections share this string, so a change here is heard
 * under each playing of the tune.
 */
const CHORDS = 'Dm | Dm | C | Dm | Dm | F | C | Dm'
const reel = line(REEL)

/** The brew boils over, and everyone in the swamp dances a reel to fiddle and accordion: the free games. In D minor. */
export const swampFeature: Score = {
  tempo: 138,
  players: {
    fiddle: { instrument: 'fiddle', volume: 106, pan: 0.2, room: 0.35 },
    accordion: { instrument: 'accordion', volume: 78, pan: -0.25, room: 0.35 },
    whistle: { instrument: 'piccolo', volume: 74, pan: 0.35, room: 0.45 },
    banjo: { instrument: 'banjo', volume: 80, pan: -0.45, room: 0.25 },
    piano: { instrument: 'honkyTonk', volume: 62, pan: 0.4, room: 0.3, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 104, room: 0.15, touch: 0.6 },
    drums: { kit: 'room', volume: 78, room: 0.35 },
  },
  sections: [
    { chords: CHORDS, play: { ...dancing, fiddle: reel, piano: comp('..x...x.', 'd4', 3) } },
    {
      chords: 'Bb | F | C | Dm | Bb | F | A7 | Dm',
      level: 1.04,
      play: {
        ...dancing,
        accordion: `d5:4 f5:8 d5 bb5:4 a5:8 g5 | a5:4 f5:8 a5 c6:2 | g5:4 e5:8 g5 c6:4 bb5:8 g5 | a5:2 f5:4 d5 |
          d5:8 f5 bb5 f5 d5:4 f5 | c5:8 f5 a5 f5 c6:4 a5 | c#5:8 e5 g5 a5 g5 e5 c#5:4 | d5:4 a5 d6 r`,
        fiddle: comp('..x...x.', 'a3', 3),
        piano: comp('..x...x.', 'd4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: { ...dancing, fiddle: reel, accordion: comp('x-x-..x.', 'a3', 3), piano: comp('..x...x.', 'd4', 3) },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: {
        ...dancing,
        fiddle: reel,
        accordion: reel,
        whistle: shifted(reel, 12),
        piano: comp('..x...x.', 'd4', 3),
      },
    },
  ],
}
