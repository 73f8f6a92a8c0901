/*
 * Builds a piece in six sections of eight bars, each bar three quarters long, which is why beats
 * is 3 and a full bar of rest is r:2. with its dot. The jig belongs to sections 1, 2 and 6, the
 * shanty to 3 and 4, and section 5 has a whistle strain of its own. Instruments swap the lead and
 * the derived lower line on each return. The chords are typed out in every section, so a new chord
 * under the jig has to be changed in three places.
 */
import { at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Six steps make a bar, felt as two groups of three: the kick opens the first, the rim the second,
 * on step 4, and the bass has its 1 and 5 on the same two steps.
 */
const deck = {
  guitar: comp('x.xx.x', 'd3', 3),
  banjo: comp('.xx.xx', 'a3', 3),
  bass: bass('1--5--|1--5-a', 'e1'),
  drums: drums({
    softKick: 'x.....',
    rim: '...x..',
    tambourine: '..x..x',
    shaker: 'xooxoo',
  }),
}

/**
 * Lengths count in eighths: the first bar is 2+1+2+1, six in all. In bar 7 three eighths go to Em,
 * g5 b5 g5, and three to A7, e5 c#5 e5.
 */
const jig = line(`f#5:4 a5:8 d6:4 a5:8 | b5:8 a5 f#5 a5:4. | e5:4 g5:8 c6:4 g5:8 | a5:8 g5 e5 g5:4. |
  d6:8 b5 g5 d6 b5 g5 | a5:8 f#5 d5 f#5:4 a5:8 | g5:8 b5 g5 e5 c#5 e5 | d5:4. d5:4 r:8`)
/**
 * Its chords are those of sections 3 and 4, where first the fiddle and then the accordion leads.
 */
const shanty = line(`d5:4. f#5:4. | g5:4 f#5:8 e5:4 d5:8 | f#5:4. a5:4. | e5:2. | b5:4. a5:4 f#5:8 | g5:4 a5:8 b5:4. |
  a5:8 g5 e5 g5 e5 c#5 | d5:2.`)

/** The ship rocks in the lagoon: a jig and a shanty on accordion, whistle and fiddle. In D, with a C that sailors like. */
export const inkyBase: Score = {
  tempo: 152,
  beats: 3,
  players: {
    accordion: { instrument: 'accordion', volume: 112, pan: -0.15, room: 0.35 },
    whistle: { instrument: 'whistle', volume: 68, pan: 0.25, room: 0.5 },
    fiddle: { instrument: 'fiddle', volume: 88, pan: 0.2, room: 0.4 },
    crew: { instrument: 'choir', volume: 74, room: 0.6 },
    bells: { instrument: 'glockenspiel', volume: 62, pan: 0.4, room: 0.5 },
    banjo: { instrument: 'banjo', volume: 56, pan: 0.45, room: 0.25 },
    guitar: { instrument: 'steelGuitar', volume: 62, pan: -0.45, room: 0.25 },
    bass: { instrument: 'doubleBass', volume: 100, room: 0.2, touch: 0.8 },
    drums: { kit: 'brush', volume: 106, room: 0.3 },
  },
  sections: [
    { chords: 'D | D | C | C | G | D | Em A7 | D', play: { ...deck, accordion: jig } },
    {
      chords: 'D | D | C | C | G | D | Em A7 | D',
      level: 1.03,
      play: { ...deck, accordion: at(0.85, shifted(below(jig, 2), -12)), whistle: jig },
    },
    {
      chords: 'Bm | G | D | A | Bm | G | Em A7 | D',
      level: 1.02,
      play: {
        ...deck,
        fiddle: shanty,
        crew: comp('x-----', 'd4', 3),
        bells: 'r:2. | r:2. | r:2. | r:4. e6:8 a6 e6 | r:2. | r:2. | r:2. | r:4. d6:8 f#6 a6',
      },
    },
    {
      chords: 'Bm | G | D | A | Bm | G | Em A7 | D',
      level: 1.05,
      play: { ...deck, accordion: shanty, fiddle: at(0.85, below(shanty, 2)), crew: comp('x-----', 'd4', 3) },
    },
    {
      chords: 'Em | D | Em | Bm | C | G | A | A7',
      level: 1.03,
      play: {
        ...deck,
        whistle: `e5:4 g5:8 b5:4 g5:8 | a5:4 f#5:8 d5:4. | e5:8 f#5 g5 b5:4 e6:8 | d6:4 b5:8 f#5:4. |
          e5:8 g5 c6 e6:4 c6:8 | d6:8 b5 g5 b5:4. | c#6:4 e6:8 a5:4 c#6:8 | e6:4. r:4.`,
        accordion: comp('x--x--', 'e4', 3),
      },
    },
    {
      chords: 'D | D | C | C | G | D | Em A7 | D',
      level: 1.06,
      play: {
        ...deck,
        accordion: jig,
        fiddle: at(0.8, below(jig, 2)),
        whistle: at(0.7, jig),
        crew: comp('x-----', 'd4', 3),
      },
    },
  ],
}
