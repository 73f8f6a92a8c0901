import { cameFrom, hasFreeWin, isFull } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, Place, StageNode } from '../slotgame/stage/scenery'
import type { State } from '../slotgame/states'

/** What one of the pages shows: its nodes, or whatever else is special about it. */
type Told = readonly StageNode[] | (Partial<PageDef> & Pick<PageDef, 'nodes'>)

export interface FreePages {
  /** Stands behind what each page tells, and how it comes. */
  ground?: readonly StageNode[]
  steps?: readonly Step[]
  /** Says what was won, and waits for a press. */
  start?: Told
  /** Free spins were added. */
  more?: Told
  /** Free spins were won, but there is no room for more. */
  full?: Told
  /** What the whole free game has won. */
  total?: Told
  /** It has won nothing. */
  nothing?: Told
  /** With this state the base game comes back, and the total fades away over it. */
  back?: State
}

const START = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
} as const
const MORE = { group: 'free', opens: 'F_SHOW_RETIGGER', closes: ['F_PRE_SHOWWIN', 'F_SHOWWIN'] } as const
const TOTAL = { group: 'free', opens: 'F_CHEKRESULT', closes: 'SHOWWIN' } as const
const MIDDLE = [640, 360] as const

/** The pages that tell of a free game, each at its time. */
export function freePages({ ground = [], steps = [], ...told }: FreePages): readonly PageDef[] {
  const { start, more, full, total, nothing, back } = told
  const page = (usual: Omit<PageDef, 'nodes'>, one: Told | undefined): PageDef[] => {
    if (!one) return []
    const own = 'nodes' in one ? one : { nodes: one }
    return [{ ...usual, ...own, nodes: [...ground, ...own.nodes], steps: [...steps, ...(own.steps ?? [])] }]
  }
  const ends = [
    ...page({ ...TOTAL, when: nothing && hasFreeWin }, total),
    ...page({ ...TOTAL, when: (game) => !hasFreeWin(game) }, nothing),
  ]
  return [
    ...page(START, start),
    ...page({ ...MORE, when: full && ((game) => !isFull(game)) }, more),
    ...page({ ...MORE, when: isFull }, full),
    ...ends,
    ...(back ? ends.map((end, i) => fadesOver(end, back, i === 0)) : []),
  ]
}

/** The last picture of a free game dissolves over the base game that has come back. */
export const farewell = (nodes: readonly StageNode[]): PageDef => ({
  group: 'base',
  opens: 'PRE_SHOWWIN',
  when: cameFrom('F_CHEKRESULT'),
  closes: 'WAIT',
  nodes: [{ name: 'all', at: [0, 0] }, ...nodes.map((node) => (node.in ? node : { at: MIDDLE, ...node, in: 'all' }))],
  steps: [fades('all', 0, 0.4)],
})

/** Scenery of the base game, which stays over that of the free game until the first page has covered it. */
export const staysBehindStart = (node: StageNode): StageNode => ({
  ...node,
  hidden: true,
  rows: [
    { on: 'F_WAIT_START', do: 'show' },
    { on: 'F_SPIN', do: 'hide' },
  ],
})

/** A page of the free game's end as it stood, which fades away over the base game. */
function fadesOver({ nodes, steps = [], depth }: PageDef, opens: State, hasWon: boolean): PageDef {
  const last = (name: string | undefined, what: Step['do']) =>
    steps.findLast((step) => step.do === what && [step.node].flat().some((one) => one === name))?.to
  const names = nodes.flatMap((node) => (node.name && !node.in ? [node.name] : []))
  return {
    group: 'base',
    depth,
    opens,
    closes: 'SPIN',
    when: (game) => cameFrom('F_CHEKRESULT')(game) && game.math.carried > 0 === hasWon,
    nodes: nodes.map((node) => ({
      ...node,
      at: (last(node.name, 'move') as Place | undefined) ?? node.at,
      opacity: (last(node.name, 'fade') as number | undefined) ?? node.opacity,
    })),
    steps: [fades(names, 0, 0.4)],
  }
}

type Nodes = Step['node']
export const appears = (node: Nodes, at: number, time = 0.5): Step => ({ at, node, do: 'fade', to: 255, time })
export const fades = (node: Nodes, at: number, time = 0.5): Step => ({ at, node, do: 'fade', to: 0, time })
/** A node swells a little, over and over again. */
export const beats = (node: Nodes, at: number): readonly Step[] =>
  [1.08, 1].map((to, i) => ({ at: at + 0.3 * i, node, do: 'scale', to, time: 0.3, ease: 'sineInOut', again: 0.9 }))

/** A number on such a page, no wider than it fits. */
export const count = (value: (game: Game) => number, font: FontDef, more: StageNode & { fit?: number } = {}) => {
  const { fit, ...node } = more
  return { ...node, number: { font, value, fit } } satisfies StageNode
}

/** All that the free game has won, in cents. Back in the base game its result has it. */
export const freeWin = ({ math }: Game): number => math.cents(math.freeSpins.credit || math.carried)
/** Which free spin is played: "3 of 10". */
export const spinOf = ({ panel: { freeSpins } }: Game): string =>
  freeSpins ? `${freeSpins.current} of ${freeSpins.total}` : ''
/** How many free spins were won just now. */
export const spinsWon = ({ math }: Game): number => math.freeSpins.award

const together = (nodes: readonly StageNode[]) => nodes.map((node, i) => ({ ...node, name: `told${i}` }))
const names = (nodes: readonly StageNode[]) => nodes.map((_, i) => `told${i}`)

/** A page that fades in as a whole, and out again. */
export const fading = (...nodes: readonly StageNode[]): Told => ({
  nodes: together(nodes).map((node) => ({ ...node, opacity: 0 })),
  steps: [appears(names(nodes), 0, 0.25)],
  leave: [fades(names(nodes), 0, 0.25)],
})

/** What stood behind the total gives way to the base game: these nodes stand there when it comes back, and leave. */
export const givesWay = (nodes: readonly StageNode[], leave: readonly Step[]): PageDef => ({
  group: 'base',
  opens: 'F_CHEKRESULT',
  closes: ['PRE_SHOWWIN', 'SHOW_NEWBIGWIN', 'SHOWWIN'],
  nodes,
  leave,
})
