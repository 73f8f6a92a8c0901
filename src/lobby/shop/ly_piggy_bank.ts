import {
  Button,
  delay,
  ease,
  fadeTo,
  forever,
  Label,
  moveBy,
  Node,
  Particles,
  rotateBy,
  rotateTo,
  Skeleton,
  type SoundHandle,
  Sprite,
  scaleTo,
  sequence,
} from '../../engine'
import { formatNumber, timeFormat } from '../../lib/lib_func'
import { SHARED_DIGITS } from '../../lib/number_cells'
import { NumberLabel, playSkeleton, Timeline } from '../../lib/widgets'
import { COMMAND, PAGE_ID, SETTING_TYPE } from '../../model/g_variable'
import type { Calls, PurchaseResult } from '../../model/protocol'
import { COIN, Coins } from '../../ui/coins'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { BUTTON } from '../../ui/style'
import { infoButton } from '../settings/ly_settings_guide'

type Piggy = Calls[typeof COMMAND.GETPiggyBank]['reply']

const res = {
  ...COIN.res,
  rays: 'rewards/rays.webp',
  numbers: 'rewards/numbers.webp',
  piggy: 'rewards/piggy/piggy.skel.json',
  // 700 x 190, with a window for the amount
  pedestal: 'rewards/piggy/pedestal.webp',
  buy_up: 'rewards/piggy/buy_up.webp',
  buy_down: 'rewards/piggy/buy_down.webp',
  locked: 'rewards/piggy/locked.webp',
  hammer: 'rewards/piggy/hammer.webp',
  pile: 'rewards/piggy/pile.webp',
  beam: 'rewards/piggy/beam.webp',
  // What it says, 330 x 190, and how long it still burns, 320 x 260
  bubble: 'rewards/piggy/bubble.webp',
  explosion: 'rewards/piggy/explosion.webp',
  fire: 'rewards/piggy/fire.particles.json',
  glitter: 'rewards/piggy/glitter.particles.json',
}

/** With this many coins it can be broken. */
const RIPE = 100_000
/** Seconds from the purchase until the hammer hits, and until the coins are counted. */
const HIT = 0.5
const COUNTED = 3.3
const STAND = { x: 640, y: 432 }

/** The player's savings. Whoever pays breaks the piggy and has them all. */
export class PiggyBankLayer extends Page<Piggy> {
  private data: Piggy
  private readonly behind: Node
  private readonly pedestal: Node
  private readonly _piggy_anm: Skeleton
  private readonly coins: Coins
  private readonly amount: NumberLabel
  private readonly price: Label
  private readonly buyButton: Button
  private readonly lock: Node
  private readonly words: Label
  private readonly controls: Node
  private readonly burning: Node
  private readonly time: NumberLabel
  private _fire_effect?: SoundHandle
  private flames: Particles[] = []
  private buying = false
  private broken = false

