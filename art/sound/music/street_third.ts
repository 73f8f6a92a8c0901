/*
 * Composes a lightly swung parade score from two written melodies and the lines derived from them.
 * Clarinet and trumpet state the first melody an octave apart, then the trumpet turns to a harmony
 * under it. A contrasting third section has parts of its own, and the last brings in the second
 * melody over quicker chord changes. Trombone and rhythm group continue through all four sections,
 * while piccolo and bells come and go.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * On an eight-step bar, tuba and kick take steps 0 and 4, and piano and hat take steps 2 and 6,
 * giving low notes on beats one and three against chords on two and four. The banjo fills all
 * eight steps, so it has no gap where another part could come through. The cowbell's empty first
 * bar makes it sound once in two bars, on beat four of the second.
 */
const band = {
  banjo: arpeggio('13243524', 'bb3'),
  piano: comp('..x...x.', 'f3'),
  tuba: bass('1...5...|1...5.b.', 'f1'),
  drums: drums({ kick: 'x...x...', snare: 'o.xoo.xo|o.xooxxo', hat: '..x...x.', cowbell: '........|......x.' }),
}

/**
 * Fits the progression of the first two sections, where the clarinet plays it unchanged. The
 * trumpet's second version nests two helpers: `below(strain, 10)` makes the lower voice, then
 * `shifted(..., -12)` drops that result by an octave. Because both versions come from this one
 * value, a changed note reaches melody and harmony together.
 */
const strain = line(`r:8 f5 bb5 d6 c6:4 bb5 | b5:8 c6 d6 b5 g5:4 r | r:8 g5 c6 eb6 d6:4 c6 | a5:8 c6 f6 eb6 c6:4 a5 |
  r:8 f5 bb5 d6 f6:4! d6 | eb6:8 d6 c6 bb5 g5:4 eb6 | d6:8 bb5 g5 b5 c6 a5 f5 a5 | bb5:4 d6:8 f6 bb5:4 r`)

/**
 * Begins like `strain` but cannot stand in for it, since the last section often has two chords to
 * a bar. In bar three `c6:8 d6 e6 c6` carries E natural over C9, and `a5 c6 eb6 c6` turns to E
 * flat over F7; the matching bar of `strain` is built for Cm7. The quarter rests closing bars four
 * and eight also leave space for the piccolo, whose only notes in that section are in those bars.
 */
const finale =
  line(`r:8 f5 bb5 d6 c6:4 bb5 | b5:8 c6 d6 b5 g5:4 b5 | c6:8 d6 e6 c6 a5 c6 eb6 c6 | d6:4 bb5:8 f5 bb5:4 r |
          f5:8 ab5 bb5 d6 f6:4 d6 | eb6:4 g6:8 eb6 db6:4 bb5 | d6:8 bb5 f5 bb5 b5 d6 f6 d6 | e6:8 c6 bb5 g5 a5:4 r`)

