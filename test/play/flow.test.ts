import { create } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { Node } from '../../src/engine'
import { game as game5 } from '../../src/QVR-APP-00005'
import { rules as rules5 } from '../../src/QVR-APP-00005/rules'
import { game as game22 } from '../../src/QVR-APP-00022'
import { rules as rules22 } from '../../src/QVR-APP-00022/rules'
import type { GameDef } from '../../src/slotgame/definition'
import {
  coinPick,
  freeCoinPick,
  freeIntroState,
  freePreShow,
  guards,
  introState,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../../src/slotgame/flow'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import {
  CascadeResultSchema,
  ECENTINTYPE,
  EMSGID,
  WinBonusSchema,
  WinLineSchema,
} from '../../src/slotgame/protocol/game_pb'
import type { PageDef } from '../../src/slotgame/stage/page'
import type { State } from '../../src/slotgame/states'
import type { Entry } from '../../src/slotgame/win_data'
import { Chooser, coinPicks, coins } from './kinds'
import { Table, type TableOptions } from './play_game'
import { watch } from './watch'

// Games that don't exist, for what the games that do don't use.

/** A table at a variation of Velvet Peacock. */
async function sit(part: Partial<GameDef>, options?: TableOptions, def = game22): Promise<Table> {
  const table = new Table({ ...def, ...part }, 4, options)
  await table.open()
  return table
}

const [, start] = game22.pages
const lockedFor = (press: number) => [{ ...start!, ends: { state: 'F_WAIT_START' as State, press } }]

test.each<[string, Partial<GameDef>, 'nothing' | 'key' | 'button', number | undefined]>([
  ['by themselves', { pages: [] }, 'nothing', 0],
  ['not without a press', {}, 'nothing', undefined],
  ['by a press', {}, 'key', 0],
  ['by a press after three seconds', { pages: lockedFor(3) }, 'key', 3],
  ['by nothing but the button', { press: { ...REFERENCE_PRESS, F_WAIT_START: 'none' } }, 'key', undefined],
  ['by the button', { press: { ...REFERENCE_PRESS, F_WAIT_START: 'none' } }, 'button', 0],
  [
    'by themselves two seconds after a press',
    {
      flow: [...freePreShow, ...REFERENCE_FLOW],
      pages: [{ ...start!, opens: 'F_PRE_WAIT_START', ends: { state: 'F_PRE_WAIT_START', press: 0 } }],
      hold: { ...REFERENCE_HOLD, F_WAIT_START: 2 },
    },
    'key',
    2,
  ],
])('free spins start %s', async (_name, part, how, seconds) => {
  const table = await sit(part)
  const { controller } = table.game
  table.server.test.results.push('feature')
  controller.press()
  await table.until(() => ['F_PRE_WAIT_START', 'F_WAIT_START', 'F_SPINSTOPING'].includes(controller.state), 60)
  const { clock } = table.engine
  const begun = clock.now
  const started = await table.until(() => {
    if (how === 'key') controller.press()
    if (how === 'button') controller.pressPage()
    return controller.state === 'F_SPINSTOPING'
  }, 10)
  expect(started ? Math.round(clock.now - begun) : undefined).toBe(seconds)
})

test('a press is offered from the moment in which the page hears it', async () => {
  const table = await sit({ pages: lockedFor(3) })
  const { controller } = table.game
  table.server.test.results.push('feature')
  controller.press()
  await table.until(() => controller.state === 'F_WAIT_START', 60)
  const { clock } = table.engine
  const begun = clock.now
  await table.until(() => controller.pressNow === 'page', 10)
  expect(Math.round(clock.now - begun)).toBe(3)
})

test('the end of the count rings out while the free game comes', async () => {
  const table = await sit({ res: { ...game22.res, sound_winrollingend: 'end' } })
  const stopped: string[] = []
  const played = vi.spyOn(table.engine.sound, 'effect').mockImplementation((path) => ({
    stop: () => void stopped.push(path),
    volume: 1,
  }))
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  expect(played).toHaveBeenCalledWith('end', expect.anything())
  expect(stopped).not.toContain('end')
})

