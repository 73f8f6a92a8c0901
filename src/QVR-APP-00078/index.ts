import { DIGITS, DIGITS_X } from '../lib/number_cells'
import type { GameDef, LayerSlot, SymbolInfo } from '../slotgame/definition'
import {
  type FlowRow,
  freePreShow,
  type Guard,
  guards,
  hasFreeWin,
  isFull,
  lineWinOrTier,
  nextRound,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { REFERENCE_CUES } from '../slotgame/game_sounds'
import { ALL_KEYS } from '../slotgame/keys'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, Place, StageNode } from '../slotgame/stage/scenery'
import type { State } from '../slotgame/states'
import { climbToTheEnd, FREE_LAYERS, GRID_5X4, standard } from '../slotlib/standard'
import { CHANGES, ColumnReels, NEXT_COLUMN } from './column_reels'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = Array.from({ length: 16 }, (_, id) => ({ pic: `symbol_${String(id).padStart(2, '0')}` }))
Object.assign(symbols[0]!, { role: 'wild', animation: 'Wild' })
Object.assign(symbols[1]!, { role: 'scatter', animation: 'Bonus', order: 1 })
Object.assign(symbols[2]!, { role: 'bonus', animation: 'Bonus2', order: 1 })
Object.assign(symbols[3]!, { animation: 'P1' })
// Both masks on one pole
Object.assign(symbols[14]!, { role: 'scatter', animation: 'Bonus3', order: 1 })
Object.assign(symbols[15]!, { role: 'bonus', animation: 'Bonus3Foot', order: 1 })

/** The free games of the turtle, of the firebird, and of both. Their numbers are those of their pictures. */
const KINDS = ['FS1', 'FS2', 'FS3'] as const
/** Free games that a mask of each kind brings. */
const SPINS = 8
const kindOf = ({ module }: Game): number => module.look ?? 0

const REELS = [640, 356] as const

// The heroes stand beside the reels, and come to the middle to open their free games.

interface Hero {
  skeleton: string
  /** Beside the reels. */
  home: Place
  column: string
  sound: string
}
const TURTLE: Hero = { skeleton: 'turtle_json', home: [102, 176], column: 'WaterColEff', sound: 'sound_transwater' }
const FIREBIRD: Hero = { skeleton: 'firebird_json', home: [1184, 176], column: 'FireColEff', sound: 'sound_transfire' }

interface Kind {
  heroes: readonly (Hero & { from: Place; at: Place })[]
  /** The middle of what is told. */
  plate: Place
}
const kinds: readonly Kind[] = [
  { heroes: [{ ...TURTLE, from: [1900, -300], at: [1000, 350] }], plate: [430, 370] },
  { heroes: [{ ...FIREBIRD, from: [1900, -300], at: [1000, 350] }], plate: [430, 370] },
  {
    heroes: [
      { ...TURTLE, from: [1630, 350], at: [178, 350] },
      { ...FIREBIRD, from: [-350, 350], at: [1102, 350] },
    ],
    plate: [640, 370],
  },
]
/** How much larger a hero is in the middle. */
const NEAR = 2.2

const hide = (...on: State[]) => ({ on, do: 'fadeOut', time: 0.3 }) as const
const heroAtHome = ({ skeleton, home }: Hero, rows: StageNode['rows']): StageNode => ({
  skeleton,
  play: 'rest',
  at: home,
  z: 2,
  rows,
})

const stage = (...pictures: readonly StageNode[]): readonly StageNode[] => [
  ...pictures,
  { picture: 'frame', at: REELS },
  { picture: 'logo', at: [640, 660], z: 1 },
  { skeleton: 'banner_json', play: 'turn', at: [252, 674], z: 1 },
]

const isKind =
  (kind: number): Guard =>
  (game) =>
    kindOf(game) === kind
/** What only one kind of free games shows. */
const ofKind = (kind: number, node: StageNode): StageNode => ({
  ...node,
  hidden: true,
  rows: [
    { on: ['F_WAIT_START', 'F_SPIN'], do: 'hide' },
    { on: ['F_WAIT_START', 'F_SPIN'], when: isKind(kind), do: 'show' },
  ],
})

// Free games of other kinds that were won wait for their turn, and are counted above the reels.

