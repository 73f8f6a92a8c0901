export interface Point {
  x: number
  y: number
}

export interface Line {
  from: Point
  to: Point
}

/** Two opposite corners of a rectangle. */
export interface Box {
  origin: Point
  destination: Point
}

/** Takes out of lines what lies in rectangles, their borders included. */
export class CutLine {
  private lines: Line[] = []
  private shelters: Box[] = []

  addLine(from: Point, to: Point): this {
    this.lines.push({ from, to })
    return this
  }

  addShelter(origin: Point, destination: Point): this {
    this.shelters.push({ origin, destination })
    return this
  }

  clear(): void {
    this.lines = []
    this.shelters = []
  }

  /** The parts outside all rectangles, from left to right. */
  getLine(): Line[] {
    return this.shelters.reduce((lines, box) => lines.flatMap((line) => outside(line, box)), this.lines)
  }
}

function outside(line: Line, { origin, destination }: Box): Line[] {
  const backwards = line.from.x > line.to.x || (line.from.x === line.to.x && line.from.y > line.to.y)
  const [from, to] = backwards ? [line.to, line.from] : [line.from, line.to]
  // The parts of the way, 0 to 1, at which the line enters the rectangle and leaves it.
  let enter = 0
  let leave = 1
  for (const axis of ['x', 'y'] as const) {
    const low = Math.min(origin[axis], destination[axis]) - from[axis]
    const high = Math.max(origin[axis], destination[axis]) - from[axis]
    const way = to[axis] - from[axis]
    if (way === 0) {
      if (low > 0 || high < 0) return [{ from, to }]
      continue
    }
    enter = Math.max(enter, (way > 0 ? low : high) / way)
    leave = Math.min(leave, (way > 0 ? high : low) / way)
  }
  if (enter > leave) return [{ from, to }]
  const at = (part: number): Point => ({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })
  const pieces: Line[] = []
  if (enter > 0) pieces.push({ from, to: at(enter) })
  if (leave < 1) pieces.push({ from: at(leave), to })
  return pieces
}
