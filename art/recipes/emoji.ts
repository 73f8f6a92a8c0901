import { existsSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { loadImage } from '@napi-rs/canvas'
import { apart, type Picture, paint } from './canvas'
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

/** Who stands where in a group: its middle and its size, of 150, and its turn in degrees. */
export type Member = readonly [who: string | Picture, x: number, y: number, size: number, turn?: number]

/** Figures laid one over the other in a square. */
export async function group(members: readonly Member[], size = 150): Promise<Picture> {
  const drawn = await Promise.all(members.map(([who]) => (typeof who === 'string' ? figure(who, 256) : who)))
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    for (const [i, [, x, y, wide, turn = 0]] of members.entries())
      apart(pen, { shadowColor: 'rgba(40,0,30,.5)', shadowBlur: 5 }, () => {
        const high = (wide * drawn[i]!.height) / drawn[i]!.width
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(drawn[i]!, -wide / 2, -high / 2, wide, high)
      })
  })
}

function fileOf(character: string): string {
  const points = [...character].map((one) => one.codePointAt(0)!.toString(16).padStart(4, '0'))
  const bare = points.filter((point) => point !== 'fe0f')
  const names = [points, bare, [...bare, 'fe0f']].map((parts) => join(folder, `${parts.join('-')}.webp`))
  const file = names.find((name) => existsSync(name))
  if (!file) throw new Error(`there is no picture of ${character}`)
  return file
}
