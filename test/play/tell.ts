import type { GameDef } from '../../src/slotgame/definition'
import type { End } from '../../src/slotgame/flow'
import type { State } from '../../src/slotgame/states'
import { Table } from './play_game'

/** What a round can be asked to bring. */
export const KINDS = { spin: 'nothing', win: 'win', feature: 'feature' } as const

interface Told {
  state: State
  seconds: number
  ended: End | 'pick' | 'at once'
  press: string
}

/** Seconds after which the player does what a state waits for. */
const PATIENCE = 1

/**
 * Plays a round to its end and tells its way: each state, how long it lasted, what ended it, and what a press of the spin
 * key does there. Nobody presses but where the game waits for it.
 */
export async function tellRound(def: GameDef, kind: keyof typeof KINDS, seed = 3): Promise<Told[]> {
  const table = new Table(def, seed)
  const { controller, session } = await table.open()
  const { clock } = table.engine
  const told: Told[] = []
  let begun = 0
  const finish = () => {
    const last = told.at(-1)
    if (last) last.seconds = clock.now - begun
    begun = clock.now
  }
  const report = session.report.bind(session)
  session.report = (state) => {
    finish()
    const { pressRule } = controller
    const rule = (seconds: number) =>
      typeof pressRule === 'function' ? pressRule(table.game, seconds, 'key') : pressRule
    const press = rule(0) === rule(Infinity) ? rule(0) : 'depends'
    told.push({ state, seconds: 0, ended: 'at once', press })
    report(state)
  }
  const done = controller.done.bind(controller)
  controller.done = (state, end) => {
    const last = told.at(-1)
    if (last?.state === state && controller.state === state) last.ended = end
    done(state, end)
  }

  table.server.test.results.push(KINDS[kind])
  controller.press()
  await table.until(() => {
    const { state } = controller
    const last = told.at(-1)
    if (state === 'IDLE' && told.length > 1) return true
    const waited = clock.now - begun
    // A page opens after a while, so the press is tried again and again.
    if (last && waited > PATIENCE && Math.round(waited * 60) % 30 === 0) {
      const picks = def.picks[state] !== undefined
      const waits = def.pages.some(({ ends }) => ends?.state === state && ends.after === undefined)
      if (!picks && !waits && def.press[state] !== 'page' && def.press[state] !== 'again') return false
      table.press(0)
      if (last !== told.at(-1)) last.ended = picks ? 'pick' : 'press'
    }
    return false
  }, 3600)
  finish()
  table.leave()
  return told
}
