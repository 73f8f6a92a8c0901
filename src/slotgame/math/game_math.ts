import { byReel, code, NONE, reelOf, rowOf } from './cells'
import {
  baseOf,
  CHANGE_LINE,
  type ChangeRule,
  type Fields,
  type GameRules,
  type ModuleRules,
  type Notes,
  type PutRule,
  type Random,
  type Spin,
  type Stake,
  type Strips,
  type Win,
} from './game_rules'
import { draw, hasWild, type OpenAward, pathWins, reelWins, scatterWins } from './pays'

/** No symbol at all. */
const EMPTY = -1
/** Strips of few symbols must not pay for ever. */
const MOST_WINDOWS = 50

/** A window that came down after wins had made room, and what it paid. */
export interface Cascade {
  /** As the protocol lists them, reel by reel. */
  symbols: number[]
  wins: Win[]
}

/** What one spin brought. */
export interface Outcome {
  module: string
  stops: number[]
  wins: Win[]
  total: number
  awards: OpenAward[]
  cascades: Cascade[]
  fields: Fields
  notes: Notes
  /** A wild has come over scatters that would have opened something. */
  hides?: true
}

/** What a round brings to each of its spins. */
export interface Held {
  multiplier: number
  /** Cells that stay wild. */
  locked: readonly number[]
  notes: Notes
  set?: number
  respin?: Respin
}

/** Some reels are turned once more, on strips of their own; the others stay as they are. */
export interface Respin {
  /** From 1. */
  number: number
  reels: readonly number[]
  /** Of all reels, for this spin. */
  strips: Strips
  /** Values on the cells that stay. */
  payOfPos?: readonly number[]
}
const NOTHING: Held = { multiplier: 1, locked: [], notes: {} }

/** The symbols in the window, reel by reel from the top. A stop names the second visible row. */
export function windowAt(strips: Strips, stops: readonly number[], rows: number): number[][] {
  return strips.map((strip, reel) =>
    Array.from({ length: rows }, (_, row) => strip[(stops[reel]! - 1 + row + strip.length) % strip.length]!),
  )
}

export function drawStops(strips: Strips, random: Random): number[] {
  return strips.map((strip) => Math.floor(random() * strip.length))
}

export function stripsOf(rules: GameRules, module: string, set = 0): Strips {
  return rules.sets?.[module]?.[set] ?? rules.strips[module]!
}

/** What the reels pay at these stops. */
export function evaluate(
  rules: GameRules,
  module: string,
  stops: readonly number[],
  stake: Stake,
  random: Random,
  { multiplier, locked, notes, set = 0, respin }: Held = NOTHING,
): Outcome {
  const strips = respin?.strips ?? stripsOf(rules, module, set)
  const own = rules.modules?.[module] ?? {}
  const spin: Spin = {
    module,
    stops,
    stake,
    set,
    window: windowAt(strips, stops, own.rows ?? rules.rows),
    wins: [],
    awards: [],
    fields: {
      ...(rules.sets?.[module] && { stripIndex: set }),
      ...(respin?.payOfPos && { payOfPos: [...respin.payOfPos] }),
    },
    notes: { ...notes },
    multiplier,
  }
  const hides = cover(rules, spin, locked, own.puts, random)
  const stopped = spin.window.map((column) => [...column])
  rules.amend?.(spin, random)
  let ofWilds = 1
  if (own.multiplier) {
    const { value } = draw(own.multiplier.values, random)
    if (own.multiplier.ofWilds) ofWilds = value
    else spin.multiplier *= value
    spin.fields.multiplierAlone = value
  }
  const trail = own.trails ? draw(own.trails, random) : undefined
  if (trail) {
    spin.fields.bonusMultiplierList = [...trail.values]
    spin.fields.bonusMultiplierIndex = own.trails!.indexOf(trail) + 1
  }

  const awards: OpenAward[] = []
  const payWindow = (window: number[][], step: number): Win[] => {
    const times = trail?.values[Math.min(step, trail.values.length - 1)] ?? 1
    const seen: Spin = { ...spin, window, multiplier: spin.multiplier * times }
    // A wild that grows over scatters takes none of them away.
    const scatters = scatterWins(rules, step ? seen : { ...seen, window: stopped }, random)
    awards.push(...scatters.awards)
    const wins = rules.path
      ? pathWins(rules, seen, random)
      : reelWins(rules, { window, spin: seen, ofWilds, bothWays: own.bothWays })
    // What opens something stands first.
    const others = [...scatters.wins, ...(step ? [] : spin.wins)].sort((a, b) => b.type - a.type)
    return [...others, ...wins]
  }
  const wins = payWindow(spin.window, 0)
  // The multiplier shows only where it has counted.
  if (ofWilds > 1 && !wins.some((win) => win.line && hasWild(rules, spin.window, win.cells)))
    spin.fields.multiplierAlone = 1
  const cascades = rules.cascades ? fall(strips, spin, wins, payWindow) : []
  if (own.change) wins.push(...changeWins(rules, spin, own.change, own, random))
  awards.push(...spin.awards)
  if (rules.respins && module === baseOf(rules)) tellRespin(rules, spin, respin, awards.length > 0, random)
  const sum = [...wins, ...cascades.flatMap((cascade) => cascade.wins)].reduce((total, win) => total + win.credit, 0)
  return {
    module,
    stops: [...stops],
    wins,
    total: sum + payCells(rules, spin) * stake.bet,
    awards,
    cascades,
    fields: spin.fields,
    notes: spin.notes,
    ...(hides && { hides }),
  }
}