test('one pick names the free spins by its item, also after an interruption', async () => {
  const part: Partial<GameDef> = {
    flow: [...toWaitStart, ...REFERENCE_FLOW],
    resumeAt: 'F_WAIT_START',
    picks: { F_WAIT_START: { ...game5.picks.F_WAIT_START!, spins: [25, 20, 15, 13, 10, 8] } },
  }
  const rules = [{ ...rules5, picks: [{ ...rules5.picks[1]!, values: [{ value: 13, weight: 1 }] }] }]
  const silent = (message: GameMessage) => {
    if (message.msgid === EMSGID.eOptionRecall) message.earnTimes = []
  }
  const table = await sit(part, { rules, amend: silent }, game5)
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  expect([table.game.picks.pick(3), table.game.picks.pick(2)]).toEqual([true, false])
  await table.until(() => table.game.math.freeSpins.total > 1, 1)
  expect(table.game.math.freeSpins.total).toBe(13)
  table.server.disconnect()
  table.leave()
  const game = await table.open()
  expect([game.controller.state, game.math.freeSpins.total]).toEqual(['F_WAIT_START', 13])
  await watch(table, 'F_SPINSTOPING')
  expect(table.alarms).toEqual([])
})

test('the show for large wins has a state of its own in both scenes', async () => {
  const table = await sit({
    flow: [...introState, ...freeIntroState, ...preShowAfterRetrigger, ...game22.flow],
    introIn: ['SHOW_NEWBIGWIN', 'F_SHOW_NEWBIGWIN'],
    announceIf: {},
  })
  const { controller } = table.game
  table.server.test.results.push('big', 'feature', 'mega', 'feature')
  controller.press()
  const base = await watch(table, 'WAIT')
  expect(base.at(-3)).toEqual(['SHOW_NEWBIGWIN', 1.8])
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  const free = await watch(table, 'F_WAIT')
  expect(free.at(-3)).toEqual(['F_SHOW_NEWBIGWIN', 2])
  expect((await watch(table, 'F_SHOWWIN')).map(([state]) => state)).toContain('F_PRE_SHOWWIN')
})

test.each<[string, 'win' | 'FS', boolean, 'BS' | 'FS', State[]]>([
  ['the wins of a spin', 'win', true, 'BS', ['SHOWWIN', 'ENTERJP414', 'WAIT']],
  ['the wins of a spin, and stays closed', 'win', false, 'BS', ['SHOWWIN', 'ENTERJP414', 'WAIT']],
  ['what opens a free game', 'FS', true, 'BS', ['F_SHOWSCATTERWIN', 'ENTERJP414', 'F_TRANSLATE']],
  ['the wins of a free spin', 'FS', true, 'FS', ['F_SHOWWIN', 'F_ENTERJP414', 'F_WAIT']],
])('golden wilds open the bag after %s', async (_name, result, jackpot, golden, way) => {
  const rules: GameRules = {
    ...rules22,
    picks: [coins],
    scatters: [{ ...rules22.scatters[0]!, opens: () => 'FS' }],
    amend: ({ module, fields, awards, notes, window }) => {
      const scatters = window.flat().filter((symbol) => symbol === 1).length
      if (module !== golden || notes.golden || (result === 'FS' && golden === 'BS' && scatters < 3)) return
      notes.golden = 1
      fields.goldenWildFlag = Array(20).fill(true)
      if (jackpot) awards.push({ module: 'JP', times: 1, first: true })
    },
  }
  const table = await sit(
    {
      flow: [...coinPick, ...freeCoinPick, ...game22.flow],
      layers: { ...game22.layers, both: [{ make: (game) => new Chooser(game), depth: 0 }] },
      picks: coinPicks,
    },
    { rules: [rules] },
  )
  const { controller, math, panel, host, picks } = table.game
  const before = host.wallet.balance
  table.server.test.results.push(golden === 'BS' && jackpot && result === 'win' ? 'JP' : result)
  controller.press()
  const seen: State[] = []
  let turned = 0
  let atPrize = 0
  await table.until(() => {
    if (controller.state !== seen.at(-1)) seen.push(controller.state)
    // An answer that comes twice turns no coin twice, and pays no prize twice.
    table.server.test.fates.set(EMSGID.eOptionRecall, 'repeat')
    turned = Math.max(turned, picks.turned.filter((prize) => prize > 0).length)
    if (turned && !picks.turned.length) atPrize ||= panel.win
    if (controller.state === 'F_WAIT_START') controller.press()
    return controller.state === 'WAIT'
  }, 900)
  const at = seen.findIndex((state) => state.endsWith('ENTERJP414'))
  expect(seen.slice(at - 1, at + 2)).toEqual(way)
  expect(seen.filter((state) => state.endsWith('ENTERJP414'))).toHaveLength(1)
  expect(turned > 1).toBe(jackpot)
  expect(atPrize >= 125).toBe(jackpot)
  controller.touchOther()
  table.server.settle(table.player)
  expect([math.current!.total, host.wallet.balance]).toEqual([table.won, before - 25 + table.won])
  expect([table.player.credit, table.alarms]).toEqual([host.wallet.balance, []])
})

