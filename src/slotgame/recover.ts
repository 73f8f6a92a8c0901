import { COIN_PICK } from './flow'
import type { Game } from './game'
import { isLocked, type Picked } from './picks'
import { OPTION_MODE, type OptionResult } from './protocol/game_pb'
import { decodeResult, exact } from './results'
import type { State } from './states'

/** How the game server marks a pick of coins that goes on. */
const UNDECIDED = 1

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
    const results = record.bonusResultGroup.flatMap(({ optionResult }) => optionResult ?? [])
    if (record.nextModule === COIN_PICK) {
      picks.turned = results.findLast(({ jp414Progress }) => jp414Progress === UNDECIDED)?.jp414Option ?? []
      if (!record.bonusResultGroup.some(({ slotResult }) => slotResult)) {
        controller.set('ENTERJP414')
        return
      }
    }
    controller.showScene('free')
    math.module = record.nextModule
    math.beginFreeGame()
    const won = exact(record.winCreditLong) ?? record.winCredit
    math.freeSpins.credit = won - base.total + math.carried

    const outcomes = this.recallPicks(results)
    // A module that was picked, or whose turn has come, may not have been spun yet.
    const last = record.bonusResultGroup
      .flatMap(({ slotResult }) => slotResult ?? [])
      .findLast(({ moduleId }) => moduleId === record.curModule)
    if (last) math.module = last.moduleId
    math.resume(record.bonusTimesCounter, outcomes.length > 0)

    if (last) {
      const spin = decodeResult(last, record.nextModule, bet, this.game)
      // Who had begun to turn coins has seen it.
      if (picks.turned.length) {
        math.restore('free', spin)
        controller.set('F_ENTERJP414')
        return
      }
      math.replay(spin)
      controller.set('F_SPIN')
      return
    }

    const [state, picked] = outcomes.at(-1) ?? [def.resumeAt]
    // The way into the free game begins before the base game's scenery, and nothing fades over that: nobody has seen
    // the other yet.
    if (state === 'F_TRANSLATE') {
      this.game.scene.groups.free.visible = false
      this.game.scene.show('base')
    }
    controller.set(state)
    if (picked) picks.show(picked)
  }

  /** Applies the picks of the free game; answers them with their states. */
  private recallPicks(results: readonly OptionResult[]): [State, Picked][] {
    const { def, picks } = this.game
    const states = (Object.keys(def.picks) as State[]).filter(
      (state) => def.picks[state]?.mode !== OPTION_MODE.eGetJp414Option,
    )
    let made = 0
    return results
      .filter(({ jp414Option }) => !jp414Option.length)
      .flatMap((result): [State, Picked][] => {
        // Cells are told together however many were picked, and later rounds begin with the same pick again.
        made += result.lockPattern.filter(isLocked).length || 1
        const state = states[Math.min(made, states.length) - 1]
        const rule = state && def.picks[state]
        return rule ? [[state, picks.recall(rule, result)]] : []
      })
  }
}
