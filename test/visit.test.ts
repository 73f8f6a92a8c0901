import { create } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { Button, STEP } from '../src/engine'
import type { SilentSound } from '../src/engine/sound'
import { Help } from '../src/lib/qv_cc_ui'
import { COMMAND, LobbyStatus, PAGE_ID } from '../src/model/g_variable'
import type { Game } from '../src/slotgame/game'
import { decode, encode } from '../src/slotgame/protocol/codec'
import { BetConfigSchema, EMSGID } from '../src/slotgame/protocol/game_pb'
import { WaitingLayer } from '../src/ui/ly_waiting'
import { Guest } from './guest'

const GAME = 'QVR-APP-00005'

/** Opens the game and waits until it can be played. */
async function enter(visitor: Guest, gameid = GAME) {
  const { app } = visitor
  void app.visits.launch(gameid)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  return app.visits.game!
}

/** Plays a round to its end, free games included. */
async function play(visitor: Guest, game: Game) {
  const { controller, def, picks } = game
  controller.press()
  let before: string = controller.state
  await visitor.until(() => {
    if (controller.state === before) return false
    before = controller.state
    if (def.picks[controller.state]) picks.pick(0)
    else if (controller.state !== 'IDLE') controller.press()
    return controller.state === 'IDLE'
  }, 300)
}

test('a guest logs in, plays and comes home with the balance that the server has', async () => {
  const visitor = new Guest()
  await visitor.logIn()
  const { app, house } = visitor
  const sound = app.engine.sound as SilentSound
  const music = sound.playing
  const game = await enter(visitor)
  house.games.test.results.push('big', 'nothing', 'feature')
  for (let round = 0; round < 3; round++) await play(visitor, game)
  await app.visits.goHome()
  const { credit, spins } = house.accounts.all[0]!
  expect([app.model.wallet.balance, spins, app.engine.scenes.top]).toEqual([credit, 3, app.lobby])
  expect(credit).not.toBe(110_000)
  expect([music, sound.playing]).toEqual(Array(2).fill('sound/bgm/ScenesBackground01.mp3'))
})

test('a game that the server refuses at once leaves the street in sight', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app, house } = visitor
  house.lobby.test.fates.set(COMMAND.JoinGame, { status: 4 })
  void app.visits.launch(GAME)
  await visitor.until(() => visitor.says('didn’t open'))
  await app.engine.live(0.5)
  expect([app.engine.scenes.top, app.lobby!.view.renderable]).toEqual([app.lobby, true])
})

test('a game opens where no ticket is given, and asks one thing after the other, so that any server can follow', async () => {
  const visitor = new Guest()
  const { app, house, platform } = visitor
  house.lobby.steer({ players: 'nothing due' })
  app.pfm.setAccInf('subid', '3')
  await visitor.logIn()
  const told: unknown[] = []
  visitor.amend = (frame) => {
    if (frame instanceof Uint8Array) told.push(decode(frame))
    else if (frame.includes(`${COMMAND.JoinGame + 1_000_000}`)) told.push('joined')
    return typeof frame === 'string' ? frame.replace(/"ticket":"[^"]*"/, '') : frame
  }
  await enter(visitor, 'QVR-APP-00009')
  expect(told.slice(0, 7)).toMatchObject([
    'joined',
    { msgid: EMSGID.eLoginCall, machineId: 'LK00010' },
    { msgid: EMSGID.eLoginRecall },
    { msgid: EMSGID.eConfigCall, subgameId: 3 },
    { msgid: EMSGID.eConfigRecall },
    { msgid: EMSGID.eStripsCall },
    { msgid: EMSGID.eStripsRecall },
  ])
  await app.pages.show(PAGE_ID.HISTORY)
  await visitor.until(() => visitor.says('The record of your rounds can’t be shown here.'))
  await app.visits.goHome()

  house.lobby.test.fates.set(COMMAND.JoinGame, { status: 4 })
  told.length = 0
  void app.visits.launch(GAME)
  await visitor.until(() => visitor.says('didn’t open'))
  expect([told, platform.restarts]).toEqual([['joined'], 0])
})

