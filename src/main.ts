import { open } from './open'
import { webPlatform } from './platform/web'

await open(webPlatform())
