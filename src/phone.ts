import { open } from './open'
import { phonePlatform } from './platform/phone'
import { pageRelease } from './release'

await open(phonePlatform(pageRelease()))
