import { afterEach } from 'vitest'
import { judgeNames } from './names'

afterEach(judgeNames, 120_000)
