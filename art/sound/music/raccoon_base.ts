/*
 * Builds a swung score of four eight-bar sections over the pizzicato, bass and brush drums in
 * paws. The tune in creeps goes from clarinet to trumpet, and at the end the trumpet has it with
 * the clarinet below. Between these the vibraphone leads alone on other chords.
 */
import { arpeggio, bass, below, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Rim and pedal hat mark beats 2 and 4 together, and the soft kick sounds just once a bar, on the
 * first beat.
 */
const paws = {
  pizzicato: comp('..x...x.|..x..x..', 'b3', 3),
  bass: bass('1.5.1.5.|1.5.1.5a', 'e1'),
  drums: drums({ rim: '..x...x.', ride: 'x.xxx.xx', softKick: 'x.......', pedalHat: '..x...x.' }),
}

/**
 * B7, the dominant of E minor, closes the eight bars and leads back to Em.
 */
const CHORDS = 'Em | Em | Am | Em | C7 | B7 | Em | B7'
/**
 * The a#4 in bar five is the seventh of C7, written as a sharp.
 */
const creeps = line(`r:8 e5 g5 b5 a5:4 g5 | e5:4. b4:8 e5:2 | r:8 a4 c5 e5 d5:4 c5 | b4:4. g4:8 e4:2 |
  g4:4 e4:8 g4 a#4:4 g4 | f#4:4. d#4:8 f#4:2 | e4:8 g4 b4 g4 e5:4 b4 | d#5:4' f#5' b4' r`)

/** Somebody walks on tiptoe through a museum at night. In E minor. */
export const raccoonBase: Score = {
  tempo: 120,
  swing: 0.62,
  players: {
    trumpet: { instrument: 'mutedTrumpet', volume: 84, pan: 0.2, room: 0.45 },
    clarinet: { instrument: 'clarinet', volume: 86, pan: -0.2, room: 0.45, sings: true },
    vibraphone: { instrument: 'vibraphone', volume: 74, pan: 0.35, room: 0.5 },
    pizzicato: { instrument: 'pizzicato', volume: 84, pan: -0.35, room: 0.4 },
    bass: { instrument: 'doubleBass', volume: 104, room: 0.25 },
    drums: { kit: 'brush', volume: 100, room: 0.3 },
  },
  sections: [
    { chords: CHORDS, play: { ...paws, clarinet: creeps } },
    {
      chords: CHORDS,
      level: 1.03,
      play: { ...paws, trumpet: creeps, vibraphone: arpeggio('..3...5.|......5.', 'g4') },
    },
    {
      chords: 'Am | D7 | G | C | Am | B7 | Em | B7',
      level: 1.02,
      play: {
        ...paws,
        vibraphone: `c5:4. e5:8 a5:4 e5 | f#5:4 d5 a4:2 | b4:4. d5:8 g5:4 d5 | e5:4 c5 g4:2 |
          e5:8 a5 c6 a5 e5:4 c5 | d#5:8 f#5 a5 f#5 b4:2 | b5:4 g5 e5 g5 | f#5:4 d#5 b4 r`,
      },
    },
    {
      chords: CHORDS,
      level: 1.06,
      play: { ...paws, trumpet: creeps, clarinet: below(creeps, 7), vibraphone: arpeggio('1...3...', 'g4') },
    },
  ],
}
