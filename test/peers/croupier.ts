import type { Line, Member } from './lobby'
import { type Draft, decode, encode, type Heard, type Message } from './messages'

type Result = Draft<Message<'SlotResult'>> & { credit: number }
type Call<Name> = Extract<Heard, { name: Name }>

const SUCCESS = 0
const INVALID = 1
const NO_CREDIT = 3
const TRIGGER = 2

/** What a spin brings. The reels of a game show one after the other, and stop where each begins. */
const KINDS = ['nothing', 'win', 'feature', 'guards'] as const
type Kind = (typeof KINDS)[number]

interface Table {
  base: string
  /** Those of the free spins. */
  free: readonly string[]
  /** Follows a free spin with guards on reels 2 and 4, and doesn't count as one. */
  again?: string
  /** What each kind shows, reel by reel from the top. */
  windows: readonly string[]
  /** The symbol that wins and the one that opens free spins, both in the upper row of the first three reels. */
  symbols: readonly [win: number, feature: number]
  /** What is picked before the free spins; or how many there are. */
  picks?: readonly ['multiplier', 'times']
  times?: number
}

const BETS = [1, 2, 5]
const LINES = 25
const MULTIPLIERS = [2, 3, 4, 5, 6, 2]
const TIMES = [8, 9, 10, 11, 12, 13]

const TABLES: Readonly<Record<string, Table>> = {
  'QVR-APP-00005': {
    base: 'BS',
    free: ['FS1', 'FS2', 'FS3', 'FS4', 'FS5', 'FS6', 'FS7', 'FS8', 'FS9', 'FS10'],
    windows: [
      '3 5 7 | 4 6 8 | 9 10 12 | 3 5 7 | 4 6 8',
      '11 5 7 | 11 6 8 | 11 10 12 | 3 5 7 | 4 6 8',
      '2 5 7 | 2 6 8 | 2 10 12 | 3 5 7 | 4 6 8',
    ],
    symbols: [11, 2],
    picks: ['multiplier', 'times'],
  },
  'QVR-APP-00027': {
    // Only "FS" is a name that both sides know.
    base: 'evening',
    free: ['FS'],
    again: 'changing of the guard',
    windows: [
      '3 5 7 | 4 6 8 | 9 10 2 | 3 5 7 | 4 6 8',
      '9 5 7 | 9 6 8 | 9 10 2 | 3 5 7 | 4 6 8',
      '1 5 7 | 1 6 8 | 1 10 2 | 3 5 7 | 4 6 8',
      '3 5 7 | 0 0 0 | 9 10 2 | 0 0 0 | 4 6 8',
    ],
    symbols: [9, 1],
    times: 7,
  },
}

/** A round that has opened free spins. */
interface Round {
  player_data: { bet_index: number; line_index: number; rate_index: number }
  base: Result
  won: number
  /** What was picked, by its place. */
  picked: number[]
  /** The module of the free spins. */
  free: string
  /** The next spin is one between two guards. */
  again: boolean
  played: number
  total: number
  last?: Result
}

/** How far the opening of a game is: each answer allows the next call. */
const OPENING = ['LoginCall', 'ConfigCall', 'StripsCall'] as const

interface Seat {
  line: Line
  opened: number
  /** The answer to a call of the opening is on its way. */
  busy: boolean
}

/** A game server that takes everything by the letter, with reels on which all can be foreseen. */
export class Croupier {
  /** What the next spins bring; after them nothing. */
  readonly next: Kind[] = []
  /**
   * Speaks as our own servers did up to version 1.5: of an interrupted round each pick has an entry of its own, and the
   * spin between two guards is announced.
   */
  isOld = false
  /** Where a client didn't keep to the protocol. */
  readonly faults: string[] = []
  /** The modules that were spun. */
  readonly spun: string[] = []
  /** Coins of which a client has heard. */
  readonly acknowledged: number[] = []
  private readonly seats = new Set<Seat>()
  private gameid = ''
  private readonly rounds = new Map<string, Round>()

  constructor(private readonly member: Member) {}

