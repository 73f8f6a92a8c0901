/*
 * Builds a score of four eight-bar sections over the guitar, strings, bass and drums in eruption.
 * Trumpet and trombone play the tune in roar in the first and last sections. Between these the
 * trombone and then the horn lead with melodies on their own chords. In the last section the horn
 * part is made by shifting the tune by -12 and passing the result to below(), so it is built on
 * the trombone's line.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Guitar and bass strike the same eighths, 1, 3, 4, 6 and 7, and a change to one loosens the pair.
 * The bass adds an eighth stroke in its second bar.
 */
const eruption = {
  guitar: comp('x.xx.xx.', 'e3', 2),
  strings: comp('x.x.x.x.', 'a3', 3),
  bass: bass('1.11.11.|1.11.15a', 'a1'),
  drums: drums({
    kick: 'x...x.x.|x..xx.x.',
    snare: '..x...x.|..x..xxx',
    lowTom: '.x.x....|.x.x..x.',
    hat: 'xoxoxoxo',
    crash: 'x.......|........|........|........',
  }),
}

/**
 * The same four chords come twice, which matches the four-bar crash pattern with its stroke on the
 * first beat of Am.
 */
const CHORDS = 'Am | G | F | E7 | Am | G | F | E7'
/**
 * Bars four and eight both rest on e5, g#5 and b of the E7 chord and end with a quarter rest.
 */
const roar = line(`a4:4! e5:8 a5 g5:4 e5 | d5:4. b4:8 g4:4 b4 | c5:8 f5 a5 f5 c5:4 f5 | e5:4 g#5:8 b5 e5:4 r |
  a5:8 a5 g5 a5 c6:4 a5 | b5:8 a5 g5 d5 b4:4 d5 | c5:8 d5 f5 a5 g5 f5 d5 c5 | b4:4! e5 g#5! r`)

/** The mountain spits fire, and the whole valley stamps along. In A minor. */
export const rexFeature: Score = {
  tempo: 144,
  players: {
    trumpet: { instrument: 'trumpet', volume: 92, pan: 0.15, room: 0.4 },
    trombone: { instrument: 'trombone', volume: 88, pan: -0.2, room: 0.4 },
    horn: { instrument: 'horn', volume: 76, pan: -0.4, room: 0.5 },
    xylophone: { instrument: 'xylophone', volume: 72, pan: 0.4, room: 0.35 },
    choir: { instrument: 'choir', volume: 60, room: 0.6 },
    guitar: { instrument: 'mutedGuitar', volume: 84, pan: 0.35, room: 0.2 },
    strings: { instrument: 'strings', volume: 62, pan: -0.15, room: 0.4, touch: 0.6 },
    bass: { instrument: 'pickedBass', volume: 104, room: 0.1, touch: 0.8 },
    drums: { kit: 'power', volume: 84, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...eruption, trumpet: roar, trombone: shifted(roar, -12) } },
    {
      chords: 'Dm | Am | E7 | Am | Dm | Am | E7 | E7',
      level: 0.98,
      play: {
        ...eruption,
        trombone: `d4:4 f4:8 d4 a3:4 d4 | c4:4. a3:8 e3:2 | e4:4 d4:8 b3 g#3:4 b3 | c4:2 a3:4 r |
          f4:4 a4:8 f4 d4:4 f4 | e4:4. c4:8 a3:2 | b3:8 d4 e4 d4 b3:4 g#3 | e4:2 e3:4 r`,
        xylophone: arpeggio('..3.5.3.', 'a4'),
      },
    },
    {
      chords: 'F | G | Am | Am | F | G | E7 | E7',
      level: 1,
      play: {
        ...eruption,
        horn: `a3:2 c4 | b3:2 d4 | c4:4. e4:8 a4:2 | g4:4 e4 c4:2 | a3:2 f4 | d4:2 b3 | g#3:4 b3 e4:2 | d4:4 b3 g#3 r`,
        choir: comp('x-------', 'a3', 3),
        xylophone: arpeggio('1.3.5.3.', 'a4'),
      },
    },
    {
      chords: CHORDS,
      level: 1.05,
      play: {
        ...eruption,
        trumpet: roar,
        horn: below(shifted(roar, -12)),
        trombone: shifted(roar, -12),
        choir: comp('x---x---', 'a3', 3),
        xylophone: arpeggio('1.3.5.3.', 'a4'),
      },
    },
  ],
}
