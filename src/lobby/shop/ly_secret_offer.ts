import {
  Button,
  ease,
  fadeTo,
  forever,
  Label,
  type Node,
  Skeleton,
  scaleTo,
  sequence,
  type TextStyle,
} from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { NumberLabel, Timeline } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import { type Opening, Page, type PageModule } from '../../ui/page'

interface Offer {
  buycredit: number
  cost: string
  shopid: string
}

/** Seconds until the offer stands, and until the player may turn away. */
const [BEGIN, CLOSE] = [1, 4]

const PRICE: TextStyle = { font: 'Titan', size: 48, outline: 4, outlineColor: 0x0a4a18 }

const RES = {
  // Clips "begin" and "loop"
  secret_offer_json: 'secret_offer/offer.skel.json',
  so_btn_buy_up: 'secret_offer/btn_buy_up.webp',
  so_btn_buy_down: 'secret_offer/btn_buy_down.webp',
  so_btn_buy_non: 'secret_offer/btn_buy_non.webp',
  // Digits in cells of 33 x 104
  so_num_coins: 'secret_offer/num_coins.webp',
}

/** One package for whoever runs out of coins. */
export class SecretOfferLayer extends Page<Offer> {
  private readonly anm: Skeleton
  private readonly coins: NumberLabel
  private readonly buyButton: Button
  private cross?: Node

  constructor(opening: Opening<Offer>) {
    super(opening)
    const { res, data } = opening
    const { panel } = this
    this.anm = panel.add(new Skeleton(res.skeleton('secret_offer_json'))).place(640, 360)
    const font = { picture: res.picture('so_num_coins'), width: 33, height: 104, cells: PANEL_DIGITS }
    this.coins = panel
      .add(new NumberLabel(font, data.buycredit, formatNumber), 1)
      .place(640, 202)
      .fit(640)
    const look = (name: string) => res.picture(`so_btn_buy_${name}`)
    this.buyButton = panel.add(
      new Button(
        { normal: look('up'), pressed: look('down'), disabled: look('non') },
        () => void this.buy(data.shopid, data.cost),
      ),
      1,
    )
    this.buyButton.place(640, 76)
    this.buyButton
      .add(new Label(`$${data.cost}`, PRICE), 1)
      .place(160, 57)
      .fit(260)
  }

  override onEnter(): void {
    const { app, anm, coins, buyButton: buy } = this
    app.click()
    app.engine.sound.effect('sound/sfx/WitchIn.mp3')
    anm.play('begin', { length: BEGIN })
    anm.play('loop', { queue: true, loop: true })
    coins.opacity = buy.opacity = 0
    new Timeline(this, [
      [
        BEGIN,
        () => {
          for (const node of [coins, buy]) node.run(fadeTo(0.2, 255))
          const breathe = (size: number) => scaleTo(0.5, size).ease(ease.sineInOut)
          buy.run(forever(sequence(breathe(1.06), breathe(1))))
        },
      ],
      [
        CLOSE,
        () => {
          this.cross = this.addClose(1060, 628)
        },
      ],
    ])
  }

  protected override get closable(): boolean {
    return this.cross !== undefined
  }

  /** Whoever turns the offer down on the street sees what else there is. */
  protected override turnAway(): void {
    const { pages, visits } = this.app
    super.turnAway()
    if (!visits.game) pages.queue(PAGE_ID.SHOP)
  }

  protected override onSale(on: boolean): void {
    this.buyButton.enabled = on
  }
}

export const page: PageModule = { res: RES, make: (opening) => new SecretOfferLayer(opening) }
