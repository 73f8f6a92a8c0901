import { COMMAND } from '../../src/model/g_variable'
import type { LadderRow, RichestRow } from '../../src/model/protocol'
import type { Account } from '../account'
import { dayOf, weekOf } from '../dates'
import { type Board, ladder, richest } from './boards'
import { type Call, type Handlers, int, require, text } from './call'
import { type Person, personOf } from './people'
import { piggyOf, RIPE } from './piggy'
import { ladderAward, warEnds } from './war'

/**
 * What a day asks of a player: as many quests as the page has places for. Whoever has begun the day knows each by its
 * place in this list, so more of them come at its end.
 */
export const QUESTS = [
  { main: true, content: 'Play 10 spins', award: 2_000, of: 'spins', need: 10 },
  { main: true, content: 'Play 50 spins', award: 5_000, of: 'spins', need: 50 },
  { main: true, content: 'Win 5,000 coins', award: 4_000, of: 'won', need: 5_000 },
  { main: true, content: 'Win 25,000 coins', award: 8_000, of: 'won', need: 25_000 },
  { main: true, content: 'Stake 20,000 coins', award: 6_000, of: 'bet', need: 20_000 },
  { main: false, content: 'Play 200 spins', award: 15_000, of: 'spins', need: 200 },
  { main: false, content: 'Win 200,000 coins', award: 30_000, of: 'won', need: 200_000 },
  { main: true, content: 'Stake 60,000 coins', award: 10_000, of: 'bet', need: 60_000 },
  { main: false, content: 'Stake 500,000 coins', award: 40_000, of: 'bet', need: 500_000 },
] as const
const ALL_QUESTS = 20_000

/** Today's progress; a new day begins at nothing. */
export function questsOf(account: Account, now: number): Account['quests'] {
  if (account.quests.day < dayOf(now))
    account.quests = { day: dayOf(now), spins: 0, won: 0, bet: 0, collected: [], all: false }
  return account.quests
}

const finished = (quests: Account['quests'], i: number): boolean => quests[QUESTS[i]!.of] >= QUESTS[i]!.need

/** Whether something waits to be collected, by the names of the red dots. */
export function redDots({ account, now }: Pick<Call, 'account' | 'now'>): string[] {
  const quests = questsOf(account, now)
  const dots: string[] = []
  if (piggyOf(account, now) >= RIPE) dots.push('piggy')
  if (account.mail.some((letter) => !letter.collected && letter.expires > now)) dots.push('inbox')
  if (QUESTS.some((_, i) => finished(quests, i) && !quests.collected.includes(i))) dots.push('quests')
  return dots
}

/** What players can write to us about. */
export const FEEDBACK_TYPES = ['Something is broken', 'Coins are missing', 'An idea', 'Something else']

const ladderRow = (one: Person & { rank: number }): LadderRow => ({
  rank: one.rank,
  memberid: one.memberid,
  nickname: one.nickname,
  avatar: one.avatar,
  flagcode: one.flagcode,
  level: one.level,
  contribution: one.contribution,
  spinamount: one.spins,
  totalbet: one.totalBet,
  weekreward: ladderAward(one.rank),
})

const richestRow = (one: Person & { rank: number }): RichestRow => ({
  rank: one.rank,
  memberid: one.memberid,
  nickname: one.nickname,
  avatar: one.avatar,
  flagcode: one.flagcode,
  level: one.level,
  campid: one.campid,
  credit: one.credit,
})

export const social = {
  [COMMAND.GETDailyQuest]: ({ account, now }) => {
    const quests = questsOf(account, now)
    return {
      quests_info: QUESTS.map(({ main, content, award }, i) => ({
        questsid: i + 1,
        queststype: main ? 0 : 1,
        questscontent: content,
        questsaward: award,
        isfinish: finished(quests, i),
        finishstate: `${Math.min(quests[QUESTS[i]!.of], QUESTS[i]!.need)}/${QUESTS[i]!.need}`,
        getaward: quests.collected.includes(i),
      })),
      quests_isgetallquests: quests.all,
      quests_finishallquestsaward: ALL_QUESTS,
    }
  },
  [COMMAND.DailyQuest]: (call) => {
    const { account, accounts, now } = call
    const quests = questsOf(account, now)
    const i = int(call, 'questsid') - 1
    require(QUESTS[i] && finished(quests, i) && !quests.collected.includes(i))
    quests.collected.push(i)
    const all = QUESTS.every(({ main }, k) => !main || quests.collected.includes(k)) && !quests.all
    quests.all ||= all
    accounts.credit(account, QUESTS[i].award + (all ? ALL_QUESTS : 0), 'quest')
    return { isgetallquests: all, credit: account.credit }
  },
  [COMMAND.GETMail]: ({ account, now }) => ({
    mail_info: account.mail.map(({ collected, expires, ...letter }) => ({
      ...letter,
      receivestate: collected ? 0 : expires > now ? 1 : -1,
      expiredmonth: new Date(expires * 1000).getUTCMonth() + 1,
      expiredday: new Date(expires * 1000).getUTCDate(),
    })),
  }),
  [COMMAND.Mail]: (call) => {
    const { account, accounts, now } = call
    const id = int(call, 'inboxid')
    const letters = account.mail.filter(
      (letter) => !letter.collected && letter.expires > now && (id === -1 ? letter.award > 0 : letter.inboxid === id),
    )
    require(letters.length)
    for (const letter of letters) letter.collected = true
    accounts.credit(
      account,
      letters.reduce((sum, letter) => sum + letter.award, 0),
      'letter',
    )
    return { credit: account.credit }
  },
  [COMMAND.GETLeaderBoard]: async ({ account, server: { boards }, now }) => {
    const seen = async (board: Board) => {
      const { places, rank } = await boards.seenBy(account, board)
      return { rank, rows: await boards.show(places) }
    }
    const [blue, red] = [await seen(ladder(weekOf(now), 0)), await seen(ladder(weekOf(now), 1))]
    const rich = await seen(richest)
    // Somebody without a clan has no place on a ladder.
    const own = { ...personOf(account), rank: [blue, red][account.campid]?.rank ?? -1 }
    return {
      camprankinfo: { camp0data: blue.rows.map(ladderRow), camp1data: red.rows.map(ladderRow) },
      richestrankinfo: rich.rows.map(richestRow),
      selfrankdata: { ...richestRow(own), ...ladderRow(own), richrank: rich.rank },
      resetcountdown: warEnds(now),
    }
  },
  [COMMAND.Feedback]: (call) => {
    const { account, accounts, now } = call
    const [email, content, kind] = [text(call, 'email'), text(call, 'content', 2_000), int(call, 'type_id')]
    require(email.includes('@') && content.trim() && FEEDBACK_TYPES[kind - 1])
    accounts.keepFeedback(account, { time: Math.floor(now), email, kind, content })
    return {}
  },
} satisfies Partial<Handlers>
