/*
 * Builds a loud rock piece in four eight-bar sections by alternating a brass song with two
 * melodies for the lead synth. In the first and third sections the brass has the song and a
 * trumpet plays a voice derived from it; in the second and fourth the lead takes over on new
 * chords. The string rhythm shapes the growth, with two strokes a bar, then four, then six, and
 * two again under the final melody, while the level rises from section to section.
 */
import { arpeggio, at, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * All rows have sixteen steps to the bar, and those with a | vary the second bar. The taiko is
 * kept out of drums so that it can have its own volume and more room, although both use the same
 * kit. Its first bar stops after step 7, and the second goes on with hits on steps 11, 13 and 15.
 */
const band = {
  bass: bass('1.11.1.11.11.185|1.11.1.11.1.3.5a'),
  drive: comp('x.xxx.xxx.xxx.xx', 'a2', 2),
  drums: drums({
    kick: 'x...x...x...x...|x...x...x..xx.x.',
    snare: '....X.......X...|....X.......X..X',
    openHat: '..x...x...x...x.',
    tambourine: 'x.oxx.oxx.oxx.ox',
  }),
  taiko: drums({ lowTom: 'x..x..x.........|x..x..x...x.x.x.' }),
}

/**
 * Bars one and five are the same, and the phrases part from bar six on. The final b5 and e5 are
 * the fifth and root of the E chord in bar eight, which leads back to Am. The trumpet's part is
 * derived from this line, so there is no second copy to keep in step.
 */
const song = line(`a5:4. e5:8 a5:4 b5 | c6:4. b5:8 a5:4 g5 | f5:4. g5:8 a5:4 c6 | b5:2 g5:4 e5 |
  a5:4. e5:8 a5:4 b5 | c6:4 d6:8 c6 b5:4 g5 | a5:8 f5 a5 c6 d6:4 c6 | b5:2 e5:4 r`)

/** The dragon has blown into the fire: everything glows, and the whole forge rocks. */
export const emberFeature: Score = {
  tempo: 138,
  players: {
    brass: { instrument: 'brass', volume: 96, pan: 0.1, room: 0.5 },
    second: { instrument: 'trumpet', volume: 72, pan: -0.25, room: 0.5 },
    lead: { instrument: 'sawLead', volume: 58, pan: 0.2, room: 0.5, sings: true },
    drive: { instrument: 'mutedGuitar', volume: 84, pan: -0.45, room: 0.2, touch: 0.6 },
    strings: { instrument: 'strings', volume: 62, pan: 0.35, room: 0.6 },
    sparks: { instrument: 'glockenspiel', volume: 52, pan: 0.5, room: 0.6 },
    bass: { instrument: 'pickedBass', volume: 102, room: 0.05, touch: 0.7 },
    taiko: { kit: 'power', volume: 82, room: 0.5 },
    drums: { kit: 'power', volume: 90, room: 0.3 },
  },
  sections: [
    {
      chords: 'Am | Am | F | G | Am | C | F | E',
      play: { ...band, brass: song, second: below(song), strings: comp('x-------x-------', 'e4', 3) },
    },
    {
      chords: 'F | G | Em | Am | F | G | C | G',
      level: 1.02,
      play: {
        ...band,
        lead: `c6:2 a5:4 f5 | d6:2 b5:4 g5 | e6:4. d6:8 b5:4 g5 | a5:2. r:4 |
          c6:2 a5:4 f5 | d6:2 b5:4 g5 | e6:8 d6 c6 g5 c6:4 e6 | d6:2 b5:4 r`,
        strings: comp('x---x---x---x---', 'e4', 3),
        sparks: at(0.8, arpeggio('1.3.5.3.1.3.5.6.', 'c6', 3)),
      },
    },
    {
      chords: 'Am | Am | F | G | Am | C | F | E',
      level: 1.05,
      play: {
        ...band,
        brass: song,
        second: below(song),
        sparks: arpeggio('5.3.1.3.5.6.5.3.', 'a5', 3),
        strings: comp('x--x--x-x--x--x-', 'e4', 3),
      },
    },
    {
      chords: 'Dm | G | C | Am | Dm | F | G | E7',
      level: 1.07,
      play: {
        ...band,
        lead: `f5:4 a5 d6 a5 | g5:4 b5 d6 b5 | e6:4. d6:8 c6:4 g5 | a5:2 c6 |
          f5:4 a5 d6 f6 | c6:4 a5 f5 a5 | b5:8 g5 b5 d6 g6:4 d6 | e6:2 g#5:4 r`,
        brass: comp('X.......X..X....', 'e4', 4),
        strings: comp('x-------x-------', 'e4', 3),
      },
    },
  ],
}
