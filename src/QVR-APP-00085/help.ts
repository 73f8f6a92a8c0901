import { atTheReels, helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

const pays = (left: number, right: number) => ({ title: 'What they pay', left: [left], right: [right] })

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The wolf',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the moon.', 'It runs on the three reels in the middle.'],
    },
    { title: 'The full moon', counted: 'moons' },
    pays(2, 3),
    pays(4, 5),
    pays(6, 7),
    pays(8, 9),
    pays(10, 11),
    {
      title: 'Two are enough',
      special: 2,
      words: 'Stag and nine pay for two already. All others pay from three on.',
      paying: [12],
    },
    {
      title: 'Breaking ice',
      company: [3, 3, 3],
      text: [
        'Symbols that win freeze and burst. Others fall into the gaps, and all may win again.',
        'It goes on until nothing wins.',
      ],
    },
    {
      title: 'Northern lights',
      company: [1, 1, 1],
      text: [
        'Three, four or five moons open 10, 20 or 30 free games.',
        'Three or more in a free game bring as many again, up to 200 in one night.',
      ],
    },
    { own: 'trail' },
    {
      title: 'Lucky you!',
      company: [4, 0, 6],
      text: [
        'At any time, even without a moon, the lights may bring you free games.',
        'Free games cost nothing. They are played with the bet of the game that won them.',
      ],
    },
    howWaysPay(243, 2, 2, 2),
    atTheReels(7, 8, 9),
  ],
  [118, 181],
)
