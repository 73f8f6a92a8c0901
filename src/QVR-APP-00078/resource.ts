import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00078/'
const SOUND = 'sound/qvr-app-00078/'
const { pictures } = ownFiles('QVR-APP-00078')

const two = (number: number) => String(number).padStart(2, '0')
/** One for each kind of free games: of water, of fire, of both. */
const ofKinds = (...names: readonly string[]) => names.flatMap((name) => [0, 1, 2].map((kind) => `${name}_${kind}`))

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  Wild: { prefix: 'wild_', count: 46 },
  P1: { prefix: 'p1_', count: 46 },
  Bonus: { prefix: 'scatter1_', count: 46 },
  Bonus2: { prefix: 'scatter2_', count: 46 },
  Bonus3: { prefix: 'scatter3_', count: 46 },
  Bonus3Foot: { prefix: 'scatter3foot_', count: 46 },
  WaterColEff: { prefix: 'column_water_', count: 55 },
  FireColEff: { prefix: 'column_fire_', count: 55 },
}

/** What only the free game shows. */
const free = {
  column_water_plist: `${GAME}anm/column_water.sheet.json`,
  column_fire_plist: `${GAME}anm/column_fire.sheet.json`,
  ...pictures([
    ...ofKinds('fs_bg', 'fs_reel_bg', 'bonus_icon', 'tile', 'trigger_info', 'start_up', 'start_down'),
    'shade',
    'retrigger_info',
    'retrigger_max',
    'check_words',
    'not_win_end',
  ]),
  bonus_add_number: `${GAME}num/bonus_add_number.webp`,
  check_win_number: `${GAME}num/check_win_number.webp`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...Object.fromEntries(
    ['wild', 'p1', 'scatter1', 'scatter2', 'scatter3'].map((name) => [`anm_${name}`, `${GAME}anm/${name}.sheet.json`]),
  ),
  turtle_json: `${GAME}anm/turtle.skel.json`,
  firebird_json: `${GAME}anm/firebird.skel.json`,
  banner_json: `${GAME}anm/banner.skel.json`,
  ...pictures(Array.from({ length: 16 }, (_, id) => `symbol_${two(id)}`)),
  ...pictures(['bs_bg', 'bs_reel_bg', 'frame', 'logo', 'ways']),
  ...free,
  ...Object.fromEntries(
    Array.from({ length: 12 }, (_, i) => [
      `ui_help_page_${i}`,
      `${GAME}pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
    ]),
  ),
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_featurebackground2: `${SOUND}FeatureBackground2.mp3`,
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_trigger2: `${SOUND}Trigger2.mp3`,
  sound_singlein: `${SOUND}SingleIn.mp3`,
  sound_doublein: `${SOUND}DoubleIn.mp3`,
  sound_transfire: `${SOUND}TransFire.mp3`,
  sound_transwater: `${SOUND}TransWater.mp3`,
}
