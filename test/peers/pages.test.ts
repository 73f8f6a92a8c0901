import { beforeEach, expect, test } from 'vitest'
import { Button, EditBox } from '../../src/engine'
import { Door } from '../../src/lobby/door'
import { Lever } from '../../src/lobby/luckybuy/lever'
import { PAGE_ID } from '../../src/model/g_variable'
import { WaitingLayer } from '../../src/ui/ly_waiting'
import { FreeCoin_and_AD } from '../../src/ui/panels/free_coin'
import { TestUpdates } from '../platform'
import { Visitor } from './visitor'

type PageName = keyof typeof PAGE_ID

const GET_SERVER = 1_000_000
const LOGIN = 1_000_001
const WHEEL = 1_000_009
const LUCKY = 1_000_013
const BUY = 1_000_020
const TRY = 1_000_034

let visitor: Visitor

beforeEach(async () => {
  visitor = new Visitor()
  await visitor.logIn()
})

async function open(page: PageName, custom = {}): Promise<void> {
  void visitor.app.pages.show(PAGE_ID[page], custom)
  await visitor.until(() => visitor.app.pages.get(PAGE_ID[page]))
  await visitor.pass(2)
}

function raise(fault: string): never {
  throw new Error(fault)
}

/** Words of a list that can't be seen. */
const unseen = (words: string) => words.split('|').filter((word) => !visitor.says(word))

test('the street shows what the login has told', async () => {
  expect(unseen('555,000|17|40%|61%|39%|345x|67K|131')).toEqual([])
  // These take turns with others.
  for (const word of ['Be kind to each other', '01:2', '00:09:']) await visitor.until(() => visitor.says(word))
  expect(visitor.faults).toEqual([])
})

test.each<[PageName, string, { press?: string; custom?: object }?]>([
  ['DAILY_BONUS', '1,210|1,320'],
  ['DAILY_LOGIN_EVENT', '810|1,510|1,540|12,600'],
  ['PROFILE', 'Wilma|18|#812|987|432x|#23|114|1,357|+15%'],
  ['LUCK_BUY', '640|66,000|$2.99|375|31,000|$1.99'],
  ['PIGGY_BANK', '333,000|$4.99'],
  ['SHOP', '10,100|was 9,000|+12%|20,200|3 days|$1.77|$6.77'],
  ['WORLD_MAP', '57|53'],
  ['DAILY_QUESTS', 'Spin ten times|1,230|7,890'],
  ['DAILY_QUESTS', 'Win a lot|4,560|1/3', { press: 'Advanced' }],
  ['INBOX', '(1)|A gift|For you.\nEnjoy!|+2,220|Dec 31'],
  ['CAMP', '710K|820K|62%|38%|1,200'],
  ['AD', '2,500'],
  ['LEADER_BOARDS', 'Odette|29|7654|88.0 K|51.0 K|9,100|01:23:'],
  ['LEADER_BOARDS', 'Ruben|9045', { press: 'Buck Teeth' }],
  ['LEADER_BOARDS', 'Odette|30|91|9046', { press: 'Richest' }],
  ['GAME_BOARD', '#8|19x|#9|5,120|01:23:|Odette|666', { custom: { gameid: 'QVR-APP-00005', top_type: 1 } }],
  ['GAME_BOARD', '219x', { custom: { gameid: 'QVR-APP-00005', top_type: 0 } }],
  ['GAME_BOARD', '778', { custom: { gameid: 'QVR-APP-00005', top_type: 1 }, press: 'This month' }],
  ['GAME_BOARD', '889', { custom: { gameid: 'QVR-APP-00005', top_type: 1 }, press: 'History' }],
  ['SECRET_OFFER', '244,000|$0.88'],
  ['OCCUPATION', '765,000|63%|37%|2,100|4,300|94 more'],
  ['PROFILE', 'Odette|7,777,777', { custom: { memberid: 7 } }],
  ['SETTINGS_GUIDE', 'How clans take streets', { press: 'Clans' }],
  ['SETTINGS_SUPPORT', 'My coins'],
])('the page %s shows what the server tells: %s', async (page, words, { custom, press } = {}) => {
  expect(unseen(words)).toEqual(words.split('|'))
  await open(page, custom)
  if (press) visitor.press(press)
  await visitor.pass(1)
  expect(unseen(words)).toEqual([])
  expect(visitor.faults).toEqual([])
})

/** Presses a button by its text, once that can be done. */
const press = (text: string) => async () => {
  await visitor.until(() => visitor.button(text)?.enabled)
  visitor.press(text)
}

/** Writes into the fields of a page, then presses a button. */
const write = (button: string, texts: string[]) => () => {
  for (const [i, text] of texts.entries()) visitor.all(EditBox)[i]!.text = text
  visitor.press(button)
}

