/*
 * Runs the manager against a fake that lists the paths held, so a repeated fetch or a missed
 * release shows.
 */
import { expect, test } from 'vitest'
import { SndResManager } from './snd_res_manager'

test('effects are fetched once for each game, and forgotten when another one comes', () => {
  const held: string[] = []
  const sounds = new SndResManager({
    // The push runs within the call, and `preload` awaits nothing before it, so `held` can be
    // checked without awaiting.
    load: async (paths) => void held.push(...paths),
    release: (paths) => {
      for (const path of paths) held.splice(held.indexOf(path), 1)
    },
  })
  void sounds.preload('A', ['a', 'both'])
  void sounds.preload('A', ['a', 'both'])
  expect(held).toEqual(['a', 'both'])
  void sounds.preload('B', ['both', 'b'])
  expect(held).toEqual(['both', 'b'])
  sounds.unload()
  expect(held).toEqual([])
  void sounds.preload('B', ['b'])
  expect(held).toEqual(['b'])
})
