/*
 * Assembles a fast waltz from three sections of sixteen bars. The organ pipes state the melody,
 * the violins take over with a different one above long accordion notes, and the pipes return
 * playing the melody together with a lower voice made from it. The first and last sections spell
 * out the same chord string separately, so a change to the harmony has to be made in both, and in
 * the melody as well. Horn and bells thicken the close, which is also the loudest section.
 */
import { arpeggio, at, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Three steps to the bar, one per beat, unlike the bells in the sections, which are written with
 * six. Bass and kick take beat one, and plucked takes beats two and three. The bass alternates
 * root and fifth over two bars.
 */
const band = {
  plucked: comp('.xx', 'e4', 3),
  bass: bass('1..|5..', 'e1'),
  drums: drums({ kick: 'x..', snare: '.oo', tambourine: '.xx|.xo', triangle: 'x..|...' }),
}

/**
 * Sixteen bars of three quarters each: bar one is a rest and five eighths, bar two three quarters.
 * The c#6 in bar eleven is the third of A7 in the chord string. It is kept as a line() value
 * because the last section passes it both to together() and to below().
 */
const waltz =
  line(`r:8 e5 g5 c6 b5 c6 | e6:4 c6 g5 | r:8 e5 g5 c6 d6 e6 | f6:4 d6 a5 | r:8 d5 g5 b5 a5 b5 | d6:4 b5 g5 | f5:8 a5 d6 c6 b5 a5 | g5:2. |
  r:8 e5 g5 c6 b5 c6 | e6:4 c6 g5 | r:8 e5 a5 c#6 e6 g6 | f6:4 d6 a5 | a5:4 c6 f6 | e6:4 c6 g5 | b5:8 d6 f6 d6 b5 g5 | c6:4 e6 r`)

/** The wheel of every day: a merry-go-round with organ pipes, whistle and bells. A quick waltz in C. */
export const dailyWheel: Score = {
  tempo: 176,
  beats: 3,
  players: {
    pipes: { instrument: 'ocarina', volume: 87, pan: -0.2, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 80, pan: 0.3, room: 0.35 },
    bells: { instrument: 'glockenspiel', volume: 59, pan: 0.5, room: 0.5 },
    violins: { instrument: 'strings', volume: 117, pan: -0.35, room: 0.5, sings: true },
    horn: { instrument: 'horn', volume: 60, pan: 0.2, room: 0.55 },
    plucked: { instrument: 'pizzicato', volume: 66, pan: -0.4, room: 0.3 },
    bass: { instrument: 'tuba', volume: 103, room: 0.25, touch: 0.7 },
    drums: { kit: 'standard', volume: 118, room: 0.3 },
  },
  sections: [
    {
      chords: 'C | C | C | Dm | G7 | G7 | Dm7 | G7 | C | C | A7 | Dm | F | C | G7 | C',
      play: { ...band, pipes: waltz, accordion: at(0.7, comp('.xx', 'e4', 3)) },
    },
    {
      chords: 'F | F | C | C | D7 | D7 | G | G7 | F | F#dim7 | C/G | A7 | D7 | G7 | C | G7',
      level: 1.04,
      play: {
        ...band,
        violins: `a5:4 c6 f6 | e6:4. d6:8 c6:4 | g5:4 c6 e6 | d6:4. c6:8 g5:4 | f#5:4 a5 c6 | d6:4. c6:8 a5:4 | b5:2. | d6:4 b5 g5 |
          a5:4 c6 f6 | eb6:4. c6:8 a5:4 | g5:4 c6 e6 | g6:4. e6:8 c#6:4 | d6:4 f#5 a5 | b5:4 d6 f6 | e6:2. | d6:4 b5 r`,
        accordion: `f5:2. | a5:2. | e5:2. | g5:2. | c5:2. | f#5:2. | d5:2 g5:4 | f5:2. | f5:2. | c5:2. | e5:2. | e5:2. | a4:2. | f5:2. | g5:2. | f5:2 r:4`,
        bells: arpeggio('1.3.5.|......', 'c6'),
      },
    },
    {
      chords: 'C | C | C | Dm | G7 | G7 | Dm7 | G7 | C | C | A7 | Dm | F | C | G7 | C',
      level: 1.08,
      play: {
        ...band,
        pipes: together(waltz, below(waltz)),
        bells: arpeggio('1.3.5.', 'c6'),
        horn: `e4:2. | g4:2. | e4:2. | f4:2. | d4:2. | f4:2. | a4:2. | b4:2. | c5:2. | g4:2. | a4:2. | f4:2. | a4:2. | g4:2. | f4:2. | e4:2.`,
        violins: at(0.7, comp('x--', 'c5', 3)),
      },
    },
  ],
}