test.each(['on the street', 'in a game', 'while a game opens'])(
  'a connection lost %s comes back by itself',
  async (place) => {
    const visitor = new Guest()
    visitor.house.lobby.steer({ players: 'nothing due' })
    await visitor.logIn()
    const { app } = visitor
    if (place === 'in a game') await enter(visitor)
    if (place === 'while a game opens') void app.visits.launch(GAME)
    visitor.away = true
    visitor.disconnect()
    await visitor.until(() => visitor.says('Connection lost'))
    visitor.away = false
    if (visitor.says('OK')) visitor.press('OK')
    await visitor.until(() => visitor.atHome && app.connect.open && !visitor.says('Connection lost'), 30)
    const game = await enter(visitor)
    await play(visitor, game)
  },
)

test('a game whose line is lost while its pictures come opens another', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  app.art.load = () => new Promise((done) => app.engine.clock.after(2, done))
  void app.visits.launch(GAME)
  await visitor.until(() => house.games.serves(house.accounts.all[0]!))
  house.games.disconnect()
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  expect(app.dialogs.any).toBe(false)
})

test.each(['while its pictures come', 'when they are there'])(
  'a game that is left %s, before its line is, doesn’t end the next one',
  async (when) => {
    const visitor = new Guest()
    const { app, house, platform } = visitor
    house.lobby.steer({ players: 'nothing due' })
    await visitor.logIn()
    const later = () => new Promise<void>((done) => app.engine.clock.after(5, done))
    const { socket } = platform
    const { load } = app.art
    let line: 'none' | 'coming' | 'there' = 'none'
    const slow = async (address: string) => {
      line = 'coming'
      await later()
      line = 'there'
      return socket(address)
    }
    Object.assign(platform, { socket: slow })
    if (when === 'while its pictures come') app.art.load = later
    void app.visits.launch(GAME)
    await visitor.until(() => line === 'coming' && (app.art.load === later || app.visits.game))
    await app.visits.goHome()
    Object.assign(platform, { socket })
    app.art.load = load
    const game = await enter(visitor, 'QVR-APP-00022')
    expect(line).toBe('coming')
    await visitor.until(() => line === 'there')
    await play(visitor, game)
    expect(app.dialogs.any).toBe(false)
  },
)

test.each([
  ['nobody answers', { away: true }, {}, 'No connection'],
  ['the login is refused', {}, { refuseLogin: true }, 'Login refused'],
  ['there is a newer application', {}, { appVersion: '2.0.0' }, 'New version'],
])('when %s, the player is told, and has a way on', async (_name, line, server, title) => {
  const visitor = Object.assign(new Guest(), line)
  Object.assign(visitor.house.lobby.test, server)
  void visitor.logIn().catch(() => {})
  await visitor.until(() => visitor.says(title))
  const way = title === 'New version' ? 'OK' : 'RETRY'
  visitor.press(way)
  expect([visitor.platform.restarts, visitor.platform.opened.length]).toEqual(title === 'New version' ? [0, 1] : [1, 0])
})

test('who wasn’t let in gets in with the next try', async () => {
  const visitor = new Guest()
  const { lobby } = visitor.house
  lobby.steer({ players: 'nothing due', fates: { [COMMAND.Login]: { status: LobbyStatus.RequestFail } } })
  await visitor.logIn(undefined, () => visitor.says('You can’t come in right now'))
  visitor.press('OK')
  visitor.tap(visitor.all(Button).find(({ name }) => name === 'play')!)
  await visitor.until(() => visitor.atHome)
})

test('a server that wasn’t found while the page opened is looked for again', async () => {
  const visitor = new Guest()
  let looks = 0
  Object.defineProperty(visitor, 'away', { get: () => ++looks === 1 })
  await visitor.logIn()
})

test('a line that is lost while the logo still stands is opened anew', async () => {
  const visitor = new Guest()
  visitor.app.engine.clock.after(0.5, () => visitor.house.lobby.disconnect())
  await visitor.logIn()
})

