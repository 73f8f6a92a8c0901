import { expect, test } from 'vitest'
import { AUTOPLAY } from '../../src/slotgame/autoplay'
import type { GameDef } from '../../src/slotgame/definition'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { games } from './games'
import { Table } from './play_game'

/** Seconds of play. */
const LENGTH = 150
/** When the last pictures come. */
const PICTURES = 20
/** Seconds that autoplay may stand between two rounds, and that any state may last while somebody presses. */
const PAUSE = 1.5
const LONGEST = 60

/** A player who does everything at the wrong moment, and who knows which rounds they have asked for. */
class Nuisance {
  private readonly table: Table
  /** Rounds that autoplay may still start. */
  private auto = 0
  /** A press has asked for one round more. */
  private asked = false
  /** When the page that lies over the game closes. */
  private page = 0
  private state = ''
  private since = 0
  stakes = 0

  constructor(def: GameDef) {
    let come = () => {}
    const whole = new Promise<void>((resolve) => {
      come = resolve
    })
    this.table = new Table(def, 200 + games.indexOf(def), {
      whole,
      amend: (message) => {
        if (message.msgid === EMSGID.eResultCall && message.moduleId === this.table.game.math.baseModule) this.staked()
      },
    })
    this.table.engine.clock.after(PICTURES, come)
  }

  async play(): Promise<void> {
    const { table } = this
    const { random, engine } = table
    await table.open()
    while (engine.clock.now < LENGTH) {
      await table.until(() => this.watch(), random() ** 2 * 2)
      await this.disturb(random())
    }
    // Left alone, everything comes to its end.
    table.game.controller.autoplay.stop()
    this.auto = 0
    this.close()
    const { controller, host } = table.game
    const over = await table.until(() => {
      this.watch()
      if (controller.state === 'WAIT') controller.touchOther()
      else if (controller.state !== 'IDLE' && random() < 0.05) this.press()
      return controller.state === 'IDLE' && !table.player.arrivals?.length
    }, 600)
    expect([over, table.alarms]).toEqual([true, []])
    expect(host.wallet.balance).toBe(table.player.credit)
  }

  /** Does one of the things that players do, whatever the game is doing. */
  private async disturb(what: number): Promise<void> {
    const { table } = this
    const { controller } = table.game
    const { server, player, random } = table
    if (what < 0.4) this.press()
    else if (what < 0.5) controller.touchOther()
    else if (what < 0.65) {
      const [always, , twenty] = AUTOPLAY
      if (controller.held) return
      this.auto = random() < 0.5 ? Infinity : twenty.spins
      controller.startAutoplay(this.auto === Infinity ? always : twenty)
    } else if (what < 0.75) {
      if (!this.auto) return
      controller.autoplay.stop()
      this.auto = 0
      this.asked = false
    } else if (what < 0.85) {
      this.page = table.engine.clock.now + 0.4 + 3 * random()
      controller.hold('page')
      this.asked = false
    } else if (what < 0.92) {
      if (random() < 0.5) server.winLuckyDraw(player, 500)
      else {
        player.credit += 70
        server.credited(player, 70)
      }
    } else if (what < 0.98) {
      if (controller.state === 'IDLE') server.test.results.push(random() < 0.2 ? 'feature' : 'win')
    } else {
      server.disconnect()
      table.alarms.length = 0
      table.leave()
      this.auto = this.page = 0
      this.asked = false
      await table.open()
    }
  }

  private press(): void {
    const { controller } = this.table.game
    const { state, held } = controller
    if (!this.auto && !held && (state === 'IDLE' || state === 'WAIT')) this.asked = true
    this.table.press()
    // A press that did nothing asks for nothing later.
    if (state === 'IDLE') this.asked = false
  }

  private close(): void {
    this.page = 0
    this.table.game.controller.letGo('page')
  }

  private staked(): void {
    this.stakes++
    expect([this.auto > 0 || this.asked, this.page]).toEqual([true, 0])
    this.asked = false
    if (this.auto) this.auto--
  }

  /** Looks at every step whether all is well. */
  private watch(): false {
    const { game, engine, player } = this.table
    const { state, group, awards, held } = game.controller
    expect(group === 'free' && !game.isWhole).toBe(false)
    const { now } = engine.clock
    if (this.page && now > this.page) this.close()
    if (state !== this.state || held) {
      this.state = state
      this.since = now
    }
    if (state === 'SHOWJP') this.asked = false
    const lasts = now - this.since
    const between = state === 'IDLE' || state === 'WAIT'
    expect(lasts, `${state} with ${this.auto} rounds to come`).toBeLessThan(between && this.auto ? PAUSE : LONGEST)
    if (state === 'IDLE' && lasts > 0.1)
      expect(game.host.wallet.balance + awards.reduce((sum, { cents }) => sum + cents, 0)).toBe(player.credit)
    return false
  }
}

test.each(games.map((def) => [def.id, def] as const))(
  '%s: whatever comes between, every stake is wanted, every coin is there, and the round goes on',
  async (_id, def) => {
    const nuisance = new Nuisance(def)
    await nuisance.play()
    expect(nuisance.stakes).toBeGreaterThan(3)
  },
)
