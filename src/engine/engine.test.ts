import { describe, expect, test, vi } from 'vitest'
import {
  type Action,
  Button,
  bezierTo,
  blink,
  ClipNode,
  call,
  delay,
  Engine,
  ease,
  fadeTo,
  forever,
  jumpTo,
  keyOf,
  moveBy,
  moveTo,
  Node,
  repeat,
  Scene,
  ScrollArea,
  Skeleton,
  type SkeletonData,
  scaleTo,
  sequence,
  together,
} from '.'
import { faultOf, NO_PICTURE } from './pictures'

function start(): { engine: Engine; scene: Scene } {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  return { engine, scene }
}

const square = (x: number, y: number, size = 100) => new Node().setSize(size, size).setAnchor(0.5).place(x, y)

describe('places', () => {
  test('children stand in their parent, measured from its lower-left corner', () => {
    const { scene } = start()
    const parent = scene.add(square(500, 300, 200))
    const child = parent.add(square(50, 150))
    expect(child.toScene(50, 50)).toEqual({ x: 450, y: 350 })
    parent.setScale(2, 1)
    expect(child.toScene(50, 50).x).toBeCloseTo(400)
    parent.setScale(1).rotation = 90
    // A quarter turn clockwise takes what was at the upper left to the upper right.
    const turned = child.toScene(50, 50)
    expect([Math.round(turned.x), Math.round(turned.y)]).toEqual([550, 350])
    expect(child.toLocal(550, 350).x).toBeCloseTo(50)
  })

  test('siblings are drawn by their z, then in the order of their coming, and may change at any time', () => {
    const { scene } = start()
    const [a, b, c] = ['a', 'b', 'c'].map((name) => Object.assign(new Node(), { name }))
    scene.add(a!, 1)
    scene.add(b!)
    scene.add(c!, 1)
    const order = () => scene.children.map((node) => node.name).join('')
    expect(order()).toBe('bac')
    b!.z = 2
    expect(order()).toBe('acb')
    expect(scene.view.children).toEqual(scene.children.map((node) => node.view))
  })
})

describe('time', () => {
  test('timers run once, again and again, and end with their node', () => {
    const { engine, scene } = start()
    const node = scene.add(new Node())
    const once = vi.fn()
    const again = vi.fn()
    node.after(0.5, once)
    const timer = node.every(0.1, again)
    engine.advance(0.48)
    expect(once).not.toHaveBeenCalled()
    engine.advance(0.52)
    expect(once).toHaveBeenCalledTimes(1)
    expect(again).toHaveBeenCalledTimes(10)
    timer.stop()
    node.every(0.1, again)
    node.remove()
    engine.advance(1)
    expect(again).toHaveBeenCalledTimes(10)
  })

  test('a covered scene waits and comes back; the clock goes on', () => {
    const { engine, scene } = start()
    const under = vi.fn()
    const clock = vi.fn()
    scene.after(1, under)
    engine.clock.after(1, clock)
    engine.scenes.push(new Scene())
    engine.advance(2)
    expect(under).not.toHaveBeenCalled()
    expect(clock).toHaveBeenCalledTimes(1)
    engine.scenes.pop()
    engine.advance(1)
    expect(under).toHaveBeenCalledTimes(1)
  })

  test('nodes are told once that their scene has ended, and not while it is covered', () => {
    const { engine, scene } = start()
    const exit = vi.fn()
    scene.add(new Node()).add(new Node()).onExit = exit
    engine.scenes.push(new Scene())
    engine.scenes.pop()
    expect(exit).not.toHaveBeenCalled()
    engine.scenes.pop()
    expect(exit).toHaveBeenCalledTimes(1)
  })

  test('a timer that removes nodes or adds timers doesn’t upset the step', () => {
    const { engine, scene } = start()
    const other = scene.add(new Node())
    const late = vi.fn()
    scene.add(new Node()).after(0.1, () => {
      other.remove()
      scene.after(0, late)
    })
    other.after(0.1, late)
    engine.advance(0.5)
    expect(late).toHaveBeenCalledTimes(1)
  })

  test('a removed node may still be written to by a late answer', () => {
    const { scene } = start()
    const node = scene.add(new Button({ normal: NO_PICTURE }))
    node.remove()
    node.place(1, 2).opacity = 5
    node.enabled = false
    node.add(new Node(), 2)
    for (const child of node.children) child.z = 1
    expect(node.ended).toBe(true)
  })
})

