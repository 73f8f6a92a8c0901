import { type Bundle, Button, type ClipEntry, fadeTo, Label, Node, Particles, Shape, Sprite, scaleTo } from '../engine'
import { PAGE_ID, type PageId } from '../model/g_variable'
import type { Calls, PurchaseResult } from '../model/protocol'
import type { App } from './app'
import { bought } from './awards'
import type { PanelButton } from './panels/panel_buttons'
import { TITLE } from './style'

/** Seconds in which a page grows and shrinks. */
const ZOOM = 0.3
/** Seconds for another page to come. */
const PATIENCE = 15
/** Stars burst where it was, and then it is gone. */
const BURST = 0.15
const ZOOM_GONE = 0.6

/** How a page comes and goes, and what it needs before. */
export interface PageRow extends PageLook {
  load: () => Promise<{ page: PageModule }>
  /** The call that brings its data, if it needs any. */
  request?: keyof Calls
  /** Also opens over a game. */
  inGame?: boolean
  /** One of those that greet a player before the lobby: when it closes, the next one follows. */
  flow?: boolean
  stopsAutoplay?: boolean
  /** Its button doesn't click, or has clicked before. */
  silent?: boolean
  /** Without it the page stays away. */
  needs?: (app: App) => boolean
  /** A game below goes on by itself, if this says so when the page opens. */
  playsOn?: (app: App) => boolean
  /** Plays while it is open. */
  music?: string
  /** On the panels of the street and of games. */
  button?: PanelButton
}

export interface PageLook {
  /** How dark it gets behind the page, in percent; 'art' covers the whole screen. */
  backdrop: number | 'art'
  /** Grows from the middle, or is simply there; a timeline is the page's own. */
  opening: 'zoom' | 'plain' | 'timeline'
  /** What its contents take of the screen, if that is less than all of it: an upright game shows them larger. */
  width?: number
  /** Too much to be read in the width of an upright phone: there it lies on its side. */
  lies?: boolean
}

/** What a page is made of. It comes as a file of its own when it is first opened. */
export interface PageModule {
  /** Its own pictures and sounds by key. They come before it opens and go with it. */
  res?: Readonly<Record<string, string>>
  clips?: Readonly<Record<string, ClipEntry>>
  // A page knows what its own call answers and what its openers hand over.
  // biome-ignore lint/suspicious/noExplicitAny: see above
  make(opening: Opening<any, any>): Page
}

/** One opening of a page: what its call answered, and what its opener handed over. */
export interface Opening<Data = object, Custom = object> {
  app: App
  /** None where another page has opened it over itself. */
  id?: PageId
  look: PageLook
  res: Bundle
  data: Data
  custom: Custom
}

/** For a page that another one adds over itself, and that goes with it. */
export const inner = (app: App, backdrop = 60): Opening => ({
  app,
  look: { backdrop, opening: 'plain' },
  res: app.art,
  data: {},
  custom: {},
})

/**
 * One opening of a page. It takes every touch and key while it is there, and all that it starts ends with it.
 * What a page shows goes into `panel`.
 */
export abstract class Page<Data = object, Custom = object> extends Node {
  /** Called once the player has turned away: the page is gone, whatever still flies off. */
  onClosed?: () => void
  /** Called when nothing of it is to be seen any more. */
  onGone?: () => void
  protected readonly panel: Node
  protected readonly backdrop: Shape
  private readonly look: PageLook

  protected readonly app: App

