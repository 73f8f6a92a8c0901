/*
 * Arranges a cumbia in three sections of eight bars with a shorter one of four before the last.
 * Two trumpets carry the song at the start and the end, the second one playing a voice derived
 * from the first. In between, the accordion has a melody on other chords, and then the marimba
 * plays alone over the rhythm. The level falls to 0.98 and 0.95 for these middle sections, so the
 * return at 1.04 stands out.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Present in all four sections, and in the marimba's it is the whole accompaniment. The two conga
 * rows never share a step. The claves row has sixteen steps and no bar mark, while the others have
 * eight to a bar; its five hits fall on steps 1, 4, 7, 11 and 13.
 */
const street = {
  guitar: comp('..x...x.|..x..xx.', 'b3', 3),
  bass: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    guiro: 'x.oox.oo',
    maracas: 'o.x.o.x.',
    highConga: '......xx|.....x.x',
    lowConga: '...x....',
    claves: 'x..x..x...x.x...',
  }),
}

/**
 * Used for the two trumpet sections. It opens and closes on G, with D7 just before the end.
 */
const CHORDS = 'G | G | D7 | D7 | C | G | D7 | G'
/**
 * Bars two and four finish with a quarter rest, which leaves space for the violins' short runs in
 * the last section. Bar eight still fills four quarters: 1 + 0.5 + 0.5 + 1 + 1.
 */
const song = line(`r:8 d5 g5 a5 b5:4 d6 | b5:8 a5 g5 b5 d5:4 r | r:8 d5 f#5 a5 c6:4 e6 | c6:8 b5 a5 f#5 d5:4 r |
  e5:8 g5 c6 e6 d6:4 c6 | b5:8 d6 b5 g5 d5:4 r | f#5:8 a5 c6 b5 a5 f#5 e5 f#5 | g5:4' r:8 d5 g5:4! r`)

/** A sunny afternoon on the plaza: a cumbia for two trumpets, an accordion and everybody who passes. In G major. */
export const fiestaBase: Score = {
  tempo: 112,
  players: {
    trumpet: { instrument: 'trumpet', volume: 84, pan: -0.2, room: 0.4 },
    second: { instrument: 'trumpet', volume: 66, pan: 0.2, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 74, pan: 0.3, room: 0.3 },
    violins: { instrument: 'strings', volume: 50, pan: -0.3, room: 0.5 },
    marimba: { instrument: 'marimba', volume: 70, pan: -0.45, room: 0.35 },
    guitar: { instrument: 'guitar', volume: 72, pan: 0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 108, room: 0.12, touch: 0.75 },
    drums: { kit: 'standard', volume: 84, room: 0.25 },
  },
  sections: [
    {
      chords: CHORDS,
      play: { ...street, trumpet: song, second: below(song, 7), marimba: arpeggio('1.3.5.3.', 'g4') },
    },
    {
      chords: 'Em | Am | D7 | G | C | G | A7 | D7',
      level: 0.98,
      play: {
        ...street,
        accordion: `e5:4 g5:8 b5 e6:4 d6:8 b5 | c6:4. b5:8 a5:2 | f#5:4 a5:8 c6 d6:4 c6:8 a5 | b5:4. a5:8 g5:2 |
          e5:8 g5 c6 b5 c6 e6 d6 c6 | b5:8 d6 g5 b5 d5:2 | c#6:8 b5 a5 g5 e5:4 a5 | f#5:8 a5 d6 c6 a5:4 r`,
        violins: comp('x-------', 'b3', 3),
        marimba: arpeggio('..3.5.6.', 'g4'),
      },
    },
    {
      chords: 'G | C | D7 | G',
      level: 0.95,
      play: {
        ...street,
        marimba: `d5:8 g5 b5 g5 d6 b5 g5 b5 | c6:8 e6 c6 g5 e5:4 r | f#5:8 a5 d6 c6 a5 f#5 a5 c6 | b5:8 g5 d5 g5 b4:4 r`,
      },
    },
    {
      chords: CHORDS,
      level: 1.04,
      play: {
        ...street,
        trumpet: song,
        second: below(song, 7),
        accordion: at(0.8, comp('..x..x..|..x..xx.', 'd4', 3)),
        violins: `r:1 | r:2 r:8 g5 b5 d6 | r:1 | r:2 r:8 a5 c6 d6 | g5:2 e5 | d5:2 g5 | a5:2 c6 | b5:4 r g5 r`,
        marimba: arpeggio('1.3.5.3.', 'g4'),
      },
    },
  ],
}
