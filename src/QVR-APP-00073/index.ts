import type { GameDef } from '../slotgame/definition'
import { REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import { betOrSpin, MOST_KEYS, quietMinus } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { EFFECTS, LONG, RINGS } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { climbToTheEnd, FREE_LAYERS, ON_REELS, slowInTurbo, standard } from '../slotlib/standard'
import { files } from './resource'
import { covers, DANCERS, framesFor, lengthOf, ownSymbols, WildShow } from './wild_show'

/** The two dancers, as the game server knows them. */
const COUPLE = 2

const REELS = [640, 340] as const
const NEWS = [640, 376] as const

const frame: readonly StageNode[] = [
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo_png', at: [640, 648], z: 2 },
  { picture: 'gametype_png', at: [173, 340], z: 1 },
]

// News of the free game is read in the land of sweets, which covers everything. The stage keeps its frame.

const land: readonly StageNode[] = [
  { name: 'sweets', picture: 'fs_theme_png', z: -2 },
  { name: 'stage', picture: 'fs_bg_1', at: REELS, z: -1 },
  { name: 'frame', picture: 'reel_frame', at: REELS },
]
const LAND = ['sweets', 'stage', 'frame']
const unseen = (node: StageNode): StageNode => ({ ...node, opacity: 0 })

const change: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: land.map(unseen),
  steps: [appears(LAND, 0, 0.4)],
}

const total = (...told: readonly StageNode[]) => ({
  nodes: [...land, ...told].map(unseen),
  steps: [appears(LAND, 0, 0.25), appears(['words', 'sum'], 1)],
})

const pages = freePages({
  start: {
    nodes: [
      ...land,
      unseen({ name: 'words', picture: 'trigger_info', at: NEWS }),
      unseen({ name: 'start', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [640, 157] }),
    ],
    steps: [appears(['words', 'start'], 0, 0.2)],
    leave: [fades(['words', 'start'], 0.09, 0.3), fades(LAND, 0.14, 0.25)],
  },
  total: total(
    { name: 'words', picture: 'check_words', at: NEWS },
    count(freeWin, files.font('fs_check_number_png'), { name: 'sum', at: [640, 344], fit: 840 }),
  ),
  nothing: total({ name: 'words', picture: 'fs_bonunscomplete_png', at: NEWS }),
})

/** Five reels, 243 ways. Ballet shoes open the land of sweets, where dancers fill whole reels and wilds roll between them. */
export const game: GameDef = {
  ...standard,
  ...files,
  layers: { ...standard.layers, free: [...FREE_LAYERS, { make: (game) => new WildShow(game), depth: ON_REELS }] },
  tall: DANCERS.map(({ cells, first }) => ({
    of: [COUPLE, COUPLE, COUPLE],
    parts: [first, first + 1, first + 2],
    on: (module, reel) => module === 'FS' && reel === cells[0] / 3,
  })),
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 2, 4], firstSound: 0 }],
  cap: 10,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1.5 },
  keys: { ...MOST_KEYS, ...betOrSpin('IDLE', 'SHOWJP') },
  quiet: quietMinus,
  wayIn: 'covered',
  fastStop: () => 'early',
  mask: [...standard.mask, 'F_SHOW_RETIGGER'],
  slowSound: slowInTurbo,
  blink: { base: 0.5, free: 0.4 },
  frame: 'line',
  words: { ...WAY_WORDS, F_TRIGGER: undefined },
  clearsWins: 'all',
  sounds: {
    ...standard.sounds,
    'scatters cut': [LONG],
    'free cut': [EFFECTS, RINGS],
  },
  stage: {
    base: [
      { picture: 'bs_theme_png', z: -3 },
      { of: 'screen', particles: 'snow', at: [640, 735], z: -2 },
      { picture: 'bs_bg_1', at: REELS, z: -1 },
      ...frame,
      { skeleton: 'company', play: 'dance', z: 3 },
    ],
    free: [
      { picture: 'fs_theme_png', z: -3 },
      { of: 'screen', particles: 'sugar', z: -2 },
      { picture: 'fs_bg_1', at: REELS, z: -1 },
      ...frame,
    ],
  },
  pages: [change, ...pages],
  climb: climbToTheEnd,
  steps: { deriveResult: ownSymbols, beforeFirstStop: lengthOf, covers, framesFor },
}
