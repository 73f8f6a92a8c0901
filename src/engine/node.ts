import type { Action, Run } from './actions'
import type { Timer } from './clock'
import { fault } from './fault'
import { Container } from './renderer'
import type { Scene } from './scene'
import type { TouchHandler } from './touch'

/** Something with a place of its own and work to do over time. */
interface Job extends Timer {
  /** Answers whether it has ended. */
  step(dt: number): boolean
  /** The scene's step in which it was added: it begins with the next one. */
  born: number
  ended: boolean
}

/** A running action, to look at or to stop. */
export interface Running extends Timer {
  readonly ended: boolean
}

/**
 * A place on the screen, and all that stands in it.
 *
 * Lengths are design pixels, y points upwards. A node's children are placed from its lower-left corner;
 * its anchor says which point of it (0 to 1 of its size) stands at its own place.
 * Timers, the `update` of every step and actions run while the node is part of the running scene, and end with it.
 */
export class Node {
  /** For finding a node again among its siblings, and for logs. */
  name = ''
  parent?: Node
  readonly children: Node[] = []
  /** The scene that shows this node, if one does. */
  scene?: Scene
  /** Takes touches that begin on this node. */
  touch?: TouchHandler
  /** Takes keys by their `KeyboardEvent.code`, the frontmost node first; true keeps them from the nodes behind. */
  onKey?: (code: string, down: boolean) => boolean | undefined
  /** Only looks: nothing in it takes touches or keys any more, and what lies behind it can be pressed. */
  inert = false
  /** Called sixty times a second while the node is in the running scene. */
  update?(dt: number): void

  /** The renderer's half of this node. Only the engine touches it. */
  readonly view: Container
  /** How many renderer objects of its own a node draws below its children. */
  protected under = 0

  private jobs: Job[] = []
  private updates = false
  private paused = false
  private _x = 0
  private _y = 0
  private _width = 0
  private _height = 0
  private _anchorX = 0
  private _anchorY = 0
  private _z = 0
  private _rotation = 0
  private _opacity = 255
  private _color = 0xffffff

  constructor(view = new Container()) {
    this.view = view
    view.allowChildren = true
  }

  // Places

  get x(): number {
    return this._x
  }
  set x(x: number) {
    this._x = x
    this.view.position.x = x
  }
  get y(): number {
    return this._y
  }
  set y(y: number) {
    this._y = y
    this.view.position.y = -y
  }
  place(x: number, y: number): this {
    this._x = x
    this._y = y
    this.view.position.set(x, -y)
    return this
  }

  get width(): number {
    return this._width
  }
  get height(): number {
    return this._height
  }
  setSize(width: number, height: number): this {
    this._width = width
    this._height = height
    this.view.pivot.set(width * this._anchorX, -height * this._anchorY)
    return this
  }

  get anchorX(): number {
    return this._anchorX
  }
  get anchorY(): number {
    return this._anchorY
  }
  setAnchor(x: number, y = x): this {
    this._anchorX = x
    this._anchorY = y
    this.view.pivot.set(this._width * x, -this._height * y)
    return this
  }

  get scaleX(): number {
    return this.view.scale.x
  }
  set scaleX(x: number) {
    this.view.scale.x = x
  }
  get scaleY(): number {
    return this.view.scale.y
  }
  set scaleY(y: number) {
    this.view.scale.y = y
  }
  /** Negative values mirror. */
  setScale(x: number, y = x): this {
    this.view.scale.set(x, y)
    return this
  }

  /** Degrees clockwise. */
  get rotation(): number {
    return this._rotation
  }
  set rotation(degrees: number) {
    this._rotation = degrees
    this.view.rotation = (degrees * Math.PI) / 180
  }

  // Looks

  get visible(): boolean {
    return this.view.visible
  }
  set visible(visible: boolean) {
    this.view.visible = visible
  }
  /** It is visible, and all that it stands in. */
  get inSight(): boolean {
    return this.visible && (this.parent?.inSight ?? true)
  }
  /** 0 to 255, handed on to the children. */
  get opacity(): number {
    return this._opacity
  }
  set opacity(opacity: number) {
    this._opacity = opacity
    this.view.alpha = opacity / 255
  }
  /** The colour that the node and its children are multiplied with. */
  get color(): number {
    return this._color
  }
  set color(color: number) {
    this._color = color
    this.view.tint = color
  }

  // The tree

  /** Siblings with a higher `z` are drawn later; equal ones in the order in which they came. */
  get z(): number {
    return this._z
  }
  set z(z: number) {
    if (z === this._z) return
    this._z = z
    this.parent?.arrange(this)
  }

  add<T extends Node>(child: T, z = child.z): T {
    child.detach()
    child._z = z
    child.parent = this
    this.insert(child)
    if (this.scene) child.enterScene(this.scene)
    return child
  }

  /** Takes the node out of the tree for good: its timers and actions end, its pictures are given back. */
  remove(): void {
    this.detach()
    // A scene stands in nothing that it could be taken out of.
    if (this.scene) this.leave()
    this.end()
  }

  /** Takes the node out of the tree with everything it has; it may be added again. */
  detach(): void {
    const parent = this.parent
    if (!parent) return
    parent.children.splice(parent.children.indexOf(this), 1)
    parent.childrenView.removeChild(this.view)
    this.parent = undefined
    if (this.scene) this.leave()
  }

