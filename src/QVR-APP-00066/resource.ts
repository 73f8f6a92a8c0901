import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00066', {
  symbols: 13,
  info: { 0: { role: 'wild' }, 1: { role: 'scatter', order: 1, value: [0, 37] } },
  help,
  pictures: ['bs_bg', 'reel_bg', 'reel_frame', 'logo', 'game', 'logo1', 'logo2', 'logo3', 'logo4'],
  fonts: { bonus_p5_number: [21, 68] },
  later: {
    clips: {
      Wild: ['symbol_00', 45, 0],
      GDWild: ['symbol_00_1', 45, 11],
      Bonus: ['symbol_01', 45, 1],
      P1: ['symbol_02', 45, 2],
      P2: ['symbol_03', 45, 3],
      P3: ['symbol_04', 45, 4],
      P4: ['symbol_05', 45, 5],
      P5: ['symbol_06', 45, 6],
    },
    pictures: [
      'fs_bg',
      'fs_logo',
      'per_safe',
      'trans_bg',
      'trigger_info',
      'transition_start_up',
      'transition_start_down',
      'retrigger_info',
      'retrigger_max',
      'check_words',
      'not_win_end',
    ],
    fonts: { check_win_number: [42, 132] },
  },
  sounds: { sound_numberIn: 'NumberIn', sound_iconIn: 'IconIn' },
})
