import type { GameDef } from '../slotgame/definition'
import {
  cameFrom,
  freePreShow,
  guards,
  nextRound,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { LINES_20 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, FREE_MUSIC, LONG, MUSIC, type SoundOp, TOTAL, when } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { type WinData, winMapOf } from '../slotgame/win_data'
import { covers } from '../slotlib/covers'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { standard, withReels } from '../slotlib/standard'
import { LitReels } from './lit_reels'
import { dancing, firecrackers, NextRound, ROUNDS } from './next_round'
import { files, RIBBONS } from './resource'

const FIRECRACKER = 1
/** How a firecracker looks in the free game, where it brings spins for the next round. */
const NEXT_FIRECRACKER = 11

const REELS = [640, 340] as const

const scene = (background: string, reels: string, lines: number): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  { clip: 'Lentern', pause: 12, at: [124, 520], scale: 0.78 },
  { clip: 'Lentern', pause: 12, at: [1155, 520], scale: [-0.78, 0.78] },
  { picture: 'bs_reel_frame_png', at: REELS },
  { picture: 'gametype_png', at: [130, lines] },
  { clip: 'Logo', pause: 15, at: [640, 640], z: 1 },
]

const font = files.font('fs_check_number_png')

/** Seconds in which the llama comes, and in which it dances away. */
const [COMES, LEAVES] = [1.5, 2]

const sky: StageNode = { name: 'ground', of: 'screen', picture: 'trans_bg_w', opacity: 0 }
const ribbons: readonly StageNode[] = [
  { name: 'ribbons', of: 'screen', at: [0, 0], rows: [{ on: 'F_WAIT_START', do: 'hide', time: 0.5 }] },
  ...RIBBONS.map((particles): StageNode => ({ in: 'ribbons', particles, at: [640, 760] })),
]
const fireworks: StageNode = {
  name: 'fireworks',
  skeleton: 'firework_json',
  play: 'tile',
  rows: [{ on: 'F_WAIT_START', do: 'hide', time: 0.5 }],
}

/** Llamas tell how many spins a round has. They dance away before its reels turn, and the sky fades over these. */
const party = (
  words: string,
  rise: number,
  skyComes: number,
): Pick<PageDef, 'group' | 'nodes' | 'steps' | 'closes' | 'leave'> => ({
  group: 'free',
  nodes: [
    sky,
    { name: 'llama', skeleton: 'grifol_json', rows: [{ on: 'F_WAIT_START', do: 'play', clip: 'out' }] },
    ...ribbons,
    { name: 'words', picture: words, at: [640, 320], opacity: 0 },
    { in: 'words', at: [300, 190 + rise], number: { font, value: ({ math }) => math.freeSpins.total } },
    fireworks,
  ],
  steps: [
    appears('ground', 0, skyComes),
    appears('words', 0),
    { at: 0, node: 'llama', do: 'clip', to: 'in' },
    { at: COMES, node: 'llama', do: 'clip', to: 'loop', loop: true },
  ],
  closes: 'F_SPIN',
  // Whoever is in a hurry doesn't wait for the llamas.
  leave: [fades(['ground', 'words', 'llama'], 0)],
})
/** The base game dissolves into the sky. */
const trigger: PageDef = { ...party('fs_trigger_info', 40, 0), opens: 'F_TRANSLATE' }
const round: PageDef = { ...party('fs_retrigger_info', 10, 0.5), opens: 'F_PRE_WAIT_START', when: cameFrom('F_WAIT') }

const start: PageDef = {
  group: 'free',
  opens: 'F_PRE_WAIT_START',
  closes: 'F_WAIT_START',
  ends: { state: 'F_PRE_WAIT_START', press: 0 },
  nodes: [{ name: 'start', button: { up: 'fs_startbtn0_png', down: 'fs_startbtn1_png' }, at: [640, 150], opacity: 0 }],
  steps: [appears('start', 0)],
  leave: [fades('start', 0)],
}

const words = (picture: string): StageNode => ({ name: 'words', picture, opacity: 0 })

