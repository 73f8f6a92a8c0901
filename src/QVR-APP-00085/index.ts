import type { GameDef } from '../slotgame/definition'
import {
  cameFrom,
  cutsCount,
  type FlowRow,
  type Guard,
  guards,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { BAND, EFFECTS, isSmall, LONG, RINGS, SOFTLY, TITLE, when } from '../slotgame/sounds'
import type { State } from '../slotgame/states'
import { PAYTYPE } from '../slotgame/win_data'
import type { CountSpeeds } from '../slotgame/wins/count_speeds'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { spinCounter } from '../slotlib/free_pages'
import { climbToTheEnd, standard, withReels } from '../slotlib/standard'
import { FallingReels, withLastWindow } from './falling_reels'
import { carvings, frame, pages } from './pages'
import { files } from './resource'
import { RoundTotal } from './round_total'
import { isHot, MultiplierTrail } from './trail'

// The way of a round

/** This window, or the next, is the first whose moons open free games. */
const opens =
  (further = 0): Guard =>
  ({ math }) =>
    math.current?.stages.findIndex(({ entries }) => entries.some(({ type }) => type === PAYTYPE.trigger)) ===
    math.stage + further
const nextPays: Guard = ({ math }) => (math.current?.stages[math.stage + 1]?.entries.length ?? 0) > 0
/** Free games came without any moon. */
const isGift: Guard = (game) => guards.freeGamesDue(game) && !guards.trigger(game)
const nextWindow = ({ math }: Game) => math.showStage('cascade')

/** Wins burst, and what comes down may win again, until a window pays nothing. */
const cascades: readonly FlowRow[] = [
  { from: 'SPINSTOPING', when: opens(), to: 'F_TRIGGER' },
  { from: 'SPINSTOPING', to: 'PRE_SHOWWIN' },
  { from: 'F_SHOWSCATTERWIN', to: 'PRE_SHOWWIN' },
  { from: 'SHOWWIN', when: guards.stageWins, to: 'AFTER_SHOWWIN' },
  { from: 'SHOWWIN', to: 'PRE_WAIT' },
  { from: 'AFTER_SHOWWIN', when: opens(1), to: 'F_TRIGGER', exit: nextWindow },
  { from: 'AFTER_SHOWWIN', when: nextPays, to: 'PRE_SHOWWIN', exit: nextWindow },
  { from: 'AFTER_SHOWWIN', to: 'PRE_WAIT', exit: nextWindow },
  { from: 'PRE_WAIT', when: (game) => guards.freeGamesDue(game) && guards.luckyYou(game), to: 'F_PRE_TRANSLATE' },
  { from: 'PRE_WAIT', when: guards.freeGamesDue, to: 'F_TRANSLATE' },
  { from: 'PRE_WAIT', to: 'WAIT' },
  { from: 'F_PRE_TRANSLATE', to: 'F_TRANSLATE' },
]
const freeCascades: readonly FlowRow[] = [
  { from: 'F_SPINSTOPING', when: opens(), to: 'F_RETRIGGER' },
  { from: 'F_SPINSTOPING', when: isGift, to: 'F_SHOW_RETIGGER' },
  { from: 'F_SPINSTOPING', to: 'F_PRE_SHOWWIN' },
  { from: 'F_SHOW_RETIGGER', to: 'F_PRE_SHOWWIN' },
  { from: 'F_SHOWWIN', when: guards.stageWins, to: 'F_AFTER_SHOWWIN' },
  { from: 'F_SHOWWIN', to: 'F_PRE_WAIT' },
  { from: 'F_AFTER_SHOWWIN', when: opens(1), to: 'F_RETRIGGER', exit: nextWindow },
  { from: 'F_AFTER_SHOWWIN', when: nextPays, to: 'F_PRE_SHOWWIN', exit: nextWindow },
  { from: 'F_AFTER_SHOWWIN', to: 'F_PRE_WAIT', exit: nextWindow },
  { from: 'F_PRE_WAIT', to: 'F_WAIT' },
  {
    from: 'F_CHEKRESULT',
    to: 'PRE_WAIT',
    exit: ({ controller, math }) => {
      controller.leaveFreeGame()
      math.stage = (math.current?.stages.length ?? 1) - 1
    },
  },
]

/** Seconds that a window's wins stand at least, so that the eye can follow the falls. */
const shown = (game: Game) => (guards.stageWins(game) ? 0.9 : 0)
/** Seconds for which the count of a large win can't be cut short. */
const LOCKED = 3.2
/** The wins of a free spin are counted quickly: each fall waits for those before it. */
const QUICK: CountSpeeds = [[[Infinity, 180]]]

// The picture

/** The places of the multipliers. */
const TRAIL = Array.from({ length: 5 }, (_, i) => [904 + 45 * i, 636] as const)

const glowing = carvings({
  hidden: true,
  rows: [
    { on: 'F_TRANSLATE', do: 'hide' },
    { on: 'F_SPIN', do: 'play', clip: 'Wood_wolf_light', loop: true },
  ],
})

/** The reels make room for news. */
const NEWS: readonly State[] = ['F_SHOW_RETIGGER', 'F_CHEKRESULT']
const [reelGround, ...aroundReels] = frame

const stage: GameDef['stage'] = {
  base: [
    { picture: 'full_bg_png', at: [640, 667], z: -3 },
    ...frame,
    {
      picture: 'symbol_01',
      // Between the frame and the news.
      at: [1018, 643],
      scale: 0.5,
      z: 4,
      hidden: true,
      rows: [
        { on: 'F_SHOWSCATTERWIN', do: 'show' },
        { on: 'PRE_WAIT', do: 'hide' },
      ],
    },
  ],
  free: [
    { picture: 'full_bg_png', at: [733, 108], scale: 1.2, z: -3 },
    {
      picture: 'fs_theme_max_png',
      z: -2,
      opacity: 0,
      rows: [
        { on: 'F_AFTER_SHOWWIN', when: (game) => isHot(game, 1) && !isHot(game), do: 'show', time: 0.495 },
        { on: ['F_TRANSLATE', 'F_SPINSTOPING'], do: 'hide', time: 0.3 },
      ],
    },
    {
      ...reelGround!,
      rows: [
        { on: NEWS, do: 'hide', time: 0.495 },
        { on: 'F_PRE_SHOWWIN', when: cameFrom('F_SHOW_RETIGGER'), do: 'show', time: 0.495 },
        { on: 'F_WAIT_START', do: 'show' },
      ],
    },
    ...aroundReels,
    ...glowing,
  ],
}

/** Five reels, 243 ways. What wins bursts, and others fall into the gaps; in the free game each fall is worth more. */
export const game: GameDef = {
  ...standard,
  ...files,
  wayColors: [0xffffff, ...LINES_50.slice(1).map(({ color }) => color)],
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0 }],
  cap: 200,
  carriesWin: true,
  layers: {
    base: [...withReels(standard.layers.base, FallingReels), { make: (game) => new RoundTotal(game), depth: 40 }],
    free: [
      ...withReels(standard.layers.free, FallingReels),
      { make: (game) => new MultiplierTrail(game, TRAIL), depth: 2 },
    ],
  },
  flow: [...cascades, ...freeCascades, ...REFERENCE_FLOW],
  ends: { ...standard.ends, SHOWWIN: { by: ['count', 'lines'] } },
  hold: {
    ...REFERENCE_HOLD,
    SHOWWIN: shown,
    F_SHOWWIN: shown,
    PRE_WAIT: (game) => (guards.freeGamesDue(game) ? 1.2 : 0),
    F_PRE_TRANSLATE: 4,
    F_TRANSLATE: 2,
    F_WAIT_START: 3,
  },
  press: {
    ...REFERENCE_PRESS,
    PRE_SHOWWIN: 'next',
    SHOWWIN: cutsCount(LOCKED, ['button', 'key']),
    F_SHOWWIN: cutsCount(LOCKED),
    PRE_WAIT: cutsCount(LOCKED, ['button'], (game) => game.tier(game.math.current?.total) !== undefined),
    F_WAIT_START: 'next',
    F_SHOW_RETIGGER: 'none',
  },
  fastStop: () => 'early',
  countBy: { F_SHOWWIN: QUICK },
  wayIn: 'continues',
  opening: ({ session }) => (session.lastStops.some(Boolean) ? undefined : { stops: [6, 27, 21, 7, 13] }),
  // Every win has a short turn before it bursts.
  blink: { base: 0.2, free: 0.15 },
  frame: 'line',
  words: WAY_WORDS,
  clearsWins: 'all',
  sounds: {
    ...standard.sounds,
    // Moons have been counted: alone they bring nothing new.
    PRE_SHOWWIN: [
      ...when(guards.hasWin, EFFECTS, LONG),
      ...TITLE,
      ...when((game) => isSmall(game) && guards.lineWin(game), { roll: 'winRolling' }),
    ],
    // Who presses over the title hears its band alone.
    SHOWWIN: [...when(guards.tier, EFFECTS), ...BAND],
    'free counted': [EFFECTS, RINGS],
    PRE_WAIT: [SOFTLY],
    // Free games without a moon have their fanfare, too.
    F_PRE_TRANSLATE: [{ duck: 0.2 }, { play: 'sound_trigger' }],
    F_SHOW_RETIGGER: when(isGift, { duck: 0.2 }, { play: 'sound_retrigger' }),
  },
  stage,
  mask: [...standard.mask, 'F_PRE_TRANSLATE'],
  pages: [...pages, spinCounter([88, 136], 0x04222c)],
  // With the news, which the reels make room for first.
  climb: (added) => [0.5 + climbToTheEnd(added), climbToTheEnd(added)],
  steps: { deriveResult: withLastWindow },
}
