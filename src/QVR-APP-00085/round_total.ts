import { Node } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { WinInfoText } from '../lib/qv_cc_ui'
import { CountUp } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import { cameFrom, guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import { Big_Win_Anm_ } from '../slotlib/big_win_anm'

const WHITE = 0xffffff
/** The longest count, in seconds. */
const LONGEST = 10.1
const isBack = cameFrom('F_CHEKRESULT')

/** Says what the round has won, before its free game and after it. Then a large win is celebrated. */
export class RoundTotal extends Node implements Receiver {
  private readonly counter = this.add(new CountUp((credits) => this.show?.show(this.game.math.cents(credits))))
  private show?: Big_Win_Anm_

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { game } = this
    const { math, panel } = game
    if (state !== 'PRE_WAIT') return this.finish()
    if (!math.current?.total || !(guards.freeGamesDue(game) || isBack(game))) return
    const { total } = math.current
    panel.line = { text: WinInfoText.BonusWin(CentFormat(math.cents(total))), color: WHITE }
    if (isBack(game)) this.celebrate(total)
  }

  private celebrate(credits: number): void {
    const { controller, sounds } = this.game
    const tier = this.game.tier(credits)
    if (!tier) return
    this.show?.remove()
    this.show = this.add(new Big_Win_Anm_(this.game))
    const intro = this.show.begin(tier)
    controller.takes('page', intro + LONGEST)
    controller.lock(this.game.def.bigWinLock)
    sounds.roll(tier)
    this.after(intro, () => {
      if (controller.state === 'PRE_WAIT') this.counter.count(0, credits, () => controller.done('PRE_WAIT', 'page'))
    })
  }

  /** The whole amount shows, whether the count came to its end or not. */
  private finish(): void {
    const { show, game } = this
    if (!show) return
    this.show = undefined
    this.counter.stop()
    game.sounds.stopChains()
    show.show(game.math.cents(game.math.current?.total ?? 0))
    show.finish()
    this.after(2, () => show.remove())
  }
}
