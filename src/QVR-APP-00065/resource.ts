import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00065', {
  symbols: 8,
  info: {
    1: { role: 'scatter', order: 60 },
    2: { order: 10, value: [0, 0] },
    3: { order: 40, value: [0, 0] },
    4: { order: 50, back: 'p3_bg_01' },
  },
  help,
  clips: {
    p3_bg: ['p3_bg', 34],
    logo_firework_l: ['logo_firework_l', 45],
    logo_firework_r: ['logo_firework_r', 45],
    logo_shine: ['logo_shine', 45],
  },
  skeletons: ['bs_signs'],
  pictures: ['bs_bg', 'reel_bg', 'reel_frame', 'banner_bg', 'banner_01', 'banner_02', 'logo', 'logo_1', 'logo_2'],
  fonts: { logo_number: [18, 56], symbol_number: [13, 54] },
  soon: {
    clips: {
      p3_begin: ['p3_begin', 40],
      p3_loop: ['p3_loop', 45],
      '1dbg': ['1dbg', 20],
      '1dlight': ['1dlight', 30],
      lightrun1: ['lightrun1', 26],
      lightrun2: ['lightrun2', 26],
      neonbase: ['neonbase', 30],
      neonbaser: ['neonbaser', 30],
    },
  },
  later: {
    clips: {
      bonus: ['bonus', 45, 1],
      p1: ['p1', 45, 2],
      p2: ['p2', 45, 3],
    },
    skeletons: ['fs_signs'],
    pictures: [
      'fs_bg',
      'trans_bg',
      'trans_neonad',
      'trans_goldball',
      'trigger_info',
      'retrigger_info',
      'retrigger_max',
      'check_words',
      'not_win_end',
      'start_up',
      'start_down',
      'spins_10',
      'spins_20',
    ],
    fonts: { check_number: [57, 238] },
  },
  sounds: {
    sound_cash: 'Cash',
    sound_Expending: 'Expending',
    sound_Gold_Diamon: 'GoldDiamond',
    sound_LOGO: 'Logo',
  },
})