/** The other kinds while one is played. */
const OTHERS = [
  [2, 1],
  [2, 0],
  [0, 1],
] as const
const waiting = (game: Game, slot: number): number => OTHERS[kindOf(game)]![slot]!
/** What a spin has just won counts from its announcement on. */
function owed(game: Game, slot: number): number {
  const { math, controller } = game
  const module = KINDS[waiting(game, slot)]!
  const unseen = controller.state === 'F_SPINSTOPING' && hasJustWon(game, slot)
  return Math.ceil(math.queued(module) / SPINS) - (unseen ? 1 : 0)
}
const hasJustWon = (game: Game, slot: number): boolean =>
  game.math.current?.won.some(({ module }) => module === KINDS[waiting(game, slot)]) === true

const counter = (slot: number, y: number): readonly StageNode[] => [
  {
    name: `waiting${slot}`,
    picture: (game) => `bonus_icon_${waiting(game, slot)}`,
    at: [50, y],
    z: 2,
    hidden: true,
    rows: [
      { on: ['F_TRANSLATE_FEATURE', 'F_SPIN'], do: 'hide' },
      { on: ['F_SPIN', 'F_RETRIGGER'], when: (game) => owed(game, slot) > 0, do: 'show' },
      { on: 'F_RETRIGGER', when: (game) => hasJustWon(game, slot), do: 'swell' },
    ],
  },
  {
    in: `waiting${slot}`,
    at: [98, 28],
    scale: 1.4,
    number: {
      font: { picture: 'bonus_add_number', cell: [14, 56], cells: DIGITS_X },
      value: (game) => owed(game, slot),
      prefix: 'X',
    },
  },
]

// Pages

const font: FontDef = { picture: 'check_win_number', cell: [40, 148], cells: DIGITS }
const shade: StageNode = { name: 'shade', picture: 'shade', scale: 80 }
const appears = (node: string, at: number, time = 0.5): Step => ({ at, node, do: 'fade', to: 255, time })

const plateOf = (kind: number, ...content: readonly StageNode[]): readonly StageNode[] => [
  { name: 'plate', picture: `tile_${kind}`, at: kinds[kind]!.plate },
  ...content.map((node): StageNode => ({ in: 'plate', ...node })),
]
const invitation = (kind: number): readonly StageNode[] =>
  plateOf(
    kind,
    { picture: `trigger_info_${kind}` },
    { at: [350, 228], scale: 1.25, number: { font, value: ({ math }) => math.freeSpins.award } },
  )

const rises = (kind: number, at: number): readonly Step[] => {
  const [x, y] = kinds[kind]!.plate
  return [
    { at: 0, node: 'plate', do: 'move', to: [x, y - 30] },
    { at, node: 'plate', do: 'move', to: [x, y], time: 0.5, ease: 'sineIn' },
    appears('plate', at),
  ]
}

/** Seconds until the heroes are there, and the free games are told. */
const ARRIVAL = 2.5

/** A single hero comes flying from afar; two cross each other. */
function comes(kind: number): readonly Step[] {
  const { heroes } = kinds[kind]!
  const together = heroes.length > 1
  return [
    { at: 0.5, node: '', do: 'sound', to: together ? 'sound_doublein' : 'sound_singlein' },
    ...heroes.flatMap(({ skeleton, at }): Step[] => [
      { at: 0.5, node: skeleton, do: 'show' },
      { at: 0.6, node: skeleton, do: 'clip', to: 'trans' },
      { at: 0.867, node: skeleton, do: 'move', to: at, time: 0.833, ease: 'sineOut' },
      { at: 0.867, node: skeleton, do: 'scale', to: NEAR, time: 0.833, ease: 'sineOut' },
      { at: 0.867, node: skeleton, do: 'turn', to: 0, time: 1.2, ease: 'backOut' },
      { at: ARRIVAL, node: skeleton, do: 'clip', to: 'rest', loop: true },
    ]),
  ]
}

const arrival = (kind: number): Pick<PageDef, 'when' | 'nodes' | 'steps'> => ({
  when: isKind(kind),
  nodes: [
    { ...shade, opacity: 0 },
    ...kinds[kind]!.heroes.map(
      ({ skeleton, from }): StageNode => ({
        name: skeleton,
        skeleton,
        at: from,
        scale: kinds[kind]!.heroes.length > 1 ? NEAR : 6,
        turn: -15,
        hidden: true,
      }),
    ),
    ...invitation(kind).map((node) => (node.name === 'plate' ? { ...node, opacity: 0 } : node)),
    {
      in: 'plate',
      at: [350, 62],
      button: { up: `start_up_${kind}`, down: `start_down_${kind}` },
    },
  ],
  steps: [appears('shade', 0), ...comes(kind), ...rises(kind, ARRIVAL)],
})

