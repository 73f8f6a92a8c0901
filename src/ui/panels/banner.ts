import { fadeIn, fadeOut, hide, Label, Node, Sprite, sequence } from '../../engine'
import { textLines } from '../../lib/widgets'
import type { App } from '../app'

/** Seconds for which a text stands, and one part of a text in parts. */
const WHOLE = 5
const PART = 3
/** Announcements that weren't renewed are dropped in this period. */
const LAST = 6
/** Seconds in which the ribbon, or the next text, comes. */
const FADES = 0.25

/** A text being shown in parts. */
interface Reading {
  text: string
  rest: string[]
}

/**
 * What the server says, one line after the other. Headlines come first, each once; announcements go round until they
 * are old. Lobby and games show the same texts.
 */
export class Banner extends Node {
  private readonly line: Label
  private left = WHOLE
  private periods = 0
  private position = -1
  private headline?: Reading
  private announcement?: Reading

  /** @param size of its letters */
  constructor(
    private readonly app: App,
    size = 22,
  ) {
    super()
    const ribbon = this.add(new Sprite(app.art.picture('banner')))
    this.line = this.add(new Label('', { size, color: 0xffe9a0 }), 1).place(0, 3)
    this.setSize(ribbon.width, ribbon.height)
    this.visible = false
  }

  get text(): string {
    return this.visible ? this.line.text : ''
  }

  override update(dt: number): void {
    // A headline is told once: behind a page nobody would read it.
    if (!this.parent?.inSight) return
    this.left -= dt
    if (this.left > 1e-6) return
    this.left = WHOLE
    this.next()
  }

  private next(): void {
    const news = this.app.model.mdEvent_ServerBroadcastMsg
    const { headline, announcement } = news
    const first = headline[0]
    if (first !== undefined) {
      this.headline = this.show(first, this.headline)
      if (!this.headline) headline.shift()
      return
    }
    if (!announcement.length) return this.fallSilent()
    if (news.isnew) {
      news.isnew = false
      this.periods = 1
      this.position = -1
      this.announcement = undefined
    } else if (++this.periods >= LAST) {
      this.periods = 0
      news.groupid = 0
      announcement.length = 0
      return this.fallSilent()
    }
    if (!this.announcement) this.position = (this.position + 1) % announcement.length
    this.announcement = this.show(announcement[this.position] ?? '', this.announcement)
  }

  /** Shows a text or its next part. Answers what is left of it. */
  private show(text: string, reading?: Reading): Reading | undefined {
    // The other panels may have read it to its end meanwhile.
    const rest = reading?.text === text ? reading.rest : textLines(text)
    const inParts = reading?.text === text || rest.length > 1
    const { line } = this
    line.text = rest[0] ?? ''
    line.fit(Math.max(100, this.width - 72))
    line.opacity = 0
    line.run(fadeIn(FADES))
    if (!this.visible) {
      this.visible = true
      this.opacity = 0
      this.run(fadeIn(FADES))
    }
    if (inParts) this.left = PART
    return rest.length > 1 ? { text, rest: rest.slice(1) } : undefined
  }

  private fallSilent(): void {
    if (this.visible) this.run(sequence(fadeOut(FADES), hide()))
    this.position = -1
    this.headline = this.announcement = undefined
  }
}
