// No game has this yet: it is seen in `test/preview`, screen "reels".
import { type Bundle, Node, type Picture, Shape, Sprite, WindowNode } from '../engine'
import type { Box, Point } from '../lib/cut_line'
import { DrawWinLine, ReelSymbol, type SymbolLook } from '../lib/qv_cc_ui'
import type { GridSettings } from '../slotgame/grid'
import { Ctrlor_Reel, REFERENCE_PHYSICS, type ReelOwner, type ReelPhysics } from '../slotgame/reels/ctrlor_reel'

/** The cells of the reels; a view brings its own middle. */
export type ReelConfig = Omit<GridSettings, 'centre'>

export interface ReelArt {
  res: Bundle
  symbols: readonly SymbolLook[]
}

/** From the view's upper left corner. */
export interface VisibleRect {
  x: number
  y: number
  width: number
  height: number
}

export interface LineOptions {
  width?: number
  color?: number
  /** Of the lighter line within. */
  a_width?: number
  a_color?: number
  /** How many cells a frame goes around. */
  multi_width?: number
  multi_height?: number
}

export const RENDER_ORDER = { backgroundImg: 10, mask: 20, symbol: 30, line: 40 } as const
const LINE = { width: 5, color: 0xffd700, a_width: 3 }

/**
 * The symbols of some reels without a game around them. Places are measured from the upper left corner of the reels,
 * upwards, so that rows stand below 0. A cell's code is its reel times 10 and its row, both from 0.
 */
export class reel_view extends Node {
  /** Hidden symbols above and below each reel, half of them on each side. */
  readonly extendRowCnt: number
  /** Reel by reel, each from its topmost hidden symbol down. */
  private readonly symbols: ReelSymbol[]
  /** Symbols that move aren't cut off. */
  private readonly open = this.add(new Node(), RENDER_ORDER.symbol)
  private readonly window = this.add(new WindowNode(0, 0), RENDER_ORDER.symbol)
  private readonly inside = this.window.add(new Node())
  private clips: boolean
  private background?: Sprite
  private mask?: Shape
  private lines?: DrawWinLine
  private maskColor: readonly [color: number, alpha: number] = [0, 150 / 255]

  constructor(
    readonly config: ReelConfig,
    art: ReelArt,
    isExtendRow = false,
    extendRowCnt = 2,
  ) {
    super()
    this.extendRowCnt = isExtendRow ? extendRowCnt : 0
    this.clips = isExtendRow
    const count = config.cols * this.perReel
    this.symbols = Array.from({ length: count }, () => this.open.add(new ReelSymbol(art.res, art.symbols)))
    this.setVisibleSize(isExtendRow)
    for (let reel = 0; reel < config.cols; reel++) this.setReelSymbolPos(reel, 0)
  }

  /** Symbols of each reel, the hidden ones too. */
  get perReel(): number {
    return this.config.rows + this.extendRowCnt
  }

  private get whole(): VisibleRect {
    const { cols, rows, cell, gap } = this.config
    return { x: 0, y: 0, width: (cell[0] + gap[0]) * cols - gap[0], height: (cell[1] + gap[1]) * rows - gap[1] }
  }

  getReelSymbol(idx: number): ReelSymbol | undefined {
    return this.symbols[idx]
  }

  getReelIdx(col: number, row: number): number {
    return this.perReel * col + row + this.extendRowCnt / 2
  }

  /** The middle of a cell; rows may lie outside the window. */
  getSymbolDefaultPos(col: number, row: number): Point {
    const { cell, gap } = this.config
    return { x: (cell[0] + gap[0]) * col + cell[0] / 2, y: -(cell[1] + gap[1]) * row - cell[1] / 2 }
  }

  setBg(picture: Picture): void {
    this.background ??= this.add(new Sprite(), RENDER_ORDER.backgroundImg)
    this.background.picture = picture
    this.background.setAnchor(0, 1)
  }

