import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00035/'
const ANM = `${GAME}anm/`
const PIC = `${GAME}pic/`
const SOUND = 'sound/qvr-app-00035/'

/** Frame animations by name: those of winning symbols, the name above the reels, and a chest that opens. */
export const animation: Record<string, ClipEntry> = {
  ...Object.fromEntries(
    Object.entries({ Wild: 'wild', Bonus: 'bonus', P1: 'p1', P2: 'p2', P3: 'p3', P4: 'p4' }).map(([name, prefix]) => [
      name,
      { prefix: `${prefix}_`, count: 45 },
    ]),
  ),
  Logo: { prefix: 'logo_', count: 90 },
  Wild2: { prefix: 'wild_2_', count: 30 },
}

/** What nobody sees before the free game. */
const free = {
  anm_wild_open_plist: `${ANM}wild2.sheet.json`,
  depths: `${ANM}depths.skel.json`,
  tran: `${ANM}tran.skel.json`,
  tran_bg: `${ANM}Fs_bg_tran.webp`,
  fs_theme_png: `${PIC}fs_bg.webp`,
  fs_bg_1_png: `${PIC}fs_bg_1.webp`,
  fs_tile_png: `${PIC}tile.webp`,
  fs_waitstartwords_png: `${PIC}trigger_info.webp`,
  fs_featurestartbtn_00_png: `${PIC}transition_start_up.webp`,
  fs_featurestartbtn_01_png: `${PIC}transition_start_down.webp`,
  fs_check_number_png: `${GAME}num/check_win_number.webp`,
  fs_checkwords_png: `${PIC}check_words.webp`,
  fs_bonunscomplete_png: `${PIC}not_win_end.webp`,
  fs_retriggerwords_png: `${PIC}retrigger_info.webp`,
  fs_retriggermax_png: `${PIC}retrigger_max.webp`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...Object.fromEntries(
    Array.from({ length: 12 }, (_, id) => [`sym_${id}_png`, `${PIC}symbol_${String(id).padStart(2, '0')}.webp`]),
  ),
  ...Object.fromEntries(
    ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'logo'].map((name) => [`anm_${name}_plist`, `${ANM}${name}.sheet.json`]),
  ),
  company: `${ANM}company.skel.json`,
  bs_theme_png: `${PIC}bs_bg.webp`,
  bs_bg_1_png: `${PIC}bs_bg_1.webp`,
  reel_frame_png: `${PIC}reel_frame.webp`,
  gametype_png: `${PIC}game.webp`,
  ...free,
  ...Object.fromEntries(Array.from({ length: 8 }, (_, i) => [`ui_help_page_${i}`, `${PIC}help/help_0${i + 1}.webp`])),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_randomwild: `${SOUND}RandomWild.mp3`,
}
