import type { GameDef } from '../slotgame/definition'
import { changeWins, guards, REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { GridSettings } from '../slotgame/grid'
import { CHANGES, EFFECTS, FREE_MUSIC, LONG, MUSIC, RINGS, TOTAL } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, fading, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X4, standard } from '../slotlib/standard'
import { BEAM, LID, reelChange, SIGN } from './reel_change'
import { files, lowSymbols } from './resource'
import { route } from './route'

const REELS = standard.grid.landscape.centre
const HIGH: GridSettings = { ...GRID_5X4.landscape, centre: [640, 364] }
const ROW = HIGH.cell[1]
/** The lowest three of the four rows. */
const LOW: GridSettings = { ...HIGH, rows: 3, centre: [HIGH.centre[0], HIGH.centre[1] - ROW / 2], closed: 1 }
/** The lower cells of the free game have pictures of their own. */
const lower = files.symbols.map((symbol, id) => ({ ...symbol, pic: lowSymbols[id], scale: ROW / 152 }))
const grid = (landscape: GridSettings) => ({ ...standard.grid, landscape })
const FREE_SPEEDS = { cruise: 2.3, lower: 2.2, last: 1.4, swing: 0.8 }
const hasHighReels = ({ math }: Game) => math.shown === 'FS2'
const hasLowReels = (game: Game) => !hasHighReels(game)

const logo = (at: readonly [number, number], scale: number): readonly StageNode[] => [
  { picture: 'logo', at, scale, z: 3 },
  { clip: 'LOGO', pause: 5, atOnce: true, at, scale, z: 3 },
]

/** On the upper row while it is closed. It grows dark with the reels. */
const lid = (picture: string, at: readonly [number, number], z = -0.5): StageNode => ({
  picture,
  at,
  z,
  rows: [
    { on: ['F_WAIT_START', 'F_SPIN'], when: hasLowReels, do: 'show' },
    { on: 'F_SPIN', when: hasHighReels, do: 'hide' },
    { on: 'F_CHANGEREEL_PLAYANM', do: 'hide', time: 0 },
  ],
})

const base: readonly StageNode[] = [
  { picture: 'bs_bg', z: -2 },
  { picture: 'bs_reel_bg', at: REELS, z: -1 },
  { picture: 'bs_reel_frame', at: REELS },
  { picture: 'ways_243', at: [939, 622], z: 2 },
  ...logo([640, 657], 1),
]

const free: readonly StageNode[] = [
  { picture: 'fs_bg', z: -2 },
  { picture: 'fs_reel_bg', at: HIGH.centre, z: -1 },
  { picture: 'fs_reel_frame', at: HIGH.centre, z: 2 },
  lid('aircraft_background', LID),
  lid('aircraft', LID),
  lid('aircraft_glass', LID),
  lid('rod', BEAM, 1),
  { picture: 'ways_trans_01', at: SIGN, z: 2 },
  {
    picture: 'ways_trans_46',
    at: SIGN,
    z: 2,
    hidden: true,
    rows: [
      { on: ['F_WAIT_START', 'F_SPIN'], when: hasLowReels, do: 'hide' },
      { on: 'F_SPIN', when: hasHighReels, do: 'show', time: 0 },
    ],
  },
  ...logo([640, 674], 0.66),
]

/** News of the free game stand on a cloud. */
const tile: StageNode = { name: 'tile', picture: 'tile', z: -1 }
const digits = files.font('trigger_num')
const award = count(spinsWon, digits, { name: 'number', at: [640, 409] })
const won: readonly StageNode[] = [{ name: 'words', picture: 'triggerwords' }, award]
const BUTTON: Place = [640, 152]

/** It says what was won, before the free game lies behind it. */
const trigger: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [tile, ...won, { name: 'start', picture: 'startbtn_00', at: BUTTON }].map((node) => ({ ...node, opacity: 0 })),
  steps: [appears(['tile', 'words', 'number', 'start'], 0)],
}

const news = freePages({
  start: {
    nodes: [tile, ...won, { name: 'start', button: { up: 'startbtn_00', down: 'startbtn_01' }, at: BUTTON }],
    leave: [fades('start', 0, 0.1), fades(['tile', 'words', 'number'], 0)],
  },
  more: fading(tile, { picture: 'retriggerwords' }, award),
  full: fading(tile, { picture: 'retrigger_max' }),
  total: fading(tile, { picture: 'checkwords' }, count(freeWin, digits, { at: [640, 380], fit: 1024 })),
})

/**
 * Five reels, 243 ways. Three planes take off for free games that pay from both sides, whose symbols change and pay
 * again, and whose reels get a fourth row after five of them.
 */
export const game: GameDef = {
  ...standard,
  ...files,
  soundStyle: 'jazz-4lv',
  modules: {
    BS: { speeds: { cruise: 2.8, lower: 2.8, last: 1.6, swing: 0.6 } },
    FS1: { grid: grid(LOW), speeds: FREE_SPEEDS },
    FS2: { grid: grid(HIGH), speeds: FREE_SPEEDS },
  },
  symbols: [...files.symbols, ...lower],
  look: (id, _reel, group) => (group === 'free' ? files.symbols.length + id : id),
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  cap: 999,
  flow: [
    ...toWaitStart,
    ...changeWins,
    {
      from: 'F_WAIT',
      when: (game) => guards.spinsLeft(game) && guards.reelChange(game),
      to: 'F_CHANGEREEL_PLAYANM',
      exit: ({ math }) => math.showNext(),
    },
    { from: 'F_CHANGEREEL_PLAYANM', to: 'F_SPIN' },
    ...REFERENCE_FLOW,
  ],
  ends: { ...REFERENCE_ENDS, F_WAIT_START: { by: ['page'], after: 0.2 } },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.5, F_CHANGEREEL_PLAYANM: 8 },
  wayIn: 'covered',
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.6915, free: 0.6915 },
  change: { clip: 'BEF_CHANGESYB', under: 'AFT_CHANGESYB', goes: 'shrinks', swap: 1, end: 1.87 },
  sounds: {
    ...standard.sounds,
    ...CHANGES,
    'scatters counted': [EFFECTS, LONG],
    'scatters cut': [EFFECTS, RINGS],
    F_TRANSLATE: [LONG, FREE_MUSIC],
    'free counted': [EFFECTS, LONG],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL],
  },
  stage: { base, free },
  pages: [...route, ...reelChange, trigger, ...news],
  climb: 0.2,
  steps: {
    framesFor: ({ cells }, { grid }) =>
      cells.map((cell) => ({
        cells: [cell],
        art: { skeleton: 'game_frame_json', clip: `blue_172_${grid.cellHeight}` },
      })),
  },
}
