import { afterEach } from 'vitest'
import { judgeNames } from './names'

afterEach(judgeNames)
