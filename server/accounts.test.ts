import { expect, test } from 'vitest'
import { seeded } from '../src/slotgame/math/random'
import type { Account } from './account'
import { Accounts } from './accounts'
import { MemoryStore } from './store/memory'

const open = () => new Accounts({ store: new MemoryStore(), random: seeded(3) })

test('of those who have left 500 stay in memory, and all whose coins aren’t stored, however many are here', async () => {
  const accounts = open()
  const here = new Set<Account>()
  accounts.isHere = (account) => here.has(account)
  let joined = 0
  const join = () => accounts.create(String(++joined), 'device', `device/${joined}`)
  const sit = (account: Account) => {
    here.add(account)
    accounts.seatChanged(account)
  }
  const leave = (account: Account) => {
    here.delete(account)
    accounts.seatChanged(account)
  }
  const players = Array.from({ length: 2_000 }, join)
  players.forEach(sit)
  await accounts.book.safe()
  expect(accounts.all).toHaveLength(2_000)
  const [busy, gone, ...others] = players.slice(0, 1_000) as [Account, Account, ...Account[]]
  accounts.book.move(busy, 500, 'gift')
  for (const account of [busy, gone, ...others]) leave(account)
  expect(accounts.all).toHaveLength(1_500)
  expect([busy, gone, others.at(-1)!].map((account) => accounts.all.includes(account))).toEqual([true, false, true])
  expect(await accounts.open(gone.memberid)).toEqual(gone)
})

test('a post that couldn’t be read once is read the next time', async () => {
  const accounts = open()
  const account = accounts.create('1', 'device', 'device/1')
  const paid: number[] = []
  accounts.onJackpot = (_account, _pool, coins) => paid.push(coins)
  await accounts.book.commit([{ key: 'post/1/0.0', text: '{"pool":0,"coins":70}' }])
  const { store } = accounts.book
  const { list } = store
  store.list = () => Promise.reject(new Error('the disk doesn’t answer'))
  await expect(accounts.collect(account)).rejects.toThrow('the disk')
  store.list = list
  await accounts.collect(account)
  expect(paid).toEqual([70])
})

test('what players wrote to us lies by itself, also what an older version kept with the account', async () => {
  const accounts = open()
  const letter = { time: 5, email: 'ada@example.com', kind: 1, content: 'More lamps, please' }
  const { book } = accounts
  const own = { memberid: '7', device: 'device', credit: 50, feedback: [letter, letter] }
  await book.commit([{ key: 'player/7/', text: JSON.stringify(own) }])
  const account = (await accounts.open('7'))!
  accounts.keepFeedback(account, letter)
  const written = await book.list('feedback/')
  expect(written.map(({ key, text }) => [key, JSON.parse(text)])).toEqual(
    [0, 1, 2].map((i) => [`feedback/7/${i}`, letter]),
  )
  expect((await book.read(['player/7/']))[0]!.text).not.toContain('lamps')
})
