import { COIN_PICK } from './flow'
import type { Game } from './game'
import type { Grid } from './grid'
import { NONE } from './math/cells'
import { CHANGE_LINE } from './math/game_rules'
import type { LocalJackpot, SlotResult, WinLine } from './protocol/game_pb'
import { type Bet, type Entry, PAYTYPE, STACK_LINE, type Stage, type WinData, winMapOf } from './win_data'

/** The wild of every game whose server makes cells wild. */
const WILD = 0

/** Whole amounts that a number holds exactly; larger ones are refused, never rounded. */
export function exact(amount: bigint | undefined): number | undefined {
  return amount !== undefined && amount <= BigInt(Number.MAX_SAFE_INTEGER) ? Number(amount) : undefined
}

/** Prizes of a pick of coins, as the game server lists them. */
export function decodePrizes({ awardList }: LocalJackpot) {
  const pay = (id: number) => exact(awardList.findLast((award) => award.id === id)?.pay) ?? 0
  return { grand: pay(4), major: pay(3), minor: pay(2), mini: pay(1) }
}

/** Makes a result of the game server into a record of our own. */
export function decodeResult(result: SlotResult, next: string, bet: Bet, game: Game): WinData {
  const { def } = game
  const grid = game.gridOf(result.moduleId)
  const stages = stagesOf(result, bet, game)
  const data: WinData = {
    module: result.moduleId,
    stops: result.rng,
    stages,
    total: exact(result.credit) ?? 0,
    next,
    trigger: stages.some(({ entries }) => entries.some(({ type }) => type === PAYTYPE.trigger)),
    won: result.winBonusGroup.flatMap(({ moduleId, times }) =>
      moduleId === COIN_PICK ? [] : { module: moduleId, times },
    ),
    fields: {
      ...result,
      wildCells: wildCellsOf(result, grid),
      values: def.values && byRows(result[def.values.field], grid),
      multipliers: byReels(result.mulitplierPattern, grid).map((one) => (one === NONE ? 0 : one)),
    },
    bet,
  }
  return def.steps.deriveResult?.(data, game) ?? data
}

/** The reels as they stop; then with symbols that have changed; then after each fall. */
function stagesOf(result: SlotResult, bet: Bet, game: Game): Stage[] {
  const grid = game.gridOf(result.moduleId)
  const shown = game.math.windowAt(result.moduleId, result.rng, { ...result })
  const wilds = wildCellsOf(result, grid)
  const window = shown.map((symbol, cell) => (wilds.includes(cell) ? WILD : symbol))
  const lineBet = bet.total / (game.bets.lines[bet.lineIndex] ?? 1)
  const lines = result.winLineGroup.filter(({ lineNo }) => lineNo !== CHANGE_LINE)
  const wins = [...lines.map((line) => entryOf(line, grid)), ...otherWins(result, lineBet, grid)]
  const stages = [stage('stop', window, wins)]

  const changes = result.winLineGroup.filter(({ lineNo }) => lineNo === CHANGE_LINE)
  if (changes.length) {
    const changed = changes.map((line) => ({ ...entryOf(line, grid), line: -1 }))
    const after = [...window]
    const spared = (cell: number) => game.def.change?.sparesWilds && window[cell] === WILD
    for (const { symbol, cells } of changed) for (const cell of cells) if (!spared(cell)) after[cell] = symbol
    stages.push(stage('change', after, changed))
  }
  const strips = game.math.stripsOf(result.moduleId, { ...result })
  for (const { winLineGroup } of result.cascadeResult) {
    const wins = winLineGroup.map((line) => entryOf(line, grid))
    stages.push(stage('cascade', afterFall(stages, strips, result.rng, grid), wins))
  }
  return stages
}

/** The window that comes down after the last wins: what they leave, and above it what stood above on the strips. */
export function afterFall(
  stages: readonly Stage[],
  strips: readonly (readonly number[])[],
  stops: readonly number[],
  grid: Grid,
): number[] {
  const { window, winMap } = stages.at(-1)!
  return strips.flatMap((strip, reel) => {
    const cells = grid.cellsOf(reel)
    const kept = cells.filter((cell) => winMap[cell]! < 0)
    const gone = stages.reduce((sum, one) => sum + cells.filter((cell) => one.winMap[cell]! >= 0).length, 0)
    const top = stops[reel]! - 1 - gone
    const fresh = Array.from({ length: cells.length - kept.length }, (_, row) => strip.at((top + row) % strip.length)!)
    return [...fresh, ...kept.map((cell) => window[cell]!)]
  })
}

const stage = (kind: Stage['kind'], window: number[], entries: Entry[]): Stage => ({
  kind,
  window,
  entries,
  total: entries.reduce((sum, entry) => sum + entry.credit, 0),
  winMap: winMapOf(window, entries),
})

const entryOf = (line: WinLine, grid: Grid): Entry => ({
  line: line.lineNo - 1,
  symbol: line.symbolId,
  credit: exact(line.creditLong) || line.credit,
  multiplier: line.multiplier,
  type: line.winLineType,
  cells: line.pos.map((code) => grid.fromCode(code)).filter((cell) => cell !== undefined),
})

/** What single cells and whole reels pay. */
function otherWins({ positionPay, reelStackPay }: SlotResult, lineBet: number, grid: Grid): Entry[] {
  const plain = { multiplier: 1, type: PAYTYPE.normal }
  const reels = reelStackPay.map(({ iconId, pay, reelIndex }) => ({
    ...plain,
    line: STACK_LINE,
    symbol: iconId,
    credit: pay * lineBet,
    cells: reelIndex.flatMap((reel) => grid.cellsOf(reel)),
  }))
  const cells = positionPay.flatMap((pay, cell) => (pay > 0 ? [cell] : []))
  if (!cells.length) return reels
  const pays = positionPay.reduce((sum, pay) => sum + pay, 0)
  return [{ ...plain, line: -1, symbol: -1, credit: pays * lineBet, cells }, ...reels]
}

/** A list tells of all cells, also of those that a smaller window doesn't have. A shorter one tells of none. */
const isWhole = (pattern: readonly number[]): boolean => pattern.length >= 20

/** The server lists symbols reel by reel, four cells each. */
const byReels = (pattern: readonly number[], { cells, rows }: Grid): number[] =>
  Array.from({ length: cells }, (_, cell) => {
    const row = cell % rows
    return row < 4 ? (pattern[Math.floor(cell / rows) * 4 + row] ?? NONE) : NONE
  })

/** And values row by row, five cells each. */
const byRows = (pattern: readonly number[], { cells, rows }: Grid): number[] | undefined =>
  isWhole(pattern)
    ? Array.from({ length: cells }, (_, cell) => pattern[(cell % rows) * 5 + Math.floor(cell / rows)] ?? 0)
    : undefined

/** The cells that the server has made wild, whatever symbol it names for them. */
const wildCellsOf = ({ randomSybPattern }: SlotResult, grid: Grid): number[] =>
  isWhole(randomSybPattern)
    ? byReels(randomSybPattern, grid).flatMap((symbol, cell) => (symbol === NONE ? [] : cell))
    : []
