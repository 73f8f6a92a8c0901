import { expect, test, vi } from 'vitest'
import { MemoryStore } from '../server/store/memory'
import { PAGE_ID } from '../src/model/g_variable'
import type { Store } from '../src/platform/platform'
import { RateUs } from '../src/ui/panels/RateUs'
import { Guest } from './guest'

/** A store in which the player decides: buys, turns back, or has no money. */
function storeWhere(decide: () => 'buy' | 'cancel' | 'fail'): Store {
  let sold = 0
  return {
    start: async () => {},
    products: async () => [],
    async buy(id) {
      const choice = decide()
      if (choice === 'fail') throw new Error('no money')
      return choice === 'buy' ? { product: id, receipt: { id, transaction: `t${++sold}`, time: 0 } } : undefined
    },
  }
}

async function shopper(decide: () => 'buy' | 'cancel' | 'fail' = () => 'buy') {
  const visitor = new Guest()
  visitor.platform.store = storeWhere(decide)
  visitor.house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  return visitor
}

/** The store tells of payments for which nobody waits. */
async function hearStore({ app, platform }: Guest) {
  let tell!: Parameters<Store['start']>[0]
  platform.store.start = async (told) => {
    tell = told
  }
  await app.iap.start()
  return tell
}

const balances = ({ app, house }: Guest) => [app.model.wallet.balance, house.accounts.all[0]!.credit]

test('a purchase is counted, collected and paid once, and the page that sold it closes', async () => {
  const visitor = await shopper()
  const { app } = visitor
  await app.pages.show(PAGE_ID.SHOP)
  visitor.press('$1.99')
  await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
  expect(() => visitor.press('COLLECT')).toThrow()
  await visitor.until(() => visitor.says('277,750'), 20)
  await visitor.until(() => {
    app.pages.get(PAGE_ID.COLLECT)?.close()
    return !app.pages.any
  })
  expect(balances(visitor)).toEqual([377_750, 377_750])
})

test('who has left the page that sells finds the coins in the balance', async () => {
  const visitor = await shopper()
  const { app } = visitor
  await app.pages.show(PAGE_ID.SHOP)
  visitor.press('$1.99')
  app.pages.get(PAGE_ID.SHOP)!.close()
  await visitor.pass(2)
  expect([app.pages.any, ...balances(visitor)]).toEqual([false, 377_750, 377_750])
})

test.each(['cancel', 'fail'] as const)(
  'when the player’s purchase ends with "%s", the prices can be pressed again',
  async (choice) => {
    let next: 'buy' | 'cancel' | 'fail' = choice
    const visitor = await shopper(() => next)
    const { app } = visitor
    await app.pages.show(PAGE_ID.SHOP)
    visitor.press('$1.99')
    expect(() => visitor.press('$4.99')).toThrow()
    next = 'buy'
    await visitor.until(() => {
      try {
        visitor.press('$4.99')
        return true
      } catch {
        return false
      }
    })
    await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
    expect(balances(visitor)).toEqual([877_700, 877_700])
  },
)

test('a payment is written down before those that were made earlier have their answer', async () => {
  const visitor = await shopper()
  const { house, platform } = visitor
  const tell = await hearStore(visitor)
  house.lobby.test.fates.set(1_000_020, 'lose')
  const receipts = ['a', 'b'].map((transaction) => ({ id: 'piggy_lv_01', transaction }))
  for (const receipt of receipts) await tell({ product: 'piggy_lv_01', receipt })
  const open = JSON.parse((await platform.secrets.get('open_receipts'))!)
  expect(open.map(({ content }: { content: unknown }) => content)).toEqual(receipts)
  await visitor.pass(60)
  expect(await platform.secrets.get('open_receipts')).toBe('[]')
})

test('a late payment that can’t be written down isn’t taken, so the store tells of it again', async () => {
  const visitor = await shopper()
  const tell = await hearStore(visitor)
  visitor.platform.secrets.set = () => Promise.reject(new Error('the disk is full'))
  await expect(tell({ product: 'piggy_lv_01', receipt: {} })).rejects.toThrow('full')
})

