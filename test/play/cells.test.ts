import { create } from '@bufbuild/protobuf'
import { describe, expect, test } from 'vitest'
import { SHARED_DIGITS } from '../../src/lib/number_cells'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import type { GameDef } from '../../src/slotgame/definition'
import { changeWins, coinPick, guards } from '../../src/slotgame/flow'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID, type SlotResult, WinLineSchema } from '../../src/slotgame/protocol/game_pb'
import { CellSymbol } from '../../src/slotgame/reels/cell_symbol'
import { withParts } from '../../src/slotgame/reels/tall'
import type { State } from '../../src/slotgame/states'
import { Ly_Anm0 } from '../../src/slotgame/wins/ly_anm0'
import { Table } from './play_game'
import { seen, windowOf } from './reels'
import { watch } from './watch'

/** A game whose symbols look the same everywhere. */
const plain: GameDef = { ...velvet, look: undefined }
const CELLS = Array.from({ length: 15 }, (_, cell) => cell)

/** A player at a game with some other settings, whose server says other things about each result. */
async function sit(changes: Partial<GameDef>, amend?: (result: SlotResult) => void, own = rules): Promise<Table> {
  const table = new Table({ ...plain, ...changes }, 3, {
    rules: [own],
    amend: (message: GameMessage) => {
      if (message.msgid === EMSGID.eResultRecall && message.result) amend?.(message.result)
      if (message.msgid === EMSGID.eConfigRecall && message.lastBsResult) amend?.(message.lastBsResult)
    },
  })
  await table.open()
  return table
}

/** The symbols of each reel from the top, those outside the window included. */
function columns({ game }: Table): CellSymbol[][] {
  const cells = windowOf(game).children.filter((node) => node instanceof CellSymbol)
  const reels = [...new Set(cells.map(({ x }) => x))].sort((a, b) => a - b)
  return reels.map((reel) => cells.filter(({ x }) => x === reel).sort((a, b) => b.y - a.y))
}

/** Cells whose still picture is there. */
const stills = ({ game }: Table) => CELLS.filter((cell) => windowOf(game).cell(cell)!.visible)

/** Cells whose symbol is animated. */
function clips({ game: { scene, controller, grid } }: Table): number[] {
  const layer = scene.groups[controller.group].children.find((node) => node instanceof Ly_Anm0)!
  const at = layer.children.filter((node) => node instanceof CellSymbol)
  return CELLS.filter((cell) => at.some(({ x, y }) => x === grid.centreOf(cell).x && y === grid.centreOf(cell).y))
}

/** Winning cells by whether their symbol has an animation. */
function winning({ game: { math, def } }: Table): { moving: number[]; still: number[] } {
  const { winMap } = math.current!.stages[math.stage]!
  const cells = CELLS.filter((cell) => winMap[cell]! >= 0)
  const moves = (cell: number) => def.symbols[winMap[cell]!]?.animation !== undefined
  return { moving: cells.filter(moves), still: cells.filter((cell) => !moves(cell)) }
}

describe('values on symbols', () => {
  const [BLUE, RED, GOLDEN] = [2, 3, 4] as const
  const at = [0, 0] as const
  const symbols = plain.symbols.map((info, id) => (id === BLUE || id === RED ? { ...info, value: at } : info))
  const valued: Partial<GameDef> = {
    symbols,
    values: {
      field: 'payOfPos',
      weights: (symbol) =>
        symbol > 1
          ? [
              { value: 25, weight: 3 },
              { value: 100, weight: 1 },
            ]
          : undefined,
      looks: [
        { from: 250, look: GOLDEN },
        { from: 100, look: RED },
        { from: 1, look: BLUE },
      ],
      font: { picture: 'number', cell: [10, 20], cells: SHARED_DIGITS },
    },
  }
  const amend = (result: SlotResult) => {
    result.payOfPos = Array(20).fill(0)
    for (const [row, value] of [99, 100, 250].entries()) result.payOfPos[row * 5] = value
  }
  const amounts = ({ game }: Table) => [0, 1, 2, 3].map((cell) => windowOf(game).cell(cell)!.amount)
  const looks = ({ game }: Table) => [0, 1, 2].map((cell) => windowOf(game).cell(cell)!.id)

  test('the result tells those that rest; they choose the picture and follow every bet', async () => {
    // No wild or scatter on the first reel, which have no values.
    const own = { ...rules, strips: { ...rules.strips, BS: rules.strips.BS!.map(() => [5, 6, 7, 8, 9, 10, 11]) } }
    const table = await sit(valued, amend, own)
    const { controller, bets } = table.game
    table.server.test.results.push([3, 3, 3, 3, 3])
    controller.press()
    await watch(table, 'WAIT')
    controller.next()
    expect(looks(table)).toEqual([BLUE, RED, GOLDEN])
    expect(amounts(table)).toEqual([99, 100, 0, 0])
    bets.choose(2)
    expect(amounts(table)).toEqual([4 * 99, 4 * 100, 0, 0])
    table.leave()
    await table.open()
    expect([looks(table), amounts(table)]).toEqual([
      [BLUE, RED, GOLDEN],
      [99, 100, 0, 0],
    ])
  })

  test('a symbol keeps its value on its way down', async () => {
    const table = await sit(valued, amend)
    table.game.controller.press()
    const column = () => columns(table)[0]!.map(({ id, amount, y }) => ({ what: `${id} ${amount}`, y }))
    let before = column()
    let passed = 0
    let worth = 0
    await table.until(() => {
      const now = column()
      // Once a symbol has come in, all others stand one cell further down in the list.
      if (now[0]!.y > before[0]!.y + 76) {
        passed++
        expect(now.slice(1).map(({ what }) => what)).toEqual(before.slice(0, -1).map(({ what }) => what))
      }
      worth += Number(now.some(({ what }) => !what.endsWith(' 0')))
      before = now
      return table.game.controller.state === 'PRE_SHOWWIN'
    }, 20)
    expect(passed).toBeGreaterThan(8)
    expect(worth).toBeGreaterThan(8)
  })
})

