import type { Bundle } from '../engine'
import { LobbyStatus, type PageId } from '../model/g_variable'
import type { App } from './app'
import { awaited } from './ly_waiting'
import { ORDER } from './order'
import { fitOver } from './over_upright'
import type { Page, PageRow } from './page'

/** A page on its way. */
interface Coming {
  id: PageId
  /** Only a touch has asked for it: where the player has gone since, nobody waits for it. */
  touched: boolean
  unwanted?: boolean
}

/**
 * Opens and closes pages, by number, for lobby and games alike. A page belongs to the place where it was opened, and
 * closes with it. While the data of one page is fetched, a touch can't ask for another; what the application itself
 * wants to show waits for its turn and is never lost.
 */
export class PageController {
  private readonly open = new Map<PageId, Page>()
  private readonly waiting: { id: PageId; custom: object }[] = []
  private fetching?: Coming

  constructor(
    private readonly app: App,
    readonly rows: Partial<Record<PageId, PageRow>>,
  ) {}

  get any(): boolean {
    return this.open.size > 0 || this.fetching !== undefined
  }

  /** One of the pages that greet a player is there, or on its way; when it closes, the next one follows. */
  get greeting(): boolean {
    const ids = [...this.open.keys(), ...this.waiting.map(({ id }) => id), this.fetching?.id]
    return ids.some((id) => id !== undefined && this.rows[id]?.flow)
  }

  /** A touch asks for a page. */
  async show(id: PageId, custom: object = {}): Promise<boolean> {
    if (!this.rows[id]?.silent) this.app.click()
    if (this.fetching !== undefined || this.open.has(id)) return false
    return this.bring(id, custom, true)
  }

  /**
   * The application wants to show a page; it comes when its turn has come. One that brings something to show waits
   * until the same page is closed, any other needn't come twice.
   */
  queue(id: PageId, custom?: object): void {
    const coming = this.open.has(id) || this.fetching?.id === id || this.waiting.some((one) => one.id === id)
    if (coming && !custom) return
    this.waiting.push({ id, custom: custom ?? {} })
    void this.next()
  }

  /** The page if it is open. */
  get(id: PageId): Page | undefined {
    return this.open.get(id)
  }

  /** Takes a page away without a word. */
  close(id: PageId): void {
    this.open.get(id)?.vanish()
  }

  /** The player leaves the place where these pages were opened. */
  closeAll(): void {
    if (this.fetching?.touched) this.fetching.unwanted = true
    for (const page of [...this.open.values()]) page.vanish()
  }

  private async next(): Promise<void> {
    if (this.fetching !== undefined) return
    const at = this.waiting.findIndex(({ id }) => !this.open.has(id))
    if (at < 0) return
    const { id, custom } = this.waiting.splice(at, 1)[0]!
    if (await this.bring(id, custom)) return
    if (this.rows[id]?.flow) this.app.flow.next()
    void this.next()
  }

  private async bring(id: PageId, custom: object, touched = false): Promise<boolean> {
    const { app } = this
    const row = this.rows[id]
    if (!row || !this.fits(row) || row.needs?.(app) === false) return false
    const coming: Coming = { id, touched }
    this.fetching = coming
    // No round begins while the page is on its way.
    if (!row.playsOn?.(app)) app.hold(`page ${id}`, true, row.stopsAutoplay === true)
    const made = await awaited(app, this.make(id, row, custom, touched)).catch((error) => {
      console.warn(`page ${id}`, error)
      if (touched) app.model.onUnanswered?.()
    })
    this.fetching = undefined
    const welcome = made !== undefined && !coming.unwanted && this.fits(row)
    if (welcome) this.display(id, row, made.page, made.res)
    else {
      app.hold(`page ${id}`, false)
      made?.page.remove()
      made?.res.release()
    }
    // Something may have been asked for meanwhile.
    void this.next()
    return welcome
  }

  /** Games show only some pages. */
  private fits({ inGame }: PageRow): boolean {
    return inGame === true || !this.app.visits.game
  }

  private display(id: PageId, row: PageRow, page: Page, res: Bundle): void {
    const { app } = this
    this.open.set(id, page)
    if (row.music) app.engine.sound.music(row.music)
    page.onClosed = () => {
      this.open.delete(id)
      app.hold(`page ${id}`, false)
      if (row.music) app.resumeMusic()
      if (row.flow) app.flow.next()
      void this.next()
    }
    page.onGone = () => res.release()
    fitOver(app.engine, page, row)
    app.engine.top.add(page, ORDER.page)
  }

  /** Fetches a page with its pictures and its data, at the same time. */
  private async make(id: PageId, row: PageRow, custom: object, touched: boolean) {
    const { app } = this
    const ask = async ({ request }: PageRow) => {
      if (!request) return {}
      // Nobody misses a page that would have come by itself.
      if (touched) return app.model.call(request, custom as never)
      const { status, data } = await app.model.ask(request, custom as never)
      return status === LobbyStatus.Success ? data : undefined
    }
    const [{ page: module }, reply] = await Promise.all([row.load(), ask(row)])
    if (!reply) return undefined
    const res = app.engine.pictures.bundle(module.res).addClips(module.clips ?? {})
    await res.load(Object.keys(module.res ?? {}))
    return { page: module.make({ app, id, look: row, res, data: reply, custom }), res }
  }
}
