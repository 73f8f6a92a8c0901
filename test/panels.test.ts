import { describe, expect, test, vi } from 'vitest'
import { Button, isOpen, type Node, Scene, STEP } from '../src/engine'
import { CountdownLabel } from '../src/lib/widgets'
import { COMMAND, PUSH } from '../src/model/g_variable'
import { PanelValues } from '../src/slotgame/panel_values'
import { ORDER } from '../src/ui/order'
import { Banner } from '../src/ui/panels/banner'
import { FreeCoin_and_AD } from '../src/ui/panels/free_coin'
import { PanelButtons } from '../src/ui/panels/panel_buttons'
import { Top_3_Layer } from '../src/ui/panels/top_3'
import { panelRes, toastRes } from '../src/ui/resource'
import { Guest } from './guest'

async function arrive() {
  const visitor = new Guest()
  visitor.house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  return visitor
}

function find<T extends Node>(kind: new (...args: never[]) => T, node: Node): T {
  const walk = (one: Node): T | undefined => {
    if (one instanceof kind) return one
    for (const child of one.children) {
      const found = walk(child)
      if (found) return found
    }
    return undefined
  }
  return walk(node)!
}

/** What is to be read, second by second, each text once as long as it stays. */
async function read({ app }: Guest, seconds: number, text: () => string): Promise<string> {
  const seen: [string, number][] = []
  for (let i = 0; i < seconds; i++) {
    await app.engine.live(0.5)
    const last = seen.at(-1)
    if (last?.[0] === text()) last[1]++
    else seen.push([text(), 1])
    await app.engine.live(0.5)
  }
  return seen.map(([one, time]) => `${one} ${time}`).join(', ')
}

describe('the banner', () => {
  /** A banner alone with its texts. */
  function open(announcement: string[], headline: string[] = []) {
    const visitor = new Guest()
    const { app } = visitor
    const news = Object.assign(app.model.mdEvent_ServerBroadcastMsg, {
      groupid: 1,
      isnew: true,
      announcement,
      headline,
    })
    const scene = new Scene()
    app.engine.scenes.push(scene)
    const banner = scene.add(new Banner(app))
    app.engine.advance(5 - STEP)
    return { visitor, news, banner }
  }

  test.each([
    ['goes round', ['X', 'Y'], [], 15, 'X 5, Y 5, X 5'],
    ['shows long texts in parts', ['X', 'Y\\nZ'], [], 16, 'X 5, Y 3, Z 3, X 5'],
    ['shows headlines first, and once', ['X'], ['H', 'I\\nJ'], 21, 'H 5, I 3, J 3, X 10'],
    ['drops what is old', ['X'], [], 30, 'X 25,  5'],
  ])('%s', async (_name, announcement, headline, seconds, expected) => {
    const { visitor, banner } = open(announcement, headline)
    expect(await read(visitor, seconds, () => banner.text)).toBe(expected)
  })

  test('a headline comes between, and news keep it going', async () => {
    const { visitor, news, banner } = open(['X', 'Y'])
    const text = () => banner.text
    expect(await read(visitor, 5, text)).toBe('X 5')
    news.headline.push('H')
    // A page of the game lies over it.
    banner.parent!.visible = false
    expect(await read(visitor, 10, text)).toBe('X 10')
    banner.parent!.visible = true
    expect(await read(visitor, 10, text)).toBe('H 5, Y 5')
    Object.assign(news, { isnew: true, announcement: ['Z'] })
    expect(await read(visitor, 25, text)).toBe('Z 25')
  })
})

test('free coins count down, offer an ad meanwhile, and are collected when they are due', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  const { countdown } = app.model.md_FreeCoin
  const free = find(FreeCoin_and_AD, app.lobby!)
  const face = () => (visitor.says('WATCH AD') ? 'ad' : visitor.says('FREE COINS') ? 'due' : 'time')
  const shown = await read(visitor, 16, face)
  expect(shown).toMatch(/time 4, ad 4/)

  const before = app.model.wallet.balance
  free.button.onPress?.()
  await app.engine.live(0.5)
  expect(app.model.wallet.balance).toBe(before)

  const account = house.accounts.all[0]!
  account.due.freeCoins = 0
  countdown.start(3)
  expect(await read(visitor, 6, face)).toMatch(/due 3$/)
  house.lobby.test.fates.set(COMMAND.GETFreeCoin, { status: 4 })
  free.button.onPress?.()
  await app.engine.live(0.5)
  expect([app.model.wallet.balance, free.button.enabled, face()]).toEqual([before, true, 'due'])

  free.button.onPress?.()
  await app.engine.live(0.5)
  expect(app.model.wallet.balance).toBe(account.credit)
  expect(account.credit).toBeGreaterThan(before)
  expect(face()).not.toBe('due')
})

