import type { GameRules, Random, Strips } from './game_rules'

/** What a win pays for, as the protocol numbers it. */
export const PAY = { bet: 0, totalBet: 1, trigger: 2 } as const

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

/** What one spin brought. */
export interface Outcome {
  module: string
  stops: number[]
  wins: Win[]
  total: number
  /** Free spins won, 0 for none. */
  spins: number
}

/** The stake of a spin: the bet step, and all credits. */
export interface Stake {
  bet: number
  total: number
}

/** The symbols in the window, reel by reel from the top. A stop names the second visible row. */
export function windowAt(strips: Strips, stops: readonly number[], rows: number): number[][] {
  return strips.map((strip, reel) =>
    Array.from({ length: rows }, (_, row) => strip[(stops[reel]! - 1 + row + strip.length) % strip.length]!),
  )
}

export function drawStops(strips: Strips, random: Random): number[] {
  return strips.map((strip) => Math.floor(random() * strip.length))
}

/** What the reels pay at these stops. */
export function evaluate(
  rules: GameRules,
  module: string,
  stops: readonly number[],
  stake: Stake,
  multiplier = 1,
): Outcome {
  const window = windowAt(rules.strips[module]!, stops, rules.rows)
  const scatters = scatterWins(rules, window, stake)
  const wins = [...scatters.wins, ...(rules.lines ? lineWins : wayWins)(rules, window, stake, multiplier)]
  return {
    module,
    stops: [...stops],
    wins,
    total: wins.reduce((sum, win) => sum + win.credit, 0),
    spins: scatters.spins,
  }
}

const code = (reel: number, row: number): number => reel * 10 + row + 1

function scatterWins(rules: GameRules, window: number[][], stake: Stake): { wins: Win[]; spins: number } {
  const wins: Win[] = []
  let spins = 0
  for (const { symbol, pays, inSequence, spins: awards } of rules.scatters) {
    let count = 0
    const cells: number[] = []
    for (const [reel, column] of window.entries()) {
      const here = column.flatMap((one, row) => (one === symbol ? [code(reel, row)] : []))
      if (inSequence && !here.length) break
      count += inSequence ? 1 : here.length
      cells.push(...here)
    }
    const top = Math.min(count, pays.length)
    const award = awards?.[top - 1] ?? 0
    const credit = (pays[top - 1] ?? 0) * stake.total
    if (!credit && !award) continue
    spins += award
    wins.push({ type: award ? PAY.trigger : PAY.totalBet, line: 0, symbol, cells, credit, multiplier: 1 })
  }
  // The win that opens the free game stands first.
  return { wins: wins.sort((a, b) => b.type - a.type), spins }
}

function payOf(rules: GameRules, symbol: number, count: number, stake: Stake, multiplier: number): number {
  const pay = rules.pays[symbol]?.[count - 1] ?? 0
  const times = rules.plain?.(symbol, count) ? 1 : multiplier
  return pay * times * (rules.totalBetPays?.includes(symbol) ? stake.total : stake.bet)
}

function wayWins(rules: GameRules, window: number[][], stake: Stake, multiplier: number): Win[] {
  const wins: Win[] = []
  for (const symbol of new Set(window[0])) {
    if (symbol === rules.wild || rules.scatters.some((scatter) => scatter.symbol === symbol)) continue
    const cells: number[] = []
    let ways = 1
    let count = 0
    for (const [reel, column] of window.entries()) {
      const here = column.flatMap((one, row) => (one === symbol || one === rules.wild ? [code(reel, row)] : []))
      if (!here.length) break
      ways *= here.length
      count++
      cells.push(...here)
    }
    const credit = payOf(rules, symbol, count, stake, multiplier) * ways
    if (credit) wins.push({ type: PAY.bet, line: wins.length + 1, symbol, cells, credit, multiplier })
  }
  return wins
}

function lineWins(rules: GameRules, window: number[][], stake: Stake, multiplier: number): Win[] {
  const wins: Win[] = []
  rules.lines!.forEach((path, index) => {
    const along = path.map((row, reel) => window[reel]![row]!)
    const symbol = along.find((one) => one !== rules.wild) ?? rules.wild
    if (rules.scatters.some((scatter) => scatter.symbol === symbol)) return
    let count = 0
    while (count < along.length && (along[count] === symbol || along[count] === rules.wild)) count++
    const credit = payOf(rules, symbol, count, stake, multiplier)
    if (!credit) return
    const cells = path.slice(0, count).map((row, reel) => code(reel, row))
    wins.push({ type: PAY.bet, line: index + 1, symbol, cells, credit, multiplier })
  })
  return wins
}