test('a purchase whose answer is lost is paid once, without another payment', async () => {
  const visitor = await shopper()
  const { app, house } = visitor
  await app.pages.show(PAGE_ID.SHOP)
  house.lobby.test.fates.set(1_000_020, 'lose')
  visitor.press('$1.99')
  await visitor.until(() => visitor.says('Your purchase is safe'))
  visitor.press('OK')
  visitor.press('$1.99')
  expect(visitor.says('open the shop again')).toBeDefined()
  await visitor.pass(60)
  expect(balances(visitor)).toEqual([377_750, 377_750])
  expect(await visitor.platform.secrets.get('open_receipts')).toBe('[]')
})

test('a piggy that is paid for on a dead line is empty when its page is opened anew', async () => {
  const visitor = await shopper(() => {
    visitor.silent = true
    return 'buy'
  })
  const { app, house } = visitor
  house.accounts.all[0]!.piggy = 800_000
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  visitor.press('BREAK IT')
  await visitor.until(() => visitor.says('Your purchase is safe'))
  visitor.silent = false
  visitor.press('OK')
  app.pages.close(PAGE_ID.PIGGY_BANK)
  await visitor.until(() => app.connect.open && !app.dialogs.any && visitor.atHome)
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  expect(visitor.says('$0.00')).toBeDefined()
})

test.each([
  ['once it is empty', { delay: 0 }, 'its coins are in your balance'],
  ['while the answer is awaited', 'lose', 'Your purchase is safe'],
] as const)('a piggy that a parent has paid for isn’t sold again %s', async (_, fate, words) => {
  const decide = vi.fn(() => 'buy' as const)
  const visitor = await shopper(decide)
  const { app, house } = visitor
  const tell = await hearStore(visitor)
  house.accounts.all[0]!.piggy = 800_000
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  house.lobby.test.fates.set(1_000_020, fate)
  await tell({ product: 'piggy_lv_01', receipt: { id: 'piggy_lv_01', transaction: 'a' } })
  await visitor.pass(1)
  visitor.press('BREAK IT')
  await visitor.until(() => visitor.says(words))
  await visitor.pass(60)
  expect(decide).not.toHaveBeenCalled()
  expect(balances(visitor)).toEqual([908_000, 908_000])
})

test('a receipt that no server has settled for a day keeps nobody from buying a piggy', async () => {
  const visitor = await shopper()
  const { app, house, platform } = visitor
  house.accounts.all[0]!.piggy = 800_000
  const open = { shopid: 'piggy_lv_01', num: 2, content: {}, at: Date.now() - 86_400_000 }
  await platform.secrets.set('open_receipts', JSON.stringify([open]))
  await app.pages.show(PAGE_ID.PIGGY_BANK)
  visitor.press('BREAK IT')
  await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
})

test.each([
  ['as the store gives it', (content: unknown) => typeof content === 'object', ['object']],
  [
    'as a text to servers that know nothing else',
    (content: unknown) => typeof content === 'string',
    ['object', 'string'],
  ],
])('a receipt goes out %s', async (_name, knows, sent) => {
  const visitor = await shopper()
  const { app } = visitor
  const seen: string[] = []
  visitor.amend = (frame) => {
    if (typeof frame !== 'string' || !frame.startsWith('{"commandid":1000020')) return frame
    const call = JSON.parse(frame)
    const { content } = call.data
    seen.push(typeof content)
    return knows(content) ? frame : JSON.stringify({ ...call, data: { ...call.data, content: 'unknown' } })
  }
  await app.pages.show(PAGE_ID.SHOP)
  visitor.press('$1.99')
  await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
  expect([seen, balances(visitor)]).toEqual([sent, [377_750, 377_750]])
  expect(await visitor.platform.secrets.get('open_receipts')).toBe('[]')
})

test('a purchase over which the line is lost twice is paid in the same run', async () => {
  const visitor = await shopper()
  const { app, house } = visitor
  await app.pages.show(PAGE_ID.SHOP)
  house.lobby.test.fates.set(1_000_020, 'close')
  visitor.press('$1.99')
  await visitor.until(() => !app.connect.open)
  house.lobby.test.fates.set(1_000_020, 'close')
  await visitor.pass(120)
  expect(balances(visitor)).toEqual([377_750, 377_750])
  expect(house.lobby.test.fates.size).toBe(0)
})

