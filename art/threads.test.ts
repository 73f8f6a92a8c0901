import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import { expect, test } from 'vitest'
import { Threads } from './threads'

test('one thread draws one picture after the other, also after a fault', async () => {
  const cache = mkdtempSync(join(tmpdir(), 'art-'))
  const threads = new Threads(1)
  const draw = (recipe: string) =>
    threads.draw({ collection: 'QVR-APP-00022', recipe, folder: join(cache, basename(recipe)) })
  await draw('pic/count_10.webp')
  await draw('pic/count_20.webp')
  await expect(draw('nothing.webp')).rejects.toThrow('nothing.webp')
  await draw('pic/count_40.webp')
}, 20_000)
