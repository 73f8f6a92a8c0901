import type { Application } from '../application'
import {
  Button,
  bezierTo,
  delay,
  ease,
  forever,
  Label,
  Node,
  remove,
  Sprite,
  scaleTo,
  sequence,
  type TextStyle,
} from '../engine'
import type { Countdown } from '../lib/widgets'
import type { DataModel } from '../lobby/datamodel'
import { PAGE_ID, type PageId } from '../lobby/g_variable'
import type { Orientation } from '../slotgame/definition'
import { clock } from './digits'

type Place = readonly [x: number, y: number, scale?: number]

interface PanelButton {
  page: PageId
  picture: string
  /** Written below it, but in a lying game there is no room for words. */
  word?: string
  /** Where it stands, if it does: on the street, and in games. */
  street?: Place
  landscape?: Place
  portrait?: Place
  dot?: keyof DataModel['mdMsg_RedDot']
  countdown?: (model: DataModel) => Countdown
  /** What the page is told. */
  custom?: (app: Application) => object
}

const TOP_Win = 1

/** The buttons of lobby and games that open a page. Each appears with its page. */
const BUTTONS: readonly PanelButton[] = [
  {
    page: PAGE_ID.SHOP,
    picture: 'btn_buy',
    street: [348, 36, 1],
    landscape: [1208, 638, 0.94],
    portrait: [624, 1232, 1.26],
  },
  {
    page: PAGE_ID.LUCK_BUY,
    picture: 'btn_lucky',
    word: 'LUCKY BUY',
    street: [460, 62],
    landscape: [1232, 562, 0.82],
    portrait: [70, 222, 0.98],
    countdown: (model) => model.md_LuckyBuy.countdown,
  },
  {
    page: PAGE_ID.PIGGY_BANK,
    picture: 'btn_piggy',
    word: 'PIGGY',
    street: [544, 62],
    landscape: [1232, 481, 0.82],
    portrait: [180, 222, 0.98],
    dot: 'piggyIsnew',
  },
  {
    page: PAGE_ID.DAILY_QUESTS,
    picture: 'btn_quest',
    word: 'QUESTS',
    street: [628, 62],
    landscape: [1232, 400, 0.82],
    portrait: [540, 222, 0.98],
    dot: 'questIsnew',
  },
  { page: PAGE_ID.WORLD_MAP, picture: 'btn_map', word: 'MAP', street: [838, 62] },
  { page: PAGE_ID.DAILY_LOGIN_EVENT, picture: 'btn_login', word: 'DAILY', street: [922, 62] },
  { page: PAGE_ID.INBOX, picture: 'btn_inbox', word: 'INBOX', street: [1006, 62], dot: 'inboxIsnew' },
  { page: PAGE_ID.SETTINGS, picture: 'btn_settings', word: 'SETTINGS', street: [1090, 62] },
  { page: PAGE_ID.LEADER_BOARDS, picture: 'btn_leaderboards', word: 'CLAN LADDER', street: [1204, 80, 0.94] },
  {
    page: PAGE_ID.GAME_BOARD,
    picture: 'btn_ranking',
    word: 'RECORDS',
    landscape: [46, 486, 0.6],
    portrait: [650, 222, 0.98],
    custom: (app) => ({ gameid: app.visits.game?.def.id, top_type: TOP_Win }),
  },
]

export const WORD: TextStyle = { font: 'Lilita', size: 17, color: 0xfff0c0, outline: 2.5, outlineColor: 0x1c0636 }
export const TIME: TextStyle = { font: 'Titan', size: 16, outline: 3, outlineColor: 0x2a0a52 }

/** A touch asks for a page. */
export function openPage(app: Application, page: PageId, custom: object = {}): void {
  app.click()
  void app.pages.show(page, custom)
}

/** The buttons of one place, on top of its panels. */
export class PanelButtons extends Node {
  private readonly dots: { dot: Sprite; name: keyof DataModel['mdMsg_RedDot'] }[] = []
  private piggy?: { button: Node; scale: number }

  constructor(
    private readonly app: Application,
    place: 'street' | Orientation,
  ) {
    super()
    for (const row of BUTTONS) {
      const at = row[place]
      if (at && app.pages.has(row.page)) this.build(row, at, place !== 'landscape')
    }
    this.update()
  }

  private build(row: PanelButton, [x, y, scale = 0.86]: Place, words: boolean): void {
    const { app } = this
    const { art, model } = app
    const open = () => openPage(app, row.page, row.custom?.(app))
    const button = this.add(new Button({ normal: art.picture(row.picture) }, open)).place(x, y)
    button.setScale(scale)
    const { width, height } = button
    const low = y - (height * scale) / 2
    if (row.word && words)
      this.add(new Label(row.word, { ...WORD, size: 20 * scale }), 1)
        .place(x, low - 9 * scale)
        .fit(width * scale - 4)
    if (row.countdown) this.add(clock(app, row.countdown(model), 20 * scale), 1).place(x, low + 14 * scale)
    if (row.dot) {
      const dot = this.add(new Sprite(art.picture('gp_notice_dot')), 2).place(x + 28, y + 28)
      dot.name = 'dot'
      dot.run(forever(sequence(scaleTo(0.4, 1.15).ease(ease.sineInOut), scaleTo(0.4, 1).ease(ease.sineInOut))))
      this.dots.push({ dot, name: row.dot })
    }
    if (row.page === PAGE_ID.PIGGY_BANK) this.piggy = { button, scale }
  }

  override update(): void {
    for (const { dot, name } of this.dots) {
      const news = this.app.model.mdMsg_RedDot[name]
      if (dot.visible === news) continue
      dot.visible = news
      if (news) dot.resume()
      else dot.pause()
    }
  }

  /** A part of each bet goes into the piggy bank. */
  feedPiggy(): void {
    if (!this.piggy) return
    const { button, scale } = this.piggy
    const { x, y } = button
    const coin = this.add(new Sprite(this.app.art.picture('coin')), 3).place(x - 90, y + 20)
    const over = { x: x - 50, y: y + 90 }
    coin.run(sequence(bezierTo(0.5, over, { x, y: y + 90 }, { x, y: y + 14 }), scaleTo(0.1, 0), remove()))
    button.run(sequence(delay(0.5), scaleTo(0.08, scale * 1.12), scaleTo(0.16, scale)))
  }
}
