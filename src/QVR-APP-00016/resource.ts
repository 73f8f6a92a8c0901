import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00016/'
const SOUND = 'sound/qvr-app-00016/'

const pictures = (files: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(Object.entries(files).map(([key, name]) => [key, `${GAME}pic/${name}.webp`]))

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  Firecracker_1X3: { prefix: 'symbol_00_1X3_', count: 45 },
  Dance_1X3: { prefix: 'dance_1X3_', count: 45 },
  Symbol_00: { prefix: 'symbol_00_', count: 45 },
  Symbol_01: { prefix: 'symbol_01_', count: 45 },
  Symbol_01_1: { prefix: 'symbol_01_1_', count: 45 },
  Symbol_02: { prefix: 'symbol_02_', count: 45 },
  Symbol_03: { prefix: 'symbol_03_', count: 45 },
  Symbol_04: { prefix: 'symbol_04_', count: 30 },
  Symbol_05: { prefix: 'symbol_05_', count: 30 },
  Logo: { prefix: 'logo_', count: 90 },
  Lentern: { prefix: 'lantern_', count: 60 },
  Erupt: { prefix: 'erupt_', count: 44 },
}

/** The ribbons that fall over the pages, in eight colours. */
export const RIBBONS = Array.from({ length: 8 }, (_, i) => `emit_${i + 1}`)

/** What nobody sees before the free game. */
const free = {
  symbol_00_1x3_plist: `${GAME}anm/symbol_00_1x3.sheet.json`,
  symbol_01_1_plist: `${GAME}anm/symbol_01_1.sheet.json`,
  erupt_plist: `${GAME}anm/erupt.sheet.json`,
  grifol_json: `${GAME}anm/grifol/grifol.skel.json`,
  firework_json: `${GAME}anm/firework/firework.skel.json`,
  ...Object.fromEntries(RIBBONS.map((name) => [name, `${GAME}anm/particla/${name}.particles.json`])),
  ...pictures({
    fs_bg_png: 'fs_bg',
    fs_reel_bg_png: 'fs_reel_bg',
    fs_reel_bg_01_png: 'fs_reel_bg_01',
    fs_reel_bg_02_png: 'fs_reel_bg_02',
    fs_reel_bg_03_png: 'fs_reel_bg_03',
    trans_bg_w: 'fs_bg_1',
    fs_trigger_info: 'trigger_info',
    fs_retrigger_info: 'retrigger_info',
    fs_startbtn0_png: 'transition_start_up',
    fs_startbtn1_png: 'transition_start_down',
    fs_checkwords_png: 'check_words',
    fs_bonuscomplete_png: 'not_win_end',
    fs_extra_spins_bg_png: 'extra_spins',
    fs_extraspin_number_png: 'extra_spins_num',
    fs_check_number_png: 'check_win_number',
  }),
}
export const later = Object.keys(free)

const two = (number: number) => String(number).padStart(2, '0')

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...Object.fromEntries(
    ['symbol_00', 'symbol_01', 'symbol_02', 'symbol_03', 'symbol_04', 'symbol_05', 'logo', 'lantern'].map((name) => [
      `${name}_plist`,
      `${GAME}anm/${name}.sheet.json`,
    ]),
  ),
  ...pictures({
    ...Object.fromEntries(Array.from({ length: 11 }, (_, id) => [`sym_${two(id)}_png`, `symbol_${two(id)}`])),
    ...Object.fromEntries(Array.from({ length: 12 }, (_, i) => [`ui_help_page_${i}`, `help/help_${two(i + 1)}`])),
    sym_01_1_png: 'symbol_01_1',
    bs_bg_png: 'bs_bg',
    bs_reel_bg_png: 'bs_reel_bg',
    bs_reel_frame_png: 'bs_reel_frame',
    gametype_png: 'game',
  }),
  ...free,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_Wild: `${SOUND}Wild.mp3`,
  sound_Trans: `${SOUND}Trans.mp3`,
}
