import { create } from '@bufbuild/protobuf'
import type { Port } from '../../src/platform/port'
import type { Outcome } from '../../src/slotgame/math/game_math'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import {
  duePick,
  freeSpin,
  isOver,
  nextModule,
  openRound,
  type Round,
  spinsLeft,
  takePick,
} from '../../src/slotgame/math/round'
import { decode, encode, type GameMessage } from '../../src/slotgame/protocol/codec'
import {
  CentInAskSchema,
  CheckRecallSchema,
  ConfigRecallSchema,
  ECENTINTYPE,
  EMSGID,
  ESTATEID,
  LoginRecallSchema,
  OptionRecallSchema,
  RecoverDataSchema,
  ResultRecallSchema,
  StateRecallSchema,
  Status_Code,
  StripsRecallSchema,
} from '../../src/slotgame/protocol/game_pb'
import type { GameServer } from './game_server'
import { optionResult, slotResult } from './slot_result'
import type { Player } from './wallet'

/** What is kept of a player's game between visits. */
interface GameNotes {
  lastStops?: number[]
  /** The bet step by its index; kept with the round it belongs to. */
  betIndex?: number
  round?: Round
  /** Everything is played, but the win has not been booked. */
  unbooked?: boolean
}

const PICK_MODE = { spins: 1, multiplier: 2 } as const

/** One connection: a player in one game. Whatever is not due gets a status and changes nothing. */
export class Visitor {
  player?: Player
  onLeave?: () => void
  private rules?: GameRules
  private notes: GameNotes = {}
  /** Coins told of and not acknowledged yet. */
  private readonly unanswered = new Map<bigint, number>()

  constructor(
    private readonly server: GameServer,
    private readonly port: Port,
  ) {
    port.onmessage = (frame) => {
      const message = decode(frame)
      if (message) this.handle(message)
    }
    port.onclose = () => this.leave()
  }

  drop(): void {
    this.port.close()
    this.leave()
  }

  private leave(): void {
    if (this.notes.round && this.rules && isOver(this.rules, this.notes.round)) this.settle()
    this.onLeave?.()
  }

  private handle(message: GameMessage): void {
    const { kSuccess, kInvalid } = Status_Code
    if (message.msgid === EMSGID.eLoginCall) {
      this.player = this.server.wallet.byToken(message.token)
      const statusCode = this.player ? kSuccess : kInvalid
      return this.answer(create(LoginRecallSchema, { msgid: EMSGID.eLoginRecall, statusCode, token: message.token }))
    }
    // The login may have ended meanwhile, or moved to another device.
    const known = 'token' in message && this.player && this.server.wallet.byToken(message.token) === this.player
    switch (message.msgid) {
      case EMSGID.eConfigCall:
        return this.configure(known ? message.gameid : '')
      case EMSGID.eStripsCall:
        return this.answer(
          create(StripsRecallSchema, {
            msgid: EMSGID.eStripsRecall,
            statusCode: known && this.rules ? kSuccess : kInvalid,
            allstrips: Object.entries((known && this.rules?.strips) || {}).map(([moduleId, reels]) => ({
              moduleId,
              strips: reels.map((stripArr) => ({ stripArr: [...stripArr] })),
            })),
          }),
        )
      case EMSGID.eResultCall:
        return this.spin(known ? message : undefined)
      case EMSGID.eOptionCall:
        return this.pick(known ? message.optMode : 0, message.playerOptIndex)
      case EMSGID.eStateCall:
        if (known && message.stateid === ESTATEID.K_ENDGAME) this.settle()
        return this.answer(
          create(StateRecallSchema, { msgid: EMSGID.eStateRecall, statusCode: known ? kSuccess : kInvalid }),
        )
      case EMSGID.eCheckCall: {
        const same = known && BigInt(this.player!.credit) === message.curPlayerCent
        return this.answer(
          create(CheckRecallSchema, { msgid: EMSGID.eCheckRecall, statusCode: same ? kSuccess : kInvalid }),
        )
      }
      case EMSGID.eCentInReask:
        this.unanswered.delete(message.tid)
    }
  }

  private configure(gameid: string): void {
    const rules = this.server.rules(gameid)
    const { player } = this
    if (!rules || !player)
      return this.answer(create(ConfigRecallSchema, { msgid: EMSGID.eConfigRecall, statusCode: Status_Code.kInvalid }))
    this.rules = rules
    this.notes = (player.games[gameid] ??= {}) as GameNotes
    if (this.notes.round && isOver(rules, this.notes.round)) this.settle()
    this.answer(
      create(ConfigRecallSchema, {
        msgid: EMSGID.eConfigRecall,
        statusCode: Status_Code.kSuccess,
        bet5Arr: [...rules.bets],
        line5Arr: [rules.lineCount],
        rateArr: [1],
        rateDefaultIndex: 0,
        languageList: ['eng'],
        languageDefaultIndex: 0,
        playerCent: BigInt(player.credit),
        lastRng: this.notes.lastStops ?? rules.strips[Object.keys(rules.strips)[0]!]!.map(() => 0),
        recoverData: this.record(),
        accountingUnit: 1,
      }),
    )
  }

