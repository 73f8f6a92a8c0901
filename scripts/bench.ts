/** Measures what a player feels, and says where it is more than it should be. Takes about a minute. */
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { startServer } from '../server/main'
import type { Application } from '../src/application'
import { EMSGID } from '../src/slotgame/protocol/game_pb'
import { openChromium } from '../test/chromium'
import { games } from '../test/play/games'
import { playGame } from '../test/play/play_game'
import { program, root } from './program'

const GAME = 'QVR-APP-00005'
/** How often the reels are turned. */
const TURNS = 4
/** Looks at a page now and then, without asking for frames of its own. */
const WAIT = { timeout: 60_000, polling: 50 }

/** What the renderer keeps of a node. */
interface Drawn {
  visible: boolean
  y: number
  children: Drawn[]
}

declare global {
  interface Window {
    application: Application
    /** Answers the mean milliseconds of a frame. */
    runFrames: (count: number) => number
    runBare: (count: number) => number
    quietly: (run: () => void) => void
  }
}

const rows: [what: string, value: number, most: number, unit: string][] = []

const server = await startServer({
  port: 0,
  testing: true,
  sources: await program('bench-program'),
})
const address = `http://localhost:${server.port}`
// Players who come to play at once
await fetch(`${address}/test`, { method: 'POST', body: JSON.stringify({ lobby: { players: 'nothing due' } }) })
const browser = await openChromium()
const context = await browser.newContext({ viewport: { width: 1280, height: 720 } })
await context.addInitScript({ path: join(root, 'scripts/bench/frames.js') })
// Everything is drawn before, so that nobody measures the workshop.
const page = await context.newPage()
await enter(page)
await open(page)
await page.evaluate(() => window.application.visits.goHome())

await firstScreen()
await enter(page)
rows.push(['tap until a game can be played', await open(page), 1500, 'ms'])
await spinning()
await visits()
await browser.close()
await server.stop()

const { seconds } = await playGame(games[0]!, 1000)
rows.push(['a thousand rounds without drawing', seconds, 10, 's'])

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
async function open(page: Page): Promise<number> {
  return page.evaluate(async (game) => {
    const began = performance.now()
    const { visits } = window.application
    void visits.launch(game)
    while (visits.game?.controller.state !== 'IDLE' || visits.loading)
      await new Promise((resolve) => setTimeout(resolve, 5))
    return performance.now() - began
  }, GAME)
}

/** What travels until the login stands on the screen; the street, which comes after it, doesn't count. */
async function firstScreen(): Promise<void> {
  const devtools = await context.newCDPSession(page)
  const wanted = new Set<string>()
  let bytes = 0
  await devtools.send('Network.enable')
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
  devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
    if (!/\/res\/(lobby|panel|sound)\//.test(request.url)) wanted.add(requestId)
  })
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (wanted.has(requestId)) bytes += encodedDataLength
  })
  await page.goto(`${address}/phone.html`)
  await page.waitForFunction(() => 'home' in (window.application?.engine.scenes.top ?? {}), undefined, WAIT)
  rows.push(['the first screen over the wire', bytes / 1024, 1024, 'KB'])
  await devtools.detach()
}

/** Compares turning reels with the renderer alone: the same picture, in which the same sprites are moved by hand. */
async function spinning(): Promise<void> {
  const moving = await page.evaluate(() => {
    const { engine, visits } = window.application
    const { scene, grid } = visits.game!
    const { root, screen } = engine as unknown as { root: Drawn; screen: { renderer: { render(scene: Drawn): void } } }
    const cells = grid.cols * (grid.rows + 2)
    const left = [scene.view as unknown as Drawn]
    let reels: Drawn | undefined
    while (left.length && !reels) {
      const one = left.pop()!
      if (one.visible && one.children.length === cells) reels = one
      else left.push(...one.children)
    }
    const places = reels!.children.map(({ y }) => y)
    window.runBare = (count) => {
      const began = performance.now()
      window.quietly(() => {
        for (let i = 0; i < count; i++) {
          for (const cell of reels!.children) cell.y = (cell.y + 40) % 600
          screen.renderer.render(root)
        }
      })
      const length = performance.now() - began
      reels!.children.forEach((cell, i) => {
        cell.y = places[i]!
      })
      return length / count
    }
    return cells
  })
  const times = { game: [] as number[], bare: [] as number[] }
  for (let turn = 0; turn < TURNS; turn++) {
    // The reels turn for as long as the answer is late.
    server.games.test.results.push('nothing')
    server.games.test.fates.set(EMSGID.eResultRecall, { delay: 3 })
    await page.evaluate(() => window.application.visits.game!.controller.press())
    for (let run = 0; run < 20; run++) {
      times.game.push(await page.evaluate(() => window.runFrames(10)))
      times.bare.push(await page.evaluate(() => window.runBare(10)))
    }
    await page.waitForFunction(() => window.application.visits.game!.controller.state === 'IDLE', undefined, WAIT)
  }
  const [game, bare] = [mean(times.game), mean(times.bare)]
  console.log(`${moving} moving cells: ${game.toFixed(3)} ms a frame, ${bare.toFixed(3)} by the renderer alone`)
  rows.push(['scripts of a frame while all reels turn', game, 2, 'ms'])
  rows.push(['the same, against the renderer alone', game / bare, 1.5, 'x'])
}

/** The slower half was interrupted by others on this machine. */
function mean(times: number[]): number {
  const kept = times.sort((a, b) => a - b).slice(0, Math.ceil(times.length / 2))
  return kept.reduce((sum, time) => sum + time, 0) / kept.length
}

/** Ten visits to a game must end where the first ended. */
async function visits(): Promise<void> {
  const devtools = await context.newCDPSession(page)
  const used = async () => {
    await page.evaluate(() => window.application.visits.goHome())
    await page.waitForTimeout(500)
    for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage')
    const { usedSize } = await devtools.send('Runtime.getHeapUsage')
    const files = await page.evaluate(() => window.application.engine.pictures.size)
    return { megabytes: usedSize / 1024 ** 2, files }
  }
  const first = await used()
  for (let visit = 0; visit < 9; visit++) {
    await open(page)
    if (visit < 8) await page.evaluate(() => window.application.visits.goHome())
  }
  const last = await used()
  rows.push(['memory after ten visits, more than after one', last.megabytes - first.megabytes, 1, 'MB'])
  rows.push(['files in use after ten visits, more than after one', last.files - first.files, 0, ''])
}
