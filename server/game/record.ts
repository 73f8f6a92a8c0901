import { create, type MessageInitShape } from '@bufbuild/protobuf'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { counters, nextModule, type PickOutcome, type Round } from '../../src/slotgame/math/round'
import {
  type BonusResultSchema,
  type OptionResultSchema,
  type PlayerDataSchema,
  type RecoverData,
  RecoverDataSchema,
} from '../../src/slotgame/protocol/game_pb'
import { hidden, slotResult } from './slot_result'

type Step = MessageInitShape<typeof BonusResultSchema>

/** A pick, in the fields that its kind has. */
function told(picked: PickOutcome, round: Round, next: string): MessageInitShape<typeof OptionResultSchema> {
  const { multiplier, earnTimes, lockPattern, jp414Option } = hidden(picked, round)
  const { index, opened, pay, value } = picked
  return {
    moduleId: next,
    ...(opened && { winBonusGroup: [{ moduleId: opened.module, times: opened.times }] }),
    ...(multiplier.length && { multiplierOptions: multiplier, multiplierChoice: index }),
    ...(earnTimes.length && { timesOptions: earnTimes, timesChoice: index }),
    ...(lockPattern.length && { lockPattern }),
    ...(jp414Option.length && { jp414Option, jp414Progress: pay ? 2 : 1 }),
    ...(pay && { winOption: value, pay }),
  }
}

/** The pick of coins was opened by the last spin, and has paid: perhaps the player hasn't seen it. */
const hasNewPrize = ({ picks, last, base }: Round, { picks: rules }: GameRules): boolean =>
  picks.at(-1)?.pay !== undefined &&
  (last ?? base).awards.some(({ module }) => rules.some((rule) => rule.mode === 'prize' && rule.module === module))

/**
 * What a client needs to know of the free game so far: all that was picked for it in one entry, coins by themselves, and
 * the last free spin. Picks that have a module are told by its counter.
 */
function steps(rules: GameRules, round: Round, next: string): Step[] {
  const { last, earlier } = round
  if (rules.tellsEach) {
    const modules = Object.keys(rules.strips).slice(1)
    return modules.slice(0, modules.indexOf(last?.module ?? '') + 1).map((module) => {
      const spin = [last, earlier].find((one) => one?.module === module)
      return spin ? { slotResult: slotResult(spin) } : {}
    })
  }
  const isCounted = ({ mode }: PickOutcome) => rules.picks.some((rule) => rule.mode === mode && rule.module)
  const picks = round.picks.filter((picked) => !isCounted(picked)).map((picked) => told(picked, round, next))
  const coins = round.picks.filter(({ mode }) => mode === 'prize').map((picked) => told(picked, round, next))
  const prize = hasNewPrize(round, rules) ? coins.splice(-1) : []
  return [
    ...coins.map((optionResult) => ({ optionResult })),
    ...(picks.length ? [{ optionResult: Object.assign({}, ...picks) }] : []),
    ...(last ? [{ slotResult: slotResult(last) }] : []),
    ...prize.map((optionResult) => ({ optionResult })),
  ]
}

/** The same for pages up to version 1.5: an entry for each pick, but cells that were locked one by one are together. */
function oldSteps(round: Round, next: string): Step[] {
  const { picks, last } = round
  const cells = picks.filter(({ mode }) => mode === 'cell')
  return [
    ...picks
      .filter((picked) => picked.mode !== 'cell' || picked === cells.at(-1))
      .map((picked) => ({ optionResult: told(picked, round, next) })),
    ...(last ? [{ slotResult: slotResult(last) }] : []),
  ]
}

/** An open round as a client resumes it. */
export function recordOf(
  rules: GameRules,
  round: Round,
  playerData: MessageInitShape<typeof PlayerDataSchema>,
  forOldPage: boolean,
): RecoverData {
  const next = nextModule(rules, round)
  return create(RecoverDataSchema, {
    playerData,
    winCredit: Math.min(round.won, 0xffffffff),
    winCreditLong: BigInt(round.won),
    baseResult: slotResult(round.base),
    bonusResultGroup: forOldPage ? oldSteps(round, next) : steps(rules, round, next),
    curModule: round.module,
    nextModule: next,
    bonusTimesCounter: counters(rules, round).map(({ module, played, total }) => ({
      moduleId: module,
      playedTimes: played,
      totalTimes: total,
    })),
  })
}
