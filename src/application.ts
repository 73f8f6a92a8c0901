import { LobbyAssetsManager, SlotAssetsManagerGroup } from './assetsmanager/SlotAssetsManager'
import { type BuildSettings, BuildType, URL_GetIP, URL_History, URL_LobbyServerUrl } from './build_setting'
import { type Bundle, Engine, loadFont, type SoundHandle } from './engine'
import { BeforeLobbyController } from './lobby/ctrl_before_lobby'
import { GAMES } from './lobby/games'
import { ThemeLayer } from './lobby/ly_theme'
import { PAGES } from './lobby/pages'
import { LobbyScene } from './lobby/scene_base'
import { Visits } from './lobby/visit'
import { loginRes, onDemand, onlyAtLogin } from './login/login_resource'
import { CompanyLogoScene } from './login/ly_companylogo'
import { LogInScene } from './login/ly_login'
import { type Reached, Supervisor } from './login/supervisor'
import { Connect } from './model/connect'
import { DataModel, type LevelUp } from './model/datamodel'
import { PAGE_ID } from './model/g_variable'
import { PFMIF } from './PlatformIF'
import type { Platform } from './platform/platform'
import { native_getCurrentVersion, native_setNotification } from './reflectionCallStaticMethod'
import type { PageRelease } from './release'
import { AdMob } from './ui/AdMob'
import { IAP } from './ui/IAP'
import { SwitchMusic } from './ui/lobby_sound'
import { Dialogs } from './ui/ly_error'
import { PageController } from './ui/page_controller'
import type { PlayerStrip } from './ui/panels/player_strip'
import { lobbyres, logoOf, panelRes, playRes, uprightRes } from './ui/resource'

/** Seconds for which the maker's logo stands at least. */
const LOGO = 2
/** Seconds after which a phone may have its unused memory back, again and again. */
const RECLAIMS = 10

/** Everything that lives from the start to the restart. */
export class Application {
  readonly engine: Engine
  readonly pfm: PFMIF
  readonly connect: Connect
  readonly model: DataModel
  /** Pictures of login, dialogs and panels; they stay. */
  readonly art: Bundle
  /** Pictures of the street. */
  readonly lobbyArt: Bundle
  readonly dialogs: Dialogs
  readonly supervisor: Supervisor
  readonly pages: PageController
  readonly flow: BeforeLobbyController
  readonly visits: Visits
  readonly iap: IAP
  readonly adMob: AdMob
  /** The player wants new levels to be collected without a press. */
  LV_AUTO_COLLECT = false
  readonly ipAddress: string
  readonly historyAddress: string
  /** A build for trying out: purchases need no store. */
  readonly debug: boolean
  /** The updates of the lobby, where files are kept, and of each game. */
  readonly lobbyAssets?: LobbyAssetsManager
  readonly slotAssets: SlotAssetsManagerGroup
  /** The street, from the first login on. */
  lobby?: LobbyScene
  /** The games of the first street, asked for with the login. */
  lobbyHouses?: ReturnType<DataModel['getGameList']>

  constructor(
    readonly platform: Platform,
    readonly settings: BuildSettings,
    readonly release?: PageRelease,
  ) {
    this.engine = new Engine({ packs: release?.packs })
    const { clock, pictures } = this.engine
    this.pfm = new PFMIF(platform)
    this.pfm.getAccInf()
    this.connect = new Connect(clock)
    this.model = new DataModel(this.connect, this.pfm, clock)
    this.art = pictures.bundle({ ...loginRes, ...panelRes, ...playRes, ...uprightRes })
    const logos = Object.fromEntries(Object.keys(GAMES).map((id) => [logoOf(id), logoOf(id)]))
    this.lobbyArt = pictures.bundle({ ...lobbyres, ...logos })
    this.dialogs = new Dialogs(this.engine, this.art, () => this.click())
    this.dialogs.onChange = (open) => this.hold('dialog', open)
    this.ipAddress = URL_GetIP(settings)
    this.historyAddress = URL_History(settings)
    this.debug = settings.mode === BuildType.Debug
    const updates = settings.useLocalResourceToTest ? undefined : platform.updates
    if (updates) this.lobbyAssets = new LobbyAssetsManager(this, updates)
    this.slotAssets = new SlotAssetsManagerGroup(this, updates)
    this.supervisor = new Supervisor({
      platform,
      pfm: this.pfm,
      connect: this.connect,
      model: this.model,
      dialogs: this.dialogs,
      assets: this.lobbyAssets,
      now: () => clock.now,
      wait: (seconds) => new Promise((done) => clock.after(seconds, done)),
      lobbyAddress: URL_LobbyServerUrl(settings),
    })
    this.pages = new PageController(this, PAGES)
    this.flow = new BeforeLobbyController(this)
    this.visits = new Visits(this)
    this.iap = new IAP(this)
    this.adMob = new AdMob(this)
    this.model.onTooFewCoins = () => this.lowBalance()
    this.model.onRefused = () => this.dialogs.tell('One moment', 'This isn’t possible right now.')
    this.model.onUnanswered = () => this.dialogs.tell('One moment', 'The street didn’t answer. Please try again.')
    this.model.onLevelUp = (levelUp) => this.celebrate(levelUp)
    this.supervisor.visits = this.visits
    this.supervisor.onBack = (gameid, answered) => {
      if (gameid) void this.visits.reopen(gameid)
      else if (this.visits.game) void this.visits.goHome()
      // A greeting whose answer was to blame would only bring the next loss.
      else if (this.lobby) this.flow.enter(!answered)
      else return this.enterLobby()
      void this.iap.resend()
    }
  }

