import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import { changeWins, guards, isFull, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { FREE_MUSIC_AT_ONCE, REFERENCE_CUES } from '../slotgame/game_sounds'
import type { GridSettings } from '../slotgame/grid'
import { ALL_KEYS } from '../slotgame/keys'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'
import { GRID_5X4, standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { BEAM, LID, reelChange, SIGN } from './reel_change'
import { animation, later, res } from './resource'
import { route } from './route'

const SYMBOLS = 12
/** The lower cells of the free game have pictures of their own. */
const pictures = (name: string, scale: number): SymbolInfo[] =>
  Array.from({ length: SYMBOLS }, (_, id) => ({
    pic: `${name}_${String(id).padStart(2, '0')}`,
    ...(id === 0 && { role: 'wild', animation: 'Wild', scale }),
    ...(id === 1 && { role: 'scatter', animation: 'Bonus', scale, order: 1 }),
  }))

const HIGH: GridSettings = { ...GRID_5X4.landscape, centre: [640, 364] }
const ROW = HIGH.cell[1]
/** The lowest three of the four rows. */
const LOW: GridSettings = { ...HIGH, rows: 3, centre: [HIGH.centre[0], HIGH.centre[1] - ROW / 2] }
const grid = (landscape: GridSettings) => ({ ...standard.grid, landscape })
const hasHighReels = ({ math }: Game) => math.shown === 'FS2'
const hasLowReels = (game: Game) => !hasHighReels(game)

const logo = (at: readonly [number, number], scale: number): readonly StageNode[] => [
  { picture: 'logo', at, scale, z: 3 },
  { clip: 'LOGO', pause: 5, at, scale, z: 3 },
]

/** On the upper row while it is closed. */
const lid = (picture: string, at: readonly [number, number]): StageNode => ({
  picture,
  at,
  z: 1,
  rows: [
    { on: ['F_WAIT_START', 'F_SPIN'], when: hasLowReels, do: 'show' },
    { on: 'F_SPIN', when: hasHighReels, do: 'hide' },
    { on: 'F_CHANGEREEL_PLAYANM', do: 'hide' },
  ],
})

const base: readonly StageNode[] = [
  { picture: 'bs_bg', z: -2 },
  { picture: 'bs_reel_bg', at: [640, 340], z: -1 },
  { picture: 'bs_reel_frame', at: [640, 340] },
  { picture: 'ways_243', at: SIGN, z: 2 },
  ...logo([640, 657], 1),
]

const free: readonly StageNode[] = [
  { picture: 'fs_bg', z: -2 },
  { picture: 'fs_reel_bg', at: HIGH.centre, z: -1 },
  { picture: 'fs_reel_frame', at: HIGH.centre, z: 2 },
  lid('aircraft_background', LID),
  lid('rod', BEAM),
  lid('aircraft', LID),
  {
    picture: (game) =>
      hasHighReels(game) && game.controller.state !== 'F_CHANGEREEL_PLAYANM' ? 'ways_trans_46' : 'ways_trans_01',
    at: SIGN,
    z: 2,
  },
  ...logo([640, 676], 0.66),
]

// News of the free game stand on a cloud.

const digits: FontDef = { picture: 'trigger_num', cell: [50, 180], cells: DIGITS }
const award: StageNode = {
  name: 'number',
  at: [640, 409],
  number: { font: digits, value: ({ math }) => math.freeSpins.award },
}
const news = (words: string): readonly StageNode[] => [
  { name: 'tile', picture: 'tile' },
  { name: 'words', picture: words },
]
const won = [...news('triggerwords'), award]
const fades = (opacity: number, ...nodes: readonly string[]): Step[] =>
  nodes.map((node) => ({ at: 0, node, do: 'fade', to: opacity, time: 0.5 }))

/** Comes over the base game and says what was won. */
const trigger: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [...won, { name: 'start', picture: 'startbtn_00', at: [640, 152] } as const].map((node) => ({
    ...node,
    opacity: 0,
  })),
  steps: fades(255, 'tile', 'words', 'number', 'start'),
}

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [...won, { name: 'start', button: { up: 'startbtn_00', down: 'startbtn_01' }, at: [640, 152] }],
  leave: [{ at: 0, node: 'start', do: 'hide' }, ...fades(0, 'tile', 'words', 'number')],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_SHOWWIN',
  nodes: [...news('retriggerwords'), award],
}
const retriggerMax: PageDef = { ...retrigger, when: isFull, nodes: news('retrigger_max') }

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  closes: 'SHOWWIN',
  nodes: [
    ...news('checkwords'),
    {
      at: [640, 380],
      number: {
        font: digits,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 700,
      },
    },
  ],
}

/**
 * Five reels, 243 ways. Three planes take off for free games that pay from both sides, whose symbols change and pay
 * again, and whose reels get a fourth row after five of them.
 */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00102',
  modules: {
    BS: { speeds: { cruise: 2.8, lower: 2.8, last: 1.6, swing: 0.6 } },
    FS1: { grid: grid(LOW), speeds: { lower: 2.2 } },
    FS2: { grid: grid(HIGH), speeds: { lower: 2.2 } },
  },
  symbols: [...pictures('symbol', 1), ...pictures('symbol2', ROW / 152)],
  look: (id, _reel, group) => (group === 'free' ? SYMBOLS + id : id),
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  cap: 999,
  res,
  clips: animation,
  later,
  help,
  flow: [
    ...toWaitStart,
    ...changeWins,
    {
      from: 'F_WAIT',
      when: (game) => guards.spinsLeft(game) && guards.reelChange(game),
      to: 'F_CHANGEREEL_PLAYANM',
      exit: ({ math }) => math.showNext(),
    },
    { from: 'F_CHANGEREEL_PLAYANM', to: 'F_SPIN' },
    ...REFERENCE_FLOW,
  ],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.5, F_CHANGEREEL_PLAYANM: 8 },
  keys: ALL_KEYS,
  sceneAt: 'F_WAIT_START',
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.6915, free: 0.6915, inWait: false },
  change: { clip: 'BEF_CHANGESYB', under: 'AFT_CHANGESYB', goes: 'shrinks', swap: 1, end: 1.87 },
  soundCues: [
    ...REFERENCE_CUES,
    ...FREE_MUSIC_AT_ONCE,
    { on: 'F_CHANGESYB_PRESHOWWIN', do: [{ stop: 'chains' }, { play: 'sound_changesyb' }] },
    { on: 'F_CHANGESYB_SHOWWIN', do: [{ roll: 'winRolling' }] },
  ],
  stage: { base, free },
  pages: [...route, reelChange, trigger, start, retrigger, retriggerMax, total],
  climb: 0.2,
  steps: {
    framesFor: ({ cells }, { grid }) =>
      cells.map((cell) => ({
        cells: [cell],
        art: { skeleton: 'game_frame_json', clip: `blue_172_${grid.cellHeight}` },
      })),
  },
}
