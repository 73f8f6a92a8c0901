import type { Application } from '../application'
import { Label, Node, Sprite } from '../engine'
import { formatNumberandUnit } from '../lib/lib_func'
import { RemotePicture } from '../lib/widgets'
import type { GameRecord } from '../lobby/protocol'

export const CAMPS = ['blue', 'red'] as const
export const campOf = (campid: number): 'blue' | 'red' | 'green' => CAMPS[campid] ?? 'green'

/** The card of a game's record holder: the most coins, or the most times the bet. */
export class GameTopPlayer extends Node {
  private readonly card: Sprite
  private readonly face: RemotePicture
  private readonly nick: Label
  private readonly amount: Label

  constructor(
    private readonly app: Application,
    private readonly kind: 'topwin' | 'topmultiplier',
  ) {
    super()
    const { art, engine } = app
    this.card = this.add(new Sprite(art.picture('top_card_green')))
    this.face = this.add(
      new RemotePicture(engine.pictures, art.picture('portrait_default'), { width: 56, height: 56 }),
      1,
    )
    this.face.place(-82, 0)
    this.nick = this.add(new Label('', { font: 'Lilita', size: 18 }), 1).place(26, 18)
    this.amount = this.add(
      new Label('', { font: 'Titan', size: 23, color: 0xffd34d, outline: 2, outlineColor: 0x4a0d00 }),
      1,
    )
    this.amount.place(26, -12)
  }

  setData(record: GameRecord): void {
    const { kind } = this
    this.card.picture = this.app.art.picture(`top_card_${campOf(record[`${kind}campid`])}`)
    this.face.address = record[`${kind}avatar`]
    this.nick.text = record[`${kind}nickname`]
    this.nick.fit(140)
    this.amount.text = `${formatNumberandUnit(record[kind])}${kind === 'topmultiplier' ? 'x' : ''}`
  }
}
