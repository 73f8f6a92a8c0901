import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

const party = {
  bass: bass('1.1..1.5|1.1..1.a', 'e1'),
  guitar: comp('..x...x.|..x..xx.', 'e4', 3),
  toms: bass('1..1..1.1.1.11..|1..1..1.1.111111', 'c2'),
  drums: drums({
    kick: 'x...x...',
    snare: '....x...|....x..o',
    highBongo: 'x.xx.xx.',
    lowBongo: '...x...x',
    shaker: 'xxxxxxxx',
    lowTom: 'x..x..x.',
  }),
}

const dance =
  line(`d5:8 f#5 a5 d6 b5 a5 f#5 a5 | g5:8 b5 d6 b5 a5:4 r | d5:8 f#5 a5 d6 e6 d6 b5 a5 | e6:8 c#6 a5 c#6 d6:4 r |
  d6:8 d6 r a5 b5 d6 e6 f#6 | g6:8 f#6 e6 d6 b5:4 d6 | f#6:8 e6 d6 b5 a5 b5 c#6 e6 | d6:8 a5 f#5 a5 d6:4 r`)

/** The masks have woken up, and the whole island dances: log drums, steel pans and horns. In D. */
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
      chords: 'D | G | D | A7 | D | G | D A7 | D',
      play: { ...party, pans: dance, marimba: arpeggio('13531353', 'd4') },
    },
    {
      chords: 'Bm | G | D | A | Bm | G | Em7 | A7',
      level: 1.04,
      play: {
        ...party,
        voices: `f#5:4. d5:8 b4:4 d5 | g5:4. d5:8 b4:2 | a5:4. f#5:8 d5:4 f#5 | e5:2. r:4 | f#5:4. d5:8 b4:4 d5 | b5:4. g5:8 d5:2 | g5:4 b5 e5 g5 | a5:2. r:4`,
        brass: `[f#4 b4]:8' r r [f#4 b4]' r:2 | [g4 b4]:8' r r [g4 b4]' r:2 | [f#4 a4]:8' r r [f#4 a4]' r:2 | [e4 a4]:8' r [e4 a4]' r [g4 c#5]:4! r |
          [f#4 b4]:8' r r [f#4 b4]' r:2 | [g4 b4]:8' r r [g4 b4]' r:2 | [g4 b4]:4 r [g4 b4] r | [g4 c#5]:8' [g4 c#5]' r [g4 c#5]' [a4 e5]:4! r`,
        marimba: arpeggio('1353135313531353', 'd4'),
      },
    },
    {
      chords: 'D | G | D | A7 | D | G | D A7 | D',
      level: 1.07,
      play: {
        ...party,
        pans: dance,
        flute: shifted(dance, 12),
        brass: comp('x.....x.|x..x..X.', 'd4', 3),
        marimba: arpeggio('13531353', 'd4'),
      },
    },
    {
      chords: 'G | A | D | Bm | G | A | D | A7',
      level: 1.05,
      play: {
        ...party,
        brass:
          'b4:4. d5:8 g5:2 | c#5:4. e5:8 a5:2 | d5:4 f#5 a5 f#5 | f#5:2 d5 | b4:4. d5:8 g5:2 | c#5:4. e5:8 a5:2 | a5:4 f#5 d5 f#5 | e5:2 a5:4 r',
        pans: arpeggio('13531353', 'd5'),
        voices: comp('x-------', 'd4', 3),
        marimba: arpeggio('1353135313531353', 'd4'),
      },
    },
  ],
}
