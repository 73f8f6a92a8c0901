import type { Book } from './book'
import { DAY, dateOf, monthOf, weekOf } from './dates'

/** Records that are removed at once. */
const TOGETHER = 1_000

/** Weeks of the clans' war that are kept, the running one among them. */
export const WEEKS = 5

/** The first of each kind that is kept: boards and sums as long as somebody can see them, movements of coins longer. */
const firstKept = (now: number): [under: string, first: string][] => [
  ['day/', dateOf(now - DAY)],
  ['month/', monthOf(now, 3)],
  ['week/', String(weekOf(now) - WEEKS + 1)],
  ['line/', dateOf(now - 90 * DAY)],
]

/** Removes what is too old for anybody to ask for. */
export async function sweep(book: Book, now: number): Promise<void> {
  for (const [under, first] of firstKept(now))
    for (let from = under; ; ) {
      const records = await book.list(under, { from, limit: TOGETHER })
      const old = records.filter(({ key }) => key < under + first)
      await book.remove(old)
      if (old.length < TOGETHER) break
      from = old.at(-1)!.key
    }
}
