import { fadeTo, NO_PICTURE, Node, ProgressBar, Shape, Sprite } from '../../engine'
import { RemotePicture } from '../../lib/widgets'
import type { App } from '../app'
import { GameLogo } from '../game_logo'
import { NIGHT } from '../resource'

/** Covers the way into a game: its logo, and a bar that fills as the game comes. */
export class SlotLoadingLayer extends Node {
  /** The street by night, from where the player comes. */
  private readonly street: RemotePicture
  private readonly sign: GameLogo
  /** The bar in its groove. */
  private readonly way: Node
  private readonly bar: ProgressBar
  private wanted = 0

  constructor(app: App, gameid: string) {
    super()
    const { art } = app
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = () => true
    this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x0d0418)
    this.street = this.add(new RemotePicture(app.engine.pictures, NO_PICTURE, this)).place(640, 360)
    this.street.address = NIGHT
    this.street.color = 0x54406e
    this.sign = this.add(new GameLogo(app.engine, gameid)).place(640, 420).setScale(1.5)
    this.way = this.add(new Node()).place(640, 200)
    this.way.add(new Sprite(art.picture('login_loadingbar')))
    this.bar = this.way.add(new ProgressBar(art.picture('login_loadingbar_100')))
    this.opacity = 0
    this.run(fadeTo(0.12, 255))
  }

  set part(part: number) {
    this.wanted = Math.max(this.wanted, part)
  }

  /** Fills an upright screen, on which everything is drawn smaller. */
  stand(): void {
    this.street.setScale(3.2)
    this.sign.place(640, 560).setScale(3.2)
    this.way.place(640, 60).setScale(1.6)
  }

  override update(): void {
    this.bar.part += (this.wanted - this.bar.part) * 0.25
  }

  /** Makes room for what is behind. */
  finish(): void {
    this.touch = this.onKey = undefined
    this.bar.part = 1
    this.run(fadeTo(0.2, 0))
    this.after(0.2, () => this.remove())
  }
}
