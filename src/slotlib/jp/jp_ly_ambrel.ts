// No game has this yet: it is seen in `test/preview`, screen "balls".
import {
  animate,
  Cover,
  call,
  delay,
  ease,
  fadeIn,
  fadeOut,
  forever,
  moveTo,
  Node,
  type Picture,
  type SoundHandle,
  Sprite,
  scaleTo,
  sequence,
  type Timer,
} from '../../engine'
import { CentFormat, formatNumberandUnit } from '../../lib/lib_func'
import { DIGITS } from '../../lib/number_cells'
import { type CellMap, CoinFountain, NumberLabel } from '../../lib/widgets'
import type { Receiver } from '../../slotgame/definition'
import type { Game } from '../../slotgame/game'
import type { State } from '../../slotgame/states'
import type { Entry } from '../../slotgame/win_data'

/** What balls pay in total bets, from three on. */
export const PAYS = [1, 5, 10, 60, 150, 500, 1000]
/** So many balls are a jackpot. */
const JACKPOT = 5

/** From the middle of the screen: the rows of the meter for 5 to 9 balls. */
const ROWS = [
  { art: '567', at: [459, 86], amount: [624, 96], scale: 0.6 },
  { art: '567', at: [459, 130], amount: [624, 140], scale: 0.6 },
  { art: '567', at: [459, 174], amount: [624, 184], scale: 0.6 },
  { art: '8', at: [351, 222], amount: [624, 235], scale: 0.85 },
  { art: '9', at: [336, 282], amount: [624, 295], scale: 0.85 },
] as const
const DARKNESS = 200
const MULTIPLIERS = [2, 3, 10]
const ABOVE = [640, 925] as const

/** Digits and units of the meter; no other font has them in this order. */
const METER_DIGITS: CellMap = {
  ...Object.fromEntries([...'0123456789'].map((digit, i) => [digit, [2 * i, 2 * i + 1]])),
  ',': [20],
  '.': [21],
  ...Object.fromEntries([...'KMBT'].map((unit, i) => [unit, [22 + 2 * i, 23 + 2 * i]])),
}

/** Pictures that take turns. */
export class BannerAnimation extends Node {
  static readonly STAY_TIME = 5
  private readonly sprite: Sprite
  private index = 0
  private time = 0

  constructor(private readonly pictures: readonly Picture[]) {
    super()
    this.sprite = this.add(new Sprite(pictures[0])).setAnchor(0)
  }

  override update(dt: number): void {
    this.time += dt
    if (this.time < BannerAnimation.STAY_TIME) return
    this.time = 0
    this.index = (this.index + 1) % this.pictures.length
    const next = call(() => {
      this.sprite.picture = this.pictures[this.index]!
    })
    this.sprite.run(sequence(fadeOut(0.3), next, fadeIn(0.3)))
  }
}

export interface BallSettings {
  /** The symbol that is a ball. */
  symbol: number
  /** Seconds after the wins are announced at which the show opens, and closes. The game goes on after it. */
  SHOW_SP_SOUND: number
  SHOW_JP_TIME: number
}

/** Five balls or more are a jackpot: its prizes on a meter, and the show when it is won. */
export class Ly extends Node implements Receiver {
  private readonly flashes: readonly Sprite[]
  private readonly amounts: readonly NumberLabel[]
  private readonly banner: BannerAnimation
  private readonly multiplierGround: Sprite
  private readonly multipliers: readonly Sprite[]
  private readonly mask: Cover
  private readonly glow: Sprite
  private readonly ball: Sprite
  /** What appears when the ball has landed. */
  private readonly landed: { logo: Sprite; count: NumberLabel; won: NumberLabel }
  private curTotalBet = 0
  private isShowAmbrel = false
  private fountain?: CoinFountain
  private sounds: (SoundHandle | undefined)[] = []
  private due: Timer[] = []

