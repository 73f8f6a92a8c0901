import { pathHelp } from '../slotlib/path_help'
import { rules } from './rules'

export const help = pathHelp(rules, 'sign', [
  {
    title: 'Where it begins',
    company: [2, 3, 4],
    text: [
      'A win begins when a sign with a value stops in the middle of the first reel.',
      'Golden signs tell what they are worth when the light comes to them.',
    ],
  },
  {
    title: 'Free games',
    company: [1, 1, 1],
    text: ['3 geckos anywhere: 10 free games.', '4 geckos: 20 free games.', 'Both pay 3 times the total bet.'],
  },
  {
    title: 'More free games',
    company: [1],
    text: [
      'More signs are alight in the free games.',
      '3 geckos add 10 games, 4 geckos add 20, up to 200 in all.',
      'The bet stays as it was.',
    ],
  },
])
