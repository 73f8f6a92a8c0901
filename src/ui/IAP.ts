import type { Timer } from '../engine'
import { COMMAND, LobbyStatus, PAGE_ID, type PageId, sellerOf } from '../model/g_variable'
import type { Purchase, PurchasePage, PurchaseResult } from '../model/protocol'
import { type StorePurchase, systemNumber } from '../platform/platform'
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
  /** Who has paid. Where the store told of it later, it is for whoever logs in. */
  memberid?: string
  shopid: string
  num: PurchasePage | null
  /** The store's record, as the store gave it. */
  content: unknown
  /** When it was written down, in ms since 1970. Earlier versions didn't say. */
  at?: number
}

interface Answer {
  status: number
  result?: PurchaseResult
}

/** Where receipts wait for their answer, protected. */
const OPEN = 'open_receipts'
/** The application was started anew because the store had no list of products. */
const RESTARTED = 'store_restart'
/** Seconds until an unanswered receipt is sent again, and by how much they grow when the line was lost over it. */
const AGAIN = 20
const LONGER = 4
/** Ms after which a receipt keeps nobody from buying: some servers never settle it. */
const DAY = 86_400_000
/** Seconds that the store may take to wake up. */
const WAKING = 8

/** Sells for real money: one purchase at a time, and whoever has paid gets what was bought, however late. */
export class IAP {
  private busy = false
  /** Receipts are sent one after the other. */
  private sending: Promise<unknown> = Promise.resolve()
  /** So are they written down. */
  private changing: Promise<void> = Promise.resolve()
  /** Unanswered ones are sent again soon. */
  private again?: Timer
  private pause = AGAIN
  /** All of them have been sent more than once. */
  private retried = false

  constructor(private readonly app: App & { readonly connect: { readonly open: boolean } }) {}

