/*
 * Composes a 32-bar score of four eight-bar sections on one driving band. The hook opens and comes
 * back in the third section, doubled by a part from below; between and after come two other lead
 * melodies. Brass joins in the second and third sections, and the piano moves from c4 to c5 for
 * the return of the hook alone.
 */
import { arpeggio, at, bass, below, comp, drums, line, together } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * The bass plays on even steps and the kick on 1, 5, 9 and 13, so the two never strike together; a
 * bass note on step 1 would break that. The crash has a four-bar cycle and sounds twice in an
 * eight-bar section.
 */
const band = {
  bass: bass('.1.8.1.8.1.8.1.8'),
  pulse: at(0.9, arpeggio('1353135613531356', 'a4', 4)),
  strings: comp('x-------', 'e4', 3),
  drums: drums({
    kick: 'x...x...x...x...',
    clap: '....X.......X...|....X.......X..o',
    openHat: '..x...x...x...x.',
    shaker: 'xoxoxoxoxoxoxoxo',
    crash: 'x...............|................|................|................',
  }),
}

/**
 * Rests take the current length too, so bar 1 is eight eighths, two of them silent. In the third
 * section together merges the hook and its lower voice into one part for the lead, so both share
 * one instrument, volume and pan.
 */
const hook = line(`a5:8 r c6 r d6 c6 a5 g5 | a5:8 r c6 r d6 e6 d6 c6 | e6:8 r d6 r c6 d6 c6 g5 | g5:8 a5 c6 d6 b5:4 r |
  a5:8 r c6 r d6 c6 a5 g5 | a5:8 r c6 r f6 e6 d6 c6 | e6:8 r g6 r e6 d6 c6 d6 | b5:8 d6 g6 d6 b5:4 r`)

/** Every sign in the city is alight and the roofs dance. In A minor and C. */
export const neonFeature: Score = {
  tempo: 126,
  players: {
    lead: { instrument: 'sawLead', volume: 43, pan: 0.1, room: 0.45 },
    brass: { instrument: 'brass', volume: 90, pan: -0.3, room: 0.4 },
    pulse: { instrument: 'squareLead', volume: 42, pan: 0.5, room: 0.35, touch: 0.5 },
    piano: { instrument: 'brightPiano', volume: 94, pan: -0.45, room: 0.3 },
    strings: { instrument: 'synthStrings', volume: 54, room: 0.55 },
    bass: { instrument: 'synthBass', volume: 106, room: 0.05, touch: 0.7 },
    drums: { kit: 'electronic', volume: 100, room: 0.25 },
  },
  sections: [
    {
      chords: 'Am | F | C | G | Am | F | C | G',
      play: { ...band, lead: hook, piano: comp('x..x..x...x..x..', 'c4', 3) },
    },
    {
      chords: 'F | G | Am | C | F | G | C | C',
      level: 1.03,
      play: {
        ...band,
        lead: `c6:4. a5:8 f5:4 a5 | b5:4. d6:8 g5:2 | c6:4 e6 a5 c6 | g5:2. r:4 | c6:4. d6:8 f6:4 e6 | d6:4. b5:8 g5:4 b5 | e6:4 d6 c6 g5 | c6:2. r:4`,
        brass: `r:4 [f4 a4 c5]:8' r r:2 | r:4 [g4 b4 d5]:8' r r:2 | r:4 [a4 c5 e5]:8' r r:2 | r:8 [e4 g4]:8' [g4 c5] [c5 e5]' [c5 e5 g5]:4! r |
          r:4 [f4 a4 c5]:8' r r:2 | r:4 [g4 b4 d5]:8' r r:2 | r:4 [g4 c5 e5]:8' r r:2 | r:8 [e4 g4]:8' [g4 c5] [c5 e5]' [c5 e5 g5]:4! r`,
        piano: comp('x..x..x...x..x..', 'c4', 3),
      },
    },
    {
      chords: 'Am | F | C | G | Am | F | C | G',
      level: 1.06,
      play: {
        ...band,
        lead: together(hook, below(hook)),
        brass: comp('....x.......x.x.', 'g4', 3),
        piano: comp('x..x..x...x..x..', 'c5', 3),
      },
    },
    {
      chords: 'Dm7 | Em7 | F | G | Dm7 | Em7 | F | G7',
      play: {
        ...band,
        lead: `f5:8 a5 d6 a5 f5:4 a5 | g5:8 b5 e6 b5 g5:4 b5 | a5:8 c6 f6 c6 a5:4 c6 | b5:8 d6 g6 d6 b5:4 r | d6:4. c6:8 a5:4 f5 | e6:4. d6:8 b5:4 g5 | f6:4 e6 d6 c6 | d6:2 b5:4 r`,
        piano: comp('x..x..x...x..x..', 'c4', 3),
      },
    },
  ],
}
