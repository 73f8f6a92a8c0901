/*
 * Builds four eight-bar sections that alternate between a fast fiddle tune and slower melodies
 * over a driving band. The horn sings in the second section and the whistle in the third. The last
 * section brings back the chords and fiddle of the first and adds a whistle line derived from the
 * fiddle tune, with choir and horn chords behind it.
 */
import { arpeggio, at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The harp climbs through four chord steps in one bar and comes back down in the next. The crash
 * sounds once in four bars, which puts it on bars one and five of a section.
 */
const hunt = {
  strings: comp('x.oxx.ox', 'e3', 3),
  harp: arpeggio('12341234|43214321', 'a4'),
  bass: bass('1.1.1.5.|1.1.135a', 'e1'),
  drums: drums({
    kick: 'x...x...|x..xx...',
    snare: '..X...X.|..X...Xo',
    lowTom: 'x..x..x.|x..x.xxx',
    tambourine: 'x.x.x.x.',
    crash: 'x.......|........|........|........',
  }),
}

/**
 * Needs the chords of sections one and four: the `g#5` in bar four is part of E7, while section
 * two has C in that place.
 */
const run = line(`a5:8 e5 a5 b5 c6:4 b5:8 a5 | g5:8 e5 g5 a5 b5:4 g5 | f5:8 a5 c6 a5 f5:4 a5 | e5:8 g#5 b5 g#5 e5:4 r |
  a5:8 e5 a5 b5 c6:4 d6:8 e6 | d6:8 b5 g5 b5 d6:4 b5 | c6:8 a5 f5 a5 b5:4 g#5 | a5:2. r:4`)
/**
 * Bar seven splits evenly, `c6 a5` over F and `b5 g#5` over E7, before the long `a5` settles on
 * Am.
 */
const song = line(`e5:2 a5:4 c6 | b5:4. a5:8 g5:2 | a5:2 f5:4 a5 | g5:2. r:4 |
  e5:2 a5:4 c6 | d6:4. c6:8 b5:2 | c6:4 a5 b5 g#5 | a5:2. r:4`)

/** The wolf runs under the dancing lights: fiddle, drums and a choir. In A minor. */
export const wolfFeature: Score = {
  tempo: 134,
  players: {
    fiddle: { instrument: 'fiddle', volume: 92, pan: -0.2, room: 0.4 },
    whistle: { instrument: 'whistle', volume: 66, pan: 0.3, room: 0.5 },
    horn: { instrument: 'horn', volume: 98, pan: 0.25, room: 0.5, sings: true },
    choir: { instrument: 'choir', volume: 86, room: 0.6 },
    celesta: { instrument: 'celesta', volume: 84, pan: 0.45, room: 0.5 },
    strings: { instrument: 'strings', volume: 72, pan: 0.1, room: 0.4, touch: 0.6 },
    harp: { instrument: 'harp', volume: 84, pan: -0.4, room: 0.4 },
    bass: { instrument: 'pickedBass', volume: 96, room: 0.15 },
    drums: { kit: 'power', volume: 92, room: 0.35 },
  },
  sections: [
    { chords: 'Am | Em | F | E7 | Am | G | F E7 | Am', play: { ...hunt, fiddle: run } },
    {
      chords: 'Am | G | F | C | Am | G | F E7 | Am',
      level: 1.04,
      play: {
        ...hunt,
        horn: shifted(song, -12),
        choir: comp('x-------', 'c4', 3),
        celesta: arpeggio('..3.5.3.', 'a5'),
      },
    },
    {
      chords: 'F | G | Am | Am | F | G | E7 | E7',
      level: 1.05,
      play: {
        ...hunt,
        whistle: `c6:4. a5:8 f5:4 a5 | d6:4. b5:8 g5:4 b5 | e6:4. c6:8 a5:4 c6 | e6:2. r:4 |
          f6:4. e6:8 c6:4 a5 | g6:4. f6:8 d6:4 b5 | g#5:8 b5 d6 b5 e6:4 d6 | b5:2. r:4`,
        choir: comp('x-------', 'c4', 3),
      },
    },
    {
      chords: 'Am | Em | F | E7 | Am | G | F E7 | Am',
      level: 1.07,
      play: {
        ...hunt,
        fiddle: run,
        whistle: at(0.8, shifted(below(run), 0)),
        choir: comp('x---x---', 'c4', 3),
        horn: comp('x-------', 'a2', 2),
      },
    },
  ],
}
