import { expect, test } from 'vitest'
import { Label } from '../src/engine'
import { NumberLabel } from '../src/lib/widgets'
import { PAGE_ID, type PageId } from '../src/model/g_variable'
import { Guest } from './guest'

/** Design pixels; on a phone they are 11 dots. */
const SMALLEST = 20

/** Texts that can be seen now and are too small to be read on a phone. How far a long name shrinks isn't known here. */
function tooSmall(visitor: Guest): string[] {
  return [...visitor.all(Label), ...visitor.all(NumberLabel)].flatMap((label) => {
    const place = label.parent!
    const scale = (place.toScene(0, 100).y - place.toScene(0, 0).y) / 100
    const size = scale * (label instanceof Label ? label.size : label.height * label.scaleY)
    return label.text && size > 0 && size < SMALLEST - 0.01 ? [`${label.text}: ${size.toFixed(1)}`] : []
  })
}

const pages = Object.entries(PAGE_ID).filter(([name]) => !['CHECK', 'CAMP_CONGRATULATION', 'COLLECT'].includes(name))

test.each([['the street', undefined] as const, ...pages])('%s can be read on a phone', async (_name, page) => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app } = visitor
  if (page !== undefined) {
    void app.pages.show(page as PageId, { gameid: 'QVR-APP-00005', top_type: 0, num: 1000, award: 1 })
    await visitor.until(() => app.pages.get(page as PageId))
  }
  await app.engine.live(3)
  expect(tooSmall(visitor)).toEqual([])
})

test('games can be read on a phone', async () => {
  const visitor = new Guest()
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const { app } = visitor
  void app.visits.launch('QVR-APP-00005')
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE')
  await app.engine.live(1)
  expect(tooSmall(visitor)).toEqual([])
})
