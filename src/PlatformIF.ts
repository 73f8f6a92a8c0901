import { dbgLog } from './lib/dbg_log'
import type { Platform } from './platform/platform'

/** Keys whose values are credentials: they are named in the log, never shown. */
const SECRET = new Set(['passwd', 'access_token', 'DeviceId', 'fb_info'])

/** What is known of the player's account while the application runs. It starts empty, and nothing of it is stored. */
export class PFMIF {
  private readonly accInfo = new Map<string, unknown>()

  constructor(private readonly platform: Platform) {}

  setAccInf(key: string, value: unknown): void {
    this.accInfo.set(key, value)
    dbgLog(`setAccInf: ${key}${SECRET.has(key) ? '' : ` = ${value}`}`)
  }

  /** All values, with what the hosting page or the phone adds. The address of a page is read once. */
  getAccInf(): ReadonlyMap<string, unknown> {
    const { accInfo, platform } = this
    if (!platform.native) {
      if (!this.addressRead)
        for (const [key, value] of Object.entries(platform.accountValues())) accInfo.set(key, value)
      this.addressRead = true
      return accInfo
    }
    const missing = { access_token: '', ccy: 'CNY', lang: 'eng', subid: 0, uid: '0' }
    for (const [key, value] of Object.entries(missing)) if (!accInfo.has(key)) accInfo.set(key, value)
    const fixed = { fullscr: '1', lb: '1', lc: 'en-US', ns: '1', pm: '0', radar: '1', sm: '00' }
    for (const [key, value] of Object.entries(fixed)) accInfo.set(key, value)
    return accInfo
  }
  private addressRead = false

  getAccount = () => this.read('account', '')
  getToken = () => this.read('access_token', '')
  getSrvInfo = () => this.read<string | null>('gameserverUrl', null)
  getIP = () => this.read<string | null>('IP', null)
  getFBInfo = () => this.read<unknown>('fb_info', '')
  getSubID = () => this.read<string | number>('subid', 0)
  getLang = () => this.read('lang', 'eng')
  getHostID = () => this.read('host_id', '')
  getUID = () => this.read('uid', '')
  getMapTouchRange = () => this.read<Uint8Array | null>('maptouchrange', null)

  private read<T>(key: string, otherwise: T): T {
    return this.accInfo.has(key) ? (this.accInfo.get(key) as T) : otherwise
  }
}
