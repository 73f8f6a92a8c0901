import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { COMMAND } from '../../src/model/g_variable'
import { decode, encode } from '../../src/slotgame/protocol/codec'
import {
  ConfigCallSchema,
  EMSGID,
  LoginCallSchema,
  Status_Code,
  StripsCallSchema,
} from '../../src/slotgame/protocol/game_pb'
import { Guest } from '../guest'
import stored from './account_1_5.json'

const GAME = 'QVR-APP-00005'
const ACCOUNT = 'player/100000/'

/** The same player, stored before there was one thing or another in each record. */
function older(): typeof stored {
  const records = structuredClone(stored)
  const { due, lucky, quests } = records[ACCOUNT]
  const { round } = records[`${ACCOUNT}${GAME}`].notes
  const gone: [object, string][] = [
    [due, 'ad'],
    [lucky, 'rng'],
    [quests, 'collected'],
    [round, 'locked'],
    [round, 'hidden'],
  ]
  for (const [record, key] of gone) Reflect.deleteProperty(record, key)
  return records
}

/** The servers, with what was stored on them then. */
async function keeper(records: typeof stored): Promise<Guest> {
  const guest = new Guest({ DeviceId: 'a'.repeat(64) })
  const puts = Object.entries(records).map(([key, record]) => ({ key, text: JSON.stringify(record) }))
  await guest.store.commit([{ id: 'then', puts }])
  guest.house.lobby.steer({ players: 'nothing due' })
  return guest
}

/**
 * Who has played before can always play on. The record stays as version 1.5 has stored it: what comes later gets its
 * beginning in `newAccount` and `beginning`.
 */
test.each([
  ['version 1.5', stored],
  ['a version that had less', older()],
])('a player of %s logs in, ends the free game that was open, and plays on', async (_, records) => {
  const guest = await keeper(records)
  await guest.logIn()
  const { app, house } = guest
  const account = house.accounts.byMember('100000')!
  expect(account.credit).toBe(records[ACCOUNT].credit)
  void app.visits.launch(GAME)
  await guest.until(() => app.visits.game?.controller.group === 'free')
  const { controller } = app.visits.game!
  for (let rounds = 0; rounds < 5; rounds++) {
    await guest.until(() => {
      if (controller.state !== 'IDLE') controller.press()
      return controller.state === 'IDLE'
    }, 300)
    controller.press()
  }
  await app.visits.goHome()
  expect(account.rounds[GAME]!.length).toBeGreaterThan(5)
  expect(app.model.wallet.balance).toBe(account.credit)
  expect(account).toMatchObject({ due: { ad: expect.any(Number) }, quests: { collected: expect.any(Array) } })
})

/** Phones keep pages, too. This is how those of version 1.5 speak: it stays as it is. */
test('a page of version 1.5 asks for everything in one breath, and finds its round as it knows it', async () => {
  const guest = await keeper(stored)
  const lobby = await guest.platform.socket('ws://here/lobbyserver')
  const replies: { commandid: number; statuscode: number; data: Record<string, string> }[] = []
  lobby.onmessage = (frame) => replies.push(JSON.parse(String(frame)))
  const ask = async (commandid: number, data: object) => {
    lobby.send(JSON.stringify({ commandid, commandnum: 0, data }))
    const reply = () => replies.find((one) => one.commandid === commandid + 1_000_000)
    await guest.until(reply)
    return reply()!
  }
  const who = { deviceid: 'a'.repeat(64), fbid: null, fbtoken: null, fbavatar: null, fbnickname: null, fbemail: null }
  const from = { ip: null, platform: 0, devicedescription: '', fcmtoken: '', ver: '1.4.0', rer: null, chapterid: 1 }
  const { data } = await ask(COMMAND.Login, { ...who, ...from, place: 'this run', returning: false })
  const { logintoken: token, gameserver } = data as { logintoken: string; gameserver: string }

  const game = await guest.platform.socket(`${gameserver}/slot`)
  const heard: ReturnType<typeof decode>[] = []
  game.onmessage = (frame) => heard.push(decode(frame))
  const login = { memberId: '', password: '', machineId: 'JP18774', token }
  game.send(encode(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login })))
  const config = { token, gameid: GAME, clearPowerCycle: false, version: 1, subgameId: 0 }
  game.send(encode(create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, ...config })))
  game.send(encode(create(StripsCallSchema, { msgid: EMSGID.eStripsCall, token })))
  const joined = await ask(COMMAND.JoinGame, { gameid: GAME, mode: 0 })
  await guest.until(() => heard.some((one) => one?.msgid === EMSGID.eStripsRecall))
  expect([joined.statuscode, joined.data.ticket]).toEqual([0, expect.stringMatching(/./)])
  const { round } = stored[`${ACCOUNT}${GAME}`].notes
  expect(heard.find((one) => one?.msgid === EMSGID.eConfigRecall)).toMatchObject({
    statusCode: Status_Code.kSuccess,
    recoverData: {
      bonusResultGroup: [
        { optionResult: { multiplierChoice: 0, multiplierOptions: round.picks[0]!.values } },
        { optionResult: { timesChoice: 0, timesOptions: round.picks[1]!.values } },
        { slotResult: { moduleId: 'FS7', rng: round.last.stops } },
      ],
    },
  })
})
