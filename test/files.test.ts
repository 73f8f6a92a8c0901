import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { paths } from '../art'
import { PAGES } from '../src/lobby/pages'
import { loginRes } from '../src/login/login_resource'
import { lobbyres, panelRes, playRes, uprightRes } from '../src/ui/resource'

test('every file that the street and its pages name is there, or can be drawn', async () => {
  const drawn = new Set(paths())
  const pages = await Promise.all(Object.values(PAGES).map(async ({ load }) => (await load()).page.res ?? {}))
  const named = [loginRes, panelRes, playRes, uprightRes, lobbyres, ...pages].flatMap((table) => Object.values(table))
  expect([...new Set(named)].filter((path) => !drawn.has(path) && !existsSync(`res/${path}`))).toEqual([])
})
