import { type Account, Accounts } from '../server/accounts'
import { openHouse } from '../server/house'
import { open } from './open'
import { phonePlatform } from './platform/phone'
import { portPair } from './platform/port'

// The whole street in one page, its servers included: to play, nothing but files is needed.
const platform = phonePlatform()
const store = {
  load: (): Account[] => JSON.parse(platform.storage.get('accounts') ?? '[]'),
  save: (accounts: readonly Account[]) => platform.storage.set('accounts', JSON.stringify(accounts)),
}
const { lobby, games } = openHouse(new Accounts({ store }), { pretend: true })
await open({
  ...platform,
  http: async () => 'localhost',
  socket: async (address) => {
    const [mine, theirs] = portPair()
    if (address.endsWith('/slot')) games.accept(theirs)
    else lobby.accept(theirs, 'ws://here')
    return mine
  },
})
