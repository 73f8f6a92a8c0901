import type { DemoMode } from '../../src/platform/platform'
import type { Outcome } from '../../src/slotgame/math/game_math'
import type { Stake } from '../../src/slotgame/math/game_rules'
import type { Wanted } from '../../src/slotgame/math/round'

/** Results that can be asked for by name, or by the module that they open; or the stops. */
export type WantedResult =
  'nothing' | 'win' | 'big' | 'mega' | 'super' | 'top' | 'feature' | (string & {}) | readonly number[]

/** How many results are drawn to know what a good one is. */
const SAMPLE = 5000
/** After so many draws there is no feature to be had, as in a spin that only turns some reels once more; or always a win. */
const MOST_DRAWS = 10_000
/** The best of them may be one of a million: with each further draw a little less will do. */
const PATIENCE = 0.99998

function asGoodAsTheBest(): Wanted {
  let drawn = 0
  let best = 0
  return ({ total, awards }: Outcome) => {
    if (awards.length) return false
    if (drawn++ >= SAMPLE) {
      best *= PATIENCE
      return total >= best
    }
    best = Math.max(best, total)
    return false
  }
}

/** What happens to the next message of a kind. */
export type Fate = 'drop' | 'repeat' | 'refuse' | { delay: number } | 'close'

/** Lets tests decide what the next spins bring, and how answers go astray. */
export class TestMode {
  /** Results of the next spins, in order. */
  readonly results: WantedResult[] = []
  /** Games that the next players to come are given, and what those already played have won. */
  given?: { totalTimes: number; playedTimes: number; totalWin: number }
  /** By message id, for the next one that is sent. */
  readonly fates = new Map<number, Fate>()
  /** Runs something later; handed in by whoever has a clock. */
  later: (seconds: number, run: () => void) => void = (seconds, run) => {
    setTimeout(run, seconds * 1000)
  }

  /** The next result of a demonstration. */
  demonstrate(mode: DemoMode): void {
    const wanted = { DEMO: undefined, BONUS: 'feature', TOPAWARD: 'top' }[mode]
    this.results.splice(0, Infinity, ...(wanted ? [wanted] : []))
  }

  /** What the next spin must bring, if anything. */
  wanted(stake: Stake): Wanted | undefined {
    const wanted = this.results.shift()
    if (typeof wanted !== 'string') return wanted
    if (wanted === 'top') return asGoodAsTheBest()
    let draws = 0
    return ({ total, awards }: Outcome) => {
      const times = total / stake.total
      const isOver = ++draws > MOST_DRAWS
      const found: Record<string, boolean> = {
        nothing: isOver || (!total && !awards.length),
        win: !awards.length && total > 0 && times < 5,
        big: !awards.length && times >= 5 && times < 10,
        mega: !awards.length && times >= 10 && times < 50,
        super: !awards.length && times >= 50,
        // A pick of coins or an extra spin alone is none.
        feature: isOver || awards.some(({ first }) => !first),
      }
      return found[wanted] ?? (isOver || awards.some(({ module }) => module === wanted))
    }
  }
}
