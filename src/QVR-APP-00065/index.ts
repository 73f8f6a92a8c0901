import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import {
  freePreShow,
  guards,
  hasFreeWin,
  introState,
  isFull,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  toWaitStart,
} from '../slotgame/flow'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { pathGame } from '../slotlib/path_game'
import { type PathArt, PathReveal } from '../slotlib/path_reveal'
import { BASE_LAYERS, FREE_LAYERS } from '../slotlib/standard'
import { Marquee } from './marquee'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'
import { rules } from './rules'

const [DARK, BLUE, RED, GOLDEN] = [0, 2, 3, 4]

const symbols: SymbolInfo[] = [
  { pic: 'symbol_00' },
  { pic: 'symbol_01', animation: 'bonus', role: 'scatter', order: 60 },
  { pic: 'symbol_02', animation: 'p1', order: 10, value: [0, 0] },
  { pic: 'symbol_03', animation: 'p2', order: 40, value: [0, 0] },
  { pic: 'symbol_04', order: 50, back: 'p3_bg_01' },
  { pic: 'symbol_05' },
  { pic: 'symbol_06' },
  { pic: 'symbol_07' },
]
/** Signs without light are others on every reel. */
const DARK_SIGNS = [DARK, 5, 6, 7]

const GRID = { cols: 4, rows: 3, cell: [200, 152], gap: [6, 0], centre: [640, 340] } as const

const path: PathArt = {
  over: {
    start: { clip: '1dlight' },
    right: { clip: 'lightrun2' },
    down: { clip: 'lightrun1', turn: 180 },
    up: { clip: 'lightrun1' },
  },
  under: {
    start: { clip: '1dbg' },
    right: { clip: 'neonbaser' },
    down: { clip: 'neonbase', turn: 180 },
    up: { clip: 'neonbase' },
  },
  lead: 14 / 30,
  step: 10 / 30,
  rest: 0.8,
  sounds: { start: 'sound_cash', run: 'sound_Expending', runEvery: 0.4 },
  opening: {
    look: GOLDEN,
    begin: 'p3_begin',
    loop: 'p3_loop',
    under: { clip: 'p3_bg' },
    value: [0, -38],
    valueAt: 0.95,
    sound: 'sound_Gold_Diamon',
    soundAt: 0.3,
  },
}

const scene = (name: 'bs' | 'fs'): readonly StageNode[] => [
  { picture: `${name}_bg`, z: -3 },
  { skeleton: `${name}_signs`, play: 'life', z: -2 },
  { picture: 'reel_bg', at: GRID.centre, z: -1 },
  { picture: 'reel_frame', at: GRID.centre },
]

// Three signs fly in from the corners and stand behind all that is told in the free game.

const SIGNS = [
  { name: 'trans_bg', from: [132, 644], to: [640, 360] },
  { name: 'trans_neonad', from: [1768, 302], to: [1010, 170] },
  { name: 'trans_goldball', from: [-245, 1004], to: [115, 630] },
] as const
const signs: readonly StageNode[] = SIGNS.map(({ name, from }) => ({ name, picture: name, at: from, scale: 1.8 }))
const flyIn: readonly Step[] = SIGNS.flatMap(({ name, to }): Step[] => [
  { at: 0, node: name, do: 'move', to, time: 1 },
  { at: 0, node: name, do: 'scale', to: 1, time: 1 },
])

const words = (picture: string, more: StageNode = {}): StageNode => ({
  name: picture,
  picture,
  at: [640, 375],
  ...more,
})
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
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [
    ...signs,
    words('trigger_info', { opacity: 0 }),
    award('trigger_info', 337),
    { name: 'start', in: 'trigger_info', button: { up: 'start_up', down: 'start_down' }, at: [430, 39] },
  ],
  steps: [...flyIn, { at: 1.5, node: 'trigger_info', do: 'fade', to: 255, time: 0.2 }],
  leave: [
    { at: 0, node: 'start', do: 'fade', to: 0, time: 0.1 },
    { at: 0.09, node: 'trigger_info', do: 'fade', to: 0, time: 0.3 },
  ],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: ['F_PRE_SHOWWIN', 'F_SHOWWIN'],
  nodes: [...signs, words('retrigger_info'), award('retrigger_info', 192)],
  steps: flyIn,
}
const retriggerMax: PageDef = { ...retrigger, when: isFull, nodes: [...signs, words('retrigger_max')] }

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: ['PRE_SHOWWIN', 'SHOW_NEWBIGWIN', 'SHOWWIN'],
  nodes: [
    ...signs,
    words('check_words'),
    {
      at: [640, 345],
      number: {
        font: { picture: 'check_number', cell: [57, 238], cells: DIGITS },
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 1024,
      },
    },
  ],
  steps: flyIn,
}
const nothingWon: PageDef = { ...total, when: (game) => !hasFreeWin(game), nodes: [...signs, words('not_win_end')] }

/** Signs with values on four reels. Current runs from the second cell of the first reel through all that touch. */
export const game: GameDef = {
  ...pathGame(rules, { looks: [GOLDEN, RED, BLUE], digit: [23, 66], fit: 134 }),
  id: 'QVR-APP-00065',
  grid: { landscape: GRID, portrait: GRID },
  layers: {
    base: [
      ...BASE_LAYERS,
      { make: (game, group) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
      { make: (game, group) => new PathReveal(game, group, path, 'over'), depth: 5 },
      { make: (game, group) => new Marquee(game, group), depth: 7 },
    ],
    free: [
      ...FREE_LAYERS,
      { make: (game, group) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
      { make: (game, group) => new PathReveal(game, group, path, 'over'), depth: 5 },
      { make: (game, group) => new Marquee(game, group), depth: 7 },
    ],
  },
  symbols,
  look: (id, reel) => (id === DARK ? DARK_SIGNS[reel]! : id),
  lines: [{ path: [], color: 0x00ffff }],
  res,
  clips: animation,
  later,
  help,
  flow: [...toWaitStart, ...freePreShow, ...preShowAfterRetrigger, ...introState, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { PRE_SHOWWIN: guards.lineWin, F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_SHOW_RETIGGER: 5 },
  resumeAt: 'F_WAIT_START',
  introIn: ['SHOW_NEWBIGWIN'],
  stage: { base: scene('bs'), free: scene('fs') },
  pages: [start, retrigger, retriggerMax, total, nothingWon],
}
