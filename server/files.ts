import { createHash } from 'node:crypto'
import { closeSync, openSync, read } from 'node:fs'
import { readFile, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { setImmediate } from 'node:timers/promises'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
  '.bin': 'application/octet-stream',
}
const SMALLER = new Set(['.html', '.js', '.css', '.json', '.svg'])
const compress = promisify(brotliCompress)
const readFrom = promisify(read)

/** Bytes that are read at once, and how many files are open at the same time. */
const PIECE = 128 * 1024
const OPEN = 16
/** Seconds after which a browser that takes nothing of a file is gone, or twice as many when it had much to take. */
const PATIENCE = 30

/** Looks a file up in several places in turn: a folder, or whoever makes the file. */
export type Source = string | ((path: string) => Promise<Buffer | undefined>)

/** A file where it lies, or the bytes of one that somebody has made. */
interface Found {
  from: string | Buffer
  length: number
  /** Changes with the file. */
  state: string
}

/** What has to be worked out once. */
interface Ready extends Found {
  tag: string
  small?: Buffer
}

/** Serves files, compressed where it helps, and answers a browser that has one already in a word. */
export class FileServer {
  private readonly ready = new Map<string, { state: string; file: Promise<Ready> }>()
  private readonly desk = new Desk(OPEN)
  /** Pieces of files, as long as somebody still sends them. */
  private readonly pieces = new Map<string, WeakRef<Buffer>>()

  constructor(private readonly sources: readonly Source[]) {}

  /** Answers false when there is no such file. */
  async serve(path: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const clean = normalize(path)
    if (clean.startsWith('..') || clean.includes('\0')) return false
    const found = await this.find(clean)
    if (!found) return false
    const file = await this.prepare(clean, found)
    const { length, small, tag } = file
    const named = /-[\w-]{8}\.\w+$/.test(clean)
    response.setHeader('Content-Type', TYPES[extname(clean)] ?? 'application/octet-stream')
    response.setHeader('ETag', tag)
    response.setHeader('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache')
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end()
      return true
    }
    const packed = small && /\bbr\b/.test(String(request.headers['accept-encoding']))
    if (packed) response.setHeader('Content-Encoding', 'br')
    response.setHeader('Vary', 'Accept-Encoding')
    response.setHeader('Content-Length', packed ? small.length : length)
    response.setTimeout(PATIENCE * 1000, () => response.destroy())
    if (request.method === 'HEAD') response.end()
    else if (packed) response.end(small)
    // Whoever leaves in the middle ends it.
    else await pipeline(this.stream(file), response).catch(() => response.destroy())
    return true
  }

  /** A whole file. */
  async read(path: string): Promise<Buffer | undefined> {
    const from = (await this.find(path))?.from
    return typeof from === 'string' ? readFile(from) : from
  }

  private async find(path: string): Promise<Found | undefined> {
    for (const source of this.sources) {
      if (typeof source === 'string') {
        const from = join(source, path)
        const info = await stat(from).catch(() => undefined)
        if (info?.isFile()) return { from, length: info.size, state: `${info.mtimeMs} ${info.size}` }
        continue
      }
      const from = await source(path)
      if (from) return { from, length: from.length, state: createHash('sha1').update(from).digest('base64url') }
    }
    return undefined
  }

  /** Digests a file, and compresses it where that helps, unless that was done. */
  private prepare(path: string, found: Found): Promise<Ready> {
    const known = this.ready.get(path)
    if (known?.state === found.state) return known.file
    const file = this.digest(found, SMALLER.has(extname(path)))
    this.ready.set(path, { state: found.state, file })
    file.catch(() => this.ready.delete(path))
    return file
  }

  private async digest(found: Found, smaller: boolean): Promise<Ready> {
    const hash = createHash('sha1')
    const text: Buffer[] = []
    for await (const piece of this.stream(found)) {
      hash.update(piece)
      if (smaller) text.push(piece)
    }
    const small = smaller
      ? await compress(Buffer.concat(text), { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } })
      : undefined
    return { ...found, tag: `"${hash.digest('base64url')}"`, small }
  }

  /** Reads a file as fast as it is taken. Those who are slow hold no handle, and share what they wait with. */
  private async *stream({ from, length, state }: Found): AsyncGenerator<Buffer> {
    if (typeof from !== 'string') {
      yield from
      return
    }
    for (let at = 0; at < length; at += PIECE) {
      // Between two pieces players have their turn.
      await setImmediate()
      yield await this.desk.turn(async () => {
        const name = `${from} ${state} ${at}`
        const known = this.pieces.get(name)?.deref()
        if (known) return known
        const piece = await readPiece(from, at, Math.min(PIECE, length - at))
        this.pieces.set(name, new WeakRef(piece))
        return piece
      })
    }
  }
}

/** Opening and closing are too quick to wait for. */
async function readPiece(path: string, at: number, length: number): Promise<Buffer> {
  const file = openSync(path, 'r')
  try {
    const { buffer, bytesRead } = await readFrom(file, Buffer.allocUnsafe(length), 0, length, at)
    if (bytesRead < length) throw new Error(`${path} has changed`)
    return buffer
  } finally {
    closeSync(file)
  }
}

/** Has some seats; whoever finds none waits for their turn. */
class Desk {
  private readonly waiting: (() => void)[] = []

  constructor(private seats: number) {}

  async turn<T>(work: () => Promise<T>): Promise<T> {
    if (this.seats > 0) this.seats--
    else await new Promise<void>((done) => this.waiting.push(done))
    try {
      return await work()
    } finally {
      const next = this.waiting.shift()
      if (next) next()
      else this.seats++
    }
  }
}
