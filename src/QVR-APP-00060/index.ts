import type { GameDef, LayerSlot } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { LINES_25 } from '../slotgame/math/pay_lines'
import { FREE_MUSIC, LONG, REEL_EFFECTS, RINGS } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { climbToTheEnd, ON_REELS, standard } from '../slotlib/standard'
import { ExpandingIcons, framesFor, stillUnderCards } from './expanding_icons'
import { files } from './resource'

const REELS = [640, 340] as const

const scene = (...around: readonly StageNode[]): readonly StageNode[] => [
  ...around,
  { picture: 'reel_bg', at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo', at: [425, 591], anchor: [0, 0], z: 1 },
  { clip: 'candles_r', at: [840, 640], z: 9 },
  { clip: 'candles_r', at: [435, 640], scale: [-1, 1], z: 9 },
]

/** So many seconds in the base game, and none in the free game. */
const inTent =
  (seconds: number) =>
  ({ controller }: Game): number =>
    controller.group === 'base' ? seconds : 0

const cards: LayerSlot = { make: (game, group) => new ExpandingIcons(game, group), depth: ON_REELS }

const told = (picture: string): StageNode => ({ name: 'words', picture, z: 2, opacity: 0 })
const news = (picture: string) => ({ nodes: [told(picture)], steps: [appears('words', 1)] })

/** Madame's table comes over a scene: first her cloth, then the crystal ball and its sparks, then what they tell. */
const pages = freePages({
  ground: [
    { name: 'table', of: 'screen', picture: 'trans_bg', opacity: 0 },
    { name: 'seer', of: 'lower', picture: 'seer', at: [1056, 304], z: 1, opacity: 0 },
    { name: 'ball', of: 'lower', clip: 'crystalball', at: [34, 0], anchor: [0, 0], z: 1, opacity: 0 },
    { name: 'sparks', of: 'lower', clip: 'spark', at: [856, 193], anchor: [0, 0], z: 1, opacity: 0, glow: true },
  ],
  steps: [appears(['table', 'seer'], 0, 0.3), appears(['ball', 'sparks'], 0.7, 0.1)],
  start: {
    nodes: [
      { ...told('trigger_info'), at: [640, 400] },
      {
        name: 'button',
        button: { up: 'transition_start_up', down: 'transition_start_down' },
        at: [640, 150],
        z: 2,
        opacity: 0,
      },
    ],
    // The tent fades over her table, which is there at once.
    steps: [appears(['table', 'seer'], 0, 0), appears(['words', 'button'], 0.7, 0.2)],
    leave: [fades('button', 0, 0.1), fades(['words', 'table', 'seer', 'ball', 'sparks'], 0.09, 0.3)],
  },
  more: news('retrigger_info'),
  full: news('retrigger_max'),
  total: {
    nodes: [
      told('check_words'),
      count(freeWin, files.font('check_win_number'), { name: 'number', z: 3, opacity: 0, fit: 580 }),
    ],
    steps: [appears(['words', 'number'], 1)],
  },
})

/** Five reels, 25 lines. Crystal balls pay wherever they stand, and a reel full of one picture turns into its tarot card. */
export const game: GameDef = {
  ...standard,
  ...files,
  layers: { base: [...standard.layers.base, cards], free: [...standard.layers.free, cards] },
  lines: LINES_25,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 999,
  flow: [...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_PRE_SHOWWIN: 0.6 },
  stopsApart: inTent(0.1),
  fastStop: () => 'early',
  blink: { base: 0.6915, free: 0.6915 },
  movesOn: ['F_CHEKRESULT'],
  sounds: {
    ...standard.sounds,
    SPINSTOPING: [REEL_EFFECTS],
    // The count rolls on below its end until the free game comes.
    'scatters counted': [{ play: 'sound_winrollingend' }],
    'scatters cut': [RINGS],
    F_TRANSLATE: [LONG, FREE_MUSIC],
  },
  stage: {
    base: scene(
      { picture: 'bs_bg', z: -2 },
      { of: 'screen', picture: 'valance', at: [640, 720], anchor: [0.5, 1], z: -2 },
    ),
    free: scene({ picture: 'fs_bg', z: -2 }),
  },
  mask: [...standard.mask, 'F_SHOW_RETIGGER'],
  pages,
  climb: climbToTheEnd,
  steps: { deriveResult: stillUnderCards, framesFor, beforeFirstStop: (_, game) => inTent(0.2)(game) },
}
