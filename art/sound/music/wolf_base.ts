/*
 * Builds three quiet eight-bar sections over one bed of harp, strings, bass and light percussion.
 * The flute has the call in the outer sections, and the horn has a second melody in the middle
 * one. When the call returns, the horn follows it with a line derived from the same notes.
 */
import { arpeggio, at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The bell plays in each bar, but the triangle only in the second of two, so the pattern is two
 * bars long.
 */
const snow = {
  harp: arpeggio('1.2.3.4.|3.2.4.2.', 'a3'),
  strings: comp('x-------', 'e3', 3),
  bass: bass('1-------|1---5---', 'e1'),
  drums: drums({
    jingleBell: 'x.o.x.o.',
    lowTom: 'x.......|x....o..',
    triangle: '........|......x.',
  }),
}

/**
 * Works over both endings of its chords: bar seven closes on `b4`, which belongs to the E7 that
 * the third section adds there.
 */
const call = line(`e5:4. a5:8 g5:4 e5 | d5:4. e5:8 c5:2 | a4:4 c5:8 e5 d5:4 c5 | b4:2. r:4 |
  e5:4. a5:8 b5:4 c6 | b5:8 a5 g5 e5 a5:2 | f5:4 e5:8 d5 c5:4 b4 | a4:2. r:4`)
/**
 * Written an octave above where the horn plays it; the section applies the shift of -12.
 */
const lights = line(`c6:2 b5:8 a5 g5:4 | a5:4. g5:8 e5:2 | f5:4 g5:8 a5 c6:4 a5 | g5:2. r:4 |
  c6:4. d6:8 e6:4 c6 | b5:4. g5:8 e5:2 | a5:4 f5:8 e5 d5:4 f5 | e5:2. r:4`)

/** Snow under a still sky: flute and harp, and far voices. In A minor. */
export const wolfBase: Score = {
  tempo: 100,
  players: {
    flute: { instrument: 'flute', volume: 96, pan: -0.15, room: 0.6, sings: true },
    horn: { instrument: 'horn', volume: 84, pan: 0.25, room: 0.6, sings: true },
    celesta: { instrument: 'celesta', volume: 92, pan: 0.4, room: 0.6 },
    choir: { instrument: 'choir', volume: 62, room: 0.7 },
    strings: { instrument: 'slowStrings', volume: 60, room: 0.6 },
    harp: { instrument: 'harp', volume: 96, pan: -0.35, room: 0.5 },
    bass: { instrument: 'doubleBass', volume: 92, room: 0.3 },
    drums: { kit: 'orchestra', volume: 84, room: 0.5 },
  },
  sections: [
    { chords: 'Am | F | Am | Em | Am | C | Dm | Am', play: { ...snow, flute: call } },
    {
      chords: 'F | C | F | G | Am | Em | Dm | E7',
      level: 1.03,
      play: {
        ...snow,
        horn: shifted(lights, -12),
        celesta: arpeggio('..1.3.5.|........', 'c6'),
        choir: comp('x-------', 'c4', 3),
      },
    },
    {
      chords: 'Am | F | Am | Em | Am | C | Dm E7 | Am',
      level: 1.05,
      play: {
        ...snow,
        flute: call,
        horn: at(0.7, shifted(below(call), -12)),
        celesta: arpeggio('....1353|........', 'a5'),
        choir: comp('x-------', 'c4', 3),
      },
    },
  ],
}
