import {
  Button,
  delay,
  ease,
  hide,
  Label,
  moveTo,
  Node,
  place,
  Shape,
  Sprite,
  scaleTo,
  sequence,
  show,
} from '../../engine'
import { formatRecord } from '../../lib/lib_func'
import { RemotePicture } from '../../lib/widgets'
import type { BigWin } from '../../model/protocol'
import type { App } from '../app'
import { GameLogo } from '../game_logo'

/** Seconds for which a win is shown, and in which a card comes in from the side. */
const STAY = 3
const SLIDE = 0.5

/** What it uses of the application. */
export type Host = Pick<App, 'art' | 'engine' | 'model'>

type Place = readonly [x: number, y: number, size: number]

/**
 * Tells of the players' big wins, one after the other: one's own over the whole screen, others' at its edge. No place
 * shows it yet; whoever adds it brings the pictures of `toastRes`.
 */
export class Top_3_Layer extends Node {
  private readonly own: Top_3_toSelf
  private readonly others: Top_3_toOthers
  private busy = false

  constructor(private readonly app: Host) {
    super()
    this.others = this.add(new Top_3_toOthers(app))
    this.own = this.add(new Top_3_toSelf(app))
  }

  override update(): void {
    const { app } = this
    if (this.busy) return
    const win = app.model.bigWins.shift()
    if (!win) return
    this.busy = true
    const toast = win.memberid === app.model.md_Profile.profile_info.memberid ? this.own : this.others
    toast.setData(win)
    this.after(toast.open(), () => {
      this.busy = false
    })
  }
}

/** The winner's card: the game, the face, and what was won. */
class Card extends Sprite {
  private readonly logo: GameLogo
  private readonly portrait: RemotePicture
  private readonly amount: Label

  constructor(
    private readonly app: Host,
    private readonly board: 'top3_self' | 'top3_side',
    at: { logo: Place; face: Place; medal: Place; amount: Place },
  ) {
    super(app.art.picture(`${board}_elf`))
    const { art, engine } = app
    const put = <T extends Node>(node: T, [x, y]: Place) => this.add(node).place(x, y)
    this.logo = put(new GameLogo(engine), at.logo)
    this.logo.setScale(at.logo[2])
    const frame = put(new Sprite(art.picture('btn_face')), at.face).setScale(at.face[2])
    const mask = art.picture('portrait_default')
    this.portrait = frame.add(new RemotePicture(engine.pictures, mask, { mask })).place(50, 51)
    this.portrait.setScale(0.95)
    put(new Sprite(art.picture('gp_ranking_3')), at.medal).setScale(at.medal[2])
    const [, , size] = at.amount
    this.amount = put(
      new Label('', { font: 'Titan', size, color: 0xffe36a, outline: size / 8, outlineColor: 0x4a0d00 }),
      at.amount,
    )
  }

  setData({ gameid, type, amount, campid, avatar }: BigWin): void {
    const { app, board } = this
    this.picture = app.art.picture(`${board}_${campid === 1 ? 'orc' : 'elf'}`)
    this.logo.gameid = gameid
    this.portrait.address = avatar
    this.amount.text = formatRecord(amount, type === 0)
  }
}

/** The player's own win, over the whole screen. */
class Top_3_toSelf extends Node {
  private readonly card: Card
  private readonly title: Label

  constructor(app: Host) {
    super()
    this.setSize(1280, 720).visible = false
    this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, 0.8)
    this.card = this.add(
      new Card(app, 'top3_self', {
        logo: [310, 322, 1],
        face: [146, 128, 1.5],
        medal: [206, 84, 1],
        amount: [396, 94, 66],
      }),
    )
    this.card.place(640, 372)
    const style = { font: 'Lilita', size: 58, outline: 7, outlineColor: 0x3a0a52, shadow: true }
    this.title = this.card.add(new Label('', style)).place(396, 176)
    // A touch is enough to go on.
    this.touch = { anywhere: true, end: () => this.close() }
  }

  setData(win: BigWin): void {
    this.card.setData(win)
    this.title.text = win.type === 0 ? 'BIG HIT!' : 'BIG WIN!'
  }

  open(): number {
    this.visible = true
    this.card.setScale(0.3).run(scaleTo(0.35, 1).ease(ease.backOut))
    this.after(STAY, () => this.close())
    return STAY
  }

  private close(): void {
    this.visible = false
  }
}

/** Somebody else's win, which looks in from the edge. */
class Top_3_toOthers extends Card {
  private readonly nick: Label

  constructor(app: Host) {
    super(app, 'top3_side', {
      logo: [84, 191, 0.42],
      face: [84, 122, 0.68],
      medal: [116, 104, 0.5],
      amount: [84, 42, 25],
    })
    this.setAnchor(0)
    this.nick = this.add(new Label('', { font: 'Lilita', size: 20, outline: 2, outlineColor: 0x1b0633 })).place(84, 72)
    // Nobody is told of it.
    const like = { normal: app.art.picture('btn_like_up'), pressed: app.art.picture('btn_like_down') }
    this.add(new Button(like), 1).place(84, 5)
    this.visible = false
  }

  override setData(win: BigWin): void {
    super.setData(win)
    this.nick.text = win.nickname
    this.nick.fit(136)
  }

  open(): number {
    const [out, y] = [-this.width, 210]
    const slide = (x: number) => moveTo(SLIDE, x, y).ease(ease.quadOut)
    this.run(sequence(place(out, y), show(), slide(0), delay(STAY), slide(out), hide()))
    return STAY + 2 * SLIDE
  }
}