describe('actions', () => {
  const far = (action: Action, seconds: number, then: (node: Node) => unknown) => {
    const { engine, scene } = start()
    const node = scene.add(new Node()).place(10, 10)
    node.run(action)
    engine.advance(seconds)
    return then(node)
  }
  const place = ({ x, y }: Node) => [x, y].map((value) => Math.round(value * 100) / 100)

  test.each<[string, Action, number, (node: Node) => unknown, unknown]>([
    ['move', moveTo(1, 110, 10), 0.5, place, [60, 10]],
    ['move, eased', moveTo(1, 110, 10).ease(ease.quadIn), 0.5, place, [35, 10]],
    ['two moves by', together(moveBy(1, 10, 0), moveBy(1, 5, 20)), 1, place, [25, 30]],
    ['jump at its height', jumpTo(1, 110, 10, 40), 0.5, place, [60, 50]],
    ['bezier', bezierTo(1, { x: 10, y: 90 }, { x: 90, y: 90 }, { x: 90, y: 10 }), 0.5, place, [50, 70]],
    ['scale', scaleTo(0.5, 3, 2), 1, (node) => [node.scaleX, node.scaleY], [3, 2]],
    ['fade', fadeTo(1, 55), 0.5, (node) => Math.round(node.opacity), 155],
    ['blink ends as it began', blink(0.5, 3), 1, (node) => node.visible, true],
    ['repeat', repeat(moveBy(0.1, 10, 0), 3), 1, place, [40, 10]],
  ])('%s', (_name, action, seconds, read, expected) => {
    expect(far(action, seconds, read)).toEqual(expected)
  })

  test('the steps of a sequence lose no time between them', () => {
    const { engine, scene } = start()
    const ends: number[] = []
    const step = sequence(
      delay(1 / 8),
      call(() => ends.push(engine.clock.now)),
    )
    scene.run(repeat(step, 8))
    engine.advance(1.05)
    expect(ends).toHaveLength(8)
    expect(ends[7]).toBeCloseTo(1, 1)
  })

  test('an endless action without length doesn’t hang', () => {
    const run = vi.fn()
    far(forever(call(run)), 0.5, () => undefined)
    expect(run).toHaveBeenCalledTimes(30)
  })
})

test('whatever fails ends alone, is told once, and everything else goes on', () => {
  const told = vi.fn()
  vi.stubGlobal('reportError', told)
  const { engine, scene } = start()
  const fail = (name: string) => () => {
    throw new Error(name)
  }
  const done: string[] = []
  scene.after(0.1, fail('a timer'))
  scene.run(sequence(delay(0.1), call(fail('an action'))))
  const node = new (class extends Node {
    override update = fail('an update')
  })()
  scene.add(node)
  engine.clock.after(0.1, fail('the clock'))
  scene.add(new Button({ normal: NO_PICTURE }, fail('a press'))).setSize(100, 100)
  scene.after(0.2, () => done.push('a timer'))
  engine.clock.after(0.2, () => done.push('the clock'))
  engine.input.tap(0, 0)
  engine.advance(1)
  vi.unstubAllGlobals()
  expect(told.mock.calls.map(([error]) => error.message).sort()).toEqual(
    ['a press', 'a timer', 'an action', 'an update', 'the clock'].sort(),
  )
  expect(done.sort()).toEqual(['a timer', 'the clock'])
})

