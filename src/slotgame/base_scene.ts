import { fadeAway, Node, Scene } from '../engine'
import type { Layer, LayerSlot, Receiver } from './definition'
import type { Game } from './game'
import { Aside } from './stage/aside'
import { AwardShow } from './stage/award_show'
import { NewsPage } from './stage/page'
import type { Group } from './states'
import { comesIn } from './way_in'

/** The picture of a game: the layers of the base game and of the free game, of which one group is shown. */
export class BaseScene extends Scene {
  /** Everyone who hears of events, in the order in which they do. */
  readonly receivers: Receiver[] = []
  /** What a page shakes, or covers, as a whole. */
  readonly groups: Record<Group, Node>
  shown: Group = 'base'
  /** They stand over the scene that is shown. */
  private panels?: Layer
  private readonly both: Aside

  constructor(private readonly game: Game) {
    super(game.orientation === 'portrait' ? 720 : 1280, game.orientation === 'portrait' ? 1280 : 720)
    this.both = new Aside(game)
    this.groups = { base: this.add(new Node()), free: this.add(new Node()) }
    for (const group of Object.values(this.groups)) group.setSize(this.width, this.height).visible = false
  }

  /** Builds the layers. They may use every other piece of the game. */
  build(): void {
    const { def, host } = this.game
    for (const group of ['base', 'free'] as const) {
      const node = this.groups[group]
      for (const slot of def.layers[group]) this.fill(slot, group, node)
      if (group === 'base') this.put(new AwardShow(this.game), node, AWARDS)
      for (const page of def.pages)
        if (page.group === group) this.put(new NewsPage(this.game, page), node, page.depth ?? PAGES)
    }
    this.panels = host.panels?.(this.game)
    if (this.panels) this.receivers.push(this.panels)
    for (const slot of def.layers.both ?? []) this.fill(slot, 'base', this.both)
  }

  /** What is seen now fades over the page that comes. */
  giveWay(): void {
    this.show(this.shown, true)
  }

  show(group: Group, dissolves = this.shown !== group): void {
    if (dissolves) this.dissolve(this.shown, group)
    this.shown = group
    const stage = this.stageOf(group)
    for (const node of Object.values(this.groups)) node.visible = node === stage
    stage.add(this.both, BOTH)
    if (this.panels && this.panels.parent !== stage) stage.add(this.panels, PANELS)
  }

  /** A scene gives way to the other as it stood: its last picture fades over what has come, below the panels. */
  private dissolve(from: Group, to: Group): void {
    const { def, engine } = this.game
    const seconds = to === 'base' ? def.dissolve : comesIn(def.wayIn).dissolve
    const stage = this.stageOf(from)
    if (!seconds || !stage.visible) return
    this.panels?.detach()
    const still = engine.photograph(stage)
    if (still)
      this.stageOf(to)
        .add(still.place(this.width / 2, this.height / 2), STILL)
        .run(fadeAway(seconds))
  }

  /** Where the layers of a scene stand. */
  private stageOf(group: Group): Node {
    return this.groups[this.game.oneScene ? 'base' : group]
  }

  override onEnd(): void {
    this.panels?.remove()
  }

  private fill({ make, depth, name = '' }: LayerSlot, group: Group, parent: Node): void {
    const layer = make(this.game, group)
    layer.name = name
    this.put(layer, parent, depth)
  }

  private put(layer: Layer, parent: Node, depth: number): void {
    parent.add(layer, depth)
    this.receivers.push(layer)
  }
}

/** Pages lie above the layers of a game, panels above everything that it draws. */
const PAGES = 20
/** Behind the shows of large wins, which may begin while a scene still fades. */
const BOTH = 30
const STILL = 35
const PANELS = 100
/** The house goes dark, its panels too. */
const AWARDS = 110
