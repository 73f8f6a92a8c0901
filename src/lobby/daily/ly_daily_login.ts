import {
  type Bundle,
  delay,
  ease,
  fadeTo,
  forever,
  Label,
  moveTo,
  type Node,
  Particles,
  remove,
  Sprite,
  Stretched,
  scaleTo,
  sequence,
} from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { SHARED_DIGITS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { Calendar, DayState } from '../../model/protocol'
import type { PaidAward } from '../../ui/awards'
import { COIN, Coins } from '../../ui/coins'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'

const WEEKS = 4
const DAYS = 7
/** Of days and of weeks. Nobody shows a player the days that were missed. */
const DAYILY_DAY_STATE = { NOSIGN: 0, SIGNIN: 1, TODAY: 2, DISABLE: 3 } as const

const res: Record<string, string> = {
  ...COIN.res,
  // 1240 x 716 with a head of 84; days 96 x 92, weeks 196 x 92, the award for all days 760 x 88
  dl_bg: 'boards/sign.webp',
  ...Object.fromEntries(
    Array.from({ length: DAYS }, (_, i) => [`dl_btn_weeks0${i + 1}`, `rewards/calendar/day${i + 1}.webp`]),
  ),
  dl_btn_extra: 'rewards/calendar/week.webp',
  perfect: 'rewards/calendar/perfect.webp',
  dl_frame_check: 'boards/own.webp',
  dl_tick: 'rewards/calendar/signed.webp',
  dl_today: 'rewards/calendar/today.webp',
  dl_check: 'rewards/calendar/seal.webp',
  dl_clear: 'rewards/calendar/clear.webp',
  stamp: 'rewards/calendar/stamp.webp',
  dl_num_gold: 'rewards/calendar/amounts.webp',
}

const gold = (res: Bundle, amount: number): NumberLabel => {
  const font = { picture: res.picture('dl_num_gold'), width: 12, height: 38, cells: SHARED_DIGITS }
  return new NumberLabel(font, amount, formatNumber)
}

/** Something lands on the calendar from above. */
const land = (mark: Node) => {
  mark.visible = true
  mark.setScale(2.6).opacity = 0
  mark.run(fadeTo(0.1, 255))
  mark.run(sequence(scaleTo(0.14, 0.92).ease(ease.quadIn), scaleTo(0.16, 1)))
}

/** One day of the calendar. */
class Day extends Sprite {
  private readonly signed: Sprite
  private readonly today: Sprite
  readonly check: Sprite

  constructor(
    private readonly res: Bundle,
    day: number,
  ) {
    super(res.picture(`dl_btn_weeks0${((day - 1) % DAYS) + 1}`))
    const { width, height } = this
    const part = (name: string, z: number) => {
      const sprite = this.add(new Sprite(res.picture(name)), z).place(width / 2, height / 2 + 2)
      sprite.visible = false
      return sprite
    }
    this.add(new Label(day, { font: 'Titan', size: 38, outline: 3, outlineColor: 0x2a0a3c }), 1).place(width / 2, 47)
    this.signed = part('dl_tick', 2)
    this.signed.opacity = 130
    this.today = part('dl_today', 3)
    this.check = part('dl_check', 4)
  }

  /** @param done today's sign-in was shown before */
  setState(state: DayState, done: boolean): void {
    const today = state === DAYILY_DAY_STATE.TODAY
    this.today.visible = today
    if (today) {
      const beat = (to: number) => scaleTo(0.5, to).ease(ease.sineInOut)
      this.today.run(forever(sequence(beat(1.06), beat(1))))
    }
    const signed = state === DAYILY_DAY_STATE.SIGNIN || (today && done)
    this.signed.visible = this.check.visible = signed
  }

  /** Today's stamp comes down, and leaves its seal. */
  handle_Today_Login_Event(play: (name: string) => void, toss: () => void): void {
    this.z = 5
    const stamp = this.add(new Sprite(this.res.picture('stamp')), 9).setAnchor(0.5, 0.06)
    stamp.place(142, 190).opacity = 0
    stamp.run(
      sequence(
        delay(0.6),
        fadeTo(0.15, 255),
        delay(0.25),
        moveTo(0.167, 48, 16).ease(ease.quadIn),
        delay(0.12),
        moveTo(0.25, 102, 170).ease(ease.quadOut),
        fadeTo(0.15, 0),
        remove(),
      ),
    )
    this.after(1, () => (this.signed.visible = true))
    this.after(1.167, () => {
      play('Tick')
      this.check.visible = true
      this.check.setScale(1.25).run(scaleTo(0.2, 1))
    })
    this.after(1.5, () => {
      play('Coin1')
      toss()
    })
  }
}

/** What a whole week brings. */
class Week extends Sprite {
  private readonly clear: Sprite

  constructor(res: Bundle, amount: number) {
    super(res.picture('dl_btn_extra'))
    this.add(gold(res, amount), 1).place(126, 48).fit(104)
    this.clear = this.add(new Sprite(res.picture('dl_clear')), 2).place(this.width / 2, this.height / 2 + 2)
    this.clear.visible = false
  }

  setState(state: DayState, done: boolean): void {
    this.clear.visible = state === DAYILY_DAY_STATE.SIGNIN || (state === DAYILY_DAY_STATE.TODAY && done)
  }

  handle_get_week_reward(play: (name: string) => void, toss: () => void): void {
    this.z = 5
    this.after(2.333, () => land(this.clear))
    this.after(2.933, () => {
      play('Coin2')
      toss()
    })
  }
}

/** Four weeks in which every day brings something. The server has signed today before this opens. */
export class DailyLoginLayer extends Page<Calendar> {
  private readonly _days: Day[]
  private readonly _weeks: Week[]
  private readonly _perfect_award_check: Node
  private readonly coins: Coins
  private cross?: Node

  constructor(opening: Opening<Calendar>) {
    super(opening)
    const { res, data, app } = opening
    const { panel } = this
    panel.add(new Sprite(res.picture('dl_bg'))).place(640, 360)
    panel.add(new Label('A gift for every day', TITLE), 1).place(640, 672)
    const words = { font: 'Lilita', size: 24, outline: 2, outlineColor: 0x1b0633 }
    const line = (text: string, y: number) => panel.add(new Label(text, { ...words, color: 0xffe9c8 }), 1).place(640, y)
    line('Come every day and get', 612).x -= 40
    panel.add(gold(res, data.dailyaward), 1).setAnchor(0, 0.5).place(732, 612).setScale(0.9)
    line('A week without a gap brings the gift at its end', 584)
    line('All four weeks bring the great award', 556)

    // Each week stands a little to the right of the one above it.
    const put = <T extends Sprite>(cell: T, x: number, week: number) =>
      panel.add(cell, 2).place(x + 29 * week + cell.width / 2, 438 - 93 * week + cell.height / 2)
    this._days = Array.from({ length: WEEKS * DAYS }, (_, i) =>
      put(new Day(res, i + 1), 192 + 96 * (i % DAYS), Math.floor(i / DAYS)),
    )
    this._weeks = Array.from({ length: WEEKS }, (_, i) => put(new Week(res, data.weekaward[i] ?? 0), 864, i))

    const perfect = panel.add(new Sprite(res.picture('perfect')), 1).place(640, 92)
    perfect.add(new Label('All 28 days', { ...words, size: 30 })).place(200, 48)
    perfect.add(gold(res, data.signallaward)).place(500, 48).setScale(1.3)
    this._perfect_award_check = perfect.add(new Sprite(res.picture('dl_check')), 1).place(700, 46)
    this._perfect_award_check.visible = false
    this.coins = this.panel.add(new Coins(res.clip('coin')), 5)
    if (data.issignall) {
      const { width, height } = perfect
      perfect.add(new Stretched(res.picture('dl_frame_check'), 30, width + 8, height + 8)).place(width / 2, height / 2)
      const light = panel.add(new Particles(app.art.particles('zoom_out')), 3).place(640, 92)
      light.setScale(1.4)
    }
  }

  override onEnter(): void {
    super.onEnter()
    const { dailystate, weekstate, todaycomplete, issignall, getweekaward } = this.opening.data
    for (const [i, day] of this._days.entries()) day.setState(dailystate[i] ?? 0, todaycomplete)
    for (const [i, week] of this._weeks.entries()) week.setState(weekstate[i] ?? 0, todaycomplete)
    if (todaycomplete) {
      this._perfect_award_check.visible = issignall
      return this.allowClose()
    }
    const play = (name: string) => void this.app.engine.sound.effect(`sound/sfx/${name}.mp3`)
    const day = this._days[dailystate.indexOf(DAYILY_DAY_STATE.TODAY)]
    day?.handle_Today_Login_Event(play, () => this.toss(day, 12))
    const week = getweekaward > 0 ? this._weeks[weekstate.indexOf(DAYILY_DAY_STATE.TODAY)] : undefined
    week?.handle_get_week_reward(play, () => this.toss(week, 60, 1.2))
    if (issignall) this.handle_get_all_sign_in_award(play)
    else this.after(week ? 4.833 : 2.333, () => this.allowClose())
  }

  /** Everything is shown before. */
  protected override get closable(): boolean {
    return this.cross !== undefined
  }

  private allowClose(): void {
    this.cross = this.addClose(1226, 680)
  }

  /** Its own page shows the award for all days, and closes this one. */
  private handle_get_all_sign_in_award(play: (name: string) => void): void {
    this.after(4.933, () => {
      play('Tick')
      land(this._perfect_award_check)
    })
    this.after(5.433, () => {
      const award: PaidAward = {
        cur_pageid: PAGE_ID.DAILY_LOGIN_EVENT,
        num: this.opening.data.signallaward,
        subtitleres: 'congrats_03',
      }
      this.app.pages.queue(PAGE_ID.SHARED_COLLECT, award)
      this.expectPage(PAGE_ID.SHARED_COLLECT, () => this.allowClose())
    })
  }

  private toss(from: Node, count: number, over = 0.25): void {
    this.coins.toss(from, count, { over, speed: [620, 200], angle: [90, 40], size: 0.6 })
    this.after(over + 0.5, () => this.app.model.showCredit())
  }
}

export const page: PageModule = { res, clips: COIN.clips, make: (opening) => new DailyLoginLayer(opening) }
