import { type LobbyAssetsManager, SlotUpdateStatus } from '../assetsmanager/SlotAssetsManager'
import { ErrorCode } from '../lib/error_code'
import { isNewVersionFound } from '../lib/lib_func'
import { type Connect, LOGGED_OUT } from '../model/connect'
import type { DataModel } from '../model/datamodel'
import { LobbyStatus } from '../model/g_variable'
import type { PFMIF } from '../PlatformIF'
import type { Platform, SocialProfile } from '../platform/platform'
import { ELSEWHERE } from '../platform/port'
import { randomName } from '../platform/random_name'
import { native_getCurrentVersion, native_getFCMToken } from '../reflectionCallStaticMethod'
import type { Dialogs, ErrorLayer } from '../ui/ly_error'

/** What a server could be found to say. */
export type Reached = 'open' | 'maintenance' | 'outdated' | 'away'

export interface SocialAccount extends SocialProfile {
  token: string
}

interface Wiring {
  platform: Platform
  pfm: PFMIF
  connect: Connect
  model: DataModel
  dialogs: Dialogs
  assets?: LobbyAssetsManager
  /** Seconds that have passed. */
  now(): number
  /** Lets time pass. */
  wait(seconds: number): Promise<void>
  lobbyAddress: string
}

/** Seconds before each attempt to come back; the last one repeats. */
const PAUSES = [0, 2, 5, 10]
const MAINTENANCE_PAUSE = 30
/** Seconds in which a new login should not run out again: that is somebody who logs in, too. */
const SETTLED = 60
const SEARCHING = 'We are looking for the street. One moment, please.'

/**
 * The one place that connects, logs in and comes back after a loss, with one attempt at a time. A connection that was
 * closed on purpose is no loss.
 */
export class Supervisor {
  /** Called when the connection is back after a loss; with the game in which the player was, if it is to go on. */
  onBack?: (gameid?: string) => void
  /** The way out of a game, also of one that is just opening. */
  visits?: { readonly game?: object; readonly gameid?: string; goHome(): Promise<void> }
  /** Tells this run of the application from others of the same player. */
  private readonly place = randomName()
  /** Who plays: the social account, or the guest of this device. */
  private social?: SocialAccount
  private loggedIn = false
  /** When the last login was made, and whether the one before it had run out. */
  private login = { at: 0, renewed: false }
  private ranOut = false
  /** The one dialog about a loss, from the first word to the way on. */
  private loss?: ErrorLayer
  private recovering = false
  /** The player went on in another place; it lasts until this one is wanted again. */
  private resting?: Promise<void>
  /** The player wants to play here, and nowhere else. */
  private wanted = false
  /** The game that goes on then. */
  private interrupted?: string
  /** Lets go on what was asked for while there was no connection. */
  private resume?: () => void

  constructor(private readonly parts: Wiring) {
    parts.connect.onLost = (reason) => {
      const { at, renewed } = this.login
      this.ranOut = reason === LOGGED_OUT
      if (reason === ELSEWHERE || (this.ranOut && renewed && parts.now() < at + SETTLED)) return this.rest()
      // The login screen has its own way of saying so.
      if (!this.loggedIn) return
      if (this.visits?.game) this.gameLost(LobbyStatus.Disconnect)
      else void this.recover()
    }
    parts.connect.keepsOn = () => this.visits?.game !== undefined
    parts.connect.onUnanswered = () => {
      // A game goes on without the lobby; the street doesn't.
      if (!this.loggedIn || this.visits?.game) return
      parts.connect.close()
      void this.recover()
    }
  }

  /** The player went on in another place, and has read so. */
  get rests(): boolean {
    return this.resting !== undefined
  }

  /** Finds the server and asks how it is. */
  async reach(): Promise<Reached> {
    const { connect, model, platform, lobbyAddress } = this.parts
    try {
      connect.use(await platform.socket(lobbyAddress))
    } catch {
      return 'away'
    }
    const state = await model.getServerState()
    if (!state) return 'away'
    if (state.serverstate !== LobbyStatus.Success) return 'maintenance'
    const newest = platform.system === 'ios' ? state.iosver : platform.system === 'android' ? state.androidver : ''
    return newest && isNewVersionFound(newest, platform.appVersion) ? 'outdated' : 'open'
  }

  /**
   * Answers the status of the login.
   *
   * @param returning nobody has asked for it: whoever plays in another place by now goes on there
   */
  async logIn(social?: SocialAccount, returning = false): Promise<number> {
    const { model, platform, pfm } = this.parts
    this.social = social
    const status = await model.login({
      deviceid: await this.deviceId(),
      fbid: social?.id ?? null,
      fbtoken: social?.token ?? null,
      fbavatar: social?.picture ?? null,
      fbnickname: social?.name ?? null,
      fbemail: social?.email ?? null,
      ip: pfm.getIP(),
      platform: platform.native ? ['ios', 'android'].indexOf(platform.system) : -1,
      devicedescription: '',
      fcmtoken: native_getFCMToken(platform),
      ver: native_getCurrentVersion(platform),
      rer: platform.storage.get('currentResourceVersion') ?? null,
      chapterid: model.md_Map.locate_chapterid,
      place: this.place,
      returning,
    })
    this.loggedIn = status === LobbyStatus.Success
    if (!this.loggedIn) return status
    this.login = { at: this.parts.now(), renewed: this.ranOut }
    platform.storage.set('islogin', 'true')
    return status
  }