  constructor(
    private readonly game: Game,
    private readonly settings: BallSettings,
  ) {
    super()
    const { res, scene, engine } = game
    const [middleX, middleY] = [scene.width / 2, scene.height / 2]
    const corner = (key: string, [x, y]: readonly [number, number], z = 0) =>
      this.add(new Sprite(res.picture(key)), z)
        .setAnchor(0)
        .place(middleX + x, middleY + y)
    const row = (key: string, at: readonly [number, number], z: number) => corner(key, at, z).setScale(0.8)

    this.flashes = ROWS.map(({ art, at }) => {
      row(`jp_ambrel_under_${art}`, at, 0)
      const flash = row(`jp_ambrel_flash_${art}`, at, 1)
      row(`jp_ambrel_frame_${art}`, at, 1)
      return flash
    })
    const font = { picture: res.picture('help_number2_png'), width: 11, height: 28, cells: METER_DIGITS }
    const format = (cents: number) => formatNumberandUnit(cents, false, false)
    this.amounts = ROWS.map(({ amount: [x, y], scale }) => {
      const label = this.add(new NumberLabel(font, 0, format), 1)
        .setAnchor(1, 0)
        .setScale(scale)
      return label.place(middleX + x, middleY + y)
    })
    corner('jp_ambrel_meter_word', [351, 87], 1)

    corner('jp_ambrel_banner_bg', [164, 222])
    this.banner = this.add(new BannerAnimation([1, 2, 3].map((i) => res.picture(`jp_ambrel_banner_${i}`))))
    this.banner.place(middleX + 160, middleY + 222)
    this.multiplierGround = corner('promotional_Banner_bg', [164, 222])
    this.multipliers = MULTIPLIERS.map((times) => corner(`promotional_Banner_X${times}`, [164, 222]))

    this.mask = this.add(new Cover(engine.margin, scene), 1)
    this.mask.opacity = DARKNESS
    this.mask.visible = false
    this.glow = this.add(new Sprite(res.picture('jp_ambrel_effects')), 2)
      .place(640, 360)
      .setScale(2)
    this.ball = this.add(new Sprite(res.clip('Ambrel_ball').frames[0]), 3)
    const number = (key: string, width: number, height: number, y: number, format?: typeof CentFormat) => {
      const label = new NumberLabel({ picture: res.picture(key), width, height, cells: DIGITS }, 0, format)
      return this.add(label, 4).setAnchor(0.5).place(640, y)
    }
    this.landed = {
      logo: this.add(new Sprite(res.picture('jp_ambrel_win_logo')), 4).place(640, 334),
      count: number('number_ambrel_grade', 72, 200, 485),
      won: number('number_ambrel_win', 40, 141, 177, CentFormat),
    }
    this.isPlayFlashBg(false)
    this.isPlayBallAnime(false)
    this.isShowBannerMultiple(false)
    this.visible = false
  }

  onNetReady(): void {
    this.visible = true
    this.updateAmbrelNums()
  }
  onNumbers(): void {
    this.updateAmbrelNums()
  }

  private updateAmbrelNums(): void {
    const { cents } = this.game.bets
    if (cents === this.curTotalBet) return
    this.curTotalBet = cents
    for (const [i, amount] of this.amounts.entries()) amount.number = cents * PAYS[i + 2]!
  }

  onState(state: State): void {
    if (state === 'PRE_SHOWWIN' || state === 'F_PRE_SHOWWIN') this.onOpenAmbrel(state)
    else if (this.isShowAmbrel) this.closeAmbrel()
    if (state === 'F_SPINSTOPING' || state === 'F_CHEKRESULT') this.isShowBannerMultiple(state === 'F_SPINSTOPING')
    if (['F_SPINSTOPING', 'F_CHEKRESULT', 'ENDGAME', 'SPIN'].includes(state)) this.isPlayFlashBg(false)
  }

