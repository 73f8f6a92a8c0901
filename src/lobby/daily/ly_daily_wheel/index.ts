import { Button, Label } from '../../../engine'
import { type SoundChain, Timeline } from '../../../lib/widgets'
import { COMMAND, LobbyStatus, PAGE_ID } from '../../../model/g_variable'
import type { Calls, PurchaseResult } from '../../../model/protocol'
import type { PaidAward } from '../../../ui/awards'
import { LOBBYSOUND } from '../../../ui/lobby_sound'
import { type Opening, Page, type PageModule } from '../../../ui/page'
import { DailyWheel_Anm } from './anm'
import type { PrizeWheel } from './prize_wheel'

/** One free spin a day, and then a richer wheel, a spin of which can be bought. */
export class DailyWheelLayer extends Page<Calls[typeof COMMAND.GETDailyAward]['reply']> {
  readonly anm: DailyWheel_Anm
  readonly freeSpin: Button
  readonly boughtSpin: Button
  /** There is none before the free spin is collected, unless something has gone wrong. */
  readonly closeButton: Button
  private readonly sound: SoundChain

  constructor(opening: Opening<Calls[typeof COMMAND.GETDailyAward]['reply']>) {
    super(opening)
    const { app, res, data } = opening
    this.anm = this.panel.add(new DailyWheel_Anm(res, data.wheelConfig, data.wheelConfig2))
    const button = (name: string, press: () => void) => {
      const [normal, pressed] = [res.picture(`dw_btn_${name}_up`), res.picture(`dw_btn_${name}_down`)]
      return this.anm.addHub(new Button({ normal, pressed, disabled: pressed }, press))
    }
    this.freeSpin = button('spin', () => void this.handle_spin())
    this.boughtSpin = button('spin_sp', () => void this.buy(data.shopid, data.costbonus2))
    const price = new Label(`$${data.costbonus2}`, { font: 'Titan', size: 34, outline: 3, outlineColor: 0x5a0838 })
    this.boughtSpin.add(price, 1).place(this.boughtSpin.width / 2, 62)
    this.closeButton = this.addClose(1226, 666)
    this.sound = this.add(LOBBYSOUND.DailyWheel(app.engine.sound))
    for (const one of [this.freeSpin, this.boughtSpin, this.closeButton]) one.visible = false
  }

  protected override get closable(): boolean {
    return this.closeButton.visible
  }

  override onEnter(): void {
    this.anm.startAnm()
    this.freeSpin.enabled = false
    new Timeline(this, [
      [
        0.667,
        () => {
          this.freeSpin.visible = true
        },
      ],
      [
        1.667,
        () => {
          this.freeSpin.enabled = true
        },
      ],
    ])
  }

  private async handle_spin(): Promise<void> {
    const { model, pages } = this.app
    this.lock(this.freeSpin)
    const { status, data } = await model.ask(COMMAND.DailyAward, {})
    if (status !== LobbyStatus.Success) return this.lookAgain(status)
    const { id = -1, award = 0 } = data
    const paid: PaidAward = { num: award, subtitleres: 'congrats_02', onCollect: () => this.changeWheel() }
    this.turn(this.anm.daily, id, () => {
      pages.queue(PAGE_ID.SHARED_COLLECT, paid)
      this.expectPage(PAGE_ID.SHARED_COLLECT, () => {
        if (!this.freeSpin.visible) return
        model.showCredit()
        this.closeButton.visible = true
      })
    })
  }

  /** Perhaps only the answer was lost: then the wheel has turned, and its coins are there. */
  private async lookAgain(status: number): Promise<void> {
    const { model, dialogs } = this.app
    const [{ data }] = await Promise.all([model.ask(COMMAND.GETDailyAward, {}), model.getProfile()])
    if (this.closed) return
    if (data.istodayspin) {
      dialogs.tell('The wheel has turned', 'We lost sight of it, but its coins are in your balance.')
      return this.changeWheel()
    }
    model.explain(status)
    this.unlock(this.freeSpin)
  }

  /** The free spin is collected: now the bought one is offered. */
  changeWheel(): void {
    this.app.engine.sound.effect('sound/sfx/DailyExpanding.mp3')
    this.freeSpin.visible = false
    this.boughtSpin.visible = true
    this.lock(this.boughtSpin)
    this.anm.changeWheel(this.opening.data.wheelConfig2)
    this.after(3, () => this.unlock(this.boughtSpin))
  }

  protected override onSale(on: boolean): void {
    this.boughtSpin.enabled = on
  }

  protected override handle_purchase_finish({ content }: PurchaseResult, celebrate: () => void): void {
    this.lock(this.boughtSpin)
    this.turn(this.anm.super, content?.id ?? -1, () => {
      celebrate()
      this.expectPage(PAGE_ID.COLLECT, () => {
        this.closeButton.visible = true
      })
    })
  }

  /** Turns to what the server has drawn, and then celebrates it. */
  private turn(wheel: PrizeWheel, id: number, celebrate: () => void): void {
    this.sound.play()
    this.anm.spinAnm()
    const stopped = () => {
      this.anm.winAnm()
      this.after(1, celebrate)
    }
    this.after(1, () => wheel.turnTo(id, stopped))
  }

  private lock(spin: Button): void {
    spin.enabled = this.closeButton.visible = false
  }

  private unlock(spin: Button): void {
    spin.enabled = this.closeButton.visible = true
  }
}

export const page: PageModule = {
  res: { dailywheel: 'dailywheel/wheel.sheet.json' },
  make: (opening) => new DailyWheelLayer(opening),
}
