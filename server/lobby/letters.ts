import type { Account, Letter } from '../account'

/** The pictures of letters. */
export const LETTER = { ladder: 2, gift: 6, war: 7 } as const

/** Puts a letter with coins into a player's inbox. */
export function sendLetter(
  account: Account,
  letter: Pick<Letter, 'inboxtitle' | 'inboxcontent' | 'award' | 'mailtype'>,
  now: number,
): void {
  account.mail.push({
    ...letter,
    inboxid: (account.mail.at(-1)?.inboxid ?? 0) + 1,
    inboxtype: 0,
    collected: false,
    expires: now + 30 * 86_400,
  })
}
