import { ClipNode, fadeTo, Node, type SoundHandle } from '../../engine'
import { ReelSymbol } from '../../lib/qv_cc_ui'
import type { Glitter, Receiver, SymbolInfo } from '../definition'
import type { Game } from '../game'
import type { Grid } from '../grid'
import type { Cues } from '../math_data'
import type { Group, State } from '../states'
import { Ctrlor_Reel, type ReelOwner } from './ctrlor_reel'

/** The states in which the reels of a scene do something. */
const STATES: Record<Group, { spin: State; stop: State; win: readonly State[]; settle: readonly State[] }> = {
  base: {
    spin: 'SPINSTOPING',
    stop: 'SPINSTOPING',
    win: ['SHOWWIN', 'WAIT'],
    settle: ['SPINSTOPING', 'ENDGAME', 'F_CHEKRESULT'],
  },
  free: {
    spin: 'F_SPIN',
    stop: 'F_SPINSTOPING',
    win: ['F_SHOWWIN', 'F_WAIT', 'F_CHANGESYB_SHOWWIN'],
    settle: ['F_SPIN', 'F_SHOW_RETIGGER', 'F_CHEKRESULT'],
  },
}
/** While these last only the symbols move that won free spins. */
const TRIGGER: readonly State[] = ['F_TRIGGER', 'F_SHOWSCATTERWIN', 'F_RETRIGGER']

/** How a winning symbol that doesn't move looks between its blinks. */
const DIM = 70

/** More than any stop takes, slow ones included. */
const LONGEST_STOP = 20

