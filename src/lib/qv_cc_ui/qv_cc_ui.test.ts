import { describe, expect, test, vi } from 'vitest'
import { type Bundle, delay, Engine, NO_PICTURE, type Picture, Scene, scaleTo } from '../../engine'
import { Help, NumbersNode, RandomActionSprite, ReelSymbol, SlotSprite } from '.'

function start(): { engine: Engine; scene: Scene } {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  return { engine, scene }
}

/** A picture that is told apart by its width. */
const picture = (width: number) => ({ width, height: 1 }) as Picture

test('a sprite is scaled by the screen once, whatever moves or scales it', () => {
  const { engine, scene } = start()
  const screen = { scale: 0.5 }
  const sprite = scene.add(new SlotSprite(NO_PICTURE, screen))
  const shown = () => [sprite.view.scale.x, sprite.view.scale.y]
  sprite.setScale(0.5)
  sprite.place(5, 5)
  expect(shown()).toEqual([0.25, 0.25])
  sprite.setScale(2, 0)
  expect(shown()).toEqual([1, 0])
  sprite.run(scaleTo(1, 4))
  engine.advance(0.5)
  expect(shown()[0]).toBeCloseTo(1.5)
  engine.advance(0.5)
  screen.scale = 1
  sprite.place(6, 6)
  expect(shown()).toEqual([4, 4])
})

describe('ReelSymbol', () => {
  const art = {
    picture: (name: string) => picture(name.length),
    hasClip: (name: string) => name === 'spin',
    clip: () => ({ frames: [picture(101), picture(102)], frameTime: 0.1, length: 0.2 }),
  } as unknown as Bundle
  const symbols = [{ pic: 'wild', animation: 'spin' }, { pic: 'ten', animation: 'lost' }, {}]

  test('plays its animation once until it is stopped, and shows the still picture again', () => {
    const { engine, scene } = start()
    const symbol = scene.add(new ReelSymbol(art, symbols))
    symbol.setSymbol(0)
    symbol.playAnimationOnce()
    engine.advance(1)
    expect(symbol.picture.width).toBe(102)
    symbol.playAnimationRepeatForever()
    engine.advance(0.05)
    expect(symbol.picture.width).toBe(102)
    symbol.stopAnimation()
    expect([symbol.id, symbol.picture.width]).toEqual([0, 4])
    symbol.playAnimationRepeatForever()
    engine.advance(10.25)
    expect(symbol.picture.width).toBe(101)
  })

  test('without an animation nothing plays, without a picture the last one stays', () => {
    const { engine, scene } = start()
    const symbol = scene.add(new ReelSymbol(art, symbols))
    symbol.setSymbol(1)
    symbol.playAnimationOnce()
    engine.advance(0.1)
    expect([symbol.hasAnimation, symbol.picture.width]).toEqual([false, 3])
    for (const id of [2, 9]) {
      symbol.setSymbol(id)
      expect([symbol.id, symbol.picture.width]).toEqual([undefined, 3])
    }
  })
})

test('a random action runs one at a time, on average as often as asked', () => {
  const { engine, scene } = start()
  let seed = 1
  const random = () => {
    seed = (seed * 16807) % 2147483647
    return seed / 2147483647
  }
  const sprite = scene.add(new RandomActionSprite(delay(1), 3, random))
  const run = vi.spyOn(sprite, 'run')
  engine.advance(4000)
  expect(run.mock.calls.length).toBeGreaterThan(900)
  expect(run.mock.calls.length).toBeLessThan(1100)
})

describe('Help', () => {
  const make = () => {
    const { engine, scene } = start()
    const look = { normal: NO_PICTURE }
    const pages = [picture(11), picture(12), picture(13)]
    const help = scene.add(new Help({ pages, next: look, prev: look, close: look, record: look }))
    const shown = vi.fn()
    help.onPage = shown
    return { engine, scene, help, pages: () => shown.mock.calls.map(([page]) => page) }
  }

  test('pages go round, by keys too, which do nothing while it is closed', () => {
    const { engine, help, pages } = make()
    engine.input.key('ArrowRight', true)
    help.open(25)
    for (const key of ['ArrowLeft', 'ArrowRight', 'ArrowRight', 'KeyX', 'Escape', 'KeyH', 'ArrowRight']) {
      engine.input.key(key, true)
      engine.input.key(key, false)
    }
    expect(pages()).toEqual([2, 0, 1])
    expect(help.visible).toBe(false)
  })

  test('pays follow the bet without drifting, and only those of the page are shown', () => {
    const { help } = make()
    const font = { picture: NO_PICTURE, width: 7, height: 24, cells: {} }
    const node = (pay: number) => new NumbersNode(25, [{ pay, font, x: 0, y: 0 }], String)
    const [old, first, second] = [node(1), node(75), node(10)]
    help.addPaylabelNode(old, 0)
    help.addPaylabelNode(first, 0)
    help.addPaylabelNode(second, 1)
    const pay = (one: NumbersNode) => (one.children[0] as unknown as { text: string }).text
    for (const bet of [7, 3, 11, 50]) help.setPayLabelNum(bet)
    expect([pay(first), pay(second)]).toEqual(['150', '20'])
    help.open(25)
    expect([old.ended, first.visible, second.visible]).toEqual([true, true, false])
    help.nextPage()
    expect([pay(first), first.visible, second.visible]).toEqual(['75', false, true])
  })
})
