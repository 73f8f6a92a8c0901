// It would come while the clock runs ahead.
import '../src/lobby/playing'
import { Accounts } from '../server/accounts'
import { type House, openHouse } from '../server/house'
import { MemoryStore } from '../server/store/memory'
import { Application } from '../src/application'
import { Button, isOpen, Label, type Node, STEP } from '../src/engine'
import { SideDetail } from '../src/lobby/clan/camp_side'
import { StoryLayer } from '../src/lobby/daily/ly_story'
import { GAMES } from '../src/lobby/games'
import { PAGES } from '../src/lobby/pages'
import { LogInScene } from '../src/login/ly_login'
import type { SocialAccount } from '../src/login/supervisor'
import { PAGE_ID } from '../src/model/g_variable'
import type { Updates } from '../src/platform/platform'
import { portPair } from '../src/platform/port'
import { seeded } from '../src/slotgame/math/random'
import { TestPlatform } from './platform'

const NOON = 20_000.5 * 86_400

/** Somebody with a phone, and the servers that it talks to, all in one process and on one clock. Nothing is drawn. */
export class Guest {
  readonly store = new MemoryStore()
  house: House
  /** All who play on these servers. */
  private readonly guests: Guest[]
  readonly platform: TestPlatform
  readonly app: Application
  /** The servers can't be reached. */
  away = false
  /** Seconds that every answer takes. */
  lag = 0
  /** Nothing gets through, though nobody has hung up. */
  silent = false
  /** Hears, and may change, whatever the phone and the servers say to each other. */
  amend = (message: string | Uint8Array): string | Uint8Array => message

  /** @param beside shares its servers, and time passes for both */
  constructor(texts: Record<string, string> = {}, { beside, updates }: { beside?: Guest; updates?: Updates } = {}) {
    const now = () => NOON + (this.app?.engine.clock.now ?? 0)
    const { store } = this
    this.house =
      beside?.house ?? openHouse(new Accounts({ store, random: seeded(5), now }), { pretend: true, testing: true })
    this.guests = beside?.guests ?? []
    this.guests.push(this)
    this.platform = new TestPlatform(async (address) => {
      if (this.away || this.silent) throw new Error('nobody answers')
      const [mine, theirs] = portPair()
      for (const port of [mine, theirs]) {
        const send = port.send.bind(port)
        port.send = (message) => {
          if (this.silent) return
          const said = this.amend(message)
          if (port === theirs && this.lag) this.app.engine.clock.after(this.lag, () => send(said))
          else send(said)
        }
      }
      if (address.endsWith('/slot')) this.house.games.accept(theirs)
      else this.house.lobby.accept(theirs, 'ws://here')
      return mine
    }, updates)
    for (const [key, text] of Object.entries(texts)) this.platform.storage.set(key, text)
    this.app = new Application(this.platform, { mode: 0, host: 'here', secure: false })
    if (beside) return
    const later = (seconds: number, run: () => void) => void this.app.engine.clock.after(seconds, run)
    this.house.lobby.test.later = this.house.games.test.later = later
  }

  /** An ad may be watched now. Answers what has come for it since. */
  offerAd(watch: TestPlatform['ads']['show'] = async () => ({ name: 't_ad_01', currency: 'coins', amount: 1 })) {
    const account = this.house.accounts.all[0]!
    const before = account.credit
    account.due.ad = 0
    this.app.model.ad.countdown.start(0)
    this.platform.ads = { start: () => {}, load: async () => {}, ready: true, show: watch }
    return () => account.credit - before
  }

  /** Lets time pass until something came true; fails when it doesn't within so many seconds. */
  async until(done: () => unknown, seconds = 15): Promise<void> {
    for (let steps = Math.ceil(seconds / STEP); steps > 0; steps--) {
      if (done()) return
      for (const { app } of this.guests) app.engine.advance(STEP)
      // Messages travel between the steps.
      for (let turns = 0; turns < 4; turns++) await undefined
      if (steps % 10 === 0) await new Promise((resolve) => setImmediate(resolve))
    }
    throw new Error(`still not after ${seconds} s: ${done}`)
  }

  /** Lets time go by. */
  pass(seconds: number): Promise<void> {
    const { clock } = this.app.engine
    const end = clock.now + seconds
    return this.until(() => clock.now >= end, seconds + 1)
  }

  /** Loses all connections at once. */
  disconnect(): void {
    this.house.lobby.disconnect()
    this.house.games.disconnect()
  }

  /**
   * From the logo to the street, where a newcomer hears the story and joins a clan before, and leaves the wheel, the
   * calendar and the offers for later; or only to whatever greets the player there.
   */
  async logIn(account?: SocialAccount, there?: () => unknown): Promise<void> {
    // Files don't come by the clock that runs here.
    await Promise.all([...Object.values(GAMES), ...Object.values(PAGES)].map(({ load }) => load()))
    this.app.ahead()
    void this.app.start()
    const login = () => this.app.engine.scenes.top as LogInScene
    await this.until(() => login() instanceof LogInScene && login().home.visible)
    await login().logIn(account)
    if (there) return this.until(there)
    await this.until(() => this.passBy() || this.app.pages.get(PAGE_ID.STORY))
    if (this.atHome) return
    this.hearStory()
    await this.join()
    await this.until(() => this.passBy())
  }

  /** Leaves what the day brings for later. Answers whether the street is reached. */
  passBy(): boolean {
    for (const id of [PAGE_ID.DAILY_BONUS, PAGE_ID.DAILY_LOGIN_EVENT, PAGE_ID.TODAYSPECIAL]) this.app.pages.close(id)
    return this.atHome
  }

  /** Taps the story through to its end. */
  hearStory(): void {
    const [story] = this.all(StoryLayer)
    while (!this.button('LET’S GO!')) story!.touch!.begin!(undefined as never)
    this.press('LET’S GO!')
  }

  /** Chooses the first clan, or the other one. */
  async join(side = 0): Promise<void> {
    await this.until(() => this.all(SideDetail).length)
    this.all(SideDetail)[side]!.onPress!()
    await this.until(() => this.button('YES'))
    this.press('YES')
  }

  get atHome(): boolean {
    return this.app.engine.scenes.top === this.app.lobby && this.app.flow.finished
  }

  /** Everything that could be seen now, whatever lies over everything first. */
  private *nodes(): Generator<Node> {
    const walk = function* (node: Node): Generator<Node> {
      if (!node.visible) return
      yield node
      for (const child of node.children) yield* walk(child)
    }
    const { top, scenes } = this.app.engine
    yield* walk(top)
    if (scenes.top) yield* walk(scenes.top)
  }

  /** All of a kind that could be seen now. */
  all<T extends Node>(kind: abstract new (...args: never[]) => T): T[] {
    return [...this.nodes()].filter((node) => node instanceof kind) as T[]
  }

  says(text: string): Node | undefined {
    for (const node of this.nodes()) if ('text' in node && String(node.text).includes(text)) return node
    return undefined
  }

  /** The button with this text, or at least with this text in it. */
  button(text: string): Button | undefined {
    let node: Node | undefined = this.all(Label).find((label) => label.text === text) ?? this.says(text)
    while (node && !(node instanceof Button)) node = node.parent
    return node
  }

  press(text: string): void {
    const node = this.button(text)
    if (!node || !this.tap(node)) throw new Error(`there is no button "${text}" to press`)
  }

  /** Presses a button if a finger gets at it. Answers whether it does. */
  tap(button: Button): boolean {
    const open = button.enabled && isOpen(button)
    if (open) button.onPress?.()
    return open
  }
}
