import { ClipNode } from './clip_node'
import { Node } from './node'
import type { Touch } from './touch'

/** How far a finger may wander before a press becomes a drag. */
const DRAG = 10
/** The part of its speed that a drag remembers from one step to the next. */
const REST = 0.4
/** The part of its speed that a fling keeps each step. */
const FRICTION = 0.95
/** Slower than this, a fling has ended. */
const SLOWEST = 0.2

/** A window on something larger that can be dragged and flung. */
export class ScrollArea extends ClipNode {
  /** Add what is to be scrolled here. It starts at the upper (or left) end. */
  readonly content: Node
  onScroll?: () => void
  /** Whether the player may scroll. */
  enabled = true

  private speed = 0
  /** The finger has moved since the last step. */
  private dragged = false
  private held = false
  private dragging = false
  private target?: number

  constructor(
    width: number,
    height: number,
    private readonly direction: 'vertical' | 'horizontal' = 'vertical',
  ) {
    super(width, height)
    this.content = this.add(new Node())
    this.setContentSize(width, height)
    this.touch = {
      watch: true,
      begin: () => {
        if (!this.enabled) return false
        this.held = true
        this.dragging = false
        this.speed = 0
        this.target = undefined
        return true
      },
      move: (touch) => this.drag(touch),
      end: () => this.letGo(),
      cancel: () => this.letGo(),
    }
  }

  /** The length of the content in the direction of scrolling; the window's own length at least. */
  setContentSize(width: number, height: number): void {
    this.content.setSize(Math.max(width, this.width), Math.max(height, this.height))
    this.offset = 0
  }

  /** How far the content has moved from its start, 0 to `reach`. */
  get offset(): number {
    const { content } = this
    return this.direction === 'vertical' ? content.y + content.height - this.height : -content.x
  }
  set offset(offset: number) {
    if (this.direction === 'vertical') this.content.place(0, offset - this.content.height + this.height)
    else this.content.place(-offset, 0)
    this.onScroll?.()
  }

  get reach(): number {
    const { content } = this
    return this.direction === 'vertical' ? content.height - this.height : content.width - this.width
  }

  /** Whether the player holds it, or it still flies from the player's hand. */
  get moving(): boolean {
    const { offset } = this
    return this.held || Math.abs(this.speed) > SLOWEST || offset < 0 || offset > this.reach
  }

  /** Glides to an offset. */
  scrollTo(offset: number): void {
    this.target = Math.min(Math.max(offset, 0), this.reach)
  }

  override update(): void {
    if (this.held) {
      // Who rests before letting go doesn't fling.
      if (!this.dragged) this.speed *= REST
      this.dragged = false
      return
    }
    const { offset, reach } = this
    const home = this.target ?? Math.min(Math.max(offset, 0), reach)
    if (this.target !== undefined || offset !== home) {
      // Beyond an end, or on the way to a target: glide there.
      this.speed = 0
      const next = offset + (home - offset) * 0.2
      const there = Math.abs(home - next) < 0.5
      this.offset = there ? home : next
      if (there) this.target = undefined
    } else if (Math.abs(this.speed) > SLOWEST) {
      this.speed *= FRICTION
      this.offset = offset + this.speed
    }
  }

  private drag(touch: Touch): void {
    const vertical = this.direction === 'vertical'
    // The view may be drawn smaller than it is laid out, or turned.
    const at = this.toLocal(touch.x, touch.y)
    const since = (x: number, y: number) => {
      const from = this.toLocal(x, y)
      return vertical ? at.y - from.y : from.x - at.x
    }
    if (!this.dragging) {
      if (Math.abs(since(touch.startX, touch.startY)) < DRAG) return
      this.dragging = true
      touch.claim()
    }
    const moved = since(touch.x - touch.dx, touch.y - touch.dy)
    const outside = this.offset < 0 || this.offset > this.reach
    this.offset += outside ? moved / 2 : moved
    this.speed = this.speed * REST + moved * (1 - REST)
    this.dragged = true
  }

  private letGo(): void {
    this.held = false
    if (!this.dragging) this.speed = 0
    this.dragging = false
  }
}
