import { createHash } from 'node:crypto'
import { WebSocket } from 'ws'
import { GAMES, KEPT, PICKED } from './games'
import { type Draft, decode, encode, type Heard, type Message } from './messages'

type Result = Message<'SlotResult'>
type Question = 'Login' | 'Config' | 'Strips' | 'Result' | 'Option' | 'State'

/** What was done in a round: one of both. */
export interface Step {
  spin?: Result
  picked?: number
}

/** A win that opens free spins. */
const TRIGGER = 2
const ENDGAME = 18
const FREE_CELL = 255

/** A player with nothing to look at, who knows only what the servers must be able to say. */
export class Client {
  /** What the login was answered. */
  greeting: Record<string, unknown> = {}
  /** What the lobby server has told unasked, by kind. */
  readonly news: Record<number, unknown> = {}
  /** As a page shows it. */
  balance = 0
  /** The strips of every module, the base game first. */
  strips: Message<'StripData'>[] = []
  pools: Message<'Pool'>[] = []
  /** The module that comes next. */
  next = ''
  /** What is to be picked before that. */
  private due: readonly number[] = []
  /** The last pick. */
  private mode = 0
  private item = 0
  private lobby!: WebSocket
  private game!: WebSocket
  private gameid = ''
  private token = ''
  private gameserver = ''

  /** @param kept speaks as the pages do that phones have kept, in place of newer ones */
  constructor(
    private readonly address: string,
    private readonly name: string,
    readonly kept = false,
  ) {}

  async logIn(): Promise<void> {
    this.lobby = await open(`${this.address}/lobbyserver`)
    this.lobby.on('message', (frame: Buffer) => {
      if (String(frame) === 'y') return
      const { commandid, statuscode, data } = JSON.parse(String(frame))
      if (statuscode === undefined) this.news[commandid] = data
    })
    const { data } = await this.call(1_000_001, {
      deviceid: createHash('sha256').update(this.name).digest('hex'),
      ...{ fbid: null, fbtoken: null, fbavatar: null, fbnickname: null, fbemail: null },
      ...{ ip: null, platform: 1, devicedescription: '', fcmtoken: '', ver: '1.4.0', rer: null },
      ...(this.kept && { place: this.name, returning: false }),
    })
    this.greeting = data
    this.balance = Number(data.credit)
    this.token = String(data.logintoken)
    this.gameserver = String(data.gameserver)
  }

  /** The servers hear nothing more. */
  hangUp(): void {
    this.game?.terminate()
    this.lobby.terminate()
  }

  // The lobby server: texts

  async call(commandid: number, data: object = {}): Promise<{ statuscode: number; data: Record<string, unknown> }> {
    const reply = hear(this.lobby, (frame) => {
      const message = JSON.parse(String(frame))
      return message.commandid === commandid + 1_000_000 ? message : undefined
    })
    this.lobby.send(JSON.stringify({ commandid, commandnum: 0, data }))
    return reply
  }

  /** Answers what the server says to a heartbeat. */
  beat(): Promise<string> {
    const answer = hear(this.lobby, (frame) => (String(frame).startsWith('{') ? undefined : String(frame)))
    this.lobby.send('x')
    return answer
  }

  // The game server: one message in each frame

  /** Joins at the lobby, then opens the game; answers its configuration. */
  async enter(gameid: string): Promise<Message<'ConfigRecall'>> {
    const { token, kept } = this
    this.gameid = gameid
    const joined = this.call(1_000_026, { gameid, mode: 0 })
    if (!kept) await joined
    this.game = await open(`${this.gameserver}/slot`)
    this.game.on('message', (frame: Buffer) => this.hearNews(decode(frame)))
    // Kept pages ask for everything in one breath.
    const login = this.ask('Login', { member_id: '', password: '', machine_id: 'JP18774', token })
    if (!kept) await login
    const about = { token, gameid, clear_power_cycle: false, version: 1, subgame_id: 0 }
    const config = this.ask('Config', kept ? about : { ...about, game_version: 1 })
    if (!kept) await config
    const [{ allstrips }, answer] = await Promise.all([this.ask('Strips', { token }), config, joined, login])
    this.strips = allstrips
    const { player_cent = 0, recover_data: { win_credit = 0, win_credit_long = win_credit } = {} } = answer
    this.balance = player_cent + win_credit_long
    this.next = answer.recover_data?.next_module ?? this.base
    const { picks = [] } = GAMES[gameid]!
    this.due = answer.recover_data ? picks.slice(this.recall(answer.recover_data).picks) : []
    return answer
  }

