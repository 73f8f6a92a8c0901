import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import { hasFreeWin, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import { FREE_MUSIC_AT_ONCE, REFERENCE_CUES } from '../slotgame/game_sounds'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'
import { climbToTheEnd, FREE_LAYERS, standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'
import { covers, DANCERS, framesFor, lengthOf, WildShow } from './wild_show'

/** The two dancers, as the game server knows them. */
const COUPLE = 2

const symbols: SymbolInfo[] = [
  { animation: 'Wild5', role: 'wild' },
  { animation: 'Bonus', role: 'scatter', order: 1 },
  { animation: 'P1' },
  { animation: 'P2' },
  { animation: 'P3' },
  { animation: 'P4' },
  { animation: 'P5' },
  // The cards, and the parts of the dancers
  ...Array.from({ length: 11 }, () => ({})),
].map((symbol, id) => ({ pic: `symbol_${String(id).padStart(2, '0')}`, ...symbol }))

const REELS = [640, 340] as const
/** The panel's large button reaches into the reels' window. */
const NEWS = [640, 368] as const
const FONT: FontDef = { picture: 'fs_check_number_png', cell: [57, 244], cells: DIGITS }

const frame: readonly StageNode[] = [
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo_png', at: [640, 640], z: 2 },
]
const ways: StageNode = { picture: 'gametype_png', at: [1034, 643], z: 1, scale: 0.74 }

// News of the free game is read on a curtain that falls over the reels.

const curtain: StageNode = { name: 'curtain', picture: 'curtain', at: [640, 568], anchor: [0.5, 1] }
const rolledUp: StageNode = { ...curtain, scale: [1, 0] }
const falls: Step = { at: 0, node: 'curtain', do: 'scale', to: [1, 1], time: 0.6, ease: 'bounceOut' }
const appears = (node: string, at: number): Step => ({ at, node, do: 'fade', to: 255, time: 0.3 })
const goes = (node: string): Step => ({ at: 0, node, do: 'fade', to: 0, time: 0.15 })

const invitation: readonly StageNode[] = [
  { name: 'words', picture: 'trigger_info', at: NEWS },
  { name: 'spins', number: { font: FONT, value: ({ math }) => math.freeSpins.total }, at: [NEWS[0], NEWS[1] + 4] },
]

/** Behind it the parlour becomes the land of sweets. */
const change: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'sweets', picture: 'fs_theme_png', opacity: 0 },
    rolledUp,
    ...frame,
    ...invitation.map((node) => ({ ...node, opacity: 0 })),
  ],
  steps: [
    falls,
    { at: 0.5, node: 'sweets', do: 'fade', to: 255, time: 0.8 },
    appears('words', 0.6),
    appears('spins', 0.8),
  ],
}

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [
    curtain,
    ...frame,
    ...invitation,
    { name: 'start', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [640, 176], opacity: 0 },
  ],
  steps: [
    appears('start', 0),
    { at: 0.6, node: 'start', do: 'scale', to: 1.06, time: 0.5, ease: 'sineInOut', again: 0.5 },
    { at: 1.1, node: 'start', do: 'scale', to: 1, time: 0.5, ease: 'sineInOut', again: 0.5 },
  ],
  leave: [
    ...['words', 'spins', 'start'].map(goes),
    { at: 0.09, node: 'curtain', do: 'scale', to: [1, 0], time: 0.3, ease: 'sineIn' },
  ],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: 'SHOWWIN',
  nodes: [
    rolledUp,
    ...frame,
    { name: 'words', picture: 'check_words', at: [NEWS[0], NEWS[1] - 16], opacity: 0 },
    {
      name: 'sum',
      at: [NEWS[0], NEWS[1] - 40],
      opacity: 0,
      number: {
        font: FONT,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 760,
      },
    },
  ],
  steps: [falls, appears('words', 0.6), appears('sum', 0.9)],
}
const nothing: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: [rolledUp, ...frame, { name: 'words', picture: 'fs_bonunscomplete_png', at: NEWS, opacity: 0 }],
  steps: [falls, appears('words', 0.6)],
}

/** Five reels, 243 ways. Ballet shoes open the land of sweets, where dancers fill whole reels and wilds roll between them. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00073',
  layers: { ...standard.layers, free: [...FREE_LAYERS, { make: (game) => new WildShow(game), depth: 0.5 }] },
  symbols,
  tall: DANCERS.map(({ cells, first }) => ({
    of: [COUPLE, COUPLE, COUPLE],
    parts: [first, first + 1, first + 2],
    on: (module, reel) => module === 'FS' && reel === cells[0] / 3,
  })),
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 2, 4] }],
  cap: 10,
  res,
  clips: animation,
  later,
  help,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1.5 },
  keys: ALL_KEYS,
  sceneAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4, inWait: true },
  frame: 'line',
  soundCues: [...REFERENCE_CUES, ...FREE_MUSIC_AT_ONCE],
  stage: {
    base: [
      { picture: 'bs_theme_png', z: -3 },
      { particles: 'snow', at: [640, 735], z: -2 },
      { picture: 'bs_bg_1', at: REELS, z: -1 },
      ...frame,
      ways,
      { skeleton: 'company', play: 'dance', z: 3 },
    ],
    free: [
      { picture: 'fs_theme_png', z: -3 },
      { particles: 'sugar', z: -2 },
      { picture: 'fs_bg_1', at: REELS, z: -1 },
      ...frame,
      ways,
    ],
  },
  pages: [change, start, total, nothing],
  climb: climbToTheEnd,
  steps: { beforeFirstStop: lengthOf, covers, framesFor },
}
