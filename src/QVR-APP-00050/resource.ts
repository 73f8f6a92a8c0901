import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00050/'
const SOUND = 'sound/qvr-app-00050/'
const { sheets } = ownFiles('QVR-APP-00050')

const two = (number: number) => String(number).padStart(2, '0')
const each = (count: number, entry: (number: number) => readonly [key: string, path: string]): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i)))

/** The symbols that move when they win, by id. */
export const MOVING = ['Wild', 'Scatter', 'Bonus', 'P1', 'P2', 'P3', 'P4', 'P5'] as const

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  ...Object.fromEntries(MOVING.map((name) => [name, { prefix: `${name.toLowerCase()}_`, count: 45 }])),
  firework: { prefix: 'firework_', count: 60 },
  riverloop: { prefix: 'riverloop_', count: 45 },
}

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets(MOVING.map((name) => name.toLowerCase())),

  // The temple's doors, with all that is written on them
  tile_json: `${GAME}anm/tile.skel.json`,
  ...sheets(['firework', 'riverloop']),
  // Digits in cells of 49 x 166, two a digit
  win_number: `${GAME}num/win_number.webp`,
  Transition_01: `${GAME}pic/Transition_01.webp`,
  Transition_02: `${GAME}pic/Transition_02.webp`,
  Transition_04: `${GAME}pic/Transition_04.webp`,
  Transition_05: `${GAME}pic/Transition_05.webp`,
  transition_start_down: `${GAME}pic/transition_start_down.webp`,
  transition_start_up: `${GAME}pic/transition_start_up.webp`,

  ...each(14, (i) => [`ui_help_page_${i}`, `${GAME}pic/help/help${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`]),
}
/** Keys that may come while the first spins are played. */
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  bs_bg_json: `${GAME}anm/bs_bg.skel.json`,
  fs_bg_json: `${GAME}anm/fr_bg.skel.json`,
  reel_bg: `${GAME}pic/reel_bg.webp`,
  reel_fs: `${GAME}pic/reel_fr.webp`,
  ...each(13, (id) => [`sym_${id}_png`, `${GAME}pic/symbol_${two(id)}.webp`]),
  ...rest,

  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_door: `${SOUND}doorsound.mp3`,
  sound_reeleffect1: `${SOUND}Rollingeffect01.mp3`,
  sound_reeleffect2: `${SOUND}Rollingeffect02.mp3`,
  sound_reeleffect3: `${SOUND}Rollingeffect03.mp3`,
  sound_FeatureStartButton: `${SOUND}FeatureStartButton.mp3`,
}
