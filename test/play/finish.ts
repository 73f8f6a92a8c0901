import type { State } from '../../src/slotgame/states'
import type { Table } from './play_game'

/** Plays the round that is due to its end, or until it enters a state; answers the states that it went through. */
export async function finish(table: Table, stopAt?: State): Promise<State[]> {
  const { controller } = table.game
  const states: State[] = []
  let steps = 0
  await table.until(() => {
    const { state } = controller
    if (state !== states.at(-1)) states.push(state)
    // A round that is resumed may still stand still.
    if (state === stopAt || (state === 'IDLE' && !controller.held)) return true
    if (++steps % 20) return false
    if (state === 'WAIT') controller.touchOther()
    else table.press(0)
    return false
  }, 900)
  return states
}
