import { expect, test, vi } from 'vitest'
import { Guest } from '../../../test/guest'
import { type Bundle, Engine, NO_PICTURE, Scene } from '../../engine'
import { NumberLabel } from '../../lib/widgets'
import { COMMAND, PAGE_ID } from '../../model/g_variable'
import type { Bought } from '../../ui/awards'
import { LuckyReels } from './ctrl_reel'
import { GameController as LuckyBuyController } from './ctrl_state'
import type { LuckBuyLayer } from './ly_lucky_buy'

/** A visitor before the machine. What it wants to show next is only noted. */
async function open() {
  const visitor = new Guest()
  await visitor.logIn()
  // Its file doesn't come by the clock that runs here.
  await import('./ly_lucky_buy')
  const { pages } = visitor.app
  pages.queue(PAGE_ID.LUCK_BUY)
  await visitor.until(() => pages.get(PAGE_ID.LUCK_BUY))
  const page = pages.get(PAGE_ID.LUCK_BUY) as LuckBuyLayer
  const queue = vi.spyOn(pages, 'queue').mockImplementation(() => {})
  await visitor.until(() => page.lever.handle.enabled)
  return { visitor, page, queue }
}

/** What the reels show in their middle row. */
const middle = (reels: LuckyReels): string[] =>
  reels.children
    .filter(({ y }) => Math.abs(y - reels.height / 2) < 1)
    .map((cell) => (cell.children.find((child) => child instanceof NumberLabel) as NumberLabel).text)

test('the reels stop at the server’s offer, and that is what a buyer gets for that price', async () => {
  const { visitor, page, queue } = await open()
  const { app, platform } = visitor
  expect(page.buyButton.enabled).toBe(false)
  page.lever.handle.onPress?.()
  await visitor.until(() => page.buyButton.enabled)
  expect(page.lever.handle.enabled).toBe(false)
  const offer = middle(page.reels)
  expect(page.summary.map(({ text }) => text)).toEqual(offer)

  platform.store = {
    ...platform.store,
    buy: async (id) => ({ product: id, receipt: { id, transaction: 'first' } }),
  }
  const before = app.model.wallet.balance
  visitor.press(`BUY  ${offer[2]}`)
  await visitor.until(() => queue.mock.calls.length)
  const [dialog, { num, xpboost, levelbonuscredit }] = queue.mock.lastCall as unknown as [number, Bought]
  expect([dialog, String(xpboost), num.toLocaleString('en')]).toEqual([PAGE_ID.COLLECT, offer[0], offer[1]])
  expect(app.model.wallet.balance).toBe(before + num + levelbonuscredit)
  await visitor.until(() => !page.buyButton.enabled)
})

test('after a pull that was refused the lever is free again and the old offer stands', async () => {
  const { visitor, page } = await open()
  const offer = middle(page.reels)
  visitor.house.lobby.test.fates.set(COMMAND.SpinLuckyBuy, { status: 4 })
  page.lever.handle.onPress?.()
  await visitor.until(() => !page.lever.handle.enabled)
  await visitor.until(() => page.lever.handle.enabled)
  expect([middle(page.reels), page.summary.map(({ text }) => text)]).toEqual([offer, offer])
})

test('a pull whose answer was lost brings its offer all the same', async () => {
  const { visitor, page } = await open()
  visitor.house.lobby.test.fates.set(COMMAND.SpinLuckyBuy, 'lose')
  page.lever.handle.onPress?.()
  await visitor.until(() => page.buyButton.enabled, 40)
  expect([page.summary.map(({ text }) => text), page.lever.handle.enabled]).toEqual([middle(page.reels), false])
  expect(visitor.app.dialogs.any, 'nobody is asked to try again').toBe(false)
})

test('a purchase that the player cancels leaves the offer for sale', async () => {
  const { visitor, page, queue } = await open()
  page.lever.handle.onPress?.()
  await visitor.until(() => page.buyButton.enabled)
  page.buyButton.onPress?.()
  await visitor.until(() => !page.buyButton.enabled)
  await visitor.until(() => page.buyButton.enabled)
  expect(queue).not.toHaveBeenCalled()
})

test('each reel rests with its stop in the middle, also at the ends of its strip', () => {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const strip = Array.from({ length: 10 }, (_, pay) => ({ sym: 0, pay }))
  const landed: number[] = []
  const stopped = vi.fn()
  const res = { picture: () => NO_PICTURE } as unknown as Bundle
  const owner = { onLand: (reel: number) => void landed.push(reel), onAllStop: stopped }
  const reels = scene.add(new LuckyReels(res, [strip, strip, strip], [9, 0, 5], owner))
  expect(middle(reels)).toEqual(['9', '0', '$5'])
  for (const stops of [
    [0, 9, 1],
    [4, 0, 9],
  ]) {
    reels.spin(stops)
    engine.advance(8)
    expect(middle(reels)).toEqual([`${stops[0]}`, `${stops[1]}`, `$${stops[2]}`])
  }
  expect([landed, stopped.mock.calls.length]).toEqual([[0, 1, 2, 0, 1, 2], 2])
})

test('a pull rests while the reels run, and tells each of its states once', () => {
  const told: string[] = []
  const controller = new LuckyBuyController((state) => told.push(state))
  controller.be_notify_reelallstop()
  controller.nextState()
  expect(told.splice(0)).toEqual(['K_SPIN', 'K_SPINSTOPING'])
  controller.be_notify_reelallstop()
  expect(told).toEqual(['K_PRE_SHOWWIN', 'K_SHOWWIN', 'K_WAIT', 'K_ENDGAME'])
  expect(controller.state).toBe('K_IDLE')
})
