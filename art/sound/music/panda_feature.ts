/*
 * Builds a fast score of four eight-bar sections over the shared bass, taiko and drums in flames.
 * The tune in toss starts on the lute, moves to the fiddle, pauses for a new melody over other
 * chords, and returns on fiddle, flute and lute together. The lute is not part of flames, so each
 * section says whether it plays the tune or a broken chord pattern.
 */
import { arpeggio, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Some patterns have eight marks to the bar and others sixteen, which is a grid twice as fine: the
 * hat marks eighths, while taiko and high block are placed on sixteenths. Bar lines must stay
 * where they are for the two grids to agree.
 */
const flames = {
  bass: bass('1.1.5.1.|1.1.5.3a', 'e1'),
  taiko: bass('1...1.1.1...1.1.|1...1.1.1.1.1111', 'a1'),
  drums: drums({
    kick: 'x...x...|x..xx...',
    snare: '..x...x.|..x...xx',
    hat: 'xxxxxxxx',
    highBlock: 'x..x..x...x.x...',
    cowbell: 'x.......|....x...',
    chinaCymbal: 'x.......|........|........|........',
  }),
}

/**
 * Bar seven lies over two chords, C and D: its last four eighths, a5 f#5 d5 f#5, are all notes of
 * the D chord, so the turn has to stay on the third beat. The first bar adds up as an eighth and
 * two sixteenths, four eighths and a quarter.
 */
const toss =
  line(`e5:8 e5:16 g5 a5:8 b5 a5 g5 e5:4 | d5:8 e5 g5 e5 d5 b4 d5:4 | e5:8 e5:16 g5 a5:8 b5 d6 b5 a5:4 | b5:8 a5 g5 a5 b5:4 r |
  e6:8 e6:16 d6 b5:8 a5 b5 d6 e6:4 | d6:8 b5 a5 g5 a5:4 e5 | g5:8 a5 b5 g5 a5 f#5 d5 f#5 | e5:4 e5:8 b4 e5:4 r`)

/** The kitchen at full flame: everything flies through the air, and lands in time. In E minor. */
export const pandaFeature: Score = {
  tempo: 146,
  players: {
    fiddle: { instrument: 'fiddle', volume: 98, pan: 0.2, room: 0.4 },
    flute: { instrument: 'piccolo', volume: 76, pan: -0.25, room: 0.45 },
    lute: { instrument: 'shamisen', volume: 108, pan: -0.4, room: 0.3 },
    dulcimer: { instrument: 'dulcimer', volume: 92, pan: 0.45, room: 0.35 },
    brass: { instrument: 'brass', volume: 80, pan: 0.1, room: 0.45 },
    strings: { instrument: 'strings', volume: 46, room: 0.5 },
    bass: { instrument: 'pickedBass', volume: 92, room: 0.15 },
    taiko: { instrument: 'taiko', volume: 72, room: 0.4 },
    drums: { kit: 'room', volume: 82, room: 0.3 },
  },
  sections: [
    {
      chords: 'Em | G | C | D | Em | G | C D | Em',
      play: { ...flames, lute: shifted(toss, -12), dulcimer: arpeggio('1.3.5.3.', 'e4') },
    },
    {
      chords: 'Em | G | C | D | Em | G | C D | Em',
      level: 1.04,
      play: {
        ...flames,
        fiddle: toss,
        lute: arpeggio('1.11.111', 'e3'),
        brass: comp('x.....x.|x..x....', 'e4', 3),
        strings: comp('x..x..x.', 'e4', 3),
      },
    },
    {
      chords: 'C | D | Bm | Em | C | D | Am7 | B7',
      level: 1.05,
      play: {
        ...flames,
        fiddle: `g5:4. e5:8 c5:4 e5 | a5:4. f#5:8 d5:2 | b5:4. a5:8 f#5:4 d5 | g5:2 e5 | g5:4. a5:8 c6:4 g5 | a5:4. b5:8 d6:2 | c6:4. a5:8 e5:4 a5 | b5:2. r:4`,
        dulcimer: arpeggio('1353135313531353', 'e4'),
        lute: arpeggio('13231323', 'e3'),
        strings: comp('x-------', 'e4', 3),
        brass: comp('x---..x.', 'e4', 3),
      },
    },
    {
      chords: 'Em | G | C | D | Em | G | C D | Em',
      level: 1.08,
      play: {
        ...flames,
        fiddle: toss,
        flute: shifted(toss, 12),
        lute: shifted(toss, -12),
        dulcimer: arpeggio('1353135313531353', 'e4'),
        brass: comp('x.....x.|x..x..x.', 'e4', 3),
        strings: comp('x..x..x.', 'e4', 3),
      },
    },
  ],
}
