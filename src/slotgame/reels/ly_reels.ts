import { fadeTo, Node, type SoundHandle } from '../../engine'
import type { Glitter, Opening, Receiver } from '../definition'
import type { Game } from '../game'
import { draw } from '../math/pays'
import type { Group, Phase, State } from '../states'
import { comesIn } from '../way_in'
import { Ctrlor_Reel, type ReelOwner } from './ctrlor_reel'
import { type Cues, cuesOf } from './near_win'
import { ReelWindow } from './reel_window'
import { missingPart } from './tall'

/** Symbols that pass between the order to stop and the stop; slow ones announce a feature. */
const PASSES = { normal: 9, slow: 18 }
/** More than any stop takes, slow ones included. */
const LONGEST_STOP = 20
/** Seconds between the sounds of reels that land at once: they are heard as a quick strum. */
const STRUM = 1 / 30

/** The reel window: turns the reels, stops them one after the other on the result, and shows wins in still pictures. */
export class Ly_Reels extends Node implements Receiver, ReelOwner {
  readonly window: ReelWindow
  /** The module that this scene showed last. */
  private module: string
  private readonly reels: Ctrlor_Reel[]
  /** The scene whose spin the reels show. */
  private spun: Group
  private cues: Cues = { sounds: [], slow: [] }
  /** The sounds of slow stops, by reel. */
  private slowSounds: (SoundHandle | undefined)[] = []
  /** When the next reel that lands may be heard. */
  private heardFrom = 0
  /** What the cells are worth before the first spin. */
  private firstValues?: readonly number[]
  /** The reels that haven't been told to stop, in their order. */
  private waiting: number[] = []
  private fast = false
  /** Spins so far: what was due in one is void in the next. */
  private spins = 0
  /** When everything that happens on resting reels is over. */
  private busyUntil = 0

  constructor(
    protected readonly game: Game,
    protected readonly group: Group,
  ) {
    super()
    const { grid, def, math } = game
    this.spun = group
    this.module = math.shown
    this.window = this.add(new ReelWindow(game, group))
    this.reels = Array.from(
      { length: grid.cols },
      (_, reel) => new Ctrlor_Reel(reel, grid.rows, grid.stepY, def.physics, this),
    )
    this.layOut()
  }

  /** Fits the window and its reels to the module that is shown. */
  private layOut(): void {
    this.module = this.game.math.shown
    this.window.layOut()
    this.fitReels()
  }

  private fitReels(): void {
    const { grid, speedUp } = this.game
    const { physics } = speedUp
    for (const reel of this.reels) reel.fit(grid.rows, grid.stepY, physics)
  }

  /** Whether the scene that plays has spun these reels. */
  private get playing(): boolean {
    return this.game.controller.group === this.spun
  }

  onNetReady(): void {
    const { math, session, def } = this.game
    const base = this.group === 'base'
    const strips = base
      ? math.stripsOf(math.baseModule, session.lastBaseResult?.fields)
      : math.stripsOf([...math.strips.keys()][1] ?? math.baseModule)
    const last = { stops: session.lastStops, window: session.lastBaseResult?.stages.at(-1)?.window }
    const { stops, window, values }: Opening = base ? (def.opening?.(this.game) ?? last) : {}
    this.firstValues = values
    this.reels.forEach((reel, i) => {
      reel.setStrip(strips[i] ?? [], stops?.[i] ?? 0)
    })
    if (window) this.put(window)
  }

  onState(state: State): void {
    const { controller, def, math } = this.game
    const { phase } = controller
    if (phase === 'ask' && this.game.oneScene) this.spun = controller.group
    if (this.playing) {
      if (math.shown !== this.module) this.layOut()
      this.follow(phase)
      if (state === 'F_CHANGESYB_PRESHOWWIN') this.change()
    }
    if (state === 'F_TRANSLATE') this.window.showAll()
    if (this.group === 'base' && comesIn(def.wayIn).symbolsFade) {
      if (state === 'F_TRANSLATE') this.fade(0)
      if (state === 'F_CHEKRESULT' || state === 'SPINSTOPING') this.fade(255)
    }
    if (this.group === 'free' && state === 'F_WAIT_START' && def.freeOpening) this.put(def.freeOpening(this.game))
    // It comes back as it was before its symbols moved.
    if (state === 'F_CHEKRESULT' && !this.playing) this.window.showAll()
  }

