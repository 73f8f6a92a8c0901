import { create } from '@bufbuild/protobuf'
import { describe, expect, test, vi } from 'vitest'
import { type Port, portPair } from '../../src/platform/port'
import { singleCells, wholeReels } from '../../src/slotgame/math/cells'
import { evaluate } from '../../src/slotgame/math/game_math'
import type { GameRules, PickRule, Strips } from '../../src/slotgame/math/game_rules'
import { seeded } from '../../src/slotgame/math/random'
import { duePick, type Round } from '../../src/slotgame/math/round'
import { decode, encode, type GameMessage } from '../../src/slotgame/protocol/codec'
import {
  CentInReaskSchema,
  ConfigCallSchema,
  ECENTINTYPE,
  EMSGID,
  ESTATEID,
  LoginCallSchema,
  OptionCallSchema,
  ResultCallSchema,
  type SlotResult,
  StateCallSchema,
  Status_Code,
  StripsCallSchema,
} from '../../src/slotgame/protocol/game_pb'
import { Accounts } from '../accounts'
import { walletOf } from '../house'
import { MemoryStore } from '../store/memory'
import { GameServer } from './game_server'
import { Jackpots } from './jackpots'
import { PICK_MODES } from './slot_result'
import type { GameNotes } from './visitor'
import type { Player, Wallet } from './wallet'

type Reply<Id extends EMSGID> = Extract<GameMessage, { msgid: Id }>

/** Somebody at a game, who says what a client would say and hears everything. */
class Peer {
  readonly heard: GameMessage[] = []
  /** Whether there is a player behind the connection, as the server says each time. */
  readonly seats: boolean[] = []
  private readonly port: Port

  constructor(
    readonly server: GameServer,
    private token = 'token',
  ) {
    const [mine, theirs] = portPair()
    this.port = mine
    mine.onmessage = (frame) => this.heard.push(decode(frame)!)
    server.accept(theirs, (taken) => this.seats.push(taken))
  }

  say(message: Parameters<typeof encode>[0] | Uint8Array): Promise<void> {
    this.port.send(message instanceof Uint8Array ? message : encode(message))
    return new Promise((done) => setImmediate(done))
  }

  private async ask<Id extends EMSGID>(message: Parameters<typeof encode>[0], id: Id): Promise<Reply<Id>> {
    const from = this.heard.length
    await this.say(message)
    return this.heard.slice(from).find((one): one is Reply<Id> => one.msgid === id)!
  }

  logIn(token: string): Promise<void> {
    this.token = token
    const login = { memberId: '', password: '', machineId: '', token }
    return this.say(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login }))
  }

  async enter(gameid = 'test', gameVersion?: number) {
    const { token } = this
    await this.logIn(token)
    const config = await this.ask(
      create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, token, gameid, gameVersion }),
      EMSGID.eConfigRecall,
    )
    const strips = await this.ask(create(StripsCallSchema, { msgid: EMSGID.eStripsCall, token }), EMSGID.eStripsRecall)
    return { config, strips }
  }

  spin(moduleId = 'BS', { bet = 0, line = 0, command = 0 } = {}) {
    const moduleCommand = command ? [new Uint8Array([8, 2, 16, command])] : []
    const call = { token: this.token, moduleId, bet, line, rate: 0, moduleCommand }
    return this.ask(create(ResultCallSchema, { msgid: EMSGID.eResultCall, ...call }), EMSGID.eResultRecall)
  }

  pick(optMode: number, playerOptIndex: number) {
    const call = { token: this.token, optMode, playerOptIndex }
    return this.ask(create(OptionCallSchema, { msgid: EMSGID.eOptionCall, ...call }), EMSGID.eOptionRecall)
  }

  report(stateid: ESTATEID) {
    const call = { token: this.token, stateid }
    return this.ask(create(StateCallSchema, { msgid: EMSGID.eStateCall, ...call }), EMSGID.eStateRecall)
  }

  leave(): Promise<void> {
    this.port.close()
    return new Promise((done) => setImmediate(done))
  }
}

const START = 1_000_000

function house(rules: GameRules) {
  const player: Player = { memberid: 'p1', credit: START, games: {} }
  const other: Player = { memberid: 'p2', credit: START, games: {} }
  const players: Record<string, Player> = { token: player, other }
  const wallet: Wallet = {
    byToken: (token) => players[token],
    move: (player, coins) => {
      player.credit += coins
    },
    keep: () => {},
    maxBet: () => 30,
  }
  return { player, other, server: new GameServer(wallet, [rules], seeded(4)) }
}

