import { type Button, Label, Node, Sprite, Stretched } from '../../engine'
import { formatNumber, MONTHS } from '../../lib/lib_func'
import { type LazyList, Tabs, textLines } from '../../lib/widgets'
import { COMMAND, LobbyStatus } from '../../model/g_variable'
import type { Mail } from '../../model/protocol'
import type { Opening, PageModule } from '../../ui/page'
import { TextButton } from '../../ui/text_button'
import { AMOUNT, BoardPage, boardList, boardRes, CAPTION, coinBurst, NAME, tabButton } from './board_parts'

const { sign, bed, bar_violet, tab_up, tab_down, tab_on } = boardRes
const res = {
  ...{ sign, bed, bar_violet, tab_up, tab_down, tab_on },
  /** 158 x 58 */
  collect_up: 'boards/collect_up.webp',
  collect_down: 'boards/collect_down.webp',
  coin: 'slotui/common/token_01.webp',
  mailbox: 'boards/mailbox.webp',
  mailbox_empty: 'boards/mailbox_empty.webp',
  /** 96 x 96 */
  mail_win: 'boards/mail_win.webp',
  mail_hit: 'boards/mail_hit.webp',
  mail_ladder: 'boards/mail_ladder.webp',
  mail_quests: 'boards/mail_quests.webp',
  mail_gift: 'boards/mail_gift.webp',
  mail_war: 'boards/mail_war.webp',
  mail_frame: 'boards/mail_frame.webp',
}

/** By `mailtype`; those of a whole month have a wreath around them. */
const ICONS = ['win', 'hit', 'ladder', 'quests', 'win', 'hit', 'gift', 'war']
const MONTHLY = [4, 5]

const COINS = 'sound/sfx/Coin2.mp3'

const LIST = [710, 542] as const
const ROW = 134

const hasCoins = ({ inboxtype }: Mail): boolean => inboxtype === 0 || inboxtype === 3
const waits = ({ receivestate }: Mail): boolean => receivestate === 1

/** Letters of the lobby: those that wait, and those of the past. */
export class InboxLayer extends BoardPage<{ mail_info: Mail[] }> {
  private readonly available: TextButton
  private readonly all: TextButton
  private readonly mailbox: Sprite
  private readonly tabs: Tabs
  private busy = false
  private list?: LazyList
  private none?: Node
  /** The letters that waited when the page opened: each keeps its number. */
  private waiting = this.letters.filter(waits)
  /** Rows of the letters that wait. */
  private readonly rows = new Map<Mail, Node>()

  constructor(opening: Opening<{ mail_info: Mail[] }>) {
    super(opening, 'Inbox')
    const { app, res, panel } = this
    void app.engine.sound.load([COINS])
    this.mailbox = panel.add(new Sprite(res.picture('mailbox'))).place(240, 474)
    this.available = panel.add(tabButton(app, res, '')).place(240, 316)
    const history = panel.add(tabButton(app, res, 'History')).place(240, 242)
    const look = { normal: app.art.picture('page_btn_up'), pressed: app.art.picture('page_btn_down') }
    this.all = panel.add(new TextButton(look, 'COLLECT ALL', () => void this.collect(this.all, -1))).place(240, 110)
    this.bed(440, 40, 770, 574)
    this.tabs = new Tabs([
      { make: () => this.makeList(this.letters.filter(waits)), button: this.available },
      { make: () => this.makeList(this.letters.filter((one) => !waits(one))), button: history },
    ])
    panel.add(this.tabs).place(470, 56)
    this.tabs.onChange = () => this.count()
    this.count()
  }

  private get letters(): Mail[] {
    return this.opening.data.mail_info
  }

  private makeList(letters: Mail[]): Node {
    this.rows.clear()
    this.list = boardList(this.app, LIST, ROW, letters.length, (i) => {
      const row = this.makeRow(letters[i]!, i)
      this.rows.set(letters[i]!, row)
      return row
    })
    this.none = this.list.add(new Label('No letters', { ...NAME, size: 34, color: 0x9f83d6 }), 1)
    this.none.place(LIST[0] / 2, LIST[1] / 2)
    return this.list
  }

