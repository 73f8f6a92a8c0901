import {
  type Bundle,
  Button,
  delay,
  Edge,
  ease,
  fadeTo,
  forever,
  Label,
  moveTo,
  Node,
  Particles,
  rotateBy,
  Skeleton,
  Sprite,
  scaleTo,
  sequence,
  type TextStyle,
} from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { CountUp, MoneyRain, NumberLabel } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { Bought } from '../../ui/awards'
import { flyCoins } from '../../ui/coin_flight'
import { LOBBYSOUND } from '../../ui/lobby_sound'
import { type Opening, Page, type PageModule } from '../../ui/page'

/** Seconds until the title stands. */
const TITLE = 1.5
/** A count can't be skipped before it has run for so long. */
const PATIENCE = 2
/** Seconds from the end of the last count until the coins can be collected. */
const REST = 1.267
/** Seconds that everything takes to go. */
const END = 0.5

/** Paper that falls from above, in these colours. */
const PAPER = [0xff5aa8, 0xffd23c, 0x5ad1ff, 0xb07bff]

const RES = {
  anm_collect_title_json: 'collect/title.skel.json',
  anm_ticker_tape_plist: 'collect/ticker_tape.particles.json',
  collect_rays: 'collect/rays.webp',
  collect_heap: 'collect/heap.webp',
  collect_elf: 'collect/elf.webp',
  collect_orc: 'collect/orc.webp',
  collect_lv: 'collect/level_bonus.webp',
  collect_xp: 'collect/xp_boost.webp',
  collect_btn_up: 'collect/btn_up.webp',
  collect_btn_down: 'collect/btn_down.webp',
  collect_btn_non: 'collect/btn_non.webp',
  // Digits in cells of 50 x 186
  collect_num: 'collect/num_collect.webp',
  money_plist: 'slotui/common/bigwin/anm/money.sheet.json',
  star_01: 'slotui/common/bigwin/anm/star_01.webp',
  star_02: 'slotui/common/bigwin/anm/star_02.webp',
}

const NUMBER: TextStyle = { font: 'Titan', size: 34, color: 0xffd34d, outline: 3, outlineColor: 0x3a0d00 }

/** What came on top of a purchase: a sign, on which the number appears a little later. */
class Extra extends Node {
  private readonly number: Label

  constructor(
    res: Bundle,
    sign: string,
    text: string,
    private readonly play: (name: string) => void,
  ) {
    super()
    const face = this.add(new Sprite(res.picture(sign)))
    this.number = face.add(new Label(text, NUMBER), 1).place(213, 54).fit(160)
    this.setScale(0).number.opacity = 0
  }

  show(): void {
    this.play('BarinRise')
    this.run(scaleTo(0.45, 1).ease(ease.backOut))
    this.after(0.5, () => {
      this.play('BarinHit')
      this.number.run(fadeTo(0.25, 255))
      this.run(sequence(scaleTo(0.08, 1.12), scaleTo(0.18, 1)))
    })
  }
}

/** The celebration after every purchase: counts the coins up, then what the player's level adds. */
export class CollectLayer extends Page<object, Bought> {
  private readonly title: Skeleton
  private readonly rays: Sprite
  private readonly paper = new Node()
  private readonly rain: MoneyRain
  private readonly guests = new Node()
  private readonly amount: NumberLabel
  private readonly counter: CountUp
  private readonly button: Button
  private readonly lv?: Extra
  private readonly xp?: Extra
  /** A touch may end the running count. */
  private skippable = false

  constructor(opening: Opening<object, Bought>) {
    super(opening)
    const { res, custom, app } = opening
    const { panel } = this
    const { sound } = app.engine
    this.touch = { anywhere: true, begin: () => this.skip() }
    // The broken piggy stays to be seen.
    this.backdrop.visible = custom.cur_pageid !== PAGE_ID.PIGGY_BANK

    this.rays = panel.add(new Sprite(res.picture('collect_rays'))).place(640, 400)
    this.rays.setScale(0).glow = true
    this.rays.run(scaleTo(0.8, 3.4).ease(ease.cubicOut))
    this.rays.run(forever(rotateBy(24, 360)))
    panel.add(this.paper).place(640, 740)
    for (const color of PAPER) this.paper.add(new Particles(res.particles('anm_ticker_tape_plist'))).color = color
    const stars = [res.picture('star_01'), res.picture('star_02')]
    this.rain = panel.add(new MoneyRain(res.clip('money'), stars, { width: 1280, height: 720, bottom: 0 }), 1)
    panel.add(this.guests, 2)
    this.invite()

    this.title = panel.add(new Skeleton(res.skeleton('anm_collect_title_json')), 3).place(640, 444)
    this.title.setScale(0.84)
    const font = { picture: res.picture('collect_num'), width: 50, height: 186, cells: PANEL_DIGITS }
    this.amount = panel.add(new NumberLabel(font, 0, formatNumber), 5).place(640, 346)
    this.amount.visible = false
    this.counter = this.add(
      new CountUp((value) => {
        this.amount.number = value
        this.amount.fit(1120)
      }),
    )

    const play = (name: string) => void sound.effect(`sound/sfx/${name}.mp3`)
    const { cur_pageid, levelbonuspercent, xpboost } = custom
    const boosted = xpboost > 0 && (cur_pageid === PAGE_ID.SHOP || cur_pageid === PAGE_ID.LUCK_BUY)
    const aside = boosted ? 180 : 0
    if (levelbonuspercent > 0)
      this.lv = panel.add(new Extra(res, 'collect_lv', `+${levelbonuspercent}%`, play), 4).place(640 - aside, 222)
    if (boosted)
      this.xp = panel
        .add(new Extra(res, 'collect_xp', xpboost === 1 ? '1 DAY' : `${xpboost} DAYS`, play), 4)
        .place(levelbonuspercent > 0 ? 640 + aside : 640, 222)

    const look = { normal: 'collect_btn_up', pressed: 'collect_btn_down', disabled: 'collect_btn_non' }
    this.button = panel.add(
      new Button(
        {
          normal: res.picture(look.normal),
          pressed: res.picture(look.pressed),
          disabled: res.picture(look.disabled),
        },
        () => this.close(),
      ),
      6,
    )
    this.button.place(640, 96).visible = false
    this.button.enabled = false
  }

