import type { Picture } from '../recipes/canvas'
import { type Frames, sequence } from '../recipes/sheet'

/** Each picture lasts for some frames, and is stored at a part of its size: there is less to load, and nobody sees it. */
export function held(
  prefix: string,
  count: number,
  frames: number,
  stored: number,
  draw: (at: number, index: number) => Picture,
): Frames {
  let last: Picture | undefined
  return sequence(prefix, count, (at, i) => {
    if (i % frames === 0 || !last) last = draw(at, i)
    return { picture: last, stored }
  })
}
