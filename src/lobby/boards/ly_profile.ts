import { Button, EditBox, Label, Node, ProgressBar, Sprite, Stretched } from '../../engine'
import { campName, formatBalance, formatNumber, formatRecord, timeFormat } from '../../lib/lib_func'
import { COMMAND, PAGE_ID } from '../../model/g_variable'
import type { Profile } from '../../model/protocol'
import { clanPicture } from '../../ui/clan_picture'
import { timeLeft } from '../../ui/digits'
import { writeName } from '../../ui/names'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TextButton } from '../../ui/text_button'
import { AMOUNT, boardRes, CAPTION, type Colour, flagOf, NAME, portrait, rankText } from './board_parts'

const { bed, bar_blue, bar_red, bar_violet, clan_blue, clan_red } = boardRes
const res = {
  ...{ bed, bar_blue, bar_red, bar_violet, clan_blue, clan_red },
  /** A ring 196 x 196 for a face */
  ring: 'boards/ring.webp',
  pencil_up: 'boards/pencil_up.webp',
  pencil_down: 'boards/pencil_down.webp',
  save_up: 'boards/collect_up.webp',
  save_down: 'boards/collect_down.webp',
  coin: 'slotui/common/token_01.webp',
  purse: 'boards/purse.webp',
  ladder: 'boards/mail_ladder.webp',
  hit: 'boards/mail_hit.webp',
  win: 'boards/mail_win.webp',
  first: 'boards/rank_1.webp',
  eyes: 'boards/eyes.webp',
  bag: 'boards/bag.webp',
}

/** As long as the server takes it. */
const LONGEST = 20
const NICK = { ...NAME, size: 30 }
/** Room for the name. */
const SHORT = 150

/** Who a player is and what the player has done. The own name can be changed here, and so can the clan. */
export class ProfileLayer extends Page<Required<Profile>> {
  private readonly nick: Label
  private readonly edit: Button
  private readonly box: EditBox
  private readonly boxFrame: Node
  /** Says how long experience counts double. */
  private readonly boost = new Node()
  private readonly save: TextButton

  constructor(opening: Opening<Required<Profile>>) {
    super(opening, 'Profile')
    const { panel, app } = this
    const { data, res } = opening
    const colour: Colour = (['blue', 'red'] as const)[data.campid] ?? 'violet'
    const card = panel.add(new Stretched(res.picture(`bar_${colour}`), 24, 310, 444)).place(204, 272)

    card.add(new Sprite(res.picture('ring'))).place(155, 338)
    card.add(portrait(app, data.avatar, 166)).place(155, 339)
    const flag = flagOf(app, data.flagcode)
    if (flag) card.add(flag, 1).place(80, 268)
    if (data.campid >= 0) card.add(new Sprite(res.picture(`clan_${colour}`)), 1).place(234, 272)

    this.nick = card.add(new Label('', NICK)).place(data.isself ? 126 : 155, 206)
    const pencil = { normal: res.picture('pencil_up'), pressed: res.picture('pencil_down') }
    this.edit = card.add(new Button(pencil, () => this.write()), 1).place(268, 206)
    this.boxFrame = card.add(new Stretched(res.picture('bed'), 34, 286, 62)).place(155, 206)
    this.box = this.boxFrame.add(new EditBox(266, 50, { maxLength: LONGEST, size: 26 })).place(143, 31)
    const look = { normal: res.picture('save_up'), pressed: res.picture('save_down') }
    this.save = card.add(new TextButton(look, 'SAVE', () => void this.send()), 1).place(155, 144)
    this.showName(true)

    this.addLevel(card)
    this.addClan(card)
    this.addFacts()
  }

  /** The name and its pencil, or the field to write a new one. */
  private showName(shown: boolean): void {
    const { nick, edit, boxFrame, save } = this
    const { nickname, isself } = this.opening.data
    writeName(nick, nickname, SHORT)
    nick.visible = this.boost.visible = shown
    edit.visible = shown && isself
    boxFrame.visible = save.visible = !shown
  }

