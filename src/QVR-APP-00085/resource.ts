import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00085', {
  symbols: 13,
  info: { 0: { role: 'wild', order: 2 }, 1: { role: 'scatter', order: 3 }, 2: { order: 1 } },
  help,
  clips: { Wild: ['wild', 46, 0], Bonus: ['bonus', 46, 1], Snow: ['snow', 31] },
  pictures: ['full_bg_png', 'reel_bg_png', 'bs_theme_png', 'sym_bg_png', 'wolf_wood_up', 'logo_png'],
  later: {
    clips: {
      Aurora_smoke: ['aurora_smoke', 70],
      Wood_wolf_light: ['wood_wolf_light', 42],
      Smoke_multiple: ['smoke_multiple', 45],
      Multiple_particular: ['multiple_particular', 31],
    },
    skeletons: [['wolf_fx_json', 'wolf_fx']],
    pictures: [
      'fs_theme_max_png',
      'aurora',
      'aurora_highlight',
      'reel_light_png',
      'lucky_you_png',
      'blue_wolf',
      'trans_box_png',
      'trigger_info',
      'ts_button_up',
      'ts_button_down',
      'check_words',
      'fs_bonunscomplete_png',
      'retrigger_info',
      'retrigger_max',
      'multiple_bg_png',
      ...[2, 3, 5, 8, 10, 20].map((value) => `x${value}_png`),
      ...[1, 2, 3, 4, 5, 6, 7].flatMap((i) => [`multiple_num_${i}`, `multiple_num_${i}_1`]),
    ],
    fonts: { fs_check_number_png: [50, 190] },
  },
  sounds: { sound_explosion: 'Explosion', sound_smoke: 'Smoke', sound_smoke2: 'Smoke2' },
})
