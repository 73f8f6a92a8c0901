/*
 * Plays the application in a real Chromium, from the login to a game and back, and in windows
 * shaped like phones. One browser and, unless an address is given, one server serve all the tests.
 * The first test drives the shared `page`; the others open pages of their own and close them.
 * Pages from `open` report their errors to the one list `faults`, so an expectation that it is
 * empty also covers pages opened earlier.
 */
import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { program } from '../scripts/program'
import { type RunningServer, startServer } from '../server/main'
import type { Application } from '../src/application'
import { PAGE_ID } from '../src/model/g_variable'
import { openChromium } from './chromium'
import * as screen from './screen'

/** A small window is drawn much faster where there is no graphics card. */
const SMALL = { width: 640, height: 360 }

/** Where an application runs already, for testing; without it, this one is built and served here. */
let address = process.env.PLAY_AT
/**
 * Stays undefined when `PLAY_AT` names an application; there is then nothing to stop.
 */
let server: RunningServer | undefined
let browser: Browser
let page: Page
const faults: string[] = []

beforeAll(async () => {
  browser = await openChromium()
  if (!address) {
    // Port 0 lets the system choose a free one, so the address is known only after the start.
    server = await startServer({ port: 0, sources: await program('tested'), pretend: true, testing: true })
    address = `http://localhost:${server.port}`
  }
  page = await open({ viewport: SMALL })
})
afterAll(async () => {
  await browser?.close()
  await server?.stop()
})

async function open(options: BrowserContextOptions): Promise<Page> {
  const page = await browser.newPage(options)
  page.on('pageerror', (error) => faults.push(String(error)))
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(message.text())
  })
  return page
}

const find = (name: string) => screen.find(page, name)
const press = (name: string) => screen.press(page, name)
const until = (happened: (application: Application) => unknown) => screen.until(page, happened)

test('a guest logs in, walks the street, plays, reads the help and comes home', async () => {
  await page.goto(`${address}/phone.html`)
  await screen.arrive(page)
  await screen.passBy(page)

  // A fling takes the street along, and back.
  const { x } = await find('QVR-APP-00005')
  // The first drag goes 350 to the left, the second 450 to the right. Only the first is checked,
  // as `to < from` holds for 150 < 500 and not for 600 < 150.
  for (const [from, to] of [
    [500, 150],
    [150, 600],
  ] as const) {
    await page.mouse.move(from, 150)
    await page.mouse.down()
    await page.mouse.move(to, 150, { steps: 6 })
    await page.mouse.up()
    // The street glides on after the release and has to rest before a position is read or pressed.
    await page.waitForTimeout(1500)
    if (to < from) expect((await find('QVR-APP-00005')).x).toBeLessThan(x)
  }
  await press('QVR-APP-00005')
  await until(({ visits }) => visits.game?.controller.state === 'IDLE' && !visits.loading)

  const bet = () => page.evaluate(() => window.application.visits.game!.bets.cents)
  const before = await bet()
  await press('more')
  expect(await bet()).toBeGreaterThan(before)
  await press('less')
  expect(await bet()).toBe(before)

  await press('help')
  await find('help pages')
  await page.keyboard.press('KeyH')
  await until(({ visits }) => visits.game?.controller.held === false)

  // Great wins and free games would bring pages of their own.
  await fetch(`${address}/test`, { method: 'POST', body: JSON.stringify({ results: Array(20).fill('nothing') }) })
  const credit = await page.evaluate(() => window.application.model.wallet.balance)
  const spin = await find('spin')
  // Held down, not clicked: the mouse is let go only when autoplay has started.
  await page.mouse.move(spin.x, spin.y)
  await page.mouse.down()
  await until(({ visits }) => visits.game?.controller.autoplay.running)
  await page.mouse.up()
  await until(({ visits }) => visits.game!.controller.autoplay.played >= 2)
  await press('spin')
  await until(({ visits }) => visits.game?.controller.autoplay.running === false)
  // Rounds that win nothing still cost their bet, so the balance must have moved.
  expect(await page.evaluate(() => window.application.model.wallet.balance)).not.toBe(credit)

  // The last round may still be running when autoplay is off, so the way home waits for its end.
  await until(({ visits }) => ['IDLE', 'WAIT'].includes(visits.game!.controller.state))
  await press('home')
  await until(({ engine, lobby }) => engine.scenes.top === lobby)
  await find('QVR-APP-00005')
  expect(faults).toEqual([])
  // Its drawing would take the time of those that follow.
  await page.close()
}, 240_000)

