import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { decode, encode } from './codec'
import { EMSGID, ResultCallSchema, ResultRecallSchema, StateRecallSchema, Status_Code } from './game_pb'

test('a message comes back as it went, 64-bit amounts included', () => {
  const reply = create(ResultRecallSchema, {
    msgid: EMSGID.eResultRecall,
    statusCode: Status_Code.kSuccess,
    playerCent: 2n ** 60n + 1n,
    result: { moduleId: 'BS', credit: 5n, rng: [0, 300, 2], winLineGroup: [] },
  })
  expect(decode(encode(reply))).toEqual(reply)
})

test('an index of 0 and the id travel although they are defaults', () => {
  const call = create(ResultCallSchema, {
    msgid: EMSGID.eResultCall,
    token: '',
    moduleId: 'BS',
    bet: 0,
    line: 0,
    rate: 0,
  })
  expect(decode(encode(call))).toEqual(call)
})

test('an answer whose status nobody knows is no success', () => {
  const reply = create(StateRecallSchema, { msgid: EMSGID.eStateRecall, statusCode: 99 as Status_Code })
  expect(decode(encode(reply))).toMatchObject({ statusCode: Status_Code.kInvalid })
})

test.each([
  ['nothing', new Uint8Array()],
  ['an unknown id', new Uint8Array([8, 99])],
  ['half a message', new Uint8Array([8, 106, 18, 200])],
  ['noise', new Uint8Array([255, 255, 255, 255])],
  ['text', 'hello'],
])('%s is no message', (_name, frame) => {
  expect(decode(frame)).toBeUndefined()
})
