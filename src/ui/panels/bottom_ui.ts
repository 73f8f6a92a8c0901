import { Button, type ButtonLook, Edge, fadeTo, forever, Label, Node, Sprite, sequence } from '../../engine'
import { textsOf } from '../../lib/qv_text'
import type { NumberLabel } from '../../lib/widgets'
import { AUTOPLAY } from '../../slotgame/autoplay'
import type { Receiver } from '../../slotgame/definition'
import { guards } from '../../slotgame/flow'
import type { Game } from '../../slotgame/game'
import { Aside } from '../../slotgame/stage/aside'
import type { State } from '../../slotgame/states'
import type { App } from '../app'
import { ClanSprite } from '../clan_picture'
import { numberLabel, showNumber } from '../digits'
import { BetLadder } from './bet_ladder'
import { PanelButtons } from './panel_buttons'
import { LOWER, type Place } from './places'
import { PlayerStrip } from './player_strip'

/** Seconds that the spin button is held to start spins that follow by themselves. */
const HOLD = 0.5
/** Seconds after which a button goes dim that can do nothing now: it stays bright in the short pauses of a round. */
const DEAD = 1.1

/** A line's colour, bright enough for letters on the dark panel. */
const readable = (color: number): number =>
  [16, 8, 0].reduce((sum, shift) => {
    const channel = (color >> shift) & 255
    return sum | (Math.round(channel + (255 - channel) * 0.5) << shift)
  }, 0)

/** The strip below a game: credit, bet, win, and the spin button. */
export class BottomUiLayer extends Node implements Receiver {
  readonly player: PlayerStrip
  private readonly buttons: PanelButtons
  private readonly bet: NumberLabel
  private readonly win: NumberLabel
  /** Light on the win while it is counted. */
  private readonly winning: Sprite
  private readonly demo?: Label
  private readonly times: Label
  private readonly line: Label
  private readonly more: Button
  private readonly less: Button
  private readonly spin: Button
  private readonly caption: Sprite
  private readonly locked: Sprite
  private readonly spins: Label
  private readonly betCaption: Sprite
  private readonly ladder: BetLadder
  /** A resumed round is played with its own bet. */
  private resumed = false
  /** Seconds for which the spin button has been held, -1 when it isn't. */
  private held = -1
  /** And for which it has had nothing to do. */
  private dead = 0
  /** Free spins are counted on the spin button. */
  private counts = false
  /** The press in progress has started autoplay. */
  private started = false

  constructor(
    private readonly app: App,
    private readonly game: Game,
  ) {
    super()
    this.ladder = new BetLadder(app, game)
    const { art } = app
    const layout = LOWER[game.orientation]
    const strip = this.add(new Edge(app.engine.margin, 'lower'))
    const put = <T extends Node>(node: T, [x, y, scale = 1]: Place, z: number): T => {
      strip.add(node, z).place(x, y).setScale(scale)
      return node
    }
    strip
      .add(new ClanSprite(app, layout.ground))
      .setAnchor(0.5, 0)
      .place(game.scene.width / 2, 0)
    this.player = put(new PlayerStrip(app), layout.player, 1)
    // Buttons open pages from the base game only. Where a game lies they stand in a column below the upper edge.
    const place = game.def.lowButtons ? 'low' : game.orientation
    const upper = place === 'low' ? this : this.add(new Edge(app.engine.margin, 'upper'), 5)
    const column = (place === 'portrait' ? strip : upper).add(new Aside(game, 'base'), 5)
    this.buttons = column.add(new PanelButtons(app, place), 5)
    if (place === 'portrait') upper.add(new Aside(game, 'base')).add(new PanelButtons(app, 'corner'))
    const bet = put(new Node(), layout.bet, 2)
    bet.add(new ClanSprite(app, 'gp_bet_*'))
    this.bet = bet.add(numberLabel(app))
    this.betCaption = bet.add(new Sprite(art.picture('gp_total_bet'))).place(0, 44)

    const win = put(new Node(), layout.win, 2)
    win.add(new Sprite(art.picture('gp_win')))
    this.winning = win.add(new Sprite(art.picture('gp_win')))
    this.winning.glow = true
    this.winning.opacity = 0
    win.add(new Sprite(art.picture('win_str'))).place(0, 44)
    this.win = win.add(numberLabel(app))
    // A game that is only shown says so, and what comes next if that is decided.
    if (String(app.pfm.getAccInf().get('pm')) === '1' || game.panel.demo)
      this.demo = win.add(new Label(textsOf(app.pfm.getLang()).DemoMode, { font: 'Lilita', size: 24 })).place(96, 44)

    const times = { font: 'Titan', size: 30, color: 0xffd34d, outline: 3, outlineColor: 0x4a0d00 }
    this.times = put(new Label('', times), layout.times, 2)
    // It is made to fit again with every text, so its scale is that of a node around it.
    this.line = put(new Node(), layout.line, 2).add(
      new Label('', { font: 'Lilita', size: 22, outline: 2, outlineColor: 0x1b0633 }),
    )

    const look = (name: string) => ({
      normal: art.picture(`gp_btn_${name}_up`),
      pressed: art.picture(`gp_btn_${name}_down`),
      disabled: art.picture(`gp_btn_${name}_black`),
    })
    this.less = bet.add(new Button(look('minus'), () => this.choose(() => this.ladder.move(-1)))).place(-98, 0)
    this.more = bet.add(new Button(look('plus'), () => this.choose(() => this.ladder.move(1)))).place(98, 0)
    this.spin = put(new Button(this.faceOf('spin'), () => this.release()), layout.spin, 4)
    this.spin.name = 'spin'
    this.more.name = 'more'
    this.less.name = 'less'
    for (const button of [this.more, this.less]) button.setScale(1.14)
    this.spin.onDown = () => {
      this.held = 0
      this.started = false
    }
    this.spin.onUp = () => {
      this.held = -1
    }
    const middle = this.spin.width / 2
    this.caption = this.spin.add(new Sprite(art.picture('gp_spin_start')), 1).place(middle, middle)
    this.locked = this.spin.add(new Sprite(art.picture('gp_spin_locked')), 2).place(middle, middle + 44)
    this.locked.name = 'lock'
    this.spins = this.spin.add(new Label('', { font: 'Titan', size: 30, outline: 3, outlineColor: 0x5a2300 }), 1)
    this.spins.place(middle, middle - 22)
  }

