import type { Bet } from '../win_data'

/** Credits a second, for each bet step: up to so many total bets, and the last one beyond. */
export type CountSpeeds = readonly (readonly (readonly [totalBets: number, speed: number])[])[]

const LOW = [
  [5, 80],
  [10, 150],
  [20, 300],
  [50, 800],
] as const
const MIDDLE = [
  [5, 200],
  [10, 300],
  [20, 500],
  [50, 1000],
] as const
const HIGH = [
  [5, 500],
  [10, 800],
  [20, 1000],
  [50, 3000],
  [Infinity, 5000],
] as const

export const COUNT_SPEEDS: CountSpeeds = [LOW, LOW, MIDDLE, MIDDLE, MIDDLE, MIDDLE, HIGH, HIGH]

/** What a count adds a second when it has come this far. Bet steps beyond the table count like its last. */
export function speedAt(speeds: CountSpeeds, credits: number, { betIndex, total }: Bet): number {
  const row = speeds[Math.min(betIndex, speeds.length - 1)] ?? []
  return (row.find(([totalBets]) => credits < totalBets * total) ?? row.at(-1))?.[1] ?? 0
}
