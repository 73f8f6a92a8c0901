import { type ImageSource, Rectangle, type TextureOptions } from './renderer'

/** How far a screen reaches beyond the frame of its scene at most, on each side and above and below. */
export const MARGIN = { lying: { x: 200, y: 120 }, upright: { x: 120, y: 200 } } as const

/** The frame in which scenes lie; upright ones exchange its sides. */
const [LONG, SHORT] = [1280, 720]

/**
 * Pictures run on beyond the frame, so that no screen has bare bars. Scenery is painted as high as the highest screen, and
 * upright as wide, too, but counts as large as the frame, and so do the places of its parts. What lies across the whole
 * frame goes on at its sides as in a mirror.
 */
export function around(source: ImageSource): TextureOptions {
  const { width, height } = source
  const { lying, upright } = MARGIN
  if (width === SHORT + 2 * upright.x && height === LONG + 2 * upright.y)
    return {
      source,
      orig: new Rectangle(0, 0, SHORT, LONG),
      trim: new Rectangle(-upright.x, -upright.y, width, height),
    }
  // Pictures of the frame's own size stay as they are, and so do those that aren't as wide.
  if (width !== LONG || height === SHORT) return { source }
  source.style.addressModeU = 'mirror-repeat'
  const above = height === SHORT + 2 * lying.y ? lying.y : 0
  const wide = width + 2 * lying.x
  return {
    source,
    frame: new Rectangle(-lying.x, 0, wide, height),
    orig: new Rectangle(0, 0, width, height - 2 * above),
    trim: new Rectangle(-lying.x, -above, wide, height),
  }
}
