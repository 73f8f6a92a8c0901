import type { Application } from '../application'
import { type LobbyAssetsManager, SlotUpdateStatus } from '../assetsmanager/SlotAssetsManager'
import { BuildType } from '../build_setting'
import {
  Button,
  delay,
  Edge,
  fadeTo,
  Label,
  Node,
  Particles,
  ProgressBar,
  Scene,
  Shape,
  Skeleton,
  Sprite,
  sequence,
} from '../engine'
import { formatNumber } from '../lib/lib_func'
import { PANEL_DIGITS } from '../lib/number_cells'
import { NumberLabel } from '../lib/widgets'
import { COMMAND, DownloadSign, LobbyStatus } from '../model/g_variable'
import { legalNotice } from '../ui/legal_notice'
import { SwitchMusic } from '../ui/lobby_sound'
import { WaitingLayer } from '../ui/ly_waiting'
import { SMALL, WORD } from '../ui/style'
import type { SocialAccount } from './supervisor'
import { UpdateBar } from './update_bar'

/** Seconds for the server to say how it is. */
const PATIENCE = 5

/** The way in: finds the server, then offers to play as a guest or with a social account. */
export class LogInScene extends Scene {
  /** The ways in, once the street can be entered. */
  readonly home = new Node()
  private readonly loading = new Node()
  /** What stands at the lower edge of the screen. */
  private readonly ground: Edge
  private readonly bar: ProgressBar
  private readonly sign: Skeleton
  private waiting?: WaitingLayer
  /** The street's first pictures, which come while the player looks around. */
  private street?: Promise<void>

  constructor(private readonly app: Application) {
    super()
    const { art, engine, platform } = app
    this.add(new Sprite(art.picture('login_bg'))).place(640, 360)
    this.add(new Skeleton(art.skeleton('an_01_login_bg_json')))
      .place(640, 360)
      .play('loop', { loop: true })
    this.ground = this.add(new Edge(engine.margin, 'lower'))
    for (const [host, x] of [
      ['login_elf', 132],
      ['login_orc', 1148],
    ] as const)
      this.ground
        .add(new Sprite(art.picture(host)))
        .setAnchor(0.5, 0)
        .place(x, -12)
    this.ground.add(new Particles(art.particles('particle_texture_p2_plist'))).place(640, 0)
    this.sign = this.add(new Skeleton(art.skeleton('an_01_login_sign_json')), 1).place(640, 470)
    this.sign.play('loop', { loop: true })
    this.ground.add(legalNotice(), 1).place(640, 22)
    this.tellVersions()

    this.add(this.loading, 2)
    this.loading.add(new Sprite(art.picture('login_loadingbar'))).place(640, 150)
    this.bar = this.loading.add(new ProgressBar(art.picture('login_loadingbar_100')), 1).place(640, 150)

    this.add(this.home, 2).visible = false
    const look = (up: string, down: string) => ({ normal: art.picture(up), pressed: art.picture(down) })
    const guest = look('login_btn_guest_up', 'login_btn_guest_down')
    const play = this.home.add(new Button(guest, () => void this.logIn())).place(platform.native ? 430 : 640, 150)
    play.name = 'play'
    const why = platform.native ? 'Connect, and find your coins again on any phone' : 'Play at once, without an account'
    this.home.add(new Label(why, { ...WORD, size: 24 })).place(640, 78)
    if (!platform.native) return
    const social = look('login_fb_connect_on_btn', 'login_fb_connect_off_btn')
    const connect = () => void this.connectSocial().catch((error) => this.giveUp(error))
    this.home.add(new Button(social, connect)).place(850, 150).name = 'connect'
  }

