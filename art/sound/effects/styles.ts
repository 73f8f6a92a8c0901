/*
 * Sets out slot game styles as plain data: which instrument takes each role, how loud it is, which
 * groove runs beneath and which two-part tune is played. The parts of `chords` and `melody` pair
 * up by position, and `|` divides both into bars, so a part needs as many chord bars as melody
 * bars; in each tune here that is twelve, then nine. Drum patterns pass through `drums` when the
 * module loads, while bass and comp patterns stay strings. `chinese` spreads `chineseFourLevels`
 * first and overrides after it, so its `levels` replace the whole object while groove and
 * `malletShift` carry over.
 */
import { drums } from '../toolkit/parts'
import type { SlotStyle } from './slot_style'

/** Bright bells and brass over a quick dance beat. */
export const common: SlotStyle = {
  mallet: 'glockenspiel',
  runner: 'celesta',
  lead: 'trumpet',
  leadShift: -12,
  second: 'brass',
  secondShift: -12,
  chords: 'brightPiano',
  low: 'bass',
  kit: 'power',
  levels: { lead: 108, second: 90, bells: 53, chords: 80, low: 93, drums: 90, strings: 78 },
  tune: {
    chords: ['C|C|Am|Am|F|F|G|G|C|Am|F|G', 'Am|Em|F|C|F|G|F|G|G'],
    melody: [
      `g5:8 c5:16 e5 g5:8 a5 | g5:4 e5:8 g5 | a5:8 c6:16 a5 e5:8 a5 | c6:4! r:8 a5 | a5:8 f5:16 a5 c6:8 a5 | f5:4 a5:8 c6 |
       b5:8 g5:16 b5 d6:8 b5 | g5:8 a5 b5 d6 | e6:4! c6:8 g5 | e6:8 d6 c6 a5 | c6:8 a5:16 c6 f5:8 a5 | g5:16 a5 b5 c6 d6:4!`,
      `e6:4! c6:8 e6 | d6:8 b5 g5 b5 | c6:4 a5:8 c6 | e6:8 c6 g5 e5 | f5:16 a5 c6 f6 e6:8 c6 | d6:16 b5 g5 b5 d6:8 g6 |
       f6:8 e6 c6 a5 | b5:8 d6 g6:4! | g5:16 a5 b5 c6 d6 e6 f6 g6`,
    ],
  },
  groove: {
    drums: drums({
      kick: 'x...x...',
      snare: '....x...|....x..o',
      clap: '....x...',
      hat: 'xoxoxoxo',
      openHat: '..x...x.',
      crash: 'x.......|........|........|........',
    }),
    bass: '1.818.81',
    comp: '..x..x..',
  },
}

/** A small swing band late in the evening. */
export const jazz: SlotStyle = {
  mallet: 'vibraphone',
  malletShift: -12,
  runner: 'xylophone',
  lead: 'trumpet',
  leadShift: -12,
  second: 'tenorSax',
  secondShift: -12,
  chords: 'piano',
  low: 'doubleBass',
  kit: 'jazz',
  levels: { lead: 108, second: 86, bells: 90, chords: 74, low: 93, drums: 108, strings: 74 },
  swing: 0.62,
  tune: {
    chords: ['C6|C6|A7|A7|Dm7|Dm7|G7|G7|Em7|A7|Dm7|G7', 'C7|C7|F6|F#dim7|C/G|A7|Dm7|G7|G7'],
    melody: [
      `g5:8 a5 c6:4 | r:8 a5 g5 e5 | g5:8 e5 c#5 e5 | a5:4! r | f5:8 a5 d6 c6 | a5:4 f5 | g5:8 b5 d6 f6 | e6:8 d6 b5 g5 |
       e6:4! d6:8 b5 | c#6:8 a5 g5 e5 | f5:8 a5 c6 e6 | d6:4! g5`,
      `e6:8 g6 e6 c6 | bb5:8 c6 e6:4 | c6:8 a5 f5 a5 | c6:8 a5 d#6:4 | e6:4! c6:8 g5 | c#6:8 e6 g6:4 | f6:8 d6 a5 c6 |
       b5:8 d6 f6:4! | d6:8 b5 g6:4!`,
    ],
  },
  groove: {
    drums: drums({
      ride: 'x.xo|x.xo',
      pedalHat: '..x.',
      kick: 'x...|..o.',
      snare: '..x.|..xo',
      crash: 'x...|....|....|....',
    }),
    bass: '1.3.|5.a.',
    comp: '...x|x...',
  },
}

/**
 * Both festival styles play this one object, `chinese` by way of its spread, so a change here is
 * heard in both. Each bar lasts two quarters, and a note without a number keeps the last length
 * given: `g5:8 a5:16 g5 e5:8 g5` is 1/8 + 1/16 + 1/16 + 1/8 + 1/8. The notes are C, D, E, G and A,
 * except in the second part, where bar three touches f5 over the F chord and bar six b5 over the G
 * chord.
 */
const chineseTune: SlotStyle['tune'] = {
  chords: ['C|C|Am|Am|C|G|C|C|Am|Em|Am|G', 'C|C|F|C|Am|G|F|G|G'],
  melody: [
    `g5:8 a5:16 g5 e5:8 g5 | c6:4! a5:8 g5 | e5:8 g5:16 a5 c6:8 a5 | a5:4 r:8 g5 | e5:8 d5:16 e5 g5:8 a5 | d5:4 d5:8 e5 |
     g5:8 e5:16 d5 c5:8 e5 | g5:4! r:8 a5 | c6:8 d6:16 c6 a5:8 c6 | g5:8 a5:16 g5 e5:8 g5 | a5:8 c6:16 d6 e6:8 c6 | d6:4! r:8 g5`,
    `e6:8! d6:16 e6 g6:8 e6 | c6:8 d6:16 c6 g5:8 c6 | a5:8 c6:16 a5 f5:8 a5 | g5:4 e5:8 g5 | a5:16 c6 d6 e6 c6:8 a5 |
     g5:16 b5 d6 e6 d6:8 b5 | c6:8 a5:16 c6 d6:8 c6 | d6:8 e6 g6:4! | g5:16 a5 c6 d6 e6 d6 e6 g6`,
  ],
}

/** Flute, zither and drums of a lantern festival. */
export const chineseFourLevels: SlotStyle = {
  mallet: 'koto',
  malletShift: -12,
  runner: 'dulcimer',
  lead: 'flute',
  second: 'fiddle',
  chords: 'dulcimer',
  low: 'doubleBass',
  kit: 'room',
  levels: { lead: 92, second: 107, bells: 72, chords: 75, low: 118, drums: 90, strings: 89 },
  tune: chineseTune,
  groove: {
    drums: drums({
      lowTom: 'x...x..x|x..xx.x.',
      highBlock: '..x...x.',
      chinaCymbal: '........|....x...|........|....x.x.',
      highTom: '......xx',
    }),
    bass: '1...5...',
    comp: '..x...x.',
  },
}

/** The festival in its longer form, with a plucked band in front. */
export const chinese: SlotStyle = {
  ...chineseFourLevels,
  mallet: 'dulcimer',
  runner: 'koto',
  lead: 'shamisen',
  leadShift: -12,
  second: 'flute',
  chords: 'koto',
  levels: { lead: 112, second: 63, bells: 64, chords: 55, low: 93, drums: 68, strings: 70 },
  long: true,
}
