/*
 * Describes a piece in three sections of eight bars over one shared accompaniment. The bassoon has
 * the tune first, then drops to half notes under the flute, then to quarters under the marimba.
 * The marimba's last tune is the bassoon's first one written an octave higher for seven bars; the
 * eighth differs, ending c5 b4 because its chords are Am E7 instead of Am. The two are separate
 * strings, so a change to one has to be carried over by hand.
 */
import { arpeggio, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The plucked chords and the rim share the pattern ..x...x., so both fall on steps 3 and 7 of
 * eight. The blocks interlock over two bars: high on step 6 and then on step 4, low on step 8 of
 * its one-bar pattern. Move one and check the other, or they may land together. Each section
 * spreads these parts before adding its own, and no section reuses the names plucked, bass or
 * drums, which would drop the shared part.
 */
const tiptoe = {
  plucked: comp('..x...x.', 'a3', 3),
  bass: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    hat: 'x.xox.xo',
    rim: '..x...x.',
    highBlock: '.....x..|...x....',
    lowBlock: '.......x',
    softKick: 'x...x...',
  }),
}

/** Which will you choose? The owl thinks on tiptoe, bassoon and pizzicato, with a hopeful turn in the middle. A minor and C. */
export const foxChoice: Score = {
  tempo: 100,
  swing: 0.58,
  players: {
    bassoon: { instrument: 'bassoon', volume: 99, pan: -0.2, room: 0.4 },
    flute: { instrument: 'flute', volume: 94, pan: 0.2, room: 0.5, sings: true },
    celesta: { instrument: 'celesta', volume: 94, pan: 0.45, room: 0.5 },
    marimba: { instrument: 'marimba', volume: 94, pan: -0.45, room: 0.35 },
    strings: { instrument: 'tremoloStrings', volume: 42, room: 0.6 },
    plucked: { instrument: 'pizzicato', volume: 76, pan: 0.1, room: 0.35 },
    bass: { instrument: 'doubleBass', volume: 118, room: 0.2, touch: 0.6 },
    drums: { kit: 'brush', volume: 98, room: 0.3 },
  },
  sections: [
    {
      chords: 'Am | E7 | Am | Dm E7 | Am | C | Dm E7 | Am',
      play: {
        ...tiptoe,
        bassoon: `a3:8' c4' e4' r d#4' e4' c4:4 | b3:8' d4' g#4' r e4' d4' b3:4 | a3:8' c4' e4' r a4' e4' c4:4 | d4:8' f4' a4' r g#4' e4' b3:4 |
          a3:8' c4' e4' r d#4' e4' c4:4 | g3:8' c4' e4' r g4' e4' c4:4 | f4:8' d4' a3' r g#3' b3' d4' e4' | a3:4' e4' a3' r`,
        celesta: `r:1 | r:2 r:8 e6' g#6' b6' | r:1 | r:1 | r:1 | r:2 r:8 e6' g6' c7' | r:1 | r:4 r:8 a6' e6' a6' r:4`,
      },
    },
    {
      chords: 'F | C/E | Dm7 | Am | F | C | B7 | E7',
      level: 1.04,
      play: {
        ...tiptoe,
        flute: `a5:4. c6:8 f6:4 e6 | e6:4. c6:8 g5:2 | f5:4. a5:8 d6:4 c6 | c6:4. b5:8 a5:2 | a5:4 c6 f6 a6 | g6:4. e6:8 c6:2 | d#6:4. f#6:8 b5:4 d#6 | e6:4 d6 b5 g#5`,
        marimba: arpeggio('13531353', 'a4'),
        strings: comp('x-------', 'a3', 3),
        bassoon: 'c4:2 a3 | g3:2 c4 | a3:2 f3 | e3:2 a3 | f3:2 a3 | g3:2 e4 | f#4:2 a3 | g#3:2 b3',
      },
    },
    {
      chords: 'Am | E7 | Am | Dm E7 | Am | C | Dm E7 | Am E7',
      level: 1.02,
      play: {
        ...tiptoe,
        marimba: `a4:8' c5' e5' r d#5' e5' c5:4 | b4:8' d5' g#5' r e5' d5' b4:4 | a4:8' c5' e5' r a5' e5' c5:4 | d5:8' f5' a5' r g#5' e5' b4:4 |
          a4:8' c5' e5' r d#5' e5' c5:4 | g4:8' c5' e5' r g5' e5' c5:4 | f5:8' d5' a4' r g#4' b4' d5' e5' | a4:4' c5' b4' r`,
        bassoon:
          'a3:4 e3 a3 r | g#3:4 e3 b3 r | a3:4 e3 c4 r | a3:4 f3 e3 r | a3:4 e3 a3 r | g3:4 e3 c4 r | d3:4 f3 e3 g#3 | a3:4 e3 e3 r',
        celesta: arpeggio('....5.3.|....7.5.', 'a5'),
        strings: comp('x-------', 'a3', 3),
      },
    },
  ],
}
