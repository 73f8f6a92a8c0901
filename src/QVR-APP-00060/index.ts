import { DIGITS } from '../lib/number_cells'
import type { GameDef, LayerSlot, SymbolInfo } from '../slotgame/definition'
import {
  freePreShow,
  guards,
  isFull,
  lineWinOrTier,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  toWaitStart,
} from '../slotgame/flow'
import { REFERENCE_CUES } from '../slotgame/game_sounds'
import { LINES_25 } from '../slotgame/math/pay_lines'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { climbToTheEnd, standard } from '../slotlib/standard'
import { ExpandingIcons, framesFor, stillUnderCards } from './expanding_icons'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = [
  { pic: 'sym_0_png', animation: 'Wild', role: 'wild' },
  { pic: 'sym_1_png', animation: 'Bonus', role: 'scatter', order: 1 },
  { pic: 'sym_2_png', animation: 'P1' },
  { pic: 'sym_3_png', animation: 'P2' },
  { pic: 'sym_4_png', animation: 'P3' },
  { pic: 'sym_5_png', animation: 'P4' },
  { pic: 'sym_6_png', animation: 'P5' },
  { pic: 'sym_7_png' },
  { pic: 'sym_8_png' },
  { pic: 'sym_9_png' },
  { pic: 'sym_10_png' },
  { pic: 'sym_11_png' },
]

const scene = (background: string): readonly StageNode[] => [
  { picture: 'reel_bg', at: [640, 340], z: -1 },
  { skeleton: background },
  { picture: 'logo', at: [425, 591], anchor: [0, 0], z: 1 },
  { clip: 'candles_r', at: [840, 640], z: 9 },
  { clip: 'candles_r', at: [435, 640], scale: [-1, 1], z: 9 },
]

/** Over the reels, behind their frame. */
const cards: LayerSlot = { make: (game, group) => new ExpandingIcons(game, group), depth: 0.5 }

// Madame's table comes over a scene: first her cloth, then the crystal ball and its sparks, then what they tell.

const table: readonly StageNode[] = [
  { name: 'table', picture: 'trans_bg', opacity: 0 },
  { name: 'ball', clip: 'crystalball', at: [34, 0], anchor: [0, 0], z: 1, opacity: 0 },
  { name: 'sparks', clip: 'spark', at: [856, 193], anchor: [0, 0], z: 1, opacity: 0, glow: true },
]
const appears = (node: string, at: number, time: number): Step => ({ at, node, do: 'fade', to: 255, time })
const goes = (node: string, at: number, time: number): Step => ({ at, node, do: 'fade', to: 0, time })
const tableComes: readonly Step[] = [appears('table', 0, 0.3), appears('ball', 0.7, 0.1), appears('sparks', 0.7, 0.1)]

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [
    ...table,
    { name: 'words', picture: 'trigger_info', at: [640, 400], z: 9, opacity: 0 },
    {
      name: 'button',
      button: { up: 'transition_start_up', down: 'transition_start_down' },
      at: [640, 150],
      z: 9,
      opacity: 0,
    },
  ],
  steps: [...tableComes, appears('words', 0.7, 0.2), appears('button', 0.7, 0.2)],
  leave: [
    goes('button', 0, 0.1),
    goes('words', 0.09, 0.3),
    ...['table', 'ball', 'sparks'].map((node) => goes(node, 0.09, 0.3)),
  ],
}

const told = (picture: string): Pick<PageDef, 'nodes' | 'steps'> => ({
  nodes: [...table, { name: 'words', picture, z: 2, opacity: 0 }],
  steps: [...tableComes, appears('words', 1, 0.5)],
})

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_SHOWWIN',
  ...told('retrigger_info'),
}
const retriggerMax: PageDef = { ...retrigger, when: isFull, ...told('retrigger_max') }

const words = told('check_words')
const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  closes: 'SHOWWIN',
  nodes: [
    ...words.nodes,
    {
      name: 'number',
      z: 3,
      opacity: 0,
      number: {
        font: { picture: 'check_win_number', cell: [52, 178], cells: DIGITS },
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 1024,
      },
    },
  ],
  steps: [...words.steps!, appears('number', 1, 0.5)],
}

/** Five reels, 25 lines. Crystal balls pay wherever they stand, and a reel full of one picture turns into its tarot card. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00060',
  layers: { base: [...standard.layers.base, cards], free: [...standard.layers.free, cards] },
  symbols,
  lines: LINES_25,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 999,
  res,
  clips: animation,
  later,
  help,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { PRE_SHOWWIN: lineWinOrTier, F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_PRE_SHOWWIN: 0.6 },
  sceneAt: 'F_WAIT_START',
  fastStop: () => 'all',
  blink: { base: 0.6915, free: 0.6915, inWait: false, atOnce: true },
  soundCues: [
    ...REFERENCE_CUES,
    { on: 'SPINSTOPING', do: [{ inTurn: ['sound_reeleffect1', 'sound_reeleffect2', 'sound_reeleffect3'] }] },
    { on: 'F_TRANSLATE', do: [{ music: 'sound_featurebackground' }] },
  ],
  stage: { base: scene('bs_bg_json'), free: scene('fs_bg_json') },
  mask: [...standard.mask, 'F_SHOW_RETIGGER'],
  pages: [start, retrigger, retriggerMax, total],
  climb: climbToTheEnd,
  steps: { deriveResult: stillUnderCards, framesFor },
}