const SCATTER = 1
const reels: Strips = [
  [2, 3, 1, 4, 5, 0, 6, 3, 2, 6],
  [3, 4, 2, 1, 5, 0, 6, 4, 6, 2],
  [4, 1, 3, 2, 0, 5, 6, 3, 5, 6],
]
const turned = reels.map((strip) => strip.toReversed())

/** Three reels on which every mechanism comes often. */
const plain: GameRules = {
  id: 'test',
  cols: 3,
  rows: 3,
  lineCount: 10,
  bets: [1, 3],
  wild: 0,
  pays: [[], [], [0, 1, 5], [0, 1, 4], [0, 0, 3], [0, 0, 2], [0, 0, 1]],
  scatters: [{ symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 3] }],
  strips: { BS: reels, FS1: reels, FS2: turned },
  cap: 30,
  picks: [],
}
const one = { BS: reels, FS1: turned }
const always = (value: number) => [{ value, weight: 1 }]
const prizes: PickRule = {
  mode: 'prize',
  module: 'JP',
  count: 12,
  values: [4, 3, 2, 1].map((value) => ({ value, weight: 5 - value })),
}

/** One for each kind of game that is to come. */
const KINDS: [name: string, rules: Partial<GameRules>][] = [
  ['adds to the free spins', { strips: one }],
  [
    'opens a pick for every free game',
    {
      scatters: [{ symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 1], opens: () => 'CB' }],
      picks: [
        {
          mode: 'multiplier',
          module: 'CB',
          count: 2,
          values: [
            { value: 1, spins: 4 },
            { value: 1, spins: 2 },
          ],
        },
      ],
      moduleOf: (_spin, award) => (award === 4 ? 'FS1' : 'FS2'),
      modules: { FS2: { multiplier: { values: always(3), ofWilds: true } } },
    },
  ],
  [
    'wins the next round',
    {
      scatters: [
        {
          symbol: SCATTER,
          pays: [0, 0, 2],
          spins: [0, 0, 3],
          opens: ({ module }) => ({ BS: 'FS1', FS1: 'FS2' })[module],
        },
      ],
      modules: { FS2: { puts: [{ symbol: 0, places: wholeReels([1, 2], 3), count: always(1) }] } },
    },
  ],
  [
    'wins a module by each scatter',
    {
      scatters: [
        { symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 2], opens: () => 'FS1' },
        { symbol: 6, pays: [0, 0, 1], spins: [0, 0, 2], opens: () => 'FS2' },
      ],
    },
  ],
  [
    'fills a meter',
    {
      amend: ({ module, window, notes, fields, awards }) => {
        if (module !== 'FS1') return
        const before = notes.icons ?? 0
        notes.icons = before + window.flat().filter((symbol) => symbol === 5).length
        fields.iconAccumulate = notes.icons
        if (before < 3 && notes.icons >= 3) awards.push({ module: 'FS2', times: 2 })
      },
    },
  ],
  [
    'locks cells that were picked',
    {
      picks: [0, 1].map(() => ({
        mode: 'cell' as const,
        count: 4,
        values: singleCells([1, 2], 2).map(([value]) => ({ value: value! })),
      })),
      moduleOf: (_spin, _award, cells) => (cells.some((cell) => cell > 20) ? 'FS2' : 'FS1'),
    },
  ],
  [
    'offers a mystery, and coins',
    {
      scatters: [
        {
          symbol: SCATTER,
          pays: [0, 0, 2],
          spins: [0, 0, 1],
          opens: ({ module }) => (module === 'BS' ? 'SG' : module),
        },
      ],
      picks: [
        {
          mode: 'spins',
          module: 'SG',
          count: 2,
          values: [{ value: 4 }, { value: 2 }],
          or: {
            mode: 'game',
            from: 2,
            count: 1,
            values: [
              { value: 4, spins: 4, weight: 1 },
              { value: 5, spins: 2, weight: 1 },
            ],
          },
        },
        prizes,
      ],
      moduleOf: (_spin, award) => (award === 4 ? 'FS1' : 'FS2'),
      amend: ({ awards }, random) => {
        if (random() < 0.05) awards.push({ module: 'JP', times: 1, first: true })
      },
    },
  ],
  [
    'cascades, and is lucky at times',
    {
      strips: one,
      pays: [[], [], [0, 0, 5], [0, 0, 4], [0, 0, 3]],
      cascades: true,
      modules: { FS1: { trails: [{ values: [1, 2, 5], weight: 1 }] } },
      amend: ({ awards, fields }, random) => {
        if (random() > 0.03) return
        fields.randomBonusTimes = 2
        awards.push({ module: 'FS1', times: 2 })
      },
    },
  ],
  [
    'adds a spin to the last one',
    {
      scatters: [{ symbol: SCATTER, pays: [0, 0, 2], spins: [0, 0, 3], opens: () => 'FS1' }],
      amend: ({ module, window, awards }) => {
        if (module === 'FS1' && window[1]!.includes(0)) awards.push({ module: 'FS2', times: 1, first: true })
      },
    },
  ],
  [
    'sells respins',
    {
      strips: one,
      path: { 2: always(2), 3: always(5), 4: always(1) },
      sets: { BS: [reels, turned] },
      drawSet: (random) => (random() < 0.5 ? 0 : 1),
      respins: {
        strips: [
          [reels[0]!, reels[1]!],
          [turned[0]!, turned[1]!],
        ],
        open: (_spin, random) => (random() < 0.5 ? [1, 2] : undefined),
        price: () => 7,
      },
    },
  ],
  [
    'changes symbols on strips of the own choice',
    {
      sets: { BS: [reels, turned] },
      scatters: [
        {
          symbol: SCATTER,
          pays: [0, 0, 2],
          spins: [0, 0, 3],
          opens: ({ module, set }) => (module === 'BS' ? `FS${set + 1}` : module),
        },
      ],
      modules: { FS1: { bothWays: true, change: { symbols: [2, 3], to: always(4) } } },
    },
  ],
  [
    'pays cells and stacks',
    {
      cellPays: { 5: 1 },
      stackPays: { 6: [2, 9] },
      strips: { BS: reels.map((strip) => [6, 6, 6, ...strip]), FS1: reels },
    },
  ],
]

