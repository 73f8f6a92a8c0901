// No game has this yet: it is seen in `test/preview`, screen "panel".
import { Button, type ButtonLook, Label, Node, type Picture, Sprite } from '../../engine'
import { NumberFormat } from '../../lib/lib_func'
import { AUTOPLAY, labelOf } from '../../slotgame/autoplay'
import type { Receiver } from '../../slotgame/definition'
import type { Game } from '../../slotgame/game'
import type { State } from '../../slotgame/states'

const YELLOW = 0xffeb00
const GREY = 0xb4b4b4
const DARK = 0x646464
/** How high the coin beside a bet is. */
const COIN = 30
/** Places in each menu. */
const SLOTS = 8

/** Hundredths, with one decimal at least. */
export const format_cent = (cents: number): string => NumberFormat(cents / 100, 2).replace(/0$/, '')

/** What the panel is made of; the same button serves everywhere. */
export interface PanelLook {
  button: ButtonLook
  ground: Picture
  /** Beside a bet. */
  currency: Picture
}

interface Slot {
  button: Button
  label: Label
  currency?: Sprite
}

/** A panel with everything a player may want of a game: it can stand in place of the strips above and below. */
export class Bs_Ly_ui extends Node implements Receiver {
  private readonly bet: Label
  private readonly auto: Label
  private readonly demo: Label
  private readonly betMenu: Node
  private readonly autoMenu: Node
  private readonly betSlots: readonly Slot[]
  private readonly rateSlots: readonly Slot[]
  /** Those of a counted autoplay. */
  private spins?: number

  constructor(
    private readonly game: Game,
    private readonly look: PanelLook,
  ) {
    super()
    const { width } = game.scene
    this.add(new Sprite(look.ground))
      .setAnchor(0.5, 0)
      .place(width / 2, 0)
    const menu = (step: number) => {
      const node = this.add(new Node(), 1).place(step, 0)
      node.visible = false
      return node
    }
    const buttons: [text: string, press: () => void][] = [
      ['BET', () => this.click_changebet()],
      ['AUTO', () => this.click_autoplay()],
      ['DEMO', () => this.click_changedemo()],
      ['HELP', () => this.click_help()],
      ['SOUND', () => this.click_volumebtn()],
      ['FULL', () => this.click_fullscreen()],
      ['HOME', () => this.click_home()],
      ['SPIN', () => this.click_spin()],
    ]
    const step = width / buttons.length
    const labels = buttons.map(([text, press], i) => this.slot(this, (i + 0.5) * step, 44, press, text).label)
    const [bet, auto, demo] = labels.map(({ parent }) =>
      parent!.add(new Label('', { size: 20, outline: 2 })).place(parent!.width / 2, parent!.height + 10),
    )
    this.bet = bet!
    this.auto = auto!
    this.demo = demo!

    this.betMenu = menu(0.5 * step)
    this.autoMenu = menu(1.5 * step)
    const rows = Array.from({ length: SLOTS }, (_, i) => i)
    this.betSlots = rows.map((i) => {
      const slot = this.slot(this.betMenu, 0, 130 + i * 62, () => this.click_popbetbtn(i))
      const { button, label } = slot
      slot.currency = button.add(new Sprite(look.currency), 1).place(24, button.height / 2)
      slot.currency.setScale(COIN / look.currency.height)
      label.x += COIN / 2
      return slot
    })
    for (const [i, choice] of AUTOPLAY.entries())
      this.slot(this.autoMenu, 0, 130 + i * 62, () => this.click_popAutobtn(i), labelOf(choice, game.host.language))
    this.rateSlots = rows.map((i) => this.slot(this, width - step / 2, 130 + i * 62, () => this.click_changerate(i)))
    this.handle_changeautoplaymode()
  }

  private slot(parent: Node, x: number, y: number, press: () => void, text = ''): Slot {
    const button = parent.add(new Button(this.look.button, press)).place(x, y)
    const label = button.add(new Label(text, { size: 24, outline: 2 }), 1)
    label.place(button.width / 2, button.height / 2)
    return { button, label }
  }

  onNetReady(): void {
    this.update_rate()
  }
  onNumbers(): void {
    this.update_rate()
    this.handle_changeautoplaymode()
  }
  onState(): void {
    this.handle_changeautoplaymode()
  }
  override update(): void {
    this.demo.text = this.game.panel.demo ?? ''
  }

