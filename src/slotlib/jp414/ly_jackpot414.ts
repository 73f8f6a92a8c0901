import { Node } from '../../engine'
import type { Receiver } from '../../slotgame/definition'
import { guards } from '../../slotgame/flow'
import type { Game } from '../../slotgame/game'
import type { Picked } from '../../slotgame/picks'
import { OPTION_MODE } from '../../slotgame/protocol/game_pb'
import type { State } from '../../slotgame/states'
import { ChosseLayer } from './chosse_layer'
import { GatherAnim } from './gather_anim'
import { goldenCells } from './golden'
import { ScrollInfo } from './scroll_info'

/** The lower left corner of the prizes. */
const INFO_SCROLL = [1065, 475] as const
/** Above the panels: nobody plays on behind the coins. */
const PICK_SCREEN = 200
/** Seconds from the answer that decides the prize until the coins are put away. */
const SHOW_WIN_PRIZE_INFO_TIME = 7
/** More than the bag takes to charge, and then to calm down. */
const [CHARGES, CALMS] = [4, 8]

export interface BagPlace {
  at: readonly [x: number, y: number]
  scale?: number
}

/** Golden wilds shoot powder into a bag. After the wins it calms down, or opens on twelve coins and their prizes. */
export class Ly_Jackpot414 extends Node implements Receiver {
  private readonly info: ScrollInfo
  private readonly bag: GatherAnim
  private coins?: ChosseLayer
  /** What came of coins that aren't shown yet: who comes back may have won before. */
  private known?: Picked
  /** The powder of this spin is still on its way into the bag. */
  private gathering = false

  constructor(
    private readonly game: Game,
    { at, scale = 1 }: BagPlace,
  ) {
    super()
    this.info = this.add(new ScrollInfo(game)).place(...INFO_SCROLL)
    this.bag = this.add(new GatherAnim(game, scale), 5).place(...at)
  }

  onNetReady(): void {
    this.info.refresh()
  }

  onNumbers(): void {
    this.info.refresh()
  }

  onReelRest(reel: number): void {
    const { game, bag } = this
    const cells = goldenCells(game, reel)
    if (!cells.length) return
    // It charges once. Powder that comes later keeps nobody waiting.
    if (!bag.charging) this.gathering = true
    bag.GatherPowder(cells, () => {
      this.gathering = false
      game.controller.done('PREJP414', 'page')
    })
  }

  onState(state: State): void {
    const { game, gathering } = this
    if (state === 'PREJP414' && gathering) game.controller.takes('page', CHARGES)
    if (state === 'ENTERJP414' || state === 'F_ENTERJP414') this.EnterJackpot414(state)
  }

  private EnterJackpot414(state: State): void {
    const { game, bag } = this
    const { controller, picks } = game
    if (!guards.jackpotNext(game)) {
      controller.takes('page', CALMS)
      bag.BagCalmDown(() => controller.done(state, 'page'))
      return
    }
    controller.takes('page', Infinity)
    // Its pictures are among those that come later.
    void game.whole.then(() => {
      const open = () => {
        this.coins = game.scene.add(new ChosseLayer(game, picks.turned), PICK_SCREEN)
        const { known } = this
        this.known = undefined
        if (known) this.onPicked(known)
      }
      // Who comes back to the coins has seen the bag.
      if (controller.previous === 'SHOWJP') open()
      else bag.OpenBag(open)
    })
  }

  onPicked(picked: Picked): void {
    const { mode, values, prize } = picked
    if (mode !== OPTION_MODE.eGetJp414Option) return
    if (!this.coins) {
      this.known = picked
      return
    }
    const { controller, sounds } = this.game
    const { state } = controller
    this.coins.show_result(values, prize)
    if (!prize) return
    this.after(SHOW_WIN_PRIZE_INFO_TIME, () => {
      this.coins?.close()
      this.coins = undefined
      controller.done(state, 'page')
      // The way into a free game has its own.
      if (controller.state === 'F_TRANSLATE') return
      sounds.do({ music: controller.group === 'free' ? 'sound_featurebackground' : 'sound_basebackground' })
    })
  }
}
