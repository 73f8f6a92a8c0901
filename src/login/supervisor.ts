import { type LobbyAssetsManager, SlotUpdateStatus } from '../assetsmanager/SlotAssetsManager'
import { ErrorCode } from '../lib/error_code'
import { isNewVersionFound } from '../lib/lib_func'
import { type Connect, LOGGED_OUT, OUT_OF_ORDER, SILENT } from '../model/connect'
import type { DataModel } from '../model/datamodel'
import { LobbyStatus } from '../model/g_variable'
import type { PFMIF } from '../PlatformIF'
import { type Platform, type SocialProfile, systemNumber } from '../platform/platform'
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
/** A login that runs out again within so many seconds was taken by another device. */
const SETTLED = 60
const SEARCHING = 'We are looking for the street. One moment, please.'

/**
 * The one place that connects, logs in and comes back after a loss, with one attempt at a time. A connection that was
 * closed on purpose is no loss.
 */
export class Supervisor {
  /**
   * Called when the connection is back after a loss; with the game in which the player was, if it is to go on, and
   * whether an answer of the server was to blame.
   */
  onBack?: (gameid?: string, answered?: boolean) => void
  /** The way out of a game, also of one that is just opening. */
  visits?: { readonly game?: { session: { close(): void } }; readonly gameid?: string; goHome(): Promise<void> }
  /** Tells this run of the application from others of the same player. */
  private readonly place = randomName()
  /** Who plays: the social account, or the guest of this device. */
  private social?: SocialAccount
  private loggedIn = false
  private loggedInAt = 0
  /** Why the last connection was lost, and how often in a row, each time soon after the login. */
  private lost: { reason?: string; times: number } = { times: 0 }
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
      const again = reason === this.lost.reason && parts.now() < this.loggedInAt + SETTLED
      this.lost = { reason, times: again ? this.lost.times + 1 : 1 }
      if (reason === ELSEWHERE || (reason === LOGGED_OUT && again)) return this.rest()
      // The login screen has its own way of saying so.
      if (!this.loggedIn) return
      const { game } = this.visits ?? {}
      if (!game) return void this.recover()
      // The game's server may not hear us either.
      if (reason === SILENT) game.session.close()
      this.gameLost(LobbyStatus.Disconnect)
    }
    parts.connect.keepsOn = () => this.visits?.game !== undefined
    parts.connect.onUnanswered = () => {
      // A game goes on without the lobby; the street doesn't.
      if (!this.loggedIn || this.visits?.game) return
      parts.connect.close()
      this.lost = { times: 1 }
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
      platform: platform.native ? systemNumber(platform) : -1,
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
    this.loggedInAt = this.parts.now()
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

  /** A game lost a server, or can't go on. The player reads it before the game is left, and comes back with a new login. */
  gameLost(code: number | string): void {
    if (this.loss) return
    const { connect, dialogs } = this.parts
    // Whatever was wrong with an earlier line, nobody waits for that now.
    if (connect.open) this.lost = { times: 1 }
    connect.close()
    // A store or an ad that lies over the game may still bring something.
    this.holdRequests()
    const isFull = code === ErrorCode.HostError
    this.loss = dialogs.show({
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
    const { dialogs, model } = this.parts
    this.loss ??= dialogs.show({ title: 'Connection lost', text: SEARCHING })
    // A game that is just opening would wait for the old connection.
    if (!this.visits?.game) void this.visits?.goHome()
    const isBack = await this.search()
    this.recovering = false
    if (!isBack) return
    dialogs.close(this.loss)
    this.loss = undefined
    // The first answer to what was held may be the next loss: only now somebody would look for the street again.
    model.returning = undefined
    this.resume?.()
    this.onBack?.(this.interrupted, [LOGGED_OUT, OUT_OF_ORDER].includes(this.lost.reason ?? ''))
    this.interrupted = undefined
  }

  /** Answers whether the player is logged in again; otherwise the dialog has the way on. */
  private async search(): Promise<boolean> {
    const { connect, platform, wait } = this.parts
    this.holdRequests()
    for (let attempt = 0; ; attempt++) {
      if (this.resting) {
        connect.close()
        await this.resting
        attempt = 0
      }
      if (!attempt) this.loss!.say(SEARCHING)
      const pause = this.pauseBefore(attempt)
      if (pause) this.loss!.offer('RETRY', () => platform.restart())
      await wait(pause)
      if (this.resting) continue
      const back = await this.tryOnce()
      if (back !== undefined) return back
    }
  }

  /** Seconds. A server that is out of order again and again is left alone for longer and longer. */
  private pauseBefore(attempt: number): number {
    const { reason, times } = this.lost
    if (!attempt && reason === OUT_OF_ORDER) return Math.min(SETTLED, 2 ** times - 2)
    return PAUSES[Math.min(attempt, PAUSES.length - 1)]!
  }

  /** Answers as `search` does, or nothing when there has to be another attempt. */
  private async tryOnce(): Promise<boolean | undefined> {
    const { dialogs, wait } = this.parts
    const reached = await this.reach()
    if (this.resting) return undefined
    switch (reached) {
      case 'away':
        this.loss!.say(SEARCHING)
        return undefined
      case 'maintenance':
        void this.loss!.tellMaintenance()
        await wait(MAINTENANCE_PAUSE)
        return undefined
      case 'outdated':
        this.loggedIn = false
        dialogs.close(this.loss)
        this.showUpdate()
        return false
      case 'open':
        return this.comeBack()
    }
  }

  /** The street is open: the player logs in again, unless that takes a new start. Answers as `tryOnce` does. */
  private async comeBack(): Promise<boolean | undefined> {
    const { dialogs, platform } = this.parts
    const restart = () => platform.restart()
    if (this.newFiles) {
      restart()
      return false
    }
    const status = await this.logIn(this.social, !this.wanted)
    if (this.resting) return undefined
    if (status === LobbyStatus.NoLogin) {
      dialogs.close(this.loss)
      const text = 'The server doesn’t know this account.'
      this.loss = dialogs.show({ title: 'Login refused', text, code: status, button: 'RETRY', onPress: restart })
      return false
    }
    if (status !== LobbyStatus.Success) {
      this.loss!.say(SEARCHING)
      return undefined
    }
    this.wanted = false
    return true
  }

  /** A start would bring newer files. When this one has looked in vain, the player plays on with the older ones. */
  private get newFiles(): boolean {
    const { assets } = this.parts
    return assets?.mStatus === SlotUpdateStatus.NONE && assets.checkNewVersionFound()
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
