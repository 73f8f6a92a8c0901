import { setTimeout as pause } from 'node:timers/promises'
import { describe, expect, test } from 'vitest'
import { COMMAND } from '../src/model/g_variable'
import { type Port, portPair } from '../src/platform/port'
import { hasDatabase, openDatabase } from '../test/database'
import { Player } from '../test/player'
import { Wanderer } from '../test/wanderer'
import { Accounts } from './accounts'
import { chance } from './chance'
import { weekOf } from './dates'
import { type House, openHouse } from './house'
import { groundOf } from './marks'
import { MemoryStore } from './store/memory'
import { openStore } from './store/open'
import type { Store } from './store/store'

const random = chance()

/** A store that is as far away as a database. */
function distant(store: Store): Store {
  let open = true
  const late = async <T>(ask: () => Promise<T>): Promise<T> => {
    await pause(random() * 3)
    const answer = await ask()
    await pause(random() * 3)
    return answer
  }
  return {
    read: (keys) => late(() => store.read(keys)),
    list: (...what) => late(() => store.list(...what)),
    commit: (changes) => late(() => (open ? store.commit(changes) : Promise.reject(new Error('it is closed')))),
    close: async () => {
      open = false
    },
  }
}

const STORES: [name: string, open: () => Promise<{ stores: [Store, Store]; end?: () => Promise<void> }>][] = [
  [
    'memory',
    async () => {
      const store = new MemoryStore()
      return { stores: [distant(store), distant(store)] }
    },
  ],
]
if (hasDatabase)
  STORES.push([
    'a database',
    async () => {
      const { url, end } = await openDatabase()
      return { stores: await Promise.all([openStore(url), openStore(url)]), end }
    },
  ])

interface Pair {
  store: Store
  houses: [House, House]
  connect: ConstructorParameters<typeof Player>[1]
}

describe.each(STORES)('two servers with %s', (_name, open) => {
  const run = (play: (pair: Pair) => Promise<void>) => async () => {
    const { stores, end } = await open()
    const [one, other] = stores.map((store) => openHouse(new Accounts({ store, random }), { pretend: true }))
    const connect: Pair['connect'] = async (address) => {
      const [mine, theirs] = portPair()
      const [name, path] = address.split('/')
      const { lobby, games } = name === 'one' ? one! : other!
      if (path === 'slot') games.accept(theirs)
      else lobby.accept(theirs, name)
      return mine
    }
    await play({ store: stores[0], houses: [one!, other!], connect })
    for (const house of [one!, other!]) await house.accounts.book.close()
    await end?.()
  }

  test(
    'keep every coin of players who wander between them, and show out the devices that are left behind',
    run(async ({ store, connect }) => {
      const wander = async (name: string) => {
        const wanderer = new Wanderer(name, connect)
        for (let visits = 0; visits < 8; visits++) {
          await wanderer.visit(random() < 0.5 ? 'one' : 'other')
          await pause(random() * 150)
        }
        await wanderer.check('one', store)
      }
      await Promise.all([...'01234567'].map(wander))
    }),
  )

  test.each([
    ['one server', 'one'],
    ['two', 'other'],
  ])('let one of two devices stay that log in at %s at the same moment', (_where, second) =>
    run(async ({ connect }) => {
      const devices = ['one', second].map((address) => ({ address, player: new Player('a', connect) }))
      const logIn = () => Promise.allSettled(devices.map(({ address, player }) => player.logIn(address)))
      await logIn()
      await logIn()
      const asked = await Promise.allSettled(devices.map(({ player }) => player.call(COMMAND.GETFreeCoin)))
      expect(asked.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected'])
    })(),
  )

  test.each([
    ['the same server', 'one'],
    ['the other', 'other'],
  ])('let others in while an account changes without a pause, and logs in a hundred times at %s', (_where, address) =>
    run(async ({ connect }) => {
      let line!: Port
      await new Player('a', async (way) => (line = await connect!(way))).logIn('one')
      const rename = JSON.stringify({ commandid: COMMAND.UpdateProfile, data: { nickname: 'Ada' } })
      const changing = setInterval(() => line.send(rename))
      const hundred = Promise.allSettled(Array.from({ length: 100 }, () => new Player('a', connect).logIn(address)))
      await pause(100)
      const others = Promise.all([...'bcd'].map((name) => new Player(name, connect).logIn(address)))
      const came = await Promise.race([others.then(() => true), pause(10_000, false)])
      clearInterval(changing)
      await hundred
      expect(came).toBe(true)
    })(),
  )

  test(
    'count nothing for a clan that one of them, at its end, can’t store with a player who has gone on at the other',
    run(async ({ houses, connect }) => {
      const player = new Player('a', connect)
      await player.logIn('one')
      await player.call(COMMAND.UpdateCamp, { campid: 0 })
      await new Player('a', connect).logIn('other')
      const [{ onFinished, all, book, now }, other] = houses.map(({ accounts }) => accounts) as [Accounts, Accounts]
      onFinished!(all[0]!, 'QVR-APP-00005', 1_000, 0)
      await book.close()
      const ground = groundOf(weekOf(now()), 0)
      await other.book.readSums([ground])
      expect(other.book.sum(ground)).toBe(0)
    }),
  )

  test(
    'give no member the number of another',
    run(async ({ houses }) => {
      const numbers = await Promise.all(Array.from({ length: 500 }, (_, i) => houses[i % 2]!.accounts.number()))
      expect(new Set(numbers).size).toBe(500)
    }),
  )

  test(
    'pay a jackpot to one of those who win it at the same moment',
    run(async ({ houses, connect }) => {
      const players = [new Player('a', connect), new Player('b', connect)]
      await Promise.all(players.map((player, i) => player.logIn(['one', 'other'][i]!)))
      const [ada, ben] = houses.map(({ accounts }) => accounts.all[0]!)
      await Promise.all([houses[0].games.winJackpot(ada!, 0), houses[1].games.winJackpot(ben!, 0)])
      expect([ada!.credit, ben!.credit].sort()).toEqual([100_000, 100_500])
    }),
  )
})
