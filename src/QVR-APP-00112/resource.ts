import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00112/'
const SOUND = 'sound/qvr-app-00112/'

const pictures = (folder: string, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, `${GAME}${folder}/${name}.webp`]))

/** The frames of each animation. */
export const FRAMES = {
  bonus: 45,
  p1: 45,
  p2: 45,
  p3_begin: 40,
  p3_bg: 39,
  p3_loop: 45,
  dbg: 20,
  dlight: 30,
  neobase: 30,
  lightrun: 26,
  neobaser: 30,
  logo: 60,
  bonus_hit: 10,
  firework_1: 100,
  firework_2: 100,
  firework_3: 100,
  down_blue_12: 10,
  down_red_12: 10,
  top_blue_123: 15,
  top_red_123: 15,
  top_run_light: 35,
  water_dance: 80,
  shine_coin: 10,
  shine_coin_big: 20,
  absorb: 30,
  exp_burst: 30,
  emit_cycle: 20,
} as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(FRAMES).map(([name, count]) => [name, { prefix: `${name}_`, count }]),
)

type Clip = keyof typeof FRAMES
const sheets = (names: readonly Clip[]) =>
  Object.fromEntries(names.map((name) => [`anm_${name}`, `${GAME}anm/${name}.sheet.json`]))

/** Seen before the first win. */
const EARLY: readonly Clip[] = ['p3_bg', 'logo']

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets((Object.keys(FRAMES) as Clip[]).filter((name) => !EARLY.includes(name))),
  ...pictures('trans', [
    'fs_bg',
    'fs_bg_m',
    'fs_frame',
    'trans_tile',
    'trigger_info',
    'retrigger_info',
    'retrigger_max',
    'check_words',
    'not_win_end',
    'start_up',
    'start_down',
    'spins_10',
    'spins_20',
    'check_number',
  ]),
  ...Object.fromEntries(Array.from({ length: 6 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_0${i + 1}.webp`])),
}
/** Keys that may come while the first spins are played. */
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(EARLY),
  ...pictures('pic', [
    'bs_bg',
    'bs_bg_m',
    'bs_reel_bg',
    'fs_reel_bg',
    'bs_frame',
    'banner_bg',
    'banner_01',
    'banner_02',
    'price_sign',
    'game_type',
    'arm',
    'board_left',
    'board_right',
    'flyship_1',
    'flyship_2',
    'spotlight',
    'side_light',
    'side_light2',
    'top_run_light_all',
    'top_red_all',
    'down_red_all',
    'top_blue_all',
    'down_blue_all',
    'symbol_number',
    ...Array.from({ length: 9 }, (_, id) => `symbol_0${id}`),
  ]),
  ...rest,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_bighit: `${SOUND}Bighit.mp3`,
  sound_cash: `${SOUND}Cash.mp3`,
  sound_Expending: `${SOUND}Expending.mp3`,
  sound_Gold_Diamon: `${SOUND}GoldBall.mp3`,
  ...Object.fromEntries([1, 2, 3, 4].map((i) => [`sound_firework${i}`, `${SOUND}Firework${i}.mp3`])),
}
