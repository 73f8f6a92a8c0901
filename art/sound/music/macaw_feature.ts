/*
 * Puts together four eight-bar sections in which one tune appears twice: on celesta at the start,
 * then on fiddle with the celesta shifted by 12 above it. Two other melodies, for fiddle and for
 * celesta, fill the second and fourth sections. Harp, pad, bass and drums stay the same
 * throughout, and everything is built once on import.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The harp packs sixteen steps into a bar where the others have eight. The bell tree strikes once
 * in four bars, twice in an eight-bar section; a length that is not a multiple of four would cut
 * its cycle short.
 */
const flight = {
  harp: arpeggio('1353135313531353', 'a4'),
  pad: comp('x-------', 'e3', 3),
  bass: bass('1.11.15.|1.11.1a5', 'e1'),
  drums: drums({
    kick: 'x...x...',
    clap: '..x...x.',
    hat: 'xoxoxoxo',
    openHat: '.......x',
    tambourine: '..x...x.',
    bellTree: 'x.......|........|........|........',
  }),
}

const SONG = `e5:4. a5:8 c6:4 b5:8 a5 | a5:4. c6:8 f6:2 | e6:4. c6:8 g5:4 c6 | d6:4. b5:8 g5:2 |
  e5:4. a5:8 c6:4 e6 | f6:4. e6:8 c6:4 a5 | d6:8 e6 d6 b5 g5:4 b5 | e6:4 d6:8 b5 g#5:2`
/**
 * Stands under both sections that play the tune. Its last bar, E7, holds the g#5 on which SONG
 * ends.
 */
const CHORDS = 'Am | F | C | G | Am | F | G | E7'
/**
 * The fiddle plays this very part while the celesta gets a shifted one, so shifted must leave its
 * input as it is.
 */
const song = line(SONG)

/** Inside the crystal ball: cards fly among the stars. Celesta, fiddle and voices over a dance. In A minor. */
export const macawFeature: Score = {
  tempo: 130,
  players: {
    celesta: { instrument: 'celesta', volume: 104, pan: 0.2, room: 0.5 },
    fiddle: { instrument: 'violin', volume: 84, pan: -0.2, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 62, pan: 0.3, room: 0.35 },
    voices: { instrument: 'choir', volume: 58, pan: -0.1, room: 0.6 },
    harp: { instrument: 'harp', volume: 64, pan: 0.4, room: 0.4 },
    pad: { instrument: 'warmPad', volume: 44, room: 0.5 },
    bass: { instrument: 'bass', volume: 92, room: 0.1, touch: 0.6 },
    drums: { kit: 'room', volume: 74, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...flight, celesta: song } },
    {
      chords: 'C | G | Am | Em | F | C | Dm | E7',
      level: 1.04,
      play: {
        ...flight,
        fiddle: `g5:4 e5:8 g5 c6:4 e6 | d6:4. b5:8 g5:2 | c6:4 a5:8 c6 e6:4 c6 | b5:4. g5:8 e5:2 |
          a5:8 c6 f6 e6 f6:4 c6 | e6:8 d6 c6 g5 e5:4 g5 | f5:8 a5 d6 c6 d6:4 f6 | e6:4. d6:8 b5:4 g#5`,
        accordion: comp('..x...x.', 'a3', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: { ...flight, fiddle: song, celesta: shifted(song, 12), voices: comp('x-------', 'a3', 3) },
    },
    {
      chords: 'F | G | Am | Am | F | G | E7 | E7',
      level: 1.04,
      play: {
        ...flight,
        voices: 'a4:2 c5 | b4:2 d5 | c5:1 | e5:2 c5 | a4:2 c5 | d5:2 b4 | b4:1 | g#4:2 b4',
        celesta: `f6:8 c6 a5 c6 f6:4 a6 | g6:8 d6 b5 d6 g6:4 b6 | a6:8 e6 c6 e6 a6:4 c7 | b6:8 a6 e6 c6 a5:2 |
          f6:8 c6 a5 c6 f6:4 a6 | g6:8 d6 b5 d6 g6:4 b6 | g#6:8 e6 b5 e6 g#6:4 b6 | d7:8 b6 g#6 e6 d6:4 b5`,
        accordion: comp('..x...x.', 'a3', 3),
      },
    },
  ],
}
