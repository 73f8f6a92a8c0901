import type { Application } from '../application'
import { Button, Node, Skeleton, Sprite, type Touch } from '../engine'
import type { GameRecord } from '../model/protocol'
import { SwitchMusic } from '../ui/lobby_sound'
import { logoOf } from '../ui/resource'
import { GameItem } from './game_item'
import { lamplight, streetAir } from './street_life'

const STRIP = 320
/** From one house to the next. */
const GAP = 426
const FIRST = 640
/** How long the street is, in strips of its pavement. */
const LENGTH = 16
/**
 * Strips from the far to the near: their numbers, and how far they move while the pavement moves by one. Wide screens see
 * beyond both ends: there the outermost strips are mirrored, but for the near ones, whose lamps would stand double.
 */
const LAYERS = [
  { name: 'layer3', first: 3, last: 14, rate: 0.6666, mirrored: true },
  { name: 'layer2', first: 2, last: 15, rate: 0.8333, mirrored: true },
  { name: 'layer1', first: 0, last: LENGTH + 1, rate: 1, mirrored: false },
] as const
/** What is seen before the street moves. The rest is put on when it has come. */
const SEEN_STRIPS = 5
const SEEN_HOUSES = 3

/** Pieces of all layers, from the left to the right: where each lies, counted in strips. */
const STRIPS = LAYERS.flatMap(({ name, first, last, mirrored }, layer) => {
  const strips = Array.from({ length: last - first + 1 }, (_, i) => ({
    layer,
    key: `${name}_${String(first + i).padStart(2, '0')}`,
    at: mirrored ? i : i - 1,
    mirrored: false,
  }))
  const ends = mirrored
    ? [
        { ...strips[0]!, at: -1 },
        { ...strips.at(-1)!, at: strips.length },
      ]
    : []
  return [...strips, ...ends.map((end) => ({ ...end, mirrored: true }))]
}).sort((a, b) => a.at - b.at)
/** Finger movement that is still a tap. */
const TAP = 10
/** Each movement of the finger counts as a step, and its speed is that of the last ones; both in seconds. */
const MOVE = 1 / 60
const LAST = 0.2
/** The street is flung by a finger that moved for a shorter time, in seconds, or faster, in design pixels a second. */
const SHORT = 0.1
const FAST = 3840
/** How much farther than a street that brakes evenly it glides. */
const FAR = 3

const logosOf = (houses: readonly GameRecord[]): string[] => houses.map(({ gameid }) => logoOf(gameid))

/** A street of games. It is dragged and flung; what is farther away moves more slowly. */
export class ThemeLayer extends Node {
  private layers: { node: Node; rate: number }[] = []
  private pavement = new Node()
  private games: GameItem[] = []
  private houses: readonly GameRecord[] = []
  /** So many strips stand. */
  private built = 0
  private offset = 0
  /** The street that is seen, while another may be on its way. */
  private standing = 0
  /** The finger's last movements: where they began, how long they took, and their direction. */
  private readonly finger = { from: 0, time: 0, way: 1 }
  private glide?: { from: number; way: number; time: number; length: number }
  private chapter = 0

  constructor(private readonly app: Application) {
    super()
    this.setSize(1280, 720)
    this.touch = {
      watch: true,
      // Wide screens show more of the street than the frame.
      anywhere: true,
      begin: ({ x }) => {
        this.glide = undefined
        Object.assign(this.finger, { from: x, time: 0 })
      },
      move: (touch) => this.drag(touch),
      end: ({ x }) => this.letGo(x),
    }
  }

  /** The pictures of a street by their keys, all of them or those of its first strips. */
  static keys(chapter: number, strips = Infinity): string[] {
    const seen = STRIPS.filter(({ at }) => at < strips).map(({ key }) => key)
    return ['sky', 'main', 'life', ...new Set(seen)].map((key) => `bg${chapter}_${key}`)
  }

  /** The pictures with which a street can open. */
  static firstKeys(chapter: number): string[] {
    return ThemeLayer.keys(chapter, SEEN_STRIPS)
  }

