import { ease, Node, scaleTo, sequence } from '../engine'
import type { Glitter, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { Amount, CellSymbol } from '../slotgame/reels/cell_symbol'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { SAFE } from './rules'

/** The picture of a safe that stands open. */
const OPEN = 12
/** Seconds in which a safe leaps up and comes down again, and in which it opens. */
const [UP, DOWN, OPENS] = [1, 0.5, 0.5]

/** What a worth for a bet of one credit pays in a round, in cents. */
const centsOf = ({ math, bets }: Game, { bet }: WinData, worth: number): number =>
  math.cents((worth * bet.total) / (bets.lines[bet.lineIndex] ?? 1))

/** What the rubies that opened the vault are worth together, in cents. */
export function loot(game: Game): number {
  const base = game.math.result('base')
  return base ? centsOf(game, base, base.fields.values?.reduce((sum, value) => sum + value, 0) ?? 0) : 0
}

/** What every safe of a free spin pays, in cents: as much, unless the game server says otherwise. */
function paysEach(game: Game): number {
  const spin = game.math.current
  return spin?.fields.captureAward ? centsOf(game, spin, spin.fields.captureAward) : loot(game)
}

/** The cells with safes in a free spin. */
export const safeCells = ({ module, stages }: WinData): readonly number[] =>
  module === 'BS' ? [] : (stages[0]?.window ?? []).flatMap((symbol, cell) => (symbol === SAFE ? [cell] : []))

const cellsOn = ({ math, grid }: Game, reel: number): readonly number[] =>
  (math.current ? safeCells(math.current) : []).filter((cell) => grid.reelOf(cell) === reel)

/** Seconds for which a reel with safes goes on after its rest. */
export const leapTime = (reel: number, game: Game): number => (cellsOn(game, reel).length ? UP + DOWN : 0)

/** Safes of the free game leap as their reels stop. Then one after the other opens and shows what it pays. */
export class Safes extends Node implements Receiver {
  private readonly safes = new Map<number, { symbol: CellSymbol; amount?: Amount }>()

  constructor(private readonly game: Game) {
    super()
  }

  onReelRest(reel: number): void {
    const { game } = this
    if (game.controller.group !== 'free') return
    const cells = cellsOn(game, reel)
    for (const cell of cells)
      this.put(cell, SAFE).run(sequence(scaleTo(UP, 1.3).ease(ease.elasticOut), scaleTo(DOWN, 1).ease(ease.cubicIn)))
    if (cells.length) game.sounds.play('sound_iconIn')
  }

  onState(state: State): void {
    if (state === 'F_SPIN' || state === 'ENDGAME') this.clear()
    else if (state === 'F_PLAYP5') this.open()
    // Who comes back to the coins hasn't seen the reels stop.
    else if (state === 'F_ENTERJP414' && !this.safes.size)
      for (const cell of safeCells(this.game.math.current!)) this.put(cell, OPEN)
  }

  private put(cell: number, look: number): CellSymbol {
    const { game, safes } = this
    const { x, y } = game.grid.centreOf(cell)
    const symbol = this.add(new CellSymbol(game, 'free')).place(x, y)
    symbol.setSymbol(look)
    safes.set(cell, { symbol })
    return symbol
  }

  /** What they pay is counted from now on. */
  onGlitter({ entries }: Glitter): void {
    for (const cell of entries.flatMap(({ cells }) => cells)) {
      const amount = this.safes.get(cell)?.amount
      if (amount) amount.visible = false
    }
  }

  private clear(): void {
    for (const { symbol } of this.safes.values()) symbol.remove()
    this.safes.clear()
  }

  private open(): void {
    const { game, safes } = this
    const { controller, sounds } = game
    const time = safes.size * OPENS
    controller.takes('page', time)
    const cells = [...safes.keys()].sort((a, b) => a - b)
    cells.forEach((cell, i) => {
      this.after(i * OPENS, () => {
        const safe = safes.get(cell)
        if (!safe) return
        const { symbol } = safe
        symbol.setSymbol(OPEN)
        sounds.play('sound_numberIn')
        const amount = symbol.add(new Amount(game)).setCents(paysEach(game))
        safe.amount = amount.place(symbol.width / 2, symbol.height / 2 - 5)
        const { scaleX } = amount
        amount.setScale(0).run(scaleTo(OPENS, scaleX).ease(ease.elasticOut))
      })
    })
    this.after(time, () => controller.done('F_PLAYP5', 'page'))
  }
}
