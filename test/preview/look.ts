/** Takes pictures of the preview screens: `npx tsx test/preview/look.ts <folder> [screen ...]`. */
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import { answer } from './pictures'

const [folder = '.data/preview', ...names] = process.argv.slice(2)
mkdirSync(folder, { recursive: true })
const server = await createServer({
  root: '.',
  logLevel: 'warn',
  server: { port: 0 },
  plugins: [
    {
      name: 'preview-pictures',
      configureServer: ({ middlewares }) => {
        middlewares.use('/preview-res', (request, response) => {
          const file = answer(request.url!.slice(1))
          response.statusCode = file ? 200 : 404
          if (file) response.setHeader('Content-Type', file.type)
          response.end(file?.body)
        })
      },
    },
  ],
})
await server.listen()
const browser = await chromium.launch({
  channel: undefined,
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--no-sandbox'],
})
try {
  const page = await browser.newPage({ viewport: { width: 1280, height: 720 } })
  page.on('console', (message) => console.log(message.text()))
  page.on('pageerror', (error) => console.log(error))
  for (const name of names.length ? names : ['engine', 'widgets', 'money', 'games', 'help']) {
    await page.goto(`${server.resolvedUrls!.local[0]}test/preview/index.html?scene=${name}`)
    await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 20_000 })
    await page.waitForTimeout(2500)
    await page.screenshot({ path: `${folder}/${name}.png` })
  }
} finally {
  await browser.close()
  await server.close()
}