  /** At the edge: which version runs. Builds for trying out also tell their kind, and where files are looked for. */
  private tellVersions(): void {
    const { lobbyAssets, platform, settings } = this.app
    const put = (text: string, x: number, y: number) =>
      this.ground
        .add(new Label(text, { ...SMALL, color: 0xffffff, outline: 3, outlineColor: 0x1b0633 }), 1)
        .setAnchor(x > 640 ? 1 : 0, 0.5)
        .place(x, y)
    put(`Ver. ${platform.appVersion || '1.0.0'}`, 1266, 46)
    const files = put('Rer. 1.0.0', 1266, 22)
    void lobbyAssets?.loaded.then(() => {
      files.text = `Rer. ${lobbyAssets.getVersion() ?? ''}`
    })
    if (settings.mode === BuildType.Release) return
    put(String(settings.mode), 1266, 70)
    const paths = platform.storage.get('HotUpdateSearchPaths')
    put(paths ? `searchPath= ${paths}` : 'searchPath', 14, 698)
  }

  /** What connecting an account brings, beside the button. */
  private tellAward(award: number): void {
    const { art } = this.app
    const font = { picture: art.picture('login_num_reward'), width: 25, height: 88, cells: PANEL_DIGITS }
    const sign = this.home.add(new Node()).place(848, 232)
    sign.add(new Shape()).rect(-186, -24, 372, 48, 0x1b0633, 0.8, 24)
    sign
      .add(new Sprite(art.picture('login_coin_reward')))
      .place(-84, 0)
      .setScale(0.68)
    sign
      .add(new NumberLabel(font, award, (coins) => `+${formatNumber(coins)}`))
      .place(92, 0)
      .setScale(0.5)
  }

  override onEnter(): void {
    SwitchMusic(this.app.engine.sound, 'login')
    this.street = this.app.loadLobby((part) => {
      this.bar.part = Math.max(this.bar.part, part)
    })
    void this.prepare().catch((error) => this.giveUp(error))
  }

  /** Finds the server and brings the phone up to date, then offers the ways in. */
  private async prepare(): Promise<void> {
    const { lobbyAssets, model, platform, supervisor } = this.app
    if (platform.native) platform.social.start()
    const late = new Promise<'away'>((away) => this.after(PATIENCE, () => away('away')))
    const reached = await Promise.race([this.app.reach(), late])
    if (this.ended) return
    if (reached === 'outdated') return supervisor.showUpdate()
    if (reached === 'away')
      return this.fail('The street can’t be found. Is there a connection?', LobbyStatus.Disconnect)
    if (reached === 'maintenance') return this.maintain()
    void platform
      .http(this.app.ipAddress)
      .then((ip) => this.app.pfm.setAccInf('IP', ip))
      .catch(() => {})
    if (platform.native)
      void model.ask(COMMAND.GETAward, {}).then(({ data }) => {
        if (data.award && !this.ended) this.tellAward(data.award)
      })
    const store = this.app.iap.start()
    await lobbyAssets?.loaded
    const newer = lobbyAssets?.checkNewVersionFound()
    if (newer && (await this.bringUpToDate(lobbyAssets!, store))) return platform.restart()
    await store
    // Who is still logged in to the network goes on with that account.
    if (platform.social.loggedIn) await this.connectSocial().catch((error) => console.warn('account', error))
    if (this.ended) return
    this.offer()
    if (!newer) model.sendDownloadSign(DownloadSign.AlreadyToDate)
  }

  /** Fetches the newer files of the lobby; answers whether they want a new start. */
  private async bringUpToDate(assets: LobbyAssetsManager, store: Promise<void>): Promise<boolean> {
    const { app } = this
    const { dialogs, model } = app
    model.sendDownloadSign(DownloadSign.NewVersionFound)
    const megabytes = await assets.size()
    const size = megabytes.toFixed(1)
    if (model.md_Server.state?.needask && megabytes) await this.askFor(size)
    model.sendDownloadSign(DownloadSign.Downloading)
    assets.run()
    const bar = this.add(new UpdateBar(app, assets, size, store), 2).place(640, 150)
    this.loading.visible = false
    await new Promise<void>((done) => {
      bar.onDone = done
    })
    bar.remove()
    this.loading.visible = true
    if (assets.mStatus === SlotUpdateStatus.FAILED)
      dialogs.tell('Update', 'The new files didn’t come through. You play on with those you have.')
    return assets.isNeedGameRestart
  }

