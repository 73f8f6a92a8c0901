import { expect, test } from 'vitest'
import { Backdrop, Fill, NO_PICTURE, Node, Scene, STEP } from '.'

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

test.each([0, 139])('scenery is as wide as the screen, whose margin is %i', (x) => {
  const { view } = new Backdrop(NO_PICTURE, { x, y: 0 })
  expect(view.children[0]!.width).toBe(1280 + 2 * x)
})
