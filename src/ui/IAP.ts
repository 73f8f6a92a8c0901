import { COMMAND, LobbyStatus, PAGE_ID, type PageId } from '../model/g_variable'
import type { PurchasePage, PurchaseResult } from '../model/protocol'
import type { App } from './app'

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
  /** The store's record, as the store gave it. */
  content: unknown
}

interface Answer {
  status: number
  result?: PurchaseResult
}

/** Where receipts wait for their answer, protected. */
const OPEN = 'open_receipts'
/** The application was started anew because the store had no list of products. */
const RESTARTED = 'store_restart'
/** Seconds until an unanswered receipt is sent again. */
const AGAIN = 20
/** Seconds that the store may take to wake up. */
const WAKING = 8

/** Sells for real money: one purchase at a time, and whoever has paid gets what was bought, however late. */
export class IAP {
  private busy = false
  /** Receipts are sent one after the other. */
  private sending: Promise<unknown> = Promise.resolve()
  /** Unanswered ones are sent again soon. */
  private waiting = false

  constructor(private readonly app: App) {}

  /** Wakes a phone's store. Without a list of products the application starts anew, but only once. */
  async start(): Promise<void> {
    const { engine, platform } = this.app
    if (!platform.native) return
    const { storage, store } = platform
    const wake = async () => {
      await store.start().catch((error) => console.warn('store', error))
      try {
        await store.products()
        storage.remove(RESTARTED)
      } catch {
        if (storage.get(RESTARTED)) return
        storage.set(RESTARTED, 'true')
        platform.restart()
      }
    }
    await Promise.race([wake(), new Promise<void>((done) => engine.clock.after(WAKING, done))])
  }

  /** Sells a product for a page. Answers what was bought; nothing when the player turned back or it failed. */
  async purchase(shopid: string, page: PageId, price?: string): Promise<PurchaseResult | undefined> {
    const num = IAP_PAGEID[page]
    if (this.busy || num === undefined) return undefined
    this.busy = true
    const { engine, platform, model, debug } = this.app
    engine.sound.effect('sound/sfx/BuyClick.mp3')
    try {
      if (debug) return await model.call(COMMAND.IAPforTest, { platform: 0, content: { id: 123 }, shopid, num })
      if (!platform.native) {
        this.app.dialogs.tell(
          'On your phone',
          'Coins are sold in the application for phones. On the street you get free ones every half hour.',
        )
        return undefined
      }
      const paid = await platform.store.buy(shopid, price)
      if (!paid) return undefined
      const { memberid } = model.md_Profile.profile_info
      const { status, result } = await this.send({ memberid, shopid, num, content: paid.receipt })
      if (!result) this.explain(status)
      return result
    } catch (error) {
      console.warn('purchase', error)
      return undefined
    } finally {
      this.busy = false
    }
  }

  /** Sends what this player has paid for without an answer. */
  async resend(): Promise<void> {
    const { memberid } = this.app.model.md_Profile.profile_info
    for (const receipt of await this.open()) if (receipt.memberid === memberid) await this.send(receipt)
  }

  private send(receipt: Receipt): Promise<Answer> {
    const answer = this.sending.then(() => this.deliver(receipt))
    this.sending = answer.catch(() => {})
    return answer
  }

  private async deliver(receipt: Receipt): Promise<Answer> {
    const { platform, model } = this.app
    const { shopid, num, content } = receipt
    const text = JSON.stringify(content)
    const others = (await this.open()).filter((other) => JSON.stringify(other.content) !== text)
    const keep = (receipts: Receipt[]) =>
      platform.secrets.set(OPEN, JSON.stringify(receipts)).catch((error) => console.warn('receipts', error))
    await keep([...others, receipt])
    const system = ['ios', 'android'].indexOf(platform.system)
    const purchase = { platform: system < 0 ? 2 : system, content, shopid, num }
    let { status, data } = await model.ask(COMMAND.IAP, purchase)
    // Servers up to version 1.5 know texts alone.
    if (status === LobbyStatus.RequestFail && typeof content !== 'string')
      ({ status, data } = await model.ask(COMMAND.IAP, { ...purchase, content: text }))
    // A reply may come well and still say no.
    if (status === LobbyStatus.Success) status = data.result ?? status
    if (status === LobbyStatus.Success) {
      await keep(others)
      return { status, result: data as PurchaseResult }
    }
    // Only a refusal settles it: otherwise the server may never have seen the receipt.
    if (status === LobbyStatus.RequestFail) await keep(others)
    else this.later()
    return { status }
  }

  private later(): void {
    if (this.waiting) return
    this.waiting = true
    this.app.engine.clock.after(AGAIN, () => {
      this.waiting = false
      void this.resend()
    })
  }

  private explain(status: number): void {
    if (status === LobbyStatus.RequestFail)
      this.app.dialogs.tell(
        'Not accepted',
        'The store’s receipt was refused, so there are no coins for it. Our support will help you.',
        status,
      )
    else this.app.dialogs.tell('One moment', 'Your purchase is safe. The coins come as soon as the street answers.')
  }

  private async open(): Promise<Receipt[]> {
    return JSON.parse((await this.app.platform.secrets.get(OPEN)) ?? '[]')
  }
}
