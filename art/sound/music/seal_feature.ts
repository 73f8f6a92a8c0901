/*
 * Describes a four-section score in which bass, harp, strings and drums play throughout and the
 * lead changes above them. The trumpet opens with the hook, moves to a new line in the second
 * section and is silent in the third, where the bells lead. The hook comes back in the fourth
 * section over the first section's chords, now doubled by the bells and pushed by brass chords.
 */
import { arpeggio, at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Patterns of different lengths run side by side: the bass covers one bar, the clap two and the
 * crash four. In an eight-bar section the crash thus falls on bars one and five, and its three
 * empty bars are what keep it from sounding more often. `at(0.9, ...)` wraps only the harp, so the
 * other parts are unaffected by that factor.
 */
const band = {
  bass: bass('1.1.5.5.8.8.5.3.'),
  harp: at(0.9, arpeggio('1353135613531356', 'g4', 4)),
  strings: comp('x-------', 'd4', 3),
  drums: drums({
    kick: 'x...x...x...x...',
    clap: '....X.......X...|....X.......X..o',
    openHat: '..x...x...x...x.',
    shaker: 'xoxoxoxoxoxoxoxo',
    crash: 'x...............|................|................|................',
  }),
}

/**
 * Two octave shifts meet here. The trumpet player has `shift: -12`, so the written d6 comes out as
 * d5, while the bells read the same text through `line(hook, 12)` and get d7, two octaves apart in
 * all. Rests inherit lengths just as notes do: in `d6:8 r b5 r` each `r` is an eighth, and the bar
 * needs all eight of its entries to reach four beats.
 */
const hook = `d6:8 r b5 r g5 a5 b5 d6 | e6:8 r d6 r b5:2 | c6:8 e6 g6 e6 c6 d6 e6 c6 | d6:4 a5 f#5 r |
  d6:8 r b5 r g5 a5 b5 d6 | e6:8 r g6 r e6:2 | c6:8 d6 e6 c6 a5 b5 c6 a5 | b5:8 g5 a5 f#5 g5:4 r`

/** Night over the bay: fountains dance in coloured light and rockets rise. In G, and quick. */
export const sealFeature: Score = {
  tempo: 132,
  players: {
    trumpet: { instrument: 'trumpet', shift: -12, volume: 86, pan: 0.1, room: 0.45 },
    brass: { instrument: 'brass', volume: 88, pan: -0.3, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 62, pan: 0.45, room: 0.5 },
    harp: { instrument: 'marimba', volume: 80, pan: -0.45, room: 0.4, touch: 0.6 },
    strings: { instrument: 'strings', volume: 66, room: 0.6 },
    bass: { instrument: 'pickedBass', volume: 100, room: 0.05, touch: 0.75 },
    drums: { kit: 'standard', volume: 96, room: 0.25 },
  },
  sections: [
    { chords: 'G | Em | C | D | G | Em | Am D | G', play: { ...band, trumpet: line(hook) } },
    {
      chords: 'C | D | Bm | Em | C | D | G | G',
      level: 1.03,
      play: {
        ...band,
        trumpet: `e6:4. c6:8 g5:4 c6 | f#6:4. d6:8 a5:4 d6 | f#6:8 e6 d6 b5 f#5:4 b5 | g5:8 b5 e6 b5 g6:4 r |
          e6:4. c6:8 g5:4 c6 | f#6:4. e6:8 d6:4 a5 | b5:8 d6 g6 d6 b5 a5 g5 b5 | g6:4 d6 g6 r`,
        brass: comp('......x.......x.', 'd4', 3),
      },
    },
    {
      chords: 'Em | C | G | D | Em | C | Am | D7',
      play: {
        ...band,
        bells: `b5:8 e6 g6 e6 b6:4 g6 | c6:8 e6 g6 e6 c7:4 g6 | b5:8 d6 g6 d6 b6:4 g6 | a5:8 d6 f#6 d6 a6:2 |
          b5:8 e6 g6 e6 b6:4 g6 | c6:8 e6 g6 e6 c7:4 g6 | a5:8 c6 e6 c6 a6:4 e6 | f#6:8 a6 c7 a6 d7:4 r`,
        brass: `r:4 [g4 b4 e5]:8' r r:2 | r:4 [g4 c5 e5]:8' r r:2 | r:4 [g4 b4 d5]:8' r r:2 | r:4 [f#4 a4 d5]:8' r [f#4 a4 d5]:4! r |
          r:4 [g4 b4 e5]:8' r r:2 | r:4 [g4 c5 e5]:8' r r:2 | r:4 [a4 c5 e5]:8' r r:2 | [f#4 a4 c5]:8' r [f#4 a4 c5]' r [f#4 a4 d5]:4! r`,
      },
    },
    {
      chords: 'G | Em | C | D | G | Em | Am D | G',
      level: 1.06,
      play: { ...band, trumpet: line(hook), bells: line(hook, 12), brass: comp('..x...x...x.x...', 'd4', 3) },
    },
  ],
}
