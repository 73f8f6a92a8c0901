import { isNewVersionFound } from '../../lib/lib_func'
import { PAGE_ID } from '../../model/g_variable'
import type { App } from '../app'

const ASKED = 'is_show_rateUs'
/** From this version on the phone asks by itself. */
const SYSTEM_PROMPT = '10.3.0'
/** Phones leave out zeros at the end. */
const whole = (version: string) => [...version.split('.'), 0, 0].slice(0, 3).join('.')

/** Asks for a rating after a great win, once for each installation. */
export function RateUs({ platform, visits, pages }: App): void {
  const { native, system, systemVersion, storage } = platform
  if (!native || storage.get(ASKED) === 'true') return
  visits.game?.controller.autoplay.stop()
  if (system === 'ios' && !isNewVersionFound(SYSTEM_PROMPT, whole(systemVersion))) platform.review()
  else if (system) pages.queue(PAGE_ID.RATEUS)
  storage.set(ASKED, 'true')
}
