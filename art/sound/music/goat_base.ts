/*
 * Builds a march from two melodies and a shared band, and exports the first melody and its chords
 * as raw strings so that another piece can parse them again. The song and the second strain
 * alternate: 8, 8 and 8 bars, then a short four-bar close. The clarinet changes role, from lead to
 * a softer line derived from the song.
 */
import { at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The accordion and the snare share one two-bar pattern, so a change to one alone pulls them
 * apart. Section lengths of 8 and 4 bars both hold it a whole number of times.
 */
const band = {
  accordion: comp('..x...x.|..x..xx.', 'c4', 3),
  tuba: bass('1...5...|1...5.a.', 'e1'),
  drums: drums({
    kick: 'x...x...',
    snare: '..x...x.|..x..xx.',
    pedalHat: '..x...x.',
    cowbell: '........|....x.x.',
  }),
}

/** What the whole village sings on its way to the ground. */
export const SONG = `c5:4 f5:8 f5 a5:4 f5 | c6:4. a5:8 f5:2 | d5:4 f5:8 f5 bb5:4 f5 | g5:4. bb5:8 c6:2 |
  c6:4 a5:8 c6 f5:4 a5 | d6:4. c6:8 a5:2 | bb5:8 a5 g5:4 e5:8 g5 bb5:4 | a5:4 f5! f5:4 r`
/**
 * Eight bars, one for each bar of SONG; the two must change together. Bar 7 holds two chords, and
 * the tune splits with them: bb5 a5 g5 for Gm7, then e5 g5 bb5 for C7.
 */
export const SONG_CHORDS = 'F | F | Bb | C7 | F | Dm | Gm7 C7 | F'
const song = line(SONG)

/**
 * The whistle in the last section repeats the first three bars of this line from its own string
 * and ends the fourth on f5 instead of c6, so edits here must be copied there.
 */
const walk = line(`d6:4. c6:8 bb5:4 f5 | c6:4. bb5:8 a5:4 f5 | bb5:8 g5 e5 g5 c6:4 bb5 | a5:2 c6:4 r |
  d6:4. c6:8 bb5:4 d6 | c6:8 a5 f5 a5 c6:2 | b5:8 g5 d5 g5 b5:4 d6 | c6:4 g5 e5 r`)

/** Sunday in the mountains: the brass band marches to the village's ground, and the cows join in. In F major. */
export const goatBase: Score = {
  tempo: 118,
  swing: 0.54,
  players: {
    trumpet: { instrument: 'trumpet', volume: 82, pan: -0.2, room: 0.45, sings: true },
    clarinet: { instrument: 'clarinet', volume: 88, pan: 0.25, room: 0.4, sings: true },
    whistle: { instrument: 'whistle', volume: 62, pan: 0.3, room: 0.5 },
    horns: { instrument: 'horn', volume: 64, pan: -0.35, room: 0.5 },
    accordion: { instrument: 'accordion', volume: 66, pan: 0.4, room: 0.3, touch: 0.6 },
    tuba: { instrument: 'tuba', volume: 96, room: 0.3, touch: 0.6 },
    drums: { kit: 'standard', volume: 72, room: 0.35 },
  },
  sections: [
    { chords: SONG_CHORDS, play: { ...band, trumpet: song } },
    {
      chords: 'Bb | F | C7 | F | Bb | F | G7 | C7',
      play: { ...band, clarinet: walk, horns: comp('x-------', 'c4', 2) },
    },
    {
      chords: SONG_CHORDS,
      level: 1.04,
      play: { ...band, trumpet: song, clarinet: at(0.8, below(song, 5)), horns: comp('x...x...', 'c4', 2) },
    },
    {
      chords: 'Bb | F | C7 | F',
      play: {
        ...band,
        whistle: 'd6:4. c6:8 bb5:4 f5 | c6:4. bb5:8 a5:4 f5 | bb5:8 g5 e5 g5 c6:4 bb5 | a5:2 f5:4 r',
        clarinet: shifted(line('bb5:4 d6 f6 d6 | a5:4 c6 f6 c6 | g5:4 bb5 e6 c6 | f6:4 c6 a5 r'), -12),
      },
    },
  ],
}
