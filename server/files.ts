import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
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

interface Ready {
  body: Buffer
  small?: Buffer
  tag: string
}

/** Looks a file up in several places in turn: a folder, or whoever makes the file. */
export type Source = string | ((path: string) => Promise<Buffer | undefined>)

/** Serves files, compressed where it helps, and answers a browser that has one already in a word. */
export class FileServer {
  private readonly ready = new Map<string, Promise<Ready>>()

  constructor(private readonly sources: readonly Source[]) {}

  /** Answers false when there is no such file. */
  async serve(path: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const clean = normalize(path)
    if (clean.startsWith('..') || clean.includes('\0')) return false
    const body = await this.read(clean)
    if (!body) return false
    const kind = extname(clean)
    const { small, tag } = await this.prepare(clean, body, kind)
    const named = /-[\w-]{8}\.\w+$/.test(clean)
    response.setHeader('Content-Type', TYPES[kind] ?? 'application/octet-stream')
    response.setHeader('ETag', tag)
    response.setHeader('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache')
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end()
      return true
    }
    const packed = small && /\bbr\b/.test(String(request.headers['accept-encoding']))
    if (packed) response.setHeader('Content-Encoding', 'br')
    response.setHeader('Vary', 'Accept-Encoding')
    response.end(request.method === 'HEAD' ? undefined : packed ? small : body)
    return true
  }

  async read(path: string): Promise<Buffer | undefined> {
    for (const source of this.sources) {
      const body =
        typeof source === 'string' ? await readFile(join(source, path)).catch(() => undefined) : await source(path)
      if (body) return body
    }
    return undefined
  }

  private async prepare(path: string, body: Buffer, kind: string): Promise<Ready> {
    const tag = `"${createHash('sha1').update(body).digest('base64url')}"`
    const known = await this.ready.get(path)
    if (known?.tag === tag) return known
    const ready = (async () => {
      const small = SMALLER.has(kind)
        ? await compress(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } })
        : undefined
      return { body, small, tag }
    })()
    this.ready.set(path, ready)
    return ready
  }
}
