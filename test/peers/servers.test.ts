import { beforeEach, expect, test } from 'vitest'
import { Button, EditBox } from '../../src/engine'
import { Lever } from '../../src/lobby/luckybuy/lever'
import { PAGE_ID, type PageId } from '../../src/model/g_variable'
import { type Port, portPair } from '../../src/platform/port'
import type { Game } from '../../src/slotgame/game'
import { FreeCoin_and_AD } from '../../src/ui/panels/free_coin'
import { Guest } from '../guest'
import { Croupier } from './croupier'
import { Lobby } from './lobby'

const GAME = 'QVR-APP-00005'

/** The application on servers that were built by others. */
class Visitor extends Guest {
  readonly lobby = new Lobby()
  readonly croupier = new Croupier(this.lobby.member)

  constructor() {
    super()
    const socket = async (address: string): Promise<Port> => {
      const [mine, theirs] = portPair()
      if (address.endsWith('/slot')) this.croupier.accept(theirs)
      else this.lobby.accept(theirs)
      return mine
    }
    Object.assign(this.platform, { socket })
  }

  get faults(): string[] {
    return [...this.lobby.faults, ...this.croupier.faults]
  }

  async open(id: PageId, custom = {}): Promise<void> {
    void this.app.pages.show(id, custom)
    await this.until(() => this.app.pages.get(id))
    await this.pass(2)
  }

  async enter(gameid = GAME) {
    const { app } = this
    void app.visits.launch(gameid)
    await this.until(() => app.visits.game && !app.visits.loading)
    return app.visits.game!
  }
}

let visitor: Visitor

beforeEach(async () => {
  visitor = new Visitor()
  await visitor.logIn()
})

/** Words of a list that can't be seen. */
const unseen = (words: string) => words.split('|').filter((word) => !visitor.says(word))

test('the street shows what the login has told', async () => {
  expect(unseen('500,000|17|40%|61%|39%|345x|67K')).toEqual([])
  // These take turns with others.
  for (const word of ['Be kind to each other', '01:2', '00:09:']) await visitor.until(() => visitor.says(word))
  expect(visitor.faults).toEqual([])
})

test.each<[keyof typeof PAGE_ID, string, { press?: string; custom?: object }?]>([
  ['DAILY_BONUS', '1,210|1,320'],
  ['DAILY_LOGIN_EVENT', '810|1,510|1,540|12,600'],
  ['PROFILE', 'Wilma|18|#812|98,700|432x|#23|114|1,357|+15%'],
  ['LUCK_BUY', '640|55,000|$2.99|375|31,000|$1.99'],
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
  ['GAME_BOARD', '#8|19x|#9|5,120|01:23:|Odette|66.7K', { custom: { gameid: GAME, top_type: 1 } }],
  ['GAME_BOARD', '77.8K', { custom: { gameid: GAME, top_type: 1 }, press: 'This month' }],
  ['GAME_BOARD', '88.9K', { custom: { gameid: GAME, top_type: 1 }, press: 'History' }],
  ['SECRET_OFFER', '222,000|$0.88'],
  ['OCCUPATION', '765,000|63%|37%|2,100|4,300|94 more'],
  ['PROFILE', 'Odette|7,777,777', { custom: { memberid: 7 } }],
  ['SETTINGS_GUIDE', 'How clans take streets', { press: 'Clans' }],
  ['SETTINGS_SUPPORT', 'My coins'],
])('the page %s shows what the server tells: %s', async (page, words, { custom, press } = {}) => {
  expect(unseen(words)).toEqual(words.split('|'))
  await visitor.open(PAGE_ID[page], custom)
  if (press) visitor.press(press)
  await visitor.pass(1)
  expect(unseen(words)).toEqual([])
  expect(visitor.faults).toEqual([])
})

/** Presses a button by its text, and others that follow. */
const press =
  (...texts: string[]) =>
  async () => {
    for (const text of texts) {
      await visitor.until(() => visitor.button(text)?.enabled)
      visitor.press(text)
    }
  }

/** Writes into the fields of a page, then presses a button. */
const write = (button: string, texts: string[]) => () => {
  for (const [i, text] of texts.entries()) visitor.all(EditBox)[i]!.text = text
  visitor.press(button)
}

/** Presses what has no text. */
const first = (find: () => Button[]) => () => void find().find(({ enabled }) => enabled)!.onPress!()

test.each<[keyof typeof PAGE_ID | '', () => unknown, number, object, string]>([
  ['INBOX', press('COLLECT'), 1000022, { inboxid: 5 }, '502,220'],
  ['INBOX', press('COLLECT ALL'), 1000022, { inboxid: -1 }, '502,220'],
  ['DAILY_QUESTS', press('COLLECT'), 1000017, { questsid: 1 }, '501,230'],
  ['', first(() => visitor.all(FreeCoin_and_AD).map(({ button }) => button)), 1000030, {}, '501,111'],
  ['DAILY_BONUS', first(() => visitor.all(Button)), 1000010, {}, '501,290'],
  ['CAMP', () => visitor.join(0), 1000008, { campid: 0 }, '498,800'],
  ['LUCK_BUY', first(() => visitor.all(Lever).map(({ handle }) => handle)), 1000014, {}, 'BUY  $2.99'],
  [
    'SETTINGS_SUPPORT',
    write('SEND', ['ada@example.com', 'More lamps']),
    1000023,
    { email: 'ada@example.com', content: 'More lamps', type_id: 1 },
    'Thank you',
  ],
])('what a player does at %s reaches the server, and shows', async (page, act, commandid, data, words) => {
  if (page) await visitor.open(PAGE_ID[page])
  await act()
  await visitor.until(() => visitor.lobby.heard.some(([id]) => id === commandid))
  expect(visitor.lobby.heard.findLast(([id]) => id === commandid)).toEqual([commandid, data])
  await visitor.pass(3)
  // Coins are counted when the page has closed.
  const seen = visitor.says(words)
  visitor.app.pages.closeAll()
  await visitor.until(() => seen ?? visitor.says(words))
  expect(visitor.faults).toEqual([])
})

