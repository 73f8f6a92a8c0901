import { Button, ease, Label, scaleTo, type TextStyle } from '../../engine'
import { formatNumber, formatNumberandUnit } from '../../lib/lib_func'
import type { App } from '../app'

const NAME: TextStyle = { font: 'Lilita', size: 21, color: 0xe9d2ff, outline: 2, outlineColor: 0x1b0633 }
const VALUE: TextStyle = { font: 'Titan', size: 21, color: 0xffe36a, outline: 2, outlineColor: 0x4a0d00 }
const DAY = 86_400

/** The board that tells of the player's level: the way to the next one, the highest bet, and double experience. */
export class LvDetail extends Button {
  private readonly values: Label[]

  constructor(private readonly app: App) {
    super({ normal: app.art.picture('lobby_board_lv_detail') }, () => this.toggle())
    this.setAnchor(0.09, 0)
    this.visible = false
    const names = ['To the next level', 'Highest bet', 'Double XP']
    this.values = names.map((name, i) => {
      const y = 157 - i * 48
      this.add(new Label(name, NAME), 1).setAnchor(0, 0.5).place(28, y)
      return this.add(new Label('', VALUE), 1).setAnchor(1, 0.5).place(350, y)
    })
  }

  toggle(): void {
    this.app.click(!this.visible)
    this.visible = !this.visible
    if (this.visible) this.setScale(0.2).run(scaleTo(0.2, 1).ease(ease.backOut))
  }

  override update(): void {
    if (!this.visible) return
    const { level_info, boost } = this.app.model.md_Profile
    const left = Math.max(0, boost.left)
    const texts = [
      formatNumberandUnit(level_info.exptonextlevel, false, false),
      String(formatNumber(level_info.maxbet)),
      `${Math.floor(left / DAY)} days ${Math.floor((left % DAY) / 3600)} hours`,
    ]
    texts.forEach((text, i) => {
      const value = this.values[i]
      if (value) value.text = text
    })
  }
}
