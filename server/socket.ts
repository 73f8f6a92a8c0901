import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { WebSocket } from 'ws'
import { type Port, TOLD } from '../src/platform/port'

/** Bytes that each piece takes in memory besides its own. */
const PIECE = 500
/** The answer to a question whether somebody is there. */
const PONG = PIECE + 6

/**
 * Seconds after which a player who says nothing is asked whether they are there, and how often in a row: a phone may
 * sleep for two minutes. Proxies end a line on which nothing is said for a minute, or a little less.
 */
const SILENCE = 20
const QUESTIONS = 6

/**
 * A websocket of a player, and the line behind it.
 *
 * @param hold hears how many bytes more wait in memory for this client, or fewer
 */
export function portOf(socket: WebSocket, line: Duplex, hold: (bytes: number) => void = () => {}): Port {
  const port: Port = {
    get open() {
      return socket.readyState === socket.OPEN
    },
    send: (message) => {
      if (!port.open) return
      // What is said in one breath travels together.
      if (!line.writableCorked) {
        line.cork()
        process.nextTick(() => line.uncork())
      }
      const size = message.length + PIECE
      hold(size)
      socket.send(message, () => hold(-size))
    },
    close: (reason) => {
      port.onmessage = port.onclose = undefined
      if (reason) socket.close(TOLD, reason)
      else socket.close()
    },
    pause: () => socket.pause(),
    resume: () => socket.resume(),
    hold,
  }
  /** How often nothing was heard in a row, and how many questions wait for their answer. */
  let silent = 0
  let asked = 0
  const hear = () => {
    silent = 0
  }
  const asking = setInterval(() => {
    // Nothing is heard from a socket that isn't listened to.
    if (socket.isPaused) return
    if (silent > QUESTIONS) return socket.terminate()
    if (silent > 0) {
      socket.ping()
      asked++
    }
    silent++
  }, SILENCE * 1000)
  /** What has come since the last message was whole, and the last piece of it, in which another one may begin. */
  let begun = 0
  let last = 0
  const count = (bytes: number) => {
    begun += bytes
    hold(bytes)
  }
  socket.on('pong', () => {
    hear()
    if (!asked) return
    asked--
    // Who sits in a game for hours says nothing else. Several answers may have come in one piece.
    count(-Math.min(PONG, begun))
  })
  line.prependListener('data', ({ length }) => {
    last = length + PIECE
    count(last)
  })
  socket.on('message', (data, binary) => {
    hear()
    count(last - begun)
    const bytes = data as Buffer
    try {
      port.onmessage?.(binary ? new Uint8Array(bytes) : bytes.toString())
    } catch (error) {
      // A fault that one player runs into must not end everybody's games.
      console.error(error)
      socket.terminate()
    }
  })
  socket.on('close', () => {
    clearInterval(asking)
    port.onclose?.()
  })
  socket.on('error', () => socket.terminate())
  return port
}

/** Addresses of this machine and of the networks behind it, where a proxy may stand. */
const NEAR = /^(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))\.|^(::1$|f[cd]|fe80:)/

/** The network from which a request comes; '' when it is our own. */
export function originOf({
  socket,
  headers,
}: Pick<IncomingMessage, 'headers'> & { socket: { remoteAddress?: string } }): string {
  const next = plain(socket.remoteAddress)
  // Only a proxy of ours is believed what it tells of others.
  const address = NEAR.test(next)
    ? plain(
        String(headers['x-forwarded-for'] ?? '')
          .split(',')
          .at(-1),
      )
    : next
  // Everybody has countless addresses of the newer kind, which begin alike.
  return address.includes(':') ? address.split('::')[0]!.split(':').slice(0, 4).join(':') : address
}

const plain = (address = ''): string => address.trim().replace(/^::ffff:/, '')
