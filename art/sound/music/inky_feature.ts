/*
 * Builds four eight-bar sections over a busy shared accompaniment, with a different lead for each
 * theme. The horns carry the minor theme in the first and last sections, the fiddle the major one
 * in the second, and the whistle a slower strain in the third. In the last section the fiddle
 * plays a line derived from the horns' theme and shifted up by 12. A player's key is only its
 * label: the one called whistle uses the ocarina.
 */
import { arpeggio, at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Patterns of 8 and 16 steps stand side by side, even within the drums. The two congas interlock:
 * the muted one takes the odd steps, the high one plays on even ones, and they meet only on step
 * 16.
 */
const current = {
  marimba: arpeggio('1.3.2.3.5.3.2.3.', 'a3'),
  pluck: comp('..x...x.|..x..xx.', 'e4', 3),
  bass: bass('1..1..5.|1..15.a.', 'e1'),
  drums: drums({
    kick: 'x..x..x.|x..x..xx',
    snare: '..x...x.|..x...x.',
    lowTom: '........|......xx',
    shaker: 'xoxoxoxoxoxoxoxo',
    highBlock: '...x....|...x.x..',
    mutedConga: 'x.x.x.x.x.x.x.xx',
    highConga: '.x...x.x.x.x...x',
  }),
}

/**
 * Shared by the celesta in the two sections with the minor theme; section 3 has its own figure.
 */
const BUBBLES = arpeggio('5.3.5.1.|3.5.1.5.', 'a5')

/**
 * In bar 7 the notes turn with the chords, f5 a5 d6 a5 for Dm, then g#5 b5 e6 d6 for E7.
 */
const quest = line(`a4:4. c5:8 e5:4 a5 | g5:8 a5 g5 e5 c5:2 | f5:4. e5:8 c5:4 a4 | b4:8 c5 d5 b4 g4:2 |
  a4:4. c5:8 e5:4 a5 | c6:8 b5 a5 g5 e5:2 | f5:8 a5 d6 a5 g#5 b5 e6 d6 | c6:4 a5 a5 r`)
/**
 * The first five bars share one rhythm, in sixteenths 2+1+1+2+2+2+2+4, which makes 16. The :8
 * after the two short notes is needed, as the notes that follow would otherwise stay sixteenths
 * and leave the bar short.
 */
const gold =
  line(`g5:8 c6:16 d6 e6:8 c6 g5 e5 g5:4 | d5:8 g5:16 a5 b5:8 g5 d5 b4 d5:4 | e5:8 a5:16 b5 c6:8 a5 e5 c5 e5:4 |
  f5:8 a5:16 b5 c6:8 a5 f6 c6 a5:4 | g5:8 c6:16 d6 e6:8 g6 e6 c6 g5:4 | d6:8 b5 g5 b5 d6 g6 d6:4 |
  c6:8 a5 f5 a5 b5 d6 g6 f6 | e6:4 c6:8 g5 c6:4 r`)

/** Down at the wreck: horns on a treasure hunt over a marimba that bubbles. In A minor and C. */
export const inkyFeature: Score = {
  tempo: 134,
  players: {
    horns: { instrument: 'horn', shift: -12, volume: 108, pan: -0.15, room: 0.5, sings: true },
    fiddle: { instrument: 'fiddle', volume: 96, pan: 0.2, room: 0.4 },
    whistle: { instrument: 'ocarina', volume: 78, pan: -0.2, room: 0.6, sings: true },
    brass: { instrument: 'brass', volume: 66, pan: 0.35, room: 0.4 },
    celesta: { instrument: 'celesta', volume: 76, pan: 0.4, room: 0.6 },
    strings: { instrument: 'strings', volume: 50, room: 0.5 },
    marimba: { instrument: 'marimba', volume: 78, pan: -0.4, room: 0.35 },
    pluck: { instrument: 'pizzicato', volume: 76, pan: 0.4, room: 0.35 },
    bass: { instrument: 'pickedBass', volume: 100, room: 0.1, touch: 0.75 },
    drums: { kit: 'room', volume: 98, room: 0.35 },
  },
  sections: [
    {
      chords: 'Am | Am | F | G | Am | Am | Dm E7 | Am',
      play: { ...current, horns: quest, celesta: BUBBLES, strings: at(0.9, comp('x-------', 'e4', 3)) },
    },
    {
      chords: 'C | G | Am | F | C | G | F G | C',
      level: 1.04,
      play: { ...current, fiddle: gold, brass: comp('x..x....|x..x..x.', 'g3', 3), strings: comp('x-------', 'e4', 3) },
    },
    {
      chords: 'Dm | Am | F | C | Dm | Am | E7 | E7',
      play: {
        ...current,
        whistle: `f5:2 a5:4 d6 | c6:2. a5:4 | a5:2 c6:4 f6 | e6:2. r:4 | d6:4. c6:8 a5:4 f5 | e5:4. a5:8 c6:2 |
          b5:4. g#5:8 e5:4 b5 | d6:4 c6 b5 g#5`,
        celesta: arpeggio('13531353', 'a4'),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'Am | Am | F | G | Am | Am | Dm E7 | Am',
      level: 1.06,
      play: {
        ...current,
        horns: quest,
        fiddle: at(0.85, shifted(below(quest), 12)),
        brass: comp('x.......|x..x..x.', 'a3', 3),
        celesta: BUBBLES,
        strings: comp('x-------', 'e4', 3),
      },
    },
  ],
}
