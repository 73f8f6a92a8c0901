import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00065/'
const SOUND = 'sound/qvr-app-00065/'

const pictures = (folder: string, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, `${GAME}${folder}/${name}.webp`]))

/** The frames of each animation. */
const FRAMES = {
  bonus: 45,
  p1: 45,
  p2: 45,
  p3_begin: 40,
  p3_bg: 34,
  p3_loop: 45,
  logo_firework_l: 45,
  logo_firework_r: 45,
  logo_shine: 45,
  '1dbg': 20,
  '1dlight': 30,
  lightrun1: 26,
  lightrun2: 26,
  neonbase: 30,
  neonbaser: 30,
} as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(FRAMES).map(([name, count]) => [name, { prefix: `${name}_`, count }]),
)

type Clip = keyof typeof FRAMES
const sheets = (names: readonly Clip[]) =>
  Object.fromEntries(names.map((name) => [`anm_${name}`, `${GAME}anm/${name}.sheet.json`]))

/** Seen before the first win. */
const EARLY: readonly Clip[] = ['p3_bg', 'logo_firework_l', 'logo_firework_r', 'logo_shine']

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets((Object.keys(FRAMES) as Clip[]).filter((name) => !EARLY.includes(name))),
  fs_signs: `${GAME}anm/fs_signs.skel.json`,
  ...pictures('trans', [
    'fs_bg',
    'trans_bg',
    'trans_neonad',
    'trans_goldball',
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
  bs_signs: `${GAME}anm/bs_signs.skel.json`,
  ...sheets(EARLY),
  ...pictures('pic', [
    'bs_bg',
    'reel_bg',
    'reel_frame',
    'banner_bg',
    'banner_01',
    'banner_02',
    'logo',
    'logo_1',
    'logo_2',
    'logo_number',
    'symbol_number',
    ...Array.from({ length: 8 }, (_, id) => `symbol_0${id}`),
  ]),
  ...rest,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_cash: `${SOUND}Cash.mp3`,
  sound_Expending: `${SOUND}Expending.mp3`,
  sound_Gold_Diamon: `${SOUND}GoldDiamond.mp3`,
  sound_LOGO: `${SOUND}Logo.mp3`,
}
