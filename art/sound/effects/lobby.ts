/*
 * Makes the recipes for the lobby and its pages, from clicks of a moment to pieces of many
 * seconds. Short effects are written straight into the exported table, while the wheel, the banner
 * and the special tune are built first and handed to `chain` with a list of lengths, whose results
 * are spread into the same table. Two helpers compute layers that would be too many to write by
 * hand. Scores count in beats and layers in seconds, so the two have to be kept in step by hand
 * when a tempo changes.
 */
import { arpeggio, bass, comp, drums, line } from '../toolkit/parts'
import type { Recipe } from '../toolkit/recipe'
import { random } from '../toolkit/score'
import type { Layer } from '../toolkit/synth'
import { coins, phrase, sparkle, thud, tick, whoosh } from './ingredients'
import { chain } from './slot_style'

/** The pegs of the wheel: quick at first, then slower and slower until it stands after seven seconds. */
function wheelPegs(): Layer[] {
  // Gathers the two layers that `tick` returns for a peg, so the 54 or so pegs of the whole spin
  // become about 108 layers, already in order of time.
  const layers: Layer[] = []
  // How far the wheel has come, measured in pegs and not in degrees: a whole number means that a
  // peg has just been reached.
  let turn = 0
  // Steps of 5 ms, about 1400 in all. The bound must stay at the 7 used in the slowing formula:
  // past it the base would turn negative, and a negative number to the power of 1.6 is NaN, which
  // would spoil the sum in `turn`.
  for (let at = 0; at < 7; at += 0.005) {
    // Pegs per second in three stretches that meet without a jump: the first reaches 14 at one
    // second, the second holds it until three, and the last starts from 14 because (7 - 3) / 4 is
    // 1. At five seconds the base is 0.5 and the speed about 4.6. Whoever changes 14, 3, 4 or 7
    // must change its partners, or the wheel will jerk where two stretches meet.
    const speed = at < 1 ? 14 * at * at : at < 3 ? 14 : 14 * ((7 - at) / 4) ** 1.6
    // Adds the way covered in one step, so 0.005 must equal the step of the loop. At full speed
    // that is 0.07 of a peg.
    const next = turn + speed * 0.005
    // A peg clicks when the whole part grows, as from 4.97 to 5.04. One test is enough because a
    // step is far shorter than a peg; at 200 pegs per second and more, some would be lost. The
    // first click comes at about 0.6 s and the last near 6.3 s. Rounding to milliseconds removes
    // the small errors that pile up from adding 0.005 again and again.
    if (Math.floor(next) > Math.floor(turn)) layers.push(...tick(Math.round(at * 1000) / 1000, 1250, 0.35))
    // Must come after the comparison, which needs the old and the new place side by side.
    turn = next
  }
  // The times count from the start of the spin, so a recipe that uses these layers has to let its
  // wheel start at zero.
  return layers
}

/** Flames that flicker and crackle. */
function fire(seconds: number): Layer[] {
  // Flames and sparks draw from this one seeded generator, flames first. One more or one fewer
  // draw for a flame therefore changes the flames after it and all the sparks too.
  const chance = random(3)
  // Keeps three decimals: 0.31234 becomes 0.312, which is a whole millisecond for a time.
  const three = (value: number) => Math.round(value * 1000) / 1000
  // Fourteen flames start in each second, so `fire(4)` makes 56. Since each lasts from 0.25 to
  // 0.65 s, several burn at once and the noise has no gaps once it is under way. The first ones
  // swell from silence, and the last ones may sound on beyond `seconds`.
  const flames = Array.from({ length: seconds * 14 }, (_, index): Layer => {
    // Held in a constant because the attack below is half of it: a flame of 0.4 s swells for 0.2 s
    // and then sinks.
    const length = three(0.25 + chance() * 0.4)
    // Each flame gets its own slot of a fourteenth of a second and starts somewhere inside it,
    // which keeps the fire even without a beat: index 13 with a draw of 0.5 starts at 13.5 / 14,
    // or 0.964 s. The remainder keeps the start within `seconds`.
    return {
      at: three(((index + chance()) / 14) % seconds),
      length,
      shape: 'noise',
      from: Math.round(160 + chance() * 700),
      volume: three(0.25 + chance() * 0.25),
      attack: length / 2,
      fall: 2,
      focus: 0.8,
    }
  })
  // Eleven for each second, 44 in `fire(4)`. Unlike the flames they have no slots but fall
  // anywhere in the whole time, so they come in clusters and pauses, as crackling does.
  const sparks = Array.from({ length: seconds * 11 }, (): Layer => {
    // A spark lasts 20 ms and starts at 1800 or more, well above the flames, which stay below 860.
    // Its volume varies from 0.05 to 0.35, so some are barely heard and others snap.
    return {
      at: three(chance() * seconds),
      length: 0.02,
      shape: 'noise',
      from: Math.round(1800 + chance() * 3500),
      volume: three(0.05 + chance() * 0.3),
      attack: 0.0005,
      fall: 5,
    }
  })
  // The sparks are not sorted by time; each layer carries its own `at`, so its place in the list
  // tells nothing about when it sounds.
  return [...flames, ...sparks]
}

