import { create } from '@bufbuild/protobuf'
import { describe, expect, test } from 'vitest'
import { game as llama } from '../../src/QVR-APP-00016'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import { game as gecko } from '../../src/QVR-APP-00065'
import { game as wolf } from '../../src/QVR-APP-00085'
import { game as rex } from '../../src/QVR-APP-00104'
import { game as lantern } from '../../src/QVR-APP-00107'
import { game as seal } from '../../src/QVR-APP-00112'
import type { GameDef, NearWin } from '../../src/slotgame/definition'
import { noStopWhile } from '../../src/slotgame/flow'
import type { Game } from '../../src/slotgame/game'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID, SlotResultSchema } from '../../src/slotgame/protocol/game_pb'
import { Amount } from '../../src/slotgame/reels/cell_symbol'
import { cuesOf } from '../../src/slotgame/reels/near_win'
import type { WinData } from '../../src/slotgame/win_data'
import { finish } from './finish'
import { Table } from './play_game'
import { amounts, moving, rows, seen } from './reels'
import { watch } from './watch'

/** A game whose symbols look the same everywhere. */
const plain: GameDef = { ...velvet, look: undefined }
const STOPS = [4, 3, 9, 2, 7]

test('a respin turns two reels on strips of their own; the others stand still', async () => {
  /** The reels that the last spin left open. */
  const open = ({ math }: Game) =>
    (math.result('base')?.fields.respinReels ?? []).flatMap((number, reel) => (number === 0 ? [reel] : []))
  const def: GameDef = {
    ...plain,
    passes: { ...plain.passes, alone: 12 },
    press: { ...plain.press, ...noStopWhile(({ math }) => math.turning !== undefined) },
    steps: {
      commands: (game) => (open(game).length ? [new Uint8Array([8, 3, 16, 1])] : []),
      turningReels: (game) => (open(game).length ? open(game) : undefined),
      stripsFor: (strips, reel, { respinReels = [] }) =>
        respinReels[reel] === 1 ? strips[respinReels.indexOf(1) === reel ? 5 : 6] : undefined,
    },
  }
  const respins: GameRules['respins'] = {
    strips: [[Array(12).fill(7), Array(12).fill(8)]],
    open: () => [1, 3],
    price: () => 10,
  }
  const table = new Table(def, 3, { rules: [{ ...rules, respins }] })
  const game = await table.open()
  const { controller } = game
  table.server.test.results.push(STOPS, STOPS)
  controller.press()
  await watch(table, 'SPINSTOPING')
  expect(await moving(table)).toEqual([0, 1, 2, 3, 4])
  await table.until(() => controller.state === 'WAIT' || controller.state === 'IDLE', 30)
  const before = seen(game)
  if (controller.state === 'WAIT') controller.touchOther()
  await watch(table, 'IDLE')

  controller.press()
  await watch(table, 'SPINSTOPING')
  expect(await moving(table)).toEqual([1, 3])
  controller.press()
  const [[, seconds]] = (await watch(table, 'SHOWWIN')) as [[string, number]]
  // Twelve symbols at half speed, twice.
  expect(seconds).toBeGreaterThan(2.5)
  const after = [before[0], [7, 7, 7], before[2], [8, 8, 8], before[4]]
  expect(seen(game)).toEqual(after)
  table.leave()
  expect(seen(await table.open())).toEqual(after)
})

test('a game opens as the last spin left it, or with a window of its own', async () => {
  // The server has made the first cell wild, whatever it calls that.
  const randomSybPattern = [5, ...Array(19).fill(255)]
  const lastBsResult = create(SlotResultSchema, { moduleId: 'BS', credit: 0n, rng: STOPS, randomSybPattern })
  const amend = (message: GameMessage) => {
    if (message.msgid === EMSGID.eConfigRecall) Object.assign(message, { lastBsResult, lastRng: STOPS })
  }
  const left = rows(rules.strips.BS!, STOPS, 3)
  left[0]![0] = 0
  expect(seen(await new Table(plain, 3, { amend }).open())).toEqual(left)
  const own = { ...plain, opening: () => ({ window: Array(15).fill(5) }) }
  expect(seen(await new Table(own, 3, { amend }).open()).flat()).toEqual(Array(15).fill(5))
})

