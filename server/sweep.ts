import type { Book } from './book'
import { endOf } from './store/store'

/** Records that are removed at once. */
const TOGETHER = 1_000

/** Weeks of the clans' war that are kept, the running one among them. */
export const WEEKS = 5

/** How many days, months and weeks stay: boards and sums as long as somebody can see them, movements of coins longer. */
const KEPT = { day: 2, month: 4, week: WEEKS, line: 90 }
/** So many more stay, since a clock that was wrong for a while has written some that don't count. */
const SPARE = 7

/**
 * Removes what is too old for anybody to ask for. The records themselves say what that is: by a clock that is wrong at
 * one start, everything would be.
 */
export async function sweep(book: Book): Promise<void> {
  for (const [kind, count] of Object.entries(KEPT))
    for (const period of (await periodsOf(book, kind)).slice(0, -count - SPARE))
      await removeAll(book, `${kind}/${period}/`)
}

/** The days, months or weeks of which there are records, the oldest first. */
async function periodsOf(book: Book, kind: string): Promise<string[]> {
  const periods: string[] = []
  for (let from = `${kind}/`; ; ) {
    const [next] = await book.list(`${kind}/`, { from, limit: 1 })
    if (!next) return periods
    const period = next.key.split('/')[1]!
    periods.push(period)
    from = endOf(`${kind}/${period}/`)
  }
}

async function removeAll(book: Book, under: string): Promise<void> {
  for (let from = under; ; ) {
    const records = await book.list(under, { from, limit: TOGETHER })
    await book.remove(records)
    if (records.length < TOGETHER) return
    from = records.at(-1)!.key
  }
}
