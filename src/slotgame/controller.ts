import { attempt, Node, type Timer } from '../engine'
import type { DemoMode } from '../platform/platform'
import { Autoplay, type AutoplayChoice } from './autoplay'
import type { Receiver } from './definition'
import { type End, type EndRule, type FlowRow, guards, type Press, type Presser, type PressRule } from './flow'
import type { Game } from './game'
import { type Group, type Phase, phaseOf, type State } from './states'
import { comesIn } from './way_in'
import type { WinData } from './win_data'
import { WinMarks } from './wins/win_marks'

/** Seconds before the next spin of an autoplay, after a round without and with a win. */
const AUTOPLAY_IDLE = 0.3
const AUTOPLAY_WAIT = 0.8
const DEMOMODE: readonly DemoMode[] = ['DEMO', 'BONUS', 'TOPAWARD']
/** Here a demonstration goes back to results of any kind. */
const DEMO_ENDS: readonly State[] = ['IDLE', 'F_WAIT_START', 'F_SPINSTOPING']
/** A state without a rule of its own ends with what is shown there. */
const UNTIL_SHOWN: EndRule = { by: ['intro', 'page'] }

/** An award that came from outside the round and waits to be shown. */
export interface WaitingAward {
  kind: 'jackpot' | 'luckyDraw'
  cents: number
  /** The jackpot's pool. */
  pool: number
  /** The player sees it: it needn't come again. */
  seen(): void
}

/**
 * Leads a round from state to state.
 *
 * Entering a state happens in this order: it is reported to the game server, its sounds play, its own work is done, and
 * every layer hears of it. Whoever will end the state says so then, with `takes`, and reports it with `done`. A state
 * that nobody ends passes at once. So no transition ever begins inside another.
 */
export class GameController extends Node {
  state: State = 'IDLE'
  previous: State = 'SHOWJP'
  /** The scene whose results count. */
  group: Group = 'base'
  /** An alarm was shown: nothing moves any more until the player leaves. */
  alarmed = false
  readonly autoplay = new Autoplay(() => this.tell('onNumbers'))
  /** Awards that wait for the end of the round. */
  readonly awards: WaitingAward[] = []

  readonly marks: WinMarks
  /** Until everything is there nothing begins: no press, no award, no state. */
  private readonly holders = new Set<string>(['opening'])
  private pending = new Set<End>()
  private claimed = new Set<End>()
  private timers: Timer[] = []
  private moving = false
  /** A press in WAIT asked for the next round. */
  private again = false
  /** Seconds that the state goes on once all its ends have come. */
  private rest = 0
  /** When the state began. */
  private begun = 0
  private autoTimer?: Timer
  private lockedUntil = 0

  constructor(private readonly game: Game) {
    super()
    this.marks = this.add(new WinMarks(game))
  }

  /** The game server has sent everything: the game is open. */
  ready(): void {
    this.tell('onNetReady')
    this.game.recover.run()
    if (this.group === 'base') {
      this.game.scene.show('base')
      this.game.sounds.playMusic('sound_basebackground')
      if (this.state === 'IDLE') this.wait('press')
    } else this.game.sounds.resume()
    this.letGo('opening')
  }

  // Presses

  /** The spin key, or the spin button. */
  press(by: Presser = 'key'): void {
    this.act(this.pressOf(by))
  }

  /** The button of a page. */
  pressPage(): void {
    if (!this.held) this.act('page')
  }

  /** Another control was touched: the round moves on as by a press, but no other begins. */
  touchOther(): void {
    const press = this.pressNow
    if (press !== 'spin') this.act(press === 'again' ? 'next' : press)
  }

  /** What a press of the spin key does now. */
  get pressNow(): Press {
    return this.pressOf('key')
  }

  /** The button may have nothing to do where the key has. */
  pressOf(by: Presser): Press {
    const { now } = this.game.engine.clock
    if (this.held || (now < this.lockedUntil && this.phase !== 'rest')) return 'none'
    const { pressRule } = this
    return typeof pressRule === 'function' ? pressRule(this.game, now - this.begun, by) : pressRule
  }

  /** What a press of the spin key is for in this state. What is picked is touched. */
  get pressRule(): PressRule {
    const { press, picks } = this.game.def
    return (!picks[this.state] && press[this.state]) || 'none'
  }

  /** No press passes over what begins now, for so many seconds. */
  lock(seconds: number): void {
    this.lockedUntil = this.game.engine.clock.now + seconds
  }

  /** What the state is; wins that are cleared away don't stand while the next free spin waits. */
  get phase(): Phase {
    return this.state === 'F_WAIT' && this.game.def.clearsWins === 'all' ? 'page' : phaseOf(this.state)
  }

