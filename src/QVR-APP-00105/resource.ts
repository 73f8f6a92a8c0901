import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00105', {
  symbols: 18,
  help,
  clips: {
    WW: ['wild', 45, 0],
    C1: ['bonus', 45, 1],
    symbol_02_1: ['guest_mild', 45, 2],
    symbol_03_1: ['dish_mild', 45, 3],
    symbol_04_1: ['bite_mild', 45, 4],
  },
  skeletons: [
    ['anm_logo_json', 'logo'],
    ['anm_c_question_json', 'level'],
    ['anm_background_json', 'market'],
  ],
  pictures: [
    'bs_bg',
    'reel_bg',
    'reel_frame',
    'gametype',
    'bs_gametype',
    'ui_btn_volatile_bg',
    'ui_btn_less',
    'ui_btn_less_down',
    'ui_btn_medium',
    'ui_btn_medium_down',
    'ui_btn_heigh',
    'ui_btn_heigh_down',
  ],
  // Hotter guests and dishes too: nobody sees them move before the game is made hotter.
  later: {
    clips: {
      symbol_02_2: ['guest_medium', 45, 12],
      symbol_03_2: ['dish_medium', 45, 13],
      symbol_04_2: ['bite_medium', 45, 14],
      symbol_02_3: ['guest_hot', 45, 15],
      symbol_03_3: ['dish_hot', 45, 16],
      symbol_04_3: ['bite_hot', 45, 17],
      BEF_CHANGESYB: ['change01', 51],
      AFT_CHANGESYB: ['change02', 18],
      BGANM: ['flames', 36],
    },
    skeletons: [
      ['anm_coin_a_json', 'dishes'],
      ['anm_coin_b_json', 'blaze'],
      ['anm_trigger_a_json', 'cook'],
      ['anm_trigger_b_json', 'glow'],
    ],
    pictures: [
      'fs_bg',
      'fs_reel_bg',
      'fs_gametype',
      'wait_btn_up',
      'wait_btn_down',
      'tile',
      'fs_checkwords',
      'fs_retriggerwords',
      'retrigger_max',
    ],
    fonts: { fs_check_number: [39, 126] },
  },
  sounds: {
    sound_luckydraw_background: 'Luckydraw_background',
    sound_challengebtn1: 'challengebtn1',
    sound_challengebtn2: 'challengebtn2',
    sound_changesyb: 'changesyb',
    sound_trans: 'trans',
    sound_start: 'start',
  },
})
