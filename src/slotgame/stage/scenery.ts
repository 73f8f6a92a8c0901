import {
  animate,
  Backdrop,
  Button,
  call,
  delay,
  delayBetween,
  Edge,
  Fill,
  fadeAway,
  fadeTo,
  forever,
  Label,
  Node,
  Particles,
  type Picture,
  type Running,
  type Side,
  Skeleton,
  Sprite,
  scaleTo,
  sequence,
  type TextStyle,
  WindowNode,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { type CellMap, NumberLabel } from '../../lib/widgets'
import type { Orientation } from '../definition'
import type { Guard } from '../flow'
import type { Game } from '../game'
import type { State } from '../states'

export type Place = readonly [x: number, y: number]

/** A picture font by the key of its picture. */
export interface FontDef {
  picture: string
  cell: readonly [width: number, height: number]
  cells: CellMap
}

type Scale = number | readonly [x: number, y: number]

/** One thing on the stage, described by what it shows. */
export interface StageNode {
  name?: string
  /** Stands in the node of this name, measured from its lower-left corner. */
  in?: string
  /** Stands to the right of the node of this name, however wide that becomes: `at` is measured from there. */
  beside?: string
  /** Keeps to an edge of the screen, or has the whole screen for its frame. */
  of?: Side | 'screen'
  at?: Place | Record<Orientation, Place>
  z?: number
  scale?: Scale | Record<Orientation, Scale>
  turn?: number
  opacity?: number
  color?: number
  anchor?: Place
  hidden?: boolean
  glow?: boolean

  /** What stands in it is seen only within this size. */
  window?: readonly [width: number, height: number]
  /** A still picture by its key, or the key for the current result. */
  picture?: string | ((game: Game) => string)
  /** A frame animation, in a loop with so many seconds between two runs, fixed or random between two. */
  clip?: string
  pause?: number | readonly [from: number, to: number]
  /** The first run begins at once, before any pause. */
  atOnce?: boolean
  /** A skeleton with the clip that it loops, and its skin for what the game shows. */
  skeleton?: string
  play?: string
  skin?: (game: Game) => string
  particles?: string
  /** Pictures of a page's button, with a sound of its own. One with an item picks that. */
  button?: { up: string; down: string; sound?: string; item?: number }
  /** A number that follows its value; a plain one is written without marks. */
  number?: { font: FontDef; value: (game: Game) => number; prefix?: string; fit?: number; plain?: true }
  text?: { text: (game: Game) => string; style: TextStyle; fit?: number }

  /** What happens to it in a state. */
  rows?: readonly StageRow[]
}

export interface StageRow {
  on: State | readonly State[]
  when?: Guard
  do: 'show' | 'hide' | 'play' | 'scale' | 'swell'
  to?: number
  /** Seconds in which it comes or goes, 0 where it takes the place of its like, or in which it swells and shrinks again. */
  time?: number
  /** The clip of a skeleton, or a frame animation. One that loops already goes on. */
  clip?: string
  loop?: boolean
  /** The frame animation that loops after it. */
  next?: string
}

/** Seconds in which things come and go that name no others, and pictures give way to others, where somebody sees it. */
const SWITCHES = 0.25

/** Builds nodes from their descriptions and lets them follow the states of the game. */
export class Scenery extends Node {
  private readonly byName = new Map<string, Node>()
  private readonly built: Node[] = []
  private readonly bound: (() => void)[] = []
  /** It was in sight in the last step. */
  private stood = false
  /** How nodes come and go, which stops nothing else that they do. */
  private readonly fading = new Map<Node, Running>()
  /** Those that go: they keep to their end what they have told. */
  private readonly going = new Set<Node>()
  /** The frame animations that go on until another row ends them. */
  private readonly looping = new Map<Node, string | undefined>()

  constructor(
    private readonly game: Game,
    private readonly nodes: readonly StageNode[],
  ) {
    super()
    this.setSize(game.scene?.width ?? 1280, game.scene?.height ?? 720)
    for (const def of nodes) this.build(def)
    this.refresh()
  }

  node(name: string): Node | undefined {
    return this.byName.get(name)
  }

  onState(state: State): void {
    this.nodes.forEach((def, i) => {
      for (const row of def.rows ?? [])
        if ([row.on].flat().includes(state) && (row.when?.(this.game) ?? true)) this.act(this.built[i]!, row)
    })
    this.refresh()
  }

  /** Numbers follow their values while the stage is shown. */
  override update(): void {
    this.refresh()
    this.stood = this.inSight
  }

  private refresh(): void {
    for (const follow of this.bound) follow()
  }

  private act(node: Node, row: StageRow): void {
    switch (row.do) {
      case 'show':
        return this.come(node, row.time)
      case 'hide':
        return this.go(node, row.time)
      case 'play':
        return this.play(node, row)
      case 'scale':
        node.stopActions()
        this.looping.delete(node)
        node.setScale(row.to ?? 1)
        return
      case 'swell': {
        const { scaleX, scaleY } = node
        const { to = 1.5, time } = row
        node.run(sequence(scaleTo(time ?? 0.3, to * scaleX, to * scaleY), scaleTo(time ?? 0.1, scaleX, scaleY)))
      }
    }
  }

  private come(node: Node, seconds = this.stood ? SWITCHES : 0): void {
    // It may stand there already.
    const from = node.visible ? node.opacity : 0
    this.put(node, true)
    if (!seconds) return
    node.opacity = from
    this.fading.set(node, node.run(fadeTo(seconds, 255)))
  }

  private go(node: Node, seconds = this.stood ? SWITCHES : 0): void {
    if (!seconds) return this.put(node, false)
    this.fading.get(node)?.stop()
    this.going.add(node)
    const gone = call(() => this.put(node, false))
    this.fading.set(node, node.run(sequence(fadeTo(seconds, 0), gone)))
  }

  private isGoing(node: Node): boolean {
    return this.going.has(node) || (node.parent !== undefined && this.isGoing(node.parent))
  }

  /** It is there from now on, or not. */
  private put(node: Node, there: boolean): void {
    this.fading.get(node)?.stop()
    this.going.delete(node)
    node.visible = there
    node.opacity = 255
  }

  private play(node: Node, { clip, loop, next }: StageRow): void {
    if (!node.visible || this.going.has(node)) {
      this.put(node, true)
      // What comes back begins anew.
      this.looping.delete(node)
    }
    if (!clip) return
    if (node instanceof Skeleton) node.play(clip, { loop })
    if (node instanceof Sprite) this.playFrames(node, clip, loop ? clip : next)
  }

  private playFrames(sprite: Sprite, name: string, next?: string): void {
    if (name === next && this.looping.get(sprite) === name) return
    this.looping.set(sprite, next)
    sprite.stopActions()
    const once = (clip: string) => animate(this.game.res.clip(clip).frames, this.game.res.clip(clip).frameTime)
    if (name === next) sprite.run(forever(once(name)))
    else sprite.run(next ? sequence(once(name), forever(once(next))) : once(name))
  }

  private build(def: StageNode): void {
    const { game } = this
    const node = this.make(def)
    const parent = (def.in && this.byName.get(def.in)) || this
    const place = def.of ? parent.add(this.placeOf(def.of), def.z ?? 0) : parent
    place.add(node, def.of ? 0 : (def.z ?? 0))
    const at = def.at && 'landscape' in def.at ? def.at[game.orientation] : def.at
    if (at) node.place(at[0], at[1])
    else if (parent === this) node.place(this.width / 2, this.height / 2)
    else node.place(parent.width / 2, parent.height / 2)
    if (def.beside) this.keepBeside(node, this.byName.get(def.beside)!)
    if (def.anchor) node.setAnchor(def.anchor[0], def.anchor[1])
    const scale =
      def.scale && typeof def.scale === 'object' && 'landscape' in def.scale ? def.scale[game.orientation] : def.scale
    if (typeof scale === 'number') node.setScale(scale)
    else if (scale) node.setScale(scale[0], scale[1])
    if (def.turn) node.rotation = def.turn
    if (def.opacity !== undefined) node.opacity = def.opacity
    if (def.color !== undefined) node.color = def.color
    if (def.hidden) node.visible = false
    if (def.name) this.byName.set(def.name, node)
    this.built.push(node)
  }

  private keepBeside(node: Node, other: Node): void {
    const { x } = node
    this.bound.push(() => {
      node.x = other.x + (1 - other.anchorX) * other.width * other.scaleX + x
    })
  }

  private placeOf(of: Side | 'screen'): Node {
    const { margin } = this.game.engine
    return of === 'screen' ? new Fill(margin, this.width, this.height) : new Edge(margin, of)
  }

  /** What a description has decides what it becomes. */
  private make(def: StageNode): Node {
    const { res } = this.game
    if (def.skeleton) return this.makeSkeleton(def.skeleton, def)
    if (def.button) return this.makeButton(def.button)
    if (def.window) return new WindowNode(...def.window).setAnchor(0.5)
    if (def.particles) return new Particles(res.particles(def.particles))
    if (def.number) return this.makeNumber(def.number)
    if (def.text) return this.makeText(def.text)
    if (def.clip) return this.makeClip(def.clip, def)
    if (def.picture) return this.makePicture(def.picture, def)
    // Rows and steps may play something on it.
    return new Sprite()
  }

  /** Calls `show` with a value of the game for a node, and again whenever it has changed. */
  private follow<T>(node: Node, value: (game: Game) => T, show: (now: T) => void): void {
    let shown: T | undefined
    this.bound.push(() => {
      const now = value(this.game)
      if (now === shown || this.isGoing(node)) return
      shown = now
      show(now)
    })
  }

  private makeSkeleton(name: string, { play, skin }: StageNode): Skeleton {
    const skeleton = new Skeleton(this.game.res.skeleton(name))
    if (play) skeleton.play(play, { loop: true })
    if (skin)
      this.follow(skeleton, skin, (now) => {
        skeleton.skin = now
      })
    return skeleton
  }

  private makeButton({ up, down, sound = 'sound_btnclick', item }: NonNullable<StageNode['button']>): Button {
    const { res, picks, sounds, controller } = this.game
    return new Button({ normal: res.picture(up), pressed: res.picture(down) }, () => {
      if (item !== undefined && !picks.pick(item)) return
      sounds.play(sound)
      if (item === undefined) controller.pressPage()
    })
  }

  private makeNumber({ font, value, prefix = '', fit, plain }: NonNullable<StageNode['number']>): NumberLabel {
    const [width, height] = font.cell
    const picture = this.game.res.picture(font.picture)
    const label = new NumberLabel({ picture, width, height, cells: font.cells })
    this.follow(label, value, (now) => {
      label.text = prefix + (plain ? String(now) : CentFormat(now))
      if (fit) label.fit(fit)
    })
    return label
  }

  private makeText({ text, style, fit }: NonNullable<StageNode['text']>): Label {
    const label = new Label('', style)
    this.follow(label, text, (now) => {
      label.text = now
      if (fit) label.fit(fit)
    })
    return label
  }

  private makeClip(name: string, { glow, pause = 0, atOnce }: StageNode): Sprite {
    const { frames, frameTime } = this.game.res.clip(name)
    const sprite = new Sprite(frames[0])
    if (glow) sprite.glow = true
    const rest = typeof pause === 'number' ? delay(pause) : delayBetween(...pause)
    if (!frames.length) return sprite
    const run = animate(frames, frameTime)
    sprite.run(forever(atOnce ? sequence(run, rest) : sequence(rest, run)))
    return sprite
  }

  private makePicture(picture: NonNullable<StageNode['picture']>, { z = 0, of, glow }: StageNode): Backdrop | Sprite {
    const { game } = this
    const { res, engine } = game
    const pictureOf = () => res.picture(typeof picture === 'string' ? picture : picture(game))
    const first = pictureOf()
    const isGround = z <= -1 && !of && Backdrop.fits(first)
    const shown = isGround ? new Backdrop(first, engine.margin) : new Sprite(first)
    if (glow && shown instanceof Sprite) shown.glow = true
    if (typeof picture === 'function')
      this.follow(shown, pictureOf, (now) => {
        if (shown instanceof Sprite && this.stood) this.dissolve(shown, now)
        else shown.picture = now
      })
    return shown
  }

  /** The picture of before fades from the one that takes its place; what stands on it stays in sight. */
  private dissolve(sprite: Sprite, picture: Picture): void {
    const before = new Sprite(sprite.picture)
    sprite.picture = picture
    sprite
      .add(before, -1)
      .place(sprite.width / 2, sprite.height / 2)
      .run(fadeAway(SWITCHES))
  }
}
