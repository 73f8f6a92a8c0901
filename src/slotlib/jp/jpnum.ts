// No game has this yet: it is seen in `test/preview`, screen "pools".
import { delay, fadeIn, fadeOut, Node, type Picture, Sprite, sequence, WindowNode } from '../../engine'
import { CentFormat } from '../../lib/lib_func'

/** How the number of a pool rolls. Speeds in design pixels a millisecond. */
export const JPCONFIG = {
  TOTAL_DIGI: 10,
  MAX_DIGI_SPEED: 0.1,
  LV1_SPEED: 0.2,
  LV2_SPEED: 0.01,
  LV3_SPEED: 0.08,
  MIN_DIGI_SPEED: 0.0001,
  /** At most so many coins are rolled out one by one. */
  RESIDUAL_NUM: 600,
}

const TICK = 0.06
const digitOf = (number: number, place: number): number => Math.floor(number / 10 ** place) % 10

/** One digit: a strip of 0 to 9 and a 0 more that rolls upwards behind a window. */
export class JPnum extends WindowNode {
  private readonly strip: Sprite
  private state: 'STOP' | 'SPINNING' | 'STOPPING' = 'STOP'
  private speed = 0
  private target = 0
  /** How far the window has moved down the strip. */
  private offset = 0

  /** @param onStep the next digit comes in; it may stop the strip there */
  constructor(
    strip: Picture,
    private readonly high: number,
    private readonly onStep?: () => void,
  ) {
    super(strip.width, high)
    this.strip = this.add(new Sprite(strip)).setAnchor(0)
    this.force_to_num(0)
    this.every(TICK, () => this.roll())
  }

  get isStopped(): boolean {
    return this.state === 'STOP'
  }

  spin(speed: number): void {
    this.state = 'SPINNING'
    this.speed = speed
  }

  stop(digit: number, speed = JPCONFIG.MIN_DIGI_SPEED): void {
    this.state = 'STOPPING'
    this.target = digit
    this.speed = speed
  }

  force_to_num(digit: number): void {
    this.show(digit * this.high)
  }

  getCurNum(): number {
    return Math.floor(this.offset / this.high)
  }

  getSpeed(): number {
    return this.speed
  }

  private roll(): void {
    if (this.state === 'STOP') return
    const { high } = this
    const speed = Math.min(JPCONFIG.MAX_DIGI_SPEED, Math.max(JPCONFIG.MIN_DIGI_SPEED, this.speed))
    const step = Math.min(high - 1, Math.max(1, Math.floor(TICK * 1000 * speed)))
    if (this.offset % high > (this.offset + step) % high) this.onStep?.()
    const next = this.offset + step
    const goal = this.target * high || 10 * high
    if (this.state === 'STOPPING' && this.offset < goal && next >= goal) {
      this.state = 'STOP'
      this.show(goal % (10 * high))
    } else this.show(next % (10 * high))
  }

  private show(offset: number): void {
    this.offset = offset
    this.strip.y = this.high - this.strip.height + offset
  }
}

/** What a pool holds. It doesn't jump to a new value but rolls there, fast from afar and slowly at the end. */
export class JPnum_manager extends Node {
  /** The last digit first. */
  private readonly digits: readonly JPnum[]
  private readonly commas: readonly Sprite[]
  private shown = 0
  private target = 0

  /** @param align which part of the number stays in its place: 0 its beginning, 0.5 its middle, 1 its end */
  constructor(
    strip: Picture,
    comma: Picture,
    high: number,
    private readonly align = 0.5,
  ) {
    super()
    this.digits = Array.from({ length: JPCONFIG.TOTAL_DIGI }, (_, i) =>
      this.add(new JPnum(strip, high, i ? undefined : () => this.callback_add())),
    )
    const commas = Math.ceil(JPCONFIG.TOTAL_DIGI / 3) - 1
    this.commas = Array.from({ length: commas }, () => this.add(new Sprite(comma)).setAnchor(0))
    this.layOut()
  }

  /** Where the roll stands. */
  get number(): number {
    return this.shown
  }

  /** Shows an amount at once. */
  IniNumber(cents: number): void {
    this.shown = this.target = cents
    this.digits.forEach((digit, i) => {
      digit.force_to_num(digitOf(cents, i))
    })
    this.layOut()
  }

  /** The pool has a new value. */
  updateNum(cents: number): void {
    const { RESIDUAL_NUM, MAX_DIGI_SPEED } = JPCONFIG
    const units = this.digits[0]!
    if (cents === this.shown && cents === this.target && units.isStopped) return
    if (cents < this.target) {
      // Somebody has won it.
      this.IniNumber(Math.max(0, cents - RESIDUAL_NUM))
      this.target = cents
      units.spin(MAX_DIGI_SPEED)
      return
    }
    this.target = cents
    const residual = cents - this.shown
    if (residual >= RESIDUAL_NUM) this.shown = cents - RESIDUAL_NUM
    units.spin(this.speed_choice(Math.min(residual, RESIDUAL_NUM)))
  }

  /** Fades in, stays and fades out. */
  jpRunBanner(into: number, out: number, hold: number): void {
    this.run(sequence(fadeIn(into), delay(hold), fadeOut(out)))
  }

  jpfadeIn(seconds: number): void {
    this.run(fadeIn(seconds))
  }

  jpfadeOut(seconds: number): void {
    this.run(fadeOut(seconds))
  }

  /** The last digit goes on to the next one, and takes the others along. */
  private callback_add(): void {
    const units = this.digits[0]!
    this.shown += units.getCurNum() - digitOf(this.shown, 0) + 1
    const residual = this.target - this.shown
    if (residual >= 0 && residual <= 9) units.stop(digitOf(this.target, 0), this.speed_choice(residual))
    for (let i = 1; i < Math.min(String(this.shown).length, this.digits.length); i++) {
      const strip = this.digits[i]!
      const digit = digitOf(this.shown, i)
      if (strip.isStopped && strip.getCurNum() !== digit) strip.stop(digit, units.getSpeed() / 5)
    }
    this.layOut()
  }

  private speed_choice(residual: number): number {
    const { RESIDUAL_NUM, MAX_DIGI_SPEED, LV1_SPEED, LV2_SPEED, LV3_SPEED, MIN_DIGI_SPEED } = JPCONFIG
    const part = residual / RESIDUAL_NUM
    if (part >= 0.8) return MAX_DIGI_SPEED
    if (part >= 0.5) return LV1_SPEED
    if (part >= 0.3) return LV2_SPEED
    return part >= 0.1 ? LV3_SPEED : MIN_DIGI_SPEED
  }

  /** Digits and commas stand as the amount is written. */
  private layOut(): void {
    const text = CentFormat(this.shown)
    const pieces: Node[] = []
    let [digits, commas] = [0, 0]
    for (const letter of [...text].reverse())
      pieces.unshift(letter === ',' ? this.commas[commas++]! : this.digits[digits++]!)
    for (const piece of [...this.digits, ...this.commas]) piece.visible = pieces.includes(piece)
    let x = -this.align * pieces.reduce((sum, { width }) => sum + width, 0)
    for (const piece of pieces) {
      piece.place(x, 0)
      x += piece.width
    }
  }
}
