import type { Account } from '../account'
import { dayOf } from '../dates'
import { SPECIAL } from './login'
import { AD_EVERY, FREE_COINS_EVERY, LUCKY_BUY_EVERY } from './rewards'

interface Reply {
  statuscode: number
  data: object
}

/** What becomes of a call: refused with a status, answered late or never, or the connection closes instead. */
export type ReplyFate = { status: number } | { delay: number } | 'lose' | 'close'

/** States that players can be put into. A new player has the whole way into the lobby ahead. */
export type PlayerState = 'new' | 'nothing due' | 'poor'

/** What tests can ask for; what they leave out stays as it is. */
export interface LobbyWishes {
  maintenance?: boolean
  refuseLogin?: boolean
  refuseReceipts?: boolean
  silent?: boolean
  gamesAway?: boolean
  appVersion?: string
  lobbyVersion?: string
  gameVersion?: string
  needask?: boolean
  specials?: string[]
  /** By command, for its next reply. */
  fates?: Record<string, ReplyFate>
  /** For those who are there and those who come. */
  players?: PlayerState
  /** Lifts players by a level. */
  levelUp?: boolean
  /** The one player meant by the last two. */
  memberid?: string
}

/** Lets tests make the server misbehave. */
export class LobbyTestMode {
  maintenance = false
  refuseLogin = false
  refuseReceipts = false
  /** No answer to heartbeats. */
  silent = false
  /** Nobody gets through to the games. */
  gamesAway = false
  /** A newer application in the stores, newer files of the lobby and of the games. */
  appVersion?: string
  lobbyVersion?: string
  gameVersion?: string
  /** Players are asked before newer files are fetched. */
  needask = false
  /** Addresses of today's special pictures. */
  specials?: string[]
  /** The state in which new players arrive. */
  arrive?: PlayerState
  /** By command, for its next reply. */
  readonly fates = new Map<number, ReplyFate>()
  later: (seconds: number, run: () => void) => void = (seconds, run) => {
    setTimeout(run, seconds * 1000)
  }

  set({ fates = {}, players, levelUp: _, memberid, ...switches }: LobbyWishes): void {
    if (players && !memberid) this.arrive = players
    if (players === 'new') this.specials = [SPECIAL, SPECIAL]
    if (players === 'nothing due') this.specials = []
    Object.assign(this, switches)
    for (const [commandid, fate] of Object.entries(fates)) this.fates.set(Number(commandid), fate)
  }

  /** The status with which the next call of a command is to be refused. */
  refusal(commandid: number): number | undefined {
    const fate = this.fates.get(commandid)
    if (typeof fate !== 'object' || !('status' in fate)) return undefined
    this.fates.delete(commandid)
    return fate.status
  }

  deliver(commandid: number, reply: Reply, send: (reply: Reply) => void, close: () => void): void {
    const fate = this.fates.get(commandid)
    this.fates.delete(commandid)
    if (fate === 'lose') return
    if (fate === 'close') return close()
    if (fate && 'delay' in fate) this.later(fate.delay, () => send(reply))
    else send(reply)
  }
}

export function putInto(state: PlayerState, account: Account, now: number): void {
  const today = dayOf(now)
  if (state === 'poor') account.credit = 1
  else if (state === 'new')
    Object.assign(account, {
      campid: -1,
      campChanged: 0,
      story: false,
      wheelDay: 0,
      calendar: { start: today, signed: [] },
    })
  else
    Object.assign(account, {
      campid: Math.max(0, account.campid),
      story: true,
      wheelDay: today,
      calendar: { start: today, signed: [0] },
      due: { freeCoins: now + FREE_COINS_EVERY, luckyBuy: now + LUCKY_BUY_EVERY, ad: now + AD_EVERY },
    })
}
