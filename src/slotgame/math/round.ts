import { drawStops, evaluate, type Held, type Outcome, stripsOf } from './game_math'
import {
  type Award,
  baseOf,
  type GameRules,
  type Hidden,
  PAY,
  type PickMode,
  type PickRule,
  PRIZE_TIMES,
  type Random,
  type Stake,
} from './game_rules'
import { draw, type OpenAward } from './pays'

/** The outcome of a pick: what was behind every item, and which one was taken. */
export interface PickOutcome {
  mode: PickMode
  values: number[]
  index: number
  value: number
  /** The free spins behind every item. */
  spins?: number[]
  opened?: Award
  /** The credits of the prize that it won. */
  pay?: number
}

/** Free spins or picks that were won, by their module. */
export interface Due {
  /** Empty for picks that no module names. */
  module: string
  played: number
  total: number
  /** The free spins of one award. */
  award: number
  /** How many picks came before them: those name their modules, not later ones. */
  picked: number
}

/**
 * A round from its stake to its last free spin. It is plain data, so that a round that was interrupted can be kept and
 * go on later.
 */
export interface Round {
  stake: Stake
  /** Credits paid for it. */
  price: number
  base: Outcome
  /** Credits won so far, the base spin's included. */
  won: number
  /** All that was won, in the order in which it is played. What runs is played to its end first. */
  due: Due[]
  running: string
  /** The module that was played last, by a spin or by a pick that opens some. */
  module: string
  picks: PickOutcome[]
  multiplier: number
  /** Cells that stay wild. */
  locked: number[]
  /** Prizes that the next items of a pick will show. */
  hidden: number[]
  last?: Outcome
  /** The last one of the module before, where the game tells it. */
  earlier?: Outcome
  /** Its win is booked. The record is kept until the player has seen the end. */
  paid?: boolean
}

/** The lists and counters of a round that begins. Rounds that were kept before they had one of these get it from here, too. */
export const beginning = (): Pick<Round, 'due' | 'running' | 'picks' | 'multiplier' | 'locked' | 'hidden'> => ({
  due: [],
  running: '',
  picks: [],
  multiplier: 1,
  locked: [],
  hidden: [],
})

/** What a spin must bring; for tests. */
export type Wanted = readonly number[] | ((outcome: Outcome) => boolean)

/** What a player asks for besides the stake: a set of strips or a respin, by its number. */
export interface Ask {
  choice: number
  /** The last base spin. */
  before?: Outcome
}

/** What a round costs in credits; nothing when it can't be had. */
export function priceOf(rules: GameRules, stake: Stake, { choice, before }: Ask): number | undefined {
  if (rules.respins && choice) {
    const { respinReels = [], respinCosts = [] } = before?.fields ?? {}
    const price = respinReels.includes(choice - 1) ? respinCosts[0] : undefined
    return price === undefined ? undefined : price * stake.bet
  }
  const sets = rules.drawSet ? undefined : rules.sets?.[baseOf(rules)]
  return sets && !sets[choice] ? undefined : stake.total
}

/** Plays the base spin, which must have a price. */
export function openRound(
  rules: GameRules,
  stake: Stake,
  random: Random,
  wanted?: Wanted,
  ask: Ask = { choice: 0 },
): Round {
  const module = baseOf(rules)
  const set = rules.drawSet ? undefined : ask.choice
  const held: Held = { multiplier: 1, locked: [], notes: {}, set, ...respin(rules, ask) }
  const base = spin(rules, module, stake, random, held, wanted, ask.before?.stops)
  const round: Round = { ...beginning(), stake, price: priceOf(rules, stake, ask)!, base, won: base.total, module }
  takeAwards(rules, round, base)
  return round
}

/** The reels that a respin turns get strips of their own; the others keep theirs with all that they show. */
function respin(rules: GameRules, { choice, before }: Ask): Pick<Held, 'set' | 'respin'> {
  if (!rules.respins || !choice || !before) return {}
  const { respinReels = [], stripIndex, payOfPos } = before.fields
  const reels = respinReels.flatMap((number, reel) => (number === choice - 1 ? [reel] : []))
  const own = rules.respins.strips[choice - 1]!
  return {
    set: stripIndex,
    respin: {
      number: choice,
      reels,
      strips: stripsOf(rules, before.module, stripIndex).map((strip, reel) => own[reels.indexOf(reel)] ?? strip),
      payOfPos: payOfPos?.map((value, cell) => (reels.includes(cell % 5) ? 0 : value)),
    },
  }
}

/**
 * Turns the reels, with a wish until it comes true, but not for ever. Who counts scatters on the strips would wait in vain
 * for what a wild hides, so the reels turn anew then.
 */
