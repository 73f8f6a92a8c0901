import { howFreeGamesPay } from '../slotgame/help'
import { pathHelp } from '../slotlib/path_help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = pathHelp(rules, 'apple', [
  { title: 'Bats', counted: 'bats', at: [246, 110], row: 36 },
  {
    title: 'The pumpkin',
    company: [4],
    text: [
      'With a pumpkin on the reels, all apples pay, joined or not.',
      'Golden apples tell what they are worth when they open.',
    ],
  },
  {
    title: 'Turn them again',
    company: [1, 1],
    text: [
      'Two bats on two reels: the other reels may be turned again, up to twice, for the price that is shown.',
      'The bats stay where they are.',
    ],
  },
  {
    title: 'Inside the lantern',
    company: [1, 4, 5],
    text: [
      'There are more apples and pumpkins, and with 4 bats the most of all.',
      '3 bats add 12 games, 4 bats add 25, up to 200 in all.',
    ],
  },
  howFreeGamesPay('The harvest', 2, 5, 3),
])
