/*
 * Builds a dance of four eight-bar sections, where march is the shared rhythm bed and dance the
 * tune. The lute plays the tune first, the fiddle takes it in the second section, and at the end
 * the flute doubles the fiddle through shifted(). In the third section the horns lead a new melody
 * on other chords and the fiddle runs around it in sixteenths.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The congas fit into each other: the low one takes eighths 1, 4 and 7, the high one 2, 3, 5, 6
 * and 8, so together they fill the bar without a shared stroke. The shaker has sixteen marks to
 * the bar and moves twice as fast.
 */
const march = {
  bass: bass('1.11.1.5|1.11.5.8', 'e1'),
  taiko: bass('1..1..1.|1..1.11.', 'c2'),
  drums: drums({
    kick: 'x...x...',
    lowConga: 'x..x..x.',
    highConga: '.xx.xx.x',
    tambourine: '..x...x.|..x..xx.',
    clap: '....x...',
    shaker: 'xoxoxoxoxoxoxoxo',
  }),
}

/**
 * The first seven bars share one rhythm: an eighth, two sixteenths, four eighths and a quarter,
 * four beats in all. The eighth bar breaks it and ends on two quarters.
 */
const dance =
  line(`b4:8 b4:16 c5 b4:8 a4 g#4 a4 b4:4 | g#4:8 a4:16 b4 a4:8 g#4 f4 g#4 e4:4 | a4:8 a4:16 b4 c5:8 b4 a4 c5 f5:4 | e5:8 d5:16 c5 b4:8 a4 g#4 b4 e5:4 |
  e5:8 e5:16 f5 e5:8 d5 c5 d5 e5:4 | f5:8 e5:16 d5 c5:8 b4 a4 b4 c5:4 | d5:8 f5:16 e5 d5:8 c5 a4 c5 d5:4 | b4:8 c5:16 b4 a4:8 g#4 b4:4 e5`)
/**
 * The horn lines of the second and fourth sections are written as notes of these chords, such as
 * a4 and c5 over F, so they must change along with it.
 */
const CHORDS = 'E | E | F | E | Am | F | Dm | E'

/** The doors of the tomb stand open, and the court dances among its gold: the free games. In E. */
export const pharaohFeature: Score = {
  tempo: 132,
  players: {
    fiddle: { instrument: 'fiddle', volume: 106, pan: 0.2, room: 0.4 },
    flute: { instrument: 'piccolo', volume: 80, pan: -0.25, room: 0.45 },
    lute: { instrument: 'shamisen', volume: 108, pan: -0.4, room: 0.3 },
    dulcimer: { instrument: 'dulcimer', volume: 60, pan: 0.45, room: 0.4 },
    horns: { instrument: 'horn', volume: 84, pan: 0.3, room: 0.55, sings: true },
    strings: { instrument: 'strings', volume: 42, room: 0.5 },
    bass: { instrument: 'doubleBass', volume: 92, room: 0.2, touch: 0.6 },
    taiko: { instrument: 'taiko', volume: 82, room: 0.45 },
    drums: { kit: 'room', volume: 74, room: 0.4 },
  },
  sections: [
    { chords: CHORDS, play: { ...march, lute: dance, dulcimer: arpeggio('1353135313531353', 'e4') } },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...march,
        fiddle: dance,
        lute: arpeggio('1.11.111', 'e3'),
        horns: 'e4:2 g#4 | b4:2 g#4 | a4:2 c5 | b4:2 g#4 | c5:2 e4 | a4:2 c5 | f4:2 a4 | g#4:2. r:4',
        strings: comp('x..x..x.', 'e3', 3),
      },
    },
    {
      chords: 'Am | G | F | E | Am | G | F | E',
      level: 1.04,
      play: {
        ...march,
        horns:
          'c5:4. b4:8 a4:4 e4 | d5:4. c5:8 b4:2 | c5:4. b4:8 a4:4 f4 | b4:4. a4:8 g#4:2 | e5:4. d5:8 c5:4 a4 | g5:4. f5:8 d5:2 | f5:4. e5:8 c5:4 a4 | e5:2. r:4',
        fiddle: `e5:16 f5 e5 c5 e5:8 a4 c5:4 e5 | d5:16 e5 d5 b4 d5:8 g4 b4:4 d5 | c5:16 d5 c5 a4 c5:8 f4 a4:4 c5 | b4:16 c5 b4 g#4 b4:8 e4 g#4:4 b4 |
          e5:16 f5 e5 c5 e5:8 a4 c5:4 e5 | d5:16 e5 d5 b4 d5:8 g4 b4:4 d5 | c5:16 d5 c5 a4 c5:8 f4 a4:4 c5 | b4:16 c5 d5 e5 f5 e5 d5 b4 e5:4 r`,
        strings: comp('x-------', 'e3', 3),
        dulcimer: arpeggio('1353135313531353', 'e4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.07,
      play: {
        ...march,
        fiddle: dance,
        flute: shifted(dance, 12),
        lute: arpeggio('1.11.111', 'e3'),
        horns: 'e4:2 g#4 | b4:2 g#4 | a4:2 c5 | b4:2 e5 | c5:2 e5 | a4:2 c5 | f4:2 a4 | g#4:2 b4',
        strings: comp('x..x..x.', 'e3', 3),
      },
    },
  ],
}
