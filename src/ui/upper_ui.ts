/*
 * Builds the layer of buttons and pictures over a game's scene and wires it to the game's
 * controller. The constructor lays out the parts once; after that, `update` keeps the home button
 * and the sound toggle in step with the controller and the engine, while a change of the model
 * refreshes the record cards. The help is made at its first opening and is added to the engine's
 * top node, not to this layer, so the layer removes it itself when it ends. From opening to
 * closing, the help holds the controller.
 */
import type { Application } from '../application'
import { Button, Node, Sprite, Toggle } from '../engine'
import { formatNumber } from '../lib/lib_func'
import { DIGITS } from '../lib/number_cells'
import { Help, NumbersNode } from '../lib/qv_cc_ui'
import { Alternator } from '../lib/widgets'
import type { Game } from '../slotgame/game'
import type { Group } from '../slotgame/states'
import { Banner } from './banner'
import { clanPicture } from './bottom_ui'
import { GameTopPlayer } from './ly_top_3'
import { WebPage } from './web_page'

/** Seconds for which each record holder is shown. */
const CARD = 5

/** Two pages side by side. */
const BOOK = {
  pages: [
    [96, 116],
    [636, 116],
  ],
  next: [1180, 124],
  prev: [100, 124],
  close: [1190, 590],
} as const

/** The controls at the upper left of a game: the way home, sound, help, and today's record holders. */
export class UpperUiLayer extends Node {
  private readonly home: Button
  private readonly sound: Toggle
  private readonly cards: GameTopPlayer[]
  private help?: Help

  constructor(
    private readonly app: Application,
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { engine } = app
    const { width, height } = game.scene
    // The layout is made for 1280 by 720 and shrinks on scenes narrower than about 914: a width of
    // 720 gives 720 / 1280 * 1.4 = 0.7875. The place below then puts the layer's upper edge at the
    // scene's height.
    const scale = Math.min(1, (width / 1280) * 1.4)
    this.setSize(1280, 720)
      .setScale(scale)
      .place(0, height - 720 * scale)
    const picture = (key: string) => clanPicture(app, key)
    this.add(new Sprite(picture('gp_flag_*')))
      .setAnchor(0)
      .place(7, 430)
    this.home = this.add(new Button({ normal: picture('gp_btn_home_*_up') }, () => this.goHome()), 1).place(46, 672)
    const volume = {
      on: { normal: picture('gp_btn_volume_*_on') },
      off: { normal: picture('gp_btn_volume_*_off') },
    }
    this.sound = this.add(new Toggle(volume, !engine.sound.muted, (on) => app.setSound(on, false)), 1).place(46, 606)
    const help = { normal: picture('gp_btn_help_*_up'), pressed: picture('gp_btn_help_*_down') }
    this.add(new Button(help, () => this.openHelp()), 1).place(46, 548).name = 'help'
    this.home.name = 'home'
    this.cards = [new GameTopPlayer(app, 'topwin'), new GameTopPlayer(app, 'topmultiplier')]
    const faces = this.cards.map((card) => {
      const node = new Node()
      node.add(card)
      return { node, seconds: CARD }
    })
    this.add(new Alternator(faces, 0.5), 1).place(216, 668)
    const banner = new Banner(app, () => game.controller.group === group)
    this.add(banner, 1).place(1090, 696).setScale(0.66)
  }

  override onEnter(): void {
    this.showHolders()
    const { changed } = this.app.model
    const follow = () => this.showHolders()
    changed.add(follow)
    // `delete` needs the same function object that `add` got, or the listener would stay after the
    // layer has left.
    this.onExit = () => changed.delete(follow)
  }

  private showHolders(): void {
    // A game that isn't in the list leaves the cards as they are.
    const record = this.app.model.md_Game.gamelist.find(({ gameid }) => gameid === this.game.def.id)
    if (record) for (const card of this.cards) card.setData(record)
  }

  override update(): void {
    // Free spins are played to their end; home is open again after them.
    const away = this.game.controller.group === 'free'
    if (this.home.enabled === away) this.home.enabled = !away
    // The toggle follows the engine, whatever changed the sound.
    const { muted } = this.app.engine.sound
    if (this.sound.on === muted) this.sound.on = !muted
  }

  goHome(): void {
    // The button is disabled during free spins, but this method is public and can be called
    // without it.
    if (this.game.controller.group === 'free') return
    this.app.click(false)
    void this.app.visits.goHome()
  }

  openHelp(): void {
    const { game, app } = this
    const { controller, def, res } = game
    if (this.group !== 'base' || controller.autoplay.running || controller.held) return
    // In any state but IDLE the press goes to the controller instead, and no help opens.
    if (controller.state !== 'IDLE') return controller.touchOther()
    app.click()
    // Pictures and pay labels are built once; later openings reuse them with the bet of that
    // moment.
    this.help ??= this.makeHelp(def, res)
    this.help.open(game.bets.cents)
    // Paired with `letGo` in `onClose`: while the controller is held, `openHelp` returns early.
    controller.hold('help')
  }

  private makeHelp({ help }: Game['def'], res: Game['res']): Help {
    const { app, game } = this
    const look = (name: string) => ({
      normal: res.picture(`ui_help_${name}_up_png`),
      pressed: res.picture(`ui_help_${name}_down_png`),
    })
    const made = new Help({
      pages: help.pages.map((key) => res.picture(key)),
      layout: BOOK,
      background: res.picture('ui_info_bg_png'),
      next: look('next'),
      prev: look('prev'),
      close: look('return'),
      click: () => app.click(),
    })
    const font = { picture: res.picture('help_number_png'), width: 7, height: 24, cells: DIGITS }
    help.pages.forEach((_, i) => {
      const pays = help.pays.filter((pay) => pay.page === i)
      if (!pays.length) return
      const entries = pays.map(({ pay, at }) => ({ pay, font, x: at[0], y: at[1] }))
      made.addPaylabelNode(new NumbersNode(help.referenceBet, entries, formatNumber), i)
    })
    made.onClose = () => game.controller.letGo('help')
    made.onRecord = () => void app.engine.top.add(new WebPage(app, app.visits.history), 450)
    this.app.engine.top.add(made, 400)
    return made
  }

  override onEnd(): void {
    this.help?.remove()
  }
}
