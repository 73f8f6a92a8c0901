import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Symbols for the lower cells of the free game. */
export const lowSymbols = Array.from({ length: 12 }, (_, id) => `symbol2_${String(id).padStart(2, '0')}`)

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00102', {
  symbols: 12,
  help,
  frameTime: 1 / 24,
  clips: { Wild: ['wild', 46, 0], Bonus: ['bonus', 46, 1], LOGO: ['logo', 31] },
  pictures: [...lowSymbols, 'bs_bg', 'bs_reel_bg', 'bs_reel_frame', 'ways_243', 'logo'],
  later: {
    clips: {
      BEF_CHANGESYB: ['change01', 56],
      AFT_CHANGESYB: ['change02', 18],
      LEFTLIGHT: ['leftlight', 61],
      LITTLEFIRE: ['littlefire', 16],
      SPARK: ['spark', 16],
      RODFIREPARTICULAR: ['rodfire_particular', 35],
      FIRELINE: ['fire_line', 15],
      LINEPARTICULAR: ['line_particular', 15],
      WAYSTRANS: ['ways_trans', 46],
      REDLINEONE: ['redline_one', 36],
      REDLINETWO: ['redline_two', 51],
      REDLINETHREE: ['redline_three', 61],
      REDLINEFOUR: ['redline_four', 71],
      REDLINEFIVE: ['redline_five', 82],
    },
    pictures: [
      'fs_bg',
      'fs_reel_bg',
      'fs_reel_frame',
      'aircraft',
      'aircraft_background',
      'aircraft_glass',
      'aircraft_shadow',
      'rod',
      'rod_light_1',
      'rod_light_2',
      'light_output',
      'small_aircraft',
      'round_light',
      'tile',
      'triggerwords',
      'startbtn_00',
      'startbtn_01',
      'retriggerwords',
      'retrigger_max',
      'checkwords',
    ],
    fonts: { trigger_num: [50, 180] },
  },
  sounds: {
    sound_changesyb: 'changesyb',
    sound_expanding: 'expanding',
    sound_1024: '1024',
    sound_move: 'move',
  },
})
