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

/** How often each symbol is on the reels, one after the other; a number alone counts for every reel. */
export type Counts = Readonly<Record<number, number | readonly number[]>>

/** The counts of each reel by itself. */
function byReel(table: Counts): Record<number, number>[] {
  const reels = Object.values(table).reduce<number>((most, row) => Math.max(most, [row].flat().length), 1)
  const countOn = (reel: number, row: number | readonly number[]) => (typeof row === 'number' ? row : (row[reel] ?? 0))
  return Array.from({ length: reels === 1 ? 5 : reels }, (_, reel) =>
    Object.fromEntries(Object.entries(table).map(([symbol, row]) => [symbol, countOn(reel, row)])),
  )
}

/** The strips of a module. */
export const strips = (table: Counts, shift = 0): Strips =>
  byReel(table).map((counts, reel) => spread(counts, reel + shift))

/** Strips on which symbols lie on so many cells in a row: they win less often, and more at once. */
export const stacked = (reels: Strips, high: (symbol: number, reel: number) => number): Strips =>
  reels.map((strip, reel) => strip.flatMap((symbol) => Array<number>(high(symbol, reel)).fill(symbol)))

/**
 * The strips of a module in an order that only the seed knows. Where symbols fall, evenly spread ones would keep in step and win
 * without end.
 */
export const mixed = (table: Counts, seed: number): Strips =>
  byReel(table).map((counts, reel) => {
    const random = seeded(10 * seed + reel)
    const strip = Object.entries(counts).flatMap(([symbol, count]) => Array<number>(count).fill(Number(symbol)))
    for (let i = strip.length - 1; i > 0; i--) {
      const other = Math.floor(random() * (i + 1))
      ;[strip[i], strip[other]] = [strip[other]!, strip[i]!]
    }
    return strip
  })
