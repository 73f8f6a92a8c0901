import { dbgLog } from './lib/dbg_log'
import type { Platform } from './platform/platform'

/** Keys whose values are credentials: they are named in the log, never shown. */
const SECRET = new Set(['passwd', 'access_token', 'DeviceId', 'fb_info'])

/** Where the search paths in force outlive the run. */
const STORED_PATHS = 'HotUpdateSearchPaths'

/**
 * What is known of the player's account while the application runs: it starts empty, and nothing of it is stored. Also
 * sets the folders in which files are looked for, which are.
 */
export class PFMIF {
  private readonly accInfo = new Map<string, unknown>()

  constructor(private readonly platform: Platform) {}

  setAccInf(key: string, value: unknown): void {
    this.accInfo.set(key, value)
    dbgLog(`setAccInf: ${key}${SECRET.has(key) || value instanceof Uint8Array ? '' : ` = ${value}`}`)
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
  getPasswd = () => this.read('passwd', '')
  getToken = () => this.read('access_token', '')
  getSrvInfo = () => this.read<string | null>('gameserverUrl', null)
  getIP = () => this.read<string | null>('IP', null)
  getFBInfo = () => this.read<unknown>('fb_info', '')
  getSubID = () => this.read<string | number>('subid', 0)
  getLang = () => this.read('lang', 'eng')
  getHostID = () => this.read('host_id', '')
  getUID = () => this.read('uid', '')
  getMapTouchRange = () => this.read<Uint8Array | null>('maptouchrange', null)
  getCurrency = () => this.read('currency', '')
  getRemberbox = () => this.read('rememberbox', false)
  getLobbyWebsocket = () => this.read<unknown>('lobbywebsocketState', '')
  getSlotWebsocket = () => this.read<unknown>('websocketState', '')

  /** After an update: its folders come first. */
  addCacheResourceSearchFolder(hotUpdateSearchPaths: readonly string[]): void {
    const { files, storage } = this.platform
    const known = storage.get(STORED_PATHS) !== undefined && files.searchPaths.length > 0
    const before = known ? files.searchPaths : [files.writable]
    const paths = this.search([...hotUpdateSearchPaths, ...before])
    const text = "localStorage['HotUpdateSearchPaths'] is exist, so use these path to search"
    dbgLog(`addCacheResourceSearchFolder  ${text} :: ${paths}`)
  }

  /** Before a game starts: its own folders come before those of the lobby, downloaded files before packaged ones. */
  setResourceFolder(slotId = ''): void {
    const { native, files } = this.platform
    if (!native) return
    dbgLog('setResourceFolder start.')
    const downloadedFirst = (folders: string[]) => [...folders.map((folder) => files.writable + folder), ...folders]
    const own = slotId ? downloadedFirst([`res/${slotId}/`, `src/${slotId}/`]) : []
    const paths = this.search([files.writable, ...own, ...downloadedFirst(['res/', 'src/'])])
    dbgLog(`setResourceFolder done. searchPaths= ${paths}`)
  }

  private search(paths: readonly string[]): readonly string[] {
    const { files, storage } = this.platform
    files.searchPaths = paths
    storage.set(STORED_PATHS, JSON.stringify(paths))
    return paths
  }

  private read<T>(key: string, otherwise: T): T {
    return this.accInfo.has(key) ? (this.accInfo.get(key) as T) : otherwise
  }
}
