import { DIGITS_X } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import type { HelpPay } from '../slotgame/help'
import type { PageDef, Step } from '../slotgame/stage/page'
import { PickPage } from '../slotgame/stage/pick_page'
import type { FontDef, StageNode, StageRow } from '../slotgame/stage/scenery'
import { FREE_LAYERS, standard } from '../slotlib/standard'
import { animation, later, res } from './resource'

const font = (picture: string, width: number, height: number): FontDef => ({
  picture,
  cell: [width, height],
  cells: DIGITS_X,
})
const BOARD = font('check_win_number', 62, 140)

const symbols: SymbolInfo[] = [
  { pic: 'sym_00_png', animation: 'Wild', role: 'wild' },
  { pic: 'sym_01_png', animation: 'Bonus', role: 'scatter', order: 1 },
  { pic: 'sym_02_png', animation: 'SYMBOL02', role: 'bonus', order: 1 },
  { pic: 'sym_03_png', animation: 'SYMBOL03' },
  { pic: 'sym_04_png', animation: 'SYMBOL04' },
  { pic: 'sym_05_png', animation: 'SYMBOL05' },
  { pic: 'sym_06_png', animation: 'SYMBOL06' },
  { pic: 'sym_07_png' },
  { pic: 'sym_08_png' },
  { pic: 'sym_09_png' },
  { pic: 'sym_10_png' },
  { pic: 'sym_11_png' },
  { pic: 'sym_12_png' },
]

/** What five, four and three of a symbol pay, on the left or the right half of a help page. */
const group = (page: number, x: number, ...pays: number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 173 - 30 * i] }))
const [LEFT, RIGHT] = [117, 386]
const pays: HelpPay[] = [
  ...group(2, RIGHT, 5000, 500, 75),
  ...group(3, LEFT, 500, 200, 50),
  ...group(3, RIGHT, 250, 75, 25),
  ...group(4, LEFT, 250, 75, 25),
  ...group(4, RIGHT, 150, 50, 15),
  ...group(5, LEFT, 125, 25, 10),
  ...group(5, RIGHT, 100, 25, 5),
]

/** Only while free spins are played, not over the picks. */
const inPlay: StageRow[] = [
  { on: 'F_TRANSLATE', do: 'hide' },
  { on: 'F_SPIN', do: 'show' },
]

/** What stands before the reels in both scenes. */
const frame: StageNode[] = [
  { skeleton: 'reel_frame_json', z: 1 },
  { picture: 'gametype_png', at: [92, 340], z: 1 },
]
const logo: StageNode = { name: 'logo', clip: 'Logo', pause: 5, at: [640, 640], z: 50 }
const meteors: StageNode[] = [
  { clip: 'Meteor', pause: 3.1, at: [300, 610], z: -1 },
  { clip: 'Meteor', pause: 5.3, at: [760, 650], z: -1, scale: 0.7 },
  { clip: 'Meteor', pause: 7.7, at: [1060, 590], z: -1, scale: 0.7 },
]

/** Where puffs of smoke rise, how large and how late, and the light of the stars on some. */
const PUFFS = [
  [640, 2.6, 0],
  [420, 2.4, 0.06, 0xff66dd],
  [860, -2.4, 0.06, 0x66e0ff],
  [220, 2.2, 0.12],
  [1060, -2.2, 0.12, 0xff7777],
  [60, 2.4, 0.18, 0x66e0ff],
  [1220, -2.4, 0.18, 0xff66dd],
  [530, -2, 0.24, 0xff7777],
  [750, 2, 0.24],
  [320, -2.2, 0.3, 0x66e0ff],
  [960, 2.2, 0.3],
] as const