  // Buttons

  click_spin(): void {
    if (!this.closeMenu()) this.press('Space')
  }

  click_changebet(): void {
    if (!this.closeMenu()) this.openMenu(this.betMenu, ['IDLE'])
  }

  click_autoplay(): void {
    const answers = ['IDLE', 'SHOWJP', 'SHOWWIN', 'WAIT'].includes(this.game.controller.state)
    if (!this.closeMenu() && answers) this.openMenu(this.autoMenu, ['IDLE', 'SHOWJP'])
  }

  click_changerate(index: number): void {
    const { bets, sounds } = this.game
    sounds.play('sound_btnclick')
    bets.choose(bets.betIndex, index)
  }

  click_popbetbtn(index: number): void {
    const { bets, controller } = this.game
    this.closeMenu()
    if (index >= bets.bets.length) return
    if (controller.phase === 'rest') bets.choose(index)
    else controller.touchOther()
  }

  click_popAutobtn(index: number): void {
    this.closeMenu()
    this.game.controller.startAutoplay(AUTOPLAY[index]!)
  }

  /** The help opens between rounds, and takes a win. At other times the touch leads the round on, and isn't heard. */
  click_help(): void {
    const { controller, host } = this.game
    if (['IDLE', 'WAIT'].includes(controller.state)) host.request?.('help')
    else if (!controller.autoplay.running) controller.touchOther()
  }
  click_volumebtn(): void {
    this.game.host.request?.('sound')
  }
  click_changedemo(): void {
    this.press('KeyD')
  }
  click_fullscreen(): void {
    this.press('KeyF')
  }
  click_home(): void {
    this.game.host.request?.('home')
  }

  /** These buttons are keys: what the game's keyboard lacks only clicks. */
  private press(code: string): void {
    this.game.scene.onKey?.(code, true)
  }

  // Menus

  /** Where a menu doesn't open, the touch leads the round on. */
  private openMenu(menu: Node, opensIn: readonly State[]): void {
    const { controller, sounds } = this.game
    if (controller.held) return
    sounds.play('sound_btnclick')
    if (!opensIn.includes(controller.state)) return controller.touchOther()
    menu.visible = true
    controller.hold('menu')
  }

  /** Answers whether one was open. Who closes that of autoplay wants none. */
  private closeMenu(): boolean {
    const { betMenu, autoMenu, game } = this
    const open = [betMenu, autoMenu].find(({ visible }) => visible)
    if (!open) return false
    open.visible = false
    if (open === autoMenu) game.controller.autoplay.stop()
    game.controller.letGo('menu')
    return true
  }

  // What is shown

  update_rate(): void {
    const { bets } = this.game
    const { rates, rateIndex, betIndex, lineIndex } = bets
    if (rates.length > SLOTS) return
    for (const [i, { button, label }] of this.rateSlots.entries()) {
      const rate = rates[i]
      button.visible = rate !== undefined
      if (rate === undefined) continue
      label.text = rates.length === 5 && i === 4 ? 'VIP' : format_cent(rate)
      label.color = i === rateIndex ? YELLOW : GREY
    }
    const line = format_cent((bets.lines[lineIndex] ?? 1) * (rates[rateIndex] ?? 1))
    for (const [i, { button, label, currency }] of this.betSlots.entries()) {
      const bet = bets.bets[i]
      button.visible = bet !== undefined
      if (bet === undefined) continue
      label.text = `${line} X${bet}`
      label.color = i === betIndex ? YELLOW : GREY
      if (currency) currency.color = i === betIndex ? 0xffffff : DARK
      if (i === betIndex) this.bet.text = label.text
    }
  }

  handle_changeautoplaymode(): void {
    const { controller, host } = this.game
    const { autoplay, phase } = controller
    const { choice, played } = autoplay
    if (choice) this.spins = 'spins' in choice ? choice.spins : undefined
    // The last spin has ended autoplay and still is a part of it.
    const isLast = played === this.spins && phase !== 'rest'
    const counted = this.spins && (choice || isLast)
    this.auto.text = counted ? `${Math.max(1, played)}/${this.spins}` : choice ? labelOf(choice, host.language) : '--'
    this.auto.color = choice ? YELLOW : DARK
  }
}
