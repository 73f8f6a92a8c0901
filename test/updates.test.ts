import { expect, test } from 'vitest'
import { ProgressBar } from '../src/engine'
import { Door } from '../src/lobby/door'
import { COMMAND, DownloadSign } from '../src/model/g_variable'
import { Guest } from './guest'
import { TestUpdates } from './platform'

const GAME = 'QVR-APP-00005'

/** Somebody whose phone keeps files of version 1.0.0. */
function visit() {
  const updates = new TestUpdates()
  const visitor = new Guest({}, { updates })
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  const signs: number[] = []
  const send = app.connect.send.bind(app.connect)
  app.connect.send = (commandid, data) => {
    if (commandid === COMMAND.DownloadSign) signs.push((data as { sign: number }).sign)
    send(commandid, data)
  }
  return { visitor, updates, signs, app, house, storage: visitor.platform.storage }
}

test('without anything newer the login shows no bar', async () => {
  const { visitor, signs, storage } = visit()
  await visitor.logIn()
  expect([signs, visitor.platform.restarts]).toEqual([[DownloadSign.AlreadyToDate], 0])
  expect(storage.get('currentResourceVersion')).toBe('1.0.0')
})

test('newer files of the lobby come when the player agrees, and a new start uses them', async () => {
  const { visitor, updates, signs, app, house, storage } = visit()
  house.lobby.steer({ lobbyVersion: '1.0.1', needask: true })
  void visitor.logIn().catch(() => {})
  await visitor.until(() => visitor.says('1.2 MB'))
  await app.engine.live(1)
  expect([signs, updates.current]).toEqual([[DownloadSign.NewVersionFound], undefined])
  visitor.press('UPDATE')
  await visitor.until(() => updates.current)
  const began = app.engine.clock.now
  const bar = () => visitor.all(ProgressBar)[0]!.part
  updates.current!.progress(0.4)
  await app.engine.live(1.5)
  expect([bar(), visitor.says('DOWNLOADING')]).toEqual([0.4, expect.anything()])
  updates.current!.finish('1.0.1')
  await visitor.until(() => visitor.platform.restarts)
  expect(app.engine.clock.now - began).toBeGreaterThan(1.9)
  expect(signs).toEqual([DownloadSign.NewVersionFound, DownloadSign.Downloading, DownloadSign.FinishDownload])
  expect(storage.get('currentResourceVersion')).toBe('1.0.1')
  expect(JSON.parse(storage.get('HotUpdateSearchPaths')!)).toEqual(['w/res/', 'w/'])
})

test.each([
  ['failed', 1_200_000, 'You play on'],
  ['found nothing newer than the phone has', 0, ''],
])('after an update that %s the player plays on, also after a lost connection', async (_, bytes, words) => {
  const { visitor, updates, house, storage } = visit()
  updates.bytes = bytes
  updates.run = async () => Promise.reject(new Error('the line is cut'))
  house.lobby.steer({ lobbyVersion: '1.0.1' })
  await visitor.logIn()
  expect([visitor.app.dialogs.any, storage.get('currentResourceVersion')]).toEqual([words !== '', '1.0.0'])
  if (words) {
    expect(visitor.says(words)).toBeDefined()
    visitor.press('OK')
  }
  visitor.disconnect()
  await visitor.until(() => visitor.says('Connection lost'))
  await visitor.until(() => visitor.atHome && !visitor.says('Connection lost'), 30)
  expect(visitor.platform.restarts).toBe(0)
})

test('whoever comes back after a lost connection starts anew when there are newer files', async () => {
  const { visitor, house } = visit()
  await visitor.logIn()
  house.lobby.steer({ lobbyVersion: '1.0.1' })
  visitor.disconnect()
  await visitor.until(() => visitor.platform.restarts, 30)
})

test('a game of which the phone has older files gets the newer ones, then opens', async () => {
  const { visitor, updates, app, house } = visit()
  house.lobby.steer({ gameVersion: '1.0.1' })
  updates.versions['QVR-APP-00022'] = '1.0.1'
  await visitor.logIn()
  const door = (id = GAME) => visitor.all(Door).find(({ record }) => record.gameid === id)!
  door().enter()
  await visitor.until(() => updates.current)
  updates.current!.progress(0.4567)
  await visitor.until(() => visitor.says('45%'))
  // A street that is built anew goes on telling.
  await app.lobby!.setChapter(2)
  await app.lobby!.setChapter(1)
  await visitor.until(() => visitor.says('45%'))
  const first = updates.current
  door().enter()
  expect([updates.current === first, app.visits.playing]).toEqual([true, false])
  updates.current!.fail()
  await visitor.until(() => visitor.says('didn’t come through'))
  visitor.press('OK')

  door().enter()
  await visitor.until(() => updates.current !== first)
  updates.current!.finish('1.0.1')
  await visitor.until(() => visitor.says('100%'))
  await visitor.until(() => !visitor.says('100%'))
  door().enter()
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  await app.visits.goHome()
  await visitor.until(() => visitor.atHome)
  door('QVR-APP-00022').enter()
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
})

test('what can’t be read is removed; the guest stays the same', async () => {
  const updates = new TestUpdates()
  updates.version = async () => Promise.reject(new Error('damaged'))
  const guest = 'a'.repeat(64)
  const visitor = new Guest({ DeviceId: guest, HotUpdateSearchPaths: '["w/res/"]' }, { updates })
  let wiped = 0
  visitor.platform.files.wipe = async () => void wiped++
  await visitor.app.lobbyAssets!.loaded
  expect([wiped, visitor.platform.texts]).toEqual([1, new Map([['DeviceId', guest]])])
})
