import type { GameDef } from '../slotgame/definition'
import { changeWins, freePreShow, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import { OPTION_MODE } from '../slotgame/protocol/game_pb'
import { CHANGES, COUNTS_SCATTERS, EFFECTS, RINGS } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { gridPick } from '../slotlib/grid_pick'
import { GRID_5X4, standard } from '../slotlib/standard'
import { files } from './resource'

/** The star that the player pins to the reels. */
const pinned = { ...files.symbols[0]!, back: 'sym_0_2_png' }

/** Reels 2 to 4, the upper three rows: row by row. */
const CELLS = Array.from({ length: 9 }, (_, item) => ((item % 3) + 1) * 4 + Math.floor(item / 3))

const REELS = GRID_5X4.landscape.centre

const scene = (background: string, reels: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  { clip: 'reels_xmas_light', at: REELS, glow: true, z: 1 },
  { picture: 'logo', at: [640, 662], z: 2 },
]

/** The middle of the board on which everything is written. */
const BOARD = [640, 418] as const
const darkness: StageNode = { name: 'dark', of: 'screen', picture: 'trans_dark', scale: 80, opacity: 0 }
const darkens = { at: 0, node: 'dark', do: 'fade', to: 200, time: 0.5 } as const

const dusk: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [darkness],
  steps: [darkens],
}

const reward = freePages({
  ground: [darkness, { name: 'board', picture: 'trans_box_png', at: BOARD, opacity: 0 }],
  steps: [darkens, fades('picked', 0, 0.25), appears('board', 1)],
  total: [
    { in: 'board', picture: 'check_words' },
    count(freeWin, files.font('check_win_number'), { in: 'board', at: [560, 186], fit: 1024 }),
  ],
  nothing: [{ in: 'board', picture: 'fs_bonunscomplete_png' }],
})

const picking = gridPick({
  start: [
    { name: 'board', picture: 'trans_box_png', at: BOARD },
    { in: 'board', picture: 'trigger_info' },
    // Its touch is silent.
    { in: 'board', button: { up: 'ts_button_up', down: 'ts_button_down', sound: '' }, at: [560, 82] },
  ],
  title: [{ picture: 'choose_png', at: [640, 660] }],
  option: 'symbol_00',
  frame: 'sym_0_1_png',
  symbol: files.symbols.length,
  sound: 'sound_FsBtnClick',
})

/** Five reels of four rows, 1024 ways. Three bandits are wanted: the player pins a star to the reels, and it stays. */
export const game: GameDef = {
  ...standard,
  ...files,
  ...picking,
  grid: GRID_5X4,
  symbols: [...files.symbols, pinned],
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0, reels: [1, 2, 3] }],
  flow: [...toWaitStart, ...freePreShow, ...changeWins, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: () => false },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.6, F_SHOW_RETIGGER: 0 },
  fastStop: () => 'early',
  wayIn: 'announced',
  picks: { F_WAIT_START: { mode: OPTION_MODE.eGetLockPattern, items: CELLS.length, cells: CELLS } },
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_126' },
  clearsWins: 'all',
  climb: Infinity,
  change: { clip: 'BEF_CHANGESYB', sparesWilds: true, swap: 0.495, end: 1.5 },
  sounds: {
    ...standard.sounds,
    ...CHANGES,
    F_SHOWSCATTERWIN: COUNTS_SCATTERS,
    'free counted': [EFFECTS, RINGS],
  },
  stage: { base: scene('bs_theme_png', 'bs_reel_bg_png'), free: scene('fs_theme_png', 'fs_reel_bg_png') },
  pages: [dusk, ...reward],
  steps: {
    // The reward finds the reels without the star.
    covers: (result, game) => (game.controller.state === 'F_CHEKRESULT' ? [] : picking.steps.covers!(result, game)),
  },
}
