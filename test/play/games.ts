import { GAMES } from '../../src/lobby/games'
import type { GameDef } from '../../src/slotgame/definition'

/** Every game there is. */
export const games: readonly GameDef[] = await Promise.all(
  Object.values(GAMES).map(async ({ load }) => (await load()).game),
)
