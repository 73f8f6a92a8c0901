/*
 * Lays out a fast tune in four sections of 8, 8, 12 and 8 bars over one shared backing. The outer
 * sections have the same chords and the same fiddle melody; the last adds the whistle on that
 * melody and chords from the horns. In between, `feast` goes to accordion and whistle, and then
 * the horns carry a slow melody under a fiddle part written for those twelve bars alone. Chords
 * and melodies are separate strings, so changing the length of one means changing the other.
 */
import { arpeggio, at, bass, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The banjo has sixteen characters to the bar where the other patterns have eight, so it picks
 * sixteenths over their eighths. Guitar, bass, kick, snare and block use two-bar patterns whose
 * second bar differs, which keeps the backing from repeating every bar.
 */
const swarm = {
  banjo: arpeggio('1323132313231323', 'g3'),
  guitar: comp('..x...x.|..x..xx.', 'd3', 3),
  bass: bass('1.5.1.5.|1.5.1.a.', 'e1'),
  drums: drums({
    kick: 'x...x...|x...x.x.',
    snare: '..x...x.|..x...xx',
    tambourine: 'x.x.x.x.',
    highBlock: '........|.....x.x',
  }),
}

/**
 * Bar one runs down by semitones from e6 to e5 in thirteen sixteenths and turns upward for the
 * last three, sixteen in all; bars five and six repeat bars one and two. The fiddle plays it in
 * the outer sections, and in the last the whistle doubles it through `at(0.55, …)`.
 */
const buzz =
  line(`e6:16 d#6 d6 c#6 c6 b5 a#5 a5 g#5 g5 f#5 f5 e5 f5 f#5 g5 | e5:16 f5 f#5 g5 g#5 a5 a#5 b5 c6 b5 a#5 b5 e6:4 |
  c6:8 g5 e5 g5 c6:16 d6 e6 d6 c6:8 g5 | d6:8 a5 f#5 a5 d6:4 r |
  e6:16 d#6 d6 c#6 c6 b5 a#5 a5 g#5 g5 f#5 f5 e5 f5 f#5 g5 | e5:16 f5 f#5 g5 g#5 a5 a#5 b5 c6 b5 a#5 b5 e6:4 |
  c6:8 a5 e5 a5 b5 f#5 d#5 f#5 | e5:4 b5:8 e6 e6:4 r`)
/**
 * Accordion and whistle share this melody, the accordion shifted by -12, so a d6 here becomes its
 * d5. Bar seven has to follow two chords: e6 c6 g5 c6 fits C, and d6 a5 f#5 a5 fits D.
 */
const feast =
  line(`d6:8 d6:16 e6 d6:8 b5 g5 b5 d6:4 | a5:8 a5:16 b5 a5:8 f#5 d5 f#5 a5:4 | b5:8 b5:16 d6 e6:8 d6 b5 g5 e5:4 |
  c6:8 c6:16 d6 e6:8 g6 e6 c6 g5:4 | d6:8 d6:16 e6 d6:8 b5 g5 b5 d6:4 | a5:8 a5:16 b5 a5:8 f#5 a5 d6 f#6:4 |
  e6:8 c6 g5 c6 d6 a5 f#5 a5 | g5:4 g5:8 d5 g5:4 r`)

/** Inside the hive everybody is busy: a fiddle swarms over galloping banjos. In E minor and G. */
export const bearFeature: Score = {
  tempo: 144,
  players: {
    fiddle: { instrument: 'fiddle', volume: 102, pan: 0.15, room: 0.35 },
    whistle: { instrument: 'whistle', volume: 66, pan: -0.25, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 108, pan: -0.2, room: 0.35 },
    horns: { instrument: 'horn', volume: 88, pan: 0.3, room: 0.5, sings: true },
    strings: { instrument: 'strings', volume: 42, room: 0.5 },
    banjo: { instrument: 'banjo', volume: 68, pan: 0.4, room: 0.25 },
    guitar: { instrument: 'steelGuitar', volume: 66, pan: -0.4, room: 0.25 },
    bass: { instrument: 'doubleBass', volume: 96, room: 0.2, touch: 0.7 },
    drums: { kit: 'room', volume: 98, room: 0.35 },
  },
  sections: [
    {
      chords: 'Em | Em | C | D | Em | Em | Am B7 | Em',
      play: { ...swarm, fiddle: buzz, strings: at(0.9, comp('x-------', 'e4', 3)) },
    },
    {
      chords: 'G | D | Em | C | G | D | C D | G',
      level: 1.04,
      play: { ...swarm, accordion: shifted(feast, -12), whistle: at(0.8, feast), strings: comp('x..x..x.', 'd4', 3) },
    },
    {
      chords: 'C | D | Bm | Em | C | D | G | G | Am7 | Em | C | D',
      level: 1.05,
      play: {
        ...swarm,
        horns: `e4:2 g4 | f#4:2 a4 | d4:2 f#4 | g4:2 b4 | c5:2 g4 | d5:2 a4 | b4:2 d5 | b4:2. r:4 |
          c5:4. a4:8 e4:4 a4 | b4:4. g4:8 e4:2 | c5:4 d5 e5 g5 | f#5:2. r:4`,
        fiddle: `g5:16 c6 g5 e5 g5:8 c6 e6:4 c6 | a5:16 d6 a5 f#5 a5:8 d6 f#6:4 d6 | f#5:16 b5 f#5 d5 f#5:8 b5 d6:4 b5 |
          g5:16 b5 g5 e5 g5:8 b5 e6:4 b5 | g5:16 c6 g5 e5 g5:8 c6 e6:4 c6 | a5:16 d6 a5 f#5 a5:8 d6 f#6:4 d6 |
          g6:8 d6 b5 d6 g5:4 b5 | b5:16 c6 c#6 d6 d#6 d6 c#6 c6 b5:4 r | c6:8 e6 c6 a5 e5:4 a5 | b5:8 e6 b5 g5 e5:4 g5 |
          c6:16 d6 e6 g6 e6 d6 c6 g5 c6:8 e6 g6:4 | f#6:16 f6 e6 d#6 d6 c#6 c6 b5 a5:4 d6`,
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Em | Em | C | D | Em | Em | Am B7 | Em',
      level: 1.05,
      play: { ...swarm, fiddle: buzz, whistle: at(0.55, buzz), horns: at(0.8, comp('x-------', 'b3', 2)) },
    },
  ],
}
