import { create, isFieldSet } from '@bufbuild/protobuf'
import { fault, type Timer } from '../engine'
import { ErrorCode } from '../lib/error_code'
import { CentFormat } from '../lib/lib_func'
import type { Port } from '../platform/port'
import type { Game } from './game'
import type { GameHost } from './host'
import { decode, encode, type GameMessage } from './protocol/codec'
import {
  type CentInAsk,
  CentInReaskSchema,
  ConfigCallSchema,
  type ConfigRecall,
  ECENTINTYPE,
  EMSGID,
  type JackpotInfo,
  LoginCallSchema,
  OptionCallSchema,
  type RecoverData,
  ResultCallSchema,
  type ResultRecall,
  ResultRecallSchema,
  StateCallSchema,
  Status_Code,
  StripsCallSchema,
  type StripsRecall,
} from './protocol/game_pb'
import { decodePrizes, decodeResult, exact } from './results'
import { type State, stateNumber } from './states'
import type { Bet, WinData } from './win_data'

/** Seconds to wait for an answer. */
const PATIENCE = 30

type ErrorNumbers = Readonly<Partial<Record<Status_Code, number>>>
const HOST: ErrorNumbers = { [Status_Code.kHostError]: ErrorCode.HostError }
const OLD: ErrorNumbers = { [Status_Code.kOutOfDate]: ErrorCode.OutOfDate }

/** A jackpot pool as the game server tells of it. */
export interface PoolValue {
  id: number
  cents: number
  enabled: boolean
  max?: number
  /** It is nearly full. */
  nearly: boolean
}

/** Of all games together. Pages up to version 1.5 name none, and know interrupted rounds only as they were told then. */
const GAME_VERSION = 2

/** A connection on which a game is asked for: each question goes out when the one before it was answered. */
export class OpenSession {
  private readonly answers: GameMessage[] = []
  private hear = (message: GameMessage): void => void this.answers.push(message)

  constructor(
    readonly port: Port,
    gameid: string,
    { token, subid, machine }: Pick<GameHost, 'token' | 'subid' | 'machine'>,
  ) {
    const config = { token, gameid, clearPowerCycle: false, version: 1, gameVersion: GAME_VERSION, subgameId: subid }
    const next = new Map<EMSGID, Parameters<typeof encode>[0]>([
      [EMSGID.eLoginRecall, create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, ...config })],
      [EMSGID.eConfigRecall, create(StripsCallSchema, { msgid: EMSGID.eStripsCall, token })],
    ])
    port.onmessage = (frame) => {
      const message = decode(frame)
      if (!message) return
      const question = next.get(message.msgid)
      if (question && 'statusCode' in message && message.statusCode === Status_Code.kSuccess) {
        next.delete(message.msgid)
        port.send(encode(question))
      }
      this.hear(message)
    }
    const login = { memberId: '', password: '', machineId: machine, token }
    port.send(encode(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login })))
  }

  /** Somebody hears the server from now on, and first what it has said already. */
  listen(hear: (message: GameMessage) => void): void {
    this.hear = hear
    for (const message of this.answers) hear(message)
  }
}

/**
 * Connects at once, and asks for all that a game begins with as soon as it is wanted for sure. The answers may come
 * before its pictures: they wait to be taken. The newest login ends the games of those before it, so who isn't wanted
 * any more doesn't log in.
 */
export async function openSession(
  host: Pick<GameHost, 'connect' | 'token' | 'subid' | 'machine'>,
  gameid: string,
  wanted: () => boolean | Promise<boolean>,
): Promise<OpenSession> {
  const port = await host.connect()
  if (!(await wanted())) {
    port.close()
    throw new Error(`${gameid} was called off`)
  }
  return new OpenSession(port, gameid, host)
}

/**
 * The conversation with the game server: login, configuration and strips in turn, then spins, picks and reports of
 * every state. The server may tell of coins and jackpots at any time. An answer that fails or doesn't come ends the
 * visit with an alarm; the round is resumed at the next one.
 */
export class Session {
  /** A free game that was interrupted, as the server kept it. */
  recover?: RecoverData
  /** Where the reels stood when the player left. */
  lastStops: readonly number[] = []
  lastBaseResult?: WinData
  pools: PoolValue[] = []
  /** What the coins of a pick pay in total bets. Amounts on the screen follow the bet. */
  prizes: readonly ReturnType<typeof decodePrizes>[] = []

  /**
   * Games that the server has given to the player: how many are left, below 0 once the player's own follow, and what they
   * won before this visit, in cents.
   */
  given = { left: 0, won: 0 }

  private port?: Port
  private patience?: Timer
  private stake?: Bet
  /** The answer to a spin is due. */
  private spinning = false
  private closed = false
  private readonly arrivals = new Set<bigint>()
  /** The server has told of lucky draws. One that comes before counts when it comes again. */
  private knowsDraws = false

  constructor(private readonly game: Game) {}