/** The credits of all pays that a result tells, which must be its own. */
function paid(result: SlotResult, bet: number): number {
  const lines = [...result.winLineGroup, ...result.cascadeResult.flatMap((step) => step.winLineGroup)]
  for (const { credit, creditLong } of lines) expect(BigInt(credit)).toBe(creditLong)
  const inBets = [...result.positionPay, ...result.reelStackPay.map(({ pay }) => pay)]
  const sum = lines.reduce((all, { credit }) => all + credit, 0) + inBets.reduce((all, pay) => all + pay, 0) * bet
  expect(result.credit).toBe(BigInt(sum))
  const types = result.winLineGroup.map(({ winLineType }) => winLineType)
  expect(types.lastIndexOf(2)).toBe(types.filter((type) => type === 2).length - 1)
  return sum
}

describe('a game that', () => {
  test.each(KINDS)('%s pays every coin once, wherever its rounds are interrupted', async (_name, own) => {
    const rules: GameRules = { ...plain, ...own }
    const { player, server } = house(rules)
    const random = seeded(9)
    let peer = new Peer(server)
    await peer.enter()
    let balance = START
    const free: Record<string, number> = {}
    for (let rounds = 0; rounds < 1500; rounds++) {
      const bet = Math.floor(random() * 2)
      const step = rules.bets[bet]!
      const { last } = (player.games.test ?? {}) as {
        last?: { fields: { respinCosts?: number[]; respinReels: number[] } }
      }
      const price = rules.respins && random() < 0.5 ? last?.fields.respinCosts?.[0] : undefined
      const command = price ? Math.min(...last!.fields.respinReels) + 1 : rules.sets && !rules.respins ? rounds % 2 : 0
      let reply = await peer.spin('BS', { bet, command })
      balance -= step * (price ?? rules.lineCount)
      let won = 0
      let next = ''
      const played: Record<string, number> = {}
      const awarded: Record<string, number> = {}
      const take = () => {
        expect([reply.statusCode, reply.playerCent]).toEqual([Status_Code.kSuccess, BigInt(balance)])
        won += paid(reply.result!, step)
        next = reply.nextModule
        for (const { moduleId, times } of reply.result!.winBonusGroup)
          awarded[moduleId] = (awarded[moduleId] ?? 0) + times
      }
      take()
      const round = () => (player.games.test as { round?: Round }).round
      for (;;) {
        if (random() < 0.1) {
          await peer.leave()
          player.games.test = JSON.parse(JSON.stringify(player.games.test))
          peer = new Peer(server)
          const { config } = await peer.enter()
          if (next === 'BS') break
          const { winCreditLong, nextModule, bonusTimesCounter, bonusResultGroup } = config.recoverData!
          expect([winCreditLong, nextModule]).toEqual([BigInt(won), next])
          for (const { moduleId, playedTimes } of bonusTimesCounter)
            if (moduleId in rules.strips) expect([moduleId, playedTimes]).toEqual([moduleId, played[moduleId] ?? 0])
          expect(bonusResultGroup.filter(({ slotResult }) => slotResult).length).toBe(
            Object.keys(played).length ? 1 : 0,
          )
        }
        if (next === 'BS') break
        const due = duePick(rules, round()!)
        if (due) {
          const rule = due.or && random() < 0.5 ? due.or : due
          const mode = Number(Object.keys(PICK_MODES).find((one) => PICK_MODES[Number(one)] === rule.mode))
          const answer = await peer.pick(mode, (rule.from ?? 0) + Math.floor(random() * rule.count))
          // What was picked already is not there any more.
          if (answer.statusCode !== Status_Code.kSuccess) continue
          won += answer.pay
          next = answer.winNextmodule
          continue
        }
        reply = await peer.spin(next, { bet })
        take()
        const { moduleId } = reply.result!
        played[moduleId] = (played[moduleId] ?? 0) + 1
        free[moduleId] = (free[moduleId] ?? 0) + 1
      }
      if (!rules.picks.length) expect(played).toEqual(awarded)
      if (random() < 0.5) await peer.report(ESTATEID.K_ENDGAME)
      balance += won
    }
    await peer.leave()
    expect(player.credit).toBe(balance)
    expect(Object.keys(free).sort()).toEqual(Object.keys(rules.strips).slice(1))
  })
})

