import { describe, expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import type { GameDef } from '../../src/slotgame/definition'
import { nextRound } from '../../src/slotgame/flow'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID, type SlotResult } from '../../src/slotgame/protocol/game_pb'
import { GRID_5X4 } from '../../src/slotlib/standard'
import { Table } from './play_game'
import { rows, seen } from './reels'
import { watch } from './watch'

/** A game whose symbols look the same everywhere. */
const plain: GameDef = { ...velvet, look: undefined }
const { BS, FS } = rules.strips as Record<string, number[][]>

/** The free spins that a message of the server tells of, those of an interrupted round included. */
function spinsIn(message: GameMessage): SlotResult[] {
  if (message.msgid === EMSGID.eResultRecall) return message.result ? [message.result] : []
  if (message.msgid !== EMSGID.eConfigRecall) return []
  return message.recoverData?.bonusResultGroup.flatMap(({ slotResult }) => slotResult ?? []) ?? []
}

test('a module with four rows after one with three shows, marks and resumes four', async () => {
  const def: GameDef = {
    ...plain,
    modules: { FS2: { grid: GRID_5X4 } },
  }
  const grown: GameRules = {
    ...rules,
    strips: { BS: BS!, FS1: FS!, FS2: FS!.map((strip) => [...strip].reverse()) },
    moduleOf: (spin) => (spin === 1 ? 'FS1' : 'FS2'),
  }
  // The last cell of the first reel wins, which only four rows have.
  const amend = (message: GameMessage) => {
    for (const result of spinsIn(message))
      if (result.moduleId === 'FS2') for (const line of result.winLineGroup) line.pos = [4, 14]
  }
  const table = new Table(def, 3, { rules: [grown], amend })
  const { results } = table.server.test
  let game = await table.open()
  results.push('feature', 'win', 'win')
  game.controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  game.controller.press()

  await watch(table, 'F_SHOWWIN')
  expect(seen(game)).toEqual(rows(FS!, game.math.current!.stops, 3))
  await watch(table, 'F_SPINSTOPING')
  const four = async () => {
    await watch(table, 'F_SHOWWIN')
    const { stops, module, stages } = game.math.current!
    const shown = rows(grown.strips.FS2 as number[][], stops, 4)
    expect([module, seen(game)]).toEqual(['FS2', shown])
    expect(stages[0]!.winMap.flatMap((id, cell) => (id < 0 ? [] : [cell]))).toEqual([3, 7])
  }
  await four()
  table.server.disconnect()
  table.leave()
  game = await table.open()
  await four()

  results.push(...Array(60).fill('nothing'))
  await watch(table, 'SHOWWIN', 900)
  expect(seen(game)).toEqual(rows(BS!, game.math.current!.stops, 3))
})

test('a module without strips of its own turns those of the base game', async () => {
  const asked: string[] = []
  const amend = (message: GameMessage) => {
    if (message.msgid === EMSGID.eResultCall) asked.push(message.moduleId)
    if (message.msgid !== EMSGID.eResultRecall) return
    message.result!.moduleId = asked.at(-1)!
    message.nextModule = asked.length === 1 ? 'SG' : 'BS'
  }
  const table = new Table(plain, 3, { amend })
  const game = await table.open()
  table.server.test.results.push('nothing', 'nothing', 'nothing')
  for (let i = 0; i < 3; i++) {
    game.controller.press()
    await watch(table, 'IDLE')
    expect(seen(game)).toEqual(rows(BS!, game.math.current!.stops, 3))
  }
  expect(asked).toEqual(['BS', 'SG', 'BS'])
})

test('a module may have music of its own', async () => {
  const own = { modules: { FS: { music: 'own' } }, res: { ...plain.res, own: 'own.mp3' } }
  const table = new Table({ ...plain, ...own })
  const { controller } = await table.open()
  const sound = table.engine.sound as SilentSound
  const common = sound.playing
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  expect(await table.until(() => sound.playing === 'own.mp3', 2)).toBe(true)
  await table.until(() => {
    controller.press()
    return controller.state === 'WAIT'
  }, 300)
  expect(sound.playing).toBe(common)
})

describe.each<[name: string, def: Partial<GameDef>, own: Partial<GameRules>, results: string[], spins: string[]]>([
  [
    'an extra spin of a module that is not counted follows even the last free spin',
    { steps: { extra: () => 'RS' } },
    {
      strips: { BS: BS!, FS: FS!, RS: FS! },
      amend: ({ module, notes, awards }) => {
        if (module !== 'FS') return
        notes.spins = (notes.spins ?? 0) + 1
        if (notes.spins === 3) awards.push({ module: 'RS', times: 1, first: true })
      },
    },
    ['win', 'nothing', 'RS', 'win'],
    ['FS 1/3', 'FS 2/3', 'FS 3/3', 'RS 3/3'],
  ],
  [
    'spins won for another module wait for its turn, which begins with its page',
    { retrigger: 'perModule', flow: [...nextRound(), ...plain.flow] },
    {
      strips: { BS: BS!, FS1: FS!, FS2: FS! },
      amend: ({ module, awards }) => {
        if (module === 'FS1') awards.push({ module: 'FS2', times: 1 })
      },
    },
    ['FS2', 'FS2', 'FS2', 'win', 'nothing', 'win'],
    ['FS1 1/3', 'FS1 2/3', 'FS1 3/3', 'START', 'FS2 1/3', 'FS2 2/3', 'FS2 3/3'],
  ],
  [
    'a pick that is won again comes when the spins of the first are played',
    {
      retrigger: 'perModule',
      flow: [...nextRound(), ...plain.flow],
      picks: { F_WAIT_START: { mode: 2, items: 2, spins: [2, 1] } },
    },
    {
      strips: { BS: BS!, FS1: FS!, FS2: FS! },
      moduleOf: (_spin, award) => (award === 2 ? 'FS1' : 'FS2'),
      scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 1], opens: () => 'CB' }],
      picks: [
        {
          module: 'CB',
          mode: 'multiplier',
          count: 2,
          values: [
            { value: 1, spins: 2 },
            { value: 2, spins: 1 },
          ],
        },
      ],
    },
    ['feature', 'win', 'win'],
    ['FS1 1/2', 'FS1 2/2', 'START', 'FS2 1/1'],
  ],
])('%s', (_name, changes, own, results, spins) => {
  const scatters = [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 3] }]

  test.each([undefined, ...spins.slice(0, -1)])('lost at %s', async (lostAt) => {
    const table = new Table({ ...plain, ...changes }, 3, { rules: [{ ...rules, scatters, ...own }] })
    await table.open()
    table.server.test.results.push('feature', ...results)
    table.game.controller.press()
    await watch(table, 'F_WAIT_START')
    const seen = new Set<string>()
    const play = (until?: string) =>
      table.until(() => {
        const { math, controller } = table.game
        const { played, total } = math.freeSpins
        if (controller.state === 'F_WAIT') seen.add(`${math.current!.module} ${played}/${total}`)
        if (controller.state === 'F_WAIT_START') {
          if (seen.size) seen.add('START')
          if (math.module === 'CB') table.game.picks.pick(seen.size ? 1 : 0)
          else controller.pressPage()
        }
        return controller.state === 'WAIT' || (until !== undefined && seen.has(until))
      }, 200)
    if (lostAt) {
      await play(lostAt)
      table.server.disconnect()
      table.leave()
      await table.open()
    }
    expect([await play(), [...seen]]).toEqual([true, spins])
    table.game.controller.next()
    await table.until(() => false, 0.1)
    expect([table.rounds, table.player.credit]).toEqual([1, table.game.host.wallet.balance])
  })
})
