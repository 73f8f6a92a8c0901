/*
 * Sets a fast dance in C major as four eight-bar sections. Trumpets play the song over harp
 * arpeggios, the fiddle leads a minor-coloured section, the harp then takes the song itself with
 * the fiddle on a voice derived from it, and the trumpets return over brass, harp and a slow
 * fiddle line. The trumpet is the one player with a shift setting, while the harp plays the same
 * song part without it.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The eight-step bars come in pairs: the second bar adds a kick on step 7, a fuller snare and the
 * highTimbale, which is silent in the first, so each pair ends with a small fill. Snare and clap
 * meet on steps 3 and 7, between the kick's steps 1 and 5.
 */
const dance = {
  guitar: comp('x.xxx.xx', 'c4', 3),
  bass: bass('1.5.1.5.|1.5.1.3a', 'e1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..x...x.|..x..xxx',
    maracas: 'xoxoxoxo',
    highTimbale: '........|......xx',
    cowbell: 'x.x.x.x.',
    clap: '..x...x.',
  }),
}

/**
 * The same two bars four times over: C and F for half a bar each, then a full bar of G7. Because
 * it ends on G7, the next C follows naturally.
 */
const CHORDS = 'C F | G7 | C F | G7 | C F | G7 | C F | G7'
/**
 * Bar one shows the fit with the split chords: e5, g5, c6, g5 over C, then a5, c6, f5, a5 over F.
 * A new chord order would need new notes here, and the second trumpet and the fiddle of the third
 * section, both derived from this line, would change along with it.
 */
const song =
  line(`e5:8 g5 c6 g5 a5 c6 f5 a5 | g5:8 b5 d6 f6 d6:4 b5 | e6:8 c6 g5 c6 a5 f5 a5 c6 | b5:8 g5 d5 g5 b5:4 r |
  c6:8' c6' r c6 a5' a5' r a5 | b5:8 d6 g5 b5 d6:4 f6 | e6:4 c6:8 g5 f5 a5 c6 a5 | g5:8 f5 d5 b4 g4:4 r`)

/** Night on the plaza: harp and trumpets race each other, and nobody sits. In C major. */
export const fiestaFeature: Score = {
  tempo: 138,
  players: {
    trumpet: { instrument: 'trumpet', shift: -12, volume: 88, pan: -0.2, room: 0.4 },
    second: { instrument: 'trumpet', volume: 70, pan: 0.2, room: 0.4 },
    fiddle: { instrument: 'fiddle', volume: 78, pan: -0.35, room: 0.4 },
    harp: { instrument: 'harp', volume: 92, pan: 0.35, room: 0.35 },
    accordion: { instrument: 'accordion', volume: 62, pan: 0.3, room: 0.3 },
    brass: { instrument: 'brass', volume: 56, room: 0.4 },
    guitar: { instrument: 'guitar', volume: 70, pan: 0.45, room: 0.2, touch: 0.45 },
    bass: { instrument: 'pickedBass', volume: 112, room: 0.1, touch: 0.7 },
    drums: { kit: 'standard', volume: 88, room: 0.25 },
  },
  sections: [
    {
      chords: CHORDS,
      play: { ...dance, trumpet: song, second: below(song), harp: arpeggio('13531353', 'c4') },
    },
    {
      chords: 'Am | Em | F | C | Dm | Am | D7 | G7',
      play: {
        ...dance,
        fiddle: `c6:4. b5:8 a5:4 e5 | b5:4. a5:8 g5:2 | a5:4. g5:8 f5:4 c5 | g5:4. f5:8 e5:2 |
          f5:8 a5 d6 f6 d6:4 a5 | e5:8 a5 c6 e6 c6:4 a5 | f#5:8 a5 c6 d6 f#6:4 d6 | g6:4! f6:8 d6 b5:4 g5`,
        accordion: comp('x-------', 'c4', 3),
        harp: arpeggio('13567653', 'c4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...dance,
        harp: song,
        fiddle: below(song),
        brass: comp('X..x..x.|X...X...', 'c4', 3),
        accordion: comp('..x...x.', 'e4', 3),
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...dance,
        trumpet: song,
        second: below(song),
        brass: comp('X..x..x.|X...X...', 'c4', 3),
        harp: arpeggio('13531353', 'c5'),
        fiddle: `g5:2 a5 | b5:2 d6 | c6:2 a5 | g5:2 b5:4 r | g5:2 a5 | b5:2 d6 | e6:2 f6 | d6:4 b5 g5 r`,
      },
    },
  ],
}
