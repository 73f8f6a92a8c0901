import { GameServer, type Pools } from '../../server/game/game_server'
import { allRules } from '../../server/game/rules'
import type { Player } from '../../server/game/wallet'
import { type Bundle, Button, Engine, type Node, STEP } from '../../src/engine'
import { GAMES } from '../../src/lobby/games'
import { type Port, portPair } from '../../src/platform/port'
import type { GameDef } from '../../src/slotgame/definition'
import { Game } from '../../src/slotgame/game'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { seeded } from '../../src/slotgame/math/random'
import { decode, encode, type GameMessage } from '../../src/slotgame/protocol/codec'
import { chainsOf } from '../../src/slotlib/sounds'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { games } from './games'

/** What came of playing a game for a while. */
export interface Report {
  game: string
  rounds: number
  features: number
  hung: number
  lostCents: number
  alarms: number
  returned: number
  seconds: number
}

export interface TableOptions {
  /** What the server plays, in place of the games there are. */
  rules?: readonly GameRules[]
  /** Hears, and may change, whatever the server and the player say to each other. */
  amend?: (message: GameMessage) => void
  /** The player decides results by a key. */
  demo?: boolean
  /** Resolve when the pictures of rounds, and the last ones, have come. */
  rounds?: Promise<void>
  whole?: Promise<void>
  /** The jackpots of the house. */
  pools?: Pools
  /** Draws the game, with these pictures. */
  engine?: Engine
  res?: Bundle
}

/** A player at a game without a picture, with a server of their own in the same process. */
export class Table {
  readonly def: GameDef
  readonly engine: Engine
  readonly player: Player = { memberid: 'p1', place: 'here', credit: 1_000_000_000, games: {} }
  readonly server: GameServer
  readonly random: () => number
  /** Coins staked and won by the server's books. */
  staked = 0
  won = 0
  rounds = 0
  alarms: (number | string)[] = []
  notices: string[] = []
  offers = 0
  game!: Game
  private readonly amend: TableOptions['amend']
  private readonly demo: boolean
  private readonly arrivals: { rounds?: Promise<void>; whole?: Promise<void> }
  private readonly res: Bundle

  constructor(
    game: GameDef,
    seed = 1,
    { rules = allRules, amend, demo = false, rounds, whole, pools, engine = new Engine(), res }: TableOptions = {},
  ) {
    this.engine = engine
    // What a test has made up names files that nobody has.
    const isReal = games.includes(game) && rules === allRules
    this.def = isReal ? withSlotResources(game) : game
    this.res =
      res ?? (isReal ? engine.pictures.bundle(this.def.res).addClips(this.def.clips) : engine.pictures.bundle())
    this.arrivals = { rounds, whole }
    this.amend = amend
    this.demo = demo
    this.random = seeded(seed + 1)
    this.server = new GameServer(
      {
        byToken: (token) => (token === 'token' ? this.player : undefined),
        move: (player, coins) => {
          player.credit += coins
        },
        keep: () => {},
        finished: ({ bet, win }) => {
          this.rounds++
          this.staked += bet
          this.won += win
        },
      },
      rules,
      seeded(seed),
      pools,
    )
    this.server.test.later = (seconds, run) => this.engine.clock.after(seconds, run)
  }

  /** Opens the game, as a player who comes from the lobby. */
  async open(): Promise<Game> {
    const { engine } = this
    const wallet = { balance: this.player.credit }
    this.game = new Game(this.def, {
      engine,
      res: this.res,
      chains: chainsOf(this.def.soundStyle),
      ...this.arrivals,
      host: {
        token: 'token',
        machine: GAMES[this.def.id]?.machine ?? '',
        wallet,
        offline: {
          setCredit: (coins) => {
            this.player.credit = coins
          },
          next: this.demo ? (mode) => this.server.test.demonstrate(mode) : undefined,
        },
        connect: async () => {
          const [mine, theirs] = portPair()
          if (this.amend) for (const end of [mine, theirs]) this.listenIn(end, this.amend)
          this.server.accept(theirs)
          return mine
        },
        notice: (text) => this.notices.push(text),
        alarm: (code) => this.alarms.push(code),
        offer: () => this.offers++,
      },
    })
    this.game.start()
    const { groups } = this.game.scene
    await this.until(() => groups.base.visible || groups.free.visible || this.alarms.length > 0, 5)
    // A game may ask something before the first spin. Any answer will do.
    if (this.game.controller.held) buttonsIn(this.game.scene.groups.base).at(-1)?.onPress?.()
    return this.game
  }

