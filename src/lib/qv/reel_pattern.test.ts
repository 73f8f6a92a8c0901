import { expect, test } from 'vitest'
import { RandomTrigger, ReelPattern } from '.'

test('cells stand reel by reel from the upper-left corner', () => {
  const cells = new ReelPattern(1).IconPos({ x: 100, y: 600 }, 150, 120, 10, 5)
  expect([cells[0]![0], cells[1]![0], cells[0]![1], cells[4]![2]]).toEqual([
    { x: 175, y: 540 },
    { x: 335, y: 540 },
    { x: 175, y: 415 },
    { x: 815, y: 290 },
  ])
  const shapes = [undefined, 0, 1, 2, 3, 4].map((kind) => new ReelPattern(kind))
  expect(shapes.map(({ Row, Col }) => `${Row}x${Col}`).join(' ')).toBe('3x5 3x5 3x5 4x5 3x4 3x5')
})

test('a trigger answers by its probability', () => {
  const draws = [0, 0.25, 0.5, 0.999]
  const yes = (probability?: number) => draws.filter((draw) => new RandomTrigger(probability, () => draw).CanTrigger())
  expect([yes(), yes(0.25), yes(0), yes(-1)]).toEqual([draws, [0, 0.25], [0], []])
})
