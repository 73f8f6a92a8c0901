import { attempt } from './fault'
import type { Node } from './node'
import type { Scene } from './scene'

/** One finger, or the mouse, from its press to its release. Places are design pixels of the scene. */
export interface Touch {
  readonly id: number
  readonly startX: number
  readonly startY: number
  readonly x: number
  readonly y: number
  /** How far it moved since the last call. */
  readonly dx: number
  readonly dy: number
  /** Takes the touch away from all others that follow it; they see it cancelled. */
  claim(): void
}

/** What a node does with touches that begin on it. A cancelled touch presses nothing. */
export interface TouchHandler {
  /** Answers false to leave the touch to the nodes behind; anything else takes it. */
  begin?(touch: Touch): boolean | undefined
  move?(touch: Touch): void
  end?(touch: Touch): void
  cancel?(touch: Touch): void
  /** Also follows touches that a node inside this one took, to `claim` them once they turn into a drag. */
  watch?: boolean
  /** Takes touches outside the node's rectangle too. */
  anywhere?: boolean
  /** Lets the touch go on to the nodes behind as well. */
  through?: boolean
  /** Takes the touch of a finger that comes down beside it, too. */
  near?: boolean
}

/** Steps within which a second tap on a place still means what the first one met there, and how far it may be off. */
const DOUBLE = 18
const ASIDE = 40

interface Follower {
  node: Node
  handler: TouchHandler
}

/** A finger on the screen, and the nodes that follow it. */
class Finger implements Touch {
  dx = 0
  dy = 0
  followers: Follower[] = []
  current?: Follower
  /** Where the pointer is by now; told once a step. */
  next?: { x: number; y: number }
  /** What the finger meant lies so far from where it came down. */
  aside = { x: 0, y: 0 }
  /** What it came down on: a page, a dialog, or the scene itself. */
  ground?: Node

  constructor(
    readonly id: number,
    readonly startX: number,
    readonly startY: number,
    public x = startX,
    public y = startY,
  ) {}

  claim(): void {
    const { current } = this
    if (!current) return
    const others = this.followers.filter((one) => one !== current)
    this.followers = [current]
    for (const { handler } of others) handler.cancel?.(this)
    this.current = current
  }

  tell(kind: 'move' | 'end' | 'cancel'): void {
    for (const follower of [...this.followers]) {
      if (!this.followers.includes(follower)) continue
      this.current = follower
      attempt(() => follower.handler[kind]?.(this))
    }
    this.current = undefined
  }
}

/** Letters go by what they write, wherever a keyboard has them, and all other keys by their place. */
export function keyOf({ code, key }: Pick<KeyboardEvent, 'code' | 'key'>): string {
  if (/^[a-z]$/i.test(key)) return `Key${key.toUpperCase()}`
  return code === 'NumpadEnter' ? 'Enter' : code
}

/** Brings touches and keys to the nodes of the scenes on the screen. */
export class Input {
  private readonly fingers = new Map<number, Finger>()
  /** The last tap, and in which step it was. */
  private last?: { finger: Finger; step: number }
  private steps = 0

  /** @param scenes those that take input now, the frontmost first */
  constructor(private readonly scenes: () => Scene[]) {}

  /**
   * A finger is a disc, not a point: when it comes down on no button, it takes the nearest one within its reach that
   * nothing covers.
   */
  begin(x: number, y: number, id = 0, reach = 0): void {
    const at = (reach && this.aim(x, y, reach)) || { x, y }
    this.put(at.x, at.y, id).aside = { x: at.x - x, y: at.y - y }
  }

  /** Where a finger meets the button beside it, if it means one. */
  private aim(x: number, y: number, reach: number): { x: number; y: number } | undefined {
    if (this.front(x, y)?.touch?.near) return undefined
    return this.nearby(x, y, reach).find(({ node, at }) => this.front(at.x, at.y) === node)?.at
  }

  /** The node that takes a finger at a place. */
  private front(x: number, y: number): Node | undefined {
    for (const node of this.under(x, y)) if (!node.touch?.through) return node
    return undefined
  }

  /** Nodes that a finger at a place could mean, the frontmost first. */
  private *under(x: number, y: number): Generator<Node> {
    const visit = function* (node: Node): Generator<Node> {
      if (!answers(node)) return
      const { touch } = node
      if (!node.children.length && !touch) return
      const local = node.toLocal(x, y)
      if (node.hitsChildren(local.x, local.y))
        for (let i = node.children.length - 1; i >= 0; i--) {
          const child = node.children[i]
          if (child) yield* visit(child)
        }
      if (touch && (touch.anywhere || node.hit(local.x, local.y))) yield node
    }
    for (const scene of this.scenes()) yield* visit(scene)
  }

