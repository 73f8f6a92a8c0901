import { Button, bezierTo, delay, ease, forever, Label, Node, remove, Sprite, scaleTo, sequence } from '../../engine'
import { Alternator, type Countdown } from '../../lib/widgets'
import type { DataModel } from '../../model/datamodel'
import { PAGE_ID, type PageId } from '../../model/g_variable'
import type { App } from '../app'
import { clock } from '../digits'
import { WORD } from '../style'
import { AdButton } from './ad_button'
import { bubbles, FreeCoin_and_AD } from './free_coin'
import { BUTTONS, type Place } from './places'

/** Seconds for which a word, and the time that is left, are shown in turn. */
const TURN = 4

/** A button that opens a page. */
export interface PanelButton {
  picture: string
  /** Written below it, but in a lying game there is no room for words. */
  word?: string
  dot?: keyof DataModel['mdMsg_RedDot']
  countdown?: (model: DataModel) => Countdown
  bubbles?: boolean
  /** What the page is told. */
  custom?: (app: App) => object
}

/** The buttons of one place, on top of its panels. */
export class PanelButtons extends Node {
  /** A game offers ads, but a web page has none. */
  readonly ad?: AdButton
  private readonly dots: { dot: Sprite; name: keyof DataModel['mdMsg_RedDot'] }[] = []
  private piggy?: { button: Node; scale: number }

  constructor(
    private readonly app: App,
    place: keyof typeof BUTTONS,
  ) {
    super()
    const { AD, ...others } = BUTTONS[place]
    for (const [name, at] of Object.entries(others)) {
      const page = PAGE_ID[name as keyof typeof PAGE_ID]
      const row = app.pages.rows[page]?.button
      if (row) this.build(page, row, at, place === 'street' || place === 'portrait')
    }
    if (AD) {
      const [x, y, scale = 1] = AD
      if (place === 'street') this.add(new FreeCoin_and_AD(app), 2).place(x, y)
      else if (app.platform.native) this.ad = this.add(new AdButton(app), 1).place(x, y).setScale(scale)
    }
    this.update()
  }

  private build(page: PageId, row: PanelButton, [x, y, scale = 0.86]: Place, words: boolean): void {
    const { app } = this
    const { art, model } = app
    const open = () => void app.pages.show(page, row.custom?.(app))
    const button = this.add(new Button({ normal: art.picture(row.picture) }, open)).place(x, y)
    button.setScale(scale)
    const { width, height } = button
    if (row.bubbles) this.add(bubbles(app), 1).place(x, y)
    const low = y - (height * scale) / 2
    const faces: Node[] = row.word && words ? [new Label(row.word, WORD).fit(Math.max(width * scale, 104))] : []
    if (row.countdown) faces.push(clock(app, row.countdown(model), 20))
    const line = low + (words ? -9 : 14) * scale
    if (faces.length) this.add(new Alternator(faces.map((node) => ({ node, seconds: TURN }))), 1).place(x, line)
    // The word is as good a place to press.
    if (row.word && words) button.alsoAt(x, line, width * scale, 26)
    if (row.dot) {
      const dot = this.add(new Sprite(art.picture('gp_notice_dot')), 2).place(x + 28, y + 28)
      dot.name = 'dot'
      dot.run(forever(sequence(scaleTo(0.4, 1.15).ease(ease.sineInOut), scaleTo(0.4, 1).ease(ease.sineInOut))))
      this.dots.push({ dot, name: row.dot })
    }
    if (page === PAGE_ID.PIGGY_BANK) this.piggy = { button, scale }
  }

  override update(): void {
    for (const { dot, name } of this.dots) {
      const news = this.app.model.mdMsg_RedDot[name]
      if (dot.visible === news) continue
      dot.visible = news
      if (news) dot.resume()
      else dot.pause()
    }
  }

  /** A part of each bet goes into the piggy bank. */
  feedPiggy(): void {
    if (!this.piggy) return
    const { button, scale } = this.piggy
    const { x, y } = button
    const coin = this.add(new Sprite(this.app.art.picture('coin')), 3).place(x - 90, y + 20)
    const over = { x: x - 50, y: y + 90 }
    coin.run(sequence(bezierTo(0.5, over, { x, y: y + 90 }, { x, y: y + 14 }), scaleTo(0.1, 0), remove()))
    button.run(sequence(delay(0.5), scaleTo(0.08, scale * 1.12), scaleTo(0.16, scale)))
  }
}
