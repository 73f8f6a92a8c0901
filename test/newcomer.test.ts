import { expect, test, vi } from 'vitest'
import { SideDetail } from '../src/lobby/clan/camp_side'
import type { DailyWheelLayer } from '../src/lobby/daily/ly_daily_wheel'
import { StoryLayer } from '../src/lobby/daily/ly_story'
import { PAGE_ID, type PageId } from '../src/model/g_variable'
import { Guest } from './guest'

const [UPDATE_PROFILE, GET_CAMP, UPDATE_CAMP] = [1_000_006, 1_000_007, 1_000_008]

/** A newcomer to whom the story is told. */
async function arrive(): Promise<Guest> {
  const visitor = new Guest()
  await visitor.logIn(undefined, () => visitor.app.pages.get(PAGE_ID.STORY))
  return visitor
}

test('a newcomer hears the story, joins a clan with an award, takes what the day brings, and stands on the street', async () => {
  const visitor = await arrive()
  const { app, house, platform } = visitor
  const [story] = visitor.all(StoryLayer)
  const tap = () => story!.touch!.begin!(undefined as never)
  const ways = () => ['BACK', 'LET’S GO!'].map((text) => visitor.button(text) !== undefined)
  tap()
  expect(ways()).toEqual([false, false])
  app.engine.input.key('Escape', true)
  for (let press = 0; press < 9; press++) tap()
  expect(ways()).toEqual([true, true])
  visitor.press('BACK')
  expect(ways()).toEqual([true, false])
  tap()
  visitor.press('LET’S GO!')
  const click = vi.spyOn(app, 'click')
  await visitor.join(1)
  await visitor.until(() => app.pages.get(PAGE_ID.CAMP_CONGRATULATION))
  expect(click, 'one press, one click').toHaveBeenCalledTimes(1)

  const account = house.accounts.all[0]!
  await visitor.until(() => app.pages.get(PAGE_ID.DAILY_BONUS))
  expect([account.credit, app.model.wallet.balance, app.flow.finished]).toEqual([110_000, 110_000, false])
  const wheel = app.pages.get(PAGE_ID.DAILY_BONUS) as DailyWheelLayer
  await visitor.until(() => visitor.tap(wheel.freeSpin))
  await visitor.until(() => account.credit > 110_000)
  await visitor.pass(1)
  expect(app.model.wallet.balance, 'nobody knows yet what the wheel brings').toBe(110_000)
  const close = (id: PageId) =>
    visitor.until(() => {
      app.pages.get(id)?.close()
      return !app.pages.get(id)
    }, 30)
  await visitor.until(() => app.pages.get(PAGE_ID.SHARED_COLLECT), 30)
  await close(PAGE_ID.SHARED_COLLECT)
  expect(app.model.wallet.balance).toBe(account.credit)
  await close(PAGE_ID.DAILY_BONUS)
  for (const page of [PAGE_ID.DAILY_LOGIN_EVENT, PAGE_ID.TODAYSPECIAL]) {
    await visitor.until(() => app.pages.get(page))
    await close(page)
  }
  await visitor.until(() => visitor.atHome)
  expect([account.story, account.campid, app.pages.any, platform.restarts]).toEqual([true, 1, false, 0])
  expect(app.model.wallet.balance).toBe(account.credit)
})

test.each([
  ['the end of the story isn’t heard', UPDATE_PROFILE, 'lose', 0],
  ['the clans can’t be asked', GET_CAMP, { status: 4 }, -1],
  ['the answer of the clan is lost', UPDATE_CAMP, 'lose', 0],
  ['the connection breaks while a clan is joined', UPDATE_CAMP, 'close', 0],
] as const)('when %s, a newcomer still gets to the street', async (_name, commandid, fate, campid) => {
  const visitor = await arrive()
  const { house, app } = visitor
  house.lobby.test.fates.set(commandid, fate)
  visitor.hearStory()
  if (commandid !== GET_CAMP) await visitor.join()
  await visitor.until(() => {
    if (visitor.says('didn’t answer') && !app.dialogs.any) visitor.press('YES')
    return visitor.passBy() && !app.pages.any
  }, 40)
  expect(house.accounts.all[0]!.campid).toBe(campid)
})

test('the question before a clan is joined can’t be slipped away from, not even while the clan answers', async () => {
  const visitor = await arrive()
  const { app } = visitor
  const turnAway = () => app.engine.input.key('Escape', true)
  visitor.hearStory()
  await visitor.until(() => visitor.all(SideDetail).length)
  visitor.all(SideDetail)[1]!.onPress!()
  await visitor.until(() => visitor.button('YES'))
  turnAway()
  visitor.lag = 1
  visitor.press('YES')
  turnAway()
  await visitor.until(() => app.pages.get(PAGE_ID.CAMP_CONGRATULATION))
  await visitor.until(() => visitor.passBy())
  expect([app.model.md_Profile.profile_info.campid, app.pages.any]).toEqual([1, false])
})

test('a clan that refuses can be asked again, or left for another day', async () => {
  const visitor = await arrive()
  visitor.hearStory()
  visitor.house.lobby.test.fates.set(UPDATE_CAMP, { status: 4 })
  await visitor.join()
  await visitor.until(() => visitor.says('can’t take you'))
  visitor.press('NO')
  visitor.app.pages.get(PAGE_ID.CAMP)!.close()
  await visitor.until(() => visitor.passBy())
  expect(visitor.app.model.md_Profile.profile_info.campid).toBe(-1)
})

test.each([
  [49_999, 0, 49_999],
  [50_000, 1, 0],
])('with %i coins a change of sides for 50,000 ends in clan %i', async (credit, campid, left) => {
  const visitor = new Guest()
  const { house, app } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const account = house.accounts.all[0]!
  account.credit = credit
  await app.model.getProfile()
  void app.pages.show(PAGE_ID.CAMP)
  await visitor.join(1)
  await visitor.until(() => !app.pages.get(PAGE_ID.CHECK) && !app.pages.get(PAGE_ID.CAMP_CONGRATULATION))
  expect([account.campid, account.credit]).toEqual([campid, left])
})