  private act(press: Press): void {
    switch (press) {
      case 'stop':
        this.tell('onFastStop')
        break
      case 'again':
        // Autoplay goes on by itself, and may be stopped before it does.
        this.again = !this.autoplay.running
        this.next()
        break
      case 'spin':
      case 'next':
        this.next()
        break
      case 'close':
        this.tell('onCloseAward')
        break
      case 'page':
        this.tell('onPress')
        break
    }
  }

  startAutoplay(choice: AutoplayChoice): void {
    if (this.held) return
    this.autoplay.start(choice)
    this.press()
  }

  /** A demonstration goes on to another kind of result, for the next one only. */
  changeDemo(): void {
    const { panel } = this.game
    const open = this.state === 'IDLE' || (this.group === 'free' && this.state !== 'F_SPINSTOPING')
    if (panel.demo && open) panel.demo = DEMOMODE[(DEMOMODE.indexOf(panel.demo) + 1) % DEMOMODE.length]
  }

  /** Keeps keys, spins and autoplay waiting: an open menu, page or dialog. Ends that fall due wait as well. */
  hold(holder: string): void {
    this.holders.add(holder)
  }
  letGo(holder: string): void {
    if (!this.holders.delete(holder) || this.held) return
    this.settle()
    this.showAwards()
    if (this.state === 'IDLE') this.continueAutoplay()
  }
  get held(): boolean {
    return this.alarmed || this.holders.size > 0
  }
  /** Nothing but a board of the game holds it, which asks the player something. They may read the help first. */
  get asks(): boolean {
    return !this.alarmed && this.holders.size === 1 && this.holders.has('board')
  }

  // States

  /** Says during the announcement of a state that its end will be reported, within so many seconds. */
  takes(end: End, seconds: number): void {
    if (!this.pending.has(end)) return
    this.claimed.add(end)
    if (seconds === Infinity) return
    const { state } = this
    this.timers.push(
      this.after(seconds + 1, () => {
        if (!this.pending.has(end)) return
        console.warn(`${state} had no "${end}" after ${seconds} s`)
        this.done(state, end)
      }),
    )
  }

  /** Reports an end. One that names a state already left changes nothing. */
  done(state: State, end: End): void {
    if (state !== this.state || !this.pending.delete(end)) return
    const { by, any } = this.ruleOf(state)
    if (any && by.includes(end)) for (const other of by) this.pending.delete(other)
    this.settle()
  }

  /** Leaves the state, whatever it still waits for. */
  next(): void {
    if (this.alarmed) return
    this.pending.clear()
    // A press doesn't cut short the fade with which a page goes.
    if (this.phase !== 'page') this.rest = 0
    this.stopTimers()
    this.settle()
  }

  /** Puts the round into a state without telling the game server: a round is resumed, or a spin was refused. */
  set(state: State, previous: State = 'SHOWJP'): void {
    this.stopTimers()
    this.pending.clear()
    this.previous = previous
    this.state = state
    this.begin(false)
    this.settle()
  }

  alarm(): void {
    this.alarmed = true
    this.autoplay.stop()
  }

  /** An award waits for the end of the round. */
  queueAward(award: WaitingAward): void {
    this.awards.push(award)
    this.showAwards()
    if (!this.game.isWhole) void this.game.whole.then(() => this.showAwards())
  }

  /** An award waits, and its pictures are there. */
  get showsAward(): boolean {
    return this.awards.length > 0 && this.game.isWhole
  }

  /** Between rounds awards are shown at once. */
  private showAwards(): void {
    if (!this.showsAward || this.state !== 'IDLE' || this.held) return
    this.state = 'ENDGAME'
    this.next()
  }

  /** The layers of the scene that a state belongs to come forward. */
  showScene(group: Group): void {
    this.group = group
    this.game.scene.show(group)
  }

  /** The free game is over: its total becomes the win of the base result. */
  leaveFreeGame(): void {
    this.game.math.endFreeGame()
    this.showScene('base')
    this.tell('onReturn')
  }

  tell<E extends keyof Receiver>(event: E, ...data: Parameters<NonNullable<Receiver[E]>>): void {
    for (const layer of this.game.scene.receivers)
      attempt(() => (layer[event] as ((...data: unknown[]) => void) | undefined)?.(...data))
  }

  private settle(): void {
    if (this.moving) return
    this.moving = true
    while (!this.alarmed && !this.blocked && this.pending.size === 0) {
      const { rest } = this
      if (rest > 0) {
        this.rest = 0
        this.waitAtLeast(rest)
        this.tell('onEnding', rest)
        continue
      }
      const row = this.rowFrom(this.state)
      if (!row) break
      attempt(() => row.exit?.(this.game))
      this.previous = this.state
      this.state = row.to
      this.begin(true)
    }
    this.moving = false
  }

  /** An open menu holds the round back, but not the awards that are shown already. */
  private get blocked(): boolean {
    return this.holders.size > 0 && this.state !== 'SHOWJP'
  }

  private rowFrom(state: State): FlowRow | undefined {
    return this.game.def.flow.find((row) => row.from === state && (row.when?.(this.game) ?? true))
  }