describe('touch', () => {
  test('the frontmost node takes it, hidden ones don’t, and a cancelled touch presses nothing', () => {
    const { engine, scene } = start()
    const pressed: string[] = []
    const button = (name: string, z: number) => {
      const one = scene.add(new Button({ normal: NO_PICTURE }, () => pressed.push(name)), z)
      one.setSize(100, 100).place(200, 200)
      return one
    }
    const front = button('front', 2)
    button('back', 1)
    engine.input.tap(200, 200)
    front.visible = false
    engine.input.tap(240, 240)
    engine.input.tap(251, 200)
    engine.input.begin(200, 200)
    engine.input.cancelAll()
    engine.input.begin(200, 200)
    engine.input.end(400, 200)
    expect(pressed).toEqual(['front', 'back'])
  })

  test('a button that is hidden under the finger presses nothing', () => {
    const { engine, scene } = start()
    const press = vi.fn()
    const panel = scene.add(new Node())
    panel
      .add(new Button({ normal: NO_PICTURE }, press))
      .setSize(100, 100)
      .place(200, 200)
    engine.input.begin(200, 200)
    panel.visible = false
    engine.advance(0.1)
    engine.input.end(200, 200)
    expect(press).not.toHaveBeenCalled()
  })

  test('a drag scrolls and cancels the press, a fling glides on and the ends hold', () => {
    const { engine, scene } = start()
    const press = vi.fn()
    const view = scene.add(new ScrollArea(200, 200))
    view.setContentSize(200, 1000)
    view.content
      .add(new Button({ normal: NO_PICTURE }, press))
      .setSize(200, 100)
      .place(100, 900)
    engine.input.begin(100, 50)
    for (let y = 60; y <= 150; y += 10) {
      engine.input.move(100, y)
      engine.advance(1 / 60)
    }
    expect(view.offset).toBeCloseTo(100, -1)
    engine.input.end(100, 150)
    engine.advance(2)
    expect(view.offset).toBeGreaterThan(110)
    expect(press).not.toHaveBeenCalled()
    view.scrollTo(5000)
    engine.advance(2)
    expect(view.offset).toBe(800)
  })

  test('a list that lies on its side follows the finger', () => {
    const { engine, scene } = start()
    const view = scene.add(new ScrollArea(200, 200)).place(100, 400)
    view.rotation = 90
    view.setContentSize(200, 1000)
    engine.input.begin(150, 300)
    engine.input.move(250, 300)
    engine.advance(1 / 60)
    expect(view.offset).toBeCloseTo(100)
  })

  test('a list stays where a finger held it before letting go', () => {
    const { engine, scene } = start()
    const view = scene.add(new ScrollArea(200, 200))
    view.setContentSize(200, 1000)
    engine.input.begin(100, 50)
    engine.input.move(100, 150)
    engine.advance(0.3)
    const { offset } = view
    engine.input.end(100, 150)
    engine.advance(1)
    expect(view.offset).toBe(offset)
  })

  test('a finger beside a button presses it, between two the nearer one, and none through a page', () => {
    const { engine, scene } = start()
    const pressed: string[] = []
    for (const [name, x] of [
      ['left', 100],
      ['right', 220],
    ] as const)
      scene
        .add(new Button({ normal: NO_PICTURE }, () => pressed.push(name)))
        .setSize(100, 100)
        .place(x, 100)
    const touch = (x: number, reach = 18) => {
      engine.input.begin(x, 100, 1, reach)
      engine.input.end(x, 100, 1)
    }
    touch(158)
    touch(162)
    touch(158, 0)
    touch(300)
    scene.add(new Node()).touch = { anywhere: true }
    touch(158)
    expect(pressed).toEqual(['left', 'right'])
  })

  test('a finger begins once, and only on what it means', () => {
    const { engine, scene } = start()
    const begun: string[] = []
    const button = () => new Button({ normal: NO_PICTURE }).setSize(100, 100)
    for (const x of [100, 300]) scene.add(button()).place(x, 100)
    const page = scene.add(new Node())
    page.touch = { anywhere: true, begin: () => void begun.push('page') }
    const skip = page.add(button()).place(500, 100)
    skip.onDown = () => begun.push('skip')
    engine.input.begin(200, 100, 1, 60)
    engine.input.begin(440, 100, 2, 60)
    expect(begun).toEqual(['page', 'skip'])
  })

  test('quick taps that follow one another don’t press what the first has brought to light', () => {
    const { engine, scene } = start()
    const pages = ['below', 'above'].map((name) => {
      const page = scene.add(new Node())
      page.name = name
      page.touch = { anywhere: true }
      const close = page.add(new Button({ normal: NO_PICTURE }, () => page.remove())).setSize(60, 60)
      close.place(500, 500)
      return page
    })
    const open = () => pages.filter((page) => page.scene).map(({ name }) => name)
    engine.input.tap(500, 500)
    for (let more = 0; more < 3; more++) {
      engine.advance(0.2)
      engine.input.tap(504, 498)
    }
    expect(open()).toEqual(['below'])
    engine.advance(0.3)
    engine.input.tap(500, 500)
    expect(open()).toEqual([])
  })

  test('what only looks takes no touches and keys any more, and lets go of a finger', () => {
    const { engine, scene } = start()
    const told: string[] = []
    for (const name of ['below', 'above']) {
      const page = scene.add(new Node())
      page.onKey = () => Boolean(told.push(`${name} key`))
      page.add(new Button({ normal: NO_PICTURE }, () => told.push(name))).setSize(60, 60)
    }
    engine.input.begin(10, 10)
    scene.children[1]!.inert = true
    engine.input.end(10, 10)
    engine.advance(0.5)
    engine.input.tap(10, 10)
    engine.input.key('Space', true)
    expect(told).toEqual(['below', 'below key'])
  })

  test('what is cut off can’t be touched', () => {
    const { engine, scene } = start()
    const press = vi.fn()
    const clip = scene.add(new ClipNode(50, 50))
    clip
      .add(new Button({ normal: NO_PICTURE }, press))
      .setSize(200, 200)
      .place(0, 0)
    engine.input.tap(80, 20)
    engine.input.tap(20, 20)
    expect(press).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['a letter by what it writes', { code: 'KeyQ', key: 'a' }, 'KeyA'],
    ['also with shift', { code: 'KeyA', key: 'Q' }, 'KeyQ'],
    ['a letter of another script by its place', { code: 'KeyA', key: 'ф' }, 'KeyA'],
    ['both keys for a new line alike', { code: 'NumpadEnter', key: 'Enter' }, 'Enter'],
    ['others by their place', { code: 'NumpadSubtract', key: '-' }, 'NumpadSubtract'],
  ])('keys are known: %s', (_name, event, known) => {
    expect(keyOf(event)).toBe(known)
  })

  test('a key goes to the frontmost node that wants it', () => {
    const { engine, scene } = start()
    const game = vi.fn()
    scene.onKey = game
    const page = scene.add(new Node())
    page.onKey = () => true
    engine.input.key('Space', true)
    page.visible = false
    engine.input.key('Space', true)
    expect(game).toHaveBeenCalledTimes(1)
  })
})

