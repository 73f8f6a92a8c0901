import type { GameDef, LayerSlot } from '../slotgame/definition'
import { type FlowRow, guards, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { duckMusic, REFERENCE_CUES, type SoundCue } from '../slotgame/game_sounds'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_25 } from '../slotgame/math/pay_lines'
import type { StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { climbToTheEnd, standard } from '../slotlib/standard'
import { Big_Win_Anm } from './big_win'
import { Cpn_ExpaningAnm, expandedCells, expansionTime } from './expanding_wilds'
import { isStrong, multiplierOf, won } from './multiplier'
import { ON_FRAME, pages, REELS, SCALE } from './pages'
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
const LINES = 0.5

const sounds: readonly SoundCue[] = [
  ...REFERENCE_CUES.filter(({ on }) => on !== 'intro' && on !== 'F_SHOWWIN'),
  ...(['SHOWWIN', 'F_SHOWWIN'] as const).flatMap((on): SoundCue[] => [
    { on, when: won, do: [{ stop: 'effects' }, { stop: 'chains' }] },
    { on, when: (game) => won(game) && !game.tier(), do: [{ roll: 'winRolling' }] },
  ]),
  ...duckMusic(0.5, ['BEFORE_PRE_SHOWWIN', 'F_BEFORE_PRE_SHOWWIN'], guards.tier),
  ...duckMusic(0.5, ['SHOWWIN', 'F_SHOWWIN']),
  { on: 'F_TRANSLATE', do: [{ music: 'sound_featurebackground' }, { play: 'sound_trans' }] },
  { on: 'F_SHOWWIN', when: guards.tier, do: [{ play: 'sound_Fire' }] },
  ...[2, 3, 5, 10].map(
    (times): SoundCue => ({
      on: 'F_SPINSTOPING',
      when: (game) => multiplierOf(game) === times,
      do: [{ play: `sound_x${times}` }],
    }),
  ),
]

/** The same picture in another shape for upright screens. */
const theme =
  (group: 'bs' | 'fs') =>
  ({ orientation }: Game) =>
    `${group}_theme_${orientation === 'portrait' ? 'm_' : ''}png`

const emblem: StageNode = {
  picture: 'anm_grifol_png',
  at: {
    landscape: [ON_FRAME.at.landscape[0], ON_FRAME.at.landscape[1] - 12],
    portrait: [ON_FRAME.at.portrait[0], ON_FRAME.at.portrait[1] - 12 * ON_FRAME.scale.portrait],
  },
  scale: ON_FRAME.scale,
  z: 2,
}

const stage: GameDef['stage'] = {
  base: [
    { picture: theme('bs'), z: -2 },
    { picture: 'bs_reel_bg_png', at: REELS, scale: SCALE, z: -1 },
    { picture: 'reel_frame_png', at: REELS, scale: SCALE },
    { picture: 'gametype_png', at: [88, 340], scale: { landscape: 1, portrait: 0 } },
    { picture: 'gametype_m_png', at: [360, 946], scale: { landscape: 0, portrait: 1 } },
    { picture: 'logo_png', at: { landscape: [640, 652], portrait: [360, 1044] }, z: 3 },
  ],
  free: [
    { picture: theme('fs'), z: -2 },
    { picture: 'fs_reel_bg_png', at: REELS, scale: SCALE, z: -1 },
    {
      ...ON_FRAME,
      anchor: [0.5, 0],
      rows: [
        { on: 'F_SPIN', do: 'play', clip: 'PEOPLE_OPEN' },
        { on: 'F_SHOWWIN', when: (game) => won(game) && isStrong(game), do: 'play', clip: 'PEOPLE_LOOP', loop: true },
      ],
    },
    { picture: 'reel_frame_png', at: REELS, scale: SCALE, z: 1 },
    emblem,
  ],
}

const layersOf = (group: Group): readonly LayerSlot[] => [
  ...standard.layers[group],
  { make: (game) => new Cpn_ExpaningAnm(game, group), depth: 0.5 },
]

/** Five reels, 25 lines. A volcano that wins grows over its whole reel, and in the free game Rex multiplies all wins. */
export const game: GameDef = {
  ...standard,
  ...files,
  orientations: ['landscape', 'portrait'],
  layers: { base: layersOf('base'), free: layersOf('free') },
  lines: LINES_25,
  nearWin: [{ role: 'scatter', need: 3 }],
  cap: 200,
  flow,
  announceIf: {
    BEFORE_PRE_SHOWWIN: guards.tier,
    F_BEFORE_PRE_SHOWWIN: guards.tier,
    PRE_SHOWWIN: guards.hasWin,
    F_PRE_SHOWWIN: guards.hasWin,
  },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1.8, F_WAIT_START: 0.5, PRE_SHOWWIN: LINES, F_PRE_SHOWWIN: LINES },
  press: { ...REFERENCE_PRESS, F_SHOW_RETIGGER: 'none', F_WAIT_START: 'none' },
  keys: ALL_KEYS,
  sceneAt: 'F_SPIN',
  stills: { blink: false },
  slowSound: (reel) => (reel < 3 ? 'sound_slowmotion2' : `sound_slowmotion${reel}`),
  frame: 'line',
  sweep: true,
  tiers: { big: 5, mega: Infinity, super: Infinity },
  introIn: ['BEFORE_PRE_SHOWWIN', 'F_BEFORE_PRE_SHOWWIN'],
  bigWin: (game) => new Big_Win_Anm(game),
  soundCues: sounds,
  stage,
  pages,
  turnsFor: 7,
  climb: climbToTheEnd,
  steps: { covers: expandedCells, onReelRest: expansionTime },
}
