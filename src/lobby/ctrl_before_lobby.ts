import type { Application } from '../application'
import { PAGE_ID, type PageId } from '../model/g_variable'

/** What greets a player on the way to the street, one page after the other, each only when it is due. */
export class BeforeLobbyController {
  /** Everything due was offered. */
  finished = false
  private readonly shown = new Set<PageId>()
  private specials = 0

  constructor(private readonly app: Application) {}

  /**
   * The player comes to the street: after the login, from a game, or after a loss.
   *
   * @param anew also with what was offered the last time
   */
  enter(anew = true): void {
    this.finished = false
    if (anew) this.shown.clear()
    this.next()
  }

  /** A page of these has closed, or couldn't be opened, which counts as shown. */
  next(): void {
    const { app, shown } = this
    if (app.pages.greeting) return
    const page = this.due()
    if (page === undefined) {
      this.finished = true
      // Coins that none of the pages has shown are shown now.
      app.model.showCredit()
      return
    }
    const special = page === PAGE_ID.TODAYSPECIAL
    if (!special) shown.add(page)
    app.pages.queue(page, special ? { address: app.model.specials[this.specials++] } : {})
  }

  private due(): PageId | undefined {
    const { app, shown } = this
    const { md_Facebook, md_Profile, md_DailyBonus, md_DailyLogin, specials } = app.model
    const { profile_info } = md_Profile
    const rules: readonly [PageId, boolean][] = [
      [PAGE_ID.FBAWARD, md_Facebook.isfirstbindfb && md_Facebook.award > 0],
      [PAGE_ID.STORY, !profile_info.isfinishstory],
      [PAGE_ID.CAMP, profile_info.campid < 0],
      [PAGE_ID.DAILY_BONUS, !md_DailyBonus.istodayspin],
      [PAGE_ID.DAILY_LOGIN_EVENT, !md_DailyLogin.istodaysignin],
      [PAGE_ID.TODAYSPECIAL, this.specials < specials.length],
    ]
    return rules.find(([page, isDue]) => isDue && !shown.has(page))?.[0]
  }
}