  /** Wakes a phone's store. Without a list of products the application starts anew, but only once. */
  async start(): Promise<void> {
    const { engine, platform } = this.app
    if (!platform.native) return
    const { storage, store } = platform
    const wake = async () => {
      await store.start((paid) => this.takeLate(paid)).catch((error) => console.warn('store', error))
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

  /**
   * Sells a product for a page. Answers what was bought, 'unpaid' when the player turned back, the store failed or nothing
   * is sold here, and nothing when it was paid for without a result.
   */
  async purchase(shopid: string, page: PageId, price?: string): Promise<PurchaseResult | 'unpaid' | undefined> {
    const num = IAP_PAGEID[page]
    if (this.busy || num === undefined) return 'unpaid'
    this.busy = true
    const { engine, platform, model, debug } = this.app
    let paid: StorePurchase | undefined
    engine.sound.effect('sound/sfx/BuyClick.mp3')
    try {
      if (debug) {
        const answer = await this.ask(COMMAND.IAPforTest, { platform: 0, content: { id: 123 }, shopid, num })
        if (!answer.result) model.explain(answer.status)
        return answer.result
      }
      if (!platform.native) {
        this.app.dialogs.tell(
          'On your phone',
          'Coins are sold in the application for phones. On the street you get free ones every half hour.',
        )
        return 'unpaid'
      }
      paid = await platform.store.buy(shopid, price)
      if (!paid) return 'unpaid'
      const { memberid } = model.md_Profile.profile_info
      const receipt = { memberid, shopid, num, content: paid.receipt }
      await this.keep(receipt).catch(unwritten)
      const { status, result } = await this.send(receipt)
      if (!result) {
        this.retried = false
        this.explain(status)
      }
      return result
    } catch (error) {
      console.warn('purchase', error)
      return paid ? undefined : 'unpaid'
    } finally {
      this.busy = false
    }
  }

  /**
   * Sends what this player has paid for without an answer, unless that has just been tried again. The first time it can't
   * wait: a page that is opened anew would sell the same once more.
   */
  async resend(): Promise<void> {
    if (this.again && this.retried) return
    this.retried = true
    for (const receipt of await this.open()) if (this.isOwn(receipt)) await this.send(receipt)
  }

  /** Whether this player still waits for something that was paid for on a page. If so, a dialog tells it. */
  async owes(page: PageId): Promise<boolean> {
    const since = Date.now() - DAY
    const isOwed = (await this.open()).some(
      (receipt) => receipt.num === IAP_PAGEID[page] && this.isOwn(receipt) && (receipt.at ?? 0) > since,
    )
    if (isOwed) this.explain(LobbyStatus.TimeOut)
    return isOwed
  }

  private isOwn({ memberid }: Receipt): boolean {
    return memberid === undefined || memberid === this.app.model.md_Profile.profile_info.memberid
  }

  /** The store tells of a payment for which no page waits. Before the login it waits for that. */
  private async takeLate({ product, receipt }: StorePurchase): Promise<void> {
    const late = { shopid: product, num: sellerOf(product), content: receipt }
    const isNew = await this.keep(late)
    if (isNew && this.app.model.md_Profile.profile_info.memberid) void this.send(late)
  }

  /** Writes a receipt down before anything else: those that are sent first may take long. Answers whether it is new. */
  private async keep(receipt: Receipt): Promise<boolean> {
    let isKnown = false
    await this.change((open) => {
      isKnown = open.some((one) => isSame(one.content, receipt.content))
      // A new one doesn't wait for those that no server bears.
      if (!isKnown) this.pause = AGAIN
      return isKnown ? open : [...open, { ...receipt, at: Date.now() }]
    })
    return !isKnown
  }

  private send(receipt: Receipt): Promise<Answer> {
    const answer = this.sending.then(() => this.deliver(receipt))
    this.sending = answer.catch(() => {})
    return answer
  }

  private async deliver(receipt: Receipt): Promise<Answer> {
    const { shopid, num, content } = receipt
    const purchase = { platform: systemNumber(this.app.platform), content, shopid, num }
    let answer = await this.ask(COMMAND.IAP, purchase)
    // Servers up to version 1.5 know texts alone.
    if (answer.status === LobbyStatus.RequestFail && typeof content !== 'string')
      answer = await this.ask(COMMAND.IAP, { ...purchase, content: JSON.stringify(content) })
    if (answer.result) this.pause = AGAIN
    // Only a refusal settles it: otherwise the server may never have seen the receipt.
    if (answer.result || answer.status === LobbyStatus.RequestFail)
      await this.change((open) => open.filter((one) => !isSame(one.content, content))).catch(unwritten)
    else this.later()
    return answer
  }

  /** Answers a result only for what was sold: a reply may come well and still say no. */
  private async ask(command: typeof COMMAND.IAP | typeof COMMAND.IAPforTest, purchase: Purchase): Promise<Answer> {
    const { status, data } = await this.app.model.ask(command, purchase)
    const told = status === LobbyStatus.Success ? (data.result ?? status) : status
    if (told !== LobbyStatus.Success) return { status: told }
    const nothing = { xpboostdays: 0, levelbonuspercent: 0, levelbonuscredit: 0, buycredit: 0 }
    return { status: told, result: { ...nothing, ...data } as PurchaseResult }
  }

  private later(): void {
    const { connect, engine } = this.app
    this.again?.stop()
    this.again = engine.clock.after(this.pause, () => {
      this.again = undefined
      // Without a line the next login does it.
      if (connect.open) void this.resend()
    })
    // A server may hang up because of the receipt itself: that must not go on without end.
    if (!connect.open) this.pause *= LONGER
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

  private change(edit: (open: Receipt[]) => Receipt[]): Promise<void> {
    const { secrets } = this.app.platform
    const changed = this.changing.then(async () => secrets.set(OPEN, JSON.stringify(edit(await this.open()))))
    this.changing = changed.catch(() => {})
    return changed
  }
}

/** Who waits for what was bought gets it all the same. */
const unwritten = (error: unknown) => console.warn('receipts', error)

const isSame = (record: unknown, other: unknown) => JSON.stringify(record) === JSON.stringify(other)