/** Puts over the reels what a spin brings besides their strips; answers whether scatters open less because of it. */
function cover(rules: GameRules, spin: Spin, locked: readonly number[], puts: ModuleRules['puts'], random: Random) {
  if (!locked.length && !puts) return false
  const opened = () => scatterWins(rules, spin, random).awards.length
  const before = opened()
  for (const cell of locked) setCell(spin.window, cell, rules.wild)
  for (const rule of puts ?? []) put(spin, rule, random)
  return opened() < before
}

function setCell(window: number[][], cell: number, symbol: number): void {
  const column = window[reelOf(cell)]
  if (column && rowOf(cell) in column) column[rowOf(cell)] = symbol
}

/** Puts a symbol on some of its places, each at most once. */
function put({ window, fields }: Spin, { symbol, places, count }: PutRule, random: Random): void {
  const left = [...places]
  fields.randomSybPattern ??= Array(20).fill(NONE)
  const pattern = fields.randomSybPattern
  for (let n = draw(count, random).value; n > 0 && left.length; n--)
    for (const cell of left.splice(Math.floor(random() * left.length), 1)[0]!) {
      setCell(window, cell, symbol)
      pattern[byReel(cell)] = symbol
    }
}

/** Wins make room; what stood above comes down, and the strips above the window fill it up, until nothing pays. */
function fall(
  strips: Strips,
  spin: Spin,
  first: readonly Win[],
  payWindow: (window: number[][], step: number) => Win[],
): Cascade[] {
  const cascades: Cascade[] = []
  const tops = spin.stops.map((stop) => stop - 1)
  let window = spin.window
  let wins = first
  while (wins.length && cascades.length < MOST_WINDOWS) {
    const gone = new Set(wins.flatMap(({ cells }) => cells))
    window = window.map((column, reel) => {
      const strip = strips[reel]!
      const kept = column.filter((_, row) => !gone.has(code(reel, row)))
      const top = tops[reel]! + kept.length - column.length
      tops[reel] = top
      const fresh = column.slice(kept.length).map((_, row) => strip.at((top + row) % strip.length)!)
      return [...fresh, ...kept]
    })
    wins = payWindow(window, cascades.length + 1)
    if (wins.length) cascades.push({ symbols: pattern(window), wins: [...wins] })
  }
  return cascades
}

/** The window as a list of twenty cells. */
function pattern(window: readonly (readonly number[])[]): number[] {
  const cells: number[] = Array(20).fill(NONE)
  for (const [reel, column] of window.entries())
    for (const [row, symbol] of column.entries()) cells[byReel(code(reel, row))] = symbol
  return cells
}

function changeWins(rules: GameRules, spin: Spin, { symbols, to }: ChangeRule, own: ModuleRules, random: Random) {
  const symbol = draw(to, random).value
  const window = spin.window.map((column) =>
    column.map((one) => (one === rules.wild ? one : symbols.includes(one) ? symbol : EMPTY)),
  )
  return reelWins(rules, { window, spin, ofWilds: 1, bothWays: own.bothWays }).map((win) => ({
    ...win,
    line: CHANGE_LINE,
  }))
}

/** Pays of single cells and of reels that are full of one symbol; answers their sum in bet steps. */
function payCells({ cellPays, stackPays }: GameRules, { window, fields }: Spin): number {
  if (cellPays) fields.positionPay = window.flatMap((column) => column.map((symbol) => cellPays[symbol] ?? 0))
  if (stackPays)
    fields.reelStackPay = Object.entries(stackPays).flatMap(([id, pays]) => {
      const reelIndex = [...window.keys()].filter((reel) => window[reel]!.every((symbol) => symbol === Number(id)))
      const pay = pays[reelIndex.length - 1] ?? 0
      return pay ? [{ iconId: Number(id), pay, reelIndex }] : []
    })
  const stacks = fields.reelStackPay?.reduce((sum, { pay }) => sum + pay, 0) ?? 0
  return stacks + (fields.positionPay?.reduce((sum, pay) => sum + pay, 0) ?? 0)
}

/**
 * Tells by reel how it was turned: 255 held, 0 as usual, above 0 in that respin. Those that don't read 255 may be turned
 * again while there is a price.
 */
function tellRespin(rules: GameRules, spin: Spin, respin: Respin | undefined, won: boolean, random: Random): void {
  const { open, price, strips } = rules.respins!
  const number = respin?.number ?? 0
  const reels = respin?.reels ?? ((!won && open(spin, random)) || [])
  spin.fields.respinReels = spin.window.map((_, reel) => (reels.includes(reel) ? number : NONE))
  spin.fields.respinCosts = !won && reels.length && number < strips.length ? [price(spin, reels)] : []
}
