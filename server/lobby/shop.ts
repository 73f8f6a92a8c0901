import { type Call, type Handler, require, text, until } from './call'
import { levelOf } from './levels'
import { PRODUCTS } from './products'
import { SUPER_WHEEL, turnWheel } from './wheel'

const PIGGY_REST = 86_400
const DAY = 86_400

/** Pays a product out; answers the coins and what the page shows besides. */
function deliver(call: Call, shopid: string): { coins: number; boostDays?: number; content?: object } {
  const { account, now } = call
  const row = PRODUCTS.rows.concat(PRODUCTS.offer).find((one) => one.shopid === shopid)
  if (row) return { coins: row.coins ?? 0, boostDays: row.boostDays }
  if (shopid === PRODUCTS.wheel.shopid) {
    const id = turnWheel(call, SUPER_WHEEL)
    return { coins: SUPER_WHEEL[id]!, content: { id, award: SUPER_WHEEL[id] } }
  }
  if (shopid === PRODUCTS.piggy.shopid) {
    const coins = account.piggy
    require(coins > 0 && account.due.piggy <= now)
    account.piggy = 0
    account.due.piggy = now + PIGGY_REST
    return { coins }
  }
  const offer = account.luckyOffer
  require(offer && offer.shopid === shopid)
  account.luckyOffer = undefined
  return { coins: offer.pay }
}

/** A store's record pays once, whoever brings it; its player gets the same answer for it again. */
function purchase(call: Call, transaction: string): object {
  const { account, accounts, now } = call
  const shopid = text(call, 'shopid')
  for (const { memberid, receipts } of accounts.all) {
    const known = receipts.find((receipt) => receipt.transaction === transaction)
    if (!known) continue
    require(memberid === account.memberid)
    return known.answer
  }
  const { coins, boostDays = 0, content } = deliver(call, shopid)
  const percent = Math.min(100, levelOf(account).level)
  const bonus = Math.floor((coins * percent) / 100)
  if (boostDays) account.boostUntil = Math.max(now, account.boostUntil) + boostDays * DAY
  accounts.credit(account, coins + bonus)
  const answer = {
    result: 0,
    xpboostdays: boostDays,
    levelbonuspercent: percent,
    levelbonuscredit: bonus,
    buycredit: coins,
    credit: account.credit,
    content,
  }
  account.receipts.push({ transaction, answer })
  accounts.save()
  return answer
}

export const shop: Record<number, Handler> = {
  1000018: ({ account, now }) => ({
    piggycredit: account.piggy,
    cash: PRODUCTS.piggy.cash,
    shopid: PRODUCTS.piggy.shopid,
    countdown: until(account.due.piggy, now),
  }),
  1000019: ({ account }) => ({
    shop_content: PRODUCTS.rows.map(({ shopid, cash, coins = 0, boostDays = 0 }, index) => ({
      index,
      tagtype: index === 0 ? 2 : index === 2 ? 1 : 0,
      credit: coins,
      oricredit: Math.round(coins * 0.8),
      offerpercent: 25,
      aftercredit: account.credit + coins,
      xpboostdays: boostDays,
      xpboosttype: boostDays > 1 ? 2 : 1,
      cash,
      shopid,
    })),
  }),
  1000020: (call) => {
    // Only the pretended store of a local server hands out records that nobody else can check.
    require(call.server.options.pretend)
    let record: { id?: unknown; transaction?: unknown }
    try {
      record = JSON.parse(text(call, 'content', 2_000))
    } catch {
      record = {}
    }
    require(record.id === call.data.shopid && typeof record.transaction === 'string' && record.transaction)
    return purchase(call, record.transaction)
  },
  1000034: (call) => {
    require(call.server.options.testing)
    return purchase(call, `test ${call.now} ${call.account.receipts.length}`)
  },
  1000035: () => ({
    buycredit: PRODUCTS.offer.coins,
    cost: PRODUCTS.offer.cash,
    shopid: PRODUCTS.offer.shopid,
  }),
}
