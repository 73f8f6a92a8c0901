import { Node } from '../../engine'
import { scroingNum } from '../../lib/scroing_num'
import { CountUp } from '../../lib/widgets'
import type { BigWinShow, Receiver, Tier } from '../definition'
import type { Game } from '../game'
import type { Picked } from '../picks'
import type { Group, Phase, State } from '../states'
import { speedAt } from './count_speeds'

/** The longest count of a win, in seconds. */
const LONGEST_COUNT = 10.1

/** Counts a win up on the panels, with a show for large ones. */
export class Ly_CreditWin extends Node implements Receiver {
  private readonly counter: CountUp
  private readonly show?: BigWinShow
  private tier?: Tier
  private counted = false
  /** Cents on the display before the count. */
  private before = 0
  /** Credits of the shown stage that were counted before: those of its scatters. */
  private known = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    this.counter = this.add(new CountUp((credits) => this.post(credits)))
    const { bigWin, introIn } = game.def
    if (bigWin && introIn.some((state) => state.startsWith('F_') === (group === 'free')))
      this.show = this.add(bigWin(game))
  }

  onState(state: State): void {
    const { game, group, counter } = this
    const { math, controller } = game
    const { phase } = controller
    const counts = controller.group === group && (phase === 'count' || state === 'F_SHOWSCATTERWIN')
    if (phase !== 'intro' && phase !== 'count') this.known = 0
    else if (controller.previous === 'F_SHOWSCATTERWIN') this.known = math.triggerPay(math.stage)
    // The whole amount shows, whether the count came to its end or not.
    counter.stop()
    if (controller.group !== group) return
    this.before = math.cents(this.told(phase))
    this.display(this.before + math.cents(this.known))
    if (!counts && (this.counted || phase !== 'intro')) this.finishShow()
    // A show may begin together with the count.
    if (game.def.introIn.includes(state)) this.announce(state)
    if (counts) this.count(state, phase === 'count' ? math.amounts.shown : math.triggerPay(math.stage))
    // Free spins go on while the show still fades.
    if (phase === 'rest') this.show?.hide()
    else if (phase === 'ask' || state === 'F_CHEKRESULT') this.after(0.4, () => !this.tier && this.show?.hide())
  }

  /** Credits that the player has been told of: those of the stage that is shown come with its count. */
  private told(phase: Phase): number {
    const { shown, before, after } = this.game.math.amounts
    if (phase === 'stand' || phase === 'page') return this.total - after
    const turns = phase === 'ask' || phase === 'turn'
    if (this.group === 'base') return phase === 'rest' || turns ? 0 : before
    return turns ? this.total : this.total - after - shown
  }

  /** A prize is there at once. */
  onPicked({ prize }: Picked): void {
    if (prize) this.display(this.game.math.cents(this.total))
  }

  /** What stands on the display when all has been counted. Before a free game only what opens it has been. */
  private get total(): number {
    const { math } = this.game
    if (this.group === 'free') return math.freeSpins.credit
    return math.current?.trigger ? math.carried : (math.current?.total ?? 0)
  }

  private announce(state: State): void {
    const { controller } = this.game
    this.tier = this.game.tier()
    this.counted = false
    if (!this.tier || !this.show) return
    const seconds = this.show.begin(this.tier)
    this.game.panel.covers.add(this)
    controller.takes('intro', seconds)
    this.after(seconds, () => controller.done(state, 'intro'))
  }

  private finishShow(): void {
    const { show, tier, game } = this
    if (!tier || !show) return
    show.show(this.game.math.cents(game.math.amounts.shown))
    this.tier = undefined
    this.after(show.finish(), () => game.panel.covers.delete(this))
  }

  private count(state: State, credits: number): void {
    const { game } = this
    // The show of a large win tells all of it.
    const from = this.tier ? 0 : this.known
    if (credits <= from) return
    game.controller.takes('count', LONGEST_COUNT)
    this.counted = true
    game.sounds.beginCount(state === 'F_SHOWSCATTERWIN' ? 'scatters' : this.group)
    const speeds = game.speedUp.countBy(state)
    const bet = game.math.result('base')?.bet ?? game.bets.current
    const step = scroingNum(credits - from)
    this.counter.count(
      from,
      credits,
      () => {
        game.sounds.endCount()
        game.controller.done(state, 'count')
      },
      speeds ? (value) => Math.max(step, Math.floor(speedAt(speeds, value, bet) / 60)) : step,
    )
  }

  private post(credits: number): void {
    const { math } = this.game
    this.display(this.before + math.cents(Math.max(credits, this.known)))
    if (this.tier) this.show?.show(math.cents(credits))
  }

  private display(cents: number): void {
    if (this.game.controller.group === this.group) this.game.panel.win = cents
  }
}
