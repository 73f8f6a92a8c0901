import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00034/'
const PIC = `${GAME}pic/`
const SOUND = 'sound/qvr-app-00034/'
const { sheets } = ownFiles('QVR-APP-00034')

const two = (number: number) => String(number).padStart(2, '0')

/** Frame animations by name; each has a sheet of its own. */
export const animation: Record<string, ClipEntry> = {
  Wild: { prefix: 'wild', count: 45 },
  Bonus: { prefix: 'bonus', count: 45 },
  P1: { prefix: 'p1', count: 45 },
  P2: { prefix: 'p2', count: 45 },
  P3: { prefix: 'p3', count: 30 },
  Transgirl1: { prefix: 'transgirl1_', count: 60 },
  Transgirl2: { prefix: 'transgirl2_', count: 60 },
  Transgirl3: { prefix: 'transgirl3_', count: 60 },
  Wildopen: { prefix: 'wildopen', count: 45 },
}

/** What nobody sees before the free game. */
const free = {
  ...sheets(['transgirl1', 'transgirl2', 'transgirl3', 'wildopen']),
  fs_bg_json: `${GAME}anm/fs_bg.skel.json`,
  trans_bg: `${PIC}trans_bg.webp`,
  ...Object.fromEntries([1, 2, 3, 4, 5].map((i) => [`Transition_0${i}`, `${PIC}Transition_0${i}.webp`])),
  transition_start_up: `${PIC}transition_start_up.webp`,
  transition_start_down: `${PIC}transition_start_down.webp`,
  win_number: `${GAME}num/win_number.webp`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['wild', 'bonus', 'p1', 'p2', 'p3']),
  bs_bg_json: `${GAME}anm/bs_bg.skel.json`,
  reel_bg: `${PIC}reel_bg.webp`,
  logo_corvela: `${PIC}logo_corvela.webp`,
  ...Object.fromEntries(Array.from({ length: 12 }, (_, id) => [`symbol_${two(id)}`, `${PIC}symbol_${two(id)}.webp`])),
  ...free,
  ...Object.fromEntries(
    Array.from({ length: 11 }, (_, i) => [
      `ui_help_page_${i}`,
      `${PIC}help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
    ]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_randomwild: `${SOUND}RandomWild.mp3`,
}