  /** @param title writes it on the panel that most pages share; without one the page draws itself */
  constructor(
    protected readonly opening: Opening<Data, Custom>,
    title?: string,
  ) {
    super()
    const { app, look } = opening
    const { art } = app
    this.app = app
    this.look = look
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = (code, down) => {
      if (code === 'Escape' && down) this.close()
      return true
    }
    // Art as large as the frame leaves an upright game in sight around it.
    const dark = look.backdrop === 'art' ? 85 : look.backdrop
    this.backdrop = this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, dark / 100)
    this.panel = this.add(
      title === undefined ? new Node().setSize(1280, 720).setAnchor(0.5) : new Sprite(art.picture('page_bg')),
    )
    this.panel.place(640, 360)
    if (title === undefined) return
    const { width, height } = this.panel
    this.panel
      .add(new Label(title, TITLE), 1)
      .place(width / 2, height - 46)
      .fit(width - 220)
    this.addClose(width - 30, height - 34)
  }

  protected addClose(x: number, y: number): Button {
    const { art } = this.app
    const look = { normal: art.picture('page_close_up'), pressed: art.picture('page_close_down') }
    const button = this.panel.add(new Button(look, () => this.close()), 10).place(x, y)
    button.name = 'close'
    return button
  }

  override onEnter(): void {
    if (this.look.opening !== 'zoom') return
    this.app.engine.sound.effect('sound/sfx/Trans.mp3')
    this.panel.setScale(0).opacity = 0
    this.panel.run(scaleTo(ZOOM, 1))
    this.panel.run(fadeTo(ZOOM, 255))
  }

  /** It is gone for the player: what is still on its way to it comes too late. */
  get closed(): boolean {
    return this.inert || this.ended
  }

  /** Whether the player can turn away now. A page may have something to show before, or wait for an answer. */
  protected get closable(): boolean {
    return true
  }

  /** The player turns away, if that is possible. */
  close(): void {
    if (this.closable && !this.closed) this.turnAway()
  }

  /** How the page goes when the player turns away. */
  protected turnAway(): void {
    this.app.click(false)
    if (this.look.opening !== 'zoom') return this.vanish()
    this.panel.run(fadeTo(ZOOM, 0))
    this.panel.run(scaleTo(ZOOM, 0))
    this.backdrop.run(fadeTo(ZOOM, 0))
    this.after(BURST, () => this.burst())
    this.vanish(ZOOM_GONE)
  }

  /** Stars fly from the middle of the screen. */
  protected burst(): void {
    this.add(new Particles(this.app.art.particles('zoom_out'))).place(640, 360)
  }

  /** Goes without a sound. What flies off is seen for some seconds more, but nothing answers any longer. */
  vanish(seconds = 0): void {
    if (this.closed) return
    this.inert = true
    const go = () => {
      this.remove()
      this.onGone?.()
    }
    if (seconds) this.after(seconds, go)
    else go()
    this.onClosed?.()
  }

  /** Another page has been asked for, which leads on from here. Should it not come, there must be a way out. */
  protected expectPage(id: PageId, wayOut: () => void): void {
    this.after(PATIENCE, () => {
      if (!this.app.pages.get(id)) wayOut()
    })
  }

  /** Lays a page over this one, which takes it along when it goes. There is one at a time. */
  cover(make: () => Page): void {
    if (this.closed || this.upper?.closed === false) return
    this.upper = this.add(make(), 1)
  }
  private upper?: Page

  // Selling

  /** A purchase is under way. */
  protected selling = false

  /**
   * Sells a product for real money. Meanwhile nothing else is on sale here, and after a payment without a result nothing
   * is until the page opens anew.
   */
  protected async buy(shopid: string, price: string): Promise<void> {
    const { app, opening } = this
    const { id } = opening
    if (this.selling || id === undefined) return
    this.selling = true
    this.onSale(false)
    const result = await app.iap.purchase(shopid, id, price)
    this.selling = false
    // Whoever has gone finds the coins in the balance.
    if (this.closed) return
    if (!result) return this.onUnsettled()
    this.onSale(true)
    if (result !== 'unpaid')
      this.handle_purchase_finish(result, () => app.pages.queue(PAGE_ID.COLLECT, bought(id, result)))
  }

  /** Whether something can be bought now. */
  protected onSale(_on: boolean): void {}

  /** Something was paid for without a result: nothing else is sold here. */
  protected onUnsettled(): void {}

  /** A page may have a show of its own before the coins are counted. */
  protected handle_purchase_finish(_result: PurchaseResult, celebrate: () => void): void {
    celebrate()
  }
}
