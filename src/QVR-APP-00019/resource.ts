import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00019', {
  symbols: 12,
  help,
  clips: {
    Wild: ['wild', 30, 0],
    Bonus: ['bonus', 30, 1],
    P1: ['p1', 30, 2],
    P2: ['p2', 30, 3],
    P3: ['p3', 30, 4],
    P4: ['p4', 30, 5],
    P5: ['p5', 30, 6],
    Logo: ['logo', 150],
  },
  pictures: ['bs_bg', 'reel_bg', 'reel_frame', 'game', 'logo'],
  later: {
    clips: {
      Trans: ['trans', 45],
      Change: ['change', 45],
      outline_open: ['outline_open', 33],
      outline_loop: ['outline_loop', 16],
    },
    pictures: [
      'fs_bg',
      'trans_bg',
      'trigger_info',
      'transition_start_up',
      'transition_start_down',
      'retrigger_info',
      'check_words',
    ],
    fonts: { check_number: [31, 120] },
  },
  sounds: { sound_door: 'doorsound', sound_changesyb: 'changesyb' },
})
