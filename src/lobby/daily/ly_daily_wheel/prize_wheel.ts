import { type Bundle, blink, Node, Sprite, sequence, show } from '../../../engine'
import { formatNumber } from '../../../lib/lib_func'
import { PANEL_DIGITS } from '../../../lib/number_cells'
import { NumberLabel, SplitWheel } from '../../../lib/widgets'
import type { WheelSegment } from '../../../model/protocol'

/** What sets the daily wheel and the bought one apart. */
export interface WheelLook {
  body: string
  /** Where the first sector begins, in degrees. */
  start: number
  /** Cells of the amounts. */
  cell: readonly [width: number, height: number]
  /** Fonts for the highest amounts in their order, the last one for all others. */
  fonts: readonly string[]
  /** Sectors a second at the slow end of a turn. */
  speed: number
}

export const DAILY: WheelLook = {
  body: 'dw_wheel_body',
  start: 165,
  cell: [12, 42],
  fonts: ['dw_num_red', 'dw_num_blue', 'dw_num_blue', 'dw_num_gold'],
  speed: 20,
}
export const SUPER: WheelLook = {
  body: 'dw_wheel_body_sp',
  start: 270,
  cell: [10, 50],
  fonts: ['dw_num_sp', 'dw_num_normal'],
  speed: 40,
}

/** Distance of the amounts from the hub. */
const RADIUS = 182
const COINS = 0
/** The pointer is at the left. */
const POINTER = 180

/** A wheel of amounts. Its sectors are those that pay coins, in the server's order. */
export class PrizeWheel extends SplitWheel {
  /** How wide a sector is, in degrees. */
  readonly sector: number
  private readonly lights: readonly Sprite[]

  constructor(
    res: Bundle,
    config: readonly WheelSegment[],
    private readonly look: WheelLook,
    random?: () => number,
  ) {
    const places = config.map((one) => one?.pay ?? 0).sort((a, b) => b - a)
    const lights: Sprite[] = []
    const pieces = config
      .filter((one) => one?.type === COINS)
      .map(({ pay }) => {
        const piece = new Node()
        const place = places.indexOf(pay)
        const sector = (picture: string) => new Sprite(res.picture(picture)).setAnchor(1, 0.5).place(RADIUS, 0)
        if (place === 0) piece.add(sector('dw_wedge'))
        const light = piece.add(sector('dw_wedge_light'))
        light.glow = true
        light.visible = false
        lights.push(light)
        const picture = res.picture(look.fonts[Math.min(place, look.fonts.length - 1)]!)
        const font = { picture, width: look.cell[0], height: look.cell[1], cells: PANEL_DIGITS }
        piece.add(new NumberLabel(font, pay, formatNumber))
        return piece
      })
    super(res.picture(look.body), pieces, { radius: RADIUS, start: look.start, reading: 'inwards' }, random)
    this.sector = 360 / Math.max(1, pieces.length)
    this.lights = lights
  }

  /** Turns to a sector, which then blinks. Ends at once for a sector that isn't there. */
  turnTo(id: number, onEnd: () => void): void {
    const stopped = () => {
      this.lights[id]?.run(sequence(show(), blink(1, 5)))
      onEnd()
    }
    this.creep(id, { seconds: 6, circles: 5, stopAt: POINTER, onEnd: stopped }, this.look.speed)
  }

  /** How much of the sector has passed the pointer, 0 to 1. */
  get passed(): number {
    const sectors = (POINTER + this.rotation - this.look.start) / this.sector
    return sectors - Math.floor(sectors)
  }
}
