import { mkdir, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { build, type Rolldown } from 'vite'
import { expect, test } from 'vitest'
import { paths } from '../art'
import { planPacks } from '../scripts/release/plan'
import { jackpotMeter } from '../src/slotui/slot_resource'

// Nobody loads what no game has.

test('the program leaves out the source that says so', async () => {
  const { output } = (await build({ build: { write: false, minify: false } })) as Rolldown.RolldownOutput
  const loaded = output.flatMap((chunk) => (chunk.type === 'chunk' ? Object.entries(chunk.modules) : []))
  const own = loaded.filter(([id, { renderedLength }]) => renderedLength && /^[^?]*\/src\/[^?]*\.ts$/.test(id))
  const texts = await Promise.all(own.map(async ([id]) => [id, await readFile(id, 'utf8')] as const))
  expect(texts.length).toBeGreaterThan(0)
  expect(texts.filter(([, text]) => text.startsWith('// No game has this yet')).map(([id]) => id)).toEqual([])
}, 60_000)

test('no pack brings the pictures of the meter', async () => {
  const res = await mkdtemp(join(tmpdir(), 'res-'))
  try {
    const shared = paths().filter((path) => !path.startsWith('QVR') || path.endsWith('/poster.webp'))
    const shipped = (await readdir('res', { recursive: true })).filter((path) => /\.\w+$/.test(path))
    for (const path of [...shared, ...shipped]) {
      await mkdir(dirname(join(res, path)), { recursive: true })
      await writeFile(join(res, path), '{"pages":[],"sheet":"","picture":""}')
    }
    const packed = [...(await planPacks(res)).values()].flatMap(({ files, later }) => [...files, ...later])
    expect(packed).toContain('slotui/common/jp/win_number.webp')
    expect(Object.values(jackpotMeter).filter((path) => packed.includes(path))).toEqual([])
  } finally {
    await rm(res, { recursive: true })
  }
})
