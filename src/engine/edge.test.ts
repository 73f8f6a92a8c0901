import { expect, test } from 'vitest'
import { Fill, Node, Scene, STEP } from '.'

test('what fills the frame fills the screen, also after the window has changed', () => {
  const margin = { x: 139, y: 0 }
  const scene = new Scene()
  const node = scene.add(new Fill(margin, 1280, 720)).add(new Node())
  const corners = () =>
    [node.toScene(0, 0), node.toScene(1280, 720)].map(({ x, y }) => [Math.round(x), Math.round(y) + 0])
  expect(corners()).toEqual([
    [-139, 0],
    [1419, 720],
  ])
  Object.assign(margin, { x: 0, y: 120 })
  scene.enterScene(scene)
  scene.advance(STEP)
  expect(corners()).toEqual([
    [0, -120],
    [1280, 840],
  ])
})
