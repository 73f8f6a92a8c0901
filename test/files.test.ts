import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { paths } from '../art'
import { CHAPTERS } from '../server/lobby/games'
import { SilentSound } from '../src/engine/sound'
import { PAGES } from '../src/lobby/pages'
import { HEIGHTS } from '../src/lobby/street_life'
import { loginRes } from '../src/login/login_resource'
import { SwitchMusic } from '../src/ui/lobby_sound'
import { lobbyres, panelRes, playRes, uprightRes } from '../src/ui/resource'

const files = async (): Promise<readonly string[]> => {
  const pages = await Promise.all(Object.values(PAGES).map(async ({ load }) => (await load()).page.res ?? {}))
  return [loginRes, panelRes, playRes, uprightRes, lobbyres, ...pages].flatMap((table) => Object.values(table))
}

test('every file that the street and its pages name is there, or can be drawn', async () => {
  const drawn = new Set(paths())
  expect([...new Set(await files())].filter((path) => !drawn.has(path) && !existsSync(`res/${path}`))).toEqual([])
})

test('every street that is open has its scenery, its music and its view on the map', async () => {
  const named = await files()
  const missing = CHAPTERS.flatMap((open, i) => {
    if (!open) return []
    const street = i + 1
    const sound = new SilentSound()
    SwitchMusic(sound, `street${street}`)
    const has = {
      'its pictures in src/ui/resource.ts': named.includes(`lobby/street${street}/sky.webp`),
      'its view in src/lobby/clan/ly_map.ts': named.includes(`map/wm_pic_0${street}.webp`),
      'its music in src/ui/lobby_sound.ts': sound.playing,
      'its height in src/lobby/street_life.ts': HEIGHTS[i],
    }
    return Object.entries(has).flatMap(([what, there]) => (there ? [] : `street ${street}: ${what}`))
  })
  expect(missing).toEqual([])
})