/**
 * At 120 beats a minute a bar of four beats lasts two seconds, so the five bars take ten. The
 * xylophone slows from sixteenths to eighths and quarters while the pegs slow down. The wheel
 * stands at seven seconds, in the middle of the fourth bar, the timpani roll goes on, and the
 * fifth bar brings the brass chord, the bells and the coins together at eight. The 8 given to
 * `coins` and the 7 in `wheelPegs` rest on this tempo.
 */
const wheel: Recipe = {
  score: {
    tempo: 120,
    players: {
      xylophone: { instrument: 'xylophone', volume: 127, room: 0.3 },
      strings: { instrument: 'tremoloStrings', volume: 62, room: 0.5 },
      brass: { instrument: 'brass', volume: 62, room: 0.4 },
      bells: { instrument: 'glockenspiel', volume: 80, room: 0.6 },
      timpani: { instrument: 'timpani', volume: 80, room: 0.4 },
    },
    sections: [
      {
        bars: 5,
        play: {
          xylophone: `r:2 c5:16 e5 g5 c6 g5 e5 c5 e5 | f5:16 a5 c6 f6 c6 a5 f5 a5 g5 b5 d6 g6 d6 b5 g5 b5 |
            a5:16 c6 e6 a6 e6 c6 a5 c6 f5:8 a5 c6 f6 | e5:8 g5 c6 e6 d5:4 g5 | r:1`,
          strings: '[c4 e4]:1, | [f4 a4]:2 [g4 b4] | [a4 c5]:2 [f4 c5] | [g4 c5 e5]:2! [g4 b4 d5 f5]! | r:1',
          brass: 'r:1 | r:1 | r:1 | r:2 r:4 r:8 g4:16 g4 | [c4 e4 g4 c5]:2.! r:4',
          bells: 'r:1 | r:1 | r:1 | r:1 | c6:16! e6 g6 c7 e7 g7 c7 e7 [c6 g6 c7]:2!',
          timpani: 'r:1 | r:1 | r:1 | g2:16, g2, g2, g2, g2 g2 g2 g2 g2 g2 g2! g2! g2! g2! g2! g2! | c3:2! r',
        },
      },
    ],
  },
  layers: [...whoosh(0, 1.4, 250, 2400, 0.3), ...wheelPegs(), ...coins(8, 1, 18, 0.07)],
  loudness: -16,
}

/** Awards that were given for nothing: a bright round dance for as long as the page is open. */
const banner: Recipe = {
  score: {
    tempo: 120,
    players: {
      flute: { instrument: 'flute', volume: 80, room: 0.4 },
      bells: { instrument: 'glockenspiel', volume: 70, room: 0.5 },
      plucked: { instrument: 'pizzicato', volume: 84, room: 0.4 },
      strings: { instrument: 'strings', volume: 62, room: 0.5 },
      bass: { instrument: 'doubleBass', volume: 112, room: 0.2, touch: 0.7 },
      drums: { kit: 'orchestra', volume: 84, room: 0.4 },
    },
    sections: [
      {
        chords: 'C | F | G | C | Am | F | C/G G | C G',
        play: {
          flute: `g5:8 c6 e6 c6 g6:4 e6 | f6:8 e6 d6 c6 a5:4 c6 | d6:8 b5 g5 b5 f6:4 d6 | e6:8 f6 e6 d6 c6:4 g5 |
            a5:8 c6 e6 a6 g6:4 e6 | f6:8 a6 g6 f6 e6:4 c6 | e6:8 g6 e6 c6 d6 f6 d6 b5 | c6:4 e6:8 c6 g5:4 r`,
          bells: arpeggio('1.3.5.3.', 'c6'),
          plucked: comp('..x...x.', 'e4', 3),
          strings: comp('x-------', 'e4', 3),
          bass: bass('1...5...'),
          drums: drums({ tambourine: '..x...xx', triangle: 'x.......', snare: 'x..xx.x.', kick: 'x...x...' }),
        },
      },
    ],
  },
  layers: coins(0, 16, 8, 0.05),
  loudness: -18,
}

