import { byRow, code, reelOf, rowOf } from './cells'
import { type Award, baseOf, type Chance, type GameRules, PAY, type Random, type Spin, type Win } from './game_rules'

/** Draws one of several values by their weights. */
export function draw<T extends { weight: number }>(chances: readonly T[], random: Random): T {
  let left = random() * chances.reduce((sum, { weight }) => sum + weight, 0)
  for (const chance of chances) {
    left -= chance.weight
    if (left < 0) return chance
  }
  return chances.at(-1)!
}

/** An award whose module depends on what is played. */
export type OpenAward = Omit<Award, 'module'> & { module?: string }

/** What scatters pay and open. Those that open something stand first. */
export function scatterWins(rules: GameRules, spin: Spin, random: Random): { wins: Win[]; awards: OpenAward[] } {
  const wins: Win[] = []
  const awards: OpenAward[] = []
  const isBase = spin.module === baseOf(rules)
  for (const { symbol, pays, inSteps, inSequence, spins, again = spins, values, opens } of rules.scatters) {
    let count = 0
    const cells: number[] = []
    for (const [reel, column] of spin.window.entries()) {
      const here = column.flatMap((one, row) => (one === symbol ? [code(reel, row)] : []))
      if (inSequence && !here.length) break
      count += inSequence ? 1 : here.length
      cells.push(...here)
    }
    const value = values ? shownOn(spin, 'payOfScatter', cells, values, random) : 0
    const top = Math.min(count, pays.length)
    const pay = pays[top - 1] ?? 0
    const credit = values && pay ? value * spin.stake.bet : pay * (inSteps ? spin.stake.bet : spin.stake.total)
    const times = (isBase ? spins : again)?.[top - 1] ?? 0
    const module = times && opens ? opens(spin) : undefined
    const won = times > 0 && (!opens || module !== undefined)
    if (!credit && !won) continue
    // Kinds that open the same module together open it once.
    if (won && !(module && awards.some((award) => award.module === module))) awards.push({ module, times })
    wins.push({ type: won ? PAY.trigger : PAY.totalBet, line: 0, symbol, cells, credit, multiplier: 1 })
  }
  // The win that opens the free game stands first.
  return { wins: wins.sort((a, b) => b.type - a.type), awards }
}

/** The values on cells, together. Those that show none yet get one. */
function shownOn(
  { fields }: Spin,
  field: 'payOfPos' | 'payOfScatter',
  cells: readonly number[],
  chances: readonly Chance[],
  random: Random,
): number {
  fields[field] ??= Array(20).fill(0)
  const shown = fields[field]
  const places = cells.map(byRow)
  for (const place of places) shown[place] ||= draw(chances, random).value
  return places.reduce((sum, place) => sum + shown[place]!, 0)
}

/** Valued cells that steps to the right, down or up join to the second cell of the first reel pay their values. */
export function pathWins(rules: GameRules, spin: Spin, random: Random): Win[] {
  const { window, stake, fields, multiplier } = spin
  fields.payOfPos ??= Array(20).fill(0)
  const values = new Map<number, number>()
  const callers: number[] = []
  for (const [reel, column] of window.entries())
    for (const [row, symbol] of column.entries()) {
      const chances = rules.path![symbol]
      const cell = code(reel, row)
      if (symbol === rules.paysAllValues) callers.push(cell)
      if (chances) values.set(cell, shownOn(spin, 'payOfPos', [cell], chances, random))
    }
  const cells = callers.length ? [...values.keys()] : [code(0, 1)].filter((cell) => values.has(cell))
  for (const cell of cells)
    for (const next of [cell + 10, cell + 1, cell - 1]) if (values.has(next) && !cells.includes(next)) cells.push(next)
  if (!cells.length) return []
  const credit = cells.reduce((sum, cell) => sum + values.get(cell)!, 0) * stake.bet * multiplier
  const symbol = callers.length ? rules.paysAllValues! : window[0]![1]!
  return [{ type: PAY.bet, line: 1, symbol, cells: [...callers, ...cells], credit, multiplier }]
}

/** What lines or ways pay. */
export interface Reading {
  window: readonly (readonly number[])[]
  spin: Spin
  /** Wins with a wild are worth so many times more. */
  ofWilds: number
  bothWays?: boolean
}

