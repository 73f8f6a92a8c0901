/** Measures what a player feels, and says where it is more than it should be. Takes some minutes. */
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { startServer } from '../server/main'
import type { Application } from '../src/application'
import { openChromium } from '../test/chromium'
import { games } from '../test/play/games'
import { playGame } from '../test/play/play_game'
import { crowd } from './bench/crowd'
import { firstSpin } from './bench/phone'
import { root } from './program'
import { makeBuild } from './release/build'

const GAME = 'QVR-APP-00005'
/** Frames of a measurement, and how many of them are made: enough for the browser to have translated the scripts. */
const FRAMES = 300
const RUNS = 30
/** Looks at a page now and then, without asking for frames of its own. */
const WAIT = { timeout: 60_000, polling: 50 }

/** What the engine keeps to itself. */
interface Inside {
  root: unknown
  screen: { renderer: unknown }
}

declare global {
  interface Window {
    application: Application
    /** Answers the mean milliseconds of a frame. */
    runFrames: (count: number) => number
    record: (root: unknown, renderer: unknown, count: number) => number
    runBare: (count: number) => void
  }
}

const rows: [what: string, value: number, most: number, unit: string][] = []

const browser = await openChromium()
// As players get it, with everything drawn before.
const built = join(root, '.data/bench-program')
await makeBuild(built)
const server = await startServer({ port: 0, testing: true, sources: [built] })
const address = `http://localhost:${server.port}`
// Players who come to play at once
await fetch(`${address}/test`, { method: 'POST', body: JSON.stringify({ lobby: { players: 'nothing due' } }) })
const context = await browser.newContext({ viewport: { width: 1280, height: 720 } })
await context.addInitScript({ path: join(root, 'scripts/bench/frames.js') })
const page = await context.newPage()
await firstScreen()
await enter(page)
rows.push(['tap until a game can be played', await open(page), 1500, 'ms'])
await spinning()
await visits()
await pictures()
await page.close()
await phone()
await browser.close()
await server.stop()

const { seconds } = await playGame(games[0]!, 1000)
rows.push(['a thousand rounds without drawing', seconds, 10, 's'])
rows.push(...(await crowd()))

for (const [what, value, most, unit] of rows)
  console.log(
    `${value > most ? 'OVER ' : 'ok   '}${what.padEnd(52)}${value.toFixed(2).padStart(9)} ${unit.padEnd(3)} of ${most}`,
  )
process.exit(rows.some(([, value, most]) => value > most) ? 1 : 0)

/** From the address to the street. */
async function enter(page: Page): Promise<void> {
  await page.goto(`${address}/phone.html`)
  await loginOffered(page)
  await page.evaluate(() => (window.application.engine.scenes.top as { logIn?: () => void }).logIn?.())
  await page.waitForFunction(() => window.application.flow.finished, undefined, WAIT)
}

function loginOffered(page: Page): Promise<unknown> {
  return page.waitForFunction(
    () => (window.application?.engine.scenes.top as { home?: { visible: boolean } })?.home?.visible,
    undefined,
    WAIT,
  )
}

/** Milliseconds until the game can be played. */
async function open(page: Page, game = GAME): Promise<number> {
  return page.evaluate(async (game) => {
    const began = performance.now()
    const { visits } = window.application
    void visits.launch(game)
    while (visits.game?.controller.state !== 'IDLE' || visits.loading)
      await new Promise((resolve) => setTimeout(resolve, 5))
    return performance.now() - began
  }, game)
}

/** What the pictures of the largest game take once everything of it has come. */
async function pictures(): Promise<void> {
  const sizes: [megabytes: number, game: string][] = []
  for (const { id } of games) {
    await open(page, id)
    const megabytes = await page.evaluate(async () => {
      const { engine, visits } = window.application
      await visits.game!.whole
      const { megabytes } = engine.pictures
      await visits.goHome()
      return megabytes
    })
    sizes.push([megabytes, id])
  }
  const [[most, largest]] = sizes.sort(([a], [b]) => b - a) as [(typeof sizes)[0]]
  rows.push([`pictures of the largest game, ${largest}`, most, 120, 'MB'])
}

