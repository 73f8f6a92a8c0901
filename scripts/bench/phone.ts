import { type AddressInfo, connect, createServer, type Server, type Socket } from 'node:net'
import type { Browser, CDPSession, Page } from 'playwright-core'

/** An ordinary phone on its way: a slow processor, 4 megabits, 100 ms to the server. Nothing is kept from before. */
const SLOWER = 4
const LINE = { offline: false, latency: 0, downloadThroughput: 500_000, uploadThroughput: 500_000 }
/** Milliseconds to the server and back. The browser would spare websockets. */
const LATENCY = 100
/** Frames for which the maker's logo stands. */
const LOGO = 120
const WAIT = { timeout: 60_000, polling: 50 }

export interface FirstSpin {
  /** Seconds that a player waits: for PLAY, for the street and for the game, without the time between the taps. */
  seconds: number
  /** Seconds in which a bare page has fetched the same files, and translated the same programs. */
  bare: number
  /** What has travelled when the street stands. */
  files: number
  megabytes: number
}

/** From the link to the first spin, with a tap as soon as there is something to tap; and what no page could spare. */
export async function firstSpin(browser: Browser, port: number, game: string): Promise<FirstSpin> {
  const spin = await onPhone(browser, port, async (page, traffic, address) => {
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
    return { waits: [play, street, opened], files, megabytes: bytes / 1e6, came: [...traffic.came] }
  })
  const bare = await onPhone(browser, port, (page, _, address) =>
    timed(async () => {
      await page.goto(`${address}/release.json`, { waitUntil: 'commit' })
      await page.evaluate(showBare, { paths: spin.came, frames: LOGO })
    }),
  )
  const { waits, files, megabytes } = spin
  console.log(`phone: ${waits.map((wait) => wait.toFixed(1)).join(' + ')} s, a bare page ${bare.toFixed(1)} s`)
  return { seconds: waits.reduce((sum, wait) => sum + wait), bare, files, megabytes }
}

/**
 * In the page: does what no page could spare. It fetches files, translates the programs among them without running
 * them, gives the pictures to the renderer, and draws so many frames.
 */
async function showBare({ paths, frames }: { paths: readonly string[]; frames: number }): Promise<void> {
  const pen = document.body.appendChild(document.createElement('canvas')).getContext('webgl2')!
  Object.assign(pen.canvas, { width: innerWidth, height: innerHeight })
  await Promise.all(
    paths.map(async (path) => {
      if (path.endsWith('.js')) {
        const link = Object.assign(document.createElement('link'), { rel: 'modulepreload', href: path })
        document.head.append(link)
        return new Promise((done) => {
          link.onload = link.onerror = done
        })
      }
      const pack = await (await fetch(path)).blob()
      if (!path.includes('/packs/')) return
      const size = new DataView(await pack.slice(0, 4).arrayBuffer()).getUint32(0)
      let at = 4 + size
      for (const [name, length] of JSON.parse(await pack.slice(4, at).text()).files) {
        const file = pack.slice(at, at + length)
        at += length
        if (!name.endsWith('.webp')) continue
        pen.bindTexture(pen.TEXTURE_2D, pen.createTexture())
        pen.texImage2D(pen.TEXTURE_2D, 0, pen.RGBA, pen.RGBA, pen.UNSIGNED_BYTE, await createImageBitmap(file))
      }
    }),
  )
  for (let frame = 0; frame < frames; frame++) {
    pen.clearColor(frame / frames, 0, 0, 1)
    pen.clear(pen.COLOR_BUFFER_BIT)
    await new Promise(requestAnimationFrame)
  }
}

/** Opens an empty page on a new phone. */
async function onPhone<T>(
  browser: Browser,
  port: number,
  visit: (page: Page, traffic: Traffic, address: string) => Promise<T>,
): Promise<T> {
  const line = await farLine(port)
  // What a service worker fetches would come over a fast line.
  const context = await browser.newContext({ viewport: { width: 844, height: 390 }, serviceWorkers: 'block' })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  const traffic = await count(devtools)
  await devtools.send('Network.emulateNetworkConditions', LINE)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
  const found = await visit(page, traffic, `http://localhost:${(line.address() as AddressInfo).port}`)
  await context.close()
  line.close()
  return found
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

interface Traffic {
  files: number
  bytes: number
  /** Paths of the files that are there. */
  came: string[]
}

/** Counts what is asked for and what arrives. */
async function count(devtools: CDPSession): Promise<Traffic> {
  const traffic: Traffic = { files: 0, bytes: 0, came: [] }
  const asked = new Map<string, string>()
  await devtools.send('Network.enable')
  devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
    if (request.url.startsWith('data:')) return
    traffic.files++
    if (request.method === 'GET') asked.set(requestId, new URL(request.url).pathname)
  })
  devtools.on('Network.dataReceived', ({ encodedDataLength }) => {
    traffic.bytes += encodedDataLength
  })
  devtools.on('Network.loadingFinished', ({ requestId }) => {
    const path = asked.get(requestId)
    if (path) traffic.came.push(path)
  })
  return traffic
}

async function timed(run: () => Promise<void>): Promise<number> {
  const began = performance.now()
  await run()
  return (performance.now() - began) / 1000
}
