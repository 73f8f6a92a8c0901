import type { GameDef } from '../slotgame/definition'
import { REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import { MOST_KEYS, SILENT_MINUS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { EFFECTS, LONG, RINGS } from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { climbToTheEnd, FREE_LAYERS, standard } from '../slotlib/standard'
import { files } from './resource'
import { CURTAIN_FALLS, covers, DANCERS, framesFor, lengthOf, WildShow } from './wild_show'

/** The two dancers, as the game server knows them. */
const COUPLE = 2

const REELS = [640, 340] as const
/** The panel's large button reaches into the reels' window. */
const NEWS = [640, 368] as const
const font = files.font('fs_check_number_png')

const frame: readonly StageNode[] = [
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo_png', at: [640, 640], z: 2 },
  { picture: 'gametype_png', at: [1034, 643], z: 1, scale: 0.74 },
]

// News of the free game is read on a curtain that falls over the reels.

const curtain: StageNode = { name: 'curtain', picture: 'curtain', at: [640, 568], anchor: [0.5, 1], z: -1 }
const falls: Step = { at: 0, node: 'curtain', do: 'scale', to: [1, 1], time: CURTAIN_FALLS, ease: 'bounceOut' }
const rises = (at: number): Step => ({ at, node: 'curtain', do: 'scale', to: [1, 0], time: 0.3, ease: 'sineIn' })

const invitation: readonly StageNode[] = [
  { name: 'words', picture: 'trigger_info', at: NEWS },
  count(({ math }) => math.freeSpins.total, font, { name: 'spins', at: [NEWS[0], NEWS[1] + 4] }),
]

/** Behind it the parlour becomes the land of sweets. */
const change: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'sweets', picture: 'fs_theme_png', z: -2, opacity: 0 },
    { ...curtain, scale: [1, 0] },
    ...frame,
    ...invitation.map((node) => ({ ...node, opacity: 0 })),
  ],
  steps: [falls, appears('sweets', 0.5, 0.8), appears('words', 0.6, 0.3), appears('spins', 0.8, 0.3)],
}

const pages = freePages({
  ground: frame,
  start: {
    nodes: [
      curtain,
      ...invitation,
      { name: 'start', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [640, 176], opacity: 0 },
    ],
    steps: [
      appears('start', 0, 0.3),
      { at: 0.6, node: 'start', do: 'scale', to: 1.06, time: 0.5, ease: 'sineInOut', again: 0.5 },
      { at: 1.1, node: 'start', do: 'scale', to: 1, time: 0.5, ease: 'sineInOut', again: 0.5 },
    ],
    // A press while it still appears would leave it standing over the reels.
    ends: { state: 'F_WAIT_START', press: 0.3 },
    leave: [fades(['words', 'spins', 'start'], 0, 0.15), rises(0.09)],
  },
  // The curtain falls once more.
  total: {
    nodes: [
      { ...curtain, scale: [1, 0] },
      { name: 'words', picture: 'check_words', at: [NEWS[0], NEWS[1] - 16], opacity: 0 },
      count(freeWin, font, { name: 'sum', at: [NEWS[0], NEWS[1] - 40], opacity: 0, fit: 760 }),
    ],
    steps: [falls, appears('words', 0.6, 0.3), appears('sum', 0.9, 0.3)],
  },
})

/** The parlour is back before the curtain rises. */
const home: PageDef = {
  group: 'base',
  opens: 'return',
  closes: ['PRE_SHOWWIN', 'SHOWWIN'],
  nodes: [{ name: 'sweets', picture: 'fs_theme_png', z: -2 }, curtain, ...frame],
  leave: [fades('sweets', 0, 0.3), rises(0.3)],
}

/** Five reels, 243 ways. Ballet shoes open the land of sweets, where dancers fill whole reels and wilds roll between them. */
export const game: GameDef = {
  ...standard,
  ...files,
  layers: { ...standard.layers, free: [...FREE_LAYERS, { make: (game) => new WildShow(game), depth: 0.5 }] },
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
  keys: { ...MOST_KEYS, ...SILENT_MINUS },
  sceneAt: 'F_WAIT_START',
  dissolve: 0,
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
  pages: [change, ...pages, home],
  climb: climbToTheEnd,
  steps: { beforeFirstStop: lengthOf, covers, framesFor },
}
