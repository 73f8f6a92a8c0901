import type { Game } from '../../slotgame/game'
import type { App } from '../app'

/** Where the player's own choice outlives the visit. */
const STORED = 'display_num_index'

interface Rung {
  /** The total bet in cents. */
  num: number
  bet: number
  line: number
}

/**
 * The total bets that can be chosen, the smallest first. Which one is staked is told by the game's bets alone: a resumed
 * round brings its own, and the player's choice comes back after it.
 */
export class BetLadder {
  constructor(
    private readonly app: App,
    private readonly game: Game,
  ) {}

  /** Another rate may have other bets. */
  private get rungs(): readonly Rung[] {
    const { bets, lines, current, firstLine } = this.game.bets
    return bets
      .flatMap((bet, i) =>
        lines.map((count, line) => ({ num: bet * count * current.rate, bet: i, line })).slice(firstLine),
      )
      .sort((a, b) => a.num - b.num)
  }

  /** Stakes what the player chose last, or the highest bet below it that the level allows. */
  stakeOwn(): void {
    const stored = Number(this.app.platform.storage.get(STORED)) || 0
    let step = Math.min(Math.max(0, Math.floor(stored)), this.rungs.length - 1)
    while (step > 0 && !this.allows(step)) step--
    this.stake(step)
  }

  get canFall(): boolean {
    return this.step > 0
  }
  /** The level, and not the game, ends the ladder here. */
  get isCapped(): boolean {
    return !this.allows(Math.min(this.step + 1, this.rungs.length - 1))
  }

  /** The level allows less than the game's lowest bet. */
  get isTooHigh(): boolean {
    return this.step >= 0 && !this.allows(this.step)
  }

  /** The player goes up or down a step, if there is one. */
  move(way: number): boolean {
    const step = this.step + way
    if (step < 0 || !this.allows(step)) return false
    this.stake(step)
    return true
  }

  /** One step up, and from the highest bet to the lowest. */
  next(): boolean {
    return this.move(1) || this.move(-this.step)
  }

  private get step(): number {
    const { betIndex, lineIndex } = this.game.bets
    return this.rungs.findIndex(({ bet, line }) => bet === betIndex && line === lineIndex)
  }

  private allows(step: number): boolean {
    const rung = this.rungs[step]
    return rung !== undefined && rung.num <= (this.app.model.md_Profile.level_info.maxbet || Infinity)
  }

  private stake(step: number): void {
    const rung = this.rungs[step]
    if (!rung) return
    this.game.bets.choose(rung.bet, this.game.bets.rateIndex, rung.line)
    this.app.platform.storage.set(STORED, String(step))
  }
}