  accept(line: Line): void {
    const seat = { line, opened: 0, busy: false }
    this.seats.add(seat)
    line.onmessage = (frame) => void this.hear(seat, decode(frame as Uint8Array))
    line.onclose = () => this.seats.delete(seat)
  }

  hangUp(): void {
    for (const { line } of this.seats) line.close()
    this.seats.clear()
  }

  private async hear(seat: Seat, message: Heard): Promise<void> {
    const { member } = this
    const step = OPENING.indexOf(message.name as (typeof OPENING)[number])
    const isKnown = !('token' in message) || message.token === member.token
    const isDue = step < 0 ? seat.opened === OPENING.length : step === seat.opened && !seat.busy
    const isWelcome = isKnown && isDue && member.joined !== undefined
    if (!isWelcome) this.faults.push(`${message.name} is out of turn`)
    if (step >= 0) {
      // To look a player up takes a moment.
      seat.busy = true
      await new Promise(setImmediate)
      seat.busy = false
      if (isWelcome) seat.opened++
    }
    const status_code = isWelcome ? SUCCESS : INVALID
    switch (message.name) {
      case 'LoginCall':
        return seat.line.send(encode('LoginRecall', { status_code }))
      case 'ConfigCall':
        return seat.line.send(encode('ConfigRecall', isWelcome ? this.configuration(message) : { status_code }))
      case 'StripsCall':
        return seat.line.send(encode('StripsRecall', { status_code, allstrips: isWelcome ? this.strips() : [] }))
      case 'ResultCall':
        return seat.line.send(encode('ResultRecall', isWelcome ? this.spin(message) : { status_code }))
      case 'OptionCall':
        return seat.line.send(encode('OptionRecall', isWelcome ? this.pick(message) : { status_code }))
      case 'StateCall':
        return seat.line.send(encode('StateRecall', { status_code }))
      case 'CentInReask':
        this.acknowledged.push(message.tid)
    }
  }

  /** Coins have come from elsewhere. A client says that it has heard. */
  give(cent: number): void {
    this.member.credit += cent
    for (const { line } of this.seats) line.send(encode('CentInAsk', { type: 0, tid: cent, cent }))
  }

  /** How much of the open round was picked. */
  get picked(): number | undefined {
    return this.rounds.get(this.gameid)?.picked.length
  }

  private get table(): Table {
    return TABLES[this.gameid]!
  }

  private configuration({ gameid }: Call<'ConfigCall'>): Draft<Message<'ConfigRecall'>> {
    if (gameid !== this.member.joined) return this.refuse(`${gameid} was not joined`)
    this.gameid = gameid
    return {
      ...{ status_code: SUCCESS, player_cent: this.member.credit, last_rng: [1, 1, 1, 1, 1], accounting_unit: 1 },
      ...{ bet_5_arr: BETS, line_5_arr: [LINES], rate_arr: [1], rate_default_index: 0 },
      ...{ language_list: ['eng'], language_default_index: 0 },
      recover_data: this.record(),
    }
  }

  /** A round that was interrupted: all that was picked in one entry, then the last free spin. */
  private record(): Draft<Message<'RecoverData'>> | undefined {
    const round = this.rounds.get(this.gameid)
    if (!round) return undefined
    const { player_data, base, won, picked, free, played, total, last } = round
    const picks = [
      { multiplier_choice: picked[0], multiplier_options: MULTIPLIERS },
      { times_choice: picked[1], times_options: TIMES },
    ].slice(0, picked.length)
    const options = picked.length && !this.isOld ? [Object.assign({}, ...picks)] : picks
    const { again } = this.table
    return {
      ...{ player_data, win_credit: won, win_credit_long: won, base_result: base },
      bonus_result_group: [
        ...options.map((option) => ({ option_result: { module_id: free, ...option } })),
        ...(last ? [{ slot_result: last }] : []),
      ],
      ...{ cur_module: last?.module_id ?? this.table.base, next_module: free },
      // That of free spins stands second where there are others.
      bonus_times_counter: [
        ...(again ? [{ module_id: again, played_times: 0, total_times: 0 }] : []),
        { module_id: free, played_times: played, total_times: total },
      ],
    }
  }

