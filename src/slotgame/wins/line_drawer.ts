import type { Timer } from '../../engine'
import { DrawWinLine } from '../../lib/qv_cc_ui'
import type { GameDef, Glitter } from '../definition'
import type { Game } from '../game'
import type { Entry } from '../win_data'
import { boxOf, framesOf } from './frames'

/** How wide lines, frames and their light core are, from the middle to the edge. */
const STROKES = [5, 3] as const
/** Seconds between two lines when all are drawn one after the other. */
const NEXT_LINE = 0.01
export const GOLD = 0xffd700

/** Wins that stand on no line or way have none. */
export const lineColor = ({ def }: Game, { line }: Entry): number | undefined =>
  def.lines?.[line]?.color ?? def.wayColors?.[line]

/** Whether a game draws the lines themselves, and not only frames in their colours. */
export const drawsLines = ({ frame, lines }: GameDef): boolean => frame === 'line' && lines !== undefined

/** Draws wins over the reels in the colours of their lines. */
export class LineDrawer extends DrawWinLine {
  private sweeping?: Timer

  constructor(private readonly game: Game) {
    super()
  }

  /** Draws the lines of all wins, one after the other; they stay until something else is drawn. */
  sweep(entries: readonly Entry[]): void {
    this.wipe()
    const lines = entries.filter((entry) => this.game.def.lines?.[entry.line])
    let next = 0
    this.sweeping = this.every(NEXT_LINE, () => this.drawWin(lines[next++]!, true, false), lines.length)
  }

  /** Frames the cells of what has its turn. A line comes and goes with them; several would be a web. */
  show({ entries, show }: Glitter): void {
    this.wipe()
    for (const entry of entries) this.drawWin(entry, show && entries.length === 1, true)
  }

  wipe(): void {
    this.sweeping?.stop()
    this.clear()
  }

  private drawWin(entry: Entry, line: boolean, frames: boolean): void {
    const { grid, def } = this.game
    const [width, coreWidth] = def.strokes ?? STROKES
    const w = grid.cellWidth
    const path = (line && def.lines?.[entry.line]?.path) || []
    const points = path.map((row, reel) => grid.cellCentre(reel, row))
    const [first, last] = [points[0], points.at(-1)]
    // The line begins and ends at the edges of the window.
    if (first && last) points.unshift({ x: first.x - w / 2, y: first.y })
    if (first && last) points.push({ x: last.x + w / 2, y: last.y })
    const boxes = (frames ? framesOf(this.game, entry) : []).map(({ cells, wide }) => {
      const inset = wide ? 0 : width
      const { left, right, bottom, top } = boxOf(this.game, cells)
      return {
        origin: { x: left + inset, y: bottom + width },
        destination: { x: right - inset, y: top - width },
      }
    })
    this.draw(points, boxes, { width, color: lineColor(this.game, entry) ?? GOLD, coreWidth })
  }
}
