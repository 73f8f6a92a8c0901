/*
 * Creates a quick four-section score around two written melodies, one for the outer sections and
 * one for the second. The third section rests both and gives the lead to the violins over celesta
 * figures and horn chords. When the first melody returns, its piccolo and xylophone octaves are
 * joined by a lower violin voice and brass.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Bass and plucked strings never strike together: the bass uses the even steps of an eight-step
 * bar, which are the beats, and the plucked chords the odd ones between them. The triangle sounds
 * only on step 7, the last half-beat, and so leads into the following bar.
 */
const march = {
  plucked: comp('.x.x.x.x', 'g3', 3),
  bass: bass('1.5.1.5.|1.5.1.a.', 'e1'),
  drums: drums({
    kick: 'x...x...',
    snare: '..x...x.|..x...xx',
    tambourine: 'x.x.x.x.',
    triangle: '.......x',
  }),
}

/**
 * Both outer sections must keep the same progression, because this melody serves them unchanged.
 * The xylophone takes it an octave lower, and in the last section the violins get
 * `shifted(below(leap), -12)`, so an edit here alters three parts at once.
 */
const leap =
  line(`g5:8' b5' d6' b5' g6:4' d6' | c6:8' e6' g6' e6' c6:4 r | b5:8' d6' g6' d6' b6:4' g6' | a6:8' f#6' d6' f#6' a6:4 r |
  g5:8' b5' d6' b5' g6:4' d6' | e6:8' g6' c7' g6' e6:4 r | d6:8 c6 b5 a5 f#5 a5 d6 c6 | b5:4 d6 g6! r`)
/**
 * Written for the second section's Em progression. Lengths are restated where they change: in bar
 * one four sixteenths make one beat, four eighths two, and `e6:4` the fourth. The c#6 in bar seven
 * belongs to A7, and the final D, F sharp and A spell out the D7 that leads to the next section's
 * C.
 */
const whirl =
  line(`e6:16 f#6 g6 f#6 e6:8 b5 g5 b5 e6:4 | d6:16 e6 f#6 e6 d6:8 b5 f#5 b5 d6:4 | c6:16 d6 e6 d6 c6:8 g5 e5 g5 c6:4 | b5:8 d6 g6 d6 b5:4 r |
  e6:16 f#6 g6 f#6 e6:8 b5 g5 b5 e6:4 | a6:16 b6 a6 g6 f#6:8 d6 a5 d6 f#6:4 | g6:8 e6 c#6 e6 a5:4 c#6 | d6:4 f#6 a6! r`)

/** In the land of sweets everybody leaps and whirls: flutes, xylophone and brass in a quick march. In G. */
export const sugarplumFeature: Score = {
  tempo: 140,
  players: {
    flute: { instrument: 'piccolo', volume: 72, pan: -0.2, room: 0.4 },
    xylophone: { instrument: 'xylophone', volume: 88, pan: 0.3, room: 0.35 },
    celesta: { instrument: 'celesta', volume: 92, pan: 0.45, room: 0.5 },
    violins: { instrument: 'strings', volume: 82, pan: -0.3, room: 0.45 },
    horns: { instrument: 'horn', volume: 84, pan: 0.15, room: 0.5 },
    brass: { instrument: 'brass', volume: 68, room: 0.45 },
    plucked: { instrument: 'pizzicato', volume: 90, pan: 0.1, room: 0.35 },
    bass: { instrument: 'tuba', volume: 86, room: 0.3, touch: 0.55 },
    drums: { kit: 'standard', volume: 84, room: 0.35 },
  },
  sections: [
    {
      chords: 'G | C | G | D7 | G | C | D7 | G',
      play: { ...march, flute: leap, xylophone: shifted(leap, -12) },
    },
    {
      chords: 'Em | Bm | C | G | Em | D | A7 | D7',
      level: 1.03,
      play: {
        ...march,
        xylophone: whirl,
        violins: shifted(below(whirl), -12),
        horns: 'e4:2 g4 | f#4:2 d4 | e4:2 c4 | d4:2 g4 | e4:2 g4 | a4:2 f#4 | g4:2 e4 | f#4:4 a4 c5 r',
      },
    },
    {
      chords: 'C | G | Am | Em | C | G | A7 | D7',
      level: 1.02,
      play: {
        ...march,
        violins: `e5:4. g5:8 c6:4 e6 | d6:4. b5:8 g5:2 | c6:4. b5:8 a5:4 e5 | g5:2. r:4 |
          e5:4. g5:8 c6:4 e6 | d6:4. g6:8 b5:2 | c#6:4 e6 a5 g6 | f#6:2. r:4`,
        celesta: arpeggio('13531353|35683568', 'c5'),
        horns: comp('x---x---', 'c4', 2),
      },
    },
    {
      chords: 'G | C | G | D7 | G | C | D7 | G',
      level: 1.07,
      play: {
        ...march,
        flute: leap,
        xylophone: shifted(leap, -12),
        violins: shifted(below(leap), -12),
        brass: comp('X..X..X.', 'g3', 3),
        celesta: arpeggio('5.3.6.3.', 'd5'),
      },
    },
  ],
}
