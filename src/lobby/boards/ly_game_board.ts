import { Button, delay, ease, fadeTo, Label, Node, Sprite, Stretched, scaleTo, sequence } from '../../engine'
import { formatDate, formatRecord } from '../../lib/lib_func'
import { SETTING_TYPE } from '../../model/g_variable'
import type { GameBoard, RankEntry } from '../../model/protocol'
import { timeLeft } from '../../ui/digits'
import { GameLogo } from '../../ui/game_logo'
import { type Opening, Page, type PageModule } from '../../ui/page'
import type { TextButton } from '../../ui/text_button'
import { infoButton } from '../settings/ly_settings_guide'
import {
  AMOUNT,
  boardList,
  boardRes,
  CAPTION,
  type Colour,
  flagOf,
  NAME,
  nameLabel,
  PlayerRow,
  portrait,
  profileButton,
  tabButton,
} from './board_parts'

const { sign: _, ...shared } = boardRes
const res = {
  ...shared,
  rank_1: 'boards/rank_1.webp',
  rank_2: 'boards/rank_2.webp',
  rank_3: 'boards/rank_3.webp',
  /** 964 x 700 with a head of 84 */
  game_sign: 'boards/game_sign.webp',
  /** 158 x 240 */
  standing_blue: 'boards/standing_blue.webp',
  standing_red: 'boards/standing_red.webp',
  small_up: 'boards/small_up.webp',
  small_down: 'boards/small_down.webp',
}

/** What a game's boards rank, as openers number it. */
const HIT = 0
const WIN = 1
type Kind = typeof HIT | typeof WIN
const NAMES = ['topmultipilier', 'topwin'] as const
const TITLES = ['Top multiplier', 'Top win'] as const
const PERIODS = ['Today', 'This month', 'History'] as const
const HISTORY = 2

const LIST = [434, 444] as const
const ROW = 64
/** The first three have cards of their own. */
const FIRST = 3

const text = (kind: Kind, amount: number): string => formatRecord(amount, kind === HIT)

export interface BoardOpener {
  gameid: string
  top_type: Kind
}

/** Who won most in a game, and who the most times the bet: today, this month and before. */
export class GameBoardLayer extends Page<GameBoard, BoardOpener> {
  private readonly board: Node
  private readonly kinds: TextButton[]
  private readonly periods: TextButton[]
  private readonly own: Button[]
  private readonly today: Node
  private content?: Node
  private kind: Kind
  /** Each ranking remembers what was looked at last. */
  private readonly period = [0, 0]
  private readonly month: [number?, number?] = []

  constructor(opening: Opening<GameBoard, BoardOpener>) {
    super(opening)
    const { app, panel } = this
    const { res, data, custom } = opening
    this.kind = custom.top_type === HIT ? HIT : WIN
    this.own = [HIT, WIN].map((kind) => panel.add(this.standing(kind as Kind)).place(kind ? 1186 : 94, 350))
    this.board = panel.add(new Sprite(res.picture('game_sign'))).place(640, 360)
    this.board.add(new GameLogo(app.engine, custom.gameid), 2).setScale(0.62).place(482, 644)
    this.board.add(infoButton(app, SETTING_TYPE.GUIDE_LEADERBOAARDS, this), 1).place(34, 662)
    this.addClose(1094, 676)

    this.kinds = TITLES.map((title, kind) => {
      const button = tabButton(app, res, title, () => this.show(kind as Kind))
      return this.board.add(button, 1).place(kind ? 738 : 226, 652)
    })
    this.periods = PERIODS.map((title, period) => {
      const button = tabButton(app, res, title, () => {
        this.period[this.kind] = period
        this.show()
      })
      return this.board
        .add(button)
        .setScale(0.86)
        .place(256 + period * 226, 562)
    })

    this.today = this.board.add(new Node()).place(690, 60)
    this.today.add(new Label('New boards in', { ...CAPTION, size: 20 })).place(-30, 0)
    // Without a countdown the time stands at its end.
    const left = timeLeft(app, Math.max(0, data.resetcountdown), new Label('', { ...AMOUNT, size: 26 }))
    this.today.add(left).place(116, 0)
    this.show()
  }

  /** The player's own place today. A press shows that ranking. */
  private standing(kind: Kind): Button {
    const { app, opening } = this
    const { res, data } = opening
    const { campid } = app.model.md_Profile.profile_info
    const { rank, amount } = data[`selftoday${NAMES[kind]}rankinfo`]
    const card = new Button({ normal: res.picture(campid === 0 ? 'standing_blue' : 'standing_red') }, () => {
      app.click()
      this.show(kind)
    })
    card
      .add(new Label(TITLES[kind], { ...NAME, size: 20 }), 1)
      .fit(122)
      .place(79, 206)
    card.add(portrait(app, data.selfavatar, 78), 1).place(79, 144)
    card.add(new Label(rank > 0 ? `#${rank}` : '#-', { ...NAME, size: 25 }), 1).place(79, rank > 0 ? 72 : 59)
    if (rank > 0)
      card
        .add(new Label(text(kind, amount), AMOUNT), 1)
        .fit(110)
        .place(79, 43)
    return card
  }

