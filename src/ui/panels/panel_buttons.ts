import { Button, bezierTo, delay, ease, forever, Label, Node, remove, Sprite, scaleTo, sequence } from '../../engine'
import { timeFormat } from '../../lib/lib_func'
import { Alternator, type Countdown } from '../../lib/widgets'
import type { DataModel } from '../../model/datamodel'
import { PAGE_ID, type PageId } from '../../model/g_variable'
import type { Orientation } from '../../slotgame/definition'
import type { App } from '../app'
import { clock } from '../digits'
import { openPage } from '../page_controller'
import { WORD } from '../style'

/** Seconds for which a word, and the time that is left, are shown in turn. */
const TURN = 4

type Place = readonly [x: number, y: number, scale?: number]

/** A button that opens a page. */
export interface PanelButton {
  picture: string
  /** Written below it, but in a lying game there is no room for words. */
  word?: string
  /** Where it stands, if it does: on the street, and in games. */
  street?: Place
  landscape?: Place
  /** In a lying game that needs the upper right corner for itself. */
  low?: Place
  portrait?: Place
  /** In the bar above an upright game; the rest stands below it. */
  corner?: Place
  dot?: keyof DataModel['mdMsg_RedDot']
  countdown?: (model: DataModel) => Countdown
  /** What it says once the time is over. */
  due?: string
  /** What the page is told. */
  custom?: (app: App) => object
}

/** The buttons of one place, on top of its panels: each page's row tells where its own stands. */
export class PanelButtons extends Node {
  private readonly dots: { dot: Sprite; name: keyof DataModel['mdMsg_RedDot'] }[] = []
  private readonly clocks: { countdown: Countdown; due: Node }[] = []
  private piggy?: { button: Node; scale: number }

  constructor(
    private readonly app: App,
    place: 'street' | 'low' | 'corner' | Orientation,
  ) {
    super()
    for (const [id, { button }] of Object.entries(app.pages.rows)) {
      const at = button?.[place]
      if (at) this.build(Number(id) as PageId, button, at, place === 'street' || place === 'portrait')
    }
    this.update()
  }

  private build(page: PageId, row: PanelButton, [x, y, scale = 0.86]: Place, words: boolean): void {
    const { app } = this
    const { art, model } = app
    const open = () => openPage(app, page, row.custom?.(app))
    const button = this.add(new Button({ normal: art.picture(row.picture) }, open)).place(x, y)
    button.setScale(scale)
    const { width, height } = button
    const low = y - (height * scale) / 2
    const word = () => new Label(row.word, WORD).fit(Math.max(width * scale, 104))
    const faces: Node[] = row.word && words ? [word()] : []
    if (row.countdown) {
      const countdown = row.countdown(model)
      const face = new Node()
      face.add(clock(app, countdown, 20, (left) => (left > 0 ? timeFormat(left) : '')))
      // Once the time is over the button's own word stays.
      if (faces.length) this.clocks.push({ countdown, due: face.add(word()) })
      faces.push(face)
      const due = this.add(new Label(row.due ?? '', { ...WORD, size: 24, color: 0xffe36a, outline: 4 }), 1)
      this.clocks.push({ countdown, due: due.place(x, low + 14 * scale) })
    }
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
    for (const { countdown, due } of this.clocks) due.visible = countdown.left <= 0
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
