import type { Strips } from './game_rules'
import { seeded } from './random'

/**
 * A strip with so many of each symbol, spread as evenly as they go. It depends on nothing but its arguments, so that a
 * game's strips are told by a few numbers.
 */
export function spread(counts: Readonly<Record<number, number>>, shift = 0): number[] {
  const places: { at: number; symbol: number }[] = []
  for (const [symbol, count] of Object.entries(counts))
    for (let i = 0; i < count; i++) {
      // An irrational step keeps symbols of equal number from always standing side by side.
      const start = (Number(symbol) * 0.6180339887 + shift * 0.4142135623) % 1
      places.push({ at: (i + start) / count, symbol: Number(symbol) })
    }
  return places.sort((a, b) => a.at - b.at || a.symbol - b.symbol).map(({ symbol }) => symbol)
}

/** The strips of a module: a row for each symbol with its number on every reel. */
export function strips(table: Readonly<Record<number, readonly number[]>>, shift = 0): Strips {
  const reels = Object.values(table)[0]?.length ?? 0
  return Array.from({ length: reels }, (_, reel) =>
    spread(
      Object.fromEntries(Object.entries(table).map(([symbol, counts]) => [symbol, counts[reel] ?? 0])),
      reel + shift,
    ),
  )
}

/**
 * The same in an order that only the seed knows. Where symbols fall, evenly spread ones would keep in step and win
 * without end.
 */
export function mixed(table: Readonly<Record<number, readonly number[]>>, seed: number): Strips {
  const reels = Object.values(table)[0]?.length ?? 0
  return Array.from({ length: reels }, (_, reel) => {
    const random = seeded(10 * seed + reel)
    const strip = Object.entries(table).flatMap(([symbol, counts]) =>
      Array.from({ length: counts[reel] ?? 0 }, () => Number(symbol)),
    )
    for (let i = strip.length - 1; i > 0; i--) {
      const other = Math.floor(random() * (i + 1))
      ;[strip[i], strip[other]] = [strip[other]!, strip[i]!]
    }
    return strip
  })
}
