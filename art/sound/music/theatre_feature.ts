/*
 * Builds a swing number in which two eight-bar tunes are shared out among the winds. In three of
 * the four sections the clarinet plays such a tune as written while the trumpets double it with a
 * shift of -12. The third section breaks away: it has sixteen bars, a clarinet line of its own,
 * and trumpets that answer in short chords. Piano, bass and drums stay the same throughout, so the
 * growth comes from the winds, the bells and the `level` values.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Kept apart from the sections because all four use it unchanged. The crash has one hit in a
 * four-bar pattern, so it marks the start of each four-bar phrase; the sections are 8, 8, 16 and 8
 * bars long, which keeps that hit on a phrase start.
 */
const band = {
  piano: comp('..x..x..|x..x..x.', 'e3'),
  bass: bass('1358|135a', 'e1'),
  drums: drums({
    ride: 'x.xxx.xx',
    kick: 'x...x...|x..xx...',
    snare: '..X...X.|..X...Xo|..X...X.|..X.oxXx',
    crash: 'x.......|........|........|........',
  }),
}

/**
 * Follows the chords of the first two sections bar by bar: `eb6` in bar four belongs to F7, `c#6`
 * in bar six to A7, and bar seven gives four eighths to Dm7 and four to G7. Section two also
 * derives the saxes from it through `below`, so one changed note reaches three players.
 */
const riff = line(`r:8 g5 c6 e6 r d6 c6 a5 | c6:8 a5 g5 e5 g5:4 r | r:8 a5 c6 f6 r e6 c6 a5 | eb6:8 c6 a5 f5 a5:4 r |
  r:8 g5 c6 e6 r g6 e6 c6 | c#6:8 e6 g6 e6 a5:4 r | f6:8 d6 a5 c6 b5 d6 f6 d6 | c6:4 e6:8 g6 c6:4 r`)

/**
 * Opens with the same bar as the riff but cannot trade places with it, because the last section
 * moves to A7 in bar two already. That is why `c6` becomes `c#6` there, and why bar five brings in
 * `bb5` for C7.
 */
const finale = line(`r:8 g5 c6 e6 r d6 c6 a5 | c#6:8 a5 g5 e5 g5:4 r | f5:8 a5 c6 a5 b5 d6 f6 d6 | e6:4 c6:8 g5 c6:4 r |
          r:8 bb5 c6 e6 r g6 e6 c6 | f6:8 c6 a5 c6 f6 d6 ab5 c6 | e6:8 c6 g5 c6 c#6 e6 g6 e6 | f6:8 d6 a5 f5 g5:4 r`)

