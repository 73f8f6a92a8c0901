import { expect, test } from 'vitest'
import type { Node } from '../../src/engine'
import { ErrorCode } from '../../src/lib/error_code'
import { NumberLabel } from '../../src/lib/widgets'
import type { GameDef } from '../../src/slotgame/definition'
import { guards, type Presser } from '../../src/slotgame/flow'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import type { CellSymbol } from '../../src/slotgame/reels/cell_symbol'
import { NewsPage } from '../../src/slotgame/stage/page'
import type { State } from '../../src/slotgame/states'
import type { Entry } from '../../src/slotgame/win_data'
import { drawsLines } from '../../src/slotgame/wins/line_drawer'
import { finish } from './finish'
import { games } from './games'
import { Table } from './play_game'

const all = games.map((def) => [def.id, def] as const)
const COUNTS: readonly State[] = ['SHOWWIN', 'F_SHOWWIN', 'F_CHANGESYB_SHOWWIN']

/** Plays a win and a free game; nobody presses but where the game waits for it. */
async function play(def: GameDef, look: (table: Table, state: State, isNew: boolean) => void, seed = 5) {
  const table = new Table(def, seed)
  const { controller } = await table.open()
  const { clock } = table.engine
  table.server.test.results.push('win', 'feature')
  let [state, since, waited] = ['' as State, 0, 0]
  const waits = () =>
    def.picks[state] || ['page', 'again'].includes(String(def.press[state])) || /START|IDLE/.test(state)
  await table.until(() => {
    const isNew = controller.state !== state
    if (isNew) [state, since, waited] = [controller.state, clock.now, 0]
    look(table, state, isNew)
    if (waits() && clock.now - since > 6 + waited) {
      waited += 0.5
      table.press(0)
    }
    return table.rounds > 1
  }, 2000)
  expect(table.rounds).toBeGreaterThan(1)
  return table
}

test.each(all)('%s: a win is marked when it counts, and every one is seen for half a second', async (_, def) => {
  const marks: { at: number; entries: readonly Entry[] }[] = []
  const [late, missed, again, short]: [number[], string[], number[], number[]] = [[], [], [], []]
  const waits = drawsLines(def) ? 0.5 : 0
  let count: { at: number; wins: number } | undefined
  let isHeard = false
  await play(def, ({ game, engine: { clock } }, state, isNew) => {
    if (!isHeard)
      game.scene.receivers.push({ onGlitter: ({ show, entries }) => show && marks.push({ at: clock.now, entries }) })
    isHeard = true
    if (!isNew) return
    // The last turn isn't followed by another first one.
    const byTurns = def.ends[game.controller.previous]?.by.includes('lines')
    if (state === 'F_WAIT' && byTurns && marks.at(-1)?.at === clock.now) again.push(clock.now)
    if (count?.wins) {
      const own = marks.filter(({ at }) => at >= count!.at - 0.001)
      // Lines that are drawn first may be seen longer than a small win counts.
      if (own.length || !waits) late.push((own[0]?.at ?? Infinity) - count.at - waits)
      const seen = new Set(own.flatMap(({ entries }) => entries)).size
      const turns = own.filter(({ entries }, i) => entries !== own[i - 1]?.entries)
      short.push(...turns.slice(1).map(({ at }, i) => at - turns[i]!.at))
      if (game.controller.group === 'free' && seen < count.wins) missed.push(`${seen} of ${count.wins}`)
    }
    const { math } = game
    const wins = math.current?.stages[math.stage]?.entries.filter(({ cells }) => cells.length).length ?? 0
    count = COUNTS.includes(state) ? { at: clock.now, wins } : undefined
  })
  expect([Math.max(0, ...late) < 0.05, missed, again]).toEqual([true, [], []])
  expect(Math.min(...short, 1)).toBeGreaterThan(0.48)
})

test.each(all)('%s: WIN tells a total only when it has been counted', async (_, def) => {
  const early: string[] = []
  let [back, counted] = [false, false]
  await play(def, ({ game: { controller, panel } }, state) => {
    if (state === 'F_CHEKRESULT') back = true
    if (!back || controller.group === 'free' || counted) return
    counted = !['PRE_SHOWWIN', 'BEFORE_PRE_SHOWWIN', 'SHOW_NEWBIGWIN', '5LINE_SHOW'].includes(state)
    if (!counted && panel.win) early.push(`${panel.win} in ${state}`)
  })
  expect(early).toEqual([])
})

/** The numbers that can be read. */
function numbersIn(node: Node, opacity = 255): string[] {
  const own = node.visible ? (opacity * node.opacity) / 255 : 0
  const text = node instanceof NumberLabel && own > 9 ? [node.text] : []
  return [...text, ...node.children.flatMap((child) => numbersIn(child, own))]
}

