/*
 * Builds the score of the world map music: a table of players and four sections of 8, 8, 8 and 4
 * bars, 112 beats in all, or about 58 seconds at tempo 116. Each section gives its chords once,
 * and the patterned parts take their notes from them, while the melodies are written out and have
 * to be changed by hand when the chords change. A key under `play` must be the name of a player,
 * and a melody needs one full bar for each bar of chords. The closing D leads back to the opening
 * G when the piece loops.
 */
import { arpeggio, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The beat that every section spreads into its `play`, written without chords so that it fits them
 * all. In `short` a digit counts chord notes upwards and is no degree: over G from e4 they lie as
 * g4, b4, d5, so 1 is g4, 3 is d5 and 5 is b5. In `bass` the digits are degrees. Eight signs make
 * steps of half a beat, so the bass strikes at 0, 1.5, 2 and 3. The low tom alternates two bars,
 * and as each section has an even number of bars, each ends with its strokes on beats 3 and 3.5.
 */
const travel = {
  short: arpeggio('13531353', 'e4'),
  bass: bass('1..15.1.', 'e1'),
  drums: drums({ kick: 'x..x..x.', snare: '....o..o', lowTom: 'x.......|x.....xx', tambourine: '..x...x.' }),
}

/** Over the lands by air: a wide theme for horns and strings on a galloping beat. In G. */
export const worldMap: Score = {
  tempo: 116,
  players: {
    horns: { instrument: 'horn', volume: 111, pan: 0.25, room: 0.6, sings: true },
    violins: { instrument: 'strings', volume: 118, pan: -0.3, room: 0.55, sings: true },
    trumpet: { instrument: 'trumpet', volume: 103, pan: 0.1, room: 0.55 },
    flute: { instrument: 'piccolo', volume: 68, pan: -0.4, room: 0.5 },
    cello: { instrument: 'cello', volume: 76, pan: 0.4, room: 0.45, sings: true },
    pad: { instrument: 'slowStrings', volume: 41, room: 0.6 },
    short: { instrument: 'pizzicato', volume: 71, pan: -0.15, room: 0.35 },
    harp: { instrument: 'harp', volume: 63, pan: 0.5, room: 0.5 },
    bass: { instrument: 'doubleBass', volume: 97, room: 0.25, touch: 0.7 },
    drums: { kit: 'room', volume: 90, room: 0.45 },
  },
  sections: [
    {
      chords: 'G | G | F | C | G | Em | C | D',
      play: {
        ...travel,
        horns: `g4:4. d5:8 d5:2 | b4:4 c5:8 d5 g5:2 | f5:4. c5:8 a4:2 | e5:4 d5:8 c5 g4:2 | g4:4. d5:8 d5:2 | e5:4 d5:8 e5 g5:2 | e5:4. d5:8 c5:4 e5 | d5:2. r:4`,
        cello: 'g3:2 b3 | d4:2 b3 | c4:2 a3 | g3:2 e3 | b3:2 d4 | g3:2 b3 | c4:2 g3 | a3:2 f#3',
        pad: comp('x-------', 'g3', 3),
      },
    },
    {
      chords: 'G | G | F | C | G | Em | Am7 D | G',
      level: 1.05,
      play: {
        ...travel,
        violins: `g5:4. d6:8 d6:2 | b5:4 c6:8 d6 g6:2 | f6:4. c6:8 a5:2 | e6:4 d6:8 c6 g5:2 | g5:4. d6:8 d6:2 | e6:4 f#6:8 g6 b5:2 | c6:4. e6:8 d6:4 f#5 | g5:2. r:4`,
        horns: 'b4:2 g4 | d4:2 b4 | a4:2 c5 | g4:2 c5 | b4:2 d5 | b4:2 g4 | e4:2 f#4 | d4:4 g4 b4 r',
        flute: `r:1 | r:2 g6:16 a6 b6 a6 g6:4 | r:1 | r:2 e6:16 g6 c7 g6 e6:4 | r:1 | r:2 b6:16 g6 e6 g6 b6:4 | r:1 | r:4 d6:8 g6 b6:4 r`,
        pad: comp('x-------', 'g3', 3),
        harp: arpeggio('1357........', 'g4'),
      },
    },
    {
      chords: 'Eb | Bb | F | C | Eb | Bb | Am7 | D7',
      level: 1.08,
      play: {
        ...travel,
        trumpet: `bb4:4. eb5:8 g5:2 | f5:4. d5:8 bb4:2 | a4:4. c5:8 f5:2 | e5:4. c5:8 g4:2 | g5:4. f5:8 eb5:4 g5 | f5:4. d5:8 bb4:4 d5 | e5:4 c5 a4 e5 | f#5:4 a5 d5 r`,
        violins: `g5:2 bb5 | bb5:2 d6 | c6:2 a5 | g5:2 e5 | eb6:2 bb5 | d6:2 f5 | g5:2 e5 | a5:4 c6 f#6 r`,
        cello: 'eb3:2 g3 | d4:2 bb3 | c4:2 a3 | g3:2 c4 | bb3:2 g3 | f3:2 d4 | c4:2 a3 | f#3:2 a3',
        pad: comp('x-------', 'g3', 3),
        harp: arpeggio('1357531313575313', 'g4'),
      },
    },
    {
      chords: 'G | Em | C | Am7 D',
      play: {
        ...travel,
        horns: 'g4:4. d5:8 d5:2 | e5:4 d5:8 e5 g5:2 | e5:4. d5:8 c5:4 e5 | c5:4 e5 d5:2',
        violins: 'b5:2 g5 | g5:2 b5 | g5:2 c6 | e5:2 f#5:4 a5',
        pad: comp('x-------', 'g3', 3),
        flute: 'r:1 | r:1 | r:1 | r:2 d6:16 e6 f#6 a6 d7:4',
      },
    },
  ],
}
