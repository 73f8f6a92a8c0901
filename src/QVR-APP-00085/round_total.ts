import { Node } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { WinInfoText } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import { cameFrom, guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'

const WHITE = 0xffffff
const isBack = cameFrom('F_CHEKRESULT')

/** Says what the round has won, before its free game and after it. */
export class RoundTotal extends Node implements Receiver {
  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { math, panel } = this.game
    if (state !== 'PRE_WAIT' || !math.current?.total || !(guards.freeGamesDue(this.game) || isBack(this.game))) return
    const { total, bet } = math.current
    panel.line = { text: WinInfoText.BonusWin(CentFormat(total * bet.rate)), color: WHITE }
  }
}
