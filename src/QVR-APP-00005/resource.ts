import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00005', {
  symbols: 13,
  info: { 0: { role: 'wild' }, 1: { role: 'scatter', order: 1 }, 2: { role: 'bonus', order: 1 } },
  help,
  clips: { Logo: ['logo', 45], Meteor: ['meteor', 36] },
  pictures: [
    ['bs_bg_png', 'bs_bg'],
    'bs_bg_1',
    ['bs_reel_bg_png', 'bs_reel_bg'],
    ['reel_frame_png', 'reel_frame'],
    ['reel_frame_logo', 'reel_frame_1'],
    ['gametype_png', 'game'],
  ],
  later: {
    clips: {
      Wild: ['wild', 45, 0],
      Bonus: ['bonus', 45, 1],
      SYMBOL02: ['ball', 45, 2],
      SYMBOL03: ['fox', 45, 3],
      SYMBOL04: ['owl', 45, 4],
      SYMBOL05: ['telescope', 45, 5],
      SYMBOL06: ['compass', 45, 6],
      Smoke: ['smoke', 51],
      Par: ['par', 31],
    },
    pictures: [
      ['fs_bg_png', 'fs_bg'],
      ['fs_reel_bg_png', 'fs_reel_bg'],
      ['op_bg_png', 'op_bg'],
      ['op_candle_up_png', 'op_candle_up'],
      ['op_candle_down_png', 'op_candle_down'],
      ['op_diamond_up_png', 'op_diamond_up'],
      ['op_diamond_down_png', 'op_diamond_down'],
      ['fs_opt_title1_png', 'choose_one'],
      ['fs_opt_group2_bg_glow_png', 'free_spins'],
      ['fs_opt_group2_bg_grey_png', 'free_spins_down'],
      ['fs_board_png', 'board'],
      ['fs_freespins_png', 'freespins'],
      ['fs_multilier_png', 'multiplier'],
      ['fs_tile_png', 'tile'],
      ['fs_checkwords_png', 'check_words'],
      ['fs_retriggerwords_png', 'retrigger_info'],
      ['fs_maxspins_png', 'retrigger_max'],
    ],
    fonts: {
      check_win_number: [46, 140],
      op_number_1: [23, 68],
      op_number_1_1: [23, 68],
      op_number_2: [23, 68],
      op_number_2_1: [23, 68],
    },
  },
  sounds: { sound_choosebtn: 'FSBtnClick', sound_luckydraw_bg: 'luckydraw_background', sound_Trans: 'Trans' },
})
