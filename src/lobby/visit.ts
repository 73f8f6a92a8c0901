import type { Application } from '../application'
import { type Bundle, Node, Scene } from '../engine'
import { SndResManager } from '../lib/snd_res_manager'
import { LobbyStatus } from '../model/g_variable'
import type { GameDef, Layer, Orientation } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { GameHost } from '../slotgame/host'
import type { Request } from '../slotgame/keys'
import type { OpenSession } from '../slotgame/session'
import { ORDER } from '../ui/order'
import type { BottomUiLayer } from '../ui/panels/bottom_ui'
import { SlotLoadingLayer } from '../ui/panels/ly_slot_loading'
import type { PlayerStrip } from '../ui/panels/player_strip'
import { RateUs } from '../ui/panels/RateUs'
import type { UpperUiLayer } from '../ui/panels/upper_ui'
import { playRes, uprightRes } from '../ui/resource'
import { GAMES } from './games'

/** What every game is played with. */
export const playing = () => import('./playing')

/** A launch that hasn't come through by then is given up. */
const PATIENCE = 30

interface Visit {
  game: Game
  res: Bundle
  /** For the record of the player's rounds. */
  ticket: string
  loading?: SlotLoadingLayer
}

/** The way into a game and back. One game at a time; all that it used goes with it. */
export class Visits {
  private current?: Visit
  private parts?: Awaited<ReturnType<typeof playing>>
  /** A game is on its way. */
  private launching?: { gameid: string; callOff(): void }
  private readonly effects: SndResManager

  constructor(private readonly app: Application) {
    this.effects = new SndResManager(app.engine.sound)
  }

  get game(): Game | undefined {
    return this.current?.game
  }

  /** The game that runs, or is just opening. */
  get gameid(): string | undefined {
    return this.launching?.gameid ?? this.game?.def.id
  }

  /** The loading screen still covers the game. */
  get loading(): boolean {
    return this.current?.loading !== undefined
  }

  /** A round is on, or a game is just opening. */
  get playing(): boolean {
    return (
      this.launching !== undefined || this.loading || (this.game !== undefined && this.game.controller.state !== 'IDLE')
    )
  }

  /** The address of the record of the player's rounds in the running game, where the server lets them see it. */
  get history(): string | undefined {
    const { app, current } = this
    if (!current?.ticket) return undefined
    const query = new URLSearchParams({
      host_id: app.pfm.getHostID(),
      lang: app.pfm.getLang(),
      game_id: current.game.def.id,
      uid: String(app.pfm.getUID()),
      ticket: current.ticket,
    })
    return `${app.historyAddress}?${query}`
  }

  async launch(gameid: string): Promise<void> {
    const { app } = this
    const game = GAMES[gameid]
    if (!game || this.launching || this.current) return
    const { engine, model, pfm } = app
    pfm.setResourceFolder(gameid)
    const loading = engine.top.add(new SlotLoadingLayer(app), ORDER.loading)
    // The far end of the street isn't seen before the player comes back.
    engine.packs.giveWay()
    // What is covered needn't be drawn.
    const covered = engine.scenes.top
    const cover = engine.clock.after(0.15, () => {
      if (covered) covered.view.renderable = false
    })
    void engine.packs.ahead([gameid])
    const common = playing()
    const wanted = () => this.launching === launching
    const joined = model.join(gameid)
    // The game server may want to know of a player before it lets them in.
    const allowed = async () => (await joined) !== undefined && (wanted() || this.game?.host.opened === opened)
    const opened: Promise<OpenSession> = common.then(({ openSession }) =>
      openSession(this.entryTo(gameid), gameid, allowed),
    )
    opened.catch(() => {})
    const launching = {
      gameid,
      callOff: () => {
        this.launching = undefined
        opened.then(({ port }) => port.close()).catch(() => {})
        cover.stop()
        loading.finish()
        app.resumeMusic()
        engine.packs.goOn()
        if (!covered) return
        covered.view.renderable = true
        engine.scenes.backTo(covered)
      },
    }
    this.launching = launching
    try {
      const [ticket, module, parts] = await Promise.all([joined, game.load(), common])
      if (!wanted()) return
      if (ticket === undefined) throw new Error('the server doesn’t open the game')
      this.parts = parts
      await this.open(parts.withSlotResources(module.game), ticket, loading, opened, wanted)
    } catch (error) {
      if (!wanted()) return
      console.warn(gameid, error)
      launching.callOff()
      app.dialogs.tell('One moment', 'The game didn’t open. Please try again.')
    }
  }

