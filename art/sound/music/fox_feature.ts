/*
 * Builds a piece in four sections of 8, 8, 12 and 4 bars over a shared rhythm group. A tune is
 * parsed once and reused: the clarinet plays it alone, then the trumpet doubles it shifted by -12
 * while the brass takes a line derived with below. The third section leaves the tune for violins
 * and horn, with short trumpet answers in bars 2, 4, 6 and 8, and the last returns to a shortened
 * form. The level rises from 1.05 to 1.07 at the end.
 */
import { arpeggio, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Most patterns here have 16 steps to the bar, but the bass has 8. The kick falls on steps 1, 5, 9
 * and 13 and the open hat halfway between, on 3, 7, 11 and 15. The crash pattern is four bars long
 * with one stroke, and all section lengths are multiples of four, so its cycle is never cut.
 */
const groove = {
  piano: comp('x..x..x.x..x..x.', 'e3'),
  bass: bass('1.81.818', 'e1'),
  drums: drums({
    kick: 'x...x...x...x...',
    snare: '....X.......X...|....X.......X.xx',
    openHat: '..x...x...x...x.',
    hat: 'x.o.x.o.x.o.x.o.',
    tambourine: 'xoxoxoxoxoxoxoxo',
    crash: 'x...............|................|................|................',
  }),
}

/** Falling stars: chords that tumble down over two octaves. */
const stars = arpeggio('8765432187654321', 'c5')

/**
 * Eight bars for the chords of the first two sections. A note without a length takes the one
 * before it: in c6:4 e6:8 g6 c6:4 r, g6 is an eighth and r a quarter, which makes 2+1+1+2+2
 * eighths, a full bar. Bar 7 follows the chords F G by halves: f6 e6 c6 a5, then d6 b5 g5 d6.
 */
const tune =
  line(`c6:8 e6 g6 e6 d#6 e6 c6:4 | b5:8 d6 g6 d6 c6 b5 g5:4 | a5:8 c6 e6 c6 b5 c6 a5:4 | f5:8 a5 c6 f6 e6 d6 c6 a5 |
  g5:8 c6 e6 g6 e6 c6 g5:4 | b5:8 d6 g6 f6 d6 b5 g5:4 | f6:8 e6 c6 a5 d6 b5 g5 d6 | c6:4 e6:8 g6 c6:4 r`)

/**
 * Bars 1, 6, 7 and 8 of tune, copied note for note to fit the four chords of the last section. It
 * is a string of its own, so a change to those bars of tune does not reach it.
 */
const finale = line(
  'c6:8 e6 g6 e6 d#6 e6 c6:4 | b5:8 d6 g6 f6 d6 b5 g5:4 | f6:8 e6 c6 a5 d6 b5 g5 d6 | c6:4 e6:8 g6 c6:4 r',
)

/** The night on which the stars come down: the fox's tune turned to C major, for full orchestra and dancing feet. */
export const foxFeature: Score = {
  tempo: 130,
  players: {
    trumpet: { instrument: 'trumpet', volume: 118, pan: 0.1, room: 0.4 },
    brass: { instrument: 'brass', volume: 71, pan: 0.35, room: 0.4 },
    violins: { instrument: 'strings', volume: 118, pan: -0.3, room: 0.5, sings: true },
    clarinet: { instrument: 'clarinet', volume: 75, pan: -0.15, room: 0.4 },
    bells: { instrument: 'glockenspiel', volume: 66, pan: 0.5, room: 0.6 },
    celesta: { instrument: 'celesta', volume: 53, pan: -0.5, room: 0.5 },
    horn: { instrument: 'horn', volume: 75, pan: 0.25, room: 0.55, sings: true },
    piano: { instrument: 'brightPiano', volume: 78, pan: -0.4, room: 0.2, touch: 0.6 },
    bass: { instrument: 'pickedBass', volume: 111, room: 0.05, touch: 0.8 },
    drums: { kit: 'power', volume: 89, room: 0.2 },
  },
  sections: [
    {
      chords: 'C | G/B | Am | F | C | G | F G | C',
      play: {
        ...groove,
        clarinet: tune,
        celesta: stars,
        brass: `[e4 g4 c5]:8'! r r:4 r:2 | r:1 | [e4 a4 c5]:8'! r r:4 r:2 | r:1 | [e4 g4 c5]:8'! r r:4 r:2 | r:1 |
          [f4 a4 c5]:4' r [g4 b4 d5]' r | [g4 c5 e5]:8' r r [g4 c5 e5]' [g4 c5 e5]:4! r`,
      },
    },
    {
      chords: 'C | G/B | Am | F | C | G | F G | C',
      level: 1.05,
      play: {
        ...groove,
        clarinet: tune,
        trumpet: shifted(tune, -12),
        brass: shifted(below(tune), -12),
        violins: 'g5:2 c6 | d6:2 b5 | c6:2 e6 | c6:2 a5 | g5:2 e6 | d6:2 g6 | f6:2 d6 | e6:2. r:4',
        celesta: stars,
        bells: arpeggio('7531....|........', 'c6'),
      },
    },
    {
      chords: 'Am | Em | F | C | Dm7 | Am | F | G7 | Ab | Bb | C | G7',
      level: 1.05,
      play: {
        ...groove,
        violins: `e6:4. c6:8 a5:4 c6 | b5:4. g5:8 e5:2 | f5:4. a5:8 c6:4 f6 | e6:4. c6:8 g5:2 | f6:4. d6:8 a5:4 d6 | e6:4. c6:8 a5:2 | c6:4 f6 a6 f6 | d6:4. f6:8 g6:2 |
          eb6:4. c6:8 ab5:4 c6 | f6:4. d6:8 bb5:4 d6 | e6:4. g6:8 c6:4 e6 | d6:8 b5 g5 b5 d6:4 r`,
        horn: `c5:2 a4 | g4:2 b4 | a4:2 c5 | g4:2 e4 | a4:2 f4 | c5:2 e4 | a4:2 c5 | b4:2 d5 | c5:2 eb5 | d5:2 f5 | e5:2 c5 | b4:2. r:4`,
        brass: comp('..x...x.', 'e4', 3),
        celesta: stars,
        bells: arpeggio('7531....', 'a5'),
        trumpet: `r:1 | r:2 r:8 g4 b4 e5 | r:1 | r:2 r:8 g4 c5 e5 | r:1 | r:2 r:8 a4 c5 e5 | r:1 | r:2 r:8 g4 b4 d5 |
          eb5:2 c5 | f5:2 d5 | g5:2 e5 | f5:8 d5 b4 d5 g5:4 r`,
      },
    },
    {
      chords: 'C | G/B | F G | C',
      level: 1.07,
      play: {
        ...groove,
        clarinet: finale,
        trumpet: shifted(finale, -12),
        violins: 'g5:2 c6 | d6:2 g5 | a5:2 b5 | c6:2. r:4',
        brass: comp('x...x...', 'e4', 3),
        celesta: stars,
      },
    },
  ],
}
