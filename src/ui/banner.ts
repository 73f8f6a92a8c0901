import type { Application } from '../application'
import { ClipNode, delay, Label, moveTo, Node, Sprite, sequence } from '../engine'

/** Speed at which a line runs through, in pixels a second. */
const SPEED = 110

/** The ribbon on which news and announcements run through. */
export class Banner extends Node {
  private readonly window: ClipNode
  private readonly line: Label
  private next = 0
  private busy = false
  private readonly notices: string[] = []

  constructor(private readonly app: Application) {
    super()
    const ribbon = this.add(new Sprite(app.art.picture('banner')))
    const [width, height] = [Math.max(100, ribbon.width - 60), ribbon.height]
    this.window = this.add(new ClipNode(width, height), 1).setAnchor(0.5)
    this.line = this.window.add(new Label('', { font: 'Arial', size: 22, color: 0xffe9a0 })).setAnchor(0, 0.5)
    this.line.y = height / 2
  }

  /** Something for this player alone; it comes before the news. */
  notice(text: string): void {
    this.notices.push(text)
  }

  override update(): void {
    if (this.busy) return
    const text = this.choose()
    if (!text) return
    this.busy = true
    const { line, window } = this
    line.text = text
    line.x = window.width
    const way = window.width + line.width
    line.run(sequence(moveTo(way / SPEED, -line.width, line.y), delay(1)))
    this.after(way / SPEED + 1, () => {
      this.busy = false
    })
  }

  private choose(): string | undefined {
    const { headline, announcement } = this.app.model.mdEvent_ServerBroadcastMsg
    const won = this.app.model.bigWins.shift()
    if (won) return `${won.nickname} won ${won.amount.toLocaleString('en-US')} coins!`
    return this.notices.shift() ?? headline.shift() ?? announcement[this.next++ % Math.max(1, announcement.length)]
  }
}
