import type { Node } from '../engine'
import type { DemoMode } from '../platform/platform'

/** Seconds for which a notice stands at least while others wait. */
const NOTICE = 2

const isSeen = (node: Node): boolean => node.visible && (!node.parent || isSeen(node.parent))

/** What the panels of a game show and the layers of the game decide. */
export class PanelValues {
  /** Cents on the win display. */
  win = 0
  /** The free spin under way and the number of all, nothing outside the free game. */
  freeSpins?: { current: number; total: number }
  /** The pages and shows that stand over a whole scene. */
  readonly covers = new Set<Node>()
  /** Seconds for which the spin button has had nothing to do. */
  dead = 0
  /** Lines for the player until the next spin. The first is shown; it gives way when others wait. */
  private readonly notices: string[] = []
  private shownFor = 0
  /** The win line that is being shown. */
  line?: { text: string; color: number }
  /** What the next result of a demonstration is to be. */
  demo?: DemoMode

  /** One of them is seen: the other scene's don't matter. */
  get covered(): boolean {
    return [...this.covers].some(isSeen)
  }

  get notice(): string {
    return this.notices[0] ?? ''
  }

  say(text: string): void {
    this.notices.push(text)
  }

  /** Time passes for the notice that is shown. */
  turnNotices(seconds: number): void {
    this.shownFor += seconds
    if (this.notices.length < 2 || this.shownFor < NOTICE) return
    this.notices.shift()
    this.shownFor = 0
  }

  /** The next spin begins: what has been read goes, what still waits has its turn. */
  clearNotices(): void {
    this.notices.shift()
    this.shownFor = 0
  }
}
