import { expect, test } from 'vitest'
import { TestMode } from '../../server/game/test_mode'
import { game as roarnival } from '../../src/QVR-APP-00007'
import type { Outcome } from '../../src/slotgame/math/game_math'
import { Table } from './play_game'

/** Plays a round, or to its free game, after so many presses of the key that decides results. */
async function play(table: Table, presses: number) {
  const { controller, math, panel, engine } = table.game
  for (; presses > 0; presses--) engine.input.key('KeyD', true)
  const asked = panel.demo
  engine.input.key('Space', true)
  await table.until(() => ['WAIT', 'ENDGAME', 'F_TRIGGER'].includes(controller.state), 60)
  const { trigger, total, bet } = math.result('base')!
  if (!trigger) {
    controller.touchOther()
    await table.until(() => controller.state === 'IDLE', 20)
  }
  return { asked, shown: panel.demo, trigger, top: total >= 10 * bet.total }
}

test('a demonstration brings what was asked for, once', async () => {
  const table = new Table(roarnival, 5, { demo: true })
  await table.open()
  expect(await play(table, 2)).toEqual({ asked: 'TOPAWARD', shown: 'DEMO', trigger: false, top: true })
  expect(await play(table, 0)).toMatchObject({ asked: 'DEMO', top: false })
  expect(await play(table, 3)).toMatchObject({ asked: 'DEMO', top: false })
  expect(await play(table, 1)).toMatchObject({ asked: 'BONUS', trigger: true })
})

test('the top award of a demonstration comes even when the best result was one of a million', () => {
  const mode = new TestMode()
  mode.demonstrate('TOPAWARD')
  const wanted = mode.wanted({ bet: 1, total: 30 }) as (outcome: Outcome) => boolean
  const draw = (i: number) => wanted({ total: i ? 500 : 1000, awards: [] as unknown } as Outcome)
  expect(Array.from({ length: 100_000 }, (_, i) => i).some(draw)).toBe(true)
})

test('who plays offline gets coins by a key, and loses them by another', async () => {
  const table = new Table(roarnival, 5)
  const { host, controller, engine } = await table.open()
  const before = table.player.credit
  engine.input.key('KeyC', true)
  engine.input.key('KeyD', true)
  expect([table.player.credit, host.wallet.balance]).toEqual([before + 1_000_000, before + 1_000_000])
  engine.input.key('KeyX', true)
  controller.press()
  await table.until(() => table.offers > 0, 5)
  expect([table.player.credit, host.wallet.balance, controller.state]).toEqual([0, 0, 'IDLE'])
})
