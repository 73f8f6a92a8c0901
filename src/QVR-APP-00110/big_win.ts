import {
  animate,
  clearAway,
  delay,
  fadeAway,
  fadeTo,
  forever,
  Node,
  Particles,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../engine'
import { CentFormat } from '../lib/lib_func'
import { NumberLabel } from '../lib/widgets'
import type { BigWinShow, Tier } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { files, THROWN } from './resource'

/** Seconds that the whole amount stands there, and that of every other win. */
export const DEF_BIG_WIN_WAIT_TIME = 1.5

/** Things of one kind that fly in all directions: where from, how many a second, and how they grow and fall. */
type Emitter = readonly [
  kind: number,
  y: number,
  speed: number,
  rate: number,
  startSize: number,
  endSize: number,
  gravity: number,
]
const PARTICALS: Record<Tier, readonly Emitter[]> = {
  big: [
    [0, -50, 420, 1.4, 20, 56, -300],
    [1, -50, 420, 1.5, 60, 90, -300],
  ],
  mega: [
    [0, -50, 460, 1.8, 20, 60, -300],
    [1, -50, 460, 2, 70, 110, -300],
    [2, 0, 400, 0.8, 40, 70, -200],
    [3, 50, 400, 0.4, 60, 90, -200],
  ],
  super: [
    [0, -50, 500, 2, 20, 60, -300],
    [1, -50, 500, 3, 80, 120, -300],
    [2, 0, 400, 1, 20, 60, -200],
    [3, 50, 400, 0.5, 70, 100, -200],
    [4, 100, 400, 0.3, 60, 80, -200],
    [5, 150, 400, 1, 70, 120, -200],
    [6, 200, 400, 0.3, 120, 180, -200],
  ],
}
const TEXT: Record<Tier, string> = { big: 'big_win_text_png', mega: 'mega_win_text', super: 'super_win_text' }
/** Where light glitters on the title, in parts of its size. */
const SHINE_ANCHOR = [
  [0.16, 0.72],
  [0.84, 0.3],
] as const
const LIFE = 8
/** Seconds in which goes what is left when the show is over, or pressed away. */
const GOES = 0.25

const bounce = () => sequence(scaleTo(0.3, 1.2), scaleTo(0.1, 0.9), scaleTo(0.1, 1))
/** Until all of it fades. */
const STANDS = DEF_BIG_WIN_WAIT_TIME - 0.5
const fadesAtTheEnd = () => sequence(delay(STANDS), fadeTo(0.5, 0))

/** A cloud of wool bursts, and all that Purl has ever knitted flies out of it while the win is counted. */
export class BigWinAnimation extends Node implements BigWinShow {
  private smoke?: Sprite
  private bomb?: Sprite
  private things?: Node
  private number?: NumberLabel
  private text?: Sprite
  private shines: readonly Sprite[] = []

  constructor(private readonly game: Game) {
    super()
    const { x, y } = game.grid.centre
    this.place(x, y).setScale(game.scale)
  }

  /** It begins with the count and goes on for as long. */
  begin(tier: Tier): number {
    const { res } = this.game
    const clip = (name: string) => animate(res.clip(name).frames, res.clip(name).frameTime)
    this.hide()
    this.smoke = this.add(new Sprite(res.picture('smoke_png'))).setScale(0)
    this.smoke.run(scaleTo(0.3, 4))
    this.bomb = this.add(new Sprite()).setScale(4)
    this.bomb.run(forever(sequence(fadeTo(0, 0), together(fadeTo(0.3, 255), clip('Bomb')))))
    this.things = this.add(new Node())
    for (const emitter of PARTICALS[tier]) this.throwThings(this.things, emitter)
    const { picture, cell, cells } = files.font('win_number_png')
    const font = { picture: res.picture(picture), width: cell[0], height: cell[1], cells }
    this.number = this.add(new NumberLabel(font, 0, CentFormat))
      .setAnchor(0.5)
      .place(0, -81)
    this.number.opacity = 0
    this.number
      .setScale(0)
      .run(sequence(delay(0.1), fadeTo(0, 255), scaleTo(0.4, 1.2), scaleTo(0.1, 0.9), scaleTo(0.1, 1)))
    this.text = this.add(new Sprite(res.picture(TEXT[tier])))
      .place(0, 38)
      .setScale(0)
    this.text.run(bounce())
    const { width, height } = this.text
    this.shines = SHINE_ANCHOR.map(([x, y], i) => {
      const shine = this.text!.add(new Sprite()).place(x * width, y * height)
      shine.opacity = 0
      const plays = together(fadeTo(0.2, 255), clip(i ? 'ShineB' : 'ShineA'))
      shine.run(forever(sequence(fadeTo(0, 0), delay(0.3), plays)))
      return shine
    })
    return 0
  }

  private throwThings(parent: Node, [kind, y, speed, rate, startSize, endSize, gravityY]: Emitter): void {
    for (const picture of THROWN[kind]!)
      parent
        .add(
          new Particles({
            file: {
              picture,
              count: rate * LIFE,
              duration: -1,
              life: [LIFE, 1],
              angle: [90, 180],
              speed: [speed, 50],
              gravityY,
              startSize: [startSize, 0],
              endSize: [endSize, 0],
              startSpin: [0, 360],
              endSpin: [360, 0],
              endColor: [200 / 255, 200 / 255, 200 / 255, 1],
            },
            picture: this.game.res.picture(picture),
          }),
        )
        .place(0, y)
  }

  show(amount: number): void {
    if (this.number) this.number.number = amount
  }

  finish(): number {
    const { smoke, bomb, things, number, text, shines } = this
    if (!smoke || !bomb || !number || !text) return 0
    things?.run(fadeAway(GOES))
    for (const node of [smoke, bomb, number, text]) {
      node.stopActions()
      node.opacity = 255
    }
    smoke.setScale(4).run(fadesAtTheEnd())
    bomb.run(fadeTo(0.5, 0))
    for (const node of [number, text]) {
      node.setScale(1).run(bounce())
      node.run(fadesAtTheEnd())
    }
    // The title blows up once more.
    const flash = this.add(new Sprite(text.picture)).place(0, 38)
    flash.run(together(scaleTo(0.3, 4), fadeAway(0.3)))
    for (const shine of shines) shine.run(fadesAtTheEnd())
    return STANDS
  }

  hide(): void {
    clearAway(this, GOES)
    this.smoke = this.bomb = this.things = this.number = this.text = undefined
    this.shines = []
  }
}
