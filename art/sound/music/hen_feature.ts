import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

const band = {
  guitar: comp('..x...x.|..x..xx.', 'a3', 3),
  banjo: arpeggio('13243234|12343243', 'e4'),
  accordion: comp('.x.x.x.x', 'c#4', 3),
  bass: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..x...x.|..x..ox.',
    clap: '..x...x.',
    tambourine: 'xoxoxoxo',
    highBlock: '...x...x|...x..xx',
  }),
}

const CHORDS = 'A | A | D | E7 | A | D | E7 | A'
const reel =
  line(`a5:8 c#6 e6 c#6 a5 b5 c#6 a5 | e5:8 a5 c#6 a5 e5:4 a5 | d5:8 f#5 a5 f#5 d6 a5 f#5 d5 | e5:8 g#5 b5 g#5 e5:4 b5 |
  a5:8' a5' a5' e6! c#6 b5 a5 e5 | d5:8 f#5 a5 d6 a5 f#5 d5 f#5 | e5:8 g#5 b5 d6 b5 g#5 e5 g#5 | a5:4 e5' a5' r`)

/** The whole farm dances in the barn, under the harvest moon. In A. */
export const henFeature: Score = {
  tempo: 138,
  players: {
    fiddle: { instrument: 'fiddle', volume: 92, pan: -0.15, room: 0.4, sings: true },
    oboe: { instrument: 'oboe', volume: 74, pan: 0.2, room: 0.4 },
    harmonica: { instrument: 'harmonica', volume: 70, pan: 0.15, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 48, pan: 0.35, room: 0.35 },
    guitar: { instrument: 'steelGuitar', volume: 66, pan: 0.5, room: 0.25, touch: 0.5 },
    banjo: { instrument: 'banjo', volume: 68, pan: -0.45, room: 0.25 },
    bass: { instrument: 'doubleBass', volume: 110, room: 0.12, touch: 0.7 },
    drums: { kit: 'standard', volume: 84, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...band, fiddle: reel } },
    {
      chords: 'F#m | D | A | E7 | F#m | D | E7 | A',
      level: 1,
      play: {
        ...band,
        harmonica: `c#5:4. f#5:8 a5:4 f#5 | f#5:4. a5:8 d5:2 | e5:4 a5 c#6 a5 | b5:2 g#5 |
          a5:4. f#5:8 c#5:4 f#5 | a5:4. f#5:8 d5:2 | e5:4 g#5 b5 d6 | c#6:2 a5`,
        oboe: `r:1 | r:2 d5:8' d5' d5' a5! | r:1 | r:2 e5:8' e5' e5' b5! | r:1 | r:2 d5:8' d5' d5' a5! | r:1 | r:2 e5:8' e5' a5:4!`,
      },
    },
    { chords: CHORDS, level: 1.06, play: { ...band, fiddle: reel, oboe: at(0.85, below(reel, 9)) } },
    {
      chords: 'D | A | E7 | A | D | A | B7 | E7',
      level: 1.02,
      play: {
        ...band,
        fiddle: `f#5:8 a5 d6 a5 f#6:4 d6 | e6:8 c#6 a5 c#6 e5:4 a5 | b5:8 d6 b5 g#5 e5:4 g#5 | a5:4 c#6 e6 r |
          f#5:8 a5 d6 a5 f#6:4 d6 | e6:8 c#6 a5 c#6 e5:4 a5 | b5:8 a5 f#5 d#5 f#5:4 b5 | g#5:8 b5 d6 b5 e6:4! r`,
      },
    },
  ],
}