  private strips(): Draft<Message<'StripData'>>[] {
    const { base, free, again, windows } = this.table
    const strips = [0, 1, 2, 3, 4].map((reel) => {
      const shown = windows.map((window) => window.split(' | ')[reel]!)
      return { strip_arr: shown.flatMap((symbols) => symbols.split(' ').map(Number)) }
    })
    return [base, ...free, ...(again ? [again] : [])].map((module_id) => ({ module_id, strips }))
  }

  private spin({ module_id, bet, line, rate }: Call<'ResultCall'>): Draft<Message<'ResultRecall'>> {
    const { member, table, gameid } = this
    const round = this.rounds.get(gameid)
    const due = !round ? table.base : round.again ? table.again : round.free
    const isPicked = !round || round.picked.length === (table.picks?.length ?? 0)
    if (module_id !== due || !isPicked || line !== 0 || rate !== 0) return this.refuse(`${module_id} is not due`)
    const stake = BETS[round?.player_data.bet_index ?? bet]! * LINES
    if (!round && member.credit < stake) return { status_code: NO_CREDIT, player_cent: member.credit }
    this.spun.push(module_id)
    const kind = this.next.shift() ?? 'nothing'
    const result = this.result(module_id, kind, stake, MULTIPLIERS[round?.picked[0] ?? -1])
    if (round) return { status_code: SUCCESS, result, next_module: this.freeSpin(round, result, kind) }
    member.credit -= stake
    // The win joins the balance when the round is over.
    const answer = { status_code: SUCCESS, result, player_cent: member.credit }
    if (kind !== 'feature') {
      member.credit += result.credit
      return { ...answer, next_module: table.base }
    }
    this.rounds.set(gameid, {
      player_data: { bet_index: bet, line_index: line, rate_index: rate },
      ...{ base: result, won: result.credit, picked: [], free: table.free[0]!, again: false },
      ...{ played: 0, total: table.times ?? 0 },
    })
    return { ...answer, next_module: table.free[0] }
  }

  /** Answers the module that comes next. That guards are to be changed a page sees for itself. */
  private freeSpin(round: Round, result: Result, kind: Kind): string {
    if (!round.again) round.played++
    round.again = kind === 'guards'
    round.won += result.credit
    round.last = result
    if (round.again && this.isOld) return this.table.again!
    if (round.again || round.played < round.total) return round.free
    this.rounds.delete(this.gameid)
    this.member.credit += round.won
    return this.table.base
  }

  private result(module_id: string, kind: Kind, stake: number, multiplier = 1): Result {
    const place = KINDS.indexOf(kind)
    const wins = kind === 'win' || kind === 'feature'
    const credit = wins ? stake * multiplier * place : 0
    const { times, free } = this.table
    const win_bonus_group = times && kind === 'feature' ? [{ module_id: free[0], times }] : []
    const win = {
      ...{ win_line_type: kind === 'feature' ? TRIGGER : 0, line_no: 0, symbol_id: this.table.symbols[place - 1] },
      ...{ pos: [1, 11, 21], credit, credit_long: credit, multiplier },
    }
    return { module_id, credit, rng: Array(5).fill(place * 3 + 1), win_line_group: wins ? [win] : [], win_bonus_group }
  }

  private pick({ opt_mode, player_opt_index: index }: Call<'OptionCall'>): Draft<Message<'OptionRecall'>> {
    const round = this.rounds.get(this.gameid)
    const due = this.table.picks?.[round?.picked.length ?? 2]
    const modes = { multiplier: 2, times: 1 }
    if (!round || !due || opt_mode !== modes[due] || !(index in TIMES))
      return this.refuse(`pick ${opt_mode} is not due`)
    round.picked.push(index)
    const answer = { status_code: SUCCESS, player_opt_index: index }
    if (due === 'multiplier') return { ...answer, multiplier: MULTIPLIERS }
    round.total = TIMES[index]!
    round.free = this.table.free[index]!
    return { ...answer, earn_times: TIMES, win_nextmodule: round.free }
  }

  private refuse(fault: string): { status_code: number } {
    this.faults.push(fault)
    return { status_code: INVALID }
  }
}
