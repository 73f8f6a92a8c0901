import type { Game } from './game'
import { decodeResult, exact } from './results'
import type { State } from './states'

/** Resumes a free game that was interrupted: the last spin is shown again, or the last pick, and the round goes on. */
export class Recover {
  constructor(private readonly game: Game) {}

  run(): void {
    const { session, bets, math, controller, def } = this.game
    const record = session.recover
    if (!record?.baseResult) return
    session.recover = undefined
    const { betIndex, lineIndex, rateIndex } = record.playerData ?? bets
    bets.choose(betIndex, rateIndex, lineIndex)
    const bet = bets.current
    const base = decodeResult(record.baseResult, record.nextModule, bet, this.game)
    math.restore('base', base)
    controller.showScene('free')
    math.module = record.nextModule
    math.beginFreeGame()
    const won = exact(record.winCreditLong) ?? record.winCredit
    math.freeSpins.credit = won - base.total + math.triggerPay()

    const picks = record.bonusResultGroup.flatMap(({ optionResult }) => optionResult ?? [])
    for (const pick of picks) {
      if (pick.multiplierOptions.length)
        math.freeSpins.multiplier = pick.multiplierOptions[pick.multiplierChoice] ?? math.freeSpins.multiplier
      if (pick.timesOptions.length)
        math.freeSpins.total = math.freeSpins.award = pick.timesOptions[pick.timesChoice] ?? math.freeSpins.award
    }
    // A module that was picked, or whose turn has come, may not have been spun yet.
    const last = record.bonusResultGroup
      .flatMap(({ slotResult }) => slotResult ?? [])
      .findLast(({ moduleId }) => moduleId === record.curModule)
    if (last) math.module = last.moduleId
    math.resume(record.bonusTimesCounter)
    def.steps.restore?.(record, this.game)

    if (last) {
      const spin = decodeResult(last, record.nextModule, bet, this.game)
      math.takeBack(spin)
      session.replay(spin)
      controller.set('F_SPIN', 'F_WAIT')
      return
    }

    const pick = picks.at(-1)
    if (!pick) return controller.set(def.resumeAt)
    const outcome = pick.timesOptions.length
      ? { mode: 1, values: pick.timesOptions, index: pick.timesChoice }
      : pick.multiplierOptions.length
        ? { mode: 2, values: pick.multiplierOptions, index: pick.multiplierChoice }
        : { mode: 4, values: pick.lockPattern, index: 0 }
    const state = (Object.keys(def.picks) as State[]).find((one) => def.picks[one]?.mode === outcome.mode)
    controller.set(state ?? def.resumeAt)
    controller.tell('onOptions', outcome.mode, outcome.values, outcome.index)
  }
}
