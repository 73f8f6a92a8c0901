import type { Game } from '../../slotgame/game'
import type { Group } from '../../slotgame/states'

/** The game server lists cells row by row, five in each. */
const ROW = 5

const flagOf = (game: Game, reel: number, row: number, group?: Group): boolean => {
  const result = group ? game.math.result(group) : game.math.current
  const flags = result?.fields.goldenWildFlag as readonly boolean[] | undefined
  return flags?.[row * ROW + reel] === true
}

/** The cells of a reel's wilds in the current result, if one of them is golden. */
export function goldenCells(game: Game, reel: number): readonly number[] {
  const { math, def, grid } = game
  const { window = [] } = math.current?.stages[0] ?? {}
  const wilds = grid.cellsOf(reel).filter((cell) => def.symbols[window[cell]!]?.role === 'wild')
  return wilds.some((cell) => flagOf(game, reel, cell % grid.rows)) ? wilds : []
}

/** Whether the wilds of a reel are golden, also those that go by before it stops. */
export const isGoldenReel = (game: Game, reel: number, group: Group): boolean => flagOf(game, reel, 0, group)
