import { Cover, call, fadeAway, fadeTo, Node, Skeleton, sequence } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { DIGITS, SHARED_CELLS } from '../lib/number_cells'
import { type FallingArea, MoneyRain, NumberLabel } from '../lib/widgets'
import type { BigWinShow, Tier } from '../slotgame/definition'
import type { Game } from '../slotgame/game'

const DARKNESS = 0.6 * 255
/** Seconds in which it goes when the player goes on before its end. */
const GOES = 0.25
/** Seconds that the whole amount stands. */
const STANDS = 0.5
/** Seconds of the intro of each tier. */
const WINANMTIME: Record<Tier, number> = { big: 1.8, mega: 2, super: 2.2 }

/** The skeletons of the show, from the back to the front; the rain falls before the first three. */
const PIECES = ['win_bg', 'lightning', 'particular', 'bomb', 'explosion'] as const

/** The full-screen celebration of a big, mega or super win. */
export class Big_Win_Anm_ extends Node implements BigWinShow {
  private readonly black: Cover
  private readonly stage: Node
  /** Where the rain falls: from the top of the screen to the panel. */
  private readonly sky: FallingArea
  private pieces = new Map<string, Skeleton>()
  private amount?: NumberLabel
  private rain?: MoneyRain
  private tier: Tier = 'big'

  constructor(private readonly game: Game) {
    super()
    const { engine, scene } = game
    const { width, height } = scene
    this.black = this.add(new Cover(engine.margin, scene))
    // The panel covers the lower part of an upright screen.
    const middle = game.orientation === 'portrait' ? game.grid.centre.y + 30 : height / 2
    this.stage = this.add(new Node(), 1)
      .place(width / 2, middle)
      .setScale(game.scale)
    this.sky = { width: width / game.scale, height: 360 + (height - middle) / game.scale, bottom: 80 }
    this.clear()
  }

  begin(tier: Tier): number {
    const { res } = this.game
    this.clear()
    this.tier = tier
    this.visible = true
    this.black.opacity = 0
    this.black.run(fadeTo(0.3, DARKNESS))
    const title = `${tier}win`
    for (const name of [...PIECES, title]) {
      const piece = this.stage.add(new Skeleton(res.skeleton(`anm_${name}_json`)), name === title ? 8 : 2)
      piece.play(`${tier}win_begin`, { length: WINANMTIME[tier] })
      piece.play(`${tier}win_loop`, { queue: true, loop: true })
      this.pieces.set(name, piece)
    }
    this.amount = this.stage.add(
      new NumberLabel(
        { picture: res.picture('num_win_number_png'), ...SHARED_CELLS.bigWin, cells: DIGITS },
        0,
        CentFormat,
      ),
      7,
    )
    this.amount.place(0, -150).opacity = 0
    const lights = [res.picture('star_01'), res.picture('star_02')]
    this.rain = this.stage.add(new MoneyRain(res.clip('money'), lights, this.sky), 5)
    this.rain.place(-this.sky.width / 2, -360)
    return WINANMTIME[tier]
  }

  show(amount: number): void {
    if (!this.amount) return
    // It comes when the counting begins.
    if (amount && !this.amount.number) this.amount.run(fadeTo(0.3, 255))
    this.amount.number = amount
    this.amount.fit(this.sky.width * 0.78)
  }

  finish(): number {
    const { tier } = this
    this.after(0.133, () => this.black.run(fadeTo(0.2, 0)))
    this.after(STANDS, () => {
      for (const name of ['win_bg', 'bomb', 'explosion', `${tier}win`]) this.pieces.get(name)?.play(`${tier}win_end`)
      for (const node of [this.pieces.get('lightning'), this.pieces.get('particular'), this.rain])
        node?.run(fadeAway(GOES))
      this.amount?.run(fadeTo(0.333, 0))
    })
    return STANDS
  }

  hide(): void {
    const gone = call(() => this.clear())
    if (this.visible) this.run(sequence(fadeTo(GOES, 0), gone))
  }

  private clear(): void {
    this.stopActions()
    this.visible = false
    this.opacity = 255
    this.stage.removeChildren()
    this.pieces = new Map()
    this.amount = this.rain = undefined
  }
}
