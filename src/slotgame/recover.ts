import { COIN_PICK } from './flow'
import type { Game } from './game'
import type { Picked } from './picks'
import type { RecoverData } from './protocol/game_pb'
import { decodeResult } from './results'
import { type Interrupted, readRecord } from './round_record'
import type { State } from './states'

/**
 * Resumes a round that was interrupted: its last spin is shown again, or the last pick, and it goes on from there. Coins
 * that have won after the last spin are shown with their prize.
 */
export class Recover {
  constructor(private readonly game: Game) {}

  run(): void {
    const { session, bets, math, picks } = this.game
    const record = session.recover
    if (!record?.baseResult) return
    session.recover = undefined
    const { betIndex, lineIndex, rateIndex } = record.playerData ?? bets
    bets.choose(betIndex, rateIndex, lineIndex)
    const round = readRecord(record, this.game)
    const { hasSpun, last, prize, turned } = round
    picks.turned = turned
    const next = prize ? COIN_PICK : record.nextModule
    const base = decodeResult(record.baseResult, hasSpun ? record.nextModule : next, bets.current, this.game)
    math.restore('base', base)
    if (!hasSpun && next === COIN_PICK) return this.openCoins('ENTERJP414', record.nextModule, prize)
    this.enterFreeGame(record, round, base.total)
    if (!last) return this.showPick(round)
    const spin = decodeResult(last, next, bets.current, this.game)
    // Who had begun to turn coins has seen it.
    if (turned.length || prize) {
      math.restore('free', spin)
      return this.openCoins('F_ENTERJP414', record.nextModule, prize)
    }
    math.replay(spin)
    this.goOn('F_SPIN')
    this.game.controller.tell('onResume', spin)
  }

  /** The free game is as all that was picked and played has made it. */
  private enterFreeGame(record: RecoverData, { won, last, picks: made }: Interrupted, before: number): void {
    const { controller, math, picks } = this.game
    controller.showScene('free')
    math.module = record.nextModule
    math.beginFreeGame()
    math.freeSpins.credit = won - before + math.carried
    for (const [, picked] of made) picks.apply(picked)
    if (last) math.module = last.moduleId
    math.resume(record.bonusTimesCounter, made.length > 0)
  }

  /** No free spin was played: the last pick is shown, or the page that opens the free game. */
  private showPick({ picks: made }: Interrupted): void {
    const { def, scene } = this.game
    const [state, picked] = made.at(-1) ?? [def.resumeAt]
    // The way into the free game begins before the base game's scenery, and nothing fades over that: nobody has seen
    // the other yet.
    if (state === 'F_TRANSLATE') {
      scene.groups.free.visible = false
      scene.show('base')
    }
    this.goOn(state, picked)
  }

  /** A game may let the player look around first. */
  private goOn(state: State, picked?: Picked): void {
    const { controller, def, picks, scene, panel, math } = this.game
    const resume = () => {
      controller.set(state)
      if (picked) picks.show(picked)
    }
    if (!def.resumesAfter) return resume()
    // Meanwhile the panels tell what has been won, and which free spin it is.
    const { credit, played, total } = math.freeSpins
    panel.win = math.cents(credit)
    if (state === 'F_SPIN') panel.freeSpins = { current: played + 1, total }
    controller.hold('resuming')
    controller.after(def.resumesAfter, () => {
      if (state === 'F_WAIT_START') scene.giveWay()
      resume()
      controller.letGo('resuming')
    })
  }

  /** The coins are there again: as they were, or with the prize that they have won. */
  private openCoins(state: State, next: string, prize?: Picked): void {
    const { controller, math, picks } = this.game
    if (prize) math.module = next
    controller.set(state)
    if (!prize) return
    picks.apply(prize)
    picks.show(prize)
  }
}
