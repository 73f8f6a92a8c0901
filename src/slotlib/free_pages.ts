import { cameFrom, guards, hasFreeWin, isFull } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'

/** What one of the pages shows: its nodes, or whatever else is special about it. */
type Told = readonly StageNode[] | (Partial<PageDef> & Pick<PageDef, 'nodes'>)

export interface FreePages {
  /** Stands behind what each page tells, and how it comes. */
  ground?: readonly StageNode[]
  steps?: readonly Step[]
  /** Says what was won, and waits for a press. */
  start?: Told
  /** Who comes back to that page waits only so many seconds before a press counts. */
  resumed?: number
  /** Free spins were added. */
  more?: Told
  /** Free spins were won, but there is no room for more. */
  full?: Told
  /** What the whole free game has won. */
  total?: Told
  /** It has won nothing. */
  nothing?: Told
}

const START = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
} as const
const MORE = { group: 'free', opens: 'F_SHOW_RETIGGER', closes: ['F_PRE_SHOWWIN', 'F_SHOWWIN'] } as const
const TOTAL = { group: 'free', opens: 'F_CHEKRESULT', closes: 'SHOWWIN' } as const

/** The pages that tell of a free game, each at its time. News fades unless it goes in its own way. */
export function freePages({ ground = [], steps = [], ...told }: FreePages): readonly PageDef[] {
  const { start, resumed, more, full, total, nothing } = told
  const page = (usual: Omit<PageDef, 'nodes'>, one: Told | undefined): PageDef[] => {
    if (!one) return []
    const own = 'nodes' in one ? one : { nodes: one }
    const nodes = named([...ground, ...own.nodes])
    const goes =
      usual.opens === 'F_CHEKRESULT' ? { headline: headlineOf(nodes) } : { leave: [fades(whole(nodes), 0, 0.25)] }
    return [{ ...usual, ...goes, ...own, nodes, steps: [...steps, ...(own.steps ?? [])] }]
  }
  return [
    ...forReturning(page(START, start), resumed),
    ...page({ ...MORE, when: full && ((game) => !isFull(game)) }, more),
    ...page({ ...MORE, when: isFull }, full),
    ...page({ ...TOTAL, when: nothing && hasFreeWin }, total),
    ...page({ ...TOTAL, when: (game) => !hasFreeWin(game) }, nothing),
  ]
}

/** Who comes back to a start has seen it come, and need not wait as long. */
function forReturning(starts: readonly PageDef[], press?: number): readonly PageDef[] {
  if (press === undefined) return starts
  const came = cameFrom('F_TRANSLATE')
  return starts.flatMap((start) => [
    { ...start, when: came },
    { ...start, when: (game) => guards.spinsLeft(game) && !came(game), ends: { ...START.ends, press } },
  ])
}

type Nodes = Step['node']
export const appears = (node: Nodes, at: number, time = 0.5): Step => ({ at, node, do: 'fade', to: 255, time })
export const fades = (node: Nodes, at: number, time = 0.5): Step => ({ at, node, do: 'fade', to: 0, time })

/** A number on such a page, no wider than it fits. */
export const count = (value: (game: Game) => number, font: FontDef, more: StageNode & { fit?: number } = {}) => {
  const { fit, ...node } = more
  return { ...node, number: { font, value, fit } } satisfies StageNode
}

/** All that the free game has won, in cents. Back in the base game its result has it. */
export const freeWin = ({ math }: Game): number => math.cents(math.freeSpins.credit || math.carried)
/** Which free spin is played: "3 of 10". */
const spinOf = ({ panel: { freeSpins } }: Game): string =>
  freeSpins ? `${freeSpins.current} of ${freeSpins.total}` : ''
/** Tells it beside the reels, too. As the last of the pages it stands above the others, and climbs beside their news. */
export const spinCounter = (
  at: StageNode['at'],
  outlineColor: number,
  { picture, besideTotal = false }: { picture?: string; besideTotal?: boolean } = {},
): PageDef => ({
  group: 'free',
  covers: false,
  opens: 'F_SPIN',
  closes: besideTotal ? ['F_WAIT_START', 'SHOWWIN'] : 'F_CHEKRESULT',
  nodes: [
    { name: 'counter', picture, at, opacity: 0 },
    {
      in: 'counter',
      text: { text: spinOf, style: { font: 'Titan', size: 40, color: 0x00cdcd, outline: 5, outlineColor }, fit: 128 },
    },
  ],
  steps: [appears('counter', 0, 0.25)],
  leave: [fades('counter', 0, 0.25)],
})
/** How many free spins were won just now. */
export const spinsWon = ({ math }: Game): number => math.freeSpins.award

type Named = StageNode & { name: string }
const named = (nodes: readonly StageNode[], prefix = 'told'): readonly Named[] =>
  nodes.map((node, i) => ({ ...node, name: node.name ?? prefix + i }))
/** The names of all that doesn't stand in something else. */
const whole = (nodes: readonly Named[]) => nodes.flatMap((node) => (node.in ? [] : [node.name]))

/** What a total says: its number, and the last picture before that, which shows the words. */
function headlineOf(nodes: readonly Named[]): readonly string[] {
  const number = nodes.findLastIndex((node) => node.number)
  const words = nodes.slice(0, number < 0 ? undefined : number).findLast(({ picture }) => picture)
  return [words, nodes[number]].flatMap((node) => node?.name ?? [])
}

/** A page that fades in as a whole. */
export function fading(...told: readonly StageNode[]): Told {
  const nodes = named(told, 'fading').map((node) => (node.in ? node : { ...node, opacity: 0 }))
  return { nodes, steps: [appears(whole(nodes), 0, 0.25)] }
}
