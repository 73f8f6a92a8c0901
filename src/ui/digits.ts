import type { Application } from '../application'
import { timeFormat } from '../lib/lib_func'
import { PANEL_DIGITS } from '../lib/number_cells'
import { type Countdown, CountdownLabel, type NumberFont, NumberLabel } from '../lib/widgets'

/** The digits of credit, bet and win. */
export const panelFont = ({ art }: Application): NumberFont => ({
  picture: art.picture('gp_num'),
  width: 11,
  height: 34,
  cells: PANEL_DIGITS,
})

/** The time that a countdown has left, on buttons that are seen all the time. */
export function clock(app: Application, countdown: Countdown, size: number, format = timeFormat): CountdownLabel {
  return new CountdownLabel(countdown, new NumberLabel(panelFont(app), '').setScale(size / 34), format)
}