test.each([
  ['the bar of the war', 420, 700],
  ['the word below the free coins', 817, 13],
  ['the level', 100, 90],
])('whoever slides off %s has pressed nothing', async (_name, x, y) => {
  const { app } = await arrive()
  const { input } = app.engine
  const answers = [vi.spyOn(app, 'click'), vi.spyOn(app.pages, 'show')]
  const pressUpTo = (end: number): boolean => {
    // The street comes out of the dark, and no touch repeats another.
    app.engine.advance(1)
    input.begin(x, y)
    input.end(x, end)
    return answers.some(({ mock }) => mock.calls.length > 0)
  }
  expect([pressUpTo(360), pressUpTo(y)]).toEqual([false, true])
})

test('coins fly from the button into the balance, wherever the screen has room for them', async () => {
  const visitor = await arrive()
  const { app } = visitor
  const { button } = find(FreeCoin_and_AD, app.lobby!)
  app.engine.margin.y = 96
  app.model.md_FreeCoin.countdown.start(0)
  visitor.house.accounts.all[0]!.due.freeCoins = 0
  app.engine.advance(STEP)
  button.onPress!()
  const flight = () => app.engine.top.children.find(({ z }) => z === ORDER.coins)
  await visitor.until(flight)
  const heights = flight()!.children.map(({ y }) => y)
  const { y } = app.lobby!.player.purse.toScene(0, 0)
  const landed = () => flight()!.children.some((coin) => Math.abs(coin.y - y) < 1)
  expect([Math.round(y), Math.max(...heights) < 60]).toEqual([-60, true])
  await visitor.until(landed, 2)
})

test('each place has its own buttons; red dots tell what is new', async () => {
  const visitor = await arrive()
  const { app } = visitor
  const dots = () =>
    find(PanelButtons, app.engine.scenes.top!).children.filter(({ name, visible }) => name === 'dot' && visible).length
  expect(visitor.says('INBOX')).toBeTruthy()
  Object.assign(app.model.mdMsg_RedDot, { inboxIsnew: true, questIsnew: true, piggyIsnew: true })
  app.engine.advance(0.1)
  expect(dots()).toBe(3)

  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  expect([visitor.says('INBOX'), dots()]).toEqual([undefined, 2])
  app.model.mdMsg_RedDot.questIsnew = false
  app.engine.advance(0.1)
  expect(dots()).toBe(1)
  const clock = find(CountdownLabel, find(PanelButtons, app.engine.scenes.top!)).children[0]!
  expect(clock.width).toBeGreaterThan(0)
  expect(clock.toScene(clock.width, 0).x, 'its last digit').toBeLessThan(1280)
})

test('the panels stay while the scenes change; only the buttons of the base game fade', async () => {
  const visitor = await arrive()
  const { app } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const spin = () => visitor.all(Button).filter(({ name }) => name === 'spin')
  const aside = find(PanelButtons, app.engine.scenes.top!).parent!
  const seen = (seconds: number) => {
    app.engine.advance(seconds)
    return aside.visible && Math.round(aside.opacity / 51)
  }
  const [before] = spin()
  expect(seen(0.3)).toBe(5)
  app.visits.game!.controller.showScene('free')
  expect([seen(0.1), isOpen(aside), seen(0.2)]).toEqual([3, false, false])
  expect(spin()).toEqual([before])
  app.visits.game!.controller.showScene('base')
  expect([seen(0.1), seen(0.2)]).toEqual([2, 5])
})

test('notices take turns until the next spin', () => {
  const panel = new PanelValues()
  const seen = (turns: number) =>
    Array.from({ length: turns }, () => {
      panel.turnNotices(2)
      return panel.notice
    }).join('')
  for (const text of ['A', 'B']) panel.say(text)
  expect(panel.notice).toBe('')
  expect(seen(3)).toBe('ABA')
  panel.say('C')
  expect(seen(4)).toBe('BCAB')
  panel.clearNotices()
  expect([panel.notice, seen(1)]).toEqual(['', ''])
  panel.say('D')
  expect(seen(2)).toBe('DD')
})

test('coins that arrive while the reels turn are told at once, and until the next round', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller, panel } = app.visits.game!
  house.games.test.results.push('nothing')
  controller.press()
  await visitor.until(() => controller.state === 'SPINSTOPING')
  panel.say('CREDIT IN: 5')
  await visitor.until(() => visitor.says('CREDIT IN'))
  expect(controller.state).toBe('SPINSTOPING')
  await visitor.until(() => controller.state === 'IDLE')
  expect(visitor.says('CREDIT IN')).toBeDefined()
  controller.press()
  await visitor.until(() => controller.state === 'SPINSTOPING')
  expect(visitor.says('CREDIT IN')).toBeUndefined()
})

