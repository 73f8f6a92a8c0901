import {
  type Button,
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
  Sprite,
  scaleTo,
  sequence,
  Toggle,
} from '../../engine'
import { formatNumberandUnit } from '../../lib/lib_func'
import { SHARED_DIGITS } from '../../lib/number_cells'
import { NumberLabel, Timeline } from '../../lib/widgets'
import type { LevelUp } from '../../model/datamodel'
import { flyCoins } from '../../ui/coin_flight'
import { COIN, Coins } from '../../ui/coins'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TextButton } from '../../ui/text_button'

const res = {
  ...COIN.res,
  rays: 'rewards/rays.webp',
  numbers: 'rewards/numbers.webp',
  collect_up: 'rewards/collect_up.webp',
  collect_down: 'rewards/collect_down.webp',
  // A star 380 x 380, a ribbon 760 x 190, plates 270 x 124, boxes 58 x 58
  medal: 'rewards/level_up/medal.webp',
  banner: 'rewards/level_up/banner.webp',
  levelup_bonus: 'rewards/level_up/bonus.webp',
  maxbet: 'rewards/level_up/max_bet.webp',
  contribution: 'rewards/level_up/contribution.webp',
  auto_off: 'rewards/level_up/auto_off.webp',
  auto_on: 'rewards/level_up/auto_on.webp',
}

/** Everything stands, and can be collected. */
const BEGUN = 1.433
/** So much later it is collected without a press, if the player likes it that way. */
const WAIT = 2
const GONE = 1
const GAINS = ['levelup_bonus', 'maxbet', 'contribution'] as const

/** Celebrates a new level. What it brings was credited before. */
export class LevelUpLayer extends Page<object, LevelUp> {
  private readonly _collect_btn: Button
  private readonly coins: Coins
  private readonly rays: Node
  private readonly medal: Node
  private readonly banner: Node
  private readonly gains: Node[]
  private readonly numbers: NumberLabel[] = []
  private readonly auto: Node

  constructor(opening: Opening<object, LevelUp>) {
    super(opening)
    const { app, res, custom } = opening
    const { panel } = this
    this.rays = panel.add(new Sprite(res.picture('rays'))).place(640, 520)
    this.medal = panel.add(new Node(), 2).place(640, 532)
    this.medal.add(new Sprite(res.picture('medal')))
    this.medal.add(this.number(String(custom.newlevel), 1.5, 190)).place(0, 2)
    this.banner = panel.add(new Sprite(res.picture('banner')), 3).place(640, 368)
    this.gains = GAINS.map((gain, i) => {
      const plate = panel.add(new Sprite(res.picture(gain)), 2).place(340 + 300 * i, 218)
      const amount = `+${formatNumberandUnit(custom[gain], false, false, '')}`
      plate.add(this.number(amount, 0.62, 220)).place(135, 58)
      return plate
    })
    this.coins = panel.add(new Coins(res.clip('coin')), 1)

    const look = { normal: res.picture('collect_up'), pressed: res.picture('collect_down') }
    this._collect_btn = panel.add(new TextButton(look, 'COLLECT', () => this.close()), 6).place(640, 64)
    this._collect_btn.enabled = false
    this.auto = panel.add(new Node(), 6).place(640, 134)
    const box = { on: { normal: res.picture('auto_on') }, off: { normal: res.picture('auto_off') } }
    const text = this.auto.add(
      new Label('AUTO COLLECT', { font: 'Lilita', size: 26, outline: 3, outlineColor: 0x1b0633 }),
    )
    const toggle = new Toggle(box, app.LV_AUTO_COLLECT, (on) => {
      app.LV_AUTO_COLLECT = on
    })
    text.place(30, 0)
    this.auto.add(toggle).place(-text.width / 2 - 4, 0)
  }

