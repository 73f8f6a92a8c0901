import { expect, test } from 'vitest'
import { game as velvet } from '../../src/QVR-APP-00022'
import { game as propeller } from '../../src/QVR-APP-00102'
import { COUNT_SPEEDS } from '../../src/slotgame/wins/count_speeds'
import { Table } from './play_game'
import { watch } from './watch'

test.each([
  [3, 5, 1, 1.4],
  [4, 5, 2, 1.4],
  [3, 4, 3, 1.4],
  [3, 1, 4, 1.5],
  [3, 3, 0, 1.4],
])('a window of %i rows and %i reels has its type and rate', async (rows, cols, type, rate) => {
  const { speedUp } = await new Table(velvet).open()
  speedUp.set_rowcol_index(rows, cols)
  speedUp.set_speed_up_fast_rate_by_gametype(speedUp._gametype)
  expect([speedUp._gametype, speedUp._speed_up_fast_rate]).toEqual([type, rate])
})

test('reels and counts run by the rate, until it is 1 again', async () => {
  const table = new Table({ ...velvet, countBy: { SHOWWIN: COUNT_SPEEDS } }, 3)
  const { controller, speedUp } = await table.open()
  /** Seconds for which the reels turn, and for which the same win is counted. */
  const round = async (reels: number, counts: number) => {
    speedUp.handle_reel_physic_speed(reels)
    speedUp.handle_scoring_config_speed(counts)
    table.server.test.results.push([5, 5, 5, 5, 5])
    controller.press()
    const way = new Map(await watch(table, 'WAIT'))
    controller.touchOther()
    await watch(table, 'IDLE')
    return [way.get('SPINSTOPING')!, way.get('SHOWWIN')!]
  }
  const [turned, counted] = (await round(1, 1)) as [number, number]
  const faster = await round(2, 3)
  expect(faster[0]).toBeLessThan(0.7 * turned)
  expect(faster[1]).toBeLessThan(0.5 * counted)
  expect(await round(1, 1)).toEqual([turned, counted])
})

test('reels with speeds of their own keep them', async () => {
  const { speedUp } = await new Table(propeller).open()
  speedUp.handle_reel_physic_speed(2)
  expect(speedUp.physics).toMatchObject({ cruise: 2.8, lower: 2.8, last: 1.6, swing: 0.6 })
})
