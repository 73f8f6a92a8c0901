/*
 * Builds a three-section score as plain data: `players` gives each part its instrument and mix
 * settings, and each section pairs a chord string with a `play` map keyed by those same player
 * names. Zither, bass and drums run through all three sections while the lead moves from flute to
 * fiddle, with the flute answering in the even bars of the second section. Each section spans
 * eight chord bars, and its written melodies must add up to the same eight.
 */
import { arpeggio, at, bass, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Spread first in each section's `play`, so a key written after it would replace the shared part.
 * The figures are numbers and hits, not note names, which lets them sit under both the C-led and
 * the F-led progression. Written melodies work differently: a note without a length takes the last
 * one given, so `g5:4. a5:8 c6:4 d6` counts 1.5 + 0.5 + 1 + 1 = 4 beats.
 */
const water = {
  zither: arpeggio('1.2.3.4.5.4.3.2.|1.3.4.5.6.5.4.3.', 'c4'),
  bass: bass('1-----5-|1-----3-', 'c2'),
  drums: drums({
    highBlock: 'x.....x.',
    lowBlock: '...x....',
    triangle: 'x.......|........',
    lowTom: 'x.......|x.....o.',
    shaker: 'o.o.o.o.',
  }),
}

/** Lanterns drift down the river past painted gates: flute and fiddle take turns over a zither. Pentatonic on C. */
export const riverBase: Score = {
  tempo: 96,
  players: {
    flute: { instrument: 'flute', volume: 105, pan: -0.2, room: 0.55, sings: true },
    fiddle: { instrument: 'violin', volume: 118, pan: 0.2, room: 0.5, sings: true },
    dulcimer: { instrument: 'dulcimer', volume: 104, pan: 0.45, room: 0.4 },
    lute: { instrument: 'shamisen', volume: 91, pan: -0.45, room: 0.3 },
    zither: { instrument: 'koto', volume: 104, pan: 0.35, room: 0.4 },
    strings: { instrument: 'slowStrings', volume: 58, room: 0.65 },
    bass: { instrument: 'cello', volume: 83, room: 0.35 },
    drums: { kit: 'room', volume: 92, room: 0.45 },
  },
  sections: [
    {
      chords: 'C | Am | C | G | Am | F | Dm7 G | C',
      play: {
        ...water,
        flute: `g5:4. a5:8 c6:4 d6 | e6:4. d6:8 c6 a5 c6:4 | g5:4. a5:8 e5:4 g5 | d5:2. e5:8 g5 |
          a5:4. c6:8 d6:4 e6 | c6:4. d6:8 a5:4 g5 | a5:8 g5 f5 d5 g5:4 d5 | c5:2. r:4`,
      },
    },
    {
      chords: 'C | Am | C | G | Am | F | Dm7 G | C',
      level: 1.03,
      play: {
        ...water,
        fiddle: `g5:4. a5:8 c6:4 d6 | e6:4. g6:8 e6 d6 c6:4 | g5:4 c6:8 a5 g5:4 e5 | d5:2. g5:8 a5 |
          c6:4. d6:8 e6:4 a6 | g6:4 e6:8 d6 c6:4 a5 | d6:8 c6 a5 f5 d5:4 g5 | c6:2. r:4`,
        flute: `r:1 | r:2 r:8 a5:16 c6 e6:4 | r:1 | r:2 r:8 d6:16 e6 g6:4 | r:1 | r:2 r:8 a5:16 c6 f6:4 | r:1 | r:4 e6:16 g6 a6 g6 e6:4 r`,
        dulcimer: arpeggio('1.3.5.3.', 'c5'),
        strings: at(0.9, arpeggio('1-------', 'e4')),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | Am7 | G7sus4',
      level: 1.06,
      play: {
        ...water,
        fiddle: `c6:4. a5:8 f5:4 a5 | d6:4. b5:8 g5:2 | e6:4. d6:8 b5:4 g5 | a5:2 c6:4 e6 | f6:4. e6:8 c6:4 a5 | g6:4. e6:8 d6:4 b5 | c6:4. d6:8 e6:4 a5 | g5:2. r:4`,
        flute: 'a5:2 c6 | b5:2 d6 | g5:2 b5 | e5:2 a5 | c6:2 a5 | d6:2 g5 | e5:2 g5 | d6:2. r:4',
        lute: `f4:8 a4 c5 r f4 a4 c5:4 | g4:8 b4 d5 r g4 b4 d5:4 | e4:8 g4 b4 r e4 g4 b4:4 | a4:8 c5 e5 r a4 c5 e5:4 |
          f4:8 a4 c5 r f4 a4 c5:4 | g4:8 b4 d5 r g4 b4 d5:4 | a4:8 c5 e5 r g4 c5 e5:4 | g4:8 c5 d5 r d5:16 d5 d5 d5 g5:4`,
        dulcimer: arpeggio('1.3.5.3.', 'c5'),
      },
    },
  ],
}
