import { animate, call, delay, ease, moveTo, Node, remove, Sprite, scaleTo, sequence, show, together } from '../engine'
import { PANEL_DIGITS } from '../lib/number_cells'
import { NumberLabel } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import type { State } from '../slotgame/states'

/** The modules of the free game, in the order in which they are played. */
export const ROUNDS = ['FS1', 'FS2', 'FS3', 'FS4']

/** Where the spins of the next round are told. */
const NOTICE = [953, 611] as const
/** Seconds that a firecracker burns on its cell, and those of its flight to the notice. */
const [BURNS, FLIES] = [0.5, 0.333]

/** The cells of the current result that show a firecracker. */
export const firecrackers = ({ math, def }: Game): readonly number[] =>
  math.current?.stages[0]?.window.flatMap((id, cell) => (def.symbols[id]?.role === 'scatter' ? [cell] : [])) ?? []

/** Firecrackers of free spins dance, and their rockets fly to a notice that tells how many spins the next round has. */
export class NextRound extends Node implements Receiver {
  private readonly notice = this.add(new Sprite(), 1).place(...NOTICE)
  private number?: NumberLabel
  private readonly moving = this.add(new Node())

  constructor(private readonly game: Game) {
    super()
    this.notice.visible = false
  }

  onState(state: State): void {
    if (state === 'F_SHOWWIN' || state === 'F_RETRIGGER') this.dance()
    else if (state === 'F_WAIT') this.fly()
    else if (state.startsWith('F_')) this.moving.removeChildren()
    if (state === 'F_SPIN') this.tell()
    if (state === 'F_WAIT_START' || state === 'F_CHEKRESULT') this.notice.visible = false
  }

  /** How many spins wait for the next round. */
  private tell(): void {
    const { math, res } = this.game
    const spins = ROUNDS.reduce((sum, round) => sum + math.queued(round), 0)
    this.notice.visible = spins > 0
    if (!spins) return
    this.notice.picture = res.picture('fs_extra_spins_bg_png')
    const font = { picture: res.picture('fs_extraspin_number_png'), width: 16, height: 46, cells: PANEL_DIGITS }
    this.number ??= this.notice.add(new NumberLabel(font)).place(172, 28)
    this.number.text = `+${spins}`
  }

  private dance(): readonly CellSymbol[] {
    const { game, moving } = this
    moving.removeChildren()
    return firecrackers(game).map((cell) => {
      const symbol = moving.add(new CellSymbol(game, 'free'))
      const { x, y } = game.grid.centreOf(cell)
      symbol.place(x, y).show(game.math.current!.stages[0]!.window[cell]!, game.grid.reelOf(cell))
      symbol.playAnimationRepeatForever()
      return symbol
    })
  }

  private fly(): void {
    const { res } = this.game
    const { frames, frameTime } = res.clip('Erupt')
    for (const { x, y } of this.dance()) {
      const sparks = this.moving.add(new Sprite(frames[0]), 1).place(x, y)
      sparks.run(sequence(animate(frames, frameTime), remove()))
      const rocket = this.moving.add(new Sprite(res.picture('rocket')), 1).place(x, y)
      rocket.visible = false
      const flight = together(moveTo(FLIES, ...NOTICE).ease(ease.sineIn), scaleTo(FLIES, 0.5))
      rocket.run(sequence(delay(BURNS), show(), flight, remove()))
    }
    this.run(
      sequence(
        delay(BURNS + FLIES),
        call(() => this.tell()),
      ),
    )
  }
}
