import { expect, test, vi } from 'vitest'
import { Engine, NO_PICTURE, Scene } from '../../engine'
import { ScrollView } from '.'

function start(bets: number[], rates: number[], lines: number) {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const arrow = { normal: { ...NO_PICTURE, width: 60, height: 60 } as typeof NO_PICTURE }
  const view = scene.add(new ScrollView({ bets, rates, lines }, { up: arrow, down: arrow }))
  return { engine, view }
}

test('a total is made by the largest bet that fits, and follows bet, rate and lines', () => {
  const { view } = start([1, 2], [1, 2], 30)
  expect(view.F_GetTotalArray()).toEqual([30, 60, 120])
  view.F_SetTotal(60)
  expect([view.betIndex, view.rateIndex]).toEqual([1, 0])
  view.F_SetRate(2)
  expect(view.total).toBe(120)
  view.F_SetBet(99)
  view.F_SetLines(25)
  expect([view.total, view.betIndex]).toEqual([100, 1])
})

test('arrows stop at the ends', () => {
  const { engine, view } = start([1, 2, 5], [1], 10)
  const change = vi.fn()
  view.onChange = change
  const [up, down] = [390, 141].map((y) => () => engine.input.tap(482, y))
  up!()
  expect(change).not.toHaveBeenCalled()
  for (let i = 0; i < 5; i++) down!()
  expect([view.betIndex, view.total]).toEqual([2, 50])
  up!()
  expect(view.total).toBe(20)
})

test('a dragged column settles on the nearest value and takes the total along', () => {
  const { engine, view } = start([1, 2, 5, 10, 20], [1, 2], 10)
  const change = vi.fn()
  view.onChange = change
  engine.input.begin(482, 200)
  for (let y = 200; y <= 290; y += 5) {
    engine.input.move(482, y)
    engine.advance(1 / 60)
  }
  engine.advance(0.5)
  expect(change).not.toHaveBeenCalled()
  engine.input.end(482, 290)
  engine.advance(2)
  expect(change).toHaveBeenCalledTimes(1)
  expect(view.betIndex).toBeGreaterThan(0)
  expect(view.total).toBe([1, 2, 5, 10, 20][view.betIndex]! * 10)
  // Touching without dragging chooses nothing.
  engine.input.tap(482, 290)
  engine.advance(1)
  expect(change).toHaveBeenCalledTimes(1)
})
