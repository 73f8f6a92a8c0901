import type { Ease } from './ease'
import type { Node } from './node'
import type { Picture } from './pictures'

/**
 * What a node does over time. An action is a description and may be run by many nodes, again and again;
 * `start` makes one run of it.
 */
export interface Action {
  /** Seconds that it takes; endless actions say Infinity. */
  readonly duration: number
  /** The picture with which it begins. */
  readonly first?: Picture
  start(node: Node): Run
}

/** Moves on by a time. Answers what is left of it once the action has ended, and -1 before. */
export type Run = (dt: number) => number

/** An action that goes from 0 to 1 over its duration, which an easing may bend. */
export class Interval implements Action {
  constructor(
    readonly duration: number,
    /** Called at the start; answers what to do at each point from 0 to 1. */
    private readonly begin: (node: Node) => (t: number) => void,
    private readonly curve?: Ease,
  ) {}

  ease(curve: Ease): Interval {
    return new Interval(this.duration, this.begin, curve)
  }

  start(node: Node): Run {
    const update = this.begin(node)
    const { duration, curve } = this
    let time = 0
    return (dt) => {
      time += dt
      const t = time + EPSILON >= duration ? 1 : time / duration
      update(curve ? curve(t) : t)
      return t === 1 ? Math.max(0, time - duration) : -1
    }
  }
}

/** Sixtieths of a second don't add up exactly. */
const EPSILON = 1e-6

const at = (run: (node: Node) => void): Action => ({
  duration: 0,
  start: (node) => (dt) => {
    run(node)
    return dt
  },
})

// Places and shapes

export const moveTo = (time: number, x: number, y: number) =>
  new Interval(time, (node) => {
    const { x: fromX, y: fromY } = node
    return (t) => node.place(fromX + (x - fromX) * t, fromY + (y - fromY) * t)
  })

/** Relative moves add up, so that two of them may run at once. */
export const moveBy = (time: number, dx: number, dy: number) =>
  new Interval(time, (node) => {
    let done = 0
    return (t) => {
      node.place(node.x + dx * (t - done), node.y + dy * (t - done))
      done = t
    }
  })

type Point = { x: number; y: number }

export const bezierTo = (time: number, control1: Point, control2: Point, end: Point) =>
  new Interval(time, (node) => {
    const from = { x: node.x, y: node.y }
    const along = (t: number, axis: 'x' | 'y') =>
      from[axis] * (1 - t) ** 3 +
      3 * control1[axis] * t * (1 - t) ** 2 +
      3 * control2[axis] * t * t * (1 - t) +
      end[axis] * t ** 3
    return (t) => node.place(along(t, 'x'), along(t, 'y'))
  })

/** Jumps to a place in arcs of the given height. */
export const jumpTo = (time: number, x: number, y: number, height: number, jumps = 1) =>
  new Interval(time, (node) => {
    const { x: fromX, y: fromY } = node
    return (t) => {
      const part = (t * jumps) % 1
      node.place(fromX + (x - fromX) * t, fromY + (y - fromY) * t + height * 4 * part * (1 - part))
    }
  })

export const scaleTo = (time: number, x: number, y = x) =>
  new Interval(time, (node) => {
    const { scaleX, scaleY } = node
    return (t) => node.setScale(scaleX + (x - scaleX) * t, scaleY + (y - scaleY) * t)
  })

export const rotateTo = (time: number, degrees: number) =>
  new Interval(time, (node) => {
    const from = node.rotation
    return (t) => {
      node.rotation = from + (degrees - from) * t
    }
  })

export const rotateBy = (time: number, degrees: number) =>
  new Interval(time, (node) => {
    const from = node.rotation
    return (t) => {
      node.rotation = from + degrees * t
    }
  })

export const fadeTo = (time: number, opacity: number) =>
  new Interval(time, (node) => {
    const from = node.opacity
    return (t) => {
      node.opacity = from + (opacity - from) * t
    }
  })

