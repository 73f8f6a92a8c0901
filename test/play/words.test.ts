import { expect, test, vi } from 'vitest'
import type { State } from '../../src/slotgame/states'
import { games } from './games'
import { Table } from './play_game'

const LINE = 'Line # Wins #'
const WAY = 'Wins #'
const OPENS = 'Bonus Game !'
const ADDS = 'Bonus & Retrigger'
const SUM = 'Game Wins #'

/**
 * What each game's panel tells of a win, of scatters that open a free game and of those that add to it, and where the
 * music of the base game returns. Nothing stands for a line that is free for news.
 */
const TABLE: readonly (readonly [game: string, win: string, opens: string, adds: string, music: State])[] = [
  ['00005', '', '', '', 'PRE_SHOWWIN'],
  ['00007', LINE, OPENS, ADDS, 'F_CHEKRESULT'],
  ['00009', WAY, OPENS, ADDS, 'PRE_SHOWWIN'],
  ['00013', WAY, OPENS, ADDS, 'F_CHEKRESULT'],
  ['00016', '', '', '', 'F_CHEKRESULT'],
  ['00019', WAY, OPENS, ADDS, 'PRE_SHOWWIN'],
  ['00022', '', '', '', 'PRE_SHOWWIN'],
  ['00025', '', '', '', 'F_CHEKRESULT'],
  ['00027', '', '', '', 'PRE_SHOWWIN'],
  ['00029', WAY, OPENS, '', 'F_CHEKRESULT'],
  ['00034', '', '', '', 'PRE_SHOWWIN'],
  ['00035', WAY, OPENS, ADDS, 'PRE_SHOWWIN'],
  ['00044', WAY, OPENS, ADDS, 'PRE_SHOWWIN'],
  ['00050', '', '', '', 'PRE_SHOWWIN'],
  ['00060', '', '', '', 'PRE_SHOWWIN'],
  ['00061', '', '', '', 'PRE_SHOWWIN'],
  ['00065', LINE, OPENS, ADDS, 'SHOW_NEWBIGWIN'],
  ['00066', '', '', '', 'F_CHEKRESULT'],
  // Nothing adds to its free game.
  ['00073', WAY, SUM, '', 'PRE_SHOWWIN'],
  ['00078', '', '', '', 'PRE_SHOWWIN'],
  ['00080', '', '', '', 'F_CHEKRESULT'],
  ['00085', WAY, OPENS, ADDS, 'PRE_WAIT'],
  ['00086', '', '', '', 'PRE_SHOWWIN'],
  ['00097', '', '', '', 'PRE_SHOWWIN'],
  ['00102', '', '', '', 'PRE_SHOWWIN'],
  ['00104', LINE, OPENS, ADDS, 'F_CHEKRESULT'],
  ['00105', '', '', '', 'PRE_SHOWWIN'],
  ['00107', '', '', '', 'PRE_SHOWWIN'],
  ['00110', WAY, OPENS, ADDS, 'SHOWWIN'],
  ['00112', LINE, OPENS, ADDS, 'PRE_SHOWWIN'],
]

test('the table has every game', () => {
  expect(TABLE.map(([game]) => `QVR-APP-${game}`)).toEqual(games.map(({ id }) => id))
})

test.each(TABLE)('QVR-APP-%s tells of its wins in its own words', async (id, win, opens, adds, music) => {
  const def = games.find((game) => game.id.endsWith(id))!
  const table = new Table(def, 5)
  const { controller, panel } = await table.open()
  /** What was told in each state: in the base game, in the free game, and back in the base game. */
  const told = [new Map<State, Set<string>>(), new Map<State, Set<string>>(), new Map<State, Set<string>>()]
  let part = 0
  const returns: State[] = []
  vi.spyOn(table.engine.sound, 'music').mockImplementation((path) => {
    if (part && path === def.res.sound_basebackground) returns.push(controller.state)
  })
  const play = async (until: () => boolean) => {
    let [state, since] = [controller.state, 0]
    await table.until(() => {
      const { now } = table.engine.clock
      if (controller.state !== state) [state, since] = [controller.state, now]
      if (part === 0 && controller.group === 'free') part = 1
      if (part === 1 && controller.group === 'base') part = 2
      const text = panel.line?.text.replace(/ X\d+$/, '').replace(/[\d,]+/g, '#')
      if (text) told[part]!.set(state, (told[part]!.get(state) ?? new Set()).add(text))
      // Wins are looked at for a while, and nobody presses while they count.
      if (now - since > (state === 'WAIT' ? 8 : 4) && !/SHOWWIN|IDLE/.test(state)) {
        since = now
        if (state === 'WAIT') controller.touchOther()
        else table.press(0.3)
      }
      return until()
    }, 1500)
  }
  const of = (game: number, ...states: State[]) => [
    ...new Set(states.flatMap((state) => [...(told[game]!.get(state) ?? [])])),
  ]
  const some = (...texts: string[]) => texts.filter(Boolean)

  table.server.test.results.push('win')
  controller.press()
  await play(() => controller.state === 'IDLE')
  expect(of(0, 'SHOWWIN', 'WAIT')).toEqual(some(win))

  table.server.test.results.push('feature', 'feature')
  controller.press()
  await play(() => part === 2 && controller.state === 'IDLE')
  expect(of(0, 'F_TRIGGER')).toEqual(some(opens))
  expect(of(0, 'F_SHOWSCATTERWIN')).toEqual(some(win && SUM))
  expect(of(1, 'F_RETRIGGER')).toEqual(some(adds))
  // The total is told with the wins of the spin that opened the free game.
  expect(of(2, 'PRE_WAIT', 'SHOWWIN', 'WAIT').includes(SUM)).toBe(win !== '')
  expect(returns).toEqual([music])
})