test('a game of coins always plays all of them: the steps change the bet alone', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app } = visitor
  void app.visits.launch('QVR-APP-00025')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const { bets } = app.visits.game!
  const step = (name: string) => {
    visitor.all(Button).find((button) => button.name === name)!.onPress!()
    return bets.cents
  }
  expect([bets.cents, ...['more', 'more', 'less', 'less', 'less'].map(step)]).toEqual([30, 120, 300, 120, 30, 30])
})

test('a rate may have bets of its own, and what stands there is what is staked', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const staked: number[][] = []
  visitor.amend = (frame) => {
    const message = decode(frame)
    if (message?.msgid === EMSGID.eResultCall) staked.push([message.bet, message.rate])
    if (message?.msgid !== EMSGID.eConfigRecall) return frame
    const betConfigList = [
      [1, 2, 5],
      [20, 40],
    ].map((betArr) => create(BetConfigSchema, { betArr }))
    return encode(Object.assign(message, { betConfigList, rateArr: [1, 10], rateDefaultIndex: 1, line5Arr: [1] }))
  }
  const { bets, controller } = await enter(visitor, 'QVR-APP-00080')
  const button = (name: string) => visitor.all(Button).find((one) => one.name === name)!
  const offered = ['less', 'less', 'more', 'more'].map((name) => {
    button(name).onPress!()
    return bets.cents
  })
  expect(offered).toEqual([200, 200, 400, 400])
  controller.press()
  await visitor.until(() => staked.length)
  expect(staked).toEqual([[1, 1]])
})

test('+ and - go dark where the level or the lowest bet ends the steps, and never because the reels turn', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { bets, controller } = await enter(visitor, 'QVR-APP-00005')
  const [less, more] = ['less', 'more'].map((name) => visitor.all(Button).find((one) => one.name === name)!)
  const bright = async () => {
    await visitor.pass(0.1)
    return [less!.enabled, more!.enabled]
  }
  const highest = () => {
    for (let before = 0; before !== bets.cents; more!.onPress!()) before = bets.cents
    return bets.cents
  }
  expect(await bright()).toEqual([false, true])
  const allowed = highest()
  expect(await bright()).toEqual([true, false])
  const { level_info } = visitor.app.model.md_Profile
  level_info.maxbet = 1e9
  expect(highest()).toBeGreaterThan(allowed)
  expect(await bright(), 'the game has no higher one').toEqual([true, true])
  less!.onPress!()
  const chosen = bets.cents
  controller.press()
  expect(await bright()).toEqual([true, true])
  more!.onPress!()
  expect(bets.cents).toBe(chosen)
})

test('a newcomer begins with the lowest bet, and a phone keeps the one that a game begins with', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { storage } = visitor.platform
  const { bets } = await enter(visitor)
  expect([bets.betIndex, storage.get('display_num_index')]).toEqual([0, '0'])
  await visitor.app.visits.goHome()
  storage.set('display_num_index', '99')
  await enter(visitor)
  expect(Number(storage.get('display_num_index'))).toBeLessThan(99)
})

/** Not every game has a keyboard for everything. */
test.each([
  ['QVR-APP-00022', ['leaves', 'is muted', 'spins']],
  ['QVR-APP-00104', ['leaves', 'is muted in silence', 'spins']],
  ['QVR-APP-00007', ['leaves', 'spins']],
  ['QVR-APP-00078', ['spins']],
  ['QVR-APP-00016', ['spins']],
])('by Escape, the minus of the number block and Space %s %j', async (gameid, does) => {
  const visitor = new Guest()
  const { app } = visitor
  const { input, sound } = app.engine
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { controller } = await enter(visitor, gameid)
  const did: string[] = []
  const heard = vi.spyOn(sound, 'effect')
  input.key('NumpadSubtract', true)
  if (sound.muted) did.push(heard.mock.calls.length ? 'is muted' : 'is muted in silence')
  input.key('Space', true)
  if (controller.state === 'SPIN') did.push('spins')
  await visitor.until(() => {
    if (controller.state === 'WAIT') controller.touchOther()
    return controller.state === 'IDLE'
  }, 60)
  input.key('Escape', true)
  await visitor.pass(1)
  if (visitor.atHome) did.unshift('leaves')
  expect(did).toEqual(does)
})

