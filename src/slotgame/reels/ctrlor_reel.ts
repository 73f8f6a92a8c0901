/** How a reel moves. Speeds are design pixels a millisecond. */
export interface ReelPhysics {
  /** Milliseconds from rest to full speed. */
  speedUp: number
  cruise: number
  /** While the last symbols before a stop pass. */
  lower: number
  /** Of the very last symbol. */
  last: number
  swing: number
  /** A slow stop runs at this part of the lower speed. */
  slowMotion: number
  /** How far a reel swings beyond its place before it comes back; less than `wrap`. */
  swingHeight: number
  /** The next symbol comes in when the last one has passed this part of a row. */
  wrap: number
}

export const REFERENCE_PHYSICS: ReelPhysics = {
  speedUp: 100,
  cruise: 2.3,
  lower: 2.3,
  last: 1.4,
  swing: 0.8,
  slowMotion: 0.5,
  swingHeight: 60,
  wrap: 2 / 3,
}

type Motion = 'rest' | 'speedUp' | 'cruise' | 'script' | 'last' | 'landing' | 'swingDown' | 'swingBack'

/** What a reel tells the layer that draws it. */
export interface ReelOwner {
  /** The reel shows other symbols: the hidden one above the window first, the hidden one below it last. */
  onSymbols(reel: number, symbols: readonly number[], values: readonly number[]): void
  /** All symbols have moved on by a row, and one has come in at the top; `onSymbols` is called where this is missing. */
  onPass?(reel: number, symbol: number, value: number): void
  /** What a symbol that comes in is worth; `row` is where it will rest in the window, or a row outside. */
  worthOf?(reel: number, symbol: number, row: number): number
  /** What has to come in before the next symbol, above the topmost one, if anything has. */
  missingPart?(next: number, topmost: number): number | undefined
  /** The last symbol before the stop has begun to pass: the next reel may stop. */
  onLastSymbol(reel: number): void
  onLand(reel: number): void
  onRest(reel: number): void
}

/**
 * The motion of one reel. It runs its strip downwards; told to stop, it lets a fixed number of symbols pass that ends
 * with the stop's window, lands, swings on and back, and rests. A stop is the strip's index in the second visible row.
 */
export class Ctrlor_Reel {
  /** How far all symbols stand below their places. */
  offset = 0

  private motion: Motion = 'rest'
  private time = 0
  private strip: readonly number[] = [0]
  private symbols: number[] = []
  /** What they are worth. */
  private values: number[] = []
  /** The strip's index of the topmost symbol. */
  private top = 0
  private script: number[] = []
  private slow = false
  private order?: { stop: number; passes: number }

  constructor(
    readonly index: number,
    private rows: number,
    /** From one row to the next. */
    private rowHeight: number,
    private physics: ReelPhysics,
    private readonly owner: ReelOwner,
  ) {}

  get resting(): boolean {
    return this.motion === 'rest'
  }

  /** Fits the reel to a window and a way to move. Symbols in view stay; rows come or go at the top. */
  fit(rows: number, rowHeight: number, physics: ReelPhysics): void {
    this.physics = physics
    this.rowHeight = rowHeight
    const more = rows - this.rows
    this.rows = rows
    if (!more || !this.symbols.length) return
    const { symbols, values } = this
    this.top = this.wrap(this.top - more)
    this.symbols = Array.from({ length: rows + 2 }, (_, i) => symbols[i - more] ?? this.strip[this.wrap(this.top + i)]!)
    this.values = this.symbols.map((symbol, i) => values[i - more] ?? this.worthOf(symbol, i - 1))
    this.show()
  }

  /** Shows a stop of a strip at once. */
  setStrip(strip: readonly number[], stop: number): void {
    this.strip = strip.length ? strip : [0]
    this.jump(stop)
  }

  jump(stop: number): void {
    this.top = this.wrap(stop - 2)
    this.symbols = Array.from({ length: this.rows + 2 }, (_, i) => this.strip[this.wrap(this.top + i)]!)
    this.values = this.symbols.map((symbol, i) => this.worthOf(symbol, i - 1))
    this.show()
  }

  /** Puts other symbols into the window of a resting reel. They go out with the next spin. */
  put(window: readonly number[]): void {
    if (!this.resting) return
    window.forEach((symbol, row) => {
      if (symbol === this.symbols[row + 1]) return
      this.symbols[row + 1] = symbol
      this.values[row + 1] = this.worthOf(symbol, row)
    })
    this.show()
  }

