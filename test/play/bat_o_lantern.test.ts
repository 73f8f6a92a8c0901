import { expect, test } from 'vitest'
import { Button } from '../../src/engine'
import { game } from '../../src/QVR-APP-00107'
import { ReelLight } from '../../src/QVR-APP-00107/reel_light'
import { RespinOffer } from '../../src/QVR-APP-00107/respin_offer'
import { rules } from '../../src/QVR-APP-00107/rules'
import { Sign } from '../../src/QVR-APP-00107/sign'
import type { GameRules, Strips } from '../../src/slotgame/math/game_rules'
import { cuesOf } from '../../src/slotgame/reels/near_win'
import { Ly_Theme } from '../../src/slotgame/stage/ly_theme'
import { Scenery } from '../../src/slotgame/stage/scenery'
import type { WinData } from '../../src/slotgame/win_data'
import { PathReveal } from '../../src/slotlib/path_reveal'
import { expectOpened } from './opened'
import { Table } from './play_game'
import { amounts, moving } from './reels'
import { watch } from './watch'

const [NIGHT, BAT, APPLE, PUMPKIN] = [0, 1, 2, 4]

/** Reels that show these symbols in their middle at stop 0, with nothing above and below. */
const across = (...symbols: number[]): Strips => symbols.map((symbol) => [symbol, ...Array(29).fill(NIGHT)])
const onReels = (reels: Strips): GameRules => ({
  ...rules,
  strips: { ...rules.strips, BS: reels },
  sets: { BS: [reels, reels] },
})

async function offered(): Promise<{ table: Table; press: (button: 'respin' | 'cancel') => void }> {
  const table = new Table(game, 3, { rules: [onReels(across(BAT, NIGHT, BAT, NIGHT))] })
  const { scene, controller } = await table.open()
  table.server.test.results.push([0, 0, 0, 0])
  controller.press()
  await watch(table, 'SPIN')
  await watch(table, 'IDLE')
  const offer = scene.receivers.find((one) => one instanceof RespinOffer)!
  const buttons = offer.children.flatMap(({ children }) => children).filter((node) => node instanceof Button)
  return { table, press: (button) => buttons[button === 'respin' ? 0 : 1]!.onPress?.() }
}

test('two bats stay while the other reels are turned again, twice, each for its price', async () => {
  const { table, press } = await offered()
  for (const last of [false, true]) {
    const price = Number(table.game.math.result('base')!.fields.respinCosts![0])
    const before = table.staked
    table.server.test.results.push([5, 5, 5, 5])
    press('respin')
    press('respin')
    await watch(table, 'SPINSTOPING')
    expect(await moving(table)).toEqual([1, 3])
    await watch(table, 'IDLE')
    expect(table.staked - before).toBe(price * table.game.bets.bet * table.game.bets.current.rate)
    expect(table.game.math.result('base')!.fields.respinCosts).toHaveLength(last ? 0 : 1)
  }
})

test('an offer is not passed over by a hasty press; a later one, or a refusal, turns all reels', async () => {
  const { table } = await offered()
  const { controller } = table.game
  await table.until(() => false, 1.5)
  controller.press()
  expect(controller.state).toBe('IDLE')
  await table.until(() => false, 1)
  controller.press()
  await watch(table, 'SPINSTOPING')
  expect(await moving(table)).toEqual([0, 1, 2, 3])

  const refused = await offered()
  refused.press('cancel')
  // An award in between doesn't bring the offer back.
  refused.table.server.winLuckyDraw(refused.table.player, 500)
  await watch(refused.table, 'SHOWJP')
  await watch(refused.table, 'IDLE')
  refused.table.game.controller.press()
  await watch(refused.table, 'SPINSTOPING')
  expect(await moving(refused.table)).toEqual([0, 1, 2, 3])
})

test('what autoplay has passed over isn’t offered, also when it is stopped before the win is taken', async () => {
  const table = new Table(game, 3, { rules: [onReels(across(APPLE, BAT, NIGHT, BAT))] })
  const { scene, controller } = await table.open()
  table.server.test.results.push([0, 0, 0, 0])
  controller.startAutoplay({ label: 'Always' })
  await watch(table, 'SHOWWIN')
  controller.autoplay.stop()
  await watch(table, 'WAIT')
  controller.touchOther()
  await watch(table, 'IDLE')
  expect(scene.receivers.find((one) => one instanceof RespinOffer)!.asks).toBe(false)
})

test.each([
  ['respin', 'out', 0],
  ['cancel', 'lit', 255],
] as const)('who comes back after a %s finds the lamps %s, and no offer', async (button, _lamps, opacity) => {
  const { table, press } = await offered()
  table.server.test.results.push([5, 5, 5, 5])
  press(button)
  if (button === 'respin') {
    await watch(table, 'SPINSTOPING')
    await watch(table, 'IDLE')
  }
  table.leave()
  const { scene } = await table.open()
  await table.until(() => false, 1)
  expect(scene.receivers.find((one) => one instanceof ReelLight)!.opacity).toBe(opacity)
  expect(scene.receivers.find((one) => one instanceof RespinOffer)!.asks).toBe(false)
})

