/*
 * Drives the preview screens in a browser and checks what comes out of them. All tests share one
 * page, opened once, and each begins by showing the screen it needs. Input goes in through the
 * mouse and keyboard, and the screens report back in `document.body.dataset.done`; drawing is
 * judged from the pixels of a screenshot. The last test walks through every entry of `SCREENS`, so
 * a new screen is covered as soon as it is added.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas'
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Engine } from '../../src/engine'
import { browse, type Preview } from './browse'
import { SCREENS } from './screens'

/** The engine in a real browser: what a player's hands do reaches the right node, however the screen is fitted. */
let preview: Preview
beforeAll(async () => {
  preview = await browse()
})
// If `browse` failed there is no preview to close, and the `?.` keeps a second error from piling
// onto the first.
afterAll(() => preview?.close())

const done = () => preview.page.evaluate(() => document.body.dataset.done)

test('presses, drags, keys and texts arrive', async () => {
  const { page, show } = preview
  await show('touch')
  // The mouse counts y from the top and the scene from the bottom: the button at 200, 600 is at
  // 720 - 600 = 120.
  await page.mouse.click(200, 120)
  expect(await done()).toBe('pressed')
  await page.keyboard.press('Space')
  expect(await done()).toBe('Space')
  // The drag starts on a row and must not count as a press, so `Space` has to stand. It moves the
  // list by 200, so the point that was over row 0 is then over row 2.
  await page.mouse.move(250, 520)
  await page.mouse.down()
  await page.mouse.move(250, 320, { steps: 20 })
  await page.waitForTimeout(300)
  await page.mouse.up()
  expect(await done()).toBe('Space')
  await page.mouse.click(250, 320)
  expect(await done()).toBe('row 2')
  await page.mouse.click(700, 295)
  await page.keyboard.type('Ann h')
  expect(await done()).toBe('Ann h')
})

test('over an upright game, a page is pressed and written on where it is drawn', async () => {
  const { page, show } = preview
  await show('upright')
  // The scene is 405 pixels wide in the middle of the window, the page fits its width.
  const at = (x: number, y: number) => [437.5 + (x / 1280) * 405, 360 - ((y - 360) / 1280) * 405] as const
  await page.mouse.click(...at(1100, 100))
  expect(await done()).toBe('pressed')
  const box = (await page.locator('input').boundingBox())!
  const [x, y] = at(440, 400)
  // The field is 400 by 100 around 640, 350, so its upper left corner is at 440, 400 in the page's
  // own measures.
  expect(Math.abs(box.x - x) + Math.abs(box.y - y)).toBeLessThan(3)
  expect(box.width).toBeCloseTo((400 / 1280) * 405, 0)
})

test('a soft stencil lets a picture through bit by bit', async () => {
  const { page, show } = preview
  await show('masked')
  await page.waitForTimeout(200)
  const screen = await loadImage(await page.screenshot())
  const pen = createCanvas(screen.width, screen.height).getContext('2d')
  pen.drawImage(screen, 0, 0)
  const red = (x: number) => pen.getImageData(x, 360, 1, 1).data[0]!
  // The bare backdrop and the face without a stencil give the two ends, 0 and 1, between which the
  // masked pixels are placed.
  const [ground, whole] = [red(50), red(250)]
  // From the middle of the stencil outwards.
  const seen = [640, 690, 740].map((x) => Math.round((10 * (red(x) - ground)) / (whole - ground)) / 10)
  expect(seen).toEqual([1, 0.5, 0])
})

test.each(Object.keys(SCREENS))('the screen "%s" is drawn and ends without a fault', async (screen) => {
  const { page, show } = preview
  const faults: string[] = []
  const fault = (error: Error) => faults.push(error.stack ?? error.message)
  page.on('pageerror', fault)
  await show(screen)
  await page.waitForTimeout(200)
  const left = await page.evaluate(async () => {
    const { engine } = window as unknown as { engine: Engine }
    // Taking every scene away should take its fields and web pages out of the document too.
    // `upright` keeps one input because its page hangs on `engine.top`, not on a scene.
    while (engine.scenes.top) engine.scenes.pop()
    await new Promise((resolve) => setTimeout(resolve, 100))
    return document.querySelectorAll('input, iframe').length
  })
  // The page outlives this test, so a listener left on it would go on collecting faults from later
  // screens.
  page.off('pageerror', fault)
  expect([faults, left]).toEqual([[], screen === 'upright' ? 1 : 0])
})
