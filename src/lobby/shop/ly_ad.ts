import { Button, ease, forever, Label, moveBy, Node, rotateBy, Sprite, scaleTo, sequence } from '../../engine'
import { formatNumber, timeFormatNoHour } from '../../lib/lib_func'
import { SHARED_DIGITS } from '../../lib/number_cells'
import { CountdownLabel, NumberLabel } from '../../lib/widgets'
import { type Opening, Page, type PageModule } from '../../ui/page'

const res = {
  rays: 'rewards/rays.webp',
  numbers: 'rewards/numbers.webp',
  // A cinema 820 x 500, and what stands before it
  screen: 'rewards/ad/screen.webp',
  ad_title: 'rewards/ad/title.webp',
  ad_btn_play_up: 'rewards/ad/play_up.webp',
  ad_btn_play_down: 'rewards/ad/play_down.webp',
  popcorn: 'rewards/ad/popcorn.webp',
  clapper: 'rewards/ad/clapper.webp',
}

const WORDS = { font: 'Lilita', size: 32, outline: 3, outlineColor: 0x2a0a3c }

/** Coins for watching an ad, or how long it takes until there is another one. */
export class ADLayer extends Page {
  private readonly _btn_watch: Button
  private readonly _watch_next_ad: Node
  private readonly _coin_num: NumberLabel

  constructor(opening: Opening) {
    super(opening)
    const { app, res } = opening
    const { panel } = this
    const { countdown } = app.model.ad
    const rays = panel.add(new Sprite(res.picture('rays'))).place(640, 360)
    rays.setScale(3).run(forever(rotateBy(30, 360)))
    panel.add(new Sprite(res.picture('screen')), 1).place(640, 346)
    panel
      .add(new Sprite(res.picture('ad_title')), 3)
      .place(640, 606)
      .setScale(0.9)
    for (const [thing, x, turn] of [
      ['popcorn', 214, -8],
      ['clapper', 1072, 8],
    ] as const) {
      const one = panel.add(new Sprite(res.picture(thing)), 4).place(x, 190)
      const lean = (to: number) => rotateBy(1, to).ease(ease.sineInOut)
      const hop = (by: number) => moveBy(0.5, 0, by).ease(ease.sineInOut)
      one.run(forever(sequence(lean(turn), lean(-turn))))
      one.run(forever(sequence(hop(10), hop(-10))))
    }

    const look = { normal: res.picture('ad_btn_play_up'), pressed: res.picture('ad_btn_play_down') }
    this._btn_watch = panel.add(new Button(look, () => this.watchAD()), 2).place(640, 370)
    const beat = (to: number) => scaleTo(0.5, to).ease(ease.sineInOut)
    this._btn_watch.run(forever(sequence(beat(1.08), beat(1))))
    this._watch_next_ad = panel.add(new Node(), 2).place(640, 370)
    this._watch_next_ad.add(new Label('The next film begins in', WORDS)).place(0, 62)
    this._watch_next_ad.add(new CountdownLabel(countdown, this.number(), timeFormatNoHour)).place(0, -16)

    const line = panel.add(new Node(), 2).place(640, 214)
    line.add(new Label('Watch to the end and get', WORDS)).place(0, 38)
    this._coin_num = line.add(this.number()).place(0, -26)
    this.addClose(1058, 560)
    this.update()
  }

  override update(): void {
    const { award, countdown } = this.app.model.ad
    const waiting = countdown.left > 0
    this._watch_next_ad.visible = waiting
    this._btn_watch.visible = !waiting
    if (this._coin_num.number === award && this._coin_num.text) return
    this._coin_num.number = award
    this._coin_num.setScale(award >= 1_000_000 ? 0.63 : 0.7)
  }

  private watchAD(): void {
    this.app.click()
    void this.app.adMob.watchAD(0)
  }

  private number(): NumberLabel {
    const font = { picture: this.opening.res.picture('numbers'), width: 30, height: 96, cells: SHARED_DIGITS }
    return new NumberLabel(font, '', formatNumber)
  }
}

export const page: PageModule = { res, make: (opening) => new ADLayer(opening) }
