import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00027'
import { rules, WATCH } from '../../src/QVR-APP-00027/rules'
import { drawStops, evaluate, windowAt } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { Table } from './play_game'
import { windowOf } from './reels'
import { watch } from './watch'

const random = seeded(27)

/** Stops of a free spin with so many reels full of guards, and without palaces. */
function stops(full: number): number[] {
  const strips = rules.strips.FS!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const window = windowAt(strips, drawn, 3)
    const guarded = WATCH.filter((reel) => window[reel]!.every((symbol) => symbol === 0))
    if (guarded.length === full && !window.flat().includes(1)) return drawn
  }
  throw new Error(`no spin has ${full} reels of guards`)
}

/** Stops of a base spin with so many winning lines. */
function stopsWith(lines: number): number[] {
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(rules.strips.BS!, random)
    const { wins, awards } = evaluate(rules, 'BS', drawn, { bet: 4, total: 100 }, random)
    if (wins.length === lines && !awards.length) return drawn
  }
  throw new Error(`no spin wins on ${lines} lines`)
}

test.each([
  [1, 'FS', 2],
  [2, 'RS', 1],
] as const)(
  'after a free spin with %i reels full of guards comes one of %s, which counts as number %i',
  async (full, module, number) => {
    const table = new Table(game)
    await table.open()
    table.server.test.results.push('feature', stops(full))
    table.game.controller.press()
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.5)
    table.game.controller.press()
    await watch(table, 'F_WAIT')
    const before = table.game.panel.freeSpins
    const seen = await watch(table, 'F_SPINSTOPING')
    const { math, panel } = table.game
    expect(math.current?.module).toBe(module)
    expect(panel.freeSpins).toEqual({ ...before, current: number })
    // The guards have time to march up before the others turn.
    expect(seen[0]).toEqual(['F_WAIT', full === 2 ? 3.7 : 0.7])
    if (full === 2)
      expect(WATCH.flatMap((reel) => math.current!.stages[0]!.window.slice(reel * 3, reel * 3 + 3))).toEqual(
        Array(6).fill(0),
      )
    await watch(table, 'F_WAIT')
    // They have left, and what the reels brought behind them is there.
    const hidden = [...math.current!.stages[0]!.window.keys()].filter(
      (cell) => !windowOf(table.game).cell(cell)!.visible,
    )
    expect(hidden).toEqual([])
    await watch(table, 'WAIT', 300)
  },
)

test('who turns the reels before the guards have come sees them march up all the same', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('feature', stops(2))
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.5)
  controller.press()
  await watch(table, 'F_WAIT')
  const { effects } = table.engine.sound as SilentSound
  const marched = () => effects.includes(game.res.sound_stackedwild!)
  await table.until(() => false, 0.2)
  controller.press()
  await table.until(() => false, 0.4)
  expect([controller.state, marched()]).toEqual(['F_SPINSTOPING', false])
  await table.until(() => false, 0.2)
  expect([controller.state, marched()]).toEqual(['F_SPINSTOPING', true])
})

test('the guards have their spin also where the server leaves that to the game, and calls its module by another name', async () => {
  const asked: string[] = []
  const table = new Table(game, 1, {
    amend: (message) => {
      if (message.msgid === EMSGID.eStripsRecall) message.allstrips[2]!.moduleId = 'third'
      if (message.msgid === EMSGID.eResultRecall && message.nextModule === 'RS') message.nextModule = 'FS'
      if (message.msgid === EMSGID.eResultRecall && message.result?.moduleId === 'RS') message.result.moduleId = 'third'
      if (message.msgid !== EMSGID.eResultCall) return
      asked.push(message.moduleId)
      if (message.moduleId === 'third') message.moduleId = 'RS'
    },
  })
  await table.open()
  table.server.test.results.push('feature', stops(2))
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.5)
  table.game.controller.press()
  await table.until(() => asked.length === 4, 60)
  expect([asked, table.game.math.freeSpins.played]).toEqual([['BS', 'FS', 'third', 'FS'], 2])
})

test('the free game waits until the evening has fallen, and asked for a bonus there it brings more spins', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature', 'feature')
  table.game.controller.press()
  await watch(table, 'F_TRANSLATE')
  table.game.controller.press()
  expect(await watch(table, 'F_WAIT_START')).toEqual([
    ['F_TRANSLATE', 0.6],
    ['F_WAIT_START', 0],
  ])
  await table.until(() => false, 0.5)
  table.game.controller.press()
  await watch(table, 'F_RETRIGGER')
})

test('while the player looks at a win of the base game every line has its turn', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push(stopsWith(5))
  table.game.controller.press()
  await watch(table, 'WAIT')
  const lines = new Set<number>()
  table.game.scene.receivers.push({ onGlitter: ({ entries }) => lines.add(entries[0]!.line) })
  await table.until(() => false, 12)
  expect(lines.size).toBe(5)
})
