import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00013', {
  symbols: 13,
  frameTime: 1 / 24,
  help,
  clips: { WW: ['wild', 45, 0], C1: ['bonus', 45, 1] },
  pictures: [['logo_png', 'logo'], ['bs_theme_png', 'base_bg'], ['bs_reel_bg_png', 'reel'], 'reel_frame'],
  later: {
    pictures: [
      ...[0, 1, 2].map((i) => [`bs_leaf_0${i}_png`, `trans_0${i}`] as const),
      ['fs_theme_png', 'feature_bg'],
      ['fs_tile_bg_png', 'tile'],
      'lintel',
      'post',
      ...[1, 2, 3, 4, 5].flatMap((i) => [
        [`fs_opt${i}_png`, `opt${i}`] as const,
        [`fs_opt${i}_1_png`, `opt${i}_1`] as const,
      ]),
      ['fs_tile_png', 'checkwords'],
      ['fs_checkwords_png', 'check_words'],
      ['fs_retriggerwords_png', 'retrigger_words'],
      ['fs_icon_png', 'icon'],
      ['fs_upper_feature_x_png', 'x'],
    ],
    fonts: {
      fs_upper_feature_number_png: [28, 127],
      fs_extra_round_number_png: [25, 108],
      fs_check_number_png: [52, 180],
    },
  },
  sounds: { sound_fs5options: 'Luckydraw_background', sound_leafeffect: 'leafeffect' },
})
