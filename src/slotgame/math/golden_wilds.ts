import type { GameRules, PickRule, Random, Spin } from './game_rules'

/** Behind the coins: the larger a prize, the rarer. */
const COINS: PickRule = {
  mode: 'prize',
  module: 'JP',
  count: 12,
  values: [
    { value: 4, weight: 1 },
    { value: 3, weight: 3 },
    { value: 2, weight: 56 },
    { value: 1, weight: 140 },
  ],
}

export interface GoldenWildRule {
  wild: number
  /** How likely a reel with a wild is golden. */
  golden: number
  /** How likely a spin with golden reels opens the pick of coins. */
  opens: number
  /** Where wilds may be golden; everywhere when left out. */
  modules?: readonly string[]
}

/** All wilds of some reels are golden. They may open a pick of coins, which comes before all else that was won. */
export function goldenWilds(rule: GoldenWildRule) {
  const amend = ({ module, window, fields, awards }: Spin, random: Random): void => {
    if (rule.modules && !rule.modules.includes(module)) return
    const golden = window.map((column) => column.includes(rule.wild) && random() < rule.golden)
    // Always told, or a client may keep those of an earlier spin.
    fields.goldenWildFlag = Array.from({ length: 20 }, (_, i) => golden[i % 5] === true)
    if (golden.includes(true) && random() < rule.opens) awards.push({ module: 'JP', times: 1, first: true })
  }
  return { picks: [COINS], amend } satisfies Partial<GameRules>
}
