import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00022/'
const SOUND = 'sound/qvr-app-00022/'
const { pictures } = ownFiles('QVR-APP-00022')

const two = (number: number) => String(number).padStart(2, '0')

/** Win animations: the key of the clip, the name of its sheet, and its frames. The fifth star has `P3_slow`. */
const MOVING = [
  ['Wild', 'wild', 45],
  ['Wild5x', 'wild5x', 45],
  ['Bonus', 'bonus', 45],
  ['P1', 'p1', 45],
  ['P2', 'p2', 45],
  ['P3', 'p3', 30],
  ['P3_slow', 'p3_slow', 45],
  ['P4', 'p4', 30],
] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  MOVING.map(([name, prefix, count]) => [name, { prefix, count }]),
)

/** What only the pages of the free game show. */
const pages = {
  ...pictures([
    'trans_early',
    'trans_late',
    'win_bg',
    'tran_btn_down',
    'tran_btn_up',
    'tran_check_words',
    'tran_retrigger_info',
    'tran_retrigger_max',
    'tran_trigger_info',
  ]),
  count_10: `${GAME}pic/10.webp`,
  count_20: `${GAME}pic/20.webp`,
  count_40: `${GAME}pic/40.webp`,
  check_number: `${GAME}num/check_number.webp`,
}
export const later = Object.keys(pages)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...Object.fromEntries(MOVING.map(([, name]) => [`anm_${name}_plist`, `${GAME}anm/${name}.sheet.json`])),
  bs_bg_json: `${GAME}anm/bs_bg.skel.json`,
  fs_bg_json: `${GAME}anm/fs_bg.skel.json`,
  reel_bg_json: `${GAME}anm/reel_bg.skel.json`,
  ...pictures(Array.from({ length: 13 }, (_, id) => `symbol_${two(id)}`)),
  ...pictures(['logo']),
  ...pages,
  ...Object.fromEntries(
    Array.from({ length: 14 }, (_, i) => [
      `ui_help_page_${i}`,
      `${GAME}pic/help/help${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
    ]),
  ),
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_door: `${SOUND}doorsound.mp3`,
  sound_reeleffect1: `${SOUND}Rollingeffect01.mp3`,
  sound_reeleffect2: `${SOUND}Rollingeffect02.mp3`,
  sound_reeleffect3: `${SOUND}Rollingeffect03.mp3`,
}
