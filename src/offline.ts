import { Accounts } from '../server/accounts'
import { chance } from '../server/chance'
import { fansPage } from '../server/fans'
import { historyPage } from '../server/history'
import { openHouse } from '../server/house'
import { readRelease } from '../server/lobby/release'
import { IndexedStore } from '../server/store/indexed'
import { takeOver } from '../server/store/take_over'
import { open } from './open'
import { phonePlatform } from './platform/phone'
import { portPair } from './platform/port'
import { pageRelease } from './release'

// The whole street in one page, its servers included: to play, nothing but files is needed.
const release = pageRelease()
const platform = phonePlatform(release)
const { storage } = platform
const store = await IndexedStore.open('street')
const [players, pools] = ['accounts', 'jackpots'].map((name) => JSON.parse(storage.get(name) ?? '[]'))
await takeOver(store, players, pools)
for (const name of ['accounts', 'jackpots']) storage.remove(name)
const accounts = new Accounts({ store, random: chance() })
const { lobby, games, sweep } = openHouse(accounts, { pretend: true })
void sweep()
// Newer files are where a build came from.
if (release)
  void fetch('release.json', { cache: 'no-store' })
    .then(async (list) => {
      if (list.ok) lobby.release = readRelease(await list.text())
    })
    .catch(() => {})
/** Whoever shows the games decides what they bring. */
const demo = new URLSearchParams(location.search).has('demo')
await open({
  ...platform,
  offline: (token) => ({
    setCredit: (coins) => {
      const account = accounts.byToken(token)
      if (account) accounts.book.move(account, coins - account.credit, 'set')
    },
    next: demo ? (mode) => games.test.demonstrate(mode) : undefined,
  }),
  http: async (address) => {
    const { pathname, searchParams } = new URL(address)
    if (pathname === '/fans') return fansPage(lobby)
    const gameid = searchParams.get('game_id') ?? ''
    const account = await accounts.byTicket(searchParams.get('ticket') ?? '', gameid)
    return account ? historyPage(account, gameid) : 'localhost'
  },
  socket: async (address) => {
    const [mine, theirs] = portPair()
    if (address.endsWith('/slot')) games.accept(theirs)
    else lobby.accept(theirs, 'ws://here')
    return mine
  },
})
