import { expect, test } from 'vitest'
import { Button, type Node } from '../../src/engine'
import { game } from '../../src/QVR-APP-00013'
import { rules } from '../../src/QVR-APP-00013/rules'
import { evaluate } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import { Table } from './play_game'
import { watch } from './watch'

const buttonsIn = (node: Node): Button[] =>
  node.children.flatMap((child) => (child instanceof Button ? [child] : buttonsIn(child)))

test('the lantern touched first decides; one won meanwhile is announced before it counts, and picked afterwards', async () => {
  const table = new Table(game)
  const { controller, math, scene } = await table.open()
  const owed = game.stage.free.filter(({ number }) => number).at(-1)!.number!.value
  const play = async (first: number, other: number) => {
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.1)
    const lanterns = buttonsIn(scene.groups.free)
    lanterns[first]!.onPress!()
    lanterns[other]!.onPress!()
    // The others have grown dim before the round begins.
    const [[, seconds]] = (await watch(table, 'F_SPINSTOPING')) as [[string, number]]
    expect(seconds).toBe(0.5)
    return [math.current!.module, math.freeSpins.played, math.freeSpins.total, owed(table.game)]
  }
  table.server.test.results.push('feature', 'feature', ...Array(30).fill('nothing'))
  controller.press()
  expect(await play(4, 0)).toEqual(['FS5', 1, 10, 0])
  await watch(table, 'F_SHOW_RETIGGER')
  expect(owed(table.game)).toBe(1)
  expect(await play(3, 2)).toEqual(['FS4', 1, 13, 0])
})

test('teapots on the first and the last reel pay in free games only', () => {
  const tea = (module: string) => {
    const stops = rules.strips[module]!.map((strip) => strip.indexOf(6))
    const { wins } = evaluate(rules, module, stops, { bet: 2, total: 60 }, seeded(3))
    return wins.filter(({ symbol, line }) => symbol === 6 && !line)
  }
  expect(tea('BS')).toEqual([])
  expect(tea('FS1')).toMatchObject([{ cells: [2, 42] }])
  expect(tea('FS1')[0]!.credit % 60).toBe(0)
})

test('the help pages promise what the rules pay', () => {
  const told = game.help.pays.map(({ pay }) => pay)
  const paid = (pays: readonly number[], times = 1) => pays.slice(2).map((pay) => pay * times)
  const all = [paid(rules.scatters[0]!.pays, rules.lineCount), ...rules.pays.slice(2).map((pays) => paid(pays))]
  expect(told).toEqual(all.flatMap((pays) => pays.reverse()))
})