  /** What the page of this game reads of a round that was interrupted. */
  recall({ bonus_result_group, bonus_times_counter, cur_module }: Message<'RecoverData'>) {
    const { counters, lastSpin } = this.kept ? KEPT : GAMES[this.gameid]!
    // Coins are a game of their own.
    const told = bonus_result_group.filter(({ option_result }) => !option_result?.jp414_option.length)
    const place = typeof lastSpin === 'object' ? lastSpin.indexOf(cur_module) : lastSpin
    const spins = place === undefined ? told : told.slice(place, place + 1)
    const read = counters(bonus_times_counter, cur_module)
    const sum = (of: 'played_times' | 'total_times') => read.reduce((all, counter) => all + counter[of], 0)
    const picked = told.flatMap(({ option_result }) => option_result ?? [])
    return {
      last: spins.findLast(({ slot_result }) => slot_result?.module_id === cur_module)?.slot_result,
      played: sum('played_times'),
      left: sum('total_times') - sum('played_times'),
      // Kept pages want an entry for each pick but those of cells; others read the first entry alone.
      picks: this.kept
        ? picked.reduce((all, one) => all + (cellsOf(one) || 1), 0)
        : picked.slice(0, 1).reduce((_, one) => cellsOf(one) + choicesOf(one), 0),
    }
  }

  /** Says that the end of the round was seen, and goes home; answers the balance as the lobby has it. */
  async leave(): Promise<number> {
    await this.ask('State', { token: this.token, stateid: ENDGAME })
    this.game.close()
    const { data } = await this.call(1_000_002)
    return Number(data.credit)
  }

  /** The next step of a round: a pick where one is due, else a spin. The round is over when the base game is next. */
  async step(): Promise<Step> {
    const { next, due } = this
    const mode = PICKED[next] ?? due[0]
    if (mode) {
      // Each item can be taken once.
      this.item = mode === this.mode ? this.item + 1 : 0
      this.mode = mode
      if (!(next in PICKED)) this.due = due.slice(1)
      await this.pick(mode, this.item)
      return { picked: mode }
    }
    this.mode = 0
    const spin = await this.spin(next)
    const { picks = [] } = GAMES[this.gameid]!
    if (next === this.base && spin.win_line_group.some((win) => win.win_line_type === TRIGGER)) this.due = picks
    return { spin }
  }

  get base(): string {
    return this.strips[0]!.module_id
  }

  /** How many strips the page of this game finds for a module. */
  stripsFor(module: string): number {
    const { strips = [], multi_strips = [] } = this.strips.find(({ module_id }) => module_id === module) ?? {}
    const inSets = multi_strips.reduce((sum, set) => sum + set.strips.length, 0)
    return GAMES[this.gameid]!.inSets ? inSets : strips.length || inSets
  }

  private async spin(module_id: string): Promise<Result> {
    const { token } = this
    const { command } = GAMES[this.gameid]!
    const module_command = command ? [new Uint8Array(command)] : []
    const answer = await this.ask('Result', {
      token,
      module_id,
      bet: 0,
      line: 0,
      rate: 0,
      module_command,
      orientation: 0,
    })
    const { result, next_module = this.base, player_cent = 0 } = answer
    if (module_id === this.base) this.balance = player_cent
    this.balance += result!.credit
    this.next = next_module
    return result!
  }

  private async pick(opt_mode: number, player_opt_index: number): Promise<void> {
    const { win_nextmodule = this.next, pay = 0 } = await this.ask('Option', {
      token: this.token,
      opt_mode,
      player_opt_index,
    })
    this.balance += pay
    this.next = win_nextmodule
  }

  private async ask<Q extends Question>(
    question: Q,
    values: Draft<Message<`${Q}Call`>>,
  ): Promise<Message<`${Q}Recall`>> {
    const answer = hear(this.game, (frame) => {
      const message = decode(frame)
      return message.name === `${question}Recall` ? (message as Message<`${Q}Recall`>) : undefined
    })
    this.game.send(encode(`${question}Call`, values))
    const { status_code } = (await answer) as Message<'StateRecall'>
    if (status_code) throw new Error(`${this.gameid} answers ${question} with ${status_code}`)
    return answer
  }

  private hearNews(message: Heard): void {
    if (message.name === 'JackpotInfo') this.pools = message.pool_list
    if (message.name !== 'CentInAsk') return
    const { type, tid, cent } = message
    this.balance += cent
    this.game.send(encode('CentInReask', { type, tid }))
  }
}

type Picked = Message<'OptionResult'>
const cellsOf = ({ lock_pattern }: Picked) => lock_pattern.filter((cell) => cell !== FREE_CELL).length
const choicesOf = ({ multiplier_choice, times_choice }: Picked) =>
  [multiplier_choice, times_choice].filter((choice) => choice !== undefined).length

async function open(address: string): Promise<WebSocket> {
  const socket = new WebSocket(address)
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  return socket
}

/** The first message of which something can be read; fails when the server ends the line. */
function hear<T>(socket: WebSocket, read: (frame: Buffer) => T | undefined): Promise<T> {
  return new Promise((resolve, reject) => {
    const settle = (run: () => void) => {
      socket.off('message', listen).off('close', lose)
      run()
    }
    const lose = () => settle(() => reject(new Error('the server has ended the line')))
    const listen = (frame: Buffer) => {
      const heard = read(frame)
      if (heard !== undefined) settle(() => resolve(heard))
    }
    socket.on('message', listen).on('close', lose)
  })
}
