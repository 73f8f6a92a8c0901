/*
 * Runs pages of the lobby for a simulated guest, with the server's side in the guest's `house`.
 * `at` logs the guest in, lets the test arrange the accounts, and opens one page; the test then
 * presses buttons by their words and compares what is shown with the wallet and the account.
 * Between a press and its result the tests await `pass` or `until`. Balances are read before the
 * first press, so that payments can be told as differences.
 */
import { expect, test, vi } from 'vitest'
import { Button, EditBox, Label } from '../src/engine'
import { COMMAND, PAGE_ID, type PageId } from '../src/model/g_variable'
import { Guest } from './guest'

/** A player on the street who has opened a page. */
async function at(id: PageId, prepare: (visitor: Guest) => void = () => {}, custom = {}): Promise<Guest> {
  const visitor = new Guest()
  visitor.house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  // Comes after the login, when the account is there, and before the page opens, so that its first
  // view shows the changes.
  prepare(visitor)
  await open(visitor, id, custom)
  return visitor
}

async function open(visitor: Guest, id: PageId, custom = {}): Promise<void> {
  // Stays undefined until `show` has answered, which lets the wait tell a pending answer from a
  // refusal.
  let opened: boolean | undefined
  void visitor.app.pages.show(id, custom).then((answer) => (opened = answer))
  await visitor.until(() => opened !== undefined)
  expect(opened).toBe(true)
  await visitor.pass(1)
}

/**
 * Compares whole texts, so '#1' doesn't count a label '#10'.
 */
const count = (visitor: Guest, text: string): number => visitor.all(Label).filter((label) => label.text === text).length

/** A welcome letter is there already. */
function moreLetters({ house }: Guest): void {
  // The new letters are copies of the first, so fields not named here keep its values: letter 2
  // has no coins, letter 3 brings 700, letter 4 has expired with its 9,000.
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
  // Checked without waiting: the button has to be off before the answer comes, or a second press
  // could ask again.
  expect(visitor.button('COLLECT ALL')?.enabled).toBe(false)
  await visitor.until(() => visitor.says('Available (1)'))
  // The welcome letter's 5,000 and the 700 make 5,700; the expired 9,000 isn't paid.
  expect(visitor.app.model.wallet.balance).toBe(balance + 5_700)
  expect(visitor.house.accounts.all[0]!.credit).toBe(balance + 5_700)
  expect([visitor.button('COLLECT ALL')?.enabled, visitor.says('News') !== undefined]).toEqual([false, true])
  visitor.press('COLLECT')
  await visitor.until(() => visitor.says('No letters'))
  visitor.press('History')
  await visitor.pass(0.5)
  expect([visitor.says('Collected'), visitor.says('Expired')]).not.toContain(undefined)
})

test('a refused collection changes nothing and can be tried again', async () => {
  const visitor = await at(PAGE_ID.INBOX)
  const { app, house } = visitor
  const { balance } = app.model.wallet
  for (const button of ['COLLECT ALL', 'COLLECT']) {
    house.lobby.test.set({ fates: { [COMMAND.Mail]: { status: 4 } } })
    visitor.press(button)
    await visitor.pass(0.5)
    visitor.press('OK')
    expect([visitor.says('Available (1)') !== undefined, visitor.button(button)?.enabled]).toEqual([true, true])
    expect(app.model.wallet.balance).toBe(balance)
  }
})

test('coins whose answer was lost are paid once, and the inbox finds out', async () => {
  const visitor = await at(PAGE_ID.INBOX)
  const { app, house } = visitor
  const { balance } = app.model.wallet
  // The server pays, but its answer doesn't arrive. The credit and the wallet must both end up
  // 5,000 higher, not 10,000.
  house.lobby.test.set({ fates: { [COMMAND.Mail]: 'lose' } })
  visitor.press('COLLECT ALL')
  await visitor.until(() => visitor.says('Available (0)'))
  expect([house.accounts.all[0]!.credit, app.model.wallet.balance]).toEqual([balance + 5_000, balance + 5_000])
  expect(app.dialogs.any, 'nobody is asked to try again').toBe(false)
})