describe('a tall symbol', () => {
  const TALL = { of: [3, 3, 3], parts: [20, 21, 22] }

  test.each([
    ['in the middle of a strip', [5, 3, 3, 3, 6], [5, 20, 21, 22, 6]],
    ['twice in a row', [3, 3, 3, 3, 3, 3, 5], [20, 21, 22, 20, 21, 22, 5]],
    ['over the end of a strip', [3, 5, 6, 3, 3], [22, 5, 6, 20, 21]],
    ['too short to be one', [5, 3, 3, 6], [5, 3, 3, 6]],
  ])('%s', (_name, strip, parts) => {
    expect(withParts(strip, TALL)).toEqual(parts)
  })

  test('is never cut, whatever stops and strips follow each other', async () => {
    const strip = [5, 3, 3, 3, 6, 7, 3, 3, 3, 3, 3, 3, 8, 9, 10]
    const other = [3, 3, 6, 7, 8, 6, 7, 8, 6, 7, 8, 6, 7, 8, 3]
    const own = {
      ...rules,
      lines: [[0, 0, 0, 0, 0]],
      strips: { BS: Array(5).fill(strip), FS: Array(5).fill(other) },
    }
    const symbols = [...plain.symbols, ...Array(10).fill({ pic: 'part' })]
    // Every other spin turns the other strips.
    let spin = 0
    const table = await sit(
      {
        symbols,
        tall: [TALL],
        steps: { stripsFor: (_strips, reel, _result, { math }) => math.strips.get(spin % 2 ? 'FS' : 'BS')![reel] },
      },
      undefined,
      own,
    )
    const { controller } = table.game
    const cut = new Set<string>()
    const whole = () => {
      for (const column of columns(table)) {
        const ids = column.map(({ id }) => id!)
        for (const [i, id] of ids.entries()) {
          const below = ids[i + 1]
          if (below === undefined) continue
          if ((id === 20 || id === 21 || below === 21 || below === 22) && below !== id + 1) cut.add(ids.join(' '))
        }
      }
    }
    for (spin = 1; spin < 40; spin++) {
      const stops = [0, 1, 2, 3, 4].map((reel) => (spin * 7 + reel * 2) % (spin % 2 ? other : strip).length)
      table.server.test.results.push(stops)
      controller.press()
      await table.until(() => {
        whole()
        return controller.state === 'PRE_SHOWWIN' || controller.state === 'SHOWWIN'
      }, 30)
      const parts = withParts(spin % 2 ? other : strip, TALL)
      expect(seen(table.game)).toEqual(
        stops.map((stop) => [-1, 0, 1].map((row) => parts.at((stop + row) % parts.length))),
      )
      await table.until(() => {
        controller.next()
        return controller.state === 'IDLE'
      }, 30)
    }
    expect([...cut]).toEqual([])
  })
})

/** The next spin wins and is shown. */
async function win(table: Table): Promise<void> {
  table.server.test.results.push('win')
  table.game.controller.press()
  await watch(table, 'SHOWWIN')
}

