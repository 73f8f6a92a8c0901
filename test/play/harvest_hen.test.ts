import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00044'
import { rules } from '../../src/QVR-APP-00044/rules'
import { drawStops, evaluate } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { Table } from './play_game'
import { watch } from './watch'

const wait = (table: Table, seconds: number) => table.until(() => false, seconds)

/** The first eggs, by their numbers, and the cells of their chicks. */
test.each([
  [0, 11, [3, 14]],
  [6, 2, [10, 9]],
])(
  'the chicks of eggs %i and %i stay to the last free game, whenever the player leaves',
  async (first, second, cells) => {
    // An answer needn't repeat where the eggs lie.
    const amend = (message: GameMessage) => {
      if (message.msgid === EMSGID.eOptionRecall) message.lockPattern = []
    }
    const table = new Table(game, 5, { amend })
    const { controller, picks, math } = await table.open()
    table.server.test.results.push('feature')
    controller.press()
    await watch(table, 'F_PRE_WAIT_START')
    expect([picks.pick(first), picks.pick(second)]).toEqual([true, false])
    await watch(table, 'F_WAIT_START')
    expect(math.freeSpins.locked).toEqual(cells.slice(0, 1))

    const leave = async () => {
      table.server.disconnect()
      table.leave()
      return table.open()
    }
    let back = await leave()
    await wait(table, 0.1)
    expect([back.controller.state, back.math.freeSpins.locked]).toEqual(['F_WAIT_START', cells.slice(0, 1)])
    expect((table.engine.sound as SilentSound).playing).toBe(game.res.sound_featurebackground)
    expect([back.picks.pick(first), back.picks.pick(second)]).toEqual([false, true])
    await wait(table, 0.1)
    expect(back.controller.state).toBe('F_WAIT_START')

    back = await leave()
    await wait(table, 0.1)
    expect(back.controller.state, 'nothing is left to pick').toMatch(/^F_SPIN/)
    await watch(table, 'F_SHOWWIN')

    back = await leave()
    await watch(table, 'F_CHEKRESULT', 300)
    expect(back.math.freeSpins.played).toBe(10)
    expect([...back.math.freeSpins.locked].sort()).toEqual([...cells].sort())
    expect([back.covered('free'), back.covered('base')]).toEqual([back.math.freeSpins.locked, []])
    await watch(table, 'WAIT')
    expect(back.math.freeSpins.locked).toEqual([])
  },
)

test('whichever reels the chicks sit on, the free games pay about the same', () => {
  const stake = { bet: 1, total: rules.lineCount }
  const pays = [1, 2, 3, 4].flatMap((left) =>
    [1, 2, 3, 4].slice(left - 1).map((right) => {
      const locked = [10 * left + 1, 10 * right + 2]
      const module = rules.moduleOf!(1, 10, [...locked].reverse())
      const random = seeded(44)
      let won = 0
      for (let spin = 0; spin < 20_000; spin++) {
        const stops = drawStops(rules.strips[module]!, random)
        won += evaluate(rules, module, stops, stake, random, { multiplier: 1, locked, notes: {} }).total
      }
      return won / 20_000 / stake.total
    }),
  )
  expect(pays).toHaveLength(10)
  expect(Math.max(...pays) / Math.min(...pays)).toBeLessThan(1.2)
})
