import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00086', {
  symbols: 12,
  help,
  // What wins most often moves from the first spin on.
  clips: {
    Wild: ['wild', 45, 0],
    Sym_A: ['a', 45, 7],
    Sym_K: ['k', 45, 8],
    Sym_Q: ['q', 45, 9],
    Sym_J: ['j', 45, 10],
    Sym_10: ['10', 45, 11],
    // Bulbs around the reels, one after the other
    reels_xmas_light: ['reels_xmas_light', 55],
  },
  pictures: [['bs_theme_png', 'bs_bg'], ['bs_reel_bg_png', 'bs_reel_bg'], 'logo'],
  later: {
    clips: {
      Bonus: ['bonus', 45, 1],
      P1: ['p1', 45, 2],
      P2: ['p2', 45, 3],
      P3: ['p3', 45, 4],
      P4: ['p4', 45, 5],
      P5: ['p5', 45, 6],
      BEF_CHANGESYB: ['change_anm', 45],
    },
    pictures: [
      ['fs_theme_png', 'fs_bg'],
      ['fs_reel_bg_png', 'fs_reel_bg'],
      // Around a cell that may be picked, and behind one that stays
      ['sym_0_1_png', 'cell_frame'],
      ['sym_0_2_png', 'cell_board'],
      ['choose_png', 'choose'],
      ['trans_dark', 'dark'],
      ['trans_box_png', 'board'],
      'trigger_info',
      'ts_button_up',
      'ts_button_down',
      'check_words',
      ['fs_bonunscomplete_png', 'nothing_won'],
    ],
    fonts: { check_win_number: [57, 196] },
  },
  sounds: { sound_changesyb: 'changesyb', sound_FsBtnClick: 'FSBtnClick' },
})