/** Presses what has no text. */
const first = (find: () => Button[]) => () => void find().find(({ enabled }) => enabled)!.onPress!()

async function rename(): Promise<void> {
  first(() => visitor.all(Button))()
  await visitor.pass(0.5)
  write('SAVE', ['Ada'])()
}

const AD = { name: 't_ad_01', currency: 'coins', amount: 1 }

function watchAd(): void {
  const { platform, adMob } = visitor.app
  Object.assign(platform, { ads: { start: () => {}, load: async () => {}, ready: true, show: async () => AD } })
  void adMob.watchAD(0)
}

test.each<[PageName | '', () => unknown, number, object, string]>([
  ['PROFILE', rename, 1000006, { nickname: 'Ada' }, 'Ada'],
  ['', watchAd, 1000015, { ...AD, awardtype: 0 }, '2,500'],
  ['INBOX', press('COLLECT'), 1000022, { inboxid: 5 }, '557,220'],
  ['INBOX', press('COLLECT ALL'), 1000022, { inboxid: -1 }, '557,220'],
  ['DAILY_QUESTS', press('COLLECT'), 1000017, { questsid: 1 }, '556,230'],
  ['', first(() => visitor.all(FreeCoin_and_AD).map(({ button }) => button)), 1000030, {}, '556,111'],
  ['DAILY_BONUS', first(() => visitor.all(Button)), 1000010, {}, '1,290|556,290'],
  ['CAMP', () => visitor.join(0), 1000008, { campid: 0 }, '553,800'],
  ['LUCK_BUY', first(() => visitor.all(Lever).map(({ handle }) => handle)), 1000014, {}, 'BUY  $2.99'],
  [
    'SETTINGS_SUPPORT',
    write('SEND', ['ada@example.com', 'More lamps']),
    1000023,
    { email: 'ada@example.com', content: 'More lamps', type_id: 1 },
    'Thank you',
  ],
])('what a player does at %s reaches the server, and shows', async (page, act, commandid, data, words) => {
  if (page) await open(page)
  await act()
  await visitor.until(() => visitor.asked(commandid).length)
  expect(visitor.asked(commandid)).toEqual([data])
  await visitor.pass(3)
  // Coins are counted when the page has closed.
  const late = unseen(words)
  visitor.app.pages.closeAll()
  await visitor.until(() => late.every((word) => visitor.says(word)))
  expect(visitor.faults).toEqual([])
})

/** A store that sells everything, and writes its receipts as it likes. */
function sell(): void {
  const { platform } = visitor
  platform.store = { ...platform.store, buy: async (product) => ({ product, receipt: { of: product } }) }
}

/** Turns the free wheel, so that the other one comes. */
async function turnWheel(): Promise<void> {
  first(() => visitor.all(Button))()
  const award = () => visitor.app.pages.get(PAGE_ID.SHARED_COLLECT)
  await visitor.until(award, 30)
  await visitor.pass(3)
  award()?.close()
}

test.each<[PageName, string, string, number, (() => unknown)?]>([
  ['SHOP', '$1.77', 'shopmall_lv_01', 0],
  ['LUCK_BUY', 'BUY  $1.99', 'luckybuy_01', 1],
  ['PIGGY_BANK', 'BREAK IT', 'piggybank_01', 2],
  // It has grown since its page opened.
  ['PIGGY_BANK', 'BREAK IT', 'piggybank_02', 2, () => (visitor.lobby.also[1_000_018] = { shopid: 'piggybank_02' })],
  ['SECRET_OFFER', '$0.88', 'secretoffer_01', 3],
  ['DAILY_BONUS', '$3.49', 'wheel_01', 4, turnWheel],
])('what the page %s sells for "%s" is paid with the store’s own record', async (page, price, shopid, num, before) => {
  sell()
  await open(page)
  await before?.()
  const { credit } = visitor.lobby.member
  await press(price)()
  // It is counted together with the bonus of the level.
  await visitor.until(() => visitor.says('22,000'), 30)
  expect(visitor.app.model.wallet.balance).toBe(credit + 22_000)
  expect(visitor.asked(BUY)).toEqual([{ platform: 0, content: { of: shopid }, shopid, num }])
  expect(visitor.faults).toEqual([])
})

test('a server that takes no records gets the receipt as a text', async () => {
  sell()
  visitor.lobby.wantsTexts = true
  await open('SHOP')
  visitor.press('$1.77')
  await visitor.until(() => visitor.app.model.wallet.balance === 577_000)
  const content = { of: 'shopmall_lv_01' }
  expect(visitor.asked(BUY)).toMatchObject([{ content }, { content: JSON.stringify(content) }])
})

