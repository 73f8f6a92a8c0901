import { execFile } from 'node:child_process'
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { create } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { portPair } from '../src/platform/port'
import { seeded } from '../src/slotgame/math/random'
import { decode, encode } from '../src/slotgame/protocol/codec'
import {
  ConfigCallSchema,
  type ConfigRecall,
  EMSGID,
  LoginCallSchema,
  ResultCallSchema,
} from '../src/slotgame/protocol/game_pb'
import { type Account, Accounts } from './accounts'
import { FileStore } from './file_store'
import { openHouse } from './house'

let folder: string
let path: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'street-'))
  path = join(folder, 'data', 'accounts.json')
})
afterEach(() => rmSync(folder, { recursive: true }))

/** A server's life: everything is in the file when it ends. */
async function live<T>(visit: (house: ReturnType<typeof openHouse>) => Promise<T>): Promise<T> {
  const store = new FileStore<Account>(path)
  const done = await visit(openHouse(new Accounts({ store, random: seeded(1) }), { pretend: true }))
  store.flush()
  return done
}

const turn = () => new Promise((done) => setImmediate(done))

test('a restart keeps coins, receipts and the open round', async () => {
  const logIn = async ({ lobby }: ReturnType<typeof openHouse>) => {
    const [client, theirs] = portPair()
    lobby.accept(theirs)
    const ask = async (commandid: number, data: object) => {
      const reply = new Promise<{ statuscode: number; data: Record<string, unknown> }>((resolve) => {
        client.onmessage = (frame) => {
          const message = JSON.parse(String(frame))
          if (message.commandid === commandid + 1_000_000) resolve(message)
        }
      })
      client.send(JSON.stringify({ commandid, data }))
      return reply
    }
    const { data } = await ask(1_000_001, { deviceid: 'a'.repeat(64), fbid: null })
    const content = JSON.stringify({ id: 'shopmall_lv_01', transaction: 't1' })
    return { token: String(data.logintoken), buy: () => ask(1_000_020, { shopid: 'shopmall_lv_01', num: 0, content }) }
  }
  const enter = async ({ games }: ReturnType<typeof openHouse>, token: string) => {
    const [client, theirs] = portPair()
    games.accept(theirs)
    let config: ConfigRecall | undefined
    client.onmessage = (frame) => {
      const message = decode(frame)
      if (message?.msgid === EMSGID.eConfigRecall) config = message
    }
    const login = { memberId: '', password: '', machineId: '', token }
    client.send(encode(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login })))
    client.send(encode(create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, token, gameid: 'QVR-APP-00005' })))
    await turn()
    return { client, config: config! }
  }

  const before = await live(async (house) => {
    const { token, buy } = await logIn(house)
    const paid = await buy()
    house.games.test.results.push('feature')
    const { client } = await enter(house, token)
    const bet = { moduleId: 'BS', bet: 0, line: 0, rate: 0 }
    client.send(encode(create(ResultCallSchema, { msgid: EMSGID.eResultCall, token, ...bet })))
    await turn()
    return { paid, credit: house.accounts.all[0]!.credit }
  })
  await live(async (house) => {
    expect(house.accounts.all[0]!.credit).toBe(before.credit)
    const { token, buy } = await logIn(house)
    expect(await buy()).toEqual(before.paid)
    const { config } = await enter(house, token)
    expect(config.playerCent).toBe(BigInt(before.credit))
    expect(config.recoverData?.nextModule).not.toBe('BS')
  })
})

test.each([
  ['cut off', '[{"memberid":"1'],
  ['something else', '{}'],
  ['empty', ''],
])('accounts that are %s end the start with a word, and stay as they are', async (_name, text) => {
  path = join(folder, 'accounts.json')
  writeFileSync(path, text)
  const program = `import { runServer } from './server/main.ts'
    await runServer({ port: 0, sources: [], accounts: ${JSON.stringify(path)} })`
  const { code, stderr } = await new Promise<{ code: unknown; stderr: string }>((resolve) => {
    execFile(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program], (error, _out, stderr) =>
      resolve({ code: error?.code, stderr }),
    )
  })
  expect(code).toBe(1)
  expect(stderr).toContain(path)
  expect(stderr).toContain('move it away')
  expect(stderr).not.toMatch(/^ +at /m)
  expect(readFileSync(path, 'utf8')).toBe(text)
  expect(existsSync(`${path}.new`)).toBe(false)
})
