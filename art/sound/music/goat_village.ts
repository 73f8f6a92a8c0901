/*
 * Arranges the melody and chords imported from goat_base at a faster tempo and without a swing
 * value, over its own accompaniment. Trumpet and clarinet share the song: the trumpet leads in
 * sections 1 and 3 with the clarinet on the derived line, and in section 4 they trade places.
 * Section 2 is a clarinet strain on other chords.
 */
import { arpeggio, at, bass, below, comp, drums, line, shifted } from '../toolkit/parts'
import type { Score } from '../toolkit/score'
import { SONG, SONG_CHORDS } from './goat_base'

/**
 * Kick and snare alternate, odd steps against even ones, until the second bar adds a snare stroke
 * on step 7. The tuba plays on the kick's steps, with one extra note on step 8 of bar 2.
 */
const polka = {
  accordion: comp('.xx..xx.|.xx.x.xx', 'c4', 3),
  tuba: bass('1.5.1.5.|1.5.1.5a', 'e1'),
  drums: drums({
    kick: 'x.x.x.x.',
    snare: '.x.x.x.x|.x.x.xxx',
    cowbell: 'x...x...',
    tambourine: '..x...x.',
  }),
}
/**
 * Parsed here from the raw string, as goat_base exports the text and not its parsed line. Any edit
 * to SONG changes both pieces.
 */
const song = line(SONG)

/** The village cup at sunset: the same song, but now everybody dances to it. In F major. */
export const goatVillage: Score = {
  tempo: 142,
  players: {
    trumpet: { instrument: 'trumpet', volume: 90, pan: -0.2, room: 0.4, sings: true },
    clarinet: { instrument: 'clarinet', volume: 86, pan: 0.25, room: 0.4 },
    piccolo: { instrument: 'piccolo', volume: 58, pan: 0.35, room: 0.45 },
    brass: { instrument: 'brass', volume: 60, pan: -0.3, room: 0.4 },
    accordion: { instrument: 'accordion', volume: 66, pan: 0.4, room: 0.3, touch: 0.5 },
    tuba: { instrument: 'tuba', volume: 100, room: 0.25, touch: 0.55 },
    drums: { kit: 'standard', volume: 80, room: 0.3 },
  },
  sections: [
    { chords: SONG_CHORDS, play: { ...polka, trumpet: song, clarinet: below(song, 5) } },
    {
      chords: 'Dm | Gm | C7 | F | Dm | Gm | G7 | C7',
      level: 1.02,
      play: {
        ...polka,
        clarinet: `d6:8 a5 f5 a5 d6:4 a5 | bb5:8 g5 d5 g5 bb5:4 g5 | c6:8 bb5 g5 e5 c5:4 e5 | f5:8 a5 c6 f6 c6:4 a5 |
          d6:8 a5 f5 a5 d6:4 f6 | d6:8 bb5 g5 bb5 d6:4 bb5 | b5:8 d6 g6 d6 b5:4 g5 | c6:4 e6 g6 r`,
        brass: comp('X.......|X...X...', 'c4', 3),
      },
    },
    {
      chords: SONG_CHORDS,
      level: 1.05,
      play: {
        ...polka,
        trumpet: song,
        clarinet: below(song, 5),
        piccolo: shifted(arpeggio('3.4.5.4.|5.4.3.4.', 'c5'), 12),
        brass: comp('X..X..X.|X...X...', 'c4', 3),
      },
    },
    {
      chords: SONG_CHORDS,
      level: 1.05,
      play: { ...polka, clarinet: song, trumpet: at(0.9, below(song, 5)), brass: comp('......XX|X.......', 'c4', 3) },
    },
  ],
}