  private listenIn(end: Port, amend: (message: GameMessage) => void): void {
    const send = end.send.bind(end)
    end.send = (frame) => {
      const message = decode(frame)!
      amend(message)
      send(encode(message))
    }
  }

  /** Leaves the game, or loses it together with the connection. */
  leave(): void {
    this.game.leave()
    this.engine.scenes.pop()
  }

  /** Lets time pass, and messages with it. Answers whether something came true within so many seconds. */
  async until(done: () => boolean, seconds: number): Promise<boolean> {
    for (let steps = Math.ceil(seconds / STEP); steps > 0; steps--) {
      if (done()) return true
      this.engine.advance(STEP)
      // Messages travel between the steps.
      await undefined
      await undefined
    }
    return done()
  }

  /** Presses whatever a player would press now, or picks an option: where it is taken already, the next one. */
  press(option = this.random()): void {
    const { controller, def, picks } = this.game
    const pick = def.picks[controller.state]
    const items = Array.from({ length: pick?.items ?? 0 }, (_, i) => i)
    const first = Math.floor(option * items.length)
    if (pick) [...items.slice(first), ...items.slice(0, first)].some((item) => picks.pick(item))
    // Where the spin key does nothing there may be a button.
    else if (def.press[controller.state] === 'none') controller.pressPage()
    else controller.press()
  }
}

const buttonsIn = (node: Node): Button[] =>
  node.visible ? [...(node instanceof Button ? [node] : []), ...node.children.flatMap(buttonsIn)] : []

/** The longest that any state may last while somebody presses now and then. */
const LONGEST = 60

/** Plays rounds one after the other, picks and free games included; now and then the connection is lost in the middle. */
export async function playGame(def: GameDef, rounds: number, seed = 1, options?: TableOptions): Promise<Report> {
  const began = performance.now()
  const table = new Table(def, seed, options)
  const { random } = table
  const before = table.player.credit
  const report = { features: 0, hung: 0, lostCents: 0 }
  let game = await table.open()
  while (table.rounds < rounds && !report.hung && !table.alarms.length) {
    const { rounds: played } = table
    table.press()
    let free = false
    let last = ''
    const over = await table.until(
      () => {
        const { controller } = game
        if (controller.group === 'free' && !free) {
          free = true
          report.features++
        }
        // A player who doesn't care for shows presses whenever something new has come.
        if (controller.state !== last) {
          last = controller.state
          if (random() < 0.7 || game.def.picks[controller.state] || controller.state === 'WAIT') table.press()
        } else if (random() < 0.02) table.press()
        return table.rounds > played && (controller.state === 'IDLE' || controller.state === 'SPIN')
      },
      free ? 20 * LONGEST : 30 * LONGEST,
    )
    if (!over && !table.alarms.length) report.hung++
    if (game.controller.state === 'IDLE')
      report.lostCents = Math.max(report.lostCents, Math.abs(game.host.wallet.balance - table.player.credit))
    if (random() < 0.01) {
      table.server.disconnect()
      table.alarms.length = 0
      table.leave()
      game = await table.open()
    }
  }
  // What the client shows, what the server keeps and what the books say must agree once everything is booked.
  await table.until(() => {
    const { controller } = game
    if (controller.state === 'WAIT') controller.touchOther()
    else if (controller.group === 'free') table.press()
    return controller.state === 'IDLE'
  }, 20 * LONGEST)
  table.leave()
  await table.until(() => false, 0.1)
  report.lostCents += Math.abs(before - table.staked + table.won - table.player.credit)
  return {
    game: def.id,
    rounds: table.rounds,
    ...report,
    alarms: table.alarms.length,
    returned: Math.round((1000 * table.won) / table.staked) / 1000,
    seconds: Math.round((performance.now() - began) / 100) / 10,
  }
}
