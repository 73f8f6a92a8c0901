import type { GameRecord, RankEntry, RankMonth } from '../../src/model/protocol'
import { type Call, type Handlers, int, require, text } from './call'
import type { LobbyServer } from './lobby_server'
import { type Holder, type Kind, monthOf, PAST_MONTHS, ranking, standing } from './records'

/** The street: thirty games in three chapters of ten. */
export const STREET = [
  5, 22, 50, 7, 9, 13, 16, 19, 25, 27, 29, 34, 35, 44, 60, 61, 65, 66, 73, 78, 80, 85, 86, 97, 102, 104, 105, 107, 110,
  112,
].map((game) => `QVR-APP-${String(game).padStart(5, '0')}`)
export const CHAPTERS = [true, true, true, false, false]
/** Entries of a list that are sent. */
const LISTED = 100

/** The games of a chapter, or all. */
export function gameList({ accounts, openGames, release, test }: LobbyServer, chapterid?: number): GameRecord[] {
  return STREET.map((gameid, i) => ({ gameid, chapterid: Math.floor(i / 10) + 1, posindex: (i % 10) + 1 }))
    .filter((entry) => chapterid === undefined || entry.chapterid === chapterid)
    .map((entry) => {
      const hit = ranking(accounts, entry.gameid, 'multiplier')[0]!
      const win = ranking(accounts, entry.gameid, 'win')[0]!
      return {
        ...entry,
        enable: openGames.has(entry.gameid),
        unlocklevel: 1,
        rerobject: { ger: test.gameVersion ?? release?.games[entry.gameid] ?? '1.0.0' },
        topmultiplier: hit.value,
        topmultipliercampid: hit.campid,
        topmultipliernickname: hit.nickname,
        topmultiplieravatar: hit.avatar,
        topmultiplierflagcode: hit.flagcode,
        topmultipliermemberid: hit.memberid,
        topwin: win.value,
        topwincampid: win.campid,
        topwinnickname: win.nickname,
        topwinavatar: win.avatar,
        topwinflagcode: win.flagcode,
        topwinmemberid: win.memberid,
      }
    })
}

/** In how many games a player leads today. */
export const leads = ({ accounts }: Call, memberid: string, kind: Kind): number =>
  STREET.filter((gameid) => ranking(accounts, gameid, kind)[0]?.memberid === memberid).length

const entries = (holders: Holder[]): RankEntry[] =>
  holders.slice(0, LISTED).map(({ value, ...holder }, i) => ({ ...holder, rank: i + 1, amount: value }))

export const games = {
  1000024: ({ accounts }) => ({
    chapterinfo: CHAPTERS.map((open, i) => {
      const lists = (kind: Kind) =>
        open ? STREET.slice(i * 10, i * 10 + 10).map((gameid) => ranking(accounts, gameid, kind)) : []
      const [hits, wins] = [lists('multiplier'), lists('win')]
      const both = (count: (campid: number) => number) => `${count(0)},${count(1)}`
      const best = (all: Holder[][]) =>
        both((campid) => Math.max(0, ...all.flat().map((one) => (one.campid === campid ? one.value : 0))))
      return {
        chapterid: i + 1,
        topmultipilier: best(hits),
        topwin: best(wins),
        totaltopmultipilierwin: both(
          (campid) => [...hits, ...wins].filter(([first]) => first?.campid === campid).length,
        ),
      }
    }),
  }),
  1000025: (call) => {
    const chapterid = int(call, 'chapterid')
    require(CHAPTERS[chapterid - 1])
    return { gamelist: gameList(call.server, chapterid) }
  },
  1000026: (call) => {
    const gameid = text(call, 'gameid')
    require(call.server.openGames.has(gameid))
    return { ticket: call.account.ticket }
  },
  1000027: (call) => {
    const { account, accounts, now } = call
    const gameid = text(call, 'gameid')
    require(STREET.includes(gameid))
    const list = (kind: Kind, period?: string) => entries(ranking(accounts, gameid, kind, period))
    const history = (kind: Kind): RankMonth[] =>
      PAST_MONTHS.map((back) => monthOf(now, back)).map((month) => ({ month, data: list(kind, month) }))
    return {
      gametodaytopmultipilierrankinfo: list('multiplier'),
      gametodaytopwinrankinfo: list('win'),
      gamethismonthtopmultipilierrankinfo: list('multiplier', monthOf(now)),
      gamethismonthtopwinrankinfo: list('win', monthOf(now)),
      gamehistorytopmultipilierrankinfo: history('multiplier'),
      gamehistorytopwinrankinfo: history('win'),
      selfavatar: account.avatar,
      selftodaytopmultipilierrankinfo: standing(accounts, account.memberid, gameid, 'multiplier'),
      selftodaytopwinrankinfo: standing(accounts, account.memberid, gameid, 'win'),
      resetcountdown: 86_400 - (Math.floor(now) % 86_400),
    }
  },
} satisfies Partial<Handlers>
