import type { GameDef } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { MOST_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { EFFECTS, FREE_MUSIC, LONG, MUSIC, REEL_EFFECTS, TOTAL } from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X4, standard } from '../slotlib/standard'
import { files } from './resource'

const scene = (name: 'bs' | 'fs', reels: string): readonly StageNode[] => [
  { picture: `${name}_bg`, z: -2 },
  { picture: reels, at: GRID_5X4.landscape.centre, z: -1 },
  { skeleton: `${name}_temple` },
]

const words = (name: string, more: StageNode = {}): StageNode => ({
  name: 'words',
  picture: name,
  at: [189, 233],
  anchor: [0, 0],
  z: 1,
  ...more,
})
const number = (x: number, value: (game: Game) => number, more: Parameters<typeof count>[2] = {}) =>
  count(value, files.font('win_number'), { name: 'number', at: [x, 399], z: 2, ...more })

const open: readonly Step[] = [
  { at: 0.09, node: ['doors', 'tile'], do: 'clip', to: 'open' },
  fades(['words', 'number', 'river', 'firework'], 0.09, 0.3),
  { at: 0.59, node: 'doors', do: 'hide' },
]

const DOORS: StageNode = { name: 'doors', skeleton: 'doors', of: 'screen' }
const RIVER: StageNode = { name: 'river', clip: 'riverloop', at: [632, 99], of: 'screen' }
/** What is written hangs on a board before the doors. */
const TILE: StageNode = { name: 'tile', skeleton: 'tile_json' }
const hidden = { opacity: 0 }
/** News stands on the board from the first moment. */
const told: readonly Step[] = [appears(['words', 'number'], 0, 0.25)]

/** The doors of the temple close over a scene, and open on the next. */
const temple = {
  nodes: [
    DOORS,
    { ...RIVER, ...hidden },
    { ...TILE, ...hidden },
    { name: 'firework', picture: 'firework_01', at: [587, 543], glow: true },
  ],
  steps: [
    { at: 0, node: ['doors', 'tile'], do: 'clip', to: 'start' },
    appears(['river', 'tile'], 0, 0.25),
    { at: 0.5, node: 'firework', do: 'clip', to: 'firework' },
    { at: 1, node: 'tile', do: 'clip', to: 'loop', loop: true },
  ],
} satisfies Pick<PageDef, 'nodes' | 'steps'>
/** They close over the base game while they do so in the free game, which takes its place behind them. */
const farewell: PageDef = { group: 'base', opens: 'F_TRANSLATE', closes: 'F_SPIN', ...temple }

const news = freePages({
  ground: temple.nodes,
  steps: temple.steps,
  start: {
    nodes: [
      words('Transition_01', hidden),
      number(640, spinsWon, hidden),
      {
        name: 'button',
        button: { up: 'transition_start_up', down: 'transition_start_down', sound: 'sound_FeatureStartButton' },
        at: [520, 139],
        anchor: [0, 0],
        z: 1,
        opacity: 0,
      },
    ],
    steps: [{ at: 0, node: ['words', 'number', 'button'], do: 'fade', to: 255, time: 1, ease: 'expoIn' }],
    leave: [{ at: 0, node: 'button', do: 'fade', to: 0, time: 0.1 }, ...open],
  },
  more: { nodes: [words('Transition_04', hidden), number(881, spinsWon, hidden)], steps: told },
  full: { nodes: [words('Transition_05', hidden)], steps: told },
  total: {
    nodes: [words('Transition_02', hidden), number(640, freeWin, { fit: 1024, ...hidden })],
    steps: told,
    closes: ['PRE_SHOWWIN', 'SHOWWIN'],
    // The board goes with its words.
    headline: ['tile', 'words', 'number'],
  },
})

/** The doors open on the base game when the free games are over: the trigger has its turn as a win only then. */
const homecoming: PageDef = {
  group: 'base',
  opens: 'return',
  closes: ['PRE_SHOWWIN', 'SHOWWIN'],
  nodes: [DOORS, RIVER],
  leave: open,
}

/** Five reels of four cells, 50 lines. Three temple doors open on the river by night, where wilds drift in by the boatload. */
export const game: GameDef = {
  ...standard,
  ...files,
  grid: GRID_5X4,
  lines: LINES_50,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 999,
  soundStyle: 'chinese-4lv',
  keys: MOST_KEYS,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_PRE_SHOWWIN: 0.6 },
  wayIn: 'doors',
  dissolve: 0,
  fastStop: (group) => (group === 'free' ? 'chain' : 'early'),
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_126' },
  movesOn: ['F_CHEKRESULT'],
  sounds: {
    ...standard.sounds,
    SPINSTOPING: [REEL_EFFECTS],
    F_TRANSLATE: [EFFECTS, LONG, { play: 'sound_door' }],
    F_WAIT_START: [FREE_MUSIC],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL],
  },
  stage: { base: scene('bs', 'reel_bg'), free: scene('fs', 'reel_fs') },
  pages: [farewell, ...news, homecoming],
  climb: 0.2,
}
