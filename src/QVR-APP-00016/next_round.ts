import { animate, call, delay, fadeTo, moveTo, Node, remove, Sprite, sequence, show } from '../engine'
import { PANEL_DIGITS } from '../lib/number_cells'
import { NumberLabel } from '../lib/widgets'
import type { GameDef, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import { DIMS } from '../slotgame/stage/ly_theme'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'

/** The modules of the free game, in the order in which they are played. */
export const ROUNDS = ['FS1', 'FS2', 'FS3', 'FS4']

/** Where the spins of the next round are told. */
const NOTICE = [953, 611] as const
/** Seconds that a firecracker burns on its cell, those of its flight to the notice, and when it is back. */
const [BURNS, FLIES, BACK] = [0.5, 0.333, 1.45]
/** Here firecrackers of free spins have left the reels. */
const DANCE: readonly State[] = ['F_RETRIGGER', 'F_SHOWWIN', 'F_WAIT']

/** The cells of a result that show a firecracker. */
export const firecrackers = ({ stages }: WinData, { symbols }: GameDef): readonly number[] =>
  stages[0]?.window.flatMap((id, cell) => (symbols[id]?.role === 'scatter' ? [cell] : [])) ?? []

/** Those that the reels leave to their dance. */
export const dancing = (result: WinData, { controller, def }: Game): readonly number[] =>
  ROUNDS.includes(result.module) && DANCE.includes(controller.state) ? firecrackers(result, def) : []

/** Firecrackers of free spins dance, and go off in a notice that tells how many spins the next round has. */
export class NextRound extends Node implements Receiver {
  private readonly notice = this.add(new Sprite()).place(...NOTICE)
  private number?: NumberLabel
  private readonly moving = this.add(new Node(), 1)

  constructor(private readonly game: Game) {
    super()
    this.notice.visible = false
  }

  onState(state: State): void {
    // They stand above the darkness until that has gone.
    if (state === 'F_SHOW_RETIGGER') for (const symbol of this.moving.children) symbol.run(fadeTo(DIMS, 0))
    else if (state.startsWith('F_')) this.moving.removeChildren()
    if (state === 'F_WAIT') this.fly()
    else if (DANCE.includes(state)) this.dance()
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
    this.number ??= this.notice.add(new NumberLabel(font)).place(117, 28)
    this.number.text = `+${spins}`
  }

  private dance(): readonly CellSymbol[] {
    const { game, moving } = this
    const { grid, math } = game
    const result = math.current!
    return dancing(result, game).map((cell) => {
      const symbol = moving.add(new CellSymbol(game, 'free'))
      const { x, y } = grid.centreOf(cell)
      symbol.place(x, y).show(result.stages[0]!.window[cell]!, grid.reelOf(cell))
      symbol.playAnimationRepeatForever()
      return symbol
    })
  }

  private fly(): void {
    const { frames, frameTime } = this.game.res.clip('Erupt')
    for (const symbol of this.dance()) {
      symbol.visible = false
      symbol.run(sequence(delay(BACK), show()))
      const flying = this.moving.add(new Sprite(frames[0]), 1).place(symbol.x, symbol.y)
      flying.run(animate(frames, frameTime))
      flying.run(sequence(delay(BURNS), moveTo(FLIES, ...NOTICE), delay(BACK - BURNS - FLIES), remove()))
    }
    this.run(
      sequence(
        delay(BURNS + FLIES),
        call(() => this.tell()),
      ),
    )
  }
}
