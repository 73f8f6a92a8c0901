import { expect, test } from 'vitest'
import { Guest } from '../guest'
import stored from './account_1_5.json'

const GAME = 'QVR-APP-00005'
const ACCOUNT = 'player/100000/'

/** The same player, stored before there was one thing or another in each record. */
function older(): typeof stored {
  const records = structuredClone(stored)
  const { due, lucky, quests } = records[ACCOUNT]
  const { round } = records[`${ACCOUNT}${GAME}`].notes
  const gone: [object, string][] = [
    [due, 'ad'],
    [lucky, 'rng'],
    [quests, 'collected'],
    [round, 'locked'],
    [round, 'hidden'],
  ]
  for (const [record, key] of gone) Reflect.deleteProperty(record, key)
  return records
}

/**
 * Who has played before can always play on. The record stays as version 1.5 has stored it: what comes later gets its
 * beginning in `newAccount` and `beginning`.
 */
test.each([
  ['version 1.5', stored],
  ['a version that had less', older()],
])('a player of %s logs in, ends the free game that was open, and plays on', async (_, records) => {
  const guest = new Guest({ DeviceId: 'a'.repeat(64) })
  const puts = Object.entries(records).map(([key, record]) => ({ key, text: JSON.stringify(record) }))
  await guest.store.commit([{ id: 'then', puts }])
  guest.house.lobby.steer({ players: 'nothing due' })
  await guest.logIn()
  const { app, house } = guest
  const account = house.accounts.byMember('100000')!
  expect(account.credit).toBe(records[ACCOUNT].credit)
  void app.visits.launch(GAME)
  await guest.until(() => app.visits.game?.controller.group === 'free')
  const { controller } = app.visits.game!
  for (let rounds = 0; rounds < 5; rounds++) {
    await guest.until(() => {
      if (controller.state !== 'IDLE') controller.press()
      return controller.state === 'IDLE'
    }, 300)
    controller.press()
  }
  await app.visits.goHome()
  expect(account.rounds[GAME]!.length).toBeGreaterThan(5)
  expect(app.model.wallet.balance).toBe(account.credit)
  expect(account).toMatchObject({ due: { ad: expect.any(Number) }, quests: { collected: expect.any(Array) } })
})
