/*
 * Checks what a phone keeps of a served build when the network fails or a release is bad; without
 * `PLAY_AT` the tests are skipped. The page loads through `Line`, a small relay in front of the
 * server whose `left` is the number of bytes that may still come through. `publish` goes straight
 * to the server and doesn't use up that number. The tests share one page and one line, and some of
 * the waits read the page's own cache `w/`.
 */
import { type AddressInfo, connect, createServer, type Server, type Socket } from 'node:net'
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { LogInScene } from '../src/login/ly_login'
import { openChromium } from './chromium'
import { arrive, find, passBy, press, until } from './screen'

const GAME = 'QVR-APP-00005'
/** Where a build is served, for testing. Only a build is kept by phones. */
const served = process.env.PLAY_AT

/** The way to the server, which can be cut after so many bytes. */
class Line {
  /**
   * Counted down by what the server sends, over all connections together. `Infinity` never runs
   * out; at 0 or less, new connections are turned away.
   */
  left = Infinity
  private readonly ends = new Set<Socket>()
  private readonly server: Server

  constructor(port: number) {
    this.server = createServer((near) => {
      if (this.left <= 0) return near.destroy()
      const far = connect(port, 'localhost')
      for (const [end, other] of [
        [near, far],
        [far, near],
      ] as const) {
        this.ends.add(end)
        // An `error` event without a listener would be thrown and end the process; the `close`
        // that follows it does the clearing up.
        end.on('error', () => {})
        end.on('close', () => {
          this.ends.delete(end)
          other.destroy()
        })
        end.pipe(other)
      }
      // Only the server's side counts. With 100,000 left, a first chunk of 65,536 leaves 34,464
      // and a second one brings -31,072, which cuts the line.
      far.on('data', ({ length }) => {
        this.left -= length
        if (this.left <= 0) this.cut()
      })
    })
  }

  async open(): Promise<string> {
    await new Promise<void>((done) => this.server.listen(0, done))
    return `http://localhost:${(this.server.address() as AddressInfo).port}`
  }

  cut(): void {
    // The line stays cut until `left` is set again. That is all it takes to mend it, as the server
    // goes on listening.
    this.left = 0
    for (const end of this.ends) end.destroy()
  }

  close(): void {
    // The server's `close` waits for open connections to end, so they are ended first.
    this.cut()
    this.server.close()
  }
}

let browser: Browser
let line: Line
let address: string
let page: Page

beforeAll(async () => {
  // Skipped tests need no browser, which is why `afterAll` allows for nothing being there.
  if (!served) return
  browser = await openChromium()
  line = new Line(Number(new URL(served).port))
  address = await line.open()
  page = await browser.newPage({ viewport: { width: 640, height: 360 } })
})
afterAll(async () => {
  await browser?.close()
  line?.close()
})

/** Brings a release out. */
const publish = (release: object) => fetch(`${served}/test`, { method: 'POST', body: JSON.stringify({ release }) })

/** Waits until the phone keeps files whose addresses contain all these. */
async function keeps(...parts: string[]): Promise<void> {
  // The addresses are joined into one text below, so the parts may be found in different files.
  const kept = () => page.evaluate(async () => (await (await caches.open('w/')).keys()).map(({ url }) => url))
  await expect
    .poll(async () => (await kept()).join(), { timeout: 30_000 })
    .toSatisfy((all: string) => parts.every((part) => all.includes(part)))
}

const version = () => page.evaluate(() => window.application.release!.version)
/** The login offers the way in, and the phone has noted that what it keeps has started. */
async function ready(): Promise<void> {
  await until(page, ({ engine }) => (engine.scenes.top as LogInScene | undefined)?.home?.visible)
  const noted = () => page.evaluate(async () => !(await (await caches.open('w/')).match('starts')))
  await expect.poll(noted, { timeout: 30_000 }).toBe(true)
}

/** The street is free: whatever is due today can wait. */
const stroll = () => passBy(page)

async function play(): Promise<void> {
  await stroll()
  // A door that still tells how much has come can't be opened.
  const enter = async () => {
    await press(page, GAME)
    return page.evaluate(() => window.application.visits.playing)
  }
  // The door is pressed again every 500 ms until a game is playing.
  await expect.poll(enter, { timeout: 30_000, interval: 500 }).toBe(true)
  await until(page, ({ visits }) => visits.game?.controller.state === 'IDLE' && !visits.loading)
}

test.skipIf(!served)(
  'a phone keeps the application, brings it up to date over a bad line, and takes nothing from strangers',
  async () => {
    await page.goto(`${address}/phone.html?system=android`)
    await arrive(page)
    await play()
    await keeps('phone.html', `packs/${GAME}-`)
    const first = await version()

    line.cut()
    // With the line cut, the page can't come from the server; RETRY is pressed once the line is
    // mended.
    await page.reload()
    await find(page, 'RETRY')
    line.left = Infinity
    await press(page, 'RETRY')
    await ready()

    for (const fault of ['foreign', 'damaged']) {
      await publish({ fault })
      await page.reload()
      await press(page, 'OK')
      await ready()
      // The fault stands in the list to name the release at which the comparison failed.
      expect([fault, await version()]).toEqual([fault, first])
    }

    await publish({ changed: GAME })
    await publish({})
    // The line breaks after 100,000 bytes of the update, and the phone has to stay with the
    // version it has.
    line.left = 100_000
    await page.reload()
    await press(page, 'OK')
    expect(await version()).toBe(first)
    line.left = Infinity
    await page.reload()
    await expect.poll(version, { timeout: 60_000 }).not.toBe(first)
    await press(page, 'play')

    // The game has changed too: its door first fetches it.
    await stroll()
    await until(page, ({ slotAssets }) => slotAssets.get_assetsmanager('QVR-APP-00005')!.mStatus === 0)
    await press(page, GAME)
    await until(page, ({ slotAssets }) => slotAssets.get_assetsmanager('QVR-APP-00005')!.mStatus === 2)
    await play()
  },
  240_000,
)

test.skipIf(!served)(
  'without a network, a page that brings its own servers plays the games that were opened in it',
  async () => {
    await page.goto(`${address}/offline.html`)
    await arrive(page)
    await play()
    await keeps('offline.html', `packs/${GAME}-`)
    line.cut()
    await page.reload()
    await press(page, 'play')
    await play()
    await press(page, 'spin')
    // Reached with the line still cut, so the round was answered without the server.
    await until(page, ({ visits }) => visits.game!.controller.state === 'SPINSTOPING')

    // A page that doesn't start is replaced by the server's.
    line.left = Infinity
    await page.evaluate(async () => (await caches.open('w/')).put('offline.html', new Response('nothing')))
    await page.reload()
    await page.reload()
    await ready()
  },
  120_000,
)
