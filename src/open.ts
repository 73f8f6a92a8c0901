import { Application } from './application'
import { readSettings } from './build_setting'
import type { Platform } from './platform/platform'
import { pageRelease } from './release'
import { goStraight } from './straight'

/** For those whose browser has no WebGL. */
const UNDRAWN =
  'This browser can’t draw the street, because its hardware acceleration is off or missing. Turn it on in the browser’s settings and start the browser again, or play in another browser or on your phone.'

/** Opens the application in its page. */
export async function open(platform: Platform): Promise<void> {
  const application = new Application(platform, readSettings(import.meta.env, location), pageRelease())
  // For tests and for whoever looks at the running application.
  Object.assign(window, { application })
  application.ahead()
  const first = document.getElementById('first')!
  try {
    await application.engine.open(document.getElementById('game')!)
  } catch (error) {
    first.id = 'undrawn'
    first.textContent = UNDRAWN
    throw error
  }
  first.remove()
  await application.start()
  void goStraight(application, location.search)
}