  /** Buttons around a place, the nearest first, each with its own nearest point. */
  private nearby(x: number, y: number, reach: number): { node: Node; at: { x: number; y: number } }[] {
    const found: { node: Node; at: { x: number; y: number }; far: number }[] = []
    const visit = (node: Node): void => {
      if (!answers(node)) return
      for (const child of node.children) visit(child)
      if (!node.touch?.near) return
      const local = node.toLocal(x, y)
      const inside = (value: number, length: number) => Math.min(Math.max(value, 1), length - 1)
      const at = node.toScene(inside(local.x, node.width), inside(local.y, node.height))
      const far = Math.hypot(at.x - x, at.y - y)
      if (far <= reach) found.push({ node, at, far })
    }
    for (const scene of this.scenes()) visit(scene)
    return found.sort((a, b) => a.far - b.far)
  }

  /**
   * What lay under the tap that this one repeats, if it does: only that was meant, not what has come to light. A tap that
   * was passed over as such can be repeated in turn.
   */
  private repeated(x: number, y: number): Node | undefined {
    const { last, steps } = this
    if (!last || steps - last.step >= DOUBLE) return undefined
    return Math.hypot(x - last.finger.startX, y - last.finger.startY) < ASIDE ? last.finger.ground : undefined
  }

  private put(x: number, y: number, id: number): Finger {
    this.cancel(id)
    const finger = new Finger(id, x, y)
    this.fingers.set(id, finger)
    const meant = this.repeated(x, y)
    let taker: Node | undefined
    for (const node of this.under(x, y)) {
      const { touch } = node
      if (!touch || (taker && !(touch.watch && contains(node, taker)))) continue
      const ground = groundOf(node)
      if (meant && meant !== ground && !touch.through) {
        taker ??= node
        finger.ground ??= meant
        continue
      }
      const follower = { node, handler: touch }
      finger.current = follower
      if (touch.begin?.(finger) === false) continue
      finger.followers.push(follower)
      if (touch.through) continue
      taker ??= node
      finger.ground ??= ground
    }
    finger.current = undefined
    return finger
  }

  /** Remembers the place; nodes hear of it in the next step. */
  move(x: number, y: number, id = 0): void {
    const finger = this.fingers.get(id)
    if (finger) finger.next = { x: x + finger.aside.x, y: y + finger.aside.y }
  }

  end(x: number, y: number, id = 0): void {
    const finger = this.fingers.get(id)
    if (!finger) return
    this.move(x, y, id)
    this.release(finger)
    this.deliver(finger)
    this.fingers.delete(id)
    if (finger.ground) this.last = { finger, step: this.steps }
    finger.tell('end')
  }

  cancel(id = 0): void {
    const finger = this.fingers.get(id)
    if (!finger) return
    this.fingers.delete(id)
    finger.tell('cancel')
  }

  cancelAll(): void {
    for (const id of [...this.fingers.keys()]) this.cancel(id)
  }

  /** Press and release at one place, as tests and tools do it. */
  tap(x: number, y: number): void {
    this.begin(x, y)
    this.end(x, y)
  }

  /** Tells of the moves since the last step. */
  step(): void {
    this.steps++
    for (const finger of [...this.fingers.values()]) {
      this.release(finger)
      this.deliver(finger)
    }
  }

  /** What can't be pressed any more lets go of a finger. */
  private release(finger: Finger): void {
    const gone = finger.followers.filter(({ node }) => !reachable(node))
    finger.followers = finger.followers.filter((one) => !gone.includes(one))
    for (const { handler } of gone) handler.cancel?.(finger)
  }

  /** A key by its `KeyboardEvent.code`, as `keyOf` names it. */
  key(code: string, down: boolean): void {
    const visit = (node: Node): boolean => {
      if (!answers(node)) return false
      for (const child of [...node.children].reverse()) if (visit(child)) return true
      return node.onKey?.(code, down) === true
    }
    for (const scene of this.scenes()) if (visit(scene)) return
  }

  private deliver(finger: Finger): void {
    const { next } = finger
    finger.next = undefined
    if (!next || (next.x === finger.x && next.y === finger.y)) return
    finger.dx = next.x - finger.x
    finger.dy = next.y - finger.y
    finger.x = next.x
    finger.y = next.y
    finger.tell('move')
  }
}

const answers = (node: Node): boolean => node.visible && !node.inert && node.scene !== undefined

function reachable(node: Node): boolean {
  for (let one: Node | undefined = node; one; one = one.parent) if (!answers(one)) return false
  return true
}

/** The page or dialog that a node belongs to, or else its scene. */
function groundOf(node: Node): Node {
  let one = node
  while (one.parent && !one.touch?.anywhere) one = one.parent
  return one
}

/** Whether a player can get at a node: it answers, and nothing that takes all touches lies over it. */
export function isOpen(node: Node): boolean {
  if (!reachable(node)) return false
  const takesAll = (one: Node): boolean =>
    answers(one) && ((one.touch?.anywhere && !one.touch.through) || one.children.some(takesAll))
  for (let one = node; one.parent; one = one.parent) {
    const { children } = one.parent
    if (children.slice(children.indexOf(one) + 1).some(takesAll)) return false
  }
  const { above } = node.scene!
  return !above || !takesAll(above)
}

function contains(node: Node, inner: Node): boolean {
  for (let one: Node | undefined = inner; one; one = one.parent) if (one === node) return true
  return false
}
