import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00060', {
  symbols: 12,
  help,
  clips: { candles_r: ['candles_r', 45] },
  pictures: ['bs_bg', 'valance', 'reel_bg', 'reel_frame', 'logo'],
  soon: {
    clips: {
      exp1: ['exp1', 45],
      exp2: ['exp2', 45],
      exp3: ['exp3', 45],
      exp4: ['exp4', 45],
      exp5: ['exp5', 45],
      introwild: ['introwild', 45],
    },
  },
  later: {
    clips: {
      Wild: ['wild', 45, 0],
      Bonus: ['bonus', 45, 1],
      P1: ['p1', 45, 2],
      P2: ['p2', 45, 3],
      P3: ['p3', 45, 4],
      P4: ['p4', 45, 5],
      P5: ['p5', 45, 6],
      crystalball: ['crystalball', 44],
      spark: ['spark', 30],
    },
    pictures: [
      'fs_bg',
      'trans_bg',
      'seer',
      'check_words',
      'retrigger_info',
      'retrigger_max',
      'transition_start_down',
      'transition_start_up',
      'trigger_info',
    ],
    fonts: { check_win_number: [52, 178] },
  },
  sounds: {
    sound_effect: 'Effect',
    sound_reeleffect1: 'Rollingeffect01',
    sound_reeleffect2: 'Rollingeffect02',
    sound_reeleffect3: 'Rollingeffect03',
  },
})
