import { existsSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { loadImage } from '@napi-rs/canvas'
import { type Picture, paint } from './canvas'
import { relief } from './light'

const require = createRequire(import.meta.url)
const folder = join(dirname(require.resolve('@lobehub/fluent-emoji-3d/package.json')), 'assets')

/**
 * A little sculpture, named by its character: `await emoji('🦊', 120)`. It fills a square of that size;
 * up to 256 it is sharp. What makes it part of a game is what you do to it: light, plates, company.
 */
export async function emoji(character: string, size = 256): Promise<Picture> {
  const image = await loadImage(fileOf(character))
  return paint(size, size, (pen) => pen.drawImage(image, 0, 0, size, size))
}

/** The same with stronger colours and light from the upper left, ready to stand on a reel. */
export async function figure(character: string, size = 256): Promise<Picture> {
  const plain = await emoji(character, size)
  const vivid = paint(size, size, (pen) => {
    pen.filter = 'saturate(1.18) contrast(1.1)'
    pen.drawImage(plain, 0, 0)
  })
  return relief(vivid, { depth: size / 28, strength: 0.55 })
}

function fileOf(character: string): string {
  const points = [...character].map((one) => one.codePointAt(0)!.toString(16).padStart(4, '0'))
  const bare = points.filter((point) => point !== 'fe0f')
  const names = [points, bare, [...bare, 'fe0f']].map((parts) => join(folder, `${parts.join('-')}.webp`))
  const file = names.find((name) => existsSync(name))
  if (!file) throw new Error(`there is no picture of ${character}`)
  return file
}
