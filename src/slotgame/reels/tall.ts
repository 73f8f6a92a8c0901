/** A symbol that goes over several cells of a reel, each with a part of its picture. */
export interface TallSymbol {
  /** The symbols on the game server's strips that form it, from the top. */
  of: readonly number[]
  /** What stands in their places. */
  parts: readonly number[]
  /** It stands on these strips alone. */
  on?: (module: string, reel: number) => boolean
}

/** Puts parts in the places of the symbols that form a tall one. The end of a strip goes on at its beginning. */
export function withParts(strip: readonly number[], { of, parts }: TallSymbol): number[] {
  const { length } = strip
  const own = [...strip]
  const first = strip.findIndex((_, i) => !of.includes(strip.at(i - 1)!))
  for (let n = 0, at = Math.max(0, first); n + of.length <= length; ) {
    const found = of.every((symbol, i) => strip[(at + i) % length] === symbol)
    if (found) for (const [i, part] of parts.entries()) own[(at + i) % length] = part
    n += found ? of.length : 1
    at += found ? of.length : 1
  }
  return own
}

/** What has to come in before the next symbol so that no tall one is cut, if anything has. */
export function missingPart(tall: readonly TallSymbol[], next: number, topmost: number): number | undefined {
  for (const { parts } of tall) {
    const rest = parts[parts.indexOf(topmost) - 1]
    if (rest !== undefined && next !== rest) return rest
  }
  for (const { parts } of tall) {
    const below = parts.includes(next) ? parts[parts.indexOf(next) + 1] : undefined
    if (below !== undefined && below !== topmost) return parts.at(-1)
  }
  return undefined
}
