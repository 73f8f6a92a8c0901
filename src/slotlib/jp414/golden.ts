import type { Game } from '../../slotgame/game'
import type { Group } from '../../slotgame/states'

/** The game server lists cells row by row, five in each. */
const ROW = 5

const flagOf = (game: Game, reel: number, row: number, group?: Group): boolean => {
  const result = group ? game.math.result(group) : game.math.current
  const flags = result?.fields.goldenWildFlag as readonly boolean[] | undefined
  return flags?.[row * ROW + reel] === true
}

/** The cells of golden wilds in the current result. */
export function goldenCells(game: Game): readonly number[] {
  const { math, def, grid } = game
  return (math.current?.stages[0]?.window ?? []).flatMap((symbol, cell) => {
    const isGolden = flagOf(game, grid.reelOf(cell), cell % grid.rows)
    return isGolden && def.symbols[symbol]?.role === 'wild' ? [cell] : []
  })
}

/** Whether the wilds of a reel are golden, also those that go by before it stops. */
export const isGoldenReel = (game: Game, reel: number, group: Group): boolean => flagOf(game, reel, 0, group)