/** Everything that may not change when something is refused. */
const stateOf = (player: Player) => JSON.parse(JSON.stringify(player))

describe('what is not due is refused and changes nothing:', () => {
  const picks: PickRule[] = [{ mode: 'spins', count: 3, values: [{ value: 2 }, { value: 3 }, { value: 4 }] }]
  /** How far the round is: not begun, at its pick, or at its free spins. */
  const at = async (place: 'start' | 'pick' | 'free') => {
    const { player, other, server } = house({ ...plain, picks })
    const peer = new Peer(server)
    await peer.enter()
    if (place !== 'start') {
      server.test.results.push('feature')
      await peer.spin()
    }
    if (place === 'free') await peer.pick(1, 0)
    return { player, other, server, peer }
  }
  test.each<[string, 'start' | 'pick' | 'free', (peer: Peer) => Promise<{ statusCode: Status_Code }>]>([
    ['a bet that there is not', 'start', (peer) => peer.spin('BS', { bet: 2 })],
    ['a bet below the first', 'start', (peer) => peer.spin('BS', { bet: -1 })],
    ['a line that there is not', 'start', (peer) => peer.spin('BS', { line: 1 })],
    ['a free spin that nobody won', 'start', (peer) => peer.spin('FS1')],
    ['a pick that nobody won', 'start', (peer) => peer.pick(1, 0)],
    ['a spin before the pick', 'pick', (peer) => peer.spin('FS1')],
    ['a pick of something else', 'pick', (peer) => peer.pick(2, 0)],
    ['an item that there is not', 'pick', (peer) => peer.pick(1, 3)],
    ['an item below the first', 'pick', (peer) => peer.pick(1, -1)],
    ['a paid spin while free ones are owed', 'free', (peer) => peer.spin('BS')],
    ['another pick', 'free', (peer) => peer.pick(1, 0)],
  ])('%s', async (_name, place, ask) => {
    const { player, peer } = await at(place)
    const before = stateOf(player)
    expect((await ask(peer)).statusCode).toBe(Status_Code.kInvalid)
    expect(stateOf(player)).toEqual(before)
  })

  test('a respin without an offer, and a set of strips that there is not', async () => {
    for (const own of [
      { sets: { BS: [reels, turned] } },
      { respins: { strips: [reels], open: () => undefined, price: () => 1 } },
    ]) {
      const { player, server } = house({ ...plain, ...own })
      const peer = new Peer(server)
      await peer.enter()
      expect((await peer.spin('BS', { command: 2 })).statusCode).toBe(Status_Code.kInvalid)
      expect(player.credit).toBe(START)
    }
  })

  test('the free spins of another player, after a new login', async () => {
    const { player, other, peer } = await at('free')
    const before = stateOf(player)
    await peer.logIn('other')
    expect((await peer.spin('FS1')).statusCode).toBe(Status_Code.kInvalid)
    expect([stateOf(player), other.credit]).toEqual([before, START])
  })

  test('whatever a stranger asks, and frames that are no message', async () => {
    const { player, server, peer } = await at('free')
    const before = stateOf(player)
    const stranger = new Peer(server, 'nobody')
    const { config, strips } = await stranger.enter()
    const answers = [config, strips, await stranger.spin('FS1'), await stranger.pick(1, 0), await stranger.report(18)]
    expect(answers.map(({ statusCode }) => statusCode)).toEqual(Array(5).fill(Status_Code.kInvalid))
    for (const frame of [[], [8, 106], [8, 106, 18, 200], [255, 255], [8, 99]]) await peer.say(new Uint8Array(frame))
    expect(stateOf(player)).toEqual(before)
  })
})

