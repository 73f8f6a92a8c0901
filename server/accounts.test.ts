import { expect, test } from 'vitest'
import { seeded } from '../src/slotgame/math/random'
import { Accounts } from './accounts'
import { MemoryStore } from './store/memory'

test('of very many accounts the longest unused leave the memory, but none whose player is here or whose coins aren’t stored', async () => {
  const accounts = new Accounts({ store: new MemoryStore(), random: seeded(3) })
  let joined = 0
  const join = () => accounts.create(String(++joined), 'device', `device/${joined}`)
  const [here, busy, gone] = [join(), join(), join()]
  accounts.isHere = (account) => account === here
  while (joined < 10_000) join()
  await accounts.book.safe()
  accounts.book.move(busy, 500, 'gift')
  join()
  join()
  expect([here, busy, gone].map((account) => accounts.byMember(account.memberid) === account)).toEqual([
    true,
    true,
    false,
  ])
  expect(await accounts.open(gone.memberid)).toEqual(gone)
})
