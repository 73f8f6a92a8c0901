import { COIN_PICK } from './flow'
import type { Game } from './game'
import type { LocalJackpot, SlotResult, WinLine } from './protocol/game_pb'
import { type Bet, type Entry, PAYTYPE, STACK_LINE, type Stage, type WinData, winMapOf } from './win_data'

/** The line number of pays that come after symbols have changed. */
const CHANGE_LINE = 999
/** "No symbol here" in the server's patterns. */
const NONE = 255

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
  const { math, def } = game
  const grid = game.gridOf(result.moduleId)
  const id = def.idMap ?? ((one: number) => one)
  const entryOf = (line: WinLine): Entry => ({
    line: line.lineNo - 1,
    symbol: id(line.symbolId),
    credit: exact(line.creditLong) || line.credit,
    multiplier: line.multiplier,
    type: line.winLineType,
    cells: line.pos.map((code) => grid.fromCode(code)).filter((cell) => cell !== undefined),
  })
  /** Reels of four cells each, as the server lists them, to cells of the window. */
  const cellsOf = (pattern: readonly number[]): number[] =>
    Array.from({ length: grid.cells }, (_, cell) => {
      const row = cell % grid.rows
      return row < 4 ? (pattern[Math.floor(cell / grid.rows) * 4 + row] ?? NONE) : NONE
    })
  /** Rows of five cells each, as the server lists values. */
  const byRows = (pattern: readonly number[]): number[] | undefined =>
    pattern.length
      ? Array.from(
          { length: grid.cells },
          (_, cell) => pattern[(cell % grid.rows) * 5 + Math.floor(cell / grid.rows)] ?? 0,
        )
      : undefined
  const placed = (window: number[], pattern: readonly number[]): number[] => {
    const symbols = cellsOf(pattern)
    return window.map((symbol, cell) => (symbols[cell] === NONE ? symbol : id(symbols[cell]!)))
  }
  const stage = (kind: Stage['kind'], window: number[], entries: Entry[]): Stage => ({
    kind,
    window,
    entries,
    total: entries.reduce((sum, entry) => sum + entry.credit, 0),
    winMap: winMapOf(window, entries),
  })

  const shown = math.windowAt(result.moduleId, result.rng, { ...result })
  const window = result.randomSybPattern.length ? placed(shown, result.randomSybPattern) : shown
  const entries = result.winLineGroup.filter((line) => line.lineNo !== CHANGE_LINE).map(entryOf)
  const lineBet = bet.total / (game.bets.lines[bet.lineIndex] ?? 1)
  if (result.positionPay.some((pay) => pay > 0))
    entries.push({
      line: -1,
      symbol: -1,
      credit: result.positionPay.reduce((sum, pay) => sum + pay, 0) * lineBet,
      multiplier: 1,
      type: PAYTYPE.normal,
      cells: result.positionPay.flatMap((pay, cell) => (pay > 0 ? [cell] : [])),
    })
  for (const stack of result.reelStackPay)
    entries.push({
      line: STACK_LINE,
      symbol: id(stack.iconId),
      credit: stack.pay * lineBet,
      multiplier: 1,
      type: PAYTYPE.normal,
      cells: stack.reelIndex.flatMap((reel) => Array.from({ length: grid.rows }, (_, row) => reel * grid.rows + row)),
    })
  const stages = [stage('stop', window, entries)]

  const changed = result.winLineGroup
    .filter((line) => line.lineNo === CHANGE_LINE)
    .map((line) => ({ ...entryOf(line), line: -1 }))
  if (changed.length) {
    const after = [...window]
    for (const { symbol, cells } of changed) for (const cell of cells) after[cell] = symbol
    stages.push(stage('change', after, changed))
  }
  for (const step of result.cascadeResult)
    stages.push(stage('cascade', placed(stages.at(-1)!.window, step.randomSybPattern), step.winLineGroup.map(entryOf)))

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
      randomSymbols: cellsOf(result.randomSybPattern).map((one) => (one === NONE ? -1 : id(one))),
      values: def.values && byRows(result[def.values.field]),
      multipliers: cellsOf(result.mulitplierPattern).map((one) => (one === NONE ? 0 : one)),
    },
    bet,
  }
  return def.steps.deriveResult?.(data, game) ?? data
}
