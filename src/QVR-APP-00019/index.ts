import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import { changeWins, guards, REFERENCE_FLOW, REFERENCE_HOLD } from '../slotgame/flow'
import { REFERENCE_CUES } from '../slotgame/game_sounds'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = [
  { pic: 'symbol_00', animation: 'Wild', role: 'wild' },
  { pic: 'symbol_01', animation: 'Bonus', role: 'scatter', order: 1 },
  { pic: 'symbol_02', animation: 'P1' },
  { pic: 'symbol_03', animation: 'P2' },
  { pic: 'symbol_04', animation: 'P3' },
  { pic: 'symbol_05', animation: 'P4' },
  { pic: 'symbol_06', animation: 'P5' },
  { pic: 'symbol_07' },
  { pic: 'symbol_08' },
  { pic: 'symbol_09' },
  { pic: 'symbol_10' },
  { pic: 'symbol_11' },
]

/** The middle of the reels. */
const REELS = [640, 340] as const
const LOGO = [635, 652] as const

const scene = (background: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: 'reel_bg', at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'game', at: [161, 337], z: 1 },
  { picture: 'logo', at: LOGO, z: 2 },
  { clip: 'Logo', pause: 5, at: LOGO, z: 2 },
]

const appears = { at: 1.5, do: 'fade', to: 255, time: 0.5 } as const

/** The doors of the tomb close over the reels, and a scroll on them tells what was won. */
const doors: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  ends: { state: 'F_PRE_WAIT_START', press: 0 },
  nodes: [
    { name: 'left', clip: 'Trans', at: [640.5, 340], anchor: [1, 0.5] },
    { name: 'right', clip: 'Trans', at: [639.5, 340], anchor: [1, 0.5], scale: [-1, 1] },
    { name: 'scroll', picture: 'trans_bg', at: REELS, opacity: 0 },
    { in: 'scroll', picture: 'trigger_info' },
    { in: 'scroll', button: { up: 'transition_start_up', down: 'transition_start_down' }, at: [438, 53] },
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_door' },
    { at: 0, node: 'left', do: 'clip', to: 'Trans' },
    { at: 0, node: 'right', do: 'clip', to: 'Trans' },
    { node: 'scroll', ...appears },
  ],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  closes: 'F_SHOWWIN',
  nodes: [
    { picture: 'trans_bg', at: REELS },
    { picture: 'retrigger_info', at: REELS },
  ],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  closes: 'SHOWWIN',
  nodes: [
    { picture: 'trans_bg', at: REELS },
    { picture: 'check_words', at: REELS },
    {
      at: REELS,
      number: {
        font: { picture: 'check_number', cell: [31, 120], cells: DIGITS },
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 740,
      },
    },
  ],
}

const [opening, LOOP] = [1.1, 'outline_loop']
const burns = (node: string): readonly Step[] => [
  { at: 0, node, do: 'clip', to: 'outline_open' },
  { at: opening, node, do: 'clip', to: LOOP, loop: true },
]

/** Light runs around the reels when changed symbols win on all five. */
const outline: PageDef = {
  group: 'free',
  depth: 2,
  opens: 'F_CHANGESYB_PRESHOWWIN',
  when: guards.fiveReels,
  closes: 'F_SPIN',
  nodes: [
    { name: 'one', clip: 'outline_open', at: REELS, scale: 2 },
    { name: 'other', clip: 'outline_open', at: REELS, scale: -2 },
  ],
  steps: [...burns('one'), ...burns('other')],
}

/** Five reels, 243 ways. Three scarabs open a tomb whose treasures turn into one and pay again, from both sides. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00019',
  symbols,
  stills: { rise: true },
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  res,
  clips: animation,
  later,
  help,
  flow: [...changeWins, ...REFERENCE_FLOW],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 2 },
  keys: ALL_KEYS,
  betIn: ['IDLE'],
  sceneAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4, inWait: true },
  frame: 'line',
  change: { clip: 'Change', goes: 'hides', swap: 0.89, end: 1.5 },
  soundCues: [
    ...REFERENCE_CUES,
    { on: 'F_TRANSLATE', do: [{ music: 'sound_featurebackground' }] },
    { on: 'F_CHANGESYB_PRESHOWWIN', do: [{ stop: 'chains' }, { play: 'sound_changesyb' }] },
    { on: 'F_CHANGESYB_SHOWWIN', do: [{ roll: 'winRolling' }] },
  ],
  stage: { base: scene('bs_bg'), free: scene('fs_bg') },
  pages: [doors, retrigger, total, outline],
  climb: 0.2,
}
