import { type HelpPage, helpBook } from '../slotgame/help'
import { JACKPOTS, MIXED_BARS, rules } from './rules'

/** Where the numbers stand: those of three symbols, for one coin, two and three. */
const COLUMNS = [50, 230, 410]
const ROWS = [233, 155, 76]

const { pays, scatters } = rules
const three = (of: readonly number[]): readonly number[] => [1, 2, 3].map((coins) => coins * of[2]!)

const prizes = (own: string, ...columns: readonly (readonly number[])[]): HelpPage => ({
  own,
  pays: columns.flatMap((column, i) => column.map((pay, row) => ({ pay, at: [COLUMNS[i]!, ROWS[row]!] as const }))),
})

/** What the player reads about the game. */
export const help = helpBook(rules, [
  prizes('prizes', three(scatters[0]!.pays), JACKPOTS, three(pays[2]!)),
  prizes('treasures', three(pays[3]!), three(pays[4]!), three(pays[6]!)),
  prizes('bars', three(pays[7]!), three(pays[8]!), MIXED_BARS),
  { own: 'dragon' },
])
