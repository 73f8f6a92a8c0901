import { type Guard, guards } from '../slotgame/flow'
import { DIMS } from '../slotgame/stage/ly_theme'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import type { Group, State } from '../slotgame/states'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { files } from './resource'
import { rules } from './rules'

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

/** The rock on the upper edge of the frame. */
export const EMBLEM = {
  at: {
    landscape: [REELS.landscape[0], REELS.landscape[1] + TOP - 12],
    portrait: [REELS.portrait[0], REELS.portrait[1] + (TOP - 12) * SMALL],
  },
  scale: SCALE,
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
const burning = (group: Group, opens: State, closes: readonly State[]): PageDef => ({
  group,
  opens,
  closes,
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

/** The reels go dark in so many seconds, within the fire around them. */
const dims = (
  group: Group,
  opens: State,
  closes: PageDef['closes'],
  steps: readonly Step[] = [],
  time = 0.5,
): PageDef => ({
  group,
  opens,
  closes,
  depth: 3.5,
  nodes: [reels, { in: 'reels', name: 'dark', picture: 'bg_hidden_png', at: [0, 0], opacity: 0 }],
  steps: [{ at: 0, node: 'dark', do: 'fade', to: 204, time }, ...steps],
  leave: [fades('dark', 0)],
})

/** A slab of rock falls from above the screen. */
const ground: readonly StageNode[] = [
  reels,
  { in: 'reels', name: 'tile', picture: 'fs_tile_png', at: { landscape: [0, 840], portrait: [0, 1240] } },
]
const falls: readonly Step[] = [
  { at: 0.5, node: 'tile', do: 'move', to: [0, -10], time: 0.3 },
  { at: 0.8, node: 'tile', do: 'move', to: [0, 0], time: 0.1 },
  { at: 0.9, node: 'tile', do: 'move', to: [0, -10], time: 0.1 },
]
const words = (picture: string): StageNode => ({ in: 'tile', picture, at: [438, 238] })
/** Seconds for which the news of more free games stand, and what comes after them. */
export const NEWS = 4
const NEWS_OVER: readonly State[] = ['F_BEFORE_PRE_SHOWWIN', 'F_PRE_SHOWWIN', 'F_SHOWWIN']

/** There was no room for all free games that the eggs bring. */
const isCut: Guard = ({ math }) => {
  const { symbol, spins = [] } = rules.scatters[0]!
  const eggs = math.current?.stages[0]?.window.filter((id) => id === symbol) ?? []
  return math.freeSpins.award < (spins[eggs.length - 1] ?? 0)
}

const news = freePages({
  ground,
  steps: falls,
  start: {
    group: 'base',
    opens: 'F_TRANSLATE',
    closes: 'F_WAIT_START',
    ends: { state: 'F_PRE_WAIT_START', press: 0, early: true },
    depth: 5,
    nodes: [
      words('fs_waitstartwords_png'),
      count(spinsWon, font, { in: 'tile', at: [438, 240] }),
      {
        in: 'reels',
        name: 'start',
        button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
        at: [0, -186],
        opacity: 0,
      },
    ],
    steps: [appears('start', 1.3)],
  },
  more: {
    when: (game) => !isCut(game),
    closes: NEWS_OVER,
    depth: 5,
    nodes: [words('fs_retriggerwords_png'), count(spinsWon, font, { in: 'tile', at: [438, 218] })],
    steps: [fades('tile', NEWS - 0.5)],
  },
  full: {
    when: isCut,
    closes: NEWS_OVER,
    depth: 5,
    nodes: [words('fs_maxspins_png')],
    steps: [fades('tile', NEWS - 0.5)],
  },
  total: {
    depth: 5,
    nodes: [words('fs_checkwords_png'), count(freeWin, font, { in: 'tile', at: [438, 231], fit: 0.85 * 876 })],
  },
  nothing: { depth: 5, nodes: [words('fs_gamecomplete')] },
})

/** For a large win the borders between the reels catch fire, from the middle outwards. */
const borders: PageDef = {
  group: 'free',
  opens: 'F_SHOWWIN',
  closes: 'F_SPIN',
  when: guards.tier,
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
  dims('base', 'F_TRANSLATE', 'F_WAIT_START'),
  // The darkness around the eggs goes meanwhile.
  dims('free', 'F_SHOW_RETIGGER', NEWS_OVER, [fades('dark', NEWS - 0.5)], DIMS),
  dims('free', 'F_CHEKRESULT', 'SHOWWIN'),
  burning('base', 'F_TRANSLATE', ['F_WAIT_START']),
  burning('base', 'BEFORE_PRE_SHOWWIN', ['PRE_SHOWWIN']),
  burning('free', 'F_SHOW_RETIGGER', NEWS_OVER),
  burning('free', 'F_BEFORE_PRE_SHOWWIN', ['F_PRE_SHOWWIN', 'F_SHOWWIN']),
  borders,
  ...news,
]
