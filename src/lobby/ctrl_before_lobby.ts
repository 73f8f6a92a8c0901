import type { Application } from '../application'
import { PAGE_ID, type PageId } from './g_variable'

/** What greets a player before the lobby can be used, one page after the other, each only when it is due. */
export class BeforeLobbyController {
  /** Everything due was offered. */
  finished = false
  private current?: PageId
  private specials = 0

  constructor(private readonly app: Application) {}

  /** The player came to the street: for the first time, from a game, or after a loss. */
  next(): void {
    const { app } = this
    const page = this.due()
    if (page === undefined) {
      this.finished = true
      return
    }
    this.current = page
    const custom = page === PAGE_ID.TODAYSPECIAL ? { address: app.model.specials[this.specials++] } : {}
    app.pages.queue(page, custom)
  }

  private due(): PageId | undefined {
    const { md_Facebook, md_Profile, md_DailyBonus, md_DailyLogin, specials } = this.app.model
    const { profile_info } = md_Profile
    const rules: readonly [PageId, boolean][] = [
      [PAGE_ID.FBAWARD, md_Facebook.isfirstbindfb && md_Facebook.award > 0],
      [PAGE_ID.STORY, !profile_info.isfinishstory],
      [PAGE_ID.CAMP, profile_info.campid < 0],
      [PAGE_ID.DAILY_BONUS, !md_DailyBonus.istodayspin],
      [PAGE_ID.DAILY_LOGIN_EVENT, !md_DailyLogin.istodaysignin],
      [PAGE_ID.TODAYSPECIAL, this.specials < specials.length],
    ]
    // A page that can't be opened counts as shown.
    return rules.find(
      ([page, isDue]) => isDue && this.app.pages.has(page) && (page === PAGE_ID.TODAYSPECIAL || page !== this.current),
    )?.[0]
  }
}