/** The third stretch: the grand boulevard on parade night. A rag for brass band in B flat. */
export const streetThird: Score = {
  tempo: 124,
  swing: 0.56,
  players: {
    trumpet: { instrument: 'trumpet', volume: 109, pan: -0.1, room: 0.4 },
    clarinet: { instrument: 'clarinet', volume: 76, pan: -0.4, room: 0.4 },
    trombone: { instrument: 'trombone', volume: 79, pan: 0.35, room: 0.4, sings: true },
    piccolo: { instrument: 'piccolo', volume: 64, pan: 0.5, room: 0.5 },
    bells: { instrument: 'glockenspiel', volume: 78, pan: -0.5, room: 0.5 },
    banjo: { instrument: 'banjo', volume: 86, pan: 0.45, room: 0.2 },
    piano: { instrument: 'honkyTonk', volume: 86, pan: -0.3, room: 0.25, touch: 0.5 },
    tuba: { instrument: 'tuba', volume: 118, room: 0.25, touch: 0.8 },
    drums: { kit: 'standard', volume: 107, room: 0.3 },
  },
  sections: [
    {
      chords: 'Bb6 | G7 | Cm7 | F7 | Bb6 | Eb6 | Bb/F F7 | Bb6',
      play: {
        ...band,
        clarinet: strain,
        trumpet: shifted(strain, -12),
        trombone: 'd4:2 f4 | f4:2 d4 | eb4:2 g4 | eb4:2 c4 | d4:2 bb3 | bb3:2 c4 | d4:4 f4 eb4 c4 | d4:4 r r:2',
      },
    },
    {
      chords: 'Bb6 | G7 | Cm7 | F7 | Bb6 | Eb6 | Bb/F F7 | Bb6',
      level: 1.05,
      play: {
        ...band,
        trumpet: shifted(below(strain, 10), -12),
        clarinet: strain,
        piccolo: `r:1 | r:4 r:8 d7 b6 g6 f6:4 | r:1 | r:4 r:8 c7 a6 f6 eb6:4 | r:1 | r:4 r:8 bb6 g6 eb6 g6:4 | r:1 | r:2 bb6:16 c7 d7 eb7 f7:4`,
        trombone:
          'bb3:4. d4:8 f4:2 | g4:4. f4:8 d4:2 | c4:4. eb4:8 g4:2 | f4:4. eb4:8 c4:2 | bb3:4. d4:8 f4:2 | g4:4. eb4:8 c4:2 | f4:4 d4 c4 eb4 | d4:4 r r:2',
        bells: arpeggio('1...3...', 'bb5'),
      },
    },
    {
      chords: 'Eb6 | Ebm6 | Bb/D | G7 | C9 | C9 | F7 | F7',
      level: 1.02,
      play: {
        ...band,
        clarinet: `g5:4. bb5:8 eb6:4 d6 | eb6:4. c6:8 gb5:2 | f5:4. bb5:8 d6:4 f6 | f6:4. d6:8 b5:4 g5 |
          e5:8 g5 bb5 d6 c6:4 bb5 | g5:8 bb5 c6 e6 d6:4 c6 | a5:8 c6 eb6 c6 f6:4 eb6 | c6:8 d6 eb6 e6 f6:4 r`,
        trumpet: `r:4 [g4 bb4]:8' [g4 bb4]' r:2 | r:4 [gb4 c5]:8' [gb4 c5]' r:2 | r:4 [f4 bb4]:8' [f4 bb4]' r:2 | r:4 [f4 b4]:8' [f4 b4]' r:2 |
          r:4 [e4 bb4]:8' [e4 bb4]' r:2 | r:4 [g4 c5]:8' [g4 c5]' r:2 | [a4 c5]:4' r [a4 eb5]' r | [a4 c5]:8 [bb4 d5] [c5 eb5] [c5 e5] [c5 f5]:4! r`,
        trombone: 'eb4:2 g4 | gb4:2 eb4 | d4:2 f4 | f4:2 d4 | e4:2 c4 | bb3:2 e4 | eb4:2 c4 | a3:4 c4 f4 r',
        bells: arpeggio('1.3.5.3.|........', 'bb5'),
      },
    },
    {
      chords: 'Bb6 | G7 | C9 F7 | Bb6 | Bb7/D | Eb6 Edim7 | Bb/F G7 | C9 F7',
      level: 1.08,
      play: {
        ...band,
        trumpet: shifted(finale, -12),
        clarinet: finale,
        trombone: 'd4:2 f4 | f4:2 b3 | bb3:2 eb4 | d4:2 bb3 | ab3:2 d4 | eb4:2 e4 | f4:2 f4 | e4:2 eb4:4 r',
        piccolo: 'r:1 | r:1 | r:1 | r:8 f6 bb6 d7 f7:4 r | r:1 | r:1 | r:1 | r:2 c7:16 bb6 a6 g6 f6:4',
      },
    },
  ],
}
