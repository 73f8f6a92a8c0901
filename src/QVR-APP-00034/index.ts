import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import {
  cameFrom,
  guards,
  hasFreeWin,
  isFull,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { FREE_MUSIC_AT_ONCE, REFERENCE_CUES } from '../slotgame/game_sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = [
  { pic: 'symbol_00', animation: 'Wild', role: 'wild' },
  { pic: 'symbol_01', animation: 'Bonus', role: 'scatter', order: 1 },
  { pic: 'symbol_02', animation: 'P1', order: 1 },
  { pic: 'symbol_03', animation: 'P2' },
  { pic: 'symbol_04', animation: 'P3' },
  ...Array.from({ length: 7 }, (_, i) => ({ pic: `symbol_${String(i + 5).padStart(2, '0')}` })),
]

const scene = (background: string): readonly StageNode[] => [
  { skeleton: background, play: 'shine', z: -2 },
  { picture: 'reel_bg', at: [640, 340], z: -1 },
  { picture: 'logo_corvela', at: [374, 542], anchor: [0, 0], z: 1 },
]

const amount = (value: (game: Game) => number): StageNode => ({
  number: { font: { picture: 'win_number', cell: [53, 159], cells: DIGITS }, value, fit: 760 },
})
/** So many free games were won, as the words around it say. */
const award: StageNode = { ...amount(({ math }) => math.freeSpins.award), name: 'award', at: [640, 480] }

/** The singers come onto the stage from the right to the left. */
const SINGERS = [
  { name: 'Transgirl1', at: [206, 260], comes: 1.5 },
  { name: 'Transgirl2', at: [375, 281], comes: 1 },
  { name: 'Transgirl3', at: [1035, 278], comes: 0.5 },
] as const

const appears = (node: string): Step[] => [
  { at: 0.5, node, do: 'show' },
  { at: 0.5, node, do: 'scale', to: 1, time: 0.3, ease: 'backOut' },
]

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  when: cameFrom('F_TRANSLATE'),
  closes: 'F_SPIN',
  // Nobody interrupts the entrance of the singers.
  ends: { state: 'F_WAIT_START', press: 2 },
  nodes: [
    { picture: 'trans_bg' },
    ...SINGERS.map(({ name, at }): StageNode => ({ name, clip: name, at, opacity: 0 })),
    { name: 'title', picture: 'Transition_01', hidden: true, scale: 0.4 },
    { ...award, hidden: true, scale: 0.4 },
    {
      name: 'start',
      button: { up: 'transition_start_up', down: 'transition_start_down' },
      at: [640, 152],
      hidden: true,
      scale: 0.4,
    },
  ],
  steps: [
    ...SINGERS.map(({ name, comes }): Step => ({ at: comes, node: name, do: 'fade', to: 255, time: 0.5 })),
    ...appears('title'),
    ...appears('award'),
    ...appears('start'),
  ],
}
/** Who comes back has seen it. */
const resumed: PageDef = {
  ...start,
  when: (game) => !start.when!(game) && guards.spinsLeft(game),
  ends: { state: 'F_WAIT_START', press: 0.5 },
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_SHOWWIN',
  nodes: [{ picture: 'trans_bg' }, { picture: 'Transition_04' }, award],
}
const retriggerMax: PageDef = {
  ...retrigger,
  when: isFull,
  nodes: [{ picture: 'trans_bg' }, { picture: 'Transition_05' }],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: 'SHOWWIN',
  nodes: [
    { picture: 'trans_bg' },
    { picture: 'Transition_02' },
    amount(({ math }) => math.cents(math.freeSpins.credit)),
  ],
}
const nothing: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: [{ picture: 'trans_bg' }, { picture: 'Transition_03' }],
}

/** Five reels, 243 ways. Three microphones call the singers, and mirror balls come down to the reels one by one. */
export const game: GameDef = {
  ...standard,
  ...randomWilds({ clip: 'Wildopen', every: 1, sound: 'sound_randomwild' }),
  id: 'QVR-APP-00034',
  symbols,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 300,
  res,
  clips: animation,
  later,
  help,
  // Who comes back to no free games at all finds their end.
  flow: [
    { from: 'F_WAIT_START', when: (game) => !guards.spinsLeft(game), to: 'F_CHEKRESULT' },
    ...toWaitStart,
    ...REFERENCE_FLOW,
  ],
  ends: { ...REFERENCE_ENDS, F_WAIT_START: { by: ['page'], after: 0.2 } },
  press: { ...REFERENCE_PRESS, F_SPINSTOPING: 'none' },
  sceneAt: 'F_TRANSLATE',
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4, inWait: false, atOnce: true },
  frame: { skeleton: 'game_frame_json', clip: 'pink_172_152' },
  soundCues: [{ on: 'intro', do: [{ stop: 'effects' }] }, ...REFERENCE_CUES, ...FREE_MUSIC_AT_ONCE],
  stage: { base: scene('bs_bg_json'), free: scene('fs_bg_json') },
  pages: [start, resumed, retrigger, retriggerMax, total, nothing],
  climb: 0.2,
}