describe('the reels of a spin take longer', () => {
  /** How long the reels turn and stop when one of them gives a player time to press. */
  const lasts = async (changes: Partial<GameDef>, press = false) => {
    const table = new Table({ ...plain, ...changes }, 3)
    const game = await table.open()
    const { controller } = game
    table.server.test.results.push(STOPS)
    controller.press()
    await watch(table, 'SPINSTOPING')
    const begun = table.engine.clock.now
    await table.until(() => false, 0.2)
    if (press) controller.press()
    await table.until(() => controller.state !== 'SPINSTOPING', 30)
    expect(seen(game)).toEqual(rows(rules.strips.BS!, STOPS, 3))
    return table.engine.clock.now - begun
  }

  test.each<[name: string, changes: Partial<GameDef>, press: boolean, more: number]>([
    ['with a pause between two stops', { stopsApart: () => 0.2 }, false, 0.8],
    ['while something happens over them', { steps: { beforeFirstStop: () => 1.8 } }, false, 1.8],
    ['while something happens on the last one', { steps: { onReelRest: (reel) => (reel === 4 ? 1 : 0) } }, false, 1],
    ['by no more than is left of what happens on the first', { steps: { onReelRest: () => 1 } }, false, 1],
    ['by nothing when it is over before the last rests', { steps: { onReelRest: (reel) => (reel ? 0 : 1) } }, false, 0],
    ['at the speeds of their module', { modules: { BS: { speeds: { lower: 1.15 } } } }, false, 2.6],
    ['hardly when a symbol comes in later', { physics: { ...plain.physics, wrap: 1 } }, false, 0],
    [
      'even when pressed, where a press stops nothing',
      { press: { ...plain.press, ...noStopWhile(() => true) } },
      true,
      0,
    ],
  ])('%s', async (_name, changes, press, more) => {
    // Where a symbol stands when the order comes makes a small difference.
    expect(Math.abs((await lasts(changes, press)) - (await lasts({})) - more)).toBeLessThan(0.25)
  })

  test('only until a press stops them', async () => {
    expect(await lasts({}, true)).toBeLessThan((await lasts({})) - 0.5)
  })
})

test.each([
  ['each reel that stops slowly has its sound until it lands', false, ['slow3', 'slow4', '-slow3', '-slow4']],
  ['after a press none sounds slow', true, []],
])('%s', async (_name, press, sounds) => {
  const res = { ...plain.res, ...Object.fromEntries([...'01234'].map((reel) => [`slow${reel}`, `slow${reel}`])) }
  const nearWin = [{ role: 'wild', need: 3 }] as const
  const def: GameDef = { ...plain, res, nearWin, slowSound: (reel) => `slow${reel}`, fastStop: () => 'chain' }
  const table = new Table(def, 3)
  const { controller } = await table.open()
  const heard: string[] = []
  table.engine.sound.effect = (name) => {
    if (name.startsWith('slow')) heard.push(name)
    return { stop: () => name.startsWith('slow') && heard.push(`-${name}`), volume: 1 }
  }
  const wilds = rules.strips.BS!.map((strip) => Math.max(0, strip.indexOf(0)))
  table.server.test.results.push(wilds)
  controller.press()
  await watch(table, 'SPINSTOPING')
  await table.until(() => false, 0.2)
  if (press) controller.press()
  await table.until(() => controller.state !== 'SPINSTOPING', 30)
  expect(heard.slice(0, 4)).toEqual(sounds)
})

test('reels that a press stops at once are heard one after the other', async () => {
  const stops = Object.fromEntries([1, 2, 3, 4, 5].map((reel) => [`sound_r${reel}stop`, `stop${reel}`]))
  const table = new Table({ ...plain, res: { ...plain.res, ...stops } }, 3)
  const { controller } = await table.open()
  const { clock, sound } = table.engine
  const heard: number[] = []
  sound.effect = (name) => {
    if (name.startsWith('stop')) heard.push(clock.now)
    return { stop: () => {}, volume: 1 }
  }
  table.server.test.results.push('nothing')
  controller.press()
  await watch(table, 'SPINSTOPING')
  controller.press()
  await watch(table, 'IDLE')
  expect(heard).toHaveLength(5)
  expect(Math.min(...heard.slice(1).map((at, i) => at - heard[i]!))).toBeGreaterThan(0.03)
})

test('a press hurries the last slow reel, unless it comes too late for that', async () => {
  const lasts = async (fastStop: ReturnType<GameDef['fastStop']>, press: boolean) => {
    let isLast = false
    const slowSound = (reel: number) => {
      isLast ||= reel === 4
      return ''
    }
    const nearWin = [{ role: 'wild', need: 3 }] as const
    const table = new Table({ ...plain, nearWin, slowSound, fastStop: () => fastStop }, 3)
    const { controller } = await table.open()
    table.server.test.results.push(rules.strips.BS!.map((strip) => Math.max(0, strip.indexOf(0))))
    controller.press()
    await table.until(() => isLast, 30)
    const begun = table.engine.clock.now
    if (press) controller.press()
    await table.until(() => controller.state !== 'SPINSTOPING', 30)
    return table.engine.clock.now - begun
  }
  const usual = await lasts('all', false)
  expect(await lasts('all', true)).toBeLessThan(usual - 0.3)
  expect(await lasts('early', true)).toBe(usual)
  expect(await lasts('turning', true)).toBe(usual)
})