  /** Leaves the account behind and starts anew, as the guest of this device. */
  async logOut(): Promise<void> {
    const { platform, connect } = this.parts
    this.loggedIn = false
    connect.close()
    if (platform.native && platform.social.loggedIn) platform.social.logout()
    await platform.secrets.remove('fb_info').catch((error) => console.warn('the account stays stored:', error))
    platform.restart()
  }

  /** A game lost a server, or can't go on. The player reads it before the game is left. */
  gameLost(code: number): void {
    if (this.loss) return
    const isFull = code === ErrorCode.HostError
    this.loss = this.parts.dialogs.show({
      title: isFull ? 'One moment' : 'Connection lost',
      text: isFull
        ? 'Nothing can be saved right now, so the games have to wait. All your coins are safe.'
        : 'Your round is safe. It goes on when you open the game again.',
      code,
      button: 'OK',
      onPress: () => void this.recover(),
      silent: true,
    })
  }

  /** The player went on in another place. This one waits until somebody wants to play here. */
  private rest(): void {
    if (this.resting) return
    const { dialogs } = this.parts
    this.interrupted ??= this.visits?.gameid
    dialogs.close(this.loss)
    this.resting = new Promise((wanted) => {
      this.loss = dialogs.show({
        title: 'You are playing somewhere else',
        text: 'Your coins and your round come with you.',
        button: 'PLAY HERE',
        onPress: () => {
          this.resting = undefined
          this.wanted = true
          dialogs.close(this.loss)
          this.loss = dialogs.show({ title: 'Welcome back', text: SEARCHING })
          wanted()
        },
      })
    })
    void this.recover()
  }

  /** What is asked for from now on waits until the player is back. */
  private holdRequests(): void {
    this.parts.model.returning ??= new Promise((back) => {
      this.resume = back
    })
  }

  /** The store has a newer application. */
  showUpdate(): void {
    const { dialogs, model, platform } = this.parts
    const { state } = model.md_Server
    const open = () => {
      platform.openStore((platform.system === 'ios' ? state?.iosurl : state?.androidurl) ?? '')
      dialog.offer('OK', open)
    }
    const dialog = dialogs.show({
      title: state?.message_title ?? 'New version',
      text: state?.message_detail ?? '',
      button: 'OK',
      onPress: open,
      silent: true,
    })
  }

  /** Tries again and again until the player is back, on the street or in the game that was interrupted. */
  private async recover(): Promise<void> {
    if (this.recovering) return
    this.recovering = true
    const { dialogs, connect } = this.parts
    this.loss ??= dialogs.show({ title: 'Connection lost', text: SEARCHING })
    // A game that is just opening would wait for the old connection.
    if (!this.visits?.game) void this.visits?.goHome()
    if (connect.open || (await this.search())) {
      dialogs.close(this.loss)
      this.loss = undefined
      this.onBack?.(this.interrupted)
      this.interrupted = undefined
    }
    this.recovering = false
  }

  /** Answers whether the player is logged in again; otherwise the dialog has the way on. */
  private async search(): Promise<boolean> {
    const { connect, dialogs, model, platform, wait } = this.parts
    const restart = () => platform.restart()
    this.holdRequests()
    let closed = false
    for (let attempt = 0; ; attempt++) {
      if (this.resting) {
        connect.close()
        await this.resting
        attempt = 0
        closed = false
      }
      if (!closed) this.loss!.say(SEARCHING)
      await wait(PAUSES[Math.min(attempt, PAUSES.length - 1)]!)
      if (this.resting) continue
      if (attempt) this.loss!.offer('RETRY', restart)
      const reached = await this.reach()
      if (this.resting) continue
      if (reached === 'outdated') {
        this.loggedIn = false
        dialogs.close(this.loss)
        this.showUpdate()
        return false
      }
      if (reached === 'maintenance' && !closed) void this.loss!.tellMaintenance()
      closed = reached === 'maintenance'
      if (closed) {
        await wait(MAINTENANCE_PAUSE)
      } else if (reached === 'open') {
        if (this.newFiles) {
          restart()
          return false
        }
        const status = await this.logIn(this.social, !this.wanted)
        if (this.resting) continue
        if (status === LobbyStatus.Success) {
          this.wanted = false
          model.returning = undefined
          this.resume?.()
          return true
        }
        if (status !== LobbyStatus.NoLogin) continue
        this.loss!.say('The server doesn’t know this account.')
        this.loss!.offer('RETRY', restart)
        return false
      }
    }
  }

  /** A start would bring newer files. When they didn't come before, the player plays on with the older ones. */
  private get newFiles(): boolean {
    const { assets } = this.parts
    return assets?.mStatus !== SlotUpdateStatus.FAILED && assets?.checkNewVersionFound() === true
  }

  /** The guest's only credential: random, made once, kept on the device. */
  private async deviceId(): Promise<string> {
    const { platform, pfm } = this.parts
    const known = platform.storage.get('DeviceId')
    if (known && /^[0-9a-f]{64}$/.test(known)) return known
    const fresh = randomName()
    platform.storage.set('DeviceId', fresh)
    pfm.setAccInf('DeviceId', fresh)
    return fresh
  }
}
