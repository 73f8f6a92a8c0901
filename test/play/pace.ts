import type { GameDef } from '../../src/slotgame/definition'
import { phaseOf, type State } from '../../src/slotgame/states'
import { Table } from './play_game'

/** How long free games take when nobody presses a key that needn't be pressed. */
export interface Pace {
  /** The longest that the wins of one free spin were shown, in seconds. */
  longest: number
  /** Seconds for ten free spins, from the first one to the total: in the slowest free game, and in all. */
  slowest: number
  mean: number
}

/** Plays so many free games to their end. */
export async function paceOf(def: GameDef, games: number, seed = 1): Promise<Pace> {
  const pace = { longest: 0, slowest: 0, mean: 0 }
  let [seconds, spins] = [0, 0]
  for (let i = 0; i < games; i++) {
    const table = new Table(def, seed + i)
    const { controller } = await table.open()
    const { clock } = table.engine
    table.server.test.results.push('feature')
    controller.press()
    const entered: Partial<Record<State, number>> = {}
    let [begun, played, shown] = [0, 0, 0]
    let state: State | undefined
    const enter = () => {
      const left = state
      state = controller.state
      entered[state] = clock.now
      if (left && phaseOf(left) === 'count') shown += clock.now - entered[left]!
      if (state === 'F_SPINSTOPING') {
        begun ||= clock.now
        played++
      }
      if (state === 'F_SPINSTOPING' || state === 'F_CHEKRESULT') {
        pace.longest = Math.max(pace.longest, shown)
        shown = 0
      }
    }
    await table.until(() => {
      if (controller.state !== state) enter()
      // Picks and pages wait for the player; that takes no time.
      else if (clock.now - entered[state]! > 70) {
        if (begun) begun += clock.now - entered[state]!
        entered[state] = clock.now
        table.press(0)
      }
      return state === 'F_CHEKRESULT'
    }, 7200)
    const took = clock.now - begun
    pace.slowest = Math.max(pace.slowest, (10 * took) / played)
    seconds += took
    spins += played
    table.leave()
  }
  pace.mean = (10 * seconds) / spins
  return pace
}
