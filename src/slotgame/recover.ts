import { COIN_PICK } from './flow'
import type { Game } from './game'
import type { Picked } from './picks'
import { OPTION_MODE, type RecoverData } from './protocol/game_pb'
import { decodeResult, exact } from './results'
import type { State } from './states'

/** Resumes a round that was interrupted: its last spin is shown again, or the last pick, and it goes on from there. */
export class Recover {
  constructor(private readonly game: Game) {}

  run(): void {
    const { session, bets, math, controller, def, picks } = this.game
    const record = session.recover
    if (!record?.baseResult) return
    session.recover = undefined
    const { betIndex, lineIndex, rateIndex } = record.playerData ?? bets
    bets.choose(betIndex, rateIndex, lineIndex)
    const bet = bets.current
    const base = decodeResult(record.baseResult, record.nextModule, bet, this.game)
    math.restore('base', base)
    if (record.nextModule === COIN_PICK) {
      picks.turned = record.bonusResultGroup.at(-1)?.optionResult?.jp414Option ?? []
      if (!record.bonusResultGroup.some(({ slotResult }) => slotResult)) {
        session.replay(base)
        controller.set('SPIN')
        return
      }
    }
    controller.showScene('free')
    math.module = record.nextModule
    math.beginFreeGame()
    const won = exact(record.winCreditLong) ?? record.winCredit
    math.freeSpins.credit = won - base.total + math.carried

    const outcomes = this.recallPicks(record)
    // A module that was picked, or whose turn has come, may not have been spun yet.
    const last = record.bonusResultGroup
      .flatMap(({ slotResult }) => slotResult ?? [])
      .findLast(({ moduleId }) => moduleId === record.curModule)
    if (last) math.module = last.moduleId
    math.resume(record.bonusTimesCounter, outcomes.length > 0)
    def.steps.restore?.(record, this.game)

    if (last) {
      const spin = decodeResult(last, record.nextModule, bet, this.game)
      math.takeBack(spin)
      session.replay(spin)
      controller.set('F_SPIN', 'F_WAIT')
      return
    }

    const [state, picked] = outcomes.at(-1) ?? [def.resumeAt]
    controller.set(state)
    if (picked) picks.show(picked)
  }

  /** Applies the picks of the free game; answers them with their states. */
  private recallPicks({ bonusResultGroup }: RecoverData): [State, Picked][] {
    const { def, picks } = this.game
    const states = (Object.keys(def.picks) as State[]).filter(
      (state) => def.picks[state]?.mode !== OPTION_MODE.eGetJp414Option,
    )
    return bonusResultGroup
      .flatMap(({ optionResult }) => (optionResult && !optionResult.jp414Option.length ? optionResult : []))
      .flatMap((result, i): [State, Picked][] => {
        // Later rounds begin with the same pick again.
        const state = states[Math.min(i, states.length - 1)]
        const rule = state && def.picks[state]
        return rule ? [[state, picks.recall(rule, result)]] : []
      })
  }
}