  /** The open round as a client resumes it. */
  private record() {
    const { rules, notes } = this
    const { round } = notes
    if (!rules || !round || isOver(rules, round)) return undefined
    const next = nextModule(rules, round)
    return create(RecoverDataSchema, {
      playerData: { betIndex: notes.betIndex ?? 0, lineIndex: 0, rateIndex: 0 },
      winCredit: Math.min(round.won, 0xffffffff),
      winCreditLong: BigInt(round.won),
      baseResult: slotResult(round.base, next),
      bonusResultGroup: [
        ...round.picks.map((picked) => ({ optionResult: optionResult(picked, next) })),
        ...(round.last ? [{ slotResult: slotResult(round.last, next) }] : []),
      ],
      curModule: round.last?.module ?? round.base.module,
      nextModule: next,
      bonusTimesCounter: round.last
        ? [{ moduleId: round.last.module, playedTimes: round.played, totalTimes: round.spins }]
        : [],
    })
  }

  private spin(call: { bet: number; line: number; rate: number } | undefined): void {
    const { rules, player, notes, server } = this
    const bet = rules?.bets[call?.bet ?? -1]
    if (!rules || !player || bet === undefined || call?.line !== 0 || call.rate !== 0) return this.refuse()
    const { round } = notes
    if (round && !isOver(rules, round)) {
      if (spinsLeft(rules, round) <= 0) return this.refuse()
      const stops = server.test.stops(rules, nextModule(rules, round), server.random)
      return this.reply(freeSpin(rules, round, server.random, stops), rules, round)
    }
    this.settle()
    const stake = { bet, total: bet * rules.lineCount }
    if (player.credit < stake.total) return this.refuse(Status_Code.kNoEnoughCredit)
    player.credit -= stake.total
    const stops = server.test.stops(rules, Object.keys(rules.strips)[0]!, server.random)
    notes.round = openRound(rules, stake, server.random, stops)
    notes.betIndex = call.bet
    notes.lastStops = notes.round.base.stops
    this.reply(notes.round.base, rules, notes.round)
  }

  private reply(outcome: Outcome, rules: GameRules, round: Round): void {
    const next = nextModule(rules, round)
    this.save()
    this.answer(
      create(ResultRecallSchema, {
        msgid: EMSGID.eResultRecall,
        statusCode: Status_Code.kSuccess,
        result: slotResult(outcome, next),
        playerCent: BigInt(this.player!.credit),
        nextModule: next,
        curModulePlayTimes: round.played,
        curModuleTotalTimes: round.spins,
      }),
    )
  }

  private refuse(statusCode = Status_Code.kInvalid): void {
    this.answer(
      create(ResultRecallSchema, {
        msgid: EMSGID.eResultRecall,
        statusCode,
        playerCent: this.player && BigInt(this.player.credit),
      }),
    )
  }

  private pick(mode: number, index: number): void {
    const { rules, server } = this
    const { round } = this.notes
    const due = rules && round && duePick(rules, round)
    if (!due || PICK_MODE[due.mode] !== mode || !(index >= 0 && index < due.count))
      return this.answer(create(OptionRecallSchema, { msgid: EMSGID.eOptionRecall, statusCode: Status_Code.kInvalid }))
    const { values } = takePick(rules, round, index, server.random)
    this.save()
    this.answer(
      create(OptionRecallSchema, {
        msgid: EMSGID.eOptionRecall,
        statusCode: Status_Code.kSuccess,
        playerOptIndex: index,
        ...(due.mode === 'multiplier' ? { multiplier: values } : { earnTimes: values }),
        winNextmodule: nextModule(rules, round),
      }),
    )
  }

  /** Books the win of a round with nothing left to play, once. */
  settle(): void {
    const { rules, player, notes, server } = this
    const { round } = notes
    if (!rules || !player || !round || !isOver(rules, round)) return
    notes.round = undefined
    player.credit += round.won
    this.save()
    server.wallet.finished?.({ player, gameid: rules.id, bet: round.stake.total, win: round.won })
  }

  private save(): void {
    if (this.player) this.server.wallet.save(this.player)
  }

  /** Coins have arrived. The game hears of them until it says so. */
  tellCoins(tid: bigint, coins: number): void {
    this.unanswered.set(tid, coins)
    this.sendCoins()
  }

  private sendCoins(): void {
    for (const [tid, coins] of this.unanswered)
      this.port.send(
        encode(
          create(CentInAskSchema, {
            msgid: EMSGID.eCentInAsk,
            type: ECENTINTYPE.eGeneral,
            tid,
            cent: BigInt(coins),
          }),
        ),
      )
  }

  private answer(message: Parameters<typeof encode>[0]): void {
    const { test } = this.server
    const fate = test.fates.get(message.msgid)
    test.fates.delete(message.msgid)
    const frame = encode(
      fate === 'refuse' ? ({ ...message, statusCode: Status_Code.kHostError } as typeof message) : message,
    )
    if (fate === 'drop') return
    if (fate === 'close') return this.drop()
    if (typeof fate === 'object') return test.later(fate.delay, () => this.port.send(frame))
    this.port.send(frame)
    if (fate === 'repeat') this.port.send(frame)
    if (message.msgid !== EMSGID.eStateRecall) this.sendCoins()
  }
}