  /** How this player comes to a game on the game server. */
  private entryTo(gameid: string): Pick<GameHost, 'connect' | 'token' | 'machine' | 'subid'> {
    const { pfm, platform } = this.app
    const subid = Number.parseInt(String(pfm.getSubID()), 10)
    return {
      connect: () => platform.socket(`${pfm.getSrvInfo()}/slot`),
      token: pfm.getToken(),
      machine: GAMES[gameid]!.machine,
      subid: subid >= 0 ? subid : undefined,
    }
  }

  /**
   * Only a web page stands upright, and only for games that are laid out for it: when its address says so, or else when
   * its window does.
   */
  private orientationOf({ orientations }: GameDef): Orientation {
    const { platform, pfm } = this.app
    if (platform.native || !orientations.includes('portrait')) return 'landscape'
    const asked = Number.parseInt(String(pfm.getAccInf().get('ori')), 10)
    return (asked >= 0 ? asked > 0 : platform.upright()) ? 'portrait' : 'landscape'
  }

  private async open(
    def: GameDef,
    ticket: string,
    loading: SlotLoadingLayer,
    opened: Promise<OpenSession>,
    wanted: () => boolean,
  ): Promise<void> {
    const { app } = this
    const { engine, model } = app
    const res = engine.pictures.bundle(def.res).addClips(def.clips)
    const orientation = this.orientationOf(def)
    const upright = orientation === 'portrait'
    const { soon = [], later = [] } = def
    const unseen = (upright ? def.lying : def.upright) ?? []
    const after = [...soon, ...later, ...unseen]
    const first = Object.keys(def.res).filter((key) => !after.includes(key))
    const panels = app.art.load(Object.keys(upright ? { ...playRes, ...uprightRes } : playRes))
    // The screen turns as soon as it is known how the game stands.
    if (upright) {
      engine.scenes.push(new Scene(720, 1280))
      loading.stand()
    }
    await res.load(first, (part) => {
      loading.part = part * 0.9
    })
    await panels
    if (!wanted()) return res.release()
    // The rest comes while the first spins are played, in the order in which it is needed.
    const rounds = res.load(soon)
    const { chainsOf, Game, onlyInHelp } = this.parts!
    const unasked = [...onlyInHelp(def), ...unseen]
    const whole = rounds.then(() => res.load(later.filter((key) => !unasked.includes(key))))
    const game = new Game(def, {
      engine,
      res,
      chains: chainsOf(def.soundStyle),
      rounds,
      whole,
      orientation,
      host: {
        ...this.entryTo(def.id),
        wallet: model.wallet,
        language: app.pfm.getLang(),
        offline: app.platform.offline?.(app.pfm.getToken()),
        opened,
        panels: (one) => this.panels(one),
        request: (request) => this.answer(request),
        ready: () => this.ready(),
        notice: (text) => {
          game.panel.say(text)
        },
        alarm: (code) => app.supervisor.gameLost(code),
        offer: () => app.lowBalance(),
      },
    })
    this.current = { game, res, ticket, loading }
    this.launching = undefined
    model.inGame = true
    app.obeySettings()
    game.start()
    // Once the game server has said everything, only pictures are on their way.
    loading.after(PATIENCE, () => game.math.strips.size || app.supervisor.gameLost(LobbyStatus.TimeOut))
  }

