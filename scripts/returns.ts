/**
 * What the games give back over many rounds, by their rules alone. For tuning strips:
 * `npx tsx scripts/returns.ts [game] [rounds]`
 */
import { allRules } from '../server/game/rules'
import { baseOf, type GameRules } from '../src/slotgame/math/game_rules'
import { seeded } from '../src/slotgame/math/random'
import { anyPick, duePick, freeSpin, isOver, openRound } from '../src/slotgame/math/round'

export interface Returns {
  /** Parts of the stakes that came back, in the base game and in free spins. */
  base: number
  free: number
  /** The part of rounds that won anything. */
  hits: number
  /** Rounds between two free games, and spins in each. */
  every: number
  spins: number
  /** The parts of rounds that won as many total bets as `LARGE` says, or more. */
  large: number[]
  /** The largest win in total bets. */
  largest: number
}

/** From how many total bets on wins are counted: they tell mild games from wild ones. */
const LARGE = [1, 10, 50]

/** `choice` is the set of strips that the player asks for, where there are several. */
export function simulate(rules: GameRules, rounds: number, seed = 1, choice = 0): Returns {
  const random = seeded(seed)
  // With all coins, where their number could be chosen.
  const stake = { bet: 1, total: rules.lineCounts?.at(-1) ?? rules.lineCount }
  const sum = { base: 0, free: 0, hits: 0, games: 0, spins: 0, large: LARGE.map(() => 0), largest: 0 }
  for (let i = 0; i < rounds; i++) {
    const round = openRound(rules, stake, random, undefined, { choice })
    sum.base += round.won
    if (round.won) sum.hits++
    if (!isOver(round)) sum.games++
    while (!isOver(round))
      if (duePick(rules, round)) anyPick(rules, round, random)
      else {
        freeSpin(rules, round, random)
        sum.spins++
      }
    sum.free += round.won - round.base.total
    const bets = round.won / stake.total
    LARGE.forEach((from, i) => {
      if (bets >= from) sum.large[i]!++
    })
    sum.largest = Math.max(sum.largest, bets)
  }
  return {
    base: sum.base / rounds / stake.total,
    free: sum.free / rounds / stake.total,
    hits: sum.hits / rounds,
    every: rounds / sum.games,
    spins: sum.spins / sum.games,
    large: sum.large.map((count) => count / rounds),
    largest: sum.largest,
  }
}

if (process.argv[1]?.endsWith('returns.ts')) {
  const [name = 'all', rounds = '1000000'] = process.argv.slice(2)
  const percent = (part: number) => `${(100 * part).toFixed(1)} %`
  for (const rules of allRules.filter(({ id }) => name === 'all' || id.endsWith(name))) {
    const sets = rules.drawSet || rules.respins ? undefined : rules.sets?.[baseOf(rules)]
    for (const choice of sets?.keys() ?? [0]) {
      const { base, free, hits, every, spins, large, largest } = simulate(rules, Number(rounds), 1, choice)
      console.log(
        `${rules.id}${sets ? ` (${choice})` : ''}: returns ${percent(base + free)} (base ${percent(base)}, free ${percent(free)}), ` +
          `wins in ${percent(hits)} of rounds, ` +
          `${LARGE.map((from, i) => `${from}+ bets in ${(10_000 * large[i]!).toFixed(0)}`).join(', ')} of 10,000, ` +
          `a free game of ${spins.toFixed(1)} spins every ${every.toFixed(0)} rounds, ` +
          `largest win ${largest.toFixed(0)} bets`,
      )
    }
  }
}
