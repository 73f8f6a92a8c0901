import { Label, type TextStyle } from '../../engine'

/** What is said about a win. Amounts come as they are to be read. */
export const WinInfoText = {
  GetBonusBs: () => 'Bonus Game !',
  GetBonusFs: () => 'Bonus & Retrigger',
  BonusWin: (cent: string) => `Game Wins ${cent}`,
  LineWin: (line: number, cent: string) => `Line ${line} Wins ${cent}`,
  WayWin: (cent: string, multiple = 1) => `Wins ${cent}${multiple > 1 ? ` X ${multiple}` : ''}`,
}

/** Describes the win line that is shown. */
export class WinInfo extends Label {
  /** @param feature whether it stands in the free games */
  constructor(
    private readonly feature: boolean,
    style?: TextStyle,
  ) {
    super('', style)
  }

  GetBonus(): void {
    this.text = this.feature ? WinInfoText.GetBonusFs() : WinInfoText.GetBonusBs()
  }
  BonusWin(cent: string): void {
    this.text = WinInfoText.BonusWin(cent)
  }
  /** @param line counted from 1 */
  LineWin(line: number, cent: string): void {
    this.text = WinInfoText.LineWin(line, cent)
  }
  WayWin(cent: string, multiple?: number): void {
    this.text = WinInfoText.WayWin(cent, multiple)
  }
}