  /** Shows a street, at the place where the player left it. A closed one gives way to the first that is open. */
  async setChapter(wanted: number): Promise<void> {
    const { app, standing } = this
    const { md_Map, md_Game } = app.model
    const open = md_Map.chapterstate
    const chapter = open[wanted - 1] ? wanted : Math.max(1, open.indexOf(true) + 1)
    const stays = chapter === standing && chapter === this.chapter && this.games.length > 0
    this.go(chapter)
    if (stays) return
    const asked = chapter === wanted ? app.lobbyHouses : undefined
    app.lobbyHouses = undefined
    const [list] = await Promise.all([
      asked ?? app.model.getGameList(chapter),
      app.lobbyArt.load(ThemeLayer.firstKeys(chapter)),
    ])
    // The last wish counts.
    if (this.chapter !== chapter || this.ended) return this.tidy()
    const houses = list ?? md_Game.gamelist.filter(({ chapterid }) => chapterid === chapter)
    if (houses.length || !this.games.length) {
      if (chapter !== standing) this.offset = 0
      const left = this.houses
      this.houses = houses
      await this.stand()
      if (this.standing !== standing) app.lobbyArt.unload(logosOf(left))
    } else {
      // Better the old street than one with another's houses.
      this.go(standing)
      app.dialogs.tell('One moment', 'This street didn’t answer. Please try again.')
    }
    this.tidy()
  }

  /** Lets streets go that were left, or that were wanted for a moment. */
  private tidy(): void {
    const { chapter, standing, app } = this
    app.model.md_Map.chapterstate.forEach((_, i) => {
      if (i + 1 !== chapter && i + 1 !== standing) this.drop(i + 1)
    })
  }

  /** Makes room while a game is played. */
  rest(): void {
    this.clear()
    this.drop(this.standing)
    this.app.lobbyArt.unload(logosOf(this.houses))
  }

  /** Stands again after a game. */
  async comeBack(): Promise<void> {
    if (!this.games.length) await this.stand()
    this.refresh()
  }

  private drop(chapter: number): void {
    this.app.lobbyArt.unload(ThemeLayer.keys(chapter))
  }

  /** Builds the street from its left end, or all of it at once where the player has walked on. */
  private async stand(): Promise<void> {
    const { chapter, houses, app, offset } = this
    const logos = logosOf(houses)
    const all = [...ThemeLayer.keys(chapter), ...logos]
    await app.lobbyArt.load(offset ? all : [...ThemeLayer.firstKeys(chapter), ...logos.slice(0, SEEN_HOUSES)])
    if (this.chapter !== chapter || this.ended) return
    this.standing = chapter
    this.build()
    if (offset) return this.extend(Infinity, houses.length)
    this.extend(SEEN_STRIPS, SEEN_HOUSES)
    const { pavement } = this
    const anvil = app.art.skeleton('lording_Anvil_json')
    const waiting = pavement.add(new Skeleton(anvil), 3).place(SEEN_STRIPS * STRIP - 60, 360)
    waiting.play('animation', { loop: true })
    void app.lobbyArt.load(all).then(() => {
      if (this.pavement !== pavement || this.ended) return
      waiting.remove()
      this.extend(Infinity, houses.length)
    })
  }

  private go(chapter: number): void {
    const { model, platform, engine } = this.app
    this.chapter = chapter
    model.goTo(chapter)
    platform.storage.set('locate_chapterid', String(chapter))
    SwitchMusic(engine.sound, `street${chapter}`)
  }

  private clear(): void {
    this.removeChildren()
    this.layers = []
    this.games = []
    this.built = -1
    this.pavement = new Node()
  }

