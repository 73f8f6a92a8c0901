/*
 * Scores a 28-bar funk in sections of eight, eight, eight and four bars above a constant band. The
 * lead goes from vibraphone to sax to organ and returns to the vibraphone, with the other players
 * answering or holding chords. The closing four bars repeat the chords and the vibraphone notes of
 * bars 5 to 8 of the first section, so a change to either belongs in both places. Parts reach
 * their instruments by key, not by instrument name: the clavinet key, for one, is played by a
 * mutedGuitar.
 */
import { arpeggio, bass, comp, drums } from '../toolkit/parts'
import type { Score } from '../toolkit/score'

/**
 * Sixteen steps make a bar here, so step 5 is beat 2 and step 13 is beat 4; the capital X of the
 * snare and the cowbell both fall there. The bass pattern spans two bars and the others one, which
 * fits the eight-bar sections and the final four-bar one alike. A bar with two chords, such as
 * Em7b5 A7, still counts as one bar against these patterns. The bass gives no second argument and
 * so rests on the default of the helper.
 */
const band = {
  clavinet: comp('x.ox..x.o.x..xo.', 'g3', 3),
  bass: bass('1..1..8.1..7.5a.|1..1..8.5..7.8a.'),
  drums: drums({
    kick: 'x..x..x...x..x..',
    snare: '....X..o.o..X..o',
    hat: 'x.xox.xox.xox.xo',
    openHat: '..............x.',
    cowbell: '....o.......o...',
  }),
}

/** A little slot machine with lucky offers: a cheeky funk with organ and saxophones. In D minor. */
export const luckyBuy: Score = {
  tempo: 108,
  players: {
    organ: { instrument: 'organ', volume: 50, pan: -0.2, room: 0.3 },
    sax: { instrument: 'altoSax', volume: 70, pan: 0.1, room: 0.35, sings: true },
    brass: { instrument: 'brass', volume: 42, pan: 0.35, room: 0.4 },
    vibraphone: { instrument: 'vibraphone', volume: 118, pan: -0.45, room: 0.5 },
    clavinet: { instrument: 'mutedGuitar', volume: 53, pan: 0.5, room: 0.15, touch: 0.5 },
    bass: { instrument: 'pickedBass', volume: 79, room: 0.05, touch: 0.8 },
    drums: { kit: 'room', volume: 72, room: 0.2 },
    strings: { instrument: 'strings', volume: 28, room: 0.5 },
  },
  sections: [
    {
      chords: 'Dm7 | G7 | Dm7 | G7 | Dm7 | G7 | Bbmaj7 | A7#5',
      play: {
        ...band,
        vibraphone: `r:8 a5 d6:16 r c6 a5 g5:8 f5 r:4 | r:8 g5 b5:16 r a5 f5 d5:4 r | r:8 a5 d6:16 r c6 a5 f6:8 e6 r:4 | r:8 d6 b5:16 r g5 a5 b5:4 r |
          r:8 a5 d6:16 r c6 a5 g5:8 f5 r:4 | r:8 g5 b5:16 r d6 b5 f6:4 r | f6:8 d6 a5 f5 a5:4 d6 | c#6:8 r f6 r a5:4 r`,
        brass: `r:1 | r:2 r:8 [f4 b4 d5]' r [f4 b4 d5]' | r:1 | r:2 r:8 [f4 b4 d5]' r [f4 b4 d5]' |
          r:1 | r:2 r:8 [f4 b4 d5]' r [f4 b4 d5]' | [f4 a4 d5]:2. r:4 | [f4 g4 c#5]:8' r [f4 g4 c#5]' r [g4 c#5 f5]:4! r`,
      },
    },
    {
      chords: 'Dm7 | G7 | Dm7 | G7 | Gm7 | C7 | Fmaj7 | Em7b5 A7',
      level: 1.04,
      play: {
        ...band,
        sax: `r:8 a4 d5 f5 e5:4 d5 | b4:8 d5 f5 a5 g5:4. f5:8 | r:8 a5 c6 a5 f5 d5 f5:4 | g5:8 f5 d5 b4 d5:2 |
          bb4:8 d5 f5 a5 bb5:4. a5:8 | g5:8 e5 c5 e5 bb5:4 a5 | a5:4. c6:8 e5:2 | g5:8 bb5 d6 bb5 a5:8 c#5 e5 g5`,
        organ: comp('x-------', 'd4', 3),
        vibraphone: arpeggio('....5.3.', 'd5'),
        brass: `r:1 | r:2 r:8 [f4 b4]' r [f4 b4]' | r:1 | r:2 r:8 [f4 b4]' r [f4 b4]' | r:8 [f4 bb4]' r:4 r:2 | r:8 [e4 bb4]' r:4 r:2 | r:8 [e4 a4]' r:4 r:2 | r:2 r:8 [g4 c#5]' [g4 c#5]' r`,
      },
    },
    {
      chords: 'Bbmaj7 | C | Am7 | Dm7 | Gm7 | C7 | A7 | A7',
      level: 1.06,
      play: {
        ...band,
        organ: `d6:4. c6:8 a5:4 f5 | e6:4. d6:8 c6:4 g5 | c6:4. a5:8 e5:4 g5 | f5:4 a5 d6:2 |
          bb5:4. d6:8 f6:4 d6 | e6:4. c6:8 g5:4 bb5 | c#6:8 a5 e5 a5 g6:4 e6 | c#6:8 e6 g6 e6 a6:4 r`,
        strings: comp('x-------', 'a4', 3),
        sax: 'f4:2 a4 | g4:2 c5 | g4:2 a4 | a4:2 c5 | d5:2 bb4 | c5:2 e5 | e5:2 c#5 | g4:4 a4 c#5 r',
        brass: `[d4 f4 a4]:8' r r:4 r:8 [d4 f4 a4]' r:4 | [e4 g4 c5]:8' r r:4 r:8 [e4 g4 c5]' r:4 | [e4 g4 c5]:8' r r:4 r:8 [e4 g4 c5]' r:4 | [f4 a4 c5]:8' r r:4 r:8 [f4 a4 c5]' r:4 |
          [f4 bb4 d5]:8' r r:4 r:8 [f4 bb4 d5]' r:4 | [e4 bb4 c5]:8' r r:4 r:8 [e4 bb4 c5]' r:4 | [g4 c#5 e5]:8' r r:4 r:8 [g4 c#5 e5]' r:4 | [e4 g4]:8' [g4 a4]' [a4 c#5]' [c#5 e5]' [g4 c#5 g5]:4! r`,
      },
    },
    {
      chords: 'Dm7 | G7 | Bbmaj7 | A7#5',
      play: {
        ...band,
        vibraphone: `r:8 a5 d6:16 r c6 a5 g5:8 f5 r:4 | r:8 g5 b5:16 r d6 b5 f6:4 r | f6:8 d6 a5 f5 a5:4 d6 | c#6:8 r f6 r a5:4 r`,
        sax: 'd5:2. f5:4 | g5:2 b4 | d5:2 f5 | f5:8 r c#5 r g4:4 r',
        organ: comp('x-------', 'd4', 3),
      },
    },
  ],
}