  private write(): void {
    this.app.click()
    this.box.text = this.opening.data.nickname
    this.showName(false)
  }

  private async send(): Promise<void> {
    const { app, save, box, opening } = this
    app.click()
    const nickname = box.text.trim()
    if (!nickname) return app.dialogs.tell('Your name', 'Please write at least one letter.')
    save.enabled = false
    const done = await app.model.call(COMMAND.UpdateProfile, { nickname })
    if (done) opening.data.nickname = nickname
    if (this.closed) return
    save.enabled = true
    if (done) this.showName(true)
  }

  private addLevel(card: Node): void {
    const { app, opening } = this
    const { art } = app
    const { level, exppercent, expboostcountdownseconds } = opening.data
    const bar = card.add(new Node()).place(172, 96).setScale(1.25)
    bar.add(new Sprite(clanPicture(app, 'gp_lv_bar_*')))
    bar.add(new ProgressBar(art.picture('lobby_percent_bar'), exppercent / 100))
    bar.add(new Sprite(art.picture('gp_ui_lv'))).place(-78, 0)
    bar
      .add(new Label(level, { font: 'Titan', size: 24, outline: 2, outlineColor: 0x5a2300 }))
      .fit(40)
      .place(-78, 0)
    if (expboostcountdownseconds <= 0) return
    const words = (time: number) => `Double experience ${timeFormat(time)}`
    card
      .add(this.boost)
      .place(155, 152)
      .add(timeLeft(app, expboostcountdownseconds, new Label('', CAPTION), words))
  }

  private addClan(card: Node): void {
    const { app, opening } = this
    const { campid, isself, todaycanchoose } = opening.data
    if (isself && todaycanchoose && !app.visits.game) {
      const look = { normal: app.art.picture('page_btn_up'), pressed: app.art.picture('page_btn_down') }
      const text = campid < 0 ? 'CHOOSE A CLAN' : 'CHANGE CLAN'
      const button = new TextButton(look, text, () => void app.pages.show(PAGE_ID.CAMP))
      card.add(button, 1).setScale(0.8).place(155, 40)
    } else card.add(new Label(campName(campid), { ...NAME, size: 24 })).place(155, 42)
  }

  private addFacts(): void {
    const { res, data } = this.opening
    const { totaltopmultiplier, totaltopwin } = data
    const facts: [icon: string, caption: string, value: string | number][] = [
      ['coin', 'Coins', formatBalance(data.credit)],
      ['purse', 'Among the richest', rankText(data.rank)],
      ['win', 'Biggest win', formatRecord(data.biggestwins, false) || '-'],
      ['hit', 'Best multiplier', formatRecord(data.biggestmultiplier, true) || '-'],
      ['ladder', 'In the clan', rankText(data.higtestsiderank)],
      ['first', 'Records held today', totaltopmultiplier + totaltopwin],
      ['eyes', 'Profile views', formatNumber(data.viewed)],
      ['bag', 'More for purchases', `+${data.buylevelbonus}%`],
    ]
    for (const [i, [icon, caption, value]] of facts.entries()) {
      const plate = this.panel.add(new Stretched(res.picture('bed'), 34, 270, 100))
      plate.place(512 + (i % 2) * 282, 444 - Math.floor(i / 2) * 114.7)
      const picture = plate.add(new Sprite(res.picture(icon))).place(48, 50)
      if (picture.width) picture.setScale(66 / picture.width)
      plate
        .add(new Label(caption, { ...CAPTION, size: 20 }))
        .setAnchor(0, 0.5)
        .place(90, 73)
      plate
        .add(new Label(value, { ...AMOUNT, size: 28 }))
        .fit(170)
        .setAnchor(0, 0.5)
        .place(90, 41)
    }
  }
}

export const page: PageModule = { res, make: (opening) => new ProfileLayer(opening) }