test('a page that brings its own servers opens without a fault', async () => {
  const page = await open({ viewport: SMALL })
  await page.goto(`${address}/offline.html`)
  await screen.find(page, 'play')
  expect(faults).toEqual([])
  await page.close()
}, 60_000)

test('the picture fills touch screens of every shape, and a finger plays', async () => {
  const play = async (width: number, height: number) => {
    const phone = await open({ viewport: { width, height }, hasTouch: true, isMobile: true })
    // Returns as soon as the server's answer begins; `find` does the waiting for the picture.
    await phone.goto(`${address}/phone.html`, { waitUntil: 'commit' })
    const { x, y } = await screen.find(phone, 'play')
    const bare = await phone.evaluate(() => {
      const { left, top, right, bottom } = document.querySelector('canvas')!.getBoundingClientRect()
      // The bare length at each edge: 0 where the canvas ends with the window, negative where it
      // goes beyond. A canvas from -10 to 400 in a window 390 wide gives -10 on both sides and
      // passes.
      return [left, top, innerWidth - right, innerHeight - bottom].map(Math.round)
    })
    expect(bare.filter((length) => length > 0)).toEqual([])
    await phone.touchscreen.tap(x, y)
    await phone.waitForFunction(() => window.application.lobby, undefined, { timeout: 60_000 })
    await phone.close()
  }
  await Promise.all([play(844, 390), play(1024, 768), play(390, 844)])
}, 120_000)

test('over an upright game in the hand a page lies on its side, and what comes over it does, too', async () => {
  const phone = await open({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  await phone.goto(`${address}/?game=QVR-APP-00044`)
  await screen.until(phone, ({ visits }) => visits.game?.controller.state === 'IDLE' && !visits.loading)
  // This function runs inside the page, where nothing of this module can be reached, so the ids
  // come in as arguments.
  const turned = await phone.evaluate(
    async ([large, small]) => {
      const { pages, dialogs, engine } = window.application
      // Shown alone, the small page stands upright, with rotation 0. It is closed and then opened
      // again over the board, where it has to turn by 90 as the board does.
      const alone = await pages.show(small!)
      const upright = engine.top.children.at(-1)!.rotation
      pages.close(small!)
      for (const page of [large!, small!]) await pages.show(page, { gameid: 'QVR-APP-00044', top_type: 1 })
      dialogs.tell('One moment', 'There is something to read.')
      return [alone, upright, ...engine.top.children.map(({ rotation }) => rotation)]
    },
    [PAGE_ID.GAME_BOARD, PAGE_ID.SHARED_COLLECT],
  )
  expect(turned).toEqual([true, 0, 90, 90, 90])
  await phone.close()
}, 60_000)

test('the tap that brings a dialog of the phone doesn’t answer it', async () => {
  const phone = await open({ viewport: { width: 844, height: 390 }, hasTouch: true, isMobile: true })
  await phone.goto(`${address}/phone.html`)
  const { x, y } = await screen.find(phone, 'connect')
  await phone.touchscreen.tap(x, y)
  await phone.waitForSelector('dialog')
  // Leaves time for a late click from the opening tap: had that hit Cancel, the dialog would be
  // gone and the next tap would find nothing to touch.
  await phone.waitForTimeout(500)
  await phone.getByText('Cancel').tap({ timeout: 5000 })
  expect(await phone.locator('dialog').count()).toBe(0)
  await phone.close()
}, 60_000)

test('who has no WebGL reads what is missing', async () => {
  // Not made by `open`, so whatever this page logs doesn't land in `faults`.
  const bare = await browser.newPage({ viewport: SMALL })
  // Runs before the page's own scripts, so that no canvas of the page gets a context.
  await bare.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null
  })
  await bare.goto(`${address}/phone.html`)
  await bare.getByText('hardware acceleration').waitFor({ timeout: 30_000 })
  await bare.close()
})
