/** How many are told something before others have their turn. */
const TOGETHER = 100

/** Does something for very many. Those who wait for an answer meanwhile get it in between. */
export async function inTurns<T>(all: Iterable<T>, run: (one: T) => void): Promise<void> {
  let done = 0
  for (const one of all) {
    run(one)
    if (++done % TOGETHER === 0) await new Promise((next) => setTimeout(next))
  }
}
