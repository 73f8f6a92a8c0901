import { expect, test, vi } from 'vitest'
import { TestPlatform } from '../test/platform'
import { PFMIF } from './PlatformIF'

const make = (native: boolean, values: Record<string, string> = {}) => {
  const platform = new TestPlatform(async () => {
    throw new Error('no network')
  })
  platform.native = native
  platform.accountValues = () => values
  return Object.assign(new PFMIF(platform), { files: platform.files, storage: platform.storage })
}

test('keys that were never stored have their defaults', () => {
  const store = make(true)
  expect([store.getSrvInfo(), store.getIP(), store.getToken(), store.getLang(), store.getSubID()]).toEqual([
    null,
    null,
    '',
    'eng',
    0,
  ])
  store.getAccInf()
  expect(store.getUID()).toBe('0')
})

test('a phone keeps a stored language and resets what the host page would say', () => {
  const store = make(true)
  store.setAccInf('lang', 'sch')
  store.setAccInf('sm', '11')
  expect(store.getAccInf().get('lang')).toBe('sch')
  expect(store.getAccInf().get('sm')).toBe('00')
})

test('a page address counts once, so that a login token is not overwritten', () => {
  const store = make(false, { lang: 'tch', subid: '3', access_token: 'old' })
  store.getAccInf()
  store.setAccInf('access_token', 'new')
  store.getAccInf()
  expect([store.getLang(), store.getSubID(), store.getToken()]).toEqual(['tch', '3', 'new'])
})

test('no credential reaches a log line', () => {
  const log = vi.spyOn(console, 'debug').mockImplementation(() => {})
  const store = make(true)
  for (const key of ['passwd', 'access_token', 'DeviceId', 'fb_info']) store.setAccInf(key, 's3cret')
  store.setAccInf('IP', '10.0.0.1')
  const lines = log.mock.calls.join('\n')
  log.mockRestore()
  expect(lines).not.toContain('s3cret')
  expect(lines).toContain('access_token')
  expect(lines).toContain('10.0.0.1')
})

test('the folders of a game come before those of the lobby, downloaded files before packaged ones', () => {
  const store = make(true)
  store.setResourceFolder()
  expect(store.files.searchPaths).toEqual(['w/', 'w/res/', 'w/src/', 'res/', 'src/'])
  store.setResourceFolder('G')
  const own = ['w/res/G/', 'w/src/G/', 'res/G/', 'src/G/']
  expect(store.files.searchPaths).toEqual(['w/', ...own, 'w/res/', 'w/src/', 'res/', 'src/'])
  const page = make(false)
  page.setResourceFolder('G')
  expect([page.files.searchPaths, page.storage.get('HotUpdateSearchPaths')]).toEqual([[], undefined])
})

test('the folders of an update come first and are remembered', () => {
  const store = make(true)
  store.addCacheResourceSearchFolder(['a/', 'b/'])
  expect(store.files.searchPaths).toEqual(['a/', 'b/', 'w/'])
  store.addCacheResourceSearchFolder(['c/'])
  expect(JSON.parse(store.storage.get('HotUpdateSearchPaths')!)).toEqual(['c/', 'a/', 'b/', 'w/'])
})