  override onEnter(): void {
    const { rays, medal, banner, gains, auto, coins, _collect_btn } = this
    this.app.engine.sound.effect('sound/sfx/Upgrade.mp3')
    rays.setScale(0).run(scaleTo(0.5, 2.6).ease(ease.backOut))
    rays.run(forever(rotateBy(14, 360)))
    medal.setScale(0).rotation = -200
    medal.run(scaleTo(0.7, 1).ease(ease.backOut))
    medal.run(rotateTo(0.7, 0).ease(ease.backOut))
    banner.setScale(0.1, 0.6).opacity = 0
    banner.run(sequence(delay(0.35), scaleTo(0.4, 0.86).ease(ease.backOut)))
    banner.run(sequence(delay(0.35), fadeTo(0.1, 255)))
    for (const [i, gain] of gains.entries()) {
      gain.setScale(0)
      gain.run(sequence(delay(0.65 + 0.14 * i), scaleTo(0.4, 1).ease(ease.backOut)))
    }
    for (const number of this.numbers) {
      number.opacity = 0
      number.run(sequence(delay(number === this.numbers[0] ? 1.1667 : 1.2), fadeTo(0.233, 255)))
    }
    for (const node of [auto, _collect_btn]) {
      node.opacity = 0
      node.run(sequence(delay(1.1), fadeTo(0.3, 255)))
    }
    new Timeline(this, [
      [0.3, () => this.stars()],
      [0.45, () => coins.toss({ x: 640, y: 470 }, 26, { over: 0.25, angle: [90, 65], speed: [950, 300] })],
      [0.9, () => coins.toss({ x: 20, y: -30 }, 30, { over: 1.6, angle: [72, 9], speed: [1250, 220] })],
      [0.9, () => coins.toss({ x: 1260, y: -30 }, 30, { over: 1.6, angle: [108, 9], speed: [1250, 220] })],
      [BEGUN, () => this.begun()],
    ])
  }

  protected override get closable(): boolean {
    return this._collect_btn.enabled
  }

  /** Whoever wants to go collects. */
  protected override turnAway(): void {
    this.handle_collect()
  }

  private begun(): void {
    const { medal, gains, _collect_btn } = this
    _collect_btn.enabled = true
    _collect_btn.run(forever(sequence(scaleTo(0.5, 1.05).ease(ease.sineInOut), scaleTo(0.5, 1).ease(ease.sineInOut))))
    medal.run(forever(sequence(moveBy(1, 0, 8).ease(ease.sineInOut), moveBy(1, 0, -8).ease(ease.sineInOut))))
    for (const [i, gain] of gains.entries())
      gain.run(forever(sequence(delay(1 + 0.15 * i), scaleTo(0.15, 1.06), scaleTo(0.25, 1), delay(1.4 - 0.15 * i))))
    if (this.app.LV_AUTO_COLLECT) this.after(WAIT, () => this.close())
  }

  /** The coins fly to the balance, and everything goes. */
  private handle_collect(): void {
    const { backdrop, rays, medal, banner, gains, auto, _collect_btn } = this
    _collect_btn.enabled = false
    this.app.engine.sound.effect('sound/sfx/UpgradeEnd.mp3')
    for (const number of this.numbers) number.run(sequence(delay(0.28), fadeTo(0.18, 0)))
    for (const node of [medal, banner, _collect_btn, ...gains]) {
      node.stopActions()
      node.run(sequence(delay(0.3), scaleTo(0.3, 0).ease(ease.backIn)))
    }
    for (const node of [rays, auto, backdrop]) node.run(fadeTo(0.3, 0))
    flyCoins(this.app, gains[0]!)
    this.after(0.65, () => this.burst())
    this.vanish(GONE)
  }

  private stars(): void {
    this.panel.add(new Particles(this.app.art.particles('zoom_out')), 1).place(640, 532)
  }

  private number(text: string, scale: number, width: number): Node {
    const font = { picture: this.opening.res.picture('numbers'), width: 30, height: 96, cells: SHARED_DIGITS }
    const number = new NumberLabel(font, text)
    this.numbers.push(number)
    return number.setScale(Math.min(scale, width / (number.width || 1)))
  }
}

export const page: PageModule = { res, clips: COIN.clips, make: (opening) => new LevelUpLayer(opening) }
