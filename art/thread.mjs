// Threads don't inherit what lets the program run TypeScript, so each begins with that.
import { register } from 'tsx/esm/api'

register()
await import('./worker.ts')
