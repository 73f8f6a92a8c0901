import { BinaryReader, BinaryWriter, WireType } from '@bufbuild/protobuf/wire'

/** A field by its number and type; `!` must be there, `*` may come many times. */
type Field = readonly [number: number, type: string]

/** What travels between a game and its server, and the records in it. Fields that nobody reads are left out. */
const MESSAGES = {
  Header: { msgid: [1, 'int32!'] },
  LoginCall: { member_id: [2, 'string!'], password: [3, 'string!'], machine_id: [4, 'string!'], token: [5, 'string'] },
  LoginRecall: { status_code: [2, 'int32!'], token: [3, 'string'] },
  ConfigCall: {
    token: [2, 'string!'],
    gameid: [3, 'string!'],
    clear_power_cycle: [4, 'bool'],
    version: [5, 'uint32'],
    game_version: [6, 'uint32'],
    subgame_id: [7, 'uint32'],
  },
  ConfigRecall: {
    status_code: [2, 'int32!'],
    bet_5_arr: [3, 'int32*'],
    line_5_arr: [4, 'int32*'],
    rate_arr: [5, 'int32*'],
    rate_default_index: [6, 'int32'],
    language_list: [7, 'string*'],
    language_default_index: [8, 'int32'],
    player_cent: [9, 'uint64'],
    last_rng: [10, 'int32*'],
    recover_data: [11, 'RecoverData'],
    last_bs_result: [13, 'SlotResult'],
    accounting_unit: [20, 'uint32'],
  },
  StripsCall: { token: [2, 'string!'] },
  StripsRecall: { status_code: [2, 'int32!'], allstrips: [3, 'StripData*'] },
  ResultCall: {
    token: [2, 'string!'],
    module_id: [3, 'string!'],
    bet: [4, 'int32!'],
    line: [5, 'int32!'],
    rate: [6, 'int32!'],
    module_command: [7, 'bytes*'],
    orientation: [8, 'int32'],
  },
  ResultRecall: {
    status_code: [2, 'int32!'],
    result: [3, 'SlotResult'],
    player_cent: [4, 'uint64'],
    next_module: [5, 'string'],
  },
  OptionCall: { token: [2, 'string!'], player_opt_index: [3, 'int32!'], opt_mode: [4, 'int32!'] },
  OptionRecall: {
    status_code: [2, 'int32!'],
    player_opt_index: [3, 'int32'],
    multiplier: [4, 'int32*'],
    earn_times: [5, 'int32*'],
    win_nextmodule: [6, 'string'],
    lock_pattern: [7, 'int32*'],
    win_option: [9, 'int32'],
    pay: [10, 'uint32'],
  },
  StateCall: { token: [2, 'string!'], stateid: [3, 'int32!'], reserved: [4, 'int32*'] },
  StateRecall: { status_code: [2, 'int32!'] },
  CentInAsk: { type: [2, 'int32!'], tid: [3, 'uint64!'], cent: [4, 'uint64!'], pool_id: [5, 'int32'] },
  CentInReask: { type: [2, 'int32!'], tid: [3, 'uint64!'] },
  JackpotInfo: { pool_list: [2, 'Pool*'], status_code: [3, 'int32!'], type: [4, 'int32'] },

  Pool: {
    id: [1, 'int32!'],
    name: [2, 'string!'],
    current_cent: [3, 'uint64!'],
    enable: [4, 'bool!'],
    max_cent: [5, 'uint64'],
  },
  StripData: { module_id: [1, 'string!'], strips: [2, 'Strip*'], multi_strips: [3, 'MultiStrip*'] },
  Strip: { strip_arr: [1, 'int32*'] },
  MultiStrip: { strips: [1, 'Strip*'] },
  SlotResult: {
    module_id: [1, 'string!'],
    credit: [2, 'uint64!'],
    rng: [3, 'int32*'],
    win_line_group: [4, 'WinLine*'],
    win_bonus_group: [9, 'WinBonus*'],
  },
  WinLine: {
    win_line_type: [1, 'int32!'],
    line_no: [2, 'int32!'],
    symbol_id: [3, 'int32!'],
    pos: [4, 'int32*'],
    credit: [5, 'int32!'],
    multiplier: [6, 'int32!'],
    credit_long: [7, 'uint64'],
  },
  WinBonus: { module_id: [1, 'string!'], times: [2, 'uint32!'] },
  RecoverData: {
    player_data: [1, 'PlayerData!'],
    win_credit: [2, 'uint32!'],
    base_result: [3, 'SlotResult!'],
    bonus_result_group: [4, 'BonusResult*'],
    cur_module: [5, 'string!'],
    next_module: [6, 'string!'],
    bonus_times_counter: [7, 'BonusTimesCounter*'],
    win_credit_long: [9, 'uint64'],
  },
  PlayerData: { bet_index: [3, 'int32!'], line_index: [4, 'int32!'], rate_index: [5, 'int32!'] },
  BonusResult: { slot_result: [1, 'SlotResult'], option_result: [2, 'OptionResult'] },
  OptionResult: {
    module_id: [1, 'string!'],
    win_bonus_group: [2, 'WinBonus*'],
    times_choice: [3, 'int32'],
    times_options: [4, 'int32*'],
    multiplier_choice: [5, 'int32'],
    multiplier_options: [6, 'int32*'],
    lock_pattern: [7, 'int32*'],
    jp414_option: [8, 'int32*'],
  },
  BonusTimesCounter: { module_id: [1, 'string!'], played_times: [2, 'uint32!'], total_times: [3, 'uint32!'] },
} as const satisfies Record<string, Record<string, Field>>

