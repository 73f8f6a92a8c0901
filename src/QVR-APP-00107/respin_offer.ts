import { Button, fadeTo, forever, hide, Node, Sprite, sequence, type Timer } from '../engine'
import { formatNumberandUnit } from '../lib/lib_func'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { Amount } from '../slotgame/reels/cell_symbol'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'

/** How often two reels may turn again. */
const LAST = 2
/** Seconds in which an offer can't be passed over by a spin. */
const LOCKED = 2
/** Until the buttons answer. */
const READY = 1
/** From the press to the turn of the reels. */
const STARTS_AFTER = 0.8
/** In which board and frames go. */
const GOES = 0.3
const HELD = 255

/** Two bats leave the other reels open: the player may turn those again for a price, twice at most. */
export class RespinOffer extends Node implements Receiver {
  private readonly board = new Node()
  private readonly frames: Sprite[]
  private readonly cost: Amount
  private readonly last: Sprite
  private readonly buttons: readonly Button[]
  private ready?: Timer
  /** The number of the respin that is offered, or bought; 0 without any. */
  private number = 0
  private bought = false
  private price = 0
  /** The result whose offer the player has refused. */
  private refused?: WinData

  constructor(private readonly game: Game) {
    super()
    const { res, grid } = game
    const button = (name: string, x: number, press: () => void) => {
      const normal = res.picture(`${name}_up`)
      const look = { normal, pressed: res.picture(`${name}_down`), disabled: normal }
      return this.board.add(new Button(look, press)).place(x, 630)
    }
    this.frames = Array.from({ length: grid.cols }, (_, reel) => {
      const { x, y } = grid.centreOf(reel * grid.rows + 1)
      const frame = this.add(new Sprite(res.picture('respin_frame'))).place(x, y)
      frame.glow = true
      frame.visible = false
      return frame
    })
    // Beside the card of the record holder.
    this.add(this.board).setScale(0.92).place(164, 50).visible = false
    this.board.add(new Sprite(res.picture('respin_board'))).place(640, 626)
    this.last = this.board.add(new Sprite(res.picture('respin_last'))).place(384, 602)
    this.cost = this.board.add(new Amount(game)).place(620, 616)
    this.cost.format = formatNumberandUnit
    this.buttons = [button('respin', 800, () => this.buy()), button('respin_cancel', 966, () => this.decline())]
  }

  /** The reels that the next spin turns, where it isn't all. */
  get spin(): { number: number; reels?: readonly number[] } {
    return this.bought ? { number: this.number, reels: this.open } : { number: 0 }
  }

  /** Whether a press of the spin key would pass over an offer that has just appeared. */
  keeps(seconds: number): boolean {
    return this.asks && seconds < LOCKED && !this.game.controller.autoplay.running
  }

  /** The board with the question is there. */
  get asks(): boolean {
    return this.number > 0 && !this.bought
  }

  /** The number of the respin that the last result offers; 0 without any. */
  get offered(): number {
    const { open, refused } = this
    const { math, controller } = this.game
    const result = math.result('base')
    if (open.length !== 2 || math.triggerPay() || result === refused || controller.autoplay.running) return 0
    const turned = result!.fields.respinReels![open[0]!]!
    return turned < LAST ? turned + 1 : 0
  }

  onState(state: State): void {
    const { controller, math } = this.game
    // Autoplay passes over what it has spun, also when it is stopped before the win is taken.
    if (controller.previous === 'SPINSTOPING' && controller.autoplay.running) this.refused = math.result('base')
    if (state === 'IDLE') this.offer()
    else if (state === 'SPIN') this.close()
  }

  onNumbers(): void {
    const { bets, math } = this.game
    // Where no price is told the last one holds.
    this.price = Number(math.result('base')?.fields.respinCosts?.[0] ?? this.price)
    this.cost.setCents(this.price * bets.bet * bets.current.rate)
  }

  private get open(): number[] {
    const { respinReels = [] } = this.game.math.result('base')?.fields ?? {}
    return respinReels.flatMap((turn, reel) => (turn === HELD ? [] : [reel]))
  }

  private offer(): void {
    const { game, open } = this
    this.bought = false
    this.number = this.offered
    if (!this.number) return
    game.sounds.play('sound_RespinFX')
    this.onNumbers()
    this.last.visible = this.number === LAST
    this.board.stopActions()
    this.board.visible = true
    this.board.opacity = 0
    this.board.run(fadeTo(0.5, 255))
    this.answer(false)
    this.ready = this.after(READY, () => this.answer(true))
    for (const reel of open) {
      const frame = this.frames[reel]!
      frame.stopActions()
      frame.visible = true
      frame.opacity = 0
      frame.run(forever(sequence(fadeTo(0.5, 255), fadeTo(0.5, 120))))
    }
  }

  private buy(): void {
    const { controller, sounds } = this.game
    if (controller.state !== 'IDLE' || controller.held || !this.number) return
    sounds.play('sound_ReSpinBtnClick')
    this.bought = true
    this.hide()
    controller.hold('respin')
    this.after(STARTS_AFTER, () => {
      controller.letGo('respin')
      if (controller.state !== 'IDLE') return
      // Who has opened a page meanwhile is asked again.
      if (controller.held) this.offer()
      else controller.press()
    })
  }

  private decline(): void {
    if (this.game.controller.held) return
    this.game.sounds.play('sound_btnclick')
    this.refused = this.game.math.result('base')
    this.close()
  }

  private close(): void {
    this.number = 0
    this.bought = false
    this.hide()
  }

  private hide(): void {
    this.ready?.stop()
    this.answer(false)
    for (const node of [this.board, ...this.frames]) {
      if (!node.visible) continue
      node.stopActions()
      node.run(sequence(fadeTo(GOES, 0), hide()))
    }
  }

  /** The buttons can be pressed. */
  get answers(): boolean {
    return this.buttons.every(({ enabled }) => enabled)
  }

  private answer(enabled: boolean): void {
    for (const button of this.buttons) button.enabled = enabled
  }
}

export const offerOf = ({ scene }: Game): RespinOffer | undefined =>
  scene.receivers.find((one): one is RespinOffer => one instanceof RespinOffer)
