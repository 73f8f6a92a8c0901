import { pathHelp } from '../slotlib/path_help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = pathHelp(rules, 'ball', [
  {
    title: 'Where it begins',
    company: [2, 3, 4],
    text: [
      'A win begins when a ball stops in the second row of the first reel.',
      'Golden balls tell what they are worth when they open.',
    ],
  },
  {
    title: 'Free games',
    company: [1, 1, 1],
    text: ['3 seals anywhere: 10 free games.', '4 seals: 20 free games.', 'Both pay 3 times the total bet.'],
  },
  {
    title: 'More free games',
    company: [1],
    text: [
      'More balls roll in the free games.',
      '3 seals add 10 games, 4 seals add 20, up to 200 in all.',
      'The bet stays as it was.',
    ],
  },
])
