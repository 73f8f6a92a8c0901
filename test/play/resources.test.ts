import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { paths } from '../../art'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { games } from './games'

const drawn = new Set(paths())

test.each(games.map((game) => [game.id, withSlotResources(game)] as const))(
  'every file that %s names is there, or can be drawn',
  (_, { res }) => {
    expect(Object.values(res).filter((path) => !drawn.has(path) && !existsSync(`res/${path}`))).toEqual([])
  },
)
