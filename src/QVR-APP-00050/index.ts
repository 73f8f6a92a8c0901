import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import {
  freePreShow,
  guards,
  isFull,
  lineWinOrTier,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { REFERENCE_CUES } from '../slotgame/game_sounds'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { GRID_5X4, standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, MOVING, res } from './resource'

const symbols: SymbolInfo[] = Array.from({ length: 13 }, (_, id) => ({ pic: `sym_${id}_png`, animation: MOVING[id] }))
symbols[0]!.role = 'wild'
symbols[1]!.role = 'scatter'

const scene = (background: string, reels: string): readonly StageNode[] => [
  { picture: reels, at: GRID_5X4.landscape.centre, z: -1 },
  { skeleton: background },
]

/** A caption by its lower-left corner. */
const caption = (picture: string, more: StageNode = {}): StageNode => ({
  name: 'caption',
  picture,
  at: [189, 233],
  anchor: [0, 0],
  z: 1,
  ...more,
})
const number = (x: number, value: (game: Game) => number, fit?: number): StageNode => ({
  name: 'number',
  at: [x, 399],
  z: 2,
  number: { font: { picture: 'win_number', cell: [49, 166], cells: DIGITS }, value, fit },
})
const award = ({ math }: Game) => math.freeSpins.award

// The doors of the temple close over a scene, and open on the next.

const doors: readonly StageNode[] = [
  { name: 'doors', skeleton: 'tile_json' },
  { name: 'river', clip: 'riverloop', at: [632, 99] },
  { name: 'firework', picture: 'firework_01', at: [587, 543], glow: true },
]
const close: readonly Step[] = [
  { at: 0, node: 'doors', do: 'clip', to: 'start' },
  { at: 0.5, node: 'firework', do: 'clip', to: 'firework' },
  { at: 1, node: 'doors', do: 'clip', to: 'loop', loop: true },
]
const open: readonly Step[] = [
  { at: 0, node: 'doors', do: 'clip', to: 'open' },
  ...['caption', 'number', 'river', 'firework'].map((node) => ({ at: 0, node, do: 'fade', to: 0, time: 0.2 }) as const),
  { at: 0.7, node: 'doors', do: 'hide' },
]

const appears = { at: 0, do: 'fade', to: 255, time: 1, ease: 'expoIn' } as const

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [
    ...doors,
    caption('Transition_01', { opacity: 0 }),
    { ...number(640, award), opacity: 0 },
    {
      name: 'button',
      button: { up: 'transition_start_up', down: 'transition_start_down', sound: 'sound_FeatureStartButton' },
      at: [520, 139],
      anchor: [0, 0],
      z: 1,
      opacity: 0,
    },
  ],
  steps: [...close, { ...appears, node: 'caption' }, { ...appears, node: 'number' }, { ...appears, node: 'button' }],
  leave: [{ at: 0, node: 'button', do: 'fade', to: 0, time: 0.1 }, ...open],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_SHOWWIN',
  nodes: [...doors, caption('Transition_04'), number(881, award)],
  steps: close,
  leave: open,
}
const retriggerMax: PageDef = { ...retrigger, when: isFull, nodes: [...doors, caption('Transition_05')] }

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  closes: ['PRE_SHOWWIN', 'SHOWWIN'],
  nodes: [...doors, caption('Transition_02'), number(640, ({ math }) => math.cents(math.freeSpins.credit), 1024)],
  steps: close,
}

/** The doors open on the base game when the free games are over: the trigger has its turn as a win only then. */
const homecoming: PageDef = {
  group: 'base',
  opens: 'PRE_SHOWWIN',
  when: ({ math }) => math.triggerPay() > 0,
  closes: 'ENDGAME',
  nodes: [{ name: 'doors', skeleton: 'tile_json' }],
  steps: open.filter(({ node }) => node === 'doors'),
}

/** Five reels of four cells, 50 lines. Three temple doors open on the river by night, where wilds drift in by the boatload. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00050',
  grid: GRID_5X4,
  symbols,
  lines: LINES_50,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 999,
  res,
  clips: animation,
  later,
  soundStyle: 'chinese-4lv',
  help,
  keys: ALL_KEYS,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { PRE_SHOWWIN: lineWinOrTier, F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_PRE_SHOWWIN: 0.6 },
  sceneAt: 'F_TRANSLATE',
  blink: { ...standard.blink, atOnce: true },
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_126' },
  soundCues: [
    ...REFERENCE_CUES,
    { on: 'SPINSTOPING', do: [{ inTurn: ['sound_reeleffect1', 'sound_reeleffect2', 'sound_reeleffect3'] }] },
    { on: 'F_TRANSLATE', do: [{ play: 'sound_door' }] },
    { on: 'F_WAIT_START', do: [{ music: 'sound_featurebackground' }] },
  ],
  stage: { base: scene('bs_bg_json', 'reel_bg'), free: scene('fs_bg_json', 'reel_fs') },
  pages: [start, retrigger, retriggerMax, total, homecoming, { ...homecoming, opens: 'SHOWWIN', when: isQuietReturn }],
  climb: 0.2,
}

/** A return without a win large enough to be announced. */
function isQuietReturn(game: Game): boolean {
  return game.math.triggerPay() > 0 && !lineWinOrTier(game)
}
