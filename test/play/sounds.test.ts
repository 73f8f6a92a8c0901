import { expect, test, vi } from 'vitest'
import type { GameDef } from '../../src/slotgame/definition'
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

/** Plays until something is heard, and notes what, and when. */
async function listen(def: GameDef, result: string, wanted: RegExp) {
  const table = new Table(def, 7)
  const { clock, sound } = table.engine
  const heard: { at: number; path: string; stopped?: number }[] = []
  /** How loud music is when it begins, and in how many seconds it gets there. */
  const music: { at: number; path: string; volume: number; seconds: number }[] = []
  let ducked = [1, 0] as const
  vi.spyOn(sound, 'effect').mockImplementation((path) => {
    const one: (typeof heard)[number] = { at: clock.now, path }
    heard.push(one)
    return { stop: () => void (one.stopped ??= clock.now), volume: 1 }
  })
  vi.spyOn(sound, 'duck').mockImplementation((...to) => void (ducked = to))
  vi.spyOn(sound, 'music').mockImplementation((path) => {
    music.push({ at: clock.now, path, volume: ducked[0], seconds: ducked[1] })
  })
  const { controller } = await table.open()
  for (let round = 0; round < 20 && ![...heard, ...music].some(({ path }) => wanted.test(path)); round++) {
    table.server.test.results.push(result)
    controller.press()
    await finish(table, result === 'feature' ? 'F_SPINSTOPING' : undefined)
    await table.until(() => false, 1)
  }
  return { heard: heard.filter(({ at, stopped }) => stopped !== at), music }
}

test.each(all)('%s: a large win has one band at a time, which ends on its beat', async (_, def) => {
  const { heard } = await listen(def, 'mega', BAND)
  const begins = heard.filter(({ path }) => BEGINS.test(path))
  const together = begins.filter(({ at }, i) =>
    begins.slice(0, i).some((other) => at - other.at < 1.5 && (other.stopped ?? Infinity) > at),
  )
  expect(together).toEqual([])
  const band = heard.filter(({ path }) => BAND.test(path))
  const beats = (band.at(-1)!.stopped! - band[0]!.at) / 0.25
  expect(Math.abs(beats - Math.round(beats))).toBeLessThan(0.1)
})

test.each(all)('%s: the free game begins with its first beat, when the count has rung out', async (_, def) => {
  const { heard, music } = await listen(def, 'feature', FREE)
  const begins = music.find(({ path }) => FREE.test(path))!
  expect([begins.volume, begins.seconds < 0.1]).toEqual([1, true])
  const rang = heard.filter(({ path, at }) => path === def.res.sound_winrollingend && at <= begins.at).at(-1)
  expect(begins.at - (rang?.at ?? 0)).toBeGreaterThan(0.49)
})
