import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00013/'
const SOUND = 'sound/qvr-app-00013/'

const two = (number: number) => String(number).padStart(2, '0')
const each = (count: number, entry: (i: number) => readonly [key: string, path: string]): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i)))

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  WW: { prefix: 'wild_', count: 45, frameTime: 1 / 24 },
  C1: { prefix: 'bonus_', count: 45, frameTime: 1 / 24 },
}

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...each(3, (i) => [`bs_leaf_0${i}_png`, `${GAME}pic/trans_0${i}.webp`]),
  fs_theme_png: `${GAME}pic/feature_bg.webp`,
  fs_tile_bg_png: `${GAME}pic/tile.webp`,
  ...each(5, (i) => [`fs_opt${i + 1}_png`, `${GAME}pic/opt${i + 1}.webp`]),
  ...each(5, (i) => [`fs_opt${i + 1}_1_png`, `${GAME}pic/opt${i + 1}_1.webp`]),
  fs_tile_png: `${GAME}pic/checkwords.webp`,
  fs_checkwords_png: `${GAME}pic/check_words.webp`,
  fs_retriggerwords_png: `${GAME}pic/retrigger_words.webp`,
  fs_icon_png: `${GAME}pic/icon.webp`,
  fs_upper_feature_x_png: `${GAME}pic/x.webp`,
  fs_upper_feature_number_png: `${GAME}num/upper_feature_number.webp`,
  fs_extra_round_number_png: `${GAME}num/extra_round_number.webp`,
  fs_check_number_png: `${GAME}num/check_win_number.webp`,
  ...each(14, (i) => [`ui_help_page_${i}`, `${GAME}pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`]),
}
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  anm_wild_plist: `${GAME}anm/wild.sheet.json`,
  anm_bonus_plist: `${GAME}anm/bonus.sheet.json`,
  ...each(13, (id) => [`symbol_${two(id)}`, `${GAME}pic/symbol_${two(id)}.webp`]),
  logo_png: `${GAME}pic/logo.webp`,
  bs_theme_png: `${GAME}pic/base_bg.webp`,
  bs_reel_bg_png: `${GAME}pic/reel.webp`,
  ...rest,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_fs5options: `${SOUND}Luckydraw_background.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_leafeffect: `${SOUND}leafeffect.mp3`,
}