  // The spin button

  private faceOf(name: 'spin' | 'free'): ButtonLook {
    const { art } = this.app
    return { normal: art.picture(`gp_btn_${name}_up`), pressed: art.picture(`gp_btn_${name}_down`) }
  }

  private release(): void {
    const { controller } = this.game
    // The hold has started autoplay: letting go means nothing more.
    if (this.started) return
    // In a free game the press belongs to the round.
    const stops = controller.autoplay.running && controller.group === 'base'
    if (!stops && controller.pressOf('button') === 'none') return
    this.game.sounds.play('sound_btnclick')
    if (stops) controller.autoplay.stop()
    else controller.press('button')
  }

  private hold(dt: number): void {
    const { controller, bets } = this.game
    // A press that lasts until the base game is back has begun for something else.
    if (controller.group === 'free') this.held = -1
    if (this.held < 0 || controller.autoplay.running) return
    this.held += dt
    if (this.held < HOLD || this.funds < bets.cents) return
    this.held = -1
    this.started = true
    this.game.sounds.play('sound_btnclick')
    controller.startAutoplay(AUTOPLAY[1])
  }

  /** What a new round can be paid from: the win that is shown joins the balance before it. */
  private get funds(): number {
    const { controller, math, host } = this.game
    const win = controller.pressNow === 'again' ? math.result('base') : undefined
    return host.wallet.balance + (win ? win.total * win.bet.rate : 0)
  }

  // The bet

  onNetReady(): void {
    const { speedUp, grid, session } = this.game
    speedUp.set_rowcol_index(grid.rows, grid.cols)
    speedUp.set_speed_up_fast_rate_by_gametype(speedUp._gametype)
    this.ladder.stakeOwn()
    this.resumed = session.recover?.baseResult !== undefined
    // Nothing on the button itself tells it, and in a round that goes on it does nothing.
    if (!this.resumed) this.after(0.1, () => this.game.panel.say('Hold SPIN for autoplay'))
  }

  /** A key, which has clicked, asks for one step up, and from the highest bet to the lowest. */
  nextBet(): void {
    if (this.answersBet) this.ladder.next()
  }

  /** @param change answers whether there is such a bet */
  private choose(change: () => boolean): void {
    const { controller } = this.game
    if (!this.answersBet) return
    this.app.click()
    if (this.mayBet) {
      this.betCaption.visible = true
      if (!change()) return
    }
    // The count of a win ends with a new bet for the next round.
    if (controller.phase !== 'rest') controller.touchOther()
  }

  /** Between rounds, and while a win counts up, a bet may be chosen for the next one; also where nothing was won. */
  private get mayBet(): boolean {
    const { phase, state } = this.game.controller
    const lost = state === 'WAIT' && !guards.hasWin(this.game)
    return phase === 'rest' || phase === 'count' || lost
  }

