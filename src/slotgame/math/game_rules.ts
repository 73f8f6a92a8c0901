/** Numbers from 0 up to, but not including, 1. */
export type Random = () => number

/** One reel strip for each reel. */
export type Strips = readonly (readonly number[])[]

/** One of several values that chance decides between. */
export interface Chance {
  value: number
  weight: number
}

/** The stake of a spin: the bet step, and all credits. */
export interface Stake {
  bet: number
  total: number
}

/** What a win pays for, as the protocol numbers it. */
export const PAY = { bet: 0, totalBet: 1, trigger: 2 } as const

/** The line number of wins that come after symbols have changed. */
export const CHANGE_LINE = 999

export interface Win {
  type: number
  /** Line or way from 1; 0 for scatters. */
  line: number
  symbol: number
  /** Cells as reel x 10 + row + 1. */
  cells: number[]
  credit: number
  multiplier: number
}

/** Free spins, or a pick, by the module in which they are played. */
export interface Award {
  module: string
  times: number
  /** Comes before all that was won earlier. */
  first?: boolean
}

/** What single games tell with a result, by its names in the protocol; patterns have twenty cells. */
export interface Fields {
  multiplierAlone?: number
  randomSybPattern?: number[]
  positionPay?: number[]
  reelStackPay?: { iconId: number; pay: number; reelIndex: number[] }[]
  goldenWildFlag?: boolean[]
  payOfScatter?: number[]
  captureAward?: number
  mystery?: { toSymbol: number; toWildReel: number }
  payOfPos?: number[]
  iconAccumulate?: number
  stripIndex?: number
  randomBonusTimes?: number
  bonusMultiplierList?: number[]
  bonusMultiplierIndex?: number
  respinReels?: number[]
  respinCosts?: number[]
}

/** A game's own numbers; every spin of a round finds them as the one before left them. */
export type Notes = Record<string, number>

/** A spin whose reels stand and have not paid yet. Rules may change it. */
export interface Spin {
  readonly module: string
  readonly stops: readonly number[]
  readonly stake: Stake
  /** Which of several sets of strips was spun. */
  readonly set: number
  /** The symbols reel by reel from the top. */
  readonly window: number[][]
  /** Wins that the reels don't pay by themselves. */
  readonly wins: Win[]
  /** What is won besides the free spins of the scatters. */
  readonly awards: Award[]
  readonly fields: Fields
  readonly notes: Notes
  /** Of all wins on lines and ways. */
  multiplier: number
}

/** Symbols that pay wherever they stand. */
export interface ScatterRule {
  symbol: number
  /** By count, from one on; in total bets, or in bet steps. */
  pays: readonly number[]
  inSteps?: boolean
  /** Counts only on reels in a row from the first one, once each. */
  inSequence?: boolean
  /** Free spins by count. Where the player picks them, any number above 0. In the free game it may be another. */
  spins?: readonly number[]
  again?: readonly number[]
  /** Each of them shows a value in bet steps. A count that pays pays their sum. */
  values?: readonly Chance[]
  /**
   * Where its free spins are played; nowhere, and nothing is won. When left out they open the first free module, and
   * later add to the spins that run.
   */
  opens?(spin: Spin): string | undefined
}

/** What lies behind an item of a pick. */
export interface Hidden {
  value: number
  /** Without weights there is one value for every item, in their order. */
  weight?: number
  /** Free spins that come with it. */
  spins?: number
}

/** What a pick decides: the number or the multiplier of the free spins, a cell that stays wild, a prize, or a game. */
export type PickMode = 'spins' | 'multiplier' | 'cell' | 'prize' | 'game'

/** What the prizes of a pick pay in total bets, by their numbers. */
export const PRIZE_TIMES: Readonly<Record<number, number>> = { 4: 400, 3: 200, 2: 20, 1: 5 }

/** One of several hidden values that the player picks. */
export interface PickRule {
  mode: PickMode
  /** How many items there are, and the number of the first. */
  count: number
  from?: number
  /** Cells and prizes by their numbers. A prize is won when it has been turned up three times. */
  values: readonly Hidden[]
  /** The module that is named while the pick is due. Without one it belongs to the first free spins. */
  module?: string
  /** What may be picked instead. */
  or?: PickRule
}

