/*
 * Builds a samba of 8, 8, 12 and 4 bars in which a flute call is stated, answered and finally cut
 * short. In the second section the brass plays on the odd bars and the trumpet replies on the even
 * ones, so the two only meet in bar eight. The trumpet then leads the long third section, where
 * the flute is silent. The last section picks drums and bass out of the band one by one, which
 * leaves the guitar out.
 */
import { arpeggio, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The taiko is not part of this object because its pattern changes with the sections: one or two
 * hits a bar at first, then three, then five at the end. `trumpet` and `brass` use the same
 * instrument but are two players, so each can have its own part and volume.
 */
const band = {
  guitar: comp('x.xx.xx.x.xx.x.x', 'c4', 3),
  bass: bass('1...1.5.1...5.3.|1...1.5.8...5.a.'),
  drums: drums({
    kick: 'x..xx..xx..xx..x',
    snare: 'o.xoo.xoo.xoo.xx',
    lowTom: '....x.......x...',
    shaker: 'xooxxooxxooxxoox',
    highAgogo: 'x.x.....x..x....',
    lowAgogo: '.....x.x......x.',
    tambourine: '..x...x...x...x.',
  }),
}

/**
 * Bar eight climbs `e5 g#5 b5 d6`, the four notes of E7, and bar seven turns from F to Dm after
 * four eighths. The closing section has its own four-bar version, so edits here do not reach it.
 */
const call = line(`r:8 e5 a5 c6 e6:4 c6 | d6:8 c6 a5 g5 a5:4 r | r:8 f5 a5 c6 f6:4 c6 | e6:8 d6 b5 g5 d6:4 r |
  r:8 e5 a5 c6 e6:4 g6 | g6:8 e6 c6 g5 e6:4 r | f6:8 e6 c6 a5 d6 c6 a5 f5 | e5:8 g#5 b5 d6 e6:4 r`)

/** Night falls and the drums take over: a samba with brass for the free games. In A minor. */
export const wildFeature: Score = {
  tempo: 128,
  players: {
    flute: { instrument: 'panFlute', volume: 95, pan: -0.2, room: 0.4 },
    pans: { instrument: 'steelDrums', volume: 83, pan: 0.3, room: 0.35 },
    brass: { instrument: 'brass', volume: 63, pan: 0.2, room: 0.4 },
    trumpet: { instrument: 'brass', volume: 100, pan: -0.1, room: 0.4 },
    marimba: { instrument: 'marimba', volume: 55, pan: -0.45, room: 0.3 },
    voices: { instrument: 'voices', volume: 44, room: 0.6 },
    guitar: { instrument: 'guitar', volume: 49, pan: 0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'pickedBass', volume: 118, room: 0.1, touch: 0.8 },
    taiko: { instrument: 'taiko', volume: 84, room: 0.4 },
    drums: { kit: 'standard', volume: 93, room: 0.25 },
  },
  sections: [
    {
      chords: 'Am | Am7 | F | G | Am | C | F Dm | E7',
      play: {
        ...band,
        flute: call,
        marimba: arpeggio('1353135313531353', 'a4'),
        taiko: bass('1.......|1.....1.', 'c2'),
      },
    },
    {
      chords: 'Am | Am7 | F | G | Am | C | F Dm | E7',
      level: 1.05,
      play: {
        ...band,
        flute: call,
        pans: below(call),
        trumpet: `r:1 | r:2 r:8 e5 a5 c6 | r:1 | r:2 r:8 d5 g5 b5 | r:1 | r:2 r:8 e5 g5 c6 | r:1 | r:8 b4 d5 e5 g#5:4 r`,
        brass: `[a3 c4 e4]:8'! r r [a3 c4 e4]' r:2 | r:1 | [a3 c4 f4]:8'! r r [a3 c4 f4]' r:2 | r:1 | [a3 c4 e4]:8'! r r [a3 c4 e4]' r:2 | r:1 | [a3 c4 f4]:4 r [a3 d4 f4] r | [g#3 b3 e4]:4 r [b3 d4 e4]! r`,
        marimba: arpeggio('1353135313531353', 'a4'),
        taiko: bass('1..1..1.', 'c2'),
      },
    },
    {
      chords: 'F | G | Em | Am | F | G | C | E7 | Dm7 | Am | F | E7',
      level: 1.06,
      play: {
        ...band,
        trumpet: `a5:4. f5:8 c5:4 f5 | b5:4. g5:8 d5:2 | b5:4. g5:8 e5:4 g5 | c6:4. b5:8 a5:2 | c6:4. a5:8 f5:4 a5 | d6:4. b5:8 g5:2 | e6:4. d6:8 c6:4 g5 | b5:2 g#5:4 r |
          a5:4. f5:8 d5:4 f5 | e5:4 a5 c6 e6 | f6:4. e6:8 c6:4 a5 | b5:8 d6 b5 g#5 e5:4 r`,
        voices: comp('x-------', 'g4', 3),
        brass: comp('..x...x.', 'c4', 3),
        pans: together(arpeggio('....1357', 'c4')),
        marimba: arpeggio('1353135313531353', 'a4'),
        taiko: bass('1..1..1.', 'c2'),
      },
    },
    {
      chords: 'Am | G | F | E7',
      level: 1.02,
      play: {
        drums: band.drums,
        bass: band.bass,
        taiko: bass('1.11.11.', 'c2'),
        marimba: arpeggio('1353135313531353', 'a4'),
        flute: 'r:8 e5 a5 c6 e6:4 c6 | d6:8 b5 g5 b5 d6:4 r | r:8 f5 a5 c6 f6:4 c6 | e6:8 d6 b5 g#5 b5:4 r',
      },
    },
  ],
}
