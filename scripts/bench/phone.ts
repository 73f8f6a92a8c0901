import { type AddressInfo, connect, createServer, type Server, type Socket } from 'node:net'
import type { Browser, CDPSession, Page } from 'playwright-core'

/** An ordinary phone on its way: a slow processor, 4 megabits, 100 ms to the server. Nothing is kept from before. */
const SLOWER = 4
const LINE = { offline: false, latency: 0, downloadThroughput: 500_000, uploadThroughput: 500_000 }
/** Milliseconds to the server and back. The browser would spare websockets. */
const LATENCY = 100
const WAIT = { timeout: 60_000, polling: 50 }

export interface FirstSpin {
  /** Seconds that a player waits: for PLAY, for the street and for the game, without the time between the taps. */
  seconds: number
  /** What has travelled when the street stands. */
  files: number
  megabytes: number
}

/** From the link to the first spin, with a tap as soon as there is something to tap. */
export async function firstSpin(browser: Browser, port: number, game: string): Promise<FirstSpin> {
  const line = await farLine(port)
  const address = `http://localhost:${(line.address() as AddressInfo).port}`
  // What a service worker fetches would come over a fast line.
  const context = await browser.newContext({ viewport: { width: 844, height: 390 }, serviceWorkers: 'block' })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  const traffic = await count(devtools)
  await devtools.send('Network.emulateNetworkConditions', LINE)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })

  const play = await timed(async () => {
    await page.goto(`${address}/phone.html`, { waitUntil: 'commit' })
    await page.waitForFunction(
      () => (window.application?.engine.scenes.top as { home?: { visible: boolean } })?.home?.visible,
      undefined,
      WAIT,
    )
  })
  const street = await timed(async () => {
    await page.mouse.click(5, 5)
    await page.evaluate(() => void (window.application.engine.scenes.top as unknown as { logIn(): void }).logIn())
    await page.waitForFunction(() => window.application.flow.finished, undefined, WAIT)
  })
  const { files, bytes } = traffic
  const opened = await timed(() => launch(page, game))
  await context.close()
  line.close()
  console.log(`phone: ${[play, street, opened].map((wait) => wait.toFixed(1)).join(' + ')} s`)
  return { seconds: play + street + opened, files, megabytes: bytes / 1e6 }
}

/** Leads to the server on a port as if it were far away. */
async function farLine(port: number): Promise<Server> {
  const later = (run: () => void) => setTimeout(run, LATENCY / 2)
  const lead = (from: Socket, to: Socket) =>
    from
      .on('data', (part) => later(() => to.write(part)))
      .on('close', () => later(() => to.destroy()))
      .on('error', () => {})
  const line = createServer((near) => {
    const far = connect(port, 'localhost')
    lead(near, far)
    lead(far, near)
  })
  await new Promise<void>((ready) => line.listen(0, ready))
  return line
}

async function launch(page: Page, game: string): Promise<void> {
  await page.evaluate((game) => void window.application.visits.launch(game), game)
  await page.waitForFunction(
    () => {
      const { visits } = window.application
      return visits.game?.controller.state === 'IDLE' && !visits.loading
    },
    undefined,
    WAIT,
  )
}

/** Counts what is asked for and what arrives. */
async function count(devtools: CDPSession): Promise<{ files: number; bytes: number }> {
  const traffic = { files: 0, bytes: 0 }
  await devtools.send('Network.enable')
  devtools.on('Network.requestWillBeSent', ({ request }) => {
    if (!request.url.startsWith('data:')) traffic.files++
  })
  devtools.on('Network.dataReceived', ({ encodedDataLength }) => {
    traffic.bytes += encodedDataLength
  })
  return traffic
}

async function timed(run: () => Promise<void>): Promise<number> {
  const began = performance.now()
  await run()
  return (performance.now() - began) / 1000
}