test.each<[number, object, string]>([
  [3000001, { announcement: { groupid: 2, data: ['A new street opens'] } }, 'A new street opens'],
  [3000001, { headline: ['Odette has won'] }, 'Odette has won'],
  [3000002, { exppercent: 73 }, '73%'],
  [3000002, { freecoinscountdown: 1234 }, '00:20:'],
  [
    3000002,
    { levelup: 1, level: 18, levelupbonus: 3300, levelupaftercredit: 558_300, maxbet: 6100, contribution: 72 },
    '18|+3300|+6100|+72',
  ],
  [3000003, { occupiedpercent: '71,29', clanrewardcountdown: 9000 }, '71%|29%|02:'],
])('news %i is shown: %o', async (commandid, data, words) => {
  expect(unseen(words)).toEqual(words.split('|'))
  visitor.lobby.push(commandid, data)
  for (const word of words.split('|')) await visitor.until(() => visitor.says(word), 30)
})

test.each<[number, object, PageName | '', string]>([
  [LOGIN, { isfinishstory: false }, 'STORY', 'Tap to begin'],
  [LOGIN, { campid: -1 }, 'CAMP', '710K'],
  [LOGIN, { isspin: false }, 'DAILY_BONUS', '1,320'],
  [LOGIN, { todaycomplete: false }, 'DAILY_LOGIN_EVENT', '12,600'],
  [LOGIN, { specialactionurlnew: ['https://pictures/special.webp'] }, 'TODAYSPECIAL', ''],
  [LOGIN, { bindfb: 1, bindfbaward: 50_500, bindfbbeforecredit: 504_500 }, 'FBAWARD', '50,500|504,500'],
  [GET_SERVER, { iosver: '9.0.0' }, '', 'New version'],
])('who hears with call %i %o is greeted accordingly', async (commandid, data, page, words) => {
  visitor = new Visitor()
  visitor.lobby.also[commandid] = data
  const greeted = () => (page ? visitor.app.pages.get(PAGE_ID[page]) : visitor.says('Please fetch it.'))
  void visitor.logIn(undefined, greeted).catch(() => {})
  await visitor.until(greeted, 30)
  await visitor.pass(3)
  expect(unseen(words)).toEqual([])
})

test('a newcomer skips the story, joins a clan and is at home', async () => {
  visitor = new Visitor()
  Object.assign(visitor.lobby.member, { isfinishstory: false, campid: -1 })
  await visitor.logIn()
  expect([...visitor.asked(1000006), ...visitor.asked(1000008)]).toEqual([{ isfinishstory: true }, { campid: 0 }])
  expect(visitor.faults).toEqual([])
})

test('newer files of the lobby are fetched, and the server hears of it', async () => {
  const updates = new TestUpdates()
  visitor = new Visitor(updates)
  visitor.lobby.also[GET_SERVER] = { rerobject: { '1.4.0': { rer: '1.0.1', rersize: 3 } } }
  void visitor.logIn().catch(() => {})
  await visitor.until(() => updates.current)
  expect(visitor.asked(1000036)).toEqual([{ sign: 1 }, { sign: 2 }])
})

test('a phone gets along with what a server leaves out, before the street and on it', async () => {
  const updates = new TestUpdates()
  visitor = new Visitor(updates)
  const { app, lobby } = visitor
  const { gamelist } = lobby.answer(LOGIN, {}) as { gamelist: object[] }
  const houses = { gamelist: gamelist.map((game) => ({ ...game, rerobject: undefined })) }
  lobby.also[GET_SERVER] = { rerobject: undefined }
  lobby.also[LOGIN] = { ...houses, occupiedpercent: undefined, announcement: { groupid: 2 } }
  lobby.also[1_000_025] = houses
  await visitor.logIn()
  expect(unseen('555,000|50%')).toEqual([])
  await visitor.until(() => visitor.all(Door).length)
  visitor.all(Door)[0]!.enter()
  await visitor.until(() => app.visits.game && !app.visits.loading)
})

test('the wheel says the most that it pays in coins, whatever else its list holds', async () => {
  const wheelConfig = [null, { type: 0, pay: 5430 }, { type: 3, pay: 9_990_000 }, { type: 0, pay: 210 }]
  visitor.lobby.also[WHEEL] = { wheelConfig }
  await open('DAILY_BONUS')
  expect(unseen('Up to 5,430')).toEqual([])
})

test('an offer that was just drawn can be bought, also after one that could not', async () => {
  sell()
  visitor.lobby.also[LUCKY] = { canbuy: false }
  await open('LUCK_BUY')
  expect(() => visitor.press('BUY  $1.99')).toThrow()
  first(() => visitor.all(Lever).map(({ handle }) => handle))()
  await press('BUY  $2.99')()
  await visitor.until(() => visitor.asked(BUY).length)
})

