import type { WheelAward } from '../../src/model/protocol'
import type { Random } from '../../src/slotgame/math/game_rules'

/** Coins of the wheel's segments, in their order; the bought wheel pays ten times as much. */
export const WHEEL = [2_000, 5_000, 3_000, 10_000, 2_500, 6_000, 4_000, 25_000, 3_500, 8_000, 2_000, 50_000]
export const SUPER_WHEEL = WHEEL.map((pay) => pay * 10)

/** Rare segments are the rich ones. */
export function turnWheel(random: Random, pays: readonly number[]): WheelAward {
  const weights = pays.map((pay) => 1 / pay)
  let left = random() * weights.reduce((sum, weight) => sum + weight, 0)
  const id = Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  )
  return { id, award: pays[id]! }
}