export function reelWins(rules: GameRules, reading: Reading): Win[] {
  const wins: Win[] = []
  const reels = reading.window.map((_, reel) => reel)
  const read = rules.lines ? lineWins : wayWins
  read(rules, reading, reels, wins)
  // A win on all reels was paid for both directions already.
  if (reading.bothWays) read(rules, reading, reels.reverse(), wins)
  return wins
}

export const hasWild = ({ wild }: GameRules, window: Reading['window'], cells: readonly number[]): boolean =>
  cells.some((cell) => window[reelOf(cell)]![rowOf(cell)] === wild)

/** A win of so many reels, if they pay. */
function winOf(
  rules: GameRules,
  { window, spin, ofWilds, bothWays }: Reading,
  { symbol, count, line, ways = 1 }: { symbol: number; count: number; line: number; ways?: number },
  cellsOf: () => number[],
): Win | undefined {
  const pay = rules.pays[symbol]?.[count - 1]
  if (!pay || rules.scatters.some((scatter) => scatter.symbol === symbol)) return undefined
  const cells = cellsOf()
  const multiplier = spin.multiplier * (ofWilds > 1 && hasWild(rules, window, cells) ? ofWilds : 1)
  const times = (rules.plain?.(symbol, count) ? 1 : multiplier) * (bothWays && count === window.length ? 2 : 1)
  const unit = rules.totalBetPays?.includes(symbol) ? spin.stake.total : spin.stake.bet
  const told = rules.tellsWays ? ways * times : multiplier
  return { type: PAY.bet, line, symbol, cells, credit: pay * times * unit * ways, multiplier: told }
}

function wayWins(rules: GameRules, reading: Reading, reels: readonly number[], wins: Win[]): void {
  const { window } = reading
  const first = window[reels[0]!]!
  // Behind a wild on the first reel any symbol may begin.
  const begin = new Set(first.includes(rules.wild) ? window.flat() : first)
  // Players see the wins in the order of their symbols, the best first.
  for (const symbol of [...begin].sort((a, b) => a - b)) {
    const matches = (one: number) => one === symbol || one === rules.wild
    const gap = reels.findIndex((reel) => !window[reel]!.some(matches))
    const count = gap < 0 ? reels.length : gap
    if (reels[0] !== 0 && count === reels.length) continue
    const run = reels.slice(0, count)
    const ways = run.reduce((product, reel) => product * window[reel]!.filter(matches).length, 1)
    const win = winOf(rules, reading, { symbol, count, line: wins.length + 1, ways }, () =>
      run.flatMap((reel) => window[reel]!.flatMap((one, row) => (matches(one) ? [code(reel, row)] : []))),
    )
    if (win) wins.push(win)
  }
}

function lineWins(rules: GameRules, reading: Reading, reels: readonly number[], wins: Win[]): void {
  const { window } = reading
  const { wild } = rules
  const wildPays = rules.pays[wild]?.some((pay) => pay > 0)
  for (const [index, path] of rules.lines!.entries()) {
    const reel = reels.find((one) => window[one]![path[one]!] !== wild)
    const symbol = reel === undefined ? wild : window[reel]![path[reel]!]!
    const win = lineWin(rules, reading, reels, index, symbol)
    // Wilds may be worth more by themselves than with what follows them.
    const wilds = wildPays && symbol !== wild ? lineWin(rules, reading, reels, index, wild) : undefined
    const best = wilds && wilds.credit > (win?.credit ?? 0) ? wilds : win
    if (best) wins.push(best)
  }
}

/** What a line pays for a symbol and the wilds among it. */
function lineWin(rules: GameRules, reading: Reading, reels: readonly number[], index: number, symbol: number) {
  const path = rules.lines![index]!
  const end = reels.findIndex((reel) => {
    const one = reading.window[reel]![path[reel]!]
    return one !== symbol && one !== rules.wild
  })
  const count = end < 0 ? reels.length : end
  if (reels[0] !== 0 && count === reels.length) return undefined
  return winOf(rules, reading, { symbol, count, line: index + 1 }, () =>
    reels.slice(0, count).map((reel) => code(reel, path[reel]!)),
  )
}
