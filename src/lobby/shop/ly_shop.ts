import {
  type Bundle,
  Button,
  delay,
  ease,
  fadeTo,
  forever,
  Label,
  Node,
  rotateTo,
  Shape,
  Sprite,
  scaleTo,
  sequence,
  type TextStyle,
} from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import type { ShopRow } from '../../model/protocol'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { SMALL, TITLE } from '../../ui/style'
import { sway } from '../../ui/sway'

/** The board has room for so many packages. */
const ROWS = 6
const PITCH = 80
/** Seconds after which what stands out is shown once more. */
const AGAIN = 3
/** Seconds for which the hints stay. */
const HINTS = 3

/** Where stars twinkle on the title, and how large. */
const STARS = [
  [-112, 14, 0.5],
  [70, 20, 0.4],
  [-30, -16, 0.35],
  [116, -8, 0.5],
] as const

const SALES: Readonly<Record<number, string>> = { 1: 'coinstore_sale_best', 2: 'coinstore_sale_most' }
const XP_TAGS: Readonly<Record<number, string>> = { 1: 'coinstore_buy_xp_best', 2: 'coinstore_buy_xp_normal' }

const NUMBER: TextStyle = { font: 'Titan', size: 26, outline: 3, outlineColor: 0x1d0740 }
/** Small, but readable on a phone. */
const NOTE: TextStyle = { ...SMALL, size: 20 }
const PRICE: TextStyle = { font: 'Titan', size: 33, outline: 3, outlineColor: 0x0a4a18 }

const RES: Record<string, string> = {
  coinstore_buy_frame: 'shop/board.webp',
  coinstore_buy_line_g: 'shop/line_g.webp',
  coinstore_buy_line_p: 'shop/line_p.webp',
  coinstore_buy_frame_p: 'shop/extra.webp',
  coinstore_buy_xp_best: 'shop/xp_best.webp',
  coinstore_buy_xp_normal: 'shop/xp_normal.webp',
  coinstore_sale_best: 'shop/sale_best.webp',
  coinstore_sale_most: 'shop/sale_most.webp',
  coinstore_buy_btn_buy_up: 'shop/btn_buy_up.webp',
  coinstore_buy_btn_buy_down: 'shop/btn_buy_down.webp',
  star: 'slotui/common/bigwin/anm/star_02.webp',
  // Digits in cells of 15 x 54
  shopstore_coin_num: 'shop/num_coin.webp',
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((i) => [`buy_treasure_0${i}`, `shop/treasure_0${i}.webp`])),
}

/** A package of coins: what it holds, what it grows to, and its price. */
class ShopItem extends Sprite {
  readonly usd_btn: Button

  constructor(res: Bundle, row: ShopRow, buy: () => void) {
    const marked = SALES[row.tagtype] !== undefined
    super(res.picture(marked ? 'coinstore_buy_line_p' : 'coinstore_buy_line_g'))
    const { index, credit, oricredit, offerpercent, aftercredit, xpboostdays, xpboosttype, cash } = row
    this.addTreasure(res, index, marked)

    const reduced = oricredit !== credit
    this.add(new Label(formatNumber(credit), NUMBER)).place(268, 54)
    const before = this.add(new Label(reduced ? `was ${formatNumber(oricredit)}` : 'regular price', NOTE))
    before.place(268, 26)
    if (reduced)
      this.add(new Shape(), 1).line(
        [
          { x: 268 - before.width / 2, y: 25 },
          { x: 268 + before.width / 2, y: 25 },
        ],
        2,
        0xff6a8a,
      )

    const extra = this.add(new Sprite(res.picture('coinstore_buy_frame_p'))).place(432, 43)
    extra
      .add(new Label(`+${formatNumber(offerpercent)}%`, { ...NUMBER, size: 27, outlineColor: 0x5a0420 }))
      .place(66, 34)
      .fit(78)

    const font = { picture: res.picture('shopstore_coin_num'), width: 15, height: 54, cells: PANEL_DIGITS }
    this.add(new NumberLabel(font, aftercredit, formatNumber))
      .place(636, 42)
      .fit(280)

    if (xpboostdays) {
      const tag = this.add(new Node()).place(776, 9)
      const picture = XP_TAGS[xpboosttype]
      if (picture) tag.add(new Sprite(res.picture(picture))).setAnchor(0)
      const words = ['2x XP', xpboostdays === 1 ? '1 day' : `${xpboostdays} days`]
      words.forEach((text, i) => {
        const label = new Label(text, { ...NUMBER, size: 20, outline: 2 })
        tag.add(label.fit(62)).place(76, i ? 26 : 45)
      })
    }

    const [normal, pressed] = [res.picture('coinstore_buy_btn_buy_up'), res.picture('coinstore_buy_btn_buy_down')]
    // While the store is open, prices look as always.
    this.usd_btn = this.add(new Button({ normal, pressed, disabled: normal }, buy), 1)
    this.usd_btn.place(1008, 42)
    this.usd_btn
      .add(new Label(`$${cash}`, PRICE), 1)
      .place(102, 42)
      .fit(160)
  }

