/*
 * Drives an eight-bar chorus in A minor through a dense sixteen-step groove. The strings play the
 * chorus twice, first against brass hits and then with voices derived from it and trumpet replies
 * in the even bars. The trumpet leads a third section on new chords. The four-bar close names
 * drums, bass and guitar one by one instead of spreading the whole groove, which leaves the keys
 * out; a part added to the groove will therefore not reach that section by itself.
 */
import { arpeggio, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Snare and clap hit together on beats two and four, over a kick on each beat. The conga rows
 * never share a step: the low one plays steps 1 and 9, the high one 4, 7, 12 and 15. Keys and
 * openHat both fall on the third step of each beat.
 */
const fever = {
  guitar: comp('x.xox.xox.xoxxxo', 'c4', 3),
  keys: comp('..x...x...x...x.', 'c4', 4),
  // Octaves that never stand still
  bass: bass('1.8.1.8.1.8.1.8.|1.8.1.8.5.8.7.a.'),
  drums: drums({
    kick: 'x...x...x...x...',
    snare: '....X.......X...|....X.......X.xx',
    clap: '....x.......x...',
    hat: 'xoo.xoo.xoo.xoo.',
    openHat: '..X...X...X...X.',
    highConga: '...x..x....x..x.',
    lowConga: 'x.......x.......',
  }),
}

/**
 * Fits the chord string that the first two sections each write out. The g#5 in bar four is the
 * third of E7, and bar seven changes halfway: f6, e6, c6, a5 over F, then d6, c6, a5, f5 over Dm7.
 * The voices of the second section are computed from this line and move with it.
 */
const chorus = line(`a5:4 c6:8 e6 r e6 d6 c6 | d6:4 b5:8 g5 b5:2 | c6:4 a5:8 f5 r c6 b5 a5 | b5:4 g#5:8 e5 b5:2 |
  a5:4 c6:8 e6 r e6 d6 c6 | d6:4 b5:8 g5 d6:2 | f6:8 e6 c6 a5 d6 c6 a5 f5 | e5:4 b5:8 d6 e6:4 r`)

/** The singers are on, and nobody sits any more: a driving disco in A minor with strings and brass. */
export const discoFeature: Score = {
  tempo: 124,
  players: {
    voices: { instrument: 'voices', volume: 66, pan: -0.1, room: 0.55 },
    strings: { instrument: 'strings', volume: 104, pan: 0.25, room: 0.55 },
    trumpet: { instrument: 'trumpet', volume: 86, pan: -0.2, room: 0.4 },
    brass: { instrument: 'brass', volume: 66, pan: -0.35, room: 0.4 },
    keys: { instrument: 'electricPiano', volume: 82, pan: 0.45, room: 0.3, touch: 0.6 },
    guitar: { instrument: 'mutedGuitar', volume: 78, pan: -0.5, room: 0.2, touch: 0.5 },
    bass: { instrument: 'pickedBass', volume: 112, room: 0.05, touch: 0.7 },
    drums: { kit: 'standard', volume: 90, room: 0.25 },
  },
  sections: [
    {
      chords: 'Am7 | G | Fmaj7 | E7 | Am7 | G | F Dm7 | E7',
      play: {
        ...fever,
        strings: chorus,
        brass: `[c4 e4 a4]:8'! r r [c4 e4 a4]' r:2 | r:1 | [c4 f4 a4]:8'! r r [c4 f4 a4]' r:2 | r:1 |
          [c4 e4 a4]:8'! r r [c4 e4 a4]' r:2 | r:1 | [c4 f4 a4]:4 r [d4 f4 a4] r | [b3 e4 g#4]:4 r [d4 e4 g#4]! r`,
      },
    },
    {
      chords: 'Am7 | G | Fmaj7 | E7 | Am7 | G | F Dm7 | E7',
      level: 1.04,
      play: {
        ...fever,
        strings: chorus,
        voices: below(chorus),
        trumpet: `r:1 | r:2 r:8 d5 g5 b5 | r:1 | r:2 r:8 e5 g#5 b5 | r:1 | r:2 r:8 d5 g5 b5 | r:1 | r:8 b4 d5 e5 g#5:4 r`,
      },
    },
    {
      chords: 'Fmaj7 | G | Em7 | Am7 | Fmaj7 | G | C | E7',
      level: 1.05,
      play: {
        ...fever,
        trumpet: `a5:4. g5:8 f5:4 a5 | b5:4. a5:8 g5:2 | g5:4. b5:8 d6:4 b5 | c6:4. b5:8 a5:2 |
          a5:4. c6:8 e6:4 c6 | d6:4. b5:8 g5:2 | e5:8 g5 c6 e6 d6:4 c6 | b5:2 g#5:4 r`,
        voices: comp('x-------', 'e4', 3),
        strings: together(arpeggio('........1.3.5.7.', 'a4', 4)),
      },
    },
    {
      chords: 'Am7 | G | F | E7',
      level: 1.02,
      play: {
        drums: fever.drums,
        bass: fever.bass,
        guitar: fever.guitar,
        voices:
          '[a4 c5 e5]:8! r [a4 c5 e5] r r:2 | [g4 b4 d5]:8! r [g4 b4 d5] r r:2 | [a4 c5 f5]:8! r [a4 c5 f5] r r:2 | [g#4 b4 e5]:2. r:4',
      },
    },
  ],
}
