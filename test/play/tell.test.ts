import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00022'
import { tellRound } from './tell'

test('a round is told state by state, with what ended each', async () => {
  const told = await tellRound(game, 'feature')
  const way = told.map(({ state, ended }) => `${state} ${ended}`)
  expect(way.slice(0, 6)).toEqual([
    'SPIN result',
    'SPINSTOPING reels',
    'F_TRIGGER time',
    'F_SHOWSCATTERWIN count',
    'F_TRANSLATE time',
    'F_WAIT_START press',
  ])
  expect(way).toContain('F_CHEKRESULT time')
  expect(told.find(({ state }) => state === 'F_TRIGGER')!.seconds).toBeCloseTo(4, 1)
})
