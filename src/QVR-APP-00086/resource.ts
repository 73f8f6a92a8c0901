import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00086/'
const SOUND = 'sound/qvr-app-00086/'
const { sheets } = ownFiles('QVR-APP-00086')

const two = (number: number) => String(number).padStart(2, '0')

/** Win animations: the key of the clip and the name of its sheet, by the symbol's id. */
const MOVING = [
  ['Wild', 'wild'],
  ['Bonus', 'bonus'],
  ['P1', 'p1'],
  ['P2', 'p2'],
  ['P3', 'p3'],
  ['P4', 'p4'],
  ['P5', 'p5'],
  ['Sym_A', 'a'],
  ['Sym_K', 'k'],
  ['Sym_Q', 'q'],
  ['Sym_J', 'j'],
  ['Sym_10', '10'],
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  ...Object.fromEntries(MOVING.map(([name, sheet]) => [name, { prefix: `${sheet}_`, count: 45 }])),
  BEF_CHANGESYB: { prefix: 'change_anm_', count: 45 },
  // Bulbs around the reels, one after the other
  reels_xmas_light: { prefix: 'reels_xmas_light_', count: 55 },
}

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets(MOVING.map(([, sheet]) => sheet)),
  change_anm_plist: `${GAME}anm/change_anm.sheet.json`,

  // The free game and its pages
  fs_theme_png: `${GAME}pic/fs_bg.webp`,
  fs_reel_bg_png: `${GAME}pic/fs_reel_bg.webp`,
  // Around a cell that may be picked, and behind one that stays
  sym_0_1_png: `${GAME}pic/symbol_00_1.webp`,
  sym_0_2_png: `${GAME}pic/symbol_00_2.webp`,
  choose_png: `${GAME}pic/choose.webp`,
  trans_dark: `${GAME}pic/dark.webp`,
  trans_box_png: `${GAME}pic/tile.webp`,
  trigger_info: `${GAME}pic/trigger_info.webp`,
  ts_button_up: `${GAME}pic/transition_start_up.webp`,
  ts_button_down: `${GAME}pic/transition_start_down.webp`,
  check_words: `${GAME}pic/check_words.webp`,
  fs_bonunscomplete_png: `${GAME}pic/not_win_end.webp`,
  // Digits in cells of 57 x 196, two a digit
  check_win_number: `${GAME}num/check_win_number.webp`,

  ...Object.fromEntries(
    Array.from({ length: 12 }, (_, i) => [
      `ui_help_page_${i}`,
      `${GAME}pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
    ]),
  ),
}
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  bs_theme_png: `${GAME}pic/bs_bg.webp`,
  bs_reel_bg_png: `${GAME}pic/bs_reel_bg.webp`,
  logo: `${GAME}pic/logo.webp`,
  ...sheets(['reels_xmas_light']),
  ...Object.fromEntries(MOVING.map((_, id) => [`sym_${id}_png`, `${GAME}pic/symbol_${two(id)}.webp`])),
  ...rest,

  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_changesyb: `${SOUND}changesyb.mp3`,
  sound_FsBtnClick: `${SOUND}FSBtnClick.mp3`,
}
