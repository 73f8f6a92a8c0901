import {
  ease,
  fadeTo,
  Label,
  Node,
  type Running,
  Shape,
  Sprite,
  scaleTo,
  sequence,
  type Timer,
  tween,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { DIGITS } from '../../lib/number_cells'
import { CoinFountain, MoneyRain, NumberLabel } from '../../lib/widgets'
import type { WaitingAward } from '../controller'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { State } from '../states'

/** How long an award stays once it is counted, unless the player closes it. */
const SHOWN = 2
const BACKDROP = 200 / 255
const PLACE = { landscape: [640, 346, 1], portrait: [360, 669, 0.72] } as const

/** The larger the pool, the longer it is counted, and the larger the band. By pool id. */
const POOLS = [
  { plate: 'ui_jp_qv_pool_mini', counts: 2, band: 'particle' },
  { plate: 'ui_jp_qv_pool_minor', counts: 3, band: 'big' },
  { plate: 'ui_jp_qv_pool_major', counts: 4, band: 'mega' },
  { plate: 'ui_jp_qv_pool_grand', counts: 6, band: 'super' },
] as const
const LUCKY = { plate: undefined, counts: 1, band: 'particle' } as const
/** Banknotes rain for the two largest. */
const RAINS_FROM = 2

/** Shows jackpots and lucky draws that were won meanwhile, one after the other, and adds them to the balance. */
export class AwardShow extends Node implements Receiver {
  private stage?: Node
  private timer?: Timer
  private amount?: NumberLabel
  private count?: Running
  private cents = 0

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller, scene, whole } = this.game
    if (state !== 'SHOWJP' || !controller.awards.length || scene.shown !== 'base') return
    controller.takes('awards', Infinity)
    // Its pictures are among those that come later.
    if (this.game.isWhole) this.next()
    else void whole.then(() => this.next())
  }

  /** A press ends the count, and the next one the show. */
  onCloseAward(): void {
    if (this.count) this.counted()
    else if (this.stage) this.next()
  }

  private next(): void {
    const { controller, host, sounds } = this.game
    this.timer?.stop()
    this.stage?.remove()
    if (this.stage) sounds.stopChains()
    this.stage = this.amount = this.count = undefined
    const award = controller.awards.shift()
    if (!award) {
      sounds.resumeMusic()
      return controller.done('SHOWJP', 'awards')
    }
    award.seen()
    host.wallet.balance += award.cents
    controller.tell('onNumbers')
    this.present(award)
  }

  private present({ kind, cents, pool }: WaitingAward): void {
    const { res, scene, orientation, sounds, engine } = this.game
    const { plate, counts, band } = (kind === 'jackpot' && POOLS[pool]) || LUCKY
    const [x, y, scale] = PLACE[orientation]
    const stage = this.add(new Node())
    this.stage = stage
    const { margin } = engine
    const area = { width: scene.width, height: scene.height }
    const [width, height] = [scene.width + 2 * margin.x, scene.height + 2 * margin.y]
    stage.add(new Shape()).rect(-margin.x, -margin.y, width, height, 0, BACKDROP)
    const coins = [0, 1, 2].map((i) => res.picture(`cbw_token${i}_png`))
    stage.add(new CoinFountain(coins), 1).place(scene.width / 2, orientation === 'landscape' ? -10 : 180)
    if (pool >= RAINS_FROM)
      stage.add(
        new MoneyRain(res.clip('money'), [res.picture('star_01'), res.picture('star_02')], { ...area, bottom: 80 }),
        1,
      )

    const board = stage.add(new Sprite(res.picture('ui_jp_bg_png')), 2).place(x, y)
    board.setScale(0.3 * scale).run(scaleTo(0.5, scale).ease(ease.backOut))
    const middle = board.width / 2
    if (plate) {
      board.add(new Sprite(res.picture('ui_jp_word_png')), 1).place(middle, 452)
      const name = board.add(new Sprite(res.picture(plate)), 1).place(middle, 318)
      name.setScale(0).run(sequence(scaleTo(0.5, 0), scaleTo(0.5, 1).ease(ease.backOut)))
    } else {
      const gold = { font: 'Lilita', size: 84, color: 0xffe36a, outline: 8, outlineColor: 0x4a0d00 }
      board.add(new Label('LUCKY BONUS', gold), 1).place(middle, 300)
    }
    const [wide, high] = [33, 134]
    const font = { picture: res.picture('ui_jp_win_number'), width: wide, height: high, cells: DIGITS }
    this.amount = board.add(new NumberLabel(font, cents, CentFormat), 1).place(middle, 150) as NumberLabel
    this.amount.fit(760)
    this.amount.number = 0
    this.cents = cents
    stage.opacity = 0
    stage.run(fadeTo(0.25, 255))

    sounds.stopMusic()
    sounds.play('sound_Superwin')
    sounds.roll(band)
    const { amount } = this
    this.count = amount.run(tween(counts, 0, cents, (value) => (amount.number = Math.floor(value))))
    this.timer = this.after(counts, () => this.counted())
  }

  private counted(): void {
    this.timer?.stop()
    this.count?.stop()
    this.count = undefined
    if (this.amount) this.amount.number = this.cents
    this.game.sounds.play('sound_winrollingend')
    this.timer = this.after(SHOWN, () => this.next())
  }
}
