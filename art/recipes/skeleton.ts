import type { ClipData, SkeletonFile } from '../../src/engine/formats'
import { json, type Recipe, stemOf } from './files'
import { type Frames, packed } from './sheet'

export interface SkeletonDrawing extends Omit<SkeletonFile, 'sheet'> {
  frames: Frames
  quality?: number
}

/**
 * A skeletal animation, `.skel.json`, with a sheet of its own beside it. `layers` makes a simple one of a few pictures.
 */
export function skeleton(draw: () => SkeletonDrawing | Promise<SkeletonDrawing>): Recipe {
  return async (name) => {
    const { frames, quality, ...data } = await draw()
    const stem = stemOf(name)
    return { [name]: json({ sheet: `${stem}.sheet.json`, ...data }), ...(await packed(stem, frames, quality)) }
  }
}

/** Pictures that stand one behind the other in the middle, each on a bone of its own name. */
export function layers(
  frames: Frames,
  animations: Record<string, ClipData> = {},
  glowing: readonly string[] = [],
): SkeletonDrawing {
  const names = Object.keys(frames)
  return {
    frames,
    bones: [{ name: 'root' }, ...names.map((name) => ({ name, parent: 'root' }))],
    slots: names.map((name) => ({ name, bone: name, picture: name, ...(glowing.includes(name) && { glow: true }) })),
    pictures: Object.fromEntries(names.map((name) => [name, { frame: name }])),
    animations,
  }
}
