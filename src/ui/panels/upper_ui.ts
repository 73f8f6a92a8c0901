import { Button, drawing, Edge, Node, Sprite, Toggle } from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { DIGITS, SHARED_CELLS } from '../../lib/number_cells'
import { Help, type HelpLayout, NumbersNode } from '../../lib/qv_cc_ui'
import { Alternator } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { GameDef, Orientation } from '../../slotgame/definition'
import type { Game } from '../../slotgame/game'
import type { HelpTable } from '../../slotgame/help'
import { Aside } from '../../slotgame/stage/aside'
import { helpPictures } from '../../slotui/slot_resource'
import type { App } from '../app'
import { clanPicture } from '../clan_picture'
import { WaitingLayer } from '../ly_waiting'
import { ORDER } from '../order'
import { Banner } from './banner'
import { GameTopPlayer } from './game_top_player'
import { type Place, UPPER } from './places'

/** Seconds for which each record holder is shown. */
const CARD = 5

/** The help shows two pages at a time: side by side, or one above the other. */
const BOOK: Record<Orientation, HelpLayout> = {
  landscape: {
    screen: [1280, 720],
    board: [1190, 620],
    pages: [
      [96, 92],
      [636, 92],
    ],
    next: [1204, 96],
    prev: [76, 96],
    close: [1190, 590],
    notice: 90,
  },
  portrait: {
    screen: [720, 1280],
    board: [708, 1236],
    pages: [
      [63, 664],
      [63, 130],
    ],
    next: [648, 92],
    prev: [72, 92],
    close: [660, 1206],
    notice: 92,
    scale: 1.1,
  },
}

/** The tabs of two books. */
const TABS: Record<Orientation, Record<'bs' | 'fs', Place>> = {
  landscape: { bs: [344, 664], fs: [936, 664] },
  portrait: { bs: [360, 126, 0.78], fs: [360, 74, 0.78] },
}

/** Pictures that are there while the help is open: they take a lot of room. */
export const onlyInHelp = ({ help, freeHelp }: GameDef): string[] => [
  ...helpPictures,
  ...help.pages,
  ...(freeHelp?.pages ?? []),
]

/** The controls at the top of a game: the way home, sound, help, and today's record holders. */
export class UpperUiLayer extends Edge {
  private readonly home: Button
  private readonly sound: Toggle
  private readonly question: Button
  private readonly cards: GameTopPlayer[]
  /** The help pages; those of the free game may be a book of their own. */
  private books: readonly Help[] = []

  constructor(
    private readonly app: App,
    private readonly game: Game,
  ) {
    super(app.engine.margin, 'upper')
    const { engine } = app
    const layout = UPPER[game.orientation]
    const put = <T extends Node>(node: T, [x, y, scale = 1]: Place): T => {
      this.add(node, 1).place(x, y).setScale(scale)
      return node
    }
    const picture = (key: string) => clanPicture(app, key)
    put(new Sprite(picture(layout.ground)), layout.corner).setAnchor(0)
    this.home = put(new Button({ normal: picture('gp_btn_home_*_up') }, () => this.goHome()), layout.home)
    const volume = {
      on: { normal: picture('gp_btn_volume_*_on') },
      off: { normal: picture('gp_btn_volume_*_off') },
    }
    this.sound = put(new Toggle(volume, !engine.sound.muted, (on) => app.setSound(on, false)), layout.sound)
    const help = { normal: picture('gp_btn_help_*_up'), pressed: picture('gp_btn_help_*_down') }
    this.question = put(new Button(help, () => this.openHelp()), layout.help)
    this.question.name = 'help'
    this.home.name = 'home'
    this.cards = [new GameTopPlayer(app, 'topwin'), new GameTopPlayer(app, 'topmultiplier')]
    const faces = this.cards.map((card) => {
      const node = new Node()
      node.add(card)
      return { node, seconds: CARD }
    })
    const beside = this.add(new Aside(game), 1)
    const hang = (parent: Node, node: Node, [x, y, scale = 1]: Place) => parent.add(node, 1).place(x, y).setScale(scale)
    // Upright the cards have a place of their own above the picture.
    hang(game.orientation === 'landscape' ? beside : this, new Alternator(faces, 0.5), layout.cards)
    hang(beside, new Banner(app, layout.letters), layout.banner)
  }

  override onEnter(): void {
    this.showHolders()
    const { changed } = this.app.model
    const follow = () => this.showHolders()
    changed.add(follow)
    this.onExit = () => changed.delete(follow)
  }

