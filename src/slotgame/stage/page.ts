import {
  animate,
  bezierTo,
  type Ease,
  ease,
  fadeTo,
  forever,
  moveTo,
  Node,
  type Running,
  rotateTo,
  Skeleton,
  Sprite,
  scaleTo,
  tintTo,
} from '../../engine'
import { Timeline } from '../../lib/widgets'
import type { Receiver } from '../definition'
import type { Guard } from '../flow'
import type { Game } from '../game'
import type { Group, State } from '../states'
import { type Place, Scenery, type StageNode } from './scenery'

/** A picture that comes over a scene for a while: cover, start, retrigger, total. */
export interface PageDef {
  group: Group
  depth?: number
  /** What hangs beside the reels makes room for it, as for all pages above them. */
  covers?: boolean
  nodes: readonly StageNode[]
  steps?: readonly Step[]
  /** With a state, or with the return from the free game. */
  opens: State | 'return'
  when?: Guard
  closes: State | readonly State[]
  /**
   * The page ends this state: after some seconds, or at a press once it may be pressed. A page with a button is pressed
   * there, any other anywhere. One that is pressed `early`, before the state has begun, ends it at once.
   */
  ends?: { state: State; after?: number; press?: number | ((game: Game) => number); early?: true }
  /** What happens when an item is touched. The state ends with the answer to it. */
  touched?: (item: number) => readonly Step[]
  /** How it goes: steps from its closing on. It stays until the last has ended; without any it is gone at once. */
  leave?: readonly Step[]
  /** Nodes that fade before the scene changes, so that they don't stand in the title of a large win. */
  headline?: readonly string[]
}

/** Something that happens to a node of the page at a time after the opening. */
export interface Step {
  at: number
  /** Names of nodes of the page or of layers of the scene; '' for all of the scene, as for a shake. */
  node: string | readonly string[]
  do: 'move' | 'fade' | 'scale' | 'turn' | 'tint' | 'clip' | 'sound' | 'show' | 'hide'
  to?: number | string | readonly [number, number]
  /** A clip starts over and over again. */
  loop?: boolean
  /** A move bends towards these places on its way. */
  via?: readonly [Place, Place]
  time?: number
  ease?: keyof typeof ease
  /** Repeats after a pause, fixed or random between two. */
  again?: number | readonly [number, number]
}

/** Pages below this depth lie on the reels alone. */
const OVER_ALL = 10

const point = ([x, y]: Place) => ({ x, y })
const curveTo = (time: number, first: Place, second: Place, end: Place) =>
  bezierTo(time, point(first), point(second), point(end))

const lengthOf = (steps: readonly Step[]): number => Math.max(...steps.map(({ at, time = 0 }) => at + time))

/** Shows a page while its states last. */
export class NewsPage extends Node implements Receiver {
  private scenery?: Scenery
  private readonly timelines: Timeline[] = []
  private pressable = false
  private pressedEarly = false
  private leaving = false
  /** The last fade of each node, which ends the one before: what still comes may have to go. */
  private readonly fading = new Map<Node, Running>()

  constructor(
    private readonly game: Game,
    private readonly def: PageDef,
  ) {
    super()
    this.setSize(game.scene.width, game.scene.height)
    const anywhere = !def.nodes.some((node) => node.button)
    this.touch = {
      begin: () => this.scenery !== undefined && !this.leaving && def.ends !== undefined,
      end: () => {
        if (!anywhere || !this.pressable) return
        game.sounds.play('sound_btnclick')
        this.onPress()
      },
    }
  }

  onState(state: State): void {
    const { def, game } = this
    if (this.scenery && !this.leaving && [def.closes].flat().includes(state)) this.close()
    // One that stands already stays as it is.
    const stands = this.scenery && !this.leaving
    if (!stands && def.opens === state && (def.when?.(game) ?? true)) this.open()
    this.scenery?.onState(state)
    if (this.scenery && def.ends?.state === state) this.takeEnd(def.ends)
  }

  onReturn(): void {
    if (this.def.opens === 'return') this.open()
  }

  /** The last picture of the scene is without it. */
  onEnding(seconds: number): void {
    const { opens, headline = [] } = this.def
    if (this.scenery && opens === this.game.controller.state)
      this.do({ at: 0, node: headline, do: 'fade', to: 0, time: 0.8 * seconds })
  }

