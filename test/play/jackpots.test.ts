import { expect, test } from 'vitest'
import type { Node } from '../../src/engine'
import { NumberLabel } from '../../src/lib/widgets'
import { AUTOPLAY } from '../../src/slotgame/autoplay'
import { type Bs_Ly_ui, format_cent } from '../../src/slotlib/jp/bs_ly_ui'
import { JPnum_manager } from '../../src/slotlib/jp/jpnum'
import { balls, type MadeUp, oldPanel, overlap, pooled } from './jackpot_games'
import { playGame, Table } from './play_game'
import { watch } from './watch'

/** A player at a game, whose own layer hears of everything last. */
async function sit({ def, rules, pools }: MadeUp) {
  const table = new Table(def, 3, { rules: [rules], pools })
  const game = await table.open()
  return { table, game, layer: game.scene.receivers.at(-1) as Node }
}

/** The amounts that a player can read. */
function amounts(node: Node, opacity = 255): number[] {
  const seen = (opacity * node.opacity) / 255
  if (!node.visible || seen < 200) return []
  return [...(node instanceof NumberLabel ? [node.number] : []), ...node.children.flatMap((one) => amounts(one, seen))]
}

test.each([
  ['on lines', overlap],
  ['of balls', balls],
])('with jackpots %s no round hangs, and no coin is lost', async (_name, { def, rules }) => {
  const { hung, lostCents, alarms } = await playGame(def, 200, 5, { rules: [rules] })
  expect([hung, lostCents, alarms]).toEqual([0, 0, 0])
})

test('jackpots on lines have the stage one after the other, then their sum', async () => {
  const { table, game, layer } = await sit(overlap)
  const prizes = [1000, 5000, 20_000, 250_000]
  expect(amounts(layer)).toEqual(prizes)
  table.server.test.results.push(overlap.wins)
  game.controller.press()
  await watch(table, 'SHOWJPWIN')
  const shown = new Set<number>()
  await table.until(() => {
    const now = amounts(layer)
    if (now.length === 1) shown.add(now[0]!)
    return game.controller.state === 'SHOWWIN'
  }, 20)
  expect([...shown]).toEqual([1000, 5000])
  await table.until(() => false, 1.5)
  expect(amounts(layer)).toEqual([...prizes, 6000])
  await table.until(() => false, 2)
  expect(amounts(layer)).toEqual(prizes)
})

test('five balls open their show, four do not', async () => {
  const { table, game, layer } = await sit(balls)
  const meter = [10, 60, 150, 500, 1000].map((times) => times * game.bets.cents)
  /** What is read while the wins are announced, besides the meter. */
  const round = async (stops: readonly number[]) => {
    table.server.test.results.push(stops)
    game.controller.press()
    await watch(table, 'SPINSTOPING')
    const shown = new Set<string>()
    await table.until(() => {
      shown.add(amounts(layer).slice(meter.length).join())
      return game.controller.state === 'WAIT'
    }, 60)
    game.controller.touchOther()
    await watch(table, 'IDLE')
    return [...shown]
  }
  expect(amounts(layer)).toEqual(meter)
  expect(await round([1, 2, 5, 5, 5])).toEqual(['', `5,${meter[0]}`])
  expect(await round([1, 3, 5, 5, 5])).toEqual([''])
  game.bets.choose(1)
  expect(amounts(layer)).toEqual(meter.map((cents) => 2 * cents))
})

test('a press ends the count of a jackpot, the next one its show; autoplay alone goes on by itself', async () => {
  const { table, game } = await sit(overlap)
  const { controller, scene } = game
  const cents = 3_456_789
  const now = () => [controller.state, amounts(scene).includes(cents)]
  const win = () => controller.queueAward({ kind: 'jackpot', cents, pool: 3, seen: () => {} })
  win()
  await table.until(() => false, 6)
  expect(now()).toEqual(['SHOWJP', false])
  controller.press()
  expect(now()).toEqual(['SHOWJP', true])
  controller.press()
  await table.until(() => false, 1)
  expect(now()).toEqual(['IDLE', false])
  win()
  expect(await table.until(() => now()[1] === true, 15)).toBe(true)
  await table.until(() => false, 60)
  expect(now()).toEqual(['SHOWJP', true])
  controller.press()
  win()
  controller.autoplay.start(AUTOPLAY[0])
  await watch(table, 'SPINSTOPING', 30)
})

test('the meter of the pools follows what the stakes feed, and falls when one is won', async () => {
  const { table, game, layer } = await sit(pooled())
  const numbers = (node: Node): number[] => [
    ...(node instanceof JPnum_manager ? [node.number] : []),
    ...node.children.flatMap(numbers),
  ]
  expect(numbers(layer)).toEqual([900, 31_200, 214_000, 3_481_120])
  game.controller.press()
  await watch(table, 'SPINSTOPING')
  await table.until(() => false, 40)
  expect(numbers(layer)).toEqual([912, 31_212, 214_012, 3_481_132])
  await table.server.winJackpot(table.player, 3)
  await table.until(() => false, 1)
  expect(numbers(layer).map((cents) => Math.round(cents / 1000))).toEqual([1, 31, 214, 499])
})

test('the old panel stakes, spins and plays by itself', async () => {
  const { table, game, layer } = await sit(oldPanel)
  const panel = layer as Bs_Ly_ui
  const { controller, bets } = game
  panel.click_changebet()
  controller.press()
  expect([controller.state, controller.held]).toEqual(['IDLE', true])
  panel.click_popbetbtn(2)
  expect([bets.betIndex, controller.held]).toEqual([2, false])
  panel.click_autoplay()
  panel.click_popAutobtn(2)
  await watch(table, 'SPINSTOPING')
  expect([controller.autoplay.left, controller.autoplay.played]).toEqual([19, 1])
  // A menu doesn't open over turning reels: they stop.
  panel.click_changebet()
  expect(controller.held).toBe(false)
  await watch(table, 'IDLE')
  panel.click_autoplay()
  panel.click_autoplay()
  expect(controller.autoplay.running).toBe(false)
})

test.each([
  [5, '0.05'],
  [25, '0.25'],
  [50, '0.5'],
  [100, '1.0'],
  [125, '1.25'],
  [123_456_70, '123,456.7'],
])('%i cents are written as %s', (cents, text) => {
  expect(format_cent(cents)).toBe(text)
})
