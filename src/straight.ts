import type { Application } from './application'
import { LogInScene } from './login/ly_login'
import { PAGE_ID, type PageId } from './model/g_variable'

/**
 * While testing, an address leads straight to a place: `?game=QVR-APP-00022`, or `?page=SHOP` by the names of
 * `PAGE_ID`. Players of any other server go the usual way.
 */
export async function goStraight(app: Application, address: string): Promise<void> {
  const query = new URLSearchParams(address)
  const [game, page] = [query.get('game'), query.get('page')]
  if (!game && !page) return
  const body = JSON.stringify({ lobby: { players: 'nothing due' } })
  const testing = await fetch('/test', { method: 'POST', body }).catch(() => undefined)
  if (!testing?.ok) return console.warn('only a server for testing leads straight to a place')

  const { engine, flow, pages, visits } = app
  const until = (there: () => boolean) =>
    new Promise<void>((arrived) => {
      const look = engine.clock.every(0.1, () => {
        if (!there()) return
        look.stop()
        arrived()
      })
    })
  const login = () => engine.scenes.top as LogInScene
  await until(() => login() instanceof LogInScene && login().home.visible)
  await login().logIn()
  await until(() => engine.scenes.top === app.lobby && flow.finished)
  if (game) return visits.launch(game)
  const id = PAGE_ID[page as keyof typeof PAGE_ID] as PageId | undefined
  if (id === undefined) console.warn(`there is no page "${page}"; there are ${Object.keys(PAGE_ID).join(', ')}`)
  else await pages.show(id)
}
