import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00025/'
const SOUND = 'sound/qvr-app-00025/'
const { pictures, sheets } = ownFiles('QVR-APP-00025')

/** The sheets of frame animations, with the number of frames. */
const FRAMES = {
  p1: 45,
  bonus: 45,
  bg_fire_open: 30,
  bg_fire_loop: 45,
  bg_fire_close: 20,
  furnace: 45,
  firebar_bg: 88,
  firebar_fs: 88,
} as const

const clip = (sheet: keyof typeof FRAMES): ClipEntry => ({ prefix: `${sheet}_`, count: FRAMES[sheet] })

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  P1: clip('p1'),
  Bonus: clip('bonus'),
  Furnace: clip('furnace'),
  FirebarUpper: clip('firebar_bg'),
  FirebarLower: clip('firebar_bg'),
  FirebarFS: clip('firebar_fs'),
  BgFireOpen: clip('bg_fire_open'),
  BgFireLoop: clip('bg_fire_loop'),
  BgFireClose: clip('bg_fire_close'),
}

/** What nobody sees before the forge burns. */
const fire = {
  ...sheets(['bg_fire_open', 'bg_fire_loop', 'bg_fire_close', 'firebar_fs']),
  ...pictures(['fs_bg', 'fs_bg_m', 'fs_reel_frame', 'fs_paytable_bg']),
}
export const later = Object.keys(fire)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['p1', 'bonus', 'furnace', 'firebar_bg']),
  ...pictures(Array.from({ length: 10 }, (_, id) => `symbol_0${id}`)),
  ...pictures([
    'bs_bg',
    'bs_bg_m',
    'bs_reel_frame',
    'bs_paytable_bg',
    'reel_bg',
    'paytable',
    'coins_1',
    'coins_2',
    'coins_3',
  ]),
  ...fire,
  ...Object.fromEntries([0, 1, 2, 3].map((i) => [`ui_help_page_${i}`, `${GAME}pic/help/help_0${i + 1}.webp`])),
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
}
