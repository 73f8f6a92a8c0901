/*
 * Lays out five sections, 36 bars in all, over a rhythm that mixes eight-step and sixteen-step
 * bars. The low block strikes on steps 2, 6, 10 and 14, just where the high block pauses, so
 * together they fill all sixteen; changing one opens a gap or a collision. The tune goes from
 * whistle to a pair of trumpets, gives way to a fiddle melody and a four-bar banjo passage at
 * level 0.95, then returns with whistle and trumpets at 1.06.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/** Four hooves that never rest. */
const gallop = {
  guitar: comp('x.xxx.xx', 'b3', 3),
  bass: bass('1.115.55|1.111.3a', 'e1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..x...x.|..x..xxx',
    highBlock: 'x.xxx.xxx.xxx.xx',
    lowBlock: '.x...x...x...x..',
    tambourine: '..x...x.',
  }),
}

/**
 * Three sections share this, all of them playing song. The tune spells some of the chords
 * outright: a5, f#5 and d5 over D in bar 4, and d#6, b5, f#5 and a5 over B7 in bar 7.
 */
const CHORDS = 'Em | Em | G | D | Em | C | B7 | Em'
/**
 * Trumpet and whistle receive the same part in the last section, and below derives the second
 * trumpet from it.
 */
const song = line(`e5:4 r:8 e5 g5 a5 b5:4 | b5:4. a5:8 g5:4 e5 | d6:4 r:8 d6 b5 a5 g5:4 | a5:2 f#5:4 d5 |
  e5:4 r:8 e5 g5 a5 b5:4 | c6:4. b5:8 g5:4 e5 | d#6:4 b5 f#5 a5 | e6:2! e5:4! r`)

/** A ride through the canyon by the light of the moon, after the bandits. In E minor. */
export const mustangFeature: Score = {
  tempo: 152,
  players: {
    trumpet: { instrument: 'trumpet', volume: 84, pan: -0.15, room: 0.5 },
    second: { instrument: 'trumpet', volume: 64, pan: 0.2, room: 0.5 },
    whistle: { instrument: 'whistle', volume: 84, pan: 0.1, room: 0.6, sings: true },
    fiddle: { instrument: 'fiddle', volume: 78, pan: -0.35, room: 0.4 },
    strings: { instrument: 'strings', volume: 58, pan: 0.25, room: 0.5 },
    banjo: { instrument: 'banjo', volume: 76, pan: -0.45, room: 0.2 },
    guitar: { instrument: 'steelGuitar', volume: 70, pan: 0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'pickedBass', volume: 108, room: 0.1, touch: 0.7 },
    drums: { kit: 'standard', volume: 86, room: 0.25 },
  },
  sections: [
    {
      chords: CHORDS,
      level: 0.96,
      play: { ...gallop, whistle: song, strings: comp('x-------', 'b3', 3), banjo: arpeggio('1.3.5.3.', 'e4') },
    },
    {
      chords: CHORDS,
      play: { ...gallop, trumpet: song, second: below(song, 7), banjo: arpeggio('13513531', 'e4') },
    },
    {
      chords: 'G | D | C | G | Am | Em | B7 | B7',
      play: {
        ...gallop,
        fiddle: `d6:4. b5:8 g5:2 | a5:4. f#5:8 d5:2 | e5:8 g5 c6 g5 e6:4 c6 | b5:2 d5:4 r |
          c6:4. b5:8 a5:2 | b5:4. a5:8 g5:2 | f#5:8 a5 b5 d#6 f#6:4 d#6 | b5:2! a5:4 f#5`,
        strings: comp('x-------', 'b3', 3),
        banjo: arpeggio('13513531', 'g4'),
      },
    },
    {
      chords: 'Em | C | D | B7',
      level: 0.95,
      play: {
        ...gallop,
        banjo: `e5:8 g5 b5 g5 e6 b5 g5 b5 | e5:8 g5 c6 g5 e6 c6 g5 c6 | f#5:8 a5 d6 a5 f#6 d6 a5 d6 | d#6:8 b5 f#5 b5 d#6:4! r`,
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: {
        ...gallop,
        trumpet: song,
        second: below(song, 7),
        whistle: song,
        strings: comp('X..x..x.|X...X...', 'b3', 3),
        banjo: arpeggio('13513531', 'e4'),
      },
    },
  ],
}
