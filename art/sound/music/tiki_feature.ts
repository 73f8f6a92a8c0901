/*
 * Builds a four-section dance in which the lead moves from player to player. Steel pans have the
 * tune in the first and third sections, voices lead the second, and brass leads the fourth while
 * the pans turn to broken chords. The third section uses the chords of the first again and adds a
 * flute copy of the tune, shifted by 12. Bass, guitar, toms and kit run unchanged below all of it.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * `toms` is a player of its own, set to the taiko instrument, and is separate from the `lowTom`
 * row inside `drums`. Its bars have 16 characters against 8 in the kit rows, so it moves in steps
 * half as long.
 */
const party = {
  bass: bass('1.1..1.5|1.1..1.a', 'd1'),
  guitar: comp('..x...x.|..x..xx.', 'd4', 3),
  toms: bass('1..1..1.1.1.11..|1..1..1.1.111111', 'bb1'),
  drums: drums({
    kick: 'x...x...',
    snare: '....x...|....x..o',
    highBongo: 'x.xx.xx.',
    lowBongo: '...x...x',
    shaker: 'xxxxxxxx',
    lowTom: 'x..x..x.',
  }),
}

/**
 * Tied to the chords that sections one and three share. In bar seven the first four eighths, `e6
 * d6 c6 a5`, lie over C and the next four, `g5 a5 b5 d6`, over G7, so moving that chord change
 * means rewriting the bar for both pans and flute.
 */
const dance =
  line(`c5:8 e5 g5 c6 a5 g5 e5 g5 | f5:8 a5 c6 a5 g5:4 r | c5:8 e5 g5 c6 d6 c6 a5 g5 | d6:8 b5 g5 b5 c6:4 r |
  c6:8 c6 r g5 a5 c6 d6 e6 | f6:8 e6 d6 c6 a5:4 c6 | e6:8 d6 c6 a5 g5 a5 b5 d6 | c6:8 g5 e5 g5 c6:4 r`)

/** The masks have woken up, and the whole island dances: log drums, steel pans and horns. In C. */
export const tikiFeature: Score = {
  tempo: 132,
  players: {
    pans: { instrument: 'steelDrums', volume: 104, pan: 0.15, room: 0.35 },
    brass: { instrument: 'brass', volume: 74, pan: 0.35, room: 0.4 },
    flute: { instrument: 'piccolo', volume: 76, pan: -0.25, room: 0.45 },
    marimba: { instrument: 'marimba', volume: 84, pan: -0.4, room: 0.3 },
    voices: { instrument: 'voices', volume: 64, room: 0.55 },
    guitar: { instrument: 'guitar', volume: 76, pan: 0.45, room: 0.2, touch: 0.45 },
    bass: { instrument: 'bass', volume: 110, room: 0.1, touch: 0.7 },
    toms: { instrument: 'taiko', volume: 72, room: 0.4 },
    drums: { kit: 'room', volume: 96, room: 0.3 },
  },
  sections: [
    {
      chords: 'C | F | C | G7 | C | F | C G7 | C',
      play: { ...party, pans: dance, marimba: arpeggio('13531353', 'c4') },
    },
    {
      chords: 'Am | F | C | G | Am | F | Dm7 | G7',
      level: 1.04,
      play: {
        ...party,
        voices: `e5:4. c5:8 a4:4 c5 | f5:4. c5:8 a4:2 | g5:4. e5:8 c5:4 e5 | d5:2. r:4 | e5:4. c5:8 a4:4 c5 | a5:4. f5:8 c5:2 | f5:4 a5 d5 f5 | g5:2. r:4`,
        brass: `[e4 a4]:8' r r [e4 a4]' r:2 | [f4 a4]:8' r r [f4 a4]' r:2 | [e4 g4]:8' r r [e4 g4]' r:2 | [d4 g4]:8' r [d4 g4]' r [f4 b4]:4! r |
          [e4 a4]:8' r r [e4 a4]' r:2 | [f4 a4]:8' r r [f4 a4]' r:2 | [f4 a4]:4 r [f4 a4] r | [f4 b4]:8' [f4 b4]' r [f4 b4]' [g4 d5]:4! r`,
        marimba: arpeggio('1353135313531353', 'c4'),
      },
    },
    {
      chords: 'C | F | C | G7 | C | F | C G7 | C',
      level: 1.07,
      play: {
        ...party,
        pans: dance,
        flute: shifted(dance, 12),
        brass: comp('x.....x.|x..x..X.', 'c4', 3),
        marimba: arpeggio('13531353', 'c4'),
      },
    },
    {
      chords: 'F | G | C | Am | F | G | C | G7',
      level: 1.05,
      play: {
        ...party,
        brass:
          'a4:4. c5:8 f5:2 | b4:4. d5:8 g5:2 | c5:4 e5 g5 e5 | e5:2 c5 | a4:4. c5:8 f5:2 | b4:4. d5:8 g5:2 | g5:4 e5 c5 e5 | d5:2 g5:4 r',
        pans: arpeggio('13531353', 'c5'),
        voices: comp('x-------', 'c4', 3),
        marimba: arpeggio('1353135313531353', 'c4'),
      },
    },
  ],
}
