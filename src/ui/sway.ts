/*
 * Runs an endless two-step tween on a node: to scale 1.06 and -1.5 degrees, then to 1 and 1.5.
 */
import { ease, forever, type Node, rotateTo, scaleTo, sequence, together } from '../engine'

/** A title that never comes to rest. */
export function sway(title: Node): void {
  const swell = (size: number, degrees: number) =>
    together(scaleTo(0.9, size).ease(ease.sineInOut), rotateTo(0.9, degrees).ease(ease.sineInOut))
  title.run(forever(sequence(swell(1.06, -1.5), swell(1, 1.5))))
}
