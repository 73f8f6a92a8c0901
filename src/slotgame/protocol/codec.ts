import {
  create,
  type DescMessage,
  fromBinary,
  isFieldSet,
  type Message,
  type MessageInitShape,
  type MessageShape,
  toBinary,
} from '@bufbuild/protobuf'
import {
  CentInAskSchema,
  CentInReaskSchema,
  CheckCallSchema,
  CheckRecallSchema,
  ConfigCallSchema,
  ConfigRecallSchema,
  EMSGID,
  HeaderSchema,
  JackpotInfoSchema,
  JackpotNotifySchema,
  LoginCallSchema,
  LoginRecallSchema,
  MemberInfoAskSchema,
  OptionCallSchema,
  OptionRecallSchema,
  ResultCallSchema,
  ResultRecallSchema,
  StateCallSchema,
  StateRecallSchema,
  Status_Code,
  StripsCallSchema,
  StripsRecallSchema,
  SuicideCallSchema,
} from './game_pb'

/** The message of every id. */
const SCHEMAS = {
  [EMSGID.eLoginCall]: LoginCallSchema,
  [EMSGID.eLoginRecall]: LoginRecallSchema,
  [EMSGID.eConfigCall]: ConfigCallSchema,
  [EMSGID.eConfigRecall]: ConfigRecallSchema,
  [EMSGID.eStripsCall]: StripsCallSchema,
  [EMSGID.eStripsRecall]: StripsRecallSchema,
  [EMSGID.eResultCall]: ResultCallSchema,
  [EMSGID.eResultRecall]: ResultRecallSchema,
  [EMSGID.eOptionCall]: OptionCallSchema,
  [EMSGID.eOptionRecall]: OptionRecallSchema,
  [EMSGID.eCheckCall]: CheckCallSchema,
  [EMSGID.eCheckRecall]: CheckRecallSchema,
  [EMSGID.eStateCall]: StateCallSchema,
  [EMSGID.eStateRecall]: StateRecallSchema,
  [EMSGID.eSuicideCall]: SuicideCallSchema,
  [EMSGID.eCentInAsk]: CentInAskSchema,
  [EMSGID.eCentInReask]: CentInReaskSchema,
  [EMSGID.eJackpotInfo]: JackpotInfoSchema,
  [EMSGID.eJackpotNotify]: JackpotNotifySchema,
  [EMSGID.eMemberInfoAsk]: MemberInfoAskSchema,
} as const

type Schemas = typeof SCHEMAS
type MessageOf<S> = S extends DescMessage ? MessageShape<S> : never

/** Any message that travels; `msgid` tells which one. */
export type GameMessage = { [Id in keyof Schemas]: MessageOf<Schemas[Id]> & { msgid: Id } }[keyof Schemas]

export function encode(message: Message & { msgid: EMSGID }): Uint8Array {
  return toBinary(SCHEMAS[message.msgid as keyof Schemas] as DescMessage, message)
}

/** The answer to a call of which nothing but its status can be told. */
export const statusOnly = (call: EMSGID, statusCode: Status_Code): Uint8Array =>
  encode(create(SCHEMAS[(call + 1) as keyof Schemas] as DescMessage, { msgid: call + 1, statusCode }) as never)

/** What a game tells the server's math besides the bet, with the request for a spin. */
export const moduleCommand = <Command extends DescMessage>(schema: Command, values: MessageInitShape<Command>) =>
  toBinary(schema, create(schema, values))

/** What nobody knows is passed over: to keep it takes twenty times as long. */
const KNOWN = { readUnknownFields: false }

/** Reads a frame. One that is broken, or of a kind that nobody knows, is no message. */
export function decode(frame: string | Uint8Array): GameMessage | undefined {
  if (typeof frame === 'string') return undefined
  try {
    const header = fromBinary(HeaderSchema, frame, KNOWN)
    if (!isFieldSet(header, HeaderSchema.field.msgid)) return undefined
    const schema: DescMessage | undefined = SCHEMAS[header.msgid as keyof Schemas]
    if (!schema) return undefined
    const message = fromBinary(schema, frame, KNOWN) as unknown as GameMessage
    // A status of later servers is passed over, too, and would be read as a success.
    const { statusCode: status } = schema.field
    if (status && 'statusCode' in message && !isFieldSet(message, status)) message.statusCode = Status_Code.kInvalid
    return message
  } catch {
    return undefined
  }
}