test('what a game has muted stays quiet on the street, and the next game is heard', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const muted: boolean[] = []
  for (const gameid of [GAME, 'QVR-APP-00022']) {
    await enter(visitor, gameid)
    muted.push(app.engine.sound.muted)
    app.setSound(false, false)
    await app.visits.goHome()
    muted.push(app.engine.sound.muted)
  }
  expect(muted).toEqual([false, true, false, true])
})

test('while the reels turn + stays bright and does nothing; from the count of a win on it chooses the next bet', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  void app.visits.launch('QVR-APP-00110')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const { bets, controller } = app.visits.game!
  const [more, before] = [visitor.all(Button).find(({ name }) => name === 'more')!, bets.cents]
  house.games.test.results.push('big')
  controller.press()
  app.engine.advance(STEP)
  more.onPress!()
  expect([controller.state, more.enabled, bets.cents]).toEqual(['SPIN', true, before])
  await visitor.until(() => controller.state === 'SHOWWIN', 30)
  app.engine.advance(STEP)
  expect(more.enabled).toBe(true)
  more.onPress!()
  const next = bets.cents
  expect([next > before, controller.state]).toEqual([true, 'BIGWIN_WAIT'])
  more.onPress!()
  expect([bets.cents, controller.state]).toEqual([next, 'BIGWIN_WAIT'])
})

test('games that the server has given are played to their end, with what they have won so far', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const home = () => visitor.all(Button).find(({ name }) => name === 'home')!.enabled
  const won = () => app.model.wallet.balance - house.accounts.all[0]!.credit
  house.games.test.given = { totalTimes: 10, playedTimes: 9, totalWin: 250 }
  house.games.test.results.push('win', 'nothing')
  const { controller } = await enter(visitor, 'QVR-APP-00025')
  app.engine.advance(STEP)
  expect([home(), won()]).toEqual([false, 250])
  controller.press()
  await visitor.until(home)
  expect(controller.state).toBe('WAIT')
  controller.press()
  await visitor.until(() => {
    expect(home()).toBe(true)
    return controller.previous === 'SPIN'
  })
  await visitor.until(() => controller.state === 'IDLE')
  expect(won()).toBe(250)
})

test('home is open when the server refuses a game that it has given', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  house.games.test.given = { totalTimes: 10, playedTimes: 0, totalWin: 0 }
  const { controller } = await enter(visitor)
  house.accounts.all[0]!.credit = 1
  controller.press()
  await visitor.until(() => app.pages.get(PAGE_ID.SECRET_OFFER))
  app.pages.closeAll()
  app.engine.advance(STEP)
  visitor.tap(visitor.all(Button).find(({ name }) => name === 'home')!)
  await visitor.until(() => visitor.atHome)
})

test('a free game that goes on later has its own bet; after it the player stakes what was chosen meanwhile', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app, house } = visitor
  const choose = (name: string, times: number) => {
    for (let i = 0; i < times; i++) visitor.all(Button).find((button) => button.name === name)!.onPress!()
  }
  const game = await enter(visitor)
  choose('more', 3)
  const won = game.bets.cents
  house.games.test.results.push('feature')
  game.controller.press()
  await visitor.until(() => game.controller.state === 'F_TRIGGER', 30)
  await app.visits.goHome()
  await visitor.until(() => visitor.atHome)
  void app.visits.launch('QVR-APP-00022')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  choose('less', 9)
  const own = app.visits.game!.bets.cents
  await app.visits.goHome()
  await visitor.until(() => visitor.atHome)

  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.group === 'free')
  const again = app.visits.game!
  expect(again.bets.cents).toBe(won)
  const { controller } = again
  const notices: unknown[] = []
  await visitor.until(() => {
    if (controller.state === 'F_SPINSTOPING') notices.push(visitor.says('Game Ready'))
    if (again.def.picks[controller.state]) again.picks.pick(0)
    else if (controller.state === 'WAIT') controller.touchOther()
    return controller.state === 'IDLE'
  }, 600)
  expect([again.bets.cents, own < won]).toEqual([own, true])
  // What is said of SPIN doesn't hold in a free game.
  expect(notices.some(Boolean)).toBe(false)
})

