interface Reply {
  statuscode: number
  data: object
}

/** What becomes of a reply: another status, late, lost, or the connection closes instead. */
export type ReplyFate = { status: number } | { delay: number } | 'lose' | 'close'

/** What tests can ask for from outside. */
export interface LobbyWishes {
  maintenance?: boolean
  refuseLogin?: boolean
  silent?: boolean
  appVersion?: string
  specials?: string[]
  fates?: Record<string, ReplyFate>
}

/** Lets tests make the server misbehave. */
export class LobbyTestMode {
  maintenance = false
  refuseLogin = false
  /** No answer to heartbeats. */
  silent = false
  /** A newer application in the stores. */
  appVersion?: string
  /** Addresses of today's special pictures. */
  specials: string[] = []
  /** By command, for its next reply. */
  readonly fates = new Map<number, ReplyFate>()
  later: (seconds: number, run: () => void) => void = (seconds, run) => {
    setTimeout(run, seconds * 1000)
  }

  /** Takes what a test asks for in JSON; fates by command add to those that wait. */
  set({ fates = {}, ...switches }: LobbyWishes): void {
    for (const [commandid, fate] of Object.entries(fates)) this.fates.set(Number(commandid), fate)
    Object.assign(this, switches)
  }

  deliver(commandid: number, reply: Reply, send: (reply: Reply) => void, close: () => void): void {
    const fate = this.fates.get(commandid)
    this.fates.delete(commandid)
    if (fate === 'lose') return
    if (fate === 'close') return close()
    if (!fate) return send(reply)
    if ('delay' in fate) this.later(fate.delay, () => send(reply))
    else send({ statuscode: fate.status, data: {} })
  }
}
