import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00107/'
const SOUND = 'sound/qvr-app-00107/'
const { sheets } = ownFiles('QVR-APP-00107')

const pictures = (folder: string, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, `${GAME}${folder}/${name}.webp`]))

/** The frames of each animation. */
const FRAMES = {
  logo: 46,
  bonus: 45,
  pumpkin: 46,
  blue_apple: 45,
  red_apple: 45,
  golden_apple: 46,
  golden_apple_start: 46,
  golden_apple_bg: 45,
  ghost_start: 45,
  ghost_right: 45,
  ghost_up: 45,
  ghost_down: 45,
  swirl: 30,
  burst: 46,
} as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(FRAMES).map(([name, count]) => [name, { prefix: `${name}_`, count }]),
)

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets(Object.keys(FRAMES).filter((name) => name !== 'logo')),
  fs_life: `${GAME}anm/fs_life.skel.json`,
  ...pictures('trans', [
    'fs_bg',
    'fs_reel_bg',
    'lantern',
    'trigger_info',
    'retrigger_info',
    'retrigger_max',
    'check_words',
    'not_win_end',
    'start_up',
    'start_down',
    'spins_12',
    'spins_25',
    'check_number',
  ]),
  ...Object.fromEntries(Array.from({ length: 8 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_0${i + 1}.webp`])),
}
/** Keys that may come while the first spins are played. */
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  bs_life: `${GAME}anm/bs_life.skel.json`,
  ...sheets(['logo']),
  ...pictures('pic', [
    'bs_bg',
    'reel_bg',
    'reel_frame',
    'banner_bg',
    'banner_01',
    'banner_02',
    'prize',
    'prize_number',
    'symbol_number',
    'respin_board',
    'respin_last',
    'respin_frame',
    'respin_up',
    'respin_down',
    'respin_cancel_up',
    'respin_cancel_down',
    ...Array.from({ length: 9 }, (_, id) => `symbol_0${id}`),
  ]),
  ...rest,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_Reslowmotion_1: `${SOUND}ReSlowmotion.mp3`,
  sound_Reslowmotion_2: `${SOUND}ReSlowmotion2.mp3`,
  sound_RespinFX: `${SOUND}ReSpinFX.mp3`,
  sound_ReSpinBtnClick: `${SOUND}ReSpinBtnClick.mp3`,
  sound_Pumpkin: `${SOUND}Pumpkin.mp3`,
  sound_trans: `${SOUND}Trans.mp3`,
  sound_cash: `${SOUND}Cash.mp3`,
  sound_Expending: `${SOUND}Expending.mp3`,
  sound_Gold_Diamon: `${SOUND}GoldDiamond.mp3`,
  sound_LOGO: `${SOUND}Logo.mp3`,
}