  private show(kind = this.kind): void {
    this.kind = kind
    const period = this.period[kind]!
    for (const [i, button] of this.kinds.entries()) button.enabled = i !== kind
    for (const [i, button] of this.periods.entries()) button.enabled = i !== period
    // The own places are those of today.
    this.today.visible = period === 0
    for (const [i, card] of this.own.entries()) {
      card.visible = period === 0
      card.color = i === kind ? 0xffffff : 0x77708b
    }
    this.content?.remove()
    this.content = this.board.add(new Node())
    if (period === HISTORY) this.addMonths(this.content, kind)
    else {
      const { data } = this.opening
      const name = NAMES[kind]
      this.addEntries(
        this.content,
        kind,
        period ? data[`gamethismonth${name}rankinfo`] : data[`gametoday${name}rankinfo`],
      )
      const tip = period ? 'The best of each player since the month began' : 'The best of each player since midnight'
      this.content
        .add(new Label(tip, { ...CAPTION, size: 20 }))
        .setAnchor(0, 0.5)
        .place(52, 60)
    }
  }

  private addMonths(content: Node, kind: Kind): void {
    const { opening, app } = this
    const { res, data } = opening
    const months = data[`gamehistory${NAMES[kind]}rankinfo`]
    const at = this.month[kind] ?? 0
    const month = months[at]
    this.addEntries(content, kind, month?.data ?? [])
    if (!month) return
    // Only the date with which a board opens ends in a full stop.
    const date = formatDate(1, month.month) + (this.month[kind] === undefined ? '.' : '')
    content.add(new Label(date, { ...NAME, size: 26 })).place(482, 60)
    const look = { normal: res.picture('small_up'), pressed: res.picture('small_down') }
    for (const way of [-1, 1]) {
      const button = new Button(look, () => {
        if (!months[at + way]) return
        app.click()
        this.month[kind] = at + way
        this.show()
      })
      button.add(new Label(way < 0 ? 'Later' : 'Earlier', { ...NAME, size: 24 }), 1).place(79, 32)
      content
        .add(button)
        .setScale(0.76)
        .place(482 + way * 150, 60)
    }
  }

  private addEntries(content: Node, kind: Kind, entries: readonly RankEntry[]): void {
    const { app, opening } = this
    const { res } = opening
    const { memberid } = app.model.md_Profile.profile_info
    for (const [i, entry] of entries.slice(0, FIRST).entries())
      content.add(new Winner(this.opening, entry, text(kind, entry.amount), i)).place(258, 457 - i * 149)
    content.add(new Stretched(res.picture('bed'), 34, 450, 452)).place(700, 307)
    const others = entries.slice(FIRST)
    const list = boardList(app, LIST, ROW, others.length, (i) => {
      const entry = others[i]!
      const look = { colour: colourOf(entry), own: entry.memberid === memberid, name: 150 }
      const amount = { at: 360, width: 126, text: text(kind, entry.amount) }
      return new PlayerRow(app, res, entry, { width: LIST[0], height: ROW - 4, ...look }, [amount])
    })
    content.add(list).place(483, 85)
  }
}

const colourOf = ({ campid }: RankEntry): Colour => (['blue', 'red'] as const)[campid] ?? 'violet'

/** The card of one of the first three. They light up one after the other. */
class Winner extends Node {
  private readonly medal: Sprite
  private readonly light: Node

  constructor(
    { app, res }: Opening,
    entry: RankEntry,
    amount: string,
    private readonly turn: number,
  ) {
    super()
    const [width, height] = [418, 144]
    this.setSize(width, height).setAnchor(0.5)
    this.add(new Stretched(res.picture(`bar_${colourOf(entry)}`), 24, width, height)).place(width / 2, height / 2)
    this.light = this.add(new Stretched(res.picture('own'), 30, width + 6, height + 10)).place(
      width / 2,
      height / 2 + 1,
    )
    this.add(portrait(app, entry.avatar, 104)).place(78, 74)
    this.medal = this.add(new Sprite(res.picture(`rank_${entry.rank}`)), 1).place(128, 44)
    const flag = flagOf(app, entry.flagcode)
    if (flag) this.add(flag).setScale(0.84).place(182, 102)
    this.add(nameLabel(entry.nickname, { ...NAME, size: 27 }, flag ? 200 : 240))
      .setAnchor(0, 0.5)
      .place(flag ? 208 : 164, 102)
    this.add(new Label(amount, { ...AMOUNT, size: 40 }))
      .fit(230)
      .setAnchor(0, 0.5)
      .place(168, 52)
    this.add(profileButton(app, entry.memberid), 2)
      .setSize(width, height)
      .place(width / 2, height / 2)
  }

  override onEnter(): void {
    this.light.opacity = 0
    this.light.run(sequence(delay(this.turn), fadeTo(0.15, 255), delay(0.3), fadeTo(0.6, 0)))
    this.medal.setScale(0)
    this.medal.run(scaleTo(0.35, 1).ease(ease.backOut))
  }
}

export const page: PageModule = { res, make: (opening) => new GameBoardLayer(opening) }
