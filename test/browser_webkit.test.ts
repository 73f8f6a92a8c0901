/*
 * Opens the same game in Chromium and in WebKit and compares their screenshots by colour; without
 * `PLAY_AT` the test is skipped. Both browsers are driven through `Looked`, and each screenshot is
 * shrunk to 32 by 18 dots before the two are compared.
 */
import { writeFile } from 'node:fs/promises'
import { createCanvas, loadImage } from '@napi-rs/canvas'
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, onTestFailed, test } from 'vitest'
import { openChromium } from './chromium'
import { WebKit } from './webkit'

/** Where a build is served, for testing. */
const served = process.env.PLAY_AT

/** What both can do. */
interface Looked {
  goto(url: string): Promise<unknown>
  evaluate(code: string): Promise<unknown>
  screenshot(): Promise<Buffer>
}

let chromium: Browser
let page: Page
let webkit: WebKit
const both = (act: (browser: Looked) => Promise<unknown>) => Promise.all([page, webkit].map(act))

beforeAll(async () => {
  if (!served) return
  webkit = await WebKit.open()
  chromium = await openChromium()
  // Both windows need one size, or the shrunken pictures wouldn't show the same parts.
  page = await chromium.newPage({ viewport: await webkit.evaluate('({ width: innerWidth, height: innerHeight })') })
})
afterAll(async () => {
  await webkit?.close()
  await chromium?.close()
})

/** The picture in so few dots that small differences are lost in them. */
const [WIDTH, HEIGHT] = [32, 18]
async function coloursOf(browser: Looked): Promise<Uint8ClampedArray> {
  const context = createCanvas(WIDTH, HEIGHT).getContext('2d')
  context.drawImage(await loadImage(await browser.screenshot()), 0, 0, WIDTH, HEIGHT)
  return context.getImageData(0, 0, WIDTH, HEIGHT).data
}

/** The part of the picture that has other colours. */
async function difference(): Promise<number> {
  const [ours, theirs] = await Promise.all([coloursOf(page), coloursOf(webkit)])
  const other = new Set<number>()
  // Four bytes make a dot, so `i >> 2` is its number: bytes 4 to 7 belong to dot 1. The set counts
  // a dot once, however many of its channels differ by more than 25.
  for (const [i, value] of ours.entries()) if (Math.abs(value - theirs[i]!) > 25) other.add(i >> 2)
  // Of 576 dots, 28 may differ (0.0486); 29 give 0.0503 and miss the limit of 0.05.
  return other.size / (WIDTH * HEIGHT)
}

test.skipIf(!served)(
  'what glows in a game has the colours in WebKit that it has in Chromium',
  async () => {
    onTestFailed(async () => writeFile('.data/failed.png', await webkit.screenshot()))
    await both((browser) => browser.goto(`${served}/phone.html?game=QVR-APP-00022`))
    // Written as text, since `Looked` takes code and not a function.
    const open = "window.application?.visits.game?.controller.state === 'IDLE' && !application.visits.loading"
    await both((browser) => expect.poll(() => browser.evaluate(open), { timeout: 90_000 }).toBe(true))
    // Something always moves a little.
    await expect.poll(difference, { timeout: 20_000, message: 'see .data/failed.png' }).toBeLessThan(0.05)
  },
  240_000,
)