test('a pick of coins that was interrupted goes on with those that are turned', async () => {
  const amend: GameRules['amend'] = ({ fields, awards }) => {
    fields.goldenWildFlag = Array(20).fill(true)
    awards.push({ module: 'JP', times: 1, first: true })
  }
  const def: Partial<GameDef> = {
    flow: [...coinPick, ...game22.flow],
    layers: { ...game22.layers, both: [{ make: (game) => new Chooser(game), depth: 0 }] },
    picks: coinPicks,
  }
  const table = await sit(def, { rules: [{ ...rules22, picks: [coins], amend }] })
  table.game.controller.press()
  await table.until(() => table.game.picks.turned.length > 0, 60)
  table.server.disconnect()
  table.leave()
  const { picks, controller, scene } = await table.open()
  expect([scene.shown, picks.turned.some((prize) => prize > 0)]).toEqual(['base', true])
  await watch(table, 'WAIT')
  controller.touchOther()
  await table.until(() => false, 0.1)
  expect([table.alarms, table.rounds, table.player.credit]).toEqual([[], 1, table.game.host.wallet.balance])
})

test('layers stand over both scenes, and are shaken by pages', async () => {
  const { layers } = game22
  const shake: PageDef = {
    group: 'free',
    opens: 'F_SPIN',
    closes: 'F_WAIT',
    nodes: [],
    steps: [{ at: 0, node: 'reels', do: 'move', to: [9, 0] }],
  }
  const table = await sit({
    pages: [shake],
    layers: {
      ...layers,
      both: [{ make: () => new Node(), depth: 0, name: 'meter' }],
    },
  })
  const { scene, controller } = table.game
  const find = (name: string, node: Node = scene): Node | undefined =>
    node.children.find((child) => child.name === name) ??
    node.children.map((child) => find(name, child)).find((found) => found)
  const inShown = () => {
    let node = find('meter')
    while (node && node !== scene.groups[scene.shown]) node = node.parent
    return node !== undefined
  }
  expect(inShown()).toBe(true)
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_SPINSTOPING')
  await table.until(() => false, 0.1)
  const moved = scene.groups.free.children.find(({ name }) => name === 'reels')!
  expect([inShown(), moved.x]).toEqual([true, 9])
})

test('the wins of a cascade are counted one after the other, and a free game goes on from their sum', async () => {
  const table = await sit(
    {
      carriesWin: true,
      flow: [
        { from: 'SHOWWIN', when: guards.stageWins, to: 'AFTER_SHOWWIN' },
        {
          from: 'AFTER_SHOWWIN',
          when: guards.moreStages,
          to: 'PRE_SHOWWIN',
          exit: ({ math }) => math.showStage('cascade'),
        },
        { from: 'AFTER_SHOWWIN', when: guards.freeGamesDue, to: 'F_TRANSLATE' },
        ...game22.flow,
      ],
      hold: { ...game22.hold, AFTER_SHOWWIN: 1 },
    },
    {
      amend(message) {
        if (message.msgid !== EMSGID.eResultRecall || message.result!.moduleId !== 'BS') return
        const { result } = message
        const line = { winLineType: 0, lineNo: 1, symbolId: 3, pos: [1, 11, 21], multiplier: 1 }
        result!.winLineGroup = [create(WinLineSchema, { ...line, credit: 150 })]
        result!.cascadeResult = [40, 7].map((credit) =>
          create(CascadeResultSchema, { winLineGroup: [create(WinLineSchema, { ...line, credit })] }),
        )
        result!.credit = 197n
        result!.winBonusGroup = [create(WinBonusSchema, { moduleId: 'FS', times: 5 })]
      },
    },
  )
  const { controller, math, panel } = table.game
  table.server.test.results.push('feature')
  controller.press()
  const shown: [number, boolean][] = []
  await table.until(() => {
    if (controller.state === 'AFTER_SHOWWIN' && panel.win !== shown.at(-1)?.[0])
      shown.push([panel.win, guards.tier(table.game)])
    return controller.group === 'free'
  }, 60)
  expect(shown).toEqual([
    [150, true],
    [190, false],
    [197, false],
  ])
  expect([math.freeSpins.total, math.freeSpins.credit]).toEqual([5, 197])
  await watch(table, 'F_WAIT_START')
  table.server.test.results.push('win')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_WAIT')
  expect(panel.win).toBe(197 + math.current!.total)
})

