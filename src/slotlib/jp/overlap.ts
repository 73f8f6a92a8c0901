// No game has this yet: it is seen in `test/preview`, screen "overlap".
import {
  call,
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  forever,
  hide,
  moveBy,
  Node,
  type SoundHandle,
  Sprite,
  sequence,
  type Timer,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { DIGITS } from '../../lib/number_cells'
import { CoinFountain, NumberLabel } from '../../lib/widgets'
import type { Receiver } from '../../slotgame/definition'
import { type FlowRow, type Guard, guards } from '../../slotgame/flow'
import type { Game } from '../../slotgame/game'
import type { State } from '../../slotgame/states'
import type { Entry, WinData } from '../../slotgame/win_data'

/** Seconds from a prize's picture to its line, and for which the total stays. */
export const JP_SETTING = { JpPrizeAnimeTime: 1, CloseWinningViewTime: 3 }
/** The prizes by the symbols that win them. */
export const JP_Prize_ID: Readonly<Record<number, keyof typeof Prize_Enum>> = {
  14: 'GRAND',
  15: 'MAJOR',
  16: 'MINOR',
  17: 'MINI',
}
export const Prize_Enum = { MINI: 0, MINOR: 1, MAJOR: 2, GRAND: 3 }
/** What they pay in credits. */
export const PrizeInitSetting = [1000, 5000, 20_000, 250_000]

const PRIZES = ['mini', 'minor', 'major', 'grand']
const PrizeNumPos = [
  [1203, 634],
  [1203, 689],
  [929, 634],
  [929, 689],
] as const
const METER = [986, 664] as const
const VIEW = [572, 318] as const
const BOLTS = [
  { key: 'jp_winlightning_a_png', at: VIEW, rotation: 90 },
  { key: 'jp_winlightning_b_png', at: [640, 360], rotation: 0 },
  { key: 'jp_winlightning_c_png', at: [640, 360], rotation: 0 },
] as const
/** Seconds between the blinks of a prize's line. */
const GLITTER = 0.4

/** Each line of jackpot symbols that a result has won. */
export const getJpWinData = (result?: WinData): Entry[] =>
  (result?.stages ?? []).flatMap(({ entries }) =>
    entries.filter(({ symbol, line }) => line >= 0 && symbol in JP_Prize_ID),
  )

export const getPrizeID = (symbol: number): number => Prize_Enum[JP_Prize_ID[symbol]!]

/** The order in which they are shown: the largest comes last. */
export const getPrizesSort = (result?: WinData): number[] => {
  const wins = getJpWinData(result)
  return [...wins.keys()].sort((a, b) => getPrizeID(wins[a]!.symbol) - getPrizeID(wins[b]!.symbol))
}

const won: Guard = ({ math }) => getJpWinData(math.current).length > 0
const baseWon: Guard = ({ math }) => getJpWinData(math.result('base')).length > 0

/** Jackpots have their show before the other wins. */
export const jpWinFlow: readonly FlowRow[] = [
  { from: 'SPINSTOPING', when: (game) => won(game) && !guards.trigger(game), to: 'SHOWJPWIN' },
  { from: 'SHOWJPWIN', to: 'PRE_SHOWWIN' },
  { from: 'F_SPINSTOPING', when: (game) => won(game) && !guards.trigger(game), to: 'F_SHOW_JPWIN' },
  { from: 'F_SHOW_RETIGGER', when: won, to: 'F_SHOW_JPWIN' },
  { from: 'F_SHOW_JPWIN', to: 'F_SHOWWIN' },
  { from: 'F_CHEKRESULT', when: baseWon, to: 'SHOWJPWIN', exit: ({ controller }) => controller.leaveFreeGame() },
]

interface Prize {
  picture: Sprite
  /** Light on it. */
  up: Sprite
  amount: NumberLabel
}

/**
 * Four fixed prizes that jackpot symbols win on lines: a meter of them, and a show for each that is won. A game has
 * `jpWinFlow` and the pictures; it may say otherwise what the prizes are and how long each has the stage.
 */
export class Ly extends Node implements Receiver {
  private readonly meter: Sprite
  private readonly meterAmounts: readonly NumberLabel[]
  private readonly prizeContainer = this.add(new Node(), 1)
  private readonly prizes: readonly Prize[]
  private readonly winMask: Sprite
  private readonly bolts: readonly Sprite[]
  private readonly winContainer = this.add(new Node(), 1)
  private readonly winNum: NumberLabel
  private curRate = -1
  private countPrizeIndex = 0
  private isShowJpWinView = false
  private fountain?: CoinFountain
  private ring?: SoundHandle
  private due: Timer[] = []

  constructor(
    private readonly game: Game,
    private readonly options: { DEF_JPWIN_ANIME_TIME?: number; prizes?: (rate: number) => readonly number[] } = {},
  ) {
    super()
    const { res, grid } = game
    const sprite = (parent: Node, key: string, [x, y]: readonly [number, number], z = 0) =>
      parent.add(new Sprite(res.picture(key)), z).place(x, y)
    const font = { picture: res.picture('number_jp'), width: 19, height: 52, cells: DIGITS }
    /** Children stand from the lower left corner of their picture. */
    const amount = (parent: Node, scale: number, [x, y]: readonly [number, number]) => {
      const label = parent.add(new NumberLabel(font, 0, CentFormat), 1)
      label.setAnchor(0.5).setScale(scale)
      return label.place(x - METER[0] + parent.width / 2, y - METER[1] + parent.height / 2)
    }

    this.meter = sprite(this, 'jp_meter_png', METER)
    this.meterAmounts = PrizeNumPos.map((at) => amount(this.meter, 0.4, at))
    this.prizes = PRIZES.map((name) => {
      const picture = sprite(this.prizeContainer, `jp_${name}_png`, METER)
      const up = sprite(picture, `jp_${name}_up_png`, [picture.width / 2, picture.height / 2])
      return { picture, up, amount: amount(picture, 0.9, [1043, 660]) }
    })
    this.winMask = sprite(this, 'jp_win_mask_png', [grid.centre.x, grid.centre.y], 1)
    this.bolts = BOLTS.map(({ key, at, rotation }) => {
      const bolt = sprite(this, key, at, 1)
      bolt.rotation = rotation
      return bolt
    })
    sprite(this.winContainer, 'jp_win_bg_png', VIEW)
    sprite(this.winContainer, 'jp_win_logo_png', [568, 332])
    const large = { picture: res.picture('number_jp_win'), width: 41, height: 167, cells: DIGITS }
    this.winNum = this.winContainer.add(new NumberLabel(large, 0, CentFormat), 1).place(568, 86)
    this.winNum.setAnchor(0.5, 0)
    this.winMask.visible = this.winContainer.visible = this.prizeContainer.visible = false
    this.hideAllLightning()
  }

  onNetReady(): void {
    this.updateJpNum()
  }
  onNumbers(): void {
    this.updateJpNum()
  }

  /** Prizes follow the rate. */
  private updateJpNum(): void {
    const { rateIndex, current } = this.game.bets
    if (rateIndex === this.curRate) return
    this.curRate = rateIndex
    const { prizes = (rate: number) => PrizeInitSetting.map((credits) => credits * rate) } = this.options
    prizes(current.rate).forEach((cents, i) => {
      this.meterAmounts[i]!.number = this.prizes[i]!.amount.number = cents
    })
  }

  onState(state: State): void {
    if (state === 'SHOWJPWIN' || state === 'F_SHOW_JPWIN') this.showJpWinView(state)
    else if (this.isShowJpWinView) this.closeJpWinView()
    if ((state === 'SHOWWIN' || state === 'F_SHOWWIN') && won(this.game)) {
      this.winningViewVisible(true)
      this.soon(JP_SETTING.CloseWinningViewTime, () => this.closeJpWinningView())
    } else if (['SPIN', 'ENDGAME', 'F_SPIN', 'F_CHEKRESULT'].includes(state)) this.closeJpWinningView()
    this.onSprayCoins(state)
  }

  // One prize after the other

  private showJpWinView(state: State): void {
    const { math, controller } = this.game
    const { length } = getJpWinData(math.current)
    if (!length) return
    const { DEF_JPWIN_ANIME_TIME: each = JP_SETTING.JpPrizeAnimeTime + 4 * GLITTER + 0.4 } = this.options
    this.isShowJpWinView = true
    this.countPrizeIndex = 0
    for (const { picture } of this.prizes) quiet(picture, 0)
    for (let i = 0; i < length; i++) this.soon(i * each, () => this.playWinJpPrize())
    controller.takes('page', length * each)
    this.soon(length * each, () => controller.done(state, 'page'))
  }

  private playWinJpPrize(): void {
    const { math, sounds } = this.game
    const wins = getJpWinData(math.current)
    const order = getPrizesSort(math.current)
    const index = order[this.countPrizeIndex]
    if (index === undefined) return
    const prizeOf = (at: number) => this.prizes[getPrizeID(wins[order[at]!]!.symbol)]!
    const prize = prizeOf(this.countPrizeIndex)
    const before = this.countPrizeIndex ? prizeOf(this.countPrizeIndex - 1).picture : this.meter
    this.ring = sounds.play('sound_win_jp_ring')
    this.playLightning()
    this.prizeContainer.visible = true
    for (const { up, amount } of this.prizes) {
      quiet(up, 0)
      quiet(amount, 255)
    }
    if (before !== prize.picture) before.run(fadeOut(1))
    prize.picture.run(
      sequence(
        fadeIn(1),
        call(() => [prize.up, prize.amount].forEach(flash)),
      ),
    )
    this.soon(JP_SETTING.JpPrizeAnimeTime, () => this.glitterJpWinLine(index))
    this.countPrizeIndex++
  }

  private playLightning(): void {
    const { scene } = this.game
    this.hideAllLightning()
    const shake = [12, -22, 18, -12, 4].map((by) => moveBy(0.04, by / 2, by))
    scene.groups[scene.shown].run(sequence(...shake))
    this.winMask.visible = true
    this.winMask.opacity = 255
    this.winMask.stopActions()
    this.winMask.run(sequence(delay(0.6), fadeOut(0.03), hide()))
    this.bolts.forEach((bolt, i) => {
      bolt.visible = true
      const flicker = [fadeTo(0.09, 255), fadeTo(0.03, 127), fadeTo(0.03, 255), fadeTo(0.03, 127)]
      bolt.run(sequence(delay(i * 0.24), ...flicker, hide()))
    })
  }

  private hideAllLightning(): void {
    for (const bolt of this.bolts) {
      quiet(bolt, 0)
      bolt.visible = false
    }
  }

  /** The line of a prize comes and goes twice. */
  private glitterJpWinLine(index: number): void {
    let show = false
    const notify = () => {
      const entry = getJpWinData(this.game.math.current)[index]
      show = !show
      if (entry) this.game.controller.tell('onGlitter', { show, entries: [entry] })
    }
    notify()
    this.due.push(this.every(GLITTER, notify, 3))
  }

  private closeJpWinView(): void {
    this.isShowJpWinView = false
    this.ring?.stop()
  }

  // The total

  private winningViewVisible(visible: boolean): void {
    this.winContainer.stopActions()
    this.winContainer.visible = visible
    if (!visible) return
    const { math } = this.game
    const wins = getJpWinData(math.current)
    const last = wins[getPrizesSort(math.current).at(-1)!]!
    this.prizes[getPrizeID(last.symbol)]!.picture.run(fadeOut(1))
    this.meter.run(fadeIn(1))
    this.soon(1, () => this.resetJpPrizeAnime())
    this.winNum.number = math.cents(wins.reduce((sum, { credit }) => sum + credit, 0))
    this.winNum.fit(800)
    this.winMask.stopActions()
    this.winMask.visible = true
    for (const node of [this.winMask, this.winContainer]) {
      node.opacity = 0
      node.run(fadeIn(0.5))
    }
  }

  private closeJpWinningView(): void {
    quiet(this.winMask, 0)
    this.winMask.visible = false
    this.winningViewVisible(false)
    for (const one of this.due) one.stop()
    this.due = []
    this.resetJpPrizeAnime()
    this.ring?.stop()
  }

  private resetJpPrizeAnime(): void {
    this.prizeContainer.visible = false
    this.hideAllLightning()
    for (const { picture, up, amount } of this.prizes) for (const node of [picture, up, amount]) node.stopActions()
    quiet(this.meter, 255)
  }

  /** Coins shoot up for every large win. */
  private onSprayCoins(state: State): void {
    const { game } = this
    if (state === 'WAIT' || state === 'F_WAIT') {
      this.fountain?.remove()
      this.fountain = undefined
    }
    if ((state !== 'SHOWWIN' && state !== 'F_SHOWWIN') || !game.tier(game.math.current?.total)) return
    this.fountain?.remove()
    const coins = [0, 1, 2].map((i) => game.res.picture(`cbw_token${i}_png`))
    this.fountain = this.add(new CoinFountain(coins), 2).place(game.grid.centre.x, -10)
  }

  private soon(seconds: number, run: () => void): void {
    if (seconds > 0) this.due.push(this.after(seconds, run))
    else run()
  }
}

function quiet(node: Node, opacity: number): void {
  node.stopActions()
  node.opacity = opacity
}

function flash(node: Node): void {
  quiet(node, 255)
  node.run(forever(sequence(fadeTo(0.35, 255), fadeTo(0.35, 0))))
}
