import type { Account } from '../account'
import { until } from './call'

/** With this many coins a piggy bank can be broken. */
export const RIPE = 100_000
/** With this many it is full and starts to burn. */
const FULL = 1_000_000
const BURNS = 86_400

/** The coins in the piggy bank, after what time did to them. */
export function piggyOf(account: Account, now: number): number {
  if (account.piggyBurns && account.piggyBurns <= now) emptyPiggy(account)
  return account.piggy
}

/** A part of every bet falls into the piggy bank. */
export function feedPiggy(account: Account, bet: number, now: number): void {
  account.piggy = Math.min(FULL, piggyOf(account, now) + Math.ceil(bet / 20))
  if (account.piggy === FULL) account.piggyBurns ||= now + BURNS
}

/**
 * Answers the coins for a payment: those of the piggy bank, if it is ripe. Otherwise the last one is meant: it burned down
 * while the store was busy, or a parent has paid for it, too.
 */
export function breakPiggy(account: Account, now: number): number {
  if (piggyOf(account, now) >= RIPE) emptyPiggy(account)
  // Of those that were lost before this was kept, only that they were ripe is known.
  return Math.max(RIPE, account.lastPiggy)
}

function emptyPiggy(account: Account): void {
  account.lastPiggy = account.piggy
  account.piggy = 0
  account.piggyBurns = 0
}

/** Seconds that a burning piggy bank has left, or -1. */
export const piggyCountdown = (account: Account, now: number): number =>
  piggyOf(account, now) && account.piggyBurns ? until(account.piggyBurns, now) : -1
