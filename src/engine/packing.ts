export interface Size {
  width: number
  height: number
}
export interface Spot {
  page: number
  x: number
  y: number
}
interface Packing {
  spots: Spot[]
  pages: Size[]
}

/** No page is wider or higher. */
const LARGEST = 2048
/** Widths that are tried. */
const TRIES = 40

/** Finds places for pictures on common pages that are no larger than need be, so far apart. */
export function pack(sizes: readonly Size[], gap: number): Packing {
  // The highest first
  const order = sizes.map((_, i) => i).sort((a, b) => sizes[b]!.height - sizes[a]!.height)
  const widest = Math.max(...sizes.map(({ width }) => width))
  let best: Packing | undefined
  let least = Number.POSITIVE_INFINITY
  // As wide as the first few beside each other: so pictures of one size leave nothing free.
  let width = -gap
  for (const i of order.slice(0, TRIES)) {
    width += sizes[i]!.width + gap
    if (width > LARGEST) break
    if (width < widest) continue
    const packing = packInto(width, sizes, order, gap)
    const area = packing.pages.reduce((sum, page) => sum + page.width * page.height, 0)
    if (area < least) [best, least] = [packing, area]
  }
  return best ?? packInto(LARGEST, sizes, order, gap)
}

/** Puts each where it lies highest, on pages of this width. */
function packInto(most: number, sizes: readonly Size[], order: readonly number[], gap: number): Packing {
  const spots: Spot[] = []
  const pages: Size[] = []
  let edge: Step[] = []
  for (const i of order) {
    const { width, height } = sizes[i]!
    if (width > LARGEST || height > LARGEST) throw new Error('a picture is larger than a page')
    const [w, h] = [width + gap, height + gap]
    let spot = highest(edge, w, most + gap)
    if (!spot || spot.y + height > LARGEST) {
      pages.push({ width: 0, height: 0 })
      edge = [{ x: 0, y: 0 }]
      spot = { x: 0, y: 0 }
    }
    const { x, y } = spot
    const page = pages.at(-1)!
    spots[i] = { page: pages.length - 1, x, y }
    page.width = Math.max(page.width, x + width)
    page.height = Math.max(page.height, y + height)
    const after = edge.findLast((step) => step.x <= x + w)!
    edge = [
      ...edge.filter((step) => step.x < x),
      { x, y: y + h },
      { x: x + w, y: after.y },
      ...edge.filter((step) => step.x > x + w),
    ]
  }
  return { spots, pages }
}

/** From here to the right, a page is taken down to there. */
interface Step {
  x: number
  y: number
}

function highest(edge: readonly Step[], width: number, most: number): Step | undefined {
  let found: Step | undefined
  for (const [i, { x }] of edge.entries()) {
    if (x + width > most) break
    const y = Math.max(
      ...edge
        .slice(i)
        .filter((step) => step.x < x + width)
        .map((step) => step.y),
    )
    if (!found || y < found.y) found = { x, y }
  }
  return found
}
