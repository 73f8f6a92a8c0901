import type { Page } from 'playwright-core'
import { createServer } from 'vite'
import { draw } from '../../art'
import { openChromium } from '../chromium'
import { answer } from './pictures'

export interface Preview {
  page: Page
  /** Opens a preview screen and waits until it stands. */
  show(screen: string): Promise<void>
  close(): Promise<void>
}

/** Serves the preview page and opens a browser on it. */
export async function browse(width = 1280, height = 720): Promise<Preview> {
  const browser = await openChromium()
  const server = await createServer({
    logLevel: 'warn',
    server: { port: 0, hmr: false },
    plugins: [
      {
        name: 'preview-pictures',
        configureServer({ middlewares }) {
          middlewares.use('/preview-res', async (request, response) => {
            const path = request.url!.slice(1)
            const drawn = await draw(path)
            const file = drawn ? { type: 'image/webp', body: drawn } : answer(path)
            response.statusCode = file ? 200 : 404
            if (file) response.setHeader('Content-Type', file.type)
            response.end(file?.body)
          })
        },
      },
    ],
  })
  await server.listen()
  const page = await browser.newPage({ viewport: { width, height } })
  return {
    page,
    async show(screen) {
      await page.goto(`${server.resolvedUrls!.local[0]}test/preview/index.html?scene=${screen}`)
      await page.waitForFunction('document.title === "ready"', undefined, { timeout: 20_000 })
    },
    async close() {
      await browser.close()
      await server.close()
    },
  }
}