/** Messages that travel by themselves begin with their number, as field 1. */
const IDS = {
  LoginCall: 100,
  LoginRecall: 101,
  ConfigCall: 102,
  ConfigRecall: 103,
  StripsCall: 104,
  StripsRecall: 105,
  ResultCall: 106,
  ResultRecall: 107,
  OptionCall: 108,
  OptionRecall: 109,
  StateCall: 112,
  StateRecall: 113,
  CentInAsk: 200,
  CentInReask: 201,
  JackpotInfo: 202,
} as const

type Messages = typeof MESSAGES
type Name = keyof Messages
export type Travelling = keyof typeof IDS

interface Scalars {
  int32: number
  uint32: number
  uint64: number
  bool: boolean
  string: string
  bytes: Uint8Array
}
type One<Type> = Type extends keyof Scalars ? Scalars[Type] : Type extends Name ? Message<Type> : never
type Value<Type> = Type extends `${infer Item}*`
  ? One<Item>[]
  : Type extends `${infer Item}!`
    ? One<Item>
    : One<Type> | undefined

/** A message as it was read: lists are there even when they are empty. */
export type Message<N extends Name> = {
  -readonly [F in keyof Messages[N]]: Value<Messages[N][F] extends Field ? Messages[N][F][1] : never>
}

/** A message as it is written: what may be missing can be left out. */
export type Draft<T> = T extends Uint8Array ? T : T extends object ? { [Key in keyof T]?: Draft<T[Key]> } : T

/** A message with its name. */
export type Heard = { [N in Travelling]: { name: N } & Message<N> }[Travelling]

type Values = Record<string, unknown>
const fieldsOf = (name: string): [string, Field][] => Object.entries(MESSAGES[name as Name])
const isScalar = (type: string): type is keyof Scalars => !(type in MESSAGES)

export function encode<N extends Travelling>(name: N, values: Draft<Message<N>>): Uint8Array {
  const writer = new BinaryWriter().tag(1, WireType.Varint).int32(IDS[name])
  write(writer, name, values as Values)
  return writer.finish()
}

function write(writer: BinaryWriter, name: string, values: Values): void {
  for (const [field, [number, kind]] of fieldsOf(name)) {
    const type = kind.replace(/[!*]$/, '')
    const value = values[field]
    if (value === undefined && kind.endsWith('!')) throw new Error(`${name} has no ${field}`)
    for (const one of kind.endsWith('*') ? ((value ?? []) as unknown[]) : value === undefined ? [] : [value]) {
      writer.tag(number, wireType(type))
      if (isScalar(type)) writer[type](one as never)
      else {
        writer.fork()
        write(writer, type, one as Values)
        writer.join()
      }
    }
  }
}

const wireType = (type: string): WireType =>
  isScalar(type) && type !== 'string' && type !== 'bytes' ? WireType.Varint : WireType.LengthDelimited

/** Reads a frame, and fails when it isn't what the tables say. What they don't have is passed over. */
export function decode(frame: Uint8Array): Heard {
  const { msgid } = read(new BinaryReader(frame), frame.length, 'Header')
  const name = Object.entries(IDS).find((entry) => entry[1] === msgid)?.[0]
  return { name: name ?? `message ${msgid}`, ...(name && read(new BinaryReader(frame), frame.length, name)) } as Heard
}

function read(reader: BinaryReader, length: number, name: string): Values {
  const end = reader.pos + length
  const fields = fieldsOf(name)
  const values: Values = {}
  for (const [field, [, kind]] of fields) if (kind.endsWith('*')) values[field] = []
  while (reader.pos < end) {
    const [number, wire] = reader.tag()
    const [field, [, kind]] = fields.find(([, row]) => row[0] === number) ?? ['', [number, '']]
    if (!field) {
      reader.skip(wire, number)
      continue
    }
    const type = kind.replace(/[!*]$/, '')
    const one = () => (isScalar(type) ? plain(reader[type]()) : read(reader, reader.uint32(), type))
    const list = values[field]
    if (!Array.isArray(list)) {
      if (wire !== wireType(type)) throw new Error(`${name}.${field} isn’t of type ${type}`)
      values[field] = one()
    } else if (wire === wireType(type)) list.push(one())
    else {
      // Numbers may travel packed together.
      const last = reader.uint32() + reader.pos
      while (reader.pos < last) list.push(one())
    }
  }
  for (const [field, [, kind]] of fields)
    if (kind.endsWith('!') && values[field] === undefined) throw new Error(`${name} has no ${field}`)
  return values
}

/** Amounts are whole numbers that a number holds. */
const plain = <T>(value: T) => (typeof value === 'bigint' ? Number(value) : value)
