/*
 * Builds a calypso of three eight-bar sections and a four-bar close over one shared rhythm band.
 * The pans open with the tune, then step back to short two-note answers while the flute sings. In
 * the third section the tune returns with changed chords in its second half, so that section
 * writes its own pan line and does not use the shared constant. The pans drop out of the last
 * section, which leaves flute, marimba and strings above the band.
 */
import { arpeggio, at, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * All kit rows are one bar of 16 steps, so the drums repeat each bar while guitar and bass
 * alternate between two. High and low agogo share no step (1 and 9 against 5, 7 and 13), and
 * neither do the congas (7, 15 and 16 against 3 and 11), so each pair sounds like one pattern
 * passed between two pitches.
 */
const band = {
  guitar: comp('..x..x..|..x.x.x.', 'c4', 3),
  bass: bass('1..1..5.|1..13.5.'),
  drums: drums({
    kick: 'x...x...x...x...',
    rim: '...x..x....x..x.',
    shaker: 'xoxoxoxoxoxoxoxo',
    highConga: '......x.......xx',
    lowConga: '..x.......x.....',
    highAgogo: 'x.......x.......',
    lowAgogo: '....x.x.....x...',
  }),
}

/**
 * Used by the first section only. The third spells the first four bars out again, both for the
 * lead and for the voice under it, so a change to them here must be repeated there. Its bar five
 * ends on `bb5` where this one has `c6`, to suit C7. The lower voice there is padded with four
 * whole-bar rests to keep its length at 4 + 4 = 8 bars.
 */
const tune =
  line(`g5:8 e5 g5 c6 r a5 g5 e5 | f5:8 a5 c6 a5 r g5 f5 a5 | g5:8 d5 g5 b5 r a5 g5 f5 | e5:8 g5 c6 g5 e5:4 r |
  g5:8 e5 g5 c6 r e6 d6 c6 | a5:8 f5 a5 c6 r f6 e6 d6 | b5:8 d6 b5 g5 r a5 b5 d6 | c6:8 e6 c6 g5 c6:4 r`)

/** In the green of the jungle, drums call the wild ones: steel pans and marimba in an easy calypso in C. */
export const wildBase: Score = {
  tempo: 112,
  players: {
    pans: { instrument: 'steelDrums', volume: 105, pan: 0.15, room: 0.35 },
    marimba: { instrument: 'marimba', volume: 74, pan: -0.4, room: 0.3 },
    flute: { instrument: 'panFlute', volume: 118, pan: -0.1, room: 0.5, sings: true },
    brass: { instrument: 'brass', volume: 69, pan: 0.4, room: 0.4 },
    strings: { instrument: 'slowStrings', volume: 39, room: 0.6 },
    guitar: { instrument: 'guitar', volume: 74, pan: 0.45, room: 0.2, touch: 0.5 },
    bass: { instrument: 'bass', volume: 110, room: 0.1, touch: 0.8 },
    drums: { kit: 'standard', volume: 105, room: 0.25 },
  },
  sections: [
    {
      chords: 'C | F | G7 | C | C | F | G7 | C',
      play: { ...band, pans: tune, marimba: at(0.8, arpeggio('1.3.2.3.', 'c5')) },
    },
    {
      chords: 'Am | Em | F | C | Dm7 | Am | F | G7',
      level: 1.02,
      play: {
        ...band,
        flute: `e5:4. a5:8 c6:4 b5 | b5:4. g5:8 e5:2 | a5:4. c6:8 f5:4 a5 | g5:2. e5:4 | f5:4. a5:8 d6:4 c6 | c6:4. a5:8 e5:2 | f5:4 a5 c6 f6 | d6:2. r:4`,
        pans: `r:2 r:8 [a4 c5] [c5 e5] r | r:2 r:8 [g4 b4] [b4 e5] r | r:2 r:8 [a4 c5] [c5 f5] r | r:2 r:8 [g4 c5] [c5 e5] r |
          r:2 r:8 [a4 d5] [d5 f5] r | r:2 r:8 [a4 c5] [c5 e5] r | r:2 r:8 [a4 c5] [c5 f5] r | r:8 [g4 b4] [b4 d5] [d5 f5] [f5 g5]:4 r`,
        marimba: arpeggio('13531353', 'a4'),
        strings: comp('x-------', 'e4', 3),
      },
    },
    {
      chords: 'C | F | G7 | C | C7 | F Fm6 | C/G G7 | C G7',
      level: 1.06,
      play: {
        ...band,
        pans: together(
          line(`g5:8 e5 g5 c6 r a5 g5 e5 | f5:8 a5 c6 a5 r g5 f5 a5 | g5:8 d5 g5 b5 r a5 g5 f5 | e5:8 g5 c6 g5 e5:4 r |
            g5:8 e5 g5 c6 r e6 d6 bb5 | a5:8 c6 f6 c6 ab5 c6 f6 d6 | e6:8 c6 g5 c6 b5 d6 f6 d6 | c6:8 e6 c6 g5 d6:4 r`),
          below(
            line(`g5:8 e5 g5 c6 r a5 g5 e5 | f5:8 a5 c6 a5 r g5 f5 a5 | g5:8 d5 g5 b5 r a5 g5 f5 | e5:8 g5 c6 g5 e5:4 r |
              r:1 | r:1 | r:1 | r:1`),
          ),
        ),
        flute: `r:1 | r:2 r:8 a5:16 c6 f6:4 | r:1 | r:2 r:8 g5:16 c6 e6:4 | e5:2 g5 | a5:2 ab5 | g5:2 f5 | e5:2 f5:4 r`,
        brass: `[e4 g4]:8' r r [e4 g4]' r:2 | [f4 a4]:8' r r [f4 a4]' r:2 | [f4 b4]:8' r r [f4 b4]' r:2 | [e4 g4]:8' r r [e4 g4]' r:2 |
          [e4 bb4]:8' r r [e4 bb4]' r:2 | [f4 a4]:4 r [f4 ab4] r | [e4 g4]:4 r [f4 b4] r | [e4 g4]:8' r r [e4 g4]' [f4 b4]:4! r`,
        marimba: arpeggio('13531353', 'c5'),
      },
    },
    {
      chords: 'F | Em7 | Dm7 | G7',
      play: {
        ...band,
        flute: 'c6:4. a5:8 f5:4 a5 | b5:4. g5:8 e5:4 g5 | a5:4. f5:8 d5:4 f5 | g5:4 b5 d6 r',
        marimba: arpeggio('1.3.5.3.2.3.5.3.', 'c5'),
        strings: comp('x-------', 'e4', 3),
      },
    },
  ],
}
