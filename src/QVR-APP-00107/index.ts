import { DIGITS } from '../lib/number_cells'
import type { GameDef, LayerSlot, SymbolInfo } from '../slotgame/definition'
import {
  type FlowRow,
  freeIntroState,
  freePreShow,
  guards,
  hasFreeWin,
  introState,
  isFull,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { pathGame } from '../slotlib/path_game'
import { type PathArt, PathReveal } from '../slotlib/path_reveal'
import { BASE_LAYERS, FREE_LAYERS } from '../slotlib/standard'
import { help } from './pay_table_config'
import { PumpkinCall } from './pumpkin_call'
import { animation, later, res } from './resource'
import { offerOf, RespinOffer } from './respin_offer'
import { rules } from './rules'
import { Sign } from './sign'

const [NIGHT, BLUE, RED, PUMPKIN, GOLDEN] = [0, 2, 3, 4, 5]

const symbols: SymbolInfo[] = [
  { pic: 'symbol_00' },
  { pic: 'symbol_01', animation: 'bonus', role: 'scatter', order: 60 },
  { pic: 'symbol_02', animation: 'blue_apple', order: 10, value: [0, -14] },
  { pic: 'symbol_03', animation: 'red_apple', order: 40, value: [0, -14] },
  { pic: 'symbol_04', animation: 'pumpkin', order: 55 },
  { pic: 'symbol_05', order: 50 },
  { pic: 'symbol_06' },
  { pic: 'symbol_07' },
  { pic: 'symbol_08' },
]
/** Other things stand in the dark on every reel. */
const IN_THE_DARK = [NIGHT, 6, 7, 8]

const GRID = { cols: 4, rows: 3, cell: [200, 152], gap: [6, 0], centre: [640, 340] } as const

const path: PathArt = {
  over: {
    start: { clip: 'ghost_start' },
    right: { clip: 'ghost_right' },
    down: { clip: 'ghost_down' },
    up: { clip: 'ghost_up' },
  },
  under: {
    start: { clip: 'swirl' },
    right: { clip: 'swirl' },
    down: { clip: 'swirl' },
    up: { clip: 'swirl' },
  },
  lead: 1,
  step: 1.1,
  rest: 1,
  sounds: { start: 'sound_cash', run: 'sound_Expending', runEvery: 1.1 },
  call: { symbol: PUMPKIN, after: 1.8 },
  opening: {
    look: GOLDEN,
    begin: 'golden_apple_start',
    loop: 'golden_apple',
    under: { clip: 'golden_apple_bg' },
    value: [0, -14],
    valueAt: 0.8,
    sound: 'sound_Gold_Diamon',
    soundAt: 0.3,
  },
}

const more: readonly LayerSlot[] = [
  { make: (game, group) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
  { make: (game, group) => new PathReveal(game, group, path, 'over'), depth: 5 },
  { make: (game, group) => new PumpkinCall(game, group, PUMPKIN), depth: 6 },
  { make: (game, group) => new Sign(game, group), depth: 7 },
]

const scene = (name: 'bs' | 'fs', reels: string): readonly StageNode[] => [
  { picture: `${name}_bg`, z: -3 },
  { skeleton: `${name}_life`, play: 'life', z: -2 },
  { picture: reels, at: GRID.centre, z: -1 },
  { picture: 'reel_frame', at: GRID.centre },
]

// The light of a lantern closes in behind all that is told in the free game.

const lantern: StageNode = { name: 'lantern', picture: 'lantern', at: [640, 360], opacity: 0, scale: 1.5 }
const rise: readonly Step[] = [
  { at: 0, node: '', do: 'sound', to: 'sound_trans' },
  { at: 0, node: 'lantern', do: 'fade', to: 255, time: 0.4 },
  { at: 0, node: 'lantern', do: 'scale', to: 1, time: 1, ease: 'cubicOut' },
]
const words = (picture: string, more: StageNode = {}): StageNode => ({
  name: picture,
  picture,
  at: [640, 375],
  opacity: 0,
  ...more,
})
const told = (picture: string): Step => ({ at: 1, node: picture, do: 'fade', to: 255, time: 0.5 })
/** How many free spins were won, in the node of this name. */
const award = (inside: string, y: number): StageNode => ({
  name: 'award',
  in: inside,
  at: [430, y],
  picture: ({ math }) => `spins_${math.freeSpins.award}`,
})

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_WAIT_START_2',
  ends: { state: 'F_WAIT_START', press: 2 },
  nodes: [
    lantern,
    words('trigger_info'),
    award('trigger_info', 337),
    { name: 'start', in: 'trigger_info', button: { up: 'start_up', down: 'start_down' }, at: [430, 39] },
  ],
  steps: [...rise, told('trigger_info')],
  leave: [
    { at: 0, node: 'start', do: 'fade', to: 0, time: 0.2 },
    { at: 0.15, node: 'trigger_info', do: 'fade', to: 0, time: 0.2 },
    { at: 0.15, node: 'lantern', do: 'fade', to: 0, time: 0.2 },
  ],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: ['F_PRE_SHOWWIN', 'F_SHOWWIN'],
  nodes: [lantern, words('retrigger_info'), award('retrigger_info', 192)],
  steps: [...rise, told('retrigger_info')],
}
const retriggerMax: PageDef = {
  ...retrigger,
  when: isFull,
  nodes: [lantern, words('retrigger_max')],
  steps: [...rise, told('retrigger_max')],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: ['PRE_SHOWWIN', 'SHOW_NEWBIGWIN', 'SHOWWIN'],
  nodes: [
    lantern,
    words('check_words'),
    {
      in: 'check_words',
      at: [430, 185],
      number: {
        font: { picture: 'check_number', cell: [57, 238], cells: DIGITS },
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 820,
      },
    },
  ],
  steps: [...rise.slice(1), told('check_words')],
}
const nothingWon: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: [lantern, words('not_win_end')],
  steps: [...rise.slice(1), told('not_win_end')],
}

