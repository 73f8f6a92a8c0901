import type { Socket } from 'node:net'
import { originOf } from './socket'

/** Connections that one server needs at most. */
const MOST = 20_000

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
 * the one who has been there longest. So nobody keeps players out, however many share an address.
 */
export class Strangers {
  /** By their network, the oldest first. */
  private readonly networks = new Map<string, Set<Socket>>()
  private readonly networkOf = new Map<Socket, string>()
  private open = 0

  constructor(private readonly room: number) {}

  admit(socket: Socket): void {
    this.open++
    socket.once('close', () => {
      this.open--
      this.know(socket)
    })
    this.place(socket, originOf({ socket, headers: {} }))
    if (this.open <= this.room) return
    const [first] = [...this.networks.values()].reduce((most, one) => (one.size > most.size ? one : most))
    this.know(first!)
    first!.destroy()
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
}
