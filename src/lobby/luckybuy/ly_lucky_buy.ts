import {
  Button,
  delay,
  ease,
  Fill,
  fadeAway,
  fadeTo,
  forever,
  Label,
  type ParticleFile,
  Particles,
  Sprite,
  scaleTo,
  sequence,
} from '../../engine'
import { timeFormat } from '../../lib/lib_func'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { CountdownLabel, NumberLabel, RunningLights } from '../../lib/widgets'
import { COMMAND, LobbyStatus } from '../../model/g_variable'
import type { Calls, LuckyOffer, PurchaseResult } from '../../model/protocol'
import { native_callVibrate } from '../../reflectionCallStaticMethod'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { BUTTON } from '../../ui/style'
import { LuckyReels, type LuckyReelsOwner } from './ctrl_reel'
import { GameController as LuckyBuyController, type LuckyState } from './ctrl_state'
import { Lever } from './lever'
import { COLUMNS, REEL_CONFIG } from './variable'

type Data = Calls[typeof COMMAND.GETLucyBuy]['reply']
type Draw = Pick<Calls[typeof COMMAND.SpinLuckyBuy]['reply'], 'num' | 'rng'>

const { REEL_LEFT_TOP_X, REEL_SYMBOL_W, REEL_GAP_X } = REEL_CONFIG
const MIDDLE = 353
const SUMMARY = 125

/** The lamps of the machine: up its left side, over its sign and down again. */
const LAMPS = [
  ...Array.from({ length: 12 }, (_, i) => [171, 46 + i * 44] as const),
  ...Array.from({ length: 11 }, (_, i) => [400 + i * 48, 684] as const),
  ...Array.from({ length: 12 }, (_, i) => [1109, 530 - i * 44] as const),
  ...Array.from({ length: 11 }, (_, i) => [880 - i * 48, 584] as const),
]

/** The machine lets off steam. */
const VAPOUR: ParticleFile = {
  picture: '',
  count: 26,
  duration: 0.5,
  life: [0.9, 0.3],
  spreadX: 20,
  angle: [90, 24],
  speed: [260, 90],
  startSize: [50, 20],
  endSize: [190, 50],
  startColor: [1, 1, 1, 0.85],
  endColor: [0.85, 0.7, 1, 0],
}

/** Draws an offer for the player: days of double experience, coins, and what they cost. */
export class LuckBuyLayer extends Page<Data> implements LuckyReelsOwner {
  readonly buyButton: Button
  readonly lever: Lever
  readonly reels: LuckyReels
  readonly summary: NumberLabel[]
  private readonly price: Label
  private readonly frame: Sprite
  private readonly lights: RunningLights
  private readonly controller = new LuckyBuyController((state) => this.handle_statechange(state))
  /** What the machine offers, where its reels stand, and whether the player may still buy it. */
  private offer: readonly LuckyOffer[]
  private rng: readonly number[]
  private canbuy: boolean
  /** The server draws, or the store is open. */
  private busy = false

  constructor(opening: Opening<Data>) {
    super(opening)
    const { app, res, data } = opening
    const { panel } = this
    this.offer = data.lastspinresult
    this.rng = data.lastspinrng
    this.canbuy = data.canbuy
    const sprite = (name: string, x: number, y: number) => panel.add(new Sprite(res.picture(name))).place(x, y)
    const room = panel.add(new Fill(app.engine.topMargin, 1280, 720))
    room
      .add(new Sprite(res.picture('lb_bg')))
      .setAnchor(0)
      .setScale(4 / 3)
    sprite('lb_machine', 640, 300)
    this.lights = panel.add(new RunningLights(res.picture('light'), LAMPS, 0.8))
    this.reels = panel.add(new LuckyReels(res, [data.wheel1data, data.wheel2data, data.wheel3data], this.rng, this))
    sprite('lb_reel', 640, MIDDLE)
    this.frame = sprite('lb_light_frame', 640, MIDDLE)
    this.frame.glow = true

    const font = { picture: res.picture('lb_num_reward'), width: 14, height: 52, cells: PANEL_DIGITS }
    this.summary = COLUMNS.map((_, i) => panel.add(new NumberLabel(font, '')).place(columnAt(i), SUMMARY))

    const look = {
      normal: res.picture('lb_btn_buy_brightrer'),
      pressed: res.picture('lb_btn_buy_down'),
      disabled: res.picture('lb_btn_buy_locked'),
    }
    this.buyButton = panel.add(new Button(look, () => this.handle_purchase())).place(640, 48)
    this.price = this.buyButton.add(new Label('', { ...BUTTON, size: 42, outlineColor: 0x0a4a1c }), 1)
    this.price.place(this.buyButton.width / 2, this.buyButton.height / 2 + 5)

    this.lever = panel.add(new Lever(res, () => void this.handle_spin())).place(1208, MIDDLE)
    const time = new Label('', { font: 'Titan', size: 21, lineHeight: 32, outline: 3, outlineColor: 0x2b0a4a })
    const { countdown } = app.model.md_LuckyBuy
    panel.add(new CountdownLabel(countdown, time, (left) => `NEXT PULL\n${timeFormat(left)}`)).place(1208, 212)
    const tip = { font: 'Lilita', size: 24, outline: 2 }
    panel.add(new Label('Pull the lever, and buy the offer that you like', tip)).place(640, 553)
    const hint = panel.add(new Label('Every pull\nbrings a\nnew offer', { ...tip, lineHeight: 28 }))
    hint.place(70, MIDDLE).run(sequence(delay(3), fadeTo(0.5, 0)))
    this.addClose(1226, 666)
    this.showOffer()
    this.update()
  }

