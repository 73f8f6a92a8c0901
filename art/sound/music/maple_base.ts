/*
 * Describes a 24-bar score in which two wind players trade roles. The flute has the tune first;
 * then the ocarina takes it 12 higher while the flute drops to short answers, and in the third
 * section the flute leads again with the ocarina answering in the even bars. Lute and strings join
 * from the second section on. The first two sections spell out the same chords separately, so a
 * change for the tune has to be made in both.
 */
import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The koto uses sixteen steps a bar and the rest eight, yet the patterns that differ from bar to
 * bar all repeat after two bars.
 */
const garden = {
  koto: arpeggio('1.3.5.4.2.3.5.3.|1.3.5.6.5.4.3.2.', 'a3'),
  belly: comp('..x...x.|..x..xx.', 'e3', 2),
  bass: bass('1--.5-1.|1--.5-b.', 'e1'),
  drums: drums({
    lowTom: 'x.......|x.....o.',
    highBlock: '..x.x...|..x.x.x.',
    lowBlock: '......x.|......xx',
    shaker: 'o.o.o.o.',
    triangle: 'x.......|........',
  }),
}

/**
 * Bar 1 shows why lengths are restated: three eighths, a quarter, three eighths. Without the :8 on
 * d5 the quarter would carry on and the bar would reach eleven eighths instead of eight.
 */
const stroll = line(`a4:8 c5 d5 e5:4 d5:8 c5 a4 | c5:4 a4:8 c5 d5:4. r:8 | e5:8 g5 e5 d5 c5:4 e5 | d5:2. r:4 |
  a5:8 g5 e5 g5:4 e5:8 d5 e5 | c5:4 d5:8 c5 a4:4. r:8 | d5:8 e5 g5 e5 d5:4 b4:8 d5 | a4:2. r:4`)

/** A raccoon dog ambles through a temple garden and drums on his belly. In A minor, without its second and sixth. */
export const mapleBase: Score = {
  tempo: 100,
  swing: 0.57,
  players: {
    flute: { instrument: 'shakuhachi', volume: 104, pan: -0.2, room: 0.55, sings: true },
    ocarina: { instrument: 'ocarina', volume: 108, pan: 0.25, room: 0.5, sings: true },
    koto: { instrument: 'koto', volume: 98, pan: 0.4, room: 0.4 },
    lute: { instrument: 'shamisen', volume: 88, pan: -0.45, room: 0.3 },
    belly: { instrument: 'marimba', volume: 92, pan: -0.1, room: 0.35 },
    strings: { instrument: 'slowStrings', volume: 42, room: 0.65 },
    bass: { instrument: 'pizzicato', volume: 104, room: 0.35 },
    drums: { kit: 'room', volume: 90, room: 0.45 },
  },
  sections: [
    { chords: 'Am | F | C | G | Am | F | G | Am', play: { ...garden, flute: stroll } },
    {
      chords: 'Am | F | C | G | Am | F | G | Am',
      level: 1.03,
      play: {
        ...garden,
        ocarina: shifted(stroll, 12),
        flute: `r:1 | r:2 r:8 a4:8 c5:4 | r:1 | r:4 g5:16 e5 d5 e5 d5:4 r | r:1 | r:2 r:8 c5:8 a4:4 | r:1 | r:4 e5:16 g5 a5 g5 a5:4 r`,
        lute: arpeggio('1..2.3..|1..2.33.', 'a3'),
        strings: at(0.9, arpeggio('1-------', 'e4')),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | Am | G',
      level: 1.06,
      play: {
        ...garden,
        flute: `a5:4. g5:8 f5:4 a5 | g5:4. e5:8 d5:2 | e5:4. g5:8 b5:4 g5 | a5:2. r:4 |
          c6:4. a5:8 f5:4 a5 | b5:4. g5:8 d5:4 g5 | a5:8 g5 e5 d5 c5:4 e5 | d5:2. r:4`,
        ocarina: `r:1 | r:2 d6:16 e6 d6 b5 g5:4 | r:1 | r:4 c6:16 d6 e6 d6 c6:4 a5 | r:1 | r:2 g6:16 e6 d6 b5 g5:4 | r:1 | r:4 d6:16 e6 g6 e6 d6:4 b5`,
        lute: arpeggio('1.13.1.3|1.13.131', 'a3'),
        strings: comp('x-------', 'e4', 3),
      },
    },
  ],
}
