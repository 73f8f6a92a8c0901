import { CentFormat } from '../../lib/lib_func'
import { WinInfoText } from '../../lib/qv_cc_ui'
import type { Game } from '../game'
import { type Entry, STACK_LINE } from '../win_data'

/** What the panel says about the win that has its turn. */
export function winText(game: Game, entry: Entry): string {
  const { state } = game.controller
  const amount = (credits: number) => CentFormat(game.math.cents(credits))
  if (entry.line < 0) {
    if (state === 'F_TRIGGER') return WinInfoText.GetBonusBs()
    if (state === 'F_RETRIGGER') return WinInfoText.GetBonusFs()
    return WinInfoText.BonusWin(amount(entry.credit))
  }
  if (entry.line === STACK_LINE) return WinInfoText.BonusWin(amount(entry.credit))
  if (game.def.lines) return WinInfoText.LineWin(entry.line + 1, amount(entry.credit))
  const multiplier = Math.max(1, entry.multiplier)
  return WinInfoText.WayWin(amount(entry.credit / multiplier), multiplier)
}
