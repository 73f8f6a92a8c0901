import type { Application } from '../application'
import { Button, fadeTo, Label, Node, Scene, Shape, Sprite, Toggle } from '../engine'
import { timeFormat } from '../lib/lib_func'
import { CountdownLabel, type NumberLabel } from '../lib/widgets'
import { Banner } from '../ui/banner'
import { clanPicture, LevelBar, numberLabel } from '../ui/bottom_ui'
import { SMALL } from '../ui/style'
import { COMMAND, PAGE_ID } from './g_variable'
import { ThemeLayer } from './ly_theme'

/** The lobby: a street of games with its panels. It stays while a game covers it. */
export class LobbyScene extends Scene {
  readonly theme: ThemeLayer
  private readonly panels: Node
  private readonly credit: NumberLabel
  private readonly coins: Button
  private readonly sound: Toggle

  constructor(private readonly app: Application) {
    super()
    const { art, lobbyArt, model, engine } = app
    this.theme = this.add(new ThemeLayer(app))
    this.panels = this.add(new Node(), 100)
    this.panels
      .add(new Sprite(clanPicture(app, 'gp_ui_*')))
      .setAnchor(0.5, 0)
      .place(640, 0)
    this.panels.add(new LevelBar(app), 1).place(10, 84)
    this.panels.add(new Sprite(art.picture('gp_credit')), 1).place(148, 34)
    this.credit = this.panels.add(numberLabel(app, model.wallet.balance), 2).place(148, 34)

    this.coins = this.panels.add(
      new Button({ normal: lobbyArt.picture('lobby_btn_freecoins') }, () => void this.collect()),
      2,
    )
    this.coins.place(640, 62)
    const time = new Label('', { ...SMALL, font: 'Titan', outline: 2 })
    const countdown = new CountdownLabel(model.md_FreeCoin.countdown, time, (left) =>
      left ? timeFormat(left) : 'FREE COINS',
    )
    this.panels.add(countdown, 3).place(640, 16)

    const settings = () => {
      app.click()
      // The form below them needs something to write about.
      if (model.feedbacktype.length) void app.pages.show(PAGE_ID.SETTINGS)
    }
    this.panels.add(new Button({ normal: lobbyArt.picture('lobby_btn_settings') }, settings), 2).place(1210, 56)
    const volume = {
      on: { normal: clanPicture(app, 'gp_btn_volume_*_on') },
      off: { normal: clanPicture(app, 'gp_btn_volume_*_off') },
    }
    this.sound = this.panels.add(new Toggle(volume, !engine.sound.muted, (on) => app.setSound(on)), 2).place(1130, 52)
    this.panels.add(new Banner(app), 2).place(640, 690)
  }

  override onEnter(): void {
    const { app, theme } = this
    const cover = this.add(new Shape(), 150)
    cover.rect(0, 0, 1280, 720, 0x05010c)
    const follow = () => theme.refresh()
    app.model.changed.add(follow)
    this.onExit = () => app.model.changed.delete(follow)
    void theme.setChapter(app.model.md_Map.locate_chapterid).then(() => {
      cover.run(fadeTo(0.3, 0))
      cover.after(0.3, () => cover.remove())
      app.flow.enter()
    })
  }

  override update(): void {
    const { muted } = this.app.engine.sound
    if (this.sound.on === muted) this.sound.on = !muted
    const { balance } = this.app.model.wallet
    // What a page brought is counted when it can be seen.
    if (this.credit.number === balance || this.app.pages.any) return
    const way = balance - this.credit.number
    // Large changes run through quickly.
    this.credit.number = Math.abs(way) < 10 ? balance : this.credit.number + Math.trunc(way * 0.2)
    this.credit.fit(230)
  }

  private async collect(): Promise<void> {
    const { app, coins } = this
    if (app.model.md_FreeCoin.countdown.left > 0) return
    app.click()
    coins.enabled = false
    await app.model.call(COMMAND.GETFreeCoin, {})
    coins.enabled = true
  }
}