/** Plays on, picking what is to be picked, until something is reached. */
async function play(until: (game: Game) => unknown) {
  await visitor.until(() => {
    const game = visitor.app.visits.game!
    const { controller, def, picks } = game
    if (visitor.faults.length) throw new Error(visitor.faults.join())
    if (until(game)) return true
    if (def.picks[controller.state]) picks.pick(1)
    else if (controller.state === 'WAIT') controller.touchOther()
    else if (controller.state === 'F_WAIT_START') controller.pressPage()
    return false
  }, 300)
}

const isIdle = ({ controller }: Game) => controller.state === 'IDLE'

test('a win joins the balance when it was seen', async () => {
  const { app, lobby, croupier } = visitor
  const { controller } = await visitor.enter()
  expect([app.model.wallet.balance, visitor.says('Odette')]).toEqual([500_000, expect.anything()])
  croupier.next.push('win')
  controller.press()
  await play(({ controller: { state } }) => state === 'WAIT')
  expect(app.model.wallet.balance).toBe(499_950)
  await play(isIdle)
  expect([app.model.wallet.balance, lobby.member.credit]).toEqual([500_000, 500_000])
})

test.each<[string, (game: Game) => unknown]>([
  ['before the first pick', () => visitor.croupier.picked === 0],
  ['after the first pick', () => visitor.croupier.picked === 1],
  ['after both picks', () => visitor.croupier.picked === 2],
  ['in the free games', ({ math, controller: { state } }) => state === 'F_WAIT' && math.freeSpins.played === 2],
])('a player loses the line %s, comes back to them and goes home', async (_, lost) => {
  const { app, lobby, croupier } = visitor
  const { controller } = await visitor.enter()
  croupier.next.push('feature', 'nothing', 'win')
  controller.press()
  await play(lost)
  croupier.hangUp()
  await visitor.until(() => visitor.says('Connection lost'))
  visitor.press('OK')
  await visitor.until(() => visitor.atHome)

  await visitor.enter()
  await play(({ controller: { state } }) => state === 'F_CHEKRESULT')
  const { played, total, multiplier, credit } = app.visits.game!.math.freeSpins
  expect([played, total, multiplier, credit]).toEqual([9, 9, 3, 100 + 150])
  await play(isIdle)
  expect([app.model.wallet.balance, lobby.member.credit]).toEqual([500_200, 500_200])
  await app.visits.goHome()
  await visitor.until(() => visitor.atHome && visitor.says('500,200'))
  expect([croupier.spun.filter((module) => module === 'FS2').length, visitor.faults]).toEqual([9, []])
})

test('between two reels of guards the others turn once more, which a page sees for itself', async () => {
  const { croupier } = visitor
  const { controller } = await visitor.enter('QVR-APP-00027')
  croupier.next.push('feature', 'nothing', 'guards')
  controller.press()
  await play(({ controller: { group } }) => group === 'free')
  await play(isIdle)
  expect(croupier.spun.slice(0, 5)).toEqual(['evening', 'FS', 'FS', 'changing of the guard', 'FS'])
  expect([croupier.spun.length, visitor.faults]).toEqual([9, []])
})

/** How often the player has logged in. */
const logins = () => visitor.lobby.heard.filter(([id]) => id === 1_000_001).length

test('a server that tells news, but answers no heartbeat, is left after 15 seconds', async () => {
  const { app, lobby } = visitor
  const { clock } = app.engine
  lobby.deaf = true
  const since = clock.now
  await visitor.until(() => {
    lobby.push(3_000_003, { occupiedpercent: '50,50' })
    return logins() > 1
  }, 30)
  expect(clock.now - since).toBeLessThan(15.5)
})

test.each([1, 2, 9])('a login that has run out (%i) is renewed once; then somebody else plays', async (status) => {
  const { app, lobby } = visitor
  const runOut = async () => {
    lobby.refusals.set(1_000_021, status)
    void app.pages.show(PAGE_ID.INBOX)
    await visitor.until(() => !lobby.refusals.size)
  }
  await runOut()
  await visitor.until(() => logins() === 2 && visitor.atHome && !app.dialogs.any)
  await runOut()
  await visitor.until(() => visitor.says('You are playing somewhere else'))
  await visitor.pass(60)
  expect(logins()).toBe(2)
  visitor.press('PLAY HERE')
  await visitor.until(() => logins() === 3 && visitor.atHome && !app.dialogs.any)
})

test.each([
  ['records', false, ['object']],
  ['texts alone', true, ['object', 'string']],
])('a receipt is paid by a server that takes %s', async (_, wantsTexts, told) => {
  const { app, lobby, platform } = visitor
  lobby.wantsTexts = wantsTexts
  const receipt = { id: 'shopmall_lv_01', transaction: 't1' }
  platform.store = { ...platform.store, buy: async (product) => ({ product, receipt }) }
  await visitor.open(PAGE_ID.SHOP)
  visitor.press('$1.77')
  await visitor.until(() => app.pages.get(PAGE_ID.COLLECT))
  const sent = lobby.heard.flatMap(([id, data]) => (id === 1_000_020 ? [data] : []))
  expect(sent.map(({ content }) => typeof content)).toEqual(told)
  expect(sent[0]).toEqual({ platform: 0, content: receipt, shopid: 'shopmall_lv_01', num: 0 })
  expect(app.model.wallet.balance).toBe(520_000)
})
