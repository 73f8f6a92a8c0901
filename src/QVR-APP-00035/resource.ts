import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00035', {
  symbols: 12,
  info: { 0: { role: 'wild' }, 1: { role: 'scatter', order: 3 }, 2: { order: 3 } },
  help,
  clips: {
    Wild: ['wild', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 45, 4],
    P4: ['p4', 45, 5],
    Logo: ['logo', 90],
  },
  skeletons: ['company'],
  pictures: [
    ['bs_theme_png', 'bs_bg'],
    ['bs_bg_1_png', 'bs_bg_1'],
    ['reel_frame_png', 'reel_frame'],
    ['gametype_png', 'game'],
  ],
  later: {
    clips: { Wild2: ['wild2', 30] },
    skeletons: ['depths', 'tran'],
    pictures: [
      'tran_bg',
      'tran_light',
      ['fs_theme_png', 'fs_bg'],
      ['fs_bg_1_png', 'fs_bg_1'],
      ['fs_tile_png', 'tile'],
      ['fs_waitstartwords_png', 'trigger_info'],
      ['fs_featurestartbtn_00_png', 'transition_start_up'],
      ['fs_featurestartbtn_01_png', 'transition_start_down'],
      ['fs_checkwords_png', 'check_words'],
      ['fs_bonunscomplete_png', 'not_win_end'],
      ['fs_retriggerwords_png', 'retrigger_info'],
      ['fs_retriggermax_png', 'retrigger_max'],
    ],
    fonts: { fs_check_number_png: [50, 131] },
  },
  sounds: { sound_randomwild: 'RandomWild' },
})