  /** Tells the owner what is in view. */
  show(): void {
    this.owner.onSymbols(this.index, this.symbols, this.values)
  }

  private worthOf(symbol: number, row: number): number {
    return this.owner.worthOf?.(this.index, symbol, row) ?? 0
  }

  /** Changes the strip that goes by; what is in view stays. */
  changeStrip(strip: readonly number[]): void {
    if (!strip.length || strip === this.strip) return
    this.strip = strip
    this.top = this.wrap(this.top)
  }

  spin(): void {
    if (this.motion === 'rest') this.enter('speedUp')
  }

  /**
   * Orders a stop after so many symbols; answers whether the reel takes it. One that stops already only loses or gains
   * its slow motion.
   */
  stopAt(stop: number, slow: boolean, passes: number): boolean {
    this.slow = slow
    const taken = this.motion === 'cruise' || this.motion === 'speedUp'
    if (this.motion === 'cruise') this.begin(stop, passes)
    else if (taken) this.order = { stop, passes }
    return taken
  }

  /** One that stops already lets no more symbols pass than it has room for. */
  hurry(): void {
    this.script.length = Math.min(this.script.length, this.rows + 2)
  }

  /** One step of so many milliseconds. */
  step(ms: number): void {
    const { physics } = this
    this.time += ms
    switch (this.motion) {
      case 'rest':
        return
      case 'speedUp':
        this.offset += (physics.cruise / physics.speedUp) * Math.min(this.time, physics.speedUp) * ms
        if (this.time >= physics.speedUp) {
          this.enter('cruise')
          if (this.order) this.begin(this.order.stop, this.order.passes)
        }
        break
      case 'cruise':
        this.offset += physics.cruise * ms
        break
      case 'script':
        this.offset += physics.lower * ms * (this.slow ? physics.slowMotion : 1)
        break
      case 'last':
        this.offset += physics.last * ms
        break
      case 'landing':
        this.offset += physics.last * ms
        if (this.offset < 0) return
        this.offset = 0
        this.enter('swingDown')
        this.owner.onLand(this.index)
        return
      case 'swingDown':
        this.offset += physics.swing * ms
        if (this.offset < physics.swingHeight) return
        this.offset = physics.swingHeight
        this.enter('swingBack')
        return
      case 'swingBack':
        this.offset -= physics.swing * ms
        if (this.offset > 0) return
        this.offset = 0
        this.enter('rest')
        this.owner.onRest(this.index)
        return
    }
    if (this.offset > this.rowHeight * physics.wrap) this.pass()
  }

  private begin(stop: number, passes: number): void {
    this.order = undefined
    const from = this.wrap(stop - 2)
    this.script = Array.from({ length: Math.max(passes, this.rows + 2) }, (_, i) => this.strip[this.wrap(from + i)]!)
    this.top = from
    this.enter('script')
  }

  /** A symbol comes in at the top, one goes out at the bottom. */
  private pass(): void {
    this.offset -= this.rowHeight
    const scripted = this.motion === 'script' || this.motion === 'last'
    const next = scripted ? this.script.at(-1)! : this.strip[this.wrap(this.top - 1)]!
    const missing = this.owner.missingPart?.(next, this.symbols[0]!)
    if (missing !== undefined) return this.bring(missing, -1)
    if (!scripted) {
      this.top = this.wrap(this.top - 1)
      return this.bring(next, -1)
    }
    this.script.pop()
    // As many symbols as are still to come will stand above it.
    this.bring(next, this.script.length - 1)
    if (this.script.length === 1) {
      this.enter('last')
      this.owner.onLastSymbol(this.index)
    } else if (!this.script.length) this.enter('landing')
  }

  private bring(symbol: number, row: number): void {
    this.symbols.unshift(symbol)
    this.symbols.pop()
    this.values.unshift(this.worthOf(symbol, row))
    this.values.pop()
    if (this.owner.onPass) this.owner.onPass(this.index, symbol, this.values[0]!)
    else this.show()
  }

  private enter(motion: Motion): void {
    this.motion = motion
    this.time = 0
  }

  private wrap(index: number): number {
    const { length } = this.strip
    return ((index % length) + length) % length
  }
}
