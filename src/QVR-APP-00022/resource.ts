import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00022', {
  symbols: 13,
  help,
  clips: {
    Wild: ['wild', 45, 0],
    Wild5x: ['wild5x', 45, 12],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 30, 4],
    P3_slow: ['p3_slow', 45, 6],
    P4: ['p4', 30, 5],
  },
  pictures: ['bs_bg', 'bs_reel_frame', 'reel_bg', 'logo'],
  later: {
    pictures: [
      'fs_bg',
      'fs_reel_frame',
      'trans_early',
      'trans_late',
      'win_bg',
      'tran_btn_down',
      'tran_btn_up',
      'tran_check_words',
      'tran_retrigger_info',
      'tran_retrigger_max',
      'tran_trigger_info',
      'count_10',
      'count_20',
      'count_40',
    ],
    fonts: { check_number: [56, 170] },
  },
  sounds: { sound_door: 'doorsound' },
})
