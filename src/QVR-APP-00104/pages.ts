import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import type { Group, State } from '../slotgame/states'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { isStrong, multiplierOf, won, wonBig } from './multiplier'
import { files } from './resource'

export const REELS = { landscape: GRID_5X3.landscape.centre, portrait: GRID_5X3.portrait.centre } as const
/** Upright everything at the reels is smaller. */
const SMALL = GRID_5X3.portrait.cell[0] / GRID_5X3.landscape.cell[0]
export const SCALE = { landscape: 1, portrait: SMALL } as const
/** The upper edge of the frame, from the middle of the reels. */
const TOP = 252

/** What stands on the frame has more room upright. */
const TALL = 1.8
export const ON_FRAME = {
  at: {
    landscape: [REELS.landscape[0], REELS.landscape[1] + TOP],
    portrait: [REELS.portrait[0], REELS.portrait[1] + TOP * SMALL],
  },
  scale: { landscape: 1, portrait: TALL * SMALL },
} as const satisfies StageNode

/** The middle of the reels; what stands in it is placed from there. */
const reels: StageNode = { name: 'reels', at: REELS, scale: SCALE }

// The burning frame

/** Seconds in which flames open. */
const OPENS = 31 / 30

/** Flames that open at a time and go on burning. */
const kindle = (node: readonly string[], at: number, kind: 'BURN_B' | 'BURN_S'): readonly Step[] => [
  { at, node, do: 'clip', to: `${kind}_OPEN` },
  { at: at + OPENS, node, do: 'clip', to: `${kind}_LOOP`, loop: true },
]
const [SIDES, EDGE, FLAMES, FEET] = (['side', 'edge', 'flames', 'foot'] as const).map((name) => [
  `${name}_left`,
  `${name}_right`,
]) as [string[], string[], string[], string[]]

/** A flame on the left, and its mirror image on the right. */
const both = (names: readonly string[], [x, y]: Place, more: StageNode = {}): readonly StageNode[] =>
  names.map((name, i) => {
    const side = i ? -1 : 1
    return { in: 'reels', name, at: [-x * side, y], ...more, scale: [side, 1], turn: (more.turn ?? 0) * side }
  })

/** Fire runs around the reels in three waves: along the top, down the sides, and below them. */
const burning = (group: Group, opens: State, closes: readonly State[], when?: PageDef['when']): PageDef => ({
  group,
  opens,
  closes,
  when,
  depth: 4,
  nodes: [
    reels,
    ...both(FEET, [222, -240], { turn: -90 }),
    ...both(FLAMES, [222, 236], { anchor: [0.5, 0] }),
    ...both(EDGE, [222, 236], { anchor: [0.5, 0] }),
    ...both(SIDES, [452, 0]),
  ],
  steps: [
    { at: 0, node: EDGE, do: 'clip', to: 'BURN_S' },
    ...kindle(FLAMES, 0, 'BURN_S'),
    ...kindle(SIDES, 0.4, 'BURN_B'),
    ...kindle(FEET, 1, 'BURN_B'),
  ],
  leave: [fades([...FEET, ...FLAMES, ...EDGE, ...SIDES], 0)],
})

// What comes down before the reels

const font = files.font('fs_check_number_png')

/** A slab of rock falls over the darkened reels. */
const ground: readonly StageNode[] = [
  reels,
  { in: 'reels', name: 'dark', picture: 'bg_hidden_png', at: [0, 0], opacity: 0 },
  { in: 'reels', name: 'tile', picture: 'fs_tile_png', at: [0, 2 * TOP], hidden: true },
]
const falls: readonly Step[] = [
  { at: 0, node: 'dark', do: 'fade', to: 204, time: 0.5 },
  { at: 0.5, node: 'tile', do: 'show' },
  { at: 0.5, node: 'tile', do: 'move', to: [0, -10], time: 0.3 },
  { at: 0.8, node: 'tile', do: 'move', to: [0, 0], time: 0.1 },
  { at: 0.9, node: 'tile', do: 'move', to: [0, -10], time: 0.1 },
]
const words = (picture: string): StageNode => ({ in: 'tile', picture, at: [438, 238] })
/** Seconds for which the news of more free games stand. */
export const NEWS = 4

const news = freePages({
  ground,
  steps: falls,
  start: {
    group: 'base',
    opens: 'F_TRANSLATE',
    closes: 'F_WAIT_START',
    ends: { state: 'F_PRE_WAIT_START', press: 0 },
    depth: 5,
    nodes: [
      words('fs_waitstartwords_png'),
      count(spinsWon, font, { in: 'tile', at: [438, 252] }),
      {
        in: 'reels',
        name: 'start',
        button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
        at: [0, -186],
        opacity: 0,
      },
    ],
    steps: [appears('start', 1.3)],
    leave: [fades(['dark', 'tile', 'start'], 0)],
  },
  more: {
    closes: ['F_BEFORE_PRE_SHOWWIN', 'F_PRE_SHOWWIN', 'F_SHOWWIN'],
    depth: 5,
    nodes: [words('fs_retriggerwords_png'), count(spinsWon, font, { in: 'tile', at: [438, 218] })],
    steps: [fades(['dark', 'tile'], NEWS - 0.5)],
  },
  full: {
    closes: ['F_BEFORE_PRE_SHOWWIN', 'F_PRE_SHOWWIN', 'F_SHOWWIN'],
    depth: 5,
    nodes: [words('fs_maxspins_png')],
    steps: [fades(['dark', 'tile'], NEWS - 0.5)],
  },
  total: {
    depth: 5,
    nodes: [words('fs_checkwords_png'), count(freeWin, font, { in: 'tile', at: [438, 231], fit: 0.85 * 876 })],
  },
  nothing: { depth: 5, nodes: [words('fs_gamecomplete')] },
})

