import { type Account, type Accounts, dayOf } from '../accounts'
import { type Call, type Handler, int, require, text } from './call'
import { otherBest } from './others'

/** The street: thirty games in three chapters of ten. */
const STREET = [
  5, 22, 50, 7, 9, 13, 16, 19, 25, 27, 29, 34, 35, 44, 60, 61, 65, 66, 73, 78, 80, 85, 86, 97, 102, 104, 105, 107, 110,
  112,
]
export const idOf = (game: number): string => `QVR-APP-${String(game).padStart(5, '0')}`
export const CHAPTERS = [true, true, true, false, false]

interface Holder {
  value: number
  campid: number
  nickname: string
  avatar: string
  flagcode: string
  memberid: string
}

/** Today's best of a game, real players and made-up ones together, the best first. */
export function ranking(
  accounts: Accounts,
  gameid: string,
  kind: 'multiplier' | 'win',
  day: number,
  count = 10,
): Holder[] {
  const others = Array.from({ length: count }, (_, place) => {
    const { player, ...best } = otherBest(gameid, day, place)
    return { ...player, value: best[kind] }
  })
  const real = accounts.all.flatMap((account) => {
    const best = account.best[gameid]
    const value = best?.day === day ? best.today[kind] : 0
    return value ? [{ ...account, value }] : []
  })
  return [...others, ...real]
    .sort((a, b) => b.value - a.value)
    .slice(0, count)
    .map(({ value, campid, nickname, avatar, flagcode, memberid }) => ({
      value,
      campid,
      nickname,
      avatar,
      flagcode,
      memberid,
    }))
}

const named = (prefix: string, { value, ...holder }: Holder) => ({
  [prefix]: value,
  ...Object.fromEntries(Object.entries(holder).map(([key, one]) => [prefix + key, one])),
})

export function gameList(accounts: Accounts, open: ReadonlySet<string>, chapterid?: number): object[] {
  const day = dayOf(accounts.now())
  return STREET.map((game, i) => ({ gameid: idOf(game), chapterid: Math.floor(i / 10) + 1, posindex: (i % 10) + 1 }))
    .filter((entry) => chapterid === undefined || entry.chapterid === chapterid)
    .map((entry) => ({
      ...entry,
      enable: open.has(entry.gameid),
      unlocklevel: 1,
      rerobject: { ger: '1.0.0' },
      ...named('topmultiplier', ranking(accounts, entry.gameid, 'multiplier', day, 1)[0]!),
      ...named('topwin', ranking(accounts, entry.gameid, 'win', day, 1)[0]!),
    }))
}

const board = (call: Call, gameid: string, kind: 'multiplier' | 'win', day: number) =>
  ranking(call.accounts, gameid, kind, day).map(({ value, ...holder }, i) => ({
    ...holder,
    rank: i + 1,
    amount: value,
  }))

const ownRank = ({ accounts, account, now }: Call, gameid: string, kind: 'multiplier' | 'win') => {
  const day = dayOf(now)
  const amount = account.best[gameid]?.day === day ? account.best[gameid]!.today[kind] : 0
  const rank = ranking(accounts, gameid, kind, day, 100).findIndex(({ memberid }) => memberid === account.memberid) + 1
  return { rank: rank || -1, amount }
}

export const games: Record<number, Handler> = {
  1000024: ({ accounts, now }) => ({
    chapterinfo: CHAPTERS.map((open, i) => {
      const best = (kind: 'multiplier' | 'win', campid: number) =>
        !open
          ? 0
          : Math.max(
              0,
              ...STREET.slice(i * 10, i * 10 + 10).flatMap((game) =>
                ranking(accounts, idOf(game), kind, dayOf(now)).flatMap((one) =>
                  one.campid === campid ? [one.value] : [],
                ),
              ),
            )
      const pair = (kind: 'multiplier' | 'win') => `${best(kind, 0)},${best(kind, 1)}`
      const totals = [0, 1].map((campid) => (best('win', campid) > best('win', 1 - campid) ? 1 : 0))
      return {
        chapterid: i + 1,
        topmultipilier: pair('multiplier'),
        topwin: pair('win'),
        totaltopmultipilierwin: totals.join(','),
      }
    }),
  }),
  1000025: (call) => {
    const chapterid = int(call, 'chapterid')
    require(CHAPTERS[chapterid - 1])
    return { gamelist: gameList(call.accounts, call.server.openGames, chapterid) }
  },
  1000026: (call) => {
    require(call.server.openGames.has(text(call, 'gameid')))
    return { ticket: call.account.ticket }
  },
  1000027: (call) => {
    const gameid = text(call, 'gameid')
    require(STREET.some((game) => idOf(game) === gameid))
    const today = dayOf(call.now)
    const month = (back: number) => {
      const date = new Date(call.now * 1000)
      date.setUTCDate(1)
      date.setUTCMonth(date.getUTCMonth() - back)
      return date.toISOString().slice(0, 7).replace('-', '')
    }
    const lists = (kind: 'multiplier' | 'win', name: string) => ({
      [`gametoday${name}rankinfo`]: board(call, gameid, kind, today),
      [`gamethismonth${name}rankinfo`]: board(call, gameid, kind, Math.floor(today / 30)),
      [`gamehistory${name}rankinfo`]: [1, 2, 3].map((back) => ({
        month: month(back),
        data: board(call, gameid, kind, Number(month(back))),
      })),
      [`selftoday${name}rankinfo`]: ownRank(call, gameid, kind),
    })
    return {
      ...lists('multiplier', 'topmultipilier'),
      ...lists('win', 'topwin'),
      selfavatar: call.account.avatar,
      resetcountdown: (today + 1) * 86_400 - Math.floor(call.now),
    }
  },
}

/** Remembers a player's best results. */
export function keepBest(account: Account, gameid: string, bet: number, win: number, day: number): void {
  const multiplier = Math.floor(win / bet)
  const best = (account.best[gameid] ??= { multiplier: 0, win: 0, day, today: { multiplier: 0, win: 0 } })
  if (best.day !== day) Object.assign(best, { day, today: { multiplier: 0, win: 0 } })
  for (const one of [best, best.today]) {
    one.multiplier = Math.max(one.multiplier, multiplier)
    one.win = Math.max(one.win, win)
  }
}