  removeChildren(): void {
    for (const child of [...this.children]) child.remove()
  }

  child(name: string): Node | undefined {
    return this.children.find((child) => child.name === name)
  }

  /** Called when the node comes into a scene that is shown, and when it leaves it. */
  onEnter?(): void
  onExit?(): void
  /** Called once when the node ends for good. */
  onEnd?(): void

  // Time

  /** Calls once after a time. */
  after(seconds: number, run: () => void): Timer {
    let left = seconds
    return this.job((dt) => {
      left -= dt
      if (left > 1e-6) return false
      run()
      return true
    })
  }

  /** Calls again and again, `times` at most. */
  every(seconds: number, run: () => void, times = Infinity): Timer {
    let time = 0
    let done = 0
    return this.job((dt) => {
      time += dt
      // Without a length it runs once a step.
      while (time + 1e-6 >= seconds && done < times) {
        time = seconds > 0 ? time - seconds : -1
        done++
        run()
      }
      if (seconds <= 0) time = 0
      return done >= times
    })
  }

  run(action: Action): Running {
    let step: Run | undefined
    const job = this.job((dt) => {
      step ??= action.start(this)
      return step(dt) >= 0
    })
    this.actions.push(job)
    return job
  }

  /** Stops all running actions; timers go on. */
  stopActions(): void {
    for (const job of this.actions) job.stop()
    this.actions = []
  }
  private actions: Job[] = []

  /** Timers, updates and actions of this node wait until `resume`; those of its children go on. */
  pause(): void {
    this.paused = true
  }
  resume(): void {
    this.paused = false
  }

  // Geometry

  /** A point of the screen (design pixels of the running scene) as seen from this node's lower-left corner. */
  toLocal(x: number, y: number): { x: number; y: number } {
    const point = this.view.toLocal({ x, y: -y }, this.surface())
    return { x: point.x, y: -point.y }
  }

  /** Where a point of this node, measured from its lower-left corner, lies on the screen. */
  toScene(x: number, y: number): { x: number; y: number } {
    const point = this.surface().toLocal({ x, y: -y }, this.view)
    return { x: point.x, y: -point.y }
  }

  /** Whether a point, measured from the lower-left corner, lies on this node. */
  hit(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this._width && y < this._height
  }

  /** Whether a point may belong to a child: a node that cuts its children off says no outside. */
  hitsChildren(_x: number, _y: number): boolean {
    return true
  }

  // For the engine

  /** Where the children's views stand. */
  get childrenView(): Container {
    return this.view
  }

  /** One step of the node's own timers, update and actions. */
  runStep(dt: number, count: number): void {
    if (this.paused) return
    if (this.updates)
      try {
        this.update!(dt)
      } catch (error) {
        // Once is enough: it would fail again in every step.
        this.updates = false
        fault(error)
      }
    const { jobs } = this
    const known = jobs.length
    let ended = false
    for (let i = 0; i < known; i++) {
      const job = jobs[i]!
      if (!job.ended && job.born !== count)
        try {
          job.ended = job.step(dt) || job.ended
        } catch (error) {
          job.ended = true
          fault(error)
        }
      ended ||= job.ended
    }
    if (!ended) return
    this.jobs = this.jobs.filter((job) => !job.ended)
    this.actions = this.actions.filter((job) => !job.ended)
    this.register()
  }

  enterScene(scene: Scene): void {
    this.scene = scene
    this.updates = this.update !== undefined
    this.register()
    this.onEnter?.()
    for (const child of [...this.children]) if (!child.scene) child.enterScene(scene)
  }

  private leave(): void {
    for (const child of [...this.children]) child.leave()
    this.scene?.setActive(this, false)
    this.scene = undefined
    this.onExit?.()
  }

  /** Whether the node was removed for good. It may still be written to, without effect. */
  ended = false

  protected end(): void {
    if (this.ended) return
    this.ended = true
    for (const job of this.jobs) job.ended = true
    this.jobs = []
    this.actions = []
    for (const child of this.children) child.end()
    this.onEnd?.()
    const view = this.view
    // A late answer may still set a place or a picture: it then writes to this one.
    ;(this as { view: Container }).view = new Container()
    view.destroy()
  }

  private register(): void {
    this.scene?.setActive(this, this.updates || this.jobs.length > 0)
  }

  private job(step: (dt: number) => boolean): Job {
    const job: Job = {
      step,
      born: this.scene?.count ?? -1,
      ended: false,
      stop: () => {
        job.ended = true
      },
    }
    this.jobs.push(job)
    this.register()
    return job
  }

  /** What scenes stand in, or the uppermost node while it isn't shown. */
  private surface(): Container {
    let node: Node = this
    while (node.parent) node = node.parent
    return node.view.parent ?? node.view
  }

  private insert(child: Node): void {
    let i = this.children.length
    while (i > 0 && this.children[i - 1]!._z > child._z) i--
    this.children.splice(i, 0, child)
    if (!this.ended) this.childrenView.addChildAt(child.view, i + this.under)
  }

  private arrange(child: Node): void {
    this.children.splice(this.children.indexOf(child), 1)
    this.childrenView.removeChild(child.view)
    this.insert(child)
  }
}
