import type { Label } from '../engine'
import { formatNumber, formatNumberandUnit, timeFormat } from '../lib/lib_func'
import { PANEL_DIGITS } from '../lib/number_cells'
import { Countdown, CountdownLabel, type NumberFont, NumberLabel } from '../lib/widgets'
import type { App } from './app'

/** The digits of credit, bet and win. */
export const panelFont = ({ art }: App): NumberFont => ({
  picture: art.picture('gp_num'),
  width: 11,
  height: 34,
  cells: PANEL_DIGITS,
})

/** The time that a countdown has left, on buttons that are seen all the time: digits cost nothing each second. */
export function clock({ art }: App, countdown: Countdown, size: number, format = timeFormat): CountdownLabel {
  const font = { picture: art.picture('gp_clock'), width: 8, height: 32, cells: PANEL_DIGITS }
  return new CountdownLabel(countdown, new NumberLabel(font, '').setScale(size / 25), format)
}

/** Writes how much is left of so many seconds, from now on. A negative number hides the label. */
export function timeLeft({ engine }: App, seconds: number, label: Label, format = timeFormat): CountdownLabel {
  const countdown = new Countdown(engine.clock)
  countdown.start(seconds)
  const time = new CountdownLabel(countdown, label, format)
  time.onEnd = () => countdown.stop()
  return time
}

/** An amount in a box: all digits while they fit, then a letter for the unit. */
function amount(value: number): string {
  return String(value).length >= 10 ? formatNumberandUnit(value) : String(formatNumber(value))
}

export function numberLabel(app: App, value = 0): NumberLabel {
  return new NumberLabel(panelFont(app), value, amount)
}

/** Shows a value that may have changed, no wider than the box it stands in. */
export function showNumber(label: NumberLabel, value: number, width: number): void {
  if (label.number === value && label.text) return
  label.number = value
  label.fit(width)
}
