import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  cameFrom,
  type FlowRow,
  guards,
  noStopWhile,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { BAND, EFFECTS, isSmall, LONG, RINGS, SOFTLY, when } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { standard } from '../slotlib/standard'
import { BigWinAnimation, DEF_BIG_WIN_WAIT_TIME } from './big_win'
import { Birds } from './birds'
import { ChangeLights } from './change_lights'
import { BonusExpect, isChanceScatter, waitingCells } from './expectation'
import { DEF_DOOR_SHOW_TIME, pages, REELS, SCALE } from './pages'
import { PatternBook } from './pattern_book'
import { files } from './resource'

/** What Purl has knitted changes once the wins of a free spin were shown. Lying, her book of patterns tells into what. */
const change = (to: FlowRow['to'], when: FlowRow['when']): FlowRow => ({
  from: 'F_SHOWWIN',
  when,
  to,
  exit: ({ math }) => math.showStage('change'),
})

// Five of a kind have a show of their own before they are counted, and every win stands there for a while.
const flow: readonly FlowRow[] = [
  { from: 'SPINSTOPING', when: guards.trigger, to: 'F_TRIGGER' },
  { from: 'SPINSTOPING', to: '5LINE_SHOW' },
  { from: '5LINE_SHOW', when: cameFrom('SPINSTOPING'), to: 'SHOWWIN' },
  { from: '5LINE_SHOW', when: cameFrom('F_SPINSTOPING'), to: 'F_SHOWWIN' },
  { from: '5LINE_SHOW', to: 'F_CHANGESYB_SHOWWIN' },
  { from: 'SHOWWIN', to: 'BIGWIN_WAIT' },
  { from: 'BIGWIN_WAIT', when: ({ controller }) => controller.group === 'base', to: 'WAIT' },
  { from: 'BIGWIN_WAIT', to: 'F_WAIT' },
  { from: 'F_SPINSTOPING', when: guards.trigger, to: 'F_RETRIGGER' },
  { from: 'F_SPINSTOPING', to: '5LINE_SHOW' },
  change('F_CHANGESYB_PRESHOWWIN', (game) => guards.changeWins(game) && guards.portrait(game)),
  change('F_CHANGESYB_MENUSHOW', guards.changeWins),
  { from: 'F_CHANGESYB_MENUSHOW', to: 'F_CHANGESYB_PRESHOWWIN' },
  { from: 'F_CHANGESYB_PRESHOWWIN', to: '5LINE_SHOW' },
  { from: 'F_CHANGESYB_SHOWWIN', when: guards.tier, to: 'BIGWIN_WAIT' },
  { from: 'F_CHANGESYB_SHOWWIN', to: 'F_WAIT' },
  { from: 'F_CHEKRESULT', to: 'SHOWWIN', exit: ({ controller }) => controller.leaveFreeGame() },
  ...toWaitStart,
  ...REFERENCE_FLOW,
]

/** The same picture in another shape for upright screens. */
const theme =
  (name: string) =>
  ({ orientation }: Game) =>
    `${name}_theme_${orientation === 'portrait' ? 'm_' : ''}png`

const LOGO = { landscape: [640, 640], portrait: [360, 963] } as const
const LOGO_SIZE = { landscape: 1, portrait: 0.8 } as const

/** Wool covers the scenery on the way into the free game and back. */
const scene = (name: string, wool: NonNullable<StageNode['rows']>): readonly StageNode[] => [
  { picture: theme(name), z: -3 },
  // It comes later than the game.
  {
    picture: (game) => theme(game.isWhole ? 'trans' : name)(game),
    of: 'screen',
    scale: 4 / 3,
    opacity: 0,
    rows: wool,
    z: -2,
  },
  { picture: 'bs_reel_bg_png', at: REELS, scale: SCALE, z: -1 },
  { picture: 'bs_reel_frame_png', at: REELS, scale: SCALE, z: 1 },
  { picture: 'gametype_png', at: [122, 396], scale: { landscape: 1, portrait: 0 }, z: 2 },
  { picture: 'gametype_m_png', at: [360, 1044], scale: { landscape: 0, portrait: 1 }, z: 2 },
  { clip: 'Logo', pause: 5, atOnce: true, at: LOGO, scale: LOGO_SIZE, z: 3 },
]
const time = DEF_DOOR_SHOW_TIME

const common = (group: Group): readonly LayerSlot[] => [
  ...standard.layers[group],
  { make: (game) => new BonusExpect(game, group), depth: group === 'base' ? 4 : 6 },
]

/** A win is shown. The title of a large one and its band come together. */
const shown = [...when(guards.hasWin, EFFECTS, LONG), ...when(isSmall, { roll: 'winRolling' }), ...BAND]

/** Five reels, 243 ways. Purl the sheep pulls a thread, and all that she has knitted becomes the same and pays again. */
export const game: GameDef = {
  ...standard,
  ...files,
  orientations: ['landscape', 'portrait'],
  lying: ['bs_theme_png', 'fs_theme_png', 'trans_theme_png'],
  layers: {
    base: [...common('base'), { make: (game) => new Birds(game), depth: 2 }],
    free: [
      ...common('free'),
      { make: (game) => new PatternBook(game), depth: 2 },
      { make: (game) => new ChangeLights(game), depth: 3.5 },
    ],
  },
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  cap: 70,
  flow,
  announceIf: { '5LINE_SHOW': guards.fiveReels, BIGWIN_WAIT: guards.hasWin },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 2, '5LINE_SHOW': 1, BIGWIN_WAIT: DEF_BIG_WIN_WAIT_TIME },
  press: {
    ...REFERENCE_PRESS,
    ...noStopWhile(isChanceScatter),
    F_SHOW_RETIGGER: 'none',
  },
  lossRests: true,
  wayIn: 'covered',
  blink: { base: 0.5, free: 0.4 },
  // A free spin may show wins twice.
  turnsFor: 3,
  frame: { clip: 'LineRect' },
  words: { ...WAY_WORDS, color: 0xffffff },
  clearsWins: 'all',
  movesOn: ['F_CHANGESYB_MENUSHOW'],
  introIn: ['SHOWWIN', 'F_CHANGESYB_SHOWWIN'],
  bigWin: (game) => new BigWinAnimation(game),
  change: { clip: (symbol) => ['ChangeP', `ChangeP${symbol - 1}`], goes: 'shrinks', swap: 0.8, end: 44 / 30 },
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: [],
    SHOWWIN: [...shown, SOFTLY],
    'base counted': [EFFECTS, RINGS],
    'free counted': [EFFECTS, RINGS],
    F_CHANGESYB_PRESHOWWIN: [],
    F_CHANGESYB_SHOWWIN: shown,
  },
  stage: {
    base: scene('bs', [
      { on: 'F_TRANSLATE', do: 'show', time },
      { on: 'F_WAIT_START', do: 'hide' },
      { on: 'SHOWWIN', when: cameFrom('F_CHEKRESULT'), do: 'show' },
      { on: 'SHOWWIN', when: cameFrom('F_CHEKRESULT'), do: 'hide', time },
    ]),
    free: scene('fs', [
      { on: ['F_TRANSLATE', 'F_CHEKRESULT'], do: 'show', time },
      { on: 'F_SPIN', when: cameFrom('F_WAIT_START'), do: 'hide', time },
    ]),
  },
  pages,
  climb: [DEF_DOOR_SHOW_TIME, 0.2],
  steps: { covers: waitingCells },
}
