import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http'
import { fansPage } from './fans'
import type { FileServer } from './files'
import { historyPage } from './history'
import type { House } from './house'
import { Remembered } from './remembered'
import type { Strangers } from './strangers'

/** Bytes that a request takes in memory until it is answered. */
const REQUEST = 5_000

/** The same for each word of its headers. */
const WORD = 50

/**
 * Bytes that the requests of a connection may take together: phones send some ten before the first is answered, and one
 * alone with as many headers as fit takes 200,000.
 */
const AHEAD = 250_000

/** Ms of silence after which the rest of a request won't come any more. */
const SILENCE = 2_000

/** Pieces of a request that may come at once. To read countless small ones takes long, and no proxy sends them. */
const PIECES = 5_000

type Answer = (request: IncomingMessage, response: ServerResponse, query: URLSearchParams) => Promise<unknown>

/** What a request asks for; nothing when its address can't be read. */
export function placeOf({ url }: IncomingMessage): { path: string; query: URLSearchParams } | undefined {
  try {
    const { pathname, searchParams } = new URL(`http://here${url}`)
    return { path: decodeURIComponent(pathname), query: searchParams }
  } catch {
    return undefined
  }
}

/** Answers whatever comes over http: pages about players, and files. A test may steer the servers. */
export function webAnswers(
  { accounts, lobby }: House,
  files: FileServer,
  strangers: Strangers,
  steer?: Answer,
): RequestListener {
  const remembered = new Remembered(accounts.now)
  const pages: Record<string, Answer> = {
    '/getmyip': async ({ socket }, response) => response.end((socket.remoteAddress ?? '').replace(/^::ffff:/, '')),
    '/fans': async (_request, response) => tell(response, 200, await remembered.get('fans', () => fansPage(lobby))),
    /** The rounds of a player in a game. The ticket shows that the player asks. */
    '/gamehistory': async (_request, response, query) => {
      const gameid = query.get('game_id') ?? ''
      const account = await accounts.byTicket(query.get('ticket') ?? '', gameid)
      if (account) tell(response, 200, historyPage(account, gameid))
      else tell(response, 403, 'Please log in.')
    },
  }
  const answer = async (request: IncomingMessage, response: ServerResponse): Promise<unknown> => {
    const place = placeOf(request)
    if (steer && place?.path === '/test' && request.method === 'POST') return steer(request, response, place.query)
    await restOf(request)
    if (!request.complete) response.setHeader('Connection', 'close')
    if (!place) return response.writeHead(400).end('This address makes no sense.')
    const { path, query } = place
    if (Object.hasOwn(pages, path)) return pages[path]!(request, response, query)
    // Players' faces and offers are drawn by a canvas, which may belong to another host.
    if (path.startsWith('/pictures/')) response.setHeader('Access-Control-Allow-Origin', '*')
    if (await files.serve(path.endsWith('/') ? `${path}index.html` : path, request, response)) return
    return response.writeHead(404).end('There is nothing here.')
  }
  return (request, response) => {
    const { socket } = request
    const size = REQUEST + request.rawHeaders.length * WORD
    response.once('close', () => strangers.hold(socket, -size))
    if (strangers.hold(socket, size) > AHEAD) return void socket.destroy()
    answer(request, response).catch((error) => {
      console.error(request.url, error)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  }
}

/**
 * Reads what else comes with a request, and throws it away: nobody but a test sends us anything. When it was answered
 * before, a proxy could fail to send the rest, take us for broken, and leave everybody out.
 */
function restOf(request: IncomingMessage): Promise<void> {
  let pieces = 0
  return new Promise((resolve) => {
    const silence = setTimeout(resolve, SILENCE)
    const end = () => {
      clearTimeout(silence)
      resolve()
    }
    request.once('end', end).once('close', end)
    request.on('data', () => {
      silence.refresh()
      if (!pieces)
        setImmediate(() => {
          pieces = 0
        })
      if (++pieces > PIECES) request.destroy()
    })
  })
}

function tell(response: ServerResponse, status: number, page: string): void {
  response.writeHead(status, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' }).end(page)
}
