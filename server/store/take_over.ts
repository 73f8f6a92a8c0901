import { type Account, type Best, newAccount } from '../account'
import { recordsOf } from '../book'
import { dateOf } from '../dates'
import { keptPool } from '../game/jackpots'
import { isSum, type Marks, marksOf, placeKey, viewsOf } from '../marks'
import { isKey, type Kept, type Put, type Store } from './store'

type Bests = Account['best'][string]

/**
 * An account as versions up to 1.4 kept it, in one list with all others. The first of them had receipts by their
 * transactions, and best results without dates.
 */
type OldAccount = Omit<Account, 'lines' | 'best'> & {
  receipts?: { transaction: string; answer: unknown }[] | Record<string, unknown>
  best?: Record<string, Bests | Best>
}

/** Records that are stored at once. */
const TOGETHER = 500

type OldPool = Parameters<typeof keptPool>[0]

/** Stores what older versions kept in lists. To do it again changes nothing, as long as nobody plays. */
export const takeOver = (store: Store, accounts: readonly OldAccount[], pools: readonly OldPool[]): Promise<void> =>
  takeIn(store, [...playersIn(accounts), ...poolsIn(pools)])

/** The same with the records of those lists. */
export async function takeIn(store: Store, puts: readonly Put[]): Promise<void> {
  for (let i = 0; i < puts.length; i += TOGETHER)
    await store.commit([{ id: 'taken over', puts: puts.slice(i, i + TOGETHER) }])
  await enterAll(store)
}

/** The records of an old list of players. Throws when it holds something else. */
export function playersIn(accounts: readonly OldAccount[]): Put[] {
  if (!accounts.length) return []
  const next = accounts.reduce((most, { memberid }) => Math.max(most, Number(memberid)), 0) + 1
  if (!Number.isInteger(next)) throw new Error('a player without a number')
  return [{ key: 'numbers', text: String(next) }, ...accounts.flatMap(putsOf)]
}

/** The same for jackpots. */
export const poolsIn = (pools: readonly OldPool[]): Put[] => pools.flatMap(keptPool)

/** Puts all players on lists and into sums, once: older versions counted them anew each time. */
async function enterAll(store: Store): Promise<void> {
  const [done] = await store.read(['entered'])
  if (done) return
  const id = 'entered'
  const sums: Record<string, number> = {}
  for (let from = ''; ; ) {
    const records = await store.list('player/', { from, limit: TOGETHER })
    const puts: Put[] = []
    for (const record of records)
      for (const [name, value] of record.key === from ? [] : Object.entries(marksIn(record)))
        if (value <= 0) continue
        else if (isSum(name)) sums[name] = (sums[name] ?? 0) + value
        else puts.push({ key: placeKey(name, value, record.key.split('/')[1]!), text: '' })
    await store.commit([{ id, puts }])
    if (records.length < TOGETHER) break
    from = records.at(-1)!.key
  }
  const parts = Object.entries(sums).map(([name, value]) => ({ key: `${name}/before`, text: String(value) }))
  await store.commit([{ id, puts: [...parts, { key: 'entered', text: '' }] }])
}

/** What a player's record, or that of one game, brings onto lists and into sums. */
function marksIn({ key, text }: Kept): Marks {
  const [, memberid, gameid] = key.split('/') as [string, string, string]
  const { viewed = 0, best, ...own } = JSON.parse(text)
  const account: Account = { ...newAccount(memberid, '', 0), ...own, best: { [gameid]: best } }
  return { ...marksOf(account, gameid), ...(!gameid && { [viewsOf(memberid)]: viewed }) }
}

function putsOf({ receipts = [], best = {}, ...old }: OldAccount): Put[] {
  const account: Account = {
    ...old,
    lines: 1,
    best: Object.fromEntries(Object.entries(best).map(([id, one]) => [id, dated(one)])),
    rounds: old.rounds ?? {},
  }
  const { memberid, device, social, credit } = account
  const gameids = new Set([account.games, account.best, account.rounds].flatMap(Object.keys))
  const time = Math.floor(Date.now() / 1000)
  const line = { time, reason: 'taken over', coins: credit, balance: credit }
  const found = social ? `social/${social}` : `device/${device}`
  const paid = Array.isArray(receipts)
    ? receipts.map(({ transaction, answer }) => [transaction, answer] as const)
    : Object.entries(receipts)
  return [
    ...recordsOf(account, gameids),
    { key: `line/${dateOf(time)}/${memberid}/000000001`, text: JSON.stringify(line) },
    ...(isKey(found) ? [{ key: found, text: memberid }] : []),
    ...paid
      .map(([transaction, answer]) => ({
        key: `receipt/${transaction}`,
        text: JSON.stringify({ memberid, answer }),
      }))
      .filter(({ key }) => isKey(key)),
  ]
}

const dated = (best: Bests | Best): Bests => {
  const { win, multiplier } = best as Best
  return typeof win === 'number' ? { ever: { win, multiplier } } : (best as Bests)
}