  /** What stands whatever the length of the street. */
  private build(): void {
    const { app, chapter } = this
    const { lobbyArt: art, model } = app
    this.clear()
    this.add(new Sprite(art.picture(`bg${chapter}_sky`))).place(640, 360)
    for (const { name, rate } of LAYERS) {
      this.layers.push({ node: this.add(new Node()), rate })
      if (name === 'layer2') this.add(streetAir(art, chapter))
    }
    const { pavement } = this
    this.layers.push({ node: this.add(pavement), rate: 1 })
    pavement
      .add(new Sprite(art.picture(`bg${chapter}_main`)))
      .setAnchor(0)
      // Its name stands free of the way back.
      .place(20, 120)
    pavement.add(lamplight(art, (LENGTH + 1) * STRIP))
    const go = (key: string, to: number, x: number) => {
      const look = { normal: art.picture(`lobby_btn_${key}_up`), pressed: art.picture(`lobby_btn_${key}_down`) }
      const button = new Button(look, () => {
        app.click()
        void app.lobby?.setChapter(to)
      })
      pavement.add(button, 2).setAnchor(0).place(x, 188)
    }
    const { chapterstate } = model.md_Map
    if (chapterstate[chapter - 2]) go('back', chapter - 1, 0)
    const end = (LENGTH - 1) * STRIP
    if (chapterstate[chapter]) go('next', chapter + 1, end)
    else if (chapter < chapterstate.length)
      pavement
        .add(new Sprite(art.picture('lobby_btn_comingsoon')), 2)
        .setAnchor(0)
        .place(end, 188)
  }

  /** Puts on strips and houses up to so many. */
  private extend(strips: number, houses: number): void {
    const { app, standing, games, layers, pavement } = this
    for (const { key, layer, at, mirrored } of STRIPS) {
      if (at < this.built || at >= strips) continue
      const strip = layers[layer]!.node.add(new Sprite(app.lobbyArt.picture(`bg${standing}_${key}`)))
      strip.setAnchor(0, 1).place((mirrored ? at + 1 : at) * STRIP, 720)
      if (mirrored) strip.scaleX = -1
    }
    this.built = strips
    for (const record of this.houses.slice(games.length, houses))
      games.push(pavement.add(new GameItem(app, record), 1).place(FIRST + games.length * GAP, 161))
    this.follow()
  }

  /** New record holders, each at their own game's door. */
  refresh(): void {
    for (const game of this.games) {
      const record = this.app.model.md_Game.gamelist.find(({ gameid }) => gameid === game.record.gameid)
      if (record) game.setTopPlayerData(record)
    }
  }

  private drag(touch: Touch): void {
    const { finger } = this
    const { x, dx } = touch
    if (Math.abs(x - touch.startX) >= TAP) touch.claim()
    finger.time += MOVE
    if (finger.time >= LAST) Object.assign(finger, { from: x, time: 0 })
    const way = x < finger.from ? -1 : 1
    if (way !== finger.way) Object.assign(finger, { from: x, time: 0, way })
    const offset = this.offset - dx
    // What would lead beyond an end leads nowhere.
    if (offset >= 0 && offset <= this.reach) this.move(offset)
  }

  private letGo(x: number): void {
    const { from, time } = this.finger
    const way = from - x
    if (!way || !time) return
    const speed = Math.abs(way) / time
    if (time >= SHORT && speed <= FAST) return
    // A slow one would brake before it begins.
    const distance = Math.max(0, speed * time - (FAST * time ** 2) / 2)
    this.glide = { from: this.offset, way: Math.sign(way) * distance * FAR, time: 0, length: speed / FAST }
  }

  override update(dt: number): void {
    const { glide } = this
    if (!glide) return
    glide.time += dt
    const part = Math.min(1, glide.time / glide.length)
    this.move(glide.from + glide.way * (1 - (1 - part) ** 4))
    if (part === 1) this.glide = undefined
  }

  /** How far it can be moved: no screen sees beyond what stands. */
  private get reach(): number {
    const { margin } = this.app.engine
    return this.built === Infinity ? (LENGTH - 4) * STRIP : this.built * STRIP - 1280 - margin.x
  }

  private move(offset: number): void {
    this.offset = Math.max(0, Math.min(this.reach, offset))
    this.follow()
  }

  private follow(): void {
    for (const { node, rate } of this.layers) node.x = -this.offset * rate
  }
}