  /** Shows these symbols on a reel, from its topmost hidden one down. */
  setSymbolStrip(reel: number, symbols: readonly number[]): void {
    symbols.slice(0, this.perReel).forEach((symbol, i) => {
      const at = reel * this.perReel + i
      this.symbols[at]!.setSymbol(symbol)
      this.setTextureRectByViewRect(at)
    })
  }

  /** @param dx how far the symbols stand below their places */
  setReelSymbolPos(reel: number, dx: number): void {
    for (let i = 0; i < this.perReel; i++) {
      const { x, y } = this.getSymbolDefaultPos(reel, i - this.extendRowCnt / 2)
      const at = reel * this.perReel + i
      this.symbols[at]!.place(x, y - dx)
      this.setTextureRectByViewRect(at)
    }
  }

  /** Shows of a symbol what lies within the visible rectangle, or all of it while nothing is clipped. */
  setTextureRectByViewRect(idx: number): void {
    const symbol = this.symbols[idx]
    const parent = this.clips ? this.inside : this.open
    if (symbol && symbol.parent !== parent) parent.add(symbol)
  }

  /** Clips the symbols to a rectangle, or to the reels when none is given. */
  setVisibleSize(enable: boolean, { x, y, width, height } = this.whole): void {
    this.clips = enable
    this.window.setSize(width, height).place(x, y - height)
    this.inside.place(-x, height - y)
    for (const idx of this.symbols.keys()) this.setTextureRectByViewRect(idx)
  }

  setAllReelSymbolVisible(visible: boolean): void {
    this.setReelSymbolVisible([...this.symbols.keys()], visible)
  }

  setReelSymbolVisible(indexes: readonly number[], visible: boolean): void {
    for (const idx of indexes) if (this.symbols[idx]) this.symbols[idx].visible = visible
  }

  /** Puts these symbols into the view in its order, and plays them. Those that don't move are hidden. */
  playAnimation(ids: readonly number[], forEver: boolean): void {
    ids.forEach((id, idx) => {
      const symbol = this.symbols[idx]
      if (!symbol) return
      symbol.setSymbol(id)
      symbol.visible = symbol.hasAnimation
      if (!symbol.hasAnimation) return
      if (symbol.parent !== this.open) this.open.add(symbol)
      if (forEver) symbol.playAnimationRepeatForever()
      else symbol.playAnimationOnce()
    })
  }

  stopAllAnimation(): void {
    for (const [idx, symbol] of this.symbols.entries()) {
      symbol.stopAnimation()
      this.setTextureRectByViewRect(idx)
    }
  }

  /** A line through the rows of its reels, from edge to edge. */
  GETLineDrawPoints(rows: readonly number[] = []): Point[] {
    const points = rows.map((row, reel) => this.getSymbolDefaultPos(reel, row))
    const [first, last] = [points[0], points.at(-1)]
    if (!first || !last) return []
    const half = this.config.cell[0] / 2
    const right = this.getSymbolDefaultPos(this.config.cols - 1, 0).x + half
    return [{ x: first.x - half, y: first.y }, ...points, { x: right, y: last.y }]
  }

  /** Draws a line, and frames around the cells with these codes. What was drawn before stays. */
  drawLine(rows: readonly number[] | undefined, frames: readonly number[] = [], options: LineOptions = {}): void {
    this.lines ??= this.add(new DrawWinLine(), RENDER_ORDER.line)
    const { width, color, a_width, a_color, multi_width = 1, multi_height = 1 } = { ...LINE, ...options }
    const { cell, gap } = this.config
    const across = ((cell[0] + gap[0]) * multi_width - gap[0]) / 2 - width
    const up = ((cell[1] + gap[1]) * multi_height - gap[1]) / 2 - width
    const boxes = frames.map((code): Box => {
      const { x, y } = this.getSymbolDefaultPos(Math.floor(code / 10), code % 10)
      return { origin: { x: x - across, y: y - up }, destination: { x: x + across, y: y + up } }
    })
    this.lines.draw(this.GETLineDrawPoints(rows), boxes, { width, color, coreWidth: a_width, coreColor: a_color })
  }

