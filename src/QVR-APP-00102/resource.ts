import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00102/'
const SOUND = 'sound/qvr-app-00102/'
const { pictures, sheets } = ownFiles('QVR-APP-00102')

const two = (number: number) => String(number).padStart(2, '0')
/** Frame animations: the key of the clip, the name of its sheet, its frames, and how many pass in a second. */
const MOVING = [
  ['Wild', 'wild', 46, 24],
  ['Bonus', 'bonus', 46, 24],
  ['LOGO', 'logo', 31, 30],
  ['BEF_CHANGESYB', 'change01', 56, 30],
  ['AFT_CHANGESYB', 'change02', 18, 30],
  ['LEFTLIGHT', 'leftlight', 61, 30],
  ['LITTLEFIRE', 'littlefire', 16, 30],
  ['SPARK', 'spark', 16, 30],
  ['RODFIREPARTICULAR', 'rodfire_particular', 35, 30],
  ['FIRELINE', 'fire_line', 15, 30],
  ['WAYSTRANS', 'ways_trans', 46, 30],
  ['REDLINEONE', 'redline_one', 36, 30],
  ['REDLINETWO', 'redline_two', 51, 30],
  ['REDLINETHREE', 'redline_three', 61, 30],
  ['REDLINEFOUR', 'redline_four', 71, 30],
  ['REDLINEFIVE', 'redline_five', 82, 30],
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  MOVING.map(([key, name, count, pace]) => [key, { prefix: `${name}_`, count, frameTime: 1 / pace }]),
)

/** What nobody sees before the free game. */
const freeGame = {
  ...sheets(MOVING.slice(3).map(([, name]) => name)),
  ...pictures([
    'fs_bg',
    'fs_reel_bg',
    'fs_reel_frame',
    'aircraft',
    'aircraft_background',
    'aircraft_shadow',
    'rod',
    'small_aircraft',
    'round_light',
    'tile',
    'triggerwords',
    'startbtn_00',
    'startbtn_01',
    'retriggerwords',
    'retrigger_max',
    'checkwords',
  ]),
  trigger_num: `${GAME}num/trigger_num.webp`,
}
export const later = Object.keys(freeGame)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(MOVING.slice(0, 3).map(([, name]) => name)),
  ...pictures(Array.from({ length: 12 }, (_, id) => `symbol_${two(id)}`)),
  ...pictures(Array.from({ length: 12 }, (_, id) => `symbol2_${two(id)}`)),
  ...pictures(['bs_bg', 'bs_reel_bg', 'bs_reel_frame', 'ways_243', 'logo']),
  ...freeGame,
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_${two(i + 1)}.webp`]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_changesyb: `${SOUND}changesyb.mp3`,
  sound_expanding: `${SOUND}expanding.mp3`,
  sound_1024: `${SOUND}1024.mp3`,
  sound_move: `${SOUND}move.mp3`,
}