/** The reel window: turns the reels, stops them one after the other on the result, and shows wins in still pictures. */
export class Ly_Reels extends Node implements Receiver, ReelOwner {
  private readonly window: ClipNode
  private readonly cells: ReelSymbol<SymbolInfo>[][]
  /** The module that this scene showed last, and its window. */
  private module: string
  private grid: Grid
  private readonly reels: Ctrlor_Reel[]
  private readonly states: (typeof STATES)[Group]
  private cues: Cues = { sounds: [], slow: [] }
  /** The sounds of slow stops, by reel. */
  private slowSounds: (SoundHandle | undefined)[] = []
  /** The reels that haven't been told to stop, in their order. */
  private waiting: number[] = []
  private fast = false
  /** Spins so far: what was due in one is void in the next. */
  private spins = 0
  /** When everything that happens on resting reels is over. */
  private busyUntil = 0
  private covered: readonly number[] = []

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { grid, def, math } = game
    this.states = STATES[group]
    this.module = math.shown
    this.grid = grid
    this.window = this.add(new ClipNode(grid.width, grid.height)).setAnchor(0.5)
    this.cells = Array.from({ length: grid.cols }, () => [])
    this.reels = this.cells.map((_, reel) => new Ctrlor_Reel(reel, grid.rows, grid.stepY, def.physics, this))
    this.layOut()
  }

  /** Fits the window and its reels to the module that is shown. */
  private layOut(): void {
    const { grid, def, math, module, res } = this.game
    this.module = math.shown
    this.grid = grid
    this.covered = []
    this.window.setSize(grid.width, grid.height).place(grid.centre.x, grid.centre.y)
    const physics = { ...def.physics, ...module.speeds }
    for (const [i, reel] of this.reels.entries()) {
      const column = this.cells[i]!
      while (column.length < grid.rows + 2) column.push(this.window.add(new ReelSymbol(res, def.symbols, this.game)))
      for (const cell of column.splice(grid.rows + 2)) cell.remove()
      reel.fit(grid.rows, grid.stepY, physics)
      this.placeCells(reel)
    }
  }

  /** Whether this is the scene that plays. */
  private get playing(): boolean {
    return this.game.controller.group === this.group
  }

  onNetReady(): void {
    const { math, session, def } = this.game
    const base = this.group === 'base'
    const strips = base
      ? math.stripsOf(math.baseModule, session.lastBaseResult?.fields)
      : math.stripsOf([...math.strips.keys()][1] ?? math.baseModule)
    this.reels.forEach((reel, i) => {
      reel.setStrip(strips[i] ?? [], base ? (session.lastStops[i] ?? 0) : 0)
    })
    const opening = base && def.opening?.(this.game)
    if (opening) this.showWindow(opening)
  }

  onState(state: State): void {
    const { states } = this
    if (this.playing && this.game.math.shown !== this.module) this.layOut()
    if (states.settle.includes(state)) this.showAll()
    if (state === states.spin) this.spin()
    if (state === states.stop) this.stop()
    if (states.win.includes(state)) this.hideAnimated()
    // A scene that gives way slowly fades its symbols out behind what comes.
    if (this.group === 'base' && typeof this.game.def.sceneAt === 'number' && this.game.def.sceneAt > 0) {
      if (state === 'F_TRANSLATE') this.fade(0)
      if (state === 'F_CHEKRESULT' || state === 'SPINSTOPING') this.fade(255)
    } else if (state === 'F_TRANSLATE') this.showAll()
  }

  // Turning and stopping

  private spin(): void {
    const { math } = this.game
    const known = math.current?.module === math.module ? math.current.fields : undefined
    this.waiting = [...(math.turning ?? this.reels.keys())]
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
    this.cues = math.cuesOf(result)
    this.covered = def.steps.covers?.(result, this.game) ?? []
    const wait = (def.steps.beforeFirstStop?.(result, this.game) ?? 0) + def.stopDelay.first
    controller.takes('reels', wait + LONGEST_STOP + this.reels.length * def.stopDelay.between)
    this.soon(wait, () => this.stopNext())
  }

  /** Tells the next reel to stop. */
  private stopNext(): void {
    const { def, math, sounds } = this.game
    const index = this.waiting.shift()
    const result = math.current
    if (index === undefined || !result) return
    const { normal, first = normal, alone } = def.passes
    const long = math.turning && alone ? alone : index > 0 && this.cues.slow[index] ? def.passes.slow : 0
    if (long) this.slowSounds[index] = sounds.play(def.slowSound(index, this.game))
    const passes = index > 0 ? normal : typeof first === 'function' ? first(this.game) : first
    this.reels[index]!.stopAt(result.stops[index] ?? 0, long > 0, long || passes)
  }

  onFastStop(): void {
    const { math, def } = this.game
    const result = math.current
    const way = def.fastStop(this.game)
    if (!this.playing || !result || this.fast || way === 'none') return
    this.reels.forEach((reel, i) => {
      if (!reel.resting) reel.stopAt(result.stops[i] ?? 0, false, def.passes.normal)
    })
    if (way === 'chain') return
    this.fast = true
    this.waiting = []
    for (const sound of this.slowSounds) sound?.stop()
  }

  override update(dt: number): void {
    for (const reel of this.reels) {
      if (reel.resting) continue
      reel.step(dt * 1000)
      this.placeCells(reel)
    }
  }

  onSymbols(reel: number, symbols: readonly number[]): void {
    const column = this.cells[reel]!
    for (let i = 0; i < symbols.length; i++) this.show(column[i]!, symbols[i]!, reel)
  }

  onLastSymbol(): void {
    this.soon(this.game.def.stopDelay.between, () => this.stopNext())
  }

  onLand(reel: number): void {
    for (const cell of this.cells[reel]!) this.raise(cell)
    const cue = this.cues.sounds[reel] ?? -1
    this.slowSounds[reel]?.stop()
    this.game.sounds.play(cue >= 0 ? `sound_sc${cue}` : `sound_r${reel + 1}stop`)
  }

  onRest(reel: number): void {
    const { def, math, controller, engine } = this.game
    const { now } = engine.clock
    this.busyUntil = Math.max(this.busyUntil, now + (def.steps.onReelRest?.(reel, this.game) ?? 0))
    if (!this.reels.every(({ resting }) => resting)) return
    const result = math.current
    if (result?.fields.randomSymbols?.some((id) => id >= 0)) this.showWindow(result.stages[0]!.window)
    this.soon(this.busyUntil - now, () => controller.done(this.states.stop, 'reels'))
  }

  private soon(seconds: number, run: () => void): void {
    const { spins } = this
    if (seconds > 0) this.after(seconds, () => spins === this.spins && run())
    else run()
  }

  private placeCells(reel: Ctrlor_Reel): void {
    const { grid } = this
    const x = grid.cellWidth / 2 + reel.index * grid.stepX
    const top = grid.height - grid.cellHeight / 2 + grid.stepY - reel.offset
    const column = this.cells[reel.index]!
    for (let i = 0; i < column.length; i++) column[i]!.place(x, top - i * grid.stepY)
  }

  // Still pictures of a win

  private cell(index: number): ReelSymbol<SymbolInfo> | undefined {
    const { rows } = this.grid
    return this.cells[Math.floor(index / rows)]?.[(index % rows) + 1]
  }

  private show(cell: ReelSymbol<SymbolInfo>, symbol: number, reel: number): void {
    const look = this.game.look(symbol, reel, this.group)
    if (look === cell.id) return
    cell.setSymbol(look)
    // To change the order takes time, and isn't seen while a reel turns.
    if (this.reels[reel]!.resting) this.raise(cell)
  }

  private raise(cell: ReelSymbol<SymbolInfo>): void {
    cell.z = cell.info?.raised ? 1 : 0
  }

  /** Shows a window that doesn't stand on the strips. */
  showWindow(window: readonly number[]): void {
    window.forEach((symbol, index) => {
      const cell = this.cell(index)
      if (cell) this.show(cell, symbol, Math.floor(index / this.grid.rows))
    })
  }

  private showAll(): void {
    for (const cell of this.cells.flat()) {
      cell.visible = true
      cell.opacity = 255
    }
    for (const index of this.covered) this.cell(index)!.visible = false
  }

  /** Winning symbols that move are drawn by the win animation; of these cells alone when they are given. */
  private hideAnimated(cells?: readonly number[]): void {
    if (!this.playing) return
    const { math } = this.game
    this.showAll()
    math.current?.stages[math.stage]?.winMap.forEach((id, index) => {
      if (id >= 0 && (cells?.includes(index) ?? true) && this.moves(index)) this.cell(index)!.visible = false
    })
  }

  private moves(index: number): boolean {
    return this.cell(index)?.info?.animation !== undefined
  }

  onGlitter({ show, entry }: Glitter): void {
    if (!this.playing) return
    this.hideAnimated(TRIGGER.includes(this.game.controller.state) ? entry.cells : undefined)
    for (const index of entry.cells) if (!this.moves(index)) this.cell(index)!.opacity = show ? 255 : DIM
  }

  private fade(opacity: number): void {
    if (this.window.opacity === opacity) return
    this.window.stopActions()
    this.window.run(fadeTo(0.5, opacity))
  }
}
