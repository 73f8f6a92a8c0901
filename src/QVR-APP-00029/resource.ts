import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00029/'
const PIC = `${GAME}pic/`
const SOUND = 'sound/qvr-app-00029/'

/** Frame animations by name: those of the wild, the scatter and the five friends. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries({ WW: 'wild', C1: 'bonus', P1: 'p1', P2: 'p2', P3: 'p3', P4: 'p4', P5: 'p5' }).map(
    ([name, prefix]) => [name, { prefix: `${prefix}_`, count: 45 }],
  ),
)

/** What nobody sees before the free game. */
const free = {
  fs_theme_png: `${PIC}fs_bg.webp`,
  fs_reel_bg_png: `${PIC}fs_bg_1.webp`,
  trans_bg: `${PIC}trans_bg.webp`,
  fs_featurestartbtn_00_png: `${PIC}transition_start_up.webp`,
  fs_featurestartbtn_01_png: `${PIC}transition_start_down.webp`,
  fs_check_number_png: `${GAME}num/check_win_number.webp`,
  fs_waitstartwords_png: `${PIC}trigger_info.webp`,
  fs_checkwords_png: `${PIC}check_words.webp`,
  fs_bonunscomplete_png: `${PIC}not_win_end.webp`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  anm_ww_plist: `${GAME}anm/wild.sheet.json`,
  anm_bonus_plist: `${GAME}anm/bonus.sheet.json`,
  ...Object.fromEntries([1, 2, 3, 4, 5].map((i) => [`anm_p${i}_plist`, `${GAME}anm/p${i}.sheet.json`])),
  anm_symbol_plist: `${GAME}anm/symbol_all.sheet.json`,
  bees: `${GAME}anm/bees.skel.json`,
  logo_png: `${PIC}logo.webp`,
  game_png: `${PIC}game.webp`,
  bs_theme_png: `${PIC}bs_bg.webp`,
  bs_reel_bg_png: `${PIC}bs_bg_1.webp`,
  reel_frame: `${PIC}reel_frame.webp`,
  ...free,
  ...Object.fromEntries(Array.from({ length: 9 }, (_, i) => [`ui_help_page_${i}`, `${PIC}help/help_0${i + 1}.webp`])),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_randomwild: `${SOUND}RandomWild.mp3`,
}
