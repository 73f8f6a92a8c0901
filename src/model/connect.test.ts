import { expect, test } from 'vitest'
import { Clock } from '../engine'
import { portPair } from '../platform/port'
import { Connect } from './connect'

test.each([
  ['nothing', () => undefined, 15],
  ['news, but no heartbeat', () => '{"commandid":3000000}', 15],
  ['every fourth heartbeat', (beat: number) => (beat % 4 ? undefined : 'y'), Infinity],
])('a server that answers %s is given up with the fifth heartbeat, if at all', async (_name, answer, end) => {
  const clock = new Clock()
  const connect = new Connect(clock)
  const [mine, theirs] = portPair()
  const beats: number[] = []
  let lost = Infinity
  theirs.onmessage = () => {
    const said = answer(beats.push(clock.now))
    if (said) theirs.send(said)
  }
  connect.onLost = () => {
    lost = clock.now
  }
  connect.use(mine)
  for (let now = 0; now <= 60; now += 0.5) {
    clock.tick(now)
    await new Promise((done) => setImmediate(done))
  }
  expect([lost, beats.slice(0, 5)]).toEqual([end, [3, 6, 9, 12, 15]])
})
