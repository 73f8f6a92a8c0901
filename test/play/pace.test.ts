import { expect, test } from 'vitest'
import { games } from './games'
import { paceOf } from './pace'

test.each(games.map((game) => [game.id, game] as const))(
  'nobody waits long in the free game of %s, even who never presses',
  async (_, game) => {
    const { longest, slowest } = await paceOf(game, 3)
    expect(longest).toBeLessThanOrEqual(8.1)
    expect(slowest).toBeLessThanOrEqual(95)
  },
  60_000,
)
