import type { PageId } from '../model/g_variable'
import type { PurchaseResult } from '../model/protocol'

/** With what the collect dialog opens: coins bought, and the page that sold them, which closes with it. */
export interface Bought {
  cur_pageid: PageId
  num: number
  levelbonuscredit: number
  levelbonuspercent: number
  /** Days of double experience. */
  xpboost: number
}

/** `pages.queue(PAGE_ID.COLLECT, bought(PAGE_ID.SHOP, result))` celebrates a purchase. */
export const bought = (cur_pageid: PageId, result: PurchaseResult): Bought => ({
  cur_pageid,
  num: result.buycredit,
  levelbonuscredit: result.levelbonuscredit,
  levelbonuspercent: result.levelbonuspercent,
  xpboost: result.xpboostdays,
})

/** What an award was given for, as the congratulation page writes it. */
export const SUBTITLES = {
  congrats_01: 'All quests are done',
  congrats_02: 'The wheel has stopped for you',
  congrats_03: 'You were here every day',
  congrats_04: 'Thank you for connecting',
  congrats_05: 'Coins for watching',
  congrats_06: 'Minutes of double experience',
} as const

/** With what the congratulation page (`PAGE_ID.SHARED_COLLECT`) opens: an award that the server has paid already. */
export interface PaidAward {
  num: number
  subtitleres?: keyof typeof SUBTITLES
  /** The page that closes with it. */
  cur_pageid?: PageId | ''
  /** The player has pressed collect. */
  onCollect?: () => void
}
