import { create } from '@bufbuild/protobuf'
import { WebSocket } from 'ws'
import { COMMAND } from '../src/model/g_variable'
import type { Port } from '../src/platform/port'
import { decode, encode, type GameMessage } from '../src/slotgame/protocol/codec'
import {
  ConfigCallSchema,
  EMSGID,
  LoginCallSchema,
  ResultCallSchema,
  Status_Code,
  StripsCallSchema,
} from '../src/slotgame/protocol/game_pb'

const GAME = 'QVR-APP-00005'

export function socketTo(address: string): Promise<Port> {
  const socket = new WebSocket(address)
  const port: Port = {
    get open() {
      return socket.readyState === socket.OPEN
    },
    send: (message) => socket.send(message),
    close: () => socket.terminate(),
    pause: () => socket.pause(),
  }
  socket.on('message', (data: Buffer, binary) => port.onmessage?.(binary ? new Uint8Array(data) : String(data)))
  socket.on('close', () => port.onclose?.())
  return new Promise((resolve, reject) =>
    socket.once('open', () => resolve(port)).once('error', () => reject(new Closed())),
  )
}

/** The server has closed the connection, or refused it. */
export class Closed extends Error {}

/** A connection whose questions are answered one after the other, or end with it. */
class Line {
  private hear?: (message: string | Uint8Array) => void
  private lose?: (error: Error) => void

  constructor(readonly port: Port) {
    port.onmessage = (message) => this.hear?.(message)
    port.onclose = () => this.lose?.(new Closed())
  }

  ask<T>(question: string | Uint8Array, read: (message: string | Uint8Array) => T | undefined): Promise<T> {
    return new Promise((resolve, reject) => {
      this.lose = reject
      this.hear = (message) => {
        const answer = read(message)
        if (answer) resolve(answer)
      }
      if (this.port.open) this.port.send(question)
      else reject(new Closed())
    })
  }
}

/** A player as servers see one: messages, and nothing to look at. */
export class Player {
  /** What they were told last. */
  credit = 0
  token = ''
  private lobby!: Line
  private game!: Line
  private gameserver = ''

  /** @param name of letters that device numbers have */
  constructor(
    private readonly name: string,
    private readonly connect: (address: string) => Promise<Port> = socketTo,
  ) {}

  async logIn(address: string): Promise<void> {
    this.lobby = new Line(await this.connect(`${address}/lobbyserver`))
    const { statuscode, data } = await this.call(COMMAND.Login, {
      deviceid: this.name.padEnd(64, this.name),
      fbid: null,
    })
    if (statuscode) throw new Error(`the login was refused with ${statuscode}`)
    this.token = String(data.logintoken)
    this.gameserver = String(data.gameserver)
  }

  async call(commandid: number, data: object = {}): Promise<{ statuscode: number; data: Record<string, unknown> }> {
    const answer = await this.lobby.ask(JSON.stringify({ commandid, data }), (text) => {
      const message = JSON.parse(String(text))
      return message.commandid === commandid + 1_000_000 ? message : undefined
    })
    if (answer.data.credit) this.credit = answer.data.credit
    return answer
  }

  buy(transaction: string) {
    const [shopid, content] = ['shopmall_lv_01', JSON.stringify({ id: 'shopmall_lv_01', transaction })]
    return this.call(COMMAND.IAP, { shopid, num: 0, content })
  }

  private say<Id extends EMSGID>(message: Parameters<typeof encode>[0], answer: Id) {
    return this.game.ask(encode(message), (bytes) => {
      const heard = decode(bytes)
      return heard?.msgid === answer ? (heard as Extract<GameMessage, { msgid: Id }>) : undefined
    })
  }

  async enter() {
    const { token } = this
    this.game = new Line(await this.connect(`${this.gameserver}/slot`))
    const login = { memberId: '', password: '', machineId: '', token }
    await this.say(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login }), EMSGID.eLoginRecall)
    const call = create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, token, gameid: GAME })
    const config = await this.say(call, EMSGID.eConfigRecall)
    // From now on the game hears news.
    await this.say(create(StripsCallSchema, { msgid: EMSGID.eStripsCall, token }), EMSGID.eStripsRecall)
    return config
  }

  async spin(step = 0) {
    const bet = { moduleId: 'BS', bet: step, line: 0, rate: 0, token: this.token }
    const answer = await this.say(create(ResultCallSchema, { msgid: EMSGID.eResultCall, ...bet }), EMSGID.eResultRecall)
    if (answer.statusCode === Status_Code.kSuccess) this.credit = Number(answer.playerCent)
    return answer
  }
}
