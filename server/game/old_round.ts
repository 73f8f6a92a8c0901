import type { Outcome } from '../../src/slotgame/math/game_math'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { beginning, type PickOutcome, type Round } from '../../src/slotgame/math/round'

type OldOutcome = Pick<Outcome, 'module' | 'stops' | 'wins' | 'total'> & { spins: number }

/** A round as accounts up to version 1.4 keep it: one free game, counted in the round itself. */
interface OldRound extends Pick<Round, 'stake' | 'won' | 'multiplier'> {
  base: OldOutcome
  last?: OldOutcome
  picks: Omit<PickOutcome, 'value'>[]
  played: number
  spins: number
  award: number
}

/** An open round of any version, as it is played now. */
export function renewed(rules: GameRules, round: Round | OldRound): Round {
  if ('due' in round) return Object.assign(round, { ...beginning(), ...round })
  const { played, spins, award, picks, ...kept } = round
  const free = rules.moduleOf?.(1, award, []) ?? Object.keys(rules.strips)[1]!
  const outcome = ({ spins: times, ...old }: OldOutcome): Outcome => ({
    ...old,
    awards: times ? [{ module: free, times }] : [],
    cascades: [],
    fields: {},
    notes: {},
  })
  const due = [{ module: free, played, total: spins, award, picked: picks.length }]
  if (rules.picks.length)
    due.unshift({ module: '', played: picks.length, total: rules.picks.length, award: 1, picked: 0 })
  return {
    ...beginning(),
    ...kept,
    price: round.stake.total,
    base: outcome(round.base),
    last: round.last && outcome(round.last),
    due: round.base.spins ? due.filter(({ total }) => total) : [],
    running: played ? free : '',
    module: (round.last ?? round.base).module,
    picks: picks.map((picked) => ({ ...picked, value: picked.values[picked.index]! })),
  }
}
