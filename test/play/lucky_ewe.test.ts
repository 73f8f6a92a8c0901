import { expect, test } from 'vitest'
import type { Node } from '../../src/engine'
import { game } from '../../src/QVR-APP-00110'
import { rules } from '../../src/QVR-APP-00110/rules'
import { AUTOPLAY } from '../../src/slotgame/autoplay'
import { drawStops, windowAt } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import { Scenery } from '../../src/slotgame/stage/scenery'
import type { Stage } from '../../src/slotgame/win_data'
import { Table } from './play_game'
import { watch } from './watch'

const random = seeded(110)

/** Stops of a spin with hearts on just these of the first three reels. */
function stops(hearts: readonly number[]): number[] {
  const strips = rules.strips.BS!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const window = windowAt(strips, drawn, 3)
    if ([0, 1, 2].every((reel) => window[reel]!.includes(1) === hearts.includes(reel))) return drawn
  }
  throw new Error(`no spin has hearts on ${hearts}`)
}

test.each([
  ['two hearts that wait for a third', [0, 1], ['none', 'stop']],
  ['three hearts, until a reel rests without one', [0, 1, 2], ['none', 'stop']],
  ['one heart', [0], ['stop']],
  ['hearts that begin on the second reel', [1, 2], ['stop']],
] as const)('what a press does while the reels stop on %s', async (_, hearts, expected) => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push(stops(hearts))
  controller.press()
  await watch(table, 'SPINSTOPING')
  const seen: string[] = []
  await table.until(() => {
    const { state, pressNow } = controller
    if (state === 'SPINSTOPING' && seen.at(-1) !== pressNow) seen.push(pressNow)
    return state !== 'SPINSTOPING'
  }, 20)
  expect(seen).toEqual(expected)
})

test('a lost spin rests until a press, or for a moment in autoplay', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('nothing', 'nothing')
  controller.press()
  await watch(table, 'WAIT')
  expect(await table.until(() => controller.state !== 'WAIT', 10)).toBe(false)
  controller.touchOther()
  await watch(table, 'IDLE')
  controller.startAutoplay(AUTOPLAY[1])
  await watch(table, 'WAIT')
  expect((await watch(table, 'IDLE'))[0]).toEqual(['WAIT', 0.8])
})

test('the panel counts on from the first wins of a free spin to those of the changed symbols, however it is pressed', async () => {
  let changed = 0
  for (let seed = 1; seed <= 6; seed++) {
    const table = new Table(game, seed)
    const { controller, panel, math } = await table.open()
    table.server.test.results.push('feature')
    controller.press()
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.5)
    controller.press()
    let [shown, state] = [0, '']
    await table.until(() => {
      expect(panel.win).toBeGreaterThanOrEqual(shown)
      shown = panel.win
      if (controller.state !== state) {
        state = controller.state
        if (state === 'F_CHANGESYB_SHOWWIN') changed++
        if (state === 'F_WAIT') expect(shown).toBe(math.cents(math.freeSpins.credit))
      } else if (state !== 'F_WAIT' && table.random() < 0.01) controller.press()
      return state === 'F_CHEKRESULT'
    }, 300)
    table.leave()
  }
  expect(changed).toBeGreaterThan(3)
})

test('a small win is told while it is counted', async () => {
  const table = new Table(game)
  const { controller, panel } = await table.open()
  table.server.test.results.push('win')
  controller.press()
  await watch(table, 'SHOWWIN')
  await table.until(() => false, 0.1)
  expect(panel.line?.text).toMatch(/^Wins \d+/)
})

test('the first wins of a free spin stay marked while the book of patterns turns', async () => {
  const table = new Table(game, 5)
  const { controller, math } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.5)
  controller.press()
  const turns = () => controller.state === 'F_CHANGESYB_MENUSHOW' && math.current!.stages[0]!.total > 0
  expect(await table.until(turns, 300)).toBe(true)
  expect(controller.marks.moving?.length).toBeGreaterThan(0)
})

test('every win stands still for a moment, however it is pressed', async () => {
  const table = new Table(game)
  const { controller, panel } = await table.open()
  table.server.test.results.push('win')
  controller.press()
  await watch(table, 'BIGWIN_WAIT')
  const { line } = panel
  controller.press()
  expect((await watch(table, 'WAIT'))[0]).toEqual(['BIGWIN_WAIT', 1.5])
  expect(panel.line).toBe(line)
})

test('nothing is heard of a count before the changed symbols that alone have won', async () => {
  const table = new Table(game)
  const { controller, sounds, math } = await table.open()
  const counts: string[] = []
  sounds.roll = () => counts.push(controller.state)
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.5)
  const alone = ({ entries, total }: Stage, i: number) => (i ? total > 0 : entries.length === 0)
  await table.until(() => {
    counts.length = 0
    controller.press()
    return controller.state === 'F_SPINSTOPING' && math.current!.stages.length > 1 && math.current!.stages.every(alone)
  }, 300)
  await watch(table, 'F_WAIT')
  expect(counts).toEqual(['F_CHANGESYB_SHOWWIN'])
})

/** What the pages of the free game show now, by its name. */
const hanging = ({ game }: Table, name: string): Node | undefined =>
  game.scene.groups.free.children
    .flatMap((layer) => layer.children)
    .flatMap((page) => (page instanceof Scenery ? (page.node(name) ?? []) : []))[0]

test('lanterns hang from the first free spin to the last, also when the free game is resumed', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  expect(hanging(table, 'lantern0')).toBeUndefined()
  await table.until(() => false, 0.5)
  table.game.controller.press()
  await watch(table, 'F_WAIT')
  const lantern = hanging(table, 'lantern0')
  expect(lantern).toBeDefined()
  await watch(table, 'F_SPINSTOPING')
  expect(hanging(table, 'lantern0')).toBe(lantern)

  table.server.disconnect()
  table.leave()
  await table.open()
  await watch(table, 'F_SPINSTOPING')
  expect(hanging(table, 'lantern0')).toBeDefined()
  table.leave()
})
