import { expect, test, vi } from 'vitest'
import { touchMap } from '../art/map/lands'
import { CHAPTERS } from '../server/lobby/games'
import { Label } from '../src/engine'
import { chapterAt } from '../src/lobby/clan/binarydata'
import { LANDS, MapLayer } from '../src/lobby/clan/ly_map'
import { nextPose } from '../src/lobby/clan/ly_occupation'
import { GameItem } from '../src/lobby/game_item'
import { PAGE_ID } from '../src/model/g_variable'
import { Guest } from './guest'

test('a touch finds the land that is drawn there', () => {
  const map = touchMap()
  expect(map).toHaveLength(4_608)
  const found = LANDS.map(({ words: [x, y] }) => chapterAt(map, 640 + x, 360 + y))
  expect(found).toEqual([1, 2, 3, 4, 5])
  const nowhere = [
    [60, 60],
    [-1, 300],
    [1280, 300],
    [300, 720],
  ] as const
  expect(nowhere.map(([x, y]) => chapterAt(map, x, y))).toEqual([0, 0, 0, 0])
  expect(chapterAt(null, 320, 300)).toBe(0)
})

test('squares lie side by side in a byte, from the lower left to the upper right', () => {
  const map = new Uint8Array(4_608)
  map[0] = 0x12
  map[4_607] = 0x34
  const at = [
    [5, 0],
    [15, 9],
    [1265, 719],
    [1279, 719],
  ] as const
  expect(at.map(([x, y]) => chapterAt(map, x, y))).toEqual([1, 2, 3, 4])
})

test('the page of a war that ends stays with that war', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { model, pages } = visitor.app
  const war = {
    occupiedpercent: '59,41',
    countdown: 2,
    pool: 9,
    campid: 0,
    selfreward: 1,
    enemyreward: 1,
    spinsleft: 0,
  }
  vi.spyOn(model, 'call').mockResolvedValueOnce(war as never)
  void pages.show(PAGE_ID.OCCUPATION)
  await visitor.until(() => visitor.says('Ends in 00:00:01'))
  model.clanWar.start(7 * 86_400)
  await visitor.pass(3)
  expect([visitor.says('Ends in 00:00:00'), visitor.says('59%')]).not.toContain(undefined)
})

test('the map shows open chapters once it stands, and leads to their street', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app } = visitor
  app.pfm.setAccInf('maptouchrange', touchMap())
  void app.pages.show(PAGE_ID.WORLD_MAP)
  await visitor.until(() => visitor.all(MapLayer).length)
  const [map] = visitor.all(MapLayer)
  const tap = (chapter: number) => {
    const [x, y] = LANDS[chapter - 1]!.words
    map!.touch!.begin!({ x: 640 + x, y: 360 + y } as never)
    return visitor.button('GO!') !== undefined
  }
  expect(tap(2)).toBe(false)
  let seconds = 0
  map!.every(1, () => seconds++)
  await visitor.until(() => seconds === 3)
  expect(LANDS.map((_, i) => tap(i + 1))).toEqual(CHAPTERS)
  tap(2)
  visitor.press('GO!')
  await visitor.until(() => app.model.md_Map.locate_chapterid === 2 && !app.pages.any)
  expect(app.platform.storage.get('locate_chapterid')).toBe('2')
})

test('the street on which one stands stays as it is: it isn’t asked for anew, and news without amounts empty no house', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { lobby, model } = visitor.app
  const [house] = visitor.all(GameItem)
  const asked = vi.spyOn(model, 'getGameList')
  void lobby!.setChapter(1)
  await visitor.pass(1)
  expect([asked.mock.calls, visitor.all(GameItem)[0] === house]).toEqual([[], true])
  const texts = () => visitor.all(Label).map(({ text }) => text)
  const before = texts()
  model.md_Game.gamelist = model.md_Game.gamelist.map((game) => ({ ...game, topmultiplier: 0, topwin: 0 }))
  lobby!.theme.refresh()
  expect(texts()).toEqual(before)
})

test.each([
  [0, 0, 'standby', 1],
  [1, 0.6, 'standby', 2],
  [2, 0.5, 'action', 0],
  [3, 0.9, 'action', 0],
] as const)('a fighter who has rested %i times goes on with chance %f', (rests, chance, pose, next) => {
  expect(nextPose(rests, () => chance)).toEqual([pose, next])
})
