import { expect, test } from 'vitest'
import { Engine, type Label, NO_PICTURE, Scene, type Sprite } from '../../engine'
import { cut } from '../../engine/pictures'
import type { Game } from '../game'
import type { State } from '../states'
import { Scenery } from './scenery'

test('what goes in sight fades, and tells to its end what it has told', () => {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  let value = 'X5'
  const stage = scene.add(
    new Scenery({ engine, scene } as unknown as Game, [
      {
        name: 'sign',
        rows: [
          { on: ['F_SPIN', 'F_WAIT'], do: 'hide' },
          { on: ['F_SHOWWIN', 'F_WAIT'], do: 'show' },
        ],
      },
      { name: 'words', in: 'sign', text: { text: () => value, style: {} } },
    ]),
  )
  const after = (seconds: number, state?: State) => {
    if (state) stage.onState(state)
    engine.advance(seconds)
    const { visible, opacity } = stage.node('sign')!
    return [(stage.node('words') as Label).text, visible && Math.round(opacity / 51)]
  }
  expect(after(0.1)).toEqual(['X5', 5])
  stage.onState('F_SPIN')
  value = 'X8'
  expect([after(0.15), after(0.15)]).toEqual([
    ['X5', 2],
    ['X8', false],
  ])
  expect([after(0.15, 'F_SHOWWIN'), after(0.15), after(0.05, 'F_WAIT')]).toEqual([
    ['X8', 3],
    ['X8', 5],
    ['X8', 5],
  ])
  scene.visible = false
  engine.advance(0.1)
  expect(after(0, 'F_SPIN')).toEqual(['X8', false])
})

test('what comes in sight goes on with what it plays', () => {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const clip = { frames: [NO_PICTURE, cut(NO_PICTURE, 0, 0, 1, 1)], frameTime: 0.1 }
  const game = { engine, scene, res: { clip: () => clip } } as unknown as Game
  const rows = [{ on: 'F_SPIN', do: 'show' }] as const
  const stage = scene.add(new Scenery(game, [{ name: 'meteor', clip: 'Meteor', hidden: true, rows }]))
  stage.onState('F_SPIN')
  const seen = Array.from({ length: 5 }, () => {
    engine.advance(0.1)
    return (stage.node('meteor') as Sprite).picture
  })
  expect(new Set(seen)).toEqual(new Set(clip.frames))
})

test('a loop that was hidden comes back with its first picture', () => {
  const engine = new Engine()
  const scene = new Scene()
  engine.scenes.push(scene)
  const clip = { frames: [NO_PICTURE, cut(NO_PICTURE, 0, 0, 1, 1)], frameTime: 0.1 }
  const game = { engine, scene, res: { clip: () => clip } } as unknown as Game
  const rows = [
    { on: 'F_SPIN', do: 'play', clip: 'Light', loop: true },
    { on: 'F_TRANSLATE', do: 'hide' },
  ] as const
  const stage = scene.add(new Scenery(game, [{ name: 'light', rows }]))
  const after = (state: State) => {
    stage.onState(state)
    engine.advance(0.15)
    return (stage.node('light') as Sprite).picture
  }
  const lit = after('F_SPIN')
  after('F_TRANSLATE')
  stage.onState('F_SPIN')
  expect([lit, (stage.node('light') as Sprite).picture]).toEqual([clip.frames[1], clip.frames[0]])
})