  private ruleOf(state: State): EndRule {
    return this.game.def.ends[state] ?? UNTIL_SHOWN
  }

  private begin(report: boolean): void {
    const { game, state } = this
    const { def } = game
    this.stopTimers()
    this.begun = game.engine.clock.now
    if (this.phase !== 'ask' && this.phase !== 'turn') game.math.reveal()
    this.claimed = new Set()
    const rule = this.ruleOf(state)
    this.pending = new Set(rule.by)
    if (report) game.session.report(state)
    attempt(() => game.sounds.enter(state))
    if (def.announceIf[state]?.(game) === false) {
      this.pending.clear()
      return
    }
    attempt(() => this.work(state))
    this.marks.prepare()
    this.tell('onState', state)
    this.marks.begin(this.group === 'free' || this.pending.has('lines'))
    for (const end of this.pending) if (!this.claimed.has(end)) this.pending.delete(end)
    const { [state]: hold = 0 } = def.hold
    this.rest = rule.after ?? 0
    this.waitAtLeast((typeof hold === 'function' ? hold(game) : hold) - this.rest)
  }

  /** The work of a state itself, besides what its layers do. */
  private work(state: State): void {
    const { math, scene, def, picks, panel } = this.game
    picks.offer(def.picks[state])
    if (panel.demo && DEMO_ENDS.includes(state)) panel.demo = 'DEMO'
    switch (state) {
      case 'IDLE':
        this.wait('press')
        this.continueAutoplay()
        break
      case 'SPIN':
        this.autoplay.count()
        this.spin()
        break
      case 'WAIT':
        if (!guards.hasWin(this.game) && !def.lossRests) break
        this.wait('press')
        if (this.autoplay.running) this.later(AUTOPLAY_WAIT, () => this.autoplay.running && this.next())
        break
      case 'ENDGAME':
        this.bookWin()
        break
      case 'SHOWJP':
        if (this.showsAward) this.again = false
        break
      case 'F_TRIGGER':
      case 'F_PRE_TRANSLATE':
        this.autoplay.bonus()
        this.waitFor(this.game.coming.whole)
        break
      case 'F_RETRIGGER':
        this.autoplay.bonus()
        break
      case 'F_TRANSLATE':
        math.passages++
        math.beginFreeGame()
        this.group = 'free'
        break
      case 'F_SPIN':
        // Who is in a hurry doesn't wait for the doors.
        scene.show('free')
        this.spin()
        break
    }
    const { state: comes, after = 0 } = comesIn(def.wayIn)
    if (state !== comes) return
    // The picture may change while the next state has begun.
    if (after) this.after(after, () => this.group === 'free' && scene.show('free'))
    else scene.show('free')
  }

  // Results

  private spin(): void {
    const { session, math, panel, host } = this.game
    this.takes('result', Infinity)
    math.spin()
    const known = math.takeKnown()
    if (known) return void this.after(0, () => this.take(known))
    if (panel.demo) host.offline?.next?.(panel.demo)
    session.requestSpin(math.stake)
  }

  /** The result of the spin has come. */
  take(result: WinData): void {
    this.game.math.take(result)
    this.done(this.state, 'result')
  }

  /** The coins don't cover the stake. */
  refuse(): void {
    this.autoplay.stop()
    if (this.state === 'SPIN') this.set('IDLE')
    this.tell('onNumbers')
    this.game.host.offer()
  }

  /** The round is over: what it won joins the balance, here as on the server. */
  private bookWin(): void {
    const { math, host } = this.game
    const result = math.result('base')
    if (!result?.total || result === this.booked) return
    this.booked = result
    host.wallet.balance += result.total * result.bet.rate
    this.tell('onNumbers')
  }
  private booked?: WinData

  /** Nothing goes on before these pictures are there. */
  waitFor(pictures?: Promise<void>): void {
    if (!pictures) return
    this.hold('pictures')
    void pictures.then(() => this.letGo('pictures'))
  }

  private wait(end: End): void {
    this.pending.add(end)
    this.claimed.add(end)
  }

  private continueAutoplay(): void {
    if (!this.autoplay.running && !this.again) return
    const { again } = this
    this.again = false
    this.autoTimer?.stop()
    this.autoTimer = this.after(AUTOPLAY_IDLE, () => {
      if (this.state === 'IDLE' && (again || this.autoplay.running)) this.press()
    })
  }

  private waitAtLeast(seconds: number): void {
    if (seconds <= 0) return
    const { state } = this
    this.pending.add('time')
    this.later(seconds, () => this.done(state, 'time'))
  }

  /** A timer that ends with the state. */
  private later(seconds: number, run: () => void): void {
    this.timers.push(this.after(seconds, run))
  }

  private stopTimers(): void {
    for (const timer of this.timers) timer.stop()
    this.timers = []
  }
}
