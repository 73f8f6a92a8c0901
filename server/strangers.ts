import type { Socket } from 'node:net'
import { originOf } from './socket'

/** Connections that one server needs at most. */
const MOST = 20_000

/** Bytes that may wait in memory for all connections together. */
const MEMORY = 150_000_000

/** Strangers go before players who hold so many times as much. */
const WEIGHT = 10

/** How many connections may be open: a third of all handles is left to store with. */
export function roomHere(): number {
  // Without the names of all machines that we are connected to, for which it would have to ask.
  const report = Object.assign(process.report!, { excludeNetwork: true })
  const { userLimits } = report.getReport() as { userLimits?: { open_files: { soft: number | string } } }
  return Math.min(MOST, Math.floor((Number(userLimits?.open_files.soft) * 2) / 3) || MOST)
}

/**
 * Knows behind which connections there is no player: nobody has logged in yet, or the player is here no more, though
 * the other end may keep the line for a while. When there are too many of all, the network with the most strangers loses
 * the one who has been there longest. So nobody keeps players out, however many share an address. When too much waits in
 * memory, those go who hold the most of it.
 */
export class Strangers {
  /** By their network, the oldest first. */
  private readonly networks = new Map<string, Set<Socket>>()
  private readonly networkOf = new Map<Socket, string>()
  /** Bytes that wait in memory for each connection: what isn't whole yet, isn't answered, or isn't read. */
  private readonly held = new Map<Socket, number>()
  private sum = 0

  constructor(
    private readonly room: number,
    private readonly memory = MEMORY,
  ) {}

  admit(socket: Socket): void {
    this.held.set(socket, 0)
    socket.once('close', () => this.forget(socket))
    this.place(socket, originOf({ socket, headers: {} }))
    if (this.held.size <= this.room) return
    const [first] = [...this.networks.values()].reduce((most, one) => (one.size > most.size ? one : most))
    this.showOut(first!)
  }

  /** A connection comes from this network, as far as is known now. */
  place(socket: Socket, network: string): void {
    this.know(socket)
    if (socket.destroyed) return
    const others = this.networks.get(network) ?? new Set()
    this.networks.set(network, others.add(socket))
    this.networkOf.set(socket, network)
  }

  /** A player has logged in: the connection counts no more. */
  know(socket: Socket): void {
    const network = this.networkOf.get(socket)
    if (network === undefined) return
    this.networkOf.delete(socket)
    const others = this.networks.get(network)!
    others.delete(socket)
    if (!others.size) this.networks.delete(network)
  }

  /** So many bytes more wait for a connection, or fewer. Answers how many there are now: too many once it was shown out. */
  hold(socket: Socket, bytes: number): number {
    const before = this.held.get(socket)
    if (before === undefined) return Infinity
    const held = before + bytes
    this.held.set(socket, held)
    this.sum += bytes
    if (this.sum > this.memory) this.makeRoom()
    return held
  }

  private makeRoom(): void {
    const weight = ([one, size]: [Socket, number]) => (this.networkOf.has(one) ? size * WEIGHT : size)
    for (const [one] of [...this.held].sort((a, b) => weight(b) - weight(a))) {
      this.showOut(one)
      // Not everybody is looked at again for the next byte.
      if (this.sum < this.memory * 0.9) return
    }
  }

  private showOut(socket: Socket): void {
    this.forget(socket)
    socket.destroy()
  }

  private forget(socket: Socket): void {
    this.know(socket)
    this.sum -= this.held.get(socket) ?? 0
    this.held.delete(socket)
  }
}
