import { create, isFieldSet } from '@bufbuild/protobuf'
import { BinaryReader, WireType } from '@bufbuild/protobuf/wire'
import type { Port } from '../../src/platform/port'
import type { Outcome } from '../../src/slotgame/math/game_math'
import { baseOf, type GameRules, PRIZE_TIMES, type Strips } from '../../src/slotgame/math/game_rules'
import { seeded } from '../../src/slotgame/math/random'
import {
  duePick,
  freeSpin,
  isOver,
  nextModule,
  openRound,
  pickFor,
  priceOf,
  type Round,
  spinsLeft,
  takePick,
} from '../../src/slotgame/math/round'
import { decode, encode, type GameMessage, statusOnly } from '../../src/slotgame/protocol/codec'
import {
  CheckRecallSchema,
  ConfigCallSchema,
  ConfigRecallSchema,
  ECENTINTYPE,
  EMSGID,
  ESTATEID,
  LoginRecallSchema,
  OptionRecallSchema,
  type ResultCall,
  ResultRecallSchema,
  StateRecallSchema,
  Status_Code,
  StripsRecallSchema,
} from '../../src/slotgame/protocol/game_pb'
import type { GameServer } from './game_server'
import { arrivalNews, luckyDrawNews, poolNews } from './news'
import { recordOf } from './record'
import { hidden, PICK_MODES, slotResult } from './slot_result'
import type { PlayedSpin, Player } from './wallet'

/** What is kept of a player's game between visits. */
export interface GameNotes {
  /** The last base spin. Its round is here for as long as the player hasn't seen the jackpot that it has won. */
  last?: Outcome & { unseen?: Round }
  /** The stake by its indexes; kept with the round it belongs to. */
  betIndex?: number
  lineIndex?: number
  round?: Round
  /** The free spins of the round, until its win is booked. */
  spins?: PlayedSpin[]
}

/** A spin for the record of coins. */
export const playedSpin = ({ module, stops, total, fields }: Outcome): PlayedSpin => ({
  module,
  stops,
  win: total,
  strips: fields.stripIndex,
  multiplier: fields.multiplierAlone,
})

/** What has to be answered. */
const CALLS = [
  EMSGID.eLoginCall,
  EMSGID.eConfigCall,
  EMSGID.eStripsCall,
  EMSGID.eResultCall,
  EMSGID.eOptionCall,
  EMSGID.eCheckCall,
]

/** The module of free games while one of several bells is to be rung for them. */
const BELLS = 'SG'

/** Bytes of the longest message: a game's are short. One of countless parts would take long to read. */
const LONGEST = 500

/** One connection: a player in one game. Whatever is not due gets a status and changes nothing. */
export class Visitor {
  player?: Player
  private rules?: GameRules
  private notes: GameNotes = {}
  /** The game has all that it needs to play, and hears news. */
  private isReady = false
  /** A page up to version 1.5, which phones may have kept. */
  private isOld = false
  /** Coins told of and not acknowledged yet. */
  private readonly unanswered = new Map<number, number>()

  constructor(
    private readonly server: GameServer,
    private readonly port: Port,
    /** The same, for what may be said at once. */
    private readonly direct: Port,
    /** Hears whether a player has logged in here, or is here no more. */
    readonly onSeat?: (taken: boolean) => void,
  ) {
    port.onmessage = (frame) => {
      const message = frame.length > LONGEST ? undefined : decode(frame)
      if (message) this.handle(message)
    }
    port.onclose = () => this.leave()
  }

  drop(reason?: string): void {
    this.port.close(reason)
    this.leave()
  }

  private leave(): void {
    this.settle()
    this.server.forget(this)
  }

