import type { Accounts } from './accounts'
import { GameServer } from './game/game_server'
import { Jackpots, type PoolStore } from './game/jackpots'
import { allRules } from './game/rules'
import { type LobbyOptions, LobbyServer } from './lobby/lobby_server'

export interface House {
  accounts: Accounts
  lobby: LobbyServer
  games: GameServer
}

export interface HouseOptions extends Pick<LobbyOptions, 'pretend' | 'testing'> {
  /** Where the jackpots outlive the process. */
  pools?: PoolStore
}

/** The lobby server and the game server of the same players, with one wallet. */
export function openHouse(accounts: Accounts, { pools, ...options }: HouseOptions = {}): House {
  const games = new GameServer(
    {
      byToken: (token) => accounts.byToken(token),
      save: () => accounts.save(),
      finished: ({ player, gameid, bet, win }) => {
        const account = accounts.byMember(player.memberid)
        if (account) accounts.onFinished?.(account, gameid, bet, win)
      },
    },
    allRules,
    accounts.random,
    new Jackpots(accounts.random, pools),
  )
  const lobby = new LobbyServer(accounts, {
    ...options,
    games: allRules.map(({ id }) => id),
    settle: (account) => games.settle(account),
  })
  accounts.onCredited = (account, coins) => {
    if (coins > 0) games.credited(account, coins)
  }
  return { accounts, lobby, games }
}