test.each(all)('%s: the total has gone before the title of a large win may come', async (_, def) => {
  const seen: string[] = []
  let [last, left]: [string[], State] = [[], 'IDLE']
  await play(def, ({ game: { scene } }, state) => {
    const scenes = Object.values(scene.groups).filter(({ visible }) => visible)
    const pages = scenes.flatMap(({ children }) => children.filter((node) => node instanceof NewsPage))
    const now = pages.flatMap((page) => numbersIn(page))
    // Neither the last picture of the free game has it, nor what comes.
    if (left === 'F_CHEKRESULT' && state !== left) seen.push(...last, ...now)
    ;[last, left] = [now, state]
  })
  expect(seen).toEqual([])
})

test.each(all)('%s: the reels have no holes while nothing is won', async (_, def) => {
  const holes = new Set<string>()
  await play(def, ({ game }, state) => {
    const { controller, scene, grid, math } = game
    if (!['F_TRANSLATE_FEATURE', 'F_WAIT_START', 'F_PRE_WAIT_START', 'F_SHOW_RETIGGER', 'IDLE'].includes(state)) return
    const reels = scene.groups[game.oneScene ? 'base' : controller.group].children.find(
      (node) => node.name === 'reels',
    ) as { window?: { cell(index: number): CellSymbol | undefined } } | undefined
    const covered = [...game.covered(controller.group), ...(controller.marks.moving ?? [])]
    for (let cell = 0; cell < grid.cells; cell++)
      if (
        !covered.includes(cell) &&
        !math.freeSpins.locked.includes(cell) &&
        reels?.window?.cell(cell)?.visible === false
      )
        holes.add(state)
  })
  expect([...holes]).toEqual([])
})

test.each(all)('%s: SPIN is dark over picks, and nothing hides what stands beside free spins', async (_, def) => {
  const faults = new Set<string>()
  let begun = 0
  await play(def, ({ game: { controller, panel }, engine: { clock } }, state, isNew) => {
    if (isNew) begun = clock.now
    if (def.picks[state] && controller.pressNow !== 'none') faults.add(`${controller.pressNow} in ${state}`)
    // A page may still be on its way out.
    if (state === 'F_SPINSTOPING' && clock.now - begun > 1.5 && panel.covered) faults.add('covered')
  })
  expect([...faults]).toEqual([])
})

test.each(all)('%s: who loses the line when the last free spin is played sees the total', async (_, def) => {
  const table = new Table(def, 11)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await finish(table, 'F_CHEKRESULT')
  const total = table.game.math.freeSpins.credit
  const { credit } = table.player
  table.server.disconnect()
  table.leave()
  const won = table.player.credit - credit
  const { math, host, controller } = await table.open()
  expect(host.wallet.balance).toBe(table.player.credit - won)
  await finish(table, 'F_CHEKRESULT')
  expect([controller.state, math.freeSpins.credit]).toEqual(['F_CHEKRESULT', total])
  await finish(table)
  expect([host.wallet.balance, table.rounds]).toEqual([table.player.credit, 1])
  // It is shown once.
  table.leave()
  expect((await table.open()).controller.state).toBe('IDLE')
})

test.each(all)('%s: SPIN leaves the first second of a large win alone, keys don’t', async (_, def) => {
  // Aurora Wolf locks both.
  const key = def.id.endsWith('85') ? 1 : 0
  let isLarge = false
  const cut = async (table: Table, state: State, by: Presser) => {
    const { controller } = table.game
    const { clock } = table.engine
    let begun = 0
    await table.until(() => {
      if (!begun && controller.state === state) {
        begun = clock.now
        isLarge = guards.tier(table.game)
      }
      if (begun) controller.press(by)
      return begun > 0 && controller.state !== state
    }, 60)
    return Math.min(1, Math.floor(clock.now - begun + 0.05))
  }
  const table = new Table(def, 5)
  const { controller } = await table.open()
  for (const [by, seconds] of [
    ['button', 1],
    ['key', key],
  ] as const) {
    table.server.test.results.push('mega')
    controller.press()
    expect(await cut(table, 'SHOWWIN', by)).toBe(seconds)
    await finish(table)
  }
  table.server.test.results.push('feature', 'mega')
  controller.press()
  await finish(table, 'F_SPINSTOPING')
  const seconds = await cut(table, 'F_SHOWWIN', 'button')
  // Where symbols change the large part may come later.
  expect(seconds).toBe(isLarge ? 1 : 0)
})

