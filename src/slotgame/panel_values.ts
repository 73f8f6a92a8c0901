import type { DemoMode } from '../platform/platform'

/** What the panels of a game show and the layers of the game decide. */
export class PanelValues {
  /** Cents on the win display. */
  win = 0
  /** The free spin under way and the number of all, nothing outside the free game. */
  freeSpins?: { current: number; total: number }
  /** Something for the player to know until the next spin. */
  notice = ''
  /** The win line that is being shown. */
  line?: { text: string; color: number }
  /** What the next result of a demonstration is to be. */
  demo?: DemoMode
}
