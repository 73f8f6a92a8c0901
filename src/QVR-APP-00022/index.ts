import type { GameDef } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_25 } from '../slotgame/math/pay_lines'
import { EFFECTS, FREE_MUSIC, LONG, MUSIC, TOTAL } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, freePages, freeWin } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'

const WILD = 0
/** The picture of a wild in the limelight: on the middle reel, and wherever one comes in the free game. */
const STARRING_WILD = 12

/** A picture by its lower-left corner. */
const put = (name: string, x: number, y: number, more: StageNode = {}): StageNode => ({
  name,
  picture: name,
  at: [x, y],
  anchor: [0, 0],
  ...more,
})
const spins = (x: number, y: number, scale: number): StageNode =>
  put('count', x, y, { picture: ({ math }) => `count_${math.freeSpins.award}`, scale })

const REELS = [640, 340] as const
const LOGO = put('logo', 418, 554, { z: 1 })
const scene = (ground: string, frame: string): readonly StageNode[] => [
  { picture: ground, z: -2 },
  { picture: 'reel_bg', at: REELS, z: -1 },
  { picture: frame, at: REELS },
  LOGO,
]

const falls = { do: 'move', to: [0, -780], time: 0.8, ease: 'sineIn' } as const
const goes = { do: 'fade', to: 0, time: 0.3 } as const

/** Two curtains fall over the stage, and tell what was won. */
const curtain: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    put('trans_early', 0, 720, { of: 'screen', scale: 2 }),
    put('trans_late', 0, 720, { of: 'screen' }),
    put('tran_trigger_info', 327, 214, { opacity: 0 }),
    { ...spins(505, 350, 0.85), opacity: 0 },
    put('tran_btn_up', 391, 127, { opacity: 0 }),
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_door' },
    { at: 0, node: 'trans_early', ...falls },
    { at: 0.2, node: 'trans_late', ...falls },
    { at: 0.7, node: ['tran_trigger_info', 'count', 'tran_btn_up'], do: 'fade', to: 255, time: 0.3 },
  ],
}

const board = put('win_bg', 167, 56, { name: 'board', opacity: 0 })
const words = (picture: string) => put(picture, 300, 151, { name: 'words', opacity: 0 })
const NEWS = ['board', 'words', 'count']
/** The board hangs over the reels, within their frame and below the logo. */
const hung = (...nodes: readonly StageNode[]): readonly StageNode[] => [
  board,
  ...nodes,
  { picture: 'fs_reel_frame', at: REELS },
  LOGO,
]

const pages = freePages({
  steps: [appears(NEWS, 0, 0.25)],
  // The fallen curtain waits for the player to raise it.
  start: {
    nodes: [
      put('trans_late', 0, 720, { anchor: [0, 1], of: 'screen' }),
      put('tran_trigger_info', 327, 214),
      spins(505, 350, 0.85),
      { name: 'start', button: { up: 'tran_btn_up', down: 'tran_btn_down' }, at: [391, 127], anchor: [0, 0] },
    ],
    leave: [
      { at: 0, node: 'start', ...goes, time: 0.1 },
      { at: 0.09, node: ['trans_late', 'tran_trigger_info', 'count'], ...goes },
    ],
  },
  more: hung(words('tran_retrigger_info'), { ...spins(720, 263, 0.8), opacity: 0 }),
  full: hung(words('tran_retrigger_max')),
  total: hung(
    words('tran_check_words'),
    count(freeWin, files.font('check_number'), { name: 'count', at: [640, 340], fit: 757, opacity: 0 }),
  ),
})

/** Five reels, 25 lines. Three tickets let the curtain fall, and it rises for free games with many more wilds. */
export const game: GameDef = {
  ...standard,
  ...files,
  stills: { rise: true },
  look: (id, reel, group) => (id === WILD && (group === 'free' || reel === 2) ? STARRING_WILD : id),
  lines: LINES_25,
  nearWin: [{ role: 'scatter', need: 3 }],
  cap: 100,
  soundStyle: 'jazz-4lv',
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1, F_PRE_SHOWWIN: 0.6 },
  keys: ALL_KEYS,
  wayIn: 'covered',
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.6915, free: 0.6915 },
  sounds: {
    ...standard.sounds,
    F_TRANSLATE: [EFFECTS, LONG],
    F_WAIT_START: [FREE_MUSIC],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL],
  },
  stage: { base: scene('bs_bg', 'bs_reel_frame'), free: scene('fs_bg', 'fs_reel_frame') },
  pages: [curtain, ...pages],
  climb: 0.2,
}
