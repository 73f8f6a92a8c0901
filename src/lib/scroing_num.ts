/** How long a count takes: up to this amount, so many seconds. */
const DURATIONS: readonly [amount: number, seconds: number][] = [
  [100_000, 2.07],
  [5_000_000, 4.57],
  [10_000_000, 6.07],
  [Infinity, 10.07],
]

/** What a win's count-up adds sixty times a second. Steps are neither even nor divisible by five, so that all digits roll. */
export function scroingNum(win: number): number {
  const [, seconds] = DURATIONS.find(([amount]) => win <= amount) ?? [0, 1]
  let step = Math.max(0, Math.floor(win / seconds / 60)) || 0
  if (step % 2 === 0) step++
  if (step % 5 === 0) step++
  return step
}
