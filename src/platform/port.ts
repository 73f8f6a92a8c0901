/** One end of a connection that carries whole messages: a websocket, or one of a pair in memory. */
export interface Port {
  readonly open: boolean
  send(message: string | Uint8Array): void
  /** Ends the connection; the own `onclose` is not called, that of the other end is, and hears the reason. */
  close(reason?: string): void
  /** Hears nothing more until `resume`; what comes meanwhile waits at its sender. */
  pause?(): void
  resume?(): void
  /** So many bytes more wait in memory for the other end, or fewer. */
  hold?(bytes: number): void
  onmessage?: (message: string | Uint8Array) => void
  onclose?: (reason?: string) => void
}

/** Why a server ends a connection whose player went on in another place. */
export const ELSEWHERE = 'elsewhere'

/** With this code a websocket closes for a reason that is told. */
export const TOLD = 4001

/** Two joined ends. Messages arrive in order, never inside the call that sends them. */
export function portPair(): [Port, Port] {
  const a = new MemoryPort()
  const b = new MemoryPort()
  a.other = b
  b.other = a
  return [a, b]
}

/** One end of a pair. */
class MemoryPort implements Port {
  open = true
  other!: MemoryPort
  onmessage?: (message: string | Uint8Array) => void
  onclose?: (reason?: string) => void

  send(message: string | Uint8Array): void {
    if (!this.open) return
    queueMicrotask(() => {
      if (this.other.open) this.other.onmessage?.(message)
    })
  }

  close(reason?: string): void {
    if (!this.open) return
    this.open = false
    queueMicrotask(() => {
      if (!this.other.open) return
      this.other.open = false
      this.other.onclose?.(reason)
    })
  }
}
