import { expect, test } from 'vitest'
import { Label, type Node } from '../../src/engine'
import { game } from '../../src/QVR-APP-00029'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { Table, type TableOptions } from './play_game'
import { watch } from './watch'

/** Three sunflowers lead to the door of the hive. */
async function sit(options?: TableOptions): Promise<Table> {
  const table = new Table(game, 3, options)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.6)
  return table
}

test('the hive opens at its button; where honey drops, the reels turn 1.8 s longer', async () => {
  const table = await sit()
  const { controller, math } = table.game
  controller.press()
  expect(controller.state).toBe('F_WAIT_START')
  controller.pressPage()
  const shortest = { dry: 60, sweet: 60 }
  while (math.freeSpins.played < 10) {
    await watch(table, 'F_SPINSTOPING')
    const kind = math.current!.fields.wildCells!.length ? 'sweet' : 'dry'
    const [[, seconds]] = (await watch(table, 'F_WAIT')) as [[string, number]]
    shortest[kind] = Math.min(shortest[kind], seconds)
  }
  expect(shortest.sweet - shortest.dry).toBeCloseTo(1.8, 0)
})

test('the free games are counted beside the reels from the first one to the total', async () => {
  const table = await sit()
  const { controller, scene } = table.game
  const counted = (node: Node = scene): string[] =>
    node.visible
      ? [
          ...(node instanceof Label && / of /.test(node.text) ? [node.text] : []),
          ...node.children.flatMap((one) => counted(one)),
        ]
      : []
  const before = counted()
  controller.pressPage()
  await watch(table, 'F_SPINSTOPING')
  const first = counted()
  await watch(table, 'F_CHEKRESULT', 300)
  await table.until(() => false, 0.3)
  expect([before, first, counted()]).toEqual([[], ['1 of 10'], []])
})

test('the higher the bet, the faster sunflowers are counted', async () => {
  const table = new Table(game, 3)
  const { bets, controller } = await table.open()
  bets.choose(2)
  table.server.test.results.push('feature')
  controller.press()
  const way = new Map(await watch(table, 'F_WAIT_START'))
  expect(way.get('F_SHOWSCATTERWIN')).toBeCloseTo(4 / 3, 1)
})

test('who comes back to a hive without free games finds their end', async () => {
  let lost = false
  const table = await sit({
    amend: (message) => {
      if (lost && message.msgid === EMSGID.eConfigRecall && message.recoverData) {
        message.recoverData.bonusTimesCounter = []
        for (const award of message.recoverData.baseResult?.winBonusGroup ?? []) award.times = 0
      }
    },
  })
  table.server.disconnect()
  table.leave()
  lost = true
  const { controller } = await table.open()
  await watch(table, 'F_CHEKRESULT', 5)
  await watch(table, 'WAIT')
  controller.touchOther()
  await watch(table, 'IDLE')
})

test('a win on several ways tells what one of them pays, and how many there are', async () => {
  const table = new Table(game, 1)
  const { controller, panel } = await table.open()
  table.server.test.results.push('mega')
  controller.press()
  await watch(table, 'SHOWWIN')
  expect(await table.until(() => panel.line?.text === 'Wins 100 X2', 10)).toBe(true)
})
