import { Shape } from '../../engine'
import { type Box, CutLine, type Point } from '../cut_line'

/** A band in the line's colour with a lighter core. Widths are measured from the middle to the edge. */
export interface WinLineStyle {
  width: number
  color: number
  coreWidth: number
  /** Half way from the line's colour to white when left out. */
  coreColor?: number
}

/** Draws win lines over the reels: a line through the cells, which stops at the frames of the winning ones. */
export class DrawWinLine extends Shape {
  /**
   * Adds a line and its frames to what is drawn; `clear` first for the next one.
   *
   * @param line its points from left to right; none to draw the frames alone
   * @param columns into how many equal columns each frame is divided
   */
  draw(line: readonly Point[], frames: readonly Box[], style: WinLineStyle, columns: readonly number[] = []): this {
    const { width, color, coreWidth, coreColor = lighter(color) } = style
    const cut = new CutLine()
    for (const { origin, destination } of frames) cut.addShelter(origin, destination)
    // The round ends stay within the line's length.
    const points = line.map(({ x, y }, i) => ({ x: x + (i === 0 ? width : i === line.length - 1 ? -width : 0), y }))
    for (let i = 1; i < points.length; i++) cut.addLine(points[i - 1]!, points[i]!)
    const pieces = cut.getLine()
    for (const { from, to } of pieces) this.line([from, to], 2 * width, color)
    frames.forEach(({ origin: o, destination: d }, i) => {
      const count = columns[i] ?? 1
      for (let k = 1; k < count; k++) {
        const x = o.x + ((d.x - o.x) * k) / count
        const divider = [
          { x, y: o.y },
          { x, y: d.y },
        ]
        this.line(divider, 1.4 * width, color).line(divider, 1.4 * coreWidth, coreColor)
      }
      const box = [Math.min(o.x, d.x), Math.min(o.y, d.y), Math.abs(d.x - o.x), Math.abs(d.y - o.y)] as const
      this.frame(...box, 2 * width, color).frame(...box, 2 * coreWidth, coreColor)
    })
    for (const { from, to } of pieces) this.line([from, to], 2 * coreWidth, coreColor)
    return this
  }
}

function lighter(color: number): number {
  const channel = (shift: number) => (((color >> shift) & 255) + 255) >> 1
  return (channel(16) << 16) | (channel(8) << 8) | channel(0)
}
