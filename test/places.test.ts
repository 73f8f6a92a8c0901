import { expect, test } from 'vitest'
import { Accounts } from '../server/accounts'
import { openHouse } from '../server/house'
import { COMMAND, LobbyStatus, PAGE_ID } from '../src/model/g_variable'
import { seeded } from '../src/slotgame/math/random'
import type { State } from '../src/slotgame/states'
import { Guest } from './guest'

const GAME = 'QVR-APP-00005'
const ELSEWHERE = 'You are playing somewhere else'

/** The same player with another phone. */
const another = (guest: Guest): Guest => new Guest(Object.fromEntries(guest.platform.texts), { beside: guest })

async function arrive(): Promise<Guest> {
  const guest = new Guest()
  guest.house.lobby.steer({ players: 'nothing due' })
  await guest.logIn()
  return guest
}

const inGame = (guest: Guest) => guest.app.visits.game && !guest.app.visits.loading && !guest.app.dialogs.any

const inFreeGame = (guest: Guest) => inGame(guest) && guest.app.visits.game!.controller.group === 'free'

/** Opens the game and plays until it is in a state, in a round that brings this. */
const play = (state: State, result: 'nothing' | 'big' | 'feature') => async (guest: Guest) => {
  void guest.app.visits.launch(GAME)
  await guest.until(() => guest.app.visits.game?.controller.state === 'IDLE')
  guest.house.games.test.results.push(result)
  const { controller, def, picks } = guest.app.visits.game!
  if (state !== 'IDLE') controller.press()
  await guest.until(() => {
    if (controller.state === state) return true
    if (def.picks[controller.state]) picks.pick(0)
    return false
  }, 60)
}

test.each<[string, (guest: Guest) => unknown, (guest: Guest) => unknown]>([
  ['on the street', () => {}, (guest) => guest.atHome],
  ['at a page', (guest) => guest.app.pages.show(PAGE_ID.SHOP), (guest) => guest.app.pages.get(PAGE_ID.SHOP)],
  ['while a game opens', (guest) => void guest.app.visits.launch(GAME), inGame],
  ['in a game', play('IDLE', 'nothing'), inGame],
  ['while reels spin', play('SPIN', 'nothing'), inGame],
  ['while a win is counted', play('SHOWWIN', 'big'), inGame],
  ['when free games are won', play('F_TRIGGER', 'feature'), inFreeGame],
  ['at a pick', play('F_WAIT_START', 'feature'), inFreeGame],
  ['in free games', play('F_SPIN', 'feature'), inFreeGame],
])('who goes on in another place is told %s, and comes back by a press', async (_name, go, isBack) => {
  const phone = await arrive()
  await go(phone)
  const tablet = another(phone)
  await tablet.logIn()
  await phone.until(() => phone.says(ELSEWHERE))
  // Both stay as they are for as long as nobody presses anything.
  await phone.pass(60)
  expect([tablet.atHome, tablet.app.dialogs.any, phone.app.connect.open]).toEqual([true, false, false])

  phone.press('PLAY HERE')
  await phone.until(() => isBack(phone) && !phone.app.dialogs.any, 30)
  await tablet.until(() => tablet.says(ELSEWHERE))
  await phone.pass(20)
  expect([phone.says(ELSEWHERE), tablet.says(ELSEWHERE)]).toEqual([undefined, expect.anything()])
  await phone.app.visits.goHome()
  await phone.until(() => phone.atHome)
  expect(phone.app.model.wallet.balance).toBe(phone.house.accounts.all[0]!.credit)
})

test('of two places that log in at the same moment one plays, and the other can take over', async () => {
  const phone = await arrive()
  const places = [another(phone), another(phone)]
  await Promise.all(places.map((one) => one.logIn(undefined, () => one.atHome || one.says(ELSEWHERE))))
  await phone.pass(20)
  const resting = places.filter((one) => one.says(ELSEWHERE))
  expect([resting.length, phone.says(ELSEWHERE)]).toEqual([1, expect.anything()])
  resting[0]!.press('PLAY HERE')
  await phone.until(() => resting[0]!.atHome && !resting[0]!.app.dialogs.any)
})

test('a place that was without a connection doesn’t disturb the one where its player went on', async () => {
  const phone = await arrive()
  phone.away = true
  phone.disconnect()
  await phone.until(() => phone.says('Connection lost'))
  const tablet = another(phone)
  await tablet.logIn()
  phone.away = false
  await phone.until(() => phone.says(ELSEWHERE), 30)
  await phone.pass(60)
  expect([tablet.atHome, tablet.app.dialogs.any, phone.app.connect.open]).toEqual([true, false, false])
})

test('a login that has run out is renewed; when it runs out again at once, somebody else plays', async () => {
  const phone = await arrive()
  const { app, house } = phone
  const runOut = async () => {
    const { logintoken } = house.accounts.all[0]!
    house.lobby.test.fates.set(COMMAND.GETShop, { status: LobbyStatus.NoLogin })
    void app.pages.show(PAGE_ID.SHOP)
    return logintoken
  }
  const before = await runOut()
  await phone.until(() => house.accounts.all[0]!.logintoken !== before && phone.atHome && !app.dialogs.any)
  const token = await runOut()
  await phone.until(() => phone.says(ELSEWHERE))
  await phone.pass(90)
  expect([house.accounts.all[0]!.logintoken, app.connect.open]).toEqual([token, false])
  phone.press('PLAY HERE')
  await phone.until(() => phone.atHome && !app.dialogs.any)
  await phone.pass(61)
  await runOut()
  await phone.pass(10)
  expect([phone.atHome, app.connect.open, phone.says(ELSEWHERE)]).toEqual([true, true, undefined])
})

test('several players play beside each other', async () => {
  const ada = await arrive()
  const ben = new Guest({}, { beside: ada })
  await ben.logIn()
  await ada.pass(5)
  expect([ada.app.connect.open, ben.app.connect.open, ada.house.accounts.all.length]).toEqual([true, true, 2])
})

test.each([
  ['is gone', true],
  ['still answers the game', false],
])('a free game goes on at another server when the one before %s', async (_name, gone) => {
  const phone = await arrive()
  const { app, house, store } = phone
  await play('F_SPIN', 'feature')(phone)
  phone.house = openHouse(new Accounts({ store, random: seeded(6), now: house.accounts.now }), { pretend: true })
  house.lobby.disconnect()
  if (gone) house.games.disconnect()
  await phone.until(() => phone.button('OK'))
  phone.press('OK')
  await phone.until(() => phone.atHome && !app.dialogs.any, 30)
  void app.visits.launch(GAME)
  await phone.until(() => inFreeGame(phone))
  await app.visits.goHome()
  await phone.until(() => phone.atHome)
  expect([app.dialogs.any, app.model.wallet.balance]).toEqual([false, phone.house.accounts.all[0]!.credit])
})
