import type { ClipEntry } from '../engine'
import { ownFiles } from '../slotui/own_files'

const GAME = 'QVR-APP-00060/'
const SOUND = 'sound/qvr-app-00060/'
const { pictures } = ownFiles('QVR-APP-00060')

const two = (number: number) => String(number).padStart(2, '0')

const CANDLES = 'candles_r'
/** Frame animations by name, with the number of their frames. */
const FRAMES: Readonly<Record<string, number>> = {
  ...Object.fromEntries(['Wild', 'Bonus', 'P1', 'P2', 'P3', 'P4', 'P5'].map((symbol) => [symbol, 45])),
  ...Object.fromEntries(['exp1', 'exp2', 'exp3', 'exp4', 'exp5', 'introwild'].map((card) => [card, 45])),
  [CANDLES]: 45,
  crystalball: 44,
  spark: 30,
}

export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(FRAMES).map(([name, count]) => [name, { prefix: `${name.toLowerCase()}_`, count }]),
)

const sheets = (names: readonly string[]): Record<string, string> =>
  Object.fromEntries(
    names.map((name) => [`anm_${name.toLowerCase()}_plist`, `${GAME}anm/${name.toLowerCase()}.sheet.json`]),
  )

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheets(Object.keys(FRAMES).filter((name) => name !== CANDLES)),
  ...pictures([
    'trans_bg',
    'check_words',
    'retrigger_info',
    'retrigger_max',
    'transition_start_down',
    'transition_start_up',
    'trigger_info',
  ]),
  // Digits in cells of 52 x 178, two a digit
  check_win_number: `${GAME}num/check_win_number.webp`,
  ...Object.fromEntries(
    Array.from({ length: 18 }, (_, i) => [
      `ui_help_page_${i}`,
      `${GAME}pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`,
    ]),
  ),
}
export const later = Object.keys(rest)

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {
  bs_bg_json: `${GAME}anm/bs_bg.skel.json`,
  fs_bg_json: `${GAME}anm/fs_bg.skel.json`,
  ...sheets([CANDLES]),
  ...Object.fromEntries(Array.from({ length: 12 }, (_, id) => [`sym_${id}_png`, `${GAME}pic/symbol_${two(id)}.webp`])),
  ...pictures(['reel_bg', 'logo']),
  ...rest,

  sound_checkbonus: `${SOUND}Checkbonus.mp3`,
  sound_basebackground: `${SOUND}BaseBackground.mp3`,
  sound_featurebackground: `${SOUND}FeatureBackground.mp3`,
  sound_effect: `${SOUND}Effect.mp3`,
  sound_reeleffect1: `${SOUND}Rollingeffect01.mp3`,
  sound_reeleffect2: `${SOUND}Rollingeffect02.mp3`,
  sound_reeleffect3: `${SOUND}Rollingeffect03.mp3`,
}
