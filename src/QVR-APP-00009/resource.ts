import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00009/'
const SOUND = 'sound/qvr-app-00009/'
const { pictures, sheets } = ownFiles('QVR-APP-00009')

const two = (number: number) => String(number).padStart(2, '0')
/** Frame animations: the key of the clip, the name of its sheet, and its frames. */
const MOVING = [
  ['LineRect', 'line', 45],
  ['P1', 'p1', 45],
  ['P2', 'p2', 45],
  ['P3', 'p3', 45],
  ['Wild', 'wild', 45],
  ['Bonus', 'bonus', 45],
  ['LogoBack', 'logo_cloud_loop', 90],
  ['LogoMid', 'logo_frame', 60],
  ['LogoFront', 'logo', 90],
  ['bsfly', 'bugfly_bs', 45],
  ['fsfly', 'bugfly_fs', 45],
  ['ChangeSym', 'change', 45],
  ['outlineopen', 'outline_open', 33],
  ['outlineloop', 'outline_loop', 16],
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  MOVING.map(([key, name, count]) => [key, { prefix: `${name}_`, count }]),
)

/** What nobody sees before the free game. */
const freeGame = {
  ...sheets(['change', 'outline_open', 'outline_loop', 'bugfly_fs']),
  ...pictures(['fs_bg', 'tile', 'trigger_words', 'retrigger_words', 'check_words', 'start_up', 'start_down']),
  trans_cloud: `${GAME}anm/cloud.webp`,
  check_number: `${GAME}num/check_win_number.webp`,
}
export const later = Object.keys(freeGame)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['line', 'wild', 'bonus', 'p1', 'p2', 'p3', 'logo_cloud_loop', 'logo_frame', 'logo', 'bugfly_bs']),
  ...pictures(Array.from({ length: 12 }, (_, id) => `symbol_${two(id)}`)),
  ...pictures(['bs_bg', 'reel_bg', 'reel_frame', 'game', 'logo']),
  ...freeGame,
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [`ui_help_page_${i}`, `${GAME}help/help_${two(i + 1)}.webp`]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_changesyb: `${SOUND}changesyb.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
}