test('a new player finds reels on which nothing was won, and no last result', async () => {
  const { server } = house(plain)
  const { config, strips } = await new Peer(server).enter()
  const stake = { bet: 1, total: plain.lineCount }
  const { total, awards } = evaluate(plain, 'BS', config.lastRng, stake, () => 0)
  expect([config.lastBsResult, total, awards]).toEqual([undefined, 0, []])
  expect(strips.allstrips.map(({ moduleId }) => moduleId)).toEqual(['BS', 'FS1', 'FS2'])
})

describe('a record of an interrupted round has', () => {
  const values = [{ value: 2 }, { value: 5 }]
  const picks: PickRule[] = [
    { mode: 'multiplier', count: 2, values },
    { mode: 'spins', count: 2, values },
  ]
  const multiplier = { multiplierChoice: 0, multiplierOptions: [2, 5] }
  const times = { timesChoice: 1, timesOptions: [2, 5], winBonusGroup: [{ moduleId: 'FS1', times: 5 }] }

  test.each([
    ['all picks together', undefined, undefined, [{ optionResult: { ...multiplier, ...times } }]],
    ['the same for newer pages of our own', 'here', 2, [{ optionResult: { ...multiplier, ...times } }]],
    ['each pick for older ones', 'here', undefined, [{ optionResult: multiplier }, { optionResult: times }]],
  ])('%s, and the last free spin', async (_name, place, gameVersion, told) => {
    const { server, player } = house({ ...plain, picks })
    Object.assign(player, { place })
    const visit = async () => {
      const peer = new Peer(server)
      const { recoverData } = (await peer.enter('test', gameVersion)).config
      return { peer, record: recoverData! }
    }
    const first = await visit()
    server.test.results.push('feature', 'nothing', 'win')
    await first.peer.spin('BS', { bet: 1 })
    await first.peer.leave()
    const second = await visit()
    expect(second.record).toMatchObject({ playerData: { betIndex: 1 }, curModule: 'BS', nextModule: 'FS1' })
    expect(second.record.bonusResultGroup).toEqual([])
    await second.peer.pick(2, 0)
    await second.peer.pick(1, 1)
    await second.peer.spin('FS1')
    const { result } = await second.peer.spin('FS1')
    await second.peer.leave()
    const { record } = await visit()
    expect(record).toMatchObject({
      curModule: 'FS1',
      bonusResultGroup: [...told, { slotResult: result }],
      bonusTimesCounter: [
        { moduleId: 'FS1', playedTimes: 2, totalTimes: 5 },
        { moduleId: 'FS2', playedTimes: 0, totalTimes: 0 },
      ],
    })
  })

  test('the last spin of each module at its place, where the game wants them, also when one wasn’t kept', async () => {
    const moduleOf = (spin: number) => (spin === 1 ? 'FS1' : 'FS2')
    const { server, player } = house({ ...plain, tellsEach: true, counters: ['FS2', 'FS1'], moduleOf })
    const peer = new Peer(server)
    await peer.enter()
    server.test.results.push('feature', 'nothing', 'nothing')
    await peer.spin()
    const spins = [(await peer.spin('FS1')).result, (await peer.spin('FS2')).result]
    await peer.leave()
    const told = async () => {
      const again = new Peer(server)
      const { bonusResultGroup, bonusTimesCounter } = (await again.enter()).config.recoverData!
      await again.leave()
      expect(bonusTimesCounter.map(({ moduleId }) => moduleId)).toEqual(['FS2', 'FS1'])
      return bonusResultGroup.map(({ slotResult }) => slotResult)
    }
    expect(await told()).toEqual(spins)
    delete (player.games.test as { round: Round }).round.earlier
    expect(await told()).toEqual([undefined, spins[1]])
  })
})