test('home is open in free games: the coins are those of the server, and the free game goes on where it was left', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app, house } = visitor
  const { controller, panel, picks, def } = await enter(visitor)
  house.games.test.results.push('feature')
  controller.press()
  await visitor.until(() => {
    if (def.picks[controller.state]) picks.pick(0)
    return panel.freeSpins?.current === 2
  }, 120)
  const { freeSpins } = panel
  expect(visitor.tap(visitor.all(Button).find(({ name }) => name === 'home')!)).toBe(true)
  await visitor.until(() => visitor.atHome)
  await visitor.pass(1)
  expect(app.model.wallet.balance).toBe(house.accounts.all[0]!.credit)
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'F_SPIN')
  expect(app.visits.game!.panel.freeSpins).toEqual(freeSpins)
})

test('who goes home while the total of a free game stands has seen it', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app, house } = visitor
  const { controller, picks, def } = await enter(visitor)
  house.games.test.results.push('feature')
  controller.press()
  await visitor.until(() => {
    if (def.picks[controller.state]) picks.pick(0)
    return controller.state === 'WAIT'
  }, 600)
  await app.visits.goHome()
  await visitor.until(() => visitor.atHome)
  expect((await enter(visitor)).controller.group).toBe('base')
})

test('who hears nothing of the last free spin sees it at the next visit', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app, house } = visitor
  const { controller, math, picks, def } = await enter(visitor)
  house.games.test.results.push('feature')
  controller.press()
  await visitor.until(() => {
    const { played, total } = math.freeSpins
    if (def.picks[controller.state]) picks.pick(0)
    if (controller.state === 'F_WAIT' && played === total - 1) house.games.test.fates.set(EMSGID.eResultRecall, 'drop')
    return visitor.says('Connection lost')
  }, 900)
  visitor.press('OK')
  await visitor.until(() => visitor.atHome)
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.group === 'free')
})

test('pictures of the help are there while it is open, and no longer', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const game = await enter(visitor)
  await game.whole
  const { pictures } = visitor.app.engine
  const before = pictures.size
  visitor.all(Button).find(({ name }) => name === 'help')!.onPress!()
  expect([visitor.all(Help).length, visitor.all(WaitingLayer).length, game.controller.held]).toEqual([0, 1, true])
  await visitor.until(() => visitor.all(Help).length)
  expect(visitor.all(WaitingLayer)).toEqual([])
  expect(pictures.size).toBeGreaterThan(before + game.def.help.pages.length)
  visitor.all(Help)[0]!.close()
  expect([pictures.size, visitor.all(Help).length, game.controller.held]).toEqual([before, 0, false])
})

test('the help can be read while a board of the game waits for an answer', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { controller } = await enter(visitor, 'QVR-APP-00105')
  const press = () => visitor.all(Button).find(({ name }) => name === 'help')!.onPress!()
  press()
  press()
  await visitor.until(() => visitor.all(Help).length)
  visitor.all(Help)[0]!.close()
  expect([visitor.all(Help).length, controller.held]).toEqual([0, true])
})

test('"?" leaves turning reels alone, and takes a win', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { controller } = await enter(visitor)
  visitor.house.games.test.results.push('win')
  const press = () => visitor.all(Button).find(({ name }) => name === 'help')!.onPress!()
  controller.press()
  await visitor.until(() => controller.state === 'SPINSTOPING')
  const tell = vi.spyOn(controller, 'tell')
  press()
  expect(tell).not.toHaveBeenCalled()
  await visitor.until(() => controller.state === 'WAIT')
  press()
  expect([controller.state, visitor.all(Help).length]).toEqual(['IDLE', 0])
})
