import { COMMAND, sellerOf } from '../../src/model/g_variable'
import type { PurchaseResult, ShopRow, WheelAward } from '../../src/model/protocol'
import { randomName } from '../../src/platform/random_name'
import { isKey } from '../store/store'
import { type Call, type Handlers, int, require, text } from './call'
import { levelOf } from './levels'
import { sellLucky } from './lucky_buy'
import { breakPiggy, piggyCountdown, piggyOf } from './piggy'
import { SUPER_WHEEL, turnWheel } from './wheel'

const DAY = 86_400

const row = (
  shopid: string,
  cash: string,
  credit: number,
  offerpercent: number,
  { days = 0, tagtype = 0, was = credit } = {},
): Omit<ShopRow, 'index'> => ({
  shopid,
  cash,
  credit,
  oricredit: was,
  offerpercent,
  aftercredit: Math.round(credit * (1 + offerpercent / 100)),
  xpboostdays: days,
  xpboosttype: days >= 7 ? 1 : 2,
  tagtype,
})

/** What the shop sells. A buyer gets the coins with the extra. */
const SHOP: readonly Omit<ShopRow, 'index'>[] = [
  row('shopmall_lv_06', '99.99', 24_000_000, 25, { days: 7, tagtype: 1, was: 18_000_000 }),
  row('shopmall_lv_05', '49.99', 10_000_000, 20, { days: 3 }),
  row('shopmall_lv_04', '19.99', 3_500_000, 20, { days: 1, tagtype: 2, was: 2_800_000 }),
  row('shopmall_lv_03', '9.99', 1_600_000, 10),
  row('shopmall_lv_02', '4.99', 700_000, 10),
  row('shopmall_lv_01', '1.99', 250_000, 10),
]
const PIGGY = { shopid: 'piggy_lv_01', cash: '1.99' }
const OFFER = { shopid: 'secretoffer_lv_01', cost: '0.99', buycredit: 200_000 }
export const WHEEL_TURN = { shopid: 'wheel_lv_01', cash: '2.99' }

/** What a buyer gets. */
export interface Goods {
  coins: number
  /** Days of double experience. */
  boostDays?: number
  content?: WheelAward
}

/** How each page pays a product out, by the number that the purchase gives the page. */
const COUNTERS: readonly (((call: Call, shopid: string) => Goods) | undefined)[] = [
  (_call, shopid) => {
    const wanted = SHOP.find((one) => one.shopid === shopid)
    require(wanted)
    return { coins: wanted.aftercredit, boostDays: wanted.xpboostdays }
  },
  ({ account }, shopid) => sellLucky(account, shopid),
  ({ account, now }, shopid) => {
    require(shopid === PIGGY.shopid)
    return { coins: breakPiggy(account, now) }
  },
  (_call, shopid) => {
    require(shopid === OFFER.shopid)
    return { coins: OFFER.buycredit }
  },
  ({ accounts }, shopid) => {
    require(shopid === WHEEL_TURN.shopid)
    const content = turnWheel(accounts.random, SUPER_WHEEL)
    return { coins: content.award, content }
  },
]

/** What a player's level adds to purchases, in percent. */
export const levelBonusPercent = (level: number): number => Math.min(100, level)

/** A store's record pays once, whoever brings it; its player gets the same answer for it again. */
async function purchase(call: Call, transaction: string): Promise<PurchaseResult> {
  const { account, accounts, now, server } = call
  const [shopid, page] = [text(call, 'shopid'), int(call, 'num')]
  const key = `receipt/${transaction}`
  require(isKey(key))
  const [known] = await call.read(key)
  if (known) {
    const { memberid, answer } = JSON.parse(known.text)
    require(memberid === account.memberid)
    return { ...answer, credit: account.credit }
  }
  const counter = COUNTERS[page]
  require(counter && !server.test.refuseReceipts)
  const { coins, boostDays = 0, content } = counter(call, shopid)
  const percent = levelBonusPercent(levelOf(account).level)
  const bonus = Math.floor((coins * percent) / 100)
  if (boostDays) account.boostUntil = Math.max(now, account.boostUntil) + boostDays * DAY
  accounts.credit(account, coins + bonus, 'purchase')
  const answer: PurchaseResult = {
    result: 0,
    xpboostdays: boostDays,
    levelbonuspercent: percent,
    levelbonuscredit: bonus,
    buycredit: coins,
    credit: account.credit,
    content,
  }
  const receipt = { memberid: account.memberid, answer }
  accounts.book.keep(account, { put: { key, text: JSON.stringify(receipt), was: '' } })
  return answer
}

/** A store's record, which pages up to version 1.5 send as a text. */
function recordOf(content: unknown): { id?: unknown; transaction?: unknown } | null {
  if (typeof content !== 'string') return content as object
  try {
    return JSON.parse(content)
  } catch {
    return null
  }
}

export const shop = {
  [COMMAND.GETPiggyBank]: ({ account, now }) => ({
    ...PIGGY,
    piggycredit: piggyOf(account, now),
    countdown: piggyCountdown(account, now),
  }),
  [COMMAND.GETShop]: () => ({ shop_content: SHOP.map((one, i) => ({ ...one, index: i + 1 })) }),
  [COMMAND.IAP]: (call) => {
    // Only the pretended store of a local server hands out records that nobody else can check.
    require(call.server.options.pretend)
    const record = recordOf(call.data.content)
    require(typeof record?.id === 'string' && typeof record.transaction === 'string' && record.transaction)
    // Of a payment that the store told later, some phones know only its record.
    const { shopid, num } = call.data
    const data = { ...call.data, shopid: shopid ?? record.id, num: num ?? sellerOf(record.id) }
    require(data.shopid === record.id)
    return purchase({ ...call, data }, record.transaction)
  },
  [COMMAND.IAPforTest]: (call) => {
    require(call.server.options.testing)
    return purchase(call, `test-${randomName()}`)
  },
  [COMMAND.SecretOffer]: () => OFFER,
} satisfies Partial<Handlers>
