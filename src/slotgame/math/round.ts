import { drawStops, evaluate, type Outcome, type Stake } from './game_math'
import type { GameRules, PickRule, Random } from './game_rules'

/** The outcome of a pick: what was behind every item, and which one was taken. */
export interface Picked {
  mode: PickRule['mode']
  values: number[]
  index: number
}

/**
 * A round from its stake to its last free spin. It is plain data, so that a round that was interrupted can be kept and
 * go on later.
 */
export interface Round {
  stake: Stake
  base: Outcome
  /** Credits won so far, the base spin's included. */
  won: number
  picks: Picked[]
  /** The free game: spins played, owed in all, and those of one award. */
  played: number
  spins: number
  award: number
  multiplier: number
  last?: Outcome
}

/** Plays the base spin. Tests may name its stops. */
export function openRound(rules: GameRules, stake: Stake, random: Random, stops?: readonly number[]): Round {
  const module = Object.keys(rules.strips)[0]!
  const base = evaluate(rules, module, stops ?? drawStops(rules.strips[module]!, random), stake)
  const spins = rules.picks.length ? 0 : Math.min(base.spins, rules.cap)
  return { stake, base, won: base.total, picks: [], played: 0, spins, award: spins, multiplier: 1 }
}

/** The pick that is due, if one is. */
export function duePick(rules: GameRules, round: Round): PickRule | undefined {
  return round.base.spins > 0 && round.played === 0 ? rules.picks[round.picks.length] : undefined
}

export function spinsLeft(rules: GameRules, round: Round): number {
  return duePick(rules, round) ? 0 : round.spins - round.played
}

/** Nothing is owed to the player any more. */
export function isOver(rules: GameRules, round: Round): boolean {
  return !duePick(rules, round) && spinsLeft(rules, round) <= 0
}

export function takePick(rules: GameRules, round: Round, index: number, random: Random): Picked {
  const rule = duePick(rules, round)!
  const picked: Picked = {
    mode: rule.mode,
    values: Array.from({ length: rule.count }, () => draw(rule, random)),
    index,
  }
  round.picks.push(picked)
  const value = picked.values[index]!
  if (rule.mode === 'multiplier') round.multiplier = value
  else round.award = round.spins = Math.min(value, rules.cap)
  return picked
}

/** Plays the next free spin. */
export function freeSpin(rules: GameRules, round: Round, random: Random, stops?: readonly number[]): Outcome {
  const module = nextModule(rules, round)
  const drawn = stops ?? drawStops(rules.strips[module]!, random)
  const outcome = evaluate(rules, module, drawn, round.stake, round.multiplier)
  round.played++
  round.won += outcome.total
  if (outcome.spins) {
    // Where the number was picked, the same number is won again.
    outcome.spins = Math.min(rules.picks.length ? round.award : outcome.spins, Math.max(0, rules.cap - round.spins))
    round.spins += outcome.spins
  }
  round.last = outcome
  return outcome
}

/** The module of the spin that comes next. */
export function nextModule(rules: GameRules, round: Round): string {
  if (isOver(rules, round)) return Object.keys(rules.strips)[0]!
  return rules.moduleOf(round.played + 1, round.award)
}

function draw({ values }: PickRule, random: Random): number {
  let left = random() * values.reduce((sum, { weight }) => sum + weight, 0)
  return (values.find(({ weight }) => (left -= weight) < 0) ?? values.at(-1)!).value
}
