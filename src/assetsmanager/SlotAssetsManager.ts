import { isNewVersionFound } from '../lib/lib_func'
import type { DataModel } from '../model/datamodel'
import { DownloadSign } from '../model/g_variable'
import type { PFMIF } from '../PlatformIF'
import type { Platform, Updates } from '../platform/platform'
import { native_callRemoveDocumentsDirectory } from '../reflectionCallStaticMethod'

export const SlotUpdateStatus = { NONE: 0, DOWNLOADING: 1, FINISHED: 2, FAILED: 3, NEWVERSION: 4 } as const
export type SlotUpdateStatus = (typeof SlotUpdateStatus)[keyof typeof SlotUpdateStatus]

/** What happens in an update: the percentage that has come, or how it begins and ends. */
type UpdateEvent = number | 'new version' | 'already up to date' | 'finished' | 'failed'

export interface Updating {
  platform: Platform
  pfm: PFMIF
  model: DataModel
}

/** Files that are kept on the phone and brought up to date together: those of the lobby, or of one game. */
abstract class AssetsManager {
  /** How much of the update has come, 0 to 100. */
  mPercent = 0
  mStatus: SlotUpdateStatus = SlotUpdateStatus.NONE
  /** Settles when the version is known, or can't be. */
  readonly loaded: Promise<void>
  private version?: string

  constructor(
    protected readonly parts: Updating,
    protected readonly updates: Updates,
    private readonly mslotId?: string,
  ) {
    this.loaded = updates
      .version(mslotId)
      .then((version) => this.setVersion(version))
      .catch((error) => {
        console.warn('what is kept can’t be read:', error)
        return clearHotUpdate(parts.platform)
      })
      .catch((error) => console.warn('it can’t be removed either:', error))
  }

  isLocalManifestLoaded(): boolean {
    return this.version !== undefined
  }

  /** Of the files that are kept; nothing when they can't be read. */
  getVersion(): string | undefined {
    return this.version
  }

  protected setVersion(version: string): void {
    this.version = version
  }

  protected abstract processEvent(event: UpdateEvent): void

  protected async update(): Promise<void> {
    const { updates, mslotId } = this
    try {
      if (!(await updates.missing(mslotId))) return this.processEvent('already up to date')
      this.processEvent('new version')
      await updates.run(mslotId, (part) => this.processEvent(part * 100))
      this.setVersion(await updates.version(mslotId))
      this.processEvent('finished')
    } catch (error) {
      console.warn('update', mslotId ?? 'lobby', error)
      this.processEvent('failed')
    }
  }

  /** New files are found before the older ones. */
  protected searchFirst(folder: string): void {
    const { pfm, platform } = this.parts
    pfm.addCacheResourceSearchFolder([platform.files.writable + folder])
  }
}

/** The update of the lobby, once a start. */
export class LobbyAssetsManager extends AssetsManager {
  /** New files are in place; they are used from the next start on. */
  isNeedGameRestart = false

  constructor(parts: Updating, updates: Updates) {
    super(parts, updates)
  }

  /** Whether the server has newer files than the phone. */
  checkNewVersionFound(): boolean {
    const [server, local] = [this.rer, this.getVersion()]
    return server !== undefined && local !== undefined && isNewVersionFound(server, local)
  }

  /** Megabytes that an update would fetch; 0 when they can't be had. */
  async size(): Promise<number> {
    return (await this.updates.missing().catch(() => 0)) / 1_000_000
  }

  run(): void {
    void this.update()
  }

  /** The version that the server has for this application. */
  private get rer(): string | undefined {
    const { model, platform } = this.parts
    return model.md_Server.state?.rerobject?.[platform.appVersion]?.rer
  }

  protected override setVersion(version: string): void {
    super.setVersion(version)
    this.parts.platform.storage.set('currentResourceVersion', version)
  }

  protected processEvent(event: UpdateEvent): void {
    if (event === 'new version') return
    if (typeof event === 'number') this.mPercent = event
    else if (event === 'failed') this.mStatus = SlotUpdateStatus.FAILED
    else {
      this.mPercent = 100
      this.mStatus = SlotUpdateStatus.FINISHED
      this.parts.model.sendDownloadSign(DownloadSign.FinishDownload)
      if (event === 'already up to date') return
      this.setVersion(this.rer ?? this.getVersion()!)
      this.searchFirst('res/')
      this.isNeedGameRestart = true
    }
  }
}

/** The update of a game, when its player wants it. */
export class SlotAssetsManager extends AssetsManager {
  constructor(
    parts: Updating,
    updates: Updates,
    private readonly gameid: string,
  ) {
    super(parts, updates, gameid)
  }

  get running(): boolean {
    return this.mStatus === SlotUpdateStatus.DOWNLOADING || this.mStatus === SlotUpdateStatus.NEWVERSION
  }

  /** Told which version the server has, if it tells any: without a newer one there is nothing to fetch. */
  compare(newest?: string): void {
    const kept = this.getVersion()
    if (!kept || !newest || !isNewVersionFound(newest, kept)) this.mStatus = SlotUpdateStatus.FINISHED
  }

  /** Answers whether it could start. */
  run(): boolean {
    if (!this.isLocalManifestLoaded()) return false
    this.mPercent = 0
    this.mStatus = SlotUpdateStatus.DOWNLOADING
    void this.update()
    return true
  }

  protected processEvent(event: UpdateEvent): void {
    if (typeof event === 'number') {
      this.mPercent = event
      this.mStatus = SlotUpdateStatus.DOWNLOADING
    } else if (event === 'new version' || event === 'failed') {
      this.mPercent = 0
      this.mStatus = event === 'failed' ? SlotUpdateStatus.FAILED : SlotUpdateStatus.NEWVERSION
    } else {
      this.mPercent = 100
      this.mStatus = SlotUpdateStatus.FINISHED
      if (event === 'finished') this.searchFirst(`res/${this.gameid}/`)
    }
  }
}

/** One manager for each game, for the whole run. */
export class SlotAssetsManagerGroup {
  private readonly managers = new Map<string, SlotAssetsManager>()

  constructor(
    private readonly parts: Updating,
    private readonly updates?: Updates,
  ) {}

  /** Nothing where nothing is kept. */
  get_assetsmanager(gameid: string): SlotAssetsManager | undefined {
    if (!this.updates) return undefined
    const known = this.managers.get(gameid) ?? new SlotAssetsManager(this.parts, this.updates, gameid)
    this.managers.set(gameid, known)
    return known
  }
}

/** Removes all that updates have brought; the guest of this device stays who it is. */
export async function clearHotUpdate(platform: Platform): Promise<void> {
  const { storage } = platform
  const guest = storage.get('DeviceId')
  await native_callRemoveDocumentsDirectory(platform)
  storage.remove('HotUpdateSearchPaths')
  if (guest) storage.set('DeviceId', guest)
}
