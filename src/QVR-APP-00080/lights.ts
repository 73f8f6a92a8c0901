/** A step of the light that runs over the bells: when it comes, and on which bell it is then. */
export interface Step {
  at: number
  bell: number
}

/** The light goes from bell to bell in this order: first over the numbers of games, then over the boards. */
export const ORDER = { games: [1, 0, 3, 2], boards: [2, 3, 0, 1] } as const

/** Seconds between two steps, round by round: the light slows down, and may do so for one round more. */
export function roundsOf(random: () => number): number[] {
  const slow = 0.8 + 0.2 * random()
  return [0.4, 0.6, slow, ...(random() < 0.5 ? [slow + (1 - slow) * random()] : [])]
}

/** How the light comes to a bell: never before the end of as many rounds. */
export function runTo(bell: number, order: readonly number[], rounds: readonly number[], least: number): Step[] {
  const last = order.indexOf(bell)
  const steps = order.length * least + (last === order.length - 1 ? 0 : last + 1)
  let at = 0
  return Array.from({ length: steps }, (_, i) => {
    at += rounds[Math.floor(i / order.length)]!
    return { at, bell: order[i % order.length]! }
  })
}