  async open(): Promise<void> {
    const { host, def } = this.game
    this.expect()
    try {
      // While the pictures came the first one may have failed, or was lost.
      const first = await host.opened?.catch(() => undefined)
      const session = first?.port.open ? first : await openSession(host, def.id, () => !this.closed)
      const { port } = session
      if (this.closed) return port.close()
      if (!port.open) return this.alarm(ErrorCode.NetDisconnect)
      this.port = port
      port.onclose = () => this.alarm(ErrorCode.NetDisconnect)
      session.listen((message) => this.receive(message))
    } catch {
      this.alarm(ErrorCode.NetDisconnect)
    }
  }

  close(): void {
    this.closed = true
    this.patience?.stop()
    this.port?.close()
  }

  // Requests

  /** Asks for the result of a spin with this stake. */
  requestSpin(stake: Bet): void {
    const { math, def, orientation } = this.game
    this.stake = stake
    this.spinning = true
    this.ask(
      create(ResultCallSchema, {
        msgid: EMSGID.eResultCall,
        token: this.token,
        moduleId: math.module,
        bet: stake.betIndex,
        line: stake.lineIndex,
        rate: stake.rateIndex,
        moduleCommand: def.steps.commands?.(this.game) ?? [],
        orientation: orientation === 'portrait' ? 1 : 0,
      }),
    )
  }

  pick(mode: number, index: number): void {
    this.ask(
      create(OptionCallSchema, { msgid: EMSGID.eOptionCall, token: this.token, optMode: mode, playerOptIndex: index }),
    )
  }

  report(state: State): void {
    this.send(
      create(StateCallSchema, { msgid: EMSGID.eStateCall, token: this.token, stateid: stateNumber(state) as number }),
    )
  }

  // Answers

  private receive(message: GameMessage): void {
    if (this.closed) return
    try {
      this.handle(message)
    } catch (error) {
      // Whoever waits for it would wait for ever.
      fault(error)
      this.alarm(ErrorCode.Unknown)
    }
  }

  private handle(message: GameMessage): void {
    const { game } = this
    switch (message.msgid) {
      case EMSGID.eLoginRecall:
        if (this.answered(message.statusCode, ErrorCode.LoginError)) this.expect()
        break
      case EMSGID.eConfigRecall:
        if (this.answered(message.statusCode, ErrorCode.SetConfigError, { ...HOST, ...OLD })) this.configure(message)
        break
      case EMSGID.eStripsRecall:
        if (this.answered(message.statusCode, ErrorCode.SetStripError)) this.takeStrips(message)
        break
      case EMSGID.eResultRecall:
        this.takeSpin(message)
        break
      case EMSGID.eOptionRecall:
        if (this.answered(message.statusCode, ErrorCode.GetOptionsResultError)) game.picks.take(message)
        break
      case EMSGID.eStateRecall:
        if (message.statusCode !== Status_Code.kSuccess) this.alarm(HOST[message.statusCode] ?? ErrorCode.SetStateError)
        break
      case EMSGID.eCentInAsk:
        if (message.type !== ECENTINTYPE.eLuckyDraw || this.knowsDraws) this.takeCoins(message)
        break
      case EMSGID.eJackpotInfo:
        this.takePools(message)
        break
      case EMSGID.eJackpotNotify:
        for (const pool of this.pools) pool.nearly ||= pool.id === message.poolId
        this.game.controller.tell('onPools', this.pools)
        break
    }
  }

  private configure(config: ConfigRecall): void {
    const { bets, host } = this.game
    const byRate = config.betConfigList.map(({ betArr }) => betArr)
    bets.offer(config.bet5Arr, config.line5Arr, config.rateArr, byRate)
    const { totalTimes = 0, playedTimes = 0, totalWin = 0n } = (config.isFreeGame && config.freeGameInfo) || {}
    this.given = { left: totalTimes - playedTimes, won: exact(totalWin) ?? 0 }
    host.wallet.balance = (exact(config.playerCent) ?? host.wallet.balance) + this.given.won
    bets.choose(bets.betIndex, config.rateDefaultIndex)
    this.lastStops = config.lastRng
    this.recover = config.recoverData
    this.prizes = config.localJpList.map(decodePrizes)
    this.config = config
    this.expect()
  }
  /** The configuration as the server sent it, for what single games read of it. */
  config?: ConfigRecall

  private takeStrips({ allstrips }: StripsRecall): void {
    const { math, bets, host, controller } = this.game
    if (!math.setStrips(allstrips)) return this.alarm(ErrorCode.SetStripError)
    const known = this.config?.lastBsResult
    const last = this.recover?.baseResult ?? known
    if (last) {
      // Each of them may leave out what the other tells, and the stops may be told beside them alone.
      const rng = last.rng.length ? last.rng : [...this.lastStops]
      this.lastBaseResult = decodeResult({ ...known, ...last, rng }, math.baseModule, bets.current, this.game)
    }
    const open = () => {
      controller.ready()
      host.ready?.()
      host.notice('Game Ready')
    }
    // Who comes back into a free game needs its pictures at once.
    if (this.recover?.baseResult && !this.game.isWhole) void this.game.whole.then(open)
    else open()
  }