  private ready(): void {
    const { app, current } = this
    if (!current) return
    current.loading?.finish()
    current.loading = undefined
    app.engine.packs.hurry = false
    // Nobody sees the street now, and it takes a lot of room.
    app.lobby?.theme.rest()
    void this.fetchEffects(current)
  }

  /** What every round plays comes first, and the bands of large wins after the last pictures. */
  private async fetchEffects(visit: Visit): Promise<void> {
    const { def, whole } = visit.game
    const effects = Object.entries(def.res).filter(([, path]) => path.endsWith('.mp3') && !/background/i.test(path))
    const late = new Set(def.later)
    const early = effects.filter(([key]) => !late.has(key))
    await this.effects.preload(
      def.id,
      early.map(([, path]) => path),
    )
    await whole
    if (this.current !== visit) return
    const bands = effects.filter(([key, path]) => late.has(key) && path.startsWith(`sound/${def.soundStyle}/`))
    await this.app.engine.sound.load(bands.map(([, path]) => path))
  }

  private upper?: UpperUiLayer
  private lower?: BottomUiLayer

  get player(): PlayerStrip | undefined {
    return this.lower?.player
  }

  private answer(request: Request): void {
    const { engine } = this.app
    if (request === 'bet') this.lower?.nextBet()
    else if (request === 'help') this.upper?.openHelp()
    else if (request === 'home') this.upper?.goHome()
    else if (request === 'sound') this.app.setSound(engine.sound.muted, false)
    else engine.fullScreen()
  }

  private panels(game: Game): Layer {
    const layer: Layer = new Node()
    const { BottomUiLayer, UpperUiLayer } = this.parts!
    this.upper = layer.add(new UpperUiLayer(this.app, game))
    const lower = layer.add(new BottomUiLayer(this.app, game))
    this.lower = lower
    layer.onNetReady = () => lower.onNetReady()
    layer.onState = (state) => {
      lower.onState(state)
      // A great win is the moment to ask for a rating, and a bet that nobody can pay the one to offer coins.
      if (state === 'WAIT' && game.tier()) layer.after(0.5, () => RateUs(this.app))
      if (state === 'IDLE' && game.host.wallet.balance < game.bets.cents) this.app.lowBalance()
    }
    return layer
  }

  /** Back to the street, with the balance as the server has it. A game that is just opening stays closed. */
  async goHome(): Promise<void> {
    const { app } = this
    const { controller, session } = this.game ?? {}
    // Whatever win still stands has been seen, but not the end of a free game that is stuck, or to be shown again.
    if (controller?.group === 'base' && controller.phase !== 'rest') session?.report('ENDGAME')
    if (!this.leave()) return
    let answer = app.model.getProfile()
    app.flow.enter()
    // Without an answer the street would show the balance from before the last round.
    for (let tries = 0; tries < 3; tries++) {
      if (await answer) return
      if (!app.connect.open || this.current) return
      await new Promise<void>((resolve) => app.engine.clock.after(1, resolve))
      answer = app.model.getProfile()
    }
  }

  /** Opens a game anew, in which the player was interrupted: its round goes on. */
  async reopen(gameid: string): Promise<void> {
    this.app.pages.closeAll()
    this.leave()
    this.app.model.showCredit()
    await this.launch(gameid)
  }

  /** Ends the game with its pages, and shows the street that it has covered. Answers whether there was one. */
  private leave(): boolean {
    const { app, current } = this
    this.launching?.callOff()
    if (!current) return false
    app.engine.packs.goOn()
    this.current = undefined
    this.upper = this.lower = undefined
    app.pages.closeAll()
    current.loading?.remove()
    current.game.leave()
    app.model.inGame = false
    app.showLobby()
    current.res.release()
    this.effects.unload()
    app.engine.sound.release(Object.values(current.game.def.res))
    return true
  }
}