  /** The server draws a new offer. */
  private async handle_spin(): Promise<void> {
    const { app, controller } = this
    if (this.busy || controller.state !== 'K_IDLE') return
    this.busy = true
    const { status, data } = await app.model.ask(COMMAND.SpinLuckyBuy, {})
    const drawn = status === LobbyStatus.Success ? (data as Draw) : await this.lookAgain(status)
    this.busy = false
    if (!drawn || this.closed) return
    this.offer = drawn.num
    this.rng = drawn.rng
    this.canbuy = true
    app.engine.sound.effect('sound/sfx/LuckyClick.mp3')
    this.lever.pull()
    for (const x of [150, 1130])
      this.panel.add(new Particles({ file: VAPOUR, picture: this.opening.res.picture('fx_vapor') })).place(x, 590)
    controller.nextState()
  }

  /** Perhaps only the answer was lost: then the server has drawn, and the next pull takes its time. */
  private async lookAgain(status: number): Promise<Draw | undefined> {
    const { model } = this.app
    const { data } = await model.ask(COMMAND.GETLucyBuy, {})
    const { lastspinresult: num, lastspinrng: rng, countdown = 0 } = data
    if (num && rng && countdown > 0) return { num, rng }
    model.explain(status)
    return undefined
  }

  private handle_statechange(state: LuckyState): void {
    if (state === 'K_SPIN') {
      for (const number of this.summary) number.text = ''
      this.price.text = ''
      this.frame.visible = false
      this.lights.show = 'spin'
    } else if (state === 'K_SPINSTOPING') this.reels.spin(this.rng)
    else if (state === 'K_SHOWWIN') {
      this.showOffer()
      this.lights.show = 'win'
      this.after(1.5, () => {
        this.lights.show = 'standby'
      })
    }
  }

  onLand(reel: number): void {
    const { app, res } = this.opening
    app.engine.sound.effect(`sound/sfx/LuckyRStop${reel + 1}.mp3`)
    native_callVibrate(app.platform)
    this.write(reel)
    const flash = this.panel.add(new Sprite(res.picture('light')))
    flash.place(columnAt(reel), SUMMARY).setScale(1, 0.6)
    flash.glow = true
    flash.run(scaleTo(0.5, 5, 1.2).ease(ease.quadOut))
    flash.run(fadeAway(0.5))
  }

  onAllStop(): void {
    this.controller.be_notify_reelallstop()
  }

  /** The whole offer in its frame of light. */
  private showOffer(): void {
    for (const reel of this.summary.keys()) this.write(reel)
    this.price.text = `BUY  ${COLUMNS[2].write(this.offer[2]?.pay ?? '')}`
    const { frame } = this
    frame.stopActions()
    frame.visible = true
    frame.opacity = 0
    frame.run(sequence(fadeTo(0.25, 255), forever(sequence(fadeTo(0.7, 130), fadeTo(0.7, 255)))))
  }

  private write(reel: number): void {
    const number = this.summary[reel]!
    number.text = COLUMNS[reel]!.write(this.offer[reel]?.pay ?? '')
    number.fit(220)
  }

  private handle_purchase(): void {
    const offer = this.offer[2]
    if (!this.busy && this.canbuy && offer?.shopid) void this.buy(offer.shopid, String(offer.pay))
  }

  protected override onSale(on: boolean): void {
    this.busy = !on
  }

  protected override handle_purchase_finish(_result: PurchaseResult, celebrate: () => void): void {
    this.canbuy = false
    celebrate()
  }

  override update(): void {
    const { busy, controller, canbuy, buyButton, lever } = this
    const idle = !busy && controller.state === 'K_IDLE'
    lever.free = idle && this.app.model.md_LuckyBuy.countdown.left <= 0
    buyButton.enabled = idle && canbuy
  }
}

const columnAt = (reel: number): number => REEL_LEFT_TOP_X + reel * (REEL_SYMBOL_W + REEL_GAP_X)

export const page: PageModule = {
  res: { lb_bg: 'luckybuy/lb_bg.webp', lb_machine: 'luckybuy/lb_machine.webp', machine: 'luckybuy/machine.sheet.json' },
  make: (opening) => new LuckBuyLayer(opening),
}
