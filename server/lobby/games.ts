import { COMMAND } from '../../src/model/g_variable'
import type { GameRecord, RankEntry, RankMonth } from '../../src/model/protocol'
import { dateOf, monthOf } from '../dates'
import type { Kind } from '../marks'
import { type Boards, bests, type Shown } from './boards'
import { type Handlers, int, require, text } from './call'
import type { LobbyServer } from './lobby_server'
import { PAST_MONTHS } from './records'

/** The street: thirty games in three chapters of ten. */
export const STREET = [
  5, 22, 50, 7, 9, 13, 16, 19, 25, 27, 29, 34, 35, 44, 60, 61, 65, 66, 73, 78, 80, 85, 86, 97, 102, 104, 105, 107, 110,
  112,
].map((game) => `QVR-APP-${String(game).padStart(5, '0')}`)
export const CHAPTERS = [true, true, true, false, false]

/** The first places in a game today. */
const today = async (boards: Boards, gameid: string, kind: Kind, count?: number): Promise<Shown[]> =>
  boards.show(await boards.list(bests(gameid, kind, dateOf(boards.accounts.now()))), count)

/** Who leads in a game today: somebody always does, since made-up players stand on these lists. */
const leaderOf = async (boards: Boards, gameid: string, kind: Kind): Promise<Shown> =>
  (await today(boards, gameid, kind, 1))[0]!

/** The games of a chapter, or all. */
export function gameList(server: LobbyServer, chapterid?: number): Promise<GameRecord[]> {
  const { boards, openGames, release, test } = server
  const listed = STREET.map((gameid, i) => ({ gameid, chapterid: Math.floor(i / 10) + 1, posindex: (i % 10) + 1 }))
  return Promise.all(
    listed
      .filter((entry) => chapterid === undefined || entry.chapterid === chapterid)
      .map(async (entry) => {
        const hit = await leaderOf(boards, entry.gameid, 'multiplier')
        const win = await leaderOf(boards, entry.gameid, 'win')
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
      }),
  )
}

/** In how many games a player leads today. */
export async function leads(boards: Boards, memberid: string, kind: Kind): Promise<number> {
  const leaders = await Promise.all(STREET.map((gameid) => leaderOf(boards, gameid, kind)))
  return leaders.filter((one) => one.memberid === memberid).length
}

const entry = ({ rank, value, campid, nickname, avatar, flagcode, memberid }: Shown): RankEntry => ({
  rank,
  amount: value,
  campid,
  nickname,
  avatar,
  flagcode,
  memberid,
})

/** The best of each clan in a chapter, and how many of its lists the clan leads. */
async function chapterInfo(boards: Boards, chapter: number) {
  const lists = (kind: Kind) =>
    Promise.all(STREET.slice(chapter * 10, chapter * 10 + 10).map((gameid) => today(boards, gameid, kind)))
  const [hits, wins] = [await lists('multiplier'), await lists('win')]
  const both = (count: (campid: number) => number) => `${count(0)},${count(1)}`
  const best = (all: typeof hits) =>
    both((campid) => Math.max(0, ...all.flat().map((one) => (one.campid === campid ? one.value : 0))))
  return {
    topmultipilier: best(hits),
    topwin: best(wins),
    totaltopmultipilierwin: both((campid) => [...hits, ...wins].filter(([first]) => first?.campid === campid).length),
  }
}

export const games = {
  [COMMAND.GETChapter]: async ({ server }) => ({
    chapterinfo: await Promise.all(
      CHAPTERS.map(async (open, i) => ({
        chapterid: i + 1,
        ...(open
          ? await chapterInfo(server.boards, i)
          : { topmultipilier: '0,0', topwin: '0,0', totaltopmultipilierwin: '0,0' }),
      })),
    ),
  }),
  [COMMAND.GETGameList]: async (call) => {
    const chapterid = int(call, 'chapterid')
    require(CHAPTERS[chapterid - 1])
    return { gamelist: await gameList(call.server, chapterid) }
  },
  [COMMAND.JoinGame]: (call) => {
    const gameid = text(call, 'gameid')
    require(call.server.openGames.has(gameid))
    return { ticket: call.account.ticket }
  },
  [COMMAND.GETGameBoard]: async (call) => {
    const { account, server, now } = call
    const gameid = text(call, 'gameid')
    require(STREET.includes(gameid))
    /** A list, and the own place on it. */
    const seen = async (kind: Kind, date: string) => {
      const { places, rank, value } = await server.boards.seenBy(account, bests(gameid, kind, date))
      return { list: (await server.boards.show(places)).map(entry), own: { rank, amount: value } }
    }
    const history = (kind: Kind): Promise<RankMonth[]> =>
      Promise.all(
        PAST_MONTHS.map((back) => monthOf(now, back)).map(async (month) => ({
          month,
          data: (await seen(kind, month)).list,
        })),
      )
    const [hits, wins] = [await seen('multiplier', dateOf(now)), await seen('win', dateOf(now))]
    return {
      gametodaytopmultipilierrankinfo: hits.list,
      gametodaytopwinrankinfo: wins.list,
      gamethismonthtopmultipilierrankinfo: (await seen('multiplier', monthOf(now))).list,
      gamethismonthtopwinrankinfo: (await seen('win', monthOf(now))).list,
      gamehistorytopmultipilierrankinfo: await history('multiplier'),
      gamehistorytopwinrankinfo: await history('win'),
      selfavatar: account.avatar,
      selftodaytopmultipilierrankinfo: hits.own,
      selftodaytopwinrankinfo: wins.own,
      resetcountdown: 86_400 - (Math.floor(now) % 86_400),
    }
  },
} satisfies Partial<Handlers>
