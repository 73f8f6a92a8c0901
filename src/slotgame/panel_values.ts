import type { Node } from '../engine'
import type { DemoMode } from '../platform/platform'

/** Seconds from one notice to the next. */
const NOTICE = 2

/** What the panels of a game show and the layers of the game decide. */
export class PanelValues {
  /** Cents on the win display. */
  win = 0
  /** The free spin under way and the number of all, nothing outside the free game. */
  freeSpins?: { current: number; total: number }
  /** The pages and shows that stand over a whole scene. */
  readonly covers = new Set<Node>()
  /** The line for the player that has its turn. */
  notice = ''
  /** All that go round until the next spin. */
  private readonly notices: string[] = []
  private turn = 0
  private waited = 0
  /** The win line that is being shown. */
  line?: { text: string; color: number }
  /** What the next result of a demonstration is to be. */
  demo?: DemoMode

  /** One of them is seen: the other scene's don't matter. */
  get covered(): boolean {
    return [...this.covers].some(({ inSight }) => inSight)
  }

  say(text: string): void {
    this.notices.push(text)
  }

  /** Time passes for the notices: one after the other is shown, round and round. */
  turnNotices(seconds: number): void {
    const { notices } = this
    if (!notices.length) return
    this.waited += seconds
    if (this.waited < NOTICE - 1e-6) return
    this.waited = 0
    this.notice = notices[this.turn] ?? ''
    this.turn = (this.turn + 1) % notices.length
  }

  /** The next spin begins. */
  clearNotices(): void {
    this.notices.length = this.turn = this.waited = 0
    this.notice = ''
  }
}
