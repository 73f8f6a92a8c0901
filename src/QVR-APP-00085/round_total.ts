import { Node } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { WinInfoText } from '../lib/qv_cc_ui'
import { CountUp } from '../lib/widgets'
import type { Receiver, Tier } from '../slotgame/definition'
import { cameFrom, guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { EFFECTS, titleOf } from '../slotgame/sounds'
import type { State } from '../slotgame/states'
import { Big_Win_Anm_ } from '../slotlib/big_win_anm'

const WHITE = 0xffffff
/** The longest count, in seconds. */
const LONGEST = 10.1
const isBack = cameFrom('F_CHEKRESULT')

/** Says what the round has won, before its free game and after it. Then a large win is celebrated. */
export class RoundTotal extends Node implements Receiver {
  private readonly counter = this.add(new CountUp((credits) => this.show.show(this.game.math.cents(credits))))
  private readonly show: Big_Win_Anm_
  private tier?: Tier

  constructor(private readonly game: Game) {
    super()
    this.show = this.add(new Big_Win_Anm_(game))
  }

  onState(state: State): void {
    const { game, show } = this
    const { math, panel, controller } = game
    this.finish()
    if (controller.phase === 'rest') show.hide()
    // It stands there until the free game comes.
    const tells = state === 'F_PRE_TRANSLATE' || (state === 'PRE_WAIT' && (guards.freeGamesDue(game) || isBack(game)))
    if (!tells || !math.current) return
    const { total } = math.current
    panel.line = { text: WinInfoText.BonusWin(CentFormat(math.cents(total))), color: WHITE }
    if (isBack(game)) this.celebrate(total)
  }

  private celebrate(credits: number): void {
    const { game, show } = this
    const { controller, sounds } = game
    const tier = game.tier(credits)
    if (!tier) return
    this.tier = tier
    const intro = show.begin(tier)
    game.panel.covers.add(this)
    controller.takes('page', intro + LONGEST)
    for (const op of [EFFECTS, { duck: 0.2 }, { play: titleOf(tier) }]) sounds.do(op)
    this.after(intro, () => {
      if (!this.tier) return
      sounds.roll(tier)
      this.counter.count(0, credits, () => controller.done('PRE_WAIT', 'page'))
    })
  }

  /** The whole amount shows, whether the count came to its end or not. */
  private finish(): void {
    const { show, game, tier } = this
    if (!tier) return
    this.tier = undefined
    this.counter.stop()
    game.sounds.stopEffects()
    game.sounds.endBand(tier)
    show.show(game.math.cents(game.math.current?.total ?? 0))
    this.after(show.finish(), () => game.panel.covers.delete(this))
  }
}
