import { ease, fadeAway, fadeTo, scaleTo, sequence } from '../../engine'
import { formatNumberandUnit } from '../../lib/lib_func'
import { ReelSymbol, SlotSprite } from '../../lib/qv_cc_ui'
import { NumberLabel } from '../../lib/widgets'
import type { SymbolInfo } from '../definition'
import type { Game } from '../game'
import type { Group } from '../states'

/** Pictures behind the cells lie below all symbols. */
export const BEHIND = -1
/** The part of a cell that a value may take. */
const WIDEST = 0.9

/** Cents as the symbols of a game show what they are worth. */
export class Amount extends NumberLabel {
  private readonly widest: number

  constructor(private readonly game: Game) {
    const { res, def } = game
    const { font, format = formatNumberandUnit, fit = WIDEST * def.grid.landscape.cell[0] } = def.values!
    const [width, height] = font.cell
    super({ picture: res.picture(font.picture), width, height, cells: font.cells }, 0, format)
    this.setAnchor(0.5)
    this.widest = fit
  }

  /** @param size how large it is where there is room */
  setCents(cents: number, size = this.game.def.values?.size?.(this.game.bets.cents) ?? 1): this {
    this.number = cents
    return this.setScale(Math.min(size, this.widest / this.width))
  }
}

/** A symbol in a cell, with the value on it and the picture behind it. */
export class CellSymbol extends ReelSymbol<SymbolInfo> {
  private back?: SlotSprite
  private number?: Amount
  /** What it is worth in credits, for a bet of one credit. */
  private value = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super(game.res, game.def.symbols, game)
  }

  /** Answers whether the picture is another one than before. */
  show(symbol: number, reel: number, value = 0): boolean {
    const look = this.game.look(symbol, reel, this.group, value)
    const changed = look !== this.id
    if (changed) {
      this.endShine()
      this.setSymbol(look)
    }
    this.value = value
    this.showAmount()
    return changed
  }

  /** Cents on the symbol; 0 without any. */
  get amount(): number {
    return this.number?.visible ? this.number.number : 0
  }

  /** What it is worth for the player's bet. */
  showAmount(): void {
    const { bets, def } = this.game
    const cents = this.info?.value && def.values ? this.value * bets.bet * bets.current.rate : 0
    if (cents > 0) this.number ??= this.add(new Amount(this.game))
    if (!this.number) return
    this.number.visible = cents > 0
    if (!this.number.visible) return
    if (cents !== this.number.number) this.number.setCents(cents)
    this.placeAmount()
  }

  private placeAmount(): void {
    const [x, y] = this.info?.value ?? [0, 0]
    this.number?.place(this.width / 2 + x, this.height / 2 + y)
  }

  /** The frames of an animation may be larger than the still picture. */
  override setSize(width: number, height: number): this {
    super.setSize(width, height)
    this.placeAmount()
    return this
  }

  /** Swells and lights up for a moment, which nothing cuts short while the win is shown. */
  shine(): void {
    if (this.light && !this.light.ended) return
    this.endShine()
    this.light = this.add(new SlotSprite(this.picture, this.game), 1).place(this.width / 2, this.height / 2)
    this.light.glow = true
    this.light.opacity = 0
    this.light.run(sequence(fadeTo(0.15, 190), fadeAway(0.35)))
    this.run(sequence(scaleTo(0.18, 1.1).ease(ease.sineOut), scaleTo(0.32, 1).ease(ease.sineInOut)))
  }
  private light?: SlotSprite

  /** Another symbol may come, or a win that moves: no light stays behind. */
  endShine(): void {
    if (!this.light) return
    this.light.remove()
    this.light = undefined
    this.stopActions()
    this.setScale(1)
  }

  vanish(): void {
    this.visible = false
    if (this.back) this.back.visible = false
  }

  /** Puts a picture behind the cell, unless the symbol has its own. */
  setBack(picture?: string): void {
    const name = this.info?.back ?? picture
    if (name) this.showBack().picture = this.game.res.picture(name)
    else if (this.back) this.back.visible = false
  }

  private showBack(): SlotSprite {
    this.back ??= this.parent!.add(new SlotSprite(undefined, this.game), BEHIND).place(this.x, this.y)
    this.back.visible = true
    return this.back
  }

  /** Up or down its reel, all the time while that turns. */
  moveTo(y: number): void {
    this.y = y
    if (this.back) this.back.y = y
  }

  override remove(): void {
    this.back?.remove()
    super.remove()
  }
}
