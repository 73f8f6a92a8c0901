import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00061'
import { SlideWildFs } from '../../src/QVR-APP-00061/sliding_wild'
import type { Group } from '../../src/slotgame/states'
import { Table } from './play_game'
import { watch } from './watch'

/** The window in which the bus of a scene is seen. */
const windowOf = ({ game }: Table, group: Group) =>
  game.scene.groups[group].children.find((layer) => layer instanceof SlideWildFs)!.children[0]!
/** Where it stands, in reels from the left. */
function busAt(table: Table, group: Group): number {
  const { centre, stepX, cols } = table.game.grid
  return (windowOf(table, group).x - centre.x) / stepX + (cols - 1) / 2
}
/** How far the bus that has arrived is from the middle of its window. */
function missesBy(table: Table): number {
  const window = windowOf(table, 'base')
  const street = window.children[0]!
  const bus = street.children.at(-1)!
  return street.x + (bus.x - street.width / 2) * street.scaleX - window.width / 2
}
const named = ({ game: { math } }: Table, group: Group): number =>
  Math.floor(math.result(group)!.fields.wildCells![0]! / game.grid.landscape.rows)

test('the bus drives to the reel that the server names while the reels stop, faster the nearer it is', async () => {
  const table = new Table(game)
  await table.open()
  const { engine } = table
  const { controller } = table.game
  expect(busAt(table, 'base'), 'it begins in the middle').toBe(2)
  const ways = new Set<number>()
  for (let spin = 0; spin < 30; spin++) {
    const from = busAt(table, 'base')
    controller.press()
    await watch(table, 'SPINSTOPING')
    const way = Math.abs(named(table, 'base') - from)
    const begun = engine.clock.now
    await table.until(() => busAt(table, 'base') === named(table, 'base'), 3)
    expect(engine.clock.now - begun).toBeCloseTo(way && 0.4 + 0.2 * way, 1)
    if (way) expect(missesBy(table)).toBeCloseTo(0)
    ways.add(way)
    await table.until(() => ['WAIT', 'IDLE', 'F_TRIGGER'].includes(controller.state), 60)
    if (controller.state === 'F_TRIGGER') break
    controller.touchOther()
    await watch(table, 'IDLE')
  }
  expect(ways.size).toBeGreaterThan(2)
})

test('who comes back finds the bus where it stood', async () => {
  const table = new Table(game, 3)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  const stood = named(table, 'base')
  expect(stood).not.toBe(2)
  table.server.disconnect()
  table.leave()
  await table.open()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 1.5)
  expect(busAt(table, 'base')).toBe(stood)
})

test.each([false, true])(
  'the win of the clocks rings once as the night bus comes; count cut short: %s',
  async (cut) => {
    const table = new Table({ ...game, res: { ...game.res, sound_winrollingend: 'ring' } })
    await table.open()
    table.server.test.results.push('feature')
    table.game.controller.press()
    await watch(table, 'F_SHOWSCATTERWIN')
    await table.until(() => false, 1)
    if (cut) table.game.controller.press()
    await watch(table, 'F_WAIT_START')
    const { effects } = table.engine.sound as SilentSound
    expect(effects.filter((path) => path === 'ring')).toHaveLength(1)
  },
)