test('a receipt that is too long for the server costs the line ever more rarely, and others are paid meanwhile', async () => {
  const visitor = await shopper()
  const { app, platform } = visitor
  const { store } = platform
  const proof = 'x'.repeat(250_000)
  platform.store = { ...store, buy: async (product) => ({ product, receipt: { id: product, proof } }) }
  let losses = 0
  visitor.amend = (frame) => {
    if (frame.length > proof.length) losses++
    return frame
  }
  await app.iap.purchase('shopmall_lv_01', PAGE_ID.SHOP)
  platform.store = store
  await visitor.until(() => visitor.atHome && app.connect.open)
  expect(await app.iap.purchase('shopmall_lv_01', PAGE_ID.SHOP)).toHaveProperty('buycredit')
  await visitor.pass(600)
  expect(losses).toBeGreaterThan(1)
  expect(losses).toBeLessThan(7)
  expect(balances(visitor)).toEqual([377_750, 377_750])
  visitor.house.lobby.test.fates.set(1_000_020, 'lose')
  void app.iap.purchase('shopmall_lv_01', PAGE_ID.SHOP)
  await visitor.pass(60)
  expect(balances(visitor)).toEqual([655_500, 655_500])
})

test('a refused receipt is told and pays nothing', async () => {
  const visitor = await shopper()
  visitor.house.lobby.test.refuseReceipts = true
  await visitor.app.pages.show(PAGE_ID.SHOP)
  visitor.press('$1.99')
  await visitor.until(() => visitor.says('Not accepted'))
  expect(balances(visitor)).toEqual([100_000, 100_000])
})

/** Opens a game and presses its spin button with an empty purse. */
async function spinWithoutCoins(visitor: Guest) {
  const { app, house } = visitor
  house.accounts.all[0]!.credit = 1
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  app.visits.game!.controller.press()
  await visitor.until(() => app.pages.get(PAGE_ID.SECRET_OFFER))
}

test('the offer comes once when the coins run out, and leads to the shop on the street', async () => {
  const visitor = await shopper()
  const { app } = visitor
  await spinWithoutCoins(visitor)
  app.lowBalance()
  await visitor.pass(4.5)
  app.pages.get(PAGE_ID.SECRET_OFFER)!.close()
  expect(app.pages.any).toBe(false)

  await app.visits.goHome()
  app.lowBalance()
  await visitor.until(() => app.pages.get(PAGE_ID.SECRET_OFFER))
  app.pages.get(PAGE_ID.SECRET_OFFER)!.close()
  expect(app.pages.get(PAGE_ID.SECRET_OFFER), 'it stays until it was seen').toBeDefined()
  await visitor.until(() => {
    app.pages.get(PAGE_ID.SECRET_OFFER)?.close()
    return app.pages.get(PAGE_ID.SHOP)
  })
})

test('coins bought over a game can be played at once', async () => {
  const visitor = await shopper()
  const { app, house } = visitor
  await spinWithoutCoins(visitor)
  visitor.press('$0.99')
  await visitor.until(() => {
    app.pages.get(PAGE_ID.COLLECT)?.close()
    return !app.pages.any && app.visits.game?.controller.state === 'IDLE'
  }, 30)
  await visitor.until(() => balances(visitor)[0] === 202_001)
  const { controller } = app.visits.game!
  controller.press()
  await visitor.until(() => controller.state !== 'IDLE')
  expect(house.accounts.all[0]!.credit).toBeLessThan(202_001)
})

