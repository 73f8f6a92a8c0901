import { type Account, Accounts } from '../server/accounts'
import { chance } from '../server/chance'
import type { Pool } from '../server/game/jackpots'
import { openHouse } from '../server/house'
import { open } from './open'
import { phonePlatform } from './platform/phone'
import { portPair } from './platform/port'

// The whole street in one page, its servers included: to play, nothing but files is needed.
const platform = phonePlatform()
const stored = <T>(name: string) => ({
  load: (): T[] => JSON.parse(platform.storage.get(name) ?? '[]'),
  save: (list: readonly T[]) => platform.storage.set(name, JSON.stringify(list)),
})
const accounts = new Accounts({ store: stored<Account>('accounts'), random: chance() })
const { lobby, games } = openHouse(accounts, { pretend: true, pools: stored<Pool>('jackpots') })
/** Whoever shows the games decides what they bring. */
const demo = new URLSearchParams(location.search).has('demo')
await open({
  ...platform,
  offline: (token) => ({
    setCredit: (coins) => {
      const account = accounts.byToken(token)
      if (account) account.credit = coins
      accounts.save()
    },
    next: demo ? (mode) => games.test.demonstrate(mode) : undefined,
  }),
  http: async () => 'localhost',
  socket: async (address) => {
    const [mine, theirs] = portPair()
    if (address.endsWith('/slot')) games.accept(theirs)
    else lobby.accept(theirs, 'ws://here')
    return mine
  },
})
