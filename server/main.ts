import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import { WebSocketServer } from 'ws'
import { Accounts } from './accounts'
import { chance } from './chance'
import { fansPage } from './fans'
import { FileServer, type Source } from './files'
import { historyPage } from './history'
import { type House, openHouse } from './house'
import { readRelease } from './lobby/release'
import { originOf, portOf } from './socket'
import { CantStart, openStore, tellAddress } from './store/open'

/** Seconds between two looks for a newer build. */
const RELEASES = 60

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
  const { accounts, lobby, games } = house
  const files = new FileServer(options.sources)
  const tellRelease = async () => {
    try {
      const list = await files.read('/release.json')
      lobby.release = list && readRelease(list.toString())
    } catch (error) {
      console.error('release.json', error)
    }
  }
  await tellRelease()
  const news = setInterval(tellRelease, RELEASES * 1000)
  const server = createServer((request, response) => {
    answer(request, response).catch((error) => {
      console.error(request.url, error)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  })
  const answer = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const place = placeOf(request)
    if (!place) return void response.writeHead(400).end('This address makes no sense.')
    const { path, query } = place
    if (path === '/getmyip') {
      response.end((request.socket.remoteAddress ?? '').replace(/^::ffff:/, ''))
      return
    }
    if (path === '/gamehistory') return history(query, response)
    if (path === '/fans') {
      const page = await fansPage(lobby)
      response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' })
      response.end(page)
      return
    }
    if (path === '/test' && options.testing && request.method === 'POST') return steer(request, response)
    // Players' faces and offers are drawn by a canvas, which may belong to another host.
    if (path.startsWith('/pictures/')) response.setHeader('Access-Control-Allow-Origin', '*')
    if (await files.serve(path.endsWith('/') ? `${path}index.html` : path, request, response)) return
    response.writeHead(404).end('There is nothing here.')
  }

  /** The rounds of a player in a game. The ticket shows that the player asks. */
  const history = async (query: URLSearchParams, response: ServerResponse): Promise<void> => {
    const account = await accounts.byTicket(query.get('ticket') ?? '')
    response.writeHead(account ? 200 : 403, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' })
    response.end(account ? historyPage(account, query.get('game_id') ?? '') : 'Please log in.')
  }

  const steer = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    let text = ''
    for await (const chunk of request) text += chunk
    const { results, given, lobby: wishes, credit, jackpot, luckyDraw, memberid, release } = JSON.parse(text)
    // They join those that wait; an empty list forgets these.
    if (results?.length === 0) games.test.results.length = 0
    if (results) games.test.results.push(...results)
    if (given !== undefined) games.test.given = given ?? undefined
    if (wishes) lobby.steer(wishes)
    if (wishes?.gamesAway) games.disconnect()
    if (release) {
      await options.offer?.(release)
      await tellRelease()
    }
    if (credit !== undefined)
      for (const account of accounts.all) accounts.book.move(account, credit - account.credit, 'test')
    for (const account of accounts.all.filter((one) => (memberid ?? one.memberid) === one.memberid)) {
      if (jackpot !== undefined) await games.winJackpot(account, jackpot)
      if (luckyDraw) games.winLuckyDraw(account, luckyDraw)
    }
    response.end('{}')
  }

  // Between two messages of one player others have their turn.
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024, allowSynchronousEvents: false })
  server.on('upgrade', (request, socket, head) => {
    const path = placeOf(request)?.path
    if (path !== '/lobbyserver' && (path !== '/slot' || lobby.test.gamesAway)) return socket.destroy()
    sockets.handleUpgrade(request, socket as Socket, head, (client) => {
      const secure = request.headers['x-forwarded-proto'] === 'https'
      if (path === '/slot') games.accept(portOf(client))
      else {
        const way = options.address ?? `${secure ? 'wss' : 'ws'}://${request.headers.host}`
        lobby.accept(portOf(client), way, originOf(request))
      }
    })
  })

  const port = await listen(server, options.port ?? 8080)
  void house.sweep()
  const sweeping = setInterval(house.sweep, 3_600_000)
  if (data) tellAddress(data, `http://localhost:${port}`)
  return {
    ...house,
    port,
    stop: async () => {
      clearInterval(sweeping)
      clearInterval(news)
      games.disconnect()
      for (const client of sockets.clients) client.terminate()
      server.closeAllConnections()
      await new Promise((done) => server.close(done))
      if (!(await accounts.book.close())) console.error('The last changes could not be stored.')
    },
  }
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

/** What a request asks for; nothing when its address can't be read. */
function placeOf({ url }: IncomingMessage): { path: string; query: URLSearchParams } | undefined {
  try {
    const { pathname, searchParams } = new URL(`http://here${url}`)
    return { path: decodeURIComponent(pathname), query: searchParams }
  } catch {
    return undefined
  }
}

/** Takes the port, or the next free one. */
function listen(server: ReturnType<typeof createServer>, wanted: number): Promise<number> {
  return new Promise((resolve, reject) => {
    const attempt = (port: number) => {
      server.once('error', (error: NodeJS.ErrnoException) => {
        if (error.code === 'EADDRINUSE' && port < wanted + 50) attempt(port + 1)
        else reject(error)
      })
      server.listen(port, () => {
        server.removeAllListeners('error')
        resolve((server.address() as AddressInfo).port)
      })
    }
    attempt(wanted)
  })
}
