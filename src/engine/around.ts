import { type ImageSource, Rectangle, type TextureOptions } from './renderer'

/** How far a screen reaches beyond the frame of its scene at most, on each side and above and below. */
export const MARGIN = { lying: { x: 200, y: 120 }, upright: { x: 120, y: 200 } } as const

/** The frame in which scenes lie; upright ones exchange its sides. */
const [LONG, SHORT] = [1280, 720]
/** Scenery that would look odd in a mirror is drawn for the widest screen. */
const WIDEST = { lying: LONG + 2 * MARGIN.lying.x, upright: SHORT + 2 * MARGIN.upright.x } as const

/** Scenery goes from one side to the other; notices of the same size are clear at their sides. */
function reachesSides({ resource }: ImageSource): boolean {
  const [width, height] = [16, 9]
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(resource as ImageBitmap, 0, 0, width, height)
  const { data } = context.getImageData(0, 0, width, height)
  return data.every((value, i) => i % 4 < 3 || (Math.floor(i / 4) % width) % (width - 1) > 0 || value > 230)
}

/**
 * Scenery is painted as high as the highest screen, and goes on at its sides as in a mirror, so that no screen has bare
 * bars. It counts as large as the frame, and so do the places of its parts.
 */
export function around(source: ImageSource): TextureOptions {
  const { width, height } = source
  const [lying, upright] = [MARGIN.lying, MARGIN.upright]
  if (width === LONG && height === SHORT + 2 * lying.y) return beyond(source, lying, true)
  if (width === WIDEST.upright && height === LONG + 2 * upright.y) return beyond(source, upright, false)
  return asLargeAsFrame(source)
}

function beyond(source: ImageSource, { x, y }: { x: number; y: number }, mirrored: boolean): TextureOptions {
  const { width, height } = source
  if (mirrored) source.style.addressModeU = 'mirror-repeat'
  const side = mirrored ? x : 0
  return {
    source,
    frame: new Rectangle(-side, 0, width + 2 * side, height),
    orig: new Rectangle(0, 0, width + 2 * side - 2 * x, height - 2 * y),
    trim: new Rectangle(-x, -y, width + 2 * side, height),
  }
}

/** Pictures that end with the frame go on above and below with their last rows. */
function asLargeAsFrame(source: ImageSource): TextureOptions {
  const { width, height } = source
  const upright = height === LONG && (width === SHORT || width === WIDEST.upright)
  const { x, y } = upright ? MARGIN.upright : MARGIN.lying
  const across = width === (upright ? SHORT : LONG) ? x : 0
  const up = upright || height === SHORT ? y : 0
  if ((!across && !up) || (across && up && !reachesSides(source))) return { source }
  source.style.addressModeU = 'mirror-repeat'
  source.style.addressModeV = 'clamp-to-edge'
  const drawn = width === (upright ? WIDEST.upright : WIDEST.lying) ? x : 0
  const [w, h] = [width + 2 * across, height + 2 * up]
  return {
    source,
    frame: new Rectangle(-across, -up, w, h),
    orig: new Rectangle(0, 0, width - 2 * drawn, height),
    trim: new Rectangle(-across - drawn, -up, w, h),
  }
}
