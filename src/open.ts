import { Application } from './application'
import { readSettings } from './build_setting'
import type { Platform } from './platform/platform'
import { pageRelease } from './release'
import { goStraight } from './straight'

/** Opens the application in its page. */
export async function open(platform: Platform): Promise<void> {
  const application = new Application(platform, readSettings(import.meta.env, location), pageRelease())
  // For tests and for whoever looks at the running application.
  Object.assign(window, { application })
  application.ahead()
  await application.engine.open(document.getElementById('game')!)
  document.getElementById('first')?.remove()
  await application.start()
  void goStraight(application, location.search)
}
