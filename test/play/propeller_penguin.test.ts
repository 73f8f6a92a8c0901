import { expect, test } from 'vitest'
import type { Sprite } from '../../src/engine'
import { cut, NO_PICTURE } from '../../src/engine/pictures'
import { game } from '../../src/QVR-APP-00102'
import { reelChange } from '../../src/QVR-APP-00102/reel_change'
import { NewsPage } from '../../src/slotgame/stage/page'
import type { Scenery } from '../../src/slotgame/stage/scenery'
import { Table } from './play_game'
import { seen, windowOf } from './reels'
import { watch } from './watch'

test('after five free spins a fourth row opens above the symbols, and the next free game begins with three', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('feature', ...Array(10).fill('win'), 'feature')
  const takeOff = async () => {
    controller.press()
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.1)
    controller.press()
  }
  await takeOff()
  for (let spin = 1; spin <= 5; spin++) {
    await watch(table, 'F_SPINSTOPING')
    await watch(table, 'F_WAIT')
  }
  const three = seen(table.game)
  expect(three[0]).toHaveLength(3)

  await watch(table, 'F_CHANGEREEL_PLAYANM')
  const four = seen(table.game)
  expect(four[0]).toHaveLength(4)
  expect(four.map((reel) => reel.slice(1))).toEqual(three)

  await watch(table, 'WAIT', 300)
  await takeOff()
  await watch(table, 'F_SPINSTOPING')
  expect(seen(table.game)[0]).toHaveLength(3)
  table.leave()
})

test('a symbol that changes shrinks and goes, and the new one is there in full size before it pays', async () => {
  const table = new Table(game)
  const { controller, math } = await table.open()
  table.server.test.results.push('feature', ...Array(10).fill('win'))
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_CHANGESYB_PRESHOWWIN', 200)
  const [[index, symbol]] = [...math.changes] as [[number, number]]
  const looks: [boolean, number][] = []
  while (looks.length < 4) {
    await table.until(() => false, 0.45)
    const { visible, scaleX } = windowOf(table.game).cell(index)!
    looks.push([visible, Math.round(scaleX * 10) / 10])
  }
  expect(looks).toEqual([
    [true, 0.7],
    [false, 0.7],
    [true, 1],
    [true, 1],
  ])
  expect(windowOf(table.game).cell(index)!.id).toBe(table.game.look(symbol, table.game.grid.reelOf(index), 'free'))
  table.leave()
})

test('a clip that comes into view begins with its first picture', async () => {
  const table = new Table(game)
  const { res } = await table.open()
  const frames = Array.from({ length: 46 }, () => cut(NO_PICTURE, 0, 0, 1, 1))
  res.clip = () => ({ frames, frameTime: 1 / 24, length: 46 / 24 })
  const { nodes, steps } = reelChange.at(-1)!
  const page = new NewsPage(table.game, { group: 'base', opens: 'SPIN', closes: 'IDLE', nodes, steps })
  table.game.scene.add(page)
  page.onState('SPIN')
  const ways = (page.children[0] as Scenery).node('ways') as Sprite
  expect(await table.until(() => ways.visible, 8)).toBe(true)
  expect(frames.indexOf(ways.picture)).toBe(0)
  table.leave()
})
