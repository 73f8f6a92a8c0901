import type { Game } from './game'
import type { ReelPhysics } from './reels/ctrlor_reel'
import type { State } from './states'
import type { CountSpeeds } from './wins/count_speeds'

/** Reel windows by rows and columns. All others are of type 0. */
const TYPES: Readonly<Record<string, number>> = { '3 5': 1, '4 5': 2, '3 4': 3, '3 1': 4 }

/** How much faster than it was made a game moves its reels and counts its wins. */
export class SpeedUp {
  /** The player wants it faster. */
  _speed_up_mode = false
  _gametype = 0
  /** The rate that suits the window. */
  _speed_up_fast_rate = 1
  private reels = 1
  private counts = 1

  constructor(private readonly game: Game) {}

  set_rowcol_index(row: number, col: number): void {
    this._gametype = TYPES[`${row} ${col}`] ?? 0
  }

  set_speed_up_fast_rate_by_gametype(type: number): void {
    this._speed_up_fast_rate = type === 4 ? 1.5 : 1.4
  }

  /** From the next spin on. Everything is times the speed that the game began with. */
  handle_reel_physic_speed(rate: number): void {
    this.reels = rate
  }

  /** From the next count on, where a game counts by speed. */
  handle_scoring_config_speed(rate: number): void {
    this.counts = rate
  }

  /** How the reels of the module that is shown move now. */
  get physics(): ReelPhysics {
    const { def, module } = this.game
    const physics = { ...def.physics }
    // The time to full speed grows with it, so that reels start as gently as before.
    for (const part of ['speedUp', 'cruise', 'lower', 'last', 'swing', 'swingHeight'] as const)
      physics[part] *= this.reels
    return { ...physics, ...module.speeds }
  }

  countBy(state: State): CountSpeeds | undefined {
    const speeds = this.game.def.countBy?.[state]
    return speeds?.map((row) => row.map(([totalBets, speed]) => [totalBets, speed * this.counts]))
  }
}
