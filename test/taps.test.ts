import { expect, test, vi } from 'vitest'
import { Button, EditBox, isOpen, STEP, WebView } from '../src/engine'
import { Help } from '../src/lib/qv_cc_ui'
import { COMMAND, LobbyStatus, PAGE_ID, type PageId } from '../src/model/g_variable'
import { Page } from '../src/ui/page'
import { Guest } from './guest'

/** Seconds that an answer takes on a phone's line, and between the taps of somebody in a hurry. */
const LAG = 0.3
const HURRY = 0.1
/** Everything that was asked for has come by then. */
const CALM = 2

/** Somebody on the street, far away from the servers. */
async function arrive(): Promise<Guest> {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  visitor.lag = LAG
  return visitor
}

const pagesOf = (visitor: Guest): Page[] => visitor.all(Page).filter(({ closed }) => !closed)

const nameOf = (button: Button): string =>
  button.name || button.children.map((child) => ('text' in child ? String(child.text) : '')).join('')

/** What a finger gets at now, but for the ways out. */
const buttonsOf = (visitor: Guest): Button[] =>
  visitor
    .all(Button)
    .filter((button) => button.enabled && isOpen(button) && !['close', 'Log out'].includes(nameOf(button)))

async function closeTop(visitor: Guest): Promise<void> {
  const ways = () => visitor.all(Button).filter((button) => ['close', 'NO'].includes(nameOf(button)))
  await visitor.until(() => ways().some((way) => visitor.tap(way)))
}

test.each<[string, PageId | undefined, object?]>([
  ['the street', undefined],
  ['the profile', PAGE_ID.PROFILE],
  ['lucky buy', PAGE_ID.LUCK_BUY],
  ['the piggy bank', PAGE_ID.PIGGY_BANK],
  ['the shop', PAGE_ID.SHOP],
  ['the map', PAGE_ID.WORLD_MAP],
  ['the quests', PAGE_ID.DAILY_QUESTS],
  ['the inbox', PAGE_ID.INBOX],
  ['the settings', PAGE_ID.SETTINGS],
  ['the guide', PAGE_ID.SETTINGS_GUIDE],
  ['the support', PAGE_ID.SETTINGS_SUPPORT],
  ['the clans', PAGE_ID.CAMP],
  ['the ladder', PAGE_ID.LEADER_BOARDS],
  ['the clan war', PAGE_ID.OCCUPATION],
  ['a board', PAGE_ID.GAME_BOARD, { gameid: 'QVR-APP-00005', top_type: 0 }],
])('everything on %s can be tapped twice, and what opens closes and opens again', async (_name, id, custom) => {
  const visitor = await arrive()
  const { app } = visitor
  const come = async () => {
    if (id !== undefined && !app.pages.get(id)) void app.pages.show(id, custom)
    await visitor.pass(CALM)
  }
  await come()
  const here = pagesOf(visitor).length
  const faults: string[] = []
  const click = vi.spyOn(app, 'click')
  for (let i = 0; i < buttonsOf(visitor).length; i++) {
    const button = buttonsOf(visitor)[i]!
    const opened = async () => {
      await visitor.pass(CALM)
      return pagesOf(visitor).length - here
    }
    click.mockClear()
    visitor.tap(button)
    await visitor.pass(HURRY)
    if (click.mock.calls.length > 1) faults.push(`${i} ${nameOf(button)}: clicks twice`)
    visitor.tap(button)
    const first = await opened()
    if (app.dialogs.any) faults.push(`${i} ${nameOf(button)}: a dialog`)
    if (first > 1) faults.push(`${i} ${nameOf(button)}: ${first} pages`)
    if (first === 1) {
      await closeTop(visitor)
      visitor.tap(button)
      if ((await opened()) !== 1) faults.push(`${i} ${nameOf(button)}: a lost tap`)
    }
    if (app.visits.game) {
      void app.visits.goHome()
      await visitor.until(() => visitor.atHome)
    }
    app.pages.closeAll()
    await come()
  }
  expect(faults).toEqual([])
})

test('the street is dragged from beside the frame, too, where wide screens show more of it', async () => {
  const visitor = await arrive()
  await visitor.pass(CALM)
  const door = visitor.all(Button).find(({ name }) => name === 'QVR-APP-00005')!
  const before = door.toScene(0, 0).x
  const { input } = visitor.app.engine
  input.begin(1400, 400)
  input.move(1000, 400)
  await visitor.pass(0.1)
  expect(before - door.toScene(0, 0).x).toBeCloseTo(400)
})

