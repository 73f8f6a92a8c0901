import { expect, test, vi } from 'vitest'
import { type Bundle, Engine, NO_PICTURE, Scene } from '../engine'
import { reel, reel_controler, reel_view } from './reel_view'

const CONFIG = { cols: 5, rows: 3, cell: [100, 80], gap: [4, 6] } as const
/** Only the first symbol moves. */
const art = {
  res: {
    picture: () => NO_PICTURE,
    hasClip: (name: string) => name === 'spark',
    clip: () => ({ frames: [], frameTime: 1, length: 0 }),
  } as unknown as Bundle,
  symbols: Array.from({ length: 12 }, (_, i) => ({ pic: `${i}`, animation: i ? undefined : 'spark' })),
}
const STRIP = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]

function start(extended?: number) {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const view = new reel_view(CONFIG, art, extended !== undefined, extended)
  const heard: string[] = []
  const listener = {
    onLand: (one: number, sound?: number) => heard.push(`${one} lands ${sound}`),
    be_notify_reelallstop: () => heard.push('all'),
  }
  const reels = scene.add(new reel(view, new reel_controler(5, view, undefined, listener)))
  reels.controller.setReelStopCallback((one) => heard.push(`${one} rests`))
  reels.setStrip(Array(5).fill(STRIP))
  reels.setRng([1, 2, 3, 4, 5], true)
  const seen = () => [0, 1, 2, 3, 4].map((col) => [0, 1, 2].map((row) => reels.getReelSymbol(col, row)!.id))
  const run = (seconds: number) => {
    for (let i = 0; i < seconds * 60; i++) engine.step()
  }
  return { reels, view, heard, seen, run }
}

/** The symbols in view at a stop. */
const at = (stop: number) => [-1, 0, 1].map((row) => STRIP.at((stop + row) % STRIP.length))

test.each([undefined, 2, 4])('reels with %s hidden rows turn, and stop in turn on a result', (extended) => {
  const { reels, heard, seen, run } = start(extended)
  expect(seen()).toEqual([1, 2, 3, 4, 5].map(at))
  reels.spin()
  run(0.5)
  expect(heard).toEqual([])
  reels.stopReelBySeq([7, 0, 10, 3, 3], [-1, 2])
  run(8)
  expect(seen()).toEqual([7, 0, 10, 3, 3].map(at))
  expect(heard.filter((one) => !one.includes('lands'))).toEqual(
    [0, 1, 2, 3, 4].map((one) => `${one} rests`).concat('all'),
  )
  expect(heard).toContain('1 lands 2')
})

test('all reels stop at once, also one that stops slowly', () => {
  const { reels, heard, seen, run } = start(2)
  reels.spin()
  run(0.5)
  reels.stopReelBySeq([7, 7, 7, 7, 7], [], [true])
  run(0.1)
  reels.stopAllReel([7, 7, 7, 7, 7], [-1, -1, -1, -1, -1])
  run(0.6)
  expect([heard.at(-1), heard.length, seen()]).toEqual(['all', 11, Array(5).fill(at(7))])
})

test('lists that do not fit the reels are told, and what fits is done', () => {
  const { reels, run, heard } = start()
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  reels.spin()
  run(0.5)
  reels.setStrip(Array(6).fill(STRIP))
  reels.controller.stopReelSpin(5, 1)
  reels.stopAllReel([1, 1], [-1, -1])
  run(3)
  expect(told.mock.calls.flat()).toEqual(
    ['strips', 'idx', 'rng'].map((what) => `${what} count not match with controller count`),
  )
  expect(heard.filter((one) => one.endsWith('rests'))).toEqual(['0 rests', '1 rests'])
  told.mockRestore()
})

test('cells, lines and hidden rows have their places', () => {
  const { view } = start(2)
  expect([view.getReelIdx(0, 0), view.getReelIdx(1, 0)]).toEqual([1, 6])
  const top = view.getReelSymbol(0)!
  expect([top.x, top.y]).toEqual([50, 46])
  expect(view.GETLineDrawPoints([1, 0, 2, 0, 1])).toEqual([
    { x: 0, y: -126 },
    { x: 50, y: -126 },
    { x: 154, y: -40 },
    { x: 258, y: -212 },
    { x: 362, y: -40 },
    { x: 466, y: -126 },
    { x: 516, y: -126 },
  ])
  expect(view.GETLineDrawPoints()).toEqual([])
})

test('symbols without an animation make room for those that have one', () => {
  const { view } = start(2)
  view.playAnimation([1, 0, 2], true)
  expect([0, 1, 2].map((idx) => view.getReelSymbol(idx)!.visible)).toEqual([false, true, false])
})
