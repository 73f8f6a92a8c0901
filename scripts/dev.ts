/** Serves the source as it is, beside its servers: a change is seen at once. `--port` chooses the port. */
import { parseArgs } from 'node:util'
import { createServer } from 'vite'
import { runServer } from '../server/main'
import { folderFor, resources, root } from './program'

const { values } = parseArgs({ options: { port: { type: 'string', default: '8080' } } })
const server = await runServer({
  port: 8900,
  data: folderFor('.data'),
  sources: [resources],
  pretend: true,
  testing: true,
})

const target = `http://localhost:${server.port}`
const calls = ['/res/', '/sw.js', '/pictures/', '/getmyip', '/gamehistory', '^/test$']
const page = await createServer({
  root,
  logLevel: 'info',
  clearScreen: false,
  server: {
    port: Number(values.port),
    host: true,
    proxy: {
      ...Object.fromEntries(calls.map((path) => [path, target])),
      ...Object.fromEntries(['/lobbyserver', '/slot$'].map((path) => [`^${path}`, { target, ws: true }])),
    },
  },
})
await page.listen()
const { port } = page.config.server
console.log(`
  Play:              http://localhost:${port}/phone.html
  Straight to it:    http://localhost:${port}/phone.html?game=QVR-APP-00022   or ?page=SHOP
`)
