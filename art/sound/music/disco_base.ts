/*
 * Arranges an easy disco around an eight-bar hook, in three sections of eight bars and a closing
 * one of four. The saxophone plays the hook, then the flute has it while the saxophone moves to a
 * voice derived from it and the strings reply. The third section gives the strings a melody of
 * their own with brass stabs, and the short last one thins out to saxophone phrases over a flute
 * arpeggio. The opening chord string is written out twice, so both copies have to change together.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Sixteen steps to the bar, four to each beat. The kick lands on all four beats, snare and
 * tambourine share beats two and four, and openHat coincides with the o steps of the hat row.
 * Guitar and hat repeat after one bar, while keys, bass and snare take two.
 */
const groove = {
  guitar: comp('..xo..xo..xo.xxo', 'd4', 3),
  keys: comp('x..x..x---......|x..x..x---..x.x.', 'd4', 4),
  bass: bass('1...8.1.5.8.7.5.|1...8.1.5.3.5.a.'),
  drums: drums({
    kick: 'x...x...x...x...',
    snare: '....x.......x...|....x.......x..o',
    hat: 'x.o.x.o.x.o.x.o.',
    openHat: '..x...x...x...x.',
    tambourine: '....x.......x...',
  }),
}

/**
 * Bars two, four and six end on a half note, and that is where the strings of the second section
 * place their runs. In bar eight g5, b5 and d6 fall on G and c6 on C, matching the split bar in
 * the chords.
 */
const hook =
  line(`e5:8. g5:16 a5:8 g5 r a5 c6 a5 | g5:4 e5:8 d5 e5:2 | f5:8. a5:16 c6:8 a5 r c6 d6 c6 | b5:4 g5:8 a5 b5:2 |
  e5:8. g5:16 a5:8 g5 r a5 c6 d6 | e6:4 d6:8 c6 a5:2 | f5:8 a5 c6 d6 c6 a5 f5 a5 | g5:4 b5:8 d6 c6:4 r`)

/** The club fills at sunset: an easy disco on electric piano, with strings that answer the saxophone. In C. */
export const discoBase: Score = {
  tempo: 114,
  players: {
    sax: { instrument: 'sopranoSax', volume: 122, pan: -0.15, room: 0.45, sings: true },
    flute: { instrument: 'flute', volume: 84, pan: 0.3, room: 0.5 },
    strings: { instrument: 'strings', volume: 76, pan: 0.2, room: 0.6 },
    brass: { instrument: 'brass', volume: 58, pan: -0.3, room: 0.4 },
    keys: { instrument: 'electricPiano', volume: 60, pan: 0.4, room: 0.35, touch: 0.7 },
    guitar: { instrument: 'mutedGuitar', volume: 90, pan: -0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'bass', volume: 112, room: 0.05, touch: 0.75 },
    drums: { kit: 'standard', volume: 110, room: 0.25 },
  },
  sections: [
    { chords: 'C | Am7 | Fmaj7 | G | C | Am7 | Dm7 | G C', play: { ...groove, sax: hook } },
    {
      chords: 'C | Am7 | Fmaj7 | G | C | Am7 | Dm7 | G C',
      level: 1.03,
      play: {
        ...groove,
        flute: hook,
        sax: at(0.75, below(hook)),
        strings: `r:1 | r:2 e5:16 g5 a5 c6 e6:4 | r:1 | r:2 d5:16 g5 a5 b5 d6:4 |
          r:1 | r:2 e5:16 a5 b5 c6 e6:4 | r:1 | r:4 d6:8 b5 c6:2`,
      },
    },
    {
      chords: 'Fmaj7 | G | Em7 | Am7 | Fmaj7 | G | Dm7 | G7',
      level: 1.04,
      play: {
        ...groove,
        strings: `c6:2. a5:4 | b5:2. d6:4 | e6:2 d6:4 b5 | c6:2. r:4 | a5:2 c6:4 e6 | d6:2 b5:4 g5 | f5:4 a5 c6 d6 | b5:2. r:4`,
        brass: `r:2 r:8 [a4 c5]' [a4 c5]:4! | r:1 | r:2 r:8 [g4 b4]' [g4 b4]:4! | r:1 |
          r:2 r:8 [a4 c5]' [a4 c5]:4! | r:1 | r:2 r:8 [a4 d5]' [a4 d5]:4! | [b4 d5]:8' r [b4 d5]' r [b4 f5]:4! r`,
      },
    },
    {
      chords: 'C | Am7 | Dm7 | G',
      play: {
        ...groove,
        sax: 'r:1 | r:2 r:8 a4 c5 e5 | r:1 | r:2 r:8 g4 b4 d5',
        flute: at(0.8, arpeggio('1.3.5.3.1.3.5.6.', 'c5', 4)),
      },
    },
  ],
}