/** Symbols: 1 scatter, 2 another kind of scatter. */
describe('near wins', () => {
  const sequence: NearWin = { role: 'scatter', need: 3, inSequence: true }
  const both: NearWin[] = [
    { role: 'scatter', need: 3 },
    { role: 'bonus', need: 3 },
  ]
  test.each<[name: string, nearWin: NearWin[], window: string, sounds: number[], slow: string]>([
    ['two of a kind let the next reels stop slowly', both, '100 010 000 000 000', [1, 2, -1, -1, -1], '00111'],
    ['one of each kind does not', both, '100 020 000 000 000', [1, 1, -1, -1, -1], '00000'],
    ['whichever kind lands, the one with more has its sound', both, '100 010 020 001 002', [1, 2, 2, 3, 3], '00111'],
    [
      'reels that hold none don’t count',
      [{ ...both[0]!, reels: [1, 2, 3] }],
      '100 100 100 000 000',
      [-1, 1, 2, -1, -1],
      '00010',
    ],
    ['a sequence goes on', [sequence], '100 010 000 000 000', [0, 1, -1, -1, -1], '00100'],
    ['a sequence with a gap is none', [sequence], '100 000 010 000 000', [0, -1, -1, -1, -1], '00000'],
  ])('%s', async (_name, nearWin, window, sounds, slow) => {
    const symbols = plain.symbols.map((one, id) => ({ ...one, role: ([undefined, 'scatter', 'bonus'] as const)[id] }))
    const game = await new Table({ ...plain, symbols, nearWin }).open()
    const stage = { window: [...window.replaceAll(' ', '')].map(Number) }
    const cues = cuesOf(game, { module: 'BS', stages: [stage] } as unknown as WinData)
    expect([cues.sounds, cues.slow.map(Number).join('')]).toEqual([sounds, slow])
  })
})

test('whoever the server knows nothing of finds Aurora Wolf as it stands by itself', async () => {
  const amend = (message: GameMessage) => {
    if (message.msgid === EMSGID.eConfigRecall) Object.assign(message, { lastBsResult: undefined, lastRng: [] })
  }
  const game = await new Table(wolf, 5, { amend }).open()
  expect(seen(game)).toEqual(rows(game.math.stripsOf('BS'), [6, 27, 21, 7, 13], 3))
})

test.each([
  { def: gecko, golden: 4, closed: 5, told: [100, 150] },
  { def: lantern, golden: 5, closed: 2, told: [100, 100, 150, 50] },
])('newcomers find large values in $def.id, and later what they left', async ({ def, golden, closed, told }) => {
  const table = new Table(def, 5)
  const worth = () => Object.values(amounts(table.game))
  const window = seen(await table.open()).flat()
  // Golden symbols don't tell what they are worth.
  expect(window.filter((look) => look === golden)).toHaveLength(closed)
  expect(worth().filter(Boolean).sort()).toEqual(told)

  table.server.test.results.push('nothing')
  table.game.controller.press()
  await watch(table, 'SPIN')
  await watch(table, 'IDLE')
  const left = [seen(table.game), amounts(table.game)]
  table.leave()
  await table.open()
  expect([seen(table.game), amounts(table.game)]).toEqual(left)
})

test.each([gecko, lantern, seal])('values on the reels stand in one size: $id', async (def) => {
  const game = await new Table(def).open()
  expect([5, 400, 4_000, 12_000].map((cents) => new Amount(game).setCents(cents).scaleX)).toEqual([1, 1, 1, 1])
})

test.each([llama, rex])('free reels come as their own strips begin, later as they stood last: $id', async (def) => {
  const table = new Table(def, 5)
  const game = await table.open()
  const begin = async () => {
    table.server.test.results.push('feature')
    game.controller.press()
    await finish(table, 'F_WAIT_START')
    expect(game.scene.shown).toBe('free')
    return seen(game).flat()
  }
  const looks = (ids: readonly (number | undefined)[]) =>
    ids.map((id, cell) => game.look(id!, game.grid.reelOf(cell), 'free'))
  const [, strips = []] = game.math.strips.values()
  expect(await begin()).toEqual(looks(rows(strips.slice(0, 5), [0, 0, 0, 0, 0], 3).flat()))
  await finish(table)
  const last = game.math.result('free')!.stages.at(-1)!.window
  expect(await begin()).toEqual(looks(last))
})
