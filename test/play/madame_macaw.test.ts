import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00060'
import { BALL_PAYS, CARD_PAYS, rules } from '../../src/QVR-APP-00060/rules'
import { STACK_LINE } from '../../src/slotgame/win_data'
import { framesOf } from '../../src/slotgame/wins/frames'
import { Table } from './play_game'
import { watch } from './watch'

/** The stop at which a reel of the base game is full of a symbol. */
function full(reel: number, symbol: number): number {
  const strip = rules.strips.BS![reel]!
  const stop = strip.findIndex((_, i) => [-1, 0, 1].every((d) => strip.at((i + d) % strip.length) === symbol))
  expect(stop).toBeGreaterThanOrEqual(0)
  return stop
}

test('reels full of one picture are announced and framed as a whole; crystal balls pay besides', async () => {
  const table = new Table(game)
  await table.open()
  const { controller, math } = table.game
  const ball = rules.strips.BS![1]!.indexOf(0)
  table.server.test.results.push([full(0, 2), ball, full(2, 2), full(3, 5), full(4, 2)])
  controller.press()
  const way = await watch(table, 'SHOWWIN')
  expect(way.map(([state]) => state)).toContain('PRE_SHOWWIN')

  const { entries, winMap } = math.current!.stages[0]!
  const cards = entries.filter(({ line }) => line === STACK_LINE)
  expect(cards.map(({ symbol, credit }) => [symbol, credit])).toEqual([
    [2, CARD_PAYS[2]],
    [5, CARD_PAYS[0]],
  ])
  expect(entries.find(({ symbol }) => symbol === -1)).toMatchObject({ credit: BALL_PAYS, cells: [4] })
  expect(framesOf(table.game, cards[0]!).map(({ cells }) => cells)).toEqual([
    [0, 1, 2],
    [6, 7, 8],
    [12, 13, 14],
  ])
  // Nothing moves under a card.
  expect([...winMap.slice(0, 3), ...winMap.slice(6)].every((symbol) => symbol < 0)).toBe(true)
  expect(math.current!.total).toBe(entries.reduce((sum, { credit }) => sum + credit, 0))
})
