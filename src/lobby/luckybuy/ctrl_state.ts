/** The states of one pull in their order. It rests in the first one, and while the reels run. */
export const FSM = ['K_IDLE', 'K_SPIN', 'K_SPINSTOPING', 'K_PRE_SHOWWIN', 'K_SHOWWIN', 'K_WAIT', 'K_ENDGAME'] as const
export type LuckyState = (typeof FSM)[number]

/** Leads through a pull of the lever. */
export class GameController {
  private _curState: LuckyState = 'K_IDLE'

  /** @param notice is told every state but the idle one, as it begins */
  constructor(private readonly notice: (state: LuckyState) => void) {}

  get state(): LuckyState {
    return this._curState
  }

  /** The server has drawn: from the first state on, as far as the reels. */
  nextState(): void {
    do {
      this._curState = FSM[(FSM.indexOf(this._curState) + 1) % FSM.length]!
      if (this._curState !== 'K_IDLE') this.notice(this._curState)
    } while (this._curState !== 'K_IDLE' && this._curState !== 'K_SPINSTOPING')
  }

  be_notify_reelallstop(): void {
    if (this._curState === 'K_SPINSTOPING') this.nextState()
  }
}
