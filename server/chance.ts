import type { Random } from '../src/slotgame/math/game_rules'

const NUMBERS = 2_048

/** Numbers that nobody can foresee, whatever was seen of those before: everything that decides about coins. */
export function chance(): Random {
  const words = new Uint32Array(NUMBERS * 2)
  let next = words.length
  return () => {
    if (next === words.length) {
      crypto.getRandomValues(words)
      next = 0
    }
    // 53 bits are all that a number between 0 and 1 holds.
    return ((words[next++]! >>> 5) * 2 ** 26 + (words[next++]! >>> 6)) / 2 ** 53
  }
}
