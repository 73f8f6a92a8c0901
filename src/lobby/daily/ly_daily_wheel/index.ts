import { Button, Label } from '../../../engine'
import { type SoundChain, Timeline } from '../../../lib/widgets'
import { COMMAND, PAGE_ID } from '../../../model/g_variable'
import type { Calls } from '../../../model/protocol'
import { bought, type PaidAward } from '../../../ui/awards'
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
    this.boughtSpin = button('spin_sp', () => void this.handle_purchase())
    const price = new Label(`$${data.costbonus2}`, { font: 'Titan', size: 34, outline: 3, outlineColor: 0x5a0838 })
    this.boughtSpin.add(price, 1).place(this.boughtSpin.width / 2, 62)
    this.closeButton = this.addClose(1226, 666)
    this.sound = this.add(LOBBYSOUND.DailyWheel(app.engine.sound))
    for (const one of [this.freeSpin, this.boughtSpin, this.closeButton]) one.visible = false
    this.onKey = (code, down) => {
      if (code === 'Escape' && down && this.closeButton.visible) this.close()
      return true
    }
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
    this.lock(this.freeSpin)
    const result = await this.app.model.call(COMMAND.DailyAward, {})
    if (!result) return this.unlock(this.freeSpin)
    const award: PaidAward = { num: result.award, subtitleres: 'congrats_02', onCollect: () => this.changeWheel() }
    this.turn(this.anm.daily, result.id, () => this.app.pages.queue(PAGE_ID.SHARED_COLLECT, award))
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

  private async handle_purchase(): Promise<void> {
    this.lock(this.boughtSpin)
    const result = await this.app.iap.purchase(this.opening.data.shopid, PAGE_ID.DAILY_BONUS)
    if (!result) return this.unlock(this.boughtSpin)
    const celebrate = () => this.app.pages.queue(PAGE_ID.COLLECT, bought(PAGE_ID.DAILY_BONUS, result))
    this.turn(this.anm.super, result.content?.id ?? -1, celebrate)
  }

  /** Turns to what the server has drawn, and then celebrates it. */
  private turn(wheel: PrizeWheel, id: number, celebrate: () => void): void {
    this.sound.play()
    this.anm.spinAnm()
    const stopped = () => {
      this.anm.winAnm()
      this.after(1, () => {
        celebrate()
        // Below the award, and there in case it doesn't come.
        this.closeButton.visible = true
      })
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
