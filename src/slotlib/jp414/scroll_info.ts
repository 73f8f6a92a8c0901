import { Node, Sprite } from '../../engine'
import { formatNumberandUnit } from '../../lib/lib_func'
import { PRIZE_DIGITS, SHARED_CELLS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import type { Game } from '../../slotgame/game'
import { PRIZE_TIMES } from '../../slotgame/math/game_rules'
import { PRIZE_IDS, type PrizeId } from './resource'

type Places = Readonly<Record<PrizeId, readonly [x: number, y: number, anchor?: readonly [x: number, y: number]]>>

/** The room for an amount on its plate. */
const WIDEST = 108

/** What each prize pays for the bet that is chosen. */
export class PrizeNumbers extends Node {
  private readonly numbers: readonly (readonly [id: PrizeId, label: NumberLabel])[]

  constructor(
    private readonly game: Game,
    places: Places,
  ) {
    super()
    const font = { picture: game.res.picture('meter_number_png'), ...SHARED_CELLS.prizes, cells: PRIZE_DIGITS }
    this.numbers = PRIZE_IDS.map((id) => {
      const [x, y, anchor = [0.5, 0.5]] = places[id]
      const label = new NumberLabel(font, 0, (value) => formatNumberandUnit(value))
      return [
        id,
        this.add(label)
          .setAnchor(...anchor)
          .place(x, y),
      ]
    })
  }

  /** Amounts follow the bet. */
  refresh(): void {
    for (const [id, label] of this.numbers) {
      label.number = this.game.bets.cents * PRIZE_TIMES[id]!
      label.fit(WIDEST)
    }
  }
}

/** The prizes beside the reels, from the largest down. */
export class ScrollInfo extends Node {
  private readonly numbers: PrizeNumbers

  constructor(game: Game) {
    super()
    this.add(new Sprite(game.res.picture('meter_png'))).setAnchor(0)
    this.numbers = this.add(new PrizeNumbers(game, { 4: [110, 176], 3: [110, 126], 2: [110, 76], 1: [110, 26] }))
    this.add(new Sprite(game.res.picture('metar_up_png')))
      .setAnchor(0)
      .place(0, -10)
  }

  refresh(): void {
    this.numbers.refresh()
  }
}