  private makeRow(letter: Mail, i: number): Node {
    const { res } = this
    const row = new Node().setSize(LIST[0], ROW)
    row.add(new Stretched(res.picture('bar_violet'), 24, LIST[0], ROW - 6)).place(LIST[0] / 2, ROW / 2)
    row.add(new Label((waits(letter) ? this.waiting.indexOf(letter) : i) + 1, CAPTION)).place(26, 66)
    const icon = ICONS[letter.mailtype]
    if (icon) row.add(new Sprite(res.picture(`mail_${icon}`))).place(88, 68)
    if (MONTHLY.includes(letter.mailtype)) row.add(new Sprite(res.picture('mail_frame'))).place(88, 68)
    row
      .add(new Label(letter.inboxtitle, { ...NAME, size: 26 }))
      .fit(366)
      .setAnchor(0, 0.5)
      .place(148, 104)
    const text = textLines(letter.inboxcontent).join('\n')
    row
      .add(new Label(text, { size: 20, color: 0xf2e8ff, align: 'left', wrap: 374, lineHeight: 24 }))
      .setAnchor(0, 1)
      .place(148, 84)
    if (hasCoins(letter))
      row
        .add(new Label(`+${formatNumber(letter.award)}`, { ...AMOUNT, size: 28 }))
        .fit(180)
        .place(612, 108)
    const month = MONTHS[letter.expiredmonth - 1]?.slice(0, 3)
    const date = `Expires On ${month} ${String(letter.expiredday).padStart(2, '0')}`
    row.add(new Label(date, CAPTION)).place(612, 25)
    if (waits(letter)) {
      const look = { normal: res.picture('collect_up'), pressed: res.picture('collect_down') }
      const button = row
        .add(new TextButton(look, 'COLLECT', () => void this.collect(button, letter.inboxid)))
        .place(612, 67)
    } else {
      row.add(new Label(letter.receivestate < 0 ? 'Expired' : 'Collected', { ...NAME, size: 24 })).place(612, 67)
      row.color = 0x9088a4
    }
    return row
  }

  /** Letters that wait, and whether there are coins to collect at once. */
  private count(): void {
    const waiting = this.letters.filter(waits)
    this.available.text = `Available (${waiting.length})`
    this.all.enabled = this.tabs.index === 0 && waiting.some(hasCoins)
    this.mailbox.picture = this.res.picture(waiting.length ? 'mailbox' : 'mailbox_empty')
    this.none!.visible = this.tabs.index === 0 && !waiting.length
  }

  /** Letters are collected by their id, and all that carry coins by -1. */
  private async collect(button: Button, inboxid: number): Promise<void> {
    if (this.busy) return
    this.busy = true
    button.enabled = false
    const wanted = this.letters.filter((one) => waits(one) && (inboxid < 0 ? hasCoins(one) : one.inboxid === inboxid))
    const { status } = await this.app.model.ask(COMMAND.Mail, { inboxid })
    this.busy = false
    button.enabled = true
    if (status === LobbyStatus.Success) this.collected(wanted)
    else await this.askAgain(status, wanted)
  }

  /** A collection failed, or only its answer was lost: shows what the server has now. */
  private async askAgain(status: number, wanted: Mail[]): Promise<void> {
    const { model } = this.app
    const [{ data }] = await Promise.all([model.ask(COMMAND.GETMail, {}), model.getProfile()])
    if (this.closed) return
    const { mail_info = this.letters } = data
    if (mail_info.some((one) => waits(one) && wanted.some(({ inboxid }) => inboxid === one.inboxid)))
      model.explain(status)
    this.opening.data.mail_info = mail_info
    this.waiting = this.letters.filter(waits)
    this.tabs.show(this.tabs.index)
  }

  private collected(letters: Mail[]): void {
    for (const letter of letters) letter.receivestate = 0
    if (this.closed) return
    if (letters.some(hasCoins)) this.app.engine.sound.effect(COINS)
    for (const letter of letters) {
      const row = this.rows.get(letter)
      if (!row || this.tabs.index !== 0) continue
      if (hasCoins(letter) && row.visible) {
        const { x, y } = this.panel.toLocal(...pointOf(row))
        this.panel.add(coinBurst(this.res), 20).place(x, y)
      }
      this.list?.drop(row)
    }
    this.count()
  }
}

/** Where a row's amount stands on the screen. */
function pointOf(row: Node): [number, number] {
  const { x, y } = row.toScene(612, 70)
  return [x, y]
}

export const page: PageModule = { res, make: (opening) => new InboxLayer(opening) }