/**
 * Shared by two players of `special`: the strings play it as written, and the trumpet an octave
 * lower through a shift of -12 semitones, so a changed note changes both. Its eight bars must
 * match the eight bars of chords and of the horns. At 120 beats a minute they last 16 seconds, the
 * length of the coins and the sum of the parts 5, 5, 5 and 1 given to `chain`.
 */
const specialTune = `c5:4. g5:8 e5:4 c6 | b5:4. g5:8 e5:2 | a5:4. c6:8 f6:4 e6 | d6:2. g5:4 |
            e6:4. c6:8 a5:4 e6 | d6:4. b5:8 g5:4 b5 | c6:8 a5 c6 f6 d6 b5 d6 g6 | e6:4! r:8 g5 d6:4 r`

/** What was bought or won is counted up: brass and strings in full light. */
const special: Recipe = {
  score: {
    tempo: 120,
    players: {
      trumpet: { instrument: 'trumpet', volume: 100, room: 0.4 },
      horns: { instrument: 'horn', volume: 62, room: 0.5 },
      strings: { instrument: 'strings', volume: 84, room: 0.5 },
      runs: { instrument: 'celesta', volume: 56, room: 0.4 },
      bass: { instrument: 'bass', volume: 104, room: 0.2, touch: 0.8 },
      drums: { kit: 'power', volume: 92, room: 0.3 },
      timpani: { instrument: 'timpani', volume: 92, room: 0.4 },
    },
    sections: [
      {
        chords: 'C | Em | F | G | Am | Em | F G | C G',
        play: {
          trumpet: line(specialTune, -12),
          horns: 'e4:2 g4 | g4:2 b4 | a4:2 c5 | b4:2 d5 | c5:2 a4 | b4:2 g4 | a4:2 b4 | c5:2 b4',
          strings: specialTune,
          runs: arpeggio('1357531313575313', 'c5'),
          bass: bass('1.818.51'),
          drums: drums({
            kick: 'x...x...',
            snare: '..x...x.',
            hat: 'xoxoxoxo',
            crash: 'x.......|........',
            tambourine: '..x...x.',
          }),
          timpani: bass('1......5', 'e2'),
        },
      },
    ],
  },
  layers: coins(0, 16, 12, 0.05),
  loudness: -17,
}

