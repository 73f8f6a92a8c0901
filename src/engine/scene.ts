import { Node } from './node'

/** What fills the screen. Its timers, and those of all nodes in it, pause while another scene covers it. */
export class Scene extends Node {
  /** The nodes that have something to do in each step. */
  private readonly active = new Set<Node>()
  /** The same for the step that runs, as long as nothing has changed. */
  private running?: readonly Node[]
  /** Steps made so far. */
  count = 0
  /** Where page elements that belong to the scene stand, while it is shown. */
  overlay?: HTMLElement
  /** Lies over this one with all that is in it. */
  above?: Scene

  constructor(width = 1280, height = 720) {
    super()
    this.setSize(width, height)
  }

  /** One sixtieth of a second for everything in the scene. */
  advance(dt: number): void {
    this.count++
    this.running ??= [...this.active]
    for (const node of this.running) if (node.scene === this) node.runStep(dt, this.count)
  }

  /** A node has something to do from the next step on, or nothing any more. */
  setActive(node: Node, active: boolean): void {
    if (this.active.has(node) === active) return
    if (active) this.active.add(node)
    else this.active.delete(node)
    this.running = undefined
  }
}

/** Scenes on a stack: the top one is shown and runs, the ones below wait for its end. */
export class SceneStack {
  private readonly stack: Scene[] = []

  constructor(private readonly changed: (scene: Scene | undefined, before: Scene | undefined) => void) {}

  get top(): Scene | undefined {
    return this.stack.at(-1)
  }

  push(scene: Scene): void {
    const before = this.top
    this.stack.push(scene)
    this.changed(scene, before)
  }

  /** Ends the scene on top and shows the one below. */
  pop(): void {
    const before = this.stack.pop()
    this.changed(this.top, before)
    before?.remove()
  }

  /** Ends the scene on top and shows another in its place. */
  replace(scene: Scene): void {
    const before = this.stack.pop()
    this.stack.push(scene)
    this.changed(scene, before)
    before?.remove()
  }

  /** Ends all scenes above the given one. */
  backTo(scene: Scene): void {
    if (!this.stack.includes(scene)) return
    const before = this.top
    const ended = this.stack.splice(this.stack.indexOf(scene) + 1)
    this.changed(scene, before)
    for (const one of ended.reverse()) one.remove()
  }
}
