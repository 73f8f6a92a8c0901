import { describe, expect, test } from 'vitest'
import { AUTOPLAY } from '../../src/slotgame/autoplay'
import { seeded } from '../../src/slotgame/math/random'
import { games } from './games'
import { Table } from './play_game'

/** Seconds of a visit in which something happens all the time. */
const VISIT = 400

/**
 * Presses, pages, autoplay and awards at moments of no meaning. Whoever wants a spin says so by a press or by autoplay:
 * no stake comes from anywhere else.
 */
async function fidget(table: Table, seed: number) {
  const random = seeded(seed)
  const { controller } = table.game
  const seen = { unwanted: 0, standing: '', lucky: 0 }
  let [page, wanted] = [false, false]
  let [state, since] = ['', 0]
  const acts: (() => void)[] = [
    () => {
      wanted ||= !controller.held && (controller.state === 'IDLE' || controller.state === 'WAIT')
      table.press(random())
    },
    () => {
      page = !page
      if (page) controller.hold('page')
      else controller.letGo('page')
    },
    () => controller.touchOther(),
    () => controller.autoplay.stop(),
    () => {
      if (controller.state === 'IDLE') controller.startAutoplay(AUTOPLAY[0])
    },
    () => {
      table.server.winLuckyDraw(table.player, 700)
      seen.lucky += 700
    },
  ]
  await table.until(() => {
    const { now } = table.engine.clock
    if (controller.state !== state) {
      state = controller.state
      since = now
      if (state === 'SPIN') {
        if (!wanted && !controller.autoplay.running) seen.unwanted++
        wanted = false
      }
    }
    // While nothing holds it, autoplay never stands still.
    if (controller.held) since = now
    else if (controller.autoplay.running && controller.group === 'base' && now - since > 40) seen.standing = state
    if (random() < 0.02) acts[Math.floor(random() * acts.length)]!()
    return table.alarms.length > 0
  }, VISIT)
  controller.letGo('page')
  controller.autoplay.stop()
  return seen
}

describe.each(games.map((def) => [def.id, def] as const))('%s', (_id, def) => {
  test('stakes what the player wants and books it right, whatever happens meanwhile', async () => {
    const table = new Table(def, 23)
    await table.open()
    const before = table.player.credit
    const { lucky, ...seen } = await fidget(table, 5)
    expect({ ...seen, alarms: table.alarms }).toEqual({ unwanted: 0, standing: '', alarms: [] })

    const { controller, host } = table.game
    const over = await table.until(() => {
      if (controller.state === 'WAIT') controller.touchOther()
      else if (controller.group === 'free') table.press(0)
      return controller.state === 'IDLE' && !controller.awards.length
    }, 1200)
    expect(over).toBe(true)
    expect(host.wallet.balance).toBe(table.player.credit)
    await table.until(() => false, 2)
    expect(table.game.panel.covers.size, 'pages and shows that never ended').toBe(0)
    table.leave()
    await table.until(() => false, 0.1)
    expect(table.player.credit).toBe(before - table.staked + table.won + lucky)
  })
})

const autoplayed = async () => {
  const table = new Table(games[0]!, 3)
  const { controller } = await table.open()
  table.server.test.results.push('win', 'nothing', 'nothing')
  controller.startAutoplay(AUTOPLAY[0])
  await table.until(() => controller.state === 'WAIT', 30)
  return table
}

test('autoplay that is stopped after a win stakes nothing more', async () => {
  const table = await autoplayed()
  const { controller } = table.game
  await table.until(() => controller.state === 'IDLE', 2)
  controller.autoplay.stop()
  await table.until(() => false, 5)
  expect([controller.state, table.rounds]).toEqual(['IDLE', 1])
})

test('autoplay goes on when a page is closed that lay over a win', async () => {
  const table = await autoplayed()
  const { controller } = table.game
  controller.hold('page')
  await table.until(() => false, 5)
  expect(controller.state).toBe('WAIT')
  controller.letGo('page')
  expect(await table.until(() => table.rounds > 1, 10)).toBe(true)
})

test('a resumed round is played with its own bet, and the award that came with it is shown once', async () => {
  const table = new Table(games[0]!, 3)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await table.until(() => table.game.controller.state === 'F_TRIGGER', 30)
  table.server.winLuckyDraw(table.player, 5000)
  await table.until(() => false, 0.5)
  table.server.disconnect()
  table.leave()
  const { controller, host } = await table.open()
  expect(controller.awards).toHaveLength(1)
  await table.until(() => {
    if (controller.state === 'WAIT') controller.touchOther()
    else if (controller.group === 'free') table.press(0)
    return controller.state === 'SHOWJP'
  }, 900)
  await table.until(() => controller.state === 'IDLE', 10)
  expect([controller.awards.length, host.wallet.balance]).toEqual([0, table.player.credit])
  table.leave()
  expect((await table.open()).controller.awards).toEqual([])
})
