import { create } from '@bufbuild/protobuf'
import type { Outcome } from '../../src/slotgame/math/game_math'
import type { Picked } from '../../src/slotgame/math/round'
import { OptionResultSchema, type SlotResult, SlotResultSchema } from '../../src/slotgame/protocol/game_pb'

/** A spin's outcome as the protocol tells it. */
export function slotResult(outcome: Outcome, next: string): SlotResult {
  return create(SlotResultSchema, {
    moduleId: outcome.module,
    credit: BigInt(outcome.total),
    rng: outcome.stops,
    winLineGroup: outcome.wins.map(({ type, line, symbol, cells, credit, multiplier }) => ({
      winLineType: type,
      lineNo: line,
      symbolId: symbol,
      pos: cells,
      credit: Math.min(credit, 0x7fffffff),
      creditLong: BigInt(credit),
      multiplier,
    })),
    winBonusGroup: outcome.spins > 0 ? [{ moduleId: next, times: outcome.spins }] : [],
  })
}

/** A pick as a record of an interrupted round tells it. */
export function optionResult({ mode, values, index }: Picked, module: string) {
  return create(OptionResultSchema, {
    moduleId: module,
    ...(mode === 'multiplier'
      ? { multiplierOptions: values, multiplierChoice: index }
      : { timesOptions: values, timesChoice: index }),
  })
}