test('coins are turned until one prize shows three times, which is paid once', async () => {
  const { player, server } = house({
    ...plain,
    picks: [prizes],
    amend: ({ awards }) => awards.push({ module: 'JP', times: 1, first: true }),
  })
  const peer = new Peer(server)
  await peer.enter()
  const { nextModule, result } = await peer.spin()
  expect(nextModule).toBe('JP')
  for (let coin = 0; coin < 12; coin++) {
    const { winOption, pay, jp414Option, winNextmodule } = await peer.pick(5, coin)
    const shown = jp414Option.filter((prize) => prize === jp414Option[coin]).length
    expect(jp414Option.filter((prize) => prize)).toHaveLength(coin + 1)
    expect([winOption, winNextmodule]).toEqual(shown === 3 ? [jp414Option[coin], 'BS'] : [0, 'JP'])
    if (!winOption) continue
    expect(pay).toBe([5, 20, 200, 400][winOption - 1]! * 10)
    expect((await peer.pick(5, 11)).statusCode).toBe(Status_Code.kInvalid)
    await peer.report(ESTATEID.K_ENDGAME)
    return expect(player.credit).toBe(START - 10 + Number(result!.credit) + pay)
  }
  throw new Error('nothing was won')
})

test('bells that wait for coins are named when these have won, or their answer would read like that to a bell', async () => {
  const bells: PickRule = { mode: 'spins', count: 2, values: [{ value: 2 }, { value: 5 }] }
  const { server } = house({
    ...plain,
    picks: [bells, prizes],
    amend: ({ awards }) => awards.push({ module: '', times: 1 }, { module: 'JP', times: 1, first: true }),
  })
  const peer = new Peer(server)
  await peer.enter()
  await peer.spin()
  const next = ['JP']
  for (let coin = 0; next.at(-1) === 'JP'; coin++) next.push((await peer.pick(5, coin)).winNextmodule)
  expect([next.at(-1), (await peer.pick(1, 0)).winNextmodule]).toEqual(['SG', 'FS1'])
})

test('a prize comes back until its end was seen, on whatever page, and whatever version has kept it', async () => {
  const amend: GameRules['amend'] = ({ awards }) => awards.push({ module: 'JP', times: 1 })
  const { server, player } = house({ ...plain, picks: [prizes], amend })
  Object.assign(player, { place: 'here' })
  const visit = async (gameVersion?: number) => {
    const peer = new Peer(server)
    return { peer, record: (await peer.enter('test', gameVersion)).config.recoverData }
  }
  const win = async (peer: Peer) => {
    await peer.spin()
    for (let coin = 0; !(await peer.pick(5, coin)).winOption; coin++);
  }
  const { peer } = await visit(2)
  await win(peer)
  await peer.leave()
  const { unseen } = (player.games.test as GameNotes).last!
  for (const key of ['locked', 'hidden']) Reflect.deleteProperty(unseen!, key)
  const again = await visit(2)
  expect(again.record).toMatchObject({ winCreditLong: BigInt(unseen!.won) })
  await again.peer.leave()

  const older = await visit()
  await win(older.peer)
  await older.peer.report(ESTATEID.K_ENDGAME)
  await older.peer.leave()
  expect((await visit(2)).record).toBeUndefined()
})

