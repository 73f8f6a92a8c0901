import { formatNumberandUnit } from '../lib/lib_func'
import { PRIZE_DIGITS } from '../lib/number_cells'
import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  cameFrom,
  type FlowRow,
  freePreShow,
  type Guard,
  guards,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_10 } from '../slotgame/math/pay_lines'
import {
  ANNOUNCED,
  BASE_MUSIC,
  EFFECTS,
  FREE_MUSIC,
  LONG,
  MUSIC,
  RINGS,
  scattersPay,
  TOTAL,
  when,
} from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { isGoldenReel, withCoinPick } from '../slotlib/jp414'
import { climbToTheEnd, ON_REELS, standard } from '../slotlib/standard'
import { LogoAnimation } from './logo_animation'
import { files } from './resource'
import { anyWorth, CHEAP, DEAR, RUBY, USUAL, WILD } from './rules'
import { leapTime, loot, Safes, safeCells } from './safes'

const GOLDEN_WILD = 11

/** From which total bet on amounts are written how large, in cents. */
const SIZES = [
  [50_000, 0.62],
  [5000, 0.7],
  [500, 0.85],
] as const

const hasSafes = ({ math }: Game): boolean => math.current !== undefined && safeCells(math.current).length > 0

const flow: readonly FlowRow[] = [
  { from: 'F_SPINSTOPING', when: hasSafes, to: 'F_PLAYP5' },
  { from: 'F_PLAYP5', when: guards.trigger, to: 'F_RETRIGGER' },
  { from: 'F_PLAYP5', to: 'F_PRE_SHOWWIN' },
  ...toWaitStart,
  ...freePreShow,
  ...REFERENCE_FLOW,
]

/** Rubies are of any worth, but as a reel stops they go by about as dear as those in the result. */
function worthOf({ math, controller }: Game, stops: boolean) {
  const values = stops && controller.phase === 'turn' ? math.current?.fields.values : undefined
  if (!values) return anyWorth(Math.random())
  const shown = values.filter((value) => value > 0)
  if (!shown.length) return USUAL
  const average = shown.reduce((sum, value) => sum + value, 0) / shown.length / LINES_10.length
  if (average > 3.15) return DEAR
  return average < 0.71 ? CHEAP : USUAL
}

const scene = (background: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: 'reel_bg', at: [640, 340], z: -1 },
  { picture: 'reel_frame', at: [640, 340] },
  { picture: 'game', at: [146, 337] },
]

// The vault's door stands behind all news.

const number = files.font('bonus_p5_number')
/** What each safe pays. */
const perSafe = (node: StageNode): StageNode => ({ ...node, number: { font: number, value: loot, plain: true } })
const vault: StageNode = { name: 'vault', picture: 'trans_bg' }
const unseen = (node: StageNode): StageNode => ({ ...node, opacity: 0 })

const closing: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [unseen(vault)],
  steps: [appears('vault', 0, 0.8)],
}
/** The door grows dark behind what is told. */
const news = (...told: readonly StageNode[]) => ({
  nodes: [vault, ...told].map(unseen),
  steps: [
    appears('vault', 0, 0.8),
    { at: 1.5, node: 'vault', do: 'tint', to: 0x646464, time: 0.5 } satisfies Step,
    appears(['words', 'total'], 1.5),
  ],
})
const added = [638, 359] as const
const ended = [640, 337] as const

const pages = freePages({
  start: {
    nodes: [
      vault,
      unseen({ name: 'words', picture: 'trigger_info', at: [640, 337], z: 1 }),
      unseen(perSafe({ name: 'loot', at: [714, 281], anchor: [0, 0], z: 1 })),
      unseen({
        name: 'start',
        button: { up: 'transition_start_up', down: 'transition_start_down' },
        at: [640, 183],
        z: 1,
      }),
    ],
    steps: [appears(['words', 'loot', 'start'], 0, 0.2)],
    leave: [fades('start', 0, 0.1), fades(['words', 'loot'], 0.09, 0.3), fades('vault', 0.14, 0.25)],
  },
  more: news({ name: 'words', picture: 'retrigger_info', at: added }),
  full: news({ name: 'words', picture: 'retrigger_max', at: added }),
  total: news(
    { name: 'words', picture: 'check_words', at: ended },
    count(freeWin, files.font('check_win_number'), { name: 'total', at: ended, fit: 760 }),
  ),
  nothing: news({ name: 'words', picture: 'not_win_end', at: ended }),
})

const safes: LayerSlot = { make: (game) => new Safes(game), depth: ON_REELS }
const banner: LayerSlot = { make: (game) => new LogoAnimation(game), depth: 2 }

const afterScatters: Guard = (game) => cameFrom('F_SHOWSCATTERWIN')(game) && scattersPay(game)

/**
 * Five reels, ten lines. Three rubies open the vault: there every safe pays what they were worth together. Golden wilds
 * fill a bag with coins.
 */
export const game: GameDef = withCoinPick(
  {
    ...standard,
    ...files,
    layers: { base: [...standard.layers.base, banner], free: [...standard.layers.free, safes] },
    look: (id, reel, group, game) => (id === WILD && isGoldenReel(game, reel, group) ? GOLDEN_WILD : id),
    values: {
      field: 'payOfScatter',
      weights: (symbol, game, stops) => (symbol === RUBY ? worthOf(game, stops) : undefined),
      font: { ...number, cells: PRIZE_DIGITS },
      format: (cents) => formatNumberandUnit(cents, false, false),
      fit: 160,
      size: (bet) => SIZES.find(([from]) => bet >= from)?.[1] ?? 1,
    },
    lines: LINES_10,
    nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
    cap: 200,
    flow,
    ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
    announceIf: { F_PRE_SHOWWIN: guards.lineWin },
    hold: { ...REFERENCE_HOLD, F_TRANSLATE: 1.5 },
    keys: ALL_KEYS,
    wayIn: 'covered',
    fastStop: () => 'early',
    slowSoundStays: true,
    mask: [...standard.mask, 'F_SHOW_RETIGGER'],
    blink: { base: 0.6915, free: 0.6915 },
    movesOn: ['F_CHEKRESULT'],
    sounds: {
      ...standard.sounds,
      PRE_SHOWWIN: ANNOUNCED,
      // What the scatters pay rings when the free game comes, or with all that the spin has won when the bag does.
      'scatters counted': [],
      ENTERJP414: [LONG, ...when(afterScatters, EFFECTS, { end: 'band' })],
      F_TRANSLATE: [LONG, FREE_MUSIC, ...when(afterScatters, EFFECTS, RINGS)],
      'free counted': [EFFECTS, RINGS],
      F_CHEKRESULT: [EFFECTS, LONG, MUSIC, TOTAL, BASE_MUSIC],
    },
    stage: {
      base: [...scene('bs_bg'), { picture: 'logo', at: [435, 613], anchor: [0, 0], z: 1 }],
      free: [
        ...scene('fs_bg'),
        { name: 'each', picture: 'fs_logo', at: [640, 653], z: 1 },
        perSafe({ name: 'loot', in: 'each', at: [130, 25], scale: 0.9 }),
        // However wide the amount is, it stands in the middle together with the words.
        { in: 'each', beside: 'loot', picture: 'per_safe', at: [12, 25], anchor: [0, 0.5] },
      ],
    },
    pages: [closing, ...pages],
    turnsFor: 5,
    climb: climbToTheEnd,
    steps: {
      covers: safeCells,
      onReelRest: leapTime,
    },
  },
  // Just below the news of the street.
  { at: [1010, 624] },
  true,
)
