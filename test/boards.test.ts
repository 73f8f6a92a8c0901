import { expect, test, vi } from 'vitest'
import { COMMAND, PAGE_ID, type PageId } from '../src/lobby/g_variable'
import { Visitor } from './visitor'

/** A player on the street who has opened a page. */
async function at(id: PageId, prepare: (visitor: Visitor) => void = () => {}, custom = {}): Promise<Visitor> {
  const visitor = new Visitor()
  visitor.house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  prepare(visitor)
  await open(visitor, id, custom)
  return visitor
}

async function open(visitor: Visitor, id: PageId, custom = {}): Promise<void> {
  let opened: boolean | undefined
  void visitor.app.pages.show(id, custom).then((answer) => (opened = answer))
  await visitor.until(() => opened !== undefined)
  expect(opened).toBe(true)
  await wait(visitor, 1)
}

async function wait(visitor: Visitor, seconds: number): Promise<void> {
  const { clock } = visitor.app.engine
  const end = clock.now + seconds
  await visitor.until(() => clock.now >= end, seconds + 1)
}

/** A welcome letter is there already. */
function moreLetters({ house }: Visitor): void {
  const [account] = house.accounts.all
  const [first] = account!.mail
  account!.mail.push(
    { ...first!, inboxid: 2, inboxtitle: 'News', inboxtype: 1, award: 0 },
    { ...first!, inboxid: 3, award: 700 },
    { ...first!, inboxid: 4, award: 9_000, expires: 0 },
  )
}

test('all letters with coins are collected at once and once only; the others stay', async () => {
  const visitor = await at(PAGE_ID.INBOX, moreLetters)
  const { balance } = visitor.app.model.wallet
  expect(visitor.says('Available (3)')).toBeDefined()
  visitor.press('COLLECT ALL')
  expect(visitor.button('COLLECT ALL')?.enabled).toBe(false)
  await visitor.until(() => visitor.says('Available (1)'))
  expect(visitor.app.model.wallet.balance).toBe(balance + 5_700)
  expect(visitor.house.accounts.all[0]!.credit).toBe(balance + 5_700)
  expect([visitor.button('COLLECT ALL')?.enabled, visitor.says('News') !== undefined]).toEqual([false, true])
  visitor.press('COLLECT')
  await visitor.until(() => visitor.says('No letters'))
  visitor.press('History')
  await wait(visitor, 0.5)
  expect([visitor.says('Collected'), visitor.says('Expired')]).not.toContain(undefined)
})

test('a refused collection changes nothing and can be tried again', async () => {
  const visitor = await at(PAGE_ID.INBOX)
  const { app, house } = visitor
  const { balance } = app.model.wallet
  for (const button of ['COLLECT ALL', 'COLLECT']) {
    house.lobby.test.set({ fates: { [COMMAND.Mail]: { status: 4 } } })
    visitor.press(button)
    await wait(visitor, 0.5)
    expect([visitor.says('Available (1)') !== undefined, visitor.button(button)?.enabled]).toEqual([true, true])
    expect(app.model.wallet.balance).toBe(balance)
  }
})

test('coins whose answer was lost are paid once, and the inbox finds out', async () => {
  const visitor = await at(PAGE_ID.INBOX)
  const { app, house } = visitor
  const { balance } = app.model.wallet
  house.lobby.test.set({ fates: { [COMMAND.Mail]: 'lose' } })
  visitor.press('COLLECT ALL')
  await visitor.until(() => visitor.says('Available (0)'))
  expect([house.accounts.all[0]!.credit, app.model.wallet.balance]).toEqual([balance + 5_000, balance + 5_000])
})

test('the last main quest pays the award for all; a refusal neither pays nor celebrates', async () => {
  const visitor = await at(PAGE_ID.DAILY_QUESTS, ({ house: { accounts } }) => {
    const [account] = accounts.all
    const day = Math.floor(accounts.now() / 86_400)
    account!.quests = { day, spins: 60, won: 30_000, bet: 25_000, collected: [0, 1, 2, 3], all: false }
  })
  const { app, house } = visitor
  const { balance } = app.model.wallet
  const queue = vi.spyOn(app.pages, 'queue')
  house.lobby.test.set({ fates: { [COMMAND.DailyQuest]: { status: 4 } } })
  visitor.press('COLLECT')
  await wait(visitor, 4)
  expect([app.model.wallet.balance, queue.mock.calls]).toEqual([balance, []])
  const button = visitor.button('COLLECT')!
  button.onPress!()
  button.onPress!()
  await wait(visitor, 4)
  expect([app.model.wallet.balance, visitor.says('COLLECT')]).toEqual([balance + 26_000, undefined])
  const award = { num: 20_000, subtitleres: 'congrats_01', cur_pageid: PAGE_ID.DAILY_QUESTS }
  expect(queue.mock.calls).toEqual([[PAGE_ID.SHARED_COLLECT, award]])
})
