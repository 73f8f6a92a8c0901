/**
 * Renders the sounds whose score has changed or whose file is missing.
 * `npm run sounds -- street` looks only at files with "street" in their name, `--to FOLDER` writes elsewhere.
 */
import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { SOUNDS } from '../art/sound/sounds'
import { isCurrent } from '../art/sound/toolkit/recipe'
import { render, SOUND_FONT } from '../art/sound/toolkit/render'

const { values, positionals } = parseArgs({ options: { to: { type: 'string' } }, allowPositionals: true })
const folder = values.to ?? join(import.meta.dirname, '../res/sound')

const due = Object.entries(SOUNDS).filter(([name, recipe]) => {
  if (positionals.length && !positionals.some((word) => name.toLowerCase().includes(word.toLowerCase()))) return false
  return !isCurrent(recipe, join(folder, name))
})
if (due.length) {
  const lacking = missingTools()
  if (lacking.length) {
    console.error(
      `To render sounds, install ${lacking.join(' and ')}: apt-get install fluidsynth fluid-soundfont-gm ffmpeg`,
    )
    process.exit(1)
  }
}
const queue = [...due]
const work = async () => {
  for (let next = queue.shift(); next; next = queue.shift()) {
    await render(next[1], join(folder, next[0]))
    console.log(next[0])
  }
}
await Promise.all(Array.from({ length: availableParallelism() }, work))
console.log(`${due.length} rendered, ${Object.keys(SOUNDS).length} in all`)

function missingTools(): string[] {
  const runs = (command: string, option: string) => {
    try {
      execFileSync(command, [option], { stdio: 'ignore' })
      return true
    } catch {
      return false
    }
  }
  const lacking = []
  if (!runs('fluidsynth', '--version')) lacking.push('fluidsynth')
  if (!existsSync(SOUND_FONT)) lacking.push(`the sound font ${SOUND_FONT}`)
  if (!runs('ffmpeg', '-version')) lacking.push('ffmpeg')
  return lacking
}