  /** Nobody's megabytes are used unasked. */
  private askFor(size: string): Promise<void> {
    const { dialogs } = this.app
    return new Promise((agree) => {
      const dialog = dialogs.show({
        title: 'Update',
        text: `There is something new on the street: ${size} MB.`,
        button: 'UPDATE',
        onPress: () => {
          dialogs.close(dialog)
          agree()
        },
      })
    })
  }

  private offer(): void {
    this.loading.visible = false
    this.home.visible = true
    this.home.opacity = 0
    this.home.run(fadeTo(0.25, 255))
    // Whoever takes their time hears at once that the line is lost.
    const watch = this.every(0.5, () => {
      const { connect, dialogs } = this.app
      if (connect.open || this.waiting || dialogs.any) return
      watch.stop()
      this.refuse(LobbyStatus.Disconnect)
    })
  }

  private fail(text: string, code: number): void {
    const { dialogs, platform } = this.app
    dialogs.show({ title: 'No connection', text, code, button: 'RETRY', onPress: () => platform.restart() })
  }

  /** Something went wrong that nobody has thought of: a new start may help. */
  private giveUp(error: unknown): void {
    console.warn('login', error)
    this.fail('The street didn’t answer.', LobbyStatus.TimeOut)
  }

  private async maintain(): Promise<void> {
    const { art, engine } = this.app
    await art.load(['login_maintenance'])
    this.loading.visible = this.home.visible = this.sign.visible = false
    const sign = this.add(new Sprite(art.picture('login_maintenance')), 3).place(640, 370)
    sign.opacity = 0
    sign.run(sequence(delay(0.1), fadeTo(0.4, 255)))
    // The street opens by itself when it is clean again.
    engine.clock.after(30, () => {
      if (!this.ended) this.app.restartLogin()
    })
  }

  private async connectSocial(): Promise<void> {
    const { pfm, platform } = this.app
    const { social, secrets } = platform
    if (!social.loggedIn && !(await social.login())) return
    if (!social.permissions.includes('email') && !(await social.ask(['public_profile', 'email']))) return
    const profile = await social.profile()
    if (!profile) return
    const account: SocialAccount = { ...profile, id: social.userId, token: social.token }
    const { id: fbid, token: fbtoken, picture: fbavatar, name: fbnickname, email: fbemail } = account
    const record = { fbid, fbtoken, fbavatar, fbnickname, fbemail }
    pfm.setAccInf('fb_info', record)
    await secrets.set('fb_info', JSON.stringify(record))
    await this.logIn(account)
  }

  /** As the guest of this device, or with a social account. */
  async logIn(account?: SocialAccount): Promise<void> {
    const { app } = this
    app.click()
    if (this.waiting) return
    this.waiting = this.add(new WaitingLayer(app.art), 10)
    const { packs } = app.engine
    packs.hurry = true
    const answered = app.supervisor.logIn(account).then((status) => {
      // The street's houses come while its pictures do.
      if (status === LobbyStatus.Success) app.lobbyHouses = app.model.getGameList(app.model.md_Map.locate_chapterid)
      return status
    })
    try {
      const [status] = await Promise.all([answered, this.street]).finally(() => {
        packs.hurry = false
        this.waiting?.remove()
        this.waiting = undefined
      })
      if (this.ended) return
      if (status === LobbyStatus.Success) app.enterLobby()
      else this.refuse(status, account)
    } catch (error) {
      this.giveUp(error)
    }
  }

  private refuse(status: number, account?: SocialAccount): void {
    const { dialogs, platform, supervisor } = this.app
    if (supervisor.rests) return
    if (status === LobbyStatus.RequestFail)
      return dialogs.tell('One moment', 'You can’t come in right now. Please try again in a few minutes.', status)
    const refused = status === LobbyStatus.NoLogin
    dialogs.show({
      title: refused ? 'Login refused' : 'No connection',
      text: refused ? 'The server doesn’t know this account.' : 'The street didn’t answer.',
      code: status,
      button: 'RETRY',
      onPress: () => {
        // The next start offers both ways in again.
        if (refused && account) platform.social.logout()
        platform.restart()
      },
    })
  }
}
