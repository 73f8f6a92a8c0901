import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00034', {
  symbols: 12,
  info: { 0: { role: 'wild' }, 1: { role: 'scatter', order: 1 }, 2: { order: 1 } },
  help,
  clips: {
    Wild: ['wild', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 30, 4],
  },
  skeletons: [['bs_bg_json', 'bs_bg'], 'balls', 'visitors'],
  pictures: ['reel_bg', 'logo_corvela'],
  later: {
    clips: {
      Transgirl1: ['transgirl1', 60],
      Transgirl2: ['transgirl2', 60],
      Transgirl3: ['transgirl3', 60],
      Wildopen: ['wildopen', 45],
    },
    skeletons: [['fs_bg_json', 'fs_bg'], 'singers'],
    pictures: [
      'trans_bg',
      'Transition_01',
      'Transition_02',
      'Transition_03',
      'Transition_04',
      'Transition_05',
      'transition_start_up',
      'transition_start_down',
    ],
    fonts: { win_number: [53, 159] },
  },
  sounds: { sound_randomwild: 'RandomWild' },
})
