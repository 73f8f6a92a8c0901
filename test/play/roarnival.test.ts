import { expect, test, vi } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00007'
import { rules } from '../../src/QVR-APP-00007/rules'
import { game as peacock } from '../../src/QVR-APP-00022'
import { drawStops, evaluate, windowAt } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import type { State } from '../../src/slotgame/states'
import { Table } from './play_game'

const random = seeded(5)

/** Stops of a module that bring free spins or not, and so many wins. */
function stops(module: string, more: boolean, wanted: (wins: number) => boolean = () => true): number[] {
  const strips = rules.strips[module]!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const { wins, awards } = evaluate(rules, module, drawn, { bet: 1, total: 50 }, random)
    // A drum alone would already let the next reel turn longer.
    const drums = windowAt(strips, drawn, 4).flat().includes(1)
    if ((more ? awards.length : !drums) && wanted(wins.length)) return drawn
  }
  throw new Error(`${module} has no such stops`)
}

/** Seats a player before whom the drums have just been played. */
async function carnival(...results: readonly number[][]): Promise<Table> {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature', ...results)
  table.game.controller.press()
  expect(await table.until(() => table.game.controller.state === 'F_WAIT_START', 30)).toBe(true)
  await table.until(() => false, 0.1)
  return table
}

/** Waits for the next time that a state comes, and answers how long it lasts. */
async function lasts(table: Table, state: State): Promise<number> {
  const { controller } = table.game
  expect(await table.until(() => controller.state === state, 60), state).toBe(true)
  const begun = table.engine.clock.now
  await table.until(() => controller.state !== state, 60)
  return Math.round((table.engine.clock.now - begun) * 100) / 100
}

test('each free spin has strips of its own with four more wilds, and turns longer, up to the tenth', async () => {
  const modules = Array.from({ length: 12 }, (_, i) => `FS${Math.min(10, i + 1)}`)
  const table = await carnival(stops('FS1', true), ...modules.slice(1).map((module) => stops(module, false)))
  const { controller, math } = table.game
  const extra = game.stage.free.find(({ number }) => number)!.number!.value
  const seen: [string | undefined, number, number][] = []
  controller.press()
  for (const _ of modules) {
    const seconds = await lasts(table, 'F_SPINSTOPING')
    seen.push([math.current?.module, extra(table.game), seconds])
  }
  expect(seen.map(([module]) => module)).toEqual(modules)
  expect(seen.map(([, wilds]) => wilds)).toEqual([4, 8, 12, 16, 20, 24, 28, 32, 36, 40, 40, 40])
  const turned = seen.slice(1).map(([, , seconds]) => seconds)
  expect(turned.slice(0, 9)).toEqual([...new Set(turned.slice(0, 9))].sort())
  expect(turned.slice(9)).toEqual([turned[8], turned[8]])
  const wilds = (module: string) => rules.strips[module]!.flat().filter((id) => id === 0).length
  for (let i = 1; i < 10; i++) expect(wilds(`FS${i + 1}`) - wilds(`FS${i}`)).toBe(4)
})

test.each([
  ['no line', (lines: number) => lines === 0, 0],
  ['some lines', (lines: number) => lines > 0, 1],
] as const)('a free spin that wins on %s shows them together first for some time', async (_name, wanted, seconds) => {
  const table = await carnival(stops('FS1', false, wanted))
  const { controller } = table.game
  controller.press()
  await lasts(table, 'F_SPINSTOPING')
  expect(controller.state === 'F_PRE_SHOWWIN').toBe(seconds > 0)
  if (seconds) expect(await lasts(table, 'F_PRE_SHOWWIN')).toBeCloseTo(seconds, 1)
})

test.each([
  ['alone', false],
  ['beside lines', true],
])('when drums win %s, the end of their count is heard: %s', async (_wins, rings) => {
  const table = new Table({ ...game, res: { ...game.res, sound_winrollingend: 'ring' } })
  const { controller } = await table.open()
  table.server.test.results.push(stops('BS', true, (wins) => wins > 1 === rings))
  controller.press()
  await table.until(() => controller.state === 'F_WAIT_START', 30)
  const { effects } = table.engine.sound as SilentSound
  expect(effects.includes('ring')).toBe(rings)
})

test('a press stops the reels of the base game at once, and never those of a free spin', async () => {
  const table = await carnival(stops('FS1', false))
  const { controller } = table.game
  const pressed = async () => {
    await table.until(() => controller.state === 'F_SPINSTOPING', 30)
    await table.until(() => false, 0.2)
    controller.press()
    return lasts(table, 'F_SPINSTOPING')
  }
  controller.press()
  expect(await pressed()).toBeGreaterThan(1)

  const base = new Table(game)
  await base.open()
  base.game.controller.press()
  await base.until(() => base.game.controller.state === 'SPINSTOPING', 5)
  await base.until(() => false, 0.2)
  base.game.controller.press()
  expect(await lasts(base, 'SPINSTOPING')).toBeLessThan(1)
})

test('the help pages promise what the rules pay', () => {
  const symbols = game.help.pages.flatMap((_, page) =>
    [117, 386].map((x) => game.help.pays.filter((pay) => pay.page === page && pay.at[0] === x).map(({ pay }) => pay)),
  )
  const paid = rules.pays.slice(2).map((pays) => [...pays].reverse().filter((pay) => pay > 0))
  expect(symbols.filter(({ length }) => length)).toEqual(paid)
  // Five of a kind stands beside five, though one of them pays for two as well.
  const [elephant, flamingo] = [rules.pays[2]!, rules.pays[3]!].map((pays) => pays.at(-1))
  const heightOf = (five = 0) => game.help.pays.find(({ pay, page }) => page === 2 && pay === five)?.at[1]
  expect(heightOf(flamingo)).toBe(heightOf(elephant))
})

test.each([
  ['closes it', game],
  ['asks for the next bet', peacock],
])('while an award stands, the key of the bet %s', async (does, def) => {
  const table = new Table(def)
  const { controller, host, scene } = await table.open()
  const request = vi.fn()
  Object.assign(host, { request })
  table.server.winLuckyDraw(table.player, 500)
  await table.until(() => controller.state === 'SHOWJP', 10)
  const press = vi.spyOn(controller, 'touchOther')
  scene.onKey!('KeyB', true)
  const done = [request.mock.calls.length && 'asks for the next bet', press.mock.calls.length && 'closes it']
  expect(done.filter(Boolean)).toEqual([does])
})