  private takeSpin(reply: ResultRecall): void {
    const { controller, math } = this.game
    // An answer that comes twice counts once.
    if (!this.spinning) return
    this.spinning = false
    if (reply.statusCode === Status_Code.kNoEnoughCredit) {
      // A free spin isn't taken back: it ends as one without an answer.
      if (controller.state === 'SPIN') {
        this.patience?.stop()
        // Nobody is kept for games that can't be played.
        this.given.left = 0
      }
      this.takeBalance(reply)
      return controller.refuse()
    }
    if (!this.answered(reply.statusCode, ErrorCode.GetResultError, HOST)) return
    if (!reply.result || !this.stake) return this.alarm(ErrorCode.GetResultError)
    for (const arrival of reply.result.centInAsk) this.takeCoins(arrival)
    if (controller.state === 'SPIN') {
      this.given.left--
      this.takeBalance(reply)
    }
    const result = decodeResult(reply.result, reply.nextModule || reply.result.moduleId, this.stake, this.game)
    if (!math.fits(result)) return this.alarm(ErrorCode.RngError)
    controller.take(result)
    controller.tell('onNumbers')
  }

  /** Awards that wait to be shown are in the server's balance already. An answer may tell none. */
  private takeBalance(reply: ResultRecall): void {
    const { host, controller } = this.game
    const balance = isFieldSet(reply, ResultRecallSchema.field.playerCent) ? exact(reply.playerCent) : undefined
    if (balance !== undefined)
      host.wallet.balance = balance + this.given.won - controller.awards.reduce((sum, { cents }) => sum + cents, 0)
  }

  /** Coins arrive until they are acknowledged, awards once they are shown; each arrival counts once. */
  private takeCoins({ type, tid, cent, poolId }: CentInAsk): void {
    const { host, controller } = this.game
    const acknowledge = () => this.send(create(CentInReaskSchema, { msgid: EMSGID.eCentInReask, type, tid }))
    const amount = exact(cent)
    const known = this.arrivals.has(tid)
    this.arrivals.add(tid)
    if (type !== ECENTINTYPE.eGeneral && amount !== undefined) {
      if (known) return
      const jackpot = type === ECENTINTYPE.eJackpot
      host.notice(jackpot ? 'JACKPOT IN' : 'LUCKY BONUS')
      controller.queueAward({ kind: jackpot ? 'jackpot' : 'luckyDraw', cents: amount, pool: poolId, seen: acknowledge })
      return
    }
    acknowledge()
    if (known || amount === undefined) return
    host.wallet.balance += amount
    host.notice(`CREDIT IN: ${CentFormat(amount)}`)
    controller.tell('onNumbers')
  }

  private takePools({ statusCode, type, poolList }: JackpotInfo): void {
    if (statusCode !== Status_Code.kSuccess)
      return this.alarm(
        statusCode === Status_Code.kOffline ? ErrorCode.JackpotServerOffline : ErrorCode.JackpotDataError,
      )
    this.knowsDraws ||= type === ECENTINTYPE.eLuckyDraw
    if (type !== ECENTINTYPE.eJackpot || this.game.controller.alarmed) return
    this.pools = poolList.flatMap(({ id, currentCent, enable, maxCent }) => {
      const cents = exact(currentCent)
      if (cents === undefined) return []
      // Who wins a pool empties it.
      const before = this.pools.find((pool) => pool.id === id)
      const nearly = before?.nearly === true && cents >= before.cents
      return [{ id, cents, enabled: enable, max: exact(maxCent), nearly }]
    })
    this.game.controller.tell('onPools', this.pools)
  }

  // The wire

  private get token(): string {
    return this.game.host.token
  }

  private send(message: Parameters<typeof encode>[0]): void {
    this.port?.send(encode(message))
  }

  /** Sends a request that must be answered. */
  private ask(message: Parameters<typeof encode>[0]): void {
    this.expect()
    this.send(message)
  }

  private expect(): void {
    this.patience?.stop()
    this.patience = this.game.engine.clock.after(PATIENCE, () => this.alarm(ErrorCode.SpinningTImeOut))
  }

  /** @param known statuses that have a number of their own with this call; all others have the call's */
  private answered(status: Status_Code, code: number, known: ErrorNumbers = {}): boolean {
    this.patience?.stop()
    if (status === Status_Code.kSuccess) return true
    this.alarm(known[status] ?? code)
    return false
  }

  alarm(code: number | string): void {
    const { controller, host } = this.game
    this.patience?.stop()
    if (this.closed || controller.alarmed) return
    controller.alarm()
    host.alarm(code)
  }
}
