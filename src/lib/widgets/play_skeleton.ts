import type { PlayOptions, Skeleton } from '../../engine'

/**
 * Plays a clip from the skeleton's setup pose, in place of all that it played.
 *
 * The promise always comes: true once the clip has ended, false when something else took its place or the
 * skeleton is gone. A looping clip answers only then. What must happen in the very step of the end belongs
 * into `onEnd`.
 */
export function playSkeleton(skeleton: Skeleton, clip: string, options: PlayOptions = {}): Promise<boolean> {
  return new Promise((resolve) => {
    if (skeleton.ended) return resolve(false)
    skeleton.setupPose()
    skeleton.play(clip, {
      ...options,
      onEnd: () => {
        options.onEnd?.()
        if (!options.loop) resolve(true)
      },
      onCut: () => {
        options.onCut?.()
        resolve(false)
      },
    })
  })
}
