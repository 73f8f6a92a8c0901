import { type Account, dayOf } from '../accounts'
import { type Call, type Handler, int, require, text } from './call'
import { levelOf } from './levels'
import { OTHERS } from './others'
import { warEnds } from './players'

/** What a day asks of a player: five main quests, then two for those who want more. */
export const QUESTS = [
  { main: true, content: 'Play 10 spins', award: 2_000, of: 'spins', need: 10 },
  { main: true, content: 'Play 50 spins', award: 5_000, of: 'spins', need: 50 },
  { main: true, content: 'Win 5,000 coins', award: 4_000, of: 'won', need: 5_000 },
  { main: true, content: 'Win 25,000 coins', award: 8_000, of: 'won', need: 25_000 },
  { main: true, content: 'Stake 20,000 coins', award: 6_000, of: 'bet', need: 20_000 },
  { main: false, content: 'Play 200 spins', award: 15_000, of: 'spins', need: 200 },
  { main: false, content: 'Win 200,000 coins', award: 30_000, of: 'won', need: 200_000 },
] as const
const ALL_QUESTS = 20_000

/** Today's progress; a new day begins at nothing. */
export function questsOf(account: Account, now: number): Account['quests'] {
  if (account.quests.day !== dayOf(now))
    account.quests = { day: dayOf(now), spins: 0, won: 0, bet: 0, collected: [], all: false }
  return account.quests
}

const finished = (quests: Account['quests'], i: number): boolean => quests[QUESTS[i]!.of] >= QUESTS[i]!.need

/** Whether something waits to be collected, by the names of the red dots. */
export function redDots({ account, now }: Pick<Call, 'account' | 'now'>): string[] {
  const quests = questsOf(account, now)
  const dots: string[] = []
  if (account.piggy > 0 && account.due.piggy <= now) dots.push('piggy')
  if (account.mail.some((letter) => !letter.collected && letter.expires > now)) dots.push('inbox')
  if (QUESTS.some((_, i) => finished(quests, i) && !quests.collected.includes(i))) dots.push('quests')
  return dots
}

export function sendLetter(
  account: Account,
  letter: Pick<Account['mail'][number], 'inboxtitle' | 'inboxcontent' | 'award'>,
  now: number,
): void {
  account.mail.push({
    ...letter,
    inboxid: (account.mail.at(-1)?.inboxid ?? 0) + 1,
    inboxtype: letter.award > 0 ? 0 : 1,
    mailtype: letter.award > 0 ? 0 : 1,
    collected: false,
    expires: now + 30 * 86_400,
  })
}

export const social: Record<number, Handler> = {
  1000016: ({ account, now }) => {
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
  1000017: (call) => {
    const { account, accounts, now } = call
    const quests = questsOf(account, now)
    const i = int(call, 'questsid') - 1
    require(QUESTS[i] && finished(quests, i) && !quests.collected.includes(i))
    quests.collected.push(i)
    const all = QUESTS.every(({ main }, k) => !main || quests.collected.includes(k)) && !quests.all
    quests.all ||= all
    accounts.credit(account, QUESTS[i].award + (all ? ALL_QUESTS : 0))
    return { isgetallquests: all, credit: account.credit }
  },
  1000021: ({ account, now }) => ({
    mail_info: account.mail.map(({ collected, expires, ...letter }) => ({
      ...letter,
      receivestate: collected ? 0 : expires > now ? 1 : -1,
      expiredmonth: new Date(expires * 1000).getUTCMonth() + 1,
      expiredday: new Date(expires * 1000).getUTCDate(),
    })),
  }),
  1000022: (call) => {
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
    )
    return { credit: account.credit }
  },
  1000028: (call) => {
    const { account, accounts, now } = call
    const everyone = [...OTHERS, ...accounts.all.map((one) => ({ ...one, level: levelOf(one).level }))]
    const ladder = (campid: number) =>
      everyone
        .filter((one) => one.campid === campid)
        .sort((a, b) => b.contribution - a.contribution)
        .map(({ memberid, nickname, avatar, flagcode, level, contribution, spins }, i) => ({
          rank: i + 1,
          memberid,
          nickname,
          avatar,
          flagcode,
          level,
          contribution,
          spinamount: spins,
          totalbet: contribution * 10,
          weekreward: Math.max(0, 50_000 - i * 5_000),
        }))
    const richest = [...everyone]
      .sort((a, b) => b.credit - a.credit)
      .map(({ memberid, nickname, avatar, flagcode, level, campid, credit }, i) => ({
        rank: i + 1,
        memberid,
        nickname,
        avatar,
        flagcode,
        level,
        campid,
        credit,
      }))
    const [camp0data, camp1data] = [ladder(0), ladder(1)]
    const own = [...camp0data, ...camp1data].find((one) => one.memberid === account.memberid)
    const rich = richest.find((one) => one.memberid === account.memberid)!
    return {
      camprankinfo: { camp0data: camp0data.slice(0, 50), camp1data: camp1data.slice(0, 50) },
      richestrankinfo: richest.slice(0, 50),
      selfrankdata: { ...rich, ...own, rank: own?.rank ?? -1, richrank: rich.rank, campid: account.campid },
      resetcountdown: warEnds(now),
    }
  },
  1000023: (call) => {
    require(
      /^[^@\s]+@[^@\s]+$/.test(text(call, 'email')) && text(call, 'content', 2_000).trim() && int(call, 'type_id') > 0,
    )
    return {}
  },
}
