import type { GameDef, LayerSlot } from '../slotgame/definition'
import { type FlowRow, guards, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS } from '../slotgame/flow'
import { ALL_KEYS, quietMinus } from '../slotgame/keys'
import {
  BASE_MUSIC,
  COUNTS_SCATTERS,
  EFFECTS,
  FREE_MUSIC,
  isSmall,
  LONG,
  MUSIC,
  RINGS,
  scattersPay,
  TOTAL,
  when,
} from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { LINE_WORDS } from '../slotgame/wins/win_words'
import { ON_REELS, standard } from '../slotlib/standard'
import { Big_Win_Anm } from './big_win'
import { Cpn_ExpaningAnm, expandedCells, expansionTime } from './expanding_wilds'
import { LINES } from './lines'
import { isStrong, multiplierOf } from './multiplier'
import { MultiplierShow } from './multiplier_show'
import { EMBLEM, NEWS, ON_FRAME, pages, REELS, SCALE } from './pages'
import { files } from './resource'

// The way of a round: a large win has its show between the reels' rest and the lines.
const flow: readonly FlowRow[] = [
  { from: 'SPINSTOPING', when: guards.trigger, to: 'F_TRIGGER' },
  { from: 'SPINSTOPING', to: 'BEFORE_PRE_SHOWWIN' },
  { from: 'BEFORE_PRE_SHOWWIN', to: 'PRE_SHOWWIN' },
  { from: 'F_SPINSTOPING', when: guards.trigger, to: 'F_RETRIGGER' },
  { from: 'F_SPINSTOPING', to: 'F_BEFORE_PRE_SHOWWIN' },
  { from: 'F_SHOW_RETIGGER', to: 'F_BEFORE_PRE_SHOWWIN' },
  { from: 'F_BEFORE_PRE_SHOWWIN', to: 'F_PRE_SHOWWIN' },
  { from: 'F_CHEKRESULT', to: 'BEFORE_PRE_SHOWWIN', exit: ({ controller }) => controller.leaveFreeGame() },
  ...REFERENCE_FLOW,
]
/** Seconds in which all lines appear. */
const SWEEP = 0.5

/** The music steps back by half for a large win, and while credits are counted. */
const HALF = when(guards.tier, { duck: 0.5 })
const counted = [
  ...when(guards.hasWin, EFFECTS, LONG, { duck: 0.5 }),
  ...when(isSmall, { roll: 'winRolling' }),
  ...when(guards.tier, { roll: 'particle' }),
]

/** The valley by day or by night, and the ground of its reels. */
const valley = (group: 'bs' | 'fs'): readonly StageNode[] => [
  {
    picture: ({ orientation }) => `${group}_theme_${orientation === 'portrait' ? 'm_' : ''}png`,
    z: -2,
  },
  { picture: `${group}_reel_bg_png`, at: REELS, scale: SCALE, z: -1 },
]
const sign: StageNode = { picture: 'gametype_png', at: [110, 353], scale: { landscape: 1, portrait: 0 } }
/** Upright the free game has numbers in its place. */
const lowSign: StageNode = {
  picture: 'gametype_m_png',
  at: [360, 957],
  scale: { landscape: 0, portrait: 1 },
}
const logo: StageNode = {
  picture: 'logo_png',
  at: { landscape: [640, 666], portrait: [360, 1057] },
  // Upright it is as wide as the screen.
  scale: { landscape: 1, portrait: 1.35 },
  z: 3,
}
const frame: readonly StageNode[] = [
  { picture: 'reel_frame_png', at: REELS, scale: SCALE, z: 1 },
  { ...EMBLEM, picture: 'anm_grifol_png', z: 2 },
]

const stage: GameDef['stage'] = {
  base: [...valley('bs'), ...frame, sign, lowSign, logo],
  free: [
    ...valley('fs'),
    sign,
    {
      // They stand there from the beginning, and stamp with each spin.
      clip: 'PEOPLE_OPEN',
      pause: Infinity,
      ...ON_FRAME,
      anchor: [0.5, 0],
      rows: [
        { on: 'F_SPIN', do: 'play', clip: 'PEOPLE_OPEN' },
        {
          on: 'F_SHOWWIN',
          when: (game) => guards.hasWin(game) && isStrong(game),
          do: 'play',
          clip: 'PEOPLE_LOOP',
          loop: true,
        },
      ],
    },
    ...frame,
  ],
}

const layersOf = (group: Group): readonly LayerSlot[] => [
  ...standard.layers[group],
  { make: (game) => new Cpn_ExpaningAnm(game, group), depth: ON_REELS },
]
const free: readonly LayerSlot[] = [...layersOf('free'), { make: (game) => new MultiplierShow(game), depth: 4.5 }]

/** Five reels, 25 lines. A volcano that wins grows over its whole reel, and in the free game Rex multiplies all wins. */
export const game: GameDef = {
  ...standard,
  ...files,
  orientations: ['landscape', 'portrait'],
  lying: ['bs_theme_png', 'fs_theme_png'],
  layers: { base: layersOf('base'), free },
  lines: LINES,
  nearWin: [{ role: 'scatter', need: 3 }],
  cap: 200,
  flow,
  announceIf: {
    BEFORE_PRE_SHOWWIN: guards.tier,
    F_BEFORE_PRE_SHOWWIN: guards.tier,
    PRE_SHOWWIN: guards.hasWin,
    F_PRE_SHOWWIN: guards.hasWin,
  },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1.8, F_WAIT_START: 0.5, PRE_SHOWWIN: SWEEP, F_PRE_SHOWWIN: SWEEP },
  press: { ...REFERENCE_PRESS, F_SHOW_RETIGGER: 'none', F_WAIT_START: 'none' },
  fastStop: () => 'turning',
  keys: ALL_KEYS,
  quiet: quietMinus,
  wayIn: 'announced',
  stills: { blink: false },
  slowSound: (reel, { speedUp }) =>
    speedUp._speed_up_mode ? `sound_flashslowmotion${reel + 1}` : `sound_slowmotion${reel}`,
  frame: 'line',
  strokes: [3, 3],
  words: LINE_WORDS,
  introIn: ['BEFORE_PRE_SHOWWIN', 'F_BEFORE_PRE_SHOWWIN'],
  bigWin: (game) => new Big_Win_Anm(game),
  sounds: {
    ...standard.sounds,
    BEFORE_PRE_SHOWWIN: HALF,
    PRE_SHOWWIN: when(guards.hasWin, EFFECTS, LONG),
    SHOWWIN: counted,
    'base counted': [EFFECTS, RINGS],
    F_SHOWSCATTERWIN: [EFFECTS, ...COUNTS_SCATTERS, ...when(scattersPay, { duck: 0.5 })],
    F_TRANSLATE: [EFFECTS, LONG, FREE_MUSIC, { play: 'sound_trans' }],
    F_SPINSTOPING: when((game) => multiplierOf(game) > 1, { play: (game) => `sound_x${multiplierOf(game)}` }),
    F_BEFORE_PRE_SHOWWIN: HALF,
    F_SHOWWIN: [...counted, ...when(guards.tier, { play: 'sound_Fire' })],
    'free counted': [RINGS, { duck: 1 }],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL, BASE_MUSIC],
  },
  stage,
  pages,
  turnsFor: 3,
  // The counter has them all a second before the news go.
  climb: (added) => (NEWS - 1) / added,
  steps: { covers: expandedCells, onReelRest: expansionTime },
}
