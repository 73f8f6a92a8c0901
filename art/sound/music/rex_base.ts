/*
 * Builds a score of three eight-bar sections over the marimba, guitar, bass and drums in jungle.
 * The ocarina plays the tune in stroll first, the bassoon has a melody of its own in the middle,
 * and then both play the tune together. In that last section the flute strikes its chords on the
 * same beats as the guitar, 2 and 4.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Bass and soft kick meet on eighths 1, 4 and 7. The claves have sixteen marks to the bar, so
 * their similar opening runs at double speed.
 */
const jungle = {
  marimba: arpeggio('1.5.3.5.|1.53..5.', 'a3'),
  guitar: comp('..x...x.', 'a3', 3),
  bass: bass('1..1..5.|1..1..5a', 'a1'),
  drums: drums({
    softKick: 'x..x..x.',
    lowTom: '......x.|....x.xx',
    highConga: '..x..x..|..xx.x..',
    lowConga: 'x...x...',
    shaker: 'xoxoxoxo',
    claves: 'x..x..x...x.x...',
  }),
}

/**
 * E7 at the end leads back to Am.
 */
const CHORDS = 'Am | Am | F | G | Am | Am | Dm | E7'
/**
 * No player uses this as written: the ocarina shifts it by 12 and the bassoon by -12, so the two
 * are 24 apart.
 */
const stroll = line(`r:8 a4 c5 d5 e5:4 d5:8 c5 | a4:4. c5:8 a4:2 | r:8 a4 c5 f5 e5:4 c5 | d5:4. b4:8 g4:4 r |
  r:8 a4 c5 d5 e5:4 g5 | e5:4. d5:8 c5:2 | f5:8 e5 d5 a4 f4:4 a4 | g#4:8 b4 e5 b4 g#4:4 r`)

/** A small tyrannosaur strolls through ferns as tall as he, and the ground trembles a little. In A minor. */
export const rexBase: Score = {
  tempo: 112,
  players: {
    ocarina: { instrument: 'ocarina', volume: 84, pan: -0.15, room: 0.4 },
    bassoon: { instrument: 'bassoon', volume: 86, pan: 0.3, room: 0.35 },
    flute: { instrument: 'panFlute', volume: 70, pan: 0.15, room: 0.5 },
    horn: { instrument: 'horn', volume: 58, pan: -0.4, room: 0.5 },
    marimba: { instrument: 'marimba', volume: 76, pan: -0.35, room: 0.3 },
    guitar: { instrument: 'guitar', volume: 66, pan: 0.45, room: 0.25, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 106, room: 0.12, touch: 0.75 },
    drums: { kit: 'room', volume: 78, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...jungle, ocarina: shifted(stroll, 12) } },
    {
      chords: 'F | C | G | Am | F | C | E7 | Am',
      level: 0.97,
      play: {
        ...jungle,
        bassoon: `a3:4 c4:8 a3 f3:4 a3 | g3:4. e3:8 c3:2 | b3:4 d4:8 b3 g3:4 b3 | c4:4 b3 a3 r |
          a3:8 c4 a3 f3 c3:4 f3 | g3:4. c4:8 g3:2 | g#3:8 b3 g#3 e3 b3:4 g#3 | a3:4 e3 a3 r`,
        horn: comp('x-------', 'a3', 2),
      },
    },
    {
      chords: CHORDS,
      level: 1.03,
      play: {
        ...jungle,
        ocarina: shifted(stroll, 12),
        bassoon: shifted(stroll, -12),
        flute: comp('..x...x.', 'a4', 2),
      },
    },
  ],
}
