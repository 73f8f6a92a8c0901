/*
 * Stacks melodies and chord parts over a constant layer of bass, taiko and kit drums. The horns
 * state the main call in the first section and again in the third, where the steel pans double it.
 * The second section leaves the horns out and gives the tune to the voices, and the fourth sets a
 * new pan melody against long horn notes. All four sections are eight bars long, and each written
 * melody has one bar for each bar of chords.
 */
import { arpeggio, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The taiko is made with `bass`, so it is written in chord steps like the bass and is not a row of
 * the kit. In the first bar the bass and `lowTom` share one rhythm, `1.11.11.` against `x.xx.xx.`;
 * in the second the tom adds a hit on the seventh eighth.
 */
const ritual = {
  bass: bass('1.11.11.|1.11.1.a', 'e1'),
  taiko: bass('1..1..1.1..1.1..|1..1..1.11111111', 'c2'),
  drums: drums({
    kick: 'x..x..x.',
    snare: '....X...',
    lowTom: 'x.xx.xx.|x.xx.xxx',
    highBongo: 'xxxxxxxx',
    chinaCymbal: 'x.......|........',
  }),
}

/**
 * Written in one register for two players: `horns` carries its own `shift: -12`, while `pans` has
 * none.
 */
const call = line(`a5:4. e5:8 a5:4 c6 | b5:4. g5:8 e5:2 | c6:4. a5:8 c6:4 e6 | d6:4 b5 g5 b5 |
  a5:4. e5:8 a5:4 c6 | d6:4. c6:8 a5:2 | f6:4 e6 d6 c6 | b5:2 e6:4 r`)

/** Water meets fire: war drums, voices and horns when both heroes play. In A minor. */
export const tikiBoth: Score = {
  tempo: 140,
  players: {
    horns: { instrument: 'horn', shift: -12, volume: 92, pan: 0.25, room: 0.5, sings: true },
    brass: { instrument: 'brass', volume: 76, pan: -0.3, room: 0.4 },
    voices: { instrument: 'choir', volume: 78, room: 0.6 },
    marimba: { instrument: 'marimba', volume: 92, pan: -0.4, room: 0.3 },
    pans: { instrument: 'steelDrums', volume: 88, pan: 0.4, room: 0.35 },
    strings: { instrument: 'strings', volume: 54, room: 0.5 },
    bass: { instrument: 'pickedBass', volume: 104, room: 0.1, touch: 0.7 },
    taiko: { instrument: 'taiko', volume: 88, room: 0.45 },
    drums: { kit: 'power', volume: 90, room: 0.35 },
  },
  sections: [
    {
      chords: 'Am | Em | F | G | Am | Dm | F | E7',
      play: { ...ritual, horns: call, marimba: arpeggio('1353135313531353', 'a4') },
    },
    {
      chords: 'F | G | Am | Am | F | G | C | E7',
      level: 1.05,
      play: {
        ...ritual,
        voices: `a5:2 c6 | b5:2 d6 | c6:4. b5:8 a5:2 | e5:2. r:4 | a5:2 c6 | b5:2 d6 | e6:4. d6:8 c6:2 | b5:2 g#5:4 r`,
        brass: comp('x..x..x.', 'e4', 3),
        pans: arpeggio('13531353', 'a4'),
        marimba: arpeggio('1353135313531353', 'a4'),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Am | Em | F | G | Am | Dm | F | E7',
      level: 1.08,
      play: {
        ...ritual,
        horns: call,
        pans: call,
        voices: comp('x-------', 'a4', 3),
        brass: comp('X...x.x.', 'e4', 3),
        marimba: arpeggio('1353135313531353', 'a4'),
        strings: comp('xxxxxxxx', 'e4', 3),
      },
    },
    {
      chords: 'Dm | Am | F | G | Dm | Am | F | E7',
      level: 1.05,
      play: {
        ...ritual,
        pans: `d6:8 f6 d6 a5 f5:4 a5 | c6:8 e6 c6 a5 e5:4 a5 | a5:8 c6 f6 c6 a5:4 c6 | b5:8 d6 g6 d6 b5:4 d6 | d6:8 f6 d6 a5 f5:4 a5 | c6:8 e6 c6 a5 e5:4 a5 | a5:8 c6 f6 c6 a5 f5 a5 c6 | b5:8 e6 g#5 b5 e6:4 r`,
        horns: `a4:2 d5 | c5:2 e5 | c5:2 f5 | d5:2 g5 | a4:2 d5 | c5:2 e5 | f5:2 a5 | g#5:2. r:4`,
        strings: comp('x-------', 'e4', 3),
        marimba: arpeggio('1353135313531353', 'a4'),
      },
    },
  ],
}
