import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00105/'
const SOUND = 'sound/qvr-app-00105/'
const { pictures, sheets } = ownFiles('QVR-APP-00105')

const two = (number: number) => String(number).padStart(2, '0')
const skeletons = (names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [`${name}_json`, `${GAME}anm/${name}.skel.json`]))

/** The guest, the dish and the bite of a level of spice, from 1 on. */
const menu = (level: number) => [2, 3, 4].map((course) => `symbol_0${course}_${level}`)

/** Frame animations: the key of the clip, the name of its sheet, and its frames. */
const MOVING = [
  ['WW', 'symbol_00', 45],
  ['C1', 'symbol_01', 45],
  ['BEF_CHANGESYB', 'change01', 51],
  ['AFT_CHANGESYB', 'change02', 18],
  ['BGANM', 'bg', 36],
  ...[1, 2, 3].flatMap(menu).map((name) => [name, name, 45] as const),
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  MOVING.map(([key, name, count]) => [key, { prefix: `${name}_`, count }]),
)

/** What nobody sees before the free game, or before the game is made hotter. */
const laterOn = {
  ...sheets(['change01', 'change02', 'bg', ...menu(2), ...menu(3)]),
  ...skeletons(['anm_coin_a', 'anm_coin_b', 'anm_trigger_a', 'anm_trigger_b']),
  ...pictures([
    'fs_bg',
    'fs_reel_bg',
    'wait_btn_up',
    'wait_btn_down',
    'tile',
    'fs_checkwords',
    'fs_retriggerwords',
    'retrigger_max',
  ]),
  fs_check_number: `${GAME}num/fs_check_number.webp`,
}
export const later = Object.keys(laterOn)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['symbol_00', 'symbol_01', ...menu(1)]),
  ...pictures(['symbol_00', 'symbol_01', ...[1, 2, 3].flatMap(menu)]),
  ...pictures([5, 6, 7, 8, 9, 10, 11].map((id) => `symbol_${two(id)}`)),
  ...pictures(['bs_bg', 'reel_bg', 'reel_frame', 'gametype', 'level_less', 'level_medium', 'level_high']),
  ...pictures(['ui_btn_volatile_bg', 'ui_btn_less', 'ui_btn_medium', 'ui_btn_heigh']),
  ...pictures(['ui_btn_less_down', 'ui_btn_medium_down', 'ui_btn_heigh_down']),
  ...skeletons(['anm_logo', 'anm_background']),
  ...laterOn,
  ...Object.fromEntries(
    Array.from({ length: 16 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_${two(i + 1)}.webp`]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_luckydraw_background: `${SOUND}Luckydraw_background.mp3`,
  sound_challengebtn1: `${SOUND}challengebtn1.mp3`,
  sound_challengebtn2: `${SOUND}challengebtn2.mp3`,
  sound_changesyb: `${SOUND}changesyb.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_trans: `${SOUND}trans.mp3`,
  sound_start: `${SOUND}start.mp3`,
}