export const fadeIn = (time: number) => fadeTo(time, 255)
export const fadeOut = (time: number) => fadeTo(time, 0)

export const tintTo = (time: number, color: number) =>
  new Interval(time, (node) => {
    const from = node.color
    const channel = (shift: number, t: number) => {
      const a = (from >> shift) & 255
      return Math.round(a + (((color >> shift) & 255) - a) * t) << shift
    }
    return (t) => {
      node.color = channel(16, t) | channel(8, t) | channel(0, t)
    }
  })

/** Vanishes and comes back so many times; ends as it began. */
export const blink = (time: number, times: number) =>
  new Interval(time, (node) => {
    const before = node.visible
    return (t) => {
      node.visible = t === 1 ? before : (t * times) % 1 >= 0.5
    }
  })

/** A value of one's own, from one number to another. */
export const tween = (time: number, from: number, to: number, set: (value: number) => void) =>
  new Interval(time, () => (t) => set(from + (to - from) * t))

/** Shows pictures one after the other; the last one stays. */
export function animate(frames: readonly Picture[], frameTime = 1 / 30): Action {
  const duration = frames.length * frameTime
  const plays = new Interval(duration, (node) => (t) => {
    const frame = frames[Math.min(frames.length - 1, Math.floor(t * frames.length + EPSILON))]
    if (frame) (node as Node & { picture?: Picture }).picture = frame
  })
  return { duration, first: frames[0], start: (node) => plays.start(node) }
}

// At once

export const place = (x: number, y: number) => at((node) => node.place(x, y))
export const show = () =>
  at((node) => {
    node.visible = true
  })
export const hide = () =>
  at((node) => {
    node.visible = false
  })
export const call = (run: () => void) => at(run)
/** Ends the node. */
export const remove = () => at((node) => node.remove())
/** Fades a node, and ends it. */
export const fadeAway = (time: number) => sequence(fadeTo(time, 0), remove())
/** The same for all that stands in a node, whatever it does. */
export function clearAway(node: Node, time: number): void {
  for (const child of node.children) {
    child.stopActions()
    child.run(fadeAway(time))
  }
}

// Order

export const delay = (time: number): Action => new Interval(time, () => () => {})
/** Waits for another number of whole seconds at each start, up to the second one. */
export const delayBetween = (from: number, to: number): Action => ({
  duration: to,
  start: (node) => delay(from + Math.floor(Math.random() * (to - from + 1))).start(node),
})

export function sequence(...actions: Action[]): Action {
  return {
    duration: actions.reduce((sum, action) => sum + action.duration, 0),
    first: actions[0]?.first,
    start(node) {
      let next = 0
      let run: Run | undefined
      return (dt) => {
        let left = dt
        while (next < actions.length) {
          run ??= actions[next]!.start(node)
          left = run(left)
          if (left < 0) return -1
          run = undefined
          next++
        }
        return left
      }
    },
  }
}

/** All at the same time; ends with the longest. */
export function together(...actions: Action[]): Action {
  return {
    duration: Math.max(0, ...actions.map((action) => action.duration)),
    first: actions.find(({ first }) => first)?.first,
    start(node) {
      let runs = actions.map((action) => action.start(node))
      return (dt) => {
        let left = dt
        runs = runs.filter((run) => {
          const rest = run(dt)
          if (rest >= 0) left = Math.min(left, rest)
          return rest < 0
        })
        return runs.length ? -1 : left
      }
    },
  }
}

export function repeat(action: Action, times: number): Action {
  return {
    duration: action.duration * times,
    first: action.first,
    start(node) {
      let done = 0
      let run: Run | undefined
      return (dt) => {
        let left = dt
        while (done < times) {
          run ??= action.start(node)
          const rest = run(left)
          if (rest < 0) return -1
          run = undefined
          done++
          // An endless repetition of something without length goes on with the next step.
          if (times === Infinity && rest >= left) return -1
          left = rest
        }
        return left
      }
    },
  }
}

export const forever = (action: Action) => repeat(action, Infinity)