test('the last main quest pays the award for all; a refusal neither pays nor celebrates', async () => {
  const visitor = await at(PAGE_ID.DAILY_QUESTS, ({ house: { accounts } }) => {
    const [account] = accounts.all
    const day = Math.floor(accounts.now() / 86_400)
    // Five main quests are collected already and `all` is still open, so one more press completes
    // them.
    account!.quests = { day, spins: 60, won: 30_000, bet: 60_000, collected: [0, 1, 2, 3, 4], all: false }
  })
  const { app, house } = visitor
  const { balance } = app.model.wallet
  const queue = vi.spyOn(app.pages, 'queue')
  house.lobby.test.set({ fates: { [COMMAND.DailyQuest]: { status: 4 } } })
  visitor.press('COLLECT')
  await visitor.pass(4)
  expect([app.model.wallet.balance, queue.mock.calls]).toEqual([balance, []])
  const button = visitor.button('COLLECT')!
  // Pressed twice without waiting in between: the award may be paid and celebrated once only.
  button.onPress!()
  button.onPress!()
  await visitor.pass(4)
  expect([app.model.wallet.balance, visitor.says('COLLECT')]).toEqual([balance + 30_000, undefined])
  const award = { num: 20_000, subtitleres: 'congrats_01', cur_pageid: PAGE_ID.DAILY_QUESTS }
  expect(queue.mock.calls).toEqual([[PAGE_ID.SHARED_COLLECT, award]])
})

test('the ladder marks the own row and the richest list the own place', async () => {
  const visitor = await at(PAGE_ID.LEADER_BOARDS, ({ house: { accounts } }) => {
    // A huge contribution and a tiny credit put the same player high on the clan's ladder and low
    // on the richest list.
    Object.assign(accounts.all[0]!, { nickname: 'Me', campid: 1, contribution: 1e9, credit: 5 })
  })
  const names = () => count(visitor, 'Me')
  // The blue clan isn't mine.
  expect(names()).toBe(0)
  visitor.press('Buck Teeth')
  await visitor.pass(1)
  expect([names(), visitor.says('50,000')]).toEqual([2, expect.anything()])
  visitor.press('Richest')
  await visitor.pass(1)
  // At the end of the long list, out of sight, and below it.
  expect([names(), count(visitor, '#41')]).toEqual([1, 1])
})

test('the board of a game shows that game, and the own win in it', async () => {
  const gameid = 'QVR-APP-00007'
  const visitor = await at(
    PAGE_ID.GAME_BOARD,
    ({ house: { accounts } }) => {
      accounts.all[0]!.nickname = 'Me'
      // A win of 77,000,000 at 100 is ranked twice: as 77,000,000 / 100 = 770,000 under type 0,
      // and as the plain amount under type 1.
      accounts.onFinished!(accounts.all[0]!, gameid, 100, 77_000_000)
    },
    { gameid, top_type: 1 },
  )
  const board = () => [count(visitor, 'Me'), count(visitor, '#1')]
  expect(board()).toEqual([1, 2])
  expect(visitor.app.model.mdEvent_ServerPersonalRankMsg.datalist).toMatchObject([
    { gameid, type: 0, amount: 770_000, rank: 1 },
    { gameid, type: 1, amount: 77_000_000, rank: 1 },
  ])
  visitor.app.pages.close(PAGE_ID.GAME_BOARD)
  await visitor.pass(1)
  // The win belongs to the first game, so neither the name nor a first place may show here.
  await open(visitor, PAGE_ID.GAME_BOARD, { gameid: 'QVR-APP-00005', top_type: 1 })
  expect(board()).toEqual([0, 0])
})

test('a new name counts once the server has taken it', async () => {
  const visitor = await at(PAGE_ID.PROFILE)
  const [account] = visitor.house.accounts.all
  const [edit] = visitor.all(Button)
  edit!.onPress!()
  // Blanks alone are refused; ' Ada ' is taken and kept as 'Ada'.
  for (const [name, taken] of [
    ['  ', false],
    [' Ada ', true],
  ] as const) {
    visitor.all(EditBox)[0]!.text = name
    visitor.press('SAVE')
    await visitor.pass(0.5)
    // Nobody writes through a dialog.
    expect(visitor.all(EditBox).some((box) => box.shown)).toBe(false)
    if (!taken) visitor.press('OK')
    // A refusal leaves the box open and SAVE ready for another try; success removes both.
    expect([visitor.all(EditBox).length, visitor.button('SAVE')?.enabled]).toEqual(taken ? [0, undefined] : [1, true])
    expect([account!.nickname, count(visitor, 'Ada')]).toEqual(taken ? ['Ada', 1] : ['Guest 1', 0])
  }
})