function spin(
  rules: GameRules,
  module: string,
  stake: Stake,
  random: Random,
  held: Held,
  wanted?: Wanted,
  before: readonly number[] = [],
): Outcome {
  const once = (named?: readonly number[]): Outcome => {
    const set = rules.sets?.[module] ? (held.set ?? rules.drawSet?.(random) ?? 0) : 0
    const stops = named ?? drawStops(held.respin?.strips ?? stripsOf(rules, module, set), random)
    const turned = held.respin
      ? stops.map((stop, reel) => (held.respin!.reels.includes(reel) ? stop : before[reel]!))
      : stops
    return evaluate(rules, module, turned, stake, random, { ...held, set })
  }
  if (typeof wanted === 'object') return once(wanted)
  for (let tries = 0; tries < 200_000; tries++) {
    const outcome = once()
    if (!outcome.hides && (!wanted || wanted(outcome))) return outcome
  }
  return once()
}

const freeOf = ({ strips }: GameRules): string => Object.keys(strips)[1]!
const picksOf = ({ picks }: GameRules, module: string): readonly PickRule[] =>
  picks.filter((pick) => (pick.module ?? '') === module)

/** What is played now. */
function current({ due, running }: Round): Due | undefined {
  const isLeft = ({ played, total }: Due) => played < total
  return due.find((one) => one.module === running && isLeft(one)) ?? due.find(isLeft)
}

function moduleAt(rules: GameRules, round: Round, due: Due, spin: number): string {
  if (picksOf(rules, due.module).length) return due.module || freeOf(rules)
  return rules.moduleOf?.(spin, due.award, pickedValues(round).slice(0, due.picked)) ?? due.module
}

const pickedValues = ({ picks }: Round): number[] => picks.flatMap(({ mode, value }) => (mode === 'prize' ? [] : value))

/** Books what a spin has won, and names it. Where there is no room for more, scatters only pay. */
function takeAwards(rules: GameRules, round: Round, outcome: Outcome): void {
  const shown = outcome.awards.length
  outcome.awards = outcome.awards.flatMap((award) => owe(rules, round, award) ?? [])
  if (!shown || outcome.awards.length) return
  for (const window of [outcome, ...outcome.cascades])
    window.wins = window.wins.flatMap((win) => {
      if (win.type !== PAY.trigger) return win
      return win.credit ? { ...win, type: PAY.totalBet } : []
    })
}

function owe(rules: GameRules, round: Round, award: OpenAward): Award | undefined {
  const running = round.due.find(({ module }) => module === round.running)
  const module = award.module ?? running?.module ?? (picksOf(rules, '').length ? '' : freeOf(rules))
  // Where the number was picked, the same number is won again.
  const again = module === running?.module && rules.picks.some(({ mode }) => mode === 'spins')
  let times = again ? running!.award : award.times
  let due = round.due.find((one) => one.module === module)
  const picks = picksOf(rules, module).length
  if (!picks) times = Math.min(times, rules.cap - (due?.total ?? 0))
  if (times <= 0) return undefined
  if (!due) {
    due = { module, played: 0, total: 0, award: times, picked: pickedValues(round).length }
    round.due.push(due)
  }
  due.total += picks || times
  if (picks) due.award = times
  if (award.first) round.running = module
  return { module: moduleAt(rules, round, due, due.played + 1), times: rules.tellsTotals ? due.total : times }
}

/** The pick that is due, if one is. */
export function duePick(rules: GameRules, round: Round): PickRule | undefined {
  const due = current(round)
  const picks = due && picksOf(rules, due.module)
  return picks?.length ? picks[due!.played % picks.length] : undefined
}

/** The rule of a pick that the player may make now. */
export function pickFor(rules: GameRules, round: Round, mode: PickMode, index: number): PickRule | undefined {
  const due = duePick(rules, round)
  const rule = [due, due?.or].find((one) => one?.mode === mode)
  const item = index - (rule?.from ?? 0)
  if (!rule || !Number.isInteger(item) || item < 0 || item >= rule.count) return undefined
  const taken =
    (mode === 'cell' && round.locked.includes(rule.values[item]!.value)) ||
    (mode === 'prize' && round.hidden.length > 0 && round.picks.at(-1)!.values[item])
  return taken ? undefined : rule
}