test('Tiki Turtle keeps its reels whole, and Aurora Wolf its total', async () => {
  const [tiki, aurora] = ['78', '85'].map((id) => games.find((game) => game.id.endsWith(id))!)
  const table = new Table(tiki!, 5)
  await table.open()
  table.server.test.results.push('FS1', 'FS2', ...Array(6).fill('nothing'), 'big')
  table.game.controller.press()
  await finish(table, 'F_TRANSLATE_FEATURE')
  const reels = table.game.scene.groups.free.children.find(({ name }) => name === 'reels') as unknown as {
    window: { cell(index: number): CellSymbol | undefined }
  }
  const cells = Array.from({ length: table.game.grid.cells }, (_, cell) => reels.window.cell(cell)!.visible)
  expect([table.game.controller.state, cells.includes(false)]).toEqual(['F_TRANSLATE_FEATURE', false])

  const other = new Table(aurora!, 5)
  const { controller } = await other.open()
  other.server.test.results.push('feature', 'super')
  controller.press()
  await finish(other, 'F_CHEKRESULT')
  await other.until(() => controller.state === 'PRE_WAIT', 10)
  const { now } = other.engine.clock
  await other.until(() => {
    controller.press('button')
    return controller.state !== 'PRE_WAIT'
  }, 30)
  expect(other.engine.clock.now - now).toBeGreaterThan(3)
})

/** A visit whose last pictures come after so many seconds. */
function slow(def: GameDef, seconds: number, options = {}): Table {
  let come = () => {}
  const whole = new Promise<void>((resolve) => {
    come = resolve
  })
  const table = new Table(def, 3, { whole, ...options })
  table.engine.clock.after(seconds, come)
  return table
}

test('awards and presses wait until everything is there that they need', async () => {
  const table = slow(games[0]!, 8)
  await table.open()
  const { controller } = table.game
  table.server.winLuckyDraw(table.player, 500)
  await table.until(() => false, 4)
  expect([controller.state, controller.awards.length]).toEqual(['IDLE', 1])
  expect(await table.until(() => controller.state === 'SHOWJP', 5)).toBe(true)

  // An open round comes first.
  const other = new Table(games[0]!, 3)
  await other.open()
  other.server.test.results.push('feature')
  other.game.controller.press()
  await finish(other, 'F_TRIGGER')
  other.server.winLuckyDraw(other.player, 500)
  other.server.disconnect()
  other.leave()
  let opened = false
  const whole = new Promise<void>((resolve) => other.engine.clock.after(3, resolve))
  Object.assign(other, { arrivals: { whole } })
  const opening = other.open()
  await Promise.resolve()
  const seen = new Set<State>()
  await other.until(() => {
    other.game.controller.press()
    seen.add(other.game.controller.state)
    opened = other.game.controller.group === 'free'
    return opened
  }, 6)
  await opening
  expect([opened, seen.has('SHOWJP'), seen.has('SPIN'), other.alarms]).toEqual([true, false, false, []])
})

test('while an award waits for its pictures, a press in a win takes it and starts the next round', async () => {
  const table = new Table(games[0]!, 3, { whole: new Promise(() => {}) })
  const { controller } = await table.open()
  table.server.winLuckyDraw(table.player, 500)
  table.server.test.results.push('win')
  controller.press()
  await table.until(() => controller.state === 'WAIT', 30)
  controller.press()
  expect(await table.until(() => controller.state === 'SPINSTOPING', 2)).toBe(true)
  expect(controller.awards).toHaveLength(1)
})

test('while pictures are on their way to a large win, the reels turn', async () => {
  const table = slow(games[0]!, 5)
  await table.open()
  const { controller, scene } = table.game
  table.server.test.results.push('mega')
  controller.press()
  await table.until(() => false, 1)
  const reels = scene.groups.base.children.find((node) => node.name === 'reels') as unknown as {
    reels: { resting: boolean }[]
  }
  expect([controller.state, reels.reels.some(({ resting }) => resting)]).toEqual(['SPINSTOPING', false])
})

test('a spin that is refused leaves the reels as they were', async () => {
  const table = new Table(games[0]!, 3, {
    amend: (message) => {
      if (message.msgid === EMSGID.eResultCall) table.player.credit = 0
    },
  })
  await table.open()
  const { controller, scene } = table.game
  const reels = scene.groups.base.children.find((node) => node.name === 'reels') as unknown as {
    reels: { resting: boolean; window: readonly number[] }[]
  }
  const before = reels.reels.map(({ window }) => window)
  controller.press()
  await table.until(() => table.offers > 0, 3)
  expect([controller.state, reels.reels.map(({ window }) => window)]).toEqual(['IDLE', before])
  expect(reels.reels.every(({ resting }) => resting)).toBe(true)
})

test('a free spin that is refused ends the visit, as one without an answer does', async () => {
  const table = new Table(games[0]!, 3, {
    amend: (message) => {
      if (message.msgid === EMSGID.eResultRecall && table.game.controller.group === 'free') message.statusCode = 3
    },
  })
  await table.open()
  table.server.test.results.push('feature')
  await table.until(() => {
    table.press(0)
    return table.alarms.length > 0
  }, 120)
  expect([table.alarms, table.game.controller.state]).toEqual([[ErrorCode.SpinningTImeOut], 'F_SPIN'])
})