test.each([
  ['ios', '9.3.5', 'page'],
  ['ios', '10.2', 'page'],
  ['ios', '10.3', 'phone'],
  ['android', '9', 'page'],
  ['', '', 'nobody'],
] as const)('on "%s" %s the %s asks for a rating, once', async (system, systemVersion, who) => {
  const visitor = await shopper()
  const { app, platform } = visitor
  let asked = 0
  Object.assign(platform, { system, systemVersion, native: system !== '', review: () => asked++ })
  RateUs(app)
  await visitor.pass(1)
  expect([app.pages.any, asked]).toEqual([who === 'page', who === 'phone' ? 1 : 0])
  if (who === 'page') {
    visitor.press('RATE US')
    expect(platform.opened.map((address) => address.endsWith('?action=write-review'))).toEqual([system === 'ios'])
  }
  RateUs(app)
  await visitor.pass(1)
  expect([app.pages.any, asked]).toEqual([false, who === 'phone' ? 1 : 0])
})

test('a great win is the moment to ask for a rating', async () => {
  const visitor = await shopper()
  const { app, platform, house } = visitor
  platform.systemVersion = '9.3.5'
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  house.games.test.results.push('big')
  app.visits.game!.controller.press()
  await visitor.until(() => app.pages.get(PAGE_ID.RATEUS), 60)
})

test('the award for connecting an account is collected once; then come today’s offers, each closed by a touch', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.test.set({ players: 'nothing due' })
  house.lobby.test.specials = ['one', 'two']
  const account = { id: 'social-1', name: 'Robin', email: '', picture: '', token: 'token-of-social-1' }
  await visitor.logIn(account, () => app.pages.get(PAGE_ID.SHARED_COLLECT))
  const [before, after] = balances(visitor)
  expect(visitor.says((after! - before!).toLocaleString('en-US'))).toBeDefined()
  visitor.app.pages.get(PAGE_ID.SHARED_COLLECT)!.close()
  expect(balances(visitor)).toEqual([after, after])
  for (const address of ['one', 'two']) {
    await visitor.until(() => app.pages.get(PAGE_ID.TODAYSPECIAL))
    expect(app.pages.get(PAGE_ID.TODAYSPECIAL)).toMatchObject({ opening: { custom: { address } } })
    app.pages.get(PAGE_ID.TODAYSPECIAL)!.close()
  }
  await visitor.until(() => visitor.atHome)
  expect([app.pages.any, app.model.md_Facebook.award]).toEqual([false, 0])
})

test('a store without a list of products starts the application anew, once', async () => {
  const visitor = new Guest()
  const { app, platform } = visitor
  const products = async () => {
    throw new Error('no list')
  }
  platform.store = { ...storeWhere(() => 'buy'), products }
  await app.iap.start()
  await app.iap.start()
  expect(platform.restarts).toBe(1)
})

test('a build for trying out buys without a store', async () => {
  const visitor = await shopper(() => 'fail')
  const { app } = visitor
  Object.assign(app, { debug: true })
  await app.pages.show(PAGE_ID.SHOP)
  visitor.press('$19.99')
  await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
  expect(app.model.md_Profile.boost.left).toBeGreaterThan(86_000)
  expect(balances(visitor)).toEqual([4_342_000, 4_342_000])
})

test('while nothing can be saved, games and shop say so, and a receipt is paid afterwards', async () => {
  const visitor = await shopper()
  const { app, house } = visitor
  const { book } = house.accounts
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const full = vi.spyOn(MemoryStore.prototype, 'commit').mockRejectedValue(new Error('the disk is full'))
  const complaint = vi.spyOn(console, 'error').mockReturnValue()
  house.accounts.keep(house.accounts.all[0]!)
  await vi.waitUntil(() => book.failing)
  await app.iap.purchase('shopmall_lv_01', PAGE_ID.SHOP)
  expect(visitor.says('Your purchase is safe')).toBeDefined()
  expect(balances(visitor)).toEqual([100_000, 100_000])
  visitor.press('OK')
  app.visits.game!.controller.press()
  await visitor.until(() => visitor.says('Nothing can be saved'))
  visitor.press('OK')
  await visitor.until(() => visitor.says('The street is being swept'))
  full.mockRestore()
  await vi.waitUntil(() => !book.failing, 3_000)
  expect(complaint).toHaveBeenCalledOnce()
  complaint.mockRestore()
  await visitor.pass(60)
  expect([visitor.atHome, ...balances(visitor)]).toEqual([true, 377_750, 377_750])
})
