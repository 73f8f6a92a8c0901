import { createServer, type Server } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { Accounts } from './accounts'
import { chance } from './chance'
import { FileServer, type Source } from './files'
import { type House, openHouse } from './house'
import type { LobbyServer } from './lobby/lobby_server'
import { readRelease } from './lobby/release'
import { originOf, portOf } from './socket'
import { steering } from './steering'
import { CantStart, openStore, tellAddress } from './store/open'
import { roomHere, Strangers } from './strangers'
import { placeOf, webAnswers } from './web'

/** Seconds between two looks for a newer build, and for records that are too old. */
const RELEASES = 60
const SWEEPS = 3600

/** Ms for which the rest of what was refused may still come. */
const LINGERS = 1_000

/** Bytes of a request's headers. Before all of them are there nobody can count them, and they take five times as much. */
const HEADERS = 8_192

export interface ServerOptions {
  /** The first port to try; 0 for any. */
  port?: number
  /** Where the program and its resources come from, tried in turn. */
  sources: readonly Source[]
  /** The folder in which everything is kept, or the address of a database; memory when left out. */
  data?: string
  /** Where players' games reach this server, one of several; by default the way by which the player came. */
  address?: string
  /** Lets the pretended store and accounts of the phone stand-in count. */
  pretend?: boolean
  /** Lets tests steer the servers. */
  testing?: boolean
  /** Lets tests bring a release out. */
  offer?: (wish: object) => Promise<void>
}

export interface RunningServer extends House {
  port: number
  stop(): Promise<void>
}

/** One process for everything: the program, the lobby server and the game server, with one wallet. */
export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const { data, pretend, testing } = options
  const store = data ? await openStore(data) : undefined
  const house = openHouse(new Accounts({ store, random: chance() }), { pretend, testing })
  const files = new FileServer(options.sources)
  const tellRelease = () => readNewest(house.lobby, files)
  await tellRelease()

  const steer = testing ? steering(house, options.offer, tellRelease) : undefined
  const strangers = new Strangers(roomHere())
  const answer = webAnswers(house, files, strangers, steer)
  // Whatever a request expects, it is answered like any other.
  const server = createServer({ maxHeaderSize: HEADERS }, answer)
    .on('checkExpectation', answer)
    .on('connect', (_request, socket) => refuse(socket))
    .on('clientError', ({ code }: NodeJS.ErrnoException, socket) =>
      // A browser whose request meets this on a line that it held ready asks again, and after any other answer it doesn't.
      refuse(socket, code === 'ERR_HTTP_REQUEST_TIMEOUT' ? '408 Request Timeout' : undefined),
    )
  const sockets = openSockets(server, house, strangers, options.address)
  const port = await listen(server, options.port ?? 8080)
  if (data) tellAddress(data, `http://localhost:${port}`)

  void house.sweep()
  const again = [setInterval(house.sweep, SWEEPS * 1000), setInterval(tellRelease, RELEASES * 1000)]
  return {
    ...house,
    port,
    stop: async () => {
      again.forEach(clearInterval)
      house.games.disconnect()
      for (const client of sockets.clients) client.terminate()
      server.closeAllConnections()
      await new Promise((done) => server.close(done))
      if (!(await house.accounts.book.close())) console.error('The last changes could not be stored.')
    },
  }
}

/** Players hear which version the files have. */
async function readNewest(lobby: LobbyServer, files: FileServer): Promise<void> {
  try {
    const list = await files.read('/release.json')
    lobby.release = list && readRelease(list.toString())
  } catch (error) {
    console.error('release.json', error)
  }
}

/** Leads players who come over websockets to the lobby and to the games. */
function openSockets(server: Server, { lobby, games }: House, strangers: Strangers, address?: string): WebSocketServer {
  // Between two messages of one player others have their turn.
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: 256 * 1024,
    maxFragments: 256,
    allowSynchronousEvents: false,
  })
  server.on('connection', (socket) => strangers.admit(socket))
  server.on('upgrade', (request, socket: Socket, head) => {
    const path = placeOf(request)?.path
    const hasBody = Number(request.headers['content-length']) > 0 || request.headers['transfer-encoding']
    if (hasBody || (path !== '/lobbyserver' && (path !== '/slot' || lobby.test.gamesAway))) return refuse(socket)
    // Nothing below may hold the request, which can be long, for as long as the connection lasts.
    const network = originOf(request)
    const secure = request.headers['x-forwarded-proto'] === 'https'
    const host = address ?? `${secure ? 'wss' : 'ws'}://${request.headers.host}`
    strangers.place(socket, network)
    const onSeat = (taken: boolean) => (taken ? strangers.know(socket) : strangers.place(socket, network))
    sockets.handleUpgrade(request, socket, head, (client) => {
      const port = portOf(client, socket, (bytes) => strangers.hold(socket, bytes))
      if (path === '/slot') return games.accept(port, onSeat)
      lobby.accept(port, host, network, onSeat)
    })
  })
  return sockets
}

/**
 * Answers what is no request of ours, and reads the rest of it. A proxy on which we hang up at once takes us for broken,
 * and leaves everybody out.
 */
function refuse(socket: Duplex, status = '400 Bad Request'): void {
  if (!socket.writable) return
  // Nobody else listens, and who hangs up on us must not end the server.
  socket.on('error', () => socket.destroy())
  socket.resume().end(`HTTP/1.1 ${status}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`)
  setTimeout(() => socket.destroy(), LINGERS).unref()
}

/** Runs the servers as a process of their own, which saves everything when it is told to end. */
export async function runServer(options: ServerOptions): Promise<RunningServer> {
  const server = await startServer(options).catch((error) => {
    if (!(error instanceof CantStart)) throw error
    console.error(error.message)
    process.exit(1)
  })
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => void server.stop().then(() => process.exit()))
  return server
}

/** Takes the port, or the next free one. */
function listen(server: Server, wanted: number): Promise<number> {
  return new Promise((resolve, reject) => {
    let port = wanted
    const goOn = (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port < wanted + 50) server.listen(++port)
      else reject(error)
    }
    server.on('error', goOn).once('listening', () => {
      server.off('error', goOn)
      if (port !== wanted) console.log(`${wanted} is taken by another program, so:`)
      resolve((server.address() as AddressInfo).port)
    })
    server.listen(port)
  })
}