  /** The win of the balls in the result that is shown. */
  private get won(): Entry | undefined {
    return this.game.math.current?.stages[0]?.entries.find(({ symbol }) => symbol === this.settings.symbol)
  }
  private get jpNum(): number {
    return this.won?.cells.length ?? 0
  }

  private onOpenAmbrel(state: State): void {
    if (this.jpNum < JACKPOT) return
    const { controller, sounds } = this.game
    const { SHOW_SP_SOUND, SHOW_JP_TIME } = this.settings
    this.sounds = [sounds.play('sound_ambrel_ring')]
    this.isPlayFlashBg(true)
    controller.takes('page', SHOW_JP_TIME)
    this.due = [
      this.after(SHOW_SP_SOUND, () => this.showAmbrel()),
      this.after(SHOW_JP_TIME, () => {
        this.closeAmbrel()
        controller.done(state, 'page')
      }),
    ]
  }

  /** The row of so many balls lights up, again and again. */
  private isPlayFlashBg(on: boolean): void {
    for (const flash of this.flashes) {
      flash.stopActions()
      flash.visible = false
    }
    const flash = this.flashes[Math.min(this.jpNum, JACKPOT + ROWS.length - 1) - JACKPOT]
    if (!on || !flash) return
    flash.visible = true
    flash.opacity = 1
    flash.run(forever(sequence(fadeIn(0.2), fadeOut(0.2))))
  }

  private showAmbrel(): void {
    const { game } = this
    this.isShowAmbrel = true
    for (const sound of this.sounds) sound?.stop()
    const end = () => {
      game.sounds.stopChains()
      this.sounds.push(game.sounds.play('sound_winrollingend'))
    }
    this.due.push(this.after(3, end))
    this.mask.visible = true
    this.isPlayBallAnime(true)
    if (!game.tier(game.math.current?.total)) return
    const coins = [0, 1, 2].map((i) => game.res.picture(`cbw_token${i}_png`))
    this.fountain = this.add(new CoinFountain(coins), 5).place(game.scene.width / 2, -10)
  }

  private isPlayBallAnime(on: boolean): void {
    const { ball, glow } = this
    const { logo, count, won } = this.landed
    for (const node of [ball, glow]) node.stopActions()
    ball.place(...ABOVE)
    glow.opacity = 0
    ball.visible = glow.visible = on
    logo.visible = count.visible = won.visible = false
    if (!on) return
    const { frames, frameTime } = this.game.res.clip('Ambrel_ball')
    if (frames.length) ball.run(forever(animate(frames, frameTime)))
    ball.run(
      sequence(
        moveTo(0.5, 640, 445),
        call(() => this.callBackFun()),
      ),
    )
    glow.run(sequence(delay(0.25), fadeIn(0.15)))
  }

  /** The ball has landed. */
  private callBackFun(): void {
    const { logo, count, won } = this.landed
    count.number = this.jpNum
    won.number = this.game.math.cents(this.won?.credit ?? 0)
    logo.visible = count.visible = won.visible = true
  }

  private closeAmbrel(): void {
    this.isShowAmbrel = false
    this.mask.visible = false
    this.isPlayBallAnime(false)
    this.fountain?.remove()
    this.fountain = undefined
    for (const sound of this.sounds) sound?.stop()
    for (const one of this.due) one.stop()
    this.due = []
  }

  /** In free spins the banner tells by how much their lines are multiplied. */
  private isShowBannerMultiple(on: boolean): void {
    const { math } = this.game
    const times = on ? Number(math.current?.fields.winLineMultiple ?? 0) : 0
    const shown = this.multipliers[MULTIPLIERS.indexOf(times)]
    this.multiplierGround.visible = shown !== undefined
    this.banner.visible = shown === undefined
    for (const banner of this.multipliers) {
      banner.stopActions()
      banner.setScale(1)
      banner.visible = banner === shown
    }
    if (times === 10) shown?.run(sequence(delay(0.5), scaleTo(0.4, 1.2).ease(ease.quartOut), scaleTo(0.4, 1)))
  }
}
