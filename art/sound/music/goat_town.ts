/*
 * Runs a chase melody through three of four eight-bar sections, with a horn tune in between. The
 * trumpet has the chase first, then again with the strings on a line derived from it, and at the
 * end the strings take it over while the trumpet rests. The accompaniment is spread into each
 * section before the section's own parts.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * This object is not the player called fans: it holds guitar, bass and drums, and the voices get
 * their part through a separate fans key in sections 2 and 3. The bass moves with the kick, on
 * steps 1, 4 and 7, then 1, 4 and 6, with one more note on step 8.
 */
const fans = {
  guitar: comp('x.xxx.xx', 'd3', 3),
  bass: bass('1..1..5.|1..1.5.a', 'e1'),
  drums: drums({
    kick: 'x..x..x.|x..x.x..',
    snare: '..x...x.|..x..xxx',
    midTom: '.....x..|....x.x.',
    hat: 'xoxoxoxo',
    clap: '..x...x.|..x.xx..',
  }),
}
/**
 * Used wherever the chase is played, so it keeps the same eight bars as that line.
 */
const CHORDS = 'Em | C | G | D | Em | C | Am7 B7 | Em'
/**
 * The d#5 in bar 7 belongs to B7: the bar runs a5 c6 e6 c6 over Am7, then b5 d#5.
 */
const chase = line(`e5:8 e5 g5:4 b5 g5 | c6:4. b5:8 g5:2 | b5:8 b5 d6:4 b5 g5 | a5:4. f#5:8 d5:2 |
  e5:8 e5 g5:4 b5 e6 | c6:4. b5:8 g5:4 e5 | a5:8 c6 e6 c6 b5:4 d#5 | e5:2. r:4`)

/** The semi-final in the town, under floodlights: drums on the terraces and a long chase. In E minor. */
export const goatTown: Score = {
  tempo: 138,
  players: {
    trumpet: { instrument: 'trumpet', volume: 90, pan: -0.2, room: 0.45, sings: true },
    horn: { instrument: 'horn', volume: 92, pan: 0.25, room: 0.5 },
    strings: { instrument: 'strings', volume: 70, pan: 0.3, room: 0.5 },
    fans: { instrument: 'voices', volume: 64, room: 0.7 },
    brass: { instrument: 'brass', volume: 62, pan: -0.35, room: 0.4 },
    guitar: { instrument: 'mutedGuitar', volume: 66, pan: 0.45, room: 0.2 },
    bass: { instrument: 'pickedBass', volume: 108, room: 0.15 },
    drums: { kit: 'room', volume: 92, room: 0.35 },
  },
  sections: [
    { chords: CHORDS, play: { ...fans, trumpet: chase } },
    {
      chords: 'C | D | G | Em | C | D | Am7 | B7',
      level: 1.02,
      play: {
        ...fans,
        horn: `e4:4 g4 c5:2 | d5:4 a4 f#4:2 | g4:4 b4 d5:2 | b4:4 g4 e4:2 |
          e4:4 g4 c5 e5 | d5:4 a4 f#4:2 | c5:4. a4:8 e4:4 a4 | b4:4 f#4 d#4 r`,
        strings: arpeggio('13531353', 'e4'),
        fans: comp('x-------', 'd4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...fans,
        trumpet: chase,
        strings: at(0.9, below(chase, 7)),
        brass: comp('X..X....|X...X.X.', 'e3', 3),
        fans: comp('x-------', 'd4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: { ...fans, strings: chase, horn: comp('x...x...', 'd3', 2), brass: comp('X..X..X.|X.......', 'e3', 3) },
    },
  ],
}