test('the next ad brings what the login has told', async () => {
  watchAd()
  await visitor.until(() => visitor.app.model.wallet.balance === 557_500 || visitor.says('2,500'))
  await visitor.pass(3)
  visitor.app.pages.closeAll()
  await open('AD')
  expect(unseen('2,500')).toEqual([])
})

test('a purchase that tells of no bonus is counted without one', async () => {
  sell()
  visitor.lobby.also[BUY] = { levelbonuscredit: undefined, levelbonuspercent: undefined }
  await open('SHOP')
  visitor.press('$1.77')
  const collect = () => visitor.app.pages.get(PAGE_ID.COLLECT)
  await visitor.until(collect)
  await visitor.until(() => {
    collect()?.close()
    return !collect()
  }, 30)
  expect(visitor.says('NaN')).toBeUndefined()
})

test.each([
  ['the store', BUY, false],
  ['a build for trying out', TRY, true],
])('what the server refuses in a reply that came well isn’t celebrated, in %s', async (_, call, debug) => {
  sell()
  Object.assign(visitor.app, { debug })
  const { lobby } = visitor
  lobby.also[call] = { result: 4, buycredit: undefined, credit: undefined }
  await open('PIGGY_BANK')
  visitor.press('BREAK IT')
  await visitor.until(() => visitor.button('OK'))
  await visitor.pass(10)
  visitor.press('OK')
  expect([visitor.app.pages.get(PAGE_ID.COLLECT), visitor.app.model.wallet.balance]).toEqual([undefined, 555_000])
  // It is for sale again when the page is opened anew.
  visitor.app.pages.close(PAGE_ID.PIGGY_BANK)
  lobby.also[call] = {}
  await open('PIGGY_BANK')
  visitor.press('BREAK IT')
  await visitor.until(() => visitor.app.pages.get(PAGE_ID.COLLECT))
})

test.each([
  ['before PLAY', () => Object.defineProperty(visitor.platform, 'social', { get: () => raise('no social network') })],
  ['after PLAY', () => (visitor.lobby.also[LOGIN] = { announcement: { groupid: 2, data: 5 } })],
])('what goes wrong at the login %s ends with a dialog, and a new start', async (_, damage) => {
  visitor = new Visitor()
  const { platform } = visitor
  damage()
  void visitor.logIn().catch(() => {})
  await visitor.until(() => visitor.says('No connection'))
  expect(visitor.all(WaitingLayer)).toEqual([])
  visitor.press('RETRY')
  expect(platform.restarts).toBe(1)
})

const PIGGY = { product: 'piggy_lv_03', receipt: { of: 'a parent' } }

test('a payment of which the store tells later reaches the server, whoever logs in by then', async () => {
  let tell: (paid: typeof PIGGY) => void = () => {}
  visitor = new Visitor()
  const { platform, lobby, app } = visitor
  platform.store = {
    ...platform.store,
    start: async (told) => {
      tell = told
      tell(PIGGY)
    },
  }
  await visitor.logIn()
  await visitor.until(() => visitor.asked(BUY).length)
  const sent = { platform: 0, content: PIGGY.receipt, shopid: 'piggy_lv_03', num: 2 }
  await visitor.until(() => app.model.wallet.balance === 577_000)
  // And who plays already has it at once, unless the server has to be asked again.
  await visitor.enter('QVR-APP-00005')
  lobby.refusals.set(BUY, 9)
  const next = { product: 'wheel_lv_01', receipt: { of: 'another' } }
  tell(next)
  await visitor.until(() => lobby.member.credit === 599_000, 60)
  const again = { ...sent, content: next.receipt, shopid: 'wheel_lv_01', num: 4 }
  expect([visitor.asked(BUY), visitor.asked(LOGIN).length]).toEqual([[sent, again, again], 1])
  await visitor.pass(60)
  expect([visitor.asked(BUY).length, await platform.secrets.get('open_receipts')]).toEqual([3, '[]'])
})

test.each([
  ['the news', { clientdata: { piggycountdown: 3600 } }, 0, '00:59:'],
  ['the news, not the page', { clientdata: { piggycountdown: '3600' } }, 90, '00:59:'],
  ['the page alone', {}, '90', '00:01:'],
])('the piggy burns for as long as %s can tell', async (_, news, countdown, words) => {
  visitor.lobby.also[1_000_018] = { countdown }
  visitor.lobby.push(3_000_002, news)
  await open('PIGGY_BANK')
  expect(unseen(words)).toEqual([])
})

test.each([
  ['ios', 0],
  ['android', 1],
  ['', 2],
] as const)('a phone with the system "%s" logs in as platform %i', async (system, number) => {
  visitor = new Visitor()
  visitor.platform.system = system
  await visitor.logIn()
  expect(visitor.asked(LOGIN)).toMatchObject([{ platform: number }])
})