/** The effects of the lobby and its pages by name. */
export const lobbyEffects: Record<string, Recipe> = {
  BtnClick1: {
    layers: tick(0, 980),
    score: phrase(150, { marimba: ['e5:16 a5', 80] }, 0.25),
    loudness: -22,
    ring: 0.5,
  },
  BtnClick2: {
    layers: tick(0, 820),
    score: phrase(150, { marimba: ['a5:16 e5', 80] }, 0.25),
    loudness: -22,
    ring: 0.5,
  },
  ...chain('BannerParticle1', banner, [5, 5, 5, 1]),
  ...chain('SpecialParticle1', special, [5, 5, 5, 1]),
  ...chain('DailyWheel1', wheel, [4.3, 5]),
  BarinRise: {
    score: phrase(120, { harp: 'c4:32 e4 g4 a4 c5 e5 g5 a5', tremoloStrings: ['[c4 g4]:4!', 90] }),
    layers: whoosh(0, 0.9, 300, 4200, 0.5),
    loudness: -18,
    ring: 0.7,
  },
  BarinHit: {
    score: phrase(120, { brass: '[c4 g4 c5 e5]:4!', glockenspiel: ['[c6 g6]:4!', 90], timpani: 'c3:4!' }),
    layers: [...thud(0, 50, 0.9), ...sparkle(0.05, 5, 0.05, 0.06, 'c7')],
    loudness: -15,
  },
  BuyClick: {
    score: phrase(150, { glockenspiel: 'r:16 [e6 b6]:16! r:32 [g6 d7]:4!' }),
    layers: [...tick(0, 700, 0.8), ...tick(0.07, 1100, 0.6), ...coins(0.24, 0.7, 24, 0.14)],
    loudness: -16,
    ring: 1,
  },
  Claer: {
    score: phrase(150, { celesta: 'c6:32 d6 e6 g6 a6 c7:4!' }),
    layers: [...whoosh(0, 0.5, 1200, 6500, 0.3), ...sparkle(0.1, 6, 0.045, 0.07, 'c7')],
    loudness: -18,
    ring: 0.8,
  },
  ClothOpen: {
    score: phrase(120, { harp: 'd4:32 f#4 a4 d5 e5 f#5 a5 d6:4' }),
    layers: [...whoosh(0, 0.7, 500, 2600, 0.6), ...whoosh(0.25, 0.6, 900, 3400, 0.3)],
    loudness: -18,
    ring: 1,
  },
  TechClick: { score: phrase(150, { celesta: 'd6:16 a6:8' }), layers: tick(0, 1100, 0.4), loudness: -21, ring: 0.7 },
  Coin1: {
    score: phrase(150, { glockenspiel: ['b6:32 e7:8!', 80] }, 0.3),
    layers: coins(0, 0.25, 18, 0.3),
    loudness: -18,
    ring: 0.6,
  },
  Coin2: {
    score: phrase(150, { glockenspiel: ['e6:32 g6 b6 e7:4!', 76], celesta: ['[e5 g5 b5]:4.', 80] }, 0.4),
    layers: [...coins(0, 0.9, 34, 0.24), ...coins(0.7, 0.6, 10, 0.16, 9)],
    loudness: -16,
    ring: 0.8,
  },
  DailyExpanding: {
    score: phrase(120, {
      harp: 'c3:32 e3 g3 c4 d4 e4 g4 a4 c5 d5 e5 g5 a5 c6 d6 e6 [g5 c6 g6]:2!',
      strings: ['[c4 g4]:4 [d4 a4] [e4 g4 c5]:2!', 96],
      horn: ['r:2 [c4 g4]:2!', 104],
      timpani: 'g2:32 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 g2 c3:2!',
    }),
    layers: [...whoosh(0, 1.9, 200, 4800, 0.45), ...sparkle(1, 10, 0.06, 0.06)],
    loudness: -15,
  },
  ElfChoice: {
    score: phrase(108, {
      harp: 'd4:32 e4 f#4 a4 b4 d5 e5 f#5 [a4 d5 a5]:4 [b4 d5 g5] [a4 d5 f#5]:2',
      flute: 'r:4 a5:8 d6 b5:16 c#6 d6 e6 f#6:2!',
      choir: ['r:4 [d4 a4]:4 [d4 g4 b4] [d4 f#4 a4 d5]:2', 84],
      glockenspiel: ['r:2 r:4 d7:16 a6 f#6 d6:4', 66],
      strings: ['r:4 [d4 f#4]:4 [g4 b4] [f#4 a4 d5]:2', 84],
    }),
    layers: sparkle(1.4, 9, 0.07, 0.03, 'd7'),
  },
  OrcChoice: {
    score: phrase(108, {
      taiko: 'd2:8! d2:16 d2 d2:8! d2 d2:16 d2 d2! d2! d2:2!',
      tom: ['r:8 d2:16 d2 r:8 d2 r d2:16 d2 d2:2!', 110],
      trombone: '[d2 a2 d3]:4! [f2 c3 f3]! [g2 d3 g3]:8! [a2 e3 a3]! [d2 a2 d3 f3]:2!',
      horn: ['d4:4! f4 g4:8 a4 [d4 a4 d5]:2!', 108],
      choir: ['r:2 r:4 [d3 a3 d4]:2!', 100],
    }),
    layers: [...thud(0, 46, 0.9), ...thud(1.67, 42, 1)],
    loudness: -14,
  },
  EnterClick: {
    score: phrase(132, {
      harp: 'c5:32 e5 g5 c6 [e5 g5 c6 e6]:4.!',
      vibraphone: ['r:8 [c5 g5]:4.!', 90],
      strings: ['r:8 [c4 e4 g4]:4.', 70],
    }),
    layers: [...tick(0, 760, 0.8), ...whoosh(0, 0.8, 400, 3600, 0.22)],
    loudness: -17,
    ring: 1.2,
  },
  LuckyClick: {
    score: phrase(150, { marimba: 'r:4 r:16 g4:16 c5 e5 g5 c6:8!' }),
    layers: [
      ...Array.from({ length: 9 }, (_, index) => tick(index * 0.045, 520 + index * 30, 0.6)).flat(),
      ...thud(0.44, 80, 0.9),
      ...whoosh(0.45, 0.7, 400, 2500, 0.25),
    ],
    loudness: -17,
    ring: 0.8,
  },
  ...Object.fromEntries(
    ['[c5 g5]', '[e5 c6]', '[g5 c6 e6]'].map((notes, index): [string, Recipe] => [
      `LuckyRStop${index + 1}`,
      {
        score: phrase(150, { vibraphone: `${notes}:8!` }, 0.3),
        layers: thud(0, 72 + 8 * index, 0.25),
        loudness: -17,
        ring: 0.9,
      },
    ]),
  ),
  Slowmotion: {
    score: phrase(120, { tremoloStrings: ['[c4 g4]:4, [d4 a4] [e4 b4] [f4 c5]! [g4 d5]:2!', 110] }),
    layers: [
      { length: 3, shape: 'triangle', from: 165, to: 660, volume: 0.2, attack: 2.7, fall: 0, tremble: 12 },
      // The last digits of a power differ between machines.
      ...Array.from({ length: 22 }, (_, index) =>
        tick(Number(((3 * index ** 0.8) / 12.1).toFixed(4)), 900 + 25 * index, 0.25),
      ).flat(),
    ],
    ring: 0.4,
  },
  MapFly: {
    score: phrase(
      100,
      { harp: ['g3:32 b3 d4 g4 a4 b4 d5 g5 a5 b5 d6 g6:4', 100], slowStrings: ['[g4 d5]:2', 86] },
      0.6,
    ),
    layers: [...whoosh(0, 1.1, 250, 1500, 0.7), ...whoosh(0.7, 1.1, 350, 2400, 0.55)],
    loudness: -17,
  },
  Page: {
    layers: [...whoosh(0, 0.22, 1800, 5200, 0.7), ...whoosh(0.1, 0.16, 2600, 4200, 0.4)],
    loudness: -21,
    ring: 0.1,
  },
  PiggyClick: {
    score: phrase(132, { xylophone: 'r:16 c5:16! e5 g5 c6:8!', brass: ['r:4 r:16 [c4 e4 g4 c5]:4!', 92] }),
    layers: [
      ...thud(0, 95, 1),
      { at: 0.02, length: 0.14, shape: 'triangle', from: 620, to: 1250, volume: 0.35, fall: 2 },
      ...Array.from(
        { length: 7 },
        (_, index): Layer => ({
          at: 0.05 + index * 0.03,
          length: 0.25,
          shape: 'sine',
          from: 1900 + ((index * 733) % 1700),
          volume: 0.2,
          fall: 7,
          metal: [1.47, 3],
        }),
      ),
      ...coins(0.25, 1.7, 30, 0.2),
    ],
  },
  PiggyFire: { layers: fire(4), round: 4, loudness: -24, ring: 0.8 },
  Tick: {
    score: phrase(150, { celesta: ['r:32 [e6 b6]:8!', 90] }),
    layers: thud(0, 150, 0.7),
    loudness: -19,
    ring: 0.6,
  },
  Trans: {
    score: phrase(150, { harp: ['g4:32 c5 d5 g5 c6:8', 90], celesta: ['r:8 [g5 c6]:8', 70] }),
    layers: whoosh(0, 0.55, 500, 3800, 0.5),
    loudness: -20,
    ring: 0.8,
  },
  Upgrade: {
    score: phrase(126, {
      trumpet: 'g4:12 c5 e5 g5:4! f5:12 g5 a5 [e5 c6]:2!',
      horn: ['r:4 [c4 e4]:4! [f4 a4] [c4 g4]:2!', 104],
      strings: ['[c4 e4 g4]:2 [f4 a4 c5]:4 [e4 g4 c5 e5]:2!', 92],
      glockenspiel: ['r:2 r:4 c6:32 e6 g6 c7 e7 g7 c7:4!', 84],
      timpani: 'c3:8 r c3:4! f2 c3:2!',
    }),
    layers: [...whoosh(0, 1, 300, 4500, 0.3), ...sparkle(1.4, 10, 0.06, 0.04, 'c7'), ...coins(1.4, 1, 16, 0.07)],
    loudness: -14,
  },
  UpgradeEnd: {
    score: phrase(144, {
      glockenspiel: ['e6:16 g6 c7:4!', 90],
      strings: ['[g4 b4]:8 [c4 e4 g4 c5]:4!', 96],
      trumpet: ['g5:8 c6:4!', 92],
    }),
    layers: [...whoosh(0.2, 0.6, 3500, 700, 0.3), ...coins(0.2, 0.7, 20, 0.1)],
    loudness: -16,
  },
  WitchIn: {
    score: phrase(126, {
      celesta: 'a5:16 c6 e6 g#6 a6:8 e6:16 d#6 e6:4! r:8 a6:8!',
      bassoon: 'a2:8! r e3:8! r:8 a2:8 g#2 a2:4!',
      pizzicato: ['r:8 [a3 c4 e4] r [g#3 d4 e4] r:4 [a3 c4 e4]:8!', 104],
      whistle: ['r:2 r:4 e6:8 a6:4', 56],
    }),
    layers: [
      ...whoosh(0, 1, 500, 2300, 0.45),
      ...whoosh(0.5, 0.8, 900, 3200, 0.35),
      ...sparkle(1.5, 7, 0.06, 0.05, 'a6'),
    ],
    loudness: -16,
  },
}
