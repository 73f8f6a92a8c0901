import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  type FlowRow,
  freePreShow,
  type Guard,
  guards,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { GridSettings } from '../slotgame/grid'
import { quietMinus } from '../slotgame/keys'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, isSmall, LONG, MUSIC, pays, RINGS, when } from '../slotgame/sounds'
import { FreeSpinCounter } from '../slotgame/stage/free_spin_counter'
import type { StageNode } from '../slotgame/stage/scenery'
import { Ly_Anm0 } from '../slotgame/wins/ly_anm0'
import { Ly_CreditWin } from '../slotgame/wins/ly_credit_win'
import { BASE_LAYERS, standard } from '../slotlib/standard'
import { files } from './resource'

/** Upright everything is smaller. */
const SMALL = 0.77
const scale = { landscape: 1, portrait: SMALL }
const lying = { cols: 3, rows: 3, cell: [272, 90], gap: [27, 0], centre: [640, 290] } satisfies GridSettings
const upright: GridSettings = {
  ...lying,
  cell: [272 * SMALL, 90 * SMALL],
  gap: [27 * SMALL, 0],
  centre: [360, 783],
}

/** The forge burns from the beginning of the free game to its last spin. */
const isHot = ({ controller }: Game) => controller.group === 'free' && controller.state !== 'F_CHEKRESULT'
const HEATS = ['F_TRANSLATE', 'F_SPIN'] as const
const COOLS = ['F_CHEKRESULT', 'IDLE', 'SPINSTOPING'] as const

const REELS = { landscape: lying.centre, portrait: upright.centre } as const

/** A place on the board above the reels, from its middle. */
const onBoard = (x: number, y: number) =>
  ({ landscape: [640 + x, 602 + y], portrait: [360 + SMALL * x, 1030 + SMALL * y] }) as const

/** Fire at an edge of the screen: it flares up, burns, and dies down. */
const fire = (side: 'left' | 'right'): StageNode => {
  const [turned, landscape, portrait] = side === 'left' ? [1, 0, 0] : [-1, 1280, 720]
  return {
    of: side,
    at: { landscape: [landscape, 360], portrait: [portrait, 640] },
    anchor: [0, 0.5],
    // High enough for the highest screens.
    scale: { landscape: [turned, 1.34], portrait: [1.8 * turned, 2.34] },
    z: -8,
    rows: [
      { on: 'F_TRANSLATE', do: 'play', clip: 'BgFireOpen', next: 'BgFireLoop' },
      { on: 'F_SPIN', do: 'play', clip: 'BgFireLoop', loop: true },
      { on: 'F_CHEKRESULT', do: 'play', clip: 'BgFireClose' },
    ],
  }
}

/** The fires in the furnaces, of which the lying wall and the upright one have two each. They burn all the time. */
const furnaces = [
  { of: 'left', at: [86, 390], scale: { landscape: 1, portrait: 0 } },
  { of: 'right', at: [1194, 390], scale: { landscape: 1, portrait: 0 } },
  { at: [78, 1110], scale: { landscape: 0, portrait: 0.69 } },
  { at: [642, 1110], scale: { landscape: 0, portrait: 0.69 } },
] as const satisfies readonly StageNode[]

/** Embers along an edge of the board, and the flames that take their place. What is written there stands before them. */
const edge = (y: number, embers: string): readonly StageNode[] => [
  {
    clip: embers,
    at: onBoard(0, y),
    scale,
    z: 2.5,
    rows: [
      { on: HEATS, do: 'hide' },
      { on: COOLS, do: 'play', clip: embers, loop: true },
    ],
  },
  {
    at: onBoard(0, y),
    scale,
    z: 2.5,
    rows: [
      { on: HEATS, do: 'play', clip: 'FirebarFS', loop: true },
      { on: COOLS, do: 'hide' },
    ],
  },
]

/** Where free spins are counted, and when. */
const counted = {
  at: { landscape: [88, 136], portrait: [150, 546] },
  hidden: true,
  rows: [
    { on: 'F_TRANSLATE', do: 'show', time: 1 },
    { on: 'F_SPIN', do: 'show' },
    { on: 'F_CHEKRESULT', do: 'hide', time: 1 },
  ],
} as const satisfies StageNode