const trigger = (kind: number): PageDef => ({
  ...arrival(kind),
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  ends: { state: 'TRANSLATE_WAIT_START', press: 0 },
})
const next = (kind: number): PageDef => ({
  ...arrival(kind),
  group: 'free',
  opens: 'F_TRANSLATE_FEATURE',
  closes: 'F_PLAY_COLUMN_ANIM',
  ends: { state: 'F_WAIT_START', press: 0 },
})

const COLUMNS = [0, 1, 2, 3, 4] as const
/** Seconds that a column lasts, and that the new reels are shown before they turn. */
const [COLUMN, SHOWN] = [1.833, 1]

/** The heroes go to their places, and send columns of their element over the reels. */
function departure(kind: number): PageDef {
  const { heroes, plate } = kinds[kind]!
  const { leaves, crosses } = CHANGES[KINDS[kind]!]!
  // The last hero's columns change the reels.
  const rising = [...heroes].reverse().map((hero, i) => ({ ...hero, rises: leaves + i * crosses }))
  return {
    group: 'free',
    opens: 'F_PLAY_COLUMN_ANIM',
    when: isKind(kind),
    closes: 'F_SPIN',
    ends: { state: 'F_PLAY_COLUMN_ANIM', after: leaves + crosses + COLUMN + SHOWN },
    nodes: [
      ...rising.flatMap(({ column }) =>
        COLUMNS.map(
          (reel): StageNode => ({
            name: `${column}${reel}`,
            clip: column,
            pause: 99,
            at: [REELS[0] + (reel - 2) * 176, REELS[1]],
            hidden: true,
          }),
        ),
      ),
      ...invitation(kind),
      ...heroes.map(({ skeleton, at }): StageNode => ({ name: skeleton, skeleton, play: 'rest', at, scale: NEAR })),
    ],
    steps: [
      { at: 0.09, node: 'plate', do: 'move', to: [plate[0], plate[1] - 30], time: 0.5, ease: 'sineIn' },
      { at: 0.09, node: 'plate', do: 'fade', to: 0, time: 0.5 },
      ...heroes.flatMap(({ skeleton, home }): Step[] => [
        { at: 0, node: skeleton, do: 'clip', to: 'trans' },
        { at: 0.3, node: skeleton, do: 'move', to: home, time: leaves - 0.5, ease: 'sineInOut' },
        { at: 0.3, node: skeleton, do: 'scale', to: 1, time: leaves - 0.5, ease: 'sineInOut' },
        { at: leaves, node: skeleton, do: 'clip', to: 'rest', loop: true },
      ]),
      ...rising.flatMap(({ column, sound, rises: at }): Step[] => [
        { at, node: '', do: 'sound', to: sound },
        ...COLUMNS.flatMap((reel): Step[] => [
          { at: at + reel * NEXT_COLUMN, node: `${column}${reel}`, do: 'show' },
          { at: at + reel * NEXT_COLUMN, node: `${column}${reel}`, do: 'clip', to: column },
        ]),
      ]),
    ],
  }
}

/** The heroes stand beside what they tell. */
const news = (
  kind: number,
  at: number,
  ...content: readonly StageNode[]
): Pick<PageDef, 'group' | 'nodes' | 'steps'> => ({
  group: 'free',
  nodes: [
    { ...shade, opacity: 0 },
    ...kinds[kind]!.heroes.map(
      ({ skeleton, at }): StageNode => ({ name: skeleton, skeleton, play: 'rest', at, scale: NEAR, opacity: 0 }),
    ),
    ...plateOf(kind, ...content).map((node) => (node.name === 'plate' ? { ...node, opacity: 0 } : node)),
  ],
  steps: [
    appears('shade', 0),
    ...kinds[kind]!.heroes.map(({ skeleton }) => appears(skeleton, 0, 0.3)),
    ...rises(kind, at),
  ],
})

const retrigger = (kind: number): PageDef => ({
  ...news(
    kind,
    0,
    { picture: 'retrigger_info' },
    { at: [350, 206], scale: 1.4, number: { font, value: ({ math }) => math.freeSpins.award } },
  ),
  opens: 'F_SHOW_RETIGGER',
  when: (game) => isKind(kind)(game) && !isFull(game),
  closes: 'F_SHOWWIN',
})
const retriggerMax = (kind: number): PageDef => ({
  ...news(kind, 0, { picture: 'retrigger_max' }),
  opens: 'F_SHOW_RETIGGER',
  when: (game) => isKind(kind)(game) && isFull(game),
  closes: 'F_SHOWWIN',
})

