import { animate, delay, ease, fadeTo, hide, Node, remove, scaleTo, sequence } from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { LayerSlot, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import type { Group, State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'

/** Where every path begins. */
const START = 1

/** Where a symbol on the first cell of a path announces what it brings while the other reels still turn. */
export interface ExpectationDef {
  /** Wins of so many stakes are announced. */
  from: number
  /** By entry of the definition's symbols: seconds that the wins wait after the last reel, and that the show stays then. */
  shows: Readonly<Record<number, { wait: number; stays: number }>>
  /** Plays when the reel of this number has come to rest, always over the first cell. */
  clips: readonly (readonly string[])[]
  sound: string
}

/** The show of a result. Free games are announced by their own symbols. */
export class Expectation {
  constructor(private readonly def: ExpectationDef) {}

  /** Which symbol is announced, as an entry of the definition's symbols. */
  lookOf(result: WinData | undefined, game: Game): number | undefined {
    const [stage] = result?.stages ?? []
    if (!result || !stage || stage.entries.some(({ line }) => line < 0)) return undefined
    const symbol = stage.winMap[START] ?? -1
    if (symbol < 0 || result.total < this.def.from * result.bet.total) return undefined
    return game.look(symbol, 0, game.controller.group, result.fields.values?.[START])
  }

  /** Seconds that the symbol is still covered when its win begins; nothing without a show. */
  stays = (game: Game): number | undefined => {
    const look = this.lookOf(game.math.current, game)
    return look === undefined ? undefined : this.def.shows[look]?.stays
  }

  /** Seconds after a reel has come to rest. */
  onReelRest = (reel: number, game: Game): number => {
    const look = this.lookOf(game.math.current, game)
    return look === undefined || reel < game.grid.cols - 1 ? 0 : (this.def.shows[look]?.wait ?? 0)
  }

  readonly layer: LayerSlot['make'] = (game, group) => new ExpectationShow(game, group, this, this.def)
}

const ENDS: Record<Group, { wins: State; over: readonly State[] }> = {
  base: { wins: 'PRE_SHOWWIN', over: ['IDLE', 'SPIN'] },
  free: { wins: 'F_PRE_SHOWWIN', over: ['F_WAIT_START', 'F_SPIN'] },
}

/** Lights up the first cell of the paths, and its symbol, with every reel that comes to rest. */
class ExpectationShow extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly plan: Expectation,
    private readonly def: ExpectationDef,
  ) {
    super()
  }

  onReelRest(reel: number): void {
    const { game, group, plan, def } = this
    const look = game.controller.group === group ? plan.lookOf(game.math.current, game) : undefined
    if (look === undefined) return
    const { x, y } = game.grid.centreOf(START)
    if (reel === 0) {
      this.removeChildren()
      game.sounds.play(def.sound)
    }
    for (const name of def.clips[reel] ?? []) {
      const { frames, frameTime } = game.res.clip(name)
      const light = this.add(new SlotSprite(undefined, game), 1).place(x, y)
      light.glow = true
      light.run(sequence(animate(frames, frameTime), remove()))
    }
    // The symbol itself swells a little more with every reel.
    const symbol = this.add(new CellSymbol(game, group)).place(x, y)
    symbol.show(game.math.current!.stages[0]!.window[START]!, 0, game.math.current!.fields.values?.[START])
    const { scaleX } = symbol
    symbol.run(
      sequence(
        scaleTo(0.12, scaleX * (1.12 + 0.05 * reel)).ease(ease.backOut),
        delay(0.1),
        scaleTo(0.2, scaleX),
        remove(),
      ),
    )
  }

  onState(state: State): void {
    const { wins, over } = ENDS[this.group]
    if (over.includes(state)) this.removeChildren()
    if (state !== wins) return
    // In the base game it gives way to the symbol itself a little later.
    const stays = this.plan.stays(this.game) ?? 0
    const late = stays && this.group === 'base' ? 0.4 : 0
    for (const node of this.children) node.run(sequence(delay(late), fadeTo(stays, 0), hide()))
  }
}