test('the name and the news make room for an offer, which answers after a second', async () => {
  const { table, press } = await offered()
  const { scene } = table.game
  const sign = scene.receivers.find((one) => one instanceof Sign)!
  const offer = scene.receivers.find((one) => one instanceof RespinOffer)!
  const shown = () => [sign.title, sign.news!].map(({ opacity }) => opacity > 0)
  await table.until(() => false, 0.6)
  expect([shown(), offer.answers]).toEqual([[false, false], false])
  await table.until(() => false, 0.6)
  expect(offer.answers).toBe(true)
  press('cancel')
  await table.until(() => false, 0.6)
  expect(shown()).toEqual([true, false])
})

test.each<[held: readonly number[], landed: readonly number[], heard: readonly number[]]>([
  [[], [0, 2, 3], [1, -1, 2, 4]],
  [[2, 3], [0], [2, -1]],
  [[0, 1], [3], [-1, 2]],
  [
    [0, 3],
    [1, 2],
    [2, 4],
  ],
])('bats on reels %j are heard no more when others land on %j', async (held, landed, heard) => {
  const opened = await new Table(game, 3).open()
  const turning = [0, 1, 2, 3].filter((reel) => !held.includes(reel))
  if (held.length) opened.math.turning = turning
  const window = [0, 1, 2, 3].flatMap((reel) => [NIGHT, [...held, ...landed].includes(reel) ? BAT : NIGHT, NIGHT])
  const { sounds } = cuesOf(opened, { module: 'BS', stages: [{ window }] } as unknown as WinData)
  expect(turning.map((reel) => sounds[reel])).toEqual(heard)
})

test.each([
  ['joined apples', [APPLE, APPLE, NIGHT, APPLE], 2],
  ['all apples with a pumpkin', [NIGHT, APPLE, PUMPKIN, APPLE], 3],
])('%s pay, and stay lit until the next spin', async (_name, symbols, cells) => {
  const table = new Table(game, 3, { rules: [onReels(across(...symbols))] })
  const { controller, math, scene } = await table.open()
  table.server.test.results.push([0, 0, 0, 0])
  controller.press()
  const lights = () => scene.receivers.flatMap((one) => (one instanceof PathReveal ? one.children : [])).length
  await watch(table, 'SHOWWIN')
  expect(lights()).toBeGreaterThan(0)
  const { entries } = math.current!.stages[0]!
  expect(entries.map((entry) => entry.cells.length)).toEqual([cells])
  const values = math.current!.fields.values!
  expect(entries[0]!.credit).toBe(entries[0]!.cells.reduce((sum, cell) => sum + values[cell]!, 0) * table.game.bets.bet)
  await expectOpened(table)
})

test('the free game opens in the dark, whatever was left on the reels', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  for (let visit = 0; visit < 2; visit++) {
    table.server.test.results.push('feature')
    controller.press()
    await watch(table, 'F_TRIGGER')
    expect(Math.max(...Object.values(amounts(table.game)))).toBeGreaterThan(0)
    await watch(table, 'F_WAIT_START')
    expect(Math.max(...Object.values(amounts(table.game)))).toBe(0)
    await table.until(() => false, 3)
    controller.press()
    await watch(table, 'WAIT', 600)
  }
  table.leave()
})

test('the lamps go out after each free spin, won or lost', async () => {
  const table = new Table(game)
  const { controller, scene } = await table.open()
  const lamps = scene.receivers.filter((one) => one instanceof ReelLight)[1]!
  table.server.test.results.push('feature', 'nothing', 'win')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 3)
  controller.press()
  for (let spin = 0; spin < 2; spin++) {
    await watch(table, 'F_SPINSTOPING')
    await table.until(() => false, 0.3)
    expect(lamps.opacity).toBe(255)
    await watch(table, 'F_WAIT')
    await table.until(() => false, 0.3)
    expect(lamps.opacity).toBe(0)
  }
  table.leave()
})

test('a press while the page of the free game fades begins its first spin', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 3)
  controller.press()
  expect(controller.state).toBe('F_WAIT_START_2')
  await table.until(() => false, 0.1)
  controller.press()
  expect(controller.state).toBe('F_SPIN')
  table.leave()
})

test('who comes back to the free game finds all of its scene', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  table.leave()
  const { controller, scene } = await table.open()
  await table.until(() => false, 0.1)
  // The player looks around before the page comes.
  expect(controller.state).toBe('IDLE')
  const stage = scene.groups.free.children.filter((layer) => layer instanceof Ly_Theme)
  expect(stage.map(({ children }) => children.some((node) => node instanceof Scenery))).toEqual([true, true])
})

test('who comes back to a free game without a spin left is led to its total', async () => {
  const { controller, math } = await new Table(game, 3).open()
  math.freeSpins.award = 12
  controller.set('F_WAIT_START')
  controller.next()
  expect(controller.state).toBe('F_CHEKRESULT')
})
