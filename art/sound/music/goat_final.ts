/*
 * Sets one eight-bar hymn against a contrasting strain and passes it round the players. The
 * trumpet leads first with a second trumpet below, the choir takes the hymn in the third section
 * while the trumpet drops to the lower line, and the fourth gives it back to the trumpet over held
 * choir chords. The level climbs from 1.02 to 1.05 to 1.07 after the opening.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * In its second bar the kick falls on the same steps as the guitar, 1, 3, 5, 7 and 8. The crash
 * pattern runs four bars, so it fits twice into each eight-bar section.
 */
const march = {
  guitar: comp('x.x.x.xx', 'c3', 2),
  bass: bass('1.1.1.5.|1.1.5.3a', 'd1'),
  drums: drums({
    kick: 'x.x.x.x.|x.x.x.xx',
    snare: '..x...x.|..x..xxx',
    openHat: '.o.o.o.o',
    crash: 'x.......|........|........|........',
    clap: '..x...x.',
  }),
}
/**
 * Shared by the three sections that carry the hymn; the second section has its own chords and its
 * own choir melody.
 */
const CHORDS = 'C | G | Am | F | C | G | F G7 | C'
/**
 * Bar 7 has two chords, F and G7, and the notes change with them: a5 c6 a5 f5 in eighths, then g5
 * b5 in quarters. New chords there need new notes, and the line derived with below follows from
 * this one.
 */
const hymn = line(`c5:4 e5:8 g5 c6:2 | b5:4 g5:8 b5 d6:2 | c6:4. a5:8 e5:4 a5 | a5:8 g5 f5 g5 a5:2 |
  g5:4 c6:8 c6 e5:4 g5 | d6:4. b5:8 g5:2 | a5:8 c6 a5 f5 g5:4 b5 | c6:2! c6:4 r`)

/** The final. All stand up and sing, and the goat runs like never before. In C major. */
export const goatFinal: Score = {
  tempo: 150,
  players: {
    trumpet: { instrument: 'trumpet', volume: 96, pan: -0.2, room: 0.45, sings: true },
    second: { instrument: 'trumpet', volume: 74, pan: 0.2, room: 0.45 },
    choir: { instrument: 'choir', volume: 84, room: 0.6 },
    brass: { instrument: 'brass', volume: 68, pan: -0.3, room: 0.4 },
    strings: { instrument: 'strings', volume: 66, pan: 0.35, room: 0.5 },
    guitar: { instrument: 'mutedGuitar', volume: 62, pan: 0.45, room: 0.2 },
    bass: { instrument: 'pickedBass', volume: 112, room: 0.15 },
    drums: { kit: 'power', volume: 96, room: 0.35 },
  },
  sections: [
    {
      chords: CHORDS,
      play: { ...march, trumpet: hymn, second: below(hymn), brass: comp('X.......|X...X...', 'c4', 3) },
    },
    {
      chords: 'F | C | Dm | Am | F | C | D7 | G7',
      level: 1.02,
      play: {
        ...march,
        choir: `a4:2 c5 | g4:2 e4 | f4:2 a4 | a4:4. c5:8 e5:2 | f5:4 c5 a4:2 | g4:4 c5 e5:2 | d5:2 f#4 | g4:4 b4 d5 r`,
        strings: arpeggio('13535353', 'c4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...march,
        choir: at(1.05, hymn),
        trumpet: at(0.85, below(hymn)),
        strings: arpeggio('13531353', 'c5'),
        brass: comp('X..X..X.|X...X...', 'c4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: {
        ...march,
        trumpet: hymn,
        second: below(hymn),
        choir: comp('x-------', 'c4', 3),
        brass: comp('X..X..X.|X...X...', 'c4', 3),
        strings: arpeggio('13567653', 'c4'),
      },
    },
  ],
}
