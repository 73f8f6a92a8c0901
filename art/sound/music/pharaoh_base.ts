/*
 * Builds a quiet score of three eight-bar sections over the harp, bass and drums in court. The
 * oboe states the tune in song, the flute leads a middle section on other chords, and then the
 * lute takes the tune. In that last section the oboe turns to short answers in the even bars and
 * is silent in the odd ones, apart from nothing else changing in court.
 */
import { arpeggio, bass, comp, drums, line } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The two congas share one line: in neither bar do they strike on the same eighth.
 */
const court = {
  harp: arpeggio('1.3.5.3.|1.3.6.5.', 'e3'),
  bass: bass('1..1.5..|1..1.a..', 'e1'),
  drums: drums({
    lowConga: 'x..x....|x..x..x.',
    highConga: '..x..xx.|..x..x.x',
    tambourine: '....x...',
    shaker: 'xoxoxoxo',
  }),
}

/**
 * Kept as plain text, because the oboe is given the string itself while the lute gets it through
 * line(). The wide step is f4 to g#4 in bar three, three semitones. The first and third sections
 * each write out the chords it needs, so the two strings must stay alike.
 */
const song = `b4:4. c5:8 b4 a4 g#4:4 | a4:4. g#4:8 f4:2 | e4:8 f4 g#4 a4 b4:4 g#4 | c5:4. b4:8 a4:2 |
  c5:8 d5 e5:4 e5:8 d5 c5 b4 | a4:4. b4:8 c5:4 a4 | d5:8 c5 a4 f4 a4:4. b4:8 | g#4:4. a4:8 b4:2`

/** Late light on the Nile: a ruler dozes, and his court plays softly. In E, in the old scale with its wide step. */
export const pharaohBase: Score = {
  tempo: 100,
  players: {
    oboe: { instrument: 'oboe', volume: 94, pan: -0.15, room: 0.5, sings: true },
    flute: { instrument: 'flute', volume: 92, pan: 0.25, room: 0.5, sings: true },
    lute: { instrument: 'shamisen', volume: 108, pan: -0.4, room: 0.35 },
    dulcimer: { instrument: 'dulcimer', volume: 54, pan: 0.4, room: 0.45 },
    harp: { instrument: 'harp', volume: 70, pan: 0.1, room: 0.45 },
    strings: { instrument: 'slowStrings', volume: 32, room: 0.6 },
    bass: { instrument: 'doubleBass', volume: 76, room: 0.2, touch: 0.8 },
    drums: { kit: 'room', volume: 74, room: 0.4 },
  },
  sections: [
    {
      chords: 'E | F | E | F | Am | F | Dm | E',
      play: { ...court, oboe: song, strings: comp('x-------', 'e3', 3) },
    },
    {
      chords: 'Am | Dm | G | C | F | Dm | E | E7',
      level: 1.04,
      play: {
        ...court,
        flute: `e5:4. f5:8 e5:4 c5 | d5:4. e5:8 f5:4 a5 | g5:4. f5:8 d5:4 b4 | e5:4. d5:8 c5:2 |
          a5:8 g5 f5 e5 f5:4 c5 | f5:8 e5 d5 c5 d5:4 a4 | g#4:8 a4 b4 c5 b4:4 g#4 | b4:4. d5:8 e5:2`,
        lute: comp('..x...x.', 'e4', 2),
        strings: comp('x-------', 'e3', 3),
      },
    },
    {
      chords: 'E | F | E | F | Am | F | Dm | E',
      level: 1.03,
      play: {
        ...court,
        lute: line(song),
        oboe: 'r:1 | r:4 c5:8 b4 a4:2 | r:1 | r:4 a4:8 b4 c5:2 | r:1 | r:4 f5:8 e5 c5:2 | r:1 | e5:4. f5:8 e5:2',
        dulcimer: arpeggio('1353135313531353', 'e4'),
        strings: comp('x-------', 'e3', 3),
      },
    },
  ],
}
