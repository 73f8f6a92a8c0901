/*
 * Assembles a fast score in which one shared rhythm section carries three sections and a single
 * written melody is used twice. The lute states that melody an octave down, then the fiddle takes
 * it at written pitch over the same chords while the flute fills the even bars. The last section
 * drops it for new horn and fiddle lines over a longer, twelve-bar progression.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The taiko is built with `bass()`, so its rhythm is written as chord degrees (here only 1)
 * instead of drum hits. Grids may differ between parts: the bass has eight steps to a bar and the
 * taiko sixteen, yet both patterns are two bars long. Sections of eight and twelve bars therefore
 * hold four and six whole passes.
 */
const procession = {
  bass: bass('1.1.5.1.|1.1.8.5.', 'e1'),
  taiko: bass('1..1..1.1.1.1...|1..1..1.1.111111', 'c2'),
  drums: drums({
    kick: 'x...x...',
    lowTom: 'x..xx.x.',
    chinaCymbal: '....x...|....x.x.',
    highBlock: 'x.xxx.xx',
    tambourine: '..x...x.',
    snare: '......o.|....o.xx',
  }),
}

/**
 * Eight bars that fit only the progression shared by the first two sections, so a chord change
 * there has to be made in both and checked against this line. Bar seven shows the tie: `e6:8 d6:16
 * c6 a5:8 c6` fills the two beats of Am, and `d6 g5 b5 d6` the two beats of G. Parsing it once
 * with `line()` gives a value that goes to the fiddle as it is and to the lute through
 * `shifted(dance, -12)`.
 */
const dance =
  line(`c6:8 c6:16 d6 e6:8 c6 a5 c6 g5:4 | a5:8 a5:16 c6 d6:8 e6 g6:4 e6 | g6:8 e6:16 d6 c6:8 d6 e6 d6 c6:4 | d6:8 b5 g5 b5 d6:4 r |
  c6:8 c6:16 d6 e6:8 g6 a6 g6 e6:4 | f6:8 e6:16 d6 c6:8 a5 c6:4 d6 | e6:8 d6:16 c6 a5:8 c6 d6 g5 b5 d6 | c6:4 c6:8 g5 c6:4 r`)

/** The gates stand open and the dragon boats race: drums, cymbals and plucked strings for the free games. In C. */
export const riverFeature: Score = {
  tempo: 132,
  players: {
    flute: { instrument: 'piccolo', volume: 83, pan: -0.2, room: 0.45 },
    fiddle: { instrument: 'fiddle', volume: 100, pan: 0.2, room: 0.4 },
    lute: { instrument: 'shamisen', volume: 118, pan: -0.4, room: 0.3 },
    dulcimer: { instrument: 'dulcimer', volume: 62, pan: 0.45, room: 0.4 },
    horns: { instrument: 'horn', shift: -12, volume: 83, pan: 0.3, room: 0.55, sings: true },
    strings: { instrument: 'strings', volume: 41, room: 0.5 },
    bass: { instrument: 'doubleBass', volume: 93, room: 0.2, touch: 0.6 },
    taiko: { instrument: 'taiko', volume: 75, room: 0.45 },
    drums: { kit: 'room', volume: 74, room: 0.4 },
  },
  sections: [
    {
      chords: 'C | Am | C | G | C | F | Am G | C',
      play: { ...procession, lute: shifted(dance, -12), dulcimer: arpeggio('13531353', 'c5') },
    },
    {
      chords: 'C | Am | C | G | C | F | Am G | C',
      level: 1.05,
      play: {
        ...procession,
        fiddle: dance,
        flute: `r:1 | r:2 r:8 e6:16 g6 a6:4 | r:1 | r:2 r:8 d6:16 e6 g6:4 | r:1 | r:2 r:8 c6:16 d6 f6:4 | r:1 | r:4 g6:16 a6 c7 a6 g6:4 r`,
        horns: 'e4:2 g4 | a4:2 e4 | g4:2 c5 | b4:2 d5 | c5:2 e4 | a4:2 c5 | c5:2 b4 | g4:2. r:4',
        dulcimer: arpeggio('1353135313531353', 'c5'),
        strings: comp('x..x..x.', 'e4', 3),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | C | C | Dm7 | Am | F | G',
      level: 1.06,
      play: {
        ...procession,
        horns: `c5:4. a4:8 f4:4 a4 | d5:4. b4:8 g4:2 | e5:4. d5:8 b4:4 g4 | c5:2 a4 | c5:4. d5:8 f5:4 c5 | d5:4. e5:8 g5:2 | e5:4. d5:8 c5:4 g4 | e5:2. r:4 | f5:4. d5:8 a4:4 d5 | e5:4. c5:8 a4:2 | c5:4 d5 f5 a5 | g5:2. r:4`,
        fiddle: `a5:16 c6 a5 f5 a5:8 c6 f6:4 c6 | b5:16 d6 b5 g5 b5:8 d6 g6:4 d6 | g5:16 b5 g5 e5 g5:8 b5 e6:4 b5 | a5:16 c6 a5 e5 a5:8 c6 e6:4 c6 |
          a5:16 c6 a5 f5 a5:8 c6 f6:4 c6 | b5:16 d6 b5 g5 b5:8 d6 g6:4 d6 | e6:8 g6 e6 c6 g5:4 c6 | e6:16 d6 c6 a5 g5:8 a5 c6:4 r |
          d6:8 f6 d6 a5 f5:4 a5 | c6:8 e6 c6 a5 e5:4 a5 | c6:8 f6 c6 a5 f5:4 a5 | b5:16 d6 e6 g6 e6 d6 b5 d6 g6:4 r`,
        strings: comp('x-------', 'e4', 3),
        dulcimer: arpeggio('1353135313531353', 'c5'),
        lute: arpeggio('1.11.111', 'c4'),
      },
    },
  ],
}