  /** Both clans come to see, each in its corner of the screen and behind a heap of treasure. */
  private invite(): void {
    const { res } = this.opening
    const { topMargin } = this.app.engine
    for (const [who, side] of [
      ['collect_elf', -1],
      ['collect_orc', 1],
    ] as const) {
      const x = 640 + side * 452
      const floor = this.guests.add(new Edge(topMargin, 'lower'))
      const corner = floor.add(new Edge(topMargin, side < 0 ? 'left' : 'right'))
      const host = corner.add(new Sprite(res.picture(who))).place(x, -190)
      const nod = sequence(moveTo(0.5, x, 166).ease(ease.sineInOut), moveTo(0.5, x, 150).ease(ease.sineInOut))
      host.run(sequence(delay(0.7), moveTo(0.5, x, 150).ease(ease.backOut), forever(nod)))
      const heap = corner.add(new Sprite(res.picture('collect_heap')), 1).place(640 + side * 410, -130)
      heap.setScale(-side, 1)
      heap.run(sequence(delay(0.4), moveTo(0.5, heap.x, 118).ease(ease.backOut)))
    }
  }

  override onEnter(): void {
    const { sound } = this.app.engine
    sound.fadeMusic(0.1, 0.3)
    this.add(LOBBYSOUND.Collect(sound)).play(true)
    this.title.play('start', { length: TITLE })
    this.title.play('loop', { queue: true, loop: true })
    const { num, levelbonuscredit, cur_pageid } = this.opening.custom
    // The broken piggy bank is part of the show; other sellers step back.
    if (cur_pageid === PAGE_ID.PIGGY_BANK) this.backdrop.visible = false
    else this.app.pages.get(cur_pageid)?.run(fadeTo(0.5, 0))
    this.after(TITLE, () => {
      this.button.visible = true
      this.amount.visible = true
      this.amount.run(sequence(scaleTo(0, 0.4), scaleTo(0.25, 1).ease(ease.backOut)))
      this.count(num, () => this.addBonus(num + levelbonuscredit))
    })
  }

  override onExit(): void {
    this.app.engine.sound.fadeMusic(1, 0.5)
  }

  private count(to: number, then: () => void): void {
    this.counter.count(this.counter.value, to, () => {
      this.skippable = false
      then()
    })
    this.after(PATIENCE, () => {
      this.skippable = this.counter.running
    })
  }

  private skip(): undefined {
    if (!this.skippable) return
    this.skippable = false
    this.counter.skip()
  }

  private addBonus(total: number): void {
    const { lv } = this
    if (!lv) return this.count(total, () => this.rest())
    lv.show()
    // The sign comes, its number follows, and both are seen for a second.
    this.after(2, () => this.count(total, () => this.rest()))
  }

  private rest(): void {
    this.amount.run(sequence(scaleTo(0.1, this.amount.scaleX * 1.15), scaleTo(0.3, this.amount.scaleX)))
    this.xp?.show()
    this.after(REST, () => {
      this.button.enabled = true
      this.button.run(forever(sequence(scaleTo(0.5, 1.06).ease(ease.sineInOut), scaleTo(0.5, 1).ease(ease.sineInOut))))
    })
  }

  protected override get closable(): boolean {
    return this.button.enabled
  }

  /** Whoever wants to go collects. */
  protected override turnAway(): void {
    const { app, button, title } = this
    const { cur_pageid } = this.opening.custom
    button.enabled = button.visible = false
    app.engine.sound.effect('sound/sfx/BuyClick.mp3')
    flyCoins(app, this.amount)
    this.rain.remove()
    title.play('end', { length: END })
    this.paper.run(scaleTo(END, 1.1, 3.3))
    for (const piece of [this.rays, this.paper, this.amount, this.lv, this.xp]) piece?.run(fadeTo(END, 0))
    this.guests.run(moveTo(END, 0, -380).ease(ease.backIn))
    const leaving = sequence(delay(END / 2), fadeTo(END / 2, 0))
    for (const page of [this, app.pages.get(cur_pageid)]) {
      page?.run(leaving)
      page?.vanish(END)
    }
  }
}

export const page: PageModule = {
  res: RES,
  clips: { money: { prefix: 'FX_money', count: 17 } },
  make: (opening) => new CollectLayer(opening),
}
