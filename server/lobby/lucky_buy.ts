import type { LuckyOffer, LuckySymbol } from '../../src/model/protocol'
import type { Random } from '../../src/slotgame/math/game_rules'
import type { Account } from '../account'
import { require } from './call'
import type { Goods } from './shop'

/** What the three reels can show, from small to great. A price is that of its product. */
const DAYS = [1, 1, 1, 2, 2, 3, 3, 5, 5, 7]
const COINS = [200_000, 450_000, 700_000, 1_000_000, 1_300_000, 1_900_000, 2_800_000, 4_500_000, 6_500_000, 10_000_000]
const PRICES = ['0.99', '1.99', '2.99', '3.99', '4.99', '6.99', '9.99', '14.99', '19.99', '29.99']
const productOf = (step: number): string => `luckybuy_lv_${String(step + 1).padStart(2, '0')}`

/** The order in which the reels carry these steps. */
const ORDER = [0, 4, 8, 2, 6, 1, 5, 9, 3, 7]

/** The strips of the reels. The upper steps have the finer symbols. */
export const LUCKY_REELS: LuckySymbol[][] = [DAYS, COINS, PRICES].map((pays, reel) =>
  ORDER.map((step) => ({ sym: step < 6 ? reel : reel + 3, pay: pays[step]! })),
)

/** Draws an offer. The coins are worth their price, and often more. */
export function drawLucky(random: Random): number[] {
  const step = () => Math.floor(random() * ORDER.length)
  const price = step()
  const coins = Math.min(ORDER.length - 1, price + Math.floor(random() * 3))
  return [step(), ORDER.indexOf(coins), ORDER.indexOf(price)]
}

/** What the reels offer where they stand. */
export const luckyOffer = (rng: readonly number[]): LuckyOffer[] =>
  rng.map((at, reel) => ({ pay: LUCKY_REELS[reel]![at]!.pay, shopid: productOf(ORDER[rng[2]!]!) }))

/**
 * Whoever pays gets what was shown last for that product: by now the reels may have turned again, or a parent may have paid
 * for the same offer.
 */
export function sellLucky({ lucky }: Account, shopid: string): Goods {
  const step = PRICES.findIndex((_, i) => productOf(i) === shopid)
  require(step >= 0)
  const isLast = luckyOffer(lucky.rng)[2]!.shopid === shopid
  if (isLast) lucky.canbuy = false
  const rng = isLast ? lucky.rng : lucky.earlier[shopid]
  // Of offers that were made before they were kept, only the price is known.
  if (!rng) return { coins: COINS[step]! }
  const [days, coins] = luckyOffer(rng)
  return { coins: Number(coins!.pay), boostDays: Number(days!.pay) }
}