  private follow(phase: Phase): void {
    const { moving } = this.game.controller.marks
    if (!moving && phase !== 'turn') this.window.showAll(phase === 'ask')
    else if (moving && moving !== this.moving) this.showWin(moving, phase)
    this.moving = moving
    // A free spin turns while its result is on the way, a bought one when it is there.
    const starts = this.game.controller.group === 'free' ? 'ask' : 'turn'
    if (phase === starts) this.spin()
    if (phase === 'turn') this.stop()
  }
  private moving?: readonly number[]

  // Turning and stopping

  private spin(): void {
    const { math } = this.game
    const known = math.current?.module === math.module ? math.current.fields : undefined
    this.waiting = [...(math.turning ?? this.reels.keys())]
    this.fitReels()
    this.turn(math.stripsOf(math.module, known))
    this.fast = false
    this.spins++
    this.busyUntil = 0
    this.slowSounds = []
  }

  private turn(strips: readonly (readonly number[])[]): void {
    this.reels.forEach((reel, i) => {
      reel.changeStrip(strips[i] ?? [])
      if (this.waiting.includes(i)) reel.spin()
    })
  }

  private stop(): void {
    const { math, def, controller } = this.game
    const result = math.current
    if (!result) return
    this.turn(math.stripsOf(result.module, result.fields))
    this.cues = cuesOf(this.game, result)
    const begin = () => {
      const wait = def.steps.beforeFirstStop?.(result, this.game) ?? 0
      controller.takes('reels', wait + LONGEST_STOP + this.reels.length * this.between)
      this.soon(wait, () => this.stopNext())
    }
    // On a slow line the reels turn until the pictures are there that the result shows.
    const late = this.game.missingFor(result)
    if (!late) return begin()
    controller.takes('reels', Infinity)
    controller.waitFor(late)
    void late.then(begin)
  }

  private get between(): number {
    return this.game.def.stopsApart?.(this.game) ?? 0
  }

  /** Tells the next reel to stop. */
  private stopNext(): void {
    const { def, math, sounds } = this.game
    const index = this.waiting.shift()
    const result = math.current
    if (index === undefined || !result) return
    const { first, alone } = def.passes ?? {}
    const long = math.turning && alone ? alone : index > 0 && this.cues.slow[index] ? PASSES.slow : 0
    const passes = (index === 0 && first?.(this.game)) || PASSES.normal
    const taken = this.reels[index]!.stopAt(result.stops[index] ?? 0, long > 0, long || passes)
    if (taken && long) this.slowSounds[index] = sounds.play(def.slowSound(index, this.game))
  }

  onFastStop(): void {
    const { math, def } = this.game
    const result = math.current
    const way = def.fastStop(this.spun)
    const isLate = way === 'early' && !this.waiting.length
    if (!this.playing || !result || this.fast || isLate) return
    this.reels.forEach((reel, i) => {
      if (way === 'turning' ? reel.turning : !reel.resting) reel.stopAt(result.stops[i] ?? 0, false, PASSES.normal)
    })
    if (way === 'chain') return
    this.fast = true
    this.waiting = []
  }

  override update(dt: number): void {
    for (const reel of this.reels) {
      if (reel.resting) continue
      reel.step(dt * 1000)
      this.window.moveReel(reel.index, reel.offset)
    }
  }

  onPass(reel: number, symbol: number, value: number): void {
    this.window.pass(reel, symbol, value)
  }

  onSymbols(reel: number, symbols: readonly number[], values: readonly number[]): void {
    this.window.fill(reel, symbols, values)
    // To change the order takes time, and isn't seen while a reel turns.
    if (this.reels[reel]!.resting) this.window.arrangeReel(reel)
  }

