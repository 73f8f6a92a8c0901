import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** The chick that hatches on each reel; none does on the first one, where the hen sits. */
export const CHICKS = [0, 12, 0, 13, 14] as const

/** How chicks stand among other symbols. */
const ABOVE = { order: 45 }

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00044', {
  symbols: 15,
  info: {
    0: { role: 'wild', ...ABOVE },
    1: { role: 'scatter', order: 50 },
    2: { order: 40 },
    12: ABOVE,
    13: ABOVE,
    14: ABOVE,
  },
  help,
  clips: {
    WW2: ['wild2', 45, 0],
    P1: ['p1', 45, 2],
    Line: ['line', 45],
    StarLoop: ['starloop', 48],
  },
  pictures: [
    ['bs_theme_png', 'bs_bg'],
    ['bs_reel_bg_png', 'reel_bg'],
    ['reel_frame_png', 'reel_frame'],
    ['logo_png', 'logo'],
    ['gametype_png', 'game'],
    ['ui_game_bg_png', 'game_m'],
  ],
  upright: {
    pictures: [['bs_theme_m_png', 'bs_bg_m'], ['fs_theme_m_png', 'fs_bg_m'], 'trigger_trans_bg_m'],
  },
  later: {
    clips: {
      C1: ['bonus', 45, 1],
      P2: ['p2', 45, 3],
      P3: ['p3', 45, 4],
      P4: ['p4', 45, 5],
      WW1: ['wild1', 45, 12],
      WW3: ['wild3', 45, 13],
      WW4: ['wild4', 45, 14],
      gold_egg_c_1: ['gold_egg_c', 23],
      gold_egg_l: ['gold_egg_l', 22],
      gold_egg_r_0: ['gold_egg_r', 26],
      gold_gg: ['gold_gg', 67],
    },
    pictures: [
      ['fs_theme_png', 'fs_bg'],
      'trigger_trans_bg',
      ['fs_waitstartwords_png', 'transition_01'],
      ['fs_choose_png', 'choose'],
      ['fs_chicken_png', 'chicken'],
      ['fs_wild_select_btn', 'egg'],
      ['fs_wild_select_frame', 'flash_box'],
      ['fs_nest_png', 'nest'],
      'tick',
      ['fs_trnas_bg', 'trans_bg'],
      ['fs_tile_png', 'tile'],
      ['fs_retriggerwords_png', 'more'],
      ['fs_maxspins_png', 'most'],
      ['fs_checkwords_png', 'transition_02'],
    ],
    fonts: { win_number_png: [44, 119] },
  },
  sounds: { sound_FsBtnClick: 'FSBtnClick' },
})
