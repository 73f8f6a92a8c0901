import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00073/'
const PIC = `${GAME}pic/`
const SOUND = 'sound/qvr-app-00073/'
const { sheets } = ownFiles('QVR-APP-00073')

/** Animations of symbols: their names, the sheets of the same name, and their frames. */
const SYMBOLS = { Bonus: 'bonus', P1: 'p1_1x1', P2: 'p2', P3: 'p3', P4: 'p4', P5: 'p5', Wild5: 'wild5' }

/** Those of the free game. */
const SHOWS = {
  P2ExpendR1: ['p1_1x3_w', 45],
  P2ExpendR5: ['p1_1x3_m', 45],
  WildAppear: ['showwild1x1', 45],
  WidthWildAppear: ['showwild1x3', 45],
  BigWildApear: ['showwildbig', 65],
  Outlineloop: ['outline_loop', 30],
  Outlineopen: ['outline_open', 65],
  fullMCenterAin: ['wild3x5', 45],
} as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  ...Object.fromEntries(Object.entries(SYMBOLS).map(([name, prefix]) => [name, { prefix: `${prefix}_`, count: 45 }])),
  ...Object.fromEntries(
    Object.entries(SHOWS).map(([name, [prefix, count]]) => [name, { prefix: `${prefix}_`, count }]),
  ),
}

/** What nobody sees before the free game. */
const free = {
  ...sheets(Object.values(SHOWS).map(([name]) => name)),
  fs_theme_png: `${PIC}fs_theme.webp`,
  fs_bg_1: `${PIC}fs_bg_1.webp`,
  sugar: `${GAME}anm/sugar.particles.json`,
  curtain: `${PIC}curtain.webp`,
  trigger_info: `${PIC}trigger_info.webp`,
  ts_button_up: `${PIC}ts_button_up.webp`,
  ts_button_down: `${PIC}ts_button_down.webp`,
  check_words: `${PIC}check_words.webp`,
  fs_check_number_png: `${GAME}num/check_number.webp`,
  fs_bonunscomplete_png: `${PIC}bonus_complete.webp`,
  sym_0_2_png: `${PIC}sym_0_2.webp`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['symbol_all', 'dancers', ...Object.values(SYMBOLS)]),
  company: `${GAME}anm/company.skel.json`,
  snow: `${GAME}anm/snow.particles.json`,
  bs_theme_png: `${PIC}bs_theme.webp`,
  bs_bg_1: `${PIC}bs_bg_1.webp`,
  reel_frame: `${PIC}reel_frame.webp`,
  gametype_png: `${PIC}gametype.webp`,
  logo_png: `${PIC}logo.webp`,
  ...free,
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [
      `ui_help_page_${i}`,
      `${PIC}help/help_${String(i + 1).padStart(2, '0')}.webp`,
    ]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_P1: `${SOUND}P1.mp3`,
  sound_wild11: `${SOUND}Wild11.mp3`,
  sound_wild13: `${SOUND}Wild13.mp3`,
  sound_wild33: `${SOUND}Wild33.mp3`,
}