test('free spins are counted on a bright button, also where a press can’t stop the reels, until their total is told', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  void app.visits.launch('QVR-APP-00035')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller } = app.visits.game!
  const spin = visitor.all(Button).find(({ name }) => name === 'spin')!
  house.games.test.results.push('feature', 'nothing')
  controller.press()
  await visitor.until(() => controller.state === 'F_WAIT_START', 20)
  await visitor.pass(3)
  controller.press()
  await visitor.until(() => controller.state === 'F_SPINSTOPING')
  await visitor.until(() => !spin.enabled || controller.state !== 'F_SPINSTOPING')
  expect(spin.enabled).toBe(true)
  const { freeSpins } = app.visits.game!.math
  expect(visitor.says(`1/${freeSpins.total}`)).toBeDefined()
  freeSpins.played = freeSpins.total
  await visitor.until(() => controller.state === 'F_CHEKRESULT', 20)
  await visitor.pass(0.1)
  expect(visitor.says(`1/${freeSpins.total}`)).toBeUndefined()
})

test('SPIN is locked when the coins or the level don’t allow another round, but not while a win is shown that does', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const { controller, bets, host, session } = app.visits.game!
  const lock = visitor
    .all(Button)
    .find(({ name }) => name === 'spin')!
    .child('lock')!
  const locked = () => {
    app.engine.advance(0.1)
    return [host.wallet.balance < bets.cents, lock.visible]
  }
  host.wallet.balance = house.accounts.all[0]!.credit = bets.cents
  house.games.test.results.push('big')
  controller.press()
  await visitor.until(() => controller.state === 'WAIT', 60)
  expect(locked()).toEqual([true, false])
  controller.touchOther()
  await visitor.until(() => controller.state === 'IDLE')
  host.wallet.balance = 1
  expect(locked()).toEqual([true, true])
  host.wallet.balance = bets.cents
  expect(locked()).toEqual([false, false])
  app.model.md_Profile.level_info.maxbet = bets.cents - 1
  expect(locked()).toEqual([false, true])
  session.given.left = 1
  expect(locked(), 'what the server has given is played at any level').toEqual([false, false])
})

test('over a lost spin that rests + changes the bet at once', async () => {
  const visitor = await arrive()
  const { app, house } = visitor
  void app.visits.launch('QVR-APP-00110')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const { controller, bets } = app.visits.game!
  bets.choose(0)
  house.games.test.results.push('nothing')
  controller.press()
  await visitor.until(() => controller.state === 'WAIT', 60)
  const { cents } = bets
  visitor.all(Button).find(({ name }) => name === 'more')!.onPress!()
  expect(bets.cents).toBeGreaterThan(cents)
  await visitor.until(() => controller.state === 'IDLE')
})

test('news that nobody looks at doesn’t pile up', async () => {
  const { connect, model } = (await arrive()).app
  for (let i = 0; i < 50; i++) {
    connect.onPush!(PUSH.broadcast, { headline: [`${i}`] } as never)
    connect.onPush!(PUSH.bigWin, { bigprize: [{ amount: i }] } as never)
    connect.onPush!(PUSH.personalRank, { ranking: [{ amount: i }] } as never)
  }
  const { headline } = model.mdEvent_ServerBroadcastMsg
  const lists = [headline, model.bigWins, model.mdEvent_ServerPersonalRankMsg.datalist]
  expect(lists.map(({ length }) => length <= 10)).toEqual([true, true, true])
  expect([headline.at(-1), model.bigWins.at(-1)]).toEqual(['49', { amount: 49 }])
})

test('big wins are told one after the other, the own one over everything', async () => {
  const visitor = new Guest()
  const { app } = visitor
  const { engine, model } = app
  const scene = new Scene()
  engine.scenes.push(scene)
  const art = engine.pictures.bundle({ ...panelRes, ...toastRes })
  const toasts = scene.add(new Top_3_Layer({ art, engine, model }))
  const { memberid } = app.model.md_Profile.profile_info
  const win = { gameid: 'QVR-APP-00005', type: 1, amount: 1_500, campid: 0, nickname: 'Ada', avatar: '' }
  app.model.bigWins.push({ ...win, memberid: '501' }, { ...win, memberid, type: 0, amount: 60 })
  const shown = () =>
    toasts.children
      .filter(({ visible }) => visible)
      .map((toast) => toast.constructor.name)
      .join()
  expect(await read(visitor, 8, shown)).toBe('Top_3_toOthers 4, Top_3_toSelf 3,  1')
})
