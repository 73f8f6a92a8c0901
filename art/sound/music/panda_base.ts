/*
 * Builds a swung score of four eight-bar sections on the shared backing in kitchen. The tune in
 * dish goes from flute to fiddle, gives way to a separate fiddle melody in the third section, and
 * comes back on both players at once. While the fiddle has the tune in the second section, the
 * flute is silent in the odd bars and answers in the even ones.
 */
import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * High and low block never strike together: the low one sounds on the fifth eighth, which both
 * bars of the high pattern leave empty. The lute key is just the name of a part, and its entry in
 * players gives it a banjo sound.
 */
const kitchen = {
  bass: bass('1..5.1..|1..5.3.a', 'e1'),
  lute: comp('..x...x.|..x..xx.', 'g3', 3),
  drums: drums({
    softKick: 'x.....x.',
    rim: '..x...x.|..x...xx',
    highBlock: 'x..x..x.|x..x.xx.',
    lowBlock: '....x...',
    shaker: 'oxoxoxox',
    triangle: 'x.......|........',
  }),
}

/**
 * The tune needs the chords G, Em, C, D, Em, C, Am7 D, G under it. That string is written out in
 * three sections, so a change to the harmony has to be made in all three. Its seventh bar holds
 * two chords and still counts as one bar.
 */
const dish = line(`d5:8 e5 g5 a5 b5:4 a5:8 g5 | e5:4 g5:8 e5 d5:2 | e5:8 g5 a5 b5 d6:4 b5:8 a5 | a5:2. r:4 |
  b5:8 b5 a5 g5 a5:4 e5 | g5:8 g5 e5 d5 e5:4 b4 | d5:8 e5 g5 a5 b5 a5 e5 a5 | g5:4 d5:8 e5 g5:4 r`)

/** A panda whistles at his wok while the night market wakes up. Pentatonic on G, with a swing. */
export const pandaBase: Score = {
  tempo: 112,
  swing: 0.6,
  players: {
    flute: { instrument: 'flute', volume: 100, pan: -0.2, room: 0.45, sings: true },
    fiddle: { instrument: 'fiddle', volume: 92, pan: 0.2, room: 0.45, sings: true },
    dulcimer: { instrument: 'dulcimer', volume: 98, pan: 0.4, room: 0.4 },
    lute: { instrument: 'banjo', volume: 74, pan: -0.4, room: 0.3 },
    marimba: { instrument: 'marimba', volume: 88, pan: 0.1, room: 0.35 },
    strings: { instrument: 'slowStrings', volume: 46, room: 0.6 },
    bass: { instrument: 'doubleBass', volume: 104, room: 0.2 },
    drums: { kit: 'brush', volume: 92, room: 0.35 },
  },
  sections: [
    {
      chords: 'G | Em | C | D | Em | C | Am7 D | G',
      play: { ...kitchen, flute: dish, marimba: arpeggio('1.3.5.3.', 'g3') },
    },
    {
      chords: 'G | Em | C | D | Em | C | Am7 D | G',
      level: 1.03,
      play: {
        ...kitchen,
        fiddle: dish,
        dulcimer: arpeggio('1.3.4.3.|5.4.3.2.', 'g4'),
        flute: `r:1 | r:2 d6:16 e6 d6 b5 g5:4 | r:1 | r:4 d6:16 e6 f#6 e6 d6:4 a5 | r:1 | r:2 e6:16 g6 e6 d6 c6:4 | r:1 | r:4 b5:16 d6 e6 d6 g6:4 r`,
        strings: at(0.9, comp('x-------', 'd4', 3)),
      },
    },
    {
      chords: 'C | D | Bm | Em | C | D | Am7 | D7',
      level: 1.05,
      play: {
        ...kitchen,
        fiddle: `e5:4. g5:8 c6:4 g5 | f#5:4. a5:8 d6:2 | d6:4. b5:8 f#5:4 b5 | g5:2 e5 | e5:8 g5 c6 d6 e6:4 c6 | d6:4. a5:8 f#5:2 | g5:8 a5 c6 a5 g5:4 e5 | d5:2. r:4`,
        marimba: arpeggio('13531353', 'g3'),
        dulcimer: `r:1 | r:2 a5:16 b5 d6 b5 a5:4 | r:1 | r:2 b5:16 d6 e6 d6 b5:4 | r:1 | r:2 a5:16 d6 f#6 d6 a5:4 | r:1 | r:4 d5:16 e5 g5 a5 b5 d6 e6 g6 a6:4`,
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'G | Em | C | D | Em | C | Am7 D | G',
      level: 1.07,
      play: {
        ...kitchen,
        flute: shifted(dish, 12),
        fiddle: dish,
        dulcimer: arpeggio('1.3.4.3.', 'g4'),
        marimba: arpeggio('1.3.5.3.', 'g3'),
        strings: comp('x---x---', 'd4', 3),
      },
    },
  ],
}
