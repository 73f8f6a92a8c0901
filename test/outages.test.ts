import { expect, test } from 'vitest'
import { GAMES } from '../src/lobby/games'
import { COMMAND, PAGE_ID } from '../src/model/g_variable'
import { portPair } from '../src/platform/port'
import type { Game } from '../src/slotgame/game'
import { seeded } from '../src/slotgame/math/random'
import { TextButton } from '../src/ui/text_button'
import { Guest } from './guest'

/** Seconds of play, and for which an outage lasts at most. */
const LENGTH = 1800
const OUTAGE = 90
const PAGES = [PAGE_ID.SHOP, PAGE_ID.SETTINGS, PAGE_ID.INBOX, PAGE_ID.DAILY_QUESTS, PAGE_ID.PROFILE, PAGE_ID.LUCK_BUY]

/** Takes the first item that is left. */
function pickOne({ picks }: Game): void {
  for (let item = 0; item < 12; item++) if (picks.pick(item)) return
}

/** A player on a train: plays, walks about, takes another phone at times, and loses one connection or both at any moment, for any time. */
class Commuter extends Guest {
  private readonly random
  outages = 0

  constructor(seed: number) {
    super()
    this.random = seeded(seed)
    this.house.lobby.steer({ players: 'nothing due' })
  }

  private one<T>(list: readonly T[]): T {
    return list[Math.floor(this.random() * list.length)]!
  }

  /** Nothing lies over the street or the game, and it answers. */
  get playable(): boolean {
    const { app } = this
    const { game, loading } = app.visits
    if (app.dialogs.any || app.pages.any || !app.connect.open) return false
    return game ? !loading && ['IDLE', 'WAIT'].includes(game.controller.state) : this.atHome
  }

  async travel(): Promise<void> {
    const { random, app } = this
    while (app.engine.clock.now < LENGTH) {
      const what = random()
      if (what < 0.12) await this.loseConnections()
      else this.act(what)
      await this.pass(random() ** 2 * 8)
    }
    this.away = false
    await this.arrive()
  }

  private async loseConnections(): Promise<void> {
    const { random, house } = this
    this.outages++
    const which = random()
    // Short ones are over before anybody sees them.
    this.away = random() < 0.7
    this.silent = random() < 0.3
    if (which < 0.7) house.lobby.disconnect()
    if (which > 0.3) house.games.disconnect()
    if (random() < 0.2) await this.playElsewhere()
    if (random() < 0.5) this.act(random())
    await this.pass(random() ** 3 * OUTAGE)
    this.away = this.silent = false
    if (random() < 0.3) await this.arrive()
  }

  /** Another phone of the same player logs in, and is put away again. */
  private async playElsewhere(): Promise<void> {
    const [mine, theirs] = portPair()
    this.house.lobby.accept(theirs)
    const data = { deviceid: this.platform.storage.get('DeviceId'), place: 'another' }
    mine.send(JSON.stringify({ commandid: COMMAND.Login, data }))
    await this.pass(1)
    mine.close()
  }

  private act(what: number): void {
    const { app } = this
    const { game } = app.visits
    if (app.dialogs.any) this.answer()
    else if (app.pages.any && what < 0.7) app.pages.closeAll()
    else if (what < 0.2) void app.pages.show(this.one(PAGES))
    else if (!game && this.atHome) void app.visits.launch(this.one(Object.keys(GAMES)))
    else if (!game) return
    else if (what < 0.25) void app.visits.goHome()
    else if (game.def.picks[game.controller.state]) pickOne(game)
    else game.controller.press()
  }

  /** Puts a dialog away. Nobody should have to start anew. */
  private answer(): void {
    const button = this.all(TextButton).find(({ enabled, text }) => enabled && ['OK', 'PLAY HERE'].includes(text))
    if (this.app.dialogs.any) button?.onPress?.()
  }

  /** Left alone, and with each dialog answered, everything comes to a place where one can play. */
  async arrive(): Promise<void> {
    const { app } = this
    await this.until(() => {
      if (this.playable) return true
      if (this.random() < 0.02) {
        this.answer()
        app.pages.closeAll()
        const { game } = app.visits
        if (game?.def.picks[game.controller.state]) pickOne(game)
        else if (game && game.controller.state !== 'IDLE') game.controller.press()
      }
      return false
    }, 600)
  }
}

test.each([1, 2, 3])(
  'half an hour of outages ends in a playable place with every coin there (%i)',
  async (seed) => {
    const visitor = new Commuter(seed)
    await visitor.logIn()
    const { app, house } = visitor
    await visitor.travel()
    await app.visits.goHome()
    await visitor.until(() => visitor.atHome)
    expect(app.model.wallet.balance).toBe(house.accounts.all[0]!.credit)
    expect(visitor.outages).toBeGreaterThan(10)
  },
  120_000,
)

test('the line may be lost again over the first answer after a loss', async () => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  visitor.disconnect()
  await visitor.until(() => app.dialogs.any)
  house.lobby.test.fates.set(COMMAND.GETShop, { status: 9 })
  const waiting = app.model.ask(COMMAND.GETShop, {})
  await visitor.until(() => !house.lobby.test.fates.size)
  await waiting
  await visitor.pass(5)
  expect([app.connect.open, app.dialogs.any]).toEqual([true, false])
})

test.each(['is lost', 'is dead'])('an ad that ends while the line of a game %s is paid on the street', async (line) => {
  const visitor = new Guest()
  const { app, house } = visitor
  house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  const paid = visitor.offerAd()
  const isTold = () => visitor.says('Connection lost')
  if (line === 'is dead') visitor.silent = true
  else {
    house.games.disconnect()
    await visitor.until(isTold)
  }
  void app.adMob.watchAD()
  await visitor.until(isTold, 20)
  await visitor.pass(1)
  visitor.silent = false
  visitor.press('OK')
  await visitor.until(() => app.pages.get(PAGE_ID.SHARED_COLLECT))
  expect([app.visits.game, paid()]).toEqual([undefined, app.model.ad.award])
})
