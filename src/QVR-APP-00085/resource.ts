import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00085/'
const SOUND = 'sound/qvr-app-00085/'
const { pictures, sheets } = ownFiles('QVR-APP-00085')

const two = (number: number) => String(number).padStart(2, '0')
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i)

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {
  Wild: { prefix: 'wild_', count: 46 },
  Bonus: { prefix: 'bonus_', count: 46 },
  Snow: { prefix: 'snow_', count: 31 },
  Aurora_smoke: { prefix: 'aurora_smoke_', count: 70 },
  Wood_wolf_light: { prefix: 'wood_wolf_light_', count: 42 },
  Smoke_multiple: { prefix: 'smoke_multiple_', count: 45 },
  Multiple_particular: { prefix: 'multiple_particular_', count: 31 },
}

/** What nobody sees before the free game. */
const free = {
  ...pictures([
    'fs_theme_max_png',
    'aurora_highlight',
    'blue_wolf',
    'trans_box_png',
    'trigger_info',
    'ts_button_up',
    'ts_button_down',
    'fs_check_number_png',
    'check_words',
    'fs_bonunscomplete_png',
    'retrigger_info',
    'retrigger_max',
    'multiple_bg_png',
    ...upTo(7).flatMap((i) => [`multiple_num_${i + 1}`, `multiple_num_${i + 1}_1`]),
  ]),
  ...sheets(['aurora_smoke', 'wood_wolf_light', 'smoke_multiple', 'multiple_particular']),
  wolf_fx_json: `${GAME}anm/wolf_fx.skel.json`,
}
export const later = Object.keys(free)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  ...sheets(['wild', 'bonus', 'snow']),
  ...pictures([
    ...upTo(13).map((id) => `symbol_${two(id)}`),
    'full_bg_png',
    'aurora',
    'reel_bg_png',
    'bs_theme_png',
    'sym_bg_png',
    'wolf_wood_up',
    'logo_png',
    'reel_light_png',
    'lucky_you_png',
  ]),
  ...free,
  ...Object.fromEntries(upTo(14).map((i) => [`ui_help_page_${i}`, `${GAME}pic/help/help${two(i + 1)}.webp`])),
  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_explosion: `${SOUND}Explosion.mp3`,
  sound_smoke: `${SOUND}Smoke.mp3`,
  sound_smoke2: `${SOUND}Smoke2.mp3`,
  sound_howl: `${SOUND}Howl.mp3`,
}