  onLastSymbol(): void {
    this.soon(this.between, () => this.stopNext())
  }

  onLand(reel: number): void {
    this.window.arrangeReel(reel)
    const cue = this.cues.sounds[reel] ?? -1
    if (!this.game.def.slowSoundStays) this.slowSounds[reel]?.stop()
    const { now } = this.game.engine.clock
    const heardAt = Math.max(now, this.heardFrom)
    this.heardFrom = heardAt + STRUM
    this.soon(heardAt - now, () => {
      const sound = this.game.sounds.play(cue >= 0 ? `sound_sc${cue}` : `sound_r${reel + 1}stop`)
      // Together they are as loud as one.
      if (sound && heardAt > now) sound.volume = 0.5
    })
  }

  onRest(reel: number): void {
    const { def, math, controller, engine } = this.game
    const { now } = engine.clock
    this.put(math.current?.stages[0]?.window ?? [])
    this.window.cover(reel)
    controller.tell('onReelRest', reel, this.fast)
    this.busyUntil = Math.max(this.busyUntil, now + (def.steps.onReelRest?.(reel, this.game) ?? 0))
    if (!this.reels.every(({ resting }) => resting)) return
    this.soon(this.busyUntil - now, () => controller.done(controller.state, 'reels'))
  }

  private soon(seconds: number, run: () => void): void {
    const { spins } = this
    if (seconds > 0) this.after(seconds, () => spins === this.spins && run())
    else run()
  }

  // Pictures of the cells

  /** What a symbol is worth: in the window what the result says, and anything while it goes by. */
  worthOf(reel: number, symbol: number, row: number): number {
    const { def, math, session, grid } = this.game
    const values = def.values?.weights(symbol, this.game, !this.reels[reel]!.turning)
    if (!values) return 0
    const result = math.result(this.spun) ?? (this.spun === 'base' ? session.lastBaseResult : undefined)
    const known = result ? result.fields.values : this.firstValues
    const own = row >= 0 && row < grid.rows ? known?.[reel * grid.rows + row] : undefined
    return own ?? draw(values, Math.random).value
  }

  missingPart(next: number, topmost: number): number | undefined {
    const { tall } = this.game.def
    return tall && missingPart(tall, next, topmost)
  }

  onNumbers(): void {
    if (this.game.def.values) this.window.showAmounts()
  }

  onLook(): void {
    for (const reel of this.reels) reel.show()
  }

  /** Shows what has opened a free game, or the symbols of the current stage and their wins. */
  private showWin(cells: readonly number[], phase: Phase): void {
    if (phase !== 'trigger') this.putStage()
    this.window.showWin(cells, phase !== 'trigger')
  }

  private change(): void {
    const { change } = this.game.def
    if (!change) return
    this.window.change(change)
    this.soon(change.swap, () => {
      if (this.game.controller.state !== 'F_CHANGESYB_PRESHOWWIN') return
      this.putStage()
      this.window.changed(change)
    })
  }

  private putStage(): void {
    const { math } = this.game
    this.put(math.current?.stages[math.stage]?.window ?? [])
  }

  /** Puts other symbols into the cells of resting reels. */
  protected put(window: readonly number[]): void {
    const { rows } = this.game.grid
    for (const reel of this.reels) reel.put(window.slice(reel.index * rows, (reel.index + 1) * rows))
  }

  /** Shows a stop of a module's strip on a resting reel. */
  protected showStop(reel: number, module: string, stop: number): void {
    this.reels[reel]!.setStrip(this.game.math.stripsOf(module)[reel] ?? [], stop)
    this.window.arrangeReel(reel)
  }

  onGlitter({ show, entries }: Glitter): void {
    if (!this.playing) return
    this.window.blink(
      entries.flatMap(({ cells }) => cells),
      show,
    )
  }

  private fade(opacity: number): void {
    if (this.window.opacity === opacity) return
    this.window.stopActions()
    this.window.run(fadeTo(0.5, opacity))
  }
}