const stage: readonly StageNode[] = [
  { picture: ({ orientation }) => (orientation === 'portrait' ? 'bs_bg_m' : 'bs_bg'), z: -10 },
  {
    picture: ({ orientation, controller }) =>
      `${controller.group === 'free' ? 'fs_bg' : 'bs_bg'}${orientation === 'portrait' ? '_m' : ''}`,
    hidden: true,
    z: -9,
    rows: [
      { on: HEATS, do: 'show' },
      { on: 'F_CHEKRESULT', do: 'hide', time: 1 },
    ],
  },
  ...furnaces.map((one): StageNode => ({ ...one, clip: 'Furnace', z: -9.5 })),
  fire('left'),
  fire('right'),
  { picture: 'reel_bg', at: REELS, scale, z: -1 },
  { picture: (game) => (isHot(game) ? 'fs_reel_frame' : 'bs_reel_frame'), at: REELS, scale, z: 1 },
  { picture: (game) => (isHot(game) ? 'fs_paytable_bg' : 'bs_paytable_bg'), at: onBoard(0, 0), scale, z: 2 },
  { picture: 'paytable', at: onBoard(0, 0), scale, z: 3 },
  ...edge(23, 'FirebarUpper'),
  ...edge(-109, 'FirebarLower'),
  { picture: 'counter', ...counted, z: 5 },
  {
    text: {
      text: ({ panel, math }) => {
        const { current, total } = panel.freeSpins ?? { current: 1, total: math.freeSpins.total }
        return `${current} of ${total}`
      },
      style: { font: 'Titan', size: 40, color: 0x00cdcd, outline: 5, outlineColor: 0x1c0402 },
      fit: 112,
    },
    ...counted,
    z: 6,
  },
]

/** The free game is played on the same reels, so its wins are shown there too. */
const layers: readonly LayerSlot[] = [
  ...BASE_LAYERS,
  { make: (game) => new Ly_CreditWin(game, 'free'), depth: 40 },
  { make: (game) => new Ly_Anm0(game, 'free'), depth: 3 },
  { make: (game) => new FreeSpinCounter(game), depth: 0 },
]

/** The total of the free game stands there at once, silently. */
const isCounted: Guard = (game) => !guards.freeGamePlayed(game)

const fromFreeGame: FlowRow = {
  from: 'F_CHEKRESULT',
  to: 'SHOWWIN',
  exit: ({ controller }) => controller.leaveFreeGame(),
}

/** Three reels and one line. Three dragons in a row blow into the fire, and the forge burns for seven free games. */
export const game: GameDef = {
  ...standard,
  ...files,
  grid: { landscape: lying, portrait: upright },
  orientations: ['landscape', 'portrait'],
  layers: { base: layers, free: [] },
  lines: [{ path: [1, 1, 1], color: 0x00ffff }],
  playsAllLines: true,
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  cap: 777,
  flow: [fromFreeGame, ...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  // No total stands there that would have to fade.
  ends: { ...standard.ends, F_CHEKRESULT: { by: ['time'] } },
  announceIf: { SHOWWIN: isCounted },
  // The free game begins by itself when the fire has flared up.
  hold: { ...REFERENCE_HOLD, F_WAIT_START: 1, F_CHEKRESULT: 1 },
  press: { ...REFERENCE_PRESS, F_WAIT_START: 'next', F_CHEKRESULT: 'next' },
  // They move until the reels turn again: no news comes over those that bring more free games.
  movesOn: ['F_SHOW_RETIGGER', 'ENDGAME', 'SHOWJP', 'IDLE'],
  physics: { ...standard.physics, wrap: 1 },
  stopsApart: () => 0.1,
  fastStop: () => 'all',
  steps: { beforeFirstStop: () => 0.3 },
  frame: 'none',
  quiet: quietMinus,
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: [LONG, EFFECTS, ...ANNOUNCED],
    SHOWWIN: [
      ...when((game) => isCounted(game) && isSmall(game), { duck: 0.7 }, { roll: 'winRolling' }),
      ...when((game) => isCounted(game) && guards.tier(game), { roll: 'band' }),
    ],
    'free counted': [EFFECTS, RINGS],
    'free cut': [RINGS],
    F_SHOWWIN: when(pays, { duck: 0.7 }, { roll: 'winRolling' }),
    F_CHEKRESULT: [LONG, EFFECTS, MUSIC, BASE_MUSIC],
  },
  stage: { base: stage, free: [] },
  mask: [],
  climb: 0,
}