/** Makes a pick that `pickFor` allows. */
export function takePick(rules: GameRules, round: Round, rule: PickRule, index: number, random: Random): PickOutcome {
  const due = current(round)!
  round.running = due.module
  if (rule.mode === 'prize') return turnPrize(round, due, rule, index, random)
  const hidden = behind(rule, random)
  const { value, spins } = hidden[index - (rule.from ?? 0)]!
  const picked: PickOutcome = { mode: rule.mode, values: hidden.map((one) => one.value), index, value }
  round.picks.push(picked)
  if (rule.mode === 'multiplier') round.multiplier = value
  if (rule.mode === 'cell') round.locked.push(value)
  if (rule.mode === 'spins') due.award = value
  if (spins !== undefined) {
    picked.spins = hidden.map((one) => one.spins ?? 0)
    due.award = spins
  }
  due.played++
  if (due.played % picksOf(rules, due.module).length) return picked
  round.module = due.module || round.module
  const module = rules.moduleOf?.(1, due.award, pickedValues(round)) ?? freeOf(rules)
  picked.opened = owe(rules, round, { module, times: due.award, first: true })
  return picked
}

/** Picks the first item that may be picked. */
export function anyPick(rules: GameRules, round: Round, random: Random): PickOutcome {
  const rule = duePick(rules, round)!
  let index = rule.from ?? 0
  while (!pickFor(rules, round, rule.mode, index)) index++
  return takePick(rules, round, rule, index, random)
}

/** One value for every item: drawn for each, or as the rule has them. */
function behind({ count, values }: PickRule, random: Random): readonly Hidden[] {
  const chances = values.flatMap(({ weight, ...one }) => (weight === undefined ? [] : { ...one, weight }))
  return chances.length ? Array.from({ length: count }, () => draw(chances, random)) : values
}

/** Turns up the next prize. The first one that shows three times is won. */
function turnPrize(round: Round, due: Due, { count, values }: PickRule, index: number, random: Random): PickOutcome {
  if (!round.hidden.length) {
    const prize = draw(
      values.map(({ value, weight = 1 }) => ({ value, weight })),
      random,
    ).value
    const others = Object.keys(PRIZE_TIMES).flatMap((one) => (Number(one) === prize ? [] : [Number(one), Number(one)]))
    const shown = shuffled(others, random).slice(0, Math.floor(random() * (others.length + 1)))
    round.hidden = [...shuffled([prize, prize, ...shown], random), prize]
    round.picks.push({ mode: 'prize', values: Array(count).fill(0), index, value: 0 })
  }
  const picked = round.picks.at(-1)!
  const prize = round.hidden.shift()!
  picked.index = index
  picked.value = picked.values[index] = prize
  if (round.hidden.length) return picked
  picked.pay = PRIZE_TIMES[prize]! * round.stake.total
  round.won += picked.pay
  due.played++
  return picked
}

function shuffled(list: readonly number[], random: Random): number[] {
  const left = [...list]
  return list.map(() => left.splice(Math.floor(random() * left.length), 1)[0]!)
}

/** Plays the next free spin. */
export function freeSpin(rules: GameRules, round: Round, random: Random, wanted?: Wanted): Outcome {
  const due = current(round)!
  const module = moduleAt(rules, round, due, due.played + 1)
  const { stake, multiplier, locked } = round
  const { notes } = round.last ?? round.base
  const outcome = spin(rules, module, stake, random, { multiplier, locked, notes }, wanted)
  round.running = due.module
  round.module = module
  due.played++
  round.won += outcome.total
  takeAwards(rules, round, outcome)
  if (rules.tellsEach && round.last && round.last.module !== module) round.earlier = round.last
  round.last = outcome
  return outcome
}

export function spinsLeft(rules: GameRules, round: Round): number {
  const due = current(round)
  return due && !duePick(rules, round) ? due.total - due.played : 0
}

/** Nothing is owed to the player any more. */
export function isOver(round: Round): boolean {
  return !current(round)
}

/** The module of the spin that comes next. */
export function nextModule(rules: GameRules, round: Round): string {
  const due = current(round)
  return due ? moduleAt(rules, round, due, due.played + 1) : baseOf(rules)
}

/** What was played and won in every free module, and in picks that have a name. */
export function counters(rules: GameRules, round: Round): Pick<Due, 'module' | 'played' | 'total'>[] {
  const turns = round.due.flatMap((due) =>
    Array.from({ length: due.total }, (_, i) => ({
      module: picksOf(rules, due.module).length ? due.module : moduleAt(rules, round, due, i + 1),
      isPlayed: i < due.played,
    })),
  )
  const free = rules.counters ?? Object.keys(rules.strips).slice(1)
  const names = new Set([...free, ...rules.picks.flatMap((pick) => pick.module ?? [])])
  return [...names].map((module) => {
    const own = turns.filter((turn) => turn.module === module)
    return { module, played: own.filter(({ isPlayed }) => isPlayed).length, total: own.length }
  })
}
