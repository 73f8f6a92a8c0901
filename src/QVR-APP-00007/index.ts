import type { GameDef } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { BET_AT_REST, MOST_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, LONG, MUSIC, othersPay, RINGS, TOTAL, when } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import { LINE_WORDS } from '../slotgame/wins/win_words'
import { appears, count, freePages, freeWin, spinCounter } from '../slotlib/free_pages'
import { GRID_5X4, standard } from '../slotlib/standard'
import { files } from './resource'

/** The middle of the reels, which stand on the panel. */
const REELS = [640, 364] as const

const logo: StageNode = { picture: 'logo_png', at: [486, 604], anchor: [0, 0], z: 1 }

const scene = (name: 'bs' | 'fs', left: string, right: string): readonly StageNode[] => [
  { picture: `${name}_theme_png`, z: -3 },
  { skeleton: left, play: 'dance', of: 'left', z: -2 },
  { skeleton: right, play: 'dance', of: 'right', z: -2 },
  { picture: `reel_${name}`, at: REELS, z: -1 },
  { picture: `frame_${name}`, at: REELS },
  logo,
]

/** Each of the first ten free spins has strips of its own, with four wilds more than the one before. */
const step = ({ math }: Game) => Math.min(10, Math.max(1, math.freeSpins.played))

const extraWilds: readonly StageNode[] = [
  { name: 'extra', picture: 'fs_extra_added', at: [1196, 500], z: 1 },
  {
    in: 'extra',
    scale: 0.7,
    number: {
      font: files.font('fs_upper_feature_number'),
      value: (game) => 4 * step(game),
    },
    rows: [
      { on: 'F_WAIT_START', do: 'scale', to: 1 },
      { on: 'F_SPIN', do: 'scale', to: 0.7 },
      { on: 'F_SPIN', when: ({ math }) => math.freeSpins.played <= 10, do: 'swell' },
    ],
  },
]

const words = (picture: string, y: number = REELS[1]): StageNode => ({
  name: 'words',
  picture,
  at: [640, y],
  opacity: 0,
})

const party = words('fs_checkwords_png', 338)
const sum = count(freeWin, files.font('fs_check_number_png'), { in: 'words', fit: 820 })

const pages = freePages({
  // News lies on the reels, also on what wins there, within their frame.
  ground: [
    { name: 'clearing', picture: 'fs_tile_png', at: REELS, opacity: 0 },
    { picture: 'frame_fs', at: REELS },
    logo,
  ],
  steps: [appears(['clearing', 'words', 'start'], 0, 0.25)],
  start: {
    nodes: [
      words('fs_triggerwords_png', 400),
      { name: 'start', button: { up: 'fs_startbtn0_png', down: 'fs_startbtn1_png' }, at: [640, 184], opacity: 0 },
    ],
    steps: [
      // The base game dissolves into it.
      appears(['clearing', 'words', 'start'], 0, 0),
      { at: 0.6, node: 'start', do: 'scale', to: 1.07, time: 0.5, ease: 'sineInOut', again: 0.5 },
      { at: 1.1, node: 'start', do: 'scale', to: 1, time: 0.5, ease: 'sineInOut', again: 0.5 },
    ],
  },
  more: [words('fs_retriggerwords_png')],
  total: [party, sum],
})

/** Five reels of four cells, 50 lines. Three drums call the animals to a carnival, and more tigers come to each spin. */
export const game: GameDef = {
  ...standard,
  ...files,
  grid: { ...GRID_5X4, landscape: { ...GRID_5X4.landscape, centre: REELS } },
  lines: LINES_50,
  nearWin: [{ role: 'scatter', need: 3, inSequence: true, reels: [0, 1, 2] }],
  cap: Infinity,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: {
    ...REFERENCE_HOLD,
    F_PRE_SHOWWIN: ({ math }) => ((math.current?.stages[0]?.entries.length ?? 0) > 30 ? 2 : 1),
  },
  press: { ...REFERENCE_PRESS, F_SPINSTOPING: 'none' },
  keys: { ...MOST_KEYS, ...BET_AT_REST },
  resumeAt: 'F_WAIT_START',
  // The first reel turns longer from one free spin to the next.
  passes: { first: (game) => (game.controller.group === 'free' ? 14 + step(game) : 9) },
  frame: 'line',
  words: LINE_WORDS,
  clearsWins: 'frames',
  turnsFor: 4,
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: ANNOUNCED,
    'scatters counted': [LONG, ...when(othersPay, RINGS)],
    'scatters cut': [EFFECTS, RINGS],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL, BASE_MUSIC],
  },
  stage: {
    base: scene('bs', 'monkey', 'flamingo'),
    free: [...scene('fs', 'elephant', 'frog'), ...extraWilds],
  },
  pages: [...pages, spinCounter([84, 136], 0x10041a, { picture: 'counter', besideTotal: true })],
  climb: 0.2,
}