  /** Asks the line and the server for what is wanted first, before there is a screen. */
  ahead(): void {
    const { engine, model, platform, supervisor } = this
    const chapter = Number(platform.storage.get('locate_chapterid'))
    if (Number.isInteger(chapter) && chapter > 0) model.md_Map.locate_chapterid = chapter
    void engine.packs.ahead(['launch', `lobby/street${model.md_Map.locate_chapterid}`, 'lobby', 'panel'])
    this.reaching = supervisor.reach()
  }

  /** Whether the server was found. While the page opened it may have been too busy to hear the answer, or lost the line. */
  async reach(): Promise<Reached> {
    const reached = await this.reaching
    this.reaching = undefined
    return reached && reached !== 'away' && this.connect.open ? reached : this.supervisor.reach()
  }
  private reaching?: Promise<Reached>

  /** Shows who made this, then the login. */
  async start(): Promise<void> {
    const { engine, art, platform, model } = this
    const { storage } = platform
    storage.set('islogin', 'false')
    storage.set('currentVersion', native_getCurrentVersion(platform))
    // Whoever looks into a phone's storage finds what is in force, chosen or not.
    const settings = { Sound: 'true', Notification: 'true', locate_chapterid: String(model.md_Map.locate_chapterid) }
    for (const [key, value] of Object.entries(settings)) if (storage.get(key) === undefined) storage.set(key, value)
    this.obeySettings()
    native_setNotification(platform, storage.get('Notification') === 'true')
    await art.load(['login_lg_logo'])
    engine.scenes.push(new CompanyLogoScene(this))
    const shown = new Promise<void>((done) => engine.clock.after(LOGO, done))
    await Promise.all([
      loadFont(engine.packs, 'Lilita', 'font/lilita.woff2'),
      loadFont(engine.packs, 'Titan', 'font/titan.woff2'),
      loadFont(engine.packs, 'Baloo', 'font/baloo.woff2'),
      art
        .load(Object.keys(loginRes).filter((key) => !onDemand.some((one) => one === key)))
        .then(() => void this.loadLobby(() => {})),
      shown,
    ])
    this.restartLogin()
  }

  restartLogin(): void {
    void this.platform.updates?.started().catch((error) => console.warn('what is kept:', error))
    this.engine.scenes.replace(new LogInScene(this))
  }

  /** Fetches what the lobby shows first. */
  async loadLobby(progress: (part: number) => void): Promise<void> {
    const others = Object.keys(lobbyres).filter((key) => !/^bg\d/.test(key))
    const keys = [...ThemeLayer.firstKeys(this.model.md_Map.locate_chapterid), ...others]
    let panels = 0
    let street = 0
    const tell = () => progress(panels * 0.3 + street * 0.7)
    await Promise.all([
      this.art.load(Object.keys(panelRes), (part) => {
        panels = part
        tell()
      }),
      this.lobbyArt.load(keys, (part) => {
        street = part
        tell()
      }),
    ])
  }

  enterLobby(): void {
    this.engine.clock.every(RECLAIMS, () => this.platform.reclaim())
    this.lobby = new LobbyScene(this)
    this.engine.scenes.replace(this.lobby)
    this.art.unload(onlyAtLogin)
    void this.iap.resend()
  }

  /** Back from a game. */
  showLobby(): void {
    if (!this.lobby) return
    this.lobby.view.renderable = true
    this.engine.scenes.backTo(this.lobby)
    this.resumeMusic()
    void this.lobby.comeBack()
  }

  /** Keeps a running game from spinning while something lies over it. */
  hold(holder: string, on: boolean, stopsAutoplay = true): void {
    const controller = this.visits?.game?.controller
    if (!on) return controller?.letGo(holder)
    if (stopsAutoplay) controller?.autoplay.stop()
    controller?.hold(holder)
  }

  /** A new level is celebrated between two rounds, never in the middle of one. */
  private celebrate(levelUp: LevelUp): void {
    if (this.visits.playing) this.engine.clock.after(0.1, () => this.celebrate(levelUp))
    else this.pages.queue(PAGE_ID.LEVEL_UP, levelUp)
  }

  /** The player's level and credit, on the panel that is there now. */
  get player(): PlayerStrip | undefined {
    return this.visits.game ? this.visits.player : this.lobby?.player
  }

  /** The place where the player is has its own music again. */
  resumeMusic(): void {
    const { game } = this.visits
    if (game) game.sounds.resumeMusic()
    else SwitchMusic(this.engine.sound, `street${this.model.md_Map.locate_chapterid}`)
  }

  /** The balance doesn't cover what the player wants. */
  lowBalance(): void {
    this.pages.queue(PAGE_ID.SECRET_OFFER)
  }

  /** What a game has muted stays so on the street. The next one is heard, unless the player wants it quiet everywhere. */
  obeySettings(): void {
    this.engine.sound.muted = this.platform.storage.get('Sound') !== 'true'
  }

  /** @param keep also for the next start; a game is muted until the next one opens */
  setSound(on: boolean, keep = true): void {
    this.engine.sound.muted = !on
    if (keep) this.platform.storage.set('Sound', String(on))
    if (on) this.click()
  }

  click(open = true): SoundHandle {
    return this.engine.sound.effect(open ? loginRes.BtnClick1 : loginRes.BtnClick2)
  }
}
