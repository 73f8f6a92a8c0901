import { fadeTo, Label, NO_PICTURE, Node, Particles, ProgressBar, Shape, Skeleton, Sprite } from '../../engine'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { NumberLabel, RemotePicture } from '../../lib/widgets'
import type { App } from '../app'
import { legalNotice } from '../legal_notice'
import { NIGHT } from '../resource'

/** Seconds from one dot behind the word to the next. */
const DOT = 0.3
/** Percent up to which the bar fills while nothing has come. */
const HALF = 50

/** Covers the way into a game: the street by night, the bar that fills as the game comes, and how far it is. */
export class SlotLoadingLayer extends Node {
  private readonly street: RemotePicture
  private readonly sign: Skeleton
  /** The bar with all that is written around it. */
  private readonly way: Node
  private readonly bar: ProgressBar
  private readonly percent: NumberLabel
  private readonly notice: Label
  private wanted = 0
  private shown = 0

  constructor(private readonly app: App) {
    super()
    const { art, engine } = app
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = () => true
    this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x0d0418)
    this.street = this.add(new RemotePicture(engine.pictures, NO_PICTURE, this)).place(640, 360)
    this.street.address = NIGHT
    const lights = this.street.add(new Skeleton(art.skeleton('an_01_login_bg_json')), 1).place(640, 360)
    this.street.add(new Particles(art.particles('particle_texture_p2_plist')), 1).place(640, 0)
    this.sign = this.add(new Skeleton(art.skeleton('an_01_login_sign_json'))).place(640, 470)
    for (const one of [lights, this.sign]) one.play('loop', { loop: true })

    this.way = this.add(new Node()).place(640, 137)
    this.way.add(new Sprite(art.picture('login_loadingbar')))
    this.bar = this.way.add(new ProgressBar(art.picture('login_loadingbar_100')))
    const font = { picture: art.picture('login_num_loading'), width: 8, height: 33, cells: PANEL_DIGITS }
    this.percent = this.way.add(new NumberLabel(font, 0, (part) => `${part}%`), 1)
    this.percent.setScale(1.3)
    const word = this.way.add(new Label('LOADING...', { font: 'Lilita', size: 24 }))
    // Its dots come and go behind it.
    word.setAnchor(0, 0.5).place(-word.width / 2, -43)
    let dots = 0
    this.every(DOT, () => {
      word.text = `LOADING${'.'.repeat(dots++ % 4)}`
    })
    this.notice = this.add(legalNotice())
    this.notice.place(640, 22)
    this.opacity = 0
    this.run(fadeTo(0.12, 255))
  }

  override onEnter(): void {
    this.app.engine.sound.stopMusic()
  }

  /** How much of the game has come. */
  set part(part: number) {
    this.wanted = Math.max(this.wanted, part)
  }

  /** Fills an upright screen, on which everything is drawn smaller. */
  stand(): void {
    this.street.setScale(3.2)
    this.sign.place(640, 560).setScale(1.9)
    this.way.place(640, 60).setScale(1.6)
    this.notice.place(640, -740).setScale(1.6)
  }

  override update(): void {
    this.show(Math.min(this.shown + 1, HALF + this.wanted * (100 - HALF)))
  }

  private show(percent: number): void {
    this.shown = percent
    this.bar.part = percent / 100
    this.percent.number = Math.floor(percent)
  }

  /** Makes room for what is behind. */
  finish(): void {
    this.touch = this.onKey = undefined
    this.part = 1
    this.show(100)
    this.run(fadeTo(0.2, 0))
    this.after(0.2, () => this.remove())
  }
}
