import { expect, test, vi } from 'vitest'
import { game } from '../../src/QVR-APP-00085'
import { withLastWindow } from '../../src/QVR-APP-00085/falling_reels'
import { rules } from '../../src/QVR-APP-00085/rules'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { Table } from './play_game'
import { watch } from './watch'

async function spin(own: Partial<GameRules>, stops?: number[]): Promise<Table> {
  const table = new Table(game, 3, { rules: [{ ...rules, amend: undefined, ...own }] })
  await table.open()
  if (stops) table.server.test.results.push(stops)
  table.game.controller.press()
  return table
}

/** At stop 2 a row of stags wins; a moon stands above each window. */
const moonsAbove = [
  [1, 7, 2, 8, 9, 9],
  [1, 3, 2, 4, 5, 5],
  [1, 10, 2, 11, 12, 12],
  [6, 3, 4, 5, 3, 4],
  [6, 3, 4, 5, 3, 4],
]

test('moons that fall in open free games when all wins have burst', async () => {
  const table = await spin({ strips: { ...rules.strips, BS: moonsAbove } }, [2, 2, 2, 2, 2])
  const way = await watch(table, 'F_TRANSLATE')
  expect(way.map(([state]) => state).join(' ')).toBe(
    'SPIN SPINSTOPING SHOWWIN AFTER_SHOWWIN F_TRIGGER F_SHOWSCATTERWIN SHOWWIN AFTER_SHOWWIN PRE_WAIT F_TRANSLATE',
  )
  expect(table.game.math.freeSpins.total).toBe(10)
})

test.each([3, 5])('WIN only grows while %i moons are counted, and the wins beside them', async (moons) => {
  const BS = moonsAbove.map((strip, reel) => (reel < moons ? strip.with(0, 1).with(2, 2) : strip))
  const table = await spin({ strips: { ...rules.strips, BS } }, [2, 2, 2, 2, 2])
  const { controller, panel, math } = table.game
  const shown: number[] = []
  await table.until(() => {
    if (panel.win !== shown.at(-1)) shown.push(panel.win)
    return controller.state === 'F_TRANSLATE'
  }, 60)
  expect(shown).toEqual(shown.toSorted((a, b) => a - b))
  expect(shown.at(-1)).toBe(math.cents(math.result('base')!.total))
})

test('what falls in comes from the strips, as the game server says', async () => {
  const table = new Table(game)
  await table.open()
  const { math, controller } = table.game
  let falls = 0
  while (falls < 20) {
    table.server.test.results.push('win')
    controller.press()
    await watch(table, 'WAIT')
    const { stages } = math.current!
    for (let i = 1; i < stages.length - 1; i++, falls++) {
      const before = { ...math.current!, stages: stages.slice(0, i) }
      expect(withLastWindow(before, table.game).stages.at(-1)!.window).toEqual(stages[i]!.window)
    }
    controller.touchOther()
    await watch(table, 'IDLE')
  }
})

test('the lights give free games without a moon, and more of them in the free game', async () => {
  const gift: GameRules['amend'] = ({ module, awards, fields, notes }) => {
    if (notes[module]) return
    notes[module] = 1
    fields.randomBonusTimes = 5
    awards.push({ module: 'FS', times: 5 })
  }
  const table = await spin({ amend: gift })
  const { controller, math, sounds, panel } = table.game
  const plays = vi.spyOn(sounds, 'play')
  await watch(table, 'F_PRE_TRANSLATE')
  expect(panel.line?.text).toMatch(/^Game Wins/)
  expect(await watch(table, 'F_TRANSLATE')).toContainEqual(['F_PRE_TRANSLATE', 4])
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 5)
  expect(math.freeSpins.total).toBe(5)
  controller.press()
  await watch(table, 'F_SHOW_RETIGGER')
  expect(math.freeSpins.total).toBe(10)
  expect(plays.mock.calls.flat().filter((key) => /trigger/.test(String(key)))).toEqual([
    'sound_trigger',
    'sound_retrigger',
  ])
})

test('reels make room for news of the free game, and are there again when they turn', async () => {
  const table = new Table(game)
  const { scene, controller } = await table.open()
  const seen = (group: 'base' | 'free') => scene.groups[group].children.find(({ name }) => name === 'reels')!.opacity
  table.server.test.results.push('feature', 'feature')
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 5)
  controller.press()
  await watch(table, 'F_SHOW_RETIGGER')
  await table.until(() => false, 1)
  expect(seen('free')).toBe(0)
  await watch(table, 'F_SPINSTOPING')
  expect(seen('free')).toBe(255)
  await watch(table, 'F_CHEKRESULT', 600)
  await watch(table, 'PRE_WAIT')
  expect(seen('base')).toBe(255)
})