test('a round that was kept by an older version goes on', async () => {
  const { player, server } = house({ ...plain, strips: one })
  const base = { module: 'BS', stops: [2, 3, 1], wins: [], total: 20, spins: 3 }
  const last = { ...base, module: 'FS1', total: 5, spins: 0 }
  const round = { stake: { bet: 1, total: 10 }, base, won: 25, picks: [], played: 2, spins: 3, award: 3, multiplier: 1 }
  player.games.test = { lastStops: [2, 3, 1], betIndex: 0, round: { ...round, last } }
  const peer = new Peer(server)
  const { recoverData } = (await peer.enter()).config
  expect(recoverData).toMatchObject({
    winCreditLong: 25n,
    curModule: 'FS1',
    bonusTimesCounter: [{ moduleId: 'FS1', playedTimes: 2, totalTimes: 3 }],
  })
  server.test.results.push('win')
  const { result, nextModule } = await peer.spin('FS1')
  expect(nextModule).toBe('BS')
  await peer.leave()
  expect(player.credit).toBe(START + 25 + Number(result!.credit))
})

test('the record of coins has each spin of a round, and no line for a spin that brought nothing', async () => {
  const { server } = house({ ...plain, strips: one })
  const move = vi.spyOn(server.wallet, 'move')
  const peer = new Peer(server)
  await peer.enter()
  server.test.results.push('nothing', 'feature', 'win', 'nothing', 'win')
  await peer.spin()
  const played = [await peer.spin()]
  while (played.at(-1)!.nextModule !== 'BS') played.push(await peer.spin('FS1'))
  await peer.leave()
  const spins = played.map(({ result }) => ({
    module: result!.moduleId,
    stops: result!.rng,
    win: Number(result!.credit),
  }))
  expect(spins).toHaveLength(4)
  expect(move.mock.calls.map(([, , reason]) => reason)).toEqual(['stake', 'stake', 'win'])
  expect(move.mock.lastCall).toMatchObject([{}, spins.reduce((sum, { win }) => sum + win, 0), 'win', { spins }])
})

test('nobody stakes more than their level allows', async () => {
  const { server, player } = house({ ...plain, bets: [3, 4] })
  const peer = new Peer(server)
  await peer.enter()
  const answers = [await peer.spin('BS', { bet: 1 }), await peer.spin()]
  expect(answers.map(({ statusCode }) => statusCode)).toEqual([Status_Code.kInvalid, Status_Code.kSuccess])
  expect(player.credit).toBe(START - 30)
})

test('the newest login of a player ends the older ones, and a wrong one leaves nobody behind the connection', async () => {
  const { server, player } = house(plain)
  const [one, other] = [new Peer(server), new Peer(server)]
  await one.enter()
  await other.enter()
  expect([one.seats, other.seats, server.serves(player)]).toEqual([[true, false], [true], true])
  await other.logIn('nobody')
  expect([other.seats, server.serves(player)]).toEqual([[true, false], false])
})

