import type { Browser } from 'playwright-core'
import { build } from 'vite'
import { afterAll, beforeAll } from 'vitest'
import type { IndexedStore } from '../server/store/indexed'
import { openChromium } from './chromium'
import { testStore } from './stores'

declare const street: { IndexedStore: typeof IndexedStore }
declare global {
  interface Window {
    store: IndexedStore
  }
}

let browser: Browser
let program: string
beforeAll(async () => {
  browser = await openChromium()
  const lib = { entry: 'server/store/indexed.ts', formats: ['iife' as const], name: 'street' }
  const built = await build({ configFile: false, logLevel: 'warn', build: { write: false, lib } })
  if (Array.isArray(built)) program = built[0]!.output[0].code
})
afterAll(() => browser?.close())

testStore('a browser', async () => {
  const page = await browser.newPage()
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '' }))
  await page.goto('http://localhost/')
  await page.addScriptTag({ content: program })
  await page.evaluate(async () => {
    window.store = await street.IndexedStore.open('street')
  })
  return {
    store: {
      read: (keys) => page.evaluate((keys) => window.store.read(keys), keys),
      list: (...from) => page.evaluate((from) => window.store.list(...from), from),
      commit: (changes) => page.evaluate((changes) => window.store.commit(changes), changes),
      close: () => page.close(),
    },
  }
})
