import type { Account } from '../account'

/** Coins to be staked between a level and the next. */
const stepOf = (level: number): number => 5_000 * level + 500 * level * level

/** The level that a player's stakes have reached, and how far the next one is. */
export function levelOf({ experience }: Account): { level: number; percent: number; left: number } {
  let level = 1
  let rest = experience
  while (rest >= stepOf(level)) rest -= stepOf(level++)
  return { level, percent: Math.floor((100 * rest) / stepOf(level)), left: stepOf(level) - rest }
}

export const levelBonus = (level: number): number => 2_000 + 1_000 * level
/** The highest bet in coins that a level may stake: all are open from level 18 on. */
export const maxBet = (level: number): number => 400 + 200 * level