/** A symbol that is put on cells before they pay. */
export interface PutRule {
  symbol: number
  /** The places to choose from, each a list of cells that get the symbol together. */
  places: readonly (readonly number[])[]
  /** How many places get it. */
  count: readonly Chance[]
}

/** Once a spin has paid, these symbols turn into one that is drawn, all others but the wild vanish, and it pays again. */
export interface ChangeRule {
  symbols: readonly number[]
  to: readonly Chance[]
}

/** How the spins of a module differ. */
export interface ModuleRules {
  rows?: number
  /** Wins count from the last reel, too. Those on all reels count twice. */
  bothWays?: boolean
  /** A multiplier is drawn for every spin: for all wins, or only for those with a wild. */
  multiplier?: { values: readonly Chance[]; ofWilds?: boolean }
  puts?: readonly PutRule[]
  change?: ChangeRule
  /** Multipliers of one window after the other, where wins make room for new symbols. */
  trails?: readonly { values: readonly number[]; weight: number }[]
}

/** Reels that the player may turn once more for a price, as often as there are strips for it. */
export interface RespinRule {
  /** For each respin the strips of the open reels, from the left. */
  strips: readonly Strips[]
  /** The reels that a spin leaves open, if any. */
  open(spin: Spin, random: Random): readonly number[] | undefined
  /** The price of turning them, in bet steps. */
  price(spin: Spin, reels: readonly number[]): number
}

/**
 * How a game plays and pays: all that its server needs to know. Pays are what the help pages say for one credit a line.
 * The first module is the base game; the others are those of the free spins.
 */
export interface GameRules {
  id: string
  cols: number
  rows: number
  /** The rows of each pay line on all reels; without lines every way from the left pays. */
  lines?: readonly (readonly number[])[]
  /** Credits of the total bet for each credit of the bet step. The player may have a choice of them. */
  lineCount: number
  lineCounts?: readonly number[]
  bets: readonly number[]
  wild: number
  /** By symbol, then by count from one on; times the bet step. */
  pays: readonly (readonly number[])[]
  /** By symbol, for symbols whose pays are times the total bet. */
  totalBetPays?: readonly number[]
  scatters: readonly ScatterRule[]
  strips: Readonly<Record<string, Strips>>
  /** Modules with several sets of strips. The first stands in `strips`, too. */
  sets?: Readonly<Record<string, readonly Strips[]>>
  /** Draws the set of a spin, where the player doesn't choose it. */
  drawSet?(random: Random): number
  modules?: Readonly<Record<string, ModuleRules>>
  /** No more free spins than this in one free game. */
  cap: number
  /** An award tells all free spins of its module, not only those that it adds. */
  tellsTotals?: boolean
  /** An interrupted round tells the last spin of each free module, in their order, and not only the last of all. */
  tellsEach?: boolean
  /** The order in which it tells the counters of the free modules, where that isn't the order of their strips. */
  counters?: readonly string[]
  picks: readonly PickRule[]
  /**
   * The module of a free spin, counted from 1, in a free game whose award was so many spins, after picks of these
   * values. Without it spins are played where they were won.
   */
  moduleOf?(spin: number, award: number, picked: readonly number[]): string
  /** Wins that the free game's multiplier leaves alone. */
  plain?(symbol: number, count: number): boolean
  /** Wins tell as their multiplier how often they pay: ways times multiplier. */
  tellsWays?: boolean
  /** In place of lines and ways: symbols with values, which pay where a path joins them to the first reel. */
  path?: Readonly<Record<number, readonly Chance[]>>
  /** While this symbol is in the window all values pay, joined or not. */
  paysAllValues?: number
  /** By symbol, in bet steps: what every cell with it pays, and what so many reels full of it pay. */
  cellPays?: Readonly<Record<number, number>>
  stackPays?: Readonly<Record<number, readonly number[]>>
  /** Winning symbols vanish, others fall in from above, and pay in turn. */
  cascades?: boolean
  respins?: RespinRule
  /** Changes a spin before it pays, or adds to it. Scatters count as the reels have stopped. */
  amend?(spin: Spin, random: Random): void
}

/** The module of the base game. */
export const baseOf = ({ strips }: GameRules): string => Object.keys(strips)[0]!
