import type { Game } from '../slotgame/game'

/**
 * Symbols that are another guest, another dish and another bite for each level of spice: mild, medium and hot. Mild wins
 * often and little, hot seldom and much.
 */
export const MENU: readonly (readonly [guest: number, dish: number, bite: number])[] = [
  [2, 3, 4],
  [12, 13, 14],
  [15, 16, 17],
]

const chosen = new WeakMap<Game, number>()

/** The player comes back into a free game that was interrupted. */
export const comesBack = ({ session }: Game): boolean => session.config?.recoverData?.baseResult !== undefined

/** The level that is played. Who comes back has chosen it already. */
export const spiceOf = (game: Game): number =>
  chosen.get(game) ?? (comesBack(game) ? (game.session.lastBaseResult?.fields.stripIndex ?? 0) : 0)

/** The symbols on the reels change with the level; strips do so with the next spin. */
export function season(game: Game, level: number): void {
  chosen.set(game, level)
  game.controller.tell('onNumbers')
}

/** What a symbol of any level is called on the menu of the one that is played. */
export function served(symbol: number, game: Game): number {
  const course = MENU.map((menu) => menu.indexOf(symbol)).find((index) => index >= 0)
  return course === undefined ? symbol : MENU[spiceOf(game)]![course]!
}
