/**
 * Builds the program, starts its servers and says where to play. Pictures are drawn when they are first needed.
 *
 * `--port` chooses the port. `--built` serves what `npm run build` has made, to players who come from anywhere: only with
 * `--pretend` do the pretended store, ads and accounts of the phone page count there, as they do otherwise.
 * `--testing` lets a POST to "/test" decide what the next spins bring and how the servers misbehave, and pretends, too.
 *
 * Several servers share the database that DATABASE_URL names, and players reach each under its own ADDRESS.
 */
import { existsSync } from 'node:fs'
import { availableParallelism, networkInterfaces } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { runServer } from '../server/main'
import { folderFor, program, root, stop } from './program'
import { Rehearsal } from './release/rehearsal'

const options = {
  port: { type: 'string', default: '8080' },
  built: { type: 'boolean', default: false },
  pretend: { type: 'boolean', default: false },
  testing: { type: 'boolean', default: false },
} as const
const values = (() => {
  try {
    return parseArgs({ options }).values
  } catch (error) {
    return stop((error as Error).message)
  }
})()
if (!/^\d+$/.test(values.port) || Number(values.port) > 65_535)
  stop(`"${values.port}" is no port: it is a number up to 65535.`)
const { DATABASE_URL, ADDRESS } = process.env
const address = ADDRESS?.replace(/^http/, 'ws').replace(/\/$/, '')
if (address && !/^wss?:\/\/[^/]/.test(address))
  stop(`ADDRESS is "${ADDRESS}", but looks like "https://one.example.com".`)
const built = join(root, 'dist')
if (values.built && !existsSync(join(built, 'phone.html'))) stop('There is no build yet: "npm run build" makes it.')
if (!values.built && !existsSync(join(root, 'node_modules/vite')))
  stop('Only what serves a build is installed. Add "--built" to serve it, or install the rest with "npm ci".')
const data = DATABASE_URL || folderFor('.data')
if (!values.built) console.log('Building the program. One moment, please.')

const rehearsal = values.built && values.testing ? new Rehearsal(built) : undefined
const { port } = await runServer({
  port: Number(values.port),
  data,
  address: address || undefined,
  pretend: values.pretend || values.testing || !values.built,
  testing: values.testing,
  sources: [...(rehearsal ? [rehearsal.source] : []), ...(values.built ? [built] : await program('program'))],
  offer: rehearsal && ((wish) => rehearsal.offer(wish)),
})

const near = Object.values(networkInterfaces())
  .flatMap((addresses) => addresses ?? [])
  .find(({ family, internal }) => family === 'IPv4' && !internal)
console.log(`
  Play:            http://localhost:${port}/phone.html
  On your phone:   ${near ? `http://${near.address}:${port}/phone.html` : 'there is no network'}
  As a web page:   http://localhost:${port}/
`)

if (!values.built) {
  const { draw, paths } = await import('../art')
  // Whoever comes now finds most pictures drawn; what they ask for themselves waits for a few others at most.
  const left = paths()
  const work = async () => {
    for (let path = left.shift(); path; path = left.shift())
      await draw(path).catch((error) => console.error(error.message))
  }
  await Promise.all(Array.from({ length: Math.max(1, availableParallelism() - 1) }, work))
}
