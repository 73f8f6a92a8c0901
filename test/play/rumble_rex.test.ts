import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00104'
import { expandedCells } from '../../src/QVR-APP-00104/expanding_wilds'
import { Table } from './play_game'
import { watch } from './watch'

test('a volcano that wins grows over its reel, and the wins that this brings are seen', async () => {
  const table = new Table(game, 9)
  await table.open()
  const { math, controller } = table.game
  const volcano = 0
  let brought = 0
  for (let spin = 0; spin < 40; spin++) {
    table.server.test.results.push(spin % 2 ? 'big' : 'win')
    controller.press()
    await watch(table, 'SPINSTOPING')
    expect(expandedCells(math.current!, table.game)).toEqual([])
    await watch(table, 'WAIT', 60)
    const { window, entries } = math.current!.stages[0]!
    const grown = expandedCells(math.current!, table.game)
    for (const { cells, symbol } of entries) {
      const hidden = cells.filter((cell) => ![symbol, volcano].includes(window[cell]!))
      expect(grown).toEqual(expect.arrayContaining(hidden))
      brought += hidden.length
    }
    controller.touchOther()
    await watch(table, 'IDLE')
  }
  expect(brought).toBeGreaterThan(0)
})
