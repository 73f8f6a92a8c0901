import type { Clock, Timer } from '../engine'
import { dbgLog } from '../lib/dbg_log'
import type { Port } from '../platform/port'
import { COMMAND, LobbyStatus, READING } from './g_variable'

/** Seconds between heartbeats, and the one that is the last when none was answered. */
const BEAT = 3
const LAST_BEAT = 5
/** Seconds that a request may take. */
const PATIENCE = 10

/** The connection is given up for this reason when the server says that nobody has logged in on it. */
export const LOGGED_OUT = 'logged out'
/** And for this one when it says that something else is wrong with it. */
export const OUT_OF_ORDER = 'out of order'
/** And for this one when no heartbeat is answered any more. */
export const SILENT = 'silent'

/** What the server may say of a call. Whatever else it says, another login is needed. */
const ANSWERS: readonly number[] = [
  LobbyStatus.Success,
  LobbyStatus.BalanceError,
  LobbyStatus.RequestFail,
  LobbyStatus.TimeOut,
]

export interface Reply<T> {
  status: number
  data: T
}

interface Pending {
  /** What exactly was asked. */
  question: string
  reply: Promise<Reply<object>>
  settle(reply: Reply<object>): void
  timer: Timer
}

/**
 * The connection to the lobby server: requests and their replies, news, and a heartbeat that proves it alive.
 * Every request settles, with the server's status or with one of our own.
 */
export class Connect {
  /** The connection was lost, perhaps for a reason that is known; not called for one that was closed here. */
  onLost?: (reason?: string) => void
  /** A request got no answer in time. */
  onUnanswered?: () => void
  /** Whether an answer with an unknown status only fails its own call, as during a game. Otherwise it ends the connection. */
  keepsOn = (): boolean => false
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
    port.onmessage = (frame) => this.receive(port, String(frame))
    port.onclose = (reason) => this.lose(port, reason)
    this.heart = this.clock.every(BEAT, () => {
      port.send('x')
      if (++this.beats >= LAST_BEAT) this.lose(port, SILENT)
    })
  }

  /** Ends the connection on purpose. */
  close(): void {
    const { port } = this
    this.port = undefined
    this.heart?.stop()
    port?.close()
    for (const commandid of [...this.pending.keys()])
      this.settle(commandid, { status: LobbyStatus.Disconnect, data: {} })
  }

  /**
   * Only one call of a kind is on its way at a time. Another one that gives or costs something is dropped; one that reads
   * shares the answer, or waits when it asks for something else.
   */
  async request<T>(commandid: number, data: object = {}): Promise<Reply<Partial<T>>> {
    const question = JSON.stringify(data)
    for (let before = this.pending.get(commandid); before; before = this.pending.get(commandid)) {
      dbgLog(`sendMsg id exsit, commandid=${commandid}`)
      if (!READING.has(commandid)) return { status: LobbyStatus.Busy, data: {} }
      const reply = await before.reply
      if (before.question === question || reply.status === LobbyStatus.Disconnect) return reply as Reply<Partial<T>>
    }
    if (!this.open) return { status: LobbyStatus.Disconnect, data: {} }
    let settle!: Pending['settle']
    const reply = new Promise<Reply<object>>((resolve) => {
      settle = resolve
    })
    const timer = this.clock.after(PATIENCE, () => {
      this.settle(commandid, { status: LobbyStatus.TimeOut, data: {} })
      this.onUnanswered?.()
    })
    this.pending.set(commandid, { question, reply, settle, timer })
    this.send(commandid, data)
    return reply as Promise<Reply<Partial<T>>>
  }

  /** Tells the server something whose reply nobody waits for. */
  send(commandid: number, data: object): void {
    this.port?.send(JSON.stringify({ commandid, commandnum: 0, data }))
  }

  /** Answers whether somebody has waited for it. */
  private settle(commandid: number, reply: Reply<object>): boolean {
    const waiting = this.pending.get(commandid)
    this.pending.delete(commandid)
    waiting?.timer.stop()
    waiting?.settle(reply)
    return waiting !== undefined
  }

  private lose(port: Port, reason?: string): void {
    if (port !== this.port) return
    this.close()
    this.onLost?.(reason)
  }

  private receive(port: Port, frame: string): void {
    if (frame === 'y') {
      this.beats = 0
      return
    }
    let message: { commandid: number; statuscode?: number; data?: object }
    try {
      message = JSON.parse(frame)
    } catch {
      return dbgLog('a message of the lobby server is broken')
    }
    const { commandid, statuscode, data = {} } = message
    if (commandid >= 3_000_000) return this.onPush?.(commandid, data as never)
    const call = commandid - 1_000_000
    const reply = { status: statuscode ?? LobbyStatus.RequestFail, data }
    const { status } = reply
    if (ANSWERS.includes(status) || (status === LobbyStatus.NoLogin && call === COMMAND.Login)) {
      if (!this.settle(call, reply)) this.onLate?.(call, reply as Reply<never>)
    } else if (!this.pending.has(call)) dbgLog(`nobody waits for ${commandid}, statuscode=${status}`)
    else if (status !== LobbyStatus.Disconnect && this.keepsOn())
      this.settle(call, { status: LobbyStatus.TimeOut, data })
    else this.lose(port, status === LobbyStatus.NoLogin ? LOGGED_OUT : OUT_OF_ORDER)
  }
}
