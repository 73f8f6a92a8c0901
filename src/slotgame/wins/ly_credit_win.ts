import { Node } from '../../engine'
import { scroingNum } from '../../lib/scroing_num'
import { CountUp } from '../../lib/widgets'
import type { BigWinShow, Receiver, Tier } from '../definition'
import { guards } from '../flow'
import type { Game } from '../game'
import type { Picked } from '../picks'
import type { Group, State } from '../states'
import { speedAt } from './count_speeds'

/** The longest count of a win, in seconds. */
const LONGEST_COUNT = 10.1

/** The states in which the wins of a scene are counted, stand there in full, and are over. */
const STATES: Record<Group, Record<'count' | 'full' | 'over', readonly State[]>> = {
  base: { count: ['SHOWWIN'], full: ['AFTER_SHOWWIN', 'ENTERJP414', 'BIGWIN_WAIT', 'WAIT'], over: ['ENDGAME'] },
  free: {
    count: ['F_SHOWWIN', 'F_CHANGESYB_SHOWWIN'],
    full: [
      'F_AFTER_SHOWWIN',
      'F_CHANGESYB_MENUSHOW',
      'F_CHANGESYB_PRESHOWWIN',
      'F_ENTERJP414',
      'BIGWIN_WAIT',
      'F_WAIT',
    ],
    over: ['F_SPIN', 'F_CHEKRESULT'],
  },
}

/** Here the wins of the base game are announced. */
const ANNOUNCED: readonly State[] = ['BEFORE_PRE_SHOWWIN', 'PRE_SHOWWIN']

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
    const { bigWin, introIn } = game.def
    if (bigWin && introIn.some((state) => state.startsWith('F_') === (group === 'free')))
      this.show = this.add(bigWin(game))
  }

  onState(state: State): void {
    const { game, group } = this
    const { math, controller } = game
    const { count, full, over } = STATES[group]
    // What the free game has won is counted once more, from nothing.
    if (group === 'base' && ANNOUNCED.includes(state) && guards.freeGamePlayed(game)) this.display(0)
    // A show may begin together with the count.
    if (controller.group === group && game.def.introIn.includes(state)) this.announce(state)
    if (count.includes(state)) {
      const { shown, before, after } = math.amounts
      this.before = this.game.math.cents(group === 'free' ? math.freeSpins.credit - shown - after : before)
      if (this.tier && this.show) game.sounds.roll(this.show.band ?? this.tier)
      this.count(state, shown)
    } else if (full.includes(state)) {
      // After a stage of several the others are still to come; a change belongs to the next one.
      const { shown, after } = math.amounts
      const changes = state.startsWith('F_CHANGESYB')
      this.settle(this.total - (changes ? shown + after : state.endsWith('AFTER_SHOWWIN') ? after : 0))
      this.finishShow()
    } else if (over.includes(state)) {
      this.counter.stop()
      this.display(this.game.math.cents(group === 'free' ? math.freeSpins.credit : 0))
      this.tier = undefined
      // Free spins go on while the show still fades.
      if (group === 'base') this.show?.hide()
      else
        this.after(0.4, () => {
          if (!this.tier) this.show?.hide()
        })
    } else if (group === 'free') {
      if (['F_TRANSLATE', 'F_PRE_WAIT_START', 'F_WAIT_START'].includes(state))
        this.display(math.cents(math.freeSpins.credit))
    } else if (state === 'F_SHOWSCATTERWIN') {
      this.before = this.game.math.cents(math.amounts.before)
      this.count(state, math.triggerPay(math.stage))
    } else if (state === 'F_TRANSLATE') this.settle(math.carried)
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
    if (!this.tier || !this.show) return
    const seconds = this.show.begin(this.tier)
    controller.takes('intro', seconds)
    this.after(seconds, () => controller.done(state, 'intro'))
  }

  private finishShow(): void {
    const { show, tier, game } = this
    if (!tier || !show) return
    if (!show.band) {
      game.sounds.stopEffects()
      game.sounds.play(`sound_${tier[0]!.toUpperCase()}${tier.slice(1)}win_Particle_end`)
    }
    show.show(this.game.math.cents(game.math.amounts.shown))
    show.finish()
    this.tier = undefined
  }

  private count(state: State, credits: number): void {
    const { game } = this
    if (credits <= 0) return
    game.controller.takes('count', LONGEST_COUNT)
    const speeds = game.speedUp.countBy(state)
    const bet = game.math.result('base')?.bet ?? game.bets.current
    const step = scroingNum(credits)
    this.counter.count(
      0,
      credits,
      () => {
        game.sounds.cue('count')
        game.controller.done(state, 'count')
      },
      speeds ? (value) => Math.max(step, Math.floor(speedAt(speeds, value, bet) / 60)) : step,
    )
  }

  /** The whole amount shows, whether the count came to its end or not. */
  private settle(credits: number): void {
    if (this.counter.running) this.game.sounds.cue('count')
    this.counter.stop()
    this.display(this.game.math.cents(credits))
  }

  private post(credits: number): void {
    const cents = this.game.math.cents(credits)
    this.display(this.before + cents)
    if (this.tier) this.show?.show(cents)
  }

  private display(cents: number): void {
    if (this.game.controller.group === this.group) this.game.panel.win = cents
  }
}
