import { COMMAND, LobbyStatus, PAGE_ID } from '../model/g_variable'
import type { Reward } from '../platform/platform'
import type { App } from './app'
import type { PaidAward, SUBTITLES } from './awards'

/** What a watched ad brings: coins, or minutes of double experience. */
export type AdAward = 0 | 1

/** Shows ads that pay. Only an ad that was watched to its end does, and only the lobby server says how much. */
export class AdMob {
  private busy = false

  constructor(private readonly app: App) {
    const { ads } = app.platform
    ads.start()
    void this.load()
  }

  /** Nothing happens when there is no ad to show. */
  async watchAD(awardtype: AdAward = 0): Promise<void> {
    if (this.busy) return
    const { ads } = this.app.platform
    // A build for trying out needs neither an ad nor the server.
    if (this.app.debug) return this.congratulate(555_555, 'congrats_05')
    this.busy = true
    try {
      if (!ads.ready) await ads.load()
      const reward = ads.ready ? await ads.show() : undefined
      if (reward) await this.watchADfinish(reward, awardtype)
    } catch (error) {
      console.warn('ad', error)
    } finally {
      this.busy = false
    }
    await this.load()
  }

  private async watchADfinish(reward: Reward, awardtype: AdAward): Promise<void> {
    const { model } = this.app
    // The line may have died during the ad. The second question at the latest notices it, and the claim waits for the
    // next line.
    if (!(await model.getServerState())) await model.getServerState()
    const { status, data } = await model.ask(COMMAND.WatchAD, { ...reward, awardtype })
    if (status !== LobbyStatus.Success) {
      // Perhaps only the answer was lost: then it is paid, and the next ad takes its time.
      await model.getProfile()
      if (model.ad.countdown.left <= 0) model.explain(status)
    } else if (data.ad_awardtype === 0) this.congratulate(data.award_watchad ?? 0, 'congrats_05')
    else this.congratulate(data.award_xp_min ?? 0, 'congrats_06')
  }

  private congratulate(num: number, subtitleres: keyof typeof SUBTITLES): void {
    const award: PaidAward = { cur_pageid: '', num, subtitleres }
    this.app.pages.queue(PAGE_ID.SHARED_COLLECT, award)
  }

  /** The next ad comes while nobody waits for it. */
  private async load(): Promise<void> {
    await this.app.platform.ads.load().catch((error) => console.warn('ad', error))
  }
}