  /** Once the win stands there, the buttons of the bet take it. */
  private get answersBet(): boolean {
    const { group, state, held, autoplay } = this.game.controller
    return group === 'base' && !held && !autoplay.running && (this.mayBet || state === 'WAIT')
  }

  // What is shown

  onState(state: State): void {
    const { game } = this
    const { phase } = game.controller
    this.shineOnWin(phase === 'count')
    if (state === 'SPIN') game.panel.clearNotices()
    if (state === 'SPINSTOPING') this.buttons.feedPiggy()
    // What is staked is known now. It is named again when the player changes it.
    if (phase === 'ask' || state === 'F_WAIT_START') this.betCaption.visible = false
    if (state === 'IDLE' && this.resumed) {
      this.resumed = false
      this.ladder.stakeOwn()
    }
    if (state === 'WAIT') {
      const result = game.math.current
      this.times.text = result?.total ? `${Math.floor(result.total / result.bet.total)}x` : ''
    } else if (phase === 'rest' || phase === 'ask') {
      this.times.text = ''
    }
    if (state === 'IDLE') this.buttons.ad?.turn()
  }

  private shineOnWin(on: boolean): void {
    const pulse = (opacity: number) => fadeTo(0.35, opacity)
    this.winning.stopActions()
    this.winning.run(on ? forever(sequence(pulse(230), pulse(60))) : fadeTo(0.25, 0))
  }

  override update(dt: number): void {
    const { game, app, ladder } = this
    const { controller, panel, math } = game
    this.hold(dt)
    panel.turnNotices(dt)
    showNumber(this.bet, math.stake.total * math.stake.rate, 136)
    showNumber(this.win, panel.win, 230)
    // They stay bright while the reels turn, though they don't answer then: nothing flickers with each round.
    const inBase = controller.group === 'base'
    this.more.enabled = inBase && !ladder.isCapped
    this.less.enabled = inBase && ladder.canFall
    this.betCaption.picture = app.art.picture(ladder.isCapped ? 'gp_max_bet' : 'gp_total_bet')
    // What a notice may say of SPIN holds neither over picks, nor in free games, nor in a round that is resumed.
    const hasNotice = inBase && !this.resumed && !game.def.picks[controller.state]
    const notice = hasNotice ? panel.notice : ''
    const line = panel.line ?? { text: notice, color: 0xffffff }
    const color = readable(line.color)
    // Two ways may have won the same, each in its colour.
    if (line.text !== this.line.text || color !== this.line.color) {
      this.line.text = line.text
      this.line.color = color
      this.line.fit(LOWER[game.orientation].lineWidth)
    }
    if (this.demo && panel.demo) this.demo.text = panel.demo
    this.showSpin(dt)
  }

  /** What the spin button is for now, and whether it can do that. */
  private showSpin(dt: number): void {
    const { app, ladder } = this
    const { controller, panel, bets, session } = this.game
    // The total tells how it went: there is nothing left to count.
    const free = controller.state === 'F_CHEKRESULT' ? undefined : panel.freeSpins
    if (this.counts !== (free !== undefined)) {
      this.counts = free !== undefined
      this.spin.setLook(this.faceOf(this.counts ? 'free' : 'spin'))
    }
    const stopsAutoplay = controller.autoplay.running && controller.group === 'base'
    this.caption.picture = app.art.picture(free ? 'gp_free_spins' : stopsAutoplay ? 'gp_spin_stop' : 'gp_spin_start')
    // Only a press that would stake is locked: others go on with the round.
    const stakes = ['spin', 'again'].includes(controller.pressNow)
    // What the server has given is played at any level: home is shut until then.
    const tooHigh = stakes && ladder.isTooHigh && session.given.left <= 0
    this.locked.visible = tooHigh || (stakes && this.funds < bets.cents)
    // It stays ready under a page or a dialog, for the moment in which they close, and until a free game is resumed.
    const waits = app.pages.any || app.dialogs.any || (controller.group === 'free' && controller.phase === 'rest')
    // While it counts free spins it can always be read.
    const isDead = controller.pressOf('button') === 'none' && !stopsAutoplay && !waits && !free
    this.dead = isDead ? this.dead + dt : 0
    this.spin.enabled = this.dead < DEAD && !tooHigh
    this.caption.color = this.spin.enabled ? 0xffffff : 0x999999
    this.caption.y = this.spin.height / 2 + (free ? 13 : 0)
    this.spins.text = free ? `${free.current}/${free.total}` : ''
  }
}
