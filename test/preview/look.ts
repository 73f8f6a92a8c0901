/** Takes pictures of the preview screens: `npx tsx test/preview/look.ts <folder> [screen ...]`. */
import { mkdirSync } from 'node:fs'
import { browse } from './browse'
import { SCREENS } from './screens'

const [folder = '.data/preview', ...names] = process.argv.slice(2)
mkdirSync(folder, { recursive: true })
const { page, show, close } = await browse()
page.on('console', (message) => console.log(message.text()))
page.on('pageerror', (error) => console.log(error))
try {
  // With no names given, every key of `SCREENS` is taken in its order. Each screen then runs for
  // 2.5 seconds before its picture, so moving things are caught mid-way, not at their start.
  for (const name of names.length ? names : Object.keys(SCREENS)) {
    await show(name)
    await page.waitForTimeout(2500)
    await page.screenshot({ path: `${folder}/${name}.png` })
  }
} finally {
  await close()
}
