/*
 * Arranges a 32-bar dance in four eight-bar sections around one parsed tune. The lute has it
 * first, shifted by -12; flute and pipe take it next, the horns bring a contrasting melody, and
 * the last section joins flute, pipe and lute on the tune with horns beneath. The chords of the
 * tune are written out in three sections and have to stay alike. Level grows from 1.04 to 1.08.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The taiko is a player of its own, written with the bass helper and a single repeated degree, and
 * so sits beside the drum kit instead of inside it. Its sixteen steps a bar run against eight in
 * the other parts.
 */
const procession = {
  bass: bass('1.1.5.1.|1.5.1.b.', 'e1'),
  taiko: bass('1...1.1.1...1.11|1...1.1.1.1.1111', 'a1'),
  drums: drums({
    kick: 'x...x...',
    midTom: '...x..x.|...x.xx.',
    rim: 'x.xxx.xx',
    tambourine: '..x...x.',
    jingleBell: 'x.x.x.x.',
    chinaCymbal: '........|....x...',
  }),
}

/**
 * Bar 7 follows the two chords F G that share it: a5 c6 a5 f5 for the first half, g5 b5 d6 b5 for
 * the second. In bar 1 the two sixteenths count as one eighth, so 1 + 1 + 4 + 2 makes eight.
 */
const dance = line(`a5:8 a5:16 c6 d6:8 e6 d6 c6 a5:4 | g5:8 a5 c6 a5 g5 e5 g5:4 | a5:8 c6:16 d6 e6:8 d6 c6 d6 a5:4 |
  g5:8 b5 d6 b5 d6:4 r | e6:8 e6:16 g6 e6:8 d6 c6 d6 e6:4 | g6:8 e6 d6 e6 c6:4 g5 | a5:8 c6 a5 f5 g5 b5 d6 b5 | a5:4 a5:8 e5 a5:4 r`)

/** The town dances under its lanterns: drums, flutes and lutes of a summer procession that nobody wants to end. */
export const mapleFeature: Score = {
  tempo: 140,
  players: {
    flute: { instrument: 'piccolo', volume: 90, pan: -0.25, room: 0.45 },
    pipe: { instrument: 'shakuhachi', volume: 104, pan: 0.2, room: 0.45 },
    lute: { instrument: 'shamisen', volume: 112, pan: -0.4, room: 0.3 },
    koto: { instrument: 'koto', volume: 84, pan: 0.45, room: 0.4 },
    horns: { instrument: 'horn', volume: 108, pan: 0.3, room: 0.55, sings: true },
    strings: { instrument: 'strings', volume: 42, room: 0.5 },
    bass: { instrument: 'doubleBass', volume: 92, room: 0.2, touch: 0.6 },
    taiko: { instrument: 'taiko', volume: 78, room: 0.45 },
    drums: { kit: 'room', volume: 78, room: 0.4 },
  },
  sections: [
    {
      chords: 'Am | C | F | G | Am | C | F G | Am',
      play: { ...procession, lute: shifted(dance, -12), koto: arpeggio('1.3.5.3.', 'a3') },
    },
    {
      chords: 'Am | C | F | G | Am | C | F G | Am',
      level: 1.04,
      play: {
        ...procession,
        flute: dance,
        pipe: shifted(dance, -12),
        lute: arpeggio('1.11.111', 'a3'),
        strings: comp('x..x..x.', 'e4', 3),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | Dm7 | G',
      level: 1.05,
      play: {
        ...procession,
        horns: `c5:4. a4:8 f4:4 a4 | d5:4. b4:8 g4:2 | e5:4. d5:8 b4:4 g4 | c5:2 a4 | c5:4. d5:8 f5:4 c5 | d5:4. e5:8 g5:2 | f5:4. d5:8 a4:4 d5 | d5:2. r:4`,
        lute: arpeggio('1323132313231323', 'a3'),
        koto: arpeggio('13531353', 'a4'),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Am | C | F | G | Am | C | F G | Am',
      level: 1.08,
      play: {
        ...procession,
        flute: dance,
        pipe: shifted(dance, -12),
        lute: shifted(dance, -12),
        koto: arpeggio('1353135313531353', 'a3'),
        horns: `a4:2 e4 | g4:2 c5 | a4:2 c5 | b4:2 d5 | c5:2 e5 | g4:2 c5 | c5:2 b4 | a4:2. r:4`,
        strings: comp('x..x..x.', 'e4', 3),
      },
    },
  ],
}