describe('a jackpot', () => {
  const turn = () => new Promise((done) => setImmediate(done))
  let seconds = 1_000
  /** A server and a player who has fed the pools so far. */
  async function fed(values: number[], store = new MemoryStore()) {
    const accounts = new Accounts({ store, random: () => 0.999, now: () => seconds })
    const jackpots = new Jackpots(accounts)
    await jackpots.refresh()
    const server = new GameServer(walletOf(accounts), [plain], seeded(4), jackpots)
    accounts.onJackpot = (...jackpot) => server.payJackpot(...jackpot)
    const player = accounts.create(await accounts.number(), 'd', `device/${crypto.randomUUID()}`)
    const token = accounts.login(player)
    jackpots.pools.forEach(({ id, value }) => {
      if (values[id]) accounts.book.add(player, `ever/sum/pool/${id}/0`, values[id] - value)
    })
    await turn()
    return { accounts, jackpots, server, player, token, store, values: () => jackpots.pools.map(({ value }) => value) }
  }
  const told = (from: Peer) => from.heard.filter((one) => one.msgid === EMSGID.eCentInAsk)

  test('grows with every stake, on all servers and over a restart; nobody is told what isn’t stored', async () => {
    const { jackpots, player, store, accounts, values } = await fed([1000, 6000, 60_000, 600_000])
    const stake = (pools: Jackpots, from: Player) => {
      expect(pools.feed(from, 5000)).toEqual([])
      return turn()
    }
    const other = await fed([], store)
    await stake(jackpots, player)
    expect([values()[0], other.values()[0]]).toEqual([1000, 1000])
    seconds++
    await stake(jackpots, player)
    await other.jackpots.refresh()
    expect([values()[0], other.values()[0]]).toEqual([1020, 1020])
    await stake(other.jackpots, other.player)
    await jackpots.refresh()
    expect(values()[0]).toBe(1030)
    await stake(jackpots, player)
    await accounts.book.close()
    expect((await fed([], store)).values()).toEqual([1040, 6020, 60_012, 600_008])
  })

  test('goes once to the player who fills it, who hears of it until they say so', async () => {
    const { server, player, token, values } = await fed([4995.499])
    const { credit } = player
    const peer = new Peer(server, token)
    await peer.enter()
    server.test.results.push('nothing', 'nothing', 'nothing')
    await peer.spin()
    await turn()
    const { tid, cent, type, poolId } = told(peer)[0]!
    expect([type, poolId, cent, player.credit]).toEqual([ECENTINTYPE.eJackpot, 0, 4995n, credit - 10 + 4995])
    expect(values()[0]).toBe(500)

    expect((await peer.spin()).playerCent).toBe(BigInt(credit - 20) + cent)
    await peer.leave()
    // The game adds the coins when it hears of them again.
    const again = new Peer(server, token)
    expect((await again.enter()).config.playerCent).toBe(BigInt(credit - 20))
    expect(told(again)[0]).toMatchObject({ tid, cent })
    await again.say(create(CentInReaskSchema, { msgid: EMSGID.eCentInReask, type, tid }))
    const before = told(again).length
    expect((await again.spin()).playerCent).toBe(BigInt(credit - 30) + cent)
    expect([told(again).length, player.credit]).toEqual([before, credit - 30 + Number(cent)])
  })

  test('that two servers see full falls once, and is paid though its winner’s server dies', async () => {
    const one = await fed([4000])
    const other = await fed([], one.store)
    await Promise.all([one.jackpots.win(one.player, 0), other.jackpots.win(other.player, 0)])
    await turn()
    const won = [one, other].map(({ player }) => player.credit - 100_000).sort((a, b) => a - b)
    expect(won).toEqual([0, 4000])
    const paidIn = async () => (await one.store.list('ever/sum/pool/0/')).length
    expect(await paidIn()).toBeGreaterThan(0)
    await one.jackpots.sweep()
    expect(await paidIn()).toBe(0)
    const post = { key: `post/${one.player.memberid}/0.7`, text: '{"pool":0,"coins":70}' }
    await one.store.commit([{ id: 'died', puts: [post] }])
    const { credit } = one.player
    await Promise.all([one.accounts.collect(one.player), one.accounts.collect(one.player)])
    expect(one.player.credit).toBe(credit + 70)
  })

  test('that is full is tried for by one player at a time, and falls again when it is full again', async () => {
    const store = new MemoryStore()
    const { server, player, token, values } = await fed([4995.499], store)
    const peer = new Peer(server, token)
    await peer.enter()
    const tries = vi.spyOn(store, 'commit')
    const news = () => peer.heard.filter(({ msgid }) => msgid === EMSGID.eJackpotInfo).length
    const before = news()
    for (const jackpots of [1, 2]) {
      for (let stakes = 0; stakes < 100; stakes++) server.feedJackpots(player, 25_000)
      await turn()
      const wanted = tries.mock.calls.flatMap(([changes]) =>
        changes.filter(({ puts }) => puts.some(({ key }) => key === 'pool/0')),
      )
      expect([wanted.length, player.arrivals?.length, news() - before]).toEqual([jackpots, jackpots, jackpots])
    }
    expect(values()[0]).toBe(500)
  })

  test('that is nearly full is told to all, once', async () => {
    const { server, token, accounts } = await fed([0, 0, 490_000])
    const friend = accounts.login(accounts.create(await accounts.number(), 'friend', 'device/friend'))
    const [one, other] = [new Peer(server, token), new Peer(server, friend)]
    await one.enter()
    await other.enter()
    await one.spin()
    await one.spin()
    for (const { heard } of [one, other])
      expect(heard.filter(({ msgid }) => msgid === EMSGID.eJackpotNotify)).toMatchObject([{ type: 0, poolId: 2 }])
  })
})
