import type { IncomingMessage, ServerResponse } from 'node:http'
import type { House } from './house'

/** Does what a test asks for with a POST. */
export const steering =
  ({ accounts, games, lobby }: House, offer: ((wish: object) => Promise<void>) | undefined, onOffer: () => unknown) =>
  async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    let text = ''
    for await (const chunk of request) text += chunk
    const { results, given, lobby: wishes, credit, jackpot, luckyDraw, memberid, release } = JSON.parse(text)
    // They join those that wait; an empty list forgets these.
    if (results?.length === 0) games.test.results.length = 0
    if (results) games.test.results.push(...results)
    if (given !== undefined) games.test.given = given ?? undefined
    if (wishes) lobby.steer(wishes)
    if (wishes?.gamesAway) games.disconnect()
    if (release) {
      await offer?.(release)
      await onOffer()
    }
    if (credit !== undefined)
      for (const account of accounts.all) accounts.book.move(account, credit - account.credit, 'test')
    for (const account of accounts.all.filter((one) => (memberid ?? one.memberid) === one.memberid)) {
      if (jackpot !== undefined) await games.winJackpot(account, jackpot)
      if (luckyDraw) games.winLuckyDraw(account, luckyDraw)
    }
    response.end('{}')
  }
