import type { Application } from '../application'
import { COMMAND, ErrorCode, PAGE_ID, type PageId } from '../lobby/g_variable'
import type { PurchasePage, PurchaseResult } from '../lobby/protocol'

/** The pages that sell, as the lobby server counts them. */
export const IAP_PAGEID: Partial<Record<PageId, PurchasePage>> = {
  [PAGE_ID.SHOP]: 0,
  [PAGE_ID.LUCK_BUY]: 1,
  [PAGE_ID.PIGGY_BANK]: 2,
  [PAGE_ID.SECRET_OFFER]: 3,
  [PAGE_ID.DAILY_BONUS]: 4,
}

/** A payment that the lobby server has not answered yet. */
interface Receipt {
  memberid: string
  shopid: string
  num: PurchasePage
  content: string
}

/** Where receipts wait for their answer, protected. */
const OPEN = 'open_receipts'

/** Sells for real money: one purchase at a time, and whoever has paid gets what was bought, however late. */
export class IAP {
  private busy = false

  constructor(private readonly app: Application) {}

  /** Sells a product for a page. Answers what was bought; nothing when the player turned back or it failed. */
  async purchase(shopid: string, page: PageId): Promise<PurchaseResult | undefined> {
    const num = IAP_PAGEID[page]
    if (this.busy || num === undefined) return undefined
    this.busy = true
    const { engine, platform, model } = this.app
    engine.sound.effect('sound/sfx/BuyClick.mp3')
    try {
      const bought = await platform.store.buy(shopid)
      if (!bought) return undefined
      const { memberid } = model.md_Profile.profile_info
      return await this.send({ memberid, shopid, num, content: bought.receipt })
    } catch (error) {
      console.warn('purchase', error)
      return undefined
    } finally {
      this.busy = false
    }
  }

  /** After a login: sends what this player has paid for without an answer. */
  async resend(): Promise<void> {
    if (this.busy) return
    this.busy = true
    const { memberid } = this.app.model.md_Profile.profile_info
    for (const receipt of await this.open()) if (receipt.memberid === memberid) await this.send(receipt)
    this.busy = false
  }

  private async send(receipt: Receipt): Promise<PurchaseResult | undefined> {
    const { platform, model } = this.app
    const others = (await this.open()).filter(({ content }) => content !== receipt.content)
    const keep = (receipts: Receipt[]) => platform.secrets.set(OPEN, JSON.stringify(receipts))
    await keep([...others, receipt])
    const { shopid, num, content } = receipt
    const system = ['ios', 'android'].indexOf(platform.system)
    const { status, data } = await model.ask(COMMAND.IAP, { platform: system < 0 ? 2 : system, content, shopid, num })
    // Any answer settles it; without one the server may never have seen the receipt.
    if (status !== ErrorCode.Disconnect && status !== ErrorCode.TimeOut) await keep(others)
    return status === ErrorCode.Success ? (data as PurchaseResult) : undefined
  }

  private async open(): Promise<Receipt[]> {
    return JSON.parse((await this.app.platform.secrets.get(OPEN)) ?? '[]')
  }
}
