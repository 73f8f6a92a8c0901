import { COIN_PICK } from './flow'
import type { Game } from './game'
import { isLocked, type Picked, type PickOffer } from './picks'
import { OPTION_MODE, type OptionResult, type RecoverData } from './protocol/game_pb'
import { decodeResult, exact } from './results'
import type { State } from './states'

/** How the game server marks a pick of coins that goes on. */
const UNDECIDED = 1

/**
 * Resumes a round that was interrupted: its last spin is shown again, or the last pick, and it goes on from there. Coins
 * that have won after the last spin are shown with their prize.
 */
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
    const steps = record.bonusResultGroup
    const spins = steps.flatMap(({ slotResult }) => slotResult ?? [])
    // A prize after which nothing has happened may not have been seen.
    const prize = steps.at(-1)?.optionResult?.pay ? steps.at(-1)?.optionResult : undefined
    const next = prize ? COIN_PICK : record.nextModule
    const base = decodeResult(record.baseResult, spins.length ? record.nextModule : next, bet, this.game)
    math.restore('base', base)
    if (record.nextModule === COIN_PICK)
      picks.turned =
        steps.findLast(({ optionResult }) => optionResult?.jp414Progress === UNDECIDED)?.optionResult?.jp414Option ?? []
    if (!spins.length && next === COIN_PICK) return this.openCoins('ENTERJP414', record, prize)
    controller.showScene('free')
    math.module = record.nextModule
    math.beginFreeGame()
    const won = exact(record.winCreditLong) || record.winCredit
    math.freeSpins.credit = won - base.total + math.carried - (prize?.pay ?? 0)

    // A module that was picked, or whose turn has come, may not have been spun yet.
    const last = spins.findLast(({ moduleId }) => moduleId === record.curModule)
    const outcomes = this.recallPicks(record, last?.moduleId ?? record.nextModule)
    if (last) math.module = last.moduleId
    math.resume(record.bonusTimesCounter, outcomes.length > 0)

    if (last) {
      const spin = decodeResult(last, next, bet, this.game)
      // Who had begun to turn coins has seen it.
      if (picks.turned.length || prize) {
        math.restore('free', spin)
        return this.openCoins('F_ENTERJP414', record, prize)
      }
      math.replay(spin)
      return this.goOn(() => controller.set('F_SPIN'))
    }

    const [state, picked] = outcomes.at(-1) ?? [def.resumeAt]
    // The way into the free game begins before the base game's scenery, and nothing fades over that: nobody has seen
    // the other yet.
    if (state === 'F_TRANSLATE') {
      this.game.scene.groups.free.visible = false
      this.game.scene.show('base')
    }
    this.goOn(() => {
      controller.set(state)
      if (picked) picks.show(picked)
    })
  }

  /** A game may let the player look around first. */
  private goOn(resume: () => void): void {
    const { controller, def } = this.game
    if (!def.resumesAfter) return resume()
    controller.hold('resuming')
    controller.after(def.resumesAfter, () => {
      resume()
      controller.letGo('resuming')
    })
  }

  /** The coins are there again: as they were, or with the prize that they have won. */
  private openCoins(state: State, { nextModule }: RecoverData, prize?: OptionResult): void {
    const { controller, math, picks } = this.game
    if (prize) math.module = nextModule
    controller.set(state)
    if (prize) picks.recallPrize(prize)
  }

  /** Applies the picks of the free game; answers them with their states. */
  private recallPicks(record: RecoverData, module: string): [State, Picked][] {
    const { def, picks, math } = this.game
    const rules = (Object.entries(def.picks) as [State, PickOffer][]).filter(
      ([, { mode }]) => mode !== OPTION_MODE.eGetJp414Option,
    )
    const recall = (from: typeof rules, one: (rule: PickOffer) => Picked | undefined) =>
      from.flatMap(([state, rule]): [State, Picked][] => {
        const picked = one(rule)
        return picked ? [[state, picked]] : []
      })
    const results = record.bonusResultGroup.flatMap(({ optionResult }) => optionResult ?? [])
    const told = results.filter(({ jp414Option }) => !jp414Option.length)
    // A pick that has a module of its own is told by that alone.
    if (!told.length && record.curModule !== math.baseModule)
      return recall(rules, (rule) => picks.recallModule(rule, module))
    return told.flatMap((result) => {
      // Cells are told together however many were picked.
      const cells = Math.min(result.lockPattern.filter(isLocked).length, rules.length)
      return recall(cells ? rules.slice(cells - 1, cells) : rules, (rule) => picks.recall(rule, result))
    })
  }
}