test.each<[name: string, changes: Partial<GameDef>, hidden: boolean, blinks: boolean]>([
  ['make room for animations, and others light up', {}, true, true],
  ['stay below animations', { stills: { hide: false } }, false, true],
  ['do not blink', { stills: { blink: false } }, true, false],
])('still pictures of a win %s', async (_name, changes, hidden, blinks) => {
  const table = await sit(changes)
  const shining = new Set<number>()
  for (let i = 0; i < 20; i++) {
    await win(table)
    const { moving, still } = winning(table)
    expect(clips(table)).toEqual(moving)
    await table.until(() => {
      expect(stills(table)).toEqual(CELLS.filter((cell) => !hidden || !moving.includes(cell)))
      for (const cell of CELLS)
        if (windowOf(table.game).cell(cell)!.scaleX > 1) {
          expect(hidden ? still : [...still, ...moving]).toContain(cell)
          shining.add(cell)
        }
      return table.game.controller.state === 'WAIT'
    }, 30)
    table.game.controller.next()
    await watch(table, 'IDLE')
  }
  expect(shining.size > 0).toBe(blinks)
})

/** Every symbol wins, whatever else a result brings. */
const allWin = ({ winLineGroup }: SlotResult) => {
  const pos = CELLS.map((cell) => 10 * Math.floor(cell / 3) + (cell % 3) + 1)
  winLineGroup.push(create(WinLineSchema, { lineNo: 1, symbolId: 7, pos, credit: 10, winLineType: 0, multiplier: 1 }))
}

test.each<[name: string, changes: Partial<GameDef>, others: boolean]>([
  ['alone', {}, false],
  ['with all that has won, where a game wants it', { movesOn: ['F_TRIGGER'] }, true],
])('scatters that open the free game move %s', async (_name, changes, others) => {
  const table = await sit(changes, allWin)
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_TRIGGER')
  const { moving, still } = winning(table)
  const scatters = moving.filter((cell) => windowOf(table.game).cell(cell)!.info?.role === 'scatter')
  expect(scatters.length).toBeLessThan(moving.length)
  expect(clips(table)).toEqual(others ? moving : scatters)
  await table.until(() => false, 0.1)
  expect(still.filter((cell) => windowOf(table.game).cell(cell)!.scaleX > 1)).toEqual([])
})

test('all that has won moves while golden wilds decide what comes before the free game, and no symbol is missing', async () => {
  const table = await sit({ flow: [...coinPick, ...plain.flow], hold: { ...plain.hold, ENTERJP414: 1 } }, (result) => {
    result.goldenWildFlag = Array(20).fill(true)
    allWin(result)
  })
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_TRIGGER')
  const { moving } = winning(table)
  const missing = new Set<string>()
  let moved: readonly number[] = []
  await table.until(() => {
    const { state } = table.game.controller
    const there = [...stills(table), ...clips(table)]
    if (!CELLS.every((cell) => there.includes(cell))) missing.add(state)
    if (state === 'ENTERJP414') moved = clips(table)
    return state === 'F_TRANSLATE'
  }, 60)
  expect([...missing]).toEqual([])
  expect(moved).toEqual(moving)
})

test('cells that a component draws show nothing once their reel rests, and turn with it before', async () => {
  const covered = [0, 4, 7, 8, 12]
  const table = await sit({ steps: { covers: () => covered } })
  const free = CELLS.filter((cell) => !covered.includes(cell))
  for (let i = 0; i < 10; i++) {
    table.server.test.results.push('win')
    table.game.controller.press()
    await watch(table, 'SPINSTOPING')
    expect(stills(table)).toEqual(CELLS)
    await watch(table, 'SHOWWIN')
    await table.until(() => {
      const { moving } = winning(table)
      expect(stills(table).filter((cell) => covered.includes(cell))).toEqual([])
      expect(clips(table).filter((cell) => covered.includes(cell))).toEqual([])
      if (table.game.controller.state === 'SHOWWIN')
        expect(stills(table)).toEqual(free.filter((cell) => !moving.includes(cell)))
      if (table.game.controller.state === 'WAIT') table.game.controller.next()
      return table.game.controller.state === 'IDLE'
    }, 60)
  }
})

test('symbols that the server puts on cells stand there, and win', async () => {
  const table = await sit({}, (result) => {
    result.randomSybPattern = Array(20).fill(255)
    // The third reel, whose fourth row this window doesn't have.
    result.randomSybPattern.splice(8, 4, 0, 255, 0, 0)
    for (const line of result.winLineGroup) line.pos = [1, 11, 21]
  })
  await win(table)
  const { window, winMap } = table.game.math.current!.stages[0]!
  expect([window[6], window[8], winMap[6]]).toEqual([0, 0, 0])
  expect(seen(table.game)[2]).toEqual(window.slice(6, 9))
})

