import { Node } from '../../engine'
import { CountUp } from '../../lib/widgets'
import type { BigWinShow, Receiver, Tier } from '../definition'
import type { Game } from '../game'
import { triggerPay } from '../math_data'
import type { Group, State } from '../states'

/** The longest count of a win, in seconds. */
const LONGEST_COUNT = 10.1

/** Counts a win up on the panels, with a show for large ones. */
export class Ly_CreditWin extends Node implements Receiver {
  private readonly counter: CountUp
  private readonly show?: BigWinShow
  private tier?: Tier
  /** Cents on the display before the count. */
  private before = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    this.counter = this.add(new CountUp((credits) => this.post(credits)))
    if (group === 'base' && game.def.bigWin) this.show = this.add(game.def.bigWin(game))
  }

  onState(state: State): void {
    const { game, group } = this
    const { math, controller, sounds } = game
    const free = math.freeSpins
    if (group === 'free') {
      if (state === 'F_TRANSLATE' || state === 'F_SPIN') this.display(this.cents(free.credit))
      else if (state === 'F_SHOWWIN' || state === 'F_CHANGESYB_SHOWWIN') {
        const stages = math.current?.stages ?? []
        const won = stages[math.stage]?.total ?? 0
        const later = stages.slice(math.stage + 1).reduce((sum, stage) => sum + stage.total, 0)
        this.before = this.cents(free.credit - won - later)
        this.count(state, won)
      } else if (state === 'F_WAIT') this.settle(free.credit)
      return
    }
    if (state === 'PRE_SHOWWIN') {
      this.tier = game.tier()
      if (!this.tier || !this.show) return
      const seconds = this.show.begin(this.tier)
      controller.takes('intro', seconds)
      this.after(seconds, () => controller.done('PRE_SHOWWIN', 'intro'))
    } else if (state === 'SHOWWIN') {
      this.before = 0
      if (this.tier && this.show) sounds.roll(this.tier)
      this.count(state, math.current?.total ?? 0)
    } else if (state === 'WAIT') {
      const total = math.current?.total ?? 0
      this.settle(total)
      if (!this.tier || !this.show) return
      sounds.stopEffects()
      sounds.play(`sound_${this.tier[0]!.toUpperCase()}${this.tier.slice(1)}win_Particle_end`)
      this.show.show(this.cents(total))
      this.show.finish()
    } else if (state === 'F_SHOWSCATTERWIN') {
      this.before = 0
      this.count(state, triggerPay(math.result('base')))
    } else if (state === 'F_TRANSLATE') this.settle(triggerPay(math.result('base')))
    else if (state === 'ENDGAME') {
      this.counter.stop()
      this.display(0)
      this.show?.hide()
      this.tier = undefined
    }
  }

  private count(state: State, credits: number): void {
    const { controller, sounds } = this.game
    if (credits <= 0) return
    controller.takes('count', LONGEST_COUNT)
    this.counter.count(0, credits, () => {
      sounds.stopChains()
      sounds.play('sound_winrollingend')
      controller.done(state, 'count')
    })
  }

  /** The whole amount shows, whether the count came to its end or not. */
  private settle(credits: number): void {
    if (this.counter.running) this.game.sounds.play('sound_winrollingend')
    this.counter.stop()
    this.display(this.cents(credits))
  }

  private post(credits: number): void {
    const cents = this.before + this.cents(credits)
    this.display(cents)
    if (this.tier) this.show?.show(cents)
  }

  private display(cents: number): void {
    if (this.game.controller.group === this.group) this.game.panel.win = cents
  }

  /** The stake that a result was won with tells what its credits are worth. */
  private cents(credits: number): number {
    return credits * (this.game.math.result('base')?.bet.rate ?? 1)
  }
}