  clearLine(): void {
    this.lines?.clear()
  }

  setMaskColor(color: number, alpha = 1): void {
    this.maskColor = [color, alpha]
  }

  /** Dims these reels, or all of them; what was dimmed before stays so until `draw` is false. */
  drawMask(draw: boolean, reels?: readonly boolean[]): void {
    if (!draw) {
      this.mask?.clear()
      return
    }
    this.mask ??= this.add(new Shape(), RENDER_ORDER.mask)
    const { width, height } = this.whole
    const { cell, gap } = this.config
    if (!reels) this.mask.rect(0, -height, width, height, ...this.maskColor)
    for (const [reel, dim] of (reels ?? []).entries())
      if (dim) this.mask.rect((cell[0] + gap[0]) * reel, -height, cell[0], height, ...this.maskColor)
  }
}

/** What a game hears of its reels. */
export interface ReelListener {
  /** A reel lands, with the number of the sound for its scatter if it has one. */
  onLand?(reel: number, scattersound?: number): void
  be_notify_reelallstop?(): void
}

/** Symbols that pass a reel before it stops. */
const PASSES = 9

/** Turns the reels of a view, and stops them on a result. */
export class reel_controler extends Node implements ReelOwner {
  /** Reels that have come to rest since the last spin. */
  stopcnt = 0
  private readonly reels: readonly Ctrlor_Reel[]
  private rngs: readonly number[] = []
  private scattersounds: readonly (number | undefined)[] = []
  private slowflags: readonly boolean[] = []
  private cb_reel_stop?: (reel: number) => void
  private drawn = false
  /** Hidden rows on each side beyond the one that every reel has. */
  private readonly more: number

  constructor(
    columns: number,
    private readonly window: reel_view,
    physics: ReelPhysics = REFERENCE_PHYSICS,
    private readonly listener: ReelListener = {},
  ) {
    super()
    const { cell, gap, rows } = window.config
    this.more = Math.max(0, window.extendRowCnt / 2 - 1)
    this.reels = Array.from(
      { length: columns },
      (_, reel) => new Ctrlor_Reel(reel, rows + 2 * this.more, cell[1] + gap[1], physics, this),
    )
    for (const reel of this.reels) reel.setStrip([], 0)
    this.drawn = true
  }

  /** The strips that go by from now on; what is in view stays. */
  setStrip(strips: readonly (readonly number[])[]): void {
    for (const [i, strip] of strips.entries()) {
      const reel = this.reels[i]
      if (!reel) return console.error('strips count not match with controller count')
      reel.changeStrip(strip)
    }
  }

  /** Puts the reels on these stops without a turn. It shows at once, or as soon as they move. */
  setRng(stops: readonly number[], immediate: boolean): void {
    this.drawn = immediate
    stops.forEach((stop, i) => {
      this.reels[i]?.jump(stop - this.more)
    })
    this.drawn = true
  }

  /** Is told the number of each reel that stops. */
  setReelStopCallback(callback: (reel: number) => void): void {
    this.cb_reel_stop = callback
  }

  spin(): void {
    this.stopcnt = 0
    this.rngs = []
    for (const reel of this.reels) reel.spin()
  }

  /** @param force only as many symbols pass as the reel has room for, even if it stops already */
  stopReelSpin(reel: number, stop: number, scattersound?: number, slow = false, force = false): void {
    const one = this.reels[reel]
    if (!one) return console.error('idx count not match with controller count')
    this.scattersounds = this.reels.map((_, i) => (i === reel ? scattersound : this.scattersounds[i]))
    if (force) one.hurry()
    one.stopAt(stop - this.more, slow, force ? 0 : PASSES)
  }

