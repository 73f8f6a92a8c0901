/*
 * Sets up a night-market score in which marimba, guitar, bass and drums support a changing lead.
 * The accordion plays the tune alone, then repeats it with a derived second voice while trumpets
 * answer in the even bars. The flute leads the third section without accordion, and a four-bar
 * close gives the accordion a new line with the flute above it.
 */
import { arpeggio, at, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The guitar figure is split over two bars, with hits on steps 0, 3 and 6 and then on 2, 5 and 7,
 * so its halves are not interchangeable. Sections must keep an even number of bars for it to
 * finish: eight bars hold four passes and the four-bar close holds two. The hand drums divide the
 * bar in sixteen, where the low conga's step 6 meets the bass on its eighth-grid step 3.
 */
const band = {
  guitar: comp('x..x..x.|..x..x.x', 'c4', 3),
  bass: bass('1--5..1-|1--5.5a.'),
  drums: drums({
    kick: 'x.....x.x.....x.',
    claves: 'x..x..x...x.x...',
    shaker: 'xoooxoooxoooxooo',
    highConga: '....o.......o.xx',
    lowConga: '......x.......o.',
    mutedConga: '..x.......x.....',
  }),
}

/**
 * Parsed once so that the same value can be played alone or passed to `below()` and joined with
 * the result by `together()`. The closing half rest matters: the second section ends its last bar
 * with Am and A7, and the trumpets' c#5 enters on A7 just as this line falls silent. Holding the
 * melody's C natural over that half would clash with it.
 */
const tune = line(`r:8 e5 a5 c6 b5:4 a5 | c6:4. b5:8 a5 e5 c5:4 | r:8 d5 f5 a5 c6:4 a5 | b5:4. a5:8 g5:2 |
  r:8 g5 c6 e6 d6:4 c6 | a5:4. g5:8 e5:4 c5 | d5:8 f5 a5 f5 e5 g#5 b5 d6 | c6:4 a5 r:2`)

/** The second stretch: a night market with marimba, trumpets and hand drums. A warm cumbia in A minor. */
export const streetSecond: Score = {
  tempo: 112,
  players: {
    accordion: { instrument: 'accordion', volume: 118, pan: -0.2, room: 0.35, sings: true },
    trumpets: { instrument: 'trumpet', volume: 86, pan: 0.35, room: 0.5, touch: 0.85 },
    marimba: { instrument: 'marimba', volume: 73, pan: -0.4, room: 0.3 },
    flute: { instrument: 'flute', volume: 97, pan: 0.2, room: 0.5, sings: true },
    strings: { instrument: 'slowStrings', volume: 38, room: 0.6 },
    guitar: { instrument: 'guitar', volume: 74, pan: 0.45, room: 0.25, touch: 0.6 },
    bass: { instrument: 'bass', volume: 100, room: 0.1, touch: 0.85 },
    drums: { kit: 'standard', volume: 113, room: 0.25 },
  },
  sections: [
    {
      chords: 'Am | Am | Dm7 | G7 | C | Fmaj7 | Bm7b5 E7 | Am',
      play: { ...band, accordion: tune, marimba: at(0.75, arpeggio('1.3.5.3.', 'a4')) },
    },
    {
      chords: 'Am | Am | Dm7 | G7 | C | Fmaj7 | Bm7b5 E7 | Am A7',
      level: 1.03,
      play: {
        ...band,
        accordion: together(tune, below(tune)),
        marimba: arpeggio('13531353', 'a4'),
        strings: comp('x-------', 'e4', 3),
        trumpets: `r:1 | r:2 r:8 [a4 c5]' [b4 d5]' [c5 e5]' | r:1 | r:2 r:8 [g4 b4]' [a4 c5]' [b4 d5]' |
          r:1 | r:2 r:8 [a4 c5]' [c5 e5]' [e5 a5]' | r:1 | r:8 [c5 e5]' r [c5 e5]' [c#5 e5]:2`,
      },
    },
    {
      chords: 'Dm7 | G7 | Cmaj7 | A7 | Dm7 | E7 | Am | E7',
      level: 1.05,
      play: {
        ...band,
        flute: `f5:4. a5:8 d6:4 c6 | b5:4. d6:8 g5:2 | e5:4. g5:8 c6:4 b5 | a5:4. c#6:8 e6:2 |
          f6:4. e6:8 d6:4 a5 | b5:4. g#5:8 e5:4 b5 | c6:4. b5:8 a5:4 e5 | g#5:8 b5 d6 b5 e6:2`,
        trumpets: `r:2 r:8 [a4 d5]' [a4 d5]' r | [b4 f5]:2 r | r:2 r:8 [g4 c5]' [g4 c5]' r | [g4 c#5]:2 r |
          r:2 r:8 [a4 d5]' [a4 d5]' r | [g#4 d5]:2 r | r:2 r:8 [a4 c5]' [a4 e5]' r | [g#4 b4]:8' [b4 d5]' [d5 e5]' r [e5 g#5]:4! r`,
        marimba: arpeggio('1.3.5.3.2.4.6.4.', 'a4'),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Am | Dm7 G7 | C Fmaj7 | Bm7b5 E7',
      play: {
        ...band,
        accordion: 'r:8 e5 a5 c6 b5:4 a5 | f5:8 a5 d6 c6 b5:4 g5 | e5:8 g5 c6 b5 a5:4 e5 | d5:8 f5 a5 f5 e5:4 r',
        flute: 'e6:2. c6:4 | a5:2 d6 | c6:2 a5 | f5:2 g#5:4 b5',
        marimba: arpeggio('13531353', 'a4'),
      },
    },
  ],
}
