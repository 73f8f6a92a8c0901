import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { paths } from '../art'
import { allRules } from '../server/game/rules'
import { CHAPTERS, STREET } from '../server/lobby/games'
import { GAMES } from '../src/lobby/games'
import { logoOf } from '../src/ui/resource'

test('every game can be opened and played, stands on the street and has a poster', () => {
  const games = readdirSync('src').filter((folder) => folder.startsWith('QVR-APP-'))
  const drawn = new Set(paths())
  const known: Record<string, readonly string[]> = {
    'src/lobby/games.ts': Object.keys(GAMES),
    'server/game/rules.ts': allRules.map(({ id }) => id),
    'server/lobby/games.ts': STREET,
    'art/…/poster.ts': games.filter((game) => drawn.has(logoOf(game))),
  }
  const missing = Object.entries(known).flatMap(([list, ids]) =>
    games.filter((game) => !ids.includes(game)).map((game) => `${game} in ${list}`),
  )
  expect(games.length).toBeGreaterThan(0)
  expect(missing).toEqual([])
  const closed = STREET.filter((_, i) => !CHAPTERS[Math.floor(i / 10)])
  expect(closed, 'the street is full: these need a chapter that is open, with scenery of its own').toEqual([])
})