test('a list of cells that leaves some out tells of none', async () => {
  const table = await sit({}, (result) => {
    result.randomSybPattern = Array(15).fill(0)
  })
  await win(table)
  expect(table.game.math.current!.fields.wildCells).toEqual([])
})

test('where wins make room for new symbols, each window is shown with its wins, and goes out with the next spin', async () => {
  const flow: GameDef['flow'] = [
    { from: 'SHOWWIN', when: guards.moreStages, to: 'AFTER_SHOWWIN' },
    { from: 'AFTER_SHOWWIN', to: 'SHOWWIN', exit: ({ math }) => math.showStage('cascade') },
    ...plain.flow,
  ]
  const table = await sit({ flow }, undefined, { ...rules, cascades: true })
  const { controller, math, grid } = table.game
  let later = 0
  for (let i = 0; i < 30; i++) {
    await win(table)
    const shown = () => math.current!.stages[math.stage]!.window
    await table.until(() => {
      if (controller.state === 'SHOWWIN') {
        expect(seen(table.game).flat()).toEqual(shown())
        expect(clips(table)).toEqual(winning(table).moving)
        later = Math.max(later, math.stage)
      }
      return controller.state === 'WAIT'
    }, 60)
    const last = shown()
    controller.next()
    await watch(table, 'IDLE')
    table.server.test.results.push('win')
    controller.press()
    await watch(table, 'SPINSTOPING')
    expect(columns(table).map(([, top]) => top!.id)).toEqual(last.filter((_, cell) => cell % grid.rows === 0))
    await watch(table, 'WAIT')
    controller.next()
    await watch(table, 'IDLE')
  }
  expect(later).toBeGreaterThan(0)
})

describe('symbols that change after the wins of a free spin', () => {
  const changing: Partial<GameDef> = {
    flow: [...changeWins, ...plain.flow],
    change: { clip: 'Change', swap: 0.9, end: 1.5 },
  }
  /** Plays the first free spin up to a state. */
  const change = async (changes: Partial<GameDef>, pos: number[], until: State) => {
    const table = await sit({ ...changing, ...changes }, (result) => {
      if (result.moduleId !== 'FS') return
      result.winLineGroup = [
        create(WinLineSchema, { lineNo: 1, symbolId: 7, pos: [1, 11, 21], credit: 10, winLineType: 0, multiplier: 1 }),
        create(WinLineSchema, { lineNo: 999, symbolId: 2, pos, credit: 500, winLineType: 0, multiplier: 1 }),
      ]
      result.credit = 510n
    })
    table.server.test.results.push('feature', 'nothing')
    table.game.controller.press()
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.1)
    table.game.controller.press()
    await watch(table, until)
    return table
  }

  test.each<[name: string, changes: Partial<GameDef>, pos: number[], seconds: number]>([
    ['swap at their time, win and count', {}, [2, 12, 22], 1.5],
    ['swap at the end', { change: { swap: 0.9, end: 0.9 } }, [2, 12, 22], 0.9],
    ['end by time without a cell', {}, [], 1.5],
    ['swap all the same in a game that plays nothing', { change: undefined }, [2, 12, 22], 0],
  ])('%s', async (_name, changes, pos, seconds) => {
    const table = await change(changes, pos, seconds ? 'F_CHANGESYB_PRESHOWWIN' : 'F_CHANGESYB_SHOWWIN')
    const { math, panel } = table.game
    const before = panel.win
    const middle = () =>
      seen(table.game)
        .slice(0, 3)
        .map((reel) => reel[1])
    const stopped = [0, 1, 2].map((reel) => math.current!.stages[0]!.window[reel * 3 + 1])
    const after = pos.length ? [2, 2, 2] : stopped
    if (seconds) {
      await table.until(() => false, 0.8)
      expect(middle()).toEqual(stopped)
      await table.until(() => false, 0.2)
      expect(middle()).toEqual(after)
    }
    const way = await watch(table, 'F_CHANGESYB_SHOWWIN')
    if (seconds > 1) expect(way[0]).toEqual(['F_CHANGESYB_PRESHOWWIN', seconds - 1])
    expect([middle(), clips(table)]).toEqual([after, pos.length ? [1, 4, 7] : []])
    await watch(table, 'F_WAIT')
    expect(panel.win - before).toBe(500 * math.current!.bet.rate)
  })
})