// The multiplier of a free spin

const NUMBERS = ['x', 'number']
const BURST = ['x_burst', 'number_burst']

/** The number comes out of the rock with so many digits; a large one bursts, and the fire flares up. */
function reveal(digits: 1 | 2, strong: boolean): PageDef {
  const [left, right] = digits === 1 ? [0.5, 0.5] : [0.75, 0.65]
  const [x, number] = [-56 * left, 56 * right]
  const font = files.font('multiple_num_png')
  const foot = { in: 'top', anchor: [0.5, 0] } as const
  const slides = (node: string, from: number, to: number, at: number): readonly Step[] => [
    { at: 0, node, do: 'move', to: [from, 0] },
    { at, node, do: 'fade', to: 255 },
    { at, node, do: 'move', to: [to, 0], time: 0.4 },
    { at, node, do: 'scale', to: 1.6, time: 0.2 },
    { at: at + 0.2, node, do: 'scale', to: 1, time: 0.2 },
  ]
  return {
    group: 'free',
    opens: 'F_SPINSTOPING',
    closes: ['F_SPIN', 'F_CHEKRESULT'],
    depth: 4.5,
    when: (game) => String(multiplierOf(game)).length === digits && isStrong(game) === strong,
    nodes: [
      { name: 'top', ...ON_FRAME },
      {
        ...foot,
        name: 'fire',
        at: [0, -12],
        rows: [
          { on: 'F_SHOWWIN', when: (game) => won(game) && !strong, do: 'play', clip: 'FIRE_S', loop: true },
          { on: 'F_SHOWWIN', when: (game) => won(game) && strong, do: 'play', clip: 'FIRE_BON', next: 'FIRE_S' },
        ],
      },
      { in: 'top', name: 'glow', picture: 'anm_grifol_light_png', at: [0, -12] },
      { ...foot, name: 'x_burst', picture: 'multiple_x', at: [x, 0], opacity: 0 },
      { ...count(multiplierOf, font, { in: 'top', name: 'number_burst', at: [number, 42] }), opacity: 0 },
      { ...foot, name: 'x', picture: 'multiple_x', at: [x, 0], scale: 0, opacity: 0 },
      { ...count(multiplierOf, font, { ...foot, name: 'number', at: [number, 0] }), scale: 0, opacity: 0 },
    ],
    steps: [
      ...slides('x', x + 100 * left, x, 0.3),
      ...slides('number', number - 100 * left, number, 0.7),
      ...(strong
        ? ([
            { at: 1.05, node: BURST, do: 'fade', to: 128 },
            { at: 1.1, node: BURST, do: 'scale', to: 4, time: 0.3 },
            { at: 1.1, node: BURST, do: 'fade', to: 0, time: 0.3 },
            { at: 1.1, node: 'fire', do: 'clip', to: 'FIRE_BON' },
          ] satisfies Step[])
        : []),
    ],
    leave: [fades([...NUMBERS, 'glow', 'fire'], 0)],
  }
}

/** For a large win the borders between the reels catch fire, from the middle outwards. */
const borders: PageDef = {
  group: 'free',
  opens: 'F_SHOWWIN',
  closes: ['F_WAIT', 'F_SPIN'],
  when: wonBig,
  depth: 2,
  nodes: [
    reels,
    ...Array.from({ length: 6 }, (_, i): StageNode => ({ in: 'reels', name: `border_${i}`, at: [440 - 176 * i, 0] })),
    ...both(EDGE, [222, 228], { anchor: [0.5, 0] }),
  ],
  steps: [
    { at: 0, node: EDGE, do: 'clip', to: 'BURN_S' },
    { at: 0, node: ['border_2', 'border_3'], do: 'clip', to: 'BURN_B' },
    { at: 0.1, node: ['border_1', 'border_4'], do: 'clip', to: 'BURN_B' },
    { at: 0.3, node: ['border_0', 'border_5'], do: 'clip', to: 'BURN_B' },
  ],
}

export const pages: readonly PageDef[] = [
  burning('base', 'F_TRANSLATE', ['F_WAIT_START']),
  burning('base', 'BEFORE_PRE_SHOWWIN', ['PRE_SHOWWIN']),
  burning('free', 'F_SHOW_RETIGGER', ['F_BEFORE_PRE_SHOWWIN', 'F_PRE_SHOWWIN', 'F_SHOWWIN']),
  burning('free', 'F_BEFORE_PRE_SHOWWIN', ['F_PRE_SHOWWIN', 'F_SHOWWIN']),
  ...([1, 2] as const).flatMap((digits) => [reveal(digits, false), reveal(digits, true)]),
  borders,
  ...news,
]
