/*
 * Puts together a score that hands its melody from celesta to clarinet and then opens out for
 * violins and trumpet. The first two sections share their first six chords but part at the end:
 * one stops on E7, the other resolves through Dm7 and G to C. The clarinet's first four bars are
 * the celesta's an octave lower, typed out again and not derived, so an edit to one does not reach
 * the other. The third section runs twelve bars, and its written violin and trumpet lines have to
 * fill all twelve.
 */
import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Drums are written in sixteen steps to a bar, bass and plucked strings in eight, so a position
 * doubles when the two are compared: the bass note on step 3 falls together with the kick on step
 * 6. Bass steps 0 and 3 match the kick in both bars, and bass step 6 meets the clap on step 12.
 * Shift one of these lines and its partner has to move too. Only the kick, bass and plucked
 * patterns are two bars long; they complete four passes in eight bars and six in twelve.
 */
const groove = {
  plucked: arpeggio('1.3.2.31|1.3.2.3.', 'a3'),
  bass: bass('1..1..5.|1..1.57a', 'e1'),
  drums: drums({
    kick: 'x.....x.x.......|x.....x.x..x....',
    clap: '....x.......x...',
    shaker: 'xoxoxoxoxoxoxoxo',
    lowTom: '..............x.',
    tambourine: '....x.......x.x.',
    highBongo: '...x......x..x..',
  }),
}

/** Coloured smoke and a glint of gold: a sly tune for celesta and clarinet that opens into a bright one. A minor and C. */
export const smokeBase: Score = {
  tempo: 112,
  players: {
    celesta: { instrument: 'celesta', volume: 118, pan: 0.3, room: 0.45 },
    clarinet: { instrument: 'clarinet', volume: 100, pan: -0.2, room: 0.45, sings: true },
    violins: { instrument: 'strings', volume: 118, pan: -0.25, room: 0.5, sings: true },
    trumpet: { instrument: 'mutedTrumpet', volume: 75, pan: 0.15, room: 0.45, sings: true },
    horn: { instrument: 'horn', volume: 62, pan: 0.35, room: 0.55, sings: true },
    pad: { instrument: 'slowStrings', volume: 37, room: 0.6 },
    guitar: { instrument: 'mutedGuitar', volume: 78, pan: 0.5, room: 0.2, touch: 0.6 },
    plucked: { instrument: 'pizzicato', volume: 75, pan: -0.45, room: 0.3 },
    bass: { instrument: 'bass', volume: 111, room: 0.1, touch: 0.85 },
    drums: { kit: 'room', volume: 106, room: 0.25 },
  },
  sections: [
    {
      chords: 'Am | Am | F | E7 | Am | C | F | E7',
      play: {
        ...groove,
        celesta: `a5:8 c6 e6 c6 b5 c6 a5:4 | r:8 a5:16 b5 c6:8 e6 g6 e6 c6:4 | a5:8 c6 f6 c6 a5 g5 f5:4 | g#5:8 b5 d6 b5 e6:4 r |
          a5:8 c6 e6 c6 b5 c6 a5:4 | g5:8 c6 e6 g6 e6 c6 g5:4 | a5:8 c6 f6 a6 g6 f6 c6:4 | e6:8 d6 b5 g#5 e5:4 r`,
        pad: at(0.9, comp('x-------', 'a3', 3)),
      },
    },
    {
      chords: 'Am | Am | F | E7 | Am | C | Dm7 G | C',
      level: 1.04,
      play: {
        ...groove,
        clarinet: `a4:8 c5 e5 c5 b4 c5 a4:4 | r:8 a4:16 b4 c5:8 e5 g5 e5 c5:4 | a4:8 c5 f5 c5 a4 g4 f4:4 | g#4:8 b4 d5 b4 e5:4 r |
          a4:8 c5 e5 a5 g5 e5 c5:4 | g4:8 c5 e5 g5 c6 g5 e5:4 | f5:8 a5 c6 a5 b5 g5 d5 f5 | e5:4 g5 c6 r`,
        celesta: `r:1 | r:2 r:8 e6 g6 a6 | r:1 | r:2 r:8 g#6:16 b6 e7:4 | r:1 | r:2 r:8 g6 c7 e7 | r:1 | r:8 c6:16 e6 g6 c7 e7 g7 c7:4 r`,
        horn: 'e4:2 c4 | a3:2 e4 | f4:2 a4 | g#4:2 b4 | c5:2 a4 | g4:2 e4 | f4:2 b4 | g4:2 e4:4 r',
        pad: comp('x-------', 'a3', 3),
      },
    },
    {
      chords: 'F | G | Em7 | Am | F | G | C | C7 | F | Fm6 | E7 | E7',
      level: 1.07,
      play: {
        ...groove,
        guitar: comp('..x...x...x...xx', 'e4', 3),
        violins: `c6:4. a5:8 f5:4 a5 | d6:4. b5:8 g5:2 | b5:4. d6:8 g6:4 e6 | c6:4. b5:8 a5:2 | a5:4. c6:8 f6:4 e6 | d6:4. e6:8 g6:4 d6 | e6:2. g5:4 | bb5:4 c6 e6 r |
          f6:4. e6:8 c6:4 a5 | d6:4. c6:8 ab5:2 | b5:4. d6:8 e6:4 b5 | g#5:4 b5 e6 r`,
        trumpet: `f5:2 c5 | g5:2 d5 | g5:2 b4 | e5:2 c5 | c5:2 a4 | b4:2 d5 | g5:4 e5:8 c5 g4:4 e5 | g5:2 e5 |
          a5:2 f5 | f5:2 d5 | e5:2 g#5 | b4:4 d5 e5 r`,
        celesta: arpeggio('1.3.5.3.|........', 'c6'),
        horn: at(0.9, comp('x---x---', 'c4', 2)),
        pad: comp('x-------', 'e4', 3),
      },
    },
  ],
}
