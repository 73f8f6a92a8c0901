import { describe, expect, test } from 'vitest'
import { singleCells, wholeReels } from './cells'
import { evaluate, type Held, type Outcome } from './game_math'
import type { GameRules } from './game_rules'
import { seeded } from './random'
import { openRound } from './round'

const always = <T>(value: T) => [{ value, weight: 1 }]
const WILD = 0
const SCATTER = 1

/** Three reels of three cells; the symbols 2 to 4 pay 5 and 20 steps of the bet for two and three. */
const plain: GameRules = {
  id: 'test',
  cols: 3,
  rows: 3,
  lineCount: 10,
  bets: [1],
  wild: WILD,
  pays: [[], [], [0, 5, 20], [0, 5, 20], [0, 5, 20]],
  scatters: [{ symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 8] }],
  strips: { BS: [], FS: [] },
  cap: 20,
  picks: [],
}
const LINES = [
  [0, 0, 0],
  [1, 1, 1],
  [2, 2, 2],
]

/** Plays a window, given row by row, with a bet step of 2. */
function play(own: Partial<GameRules>, window: string, held: Partial<Held> = {}, module = 'BS'): Outcome {
  const rows = window.split(' ')
  const reels = [...rows[0]!].map((_, reel) => rows.map((row) => Number(row[reel])))
  const rules = { ...plain, ...own, cols: reels.length, rows: rows.length, strips: { BS: reels, FS: reels } }
  const stops = reels.map(() => 1)
  return evaluate(rules, module, stops, { bet: 2, total: 20 }, seeded(1), {
    multiplier: 1,
    locked: [],
    notes: {},
    ...held,
  })
}

/** A win as "line: symbol at cells = credit". */
const told = ({ wins }: Pick<Outcome, 'wins'>) =>
  wins.map(({ line, symbol, cells, credit }) => `${line}: ${symbol} at ${cells.join(' ')} = ${credit}`)

