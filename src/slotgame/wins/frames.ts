import { animate, forever, type Node, Skeleton } from '../../engine'
import { SlotSprite } from '../../lib/qv_cc_ui'
import type { CellFrame, FrameArt } from '../definition'
import type { Game } from '../game'
import type { Entry } from '../win_data'

/** The frames of a win: one around each cell unless the game says otherwise. */
export const framesOf = (game: Game, entry: Entry): readonly CellFrame[] =>
  game.def.steps.framesFor?.(entry, game) ?? entry.cells.map((cell) => ({ cells: [cell] }))

/** The rectangle around some cells. */
export function boxOf({ grid }: Game, cells: readonly number[]) {
  const centres = cells.map((cell) => grid.centreOf(cell))
  const [xs, ys] = [centres.map(({ x }) => x), centres.map(({ y }) => y)]
  return {
    left: Math.min(...xs) - grid.cellWidth / 2,
    right: Math.max(...xs) + grid.cellWidth / 2,
    bottom: Math.min(...ys) - grid.cellHeight / 2,
    top: Math.max(...ys) + grid.cellHeight / 2,
  }
}

/** A frame that moves, as large as the cells are shown. */
export function newFrame(game: Game, art: FrameArt): Node {
  const { res, scale } = game
  if ('skeleton' in art) {
    const frame = new Skeleton(res.skeleton(art.skeleton)).setScale(scale)
    frame.play(art.clip, { loop: true })
    return frame
  }
  const { frames, frameTime } = res.clip(art.clip)
  const frame = new SlotSprite(undefined, game)
  frame.run(forever(animate(frames, frameTime)))
  return frame
}
