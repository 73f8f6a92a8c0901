import type { GameDef, Layer } from '../slotgame/definition'
import type { Game } from '../slotgame/game'

/**
 * Adds a jackpot to a game, whose buttons make room for it. Each jackpot brings what it shows at the upper right, so that
 * no game loads that of another.
 */
export const JackpotManager = (def: GameDef, make: (game: Game) => Layer): GameDef => ({
  ...def,
  layers: { ...def.layers, both: [...(def.layers.both ?? []), { make, depth: 0 }] },
  lowButtons: true,
})
