import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00005/'
const SOUND = 'sound/qvr-app-00005/'

const two = (number: number) => String(number).padStart(2, '0')
const each = (count: number, entry: (number: number) => readonly [key: string, path: string]): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i)))

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  Smoke: { prefix: 'smoke_', count: 51 },
  Wild: { prefix: 'symbol_00_', count: 45 },
  Bonus: { prefix: 'symbol_01_', count: 45 },
  SYMBOL02: { prefix: 'symbol_02_', count: 45 },
  SYMBOL03: { prefix: 'symbol_03_', count: 45 },
  SYMBOL04: { prefix: 'symbol_04_', count: 45 },
  SYMBOL05: { prefix: 'symbol_05_', count: 45 },
  SYMBOL06: { prefix: 'symbol_06_', count: 45 },
  Logo: { prefix: 'logo_', count: 45 },
  Meteor: { prefix: 'meteor_', count: 36 },
  Par: { prefix: 'par_', count: 31 },
}

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...each(7, (id) => [`anm_sym${two(id)}_plist`, `${GAME}anm/symbol_${two(id)}.sheet.json`]),

  // The way into the free games: smoke over the reels, then the table with candles and diamonds
  trans_smoke_plist: `${GAME}anm/smoke.sheet.json`,
  trans_bg_json: `${GAME}anm/trans_bg.skel.json`,
  trans_reel_json: `${GAME}anm/trans_reel.skel.json`,
  op_bg_png: `${GAME}pic/op_bg.webp`,
  op_candle_up_png: `${GAME}pic/op_candle_up.webp`,
  op_candle_down_png: `${GAME}pic/op_candle_down.webp`,
  op_diamond_up_png: `${GAME}pic/op_diamond_up.webp`,
  op_diamond_down_png: `${GAME}pic/op_diamond_down.webp`,
  fs_opt_title1_png: `${GAME}pic/choose_one.webp`,
  fs_opt_title2_png: `${GAME}pic/choose_one.webp`,
  fs_opt_group2_bg_glow_png: `${GAME}pic/free_spins.webp`,
  fs_opt_group2_bg_grey_png: `${GAME}pic/free_spins_down.webp`,
  fs_board_png: `${GAME}pic/board.webp`,
  fs_freespins_png: `${GAME}pic/freespins.webp`,
  fs_multilier_png: `${GAME}pic/multiplier.webp`,
  // Digits, a multiplication sign and two marks: cells 62 x 140, the others 30 x 68
  check_win_number: `${GAME}num/check_win_number.webp`,
  fs_check_number_png: `${GAME}num/check_win_number.webp`,
  op_number_1: `${GAME}num/op_number_1.webp`,
  op_number_1_1: `${GAME}num/op_number_1_1.webp`,
  op_number_2: `${GAME}num/op_number_2.webp`,
  op_number_2_1: `${GAME}num/op_number_2_1.webp`,

  // The free games
  fs_bg_json: `${GAME}anm/fs_bg.skel.json`,
  fs_reel_bg_json: `${GAME}anm/fs_reel_bg.skel.json`,
  par_plist: `${GAME}anm/par.sheet.json`,
  fs_tile_png: `${GAME}pic/tile.webp`,
  fs_checkwords_png: `${GAME}pic/check_words.webp`,
  fs_retriggerwords_png: `${GAME}pic/retrigger_info.webp`,
  fs_maxspins_png: `${GAME}pic/retrigger_max.webp`,

  ...each(9, (i) => [`ui_help_page_${i}`, `${GAME}pic/help/help_${two(i + 1)}.webp`]),
}
/** Keys that may come while the first spins are played. */
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  bs_bg_json: `${GAME}anm/bs_bg.skel.json`,
  bs_reel_bg_json: `${GAME}anm/bs_reel_bg.skel.json`,
  bs_bg_1: `${GAME}pic/bs_bg_1.webp`,
  reel_frame_json: `${GAME}anm/reel_frame.skel.json`,
  reel_frame_logo: `${GAME}pic/reel_frame_1.webp`,
  gametype_png: `${GAME}pic/game.webp`,
  meteor_plist: `${GAME}anm/meteor.sheet.json`,
  logo_list: `${GAME}anm/logo.sheet.json`,
  ...each(13, (id) => [`sym_${two(id)}_png`, `${GAME}pic/symbol_${two(id)}.webp`]),
  ...rest,

  sound_choosebtn: `${SOUND}FSBtnClick.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_luckydraw_bg: `${SOUND}luckydraw_background.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_Trans: `${SOUND}Trans.mp3`,
}
