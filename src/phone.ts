import { open } from './open'
import { phonePlatform } from './platform/phone'

await open(phonePlatform())
