import { CentFormat } from '../lib/lib_func'
import { type HelpBook, type HelpPage, helpBook, paysBelow } from '../slotgame/help'
import type { GameRules } from '../slotgame/math/game_rules'

/**
 * The help of a game that pays along a path. How a win runs and what its symbols may be worth comes first, then what
 * the game tells besides.
 * @param thing what pays: 'ball'
 */
export function pathHelp(rules: GameRules, thing: string, pages: readonly HelpPage[]): HelpBook {
  const chances = Object.values(rules.path ?? {}).flat()
  const values = [...new Set(chances.map(({ value }) => value))].sort((a, b) => a - b)
  const between = (from: number, to: number) => values.filter((value) => value >= from && value < to)
  const columns = [between(0, 100), between(100, 250), between(250, Infinity)]
  const dearest = CentFormat(values.at(-1)! / rules.lineCount)
  return helpBook(rules, [
    { own: 'way' },
    { own: 'worth', pays: columns.flatMap((column, i) => paysBelow(64 + 154 * i, 270, column)) },
    ...pages,
    {
      title: 'Good to know',
      text: [
        `The dearest ${thing} pays ${dearest} times the total bet.`,
        `What ${thing}s pay grows with the bet.`,
        `All ${thing}s of a win are added up.`,
        'Coins are for playing only. They can not be paid out.',
      ],
    },
  ])
}
