import { expect, test, vi } from 'vitest'
import type { GameDef } from '../../src/slotgame/definition'
import type { State } from '../../src/slotgame/states'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { finish } from './finish'
import { games } from './games'
import { Table } from './play_game'

const all = games.map((def) => [def.id, { ...def, ...withSlotResources(def) } as GameDef] as const)

/** The bands of large wins, and where they or the calls before them begin. */
const BAND = /\/particle\d-/
const BEGINS = /\/(Preparticle\d|particle\d-1)\./
/** The music of free games, or of the pick before them. */
const FREE = /\/(FeatureBackground|luckydraw_b)/i

interface Heard {
  path: string
  at: number
  stopped?: number
  /** How loud music is when it begins, and in how many seconds it gets there. */
  ducked: readonly [volume: number, seconds: number]
}

/** Opens a game and notes what is heard, and when. */
async function listen(def: GameDef) {
  const table = new Table(def, 7)
  const { clock, sound } = table.engine
  const heard: Heard[] = []
  let ducked: Heard['ducked'] = [1, 0]
  const note = (path: string) => {
    const one: Heard = { path, at: clock.now, ducked }
    heard.push(one)
    const stop = () => {
      one.stopped ??= clock.now
    }
    return { stop, volume: 1 }
  }
  vi.spyOn(sound, 'effect').mockImplementation(note)
  vi.spyOn(sound, 'music').mockImplementation((path) => void note(path))
  vi.spyOn(sound, 'duck').mockImplementation((...to) => {
    ducked = to
  })
  await table.open()
  return { table, heard }
}

/** Plays for a result until it brings what is wanted. */
async function hear(def: GameDef, wanted: RegExp, result: string, until?: State): Promise<readonly Heard[]> {
  const { table, heard } = await listen(def)
  for (let round = 0; round < 20 && !heard.some(({ path }) => wanted.test(path)); round++) {
    table.server.test.results.push(result)
    table.game.controller.press()
    await finish(table, until)
    await table.until(() => false, 1)
  }
  return heard.filter(({ at, stopped }) => stopped !== at)
}

/** How long the band played, in half beats. */
function halfBeats(heard: readonly Heard[]): number {
  const band = heard.filter(({ path }) => BAND.test(path))
  return (band.at(-1)!.stopped! - band[0]!.at) / 0.25
}

test.each(all)('%s: a large win has one band at a time, which ends on its beat', async (_, def) => {
  const heard = await hear(def, BAND, 'mega')
  const begins = heard.filter(({ path }) => BEGINS.test(path))
  const together = begins.filter(({ at }, i) =>
    begins.slice(0, i).some((other) => at - other.at < 1.5 && (other.stopped ?? Infinity) > at),
  )
  expect(together).toEqual([])
  expect(Math.abs(halfBeats(heard) - Math.round(halfBeats(heard)))).toBeLessThan(0.1)
})

test.each(all)('%s: the free game begins with its first beat, when the count has rung out', async (_, def) => {
  const heard = await hear(def, FREE, 'feature', 'F_SPINSTOPING')
  const { at, ducked } = heard.find(({ path }) => FREE.test(path))!
  expect([ducked[0], ducked[1] < 0.1]).toEqual([1, true])
  const rang = heard.filter((one) => one.path === def.res.sound_winrollingend && one.at <= at).at(-1)
  expect(at - (rang?.at ?? 0)).toBeGreaterThan(0.49)
})

test('what a whole round has won is celebrated with the call, the band and the ending of its size', async () => {
  const [, def] = all.find(([id]) => id === 'QVR-APP-00085')!
  const { table, heard } = await listen(def)
  const { controller } = table.game
  table.server.test.results.push('feature', 'super')
  controller.press()
  await finish(table, 'F_CHEKRESULT')
  const before = heard.length
  await table.until(() => controller.state === 'WAIT', 30)
  await table.until(() => false, 1)
  const sounds = heard.slice(before).flatMap(({ path }) => /\w*particle3\w*/i.exec(path) ?? [])
  expect([...new Set(sounds)]).toEqual(['Preparticle3', 'particle3', 'particle3End'])
})

test.each([0, 1, 2, 3])('the band of jackpot %i plays for a while, and has an ending', async (pool) => {
  const { table, heard } = await listen(all[0]![1])
  const { controller } = table.game
  controller.queueAward({ kind: 'jackpot', cents: 500, pool, seen: () => {} })
  await table.until(() => false, 60)
  controller.press()
  await table.until(() => false, 1)
  expect(halfBeats(heard)).toBeGreaterThan(5.9)
  expect(heard.at(-1)!.path).toMatch(/particle\dEnd/)
})
