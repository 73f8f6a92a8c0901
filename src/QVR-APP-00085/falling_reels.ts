import { animate, call, delay, ease, fadeTo, hide, moveTo, remove, Sprite, sequence, show } from '../engine'
import { guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { Ly_Reels } from '../slotgame/reels/ly_reels'
import { afterFall } from '../slotgame/results'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'

/** Seconds before the first symbols burst, from one reel to the next, and until a burst hides its symbol. */
const [FIRST, NEXT_REEL, HIDDEN] = [0.1, 0.09, 0.5]
/** Seconds of a fall, and for each row that it is deep. */
const [FALL, ROW] = [0.32, 0.07]
/** In which the show for a large win goes. */
const SHOW_GOES = 1

/** Adds the window that comes down after the last wins, in which nothing pays any more. */
export function withLastWindow(result: WinData, { math, grid }: Game): WinData {
  const { stages, stops, module } = result
  if (!stages.at(-1)!.entries.length) return result
  const window = afterFall(stages, math.stripsOf(module), stops, grid)
  const winMap = window.map(() => -1)
  return { ...result, stages: [...stages, { kind: 'cascade', window, winMap, entries: [], total: 0 }] }
}

/** Reels whose winning symbols burst, so that those above fall into the gaps and new ones come in from above. */
export class FallingReels extends Ly_Reels {
  override onState(state: State): void {
    super.onState(state)
    const isFree = this.group === 'free'
    if (state === (isFree ? 'F_AFTER_SHOWWIN' : 'AFTER_SHOWWIN')) this.fall(state)
    // While wins count the symbols stand on ice.
    const counts = isFree ? state === 'F_SHOWWIN' : state === 'SHOWWIN' || state === 'F_SHOWSCATTERWIN'
    if (counts && guards.stageWins(this.game)) this.window.setBacks(() => 'sym_bg_png')
    if (!isFree) return
    // They make room for news.
    if (state === 'F_SHOW_RETIGGER' || state === 'F_CHEKRESULT') this.run(fadeTo(0.495, 0))
    else if (state === 'F_PRE_SHOWWIN' || state === 'F_WAIT_START') this.run(fadeTo(0.495, 255))
  }

  private fall(state: State): void {
    const { math, controller, grid } = this.game
    const [now, next] = math.current?.stages.slice(math.stage) ?? []
    if (!now || !next) return
    const gone = now.winMap.flatMap((symbol, cell) => (symbol >= 0 ? [cell] : []))
    this.window.showAll()
    const first = FIRST + (this.group === 'base' && this.game.tier() ? SHOW_GOES : 0)
    for (const [i, cell] of gone.entries()) {
      const isFirst = grid.reelOf(gone[i - 1]!) !== grid.reelOf(cell)
      this.burst(cell, first, isFirst || this.group === 'free')
    }
    const burst = first + NEXT_REEL * Math.floor(gone.at(-1)! / grid.rows) + HIDDEN
    const length = burst + FALL + ROW * grid.rows
    controller.takes('page', length)
    this.after(burst, () => {
      this.put(next.window)
      this.window.showAll()
      for (let reel = 0; reel < grid.cols; reel++) this.drop(reel, gone)
    })
    this.after(length, () => controller.done(state, 'page'))
  }

  private burst(cell: number, first: number, sounds: boolean): void {
    const { grid, res, sounds: player } = this.game
    const { frames, frameTime } = res.clip('Snow')
    const { x, y } = grid.centreOf(cell)
    const wait = delay(first + NEXT_REEL * grid.reelOf(cell))
    this.add(new Sprite(), 1)
      .place(x, y)
      .run(
        sequence(
          wait,
          call(() => sounds && player.play('sound_explosion')),
          animate(frames, frameTime),
          remove(),
        ),
      )
    this.window.cell(cell)!.run(sequence(wait, delay(HIDDEN), hide()))
  }

  /** The reel shows its new symbols already: each comes down from where it stood. */
  private drop(reel: number, gone: readonly number[]): void {
    const { grid } = this.game
    const cells = grid.cellsOf(reel)
    const kept = cells.filter((cell) => !gone.includes(cell))
    const fresh = grid.rows - kept.length
    cells.forEach((cell, row) => {
      const deep = row < fresh ? fresh : cell - kept[row - fresh]!
      const symbol = this.window.cell(cell)!
      symbol.stopActions()
      if (!deep) return
      const { x, y } = symbol
      symbol.place(x, y + deep * grid.stepY).run(sequence(show(), moveTo(FALL + ROW * deep, x, y).ease(ease.bounceOut)))
    })
  }
}
