import { Button, Fill, Label, Node, Sprite } from '../../engine'
import { formatNumber, formatNumberandUnit } from '../../lib/lib_func'
import type { Camp } from '../../model/protocol'
import type { App } from '../../ui/app'
import { numberLabel } from '../../ui/digits'
import type { Opening } from '../../ui/page'
import { SMALL, TITLE } from '../../ui/style'

/** The pages of the clans share their pictures. */
export const campRes = Object.fromEntries(
  ['cc_bg_elf', 'cc_bg_orc', 'cc_elf_flag_up', 'cc_orc_flag_up', 'cc_reward_bg'].map((key) => [
    key,
    `camp/${key}.webp`,
  ]),
)

type Res = Opening['res']

/** The evening sky behind the clans, each on its own side; or one clan's on both. */
export function campSky(app: App, res: Res, left = 0, right = 1): Node {
  const sky = new Fill(app.engine.topMargin, 1280, 720)
  ;[left, right].forEach((clan, side) => {
    const half = sky.add(new Sprite(res.picture(clan ? 'cc_bg_orc' : 'cc_bg_elf'))).setAnchor(0)
    half.place(side ? 1280 : 0, 0).setScale(side ? -1 : 1, 1)
  })
  return sky
}

/** What a clan asks for, or gives to whoever joins it. */
export class AwardOrCost extends Node {
  constructor(app: App, res: Res, coins: number) {
    super()
    const board = this.add(new Sprite(res.picture('cc_reward_bg')))
    const words = board.add(new Label(coins > 0 ? 'YOU GET' : 'FEE', { ...TITLE, size: 24 }))
    words.setAnchor(0, 0.5).place(30, board.height / 2 + 5)
    const number = board.add(numberLabel(app)).setAnchor(1, 0.5)
    number.format = formatNumber
    number.number = Math.abs(coins)
    number.place(board.width - 28, board.height / 2 + 4).fit(190)
    this.visible = coins !== 0
  }
}

/** What a clan has played today, and how much of the map is its own. */
export class Standing extends Node {
  constructor(app: App, { occupiedpercent = 0, todaytotalbet = 0 }: Partial<Camp> = {}) {
    super()
    for (const [x, words, text] of [
      [-92, 'Played today', formatNumberandUnit(todaytotalbet, false, false)],
      [92, 'Of the map', `${formatNumber(occupiedpercent)}%`],
    ] as const) {
      const number = this.add(numberLabel(app)).place(x, 14)
      number.text = text
      number.fit(150)
      this.add(new Label(words, { ...SMALL, size: 20, color: 0xffffff })).place(x, -14)
    }
  }
}

/** A clan's banner with its standing, and what joining it brings or costs, if that is to be shown. */
export class SideDetail extends Button {
  constructor(app: App, res: Res, side: number, camp: Camp | undefined, coins = 0, onPress?: () => void) {
    super({ normal: res.picture(side ? 'cc_orc_flag_up' : 'cc_elf_flag_up') }, onPress)
    // It can be pressed even when its picture is missing.
    this.setSize(430, 560)
    const middle = this.width / 2
    this.add(new Standing(app, camp), 1).place(middle, 178)
    this.add(new AwardOrCost(app, res, coins), 1).place(middle, 108)
    if (!onPress) this.touch = undefined
  }
}