describe('a window pays', () => {
  test.each<[name: string, own: Partial<GameRules>, window: string, wins: string[], held?: Partial<Held>]>([
    ['every way from the left', {}, '229 399 999', ['1: 2 at 1 11 = 10']],
    ['as many ways as there are cells', {}, '229 222 929', ['1: 2 at 1 2 11 12 13 22 = 240']],
    ['the best symbol first', {}, '339 229 999', ['1: 2 at 2 12 = 10', '2: 3 at 1 11 = 10']],
    ['whatever follows a wild on the first reel', {}, '029 999 939', ['1: 2 at 1 11 = 10', '2: 3 at 1 13 = 10']],
    ['wilds alone as whatever stands behind a gap', {}, '0092 9999 9999', ['1: 2 at 1 11 = 10']],
    [
      'ways from both ends, and those on all reels twice',
      { modules: { BS: { bothWays: true } } },
      '222 993 933',
      ['1: 2 at 1 11 21 = 80', '2: 3 at 22 23 13 = 20'],
    ],
    [
      'lines from both ends, and those on all reels twice',
      { lines: LINES, modules: { BS: { bothWays: true } } },
      '222 933 449',
      ['1: 2 at 1 11 21 = 80', '3: 4 at 3 13 = 10', '2: 3 at 22 12 = 10'],
    ],
    [
      'a line to the wilds where they are worth more by themselves',
      { lines: LINES, pays: [[0, 50, 100], [], [0, 5, 20]] },
      '002 020 229',
      ['1: 0 at 1 11 = 100', '2: 2 at 2 12 22 = 40', '3: 2 at 3 13 = 10'],
    ],
    [
      'a count of scatters first, and no other count',
      { scatters: [{ symbol: SCATTER, pays: [0, 0, 2, 0], spins: [0, 0, 8, 0] }] },
      '121 219 999',
      ['0: 1 at 1 12 21 = 40', '1: 2 at 2 11 = 10'],
    ],
    [
      'nothing for one scatter more',
      { scatters: [{ symbol: SCATTER, pays: [0, 0, 2, 0], spins: [0, 0, 8, 0] }] },
      '111 919 999',
      [],
    ],
    [
      'scatters in bet steps',
      { scatters: [{ symbol: SCATTER, pays: [0, 0, 100], inSteps: true }] },
      '199 919 991',
      ['0: 1 at 1 12 23 = 200'],
    ],
    [
      'the values of scatters',
      { scatters: [{ symbol: SCATTER, pays: [0, 0, 1], spins: [0, 0, 8], values: always(7) }] },
      '199 919 991',
      ['0: 1 at 1 12 23 = 42'],
    ],
    [
      'scatters as the reels have stopped, whatever grows over them',
      { amend: ({ window }) => window[1]!.fill(WILD) },
      '129 919 991',
      ['0: 1 at 1 12 23 = 40'],
    ],
    ['with the multiplier of the free game', {}, '229 999 999', ['1: 2 at 1 11 = 30'], { multiplier: 3 }],
    [
      'with a multiplier for wins that have a wild',
      { modules: { BS: { multiplier: { values: always(5), ofWilds: true } } } },
      '209 339 999',
      ['1: 2 at 1 11 = 50', '2: 3 at 2 11 12 = 100'],
    ],
    ['cells that stay wild', {}, '299 999 999', ['1: 2 at 1 13 21 = 40'], { locked: [13, 21] }],
    [
      'a wild reel that was put there',
      { modules: { BS: { puts: [{ symbol: WILD, places: wholeReels([1], 3), count: always(1) }] } } },
      '299 999 999',
      ['1: 2 at 1 11 12 13 = 30'],
    ],
    [
      'once more after symbols have changed',
      { modules: { BS: { change: { symbols: [2, 3], to: always(4) } } } },
      '239 999 999',
      ['999: 4 at 1 11 = 10'],
    ],
    [
      'valued cells along the path from the second one',
      { path: { 2: always(3), 3: always(4) } },
      '992 239 929',
      ['1: 2 at 2 12 13 = 20'],
    ],
    ['no path that begins elsewhere', { path: { 2: always(3) } }, '222 922 222', []],
    [
      'what a rule adds',
      { amend: ({ wins }) => wins.push({ type: 2, line: 0, symbol: 9, cells: [1], credit: 6, multiplier: 1 }) },
      '229 999 999',
      ['0: 9 at 1 = 6', '1: 2 at 1 11 = 10'],
    ],
  ])('%s', (_name, own, window, wins, held) => {
    const outcome = play(own, window, held)
    expect(told(outcome)).toEqual(wins)
    expect(outcome.total).toBe(outcome.wins.reduce((sum, { credit }) => sum + credit, 0))
  })

  test('single cells, and reels full of one symbol', () => {
    const { fields, total } = play({ cellPays: { 7: 3 }, stackPays: { 8: [0, 10] } }, '878 898 898')
    expect(fields.positionPay).toEqual([0, 0, 0, 3, 0, 0, 0, 0, 0])
    expect(fields.reelStackPay).toEqual([{ iconId: 8, pay: 10, reelIndex: [0, 2] }])
    expect(total).toBe(26)
  })

  test('every window that comes down after wins, at a rising multiplier', () => {
    // The strips go on above the window with 3 4 4 from below.
    const strip = [4, 4, 3, 2, 9, 9]
    const rules: GameRules = {
      ...plain,
      strips: { BS: [strip, strip, [9, 9, 9, 9, 9, 9]], FS: [] },
      cascades: true,
      modules: { BS: { trails: [{ values: [1, 2], weight: 1 }] } },
    }
    const outcome = evaluate(rules, 'BS', [4, 4, 4], { bet: 2, total: 20 }, seeded(1))
    expect(told(outcome)).toEqual(['1: 2 at 1 11 = 10'])
    expect(outcome.cascades.map(told)).toEqual([['1: 3 at 1 11 = 20'], ['1: 4 at 1 11 = 20'], ['1: 4 at 1 11 = 20']])
    expect(outcome.cascades[0]!.symbols.slice(0, 8)).toEqual([3, 9, 9, 255, 3, 9, 9, 255])
    expect([outcome.total, outcome.fields.bonusMultiplierIndex]).toEqual([70, 1])
  })
})

test('scatters may bring fewer free spins in the free game', () => {
  const scatters = [{ symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 8], again: [0, 0, 5] }]
  const spins = ['BS', 'FS'].map((module) => play({ scatters }, '199 919 991', {}, module).awards[0]!.times)
  expect(spins).toEqual([8, 5])
})

test('symbols are put on different places, and nowhere else', () => {
  const puts = [{ symbol: WILD, places: singleCells([0, 1, 2], 3), count: always(4) }]
  const { fields } = play({ modules: { BS: { puts } } }, '999 999 999')
  const pattern = fields.randomSybPattern!
  expect(pattern.filter((symbol) => symbol === WILD)).toHaveLength(4)
  expect(pattern.filter((_, cell) => cell % 4 === 3 || cell > 11)).toEqual(Array(11).fill(255))
})

test('reels turn anew when a wild would hide what scatters open', () => {
  const reel = [SCATTER, 9]
  const puts = [{ symbol: WILD, places: singleCells([0], 1), count: [...always(0), ...always(1)] }]
  const rules = { ...plain, rows: 1, strips: { BS: [reel, reel, reel], FS: [] }, modules: { BS: { puts } } }
  const random = seeded(1)
  const spins = Array.from({ length: 200 }, () => openRound(rules, { bet: 1, total: 10 }, random).base)
  const wilds = spins.filter(({ fields }) => fields.randomSybPattern!.includes(WILD))
  const scatters = spins.filter(({ stops }) => stops.every((stop) => reel[stop - 1] === SCATTER))
  expect(wilds.length).toBeGreaterThan(50)
  expect(scatters.map(({ awards }) => awards.length)).toEqual(Array(scatters.length).fill(1))
  expect(scatters.length).toBeGreaterThan(5)
})
