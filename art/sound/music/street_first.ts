/*
 * Defines a swung four-section score where the clarinet plays throughout but yields the lead to
 * the violin in the third section. The outer melody sections open with the same clarinet bar and
 * then vary it, so each is written out in full to follow its own chords. Harmony links the
 * sections: the second ends on F7, which leads into the third's Bbmaj7. Triplets are spelled with
 * `:12`, as in the last section, where six such notes take two beats over Gm7 and `g5:4 e5` takes
 * the other two over C7.
 */
import { arpeggio, at, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Three grids share one bar length: the bass has four steps to a bar, guitar and drums eight. Bass
 * steps 0 and 2 are beats one and three, while the guitar's capital X and the pedal hat both sit
 * on steps 2 and 6, beats two and four. The third section replaces `drums` after the spread, and
 * object spread does not merge the two kits, so that section has to list ride, hat, kick and snare
 * again besides adding the tambourine. Putting `...band` last there would bring these plainer
 * drums back.
 */
const band = {
  guitar: comp('o.X.o.X.', 'c3'),
  bass: bass('1.5.|1.3.'),
  drums: drums({ ride: 'x.xox.xo', pedalHat: '..x...x.', softKick: 'x...o...', snare: '.......o|..o....o' }),
}

/** The first stretch of the street at dusk: lanterns are lit, a café band plays. Swing in F. */
export const streetFirst: Score = {
  tempo: 126,
  swing: 0.63,
  players: {
    clarinet: { instrument: 'clarinet', volume: 95, pan: -0.15, room: 0.45, sings: true },
    accordion: { instrument: 'accordion', volume: 84, pan: 0.4, room: 0.4, sings: true },
    violin: { instrument: 'fiddle', volume: 118, pan: 0.25, room: 0.5, sings: true },
    bells: { instrument: 'glockenspiel', volume: 74, pan: 0.5, room: 0.6 },
    strings: { instrument: 'slowStrings', volume: 47, pan: 0, room: 0.6 },
    guitar: { instrument: 'steelGuitar', volume: 58, pan: -0.45, room: 0.25, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 114, room: 0.15, touch: 0.85 },
    drums: { kit: 'brush', volume: 91, room: 0.3 },
  },
  sections: [
    {
      chords: 'F6 | D7 | Gm7 | C7 | F6 | D7 | Gm7 C7 | F6',
      play: {
        ...band,
        clarinet: `r:8 c5 f5 a5 g5:4 f5 | f#5:4. e5:8 d5:2 | r:8 d5 g5 bb5 a5:4 g5 | e5:4. d5:8 c5:2 |
          r:8 c5 f5 a5 c6:4! a5 | c6:8 a5 f#5 d5 c5:4 d5 | bb5:8 a5 g5 d5 e5:4 g5 | f5:2 r`,
        accordion: at(0.8, comp('x---x-o-', 'a3', 3)),
      },
    },
    {
      chords: 'F6 | D7 | Gm7 | Bbm6 | F/C | D7 | Gm7 C7 | F6 F7',
      play: {
        ...band,
        clarinet: `r:8 c5 f5 a5 g5:4 f5 | f#5:4 a5:8 c6 d6:2 | r:8 d6 bb5 g5 d6:4 c6 | db6:4. bb5:8 g5:2 |
          c6:4 a5:8 f5 a5:4 c6 | d6:8 c6 a5 f#5 a5:4 d5 | bb5:8 a5 g5 f5 e5:4 d5 | f5:2 r`,
        violin: `a4:1 | c5:2 d5 | d5:1 | db5:2 bb4 | a4:2 c5 | c5:2 a4 | bb4:2 bb4 | a4:4 c5:8 f5 eb5:4 a5`,
        accordion: comp('x---o---|x--x----', 'a3', 3),
        bells: 'r:1 | r:2 r:8 a6 c7 d7 | r:1 | r:2 r:8 g6 bb6 db7 | r:1 | r:1 | r:1 | r:8 f6 a6 c7 f7:2',
      },
    },
    {
      chords: 'Bbmaj7 | Bdim7 | F/C | D7 | G7 | G7 | Gm7 | C7',
      level: 1.06,
      play: {
        ...band,
        drums: drums({
          ride: 'X.xox.xo',
          pedalHat: '..x...x.',
          softKick: 'x...x..o',
          snare: '..o...x.|..o..ox.|..o...x.|..o.xoxx',
          tambourine: '..x...x.',
        }),
        violin: `d6:2 c6:4 bb5 | d6:4. b5:8 ab5:4 f5 | a5:2. c6:4 | a5:4 c6 f#5:2 |
          b5:4. a5:8 g5:4 f5 | d5:4. f5:8 b5:4 d6 | d6:4. bb5:8 g5:4 bb5 | c6:8 bb5 g5 e5 c5:2`,
        clarinet: `f5:2 d5 | f5:2 d5 | f5:4 e5:8 f5 a5:4 f5 | d5:8 e5 f#5 a5 c5:2 |
          d5:2 b4 | b4:4 d5 f5:2 | d5:4 f5:8 d5 bb4:2 | e5:2 r:8 g5 a5 bb5`,
        accordion: comp('x---o---|x--x----', 'a3', 3),
        strings: at(0.9, comp('x-------', 'f3', 3)),
      },
    },
    {
      chords: 'F6 | D7 | Gm7 | Bbm6 | F/C | D7 | Gm7 C7 | F6 C7',
      level: 1.04,
      play: {
        ...band,
        clarinet: `r:8 c5 f5 a5 g5:4 f5 | f#5:4. a5:8 d6:2 | r:8 d5 g5 bb5 d6:4 c6 | db6:4. c6:8 bb5:4 g5 |
          a5:8 c6 f6! c6 a5:4 c6 | d6:8 c6 a5 f#5 d5:4 a5 | bb5:12 c6 d6 c6 bb5 a5 g5:4 e5 | f5:4 c5:8 a4 g4:4 r`,
        violin: `f5:2 c5 | c5:2 a4 | bb4:2 d5 | bb4:2 db5 | f5:2 f5 | f#5:2 c5 | g5:2 bb4 | a4:4 a5:8 f5 e5:4 g5`,
        accordion: comp('x---o---|x--x----', 'a3', 3),
        bells: arpeggio('1.3.5.3.|........', 'c6'),
        strings: at(0.8, comp('x-------', 'f3', 3)),
      },
    },
  ],
}
