/*
 * Sets two moods against each other and then joins them: 8 bars in D minor, 8 quieter ones in D
 * major, and 12 louder ones back in minor. The middle section leaves out the shared `march` and
 * gives `low` and `drums` gentler parts of its own, while flute, choir, harp and violins take
 * over. The finale spreads `march` again and adds horns, choir, harp and violins together. Both
 * the second and the third section close on an A chord, which pulls back to the D minor that opens
 * the outer sections.
 */
import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Only the low strings and the kit are shared here; the outer sections give the taiko its own
 * pattern through `bass`, since that player has an instrument and not a kit. `low` follows
 * whatever chords a section names, and its second bar ends in `71` where the first has `1.`, a
 * small push into the next bar. The trombones of the first section work differently: their fifths
 * are spelled out, d3 a3 for Dm, bb2 f3 for Bb, so new chords there need new trombone notes too.
 */
const march = {
  low: bass('1.1.5.1.|1.1.5.71', 'd2'),
  drums: drums({ kick: 'x...x...', lowTom: 'x..xx.x.|x..xx.xx', snare: 'o.oxo.ox', crash: '........' }),
}

/** Two banners, one choice: the forest answers the mountain. Horns and drums against harp and choir. In D minor. */
export const campChoice: Score = {
  tempo: 104,
  players: {
    horns: { instrument: 'horn', volume: 106, pan: 0.25, room: 0.6, sings: true },
    trombones: { instrument: 'trombone', volume: 65, pan: 0.4, room: 0.5 },
    flute: { instrument: 'flute', volume: 106, pan: -0.3, room: 0.6, sings: true },
    choir: { instrument: 'choir', volume: 65, room: 0.7, sings: true },
    violins: { instrument: 'strings', volume: 118, pan: -0.3, room: 0.55, sings: true },
    short: { instrument: 'pizzicato', volume: 70, pan: -0.1, room: 0.4 },
    harp: { instrument: 'harp', volume: 64, pan: -0.5, room: 0.5 },
    low: { instrument: 'cello', volume: 97, pan: 0.2, room: 0.35, touch: 0.6 },
    taiko: { instrument: 'taiko', volume: 100, room: 0.5 },
    drums: { kit: 'room', volume: 80, room: 0.5 },
  },
  sections: [
    {
      chords: 'Dm | Bb | Gm | A7 | Dm | Bb | C | Dm',
      play: {
        ...march,
        horns: `d4:4 a4 d5:4. c5:8 | bb4:4. a4:8 f4:2 | g4:4 bb4 d5:4. c5:8 | a4:2. r:4 | d4:4 a4 d5:4. e5:8 | f5:4. e5:8 d5:2 | c5:4. d5:8 e5:4 g4 | d5:2. r:4`,
        trombones: `[d3 a3]:4!' r r:2 | [bb2 f3]:4!' r r:2 | [g2 d3]:4!' r r:2 | [a2 e3]:4!' r [a2 e3]:8' [a2 e3]' r:4 | [d3 a3]:4!' r r:2 | [bb2 f3]:4!' r r:2 | [c3 g3]:4!' r r:2 | [d3 a3]:4!' r [d3 a3]:8' [d3 a3]' r:4`,
        short: arpeggio('13231323', 'd4'),
        taiko: bass('1.......|1.....11', 'd2'),
      },
    },
    {
      chords: 'D | G/D | D | A | Bm | G | Em7 | A',
      level: 0.96,
      play: {
        flute: `r:8 a4 d5 f#5 e5:4 d5 | b5:4. a5:8 g5:4 d5 | r:8 d5 f#5 a5 d6:4 a5 | c#6:4. b5:8 a5:2 | r:8 b4 d5 f#5 b5:4 d6 | d6:4. b5:8 g5:2 | e5:8 g5 b5 d6 b5:4 g5 | a5:2. r:4`,
        choir: 'f#4:2 a4 | g4:2 b4 | a4:2 f#4 | e4:2 c#5 | d5:2 b4 | b4:2 d5 | g4:2 b4 | a4:2 c#5',
        harp: arpeggio('1357531313575313', 'd4'),
        violins: at(0.7, comp('x-------', 'd4', 3)),
        low: bass('1---5---', 'd2'),
        drums: drums({ triangle: 'x.......|........', shaker: 'o.o.o.o.' }),
      },
    },
    {
      chords: 'Dm | Bb | F | C | Gm | Dm/F | Bb | A7 | Dm | Bb | Gm A7 | Dm A7',
      level: 1.08,
      play: {
        ...march,
        violins: `d5:4 a5 d6:4. c6:8 | bb5:4. a5:8 f5:2 | a5:4 c6 f6:4. e6:8 | e6:4. d6:8 c6:2 | d6:4 bb5 g5:4. bb5:8 | a5:4. f5:8 d5:2 | d5:4 f5 bb5 d6 | c#6:2 e6 |
          d6:4 a5 d6:4. e6:8 | f6:4. e6:8 d6:2 | bb5:4 d6 c#6 e6 | d6:4 r c#6:2`,
        horns: `f4:2 a4 | d4:2 f4 | f4:2 a4 | g4:2 e4 | bb4:2 g4 | f4:2 a4 | f4:2 bb4 | a4:2 g4 | f4:2 a4 | bb4:2 f4 | g4:2 a4 | f4:4 r e4:2`,
        choir: comp('x-------', 'a3', 3),
        trombones: comp('X...X...', 'd3', 2),
        harp: arpeggio('13575313', 'd4'),
        taiko: bass('1...1.11', 'd2'),
        short: arpeggio('13231323', 'd4'),
      },
    },
  ],
}
