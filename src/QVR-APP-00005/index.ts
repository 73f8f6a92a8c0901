import { DIGITS_X } from '../lib/number_cells'
import type { GameDef } from '../slotgame/definition'
import { EFFECTS, LONG } from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, Place, StageNode, StageRow } from '../slotgame/stage/scenery'
import type { Group, State } from '../slotgame/states'
import { WAYS_IN } from '../slotgame/way_in'
import { appears, count, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { FREE_LAYERS, standard } from '../slotlib/standard'
import { type PickDef, PickPage } from './pick_page'
import { files } from './resource'

const font = (picture: string): FontDef => ({ ...files.font(picture), cells: DIGITS_X })
const BOARD = font('check_win_number')
const REELS: Place = [640, 340]

/** Only while free spins are played, not over the picks. */
const inPlay: StageRow[] = [
  { on: 'F_TRANSLATE', do: 'hide' },
  { on: 'F_SPIN', do: 'show' },
]

/** What stands before the reels in both scenes. */
const frame: StageNode[] = [
  { picture: 'reel_frame_png', at: REELS, z: 1 },
  { picture: 'gametype_png', at: [92, 340], z: 1 },
]
/** They cross the sky of the base game, and that over the picks. */
const meteors = (
  [
    [3.1, 300, 610, 1],
    [5.3, 760, 650, 0.7],
    [7.7, 1060, 590, 0.7],
  ] as const
).map(([pause, x, y, scale]): StageNode => ({ clip: 'Meteor', pause, at: [x, y], z: -1, scale }))
const beforePlay: StageRow[] = [
  { on: 'F_TRANSLATE', do: 'show' },
  { on: 'F_SPIN', do: 'hide' },
]
const sparks = (x: number, y: number): StageNode => ({ clip: 'Par', at: [x, y], z: -1, hidden: true, rows: inPlay })

/** Six options in two rows, below the title. */
const options = {
  items: 6,
  title: 'fs_opt_title1_png',
  at: [299, 117].flatMap((y) => [184, 439, 694].map((x): Place => [x, y])),
}
const CANDLE = 'op_candle_up_png'
/** What the picks stand on, with all that the first one shows. */
const table: StageNode[] = [
  { name: 'picks', picture: 'op_bg_png', at: REELS, opacity: 0 },
  { in: 'picks', picture: options.title, at: [439, 425] },
  ...options.at.map((at): StageNode => ({ in: 'picks', picture: CANDLE, at })),
]

/** Where puffs of smoke rise, how large and how late, and the light of the stars on some. */
const PUFFS = [
  [640, 2.6, 0.2],
  [420, 2.4, 0.36, 0xff66dd],
  [860, -2.4, 0.13, 0x66e0ff],
  [220, 2.2, 0.16],
  [1060, -2.2, 0.53, 0xff7777],
  [60, 2.4, 0.3, 0x66e0ff],
  [1220, -2.4, 0.43, 0xff66dd],
  [530, -2, 0.26, 0xff7777],
  [750, 2, 0.23],
  [320, -2.2, 0.1, 0x66e0ff],
  [960, -2.2, 0],
] as const
const PUFF = PUFFS.map((_, i) => `puff${i}`)

/** Smoke covers the passage to the free games. From the second one on it comes all at once, and in silence. */
const smoke = (group: Group, isFirst: boolean): PageDef => ({
  group,
  opens: 'F_TRANSLATE',
  when: ({ math }) => math.passages < 2 === isFirst,
  closes: group === 'base' ? 'F_CHEKRESULT' : 'F_WAIT_START',
  nodes: [
    // The picks come behind it.
    ...(group === 'base' ? table : []),
    ...PUFFS.map(
      ([x, scale], i): StageNode => ({
        name: PUFF[i],
        of: 'screen',
        at: [x, 10],
        anchor: [0.5, 0],
        scale: [scale, Math.abs(scale)],
        z: PUFFS.length - i,
        clip: 'Smoke',
        pause: Infinity,
      }),
    ),
  ],
  steps: [
    ...(group === 'base' && isFirst ? [{ at: 0, node: '', do: 'sound', to: 'sound_Trans' } as const] : []),
    ...PUFFS.flatMap(([, , late, colour], i): Step[] => {
      const at = isFirst ? late : 0
      return [
        { at, node: PUFF[i]!, do: 'clip', to: 'Smoke' },
        ...(colour ? [{ at, node: PUFF[i]!, do: 'tint' as const, to: colour }] : []),
      ]
    }),
    // Many lie over each other: only the last of their opacity lets one see through.
    group === 'base'
      ? appears('picks', 0, 1)
      : { at: WAYS_IN.smoke.after, node: PUFF, do: 'fade', to: 0, time: 0.6, ease: 'sineOut' },
  ],
})

const told = (picture: string): StageNode => ({ in: 'panel', picture })
const panel: StageNode = { name: 'panel', picture: 'fs_tile_png', at: REELS }
const paid = [told('fs_checkwords_png'), count(freeWin, BOARD, { in: 'panel', fit: 480 })]

const pages = freePages({
  ground: [
    { name: 'clearing', picture: 'fs_reel_bg_png', at: REELS, opacity: 0 },
    { ...panel, opacity: 0 },
  ],
  steps: [appears(['clearing', 'panel'], 0, 0.25)],
  more: [told('fs_retriggerwords_png'), count(spinsWon, BOARD, { in: 'panel', at: [400, 180] })],
  full: [told('fs_maxspins_png')],
  total: paid,
})

const result = (x: number, caption: string) => ({
  at: [x, 640] as const,
  picture: 'fs_board_png',
  caption,
  font: BOARD,
})

/** First a multiplier, then the number of free spins. */
const picks: Partial<Record<State, PickDef>> = {
  F_PRE_WAIT_START: {
    ...options,
    mode: 2,
    lit: CANDLE,
    dim: 'op_candle_down_png',
    font: { lit: font('op_number_1'), dim: font('op_number_1_1') },
    prefix: 'X',
    shown: 2,
    board: result(560, 'fs_multilier_png'),
  },
  F_WAIT_START: {
    ...options,
    mode: 1,
    lit: 'op_diamond_up_png',
    dim: 'op_diamond_down_png',
    font: { lit: font('op_number_2'), dim: font('op_number_2_1') },
    caption: { lit: 'fs_opt_group2_bg_glow_png', dim: 'fs_opt_group2_bg_grey_png' },
    shown: 1,
    board: result(880, 'fs_freespins_png'),
  },
}

/** Five reels, 243 ways. Three bonus symbols open two picks: a multiplier, then the number of free spins. */
export const game: GameDef = {
  ...standard,
  ...files,
  soundStyle: 'jazz-4lv',
  sounds: { ...standard.sounds, F_TRANSLATE: [EFFECTS, LONG, { music: 'sound_luckydraw_bg' }] },
  nearWin: [
    { role: 'scatter', need: 3 },
    { role: 'bonus', need: 3, inSequence: true, reels: [0, 1, 2] },
  ],
  layers: {
    base: standard.layers.base,
    free: [...FREE_LAYERS, { make: (one) => new PickPage(one, 'op_bg_png'), depth: 13 }],
  },
  wayIn: 'smoke',
  resumeAt: 'F_PRE_WAIT_START',
  picks,
  stage: {
    base: [
      { picture: 'bs_bg_png', z: -3 },
      ...meteors,
      { picture: 'bs_bg_1', at: REELS, z: -1 },
      { picture: 'bs_reel_bg_png', at: REELS, z: -1 },
      ...frame,
      { picture: 'reel_frame_logo', at: [640, 640], z: 2 },
      { name: 'logo', clip: 'Logo', pause: 5, at: [640, 640], scale: 0.95, z: 50 },
    ],
    free: [
      { picture: 'fs_bg_png', z: -3 },
      ...meteors.map((meteor) => ({ ...meteor, rows: beforePlay })),
      sparks(240, 560),
      sparks(640, 600),
      sparks(1040, 560),
      { picture: 'fs_reel_bg_png', at: REELS, z: -1 },
      ...frame,
      { name: 'plate', picture: 'reel_frame_logo', at: [640, 640], z: 2, hidden: true, rows: inPlay },
      { in: 'plate', number: { font: BOARD, value: ({ math }) => math.freeSpins.multiplier, prefix: 'X' }, scale: 0.6 },
    ],
  },
  pages: [smoke('base', true), smoke('base', false), smoke('free', true), smoke('free', false), ...pages],
}
