import { expect, test, vi } from 'vitest'
import { Guest } from '../../../../test/guest'
import { type Bundle, NO_PICTURE } from '../../../engine'
import { NumberLabel } from '../../../lib/widgets'
import { COMMAND, PAGE_ID } from '../../../model/g_variable'
import type { Bought, PaidAward } from '../../../ui/awards'
import type { DailyWheelLayer } from '.'
import { DAILY, PrizeWheel, SUPER } from './prize_wheel'

/** A visitor before the daily wheel. What the wheel wants to show next is only noted. */
async function open() {
  const visitor = new Guest()
  await visitor.logIn()
  // Its file doesn't come by the clock that runs here.
  await import('.')
  const { pages } = visitor.app
  pages.queue(PAGE_ID.DAILY_BONUS)
  await visitor.until(() => pages.get(PAGE_ID.DAILY_BONUS))
  const page = pages.get(PAGE_ID.DAILY_BONUS) as DailyWheelLayer
  const queue = vi.spyOn(pages, 'queue').mockImplementation(() => {})
  await visitor.until(() => page.freeSpin.enabled)
  return { visitor, page, queue }
}

/** The amount that stands upright before the pointer. */
function shown(wheel: PrizeWheel): number | undefined {
  const upright = (degrees: number) => Math.abs(((((degrees + 180) % 360) + 360) % 360) - 180) < wheel.sector / 2
  const piece = wheel.children.find(({ rotation }) => upright(rotation + wheel.rotation))
  return piece?.children.find((child) => child instanceof NumberLabel)?.number
}

test('both wheels stop at what the server has drawn, and exactly that is celebrated', async () => {
  const { visitor, page, queue } = await open()
  const { app, platform } = visitor
  const before = app.model.wallet.balance
  page.freeSpin.onPress?.()
  expect(page.freeSpin.enabled).toBe(false)
  await visitor.until(() => queue.mock.calls.length)
  const [id, award] = queue.mock.lastCall as [number, PaidAward]
  const won = app.model.md_Profile.profile_info.credit - before
  expect([id, award.num, shown(page.anm.daily)]).toEqual([PAGE_ID.SHARED_COLLECT, won, won])
  expect(app.model.wallet.balance, 'it isn’t collected yet').toBe(before)
  expect(page.closeButton.visible, 'the award leads on').toBe(false)

  award.onCollect?.()
  expect([page.boughtSpin.enabled, page.closeButton.visible]).toEqual([false, false])
  await visitor.until(() => page.boughtSpin.enabled)
  const sold: string[] = []
  platform.store = {
    ...platform.store,
    buy: async (id) => {
      sold.push(id)
      return { product: id, receipt: { id, transaction: 'first' } }
    },
  }
  visitor.press('$2.99')
  await visitor.until(() => queue.mock.calls.length > 1)
  const [dialog, bought] = queue.mock.lastCall as [number, Bought]
  expect([dialog, bought.num, sold.length]).toEqual([PAGE_ID.COLLECT, shown(page.anm.super), 1])
  expect(app.model.wallet.balance).toBe(before + won + bought.num + bought.levelbonuscredit)
})

test('an award that doesn’t come leaves a way out, and its coins', async () => {
  const { visitor, page, queue } = await open()
  const { app, house } = visitor
  page.freeSpin.onPress?.()
  await visitor.until(() => queue.mock.calls.length)
  await visitor.until(() => page.closeButton.visible, 20)
  expect(app.model.wallet.balance).toBe(house.accounts.all[0]!.credit)
})

test('after a spin that was refused the player can try again or leave', async () => {
  const { visitor, page, queue } = await open()
  visitor.house.lobby.test.fates.set(COMMAND.DailyAward, { status: 4 })
  page.freeSpin.onPress?.()
  await visitor.until(() => page.freeSpin.enabled)
  expect([page.closeButton.visible, page.anm.daily.rotation, queue.mock.calls.length]).toEqual([true, 0, 0])
})

test.each(['lose', 'close'] as const)(
  'a spin whose answer was lost (%s) leads on to the richer wheel',
  async (fate) => {
    const { visitor, page } = await open()
    const { app, house } = visitor
    const before = app.model.wallet.balance
    house.lobby.test.fates.set(COMMAND.DailyAward, fate)
    page.freeSpin.onPress?.()
    await visitor.until(() => visitor.says('The wheel has turned'), 30)
    visitor.press('OK')
    await visitor.until(() => page.boughtSpin.enabled)
    expect([page.freeSpin.visible, app.dialogs.any]).toEqual([false, false])
    expect([app.model.wallet.balance, before < app.model.wallet.balance]).toEqual([house.accounts.all[0]!.credit, true])
  },
)

test('a purchase that the player cancels gives the bought spin back', async () => {
  const { visitor, page, queue } = await open()
  page.changeWheel()
  await visitor.until(() => page.boughtSpin.enabled)
  page.boughtSpin.onPress?.()
  expect([page.boughtSpin.enabled, page.closeButton.visible]).toEqual([false, true])
  await visitor.until(() => page.boughtSpin.enabled)
  expect([page.closeButton.visible, queue.mock.calls.length]).toEqual([true, 0])
})

test.each([
  ['daily', DAILY, [500, 500, 300, 200, 100], ['red', 'red', 'blue', 'gold', 'gold']],
  ['daily', DAILY, [100, 900], ['blue', 'red']],
  ['super', SUPER, [100, 500, 300, 500], ['normal', 'sp', 'normal', 'sp']],
])('the %s wheel writes its best amounts in colours of their own', (_, look, pays, colours) => {
  const fonts: string[] = []
  const picture = (name: string) => {
    if (name.startsWith('dw_num_')) fonts.push(name.slice(7))
    return NO_PICTURE
  }
  // Segments that pay no coins have no place on the wheel.
  const config = [...pays.map((pay) => ({ type: 0, pay })), { type: 2, pay: 0 }]
  const wheel = new PrizeWheel({ picture } as Bundle, config, look)
  expect([fonts, wheel.sector]).toEqual([colours, 360 / pays.length])
})
