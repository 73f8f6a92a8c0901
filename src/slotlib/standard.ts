import type { GameDef, LayerSlot } from '../slotgame/definition'
import { REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS } from '../slotgame/flow'
import type { GridSettings } from '../slotgame/grid'
import { SPIN_KEYS } from '../slotgame/keys'
import { REFERENCE_PHYSICS } from '../slotgame/reels/ctrlor_reel'
import { Ly_Reels } from '../slotgame/reels/ly_reels'
import { REFERENCE_SOUNDS } from '../slotgame/sounds'
import { FreeSpinCounter } from '../slotgame/stage/free_spin_counter'
import { Darkness, Ly_Theme } from '../slotgame/stage/ly_theme'
import { ChangeStep } from '../slotgame/wins/change_step'
import { Ly_Anm0 } from '../slotgame/wins/ly_anm0'
import { Ly_CreditWin } from '../slotgame/wins/ly_credit_win'
import { Big_Win_Anm_ } from './big_win_anm'

/** Behind frame and logo, from the back: what stands on the reels, the darkness over all of that, and what stays lit. */
export const ON_REELS = 0.5
const DARKNESS = 0.8
export const LIT = 0.9

/** The layers of every game, in the order in which they hear of events. */
const COMMON: readonly LayerSlot[] = [
  { make: (game, group) => new Ly_Theme(game, group, 'behind'), depth: -1, name: 'background' },
  { make: (game, group) => new Ly_Reels(game, group), depth: 0, name: 'reels' },
  { make: (game) => new Darkness(game), depth: DARKNESS },
  { make: (game, group) => new Ly_Theme(game, group, 'before'), depth: 1, name: 'frame' },
  { make: (game, group) => new Ly_CreditWin(game, group), depth: 40 },
  { make: (game, group) => new Ly_Anm0(game, group), depth: 3 },
]

export const BASE_LAYERS = COMMON
export const FREE_LAYERS: readonly LayerSlot[] = [
  ...COMMON,
  { make: (game) => new ChangeStep(game), depth: 4 },
  { make: (game) => new FreeSpinCounter(game), depth: 0 },
]

/** The same layers with reels of a game's own. */
export const withReels = (layers: readonly LayerSlot[], Reels: typeof Ly_Reels): readonly LayerSlot[] =>
  layers.map((slot) => (slot.name === 'reels' ? { ...slot, make: (game, group) => new Reels(game, group) } : slot))

/** Five reels of three cells, lying and upright. */
export const GRID_5X3: Record<'landscape' | 'portrait', GridSettings> = {
  landscape: { cols: 5, rows: 3, cell: [172, 152], gap: [4, 0], centre: [640, 340] },
  portrait: { cols: 5, rows: 3, cell: [132, 117], gap: [3, 0], centre: [360, 721] },
}

/** Five reels of four cells. */
export const GRID_5X4: Record<'landscape' | 'portrait', GridSettings> = {
  landscape: { cols: 5, rows: 4, cell: [172, 126], gap: [4, 0], centre: [640, 356] },
  portrait: { cols: 5, rows: 4, cell: [132, 97], gap: [3, 0], centre: [360, 721] },
}

/** The counter of free spins reaches the new total when the news of a retrigger ends. */
export const climbToTheEnd = (added: number): number => (REFERENCE_HOLD.F_SHOW_RETIGGER ?? 0) / added

/** Reels that turn faster have a slow stop of their own. */
export const slowInTurbo: GameDef['slowSound'] = (_, { speedUp }) =>
  speedUp._speed_up_mode ? 'sound_slowmotion2' : 'sound_slowmotion'

/** What most games have in common. A game starts from it and says what is different. */
export const standard = {
  grid: GRID_5X3,
  orientations: ['landscape'],
  modules: {},
  layers: { base: BASE_LAYERS, free: FREE_LAYERS },
  cap: 250,
  retrigger: 'adds',
  soundStyle: 'common-4lv',
  flow: REFERENCE_FLOW,
  ends: REFERENCE_ENDS,
  announceIf: {},
  hold: REFERENCE_HOLD,
  press: REFERENCE_PRESS,
  keys: SPIN_KEYS,
  wayIn: 'dissolves',
  dissolve: 0.4,
  picks: {},
  resumeAt: 'F_TRANSLATE',
  blink: { base: 0.5, free: 0.5 },
  turnsFor: 6,
  physics: REFERENCE_PHYSICS,
  fastStop: (group) => (group === 'free' ? 'chain' : 'all'),
  slowSound: () => 'sound_slowmotion',
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_152' },
  introIn: ['PRE_SHOWWIN'],
  bigWin: (game) => new Big_Win_Anm_(game),
  sounds: REFERENCE_SOUNDS,
  mask: ['F_TRIGGER', 'F_RETRIGGER'],
  pages: [],
  climb: 0.1,
  steps: {},
} satisfies Partial<GameDef>