test('a large win can’t be cut short at first, and then shows in full', async () => {
  const table = await sit({
    press: { ...REFERENCE_PRESS, SHOWWIN: (game, seconds) => (game.tier() && seconds < 1.2 ? 'none' : 'next') },
  })
  const { controller, math, panel } = table.game
  table.server.test.results.push('mega')
  controller.press()
  await watch(table, 'SHOWWIN')
  const press = () => {
    controller.press()
    return controller.state !== 'SHOWWIN'
  }
  await table.until(press, 1.1)
  expect([controller.state, panel.win < math.current!.total]).toEqual(['SHOWWIN', true])
  await table.until(press, 0.2)
  expect([controller.state, panel.win]).toEqual(['WAIT', math.current!.total])
})

test.each<[string, Partial<GameDef>, number]>([
  ['all of its ends', { ends: { F_SHOWSCATTERWIN: { by: ['count', 'time'] } }, hold: { F_SHOWSCATTERWIN: 5 } }, 5],
  [
    'any of its ends',
    { ends: { F_SHOWSCATTERWIN: { by: ['count', 'time'], any: true } }, hold: { F_SHOWSCATTERWIN: 0.5 } },
    0.5,
  ],
  [
    'any of its ends, and its time',
    { ends: { F_SHOWSCATTERWIN: { by: ['count', 'lines'], any: true } }, hold: { F_SHOWSCATTERWIN: 5 } },
    5,
  ],
])('a state lasts until %s', async (_name, { ends, hold }, seconds) => {
  const table = await sit({ ends: { ...REFERENCE_ENDS, ...ends }, hold: { ...game22.hold, ...hold } })
  table.server.test.results.push('feature')
  table.game.controller.press()
  const way = await watch(table, 'F_TRANSLATE')
  expect(way.at(-2)).toEqual(['F_SHOWSCATTERWIN', seconds])
})

test('a jackpot that comes during a round is shown and counted once, after it', async () => {
  const table = await sit(
    {},
    {
      amend(message) {
        if (message.msgid === EMSGID.eCentInAsk) message.type = ECENTINTYPE.eJackpot
      },
    },
  )
  const { controller, host, math } = table.game
  const { player, server } = table
  const before = host.wallet.balance
  controller.hold('menu')
  player.credit += 700
  server.credited(player, 700)
  await table.until(() => false, 0.1)
  expect([controller.state, host.wallet.balance]).toEqual(['IDLE', before])
  controller.letGo('menu')
  expect([controller.state, host.wallet.balance]).toEqual(['SHOWJP', before + 700])
  const close = () =>
    table.until(() => {
      controller.press()
      return controller.state !== 'SHOWJP'
    }, 5)
  await close()
  server.test.results.push('win')
  // The answer to the spin has the coins in the balance already.
  player.credit += 300
  controller.press()
  server.credited(player, 300)
  await watch(table, 'WAIT')
  expect(host.wallet.balance).toBe(before + 700 - 25)
  controller.touchOther()
  await close()
  server.settle(player)
  expect(host.wallet.balance).toBe(before + 1000 - 25 + math.current!.total)
  expect(player.credit).toBe(host.wallet.balance)
})

test('a lucky draw counts when the server has told that there are any', async () => {
  let isTold = false
  const table = await sit(
    {},
    {
      amend(message) {
        if (message.msgid === EMSGID.eJackpotInfo && !isTold) message.type = ECENTINTYPE.eGeneral
      },
    },
  )
  const { controller, host } = table.game
  const before = host.wallet.balance
  table.server.winLuckyDraw(table.player, 500)
  await table.until(() => false, 0.1)
  expect([controller.state, host.wallet.balance]).toEqual(['IDLE', before])
  isTold = true
  table.server.winLuckyDraw(table.player, 300)
  await table.until(() => host.wallet.balance === before + 800, 20)
  expect(host.wallet.balance).toBe(before + 800)
})

test('in the base game every win has its turn, however little time free spins have for theirs', async () => {
  const table = await sit({ turnsFor: 1, blink: { base: 0.1, free: 0.1 } })
  const turns = new Set<Entry>()
  table.game.scene.receivers.push({ onGlitter: ({ entries }) => turns.add(entries[0]!) })
  table.server.test.results.push('mega')
  table.game.controller.press()
  await watch(table, 'WAIT')
  await table.until(() => false, 15)
  expect([...turns]).toEqual(table.game.math.current!.stages[0]!.entries)
  expect(turns.size).toBeGreaterThan(2)
})
