import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00007/'
const SOUND = 'sound/qvr-app-00007/'

const two = (number: number) => String(number).padStart(2, '0')

/** Frame animations by name: those of the wild, the scatter and the first of the dancers. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  [
    ['WW', 'wild_'],
    ['C1', 'bonus_'],
    ['P1', 'p1_'],
  ].map(([name, prefix]) => [name, { prefix, count: 45, frameTime: 1 / 24 }]),
)

/** What only the pages of the free game show. */
const pages = {
  fs_startbtn0_png: `${GAME}pic/transition_fsup_btn.webp`,
  fs_startbtn1_png: `${GAME}pic/transition_fsdown_btn.webp`,
  fs_tile_png: `${GAME}pic/transition_bg.webp`,
  fs_triggerwords_png: `${GAME}pic/Transition_01.webp`,
  fs_checkwords_png: `${GAME}pic/Transition_02.webp`,
  fs_retriggerwords_png: `${GAME}pic/Transition_04.webp`,
  fs_check_number_png: `${GAME}num/check_win_number.webp`,
}

const help = Object.fromEntries(
  Array.from({ length: 14 }, (_, i) => [
    `ui_help_page_${i}`,
    `${GAME}pic/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
  ]),
)

export const later = Object.keys(pages)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  anm_bonus_plist: `${GAME}anm/bonus.sheet.json`,
  anm_wild_plist: `${GAME}anm/wild.sheet.json`,
  anm_p1_plist: `${GAME}anm/p1.sheet.json`,
  anm_symbol_plist: `${GAME}anm/symbol.sheet.json`,
  guests_bs: `${GAME}anm/guests_bs.skel.json`,
  guests_fs: `${GAME}anm/guests_fs.skel.json`,
  logo_png: `${GAME}pic/logo.webp`,
  bs_theme_png: `${GAME}pic/Base_BG.webp`,
  reel_bs: `${GAME}pic/reel_bs.webp`,
  frame_bs: `${GAME}pic/frame_bs.webp`,
  fs_theme_png: `${GAME}pic/Free_BG.webp`,
  reel_fs: `${GAME}pic/reel_fs.webp`,
  frame_fs: `${GAME}pic/frame_fs.webp`,
  fs_extra_added: `${GAME}pic/fs_extra_added.webp`,
  fs_upper_feature_number: `${GAME}num/UP_Number_64.webp`,
  ...pages,
  ...help,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_reeleffect1: `${SOUND}Rollingeffect01.mp3`,
  sound_reeleffect2: `${SOUND}Rollingeffect02.mp3`,
  sound_reeleffect3: `${SOUND}Rollingeffect03.mp3`,
}