  /** The spin key, the page's button, or a touch anywhere. */
  onPress(): void {
    const { controller } = this.game
    const { ends } = this.def
    if (!ends || controller.held) return
    if (ends.early && this.scenery && controller.state !== ends.state) this.pressedEarly = true
    if (!this.pressable) return
    this.pressable = false
    controller.done(ends.state, 'page')
  }

  onAsked(item: number): void {
    if (this.scenery) for (const step of this.def.touched?.(item) ?? []) this.schedule(step, step.at)
  }

  onPicked(): void {
    const { ends, touched } = this.def
    if (this.scenery && ends && touched) this.game.controller.done(ends.state, 'page')
  }

  private takeEnd({ state, after, press }: NonNullable<PageDef['ends']>): void {
    const { controller } = this.game
    controller.takes('page', after ?? Infinity)
    if (after !== undefined) this.after(after, () => controller.done(state, 'page'))
    if (press === undefined) return
    const seconds = typeof press === 'number' ? press : press(this.game)
    controller.lock(seconds)
    this.after(seconds, () => {
      this.pressable = controller.state === state
      if (this.pressedEarly) this.onPress()
    })
  }

  private open(): void {
    this.drop()
    this.scenery = this.add(new Scenery(this.game, this.def.nodes))
    const { covers = this.z > OVER_ALL && this.def.nodes.length > 0 } = this.def
    if (covers) this.game.panel.covers.add(this)
    for (const step of this.def.steps ?? []) this.schedule(step, step.at)
  }

  private close(): void {
    const { leave } = this.def
    if (!leave) return this.drop()
    this.stop()
    this.leaving = true
    for (const step of leave) this.schedule(step, step.at)
    this.timelines.push(new Timeline(this, [[lengthOf(leave), () => this.drop()]]))
  }

  private drop(): void {
    this.stop()
    this.leaving = false
    this.scenery?.remove()
    this.scenery = undefined
    this.fading.clear()
    this.game.panel.covers.delete(this)
  }

  private stop(): void {
    this.pressable = this.pressedEarly = false
    for (const timeline of this.timelines) timeline.stop()
    this.timelines.length = 0
  }

  private schedule(step: Step, at: number): void {
    const run = () => {
      this.do(step)
      if (step.again === undefined) return
      const [from, to] = typeof step.again === 'number' ? [step.again, step.again] : step.again
      this.schedule(step, (step.time ?? 0) + from + Math.random() * (to - from))
    }
    // A timeline begins with the next step: until then a skeleton would be seen as it stands without a clip.
    if (at === 0 && step.do === 'clip') run()
    else this.timelines.push(new Timeline(this, [[at, run]]))
  }

  private do(step: Step): void {
    if (step.do === 'sound') this.game.sounds.play(String(step.to))
    else for (const name of [step.node].flat()) this.move(name, step)
  }

  private move(name: string, { do: what, to, via, loop, time = 0, ease: curve = 'linear' }: Step): void {
    const scene = this.game.scene.groups[this.def.group]
    const node = name ? (this.scenery?.node(name) ?? scene.children.find((layer) => layer.name === name)) : scene
    if (!node) return
    const bent: Ease = ease[curve]
    const pair = (Array.isArray(to) ? to : [to, to]) as [number, number]
    switch (what) {
      case 'show':
      case 'hide':
        node.visible = what === 'show'
        break
      case 'move':
        node.run((via ? curveTo(time, ...via, pair) : moveTo(time, ...pair)).ease(bent))
        break
      case 'scale':
        node.run(scaleTo(time, pair[0], pair[1]).ease(bent))
        break
      case 'fade':
        this.fading.get(node)?.stop()
        this.fading.set(node, node.run(fadeTo(time, Number(to)).ease(bent)))
        break
      case 'turn':
        node.run(rotateTo(time, Number(to)).ease(bent))
        break
      case 'tint':
        node.run(tintTo(time, Number(to)).ease(bent))
        break
      case 'clip':
        if (node instanceof Skeleton) node.play(String(to), { loop })
        else if (node instanceof Sprite) this.playFrames(node, String(to), loop)
        break
    }
  }

  private playFrames(sprite: Sprite, name: string, loop = false): void {
    const { frames, frameTime } = this.game.res.clip(name)
    if (!frames.length) return
    sprite.stopActions()
    const clip = animate(frames, frameTime)
    sprite.run(loop ? forever(clip) : clip)
  }
}
