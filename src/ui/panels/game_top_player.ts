import { Button, Label, Sprite } from '../../engine'
import { formatRecord } from '../../lib/lib_func'
import { RemotePicture } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { GameRecord } from '../../model/protocol'
import type { App } from '../app'
import { writeName } from '../names'

/** The card of a game's record holder: the most coins, or the most times the bet. It opens the holder's profile. */
export class GameTopPlayer extends Button {
  private readonly portrait: RemotePicture
  private readonly flag: Sprite
  private readonly nick: Label
  private readonly amount: Label
  private memberid = ''

  constructor(
    private readonly app: App,
    private readonly kind: 'topwin' | 'topmultiplier',
  ) {
    super(
      { normal: app.art.picture('top_card_red') },
      () => void app.pages.show(PAGE_ID.PROFILE, { memberid: this.memberid }),
    )
    const { art, engine } = app
    const size = { width: 56, height: 56 }
    this.portrait = this.add(new RemotePicture(engine.pictures, art.picture('portrait_default'), size), 1)
    this.portrait.place(36, 42)
    this.flag = this.add(new Sprite(), 2).place(58, 20)
    this.flag.setScale(0.62)
    this.nick = this.add(new Label('', { font: 'Lilita', size: 22 }), 1)
      .setAnchor(0, 0.5)
      .place(78, 57)
    this.add(new Sprite(art.picture('gp_no1')), 2).place(250, 80)
    const word = kind === 'topwin' ? 'TOP WIN' : 'TOP HIT'
    this.add(new Label(word, { font: 'Lilita', size: 20, color: 0xffd9ff }), 1).place(112, 30)
    this.amount = this.add(
      new Label('', { font: 'Titan', size: 22, color: 0xffd34d, outline: 2, outlineColor: 0x4a0d00 }),
      1,
    )
    this.amount.place(210, 30)
    this.visible = false
  }

  /** Without a holder there is no card. */
  setData(record: GameRecord): void {
    const { app, kind } = this
    this.memberid = record[`${kind}memberid`]
    this.visible = Number(this.memberid) > 0
    if (!this.visible) return
    this.setLook({ normal: app.art.picture(record[`${kind}campid`] === 1 ? 'top_card_red' : 'top_card_blue') })
    this.portrait.address = record[`${kind}avatar`]
    const flag = `flag_${record[`${kind}flagcode`]}`
    this.flag.visible = app.art.has(flag)
    if (this.flag.visible) this.flag.picture = app.art.picture(flag)
    writeName(this.nick, record[`${kind}nickname`], 186)
    this.amount.text = formatRecord(record[kind], kind === 'topmultiplier')
    this.amount.fit(112)
  }
}