/** The night is black around the total. When it gives way the words go first, so that they never lie on the reels. */
const totals = freePages({
  ground: [{ ...sky, color: 0x000000 }, ...ribbons, fireworks],
  steps: [appears(['ground', 'words'], 0, 0.25), fades('ribbons', 2), fades('ground', 2, 4), fades('words', 2, 1)],
  total: {
    closes: 'PRE_SHOWWIN',
    nodes: [words('fs_checkwords_png'), count(freeWin, font, { in: 'words', fit: 640 })],
  },
  nothing: { closes: 'PRE_SHOWWIN', nodes: [words('fs_bonuscomplete_png')] },
})

/** The reels that are wild in a free spin: the last one in the first round, and one more in each. */
function wildReels({ module }: WinData, { grid }: Game): readonly (readonly number[])[] {
  const count = ROUNDS.indexOf(module) + 1
  return Array.from({ length: count }, (_, i) => grid.cellsOf(grid.cols - 1 - i))
}
/** In its first spin a round still has those of the one before. */
const wildBefore = (result: WinData, game: Game) =>
  wildReels(result, game).slice(0, game.panel.freeSpins?.current === 1 ? -1 : undefined)
const wilds = covers({
  places: wildReels,
  clip: 'Firecracker_1X3',
  wins: 'Dance_1X3',
  sound: 'sound_Wild',
  stood: wildBefore,
})

/** What firecrackers pay in a free spin is only in its total; they have a show of their own. */
function onlyLines(result: WinData): WinData {
  if (!ROUNDS.includes(result.module)) return result
  const stages = result.stages.map((stage) => {
    const entries = stage.entries.filter(({ line }) => line >= 0)
    return { ...stage, entries, winMap: winMapOf(stage.window, entries) }
  })
  return { ...result, stages }
}

const hasFirecracker = ({ math, def }: Game) => math.current !== undefined && firecrackers(math.current, def).length > 0

/** The parade is heard for as long as it crosses the screen. */
const PARADE: SoundOp = { play: 'sound_Trans', loop: true }

/** Five reels, 20 lines. Three firecrackers open a party of up to four rounds, each with one more reel that is wild. */
export const game: GameDef = {
  ...standard,
  ...files,
  look: (id, _reel, group) => (id === FIRECRACKER && group === 'free' ? NEXT_FIRECRACKER : id),
  lines: LINES_20,
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 1, 2] }],
  turnsFor: (game) => (guards.trigger(game) ? 3 : 6),
  cap: Infinity,
  retrigger: 'perModule',
  resumesAfter: 1,
  flow: [...nextRound('F_PRE_WAIT_START'), ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: {
    ...REFERENCE_HOLD,
    F_TRANSLATE: COMES,
    F_WAIT_START: LEAVES,
    F_SHOWWIN: (game) => (hasFirecracker(game) && !guards.hasWin(game) ? 2 : 0),
    F_WAIT: (game) => (hasFirecracker(game) ? 1.5 : 0.7),
    F_CHEKRESULT: 4,
  },
  press: { ...REFERENCE_PRESS, F_WAIT: 'none', F_WAIT_START: 'next' },
  quiet: ({ controller }) => controller.state === 'F_WAIT',
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: ANNOUNCED,
    F_TRANSLATE: [LONG, EFFECTS, FREE_MUSIC, PARADE],
    F_PRE_WAIT_START: when(cameFrom('F_WAIT'), PARADE),
    F_WAIT_START: [{ stop: 'sound_Trans' }],
    F_CHEKRESULT: [EFFECTS, MUSIC, TOTAL, BASE_MUSIC, PARADE, { stop: 'sound_Trans', after: 2 }],
  },
  stage: { base: scene('bs_bg_png', 'bs_reel_bg_png', 330), free: scene('fs_bg_png', 'fs_reel_bg_png', 340) },
  pages: [trigger, round, start, ...totals],
  layers: {
    ...wilds.layers,
    free: [...withReels(wilds.layers.free, LitReels), { make: (game) => new NextRound(game), depth: 4 }],
  },
  steps: {
    covers: (result, game) => [...wildReels(result, game).flat(), ...dancing(result, game)],
    deriveResult: onlyLines,
  },
}
