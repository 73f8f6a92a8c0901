import { Application } from './application'
import { readSettings } from './build_setting'
import { phonePlatform } from './platform/phone'
import { webPlatform } from './platform/web'

const phone = document.documentElement.dataset.shell === 'phone'
const application = new Application(phone ? phonePlatform() : webPlatform(), readSettings(import.meta.env, location))
// For tests and for whoever looks at the running application.
Object.assign(window, { application })
await application.engine.open(document.getElementById('game')!)
document.getElementById('first')?.remove()
await application.start()
