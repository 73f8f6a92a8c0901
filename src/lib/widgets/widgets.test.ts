import { describe, expect, test, vi } from 'vitest'
import {
  type Bundle,
  Button,
  Engine,
  Label,
  NO_PICTURE,
  Node,
  type Picture,
  Scene,
  SilentSound,
  Skeleton,
  type SkeletonData,
  type Sprite,
} from '../../engine'
import {
  Alternator,
  COUNT_PHASES,
  Countdown,
  CountdownLabel,
  CountUp,
  Falling,
  LazyList,
  MONEY,
  MoneyRain,
  NumberLabel,
  playSkeleton,
  RemotePicture,
  ScoringNumber,
  SoundChain,
  SplitWheel,
  Tabs,
  Timeline,
  textLines,
} from '.'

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

  test.each([0, -5, Number.NaN, Infinity])('a count to %d ends with the first step', (total) => {
    const { engine, scene } = start()
    const end = vi.fn()
    scene.add(new CountUp(() => {})).count(0, total, end)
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

  test('a show that waits for one clip after the other keeps its time', async () => {
    const { engine, scene } = start()
    const skeleton = scene.add(new Skeleton({ file, frame: () => NO_PICTURE }))
    const ends: number[] = []
    const show = async () => {
      for (const clip of ['open', 'rest', 'open']) {
        await playSkeleton(skeleton, clip)
        ends.push(engine.clock.now)
      }
    }
    void show()
    await engine.live(2.2)
    expect(ends.map((time) => Math.round(time * 10) / 10)).toEqual([0.5, 1.5, 2])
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

describe('Countdown', () => {
  test('runs on while its scene waits, tells its end once and shows whole seconds', () => {
    const { engine, scene } = start()
    const countdown = new Countdown(engine.clock)
    const end = vi.fn()
    countdown.onEnd = end
    const label = new Label('')
    scene.add(new CountdownLabel(countdown, label, (seconds) => `${seconds} s`))
    expect([countdown.left, label.visible]).toEqual([-1, false])
    countdown.start(10)
    engine.advance(0.5)
    expect([label.visible, label.text]).toEqual([true, '10 s'])
    engine.scenes.push(new Scene())
    engine.advance(5)
    engine.scenes.pop()
    engine.advance(1 / 60)
    expect(label.text).toBe('5 s')
    engine.advance(10)
    expect([label.text, countdown.left]).toEqual(['0 s', 0])
    expect(end).toHaveBeenCalledTimes(1)
  })

  test('a new time or a stop calls the old end off', () => {
    const { engine } = start()
    const countdown = new Countdown(engine.clock)
    const end = vi.fn()
    countdown.onEnd = end
    countdown.start(1)
    countdown.start(3)
    engine.advance(2)
    countdown.start(-1)
    engine.advance(5)
    expect(end).not.toHaveBeenCalled()
    expect(countdown.left).toBe(-1)
  })
})

test('faces take turns, each for its time, fading one after the other', () => {
  const { engine, scene } = start()
  const [a, b] = [new Node(), new Node()]
  const turns = scene.add(
    new Alternator(
      [
        { node: a, seconds: 4 },
        { node: b, seconds: 2 },
      ],
      0.5,
    ),
  )
  const shown = () => [a, b].map((face) => (face.visible ? Math.round(face.opacity) : 0))
  engine.advance(3.9)
  expect(shown()).toEqual([255, 0])
  engine.advance(0.35)
  expect(shown()[0]).toBeCloseTo(127, -1)
  expect(shown()[1]).toBe(0)
  engine.advance(1)
  expect(shown()).toEqual([0, 255])
  engine.advance(2)
  expect(turns.index).toBe(0)
  turns.show(1, 0)
  turns.pause()
  engine.advance(60)
  expect(shown()).toEqual([0, 255])
})

describe('RemotePicture', () => {
  const picture = (width: number) => ({ width, height: 50 }) as Picture

  /** A store whose files arrive when the test says so. */
  function late() {
    const arrivals: Record<string, (found: boolean) => Promise<void>> = {}
    const released: string[] = []
    const bundle = ({ picture: path = '' }: Record<string, string> = {}) => {
      let here = false
      return {
        load: () =>
          new Promise<void>((resolve) => {
            arrivals[path] = async (found) => {
              here = found
              resolve()
              await null
            }
          }),
        has: () => here,
        picture: () => picture(path.length),
        release: () => released.push(path),
      } as unknown as Bundle
    }
    return { store: { bundle }, arrivals, released }
  }

  test('an older picture that comes late is ignored, a missing one leaves the default', async () => {
    const { store, arrivals, released } = late()
    const remote = new RemotePicture(store, picture(99))
    const shown = () => (remote.children[0] as Sprite).picture.width
    remote.address = 'old'
    remote.address = 'newer'
    expect(released).toEqual(['old'])
    await arrivals.newer!(true)
    await arrivals.old!(true)
    expect(shown()).toBe(5)
    remote.address = 'gone'
    expect(shown()).toBe(99)
    await arrivals.gone!(false)
    expect(shown()).toBe(99)
    remote.remove()
    expect(released).toEqual(['old', 'newer', 'gone'])
  })
})

describe('LazyList', () => {
  test('makes a row a step, shows those in sight and ticks while it is scrolled', () => {
    const { engine, scene } = start()
    const made = vi.fn(() => new Node().setSize(100, 50))
    const list = scene.add(new LazyList(100, 200, 50, 30, made))
    const ticks = vi.fn()
    list.onTick = ticks
    engine.advance(3 / 60)
    expect(made).toHaveBeenCalledTimes(3)
    engine.advance(1)
    expect(made).toHaveBeenCalledTimes(30)
    expect(list.rows[0]!.toScene(0, 50)).toEqual({ x: 0, y: 200 })
    expect(ticks).not.toHaveBeenCalled()
    list.scrollTo(500)
    engine.advance(2)
    const inSight = list.rows.flatMap((row, i) => (row.visible ? [i] : []))
    expect(inSight).toEqual([10, 11, 12, 13])
    expect(ticks.mock.calls.length).toBeGreaterThan(3)
    expect(ticks.mock.calls.length).toBeLessThan(11)
  })
})

test('a tab that isn’t shown any more ends; the button of the one shown is off', () => {
  const { engine, scene } = start()
  const late = vi.fn()
  const buttons = [100, 300].map((x) =>
    scene
      .add(new Button({ normal: NO_PICTURE }))
      .setSize(100, 100)
      .place(x, 100),
  ) as Button[]
  const layers: Node[] = []
  const tabs = scene.add(
    new Tabs(
      buttons.map((button) => ({
        button,
        make: () => {
          const layer = new Node()
          layer.after(1, late)
          layers.push(layer)
          return layer
        },
      })),
    ),
  )
  engine.input.tap(100, 100)
  expect(layers).toHaveLength(1)
  engine.input.tap(300, 100)
  expect([tabs.index, buttons[0]!.enabled, buttons[1]!.enabled]).toEqual([1, true, false])
  expect(layers[0]!.ended).toBe(true)
  engine.advance(2)
  expect(late).toHaveBeenCalledTimes(1)
})

describe('falling money', () => {
  test('falls from above the screen, swings near the bottom and starts again', () => {
    const { engine, scene } = start()
    const note = scene.add(new Falling(NO_PICTURE, MONEY, { width: 1280, height: 720, bottom: 80 }, () => 0.5))
    expect([note.x, note.y]).toEqual([640, 845])
    const places: [number, number][] = []
    for (let i = 0; i < 600; i++) {
      engine.step()
      places.push([note.x, note.y])
    }
    const low = places.findIndex(([, y]) => y < 40)
    expect(places[0]).toEqual([640, 835])
    expect(places.slice(0, low + 1).every(([x]) => x === 640)).toBe(true)
    // Up at first, then down and out of its column.
    expect(places[low + 1]![1]).toBeGreaterThan(places[low]![1])
    expect(places[low + 1]![0]).toBeGreaterThan(640)
    expect(places.filter(([x, y]) => x === 640 && y === 845).length).toBeGreaterThan(2)
    expect(Math.min(...places.map(([, y]) => y))).toBeGreaterThan(-60)
  })

  test('all notes and stars come within two seconds, and none after the end', () => {
    const { engine, scene } = start()
    const rain = scene.add(new MoneyRain({ frames: [], frameTime: 0.1, length: 0 }, []))
    engine.advance(1)
    expect(rain.children.length).toBeGreaterThan(10)
    expect(rain.children.length).toBeLessThan(70)
    engine.advance(1.1)
    expect(rain.children).toHaveLength(80)
    rain.remove()
    engine.advance(1)
    expect(scene.children).toHaveLength(0)
  })
})

test('a server text breaks where it says so, empty lines included', () => {
  expect(textLines('One\\n\\ntwo\nhalf')).toEqual(['One', '', 'two\nhalf'])
})

describe('SplitWheel', () => {
  const pieces = (count: number) => Array.from({ length: count }, () => new Node())
  const turn = { seconds: 6, circles: 5, stopAt: 180 }
  /** Which sector lies at an angle of the screen. */
  const at = (wheel: SplitWheel, angle: number, start: number, count: number) =>
    Math.floor(((((angle + wheel.rotation - start) % 360) + 360) % 360) / (360 / count))

  test('pieces stand in the middle of their sectors with their tops outwards', () => {
    const wheel = new SplitWheel(NO_PICTURE, pieces(4), { radius: 100 })
    const [first, second] = wheel.children
    expect([Math.round(first!.x - wheel.width / 2), first!.rotation]).toEqual([71, 45])
    expect([Math.round(second!.x - wheel.width / 2), second!.rotation]).toEqual([-71, -45])
  })

  test.each([
    ['turn', 12, 0, 0],
    ['turn', 5, 3, 77],
    ['creep', 12, 11, 165],
    ['creep', 2, 1, 255],
    ['creep', 1, 0, 0],
  ] as const)('%s of %i sectors rests on sector %i, in its time and never backwards', (kind, count, sector, begin) => {
    const { engine, scene } = start()
    const wheel = scene.add(new SplitWheel(NO_PICTURE, pieces(count), { start: begin }))
    const end = vi.fn()
    for (let time = 1; time <= 5; time++) {
      const from = wheel.rotation
      if (kind === 'turn') wheel.turn(sector, { ...turn, onEnd: end })
      else wheel.creep(sector, { ...turn, onEnd: end }, 20)
      let last = from
      for (let i = 0; i < 358; i++) {
        engine.step()
        expect(wheel.rotation).toBeGreaterThanOrEqual(last - 1e-9)
        last = wheel.rotation
      }
      expect(end).toHaveBeenCalledTimes(time - 1)
      engine.advance(0.1)
      expect(end).toHaveBeenCalledTimes(time)
      expect(at(wheel, 180, begin, count)).toBe(sector)
      expect(wheel.rotation - from).toBeGreaterThan(1800)
      expect(wheel.rotation - from).toBeLessThanOrEqual(2160 + 1e-6)
    }
  })

  test('a sector that isn’t there ends without a turn', () => {
    const { engine, scene } = start()
    const wheel = scene.add(new SplitWheel(NO_PICTURE, []))
    const end = vi.fn()
    wheel.turn(3, { ...turn, onEnd: end })
    wheel.creep(3, { ...turn, onEnd: end }, 20)
    engine.advance(0.1)
    expect([end.mock.calls.length, wheel.rotation]).toEqual([2, 0])
  })
})

test('a rolling number ends once, by itself or when it is stopped', () => {
  const { engine, scene } = start()
  const label = Object.assign(scene.add(new Node()), { number: 0 })
  const roll = new ScoringNumber(label)
  const end = vi.fn()
  // 500 at 6400 a second, then 500 at 12000.
  roll.roll(0, 1000, COUNT_PHASES[0]!, 100, end)
  engine.advance(0.05)
  expect(label.number).toBeCloseTo(320, -2)
  engine.advance(0.1)
  expect([label.number, end.mock.calls.length]).toEqual([1000, 1])
  roll.rollWithTime(2, 0, 500, end)
  engine.advance(1)
  expect(label.number).toBeCloseTo(250, -1)
  roll.add(100)
  engine.advance(3)
  expect([label.number, end.mock.calls.length]).toEqual([600, 2])
  roll.rollWithTime(2, 0, 500, end)
  roll.stopRoll(7, true)
  engine.advance(3)
  expect([label.number, end.mock.calls.length]).toEqual([7, 2])
})