  private handle(message: GameMessage): void {
    const { kSuccess, kInvalid } = Status_Code
    if (this.server.wallet.failing) return this.putOff(message.msgid)
    if (message.msgid === EMSGID.eLoginCall) {
      // The game belongs to whoever opened it.
      this.settle()
      this.rules = undefined
      this.isReady = false
      this.notes = {}
      this.server.seat(this, this.server.wallet.byToken(message.token))
      const statusCode = this.player ? kSuccess : kInvalid
      return this.answer(create(LoginRecallSchema, { msgid: EMSGID.eLoginRecall, statusCode, token: message.token }))
    }
    // The login may have ended meanwhile, or moved to another device.
    const known = 'token' in message && this.player && this.server.wallet.byToken(message.token) === this.player
    switch (message.msgid) {
      case EMSGID.eConfigCall:
        this.isOld = Boolean(this.player?.place) && !isFieldSet(message, ConfigCallSchema.field.gameVersion)
        return this.configure(known ? message.gameid : '')
      case EMSGID.eStripsCall:
        return this.tellStrips(known ? this.rules : undefined)
      case EMSGID.eResultCall:
        return this.spin(known ? message : undefined)
      case EMSGID.eOptionCall:
        return this.pick(known ? message.optMode : 0, message.playerOptIndex)
      case EMSGID.eStateCall:
        if (known && message.stateid === ESTATEID.K_ENDGAME) this.finish()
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
        this.acknowledge(Number(message.tid))
    }
  }

  /** While nothing can be kept nothing is changed, so that nothing has to be undone. */
  private putOff(call: EMSGID): void {
    // What a game reports of its states is only good to know.
    if (call === EMSGID.eStateCall) this.direct.send(statusOnly(call, Status_Code.kSuccess))
    else if (CALLS.includes(call)) this.direct.send(statusOnly(call, Status_Code.kHostError))
  }

  private configure(gameid: string): void {
    const rules = this.server.rules(gameid)
    const { player } = this
    if (!rules || !player)
      return this.answer(create(ConfigRecallSchema, { msgid: EMSGID.eConfigRecall, statusCode: Status_Code.kInvalid }))
    this.rules = rules
    this.isReady = false
    player.games[gameid] ??= {}
    this.notes = player.games[gameid] as GameNotes
    this.settle()
    const { last } = this.notes
    // The balance has all coins but those of which the game will hear again, and which it adds then.
    this.unanswered.clear()
    const unheard = (player.arrivals ?? []).reduce((sum, { coins }) => sum + coins, this.unseen())
    const { given } = this.server.test
    this.answer(
      create(ConfigRecallSchema, {
        msgid: EMSGID.eConfigRecall,
        statusCode: Status_Code.kSuccess,
        isFreeGame: given !== undefined,
        freeGameInfo: given && { ...given, totalWin: BigInt(given.totalWin) },
        bet5Arr: [...rules.bets],
        line5Arr: [...linesOf(rules)],
        rateArr: [1],
        rateDefaultIndex: 0,
        languageList: ['eng'],
        languageDefaultIndex: 0,
        playerCent: BigInt(Math.max(0, player.credit - unheard)),
        lastRng: (last ?? firstSight(rules)).stops,
        // Without one some games show a window of their own.
        lastBsResult: last && slotResult(last),
        localJpList: rules.picks.some(({ mode }) => mode === 'prize')
          ? [{ awardList: Object.entries(PRIZE_TIMES).map(([id, pay]) => ({ id: Number(id), pay: BigInt(pay) })) }]
          : [],
        recoverData: this.record(),
        accountingUnit: 1,
      }),
    )
  }

  private tellStrips(rules: GameRules | undefined): void {
    this.isReady = rules !== undefined
    const listed = (reels: Strips) => reels.map((strip) => ({ stripArr: [...strip] }))
    this.answer(
      create(StripsRecallSchema, {
        msgid: EMSGID.eStripsRecall,
        statusCode: rules ? Status_Code.kSuccess : Status_Code.kInvalid,
        allstrips: Object.entries(rules?.strips ?? {}).map(([moduleId, reels]) => {
          const respins = (moduleId === baseOf(rules!) && rules!.respins?.strips) || []
          const sets = [...(rules!.sets?.[moduleId] ?? [reels]), ...respins]
          // A game with respins looks for all its strips there.
          return sets.length > 1 || rules!.respins
            ? { moduleId, multiStrips: sets.map((set) => ({ strips: listed(set) })) }
            : { moduleId, strips: listed(reels) }
        }),
      }),
    )
    this.tellPools()
  }

