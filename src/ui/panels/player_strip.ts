import { Button, ease, fadeOut, Label, NO_PICTURE, Node, ProgressBar, rotateBy, Sprite } from '../../engine'
import { formatBalance } from '../../lib/lib_func'
import { NumberLabel } from '../../lib/widgets'
import type { App } from '../app'
import { ClanSprite } from '../clan_picture'
import { panelFont, showNumber } from '../digits'

/** The player's level and the way to the next one. */
class LevelBar extends Node {
  private readonly level: Label
  private readonly percent: Label
  private readonly bar: ProgressBar
  private readonly boosted: ProgressBar
  private readonly spark: Sprite
  /** What the bar shows; unknown at first, so that it sparkles only when the player gets on. */
  private shown?: number

  constructor(private readonly app: App) {
    super()
    const { art } = app
    this.add(new ClanSprite(app, 'gp_lv_bar_*')).place(104, 0)
    this.bar = this.add(new ProgressBar(art.picture('lobby_percent_bar'))).place(104, 0)
    this.boosted = this.add(new ProgressBar(art.picture('lobby_percent_bar_xp_boost'))).place(104, 0)
    this.percent = this.add(new Label('', { font: 'Titan', size: 20, outline: 2, outlineColor: 0x1b0633 }), 1)
    this.percent.place(108, 0)
    this.spark = this.add(new Sprite(art.picture('fx_exp')), 1)
    this.spark.glow = true
    this.spark.opacity = 0
    const twice = new Label('XP x2', { font: 'Lilita', size: 20, color: 0xff9be0, outline: 3, outlineColor: 0x4a0d40 })
    this.boosted.add(twice).place(176, 5)
    this.add(new Sprite(art.picture('gp_ui_lv')), 1).place(26, 0)
    this.level = this.add(new Label('', { font: 'Titan', size: 24, outline: 2, outlineColor: 0x5a2300 }), 2).place(
      26,
      0,
    )
  }

  override update(): void {
    const { profile_info, boost } = this.app.model.md_Profile
    const { level, exppercent } = profile_info
    this.level.text = String(level)
    this.boosted.visible = boost.left > 0
    this.bar.visible = !this.boosted.visible
    if (exppercent === this.shown) return
    this.percent.text = `${Math.floor(exppercent)}%`
    this.bar.part = this.boosted.part = exppercent / 100
    if (this.shown !== undefined) {
      this.spark.place(34 + this.bar.width * this.bar.part, 0).opacity = 255
      this.spark.run(fadeOut(0.7).ease(ease.quadIn))
      this.spark.run(rotateBy(0.7, 180))
    }
    this.shown = exppercent
  }
}

/** What lobby and games have in common: the player's level and credit. */
export class PlayerStrip extends Node {
  private readonly credit: NumberLabel
  private readonly shine: Sprite
  /** Coins fly there. */
  readonly purse: Node

  /** @param onLevel called when the level is touched */
  constructor(
    private readonly app: App,
    onLevel?: () => void,
  ) {
    super()
    const { art, model } = app
    this.add(new LevelBar(app), 2).place(10, 84)
    if (onLevel)
      this.add(new Button({ normal: NO_PICTURE }, onLevel), 3)
        .setSize(200, 56)
        .place(100, 90)
    this.add(new Sprite(art.picture('gp_credit')), 1).place(148, 34)
    this.shine = this.add(new Sprite(art.picture('gp_credit')), 1).place(148, 34)
    this.shine.glow = true
    this.shine.opacity = 0
    this.credit = this.add(new NumberLabel(panelFont(app), model.wallet.balance, formatBalance), 2).place(148, 34)
    this.credit.fit(230)
    this.purse = this.add(new Node()).place(60, 36)
  }

  override update(): void {
    const { balance } = this.app.model.wallet
    const { credit, shine } = this
    if (balance === credit.number) return
    if (balance > credit.number) {
      shine.stopActions()
      shine.opacity = 255
      shine.run(fadeOut(0.8))
    }
    showNumber(credit, balance, 230)
  }
}
