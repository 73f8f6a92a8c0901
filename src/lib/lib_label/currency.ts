// No game has this yet: it is seen in `test/preview`, screen "games".
/** The sign of each currency that amounts may come in. */
const SIGNS = new Map([
  ['CNY', '¥'],
  ['CDD', '$'],
  ['unlimited', '∞'],
])

/** The sign for a currency's code or for the sign itself; nothing for an unknown one. */
export function CurrencySymbolChar(currency: string): string {
  return SIGNS.get(currency) ?? ([...'¥$€£₱₩₫∞'].includes(currency) ? currency : '')
}
