import { expect, test } from 'vitest'
import { dayOf } from '../server/dates'
import { COMMAND, LobbyStatus, PAGE_ID, PUSH } from '../src/model/g_variable'
import { Guest } from './guest'

const GAME = 'QVR-APP-00005'

test('a new level reached in a round is celebrated once the round is over, one time, and holds the next spin back', async () => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house } = visitor
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller } = app.visits.game!
  house.games.test.results.push('nothing')
  controller.press()
  house.lobby.steer({ levelUp: true })
  let openInRound = false
  await visitor.until(() => {
    openInRound ||= controller.state !== 'IDLE' && app.pages.any
    return app.pages.get(PAGE_ID.LEVEL_UP)
  }, 30)
  expect(openInRound).toBe(false)
  await visitor.app.engine.live(2)
  controller.press()
  expect(controller.state).toBe('IDLE')
  visitor.press('COLLECT')
  await visitor.until(() => !app.pages.any)
  await visitor.app.engine.live(3)
  expect(app.pages.any).toBe(false)
  controller.press()
  expect(controller.state).toBe('SPIN')
})

test('who collects levels automatically is not stopped by them', async () => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house } = visitor
  app.LV_AUTO_COLLECT = true
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller } = app.visits.game!
  house.lobby.steer({ levelUp: true })
  await visitor.until(() => app.pages.get(PAGE_ID.LEVEL_UP))
  controller.press()
  expect(controller.state).toBe('SPIN')
  await visitor.until(() => !app.pages.any, 5)
})

test('the piggy is broken once, by whoever paid, and pays what the server says', async () => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house, platform } = visitor
  const account = house.accounts.all[0]!
  const before = account.credit
  Object.assign(account, { piggy: 345_678, piggyBurns: house.accounts.now() + 3600 })
  let transaction = 0
  let cancelled = true
  platform.store = {
    ...platform.store,
    buy: async (product) => {
      if (cancelled) return undefined
      return { product, receipt: { id: product, transaction: String(++transaction) } }
    },
  }
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  const buy = visitor.button('BREAK IT')!
  buy.onPress!()
  expect(buy.enabled).toBe(false)
  await visitor.until(() => buy.enabled)
  expect(account.credit).toBe(before)

  cancelled = false
  visitor.lag = 0.1
  buy.onPress!()
  buy.onPress!()
  let seemsEmpty = false
  await visitor.until(() => {
    seemsEmpty ||= visitor.says('$0.00') !== undefined
    return app.pages.get(PAGE_ID.COLLECT)
  }, 10)
  expect(seemsEmpty).toBe(false)
  const [receipt] = await house.accounts.book.read(['receipt/1'])
  const { answer } = JSON.parse(receipt!.text)
  expect([transaction, answer.buycredit, account.piggy]).toEqual([1, 345_678, 0])
  expect(app.model.wallet.balance).toBe(before + 345_678 + answer.levelbonuscredit)
})

test.each([
  ['', false],
  [', after a refused receipt,', true],
])('a piggy that burns down%s is empty and can’t be bought any more', async (_, refused) => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house, platform } = visitor
  const account = house.accounts.all[0]!
  Object.assign(account, { piggy: 1_000_000, piggyBurns: house.accounts.now() + 5 })
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  const buy = visitor.button('BREAK IT')!
  expect(buy.enabled).toBe(true)
  // News that don't tell of it leave it as it is.
  house.lobby.push(account, PUSH.progress, { exppercent: 50, clientdata: { reddot: [] } } as never)
  await visitor.until(() => app.model.md_Profile.profile_info.exppercent === 50)
  expect(app.model.mdMsg_PiggyCountDown.left).toBeGreaterThan(0)
  house.lobby.test.refuseReceipts = true
  platform.store = {
    ...platform.store,
    buy: async (product) => ({ product, receipt: { id: product, transaction: '1' } }),
  }
  if (refused) buy.onPress!()
  await visitor.until(() => visitor.says('$0.00'), 7)
  expect(buy.enabled).toBe(false)
})

/** Somebody whose calendar is due, and nothing else. */
async function returning() {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house } = visitor
  app.model.md_DailyBonus.istodayspin = true
  app.model.md_DailyLogin.istodaysignin = false
  app.model.specials = []
  const account = house.accounts.all[0]!
  account.calendar = { start: dayOf(house.accounts.now()), signed: [] }
  return { visitor, app, house, account, before: account.credit }
}

test('a calendar that was refused holds nobody up, and signs the day once when it comes', async () => {
  const { visitor, app, house, account, before } = await returning()
  house.lobby.steer({ fates: { [COMMAND.GETDailyLogin]: { status: 4 } } })
  app.flow.enter()
  await visitor.until(() => visitor.atHome)
  expect([account.calendar.signed, app.pages.any]).toEqual([[], false])

  for (const pause of [2.4, 0.1]) {
    // The second time there is nothing to wait for.
    await app.pages.show(PAGE_ID.DAILY_LOGIN_EVENT)
    const page = app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT)!
    await app.engine.live(pause)
    page.close()
    await visitor.until(() => !app.pages.any, 1)
  }
  expect([account.calendar.signed, account.credit - before]).toEqual([[0], 2_000])
  expect(app.model.wallet.balance).toBe(account.credit)
})

test('behind a gift the street shows what the game has brought, and the gift as soon as its coins fall', async () => {
  const { visitor, app, account } = await returning()
  account.credit = 123_456
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  void app.visits.goHome()
  await visitor.until(() => app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT))
  await visitor.pass(1)
  expect([visitor.says('123,456') !== undefined, visitor.says('125,456')]).toEqual([true, undefined])
  await visitor.until(() => visitor.says('125,456'), 2)
  expect(app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT)).toBeDefined()
})

test('the last of all days opens the award for all of them, which closes the calendar', async () => {
  const { visitor, app, account } = await returning()
  account.calendar.start -= 27
  account.calendar.signed = Array.from({ length: 27 }, (_, day) => day)
  app.flow.enter()
  await visitor.until(() => app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT))
  app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT)!.close()
  await visitor.until(() => visitor.says('You were here every day'), 7)
  app.pages.get(PAGE_ID.SHARED_COLLECT)!.close()
  await visitor.until(() => visitor.atHome && !app.pages.any)
})

test.each([
  ['closed early', false],
  ['watched to its end', true],
])('an ad that is %s pays: %s', async (_, watched) => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house } = visitor
  const before = app.model.wallet.balance
  let shown = 0
  const paid = visitor.offerAd(async () => {
    shown++
    return watched ? { name: 't_ad_01', currency: 'coins', amount: 1e9 } : undefined
  })
  await app.adMob.watchAD(0)
  await app.engine.live(0.5)
  const { countdown, award } = app.model.ad
  expect([shown, paid()]).toEqual([1, watched ? award : 0])
  const collect = app.pages.get(PAGE_ID.SHARED_COLLECT)
  expect([collect !== undefined, countdown.left > 0]).toEqual([watched, watched])
  expect(app.model.wallet.balance, 'it isn’t collected yet').toBe(before)
  collect?.close()
  expect(app.model.wallet.balance).toBe(house.accounts.all[0]!.credit)
})

test('an ad that the server refuses isn’t claimed again', async () => {
  const visitor = new Guest()
  await visitor.logIn()
  const paid = visitor.offerAd()
  visitor.house.lobby.test.fates.set(COMMAND.WatchAD, { status: LobbyStatus.RequestFail })
  await visitor.app.adMob.watchAD(0)
  expect(paid()).toBe(0)
})
