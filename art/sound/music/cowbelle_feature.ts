/*
 * Builds a polka in four eight-bar sections by handing one tune from voice to voice. The accordion
 * starts, the clarinet follows with the accordion beneath it, and the trumpet leads a contrasting
 * section before taking the tune itself with the clarinet beneath. Both lower voices are computed
 * from the tune, so they need no notes of their own. The rhythm parts run through each section,
 * and the level rises to 1.08 at the end.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The tuba sits on the odd steps and the guitar on the even ones, so the two interlock without
 * meeting. The kick joins the tuba's root notes, and the snare joins the guitar until the second
 * bar, where step 7 is filled as well.
 */
const band = {
  guitar: comp('.x.x.x.x', 'g3', 3),
  tuba: bass('1.5.1.5.', 'e1'),
  drums: drums({ kick: 'x...x...', snare: '.x.x.x.x|.x.x.xxo', cowbell: 'o.......' }),
}

/**
 * Four bars of D7 between two pairs of G. The contrasting section ends on D7 too, so the return to
 * this G resolves it.
 */
const CHORDS = 'G | G | D7 | D7 | D7 | D7 | G | G'
/**
 * The melody changes chord with the harmony: bars one and two outline G, and from bar three f#5,
 * a5, c6 and d6 outline D7.
 */
const tune = line(`g5:8 b5 d6 b5 g5:4 d5 | g5:8 b5 d6 b5 d6:2 | f#5:8 a5 c6 a5 f#5:4 d5 | f#5:8 a5 d6 c6 a5:2 |
  c6:8 a5 f#5 a5 c6:4 d6 | d6:8 c6 a5 f#5 a5:4 c6 | b5:8 d6 b5 g5 b5:4 d6 | g5:4 d6 g5 r`)

/** The evening of the four musicians: a polka that climbs on its own shoulders, one voice after the other. In G. */
export const cowbelleFeature: Score = {
  tempo: 134,
  players: {
    accordion: { instrument: 'accordion', volume: 86, pan: -0.2, room: 0.35 },
    trumpet: { instrument: 'trumpet', volume: 86, pan: 0.2, room: 0.45 },
    clarinet: { instrument: 'clarinet', volume: 92, pan: 0.3, room: 0.45 },
    trombone: { instrument: 'trombone', volume: 78, pan: -0.35, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 58, pan: 0.4, room: 0.5 },
    guitar: { instrument: 'guitar', volume: 82, pan: -0.45, room: 0.3 },
    tuba: { instrument: 'tuba', volume: 94, room: 0.3, touch: 0.6 },
    drums: { kit: 'standard', volume: 84, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...band, accordion: tune } },
    {
      chords: CHORDS,
      level: 1.04,
      play: { ...band, clarinet: tune, accordion: at(0.85, below(tune, 7)), bells: arpeggio('1...3...', 'g5') },
    },
    {
      chords: 'C | C | G | G | A7 | A7 | D7 | D7',
      level: 1.04,
      play: {
        ...band,
        trumpet: `c5:4 e5 g5 e5 | g5:4. e5:8 c6:2 | b5:4 g5 d5 g5 | b5:4. g5:8 d6:2 | c#6:4 a5 e5 a5 |
          c#6:4. a5:8 e6:2 | d6:4 c6 a5 f#5 | a5:4 c6 d6:2`,
        trombone: 'e4:1 | c4:1 | d4:1 | b3:1 | c#4:1 | e4:1 | f#4:1 | c4:2 d4',
        accordion: at(0.7, comp('x-------', 'c4', 3)),
      },
    },
    {
      chords: CHORDS,
      level: 1.08,
      play: {
        ...band,
        trumpet: tune,
        clarinet: at(0.85, below(tune, 7)),
        accordion: comp('x...x...', 'd4', 3),
        bells: arpeggio('1.3.5.3.', 'g5'),
      },
    },
  ],
}
