import type { Page } from 'playwright-core'
import { createServer } from 'vite'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { openChromium } from '../../test/chromium'
import type { Platform, StorePurchase } from './platform'

declare global {
  interface Window {
    phone: Platform
  }
}

/** The pretended phone in a real browser, on an empty page. */
let page: Page
let address: string
let close: () => Promise<unknown>

beforeAll(async () => {
  const browser = await openChromium()
  const server = await createServer({ logLevel: 'warn', server: { port: 0, hmr: false } })
  await server.listen()
  close = () => Promise.all([browser.close(), server.close()])
  address = `${server.resolvedUrls!.local[0]}empty`
  page = await browser.newPage()
  await page.route('**/empty*', (route) => route.fulfill({ contentType: 'text/html', body: '<body></body>' }))
})
afterAll(() => close?.())

async function start(query = '', at = address): Promise<void> {
  await page.goto(at + query)
  await page.evaluate(`import('/src/platform/phone.ts').then((module) => { window.phone = module.phonePlatform() })`)
}
beforeEach(() => start())

/** Nobody reads a question in no time. */
const READING = 350

async function press(name: string): Promise<void> {
  const button = page.getByRole('button', { name, exact: true })
  await button.waitFor()
  await page.waitForTimeout(READING)
  await button.click()
}

test('taps in a hurry don’t answer a question that has just come', async () => {
  const left = await page.evaluate(() => {
    void window.phone.social.login()
    const cancel = [...document.querySelectorAll('dialog button')].at(-1)!
    for (let taps = 0; taps < 2; taps++)
      for (const event of [new PointerEvent('pointerdown', { bubbles: true }), new MouseEvent('click', { detail: 1 })])
        cancel.dispatchEvent(event)
    return document.querySelectorAll('dialog').length
  })
  expect(left).toBe(1)
  await press('Cancel')
  expect(await page.locator('dialog').count()).toBe(0)
})

test('an ad can be closed at any time, and rewards who watches it for three seconds', async () => {
  const show = () => page.evaluate(() => window.phone.ads.show())
  expect(await show()).toBeUndefined()
  await page.evaluate(() => window.phone.ads.load())
  const first = show()
  expect(await page.getByRole('button', { name: 'Finish' }).isDisabled()).toBe(true)
  await press('Close')
  expect(await first).toBeUndefined()
  expect(await page.evaluate(() => window.phone.ads.ready)).toBe(false)

  await page.evaluate(() => window.phone.ads.load())
  const begin = Date.now()
  const second = show()
  await press('Finish')
  expect(await second).toEqual({ name: 't_ad_01', currency: 'coins', amount: 1 })
  expect(Date.now() - begin).toBeGreaterThan(2900)
})

test('the store sells its products once each time, cancels and fails', async () => {
  const buy = (product: string) =>
    page.evaluate(
      (id) =>
        window.phone.store.buy(id).then(
          (purchase) => (purchase?.receipt ?? 'cancelled') as string | { id: string; transaction: string },
          () => 'failed',
        ),
      product,
    )
  const products = await page.evaluate(() => window.phone.store.products())
  expect([products.length, products[0], products.at(-1)]).toEqual([64, 'shopmall_lv_01', 'shopall_30'])
  expect(await buy('something else')).toBe('failed')
  const results: Awaited<ReturnType<typeof buy>>[] = []
  for (const choice of ['Buy', 'Buy', 'Fail', 'Cancel']) {
    const result = buy('piggy_lv_10')
    await press(choice)
    results.push(await result)
  }
  const bought = { id: 'piggy_lv_10', transaction: expect.any(String) }
  expect(results.slice(0, 2)).toMatchObject([bought, bought])
  expect(results[0]).not.toEqual(results[1])
  expect(results.slice(2)).toEqual(['failed', 'cancelled'])
})

test('what a parent was asked for is paid later, and told at the next start', async () => {
  const purchase = page.evaluate(() => window.phone.store.buy('piggy_lv_01'))
  await press('Ask a parent')
  expect(await purchase).toBeUndefined()
  const told = () =>
    page.evaluate(async () => {
      const paid: StorePurchase[] = []
      await window.phone.store.start(async (one) => void paid.push(one))
      return paid
    })
  await start()
  expect(await told()).toMatchObject([{ product: 'piggy_lv_01', receipt: { id: 'piggy_lv_01' } }])
  expect(await told()).toEqual([])
})

test('a social login outlives a restart, until the logout', async () => {
  const state = () =>
    page.evaluate(() => {
      const { loggedIn, userId, token, permissions } = window.phone.social
      return [loggedIn, userId, token, permissions.length]
    })
  const login = () => page.evaluate(() => window.phone.social.login())
  const cancelled = login()
  await page.getByRole('dialog').waitFor()
  await page.keyboard.press('Escape')
  expect([await cancelled, await state()]).toEqual([false, [false, '', '', 0]])
  const done = login()
  await press('Kim Larsen')
  expect(await done).toBe(true)
  await start()
  expect(await state()).toEqual([true, 'social-2', 'token-of-social-2', 2])
  expect(await page.evaluate(() => window.phone.social.ask(['email']))).toBe(true)
  const more = page.evaluate(() => window.phone.social.ask(['email', 'friends']))
  await press('Not now')
  expect(await more).toBe(false)
  await page.evaluate(() => window.phone.social.logout())
  expect(await state()).toEqual([false, '', '', 0])
})

test('secrets outlive a restart, and nobody reads them in the storage', async () => {
  await page.evaluate(() => window.phone.secrets.set('fb_info', 'my token'))
  await start()
  expect(await page.evaluate(() => window.phone.secrets.get('fb_info'))).toBe('my token')
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('my token')
})

test('a page that came over an open connection keeps secrets for itself, and sells', async () => {
  const open = 'http://street.example/'
  await page.route(`${open}src/**`, async (route) => {
    const url = route.request().url().replace(open, address.replace('empty', ''))
    await route.fulfill({ response: await route.fetch({ url }) })
  })
  await start('', `${open}empty`)
  expect(await page.evaluate(() => [isSecureContext, 'subtle' in crypto])).toEqual([false, false])
  await page.evaluate(() => window.phone.secrets.set('fb_info', 'my token'))
  expect(await page.evaluate(() => window.phone.secrets.get('fb_info'))).toBe('my token')
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('fb_info')
  const purchase = page.evaluate(() => window.phone.store.buy('shopall_01'))
  await press('Buy')
  expect((await purchase)?.product).toBe('shopall_01')
})

test('the address says which phone it is; search paths of the last run hold, unless they are damaged', async () => {
  const about = () =>
    page.evaluate(() => {
      const { native, system, appVersion, systemVersion, files } = window.phone
      return [native, system, appVersion, systemVersion, files.searchPaths]
    })
  expect(await about()).toEqual([true, 'ios', '1.4.0', '11.0', []])
  await page.evaluate(() => localStorage.setItem('HotUpdateSearchPaths', '["a/","w/"]'))
  await start('?system=android&version=1.5.0&systemVersion=12')
  expect(await about()).toEqual([true, 'android', '1.5.0', '12', ['a/', 'w/']])
  await page.evaluate(() => localStorage.setItem('HotUpdateSearchPaths', '["a/'))
  await start()
  expect((await about())[4]).toEqual([])
})
