import type { Clock, Timer } from '../engine'
import { dbgLog } from '../lib/dbg_log'
import type { Port } from '../platform/port'
import { LobbyStatus } from './g_variable'

/** Seconds between heartbeats, and how many may stay unanswered. */
const BEAT = 3
const BEATS = 5
/** Seconds that a request may take. */
const PATIENCE = 10

export interface Reply<T> {
  status: number
  data: T
}

interface Pending {
  settle(reply: Reply<unknown>): void
  timer: Timer
}

/**
 * The connection to the lobby server: requests and their replies, news, and a heartbeat that proves it alive.
 * Every request settles, with the server's status or with one of our own.
 */
export class Connect {
  /** The connection was lost, perhaps for a reason that the server told; not called for one that was closed here. */
  onLost?: (reason?: string) => void
  /** A request got no answer in time. */
  onUnanswered?: () => void
  /** News that the server tells unasked. */
  onPush?: (commandid: number, data: never) => void
  /** A reply that came after its request had been given up; what it says of the player still holds. */
  onLate?: (commandid: number, reply: Reply<never>) => void

  private port?: Port
  private heart?: Timer
  private beats = 0
  private readonly pending = new Map<number, Pending>()

  constructor(private readonly clock: Clock) {}

  get open(): boolean {
    return this.port?.open === true
  }

  use(port: Port): void {
    this.close()
    this.port = port
    this.beats = 0
    port.onmessage = (frame) => this.receive(String(frame))
    port.onclose = (reason) => this.lose(port, reason)
    this.heart = this.clock.every(BEAT, () => {
      if (this.beats++ >= BEATS) return this.lose(port)
      port.send('x')
    })
  }

  /** Ends the connection on purpose. */
  close(): void {
    const { port } = this
    this.port = undefined
    this.heart?.stop()
    port?.close()
    for (const { settle } of [...this.pending.values()]) settle({ status: LobbyStatus.Disconnect, data: {} })
  }

  request<T>(commandid: number, data: object = {}): Promise<Reply<Partial<T>>> {
    return new Promise((resolve) => {
      if (!this.open) return resolve({ status: LobbyStatus.Disconnect, data: {} })
      if (this.pending.has(commandid)) {
        dbgLog(`sendMsg id exsit, commandid=${commandid}`)
        return resolve({ status: LobbyStatus.Busy, data: {} })
      }
      const settle = (reply: Reply<unknown>) => {
        this.pending.get(commandid)?.timer.stop()
        this.pending.delete(commandid)
        resolve(reply as Reply<Partial<T>>)
      }
      const timer = this.clock.after(PATIENCE, () => {
        settle({ status: LobbyStatus.TimeOut, data: {} })
        this.onUnanswered?.()
      })
      this.pending.set(commandid, { settle, timer })
      this.send(commandid, data)
    })
  }

  /** Tells the server something whose reply nobody waits for. */
  send(commandid: number, data: object): void {
    this.port?.send(JSON.stringify({ commandid, commandnum: 0, data }))
  }

  private lose(port: Port, reason?: string): void {
    if (port !== this.port) return
    this.close()
    this.onLost?.(reason)
  }

  private receive(frame: string): void {
    this.beats = 0
    if (frame === 'y') return
    let message: { commandid: number; statuscode?: number; data?: object }
    try {
      message = JSON.parse(frame)
    } catch {
      return dbgLog('a message of the lobby server is broken')
    }
    const { commandid, statuscode, data = {} } = message
    if (commandid >= 3_000_000) return this.onPush?.(commandid, data as never)
    const reply = { status: statuscode ?? LobbyStatus.RequestFail, data }
    const waiting = this.pending.get(commandid - 1_000_000)
    if (waiting) waiting.settle(reply)
    else this.onLate?.(commandid - 1_000_000, reply as Reply<never>)
  }
}
