import type { ClipEntry } from '../engine'

const GAME = 'QVR-APP-00060/'
const SOUND = 'sound/qvr-app-00060/'

const two = (number: number) => String(number).padStart(2, '0')
const pictures = (names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, `${GAME}pic/${name}.webp`]))

/** Frame animations by name: their sheets, which are named like them, and their frames. */
export const CLIPS = {
  Wild: { sheet: 'wild', count: 45 },
  Bonus: { sheet: 'bonus', count: 45 },
  P1: { sheet: 'p1', count: 45 },
  P2: { sheet: 'p2', count: 45 },
  P3: { sheet: 'p3', count: 45 },
  P4: { sheet: 'p4', count: 45 },
  P5: { sheet: 'p5', count: 45 },
  candles_r: { sheet: 'candles_r', count: 45 },
  crystalball: { sheet: 'crystalball', count: 44 },
  spark: { sheet: 'spark', count: 30 },
  introwild: { sheet: 'introwild', count: 45 },
  exp1: { sheet: 'exp1', count: 45 },
  exp2: { sheet: 'exp2', count: 45 },
  exp3: { sheet: 'exp3', count: 45 },
  exp4: { sheet: 'exp4', count: 45 },
  exp5: { sheet: 'exp5', count: 45 },
} as const

/** Their frames are named after the sheet and a line, for `p1` and `p11` to differ. */
export const animation: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(CLIPS).map(([name, { sheet, count }]) => [name, { prefix: `${sheet}_`, count }]),
)

const sheetsOf = (names: readonly (keyof typeof CLIPS)[]): Record<string, string> =>
  Object.fromEntries(
    names.map((name) => [`anm_${CLIPS[name].sheet}_plist`, `${GAME}anm/${CLIPS[name].sheet}.sheet.json`]),
  )

/** What the first screen does without. */
const rest: Record<string, string> = {
  ...sheetsOf([
    ...(['Wild', 'Bonus', 'P1', 'P2', 'P3', 'P4', 'P5'] as const),
    ...(['introwild', 'exp1', 'exp2', 'exp3', 'exp4', 'exp5'] as const),
    ...(['crystalball', 'spark'] as const),
  ]),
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
  ...sheetsOf(['candles_r']),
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
