import type { Application } from '../application'
import { Button, ease, fadeTo, Label, Node, Shape, Sprite, scaleTo } from '../engine'
import type { PageId } from '../lobby/g_variable'
import { PAGES, type PageRow } from './page_table'
import { TITLE } from './style'

/** Seconds in which a page grows and shrinks. */
const ZOOM = 0.3

/**
 * One opening of a page. It takes every touch and key while it is there, and all that it starts ends with it.
 * What a page shows goes into `panel`.
 */
export abstract class Page<Data = object> extends Node {
  /** Called once the page is gone. */
  onClosed?: () => void
  protected readonly panel: Node
  private readonly row: PageRow
  private closing = false

  constructor(
    protected readonly app: Application,
    readonly id: PageId,
    protected readonly data: Data,
    title?: string,
  ) {
    super()
    const { art } = app
    this.row = PAGES[id]!
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = (code, down) => {
      if (code === 'Escape' && down) this.close()
      return true
    }
    const { backdrop } = this.row
    if (typeof backdrop === 'number') this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, backdrop / 100)
    this.panel = this.add(
      title === undefined ? new Node().setSize(1280, 720).setAnchor(0.5) : new Sprite(art.picture('page_bg')),
    )
    this.panel.place(640, 360)
    if (title === undefined) return
    const { width, height } = this.panel
    this.panel
      .add(new Label(title, TITLE), 1)
      .place(width / 2, height - 46)
      .fit(width - 220)
    this.addClose(width - 30, height - 34)
  }

  protected addClose(x: number, y: number): void {
    const { art } = this.app
    const look = { normal: art.picture('page_close_up'), pressed: art.picture('page_close_down') }
    this.panel.add(new Button(look, () => this.close()), 10).place(x, y)
  }

  override onEnter(): void {
    if (this.row.opening !== 'zoom') return
    this.panel.setScale(0.2).opacity = 0
    this.panel.run(scaleTo(ZOOM, 1).ease(ease.backOut))
    this.panel.run(fadeTo(ZOOM, 255))
  }

  close(): void {
    if (this.closing) return
    this.closing = true
    this.app.click(false)
    const end = () => {
      this.remove()
      this.onClosed?.()
    }
    if (this.row.opening !== 'zoom') return end()
    this.panel.run(fadeTo(ZOOM, 0))
    this.panel.run(scaleTo(ZOOM, 0.2))
    this.after(ZOOM, end)
  }
}