/** Curtain up: the big band swings and everyone dances. In C. */
export const theatreFeature: Score = {
  tempo: 152,
  swing: 0.62,
  players: {
    trumpets: { instrument: 'trumpet', volume: 118, pan: 0.2, room: 0.4 },
    saxes: { instrument: 'altoSax', volume: 65, pan: -0.25, room: 0.35 },
    trombones: { instrument: 'trombone', volume: 77, pan: 0.4, room: 0.4 },
    clarinet: { instrument: 'clarinet', volume: 86, pan: -0.1, room: 0.4 },
    bells: { instrument: 'vibraphone', volume: 114, pan: 0.5, room: 0.5 },
    piano: { instrument: 'brightPiano', volume: 98, pan: -0.4, room: 0.25, touch: 0.5 },
    bass: { instrument: 'doubleBass', volume: 111, room: 0.15, touch: 0.85 },
    drums: { kit: 'jazz', volume: 99, room: 0.3 },
  },
  sections: [
    {
      chords: 'C6 | C6 | F6 | F7 | C6 | A7 | Dm7 G7 | C6',
      play: {
        ...band,
        clarinet: riff,
        trumpets: shifted(riff, -12),
        trombones: `[e3 g3]:8' r:4 [e3 g3]:8' r:2 | r:2 r:8 [e3 a3]' r:4 | [f3 a3]:8' r:4 [f3 a3]:8' r:2 | r:2 r:8 [eb3 a3]' r:4 |
          [e3 g3]:8' r:4 [e3 g3]:8' r:2 | r:2 r:8 [e3 c#4]' r:4 | [f3 c4]:4' r [f3 b3]' r | [e3 a3]:8' r [e3 a3]' r [e3 g3]:4! r`,
      },
    },
    {
      chords: 'C6 | C6 | F6 | F7 | C6 | A7 | Dm7 G7 | C6 C7',
      level: 1.05,
      play: {
        ...band,
        clarinet: riff,
        trumpets: shifted(riff, -12),
        saxes: shifted(below(riff), -12),
        trombones: `e3:4. g3:8 a3:2 | g3:4. a3:8 c4:2 | c4:4. a3:8 f3:2 | eb4:4. c4:8 a3:2 | g3:4. a3:8 c4:2 | c#4:4. a3:8 g3:2 | a3:4 f3 b3 d4 | c4:4 g3 bb3 r`,
        bells: arpeggio('1...3...|........', 'c5'),
      },
    },
    {
      chords: 'F6 | F#dim7 | C/G | A7 | D9 | D9 | G7 | G7 | F6 | Fm6 | Em7 | A7 | Dm7 | Dm7 | G7 | G7',
      level: 1.04,
      play: {
        ...band,
        clarinet: `c6:4. a5:8 f5:4 a5 | c6:4. eb6:8 a5:2 | e6:8 d6 c6 g5 c6:4 e6 | g6:4. e6:8 c#6:2 | f#6:8 e6 c6 a5 c6:4 e6 | d6:4. c6:8 a5:4 f#5 | b5:8 d6 f6 d6 b5:4 g5 | f6:8 e6 d6 b5 g5:4 r |
          c6:4. a5:8 f5:4 a5 | d6:4. c6:8 ab5:2 | b5:8 d6 g6 d6 b5:4 g5 | e6:4. c#6:8 a5:2 | f5:8 a5 c6 e6 d6:4 c6 | a5:8 c6 f6 a6 f6:4 d6 | b5:8 d6 f6 g6 f6 d6 b5 g5 | d6:8 f6 g6 b6 g6:4 r`,
        trumpets: `r:2 r:8 [f4 a4 c5]' r:4 | r:2 r:8 [f#4 a4 c5]' r:4 | r:2 r:8 [g4 c5 e5]' r:4 | r:2 r:8 [g4 c#5 e5]' r:4 |
          r:8 [f#4 c5 e5]' r:4 r:8 [f#4 c5 e5]' r:4 | r:8 [f#4 c5 e5]' r:4 r:8 [f#4 c5 e5]' r:4 | r:8 [f4 b4 d5]' r:4 r:8 [f4 b4 d5]' r:4 | [f4 b4]:8 [g4 b4] [b4 d5] [d5 f5] [f5 g5]:4! r |
          r:2 r:8 [f4 a4 c5]' r:4 | r:2 r:8 [f4 ab4 d5]' r:4 | r:2 r:8 [g4 b4 d5]' r:4 | r:2 r:8 [g4 c#5 e5]' r:4 |
          r:8 [f4 a4 c5]' r:4 r:8 [f4 a4 c5]' r:4 | r:8 [f4 a4 d5]' r:4 r:8 [f4 a4 d5]' r:4 | r:8 [f4 b4 d5]' r:4 r:8 [f4 b4 d5]' r:4 | [g4 b4]:8 [b4 d5] [d5 f5] [f5 g5] [g5 b5]:4! r`,
        saxes: comp('x-------', 'a3', 3),
        trombones: bass('1---5---', 'e2'),
      },
    },
    {
      chords: 'C6 | A7 | Dm7 G7 | C6 | C7 | F6 Fm6 | C/G A7 | Dm7 G7',
      level: 1.07,
      play: {
        ...band,
        clarinet: finale,
        trumpets: shifted(finale, -12),
        saxes: line(
          `r:8 e5 g5 c6 r a5 g5 e5 | a5:8 e5 c#5 a4 e5:4 r | d5:8 f5 a5 f5 g5 b5 d6 b5 | c6:4 g5:8 e5 g5:4 r |
          r:8 g5 bb5 c6 r e6 c6 bb5 | a5:4 f5 ab5 f5 | g5:4 e5 g5 e5 | a5:4 f5 d5 r`,
          -12,
        ),
        trombones: comp('x...x...', 'c3', 2),
        bells: arpeggio('1...3...', 'c5'),
      },
    },
  ],
}
