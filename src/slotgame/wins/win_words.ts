import { CentFormat } from '../../lib/lib_func'
import { WinInfoText } from '../../lib/qv_cc_ui'
import type { Game } from '../game'
import { type Entry, STACK_LINE } from '../win_data'
import { GOLD, lineColor } from './line_drawer'

/** What a game's panel says of its wins. */
export interface WinWords {
  /** Wins are told by the number of their line, or by what each of their ways pays. */
  by: 'lines' | 'ways'
  /** Of the scatters that open a free game or add to it; their pay is told when left out, and nothing when empty. */
  F_TRIGGER?: string
  F_RETRIGGER?: string
  /** One colour for all; that of the line when left out. */
  color?: number
  /** That of what stands on no line; golden when left out. */
  offLine?: number
}

export const LINE_WORDS: WinWords = {
  by: 'lines',
  F_TRIGGER: WinInfoText.GetBonusBs(),
  F_RETRIGGER: WinInfoText.GetBonusFs(),
}
export const WAY_WORDS: WinWords = { ...LINE_WORDS, by: 'ways' }

/** What the panel says while these wins have their turn; of several it tells the sum. */
export function winLine(game: Game, entries: readonly Entry[]): { text: string; color: number } | undefined {
  const { words } = game.def
  const [entry, ...others] = entries
  if (!words || !entry) return undefined
  const text = textOf(game, words, entries)
  const color = others.length ? undefined : lineColor(game, entry)
  return text ? { text, color: words.color ?? color ?? words.offLine ?? GOLD } : undefined
}

function textOf({ controller, math }: Game, words: WinWords, entries: readonly Entry[]): string {
  const { state } = controller
  const scatters = state === 'F_TRIGGER' || state === 'F_RETRIGGER' ? words[state] : undefined
  if (scatters !== undefined) return scatters
  const amount = (credits: number) => CentFormat(math.cents(credits))
  const [{ line, credit, multiplier }] = entries as [Entry]
  if (entries.length > 1 || line < 0 || line === STACK_LINE)
    return WinInfoText.BonusWin(amount(entries.reduce((sum, one) => sum + one.credit, 0)))
  if (words.by === 'lines') return WinInfoText.LineWin(line + 1, amount(credit))
  // Another game server may pay what is no multiple of it.
  return multiplier > 1 && credit % multiplier === 0
    ? `Wins ${amount(credit / multiplier)} X${multiplier}`
    : WinInfoText.WayWin(amount(credit))
}
