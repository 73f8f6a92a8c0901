/*
 * Assembles a slow band piece from a fixed rhythm trio and a changing lead: vibraphone, then sax,
 * then muted trumpet, then vibraphone again. The trio is made once and spread into all four
 * sections, and each section adds its melody and backing on top. Melodies are written out against
 * the chord list above them, so both must keep the same number of bars: eight in the first three
 * sections, four in the last. In the second section the vibraphone only answers the sax, resting
 * through bars one, three, five and seven.
 */
import { at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Piano and snare have four-bar patterns, the bass has two bars and the ride one, so the whole
 * trio comes round after four bars. Sections of 8, 8, 8 and 4 bars hold that cycle 2, 2, 2 and 1
 * times; a section of six bars would stop in the middle of it.
 */
const trio = {
  piano: comp('...x..x.|x...x...|..x....x|...x..x.', 'e3'),
  bass: bass('1357|135a', 'e1'),
  drums: drums({
    ride: 'x.xox.xo',
    pedalHat: '..x...x.',
    softKick: 'o.......',
    snare: '........|...o....|......o.|...o...o',
  }),
}

/** Lamps glow, the curtain is still down: a small band plays for early guests. Slow swing in C with a way through E flat. */
export const theatreBase: Score = {
  tempo: 116,
  swing: 0.65,
  players: {
    vibraphone: { instrument: 'vibraphone', volume: 118, pan: 0.25, room: 0.45 },
    sax: { instrument: 'tenorSax', volume: 80, pan: -0.15, room: 0.4, sings: true },
    muted: { instrument: 'mutedTrumpet', volume: 84, pan: 0.1, room: 0.45, sings: true },
    clarinet: { instrument: 'clarinet', volume: 39, pan: -0.4, room: 0.45, sings: true },
    strings: { instrument: 'slowStrings', volume: 23, room: 0.6 },
    piano: { instrument: 'piano', volume: 52, pan: -0.3, room: 0.3, touch: 0.7 },
    bass: { instrument: 'doubleBass', volume: 63, room: 0.15, touch: 0.9 },
    drums: { kit: 'brush', volume: 71, room: 0.3 },
  },
  sections: [
    {
      chords: 'Cmaj7 | A7 | Dm7 | G7 | Em7 | A7 | Dm7 G7 | C6',
      play: {
        ...trio,
        vibraphone: `r:8 e5 g5 b5 r d6 b5 g5 | a5:4. g5:8 e5:4 c#5 | r:8 f5 a5 c6 r e6 c6 a5 | b5:4. a5:8 f5:4 d5 |
          r:8 g5 b5 d6 e6:4 d6 | c#6:8 b5 g5 e5 a5:4 g5 | f5:8 a5 c6 e6 d6 b5 a5 f5 | e5:4. g5:8 c5:4 r`,
      },
    },
    {
      chords: 'Cmaj7 | A7 | Dm7 | Fm6 | Em7 | A7 | Dm7 G7 | C6 C7',
      level: 1.03,
      play: {
        ...trio,
        sax: `r:8 e4 g4 b4 d5:4 b4 | c#5:4. b4:8 a4:4 g4 | r:8 f4 a4 c5 e5:4 c5 | d5:4. c5:8 ab4:4 f4 |
          r:8 g4 b4 d5 e5:4 g5 | g5:8 e5 c#5 a4 b4:4 c#5 | d5:8 f5 e5 c5 b4 d5 f4 a4 | g4:2 bb4:4 r`,
        vibraphone: `r:1 | r:2 r:8 e6 c#6 a5 | r:1 | r:2 r:8 d6 c6 ab5 | r:1 | r:2 r:8 e6 c#6 a5 | r:1 | r:8 e5 g5 a5 bb5:4 r`,
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Fmaj7 | Fm6 | Em7 | Ebdim7 | Dm7 | G7 | Cmaj7 | C7',
      level: 1.05,
      play: {
        ...trio,
        muted: line(
          `a5:4. c6:8 e6:4 c6 | d6:4. c6:8 ab5:2 | g5:4. b5:8 d6:4 b5 | c6:4. a5:8 gb5:2 | f5:4. a5:8 c6:4 e6 | d6:4. b5:8 a5:4 f5 | e5:4. g5:8 b5:2 | bb5:4 g5 e5 r`,
          -12,
        ),
        clarinet: 'c5:2 e5 | d5:2 f5 | d5:2 g5 | eb5:2 c5 | c5:2 a4 | b4:2 d5 | b4:2 g4 | g4:2 bb4',
        sax: at(0.8, comp('x---x---', 'a3', 2)),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Cmaj7 | A7 | Dm7 G7 | C6 G7',
      play: {
        ...trio,
        vibraphone: `r:8 e5 g5 b5 r d6 b5 g5 | a5:4. g5:8 e5:4 c#5 | f5:8 a5 c6 e6 d6 b5 a5 f5 | e5:4 g5 f5:4 r`,
        clarinet: 'g4:2 b4 | g4:2 e4 | a4:2 f4 | g4:2 b4',
      },
    },
  ],
}
