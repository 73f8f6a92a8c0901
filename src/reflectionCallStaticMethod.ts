import { dbgLog } from './lib/dbg_log'
import type { Platform } from './platform/platform'

/*
 * The calls into a phone's shell. On a web page, and on a phone that is neither of the two, they do nothing and answer
 * what stands for nothing.
 */

const shellOf = ({ native, system }: Platform): string | undefined =>
  native ? { ios: 'OS_IOS ::', android: 'OS_ANDROID ::', '': undefined }[system] : undefined

/** The version of the installed application. */
export function native_getCurrentVersion(platform: Platform): string {
  const shell = shellOf(platform)
  if (!shell) return ''
  dbgLog(`${shell} app version = ${platform.appVersion}`)
  return platform.appVersion
}

/** Switches push notifications. */
export function native_setNotification(platform: Platform, isOpen: boolean): boolean | undefined {
  const shell = shellOf(platform)
  if (!shell) return undefined
  const result = platform.push.set(isOpen)
  dbgLog(`${shell} reflection =${result} setNotification =${isOpen}`)
  return result
}

/** Where push notifications reach this phone. Whoever knows it can send some, so it stays out of the log. */
export function native_getFCMToken(platform: Platform): string {
  const shell = shellOf(platform)
  if (!shell) return ''
  dbgLog(`${shell} native_getFCMToken`)
  return platform.push.token()
}

export function native_callVibrate(platform: Platform): boolean {
  return shellOf(platform) !== undefined && platform.vibrate()
}

/** Removes all files that updates have brought. */
export async function native_callRemoveDocumentsDirectory(platform: Platform): Promise<void> {
  const shell = shellOf(platform)
  if (!shell) return
  dbgLog(`${shell} native_callRemoveDocumentsDirectory `)
  await platform.files.wipe()
}
