import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00019/'
const SOUND = 'sound/qvr-app-00019/'
const { pictures, sheets } = ownFiles('QVR-APP-00019')

const two = (number: number) => String(number).padStart(2, '0')
/** Frame animations: the key of the clip, the name of its sheet, and its frames. */
const MOVING = [
  ['Wild', 'wild', 30],
  ['Bonus', 'bonus', 30],
  ['P1', 'p1', 30],
  ['P2', 'p2', 30],
  ['P3', 'p3', 30],
  ['P4', 'p4', 30],
  ['P5', 'p5', 30],
  ['Logo', 'logo', 150],
  ['Trans', 'trans', 45],
  ['Change', 'change', 45],
  ['outline_open', 'outline_open', 33],
  ['outline_loop', 'outline_loop', 16],
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  MOVING.map(([key, name, count]) => [key, { prefix: `${name}_`, count }]),
)

/** What nobody sees before the free game. */
const freeGame = {
  ...sheets(['trans', 'change', 'outline_open', 'outline_loop']),
  ...pictures([
    'fs_bg',
    'trans_bg',
    'trigger_info',
    'transition_start_up',
    'transition_start_down',
    'retrigger_info',
    'check_words',
  ]),
  check_number: `${GAME}num/check_win_number.webp`,
}
export const later = Object.keys(freeGame)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5', 'logo']),
  ...pictures(Array.from({ length: 12 }, (_, id) => `symbol_${two(id)}`)),
  ...pictures(['bs_bg', 'reel_bg', 'reel_frame', 'game', 'logo']),
  ...freeGame,
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_${two(i + 1)}.webp`]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_door: `${SOUND}doorsound.mp3`,
  sound_changesyb: `${SOUND}changesyb.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
}