  constructor(opening: Opening<Piggy>) {
    super(opening)
    const { app, res, data } = opening
    const { panel } = this
    this.data = data
    this.behind = panel.add(new Node())
    const rays = this.behind.add(new Sprite(res.picture('rays'))).place(640, 440)
    rays.setScale(2.7).run(forever(rotateBy(30, 360)))
    for (const side of [-1, 1]) {
      const beam = this.behind.add(new Sprite(res.picture('beam'))).setAnchor(0.5, 0)
      beam.place(640 + side * 560, -20).setScale(2.1).rotation = side * -34
      beam.glow = true
      const swing = (by: number) => rotateBy(2.2, side * by).ease(ease.sineInOut)
      beam.run(forever(sequence(swing(26), swing(-26))))
    }
    this.behind.add(new Particles(res.particles('glitter'))).place(640, 300)

    this.pedestal = panel.add(new Sprite(res.picture('pedestal')), 2).place(640, 212)
    this._piggy_anm = panel.add(new Skeleton(res.skeleton('piggy')), 4).place(STAND.x, STAND.y)
    this._piggy_anm.setScale(0.8)
    this.coins = panel.add(new Coins(res.clip('coin')), 6)

    this.controls = panel.add(new Node(), 5)
    this.amount = this.number(0)
    this.pedestal.add(this.amount, 1).place(350, 68)
    const look = { normal: res.picture('buy_up'), pressed: res.picture('buy_down') }
    this.buyButton = this.controls.add(new Button(look, () => void this.buy())).place(640, 60)
    const { width, height } = this.buyButton
    this.price = this.buyButton.add(new Label('', BUTTON), 1).place(width / 2, height / 2 + 4)
    this.lock = this.buyButton.add(new Sprite(res.picture('locked')), 2).place(52, height / 2 + 4)
    const bubble = this.controls.add(new Sprite(res.picture('bubble'))).place(256, 486)
    this.words = bubble
      .add(new Label('', { font: 'Lilita', size: 26, color: 0x5a1a78, lineHeight: 32 }))
      .place(158, 104)
    const float = (by: number) => moveBy(1.3, 0, by).ease(ease.sineInOut)
    bubble.run(forever(sequence(float(8), float(-8))))

    this.burning = this.controls.add(new Sprite(res.picture('explosion'))).place(1030, 480)
    this.burning.visible = false
    const beat = (to: number) => scaleTo(0.5, to).ease(ease.sineInOut)
    this.burning.run(forever(sequence(beat(1.05), beat(1))))
    this.time = this.number(0).setScale(0.5)
    this.time.format = timeFormat
    this.burning.add(this.time).place(160, 112)

    this.controls.add(this.addClose(1208, 657))
    this.controls
      .add(infoButton(app, SETTING_TYPE.GUIDE_PIGGY, this))
      .place(72, 657)
      .setScale(1.3)
    this.show()
  }

  override onEnter(): void {
    void playSkeleton(this._piggy_anm, 'piggy_standby', { loop: true })
    this._piggy_anm.setScale(0.6).run(scaleTo(0.35, 0.8).ease(ease.backOut))
    this.update()
  }

  override onExit(): void {
    this.burn(false)
  }

  /** A full piggy burns until its time is up. Then it is empty, unless somebody is just paying for it. */
  override update(): void {
    if (this.broken) return
    const { left } = this.app.model.mdMsg_PiggyCountDown
    if (left > 0) {
      this.time.number = left
      this.burn(true)
    } else if (this._fire_effect && !this.selling) {
      this.burn(false)
      this.data = { ...this.data, piggycredit: 0 }
      this.show()
      void this.ask()
    }
  }

  /** Answers whether the page shows what the piggy holds now. */
  private async ask(): Promise<boolean> {
    const data = await this.app.model.call(COMMAND.GETPiggyBank, {})
    if (!data || this.broken || this.closed) return false
    this.data = data
    this.show()
    return true
  }

  /** There is only one, and it may be paid for already: by a parent, or over a line that was lost. */
  protected override async buy(): Promise<void> {
    const { dialogs, iap } = this.app
    if (this.buying) return
    this.onSale(false)
    const isCurrent = !(await iap.owes(PAGE_ID.PIGGY_BANK)) && (await this.ask())
    this.onSale(true)
    if (!isCurrent) return
    const { piggycredit, shopid, cash } = this.data
    if (piggycredit >= RIPE) await super.buy(shopid, cash)
    else dialogs.tell('The piggy is empty', 'If you have paid for it, its coins are in your balance.')
  }

  private show(): void {
    const { piggycredit, cash } = this.data
    const ripe = piggycredit >= RIPE
    this.amount.number = piggycredit
    this.amount.setScale(0.72 * Math.min(1, 560 / (this.amount.width || 1)))
    this.buyButton.enabled = ripe && !this.buying
    this.lock.visible = !this.buyButton.enabled
    this.price.text = ripe ? `BREAK IT  $${cash}` : '$0.00'
    this.words.text = ripe
      ? 'Break me\nand it is all yours!'
      : `Every bet feeds me.\nBreak me from\n${formatNumber(RIPE)} coins on!`
  }