  /** The round that the player comes back to: an open one, or one whose end wasn't seen. */
  private get round(): Round | undefined {
    const { round, last } = this.notes
    return round ?? (this.isOld ? undefined : last?.unseen)
  }

  /** The same as a client resumes it. */
  private record() {
    const { rules, notes, round } = this
    if (!rules || !round) return undefined
    const { betIndex = 0, lineIndex = 0 } = notes
    return recordOf(rules, round, { betIndex, lineIndex, rateIndex: 0 }, this.isOld)
  }

  private spin(call: ResultCall | undefined): void {
    const { rules, player, notes, server } = this
    if (!call || !rules || !player) return this.refuse()
    const bet = rules.bets[call.bet]
    const lines = linesOf(rules)[call.line]
    if (!bet || !lines || call.rate !== 0) return this.refuse()
    const { round } = notes
    const isOpen = round !== undefined && !isOver(round)
    // Who asks for a free spin must not pay, and who wants to pay must not get a free one.
    const asksFree = call.moduleId !== baseOf(rules) && call.moduleId in rules.strips
    if (isOpen !== asksFree) return this.refuse()
    if (isOpen) {
      if (!spinsLeft(rules, round)) return this.refuse()
      const outcome = freeSpin(rules, round, server.random, server.test.wanted(round.stake))
      notes.spins = [...(notes.spins ?? []), playedSpin(outcome)]
      return this.reply(outcome, rules, round)
    }
    this.settle()
    const stake = { bet, total: bet * lines }
    if (stake.total > (server.wallet.maxBet?.(player) ?? Infinity)) return this.refuse()
    const choice = commandOf(call.moduleCommand)
    if (choice === undefined) return this.refuse()
    const ask = { choice, before: notes.last }
    const price = priceOf(rules, stake, ask)
    if (price === undefined) return this.refuse()
    if (player.credit < price) return this.refuse(Status_Code.kNoEnoughCredit)
    notes.round = openRound(rules, stake, server.random, server.test.wanted(stake), ask)
    server.wallet.move(player, -price, 'stake', { gameid: rules.id, stops: notes.round.base.stops })
    notes.betIndex = call.bet
    notes.lineIndex = call.line
    notes.last = notes.round.base
    this.reply(notes.round.base, rules, notes.round)
    server.feedJackpots(player, price)
    this.tellPools()
  }

