import type { Application } from '../application'
import { ErrorCode, type PageId } from '../lobby/g_variable'
import { WaitingLayer } from './ly_waiting'
import type { Page } from './page'
import { PAGES } from './page_table'

/** Makes a page from what its request brought and what its opener handed over. */
export type MakePage = (app: Application, data: object, custom: object) => Page

/**
 * Opens and closes pages, by number, for lobby and games alike. While the data of one page is fetched, a touch can't ask
 * for another; what the application itself wants to show waits for its turn and is never lost.
 */
export class PageController {
  private readonly open = new Map<PageId, Page>()
  private readonly waiting: { id: PageId; custom: object }[] = []
  private fetching = false

  constructor(
    private readonly app: Application,
    private readonly pages: Partial<Record<PageId, MakePage>>,
  ) {}

  /** Whether there is such a page already; its buttons stay away until there is. */
  has(id: PageId): boolean {
    return this.pages[id] !== undefined
  }

  get any(): boolean {
    return this.open.size > 0 || this.fetching
  }

  /** A touch asks for a page. */
  async show(id: PageId, custom: object = {}): Promise<boolean> {
    if (this.fetching || this.open.has(id)) return false
    return this.bring(id, custom)
  }

  /** The application wants to show a page; it comes when its turn has come. */
  queue(id: PageId, custom: object = {}): void {
    this.waiting.push({ id, custom })
    void this.next()
  }

  close(id: PageId): void {
    this.open.get(id)?.close()
  }

  closeAll(): void {
    this.waiting.length = 0
    for (const page of [...this.open.values()]) page.close()
  }

  private async next(): Promise<void> {
    if (this.fetching) return
    const one = this.waiting.shift()
    if (one && !(await this.bring(one.id, one.custom))) void this.next()
  }

  private async bring(id: PageId, custom: object): Promise<boolean> {
    const { app } = this
    const make = this.pages[id]
    const row = PAGES[id]
    if (!make || !row) return false
    let data: object = {}
    if (row.request) {
      this.fetching = true
      const overlay = app.engine.top.add(new WaitingLayer(app.art), 900)
      const reply = await app.connect.request(row.request, custom)
      overlay.remove()
      this.fetching = false
      if (reply.status !== ErrorCode.Success) return false
      data = reply.data
    }
    const page = make(app, data, custom)
    this.open.set(id, page)
    app.hold('page', true)
    page.onClosed = () => {
      this.open.delete(id)
      app.hold('page', this.open.size > 0)
      if (row.flow) app.flow.next()
      void this.next()
    }
    app.engine.top.add(page, 500 + this.open.size)
    return true
  }
}