test.each([
  ['a short flick sends it three times as far', 5, 40, 654],
  ['a longer drag leaves it where it is', 9, 40, 360],
  ['unless the finger is fast', 9, 80, 2538],
  ['and a slow one never sends it back', 5, 1, 5],
])('the street follows a finger: %s', async (_name, moves, way, expected) => {
  const visitor = await arrive()
  await visitor.pass(CALM)
  const door = visitor.all(Button).find(({ name }) => name === 'QVR-APP-00005')!
  const before = door.toScene(0, 0).x
  const { engine } = visitor.app
  engine.input.begin(1200, 620)
  for (let i = 1; i <= moves; i++) {
    engine.input.move(1200 - i * way, 620)
    engine.advance(STEP)
  }
  engine.input.end(1200 - moves * way, 620)
  engine.advance(3)
  expect(before - door.toScene(0, 0).x).toBeCloseTo(expected, 0)
})

test('a page that closes sells nothing more, and the game below goes on at once', async () => {
  const visitor = await arrive()
  const { app } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  void app.pages.show(PAGE_ID.SHOP)
  await visitor.until(() => visitor.button('$19.99'))
  await visitor.pass(1)
  const price = visitor.button('$19.99')!
  app.pages.get(PAGE_ID.SHOP)!.close()
  expect([visitor.says('Coin shop') !== undefined, visitor.tap(price)], 'it is still seen').toEqual([true, false])
  expect(visitor.tap(visitor.all(Button).find(({ name }) => name === 'spin')!)).toBe(true)
  expect(app.visits.game!.controller.state).not.toBe('IDLE')
  await visitor.pass(1)
  expect(visitor.says('Coin shop')).toBeUndefined()
})

test.each<[string, (visitor: Guest) => void]>([
  ['the shop', ({ app }) => void app.pages.show(PAGE_ID.SHOP)],
  ['the record of rounds', ({ app }) => app.engine.input.key('KeyR', true)],
])('%s closes with the game in which it was opened', async (_name, open) => {
  const visitor = await arrive()
  const { app } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  visitor.all(Button).find(({ name }) => name === 'help')!.onPress!()
  await visitor.until(() => visitor.all(Help).length)
  open(visitor)
  await visitor.until(() => pagesOf(visitor).length)
  // This one is still on its way.
  void app.pages.show(PAGE_ID.DAILY_QUESTS)
  visitor.disconnect()
  await visitor.until(() => visitor.says('Connection lost'))
  visitor.press('OK')
  await visitor.until(() => visitor.atHome)
  await visitor.pass(CALM)
  expect(pagesOf(visitor)).toEqual([])
})

test('a dialog lies over pages of the web, and fields can’t be written in through it', async () => {
  const visitor = await arrive()
  const { app } = visitor
  const seen = () => [...visitor.all(WebView), ...visitor.all(EditBox)].map(({ shown }) => shown)
  void app.pages.show(PAGE_ID.SETTINGS)
  await visitor.pass(CALM)
  visitor.press('Our fans')
  expect(seen()).toEqual([true])
  app.dialogs.tell('News', 'from the street')
  expect(seen()).toEqual([false])
  visitor.press('OK')
  expect(seen()).toEqual([true])
  await closeTop(visitor)
  expect(seen()).toEqual([])
})

test('who asks again gets the answer that is on its way; what costs something is wanted once', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  const { connect, model } = app
  const sent = vi.spyOn(connect, 'send')
  const memberid = model.md_Game.gamelist[0]!.topwinmemberid
  const answers = Promise.all([
    connect.request<{ isself: boolean }>(COMMAND.GETProfile),
    connect.request<{ isself: boolean }>(COMMAND.GETProfile),
    connect.request<{ isself: boolean }>(COMMAND.GETProfile, { memberid }),
    model.call(COMMAND.UpdateProfile, { nickname: 'Ada' }),
    model.call(COMMAND.UpdateProfile, { nickname: 'Eve' }),
  ])
  await visitor.pass(CALM)
  const [own, again, other, named, dropped] = await answers
  expect([own.data.isself, again, other.data.isself]).toEqual([true, own, false])
  expect([named !== undefined, dropped, house.accounts.all[0]!.nickname]).toEqual([true, undefined, 'Ada'])
  expect([sent.mock.calls.length, app.dialogs.any, own.status]).toEqual([3, false, LobbyStatus.Success])
})