const total = (kind: number): PageDef => ({
  ...news(
    kind,
    0.5,
    { picture: 'check_words' },
    {
      at: [350, 206],
      number: {
        font,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 600,
      },
    },
  ),
  opens: 'F_CHEKRESULT',
  when: (game) => isKind(kind)(game) && hasFreeWin(game),
  closes: 'SHOWWIN',
})
const nothing = (kind: number): PageDef => ({
  ...news(kind, 0.5, { picture: 'not_win_end' }),
  opens: 'F_CHEKRESULT',
  when: (game) => isKind(kind)(game) && !hasFreeWin(game),
  closes: 'SHOWWIN',
})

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

const wins =
  (module: string): Guard =>
  ({ math }) =>
    math.current?.won[0]?.module === module

/** Five reels, 1024 ways. Masks of water and of fire open free games of their own, which wait for each other. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00078',
  grid: GRID_5X4,
  modules: {
    FS1: { look: 0 },
    FS2: { look: 1 },
    FS3: { look: 2, music: 'sound_featurebackground2' },
  },
  layers: {
    ...standard.layers,
    free: FREE_LAYERS.map(
      (slot): LayerSlot =>
        slot.name === 'reels' ? { ...slot, make: (game, group) => new ColumnReels(game, group) } : slot,
    ),
  },
  symbols,
  tall: [{ of: [1, 2], parts: [14, 15] }],
  nearWin: [
    { role: 'scatter', need: 3 },
    { role: 'bonus', need: 3 },
  ],
  cap: 200,
  retrigger: 'perModule',
  res,
  clips: animation,
  later,
  help,
  flow: [...flow, ...freePreShow, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { PRE_SHOWWIN: lineWinOrTier },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: ARRIVAL, F_TRANSLATE_FEATURE: ARRIVAL },
  press: { ...REFERENCE_PRESS, TRANSLATE_WAIT_START: 'page' },
  keys: ALL_KEYS,
  sceneAt: 'F_WAIT_START',
  blink: { base: 0.6915, free: 0.6915, inWait: false, atOnce: true },
  frame: { skeleton: 'game_frame_json', clip: 'blue_172_126' },
  soundCues: [
    ...REFERENCE_CUES.filter(({ on }) => on !== 'F_TRIGGER' && on !== 'F_RETRIGGER'),
    { on: 'F_TRIGGER', when: wins('FS3'), do: [{ play: 'sound_trigger2' }] },
    { on: 'F_TRIGGER', when: (game) => !wins('FS3')(game), do: [{ play: 'sound_trigger' }] },
    { on: 'F_RETRIGGER', when: wins('FS3'), do: [{ play: 'sound_trigger2' }] },
    { on: 'F_RETRIGGER', when: (game) => !wins('FS3')(game), do: [{ play: 'sound_retrigger' }] },
    { on: 'F_TRANSLATE', do: [{ music: 'sound_featurebackground' }] },
    { on: 'F_TRANSLATE_FEATURE', do: [{ stop: 'effects' }, { music: 'sound_featurebackground' }] },
  ],
  stage: {
    base: stage(
      { picture: 'bs_bg', z: -2 },
      { picture: 'bs_reel_bg', at: REELS, z: -1 },
      { picture: 'ways', at: [90, 360], z: 1 },
      ...[TURTLE, FIREBIRD].map((hero) =>
        heroAtHome(hero, [hide('F_TRANSLATE'), { on: ['F_CHEKRESULT', 'SPINSTOPING'], do: 'show' }]),
      ),
    ),
    free: stage(
      ...KINDS.flatMap((_, kind) => [
        ofKind(kind, { picture: `fs_bg_${kind}`, z: -2 }),
        ofKind(kind, { picture: `fs_reel_bg_${kind}`, at: REELS, z: -1 }),
      ]),
      ...[TURTLE, FIREBIRD].map((hero, i) => ({
        ...heroAtHome(hero, [
          hide('F_TRANSLATE_FEATURE', 'F_SHOW_RETIGGER', 'F_CHEKRESULT'),
          { on: ['F_WAIT_START', 'F_SPIN'], do: 'hide' },
          { on: ['F_SPIN', 'F_SHOWWIN'], when: (game) => kindOf(game) !== 1 - i, do: 'show' },
        ]),
        hidden: true,
      })),
      ...counter(0, 396),
      ...counter(1, 322),
    ),
  },
  pages: KINDS.flatMap((_, kind) =>
    [trigger, next, departure, retrigger, retriggerMax, total, nothing].map((page) => page(kind)),
  ),
  climb: climbToTheEnd,
}
