import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00007', {
  symbols: 12,
  frameTime: 1 / 24,
  help,
  clips: { WW: ['wild', 45, 0], C1: ['bonus', 45, 1], P1: ['p1', 45, 2] },
  skeletons: ['monkey', 'flamingo', 'elephant', 'frog'],
  pictures: [
    ['logo_png', 'logo'],
    ['bs_theme_png', 'Base_BG'],
    ['fs_theme_png', 'Free_BG'],
    'reel_bs',
    'reel_fs',
    'frame_bs',
    'frame_fs',
    'fs_extra_added',
  ],
  fonts: { fs_upper_feature_number: [32, 98] },
  later: {
    pictures: [
      'counter',
      ['fs_startbtn0_png', 'transition_fsup_btn'],
      ['fs_startbtn1_png', 'transition_fsdown_btn'],
      ['fs_tile_png', 'transition_bg'],
      ['fs_triggerwords_png', 'Transition_01'],
      ['fs_checkwords_png', 'Transition_02'],
      ['fs_retriggerwords_png', 'Transition_04'],
    ],
    fonts: { fs_check_number_png: [51, 208] },
  },
})