  private showHolders(): void {
    const record = this.app.model.md_Game.gamelist.find(({ gameid }) => gameid === this.game.def.id)
    if (record) for (const card of this.cards) card.setData(record)
  }

  override update(): void {
    super.update()
    this.home.enabled = !this.isBusy
    this.question.enabled = this.game.scene.shown === 'base'
    this.sound.on = !this.app.engine.sound.muted
  }

  /** Games that the server has given are played to their end; home is open again as soon as another one may begin. */
  private get isBusy(): boolean {
    const { controller, session } = this.game
    const { left } = session.given
    const isLast = left === 0 && session.config?.isFreeGame === true
    return left > 0 || (isLast && !['WAIT', 'IDLE', 'SPIN'].includes(controller.state))
  }

  goHome(): void {
    if (this.isBusy) return
    this.app.click()
    void this.app.visits.goHome()
  }

  openHelp(): void {
    const { game, app } = this
    const { controller } = game
    const { state } = controller
    if (controller.held && !controller.asks) return
    const isAward = state === 'SHOWJP'
    if (!isAward && (controller.autoplay.running || !['SHOWWIN', 'WAIT', 'IDLE'].includes(state))) return
    // A win is taken with the game's own click.
    if (state === 'WAIT') game.sounds.play('sound_btnclick')
    else if (state !== 'SHOWWIN') app.click()
    if (state !== 'IDLE') return controller.touchOther()
    controller.hold('help')
    void this.showHelp()
  }

  private async showHelp(): Promise<void> {
    const { app, game } = this
    const waiting = app.engine.top.add(new WaitingLayer(app.art), ORDER.waiting)
    this.onEnd = () => waiting.remove()
    const pictures = onlyInHelp(game.def)
    await game.res.load(pictures)
    waiting.remove()
    if (this.ended) return
    if (drawing && !pictures.every((key) => game.res.has(key))) {
      this.closeHelp()
      return app.dialogs.tell('One moment', 'The help didn’t come through. Please try again.')
    }
    this.makeBooks()
    this.books[0]!.open(game.bets.firstCents)
  }

  private closeHelp(): void {
    for (const book of this.books) book.remove()
    this.books = []
    this.game.res.unload(onlyInHelp(this.game.def))
    this.game.controller.letGo('help')
  }

  private makeBooks(): void {
    const { game } = this
    const { help, freeHelp } = game.def
    this.books = (freeHelp ? [help, freeHelp] : [help]).map((table) => this.makeHelp(table))
    if (!freeHelp) return
    for (const book of this.books)
      this.books.forEach((other, i) => {
        const name = i ? 'fs' : 'bs'
        const [x, y, scale = 1] = TABS[game.orientation][name]
        const look = { normal: game.res.picture(`${name}_${other === book ? 'up' : 'down'}_btn`) }
        // Its tabs turn in silence.
        const turn = () => {
          book.visible = false
          other.open(game.bets.firstCents)
        }
        book.add(new Button(look, turn), 1).place(x, y).setScale(scale)
      })
  }

  private makeHelp(help: HelpTable): Help {
    const { app, game } = this
    const { res } = game
    const look = (name: string) => ({
      normal: res.picture(`ui_help_${name}_up_png`),
      pressed: res.picture(`ui_help_${name}_down_png`),
    })
    const made = new Help({
      pages: help.pages.map((key) => res.picture(key)),
      layout: BOOK[game.orientation],
      background: res.picture('ui_info_bg_png'),
      next: look('next'),
      prev: look('prev'),
      close: look('return'),
      notice: res.picture('ui_notice_png'),
      version: `Ger. ${app.slotAssets.get_assetsmanager(game.def.id)?.getVersion() ?? '1.0.0'}`,
    })
    made.name = 'help pages'
    const font = { picture: res.picture('help_number_png'), ...SHARED_CELLS.help, cells: DIGITS }
    help.pages.forEach((_, i) => {
      const pays = help.pays.filter((pay) => pay.page === i)
      if (!pays.length) return
      const entries = pays.map(({ pay, at }) => ({ pay, font, x: at[0], y: at[1] }))
      made.addPaylabelNode(new NumbersNode(help.referenceBet, entries, formatNumber), i)
    })
    made.onPage = () => app.click()
    made.onClose = () => {
      app.click(false)
      this.closeHelp()
    }
    made.onRecord = () => void app.pages.show(PAGE_ID.HISTORY)
    game.scene.add(made, 400)
    return made
  }
}