/** Smoke covers the passage to the free games. */
const smoke: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_CHEKRESULT',
  nodes: PUFFS.map(([x, scale], i) => ({
    name: `puff${i}`,
    at: [x, 60],
    anchor: [0.5, 0],
    scale: [scale, Math.abs(scale)],
    z: PUFFS.length - i,
    clip: 'Smoke',
    pause: Infinity,
  })),
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_Trans' },
    ...PUFFS.flatMap(([, , at, colour], i): Step[] => [
      { at, node: `puff${i}`, do: 'clip', to: 'Smoke' },
      ...(colour ? [{ at, node: `puff${i}`, do: 'tint' as const, to: colour }] : []),
    ]),
  ],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  closes: ['PRE_SHOWWIN', 'IDLE'],
  nodes: [
    { name: 'panel', picture: 'fs_tile_png', at: [640, 340], scale: 0.3 },
    { in: 'panel', picture: 'fs_checkwords_png' },
    {
      in: 'panel',
      number: {
        font: BOARD,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 460,
      },
    },
  ],
  steps: [{ at: 0, node: 'panel', do: 'scale', to: 1, time: 0.4, ease: 'backOut' }],
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  closes: 'F_SHOWWIN',
  nodes: [
    { name: 'panel', picture: 'fs_tile_png', at: [640, 340], scale: 0.3 },
    {
      in: 'panel',
      picture: ({ math, def }) => (math.freeSpins.total >= def.cap ? 'fs_maxspins_png' : 'fs_retriggerwords_png'),
    },
    { in: 'panel', name: 'added', number: { font: BOARD, value: ({ math }) => math.freeSpins.award } },
  ],
  steps: [{ at: 0, node: 'panel', do: 'scale', to: 1, time: 0.4, ease: 'backOut' }],
}

/** Five reels, 243 ways. Three bonus symbols open two picks: a multiplier, then the number of free spins. */
export const game: GameDef = {
  ...standard,
  id: 'QVR-APP-00005',
  symbols,
  nearWin: [
    { role: 'scatter', need: 3 },
    { role: 'bonus', need: 3, inSequence: true, reels: [0, 1, 2] },
  ],
  res,
  clips: animation,
  later,
  help: { pages: Array.from({ length: 9 }, (_, i) => `ui_help_page_${i}`), referenceBet: 25, pays },
  layers: {
    base: standard.layers.base,
    free: [...FREE_LAYERS, { make: (one) => new PickPage(one, 'op_bg_png'), depth: 13 }],
  },
  resumeAt: 'F_PRE_WAIT_START',
  picks: {
    F_PRE_WAIT_START: {
      mode: 2,
      items: 6,
      title: 'fs_opt_title1_png',
      lit: 'op_candle_up_png',
      dim: 'op_candle_down_png',
      at: [
        [184, 326],
        [439, 326],
        [694, 326],
        [184, 119],
        [439, 119],
        [694, 119],
      ],
      font: { lit: font('op_number_1', 30, 68), dim: font('op_number_1_1', 30, 68) },
      prefix: 'X',
      shown: 2,
      board: { at: [470, 640], picture: 'fs_board_png', caption: 'fs_multilier_png', font: BOARD },
    },
    F_WAIT_START: {
      mode: 1,
      items: 6,
      title: 'fs_opt_title2_png',
      lit: 'op_diamond_up_png',
      dim: 'op_diamond_down_png',
      at: [
        [184, 326],
        [439, 326],
        [694, 326],
        [184, 119],
        [439, 119],
        [694, 119],
      ],
      font: { lit: font('op_number_2', 30, 68), dim: font('op_number_2_1', 30, 68) },
      caption: { lit: 'fs_opt_group2_bg_glow_png', dim: 'fs_opt_group2_bg_grey_png' },
      shown: 1,
      board: { at: [810, 640], picture: 'fs_board_png', caption: 'fs_freespins_png', font: BOARD },
    },
  },
  stage: {
    base: [
      { skeleton: 'bs_bg_json', z: -3 },
      ...meteors,
      { picture: 'bs_bg_1', at: [640, 340], z: -1 },
      { skeleton: 'bs_reel_bg_json', at: [640, 340], z: -1 },
      ...frame,
      { picture: 'reel_frame_logo', at: [640, 640], z: 2 },
      logo,
    ],
    free: [
      { skeleton: 'fs_bg_json', z: -3 },
      { clip: 'Par', at: [240, 560], z: -1, hidden: true, rows: inPlay },
      { clip: 'Par', at: [640, 600], z: -1, hidden: true, rows: inPlay },
      { clip: 'Par', at: [1040, 560], z: -1, hidden: true, rows: inPlay },
      { skeleton: 'fs_reel_bg_json', at: [640, 340], z: -1 },
      ...frame,
      { name: 'plate', picture: 'reel_frame_logo', at: [640, 640], z: 2, hidden: true, rows: inPlay },
      { in: 'plate', number: { font: BOARD, value: ({ math }) => math.freeSpins.multiplier, prefix: 'X' }, scale: 0.6 },
    ],
  },
  pages: [smoke, total, retrigger],
}
