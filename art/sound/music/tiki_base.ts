/*
 * Builds three eight-bar sections over one steady beach rhythm. The steel guitar carries the song
 * in the outer two, and the flute takes over with its own melody in the middle one. When the song
 * returns, the flute only fills gaps around it, and its line is written high and then shifted by
 * -12.
 */
import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The two congas interlock: the low one hits on the fourth eighth, where the high one rests in
 * both of its bars. Moving either row can make them collide.
 */
const beach = {
  ukulele: comp('x.xx.xxx|x.xx.xx.', 'e4', 4),
  bass: bass('1..5..1.|1..5..8a'),
  drums: drums({
    kick: 'x.....x.',
    highConga: '..x..x..|..x..xxx',
    lowConga: '...x....',
    shaker: 'xoxoxoxo',
    highBlock: 'x...x...',
  }),
}

/**
 * Bar seven has to serve two chords, so `g5 f5 e5 f5` covers Dm7 and `d5 g5` covers G7. Both
 * sections that play the song keep this change in bar seven.
 */
const song = line(`g5:4. e5:8 c5:4 e5 | a5:4. g5:8 e5:2 | f5:4. a5:8 c6:4 a5 | g5:2. r:4 |
  g5:4. e5:8 c5:4 e5 | a5:4 c6 b5 a5 | g5:8 f5 e5 f5 d5:4 g5 | c5:2. r:4`)

/** Evening on the island: a ukulele, a steel guitar that slides, and drums from the village. In C. */
export const tikiBase: Score = {
  tempo: 100,
  swing: 0.58,
  players: {
    steel: { instrument: 'steelGuitar', volume: 104, pan: 0.15, room: 0.55, sings: true },
    ukulele: { instrument: 'guitar', volume: 82, pan: -0.35, room: 0.2, touch: 0.5 },
    marimba: { instrument: 'marimba', volume: 72, pan: 0.4, room: 0.35 },
    flute: { instrument: 'panFlute', volume: 104, pan: -0.15, room: 0.55, sings: true },
    voices: { instrument: 'choir', volume: 48, room: 0.6 },
    bass: { instrument: 'doubleBass', volume: 108, room: 0.15, touch: 0.75 },
    drums: { kit: 'standard', volume: 92, room: 0.3 },
  },
  sections: [
    {
      chords: 'C | Am7 | F | C | C | F | Dm7 G7 | C',
      play: { ...beach, steel: song, marimba: at(0.75, arpeggio('1.3.2.3.', 'c5')) },
    },
    {
      chords: 'F | Fm6 | C | A7 | Dm7 | G7 | C | G7',
      level: 1.03,
      play: {
        ...beach,
        flute: `a5:4. c6:8 a5:4 f5 | ab5:4. c6:8 ab5:2 | g5:4. e5:8 c6:4 g5 | c#6:4. a5:8 e5:2 | f5:4 a5 d6 c6 | b5:4. d6:8 f6:4 d6 | e6:4. c6:8 g5:2 | d6:4 b5 g5 r`,
        voices: comp('x-------', 'e4', 3),
        marimba: at(0.8, arpeggio('13231323', 'c5')),
      },
    },
    {
      chords: 'C | Am7 | F | C | C | F | Dm7 G7 | C G7',
      level: 1.06,
      play: {
        ...beach,
        steel: song,
        flute: shifted(
          line(`r:2 r:8 g5 c6 e6 | r:1 | r:2 r:8 a5 c6 f6 | r:4 e6:8 d6 c6:4 r |
          r:2 r:8 g5 c6 e6 | r:1 | r:1 | r:4 e6:8 g6 c7:4 r`),
          -12,
        ),
        voices: comp('x-------', 'e4', 3),
        marimba: arpeggio('1.3.5.3.', 'c5'),
      },
    },
  ],
}
