// No game has this yet: it is seen in `test/preview`, screen "pools".
import {
  animate,
  delay,
  ease,
  fadeIn,
  fadeOut,
  forever,
  moveTo,
  Node,
  place,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { DIGITS, SHARED_CELLS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import type { GameDef, Receiver } from '../../slotgame/definition'
import type { Game } from '../../slotgame/game'
import type { PoolValue } from '../../slotgame/session'
import { jackpotMeter } from '../../slotui/slot_resource'
import { JackpotManager } from '../jackpot_manager'
import { JPnum_manager } from './jpnum'

/** The pools from the smallest to the largest, by their ids. */
export const JPNUMID = { MINI: 0, MINOR: 1, MAJOR: 2, GRAND: 3 }
const PLATES = ['mini', 'minor', 'major', 'grand']

const PLACES = {
  landscape: { meter: [1192, 595], alone: 71, logo: [92, 197], top: [91, 126], turn: [91, 50], scale: 1 },
  portrait: { meter: [360, 1227], alone: 0, logo: [182, 53], top: [400, 53], turn: [590, 53], scale: 1.1 },
} as const

/** Seconds for which each smaller pool is shown, and in which it comes and goes. */
const TURN = 10
const FADES = 1

/** A pool on the meter: its name, what it holds, and a badge when it is nearly full. */
class PoolPlate extends Node {
  readonly amount: JPnum_manager
  private readonly badge: Sprite
  private readonly most: NumberLabel

  constructor({ res }: Pick<Game, 'res'>, id: number) {
    super()
    this.add(new Sprite(res.picture(`ui_jp_qv_pool_${PLATES[id]}`)))
      .place(0, 16)
      .setScale(0.32)
    const [strip, comma] = [res.picture('ui_jp_qv_number_jp'), res.picture('ui_jp_qv_number_comma')]
    this.amount = this.add(new JPnum_manager(strip, comma, 28)).place(0, -30)
    // Above the name, below the largest pool.
    this.badge = this.add(new Sprite(res.picture('ui_jp_qv_winby')), 1).place(0, 39)
    const font = { picture: res.picture('ui_jp_qv_winby_number'), ...SHARED_CELLS.winBy, cells: DIGITS }
    this.most = this.badge.add(new NumberLabel(font, 0, CentFormat))
    this.most.setAnchor(0, 0.5).place(54, 10)
    this.badge.visible = false
  }

  take({ id, cents, max = 0, nearly }: PoolValue): void {
    if (this.amount.number) this.amount.updateNum(cents)
    else this.amount.IniNumber(cents)
    this.most.number = max
    this.badge.visible = nearly && id !== JPNUMID.GRAND
  }
}

/** The meter of the pools: the largest stands on top, the others take turns below it. */
export class Jp_ly_Nums extends Node implements Receiver {
  private readonly meter: Sprite
  private readonly pools: readonly PoolPlate[]
  private enabled: readonly number[] = []
  private turn = -1
  private shownFor = TURN

  constructor(private readonly game: Pick<Game, 'res' | 'orientation'>) {
    super()
    const { res, orientation } = game
    const { meter, logo } = PLACES[orientation]
    const ground = orientation === 'landscape' ? 'ui_jp_qv_logo_bg_png' : 'ui_jp_qv_logo_bg_m_png'
    this.meter = this.add(new Sprite(res.picture(ground))).place(meter[0], meter[1])
    this.meter.add(new Sprite(res.picture('ui_jp_qv_logo_png'))).place(logo[0], logo[1])
    this.pools = PLATES.map((_, id) => this.meter.add(new PoolPlate(game, id), 1))
    this.meter.visible = false
    this.burn()
  }

  onPools(pools: readonly PoolValue[]): void {
    for (const pool of pools) this.pools[pool.id]?.take(pool)
    const enabled = pools.flatMap(({ id, enabled }) => (enabled && this.pools[id] ? [id] : [])).sort((a, b) => a - b)
    if (enabled.join() !== this.enabled.join()) this.show_init(enabled)
  }

  /** Gives each pool its place. */
  private show_init(enabled: readonly number[]): void {
    const { top, turn, meter, alone, scale } = PLACES[this.game.orientation]
    this.enabled = enabled
    this.meter.visible = enabled.length > 0
    this.meter.place(meter[0], meter[1] + (enabled.length === 1 ? alone : 0))
    for (const [id, pool] of this.pools.entries()) {
      pool.visible = enabled.includes(id)
      const isTop = id === enabled.at(-1)
      const [x, y] = isTop ? top : turn
      pool.place(x, y).setScale(isTop ? scale : scale * 0.9)
      pool.stopActions()
      pool.opacity = isTop || enabled.length < 3 ? 255 : 0
    }
    this.turn = -1
    this.shownFor = TURN
  }

  override update(dt: number): void {
    if (this.enabled.length < 3) return
    this.shownFor += dt
    if (this.shownFor < TURN) return
    this.shownFor = 0
    this.turn = (this.turn + 1) % (this.enabled.length - 1)
    const pool = this.pools[this.enabled[this.turn]!]!
    pool.run(sequence(fadeIn(FADES), delay(TURN - 2 * FADES), fadeOut(FADES)))
  }

  /** In the minutes 1 to 5 of every quarter of an hour fire flares up beside the largest, where a game has it. */
  private burn(): void {
    const { res } = this.game
    if (!res.hasClip('FIRE')) return
    const { frames, frameTime } = res.clip('FIRE')
    const flames = [-1, 1].map((side) => {
      const flame = this.pools[JPNUMID.GRAND]!.add(new Sprite(frames[0]), -1).setScale(0)
      const grow = (seconds: number, scale: number) => scaleTo(seconds, -side * scale, scale)
      const flares = sequence(grow(0.133, 1.2), grow(0.134, 1), delay(4.033), grow(0.133, 1.2), grow(0.134, 0))
      const inwards = moveTo(flares.duration, side * 60, 18).ease(ease.cubicOut)
      flame.run(forever(animate(frames, frameTime)))
      flame.run(forever(sequence(place(side * 75, 18), together(flares, inwards), delay(TURN - flares.duration))))
      return flame
    })
    const watch = () => {
      const minute = new Date().getMinutes() % 15
      for (const flame of flames) flame.visible = minute >= 1 && minute <= 5
    }
    watch()
    this.every(1, watch)
  }
}

/** Adds the meter of the pools that every stake feeds. */
export const withPools = (def: GameDef): GameDef => ({
  ...JackpotManager(def, (game) => new Jp_ly_Nums(game)),
  res: { ...jackpotMeter, ...def.res },
})