  /** Small ones lie still, larger ones hop now and then, and those that stand out don't come to rest. */
  private addTreasure(res: Bundle, index: number, marked: boolean): void {
    const treasure = this.add(new Sprite(res.picture(`buy_treasure_0${index}`)), 1).setAnchor(0.5, 0.1)
    treasure.place(92, 8)
    if (!marked && index >= 5) return
    const hop = sequence(
      scaleTo(0.1, 1.08, 0.88),
      scaleTo(0.14, 0.95, 1.12).ease(ease.quadOut),
      scaleTo(0.12, 1.05, 0.94),
      scaleTo(0.14, 1),
    )
    treasure.run(forever(sequence(hop, delay(marked ? 0.7 : AGAIN - hop.duration))))
  }
}

/** Sells coins for real money. What is offered, and for how much, is the lobby server's choice. */
export class ShopLayer extends Page<{ shop_content: ShopRow[] }> {
  private readonly _anm_shop_item: ShopItem[] = []
  private readonly _anm_shop_item1: Sprite[] = []

  constructor(opening: Opening<{ shop_content: ShopRow[] }>) {
    super(opening)
    const { res, data } = opening
    const board = this.panel.add(new Sprite(res.picture('coinstore_buy_frame'))).place(640, 358)
    const middle = 618
    this.addTitle(board, middle)
    const top = 522
    data.shop_content.slice(0, ROWS).forEach((row, i) => {
      const item = board.add(new ShopItem(res, row, () => void this.buy(row.shopid, row.cash)), 1)
      item.place(middle, top - PITCH * i)
      this._anm_shop_item.push(item)
      const sale = SALES[row.tagtype]
      if (!sale) return
      const banner = board.add(new Sprite(res.picture(sale)), 3).place(middle - 126, top - PITCH * i + 33)
      this._anm_shop_item1.push(banner)
    })
    board
      .add(new Label('Coins are for playing. They are not money and can’t be paid out.', NOTE), 1)
      .setAnchor(0, 0.5)
      .place(60, 57)
    board.add(new Label('Paid safely through your store', NOTE), 1).setAnchor(1, 0.5).place(1176, 57)
    this.addClose(1232, 676)
    // Hints for whoever comes in; then the view is free.
    for (const [text, x] of [
      ['Your coins come\nat once', 250],
      ['Your level adds\na bonus on top', 986],
    ] as const) {
      const hint = board.add(new Label(text, { ...NUMBER, size: 21, color: 0xffe9a8 }), 1).place(x, 666)
      hint.run(sequence(delay(HINTS), fadeTo(0.5, 0)))
    }
    this.playShopAnm()
    this.every(AGAIN, () => this.playShopAnm())
  }

  /** The title moves under the light of stars, above what holds for all packages. */
  private addTitle(board: Node, middle: number): void {
    const { res } = this.opening
    const title = board.add(new Label('Coin shop', { ...TITLE, size: 50 }), 1).place(middle, 664)
    sway(title)
    STARS.forEach(([x, y, size], i) => {
      const star = board.add(new Sprite(res.picture('star')), 2).place(middle + x, 664 + y)
      star.setScale(0).glow = true
      const twinkle = [scaleTo(0.3, size).ease(ease.quadOut), scaleTo(0.4, 0)]
      star.run(forever(sequence(delay(0.5 * i), ...twinkle, delay(0.5 * (STARS.length - i)))))
    })
    const words = ['Extra coins in every package', 'Also with your first purchase']
    words.forEach((text, i) => {
      board.add(new Label(text, { ...TITLE, size: 20, outline: 2 }), 1).place(middle, 614 - 21 * i)
    })
  }

  /** The banners of what stands out, one after the other. */
  playShopAnm(): void {
    this._anm_shop_item1.forEach((banner, i) => {
      banner.run(
        sequence(
          delay(0.5 * i),
          scaleTo(0.12, 1.12).ease(ease.quadOut),
          rotateTo(0.08, 5),
          rotateTo(0.1, -5),
          rotateTo(0.08, 0),
          scaleTo(0.16, 1),
        ),
      )
    })
  }

  protected override onSale(on: boolean): void {
    for (const { usd_btn } of this._anm_shop_item) usd_btn.enabled = on
  }

  /** Prices still look as always, so whoever taps one is told how to go on. */
  protected override onUnsettled(): void {
    const tell = () => this.app.dialogs.tell('One moment', 'To buy more, please open the shop again.')
    for (const { usd_btn } of this._anm_shop_item) usd_btn.onPress = tell
    this.onSale(true)
  }
}

export const page: PageModule = { res: RES, make: (opening) => new ShopLayer(opening) }