  /** Stops one reel after the other. */
  stopReelBySeq(stops: readonly number[], sounds: readonly number[] = [], slowflags: readonly boolean[] = []): void {
    this.rngs = stops
    this.scattersounds = sounds
    this.slowflags = slowflags
    this.stopReelSpin(0, stops[0]!, sounds[0], slowflags[0])
  }

  /** Stops all reels at once. */
  stopAllReel(stops: readonly number[], sounds: readonly number[]): void {
    this.rngs = stops
    this.slowflags = []
    for (const reel of this.reels.keys()) {
      const [stop, sound] = [stops[reel], sounds[reel]]
      if (stop === undefined || sound === undefined) return console.error('rng count not match with controller count')
      this.stopReelSpin(reel, stop, sound, false, true)
    }
  }

  ctrlor_readytostop(reel: number): void {
    const next = reel + 1
    const stop = this.rngs[next]
    if (stop === undefined || next >= this.reels.length || this.stopcnt === this.reels.length) return
    this.stopReelSpin(next, stop, this.scattersounds[next], this.slowflags[next])
  }

  ctrlor_stopped(reel: number): void {
    this.stopcnt++
    this.cb_reel_stop?.(reel)
    if (this.stopcnt === this.reels.length) this.listener.be_notify_reelallstop?.()
  }

  override update(dt: number): void {
    for (const reel of this.reels) {
      if (reel.resting) continue
      reel.step(dt * 1000)
      this.window.setReelSymbolPos(reel.index, reel.offset)
    }
  }

  onSymbols(reel: number, symbols: readonly number[]): void {
    const outside = (symbols.length - this.window.perReel) / 2
    if (this.drawn) this.window.setSymbolStrip(reel, symbols.slice(outside))
  }

  onLastSymbol(reel: number): void {
    this.ctrlor_readytostop(reel)
  }

  onLand(reel: number): void {
    this.listener.onLand?.(reel, this.scattersounds[reel])
  }

  onRest(reel: number): void {
    this.ctrlor_stopped(reel)
  }
}

/** A view and what turns it, as one. */
export class reel extends Node {
  constructor(
    readonly window: reel_view,
    readonly controller: reel_controler,
  ) {
    super()
    this.add(window)
    this.add(controller)
  }

  setStrip(strips: readonly (readonly number[])[]): void {
    this.controller.setStrip(strips)
  }
  setRng(stops: readonly number[], immediate: boolean): void {
    this.controller.setRng(stops, immediate)
  }
  spin(): void {
    this.controller.spin()
  }
  stopReelBySeq(stops: readonly number[], sounds?: readonly number[], slowflags?: readonly boolean[]): void {
    this.controller.stopReelBySeq(stops, sounds, slowflags)
  }
  stopAllReel(stops: readonly number[], sounds: readonly number[]): void {
    this.controller.stopAllReel(stops, sounds)
  }

  setFOVStrip(reel: number, symbols: readonly number[]): void {
    this.window.setSymbolStrip(reel, symbols)
  }
  setAllReelSymbolVisible(visible: boolean): void {
    this.window.setAllReelSymbolVisible(visible)
  }
  drawMask(draw: boolean, reels?: readonly boolean[]): void {
    this.window.drawMask(draw, reels)
  }
  getReelSymbol(col: number, row: number): ReelSymbol | undefined {
    return this.window.getReelSymbol(this.window.getReelIdx(col, row))
  }
  setReelSymbol(col: number, row: number, id: number): void {
    this.getReelSymbol(col, row)?.setSymbol(id)
  }
  /** Cells by their codes. */
  setReelSymbolVisible(cells: readonly number[], visible: boolean): void {
    const indexes = cells.map((code) => this.window.getReelIdx(Math.floor(code / 10), code % 10))
    this.window.setReelSymbolVisible(indexes, visible)
  }
}