/** From the link to the first spin on an ordinary phone, against a page that does no more than it must. */
async function phone(): Promise<void> {
  const runs = [
    await firstSpin(browser, server.port, GAME),
    await firstSpin(browser, server.port, GAME),
    await firstSpin(browser, server.port, GAME),
  ]
  const [, middle] = runs.sort((a, b) => a.seconds / a.bare - b.seconds / b.bare)
  const { seconds, bare, files, megabytes } = middle!
  rows.push(['phone: to the first spin, against a bare page', seconds / bare, 1.2, 'x'])
  rows.push(['phone: files up to the street', files, 40, ''])
  rows.push(['phone: what travels up to the street', megabytes, 1.5, 'MB'])
}

/** What travels until the login stands on the screen; the street, which comes after it, doesn't count. */
async function firstScreen(): Promise<void> {
  const devtools = await context.newCDPSession(page)
  const wanted = new Set<string>()
  let bytes = 0
  await devtools.send('Network.enable')
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
  devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
    if (!/\/packs\/(lobby|panel|sound)/.test(request.url)) wanted.add(requestId)
  })
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (wanted.has(requestId)) bytes += encodedDataLength
  })
  await page.goto(`${address}/phone.html`)
  await page.waitForFunction(() => 'home' in (window.application?.engine.scenes.top ?? {}), undefined, WAIT)
  rows.push(['the first screen over the wire', bytes / 1024, 1024, 'KB'])
  await devtools.detach()
}

/**
 * Compares turning reels with the renderer alone: a bare scene, in which the same sprites are moved as in the game, by
 * nothing but their recorded places.
 */
async function spinning(): Promise<void> {
  const devtools = await context.newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  /** Milliseconds that the page's own thread has worked: waiting doesn't count. */
  const worked = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'ThreadTime')!.value * 1000
  }
  // What comes later is work of its own.
  await page.evaluate(() => window.application.visits.game!.whole)
  server.games.test.results.push('nothing')
  await page.evaluate(() => {
    const { controller, def } = window.application.visits.game!
    // Longer than anybody looks.
    def.steps.beforeFirstStop = () => 600
    controller.press()
  })
  await page.waitForFunction(() => window.application.visits.game!.controller.state === 'SPINSTOPING', undefined, WAIT)
  const sprites = await page.evaluate((frames) => {
    window.runFrames(30)
    const { root, screen } = window.application.engine as unknown as Inside
    return window.record(root, screen.renderer, frames)
  }, FRAMES)
  const times = { runFrames: [] as number[], runBare: [] as number[] }
  for (let run = 0; run < RUNS; run++)
    for (const name of ['runFrames', 'runBare'] as const) {
      const before = await worked()
      await page.evaluate(([name, frames]) => window[name](frames), [name, FRAMES] as const)
      times[name].push(((await worked()) - before) / FRAMES)
    }
  const [game, bare] = [mean(times.runFrames), mean(times.runBare)]
  console.log(`${sprites} sprites: ${game.toFixed(3)} ms a frame, ${bare.toFixed(3)} by the renderer alone`)
  rows.push(['scripts of a frame while all reels turn', game, 2, 'ms'])
  // In so short a time a machine's mood alone doubles the one or the other.
  rows.push(['the same, beyond 1.5 times the renderer alone', Math.max(0, game - 1.5 * bare), 0.1, 'ms'])
}

/** The slower half was interrupted by others on this machine. */
function mean(times: number[]): number {
  const kept = times.sort((a, b) => a - b).slice(0, Math.ceil(times.length / 2))
  return kept.reduce((sum, time) => sum + time, 0) / kept.length
}

/** Ten visits to a game must leave nothing behind. */
async function visits(): Promise<void> {
  const devtools = await context.newCDPSession(page)
  const goHome = () => page.evaluate(() => window.application.visits.goHome())
  const visit = async (times: number) => {
    for (; times > 0; times--) {
      await open(page)
      await goHome()
    }
  }
  const used = async () => {
    await page.waitForTimeout(500)
    for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage')
    const { usedSize } = await devtools.send('Runtime.getHeapUsage')
    const files = await page.evaluate(() => window.application.engine.pictures.size)
    return { megabytes: usedSize / 1024 ** 2, files }
  }
  await goHome()
  // Until then the browser goes on translating scripts, which it keeps.
  await visit(15)
  const before = await used()
  await visit(10)
  const after = await used()
  rows.push(['memory that ten visits leave behind', after.megabytes - before.megabytes, 1, 'MB'])
  rows.push(['files that ten visits leave behind', after.files - before.files, 0, ''])
}
