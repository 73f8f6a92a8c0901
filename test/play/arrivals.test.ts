import { expect, test } from 'vitest'
import { Bundle, Engine } from '../../src/engine'
import type { GameDef } from '../../src/slotgame/definition'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { games } from './games'
import { Table } from './play_game'

/** Rounds until the free game, or a large win, wants all pictures. */
const ROUNDS = 60

/** Pictures of which some haven't come, and who has asked for those. */
class Unfinished extends Bundle {
  readonly asked = new Set<string>()
  private readonly away: Set<string>

  constructor(
    engine: Engine,
    private readonly def: GameDef,
  ) {
    super(engine.pictures, { ...def.res })
    this.addClips(def.clips)
    this.away = new Set([...(def.upright ?? []), ...(def.soon ?? []), ...(def.later ?? [])])
  }

  come(keys: readonly string[] = []): void {
    for (const key of keys) this.away.delete(key)
  }

  private ask(name: string): void {
    const sheet = `anm_${name.replace(/_?\d+$/, '')}`
    const key = name in this.files ? name : sheet
    if (this.away.has(key)) this.asked.add(name)
  }

  override picture(name: string) {
    this.ask(name)
    return super.picture(name)
  }
  override skeleton(key: string) {
    this.ask(key)
    return super.skeleton(key)
  }
  override particles(key: string) {
    this.ask(key)
    return super.particles(key)
  }
  override clip(name: string) {
    const entry = this.def.clips[name]
    if (entry && 'prefix' in entry) this.ask(`${entry.prefix}01`)
    return super.clip(name)
  }
}

test.each(games.map((def) => [def.id, withSlotResources(def)] as const))(
  '%s asks for no picture before it has come',
  async (_id, def) => {
    for (const seed of [1, 2, 3, 4, 5, 6]) {
      const engine = new Engine()
      const res = new Unfinished(engine, def)
      let come = () => {}
      const rounds = new Promise<void>((done) => {
        come = done
      })
      const whole = new Promise<void>(() => {})
      const table = new Table(def, seed, { engine, res, rounds, whole })
      const { controller } = await table.open()
      controller.press()
      expect(await table.until(() => controller.held, 5)).toBe(true)
      expect([...res.asked].sort().join(' ')).toBe('')
      res.come(def.soon)
      come()
      await table.until(() => !controller.held, 1)
      while (table.rounds < ROUNDS && !controller.held) {
        await table.until(() => controller.held, 0.5)
        table.press()
      }
      expect([...res.asked].sort().join(' ')).toBe('')
    }
  },
)