describe('skeletons', () => {
  const file: SkeletonData['file'] = {
    sheet: 'x.sheet.json',
    bones: [
      { name: 'root', x: 10 },
      { name: 'arm', parent: 'root', y: 20 },
    ],
    slots: [{ name: 'hand', bone: 'arm', picture: 'open' }],
    pictures: { open: { frame: 'open' } },
    animations: {
      wave: {
        length: 1,
        bones: {
          arm: {
            move: [
              [0, 0, 0],
              [1, 10, 0],
            ],
          },
          root: {
            turn: [
              [0, 0],
              [1, 90],
            ],
          },
        },
        events: [[0.5, 'top']],
      },
      rest: { length: 0.5 },
    },
  }
  const make = () => {
    const { engine, scene } = start()
    return { engine, skeleton: scene.add(new Skeleton({ file, frame: () => NO_PICTURE })) }
  }

  test('bones follow their parents; events and ends are told once', () => {
    const { engine, skeleton } = make()
    const told: string[] = []
    skeleton.onEvent = (name) => told.push(name)
    skeleton.play('wave', { onEnd: () => told.push('end') })
    skeleton.play('rest', { queue: true, onEnd: () => told.push('rested') })
    expect(skeleton.bone('arm')).toEqual({ x: 10, y: 20 })
    engine.advance(0.99)
    expect(told).toEqual(['top'])
    // Turned clockwise by a right angle, up becomes right and right becomes down.
    const { x, y } = skeleton.bone('arm')!
    expect([Math.round(x / 10), Math.round(y / 10)]).toEqual([3, -1])
    engine.advance(2)
    expect(told).toEqual(['top', 'end', 'rested'])
  })

  test('a missing clip ends after the length it was taken to have', () => {
    const { engine, skeleton } = make()
    const end = vi.fn()
    skeleton.play('nothing', { length: 0.5, onEnd: end })
    engine.advance(0.4)
    expect(end).not.toHaveBeenCalled()
    engine.advance(0.2)
    expect(end).toHaveBeenCalledTimes(1)
  })

  test.each([
    [{ ...file, bones: [...file.bones].reverse() }, 'bone "arm" stands before its parent "root"'],
    [{ ...file, slots: [{ name: 'hand', bone: 'leg' }] }, 'slot "hand" names the unknown bone "leg"'],
    [
      { ...file, animations: { walk: { length: 1, bones: { leg: {} } } } },
      'animation "walk" moves the unknown bone "leg"',
    ],
    [{ ...file, bones: [] }, 'bones, slots, pictures or animations are missing'],
  ])('a broken file says what is wrong with it', (broken, fault) => {
    expect(faultOf(broken)).toBe(fault)
  })
})
