import { DIGITS_X } from '../lib/number_cells'
import type { GameDef } from '../slotgame/definition'
import {
  type FlowRow,
  freePreShow,
  type Guard,
  guards,
  lineWinOrTier,
  nextRound,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { TallSymbol } from '../slotgame/reels/tall'
import { COUNTS_SCATTERS, EFFECTS, LONG, MUSIC, othersPay, RINGS, TOTAL, when } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import type { WinData } from '../slotgame/win_data'
import { climbToTheEnd, FREE_LAYERS, GRID_5X4, standard, withReels } from '../slotlib/standard'
import { ColumnReels } from './column_reels'
import { casts, HEROES, isKind, KINDS, kindOf } from './heroes'
import { ARRIVAL, pages } from './pages'
import { files } from './resource'

/** Free games that a mask of each kind brings. */
const SPINS = 8

const REELS = GRID_5X4.landscape.centre

const stage = (...pictures: readonly StageNode[]): readonly StageNode[] => [
  ...pictures,
  { picture: 'frame', at: REELS },
  { picture: 'logo', at: [640, 660], z: 1 },
  { skeleton: 'banner_json', play: 'turn', at: [972, 652], z: 1 },
]

/** What only one kind of free games shows. */
const ofKind = (kind: number, node: StageNode): StageNode => ({
  ...node,
  hidden: true,
  rows: [
    ...(node.rows ?? []),
    { on: ['F_WAIT_START', 'F_SPIN'], do: 'hide' },
    { on: ['F_WAIT_START', 'F_SPIN'], when: isKind(kind), do: 'show' },
  ],
})
/** Its land is there before the heroes come. */
const landOf = (kind: number): StageNode =>
  ofKind(kind, {
    picture: `fs_bg_${kind}`,
    z: -2,
    rows: [
      { on: 'F_TRANSLATE_FEATURE', do: 'hide', time: 0.4 },
      { on: 'F_TRANSLATE_FEATURE', when: isKind(kind), do: 'show', time: 0.4 },
    ],
  })

// Free games of other kinds that were won wait for their turn, and are counted beside the reels.

/** The other kinds while one is played. */
const OTHERS = [
  [2, 1],
  [2, 0],
  [0, 1],
] as const
const waiting = (game: Game, slot: number): number => OTHERS[kindOf(game)]![slot]!
const owed = (game: Game, slot: number): number => Math.ceil(game.math.queued(KINDS[waiting(game, slot)]) / SPINS)
const hasJustWon = (game: Game, slot: number): boolean =>
  game.math.current?.won.some(({ module }) => module === KINDS[waiting(game, slot)]) === true

const counter = (slot: number, y: number): readonly StageNode[] => [
  {
    name: `waiting${slot}`,
    picture: (game) => `bonus_icon_${waiting(game, slot)}`,
    at: [90, y],
    z: 2,
    hidden: true,
    rows: [
      { on: ['F_TRANSLATE_FEATURE', 'F_SPIN'], do: 'hide' },
      { on: ['F_TRANSLATE_FEATURE', 'F_SPIN', 'F_RETRIGGER'], when: (game) => owed(game, slot) > 0, do: 'show' },
    ],
  },
  {
    in: `waiting${slot}`,
    at: [118, 34],
    scale: 1.4,
    number: {
      font: { ...files.font('bonus_add_number'), cells: DIGITS_X },
      value: (game) => owed(game, slot),
      prefix: 'X',
    },
    rows: [{ on: 'F_RETRIGGER', when: (game) => hasJustWon(game, slot), do: 'swell', to: 1.2, time: 0.2 }],
  },
]

/** A page with the heroes opens the free games of each kind, and columns of their element bring its reels. */
const flow: readonly FlowRow[] = [
  { from: 'F_TRANSLATE', to: 'TRANSLATE_WAIT_START' },
  { from: 'TRANSLATE_WAIT_START', to: 'F_WAIT_START' },
  ...nextRound('F_TRANSLATE_FEATURE'),
  { from: 'F_TRANSLATE_FEATURE', to: 'F_WAIT_START' },
  { from: 'F_WAIT_START', to: 'F_PLAY_COLUMN_ANIM' },
  { from: 'F_PLAY_COLUMN_ANIM', to: 'F_SPIN' },
  { from: 'F_RETRIGGER', when: guards.ownModuleWon, to: 'F_SHOW_RETIGGER' },
  { from: 'F_RETRIGGER', to: 'F_SHOWWIN' },
]

/** Masks of water above masks of fire stand on one pole. */
const POLE: TallSymbol = { of: [1, 2], parts: [14, 15] }

/** A mask of a pole may win alone, or without the other in sight: then it moves as any other. */
const masksAlone = (result: WinData, { grid }: Game): WinData => ({
  ...result,
  stages: result.stages.map((stage) => ({
    ...stage,
    winMap: stage.winMap.map((id, cell, map) => {
      const part = POLE.parts.indexOf(id)
      if (part < 0) return id
      const other = part ? cell - 1 : cell + 1
      const both = map[other] === POLE.parts[1 - part] && grid.reelOf(other) === grid.reelOf(cell)
      return both ? id : POLE.of[part]!
    }),
  })),
})

const wins =
  (module: string): Guard =>
  ({ math }) =>
    math.current?.won[0]?.module === module

/** Five reels, 1024 ways. Masks of water and of fire open free games of their own, which wait for each other. */
export const game: GameDef = {
  ...standard,
  ...files,
  grid: GRID_5X4,
  modules: {
    FS3: { music: 'sound_featurebackground2' },
  },
  layers: {
    ...standard.layers,
    free: withReels(FREE_LAYERS, ColumnReels),
  },
  tall: [POLE],
  nearWin: [
    { role: 'scatter', need: 3, firstSound: 0 },
    { role: 'bonus', need: 3, firstSound: 0 },
  ],
  cap: 200,
  retrigger: 'perModule',
  flow: [...flow, ...freePreShow, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { PRE_SHOWWIN: lineWinOrTier },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: ARRIVAL, F_TRANSLATE_FEATURE: ARRIVAL },
  press: { ...REFERENCE_PRESS, TRANSLATE_WAIT_START: 'page' },
  fastStop: () => 'turning',
  // The same heroes leave under the same darkness: nobody is seen twice.
  wayIn: 'covered',
  blink: { base: 0.6915, free: 0.6915 },
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_126' },
  clearsWins: 'all',
  sounds: {
    ...standard.sounds,
    F_TRIGGER: [{ play: (game) => (wins('FS3')(game) ? 'sound_trigger2' : 'sound_trigger') }],
    F_SHOWSCATTERWIN: COUNTS_SCATTERS,
    // What scatters pay alone ends when the heroes come.
    'scatters counted': when(othersPay, RINGS),
    'scatters cut': [EFFECTS, RINGS],
    F_TRANSLATE_FEATURE: standard.sounds.F_TRANSLATE,
    F_RETRIGGER: [{ play: (game) => (wins('FS3')(game) ? 'sound_trigger2' : 'sound_retrigger') }],
    F_SHOW_RETIGGER: [{ stop: 'sound_retrigger' }, { stop: 'sound_trigger2' }],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL],
  },
  stage: {
    base: stage(
      { picture: 'bs_bg', z: -2 },
      { picture: 'bs_reel_bg', at: REELS, z: -1 },
      { picture: 'ways', at: [90, 360], z: 1 },
      ...HEROES.map(
        ({ skeleton, home, size }): StageNode => ({
          skeleton,
          play: 'rest',
          at: home,
          scale: size,
          z: 2,
          rows: [
            { on: 'F_TRANSLATE', do: 'hide', time: 0.3 },
            { on: ['F_CHEKRESULT', 'SPINSTOPING'], do: 'show' },
          ],
        }),
      ),
    ),
    free: stage(
      ...casts.flatMap(({ roles }, kind) => [
        landOf(kind),
        ofKind(kind, { picture: `fs_reel_bg_${kind}`, at: REELS, z: -1 }),
        ...roles.map(
          ({ skeleton, rests }): StageNode => ({
            skeleton,
            play: 'rest',
            ...rests,
            z: 2,
            hidden: true,
            rows: [
              { on: 'F_TRANSLATE_FEATURE', do: 'hide', time: 0.5 },
              // They tell the news.
              { on: ['F_SHOW_RETIGGER', 'F_CHEKRESULT'], do: 'hide' },
              { on: ['F_WAIT_START', 'F_SPIN'], do: 'hide' },
              // Those that have sent the columns are gone now.
              { on: 'F_SPIN', when: isKind(kind), do: 'show', time: 0 },
              { on: 'F_SHOWWIN', when: isKind(kind), do: 'show' },
            ],
          }),
        ),
      ]),
      ...counter(0, 402),
      ...counter(1, 310),
    ),
  },
  mask: ['F_TRIGGER'],
  pages,
  climb: climbToTheEnd,
  steps: { deriveResult: masksAlone },
}
