/*
 * Lays out a band score of three eight-bar sections and a four-bar tail over one repeating rhythm
 * group. The clarinet carries the tune first, the trumpet leads the contrasting second section,
 * and the tune then returns over its original chords with the bells doubling it an octave higher.
 * The tail has its own clarinet line and sets no `level`, unlike the two sections before it.
 */
import { bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Tuba and banjo interlock although their grids differ. The tuba's eight-step bar puts degrees 1
 * and 5 on steps 0 and 4, which are beats one and three; the banjo's sixteen-step bar strikes
 * steps 2, 6, 10 and 14, the halves between the beats, plus a pickup on step 15. Moving either by
 * a step breaks that exchange.
 */
const band = {
  tuba: bass('1...5...|1...5.6.'),
  banjo: comp('..x...x...x...xx', 'e4', 3),
  drums: drums({
    kick: 'x.......x.......',
    snare: '....x.......x.x.|....x.......xxx.',
    hat: 'x.x.x.x.x.x.x.x.',
    shaker: 'oxoxoxoxoxoxoxox',
  }),
}

/**
 * Kept as raw text and parsed at each use, because the octave is chosen there: `line(tune)` for
 * the clarinet, `line(tune, 12)` for the bells, which turns the opening g5 into g6. Bars five and
 * six repeat bars one and two, so an edit to the opening belongs in both places.
 */
const tune = `g5:8 e5 g5 c6 b5:4 g5 | a5:8 g5 a5 c6 e6:2 | d6:8 c6 a5 f5 a5:4 c6 | b5:8 a5 g5 a5 b5:4 r |
  g5:8 e5 g5 c6 b5:4 g5 | a5:8 g5 a5 c6 e6:2 | f6:8 e6 d6 c6 b5 a5 g5 b5 | c6:4 g5 c6:2`

/** A band plays on the pier, and a seal keeps the balls in the air: a sunny two-step in C. */
export const sealBase: Score = {
  tempo: 112,
  players: {
    clarinet: { instrument: 'clarinet', volume: 108, pan: 0.15, room: 0.45, sings: true },
    trumpet: { instrument: 'mutedTrumpet', volume: 84, pan: -0.25, room: 0.45 },
    bells: { instrument: 'xylophone', volume: 72, pan: 0.5, room: 0.4 },
    organ: { instrument: 'accordion', volume: 50, pan: -0.4, room: 0.5 },
    banjo: { instrument: 'steelGuitar', volume: 82, pan: 0.35, room: 0.3 },
    tuba: { instrument: 'tuba', volume: 104, room: 0.2, touch: 0.7 },
    drums: { kit: 'standard', volume: 74, room: 0.3 },
  },
  sections: [
    { chords: 'C | Am | F | G | C | Am | Dm G | C', play: { ...band, clarinet: line(tune) } },
    {
      chords: 'F | C | G7 | C | F | C | D7 | G7',
      level: 1.03,
      play: {
        ...band,
        trumpet: `a4:4. f4:8 a4:4 c5 | g4:4. e4:8 g4:2 | f4:8 g4 a4 b4 d5:4 b4 | c5:4 e5 c5:2 |
          a4:4. c5:8 f5:4 e5 | e5:8 d5 c5 g4 e4:2 | f#4:8 a4 d5 c5 a4:4 f#4 | g4:8 a4 b4 c5 d5:4 r`,
        organ: comp('x---------------', 'g4', 3),
        bells: `r:1 | r:2 c6:8 e6 g6:4 | r:1 | r:2 g6:8 e6 c6:4 | r:1 | r:2 c6:8 e6 g6:4 | r:1 | r:2 d6:8 g6 b6:4`,
      },
    },
    {
      chords: 'C | Am | F | G | C | Am | Dm G | C',
      level: 1.06,
      play: {
        ...band,
        clarinet: line(tune),
        bells: line(tune, 12),
        organ: comp('x-------x-------', 'g4', 3),
        trumpet: `r:1 | r:2 r:8 a4 c5 e5 | r:1 | r:2 r:8 g4 b4 d5 | r:1 | r:2 r:8 a4 c5 e5 | r:1 | r:4 g4 [e4 c5]:2`,
      },
    },
    {
      chords: 'F | G | Em Am | Dm G',
      play: {
        ...band,
        clarinet: `a5:8 c6 f6 c6 a5:4 c6 | b5:8 d6 g6 d6 b5:4 d6 | e6:8 d6 b5 g5 c6 b5 a5 e5 | f5:8 a5 d6 a5 b5:4 r`,
        organ: comp('x-------x-------', 'g4', 3),
      },
    },
  ],
}
