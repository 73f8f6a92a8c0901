import type { Application } from '../application'
import { Button, Node, type Picture, Sprite, type Touch } from '../engine'
import type { GameRecord } from '../model/protocol'
import { SwitchMusic } from '../ui/lobby_sound'
import { GameItem } from './game_item'
import { lamplight, streetAir } from './street_life'

const STRIP = 320
/** From one house to the next. */
const GAP = 426
const FIRST = 620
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
const REACH = (LENGTH - 4) * STRIP
/** The part of its speed that a fling keeps each step. */
const GLIDE = 0.955
/** Finger movement that is still a tap. */
const TAP = 10

/** A street of games. It is dragged and flung; what is farther away moves more slowly. */
export class ThemeLayer extends Node {
  private readonly layers: { node: Node; rate: number }[] = []
  private games: GameItem[] = []
  private offset = 0
  /** The street that is seen, while another may be on its way. */
  private standing = 0
  private speed = 0
  private dragging = false
  private held = false
  private chapter = 0

  constructor(private readonly app: Application) {
    super()
    this.setSize(1280, 720)
    this.touch = {
      watch: true,
      begin: () => {
        this.held = true
        this.dragging = false
        this.speed = 0
      },
      move: (touch) => this.drag(touch),
      end: () => this.letGo(),
      cancel: () => this.letGo(),
    }
  }

  /** The pictures that a street needs, by their keys. */
  static keys(chapter: number): string[] {
    const numbers = ({ name, first, last }: (typeof LAYERS)[number]) =>
      Array.from({ length: last - first + 1 }, (_, i) => `bg${chapter}_${name}_${String(first + i).padStart(2, '0')}`)
    return [`bg${chapter}_sky`, `bg${chapter}_main`, `bg${chapter}_life`, ...LAYERS.flatMap(numbers)]
  }

  /** Shows a street, at the place where the player left it. A closed one gives way to the first that is open. */
  async setChapter(wanted: number): Promise<void> {
    const { app } = this
    const { md_Map } = app.model
    const open = md_Map.chapterstate
    const chapter = open[wanted - 1] ? wanted : Math.max(1, open.indexOf(true) + 1)
    this.go(chapter)
    const [list] = await Promise.all([app.model.getGameList(chapter), app.lobbyArt.load(ThemeLayer.keys(chapter))])
    // The last wish counts.
    if (this.chapter !== chapter || this.ended) return
    const houses = list ?? app.model.md_Game.gamelist.filter(({ chapterid }) => chapterid === chapter)
    if (houses.length || !this.games.length) {
      if (chapter !== this.standing) this.offset = 0
      this.standing = chapter
      return this.build(chapter, houses)
    }
    // Better the old street than one with another's houses.
    this.go(this.standing)
    app.dialogs.tell('One moment', 'This street didn’t answer. Please try again.')
  }

  private go(chapter: number): void {
    const { model, platform, engine } = this.app
    this.chapter = chapter
    model.goTo(chapter)
    platform.storage.set('locate_chapterid', String(chapter))
    SwitchMusic(engine.sound, `street${chapter}`)
  }

  private build(chapter: number, list: readonly GameRecord[]): void {
    const { app } = this
    const { lobbyArt: art, model } = app
    const picture = (key: string): Picture => art.picture(`bg${chapter}_${key}`)
    this.removeChildren()
    this.layers.length = 0
    this.add(new Sprite(picture('sky'))).place(640, 360)
    for (const { name, first, last, rate, mirrored } of LAYERS) {
      const node = this.add(new Node())
      const put = (number: number, at: number) =>
        node
          .add(new Sprite(picture(`${name}_${String(number).padStart(2, '0')}`)))
          .setAnchor(0)
          .place(at * STRIP, 0)
      const start = mirrored ? first : 1
      for (let number = first; number <= last; number++) put(number, number - start)
      if (mirrored) {
        put(first, 0).scaleX = -1
        put(last, last - first + 2).scaleX = -1
      }
      this.layers.push({ node, rate })
      if (name === 'layer2') this.add(streetAir(art, chapter))
    }
    const pavement = this.add(new Node())
    this.layers.push({ node: pavement, rate: 1 })
    pavement
      .add(new Sprite(picture('main')))
      .setAnchor(0)
      .place(0, 120)
    pavement.add(lamplight(art, (LENGTH + 1) * STRIP))
    this.games = list.map((record, i) => pavement.add(new GameItem(app, record), 1).place(FIRST + i * GAP, 150))
    const go = (key: string, to: number, x: number) => {
      const look = { normal: art.picture(`lobby_btn_${key}_up`), pressed: art.picture(`lobby_btn_${key}_down`) }
      const button = new Button(look, () => {
        app.click()
        void app.lobby?.setChapter(to)
      })
      pavement.add(button, 2).place(x, 300)
    }
    const { chapterstate } = model.md_Map
    if (chapterstate[chapter - 2]) go('back', chapter - 1, 110)
    const end = LENGTH * STRIP - 110
    if (chapterstate[chapter]) go('next', chapter + 1, end)
    else if (chapter < chapterstate.length)
      pavement.add(new Sprite(art.picture('lobby_btn_comingsoon')), 2).place(end, 300)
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
    if (!this.dragging) {
      if (Math.abs(touch.x - touch.startX) < TAP) return
      this.dragging = true
      touch.claim()
    }
    this.move(touch.dx)
    this.speed = this.speed * 0.3 + touch.dx * 0.7
  }

  private letGo(): void {
    this.held = false
    if (!this.dragging) this.speed = 0
  }

  override update(): void {
    if (this.held || Math.abs(this.speed) < 0.2) return
    this.speed *= GLIDE
    this.move(this.speed)
  }

  private move(way: number): void {
    this.offset = Math.min(REACH, Math.max(0, this.offset - way))
    this.follow()
  }

  private follow(): void {
    for (const { node, rate } of this.layers) node.x = -this.offset * rate
  }
}
