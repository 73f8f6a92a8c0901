import { type Bundle, ClipNode, Label, NO_PICTURE, Node, Sprite, type TextStyle } from '../../engine'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import type { LuckySymbol } from '../../model/protocol'
import { Ctrlor_Reel, type ReelOwner } from '../../slotgame/reels/ctrlor_reel'
import { COLUMNS, PASSES, REEL_CONFIG, REEL_PHYSIC, SYMBOL_INFO } from './variable'

const { REEL_COL, REEL_ROW, REEL_SYMBOL_W, REEL_SYMBOL_H, REEL_GAP_X, REEL_GAP_Y, REEL_LEFT_TOP_X, REEL_LEFT_TOP_Y } =
  REEL_CONFIG
const PITCH = REEL_SYMBOL_H + REEL_GAP_Y
/** The window shows the middle row and parts of its neighbours. */
const WINDOW = { x: 196, y: 183, width: 888, height: 340 }
/** No step moves a reel further than this many milliseconds do. */
const LONGEST = 50

const WORD: TextStyle = { font: 'Lilita', size: 21, color: 0xffe9a0, outline: 3, outlineColor: 0x24043a }

/** A symbol with a number and a word on it. */
class ReelSymbolExtend extends Node {
  private readonly face: Sprite
  private readonly number: NumberLabel
  private readonly word: Label

  constructor(
    private readonly res: Bundle,
    private readonly column: (typeof COLUMNS)[number],
  ) {
    super()
    const { font, cell } = column
    this.face = this.add(new Sprite(NO_PICTURE))
    const letters = { picture: res.picture(font), width: cell[0], height: cell[1], cells: PANEL_DIGITS }
    this.number = this.add(new NumberLabel(letters, ''))
    this.word = this.add(new Label('', WORD)).place(0, -55)
  }

  show({ sym, pay }: LuckySymbol): void {
    this.face.picture = this.res.picture(SYMBOL_INFO[sym] ?? SYMBOL_INFO[0])
    this.number.text = this.column.write(pay)
    this.number.fit(REEL_SYMBOL_W - 40)
    this.word.text = this.column.word(pay)
  }
}

/** What the page is told of its reels. */
export interface LuckyReelsOwner {
  onLand(reel: number): void
  onAllStop(): void
}

/** The machine's reels: three that stop one after the other, each with an offer in its middle. */
export class LuckyReels extends ClipNode implements ReelOwner {
  private readonly reels: Ctrlor_Reel[] = []
  private readonly cells: ReelSymbolExtend[][]
  private stops: readonly number[]

  constructor(
    res: Bundle,
    private readonly strips: readonly (readonly LuckySymbol[])[],
    stops: readonly number[],
    private readonly owner: LuckyReelsOwner,
  ) {
    super(WINDOW.width, WINDOW.height)
    this.place(WINDOW.x, WINDOW.y)
    this.stops = stops
    this.cells = COLUMNS.map((column) =>
      // One more above and below the rows, for what comes in and goes out.
      Array.from({ length: REEL_ROW + 2 }, () => this.add(new ReelSymbolExtend(res, column))),
    )
    for (let i = 0; i < REEL_COL; i++) {
      const reel = new Ctrlor_Reel(i, REEL_ROW, PITCH, REEL_PHYSIC, this)
      this.reels.push(reel)
      reel.setStrip([...(strips[i] ?? []).keys()], stops[i] ?? 0)
      this.draw(reel)
    }
  }

  /** Runs until each reel has its stop in the middle. */
  spin(stops: readonly number[]): void {
    this.stops = stops
    for (const reel of this.reels) reel.spin()
    this.stop(0)
  }

  override update(dt: number): void {
    for (const reel of this.reels) {
      if (reel.resting) continue
      reel.step(Math.min(dt * 1000, LONGEST))
      this.draw(reel)
    }
  }

  onSymbols(reel: number, symbols: readonly number[]): void {
    for (const [row, at] of symbols.entries()) {
      const symbol = this.strips[reel]?.[at]
      if (symbol) this.cells[reel]![row]!.show(symbol)
    }
  }

  onLastSymbol(reel: number): void {
    this.stop(reel + 1)
  }

  onLand(reel: number): void {
    this.owner.onLand(reel)
  }

  onRest(): void {
    if (this.reels.every(({ resting }) => resting)) this.owner.onAllStop()
  }

  private stop(reel: number): void {
    this.reels[reel]?.stopAt(this.stops[reel] ?? 0, false, PASSES)
  }

  private draw({ index, offset }: Ctrlor_Reel): void {
    const x = REEL_LEFT_TOP_X + index * (REEL_SYMBOL_W + REEL_GAP_X) - WINDOW.x
    const top = REEL_LEFT_TOP_Y + PITCH - offset - WINDOW.y
    for (const [row, cell] of this.cells[index]!.entries()) cell.place(x, top - row * PITCH)
  }
}
