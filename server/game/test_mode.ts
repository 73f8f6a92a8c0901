import { drawStops, evaluate } from '../../src/slotgame/math/game_math'
import type { GameRules, Random } from '../../src/slotgame/math/game_rules'

/** Results that can be asked for by name. */
export type WantedResult = 'nothing' | 'win' | 'big' | 'mega' | 'super' | 'feature' | readonly number[]

/** What happens to the answer to a kind of request. */
export type Fate = 'drop' | 'repeat' | 'refuse' | { delay: number } | 'close'

/** Lets tests decide what the next spins bring, and how answers go astray. */
export class TestMode {
  /** Results of the next spins, in order. */
  readonly results: WantedResult[] = []
  /** By message id, for the next answer to it. */
  readonly fates = new Map<number, Fate>()
  /** Runs something later; handed in by whoever has a clock. */
  later: (seconds: number, run: () => void) => void = (seconds, run) => {
    setTimeout(run, seconds * 1000)
  }

  /** Stops that bring the wanted result, if one is wanted and can be found. */
  stops(rules: GameRules, module: string, random: Random): readonly number[] | undefined {
    const wanted = this.results.shift()
    if (!wanted || typeof wanted !== 'string') return wanted
    const stake = { bet: 1, total: rules.lineCount }
    for (let tries = 0; tries < 200_000; tries++) {
      const stops = drawStops(rules.strips[module]!, random)
      const { total, spins } = evaluate(rules, module, stops, stake)
      const times = total / stake.total
      const found = {
        nothing: !total && !spins,
        win: !spins && total > 0 && times < 5,
        big: !spins && times >= 5 && times < 10,
        mega: !spins && times >= 10 && times < 50,
        super: !spins && times >= 50,
        feature: spins > 0,
      }
      if (found[wanted]) return stops
    }
    return undefined
  }
}
