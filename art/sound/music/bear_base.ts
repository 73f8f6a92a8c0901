/*
 * Writes a 28-bar tune as data: a table of players, then four sections that name their chords and
 * what each player does. The keys in `play` match those in `players`. One backing is spread into
 * every section, and the melody instruments are added on top. The last section is a short return,
 * built from bars one, two, seven and eight of the first, with their chords. Those clarinet bars
 * are written out again, so a change to `stalk` doesn't reach them.
 */
import { arpeggio, at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The patterns hold no chord names, which lets this one object serve sections with different
 * chords. It leaves out the melody players, so nothing a section adds after the spread replaces
 * part of it.
 */
const stroll = {
  guitar: comp('..x...x.|..x..xx.', 'd3', 3),
  banjo: arpeggio('1.3.2.3.|1.3.2353', 'g3'),
  bass: bass('1---5---|1---3-a-', 'e1'),
  drums: drums({
    softKick: 'x...x...',
    highBlock: '........|.....x.x',
    shaker: 'o.x.o.x.',
    tambourine: '....o...',
  }),
}

/**
 * Eight bars of four quarters, one for each bar of the first section's chords. Bar seven changes
 * harmony halfway: c5 e5 d5 c5 lies over Am7, a4 f#4 over D7.
 */
const stalk = line(`d5:4. b4:8 g4:4 b4 | e5:4. d5:8 c5:4 e5 | d5:8 e5 d5 b4 g4:4 b4 | a4:2. r:4 |
  g4:8 b4 e5 f#5 g5:4 e5 | e5:4. d5:8 c5:4 e5 | c5:8 e5 d5 c5 a4:4 f#4 | g4:2. r:4`)
/**
 * Sounds twice in the second section: the whistle plays it as it stands, and the clarinet's line
 * is worked out from it by `below`, `shifted` and `at`, in that order. Editing a note here
 * therefore moves both voices.
 */
const skip = line(`d6:8 b5 d6 g6 d6:4 b5 | e6:8 b5 e6 g6 e6:4 b5 | c6:8 d6 e6 g6 e6:4 c6 | d6:4. c6:8 a5:4 d6 |
  b5:8 d6 g6 d6 b5:4 g5 | c6:8 e6 g6 e6 c6:4 g5 | a5:8 c6 e6 c6 d6 a5 f#5 a5 | g5:4 b5:8 d6 g6:4 r`)

/** A bear strolls over the summer meadow: clarinet and whistle over banjo and guitar. In G, lightly swung. */
export const bearBase: Score = {
  tempo: 108,
  swing: 0.6,
  players: {
    clarinet: { instrument: 'clarinet', volume: 100, pan: -0.15, room: 0.4, sings: true },
    whistle: { instrument: 'whistle', volume: 70, pan: 0.25, room: 0.5 },
    accordion: { instrument: 'accordion', volume: 118, pan: 0.15, room: 0.4, sings: true },
    bells: { instrument: 'glockenspiel', volume: 70, pan: 0.4, room: 0.5 },
    strings: { instrument: 'slowStrings', volume: 40, room: 0.6 },
    banjo: { instrument: 'banjo', volume: 82, pan: 0.4, room: 0.25 },
    guitar: { instrument: 'guitar', volume: 66, pan: -0.4, room: 0.25 },
    bass: { instrument: 'tuba', volume: 88, room: 0.3, touch: 0.6 },
    drums: { kit: 'brush', volume: 110, room: 0.3 },
  },
  sections: [
    { chords: 'G | C | G | D7 | Em | C | Am7 D7 | G', play: { ...stroll, clarinet: stalk } },
    {
      chords: 'G | Em | C | D7 | G | C | Am7 D7 | G',
      level: 1.03,
      play: {
        ...stroll,
        whistle: skip,
        clarinet: at(0.75, shifted(below(skip, 7), -12)),
        strings: comp('x-------', 'd4', 3),
      },
    },
    {
      chords: 'C | G | Am7 | Em | C | G | A7 | D7',
      level: 1.04,
      play: {
        ...stroll,
        accordion: `e5:4. f#5:8 g5:4 e5 | d5:2 b4:4 d5 | c5:4. d5:8 e5:4 c5 | b4:2. r:4 |
          e5:4. f#5:8 g5:4 c6 | b5:4. a5:8 g5:4 d5 | e5:4 c#5 a4 g5 | f#5:2. r:4`,
        bells: 'r:1 | r:2 r:8 d6 g6:4 | r:1 | r:2 r:8 b5 e6:4 | r:1 | r:2 r:8 d6 g6:4 | r:1 | r:8 a5 d6 f#6 a6:4 r',
        strings: comp('x-------', 'd4', 3),
      },
    },
    {
      chords: 'G | C | Am7 D7 | G',
      play: {
        ...stroll,
        clarinet: 'd5:4. b4:8 g4:4 b4 | e5:4. d5:8 c5:4 e5 | c5:8 e5 d5 c5 a4:4 f#4 | g4:2. r:4',
        bells: 'r:1 | r:2 r:8 e6 g6:4 | r:1 | r:8 g5 b5 d6 g6:4 r',
      },
    },
  ],
}
