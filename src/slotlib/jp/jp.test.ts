import { expect, test } from 'vitest'
import { Engine, NO_PICTURE, type Picture, Scene } from '../../engine'
import type { PoolValue } from '../../slotgame/session'
import { Jp_ly_Nums } from './jp_ly_nums'
import { JPnum_manager } from './jpnum'

const picture = (width: number, height: number) => ({ width, height }) as Picture
const HIGH = 28

function start() {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const wait = (seconds: number) => {
    for (let i = 0; i < seconds * 60; i++) engine.step()
  }
  return { scene, wait }
}

test.each([
  ['a few coins creep, one digit at a time', 100, 105, 9, 105],
  ['from afar only the last coins are rolled out', 1000, 500_000, 2, 499_480],
  ['a pool that was won begins anew', 90_000, 5000, 1, 4430],
  ['nothing new moves nothing', 77, 77, 5, 77],
])('%s', (_name, from, to, seconds, reached) => {
  const { scene, wait } = start()
  const number = scene.add(new JPnum_manager(picture(17, 11 * HIGH), picture(8, HIGH), HIGH)) as JPnum_manager
  number.IniNumber(from)
  number.updateNum(to)
  wait(seconds)
  expect(Math.abs(number.number - reached)).toBeLessThanOrEqual(reached === to ? 0 : 80)
  wait(600)
  expect(number.number).toBe(to)
})

test('the largest pool stays on the meter, the others take turns; disabled ones are not there', () => {
  const { scene, wait } = start()
  const res = { picture: () => NO_PICTURE, hasClip: () => false }
  const meter = scene.add(new Jp_ly_Nums({ res, orientation: 'landscape' } as never)) as Jp_ly_Nums
  const pool = (id: number, enabled = true): PoolValue => ({
    id,
    cents: 1000 * id,
    enabled,
    max: 5000,
    nearly: id === 1,
  })
  const plates = () => meter.children[0]!.children.slice(1)
  const seen = () => plates().flatMap(({ visible, opacity }, id) => (visible && opacity > 200 ? [id] : []))
  expect(meter.children[0]!.visible).toBe(false)
  meter.onPools([0, 1, 2, 3].map((id) => pool(id)))
  const shown = [0, 1, 2, 3].map(() => {
    wait(5)
    const now = seen()
    wait(5)
    return now
  })
  expect(shown).toEqual([
    [0, 3],
    [1, 3],
    [2, 3],
    [0, 3],
  ])
  meter.onPools([pool(0), pool(1), pool(2, false), pool(3, false)])
  wait(1)
  expect(seen()).toEqual([0, 1])
})