  private burn(on: boolean): void {
    this.burning.visible = on
    if (on === (this._fire_effect !== undefined)) return
    this._fire_effect?.stop(0.3)
    this._fire_effect = on ? this.app.engine.sound.effect('sound/sfx/PiggyFire.mp3', { loop: true }) : undefined
    for (const flame of this.flames) flame.stopEmitting()
    this.flames = []
    if (!on) return
    for (const [x, y, size, z] of [
      [STAND.x, 270, 1, 3],
      [STAND.x + 212, STAND.y + 46, 0.4, 5],
    ] as const) {
      const flame = this.panel.add(new Particles(this.opening.res.particles('fire')), z).place(x, y)
      flame.setScale(size)
      this.flames.push(flame)
    }
  }

  protected override onSale(on: boolean): void {
    this.buying = !on
    this.show()
  }

  protected override handle_purchase_finish(_result: PurchaseResult, celebrate: () => void): void {
    this._handle_break_piggy_anm(celebrate)
  }

  /** The hammer comes down, and everything that was saved pours out. */
  private _handle_break_piggy_anm(celebrate: () => void): void {
    const { app, panel, controls, amount, behind, pedestal, coins, _piggy_anm } = this
    const { res } = this.opening
    this.broken = true
    this.buyButton.enabled = false
    for (const node of [controls, amount]) node.run(fadeTo(HIT, 0))
    const hammer = panel.add(new Sprite(res.picture('hammer')), 7).setAnchor(0.92, 0.08)
    hammer.place(910, 560).setScale(1.25).opacity = 0
    hammer.rotation = 70
    hammer.run(fadeTo(0.15, 255))
    hammer.run(sequence(rotateTo(0.3, 88).ease(ease.sineOut), rotateTo(HIT - 0.3, -8).ease(ease.cubicIn)))
    hammer.run(sequence(delay(HIT + 0.15), fadeTo(0.25, 0)))
    const heap = panel.add(new Sprite(res.picture('pile')), 5).setAnchor(0.5, 0)
    heap.place(640, 226).setScale(0.5, 0)
    new Timeline(this, [
      [
        HIT,
        () => {
          app.engine.sound.effect('sound/sfx/PiggyClick.mp3')
          this.burn(false)
          void playSkeleton(_piggy_anm, 'piggy_body_buy')
          panel.add(new Particles(app.art.particles('zoom_out')), 8).place(640, 520)
          const shake = [14, -24, 18, -12, 4].map((by) => moveBy(0.04, by * 0.4, by))
          panel.run(sequence(...shake))
          coins.toss({ x: 640, y: 440 }, 60, { over: 0.2, speed: [900, 420], angle: [90, 80], room: 110 })
          coins.toss({ x: 640, y: 400 }, 110, { over: 2.1, speed: [980, 220], angle: [90, 26], room: 50 })
          heap.run(scaleTo(2, 1, 1).ease(ease.sineOut))
        },
      ],
      [COUNTED, celebrate],
      [COUNTED + 0.45, () => [behind, pedestal].map((node) => node.run(fadeTo(0.142, 0)))],
      // The coins' own page closes this one. Should it not come, a touch does.
      [COUNTED + 0.5, () => (this.touch = { anywhere: true, end: () => this.close() })],
    ])
  }

  private number(value: number): NumberLabel {
    const font = { picture: this.opening.res.picture('numbers'), width: 30, height: 96, cells: SHARED_DIGITS }
    return new NumberLabel(font, value, formatNumber)
  }
}

export const page: PageModule = { res, clips: COIN.clips, make: (opening) => new PiggyBankLayer(opening) }
