/*
 * Defines a 24-bar score of three eight-bar sections over a steady band. The lead has the tune,
 * the sax a melody of its own, and in the third section the lead returns while the sax answers in
 * bars 2, 4 and 6, where the lead holds a half note.
 */
import { arpeggio, at, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Kick, snare, hat and pulse count sixteen steps a bar, bass and pad eight. The kick varies in its
 * second bar, adding a stroke on step 12 just before beat 4.
 */
const band = {
  bass: bass('1.11.1.8|1.11.183'),
  pad: comp('x-------', 'e3', 4),
  pulse: at(0.85, arpeggio('1.3.5.3.1.3.5.6.', 'a4', 4)),
  drums: drums({
    kick: 'x...x...x...x...|x...x...x..xx...',
    snare: '....X.......X...',
    hat: '..x...x...x...x.|..x...x...x.x.x.',
    shaker: 'oxoxoxoxoxoxoxox',
  }),
}

/**
 * The first section alone uses this. The third repeats bars 1 to 6 in its own text and changes the
 * ending, since its chords move twice as fast there: Dm7 G7 in bar 7, C G in bar 8. A change to
 * the first six bars has to be made in both.
 */
const tune = line(`e5:4. g5:8 a5:4 g5 | a5:4. g5:8 e5:2 | g5:4. e5:8 g5:4 c6 | b5:4. a5:8 g5:2 |
  e5:4. g5:8 a5:4 c6 | c6:4. a5:8 f5:2 | a5:8 f5 a5 c6 d6:4 c6 | b5:2 g5:4 r`)

/** The last train has gone and the signs hum: an easy drive through the city in A minor. */
export const neonBase: Score = {
  tempo: 102,
  players: {
    lead: { instrument: 'squareLead', volume: 62, pan: 0.1, room: 0.55, sings: true },
    sax: { instrument: 'tenorSax', volume: 114, pan: -0.15, room: 0.6, sings: true },
    pulse: { instrument: 'electricPiano', volume: 92, pan: 0.45, room: 0.45, touch: 0.6 },
    guitar: { instrument: 'mutedGuitar', volume: 72, pan: -0.5, room: 0.3 },
    pad: { instrument: 'warmPad', volume: 58, pan: -0.1, room: 0.6 },
    bass: { instrument: 'synthBass', volume: 98, room: 0.05, touch: 0.7 },
    drums: { kit: 'electronic', volume: 88, room: 0.3 },
  },
  sections: [
    {
      chords: 'Am7 | Fmaj7 | C | G | Am7 | Fmaj7 | Dm7 | G7',
      play: { ...band, lead: tune, guitar: comp('..x...x...x...x.', 'c4', 3) },
    },
    {
      chords: 'F | G | Em7 | Am7 | F | G | C | C',
      level: 1.03,
      play: {
        ...band,
        sax: `c5:4. a4:8 f4:4 a4 | b4:4. d5:8 g4:2 | g4:4 b4 e5 d5 | c5:2. r:4 |
          c5:4. d5:8 f5:4 e5 | d5:4. b4:8 g4:4 b4 | e5:8 d5 c5 g4 e5:4 d5 | c5:2. r:4`,
        guitar: comp('x..x..x.x..x..x.', 'c4', 3),
      },
    },
    {
      chords: 'Am7 | Fmaj7 | C | G | Am7 | Fmaj7 | Dm7 G7 | C G',
      level: 1.05,
      play: {
        ...band,
        lead: line(`e5:4. g5:8 a5:4 g5 | a5:4. g5:8 e5:2 | g5:4. e5:8 g5:4 c6 | b5:4. a5:8 g5:2 |
          e5:4. g5:8 a5:4 c6 | c6:4. a5:8 f5:2 | a5:8 f5 a5 c6 b5:4 d6 | c6:2 b5:4 r`),
        sax: `r:1 | r:2 r:8 a4:8 c5 e5 | r:1 | r:2 r:8 g4:8 b4 d5 | r:1 | r:2 r:8 a4:8 c5 f5 | f5:2 d5 | e5:2 d5:4 r`,
        guitar: comp('x..x..x.x..x..x.', 'c4', 3),
      },
    },
  ],
}
