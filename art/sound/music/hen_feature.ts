/*
 * Sets a fiddle reel against two contrasting strains, in four eight-bar sections over a five-part
 * accompaniment. The reel comes alone in section 1 and with a softer oboe line derived from it in
 * section 3, where the level peaks at 1.06. Between them the harmonica leads and the oboe answers
 * in the even bars. The closing strain ends on D7, which leads back to the home chord G.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The accordion fills the even steps, while the kick's first bar and the clap stay on odd ones, 1
 * and 5 against 3 and 7. Each section spreads this object first and adds only players that are not
 * in it.
 */
const band = {
  guitar: comp('..x...x.|..x..xx.', 'g3', 3),
  banjo: arpeggio('13243234|12343243', 'd4'),
  accordion: comp('.x.x.x.x', 'b3', 3),
  bass: bass('1...5...|1...5.a.', 'd1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..x...x.|..x..ox.',
    clap: '..x...x.',
    tambourine: 'xoxoxoxo',
    highBlock: '...x...x|...x..xx',
  }),
}

/**
 * Serves both sections that play the reel; the strains in between write out their own chords.
 */
const CHORDS = 'G | G | C | D7 | G | C | D7 | G'
/**
 * Each bar adds up to eight eighths, with marked notes counted at full length: g5:4 d5' g5' r is
 * four quarters.
 */
const reel =
  line(`g5:8 b5 d6 b5 g5 a5 b5 g5 | d5:8 g5 b5 g5 d5:4 g5 | c5:8 e5 g5 e5 c6 g5 e5 c5 | d5:8 f#5 a5 f#5 d5:4 a5 |
  g5:8' g5' g5' d6! b5 a5 g5 d5 | c5:8 e5 g5 c6 g5 e5 c5 e5 | d5:8 f#5 a5 c6 a5 f#5 d5 f#5 | g5:4 d5' g5' r`)

/** The whole farm dances in the barn, under the harvest moon. In G. */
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
      chords: 'Em | C | G | D7 | Em | C | D7 | G',
      level: 1,
      play: {
        ...band,
        harmonica: `b4:4. e5:8 g5:4 e5 | e5:4. g5:8 c5:2 | d5:4 g5 b5 g5 | a5:2 f#5 |
          g5:4. e5:8 b4:4 e5 | g5:4. e5:8 c5:2 | d5:4 f#5 a5 c6 | b5:2 g5`,
        oboe: `r:1 | r:2 c5:8' c5' c5' g5! | r:1 | r:2 d5:8' d5' d5' a5! | r:1 | r:2 c5:8' c5' c5' g5! | r:1 | r:2 d5:8' d5' g5:4!`,
      },
    },
    { chords: CHORDS, level: 1.06, play: { ...band, fiddle: reel, oboe: at(0.85, below(reel, 7)) } },
    {
      chords: 'C | G | D7 | G | C | G | A7 | D7',
      level: 1.02,
      play: {
        ...band,
        fiddle: `e5:8 g5 c6 g5 e6:4 c6 | d6:8 b5 g5 b5 d5:4 g5 | a5:8 c6 a5 f#5 d5:4 f#5 | g5:4 b5 d6 r |
          e5:8 g5 c6 g5 e6:4 c6 | d6:8 b5 g5 b5 d5:4 g5 | a5:8 g5 e5 c#5 e5:4 a5 | f#5:8 a5 c6 a5 d6:4! r`,
      },
    },
  ],
}