  private reply(outcome: Outcome, rules: GameRules, round: Round): void {
    const running = round.due.find(({ module }) => module === round.running)
    this.save()
    this.answer(
      create(ResultRecallSchema, {
        msgid: EMSGID.eResultRecall,
        statusCode: Status_Code.kSuccess,
        result: slotResult(outcome),
        playerCent: BigInt(this.player!.credit),
        nextModule: nextModule(rules, round),
        curModulePlayTimes: running?.played ?? 0,
        curModuleTotalTimes: running?.total ?? 0,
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
    const rule = rules && round && pickFor(rules, round, PICK_MODES[mode], index)
    if (!rule)
      return this.answer(create(OptionRecallSchema, { msgid: EMSGID.eOptionRecall, statusCode: Status_Code.kInvalid }))
    const picked = takePick(rules, round, rule, index, server.random)
    // Bells that wait for the coins are named, or the answer would read like that to a bell.
    const bellsWait = picked.pay && duePick(rules, round)?.mode === 'spins'
    this.save()
    this.answer(
      create(OptionRecallSchema, {
        msgid: EMSGID.eOptionRecall,
        statusCode: Status_Code.kSuccess,
        playerOptIndex: index,
        ...hidden(picked, round),
        ...(picked.mode === 'game' && { triggerIndex: picked.value }),
        ...(picked.pay && { winOption: picked.value, pay: picked.pay }),
        winNextmodule: bellsWait ? BELLS : nextModule(rules, round),
      }),
    )
  }

  /** Coins of a round that were booked before the player saw its end, which the game shows again. */
  private unseen(): number {
    const { round, player } = this
    if (!round?.paid) return 0
    // Who has spent them meanwhile has seen them.
    if (round.won > player!.credit) this.forget()
    return this.round?.won ?? 0
  }

  private forget(): void {
    const { notes } = this
    notes.round = undefined
    if (notes.last) notes.last.unseen = undefined
  }

  /** The player has seen the end of the round. */
  private finish(): void {
    this.settle()
    const { round, last } = this.notes
    // An old page isn't told of a prize again, but it has shown this one to its end, too.
    if (!(round ?? last?.unseen)?.paid) return
    this.forget()
    this.save()
  }

  private settle(): void {
    if (this.rules && this.player) this.server.settle(this.player, this.rules.id)
  }

  private save(): void {
    if (this.player) this.server.wallet.keep(this.player, this.rules?.id)
  }

  // News

  /** Coins have arrived. The game hears of them until it says so. */
  tellCoins(tid: number, coins: number): void {
    this.unanswered.set(tid, coins)
    this.sendArrivals()
  }

  private acknowledge(tid: number): void {
    this.unanswered.delete(tid)
    const { player } = this
    if (!player?.arrivals?.some((one) => one.tid === tid)) return
    player.arrivals = player.arrivals.filter((one) => one.tid !== tid)
    this.save()
  }

  sendArrivals(): void {
    if (!this.isReady) return
    const won = this.player?.arrivals ?? []
    // Games take lucky draws only once they know that there are any.
    if (won.some(({ type }) => type === ECENTINTYPE.eLuckyDraw)) this.send(luckyDrawNews())
    for (const [tid, coins] of this.unanswered) this.send(arrivalNews({ tid, coins, type: ECENTINTYPE.eGeneral }))
    for (const arrival of won) this.send(arrivalNews(arrival))
  }

  private tellPools(): void {
    if (this.server.jackpots) this.tell(poolNews(this.server.jackpots))
  }

  /** Tells something unasked, which may be encoded already. */
  tell(news: Parameters<typeof encode>[0], frame?: Uint8Array): void {
    if (this.isReady) this.send(news, frame)
  }

  private answer(message: Parameters<typeof encode>[0]): void {
    if (this.send(message) && message.msgid !== EMSGID.eStateRecall) this.sendArrivals()
  }

  /** Answers whether the message has gone out at once. */
  private send(message: Parameters<typeof encode>[0], encoded = encode(message)): boolean {
    const { test } = this.server
    const fate = test.fates.get(message.msgid)
    test.fates.delete(message.msgid)
    const refusal = () => encode({ ...message, statusCode: Status_Code.kHostError } as typeof message)
    const frame = fate === 'refuse' ? refusal() : encoded
    if (fate === 'close') this.drop()
    if (typeof fate === 'object') test.later(fate.delay, () => this.port.send(frame))
    if (fate && fate !== 'refuse' && fate !== 'repeat') return false
    this.port.send(frame)
    if (fate === 'repeat') this.port.send(frame)
    return true
  }
}

const linesOf = ({ lineCount, lineCounts = [lineCount] }: GameRules): readonly number[] => lineCounts

/** What a new player finds on the reels: nothing that pays. */
function firstSight(rules: GameRules): Outcome {
  const stake = { bet: 1, total: rules.lineCount }
  return openRound(rules, stake, seeded(1), ({ total, awards }) => !total && !awards.length).base
}

/** The number that goes with a request, if the command that carries it can be read; 0 without one. */
function commandOf([command = new Uint8Array()]: readonly Uint8Array[]): number | undefined {
  try {
    const reader = new BinaryReader(command)
    let value = 0
    while (reader.pos < reader.len) {
      const [field, type] = reader.tag()
      if (field === 2 && type === WireType.Varint) value = reader.uint32()
      else reader.skip(type)
    }
    return value
  } catch {
    return undefined
  }
}
