import { setTimeout as pause } from 'node:timers/promises'
import { expect } from 'vitest'
import type { Store } from '../server/store/store'
import type { Port } from '../src/platform/port'
import { Closed, Player } from './player'

/** Somebody who plays on one device after the other, at one server or another, and puts none of them away. */
export class Wanderer {
  private readonly told = new Set<number>()
  private readonly devices: Promise<unknown>[] = []
  private bought = 0

  constructor(
    private readonly name: string,
    private readonly connect?: (address: string) => Promise<Port>,
  ) {}

  /** Goes on with another device, which plays until it is shown out. */
  async visit(address: string): Promise<Player> {
    const device = new Player(this.name, this.connect)
    await device.logIn(address)
    this.devices.push(this.play(device).catch((error) => error))
    return device
  }

  private async play(device: Player): Promise<void> {
    await device.enter()
    for (;;) {
      this.told.add(device.credit)
      await pause(Math.random() * 40)
      if (Math.random() < 0.5) await device.spin()
      else await device.buy(`${this.name}.${++this.bought}`)
    }
  }

  /** All other devices were shown out, and the record explains every coin of which they were told. */
  async check(address: string, store: Store): Promise<void> {
    const last = new Player(this.name, this.connect)
    await last.logIn(address)
    expect(await Promise.all(this.devices)).toEqual(this.devices.map(() => new Closed()))

    const member = last.token.split('.')[0]!
    const lines = (await store.list('line/')).filter(({ key }) => key.split('/')[2] === member)
    const balances = new Set<number>()
    let credit = 0
    for (const [i, { key, text }] of lines.entries()) {
      const { coins, balance } = JSON.parse(text)
      credit += coins
      expect([Number(key.split('/')[3]), balance]).toEqual([i + 1, credit])
      balances.add(balance)
    }
    expect([...this.told].filter((balance) => !balances.has(balance))).toEqual([])
    expect(last.credit).toBe(credit)
    const receipts = (await store.list(`receipt/${this.name}.`)).length
    expect(lines.filter(({ text }) => text.includes('"purchase"'))).toHaveLength(receipts)
  }
}
