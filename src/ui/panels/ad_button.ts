import { Button, Label, type Node } from '../../engine'
import { formatNumberandUnit, timeFormatNoHour } from '../../lib/lib_func'
import { Alternator } from '../../lib/widgets'
import type { AdAward } from '../AdMob'
import type { App } from '../app'
import { clock } from '../digits'
import { TIME } from '../style'

/** Seconds for which each award is offered. */
const TURN = 5

/** Offers an ad during a game: for coins, or for minutes of double experience, in turn. */
export class AdButton extends Button {
  private readonly offers: Alternator
  private readonly wait: Node
  private readonly coins: Label
  private award?: number

  constructor(private readonly app: App) {
    super({ normal: app.art.picture('btn_ad') }, () => this.watch())
    const { ad } = app.model
    this.coins = new Label('', { ...TIME, size: 25, color: 0xffe36a })
    const experience = new Label('XP x2', { ...TIME, size: 25, color: 0xff9be0 })
    const faces = [this.coins, experience].map((node) => ({ node, seconds: TURN }))
    this.offers = this.add(new Alternator(faces), 1).place(48, 10)
    this.wait = this.add(clock(app, ad.countdown, 25, timeFormatNoHour), 1)
    this.wait.place(48, 10)
  }

  /** Back at rest the other award is offered. */
  turn(): void {
    this.offers.show(1 - this.offers.index)
  }

  override update(): void {
    const { award, countdown } = this.app.model.ad
    const ready = countdown.left <= 0
    if (award !== this.award) this.coins.text = `+${formatNumberandUnit(award, false, false)}`
    this.award = award
    this.offers.visible = ready
    this.wait.visible = !ready
    this.enabled = ready
  }

  private watch(): void {
    this.app.click()
    void this.app.adMob.watchAD(this.offers.index as AdAward)
  }
}
