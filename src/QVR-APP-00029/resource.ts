import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00029', {
  symbols: 12,
  help,
  clips: {
    WW: ['wild', 45, 0],
    C1: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 45, 4],
    P4: ['p4', 45, 5],
    P5: ['p5', 45, 6],
  },
  skeletons: ['bees', 'bear'],
  pictures: [
    ['bs_theme_png', 'bs_bg'],
    ['bs_reel_bg_png', 'bs_bg_1'],
    ['logo_png', 'logo'],
    ['game_png', 'game'],
    'reel_frame',
  ],
  later: {
    pictures: [
      ['fs_theme_png', 'fs_bg'],
      ['fs_reel_bg_png', 'fs_bg_1'],
      ['fs_featurestartbtn_00_png', 'transition_start_up'],
      ['fs_featurestartbtn_01_png', 'transition_start_down'],
      ['fs_waitstartwords_png', 'trigger_info'],
      ['fs_checkwords_png', 'check_words'],
      ['fs_bonunscomplete_png', 'not_win_end'],
      'trans_bg',
    ],
    fonts: { fs_check_number_png: [48, 136] },
  },
  sounds: { sound_randomwild: 'RandomWild' },
})
