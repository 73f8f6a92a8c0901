import { describe, expect, test, vi } from 'vitest'
import { Engine, NO_PICTURE, Node, Scene, SilentSound, Skeleton, type SkeletonData } from '../../engine'
import { CountUp, NumberLabel, playSkeleton, SoundChain, Timeline } from '.'

function start(): { engine: Engine; scene: Scene } {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  return { engine, scene }
}

describe('NumberLabel', () => {
  const cells = Object.fromEntries([...'0123456789'].map((digit, i) => [digit, [2 * i, 2 * i + 1]]))
  const font = { picture: NO_PICTURE, width: 10, height: 30, cells: { ...cells, ',': [20] } }

  test('draws the formatted number; its size is that of the cells', () => {
    const label = new NumberLabel(font, 1280, (value) => value.toLocaleString('en'))
    expect([label.text, label.width, label.height]).toEqual(['1,280', 90, 30])
    label.number = 7
    expect([label.number, label.text, label.width]).toEqual([7, '7', 20])
    label.format = (value) => value * 10
    expect(label.text).toBe('70')
    label.text = '-3'
    expect(label.width).toBe(20)
  })
})

describe('CountUp', () => {
  test('reaches the total in its time, whatever the total, and tells the end once', () => {
    const { engine, scene } = start()
    const shown: number[] = []
    const end = vi.fn()
    const count = scene.add(new CountUp((value) => shown.push(value)))
    count.count(0, 100_000, end)
    engine.advance(2)
    expect(end).not.toHaveBeenCalled()
    engine.advance(0.1)
    expect(end).toHaveBeenCalledTimes(1)
    expect(shown.slice(0, 2)).toEqual([806, 1612])
    expect(shown.at(-1)).toBe(100_000)
    expect(count.running).toBe(false)
  })

  test('a skip shows the total and tells the end once; a stop tells nothing', () => {
    const { engine, scene } = start()
    const end = vi.fn()
    const count = scene.add(new CountUp(() => {}))
    count.count(500, 100_000, end)
    engine.advance(0.5)
    count.skip()
    count.skip()
    expect(count.value).toBe(100_000)
    count.count(0, 100_000, end)
    count.stop()
    engine.advance(5)
    expect(end).toHaveBeenCalledTimes(1)
  })

  test('nothing to count ends with the first step', () => {
    const { engine, scene } = start()
    const end = vi.fn()
    scene.add(new CountUp(() => {})).count(0, 0, end)
    engine.advance(1 / 60)
    expect(end).toHaveBeenCalledTimes(1)
  })
})

test('the steps of a timeline come in order and end with the node', () => {
  const { engine, scene } = start()
  const node = scene.add(new Node())
  const told: string[] = []
  const steps = (name: string) =>
    [
      [0.5, () => told.push(`${name} half`)],
      [0.5, () => told.push(`${name} half, too`)],
      [0, () => told.push(`${name} start`)],
      [1, () => told.push(`${name} one`)],
    ] as const
  new Timeline(node, steps('a'))
  const stopped = new Timeline(node, steps('b'))
  engine.advance(0.1)
  stopped.stop()
  engine.advance(0.5)
  node.remove()
  engine.advance(1)
  expect(told).toEqual(['a start', 'b start', 'a half', 'a half, too'])
})

test('each sound of a chain cuts off the one before, and the chain falls silent with its node', () => {
  const { engine, scene } = start()
  const sound = new SilentSound()
  const log: string[] = []
  sound.effect = (path) => {
    log.push(path)
    return { volume: 1, stop: () => log.push(`-${path}`) }
  }
  const chain = scene.add(
    new SoundChain(sound, [
      ['a', 5],
      ['b', 1],
    ]),
  )
  chain.play()
  engine.advance(20)
  expect(log.splice(0)).toEqual(['a', '-a', 'b'])
  chain.play(true)
  engine.advance(11.5)
  expect(log.splice(0)).toEqual(['-b', 'a', '-a', 'b', '-b', 'a', '-a', 'b'])
  chain.remove()
  engine.advance(20)
  expect(log).toEqual(['-b'])
})

describe('playSkeleton', () => {
  const file: SkeletonData['file'] = {
    sheet: '',
    bones: [{ name: 'root' }],
    slots: [],
    pictures: {},
    animations: { open: { length: 0.5 }, rest: { length: 1 } },
  }

  test.each<[string, boolean, (skeleton: Skeleton) => void]>([
    ['the clip ends', true, () => {}],
    ['another clip takes its place', false, (skeleton) => skeleton.play('rest')],
    ['the tracks are cleared', false, (skeleton) => skeleton.clearTracks()],
    ['the skeleton is removed', false, (skeleton) => skeleton.remove()],
    ['what holds the skeleton is removed', false, (skeleton) => skeleton.parent!.remove()],
  ])('answers when %s', async (_when, whole, happens) => {
    const { engine, scene } = start()
    const skeleton = scene.add(new Node()).add(new Skeleton({ file, frame: () => NO_PICTURE }))
    const ended = playSkeleton(skeleton, 'open')
    engine.advance(0.2)
    happens(skeleton)
    engine.advance(0.5)
    expect(await ended).toBe(whole)
  })

  test('answers for a missing clip after its listed length, and for a skeleton that is gone', async () => {
    const { engine, scene } = start()
    const end = vi.fn()
    const skeleton = scene.add(new Skeleton())
    const ended = playSkeleton(skeleton, 'open', { length: 1, onEnd: end })
    engine.advance(0.9)
    expect(end).not.toHaveBeenCalled()
    engine.advance(0.2)
    expect(await ended).toBe(true)
    skeleton.remove()
    expect(await playSkeleton(skeleton, 'open')).toBe(false)
  })
})
