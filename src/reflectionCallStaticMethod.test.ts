import { expect, test, vi } from 'vitest'
import { TestPlatform } from '../test/platform'
import * as shell from './reflectionCallStaticMethod'

test.each([
  ['a phone', true, 'ios', ['1.4.0', 'secret-token', true, true, 1]],
  ['a web page', false, '', ['', '', false, undefined, 0]],
  ['another phone', true, '', ['', '', false, undefined, 0]],
] as const)('%s answers, and no log line has the push token', async (_name, native, system, answers) => {
  const log = vi.spyOn(console, 'debug').mockImplementation(() => {})
  const wipe = vi.fn(async () => {})
  const platform = Object.assign(new TestPlatform(async () => Promise.reject(new Error('no network'))), {
    native,
    system,
    push: { set: (on: boolean) => on, token: () => 'secret-token' },
    vibrate: () => true,
    files: { writable: 'w/', searchPaths: [], wipe },
  })
  const { native_getCurrentVersion, native_getFCMToken, native_callVibrate, native_setNotification } = shell
  const got = [native_getCurrentVersion, native_getFCMToken, native_callVibrate].map((call) => call(platform))
  await shell.native_callRemoveDocumentsDirectory(platform)
  expect([...got, native_setNotification(platform, true), wipe.mock.calls.length]).toEqual(answers)
  expect(log.mock.calls.join()).not.toContain('secret-token')
  log.mockRestore()
})