/** The start page closes before the first free spin turns. */
const closeStart: readonly FlowRow[] = [
  { from: 'F_WAIT_START', to: 'F_WAIT_START_2' },
  { from: 'F_WAIT_START_2', to: 'F_SPIN' },
]

/** Apples with values on four reels. A ghost floats from the middle of the first reel to all that touch. */
export const game: GameDef = {
  ...pathGame(rules, { looks: [GOLDEN, RED, BLUE], digit: [23, 66], fit: 134 }),
  id: 'QVR-APP-00107',
  grid: { landscape: GRID, portrait: GRID },
  layers: {
    base: [...BASE_LAYERS, ...more, { make: (game) => new RespinOffer(game), depth: 8 }],
    free: [...FREE_LAYERS, ...more],
  },
  symbols,
  look: (id, reel) => (id === NIGHT ? IN_THE_DARK[reel]! : id),
  wayColors: [0xffa62b],
  res,
  clips: animation,
  later,
  help,
  flow: [
    ...closeStart,
    ...toWaitStart,
    ...freePreShow,
    ...preShowAfterRetrigger,
    ...introState,
    ...freeIntroState,
    ...REFERENCE_FLOW,
  ],
  ends: { ...REFERENCE_ENDS, F_SHOWWIN: { by: ['count'] } },
  announceIf: { PRE_SHOWWIN: guards.lineWin, F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.3, F_WAIT_START_2: 0.4, F_SHOW_RETIGGER: 5 },
  press: {
    ...REFERENCE_PRESS,
    F_SHOW_RETIGGER: 'none',
    IDLE: (game, seconds) => (offerOf(game)?.keeps(seconds) ? 'none' : 'spin'),
  },
  resumeAt: 'F_WAIT_START',
  passes: { normal: 9, slow: 18, alone: 12 },
  fastStop: ({ math, controller }) => (math.turning ? 'none' : controller.group === 'free' ? 'chain' : 'all'),
  slowSound: (reel, { math }) =>
    math.turning ? `sound_Reslowmotion_${math.turning[0] === reel ? 1 : 2}` : 'sound_slowmotion',
  introIn: ['SHOW_NEWBIGWIN', 'F_SHOW_NEWBIGWIN'],
  stage: { base: scene('bs', 'reel_bg'), free: scene('fs', 'fs_reel_bg') },
  pages: [start, retrigger, retriggerMax, total, nothingWon],
  steps: {
    spinExtras: (game) => {
      const { number = 0, reels } = offerOf(game)?.spin ?? {}
      return { commands: [new Uint8Array([8, 3, 16, number])], reels }
    },
    /** Four for each of two sets, then two for each respin. */
    stripsFor: (strips, reel, { stripIndex = 0, respinReels = [] }) => {
      const respin = respinReels[reel] ?? 0
      if (respin !== 1 && respin !== 2) return strips[4 * stripIndex + reel]
      return strips[6 + 2 * respin + (respinReels.indexOf(respin) === reel ? 0 : 1)]
    },
  },
}
