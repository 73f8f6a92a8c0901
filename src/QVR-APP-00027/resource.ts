import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00027', {
  symbols: 11,
  help,
  clips: {
    WILD: ['wild', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 30, 4],
    P4: ['p4', 30, 5],
  },
  pictures: ['bs_bg', 'reel_bg', 'reel_frame', 'logo'],
  later: {
    clips: { EXWILD1: ['exwild', 60] },
    pictures: [
      'fs_bg',
      'fs_reel_bg',
      'trans',
      'trans_title',
      'trans_trigger_info',
      'trans_retrigger_info',
      'trans_retrigger_max',
      'trans_check_words',
      'trans_btn_up',
      'trans_btn_down',
      'count_7',
      'count_15',
      'count_30',
    ],
    fonts: { check_number: [42, 170] },
  },
  sounds: {
    sound_reeleffect1: 'Rollingeffect01',
    sound_reeleffect2: 'Rollingeffect02',
    sound_reeleffect3: 'Rollingeffect03',
    sound_stackedwild: 'StackedWild',
    sound_slowmotion1: 'slowmotion1',
    sound_slowmotion3: 'slowmotion3',
    sound_slowmotion4: 'slowmotion4',
  },
})
