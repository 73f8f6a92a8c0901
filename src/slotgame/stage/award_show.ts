import { Node } from '../../engine'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { State } from '../states'
import { JackpotStage } from './jackpot_stage'

/** Shows jackpots and lucky draws that were won meanwhile, one after the other, and adds them to the balance. */
export class AwardShow extends Node implements Receiver {
  private stage?: JackpotStage

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller } = this.game
    if (state !== 'SHOWJP' || !controller.showsAward) return
    controller.takes('awards', Infinity)
    this.next()
  }

  onCloseAward(): void {
    this.stage?.press()
  }

  private next(): void {
    const { controller, host } = this.game
    this.stage = undefined
    const award = controller.awards.shift()
    if (!award) return controller.done('SHOWJP', 'awards')
    award.seen()
    host.wallet.balance += award.cents
    controller.tell('onNumbers')
    this.stage = this.add(new JackpotStage(this.game, award, () => this.next()))
  }
}
