import type { Game } from '../slotgame/game'
import type { Chance } from '../slotgame/math/game_rules'

const VALUES = [10, 25, 50, 100, 150, 250, 500, 1000, 2500, 5000, 50000]
const of = (...weights: readonly number[]): readonly Chance[] =>
  weights.flatMap((weight, i) => (weight ? [{ value: VALUES[i]!, weight }] : []))

const SMALL = of(40000, 28000, 19000, 10000, 2000, 1000)
const LARGE = of(0, 0, 40000, 20000, 0, 16000, 10000, 10000, 3000, 800, 200)
const WORTH: Record<'base' | 'free', Readonly<Record<number, readonly Chance[]>>> = {
  base: { 2: SMALL, 3: of(0, 0, 0, 0, 0, 8820, 100, 500, 500, 60, 20), 4: LARGE },
  free: { 2: SMALL, 3: of(0, 0, 0, 0, 0, 8000, 500, 500, 1000), 4: LARGE },
}

/** What symbols promise while they go by. Nothing that stays is drawn from here. */
export const passing = (symbol: number, { math }: Game): readonly Chance[] | undefined =>
  WORTH[math.shown === math.baseModule ? 'base' : 'free'][symbol]
