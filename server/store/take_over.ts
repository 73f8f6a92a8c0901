import type { Account } from '../accounts'
import { recordsOf } from '../book'
import { keptPool } from '../game/jackpots'
import { isKey, type Put, type Store } from './store'

/** An account as versions up to 1.4 kept it, in one list with all others. */
type OldAccount = Omit<Account, 'lines'> & { receipts?: { transaction: string; answer: unknown }[] }

/** Accounts that are stored at once. */
const TOGETHER = 500

/** Stores what older versions kept in lists. To do it again changes nothing, as long as nobody plays. */
export async function takeOver(
  store: Store,
  accounts: readonly OldAccount[],
  pools: readonly { name: string; value: number; hit: number }[],
): Promise<void> {
  const id = 'taken over'
  const puts: Put[] = pools.flatMap(keptPool)
  const numbers = accounts.map(({ memberid }) => Number(memberid))
  if (numbers.length) puts.push({ key: 'numbers', text: String(numbers.reduce((a, b) => Math.max(a, b)) + 1) })
  if (puts.length) await store.commit([{ id, puts }])
  for (let i = 0; i < accounts.length; i += TOGETHER)
    await store.commit([{ id, puts: accounts.slice(i, i + TOGETHER).flatMap(putsOf) }])
}

function putsOf({ receipts = [], ...old }: OldAccount): Put[] {
  const account: Account = { ...old, lines: 1, best: old.best ?? {}, rounds: old.rounds ?? {} }
  const { memberid, device, social, credit } = account
  const gameids = new Set([account.games, account.best, account.rounds].flatMap(Object.keys))
  const line = { time: 0, reason: 'taken over', coins: credit, balance: credit }
  const found = social ? `social/${social}` : `device/${device}`
  return [
    ...recordsOf(account, gameids),
    { key: `line/19700101/${memberid}/000000001`, text: JSON.stringify(line) },
    ...(isKey(found) ? [{ key: found, text: memberid }] : []),
    ...receipts
      .map(({ transaction, answer }) => ({
        key: `receipt/${transaction}`,
        text: JSON.stringify({ memberid, answer }),
      }))
      .filter(({ key }) => isKey(key)),
  ]
}
