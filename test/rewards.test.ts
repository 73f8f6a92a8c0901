import { beforeAll, expect, test } from 'vitest'
import { PAGE_ID } from '../src/lobby/g_variable'
import { PAGE_MODULES } from '../src/lobby/pages'
import { Visitor } from './visitor'

const GAME = 'QVR-APP-00005'

// Files don't come by the clock that runs here.
beforeAll(async () => void (await Promise.all(Object.values(PAGE_MODULES).map((load) => load()))))

test('a new level reached in a round is celebrated once the round is over, one time, and holds the next spin back', async () => {
  const visitor = new Visitor()
  await visitor.logIn()
  const { app, house } = visitor
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller } = app.visits.game!
  house.games.test.results.push('nothing')
  controller.press()
  house.lobby.steer({ levelUp: true })
  let openInRound = false
  await visitor.until(() => {
    openInRound ||= controller.state !== 'IDLE' && app.pages.any
    return app.pages.get(PAGE_ID.LEVEL_UP)
  }, 30)
  expect(openInRound).toBe(false)
  await visitor.app.engine.live(2)
  controller.press()
  expect(controller.state).toBe('IDLE')
  visitor.press('COLLECT')
  await visitor.until(() => !app.pages.any)
  await visitor.app.engine.live(3)
  expect(app.pages.any).toBe(false)
  controller.press()
  expect(controller.state).toBe('SPIN')
})

test('who collects levels automatically is not stopped by them', async () => {
  const visitor = new Visitor()
  await visitor.logIn()
  const { app, house } = visitor
  app.LV_AUTO_COLLECT = true
  void app.visits.launch(GAME)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  const { controller } = app.visits.game!
  house.lobby.steer({ levelUp: true })
  await visitor.until(() => app.pages.get(PAGE_ID.LEVEL_UP))
  controller.press()
  expect(controller.state).toBe('SPIN')
  await visitor.until(() => !app.pages.any, 5)
})
