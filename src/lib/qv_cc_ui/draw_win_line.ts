import { Shape } from '../../engine'
import { type Box, CutLine, type Line, type Point } from '../cut_line'

/** A band in the line's colour with a lighter core. Widths are measured from the middle to the edge. */
export interface WinLineStyle {
  width: number
  color: number
  coreWidth: number
  coreColor?: number
  /** 0 to 1. */
  coreAlpha?: number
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
    const { width, color, coreWidth, coreColor = 0xffffff, coreAlpha = 120 / 255 } = style
    const cut = new CutLine()
    for (const { origin, destination } of frames) cut.addShelter(origin, destination)
    // The round ends stay within the line's length.
    const ends = line.map(({ x, y }, i) => ({ x: x + (i === 0 ? width : i === line.length - 1 ? -width : 0), y }))
    for (let i = 1; i < ends.length; i++) cut.addLine(ends[i - 1]!, ends[i]!)
    const strokes = joined(cut.getLine())
    for (const points of strokes) this.line(points, 2 * width, color)
    frames.forEach(({ origin: o, destination: d }, i) => {
      const count = columns[i] ?? 1
      for (let k = 1; k < count; k++) {
        const x = o.x + ((d.x - o.x) * k) / count
        const divider = [
          { x, y: o.y },
          { x, y: d.y },
        ]
        this.line(divider, 1.4 * width, color).line(divider, 1.4 * coreWidth, coreColor, coreAlpha)
      }
      const box = [Math.min(o.x, d.x), Math.min(o.y, d.y), Math.abs(d.x - o.x), Math.abs(d.y - o.y)] as const
      this.frame(...box, 2 * width, color).frame(...box, 2 * coreWidth, coreColor, 0, coreAlpha)
    })
    for (const points of strokes) this.line(points, 2 * coreWidth, coreColor, coreAlpha)
    return this
  }
}

/** Lines that follow each other as one, so that a see-through stroke doesn't show its joints. */
function joined(lines: readonly Line[]): Point[][] {
  const strokes: Point[][] = []
  for (const { from, to } of lines) {
    const last = strokes.at(-1)
    const end = last?.at(-1)
    if (end && end.x === from.x && end.y === from.y) last!.push(to)
    else strokes.push([from, to])
  }
  return strokes
}
