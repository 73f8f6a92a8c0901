import { ELSEWHERE } from '../src/platform/port'
import { type Accounts, accountOf } from './accounts'
import { GameServer } from './game/game_server'
import { Jackpots } from './game/jackpots'
import { allRules } from './game/rules'
import type { Wallet } from './game/wallet'
import { levelOf, maxBet } from './lobby/levels'
import { type LobbyOptions, LobbyServer } from './lobby/lobby_server'
import { sweep } from './sweep'

export interface House {
  accounts: Accounts
  lobby: LobbyServer
  games: GameServer
  jackpots: Jackpots
  /** Removes what nobody can ask for any more; to be done each hour. */
  sweep(): Promise<void>
}

export type HouseOptions = Pick<LobbyOptions, 'pretend' | 'testing'>

export const walletOf = (accounts: Accounts): Wallet => ({
  byToken: (token) => accounts.byToken(token),
  move: (player, ...movement) => accounts.book.move(accountOf(player), ...movement),
  keep: (player, gameid) => accounts.keep(accountOf(player), gameid),
  finished: ({ player, gameid, bet, win }) => accounts.onFinished?.(accountOf(player), gameid, bet, win),
  seatChanged: (player) => accounts.seatChanged(accountOf(player)),
  maxBet: (player) => maxBet(levelOf(accountOf(player)).level),
  port: (port) => accounts.book.port(port),
  get failing() {
    return accounts.book.failing
  },
})

/** The lobby server and the game server of the same players, with one wallet. */
export function openHouse(accounts: Accounts, options: HouseOptions = {}): House {
  const jackpots = new Jackpots(accounts)
  jackpots.renew()
  const games = new GameServer(walletOf(accounts), allRules, accounts.random, jackpots)
  const lobby = new LobbyServer(accounts, {
    ...options,
    games: allRules.map(({ id }) => id),
    settle: (account) => games.settle(account),
  })
  accounts.onCredited = (account, coins) => {
    if (coins > 0) games.credited(account, coins)
  }
  accounts.onJackpot = (account, pool, coins) => games.payJackpot(account, pool, coins)
  accounts.isHere = (account) => lobby.serves(account) || games.serves(account)
  accounts.onElsewhere = (account) => {
    lobby.disconnect(account, ELSEWHERE)
    games.disconnect(account, ELSEWHERE)
  }
  return {
    accounts,
    lobby,
    games,
    jackpots,
    sweep: async () => {
      try {
        await sweep(accounts.book)
        await jackpots.sweep()
      } catch (error) {
        console.error('Old records stay for now:', error)
      }
    },
  }
}
