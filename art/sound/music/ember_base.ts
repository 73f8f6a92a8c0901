/*
 * Sets a rock and roll riff in three eight-bar sections over bass, drums and a separate anvil
 * part. The guitar opens with the riff, a whistled melody with piano takes the middle on other
 * chords, and the guitar returns while the whistle replies in the even bars. The middle section
 * ends on E7, which resolves to the Am of the return. The organ strikes twice a bar outside and
 * once a bar inside, so the middle sounds lighter.
 */
import { arpeggio, at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The anvil is a drum part of its own rather than a row in drums, which lets players give it
 * another kit, a place to the left and more room. It strikes beats two and four together with the
 * snare, with one extra hit late in the second bar.
 */
const band = {
  bass: bass('1..1..5.1..1.8.5|1..1..5.1.3.5.a.'),
  anvil: drums({ triangle: '....x.......x...|....x.......x.x.' }),
  drums: drums({
    kick: 'x.....x.x.......|x.....x.x.....x.',
    snare: '....X.......X..o',
    hat: 'x.x.x.x.x.x.x.x.',
    shaker: '..o...o...o...o.',
  }),
}

/**
 * Plain text, turned into a part by line() where it is used. The last section does not reuse it:
 * it repeats bars one to six and rewrites the final two, because its chords there are F G and Am
 * G. Its bar eight has a5 and e5 over Am, then g4, b4, d5 and g5 over G. A change to the first six
 * bars has to be copied there.
 */
const riff = `a4:8. r:16 c5:8 d5 e5:4 d5:8 c5 | a4:8 c5 d5 e5 g5:4 e5 | f5:8. r:16 e5:8 d5 c5:4 a4:8 c5 | d5:8 e5 d5 c5 b4:2 |
  a4:8. r:16 c5:8 d5 e5:4 g5:8 a5 | g5:8 e5 d5 c5 e5:4 c5 | f5:8 e5 d5 f5 e5:4 g5 | e5:8 d5 b4 g4 a4:2`

/** Hammer and anvil keep the beat, and the smith whistles a rock and roll: the fire is low, the work is easy. */
export const emberBase: Score = {
  tempo: 112,
  swing: 0.6,
  players: {
    guitar: { instrument: 'steelGuitar', volume: 88, pan: -0.4, room: 0.3, touch: 0.8 },
    whistle: { instrument: 'sopranoSax', volume: 104, pan: 0.15, room: 0.5, sings: true },
    organ: { instrument: 'organ', volume: 52, pan: 0.4, room: 0.45 },
    piano: { instrument: 'honkyTonk', volume: 74, pan: 0.5, room: 0.35, touch: 0.6 },
    bass: { instrument: 'pickedBass', volume: 100, room: 0.05, touch: 0.75 },
    anvil: { kit: 'standard', volume: 74, pan: -0.5, room: 0.6 },
    drums: { kit: 'room', volume: 86, room: 0.3 },
  },
  sections: [
    {
      chords: 'Am | Am | F | G | Am | C | F | G',
      play: { ...band, guitar: line(riff), organ: comp('x-------x-------', 'e3', 3) },
    },
    {
      chords: 'F | G | Am | Am | F | G | C | E7',
      level: 1.03,
      play: {
        ...band,
        whistle: `c5:4. a4:8 c5:4 f5 | d5:4. b4:8 d5:4 g5 | e5:2 c5:4 a4 | e5:2. r:4 |
          c5:4. a4:8 c5:4 f5 | d5:4. b4:8 d5:4 g5 | g5:4 e5:8 c5 e5:4 g5 | g#5:2 e5:4 r`,
        piano: comp('..x...x...x..xx.', 'c4', 3),
        organ: at(0.8, comp('x---------------', 'e3', 3)),
      },
    },
    {
      chords: 'Am | Am | F | G | Am | C | F G | Am G',
      level: 1.06,
      play: {
        ...band,
        guitar:
          line(`a4:8. r:16 c5:8 d5 e5:4 d5:8 c5 | a4:8 c5 d5 e5 g5:4 e5 | f5:8. r:16 e5:8 d5 c5:4 a4:8 c5 | d5:8 e5 d5 c5 b4:2 |
          a4:8. r:16 c5:8 d5 e5:4 g5:8 a5 | g5:8 e5 d5 c5 e5:4 c5 | f5:8 e5 d5 c5 d5:4 g5 | a5:4 e5 g4:8 b4 d5 g5`),
        whistle:
          'r:1 | r:2 r:8 e5:8 g5 a5 | r:1 | r:2 r:8 d5:8 e5 g5 | r:1 | r:2 r:8 e5:8 g5 c6 | a5:2 b5 | c6:2 b5:4 r',
        piano: at(0.9, arpeggio('1.3.5.3.6.5.3.5.', 'a4', 4)),
        organ: comp('x-------x-------', 'e3', 3),
      },
    },
  ],
}
