import type { Page } from 'playwright-core'
import type { Application } from '../src/application'
import type { Node } from '../src/engine'

declare global {
  interface Window {
    application: Application
  }
}

const PATIENCE = { timeout: 60_000 }

/** Where a button of this name, or with this word, is on the screen, once it can be seen and pressed. */
export async function find(page: Page, name: string): Promise<{ x: number; y: number }> {
  const place = await page.waitForFunction(
    (name) => {
      const search = (node: Node): Node | undefined => {
        if (!node.visible || node.opacity < 200 || ('enabled' in node && !node.enabled)) return undefined
        if (node.name === name || ('text' in node && node.text === name)) return node
        for (const child of node.children) {
          const found = search(child)
          if (found) return found
        }
        return undefined
      }
      const { top, scenes } = window.application?.engine ?? {}
      const node = top && (search(top) ?? (scenes!.top && search(scenes!.top)))
      if (!node) return undefined
      const { x, y } = node.toScene(node.width / 2, node.height / 2)
      // An element of the page knows where that is, however the picture is turned.
      const probe = document.createElement('i')
      probe.style.cssText = `position: absolute; left: calc(${x} * var(--pixel)); bottom: calc(${y} * var(--pixel))`
      scenes!.top!.overlay!.parentElement!.append(probe)
      const at = probe.getBoundingClientRect()
      probe.remove()
      return { x: at.left, y: at.top }
    },
    name,
    PATIENCE,
  )
  return (await place.jsonValue())!
}

export async function press(page: Page, name: string): Promise<void> {
  let place = await find(page, name)
  // Pages move while they open.
  for (let before = { x: 0, y: 0 }; place.x !== before.x || place.y !== before.y; place = await find(page, name)) {
    before = place
    await page.waitForTimeout(250)
  }
  await page.mouse.click(place.x, place.y)
}

/** Waits until something holds in the running application. */
export async function until(page: Page, happened: (application: Application) => unknown): Promise<void> {
  const code = `window.application && (${happened})(window.application)`
  await page.waitForFunction(code, undefined, PATIENCE).catch(async () => {
    await page.screenshot({ path: '.data/failed.png' })
    throw new Error(`never happened: ${happened}; see .data/failed.png`)
  })
}

/** From the login to the clan: a newcomer taps the story through, and joins the first one. */
export async function arrive(page: Page): Promise<void> {
  // Ways straight into a game, which other tests take, spare all players of that server what newcomers see.
  await page.request.post(new URL('/test', page.url()).href, { data: { lobby: { players: 'new' } } })
  await press(page, 'play')
  const { x, y } = await find(page, 'Tap to begin')
  for (let step = 1; step < 8; step++) {
    await page.mouse.click(x, y)
    await page.waitForTimeout(100)
  }
  for (const button of ['LET’S GO!', 'Played today', 'YES']) await press(page, button)
}

/** Leaves whatever is due today for later, until the street is free. */
export const passBy = (page: Page): Promise<void> =>
  until(page, ({ flow, lobby, pages }) => {
    if (lobby && !flow.finished) pages.closeAll()
    return flow.finished
  })
