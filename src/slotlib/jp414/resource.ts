import type { ClipEntry } from '../../engine'

/** The prizes of the coins by their numbers, and what belongs to each. */
export const Prize_Enum = { Mini: 1, Minor: 2, Major: 3, Grand: 4 } as const
export const PRIZES = {
  [Prize_Enum.Mini]: { name: 'mini', clip: 'coin_turtle' },
  [Prize_Enum.Minor]: { name: 'minor', clip: 'coin_tiger' },
  [Prize_Enum.Major]: { name: 'major', clip: 'coin_grifol' },
  [Prize_Enum.Grand]: { name: 'grand', clip: 'coin_bird' },
} as const
export type PrizeId = keyof typeof PRIZES
export const PRIZE_IDS = [1, 2, 3, 4] as const satisfies readonly PrizeId[]

/** Frame animations and their frames: the bag, what flies into it, and coins that turn. */
export const CLIPS = {
  bag_idle: 45,
  bag_open: 45,
  bag_blink: 45,
  jp414_wild_powder: 60,
  coin_turtle: 35,
  coin_tiger: 35,
  coin_grifol: 35,
  coin_bird: 35,
} as const

/** The only clip that is seen before something happens. */
export const EARLY = 'bag_idle'

const COMMON = 'slotui/common/jp414/'
const WORDS = 'slotui/eng/jp414/'
const SOUNDS = 'sound/jp414/'

const pictures = (folder: string, names: readonly string[]): Record<string, string> =>
  Object.fromEntries(names.map((name) => [`${name}_png`, `${folder}${name}.webp`]))
const ofPrizes = (part: string): string[] => PRIZE_IDS.map((id) => `${PRIZES[id].name}_${part}`)

/** What stands beside the reels all the time. */
const seen = {
  ...pictures(COMMON, ['metar_up', 'meter_number']),
  ...pictures(WORDS, ['meter']),
  [`anm_${EARLY}`]: `${COMMON}anim/${EARLY}.sheet.json`,
}
const later = {
  ...pictures(COMMON, [
    'coin',
    'choose',
    'choose_box',
    'curtain',
    'win_number',
    ...ofPrizes('win'),
    ...ofPrizes('light'),
  ]),
  ...pictures(WORDS, ['meter_2', 'choose_text', ...ofPrizes('winner')]),
  ...Object.fromEntries(
    Object.keys(CLIPS)
      .filter((name) => name !== EARLY)
      .map((name) => [`anm_${name}`, `${COMMON}anim/${name}.sheet.json`]),
  ),
}

export const files = {
  res: {
    ...seen,
    ...later,
    sound_jp414_coinclick: `${SOUNDS}Button.mp3`,
    sound_jp414_bagcharge: `${SOUNDS}Gold.mp3`,
    sound_jp414_bagopen: `${SOUNDS}Open.mp3`,
    ...Object.fromEntries(PRIZE_IDS.map((id) => [`sound_jp414_hit${id}`, `${SOUNDS}Hit${id}.mp3`])),
    sound_jp414_background: `${SOUNDS}JackpotBackground.mp3`,
    sound_jp414_snare: `${SOUNDS}Snare.mp3`,
    sound_jp414_end: `${SOUNDS}End.mp3`,
  } as Readonly<Record<string, string>>,
  clips: Object.fromEntries(
    Object.entries(CLIPS).map(([name, count]): [string, ClipEntry] => [name, { prefix: `${name}_`, count }]),
  ),
  later: Object.keys(later) as readonly string[],
}
