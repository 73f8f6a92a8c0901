import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

const march = {
  guitar: comp('x.x.x.xx', 'd3', 2),
  bass: bass('1.1.1.5.|1.1.5.3a', 'e1'),
  drums: drums({
    kick: 'x.x.x.x.|x.x.x.xx',
    snare: '..x...x.|..x..xxx',
    openHat: '.o.o.o.o',
    crash: 'x.......|........|........|........',
    clap: '..x...x.',
  }),
}
const CHORDS = 'D | A | Bm | G | D | A | G A7 | D'
const hymn = line(`d5:4 f#5:8 a5 d6:2 | c#6:4 a5:8 c#6 e6:2 | d6:4. b5:8 f#5:4 b5 | b5:8 a5 g5 a5 b5:2 |
  a5:4 d6:8 d6 f#5:4 a5 | e6:4. c#6:8 a5:2 | b5:8 d6 b5 g5 a5:4 c#6 | d6:2! d6:4 r`)

/** The final. All stand up and sing, and the goat runs like never before. In D major. */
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
      play: { ...march, trumpet: hymn, second: below(hymn, 2), brass: comp('X.......|X...X...', 'd4', 3) },
    },
    {
      chords: 'G | D | Em | Bm | G | D | E7 | A7',
      level: 1.02,
      play: {
        ...march,
        choir: `b4:2 d5 | a4:2 f#4 | g4:2 b4 | b4:4. d5:8 f#5:2 | g5:4 d5 b4:2 | a4:4 d5 f#5:2 | e5:2 g#4 | a4:4 c#5 e5 r`,
        strings: arpeggio('13535353', 'd4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...march,
        choir: at(1.05, hymn),
        trumpet: at(0.85, below(hymn, 2)),
        strings: arpeggio('13531353', 'd5'),
        brass: comp('X..X..X.|X...X...', 'd4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: {
        ...march,
        trumpet: hymn,
        second: below(hymn, 2),
        choir: comp('x-------', 'd4', 3),
        brass: comp('X..X..X.|X...X...', 'd4', 3),
        strings: arpeggio('13567653', 'd4'),
      },
    },
  ],
}
