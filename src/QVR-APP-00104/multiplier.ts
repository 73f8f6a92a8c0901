import type { Guard } from '../slotgame/flow'
import type { Game } from '../slotgame/game'

/** From here on a multiplier is celebrated. */
const DEF_BIG_MULTIPLE = 5

/** What the wins of the free spin are multiplied by. */
export const multiplierOf = ({ math }: Game): number => Number(math.current?.fields.multiplierAlone) || 1

export const isStrong: Guard = (game) => multiplierOf(game) >= DEF_BIG_MULTIPLE
