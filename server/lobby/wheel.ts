import type { WheelAward } from '../../src/model/protocol'
import type { Random } from '../../src/slotgame/math/game_rules'
import { draw } from '../../src/slotgame/math/pays'

/** Coins of the wheel's segments, in their order; the bought wheel pays ten times as much. */
export const WHEEL = [2_000, 5_000, 3_000, 10_000, 2_500, 6_000, 4_000, 25_000, 3_500, 8_000, 2_000, 50_000]
export const SUPER_WHEEL = WHEEL.map((pay) => pay * 10)

/** Rare segments are the rich ones. */
export function turnWheel(random: Random, pays: readonly number[]): WheelAward {
  const { id, award } = draw(
    pays.map((award, id) => ({ id, award, weight: 1 / award })),
    random,
  )
  return { id, award }
}
