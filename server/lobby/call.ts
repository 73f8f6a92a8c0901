import { LobbyStatus } from '../../src/model/g_variable'
import type { Calls } from '../../src/model/protocol'
import type { Account } from '../account'
import type { Accounts } from '../accounts'
import type { Kept } from '../store/store'
import type { LobbyServer } from './lobby_server'

/** Ends a call with a status; nothing was changed. */
export class Refused extends Error {
  constructor(readonly status: number = LobbyStatus.RequestFail) {
    super(`refused with ${status}`)
  }
}

/** One request of a player who has logged in. */
export interface Call {
  server: LobbyServer
  accounts: Accounts
  account: Account
  data: Record<string, unknown>
  /** Seconds since 1970. */
  now: number
  /** Reads records; the call ends here if its player has left meanwhile. Nothing is changed before. */
  read(...keys: string[]): Promise<(Kept | undefined)[]>
}

/** What answers each call. */
export type Handlers = { [Id in keyof Calls]: (call: Call) => Calls[Id]['reply'] | Promise<Calls[Id]['reply']> }

/** A whole number of a request. */
export function int({ data }: Pick<Call, 'data'>, key: string): number {
  const value = data[key]
  if (typeof value !== 'number' || !Number.isSafeInteger(value)) throw new Refused()
  return value
}

export function text({ data }: Pick<Call, 'data'>, key: string, longest = 200): string {
  const value = data[key]
  if (typeof value !== 'string' || value.length > longest) throw new Refused()
  return value
}

/** Nothing is changed unless this holds. */
export function require(condition: unknown, status: number = LobbyStatus.RequestFail): asserts condition {
  if (!condition) throw new Refused(status)
}

/** Seconds until a time, 0 when it has come. */
export const until = (time: number, now: number): number => Math.max(0, Math.ceil(time - now))
